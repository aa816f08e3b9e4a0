/*
 * Checks the rules for choosing skills, for danger zones and for the laser's arms as plain
 * functions, and flies one fox fire with a boss that has just the fields the fire reads.
 */
import { expect, test, vi } from "vitest";
import { seededDice } from "../../core/random";
import type { BossEnemy } from "../boss-enemy";
import type { BossPhase } from "../boss-types";
import type { BossSheets } from "../field/boss-field";
import { FoxFire } from "./fox-fire";
import { isSwept } from "./laser-rules";
import { chooseSkill, dangerZones, isInside } from "./skill-rules";

test("seven out of ten times a light skill is drawn, and damage of 20 still counts as light", () => {
  const skill = (id: string, damage: number, phases: BossPhase[] = [1]) => ({ id, damage, phases });
  const skills = [skill("a", 20), skill("b", 0), skill("c", 21), skill("late", 1, [2])];
  const dice = seededDice(5);
  const draws = Array.from({ length: 4000 }, () => chooseSkill(skills, 1, () => true, dice)?.id);
  // Only "c" is heavy, so it is drawn when the first roll is 0.7 or more. A precision of 1 allows
  // a deviation below 0.05.
  expect(draws.filter((id) => id === "c").length / 4000).toBeCloseTo(0.3, 1);
  expect(draws).not.toContain("late");
  expect(chooseSkill(skills, 1, ({ id }) => id === "c", dice)?.id).toBe("c");
  expect(chooseSkill(skills, 1, () => false, dice)).toBeUndefined();
});

test("a dash threatens the target and the place beyond it", () => {
  const zones = dangerZones({ warningShape: "dash" }, { x: 0, y: 0 }, { x: 300, y: 0 });
  // The dash lands 50 beyond the target, at 350, so the two circles of 70 cover 230 to 370 and 280
  // to 420. Their edges count as inside.
  expect([229, 230, 420, 421].map((x) => isInside(zones, x, 0))).toEqual([false, true, true, false]);
  expect(dangerZones({ warningShape: "screen" }, { x: 0, y: 0 }, { x: 0, y: 0 })).toEqual([]);
});

test.each([
  [19, 0, 1, true],
  [390, 28, 0, true],
  [390, 30, 0, false],
  [401, 0, 0, false],
  // Behind the hub of one arm, between the two others.
  [-100, 0, 0, false],
  [-100, 0, Math.PI / 3, true],
])("light at (%d, %d) with its arms turned by %d: %s", (dx, dy, angle, isHit) => {
  // The arms stand 120 degrees apart, so a turn of Math.PI / 3 brings one to 180 degrees, onto
  // (-100, 0).
  expect(isSwept(dx, dy, angle)).toBe(isHit);
});

test("a fire bursts on the spot that its mark has shown", () => {
  const strike = vi.fn();
  // The stance has to be one in which fires move: with "warning", update would keep returning true
  // and the loop below wouldn't end.
  const boss = { worldX: 10, worldY: 0, stance: "free", effects: { createExplosion() {} }, strike };
  const fire = new FoxFire(boss as unknown as BossEnemy, 10, 300, 14);
  const ring = vi.fn();
  const sheet = { ring, stamp() {}, stampAlong() {} };
  fire.draw({ below: sheet, above: sheet, light: sheet } as unknown as BossSheets, 0, 0);
  while (fire.update(16));
  // The first ring is the outer one, drawn with the full reach of the blow, here around (10, 280).
  const [x, y, reach] = ring.mock.calls[0]!;
  expect(strike).toHaveBeenCalledExactlyOnceWith(x, y, reach, 14, "fox_fire");
});
