import { translate } from "../core/locale";
import type { BattleScene } from "./battle-scene";

const SPIRIT_REWARD = 5;
/** Scene time: about a third of a second for the player. */
const HIT_STOP = { SPEED: 0.3, REAL_MS: 333 };

/** The boss struck where the player no longer was. */
export function rewardPerfectDodge(scene: BattleScene): void {
  const { player, hooks } = scene;
  hooks.opportunityRestoreSpirit(SPIRIT_REWARD);
  scene.words.announce("perfectDodge", translate("combat.perfect_dodge"));
  scene.skillSystem
    .getHitFeedbackSystem()
    .addDamageNumber(player.worldX, player.worldY + 20, SPIRIT_REWARD, "spirit");
  scene.clock.slow("perfect-dodge", HIT_STOP.SPEED, HIT_STOP.REAL_MS);
}
