export const consumables = {} as const;
