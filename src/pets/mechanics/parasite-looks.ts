import { anyAngle, between, oneOf } from "../../effects/flicker";
import type { ShapeLayer } from "../../effects/shape-layer";
import type { SkillDrawings } from "../../skills/looks/skill-drawings";
import type { Place } from "./pet-mechanic-handler";

const GREEN = 0x66ff22;
const EGG = 0x44cc22;
const HEAD = 0x88ff44;
const GORE = [0x993322, 0x884422, 0x663311, 0x55aa33, 0x44cc22];
/** From the head to the tail. */
const SEGMENTS = [6, 7, 8, 7, 6, 5];

/** Over its host's head; the riper, the brighter and the more restless. */
export function drawEgg(sheet: ShapeLayer, x: number, y: number, hostSize: number, ripeness: number): void {
  const beat = Math.sin(8 * Math.PI * ripeness ** 2);
  const shake = ripeness > 0.8 ? between(-2, 2) : 0;
  sheet.stamp("glow", x + shake, y, (3 + 0.6 * beat) * hostSize, GREEN, 0.25 + 0.5 * ripeness);
  const size = 11 * (1 + 0.6 * ripeness);
  const top = y - hostSize - 14 + 2 * beat;
  sheet.stamp("disc", x + shake, top, size + 3, 0x113300, 0.9, 0, 1.3 * size + 3);
  sheet.stamp("disc", x + shake, top, size, EGG, 1, 0, 1.3 * size);
  sheet.stamp("dot", x + shake - 2, top - 3, 0.35 * size, 0xddffcc, 0.9);
}

/** A chain of rounds that winds along behind its head. */
export function drawWorm(
  sheet: ShapeLayer,
  x: number,
  y: number,
  heading: number,
  ageMs: number,
  leftMs: number,
): void {
  const size = Math.min(1, ageMs / 400) * Math.min(1, leftMs / 200);
  const alpha = leftMs < 1200 && Math.sin(0.015 * leftMs) < 0 ? 0.4 : 1;
  const [cos, sin] = [Math.cos(heading), Math.sin(heading)];
  for (let i = SEGMENTS.length - 1; i >= 0; i--) {
    const [back, sway] = [4 * i * size, 2.5 * Math.sin(0.012 * ageMs + 0.8 * i)];
    const [atX, atY] = [x - cos * back - sin * sway, y - sin * back + cos * sway];
    const width = SEGMENTS[i]! * size;
    sheet.stamp("dot", atX, atY, width + 3, 0x113300, 0.8 * alpha);
    sheet.stamp("dot", atX, atY, width, i === 0 ? HEAD : EGG, alpha);
  }
  for (const side of [-1.5, 1.5])
    sheet.stamp("dot", x + cos * 2 - sin * side, y + sin * 2 + cos * side, 2, 0xff2200, alpha);
}

/** Two jaws that close on each other. */
export function showBite(drawings: SkillDrawings, { worldX, worldY }: Place): void {
  drawings.add(worldX, worldY, 250, (sheet, x, y, progress) => {
    const gap = 8 * (1 - progress) ** 2;
    for (const [side, middle] of [
      [-1, -Math.PI / 2],
      [1, Math.PI / 2],
    ] as const)
      sheet.ring(x, y + side * gap, 9, 3, HEAD, 1 - progress ** 2, middle - 1.2, middle + 1.2);
  });
}

/** What is left of a host: light, a ring as wide as it wounds, and pieces. */
export function showBurst(drawings: SkillDrawings, { worldX, worldY }: Place, radius: number): void {
  const pieces = Array.from({ length: 9 }, () => ({
    angle: anyAngle(),
    reach: between(30, 90),
    width: between(4, 10),
    color: oneOf(GORE),
    turn: between(-6, 6),
  }));
  drawings.add(worldX, worldY, 700, (sheet, x, y, progress) => {
    const opening = 1 - (1 - progress) ** 3;
    const alpha = 1 - progress;
    sheet.stamp("glow", x, y, 40 + 2 * radius * opening, 0x228811, 0.7 * alpha);
    if (progress < 0.25) sheet.stamp("glow", x, y, 60, 0xffffff, 1 - 4 * progress);
    sheet.ring(x, y, radius * opening, 4, 0x44dd22, alpha);
    for (const { angle, reach, width, color, turn } of pieces) {
      const fall = 45 * progress ** 2;
      const [atX, atY] = [
        x + Math.cos(angle) * reach * opening,
        y + Math.sin(angle) * reach * opening + fall,
      ];
      sheet.stamp("diamond", atX, atY, width, color, alpha, turn * progress, 1.4 * width);
    }
  });
}
