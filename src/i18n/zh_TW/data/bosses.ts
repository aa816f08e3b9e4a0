/**
 * Supplies an empty table, so the bosses key exists in this locale without text.
 */
export const bosses = {} as const;
