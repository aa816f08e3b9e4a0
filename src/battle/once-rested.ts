import type { BattleScene } from "./battle-scene";

/**
 * Once play goes on, and has for a moment: a pause or a choice of skills may come in this very frame, and what comes now
 * may hold the battle again. No delay at all wouldn't wait. Of two that have waited for the same moment the second waits
 * for the first.
 */
export function onceRested(scene: BattleScene, act: () => void): void {
  scene.time.delayedCall(Math.max(1, scene.clock.breathLeft), () => {
    if (scene.clock.isHeld || scene.clock.breathLeft > 0) onceRested(scene, act);
    else act();
  });
}
