import { GameConfig } from "../../core/config";
import type { ShapeLayer } from "../../effects/shape-layer";
import { tintOf } from "../../ui/sheet";
import type { TelegraphKind } from "../boss-types";
import type { BossSheets } from "./boss-field";
import { type Arc, WHOLE_CIRCLE } from "./open-arcs";

/**
 * How the game says "not here". Whatever the colour: the edge stands at once where the blow will end, dashes run
 * along it, the place fills up as the time runs out, and it flashes white before the blow falls.
 */
export interface TelegraphColors {
  readonly outer: number;
  readonly mid: number;
  readonly inner: number;
  readonly fill: number;
  readonly accent: number;
}

const RED = { outer: 0xff2222, mid: 0xff5555, inner: 0xff9999, fill: 0xff2222, accent: 0xffffff };

const TELEGRAPH_COLORS: Readonly<Record<TelegraphKind, TelegraphColors>> = {
  aoe_drop: { outer: 0xffdd00, mid: 0xffee55, inner: 0xfff8aa, fill: 0xffdd00, accent: 0xffffff },
  line_attack: RED,
  dash_path: RED,
  persistent_zone: { outer: 0xaa44ff, mid: 0xcc66ff, inner: 0xddaaff, fill: 0xaa44ff, accent: 0xffffff },
  summon_mark: { outer: 0xff8800, mid: 0xffaa33, inner: 0xffcc77, fill: 0xff8800, accent: 0xffffff },
};

export const getTelegraphColors = (kind: TelegraphKind): TelegraphColors => TELEGRAPH_COLORS[kind];

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
const ROUND = 2 * Math.PI;
/** Under every edge, so that it stands out from any crowd. */
const INK = 0x08060f;
/** The last share of the time flashes. */
const FLASH_FROM = 0.84;
/** Pixels a second. */
const DASH_SPEED = 60;
const CHEVRON_GAP = 34;
const COMPASS = [
  [1, 0],
  [0, 1],
  [-1, 0],
  [0, -1],
] as const;

/** How far a warning is: its share of the time, and its age for what moves evenly. */
export interface Countdown {
  readonly progress: number;
  readonly ageMs: number;
}

const flashAt = ({ progress }: Countdown): number =>
  progress < FLASH_FROM ? 0 : (progress - FLASH_FROM) / (1 - FLASH_FROM);

const pulseAt = ({ ageMs }: Countdown): number => 0.8 + 0.2 * Math.sin(ageMs / 70);

/** An edge that can't be overlooked: ink below, colour, and white dashes that run along it. */
function drawArcEdge(
  sheet: ShapeLayer,
  x: number,
  y: number,
  radius: number,
  { outer, accent }: TelegraphColors,
  time: Countdown,
  from = 0,
  to = ROUND,
): void {
  const pulse = pulseAt(time);
  sheet.ring(x, y, radius, 10, INK, 0.65, from, to);
  sheet.ring(x, y, radius, 6, outer, pulse, from, to);
  const dashes = Math.max(4, Math.round(((to - from) * radius) / 34));
  const step = (to - from) / dashes;
  const shift = ((time.ageMs / 1000) * DASH_SPEED) / radius;
  for (let i = 0; i < dashes; i++) {
    const start = from + ((i * step + shift) % (to - from));
    sheet.ring(x, y, radius, 4.5, accent, 1, start, Math.min(to, start + 0.5 * step));
  }
}

/** Of circles that overlap, each takes its share of the common outline as its edge. */
export function drawDangerCircle(
  { below, above }: BossSheets,
  x: number,
  y: number,
  radius: number,
  colors: TelegraphColors,
  time: Countdown,
  edge: readonly Arc[] = WHOLE_CIRCLE,
): void {
  const flash = flashAt(time);
  below.stamp("disc", x, y, 2 * radius, colors.fill, 0.18);
  below.stamp("disc", x, y, 2 * radius * time.progress, colors.mid, 0.3);
  below.stamp("disc", x, y, 2 * radius, 0xffffff, 0.55 * flash);
  above.ring(x, y, radius * time.progress, 3, colors.inner, 1);
  for (const [from, to] of edge) {
    drawArcEdge(above, x, y, radius, colors, time, from, to);
    above.ring(x, y, radius, 9, 0xffffff, flash, from, to);
  }
}

export function drawDangerFan(
  { below, above }: BossSheets,
  x: number,
  y: number,
  radius: number,
  from: number,
  to: number,
  colors: TelegraphColors,
  time: Countdown,
): void {
  const sector = (sheet: ShapeLayer, reach: number, color: number, alpha: number) =>
    sheet.ring(x, y, reach / 2, 0.8 * reach, color, alpha, from, to);
  sector(below, radius, colors.fill, 0.18);
  sector(below, radius * time.progress, colors.fill, 0.28);
  above.ring(x, y, radius * time.progress, 2, colors.inner, 0.85, from, to);
  drawArcEdge(above, x, y, radius, colors, time, from, to);
  for (const angle of [from, to])
    drawSide(above, x, y, x + radius * Math.cos(angle), y + radius * Math.sin(angle), colors, time);
  sector(below, radius, 0xffffff, 0.55 * flashAt(time));
}

function drawSide(
  sheet: ShapeLayer,
  x1: number,
  y1: number,
  x2: number,
  y2: number,
  { outer, accent }: TelegraphColors,
  time: Countdown,
): void {
  sheet.line(x1, y1, x2, y2, 9, INK, 0.65);
  sheet.line(x1, y1, x2, y2, 5, outer, 1);
  sheet.line(x1, y1, x2, y2, 2, accent, pulseAt(time));
}

/** A broad line: it fills from its start, and arrows run along it the way the blow will come. */
export function drawDangerLine(
  { below, above }: BossSheets,
  x1: number,
  y1: number,
  x2: number,
  y2: number,
  width: number,
  colors: TelegraphColors,
  time: Countdown,
): void {
  const length = Math.max(1, Math.hypot(x2 - x1, y2 - y1));
  const dx = (x2 - x1) / length;
  const dy = (y2 - y1) / length;
  const filled = length * time.progress;
  below.line(x1, y1, x2, y2, width, colors.fill, 0.2);
  below.line(x1, y1, x1 + dx * filled, y1 + dy * filled, width, colors.fill, 0.32);
  for (const side of [-width / 2, width / 2])
    drawSide(above, x1 - dy * side, y1 + dx * side, x2 - dy * side, y2 + dx * side, colors, time);
  drawChevrons(above, x1, y1, dx, dy, length, 0.32 * width + 3, colors.accent, time);
  above.line(x1, y1, x2, y2, width, 0xffffff, 0.6 * flashAt(time));
}

function drawChevrons(
  sheet: ShapeLayer,
  x: number,
  y: number,
  dx: number,
  dy: number,
  length: number,
  size: number,
  color: number,
  time: Countdown,
): void {
  const start = ((time.ageMs / 1000) * 2 * DASH_SPEED) % CHEVRON_GAP;
  for (let at = start; at < length; at += CHEVRON_GAP) {
    const alpha = Math.min(1, at / CHEVRON_GAP, (length - at) / CHEVRON_GAP) * 0.95;
    const tipX = x + dx * at;
    const tipY = y + dy * at;
    for (const side of [-size, size]) {
      const endX = tipX - dx * size - dy * side;
      const endY = tipY - dy * size + dx * side;
      sheet.line(tipX, tipY, endX, endY, 7, INK, 0.6 * alpha);
      sheet.line(tipX, tipY, endX, endY, 3.5, color, alpha);
    }
  }
}

/** A cross-hair inside a circle: this very spot is aimed at. */
export function drawReticle(
  sheets: BossSheets,
  x: number,
  y: number,
  radius: number,
  colors: TelegraphColors,
  time: Countdown,
): void {
  drawDangerCircle(sheets, x, y, radius, colors, time);
  const near = 10;
  const far = radius + 10;
  for (let arm = 0; arm < 4; arm++) {
    const angle = (arm * Math.PI) / 2;
    const [dx, dy] = [Math.cos(angle), Math.sin(angle)];
    const ends = [x + dx * near, y + dy * near, x + dx * far, y + dy * far] as const;
    sheets.above.line(...ends, 6, INK, 0.5);
    sheets.above.line(...ends, 2, colors.accent, pulseAt(time));
  }
}

/** A ring that grows around the one who prepares the blow, with arrows that point away. It fills nothing: the blow falls elsewhere. */
export function drawGathering(
  { above }: BossSheets,
  x: number,
  y: number,
  reach: number,
  { outer, mid, inner, accent }: TelegraphColors,
  { progress, ageMs }: Countdown,
): void {
  const radius = reach * progress;
  const alpha = 0.4 + 0.5 * progress;
  above.ring(x, y, radius, 6, outer, alpha);
  if (radius > 20) above.ring(x, y, 0.7 * radius, 4, mid, 0.8 * alpha);
  if (radius > 40) above.ring(x, y, 0.4 * radius, 2, inner, 0.6 * alpha);
  const pulse = 0.3 + 0.2 * Math.sin((ageMs / 400) * ROUND);
  above.ring(x, y, radius, 2, accent, pulse);
  if (radius <= 60) return;
  const [tip, size] = [radius + 12, 8];
  for (const [dx, dy] of COMPASS)
    for (const side of [-size, size]) {
      const [endX, endY] = [x + dx * tip - dy * side, y + dy * tip + dx * side];
      above.line(x + dx * (tip + size), y + dy * (tip + size), endX, endY, 3, accent, pulse + 0.2);
    }
}

/** The same inside the circle that the blow will strike. */
export function drawArea(
  sheets: BossSheets,
  x: number,
  y: number,
  reach: number,
  colors: TelegraphColors,
  time: Countdown,
): void {
  drawDangerCircle(sheets, x, y, reach, colors, time);
  drawGathering(sheets, x, y, reach, colors, time);
}

/** Follows the player and closes in: what comes next will fall around them. */
export function drawSight(
  { above }: BossSheets,
  x: number,
  y: number,
  { outer, accent }: TelegraphColors,
  time: Countdown,
): void {
  const radius = 66 - 26 * time.progress;
  for (let k = 0; k < 4; k++) {
    const from = (k / 4) * ROUND + time.ageMs / 700;
    const to = from + 0.9;
    above.ring(x, y, radius, 9, INK, 0.6, from, to);
    above.ring(x, y, radius, 5, outer, pulseAt(time), from, to);
    above.ring(x, y, radius, 1.5, accent, 1, from, to);
  }
}

/** No place is safe: the edges of the screen close in. */
export function drawDangerScreen({ above }: BossSheets, color: number, time: Countdown): void {
  const reach = 16 + 60 * time.progress;
  const edge = tintOf(color, 0.35 + 0.35 * pulseAt(time));
  const inside = tintOf(color, 0);
  above.shade(0, 0, WIDTH, reach, edge, inside);
  above.shade(0, HEIGHT - reach, WIDTH, reach, inside, edge);
  above.shade(0, 0, reach, HEIGHT, edge, inside, false);
  above.shade(WIDTH - reach, 0, reach, HEIGHT, inside, edge, false);
  const corners = [4, 4, WIDTH - 4, 4, WIDTH - 4, HEIGHT - 4, 4, HEIGHT - 4, 4, 4];
  for (let i = 0; i < 8; i += 2)
    above.line(corners[i]!, corners[i + 1]!, corners[i + 2]!, corners[i + 3]!, 6, color, pulseAt(time));
  above.shade(0, 0, WIDTH, HEIGHT, tintOf(0xffffff, 0.2 * flashAt(time)));
}

/** Around the one who prepares the blow, like the hand of a clock. */
export function drawCharge(
  { above }: BossSheets,
  x: number,
  y: number,
  radius: number,
  colors: TelegraphColors,
  time: Countdown,
): void {
  const top = -Math.PI / 2;
  above.ring(x, y, radius, 7, INK, 0.5);
  above.ring(x, y, radius, 5, colors.outer, 1, top, top + ROUND * time.progress);
  above.ring(x, y, radius * (2 - time.progress), 2, colors.inner, 0.7 * time.progress);
}
