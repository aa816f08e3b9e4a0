import type { Translation } from "../../translation";
import type { equipment as base } from "../../zh_TW/data/equipment";

export const equipment = {} as const satisfies Translation<typeof base>;
