import type { BattleScene } from "./battle-scene";
import type { GoldenBeastRequest } from "./requests";

const MORE_THAN_ANY_HP = 999999;

/** An event sends a golden beast onto the field. */
export function sendGoldenBeast(scene: BattleScene, request: GoldenBeastRequest): void {
  const { x, y, speedMultiplier, hpScale, beastVisual, beastColor } = request;
  const beast = scene.enemySpawner.spawnGoldenBeastAt(
    x,
    y,
    speedMultiplier,
    hpScale,
    beastVisual,
    beastColor,
  );
  if (beast) scene.activeGoldenBeastId = beast.id;
}

/** The event is over: a beast that still runs goes with it. */
export function endGoldenBeast(scene: BattleScene): void {
  const id = scene.activeGoldenBeastId;
  // Forgotten first, so that this death doesn't count as the player's catch.
  scene.activeGoldenBeastId = null;
  const beast = id === null ? undefined : scene.enemySpawner.getEnemies().find((enemy) => enemy.id === id);
  if (beast?.isAlive) beast.takeDamage(MORE_THAN_ANY_HP);
  scene.hud.hideGoldenBeastArrow();
}
