/** What the sealed immortal tells, by segment. Only who reads it fetches it. */
export const sealedStory = {} as const;
