/**
 * Exports an object without keys, so no barrage line can be read from it.
 */
export const barrage = {} as const;
