/**
 * Supplies an empty table, so the passiveLabels key exists in this locale without text.
 */
export const passiveLabels = {} as const;
