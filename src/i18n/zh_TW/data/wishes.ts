/**
 * Exports an empty table, so this locale supplies no wish text here.
 */
export const wishes = {} as const;
