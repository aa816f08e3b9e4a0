import { isHeldSideways } from "../core/screen/upright";
import { gameState } from "../core/state/game-state";
import type { BattleScene } from "./battle-scene";

const OWNER = "pause";
const AWAY = "away";

/**
 * The pause button and Escape. They open and close the pause panel; a battle that a lesson, a death or a choice
 * has stopped is theirs to wake, not ours. A fallen boss's end is told without a break.
 */
export function togglePause(scene: BattleScene): void {
  if (scene.pausePanel.isOpen) resume(scene);
  else if (canPause(scene)) pause(scene);
}

/** The player has gone to another app: the fight waits behind the pause panel. */
export function pauseWhenLeft(scene: BattleScene): void {
  if (canPause(scene)) pause(scene);
}

/**
 * While nobody looks, or the phone is held sideways, all of the battle waits: behind the pause panel where that can
 * open, and else whatever is shown instead.
 */
export function waitForPlayer(scene: BattleScene): void {
  const isAway = document.hidden || isHeldSideways();
  scene.tweens.paused = isAway;
  if (!isAway) scene.clock.release(AWAY);
  else if (!scene.clock.isHeldBy(AWAY)) {
    pauseWhenLeft(scene);
    scene.clock.hold(AWAY);
  }
}

function canPause(scene: BattleScene): boolean {
  return (
    gameState.isInBattle &&
    !scene.clock.isHeld &&
    !scene.bossDeathUI.isPlaying &&
    !scene.skillSelectPanel.visible &&
    !scene.immortalIntroOverlay.isVisible()
  );
}

function pause(scene: BattleScene): void {
  scene.clock.hold(OWNER);
  scene.hud.setPauseIcon("play");
  scene.pausePanel.show();
}

function resume(scene: BattleScene): void {
  scene.pausePanel.close();
  scene.clock.release(OWNER);
  scene.hud.setPauseIcon("pause");
}
