/*
 * Holds no Japanese boss texts of its own, so the wording of the base locale is shown for them.
 */
import type { Translation } from "../../translation";
import type { bosses as base } from "../../zh_TW/data/bosses";

/**
 * Even empty, the object is checked against the base, so an entry added later must use a key that
 * exists there.
 */
export const bosses = {} as const satisfies Translation<typeof base>;
