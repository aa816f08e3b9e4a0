/*
 * Holds `cooldownOf` against skills from the catalogue. 2100 of 3000 ms give a share of 0.7, and
 * the begun third second counts as whole. `iron_shirt` is passive, so its 5000 ms are ignored.
 */
import { expect, test } from "vitest";
import { getSkillConfig } from "../catalogue/skill-lookup";
import type { SkillId } from "../skill-types";
import { cooldownOf } from "./cooldown-of";

test.each<[SkillId, level: number, left: number, share: number, seconds: number]>([
  ["wangji_slash", 1, 3000, 1, 3],
  ["wangji_slash", 1, 2100, 0.7, 3],
  ["wangji_slash", 1, 0, 0, 0],
  // Three seconds at level 1, 1.8 at level 5.
  ["swift_step", 5, 900, 0.5, 1],
  ["soul_banner", 1, 400, 0.03, 1],
  ["iron_shirt", 1, 5000, 0, 0],
])("%s at level %i with %i ms left", (id, level, currentCooldown, share, seconds) => {
  const skill = { config: getSkillConfig(id), level, currentCooldown, isEvolved: false };
  expect(cooldownOf(skill)).toEqual({ share, seconds });
});
