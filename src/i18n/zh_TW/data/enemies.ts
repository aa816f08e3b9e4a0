export const enemies = {} as const;
