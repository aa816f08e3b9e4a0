export const pets = {} as const;
