/*
 * Japanese names of the portrait frames. All but one are read from the achievement texts when the
 * module loads, so renaming a feat renames its frame as well; the achievements must therefore be
 * evaluated first and must not import this object back.
 */
import type { Translation } from "../../translation";
import type { frames as base } from "../../zh_TW/data/frames";
import { achievements } from "./achievements";

/**
 * Frame keys differ from the achievement keys they borrow from: `omniscient` takes its name from
 * `all_achievements` and so reads 全知. `reborn` has a literal of its own, so a new name for
 * `reincarnate_1` does not reach it.
 */
export const frames = {
  elite_slayer: { name: achievements.elite_kill_100.name },
  craft_master: { name: achievements.craft_10.name },
  recipe_mogul: { name: achievements.recipe_15.name },
  pet_master: { name: achievements.collect_pet_10.name },
  reborn: { name: "輪廻者" },
  undying: { name: achievements.revive_50.name },
  immortal_collector: { name: achievements.collect_immortal_10.name },
  seal_breaker: { name: achievements.sealed_complete.name },
  omniscient: { name: achievements.all_achievements.name },
} as const satisfies Translation<typeof base>;
