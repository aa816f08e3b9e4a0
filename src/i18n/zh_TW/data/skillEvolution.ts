export const skillEvolution = {} as const;
