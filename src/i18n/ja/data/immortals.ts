/*
 * Holds no Japanese texts for the immortals, so the base locale's wording stands in for them.
 */
import type { Translation } from "../../translation";
import type { immortals as base } from "../../zh_TW/data/immortals";

/**
 * An entry may be added for one immortal at a time; those still lacking go on being shown from the
 * base.
 */
export const immortals = {} as const satisfies Translation<typeof base>;
