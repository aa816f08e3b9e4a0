import type { BossSkillId } from "../boss-types";

/** Burning ground that follows on a skill. */
export interface FireLaying {
  readonly around: "player" | "boss";
  readonly count: number;
  readonly radius: number;
  /** How far from there: anywhere between the two, or on a ring where they are the same. */
  readonly distance: readonly [from: number, to: number];
}

export const FIRES: Readonly<Partial<Record<BossSkillId, FireLaying>>> = {
  fallen_karma_fire: { around: "player", count: 1, radius: 70, distance: [0, 120] },
  fallen_flame_shield: { around: "boss", count: 2, radius: 70, distance: [100, 180] },
  fallen_meteor_fall: { around: "player", count: 3, radius: 70, distance: [0, 120] },
  fallen_burn_heaven: { around: "player", count: 5, radius: 90, distance: [180, 180] },
};

/** Where the fires of a skill lie, seen from the middle. */
export function placeFires(
  { count, distance: [from, to] }: FireLaying,
  random: () => number,
): readonly { readonly x: number; readonly y: number }[] {
  return Array.from({ length: count }, (_, i) => {
    const angle = 2 * Math.PI * (from === to ? i / count : random());
    const distance = from + (to - from) * random();
    return { x: Math.cos(angle) * distance, y: Math.sin(angle) * distance };
  });
}

const ARENA_RADIUS = 500;

/** The share of the arena that burns. */
export const fireCoverage = (fires: readonly { readonly radius: number }[]): number =>
  Math.min(1, fires.reduce((sum, { radius }) => sum + radius ** 2, 0) / ARENA_RADIUS ** 2);
