import type { Translation } from "../../translation";
import type { credits as base } from "../../zh_TW/data/credits";

export const credits = {} as const satisfies Translation<typeof base>;
