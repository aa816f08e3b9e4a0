import type { Point } from "../../../combat/field";
import type { EventSheets } from "../event-field";
import { stampThing } from "./event-stamps";

/** Around the middle, where the player stands: angle, share of the radius, size. From back to front. */
const CLUSTERS = [
  [4.5, 0.72, 34],
  [5.6, 0.8, 26],
  [3.5, 0.82, 30],
  [0.2, 0.86, 34],
  [2.7, 0.84, 24],
  [0.95, 0.8, 28],
  [2, 0.78, 36],
] as const;
const MOTES = 9;

/** Crystals that grow out of the ground and glitter. Their light runs to whoever gathers it. */
export function drawCrystals(
  { ground, above }: EventSheets,
  { x, y }: Point,
  radius: number,
  color: number,
  isGathered: boolean,
  ageMs: number,
): void {
  const rise = Math.min(1, ageMs / 500);
  ground.stamp("glow", x, y, 3.4 * radius, color, 0.5 + 0.1 * Math.sin(ageMs / 400));
  CLUSTERS.forEach(([angle, share, size], i) => {
    const atX = x + radius * share * Math.cos(angle);
    const atY = y + radius * share * Math.sin(angle);
    ground.stamp("disc", atX, atY + 0.42 * size, size, 0x08060f, 0.35, 0, 0.35 * size);
    ground.stamp("glow", atX, atY - 0.1 * size, 2.2 * size, color, 0.5);
    stampThing(ground, "crystals", atX, atY + 8 * (1 - rise), size * rise, color);
    // They don't all glitter at once.
    const glint = Math.sin(ageMs / 260 + 2.4 * i) ** 9;
    above.stamp("spark", atX - 0.12 * size, atY - 0.3 * size, 22 * glint, 0xffffff, glint);
  });
  if (!isGathered) return;
  for (let i = 0; i < MOTES; i++) {
    const way = (ageMs / 700 + i / MOTES) % 1;
    const [angle, share] = CLUSTERS[i % CLUSTERS.length]!;
    const turn = angle + 1.2 * way;
    const distance = radius * share * (1 - way);
    const [atX, atY] = [x + distance * Math.cos(turn), y + distance * Math.sin(turn)];
    above.stamp("glow", atX, atY, 16, color, 0.8 * (1 - way));
    above.stamp("dot", atX, atY, 5, 0xffffff, 1 - way);
  }
}
