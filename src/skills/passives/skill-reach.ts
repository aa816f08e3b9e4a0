/*
 * Returns a skill's config with its lengths stretched by a percentage, leaving the one passed in
 * untouched. At zero percent the very same object comes back, not a copy.
 */
import type { SkillConfig } from "../skill-types";

/** Reaches everything already. */
const WHOLE_FIELD = 9999;

/** The same skill, reaching so many percent farther. */
export function reachFarther<Config extends SkillConfig>(config: Config, percent: number): Config {
  if (percent === 0) return config;
  // At 20 percent 100 becomes 120, while 9999 stays as it is.
  const grow = (length: number) => (length === WHOLE_FIELD ? length : length * (1 + percent / 100));
  const { range, areaRadius, chainRange }: Partial<Record<"range" | "areaRadius" | "chainRange", number>> =
    config;
  // Lengths the config lacks are left out, so no key with undefined appears in the copy.
  return {
    ...config,
    ...(range !== undefined && { range: grow(range) }),
    ...(areaRadius !== undefined && { areaRadius: grow(areaRadius) }),
    ...(chainRange !== undefined && { chainRange: grow(chainRange) }),
  };
}
