/*
 * Runs whole battles through the calendar in small steps, and checks when events begin and which.
 * Seeds are set before `live`, because the calendar draws its number of slots when it is created.
 */
import { afterEach, expect, test } from "vitest";
import { seededDice, setRandom } from "../../core/random";
import { type BattleState, createBattleState } from "../../core/state/battle-state";
import { DEFAULT_EVENT_MANAGER_CONFIG, EventCalendar, type EventManagerConfig } from "./event-calendar";
import type { RealmEventDefinition } from "./event-types";

afterEach(() => setRandom());

/**
 * The waits tested are multiples of this, so events begin exactly on them.
 */
const STEP_MS = 50;
const event = (id: string, more: Partial<RealmEventDefinition> = {}): RealmEventDefinition => ({
  id,
  theme: "奇遇",
  structure: "objective_zone",
  pool_weight: 0.1,
  duration: 1000,
  rewards: {},
  ...more,
});

/** Lets a battle run in which each event is over at once. */
function live(
  pool: readonly RealmEventDefinition[],
  battle: BattleState = createBattleState("fanren", null, 100),
  config: Partial<EventManagerConfig> = {},
) {
  const calendar = new EventCalendar(pool, { ...DEFAULT_EVENT_MANAGER_CONFIG, ...config });
  const begun: { id: string; at: number }[] = [];
  // Starting one step in keeps the battle's clock equal to the time the calendar has counted.
  for (
    battle.elapsedTime = STEP_MS;
    battle.elapsedTime < battle.realmDuration;
    battle.elapsedTime += STEP_MS
  ) {
    const next = calendar.next(STEP_MS, battle);
    if (!next) continue;
    // Without this the calendar could offer the same event again.
    calendar.crossOff(next);
    begun.push({ id: next.id, at: battle.elapsedTime });
  }
  return begun;
}

test("the first events come surely, at most four, none twice, and none near the boss", () => {
  const pool = Array.from({ length: 8 }, (_, i) => event(`FR-${i}`));
  for (let seed = 1; seed <= 40; seed++) {
    setRandom(seededDice(seed));
    const begun = live(pool);
    // The first two tries skip nothing. Later ones fall at 95,000 and 130,000; the next, at
    // 165,000, is past 0.9 of a battle of 180,000.
    expect(begun.slice(0, 2).map(({ at }) => at)).toEqual([25_000, 60_000]);
    expect(begun.length).toBeLessThanOrEqual(4);
    expect(new Set(begun.map(({ id }) => id)).size).toBe(begun.length);
    expect(begun.at(-1)!.at).toBeLessThan(162_000);
  }
});

test("drawn by the clock, two to four come, one after each wait, and the weights of the pool don't count", () => {
  // A `slot_weight` of 0 counts as 1 in this draw, and `pool_weight` isn't asked at all.
  const pool = Array.from({ length: 8 }, (_, i) => event(`FR-${i}`, { pool_weight: 0, slot_weight: 0 }));
  pool.push(event("seldom", { slot_chance: 0 }));
  const counts = new Set<number>();
  for (let seed = 1; seed <= 40; seed++) {
    setRandom(seededDice(seed));
    const config = { useNewPoolTrigger: false, firstEventDelay: 5000, eventInterval: 20_000 };
    const begun = live(pool, undefined, config);
    expect(begun.map(({ at }) => at)).toEqual(begun.map((_, i) => 5000 + 20_000 * i));
    expect(begun.map(({ id }) => id)).not.toContain("seldom");
    counts.add(begun.length);
  }
  // Over the 40 seeds each possible number of slots has to turn up.
  expect([...counts].sort()).toEqual([2, 3, 4]);
});

test("an event with conditions comes when they hold, and only then", () => {
  const battle = createBattleState("fanren", null, 100);
  // A `pool_weight` of 0 keeps the ordinary draw at 25,000 from taking it, so only its condition
  // can bring it, without waiting for the try at 60,000.
  const pool = [event("FR-1", { pool_weight: 0, conditions: [{ type: "time_elapsed", seconds: 40 }] })];
  expect(live(pool, battle)).toEqual([{ id: "FR-1", at: 40_000 }]);
});
