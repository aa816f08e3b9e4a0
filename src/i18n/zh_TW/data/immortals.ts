/**
 * Supplies an empty table, so the immortals key exists in this locale without text.
 */
export const immortals = {} as const;
