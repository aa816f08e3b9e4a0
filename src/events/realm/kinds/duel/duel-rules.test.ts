/*
 * Plays duels in steps of 20 ms against a show that does nothing but record damage, and checks
 * hits, outcomes, a dodge and a slash. Chance is pinned before each test and given back after it,
 * and the player starts with 1000 HP, from which the lost HP is counted.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import type { Point } from "../../../../combat/field";
import { setRandom } from "../../../../core/random";
import { gameState } from "../../../../core/state/game-state";
import { DUEL, DuelFight, type DuelShow } from "./duel-rules";
import { DUELISTS } from "./duelist-catalogue";

const STEP_MS = 20;
const NEVER = () => 0.99;
const ALWAYS = () => 0;

beforeEach(() => {
  gameState.startBattle("lianqi");
  gameState.updatePlayerHp(1000, 1000);
  setRandom(NEVER);
});
afterEach(() => setRandom());

const hpLost = () => 1000 - gameState.battleState!.playerHp;

/** A fight that begins 100 pixels to the right of the player, and tells of each hit. */
function begin(duelist: keyof typeof DUELISTS) {
  const hits: number[] = [];
  // The fight lowers its HP before it calls struck, so what is missing by now, less the earlier
  // hits, is this hit: 24 missing after a first hit of 12 gives 12.
  const struck = () => hits.push(DUELISTS[duelist].hp - fight.hp - hits.reduce((sum, hit) => sum + hit, 0));
  const silent = { get: (_: object, name: string) => (name === "struck" ? struck : () => {}) };
  const fight: DuelFight = new DuelFight(DUELISTS[duelist], 100, 0, new Proxy({}, silent) as DuelShow);
  let ms = 0;
  const fightOn = (untilMs: number, playerAt: (ms: number) => Point = () => ({ x: 0, y: 0 })) => {
    for (; ms < untilMs && !fight.isOver; ms += STEP_MS) fight.update(STEP_MS, playerAt(ms));
    return ms;
  };
  return { fight, hits, fightOn };
}

test("whoever stays near wins by plain strikes, and a shield of blood halves them", () => {
  const rogue = begin("rogue");
  expect(rogue.fightOn(18_000)).toBe(15 * DUEL.hitInterval);
  expect(rogue.hits).toEqual(Array(15).fill(12));
  expect(rogue.fight).toMatchObject({ outcome: "counterKill", slash: undefined });

  const fiend = begin("bloodFiend");
  fiend.fightOn(20_000);
  // The eleventh hit takes the fiend below half its HP; the shield goes up later in that same
  // update, so the halving begins with the twelfth.
  expect(fiend.hits).toEqual([...Array(11).fill(12), ...Array(18).fill(6)]);
});

test("whoever runs is left unscathed, and one blow makes it a mere escape", () => {
  const { fight, fightOn } = begin("bloodFiend");
  const run = (ms: number) => ({ x: -ms / 4, y: 0 });
  fightOn(12_000, run);
  expect([hpLost(), fight.outcome]).toEqual([0, "unscathed"]);
  const [x] = [run(12_000).x];
  fightOn(19_000, () => ({ x, y: 0 }));
  expect(fight.outcome).toBe("survived");
  gameState.updatePlayerHp(0);
  expect(fight.outcome).toBe("died");
});

test("a dodge leads to the player's side", () => {
  const { fight, fightOn } = begin("rogue");
  setRandom(ALWAYS);
  fightOn(DUEL.hitInterval);
  expect(Math.abs(fight.x)).toBeLessThan(1);
  // The duelist stands to the right, at angle 0; a quarter turn puts it 100 pixels along y and 0
  // along x.
  expect(fight.y).toBeCloseTo(DUEL.dodgeDistance);
});

test.each([
  ["stays before it", 0, 15],
  ["steps aside", 50, 0],
])("a slash keeps its direction: who %s", (_, y, damage) => {
  const { fight, fightOn } = begin("rogue");
  const { slashInterval } = DUELISTS.rogue;
  fight.hp = 1000;
  fightOn(slashInterval);
  const before = hpLost();
  fight.shots = [];
  fight.chargeMs = undefined;
  // Seen from 30 pixels to the right, a step of 50 aside lies about 59 degrees off the slash,
  // outside its half angle of 30.
  fightOn(slashInterval + DUEL.slash.warning, () => ({ x: 0, y }));
  expect(hpLost() - before).toBe(damage);
});
