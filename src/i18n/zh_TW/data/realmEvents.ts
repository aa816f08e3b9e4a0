export const realmEvents = {} as const;
