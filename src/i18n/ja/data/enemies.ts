import type { Translation } from "../../translation";
import type { enemies as base } from "../../zh_TW/data/enemies";

export const enemies = {} as const satisfies Translation<typeof base>;
