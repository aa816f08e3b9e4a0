/*
 * Exports an intro table with no English scenes, checked against the zh_TW type.
 */
import type { Translation } from "../../translation";
import type { intro as base } from "../../zh_TW/story/intro";

/**
 * Any act looked up here comes back undefined, so reading its lines without a check would throw.
 */
export const intro = {} as const satisfies Translation<typeof base>;
