import { gameState } from "../core/state/game-state";
import type { BattleScene } from "./battle-scene";

const OWNER = "pause";

/**
 * The pause button and Escape. They open and close the pause panel; a battle that a lesson, a death or a choice
 * has stopped is theirs to wake, not ours.
 */
export function togglePause(scene: BattleScene): void {
  if (scene.pausePanel.isOpen) resume(scene);
  else if (canPause(scene)) pause(scene);
}

/** The player has gone to another app: the fight waits behind the pause panel. */
export function pauseWhenLeft(scene: BattleScene): void {
  if (canPause(scene)) pause(scene);
}

function canPause(scene: BattleScene): boolean {
  return (
    gameState.isInBattle &&
    !scene.clock.isHeld &&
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
