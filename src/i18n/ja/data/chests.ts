import type { Translation } from "../../translation";
import type { chests as base } from "../../zh_TW/data/chests";

export const chests = {} as const satisfies Translation<typeof base>;
