import type { ShapeLayer } from "../../effects/shape-layer";

const INK = 0x08060f;
const GOLD = 0xffd700;
/** No danger has these colours. */
const MINT = 0xa8ffd0;
const GREEN = 0x44ff44;
const TOP = -Math.PI / 2;
const ROUND = 2 * Math.PI;
/** Between two arcs, wide enough for an arrow. */
const GATE = { WIDTH: 40, EVERY: 130 };
const WAY_MS = 1400;

interface Standing {
  readonly isInside: boolean;
  readonly ageMs: number;
  /** How much of a time has been stood, from 0 to 1: it closes around the mark like a clock. */
  readonly fill?: number;
  /** Without it pale from outside and green from inside. */
  readonly color?: number;
}

/**
 * How the game says "stand here, it helps". Never filled, never closed: arcs with gates between them, through which
 * arrows lead in until somebody has come.
 */
export function drawStandMark(
  sheet: ShapeLayer,
  x: number,
  y: number,
  radius: number,
  { isInside, ageMs, fill = 0, color = isInside ? GREEN : MINT }: Standing,
): void {
  const gates = Math.max(4, Math.round((ROUND * radius) / GATE.EVERY));
  const half = GATE.WIDTH / 2 / radius;
  for (let gate = 0; gate < gates; gate++) {
    const angle = (gate / gates) * ROUND;
    const [from, to] = [angle + half, angle + ROUND / gates - half];
    sheet.ring(x, y, radius, 7, INK, 0.45, from, to);
    sheet.ring(x, y, radius, 3, color, 0.95, from, to);
    if (!isInside) drawArrowIn(sheet, x, y, radius, angle, color, (ageMs % WAY_MS) / WAY_MS);
  }
  if (fill <= 0) return;
  sheet.ring(x, y, radius + 8, 8, INK, 0.6, TOP, TOP + fill * ROUND);
  sheet.ring(x, y, radius + 8, 5, GOLD, 1, TOP, TOP + fill * ROUND);
}

function drawArrowIn(
  sheet: ShapeLayer,
  x: number,
  y: number,
  radius: number,
  angle: number,
  color: number,
  way: number,
): void {
  const at = radius + 8 - 18 * way;
  const alpha = Math.min(1, 2 * Math.sin(Math.PI * way));
  const dx = Math.cos(angle);
  const dy = Math.sin(angle);
  const tipX = x + at * dx;
  const tipY = y + at * dy;
  for (const side of [-8, 8]) {
    const endX = tipX + 8 * dx - side * dy;
    const endY = tipY + 8 * dy + side * dx;
    sheet.line(tipX, tipY, endX, endY, 7, INK, 0.5 * alpha);
    sheet.line(tipX, tipY, endX, endY, 3.5, color, alpha);
  }
}

/** Nothing more to do here. */
export function drawDone(sheet: ShapeLayer, x: number, y: number, radius: number): void {
  sheet.ring(x, y, radius, 2, GREEN, 0.4);
  for (const [width, color] of [
    [11, INK],
    [6, GREEN],
  ] as const) {
    sheet.line(x - 15, y + 1, x - 4, y + 12, width, color, 0.8);
    sheet.line(x - 4, y + 12, x + 17, y - 13, width, color, 0.8);
  }
}
