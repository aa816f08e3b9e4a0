/**
 * Supplies an empty table, so the frames key exists in this locale without text.
 */
export const frames = {} as const;
