/*
 * Tests the spawner on a real scene. The first two tests use `startField`, which puts on a bare
 * stage just the parts that the spawner and its enemies reach for. The last one starts the whole
 * game and goes through the boss, the drops, the controls and the buff display in one battle.
 */
import { expect, onTestFinished, test, vi } from "vitest";
import { startGame } from "../../../test/driver/start-game";
import { startStage } from "../../../test/stage";
import { BattleClock } from "../battle-clock";
import type { BattleScene } from "../battle-scene";
import { WorldTweens } from "../world-tweens";
import { EnemySpawner } from "./enemy-spawner";

async function startField() {
  const stage = await startStage();
  const feedback = { addDamageNumber: vi.fn() };
  const scene = Object.assign(stage.scene, {
    skillSystem: { getHitFeedbackSystem: () => feedback },
  }) as unknown as BattleScene;
  // Set before the spawner is built, because it hands this scene to every enemy it makes.
  scene.worldTweens = new WorldTweens(scene);
  scene.clock = new BattleClock(scene);
  const nowhere = () => 0;
  const spawner = new EnemySpawner(scene, { realm: "lianqi", playerX: nowhere, playerY: nowhere });
  // The spawner goes first, while the stage under its enemies still stands.
  onTestFinished(() => {
    spawner.destroy();
    stage.destroy();
  });
  return { spawner, feedback };
}

test("the shots of an enemy left far behind stay on the field, not on the screen", async () => {
  const { spawner } = await startField();
  const shots = () => spawner.getEnemies().flatMap((enemy) => enemy.getProjectiles());
  // Some of them shoot.
  for (let i = 0; i < 100; i++) spawner.spawnEnemyAt(200, 0)?.update(5000, 0, 0);

  // Outside the first realm only wind_crow shoots, with a weight of 12 in 117. Among a hundred
  // draws at least one is all but certain.
  const [shot] = shots();
  const { worldX } = shot!;
  // With the camera at 5000 an enemy near 200 lies at about -4800 on the screen, beyond the margin
  // of 600. Its shots then get 0 ms: `worldX` stays, and only the picture moves.
  spawner.updateSummoningEnemies(16, 5000, 0, 0);
  expect([shot!.worldX, shot!.picture.x]).toEqual([worldX, worldX - 5000]);
});

test("who only burns, and was never struck, shows what the fire takes", async () => {
  const { spawner, feedback } = await startField();
  const enemy = spawner.spawnEnemyAt(200, 0)!;
  enemy.applyBurn(3, 1000);
  // Exactly one tick of 500 ms, so a burn of 3 shows once.
  enemy.update(500, 0, 0);
  expect(feedback.addDamageNumber.mock.calls.map(([, , ...shown]) => shown)).toEqual([[3, "fire"]]);
});

test("a field can be cleared of all that stands and lies on it, bosses too", async () => {
  const game = await startGame();
  await game.startBattle("fanren", { god: true });
  await game.walkToRemains();
  const { enemySpawner, dropSystem, player, controls } = game.view.scene;
  game.view.summonBoss();
  await game.waitFor(() => enemySpawner.getAdvancedBoss(), "the boss", 5);
  const boss = enemySpawner.getAdvancedBoss()!;
  const late = vi.fn();
  boss.addTimer(100, late).remove();
  // The second call names no round, and the 3 must outlast it.
  boss.setRoundState("idle", 3);
  boss.setRoundState("round_active");
  await game.run(0.3);
  expect([late.mock.calls.length, boss.currentRound]).toEqual([0, 3]);
  dropSystem.spawnDrop({ type: "spirit_stone", x: player.worldX + 400, y: player.worldY, value: 1 });
  // Noted before the clearing, because a stone taken off the field must not count as gained.
  const { lingshiGained } = game.state.battleState!;
  enemySpawner.clearAll();
  dropSystem.clearAll();
  expect([
    enemySpawner.getEnemies().length,
    enemySpawner.getAdvancedBoss(),
    dropSystem.getDropCount(),
  ]).toEqual([0, null, 0]);
  expect(game.state.battleState?.lingshiGained).toBe(lingshiGained);
  // True comes twice in a row, so a setter that merely toggled would fail.
  for (const isInverted of [true, true, false]) {
    player.setInvertControls(isInverted);
    expect(controls.isInverted).toBe(isInverted);
  }
  const { hooks, opportunityBuffHUD } = game.view.scene;
  const shown = () => opportunityBuffHUD.getActiveBuffNameKeys().length;
  // The second "a" renews a buff that is already shown, so the count stays at 2.
  const counts = ["a", "b", "a"].map((id) => {
    hooks.opportunityRegisterBuff("battle.combo", 0xffffff, 60_000, id);
    return shown();
  });
  hooks.opportunityUnregisterBuff("a");
  expect([...counts, shown()]).toEqual([1, 2, 2, 1]);
  await game.run(1);
  expect(game.errors).toEqual([]);
});
