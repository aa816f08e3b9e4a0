import { afterEach, expect, test } from "vitest";
import { seededDice, setRandom } from "../../core/random";
import { FANREN_ENEMY_TEMPLATES, UPPER_REALM_ENEMY_TEMPLATES } from "./enemy-catalogue";
import { drawTemplate, scaledStats, spawnInterval, spawnPoint } from "./spawn-rules";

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
    const { x, y } = spawnPoint(100, -50, 1);
    const distance = Math.hypot(x - 100, y + 50);
    expect(distance).toBeGreaterThanOrEqual(472);
    expect(distance).toBeLessThan(572);
    const id = drawTemplate(FANREN_ENEMY_TEMPLATES, "normal")?.id ?? "";
    counts.set(id, (counts.get(id) ?? 0) + 1);
  }
  expect((counts.get("monster_wild_wolf") ?? 0) / 4000).toBeCloseTo(0.3, 1);
  expect((counts.get("monster_bone_crow") ?? 0) / 4000).toBeCloseTo(0.1, 1);
});

test("a realm raises HP and damage, rounded half upwards", () => {
  const turtle = UPPER_REALM_ENEMY_TEMPLATES.find((template) => template.id === "xuanjia_turtle");
  expect(turtle && scaledStats(turtle, "lianqi")).toEqual({ hp: 175, damage: 22 });
});
