/*
 * Supplies the Japanese barrage table, which has no entries.
 */
import type { Translation } from "../../translation";
import type { barrage as base } from "../../zh_TW/story/barrage";

/**
 * The empty object compiles only while the base table requires no keys.
 */
export const barrage = {} as const satisfies Translation<typeof base>;
