import type { Translation } from "../../translation";
import type { realmSeal as base } from "../../zh_TW/story/realmSeal";

export const realmSeal = {} as const satisfies Translation<typeof base>;
