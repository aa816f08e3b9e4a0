import type { Translation } from "../../translation";
import type { recipes as base } from "../../zh_TW/data/recipes";

export const recipes = {} as const satisfies Translation<typeof base>;
