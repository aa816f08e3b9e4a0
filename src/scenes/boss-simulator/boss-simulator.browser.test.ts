/*
 * Tries a boss in the simulator while a real battle is under way, and checks that the battle, the
 * phase and the exported progress come back unchanged. A master is picked from the menu, wounded,
 * renewed and killed, and then the way back is taken. No achievement may have been announced by
 * then, and no timers, tweens, objects or listeners may be left.
 */
import { expect, test, vi } from "vitest";
import { startGame } from "../../../test/driver/start-game";
import type { BossEnemy } from "../../bosses/boss-enemy";

test("a master is tried out, and the game knows nothing of it", async () => {
  const game = await startGame();
  const { state, events } = game;
  // The first of each makes what all later ones share.
  await game.startBattle("fanren");
  await game.open("BossSimulatorScene");
  // Somebody looks in from the middle of a battle.
  await game.startBattle("fanren");
  const battle = state.battleState;
  // Kept as a string, since the battle is a live object: a mere reference would change along with
  // it and prove nothing.
  const before = JSON.stringify([battle, state.phase, state.exportProgress()]);
  const achievements = vi.fn();
  events.on("achievement:bossKill", achievements);

  await game.open("BossSimulatorMenuScene");
  expect(game.texts().filter(({ text }) => text === "HP 18000 / 技能 6 招 / 100 秒")).toHaveLength(3);
  await game.tapText("劍修墮落");
  await game.waitForScene("BossSimulatorScene");
  const bossOf = () =>
    (game.game.scene.getScene("BossSimulatorScene") as unknown as { boss: BossEnemy }).boss;
  expect([bossOf().id, bossOf().hp, state.battleState?.playerHp]).toEqual([
    "lianqi_boss_su_wangji",
    18_000,
    1000,
  ]);

  await game.tapText("模式: 觀察");
  await game.run(1.2);
  expect(bossOf().hp).toBe(18_000 - 40);
  await game.tapText("BOSS -50% HP");
  expect(bossOf().phase).toBe(2);
  await game.tapText("重置戰鬥");
  await game.waitFor(() => bossOf().hp === 18_000, "a fresh boss");
  // Half of the full 18000 goes each time, so two blows leave 0. Halving what is left would stop
  // at 4500.
  for (let blow = 0; blow < 2; blow++) await game.tapText("BOSS -50% HP");
  await game.run(1);
  expect(bossOf().isAlive).toBe(false);
  await game.tapText("← 返回");
  await game.waitForScene("BossSimulatorMenuScene");
  // The very same object must be back, and the next line checks that its contents weren't changed
  // meanwhile.
  expect(state.battleState).toBe(battle);
  expect(JSON.stringify([state.battleState, state.phase, state.exportProgress()])).toBe(before);
  expect(achievements).not.toHaveBeenCalled();
  events.off("achievement:bossKill", achievements);
  expect(await game.leftovers()).toMatchObject({ timers: 0, tweens: 0, objects: 0, listeners: 0 });
  expect(game.errors).toEqual([]);
});
