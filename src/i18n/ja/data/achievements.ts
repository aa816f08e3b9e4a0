import type { Translation } from "../../translation";
import type { achievements as base } from "../../zh_TW/data/achievements";

export const achievements = {} as const satisfies Translation<typeof base>;
