const COLORS: Readonly<Record<string, number>> = {
  sword: 0x87ceeb,
  fire: 0xff5722,
  earth: 0x8b7355,
  lightning: 0xffeb3b,
  wind: 0x4caf50,
  poison: 0x9932cc,
  water: 0x2196f3,
};

/** The colour in which a mastered cast flashes around the player. */
export const getSkillElementColor = (element: string): number => COLORS[element] ?? 0x00bcd4;
