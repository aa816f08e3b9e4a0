export const weakness = {} as const;
