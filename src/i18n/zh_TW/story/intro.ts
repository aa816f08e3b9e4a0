/**
 * Contributes no intro lines: the exported object is empty.
 */
export const intro = {} as const;
