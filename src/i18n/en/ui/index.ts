/**
 * Exports an empty ui object; the easter egg, library and opportunity texts are separate exports
 * that a caller imports from their own modules.
 */
export const ui = {} as const;
