/*
 * Plays events through a fixture instead of a whole battle: `play` lets milliseconds pass, `stand`
 * moves the player, `goal` is where the arrow leads, and `result` stays undefined until the event
 * has ended. The tests mostly move the player between a goal and a place far from it, then read
 * stones, HP, counts or the result. Several use times just short of a threshold and then just past
 * it, so a change of rate or duration shows up here.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { defend } from "../../../combat/health";
import { setRandom } from "../../../core/random";
import { gameState } from "../../../core/state/game-state";
import { memoryStore, setStore } from "../../../core/storage/storage";
import { inventorySystem } from "../../../items/inventory-system";
import { beginEvent } from "../event-field.fixture";
import type { EventRun } from "../event-run";
import type { RealmEventDefinition } from "../event-types";
import { FANREN_REALM_EVENTS } from "../fanren-events";
import { LIANQI_REALM_EVENTS } from "../lianqi-events";
import { Alchemy } from "./alchemy";
import { Collect } from "./collect";
import { DefendTree } from "./defend-tree";
import { AbsorbInZone, DefendZone } from "./stay-in-zone";
import { StoneVein } from "./stone-vein";
import { SwordTraces } from "./sword-traces";
import { ToxicFog } from "./toxic-fog";
import { TreasureDig } from "./treasure-dig";

beforeEach(() => setStore(memoryStore()));
afterEach(() => setRandom());

const AWAY = { x: 1500, y: 0 };
const event = (id: string): RealmEventDefinition =>
  [...FANREN_REALM_EVENTS, ...LIANQI_REALM_EVENTS].find((one) => one.id === id)!;
const hp = () => gameState.battleState!.playerHp;

test("a vein is full after 10 s inside, and what it tells is what came into the bag and the battle's record", () => {
  // Stones are measured from here on, so it doesn't matter what the bag already held.
  const before = inventorySystem.spiritStones;
  const game = beginEvent(StoneVein, event("FR-013"));
  game.play(20);
  game.stand(game.goal!);
  game.play(5000);
  // Half of the 10 s fills the circle to 0.5, and floor(0.5 × 5) = 2 fifths have been paid at 10
  // to 20 stones each: 20 to 40.
  const half = inventorySystem.spiritStones - before;
  expect(half).toBeGreaterThanOrEqual(20);
  expect(half).toBeLessThanOrEqual(40);
  // A second outside drains it, but nothing is paid twice.
  game.stand(AWAY);
  game.play(1000);
  game.stand(game.goal!);
  // The second outside cost about as much as these 300 ms give back, so the circle is half full
  // again. It needs some 5000 ms more: 4960 leave it short, and the next 60 fill it.
  game.play(300);
  expect(inventorySystem.spiritStones - before).toBe(half);
  game.play(4960);
  expect(game.result).toBeUndefined();
  game.play(60);
  expect(game.result).toEqual({ success: true });

  const { lines } = game.run.reward(game.result!);
  const gained = inventorySystem.spiritStones - before;
  // All five fifths at 10 to 20 stones each.
  expect(gained).toBeGreaterThanOrEqual(50);
  expect(gained).toBeLessThanOrEqual(100);
  expect(gameState.battleState!.lingshiGained).toBe(gained);
  expect(lines[0]).toContain(String(gained));
  const cotton = inventorySystem.getAllItems().find(({ itemId }) => itemId === "mat_lingmian");
  expect(cotton?.quantity).toBe(2);
});

test("full circles of sword qi stay full, half-full ones drain, and the attack that is told is lent", () => {
  const game = beginEvent(SwordTraces, event("FR-020"));
  game.play(20);
  const first = { ...game.goal! };
  game.stand(first);
  game.play(5000);
  expect(game.run.count).toBe(1);
  const second = { ...game.goal! };
  expect(second).not.toEqual(first);
  game.stand(second);
  game.play(4000);
  // Five seconds away cost part of the four just stood: the circle then needs about three more,
  // though five were enough for the first. The first stays counted all the while.
  game.stand(AWAY);
  game.play(5000);
  game.stand(second);
  game.play(2980);
  expect(game.run.count).toBe(1);
  game.play(40);
  expect(game.run.count).toBe(2);
  // Long enough for the event's time to run out with two circles of three, which is a failure with
  // a progress of 2/3.
  game.play(60_000);
  expect(game.result).toEqual({ success: false });
  expect(game.run.progress).toBeCloseTo(2 / 3);
  const { lines } = game.run.reward(game.result!);
  // Two circles already earn the stronger bonus of 25, lent for 60 000 ms.
  expect(game.lent).toEqual(["attack 25 60000"]);
  // Two lines of its own, and the two partial rewards.
  expect(lines).toHaveLength(4);
});

test.each([
  [StoneVein, "FR-013"],
  [SwordTraces, "FR-020"],
  [ToxicFog, "FR-021"],
  [Alchemy, "FR-023"],
  [DefendTree, "LQ-004"],
  [TreasureDig, "LQ-006"],
] as const)("%o never calls whoever has strayed too far even farther out", (Kind, id) => {
  // The player starts 2300 from the centre, so a goal placed around them could lie farther out
  // still. It has to be within 2000; the last thousandth is for rounding.
  const game = beginEvent<EventRun>(Kind, event(id), 1, { x: 0, y: 2300 });
  game.play(20);
  expect(Math.hypot(game.goal!.x, game.goal!.y)).toBeLessThanOrEqual(2000.001);
});

// The last two columns are the milliseconds a win should take and the HP it costs: 2 a second for
// 5 s makes 10.
test.each([
  [Collect, { type: "collect", target_count: 3, spawn_type: "relic" }, 100, 0],
  [DefendZone, { type: "defend_zone", defend_time: 5000 }, 5000, 0],
  [AbsorbInZone, { type: "absorb_in_zone", required_time: 5000, damage_per_second: 2 }, 5000, 10],
] as const)("whoever does what %o asks for wins in time", (Kind, objective, ms, lostHp) => {
  // Only the objective is exchanged; the rest of the definition is borrowed from the vein.
  const game = beginEvent<EventRun>(Kind, { ...event("FR-013"), objective });
  const full = hp();
  while (!game.result) {
    game.play(20);
    // Follows the goal after each frame, so little more than the first frame is lost. The 100 ms
    // allowed below cover that.
    game.stand(game.goal ?? AWAY);
  }
  expect(game.result).toEqual({ success: true });
  expect(game.run.elapsedMs).toBeLessThan(ms + 100);
  expect(full - hp()).toBeCloseTo(lostHp);
});

test("what is picked up elsewhere counts when it's what the event asks for", () => {
  const objective = { type: "collect", target_count: 3, spawn_type: "relic" } as const;
  const game = beginEvent(Collect, { ...event("FR-013"), objective });
  // Two of these three are relics, and the herb must not count.
  for (const kind of ["relic", "spirit_herb", "relic"]) game.run.pickUp(kind);
  expect(game.run.count).toBe(2);
});

test("time in the fog adds up, and each second of it hurts once", () => {
  const game = beginEvent(ToxicFog, event("FR-021"));
  game.play(20);
  const refuge = { ...game.goal! };
  // Some time in the fog, then half a second in clear air. That pause must neither hurt nor wipe
  // out what has been breathed so far.
  const breathe = (ms: number) => {
    game.stand(AWAY);
    game.play(ms);
    game.stand(refuge);
    game.play(500);
  };
  const full = hp();
  // A twentieth of the greatest HP, rounded, but at least 1.
  const tick = Math.max(1, Math.round(0.05 * gameState.battleState!.playerMaxHp));
  breathe(600);
  expect([hp(), game.run.result()]).toEqual([full, { success: true, usePartial: true }]);
  // With the 600 ms from before this makes one full second, and so one tick of damage.
  breathe(400);
  expect([hp(), game.run.result()]).toEqual([full - tick, { success: true, usePartial: false }]);
  // Under this protection another second of fog takes no HP. `defend` returns the function that
  // ends it.
  const leave = defend("invulnerability", () => true);
  breathe(1000);
  expect([hp(), game.run.result()]).toEqual([full - tick, { success: true, usePartial: false }]);
  leave();
  // The clear air is still 320 wide at half time, and 80 at the end.
  const edge = { x: refuge.x + 310, y: refuge.y };
  game.stand(edge);
  // So far 3520 ms have been played: 20, then 600, 400 and 1000 in the fog, each followed by 500
  // outside it. This plays the rest up to 14.9 s.
  game.play(14_900 - game.run.elapsedMs);
  expect(game.run.result().usePartial).toBe(false);
  // The player doesn't move, but the clear air shrinks to less than 310 and leaves them in the
  // fog.
  game.play(1500);
  expect(game.run.result().usePartial).toBe(true);
});

// Both play the same 27.9 s, and only the player's place differs. The third column is what the
// task must say is left of the tree.
test.each([
  ["who stays holds the tree, with scars", { x: 150, y: 0 }, "822/1200", { success: true, usePartial: true }],
  ["who leaves loses it", AWAY, "444/1200", { success: false, usePartial: true }],
])("%s", (_, place, left, result) => {
  const game = beginEvent(DefendTree, event("LQ-004"));
  game.stand(place);
  game.play(27_900);
  expect(game.run.task()).toContain(left);
  expect(game.run.result()).toEqual(result);
  expect(game.spawned.length).toBeGreaterThanOrEqual(36);
  expect(game.spawned.length).toBeLessThanOrEqual(54);
});

test("a pill is worth what went into it", () => {
  const game = beginEvent(Alchemy, event("FR-023"));
  // Adds to what has been gathered before: `gather(3)` after `gather(2)` picks up just one more.
  const gather = (count: number) => {
    while (game.run.count < count) {
      game.play(20);
      game.stand(game.goal ?? AWAY);
    }
  };
  gather(2);
  expect(game.run.result().success).toBe(false);
  gather(3);
  expect(game.run.result()).toEqual({ success: true, usePartial: true });
  // Low enough for the 30 HP of the pill to show in full.
  gameState.updatePlayerHp(20);
  expect(game.run.reward(game.run.result()).lines).toContain("+30 生命");
  expect(hp()).toBe(50);
  // The arrow leads to all that lies about.
  gather(11);
  game.play(20);
  expect([game.goal, game.run.result()]).toEqual([undefined, { success: true, usePartial: false }]);

  const missing = inventorySystem.getUnobtainedRecipes().length;
  const before = inventorySystem.spiritStones;
  // Emptied first, so that what is there afterwards comes from the pill alone: half of the
  // maximum, rounded down.
  gameState.updatePlayerSpirit(0);
  game.run.reward(game.run.result());
  const { playerSpirit, playerMaxSpirit } = gameState.battleState!;
  expect(playerSpirit).toBe(Math.floor(playerMaxSpirit / 2));
  expect(inventorySystem.spiritStones - before).toBe(20);
  expect(inventorySystem.getUnobtainedRecipes()).toHaveLength(missing - 1);
});

test("each wrong place makes a treasure worth less, and who walks off begins anew", () => {
  const ends = new Map<number, unknown>();
  // Until each number of tries has come up.
  for (let seed = 1; ends.size < 4 && seed <= 200; seed++) {
    const game = beginEvent(TreasureDig, event("LQ-006"), seed);
    game.play(20);
    game.stand(game.goal!);
    // Not quite the two seconds a dig takes. If the step away didn't wipe it out, the 1980 ms
    // below would be more than enough.
    game.play(1900);
    game.stand(AWAY);
    game.play(20);
    let dug = 0;
    // One turn of the loop is one place dug up, and the goal then leads to the next until there is
    // a result.
    while (!game.result) {
      game.stand(game.goal!);
      game.play(1980);
      expect(game.result).toBeUndefined();
      game.play(40);
      dug += 1;
    }
    ends.set(dug, game.result);
  }
  // Entries are sorted as text, which puts counts of one digit in the right order.
  expect([...ends].sort()).toMatchObject([
    [1, { success: true, usePartial: false }],
    [2, { success: true, usePartial: true }],
    [3, { success: false }],
    [4, { success: false }],
  ]);
});
