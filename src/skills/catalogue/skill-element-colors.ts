type Colors = Readonly<Record<string, number>>;

const GOLD = 0xffd700;
const SHARED: Colors = {
  sword: 0x87ceeb,
  fire: 0xff5722,
  earth: 0x8b7355,
  lightning: 0xffeb3b,
  wind: 0x4caf50,
  poison: 0x9932cc,
};
const ON_CARDS: Colors = {
  ...SHARED,
  ice: 0x00bcd4,
  dark: 0x4b0082,
  illusion: 0xdda0dd,
  spirit: 0x4488ff,
  wuxing: GOLD,
  dragon: 0x4169e1,
};
const IN_FLASHES: Colors = { ...SHARED, water: 0x2196f3 };

/** An element's colour on cards and slots. */
export const elementColor = (element: string): number => ON_CARDS[element] ?? GOLD;

/** The colour in which a mastered cast flashes around the player. */
export const getSkillElementColor = (element: string): number => IN_FLASHES[element] ?? 0x00bcd4;
