import { expect, test } from "vitest";
import { startStage } from "../../../test/stage";
import { BattleClock } from "../battle-clock";
import type { BattleScene } from "../battle-scene";
import { WorldTweens } from "../world-tweens";
import { EnemySpawner } from "./enemy-spawner";

test("the shots of an enemy left far behind stay on the field, not on the screen", async () => {
  const stage = await startStage();
  const scene = stage.scene as BattleScene;
  scene.worldTweens = new WorldTweens(scene);
  scene.clock = new BattleClock(scene);
  const nowhere = () => 0;
  const spawner = new EnemySpawner(scene, { realm: "lianqi", playerX: nowhere, playerY: nowhere });
  const shots = () => spawner.getEnemies().flatMap((enemy) => enemy.getProjectiles());
  // Some of them shoot.
  for (let i = 0; i < 100; i++) spawner.spawnEnemyAt(200, 0)?.update(5000, 0, 0);

  const [shot] = shots();
  const { worldX } = shot!;
  spawner.updateSummoningEnemies(16, 5000, 0, 0);
  expect([shot!.worldX, shot!.picture.x]).toEqual([worldX, worldX - 5000]);
  spawner.destroy();
  stage.destroy();
});
