/**
 * An empty table, so looking up any realm seal text here finds nothing.
 */
export const realmSeal = {} as const;
