/** Where a boss fight's words lie: over the field and the HUD, under a choice. */
export const BOSS_LAYER = { WORDS: 2900, DIALOGUE: 2950, CARD: 2980 } as const;
