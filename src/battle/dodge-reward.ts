import { translate } from "../core/locale";
import { buildTextStyle } from "../core/screen/theme";
import type { BattleScene } from "./battle-scene";

const SPIRIT_REWARD = 5;
/** Scene time: about a third of a second for the player. */
const HIT_STOP = { SPEED: 0.3, REAL_MS: 333 };

/** The boss struck where the player no longer was. */
export function rewardPerfectDodge(scene: BattleScene): void {
  const { player, hooks } = scene;
  hooks.opportunityRestoreSpirit(SPIRIT_REWARD);
  showLabel(scene);
  scene.skillSystem
    .getHitFeedbackSystem()
    ?.addDamageNumber(player.worldX, player.worldY + 20, SPIRIT_REWARD, "spirit");
  scene.clock.slow("perfect-dodge", HIT_STOP.SPEED, HIT_STOP.REAL_MS);
}

function showLabel(scene: BattleScene): void {
  const { x, y } = scene.hooks.worldToScreen(scene.player.worldX, scene.player.worldY);
  const style = buildTextStyle({
    fontSize: "28px",
    fontStyle: "bold",
    color: "#FFD700",
    stroke: "#000000",
    strokeThickness: 4,
  });
  const label = scene.add
    .text(x, y - 40, translate("combat.perfect_dodge"), style)
    .setOrigin(0.5)
    .setDepth(3100)
    .setScale(0.8);
  scene.tweens.add({
    targets: label,
    y: y - 80,
    alpha: 0,
    scale: 1.2,
    duration: 800,
    ease: "Cubic.easeOut",
    onComplete: () => label.destroy(),
  });
}
