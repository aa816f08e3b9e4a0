import { translate } from "../core/locale";
import type { BattleScene } from "./battle-scene";

const SPIRIT_REWARD = 5;
/** Scene time: about a third of a second for the player. */
const HIT_STOP = { SPEED: 0.3, REAL_MS: 333 };

/** The boss struck where the player no longer was. */
export function rewardPerfectDodge(scene: BattleScene): void {
  scene.hooks.opportunityRestoreSpirit(SPIRIT_REWARD);
  const boss = scene.enemySpawner.getAdvancedBoss();
  // Whoever was hit by something else a moment ago would take the praise for mockery; and whoever believes it while the
  // next blow's mark lies under them stops running.
  if (!scene.lossNumbers.isShowing)
    scene.words.announce("perfectDodge", {
      title: `${translate("combat.perfect_dodge")} ${translate("rewardDesc.spiritPlus", { value: SPIRIT_REWARD })}`,
      text: translate("combat.dodgedInTime"),
      isTrue: () => boss?.field.threatens(scene.player) !== true,
    });
  scene.clock.slow("perfect-dodge", HIT_STOP.SPEED, HIT_STOP.REAL_MS);
}
