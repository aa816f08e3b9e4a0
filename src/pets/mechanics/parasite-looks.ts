/*
 * Draws eggs, worms, bites and bursts without changing anything in the battle. `drawEgg` and
 * `drawWorm` paint a single frame from the values given, so their caller repeats them for as long
 * as the thing exists. The `show` functions are called once and leave a timed callback with
 * `FieldDrawings`, which paints by `progress`. They roll their random numbers before that
 * callback, so that each piece keeps its course. Later stamps cover earlier ones, which is how the
 * dark outlines come about.
 */
import { easeOut } from "../../core/easing";
import { anyAngle, between, oneOf } from "../../effects/flicker";
import type { ShapeLayer } from "../../effects/shape-layer";
import type { FieldDrawings } from "../../skills/looks/skill-drawings";
import type { Place } from "./pet-mechanic-handler";

const GREEN = 0x66ff22;
const EGG = 0x44cc22;
const HEAD = 0x88ff44;
const VEIN = 0x228800;
const TIP = 0xffdd33;
const DARK = 0x113300;
const SPRAY = { WORM: 0x55dd33, SPLAT: 0x44aa22 };
const GORE = [0x993322, 0x884422, 0x663311, 0x55aa33, 0x44cc22];
/** From the head to the tail. */
const SEGMENTS = [6, 7, 8, 7, 6, 5];

/** Over its host's head; the riper, the brighter and the more restless. */
export function drawEgg(sheet: ShapeLayer, x: number, y: number, hostSize: number, ripeness: number): void {
  // Four beats in all, ever quicker because ripeness is squared: the first ends at 0.5, the others
  // at about 0.71, 0.87 and 1.
  const beat = Math.sin(8 * Math.PI * ripeness ** 2);
  // Rolled anew in each call, hence the trembling. The same value goes into all parts, so the egg
  // shakes as a whole.
  const shake = ripeness > 0.8 ? between(-2, 2) : 0;
  sheet.stamp("glow", x + shake, y, (3 + 0.6 * beat) * hostSize, GREEN, 0.25 + 0.5 * ripeness);
  // `drawVeins` must not be called at 0.5 or less: its alpha is 1.6 * (ripeness - 0.5), which
  // starts from 0 there and reaches 0.8 at full ripeness.
  if (ripeness > 0.5) drawVeins(sheet, x + shake, y, 1.1 * hostSize, ripeness);
  const size = 11 * (1 + 0.6 * ripeness);
  const top = y - hostSize - 14 + 2 * beat;
  // Feelers come before the shell, which then covers their roots.
  for (const side of [-1, 1]) {
    const [tipX, tipY] = [x + shake + side * (0.55 * size + beat), top - 1.15 * size];
    sheet.line(x + shake + side * 2, top - 0.5 * size, tipX, tipY, 2, DARK, 0.9);
    sheet.stamp("dot", tipX, tipY, 4, HEAD);
  }
  // Three wider than the egg itself and painted first, so a dark rim remains.
  sheet.stamp("disc", x + shake, top, size + 3, DARK, 0.9, 0, 1.3 * size + 3);
  sheet.stamp("disc", x + shake, top, size, EGG, 1, 0, 1.3 * size);
  sheet.stamp("dot", x + shake - 2, top - 3, 0.35 * size, 0xddffcc, 0.9);
}

/** They turn in the host from its middle outwards. */
function drawVeins(sheet: ShapeLayer, x: number, y: number, reach: number, ripeness: number): void {
  for (let quarter = 0; quarter < 4; quarter++) {
    const angle = 9 * ripeness + (quarter * Math.PI) / 2;
    const alpha = 1.6 * (ripeness - 0.5);
    sheet.line(x, y, x + reach * Math.cos(angle), y + reach * Math.sin(angle), 3, VEIN, alpha);
  }
}

/** An egg is laid: it drips. */
export function showLaying(drawings: FieldDrawings, { worldX, worldY }: Place): void {
  const drops = Array.from({ length: 6 }, () => ({
    angle: anyAngle(),
    reach: between(15, 35),
    haste: between(1, 1.6),
  }));
  drawings.add(worldX, worldY, 500, (sheet, x, y, progress) => {
    for (const { angle, reach, haste } of drops) {
      // Quick drops arrive early and wait there unseen, as alpha is 0 once `way` is 1. At a haste
      // of 1.6 that is after about 312 of the 500 ms.
      const way = Math.min(1, haste * progress);
      const [atX, atY] = [x + Math.cos(angle) * reach * way, y + Math.sin(angle) * reach * way];
      sheet.stamp("dot", atX, atY, 7 * (1 - 0.6 * way), EGG, 1 - way);
    }
  });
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
  // Two ramps multiplied: it grows for 400 ms after birth and shrinks during its last 200.
  const size = Math.min(1, ageMs / 400) * Math.min(1, leftMs / 200);
  // Dims three times in the last 1200 ms, for about 209 ms at most each time. The sine is positive
  // again below 209 ms, so it is fully visible while it shrinks.
  const alpha = leftMs < 1200 && Math.sin(0.015 * leftMs) < 0 ? 0.4 : 1;
  const [cos, sin] = [Math.cos(heading), Math.sin(heading)];
  // From tail to head, so that the head ends on top.
  for (let i = SEGMENTS.length - 1; i >= 0; i--) {
    // Each segment lies 4 further back and 0.8 rad further along the wave, which makes the body
    // wind instead of swinging stiffly. `sway` is applied at right angles to the heading.
    const [back, sway] = [4 * i * size, 2.5 * Math.sin(0.012 * ageMs + 0.8 * i)];
    const [atX, atY] = [x - cos * back - sin * sway, y - sin * back + cos * sway];
    const width = SEGMENTS[i]! * size;
    sheet.stamp("dot", atX, atY, width + 3, DARK, 0.8 * alpha);
    sheet.stamp("dot", atX, atY, width, i === 0 ? HEAD : EGG, alpha);
  }
  for (const side of [-1.5, 1.5]) {
    sheet.stamp("dot", x + cos * 2 - sin * side, y + sin * 2 + cos * side, 2, 0xff2200, alpha);
    const [ahead, aside] = [8 * size, 2.5 * side * size];
    const [tipX, tipY] = [x + cos * ahead - sin * aside, y + sin * ahead + cos * aside];
    sheet.line(x + cos * 3, y + sin * 3, tipX, tipY, 1, HEAD, alpha);
    sheet.stamp("dot", tipX, tipY, 3, TIP, alpha);
  }
}

/** Two jaws that close on each other. */
export function showBite(drawings: FieldDrawings, { worldX, worldY }: Place): void {
  drawings.add(worldX, worldY, 250, (sheet, x, y, progress) => {
    // Closes fast and then gently: 8 at the start, 2 halfway, 0 at the end.
    const gap = 8 * (1 - progress) ** 2;
    for (const [side, middle] of [
      [-1, -Math.PI / 2],
      [1, Math.PI / 2],
    ] as const)
      sheet.ring(x, y + side * gap, 9, 3, HEAD, 1 - progress ** 2, middle - 1.2, middle + 1.2);
  });
}

/** Tiny worms fly out in an arc, and each leaves a splat where it lands. */
function showSpray(drawings: FieldDrawings, { worldX, worldY }: Place): void {
  for (let worm = 0; worm < 5; worm++) {
    const [angle, reach, flight] = [anyAngle(), between(20, 70), between(400, 700)];
    // Height is halved so that the landing places form a flat ellipse on the ground, 20 below the
    // host's middle.
    const [dx, dy] = [Math.cos(angle) * reach, (Math.sin(angle) * reach) / 2 + 20];
    // One drawing covers both flight and splat, so `progress` has to be divided: a flight of 500
    // ms is the first quarter of 2000. The splat's 1500 ms keep this share below 1, and the
    // division for `age` away from 0.
    const flightShare = flight / (flight + 1500);
    drawings.add(
      worldX,
      worldY,
      flight + 1500,
      (sheet, x, y, progress) => {
        const way = progress / flightShare;
        if (way < 1) {
          // The sine lifts the worm by 24 in mid-flight and by nothing at either end, so it meets
          // its splat.
          const [atX, atY] = [x + dx * way, y + dy * way - 24 * Math.sin(Math.PI * way)];
          sheet.stamp("disc", atX, atY, 9, SPRAY.WORM, 1, angle + 6 * way, 4);
          sheet.stamp("dot", atX, atY, 4, HEAD);
        } else {
          const age = (progress - flightShare) / (1 - flightShare);
          const width = 14 * (1 + 0.5 * age);
          sheet.stamp("disc", x + dx, y + dy, width, SPRAY.SPLAT, 0.5 * (1 - age), 0, width / 2);
        }
      },
      "ground",
    );
  }
}

/** What is left of a host: light, a ring as wide as it wounds, pieces, and what was in it. */
export function showBurst(drawings: FieldDrawings, place: Place, radius: number): void {
  const { worldX, worldY } = place;
  showSpray(drawings, place);
  const pieces = Array.from({ length: 9 }, () => ({
    angle: anyAngle(),
    reach: between(30, 90),
    width: between(4, 10),
    color: oneOf(GORE),
    turn: between(-6, 6),
  }));
  drawings.add(worldX, worldY, 700, (sheet, x, y, progress) => {
    const opening = easeOut(progress);
    const alpha = 1 - progress;
    sheet.stamp("glow", x, y, 40 + 2 * radius * opening, 0x228811, 0.7 * alpha);
    // The white flash lasts a quarter of the time, 175 ms, and its alpha reaches 0 just there.
    if (progress < 0.25) sheet.stamp("glow", x, y, 60, 0xffffff, 1 - 4 * progress);
    sheet.ring(x, y, radius * opening, 4, 0x44dd22, alpha);
    for (const { angle, reach, width, color, turn } of pieces) {
      // Squared like a fall: 11 down at half time, 45 at the end.
      const fall = 45 * progress ** 2;
      const [atX, atY] = [
        x + Math.cos(angle) * reach * opening,
        y + Math.sin(angle) * reach * opening + fall,
      ];
      sheet.stamp("diamond", atX, atY, width, color, alpha, turn * progress, 1.4 * width);
    }
  });
}
