import type { Translation } from "../../translation";
import type { consumables as base } from "../../zh_TW/data/consumables";

export const consumables = {} as const satisfies Translation<typeof base>;
