export const victory = {} as const;
