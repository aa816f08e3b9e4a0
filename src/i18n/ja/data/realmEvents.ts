import type { Translation } from "../../translation";
import type { realmEvents as base } from "../../zh_TW/data/realmEvents";

export const realmEvents = {} as const satisfies Translation<typeof base>;
