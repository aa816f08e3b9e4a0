export const defeat = {} as const;
