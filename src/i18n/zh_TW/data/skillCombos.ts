export const skillCombos = {} as const;
