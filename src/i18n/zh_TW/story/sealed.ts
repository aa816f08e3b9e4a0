export const sealed = {} as const;
