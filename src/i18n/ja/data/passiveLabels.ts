/*
 * Holds no Japanese passive labels, so the labels of the base locale are shown instead.
 */
import type { Translation } from "../../translation";
import type { passiveLabels as base } from "../../zh_TW/data/passiveLabels";

/**
 * Keep the export even while it is empty, since its type is what checks any label added later.
 */
export const passiveLabels = {} as const satisfies Translation<typeof base>;
