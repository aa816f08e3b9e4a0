import { expect, test } from "vitest";
import { seededDice } from "../../core/random";
import type { BossPhase } from "../boss-types";
import { FOX_DEMON_BOSS } from "../catalogue/fox-demon-catalogue";
import { isSwept } from "./laser-rules";
import {
  chooseSkill,
  dangerZones,
  isInside,
  leavesVulnerable,
  telegraphKindOf,
  warningMs,
  warningShapeOf,
} from "./skill-rules";

// Ids tell a warning, and several rules fit some of them.
test.each([
  ["fox_fire_1", 500, "none", "aoe_drop"],
  ["fox_fire_3", 1500, "tracking", "line_attack"],
  ["fox_shadow_step", 1500, "none", "dash_path"],
  ["phantom_dash", 1200, "dash", "dash_path"],
  ["fog_assassination", 1200, "dash", "dash_path"],
  ["domain_of_mist", 1500, "screen", "persistent_zone"],
  ["fallen_sword_array", 1500, "area", "persistent_zone"],
  ["fallen_flame_shield", 1500, "none", "persistent_zone"],
  ["fallen_combo_fist", 1500, "area", "aoe_drop"],
  ["fallen_earth_crack", 1500, "beam", "line_attack"],
  ["three_tail_phantom", 1500, "none", "summon_mark"],
] as const)("%s warns for %d ms: %s, %s", (id, ms, shape, kind) => {
  expect([warningMs(id), warningShapeOf(id), telegraphKindOf({ id })]).toEqual([ms, shape, kind]);
});

test("damage of 20 counts as light for the choice and as heavy for what follows", () => {
  const cast = () => {};
  const skill = (id: string, damage: number, phases: BossPhase[] = [1]) => ({
    ...{ id, damage, phases, cooldown: 0, execute: cast },
  });
  const skills = [skill("a", 20), skill("b", 0), skill("c", 21), skill("late", 1, [2])];
  const dice = seededDice(5);
  const draws = Array.from({ length: 4000 }, () => chooseSkill(skills, 1, () => true, dice)?.id);
  expect(draws.filter((id) => id === "c").length / 4000).toBeCloseTo(0.3, 1);
  expect(draws).not.toContain("late");
  expect(chooseSkill(skills, 1, ({ id }) => id === "c", dice)?.id).toBe("c");
  expect(chooseSkill([{ ...skill("d", 1), execute: undefined }], 1, () => true, dice)).toBeUndefined();

  expect(leavesVulnerable({ id: "a", damage: 20 })).toBe(true);
  const exhausting = FOX_DEMON_BOSS.skills.filter(leavesVulnerable).map(({ id }) => id);
  expect(exhausting).toEqual(["soul_drain", "fox_fire_3", "century_grudge"]);
});

test("a dash threatens the target and the place beyond it", () => {
  const zones = dangerZones("dash", { x: 0, y: 0 }, { x: 300, y: 0 });
  expect([229, 230, 420, 421].map((x) => isInside(zones, x, 0))).toEqual([false, true, true, false]);
  expect(dangerZones("screen", { x: 0, y: 0 }, { x: 0, y: 0 })).toEqual([]);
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
  expect(isSwept(dx, dy, angle)).toBe(isHit);
});
