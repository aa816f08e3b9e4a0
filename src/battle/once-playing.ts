import type { BattleScene } from "./battle-scene";

/**
 * At the next tick, later only while play is held: no delay at all wouldn't wait. Of two that are due at once the second
 * waits for the end of what the first has opened.
 */
export function oncePlaying(scene: BattleScene, act: () => void): void {
  scene.time.delayedCall(1, () => (scene.clock.isHeld ? oncePlaying(scene, act) : act()));
}
