/*
 * Exports a wishes table with no English entries, checked against the zh_TW type.
 */
import type { Translation } from "../../translation";
import type { wishes as base } from "../../zh_TW/data/wishes";

/**
 * Reading a wish id from this object gives undefined at run time, so a reader needs its own
 * fallback text.
 */
export const wishes = {} as const satisfies Translation<typeof base>;
