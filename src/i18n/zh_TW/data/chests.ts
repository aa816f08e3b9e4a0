export const chests = {} as const;
