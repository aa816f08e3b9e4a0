/**
 * Supplies an empty table, so the credits key exists in this locale without text.
 */
export const credits = {} as const;
