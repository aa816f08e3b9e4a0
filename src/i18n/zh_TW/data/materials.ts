/**
 * Supplies an empty table, so the materials key exists in this locale without text.
 */
export const materials = {} as const;
