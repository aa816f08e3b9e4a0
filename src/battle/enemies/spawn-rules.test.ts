import { afterEach, expect, test } from "vitest";
import { seededDice, setRandom } from "../../core/random";
import { FANREN_ENEMY_TEMPLATES, UPPER_REALM_ENEMY_TEMPLATES } from "./enemy-catalogue";
import { Course, drawTemplate, fromBelow, scaledStats, spawnInterval, spawnPoint } from "./spawn-rules";

afterEach(() => setRandom());

test.each([
  { battleMs: 0, wave: 1, surge: false, interval: 2000 },
  { battleMs: 60_000, wave: 3, surge: false, interval: 1190.5 },
  { battleMs: 150_000, wave: 6, surge: true, interval: 222.2 },
  { battleMs: 900_000, wave: 31, surge: false, interval: 333.3 },
])("at $battleMs ms an enemy comes every $interval ms", ({ battleMs, wave, surge, interval }) => {
  expect(spawnInterval(battleMs, wave, surge)).toBeCloseTo(interval, 1);
});

test("enemies appear outside the screen, in the shares of their weights", () => {
  setRandom(seededDice(1));
  const counts = new Map<string, number>();
  for (let i = 0; i < 4000; i++) {
    const { x, y } = spawnPoint({ x: 100, y: -50 }, 1);
    const distance = Math.hypot(x - 100, y + 50);
    expect(distance).toBeGreaterThanOrEqual(472);
    expect(distance).toBeLessThan(572);
    const id = drawTemplate(FANREN_ENEMY_TEMPLATES, "normal")?.id ?? "";
    counts.set(id, (counts.get(id) ?? 0) + 1);
  }
  expect((counts.get("monster_wild_wolf") ?? 0) / 4000).toBeCloseTo(0.3, 1);
  expect((counts.get("monster_bone_crow") ?? 0) / 4000).toBeCloseTo(0.1, 1);
});

/** Shares of those who come from the right, from the left, from below and from above. */
function sides(course?: number) {
  setRandom(seededDice(2));
  const counts = [0, 0, 0, 0];
  for (let i = 0; i < 2000; i++) {
    const { x, y } = spawnPoint({ x: 0, y: 0 }, 1, course);
    const side = Math.abs(x) > Math.abs(y) ? Number(x < 0) : 2 + Number(y < 0);
    counts[side]! += 1 / 2000;
  }
  return counts;
}

test("who walks meets them ahead, over a wide front, and who stands is surrounded", () => {
  const [ahead, behind, right, left] = sides(0);
  expect(behind).toBe(0);
  expect(ahead).toBeCloseTo(0.75, 1);
  expect(right).toBeCloseTo(left!, 1);
  expect(Math.min(...sides())).toBeGreaterThan(0.1);
});

test.each([
  { who: "stands", at: () => ({ x: 300, y: 0 }), course: undefined },
  { who: "walks up", at: (s: number) => ({ x: 0, y: -200 * s }), course: -Math.PI / 2 },
  { who: "trembles", at: (s: number) => ({ x: 20 * Math.sin(9 * s), y: 0 }), course: undefined },
])("whoever $who has the course $course", ({ at, course }) => {
  const way = new Course();
  for (let ms = 0; ms < 3000; ms += 16) way.follow(16, at(ms / 1000));
  if (course === undefined) expect(way.angle).toBeUndefined();
  else expect(way.angle).toBeCloseTo(course);
});

test("a realm raises HP and damage, rounded half upwards", () => {
  const turtle = UPPER_REALM_ENEMY_TEMPLATES.find((template) => template.id === "xuanjia_turtle");
  expect(turtle && scaledStats(turtle, "lianqi")).toEqual({ hp: 175, damage: 22 });
});

test.each([
  { what: "above", place: { x: 300, y: -900 }, comesFrom: { x: 300, y: 900 } },
  { what: "to the side", place: { x: 900, y: -300 }, comesFrom: { x: 900, y: -300 } },
  { what: "below", place: { x: 0, y: 950 }, comesFrom: { x: 0, y: 950 } },
])("the bars hide no boss: one $what comes from $comesFrom", ({ place, comesFrom }) => {
  expect(fromBelow({ x: 0, y: 0 }, place)).toEqual(comesFrom);
});

test("no boss is sent into the storm for that", () => {
  expect(fromBelow({ x: 0, y: 1000 }, { x: 0, y: 50 })).toEqual({ x: 0, y: 50 });
});
