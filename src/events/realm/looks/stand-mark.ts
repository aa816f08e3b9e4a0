import type { Point } from "../../../combat/field";
import type { EventSheets } from "../event-field";

const INK = 0x08060f;
const GOLD = 0xffd700;
const GREEN = 0x44ff44;
const TOP = -Math.PI / 2;
const ROUND = 2 * Math.PI;

/**
 * How events say "stand here". From outside it is golden, with arrows that lead in; whoever stands inside sees it
 * green, and the edge fills like a clock.
 */
export function drawStandMark(
  { ground, above }: EventSheets,
  { x, y }: Point,
  radius: number,
  fill: number,
  isInside: boolean,
  ageMs: number,
): void {
  const color = isInside ? GREEN : GOLD;
  ground.stamp("disc", x, y, 2 * radius, color, isInside ? 0.16 : 0.1);
  above.ring(x, y, radius, 7, INK, 0.5);
  above.ring(x, y, radius, 3, color, 0.95);
  drawClock({ ground, above }, { x, y }, radius + 8, fill);
  if (color === GOLD) drawWayIn({ ground, above }, { x, y }, radius, ageMs);
}

/** How much of a time has been stood, from the top on clockwise. */
function drawClock({ above }: EventSheets, { x, y }: Point, radius: number, fill: number): void {
  if (fill <= 0) return;
  above.ring(x, y, radius, 8, INK, 0.6);
  above.ring(x, y, radius, 5, GOLD, 1, TOP, TOP + fill * ROUND);
}

/** Nothing more to do here. */
export function drawDone({ above }: EventSheets, { x, y }: Point, radius: number): void {
  above.ring(x, y, radius, 4, GREEN, 0.45);
  for (const [width, color] of [
    [11, INK],
    [6, GREEN],
  ] as const) {
    above.line(x - 15, y + 1, x - 4, y + 12, width, color, 0.8);
    above.line(x - 4, y + 12, x + 17, y - 13, width, color, 0.8);
  }
}

function drawWayIn({ above }: EventSheets, { x, y }: Point, radius: number, ageMs: number): void {
  const way = (ageMs % 1100) / 1100;
  const at = radius + 30 - 16 * way;
  const alpha = Math.min(1, 2 * Math.sin(Math.PI * way));
  for (let i = 0; i < 4; i++) {
    const angle = (i * Math.PI) / 2;
    const [dx, dy] = [Math.cos(angle), Math.sin(angle)];
    const [tipX, tipY] = [x + at * dx, y + at * dy];
    for (const side of [-9, 9]) {
      const [endX, endY] = [tipX + 9 * dx - side * dy, tipY + 9 * dy + side * dx];
      above.line(tipX, tipY, endX, endY, 7, INK, 0.6 * alpha);
      above.line(tipX, tipY, endX, endY, 3.5, GOLD, alpha);
    }
  }
}
