import type { BattleScene } from "./battle-scene";
import type { GoldenBeastRequest } from "./requests";

const TRAIL = "golden-beast";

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
  if (!beast) return;
  scene.activeGoldenBeastId = beast.id;
  scene.advancedEffects.createProjectileTrail(TRAIL, "fire");
}

/** Each frame: it runs fast, and leaves to be seen which way. */
export function trailGoldenBeast({ activeGoldenBeastId, enemySpawner, advancedEffects }: BattleScene): void {
  if (activeGoldenBeastId === null) return;
  const beast = enemySpawner.getEnemies().find(({ id }) => id === activeGoldenBeastId);
  if (beast) advancedEffects.updateProjectileTrail(TRAIL, beast.worldX, beast.worldY);
}

/** The event is over: a beast that still runs goes with it. */
export function endGoldenBeast(scene: BattleScene): void {
  const id = scene.activeGoldenBeastId;
  // Forgotten first, so that this death doesn't count as the player's catch.
  scene.activeGoldenBeastId = null;
  const beast = id === null ? undefined : scene.enemySpawner.getEnemies().find((enemy) => enemy.id === id);
  beast?.die();
  scene.hud.hideGoldenBeastArrow();
  scene.advancedEffects.removeProjectileTrail(TRAIL);
}
