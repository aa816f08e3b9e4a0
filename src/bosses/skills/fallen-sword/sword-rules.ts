/** Where the sword master's blows land, seen from the place at which he aims. */
export interface Spot {
  readonly x: number;
  readonly y: number;
}

const ROUND = 2 * Math.PI;
const FAN = Math.PI / 3;
/** So far behind the target the swords of a fan come down. */
const BEYOND = 100;
const RING = 180;

const offset = ({ x, y }: Spot, angle: number, distance: number, squash = 1): Spot => ({
  x: x + Math.cos(angle) * distance,
  y: y + Math.sin(angle) * distance * squash,
});

/** A fan from the master towards the target and beyond: whoever stands still has a sword to either side. */
export function fanSpots(from: Spot, target: Spot, count: number): readonly Spot[] {
  const direction = Math.atan2(target.y - from.y, target.x - from.x);
  const length = Math.hypot(target.x - from.x, target.y - from.y) + BEYOND;
  return Array.from({ length: count }, (_, i) => {
    const share = count === 1 ? 0.5 : i / (count - 1);
    return offset(from, direction + (share - 0.5) * FAN, length);
  });
}

/** Three steps about the target, and the last one onto it. */
export const stepSpots = ({ x, y }: Spot): readonly Spot[] => [
  { x: x - 120, y: y - 60 },
  { x: x + 140, y: y - 90 },
  { x: x - 60, y: y - 20 },
  { x, y },
];

/** Eight on a ring: its middle is as safe as all that lies outside. */
export const ringSpots = (target: Spot): readonly Spot[] =>
  Array.from({ length: 8 }, (_, i) => offset(target, (i / 8) * ROUND, RING));

/** The dance turns about a place a little above the target, where it also ends. */
export const danceMiddle = ({ x, y }: Spot): Spot => ({ x, y: y - 30 });

export const danceSpots = (target: Spot, random: () => number): readonly Spot[] =>
  Array.from({ length: 5 }, () => offset(danceMiddle(target), random() * ROUND, 60 + 110 * random(), 0.6));

/** Anywhere on the screen of whoever stands at this place. */
export const chaosSpots = (
  { x, y }: Spot,
  screen: { readonly width: number; readonly height: number },
  random: () => number,
): readonly Spot[] =>
  Array.from({ length: 5 }, () => ({
    x: x + (2 * random() - 1) * 0.4 * screen.width,
    y: y + (2 * random() - 1) * 0.3 * screen.height,
  }));
