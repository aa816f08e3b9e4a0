import type { Point } from "../../../combat/field";
import type { EventSheets } from "../event-field";

const INK = 0x08060f;
const GOLD = 0xffd700;
const GREEN = 0x44ff44;
const TOP = -Math.PI / 2;
const ROUND = 2 * Math.PI;

/**
 * How events say "stand here". From outside it is golden; whoever stands inside sees it green, and the edge fills like
 * a clock.
 */
export function drawStandMark(
  { ground, above }: EventSheets,
  { x, y }: Point,
  radius: number,
  fill: number,
  isInside: boolean,
): void {
  const color = isInside ? GREEN : GOLD;
  ground.stamp("disc", x, y, 2 * radius, color, isInside ? 0.2 : 0.15);
  above.ring(x, y, radius, 7, INK, 0.5);
  above.ring(x, y, radius, 3, color, 0.8);
  drawClock({ ground, above }, { x, y }, radius + 8, fill);
}

/** How much of a time has been stood, from the top on clockwise. */
function drawClock({ above }: EventSheets, { x, y }: Point, radius: number, fill: number): void {
  if (fill <= 0) return;
  above.ring(x, y, radius, 8, INK, 0.6);
  above.ring(x, y, radius, 5, GOLD, 1, TOP, TOP + fill * ROUND);
}

/** Nothing more to do here. */
export function drawDone({ ground, above }: EventSheets, { x, y }: Point, radius: number): void {
  ground.stamp("disc", x, y, 2 * radius, GREEN, 0.25);
  above.ring(x, y, radius, 3, GREEN, 0.8);
  above.ring(x, y, radius + 8, 4, GREEN, 0.9);
}
