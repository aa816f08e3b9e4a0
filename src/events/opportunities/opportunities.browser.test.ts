/*
 * Plays whole battles in the real game through the test driver and checks what the things on the
 * field do to the player, the purse, the bonuses and the screen. The tests switch off whatever
 * else could hold the battle, such as experience or events, by putting own properties over
 * methods. Most things are laid at the player's feet by `touch` instead of waiting for the
 * spawner.
 */
import { expect, test } from "vitest";
import { type PlayedGame, startGame } from "../../../test/driver/start-game";
import type { OpportunityType } from "./opportunity-catalogue";

/** Lays a thing at the player's feet. */
async function touch(game: PlayedGame, type: OpportunityType): Promise<void> {
  const { player, opportunitySpawner } = game.view.scene;
  opportunitySpawner.place(type, player.worldX, player.worldY);
  // Two frames give the game time to notice the thing and answer it before the test reads the
  // outcome.
  await game.frame();
  await game.frame();
}

test("the first thing comes after 20 s with a lesson that holds the fight, once ever", async () => {
  const game = await startGame();
  const { view, state } = game;
  const lesson = game.word("opportunity.tutorial.body1");
  await game.startBattle("fanren", { god: true });
  await game.walkToRemains();
  // Without experience no level is gained, so no choice of skills can hold the clock during the
  // wait.
  state.addExp = () => {};
  await game.waitFor(() => view.opportunities[0], "the first thing", 21);
  expect(state.battleState?.elapsedTime).toBeGreaterThanOrEqual(20_000);
  const [thing] = view.opportunities;
  const away = Math.hypot(thing!.x - view.player.x, thing!.y - view.player.y);
  // The thing has to lie between 250 and 450 from the player, with a margin of 1 for the steps
  // walked meanwhile.
  expect(away).toBeGreaterThan(249);
  expect(away).toBeLessThan(451);

  await game.run(1);
  // Enemies and battle state as one string: if it is the same 5 s later, the lesson has held the
  // fight.
  const before = JSON.stringify([view.enemies, state.battleState]);
  expect(game.shows(lesson)).toBe(true);
  await game.run(5);
  expect(JSON.stringify([view.enemies, state.battleState])).toBe(before);
  // The lesson still holds after 6 s and has to be gone after 9, without a touch by the player.
  await game.run(3);
  expect(game.shows(lesson)).toBe(false);
  expect(state.isPaused).toBe(false);

  await game.startBattle("fanren", { god: true });
  await game.walkToRemains();
  await game.waitFor(() => view.opportunities[0], "the next battle's first thing", 21);
  expect(state.isPaused).toBe(false);
  await touch(game, "mystic_scroll");
  // Deleting the own property brings the class's method back into view.
  Reflect.deleteProperty(state, "addExp");
  expect(await game.leftovers()).toEqual({ listeners: 0, timers: 0, tweens: 0, objects: 0 });
  expect(game.errors).toEqual([]);
});

test("what a spring lends is taken back exactly, whatever is worn, and a pause stretches neither it nor its card", async () => {
  // A stack of 999 leaves no room for more, which the chest at the end of this test needs.
  const inventory = [["geng_jing", { itemId: "geng_jing", quantity: 999 }]];
  const storage = { zovavid_inventory: JSON.stringify({ inventory }) };
  const game = await startGame({ lessons: false, storage });
  const { view, state } = game;
  await game.startBattle("fanren", { god: true, immortal: "shi_gang" });
  await game.walkToRemains();
  // Neither a choice of skills nor an event's question shall hold the battle.
  state.addExp = () => {};
  const { skillSystem, opportunityBuffHUD, newEventManager } = view.scene;
  newEventManager.update = () => {};
  skillSystem.setEquipmentBonuses({ damageReduction_percent: 8 });
  const read = () => [
    skillSystem.getBonusStat("damageReduction"),
    opportunityBuffHUD.getActiveBuffNameKeys().length,
  ];
  // The 8 comes from the equipment alone. The spring adds 20 to make 28, and its end must lead
  // back to exactly 8.
  expect(read()).toEqual([8, 0]);
  await touch(game, "spirit_spring");
  expect(read()).toEqual([28, 1]);
  view.scene.togglePause();
  // These 40 s would outlast the bonus if the pause counted. Only the 29.5 s and the 1 s after it
  // do, so the bonus ends between the two readings.
  await game.run(40);
  view.scene.togglePause();
  await game.run(29.5);
  expect(read()).toEqual([28, 1]);
  await game.run(1);
  expect(read()).toEqual([8, 0]);

  // Whoever has all that fits is told so.
  await touch(game, "treasure_chest");
  await game.run(0.3);
  expect(game.shows("庚精已經裝不下了")).toBe(true);
  Reflect.deleteProperty(state, "addExp");
});

test("a sword immortal finds 150 stones in a chest and a lesson in a scroll, and nobody's hand finds none", async () => {
  const game = await startGame({ lessons: false });
  const { view } = game;
  await game.startBattle("fanren", { god: true, immortal: "su_wangji" });
  await game.walkToRemains();
  // Reads what has been saved, not the running state; before anything is saved the purse counts as
  // 0.
  const purse = () => JSON.parse(game.storage.getItem("zovavid_inventory") ?? "{}").spiritStones ?? 0;
  const before = purse();
  await touch(game, "treasure_chest");
  expect(purse() - before).toBe(150);
  await game.run(2);
  await touch(game, "mystic_scroll");
  await game.run(0.3);
  expect(game.shows("拾得 領悟劍訣")).toBe(true);

  // With no immortal there is nobody to answer: the chest vanishes all the same, but the purse
  // stays at 150 more.
  view.scene.immortalSystem.getCurrentImmortal = () => null;
  await touch(game, "treasure_chest");
  expect(purse() - before).toBe(150);
  expect(view.opportunities).toEqual([]);

  const { opportunitySpawner, opportunityBuffHUD, hooks } = view.scene;
  // Switched off, the spawner leaves even a thing at the player's feet where it lies.
  opportunitySpawner.setEnabled(false);
  await touch(game, "treasure_chest");
  expect(view.opportunities).toHaveLength(1);
  for (const id of ["one", "one", "another"])
    hooks.opportunityRegisterBuff("opportunity.spirit_spring.body.name", 0xffffff, 5000, id);
  // The repeated id shares one card, so three calls make two.
  expect(opportunityBuffHUD.getActiveBuffNameKeys()).toHaveLength(2);
});
