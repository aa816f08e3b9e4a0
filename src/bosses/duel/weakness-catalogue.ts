import type { ImmortalClass } from "../../immortals/immortal-catalogue";

/** Pixels, milliseconds and degrees. */
export const WEAKNESS_CONDITIONS = {
  stand_on_glyph: { radius: 60, timeThreshold: 8000 },
  stand_in_zone: { radius: 50, timeThreshold: 8000 },
  stay_close: { distance: 80, timeThreshold: 12_000 },
  stay_far: { distance: 250, timeThreshold: 12_000 },
  cross_trail: {},
  circle_boss: { angleThreshold: 360 },
  stand_still: { stillTime: 3000 },
  move_constantly: { moveDistance: 500 },
  approach_from_behind: { sectorAngle: 120, timeThreshold: 10_000 },
  /** Faster than anybody runs without help. */
  dash_through: { dashSpeed: 200, reach: 40 },
} as const satisfies Readonly<Record<string, Readonly<Record<string, number>>>>;

/** What the player has to do in a round. */
export type WeaknessType = keyof typeof WEAKNESS_CONDITIONS;

type WeaknessFamily = "sword" | "magic" | "body";

export const WEAKNESS_POOLS = {
  sword: ["stand_on_glyph", "cross_trail", "approach_from_behind", "dash_through"],
  magic: ["stay_far", "stand_in_zone", "stand_on_glyph", "circle_boss"],
  body: ["stay_close", "stand_still", "move_constantly", "dash_through"],
} as const satisfies Readonly<Record<WeaknessFamily, readonly WeaknessType[]>>;

/** Whose weaknesses a pupil of each class meets, and how often the demon lies to them. */
export const DUEL_CLASSES: Readonly<
  Record<ImmortalClass, { readonly family: WeaknessFamily; readonly lieChance: number }>
> = {
  sword: { family: "sword", lieChance: 0.35 },
  magic: { family: "magic", lieChance: 0.45 },
  body: { family: "body", lieChance: 0.3 },
  craft: { family: "body", lieChance: 0.3 },
  array: { family: "magic", lieChance: 0.45 },
};
