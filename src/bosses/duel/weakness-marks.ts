/*
 * Draws on the field what the running trial asks for. drawWeaknessMark() turns world positions
 * into screen positions once and hands them to the drawing that belongs to the trial's type. All
 * movement comes from the age passed in and all progress from the trial, so nothing is stored
 * between frames. Sizes that decide whether a deed counts are read from the catalogue, which keeps
 * picture and rule together.
 */
import type Phaser from "phaser";
import type { ArrowPicture } from "../../combat/hero-arrow";
import { paintTexture } from "../../ui/paint-texture";
import { line, ring } from "../../ui/shapes";
import type { BossEnemy } from "../boss-enemy";
import type { BossSheets } from "../field/boss-field";
import { WEAKNESS_CONDITIONS, type WeaknessType } from "./weakness-catalogue";
import type { WeaknessTrial } from "./weakness-trial";

const ROUND = 2 * Math.PI;
/**
 * On a screen with y pointing down this angle is straight up, so progress begins at the top and
 * runs clockwise.
 */
const TOP = -Math.PI / 2;
/**
 * Only the length of the picture. The trial also counts a crossing farther out.
 */
const TRAIL_LENGTH = 300;
/**
 * Only a suggestion of a path: the condition for this deed names an angle and no distance.
 */
const ORBIT = { RADIUS: 120, DOTS: 8, TURN_MS: 8000 };

interface Moment {
  /** Of the trial's fixed place on the screen. */
  readonly x: number;
  readonly y: number;
  readonly bossX: number;
  readonly bossY: number;
  readonly bossRadius: number;
  /**
   * Time since the round began. All pulsing and turning is worked out from it.
   */
  readonly ageMs: number;
  readonly trial: WeaknessTrial;
}

/** Between faint and full, so often. */
const pulse = (ageMs: number, halfMs: number): number => 0.65 + 0.35 * Math.cos((ageMs / halfMs) * Math.PI);

/** What has been done of it closes the circle in white. */
function drawCircle(
  { below }: BossSheets,
  x: number,
  y: number,
  radius: number,
  color: number,
  alpha: number,
  done: number,
): void {
  below.stamp("disc", x, y, 2 * radius, color, 0.12);
  below.ring(x, y, radius, 4, color, alpha);
  // A quarter done draws the arc from the top to the right. At 0 it is left out.
  if (done > 0) below.ring(x, y, radius, 4, 0xffffff, 1, TOP, TOP + ROUND * done);
}

const drawGlyph =
  (radius: number) =>
  (sheets: BossSheets, { x, y, ageMs, trial }: Moment): void => {
    // Falls from 1 to 0.3 in 1.2 seconds and is back after 2.4.
    const alpha = pulse(ageMs, 1200);
    drawCircle(sheets, x, y, radius, 0xffaa00, alpha, trial.progress);
    const { below } = sheets;
    below.stamp("glow", x, y, 2.6 * radius, 0xffaa00, 0.35 * alpha);
    below.ring(x, y, 0.6 * radius, 2, 0xffdd44, alpha);
    // Each arm runs through the middle to both sides, so three of them at 60 degrees make a star
    // with six points. It turns by one radian in three seconds.
    for (const arm of [0, 1, 2]) {
      const angle = ageMs / 3000 + (arm * Math.PI) / 3;
      const [dx, dy] = [0.6 * radius * Math.cos(angle), 0.6 * radius * Math.sin(angle)];
      below.line(x - dx, y - dy, x + dx, y + dy, 2, 0xffdd44, 0.8 * alpha);
    }
  };

/** How each deed shows where it is to be done. Calm lines without dashes: nothing here strikes. */
const MARKS: Readonly<Record<WeaknessType, (sheets: BossSheets, moment: Moment) => void>> = {
  stand_on_glyph: drawGlyph(WEAKNESS_CONDITIONS.stand_on_glyph.radius),
  stand_in_zone: (sheets, moment) => {
    const { radius } = WEAKNESS_CONDITIONS.stand_in_zone;
    // The same glyph with the zone's smaller radius. The gleam added below, turned a quarter and
    // centred 90 pixels higher, tells the two apart.
    drawGlyph(radius)(sheets, moment);
    const { x, y, ageMs } = moment;
    sheets.light.stamp(
      "gleam",
      x,
      y - 90,
      280,
      0xffee99,
      0.35 * pulse(ageMs, 1200),
      Math.PI / 2,
      1.6 * radius,
    );
  },
  stay_close: (sheets, { bossX, bossY, ageMs, trial }) =>
    drawCircle(
      sheets,
      bossX,
      bossY,
      WEAKNESS_CONDITIONS.stay_close.distance,
      0x44aaff,
      pulse(ageMs, 800),
      trial.progress,
    ),
  stay_far: ({ below }, { bossX, bossY, ageMs, trial }) => {
    const { distance } = WEAKNESS_CONDITIONS.stay_far;
    // Drawn by itself and not with drawCircle(), whose filled disc would mark the inside, where
    // the player is not to stand.
    below.ring(bossX, bossY, distance, 4, 0xff6644, 0.6);
    if (trial.progress > 0)
      below.ring(bossX, bossY, distance, 4, 0xffffff, 1, TOP, TOP + ROUND * trial.progress);
    // Two waves run from 40 pixels out to the ring in two seconds, fading on the way, half a run
    // apart. At 500 ms they are at 92.5 and 197.5, so one is well on its way when the other
    // vanishes.
    for (const lag of [0, 0.5]) {
      const share = (ageMs / 2000 + lag) % 1;
      below.ring(bossX, bossY, 40 + (distance - 40) * share, 3, 0xff6644, 0.6 * (1 - share));
    }
  },
  cross_trail: ({ below, light }, { x, y, ageMs, trial }) => {
    // The direction comes from the trial, so the line drawn is the one whose crossing counts. Its
    // place is the middle, with half the length to each side.
    const [dx, dy] = [Math.cos(trial.angle), Math.sin(trial.angle)];
    const half = TRAIL_LENGTH / 2;
    const alpha = trial.isDone ? 1 : pulse(ageMs, 1000);
    const color = trial.isDone ? 0xffffff : 0xffff88;
    light.stampAlong("gleam", x, y, dx, dy, 1.1 * TRAIL_LENGTH, 40, 0xffff88, 0.4 * alpha);
    below.line(x - dx * half, y - dy * half, x + dx * half, y + dy * half, 6, color, alpha);
  },
  circle_boss: (sheets, { bossX, bossY, ageMs, trial }) => {
    const { RADIUS, DOTS, TURN_MS } = ORBIT;
    drawCircle(sheets, bossX, bossY, RADIUS, 0x88ffaa, 0.6, trial.progress);
    for (let k = 0; k < DOTS; k++) {
      // The dots are an eighth of a circle apart and need eight seconds for a round, so after one
      // second each is where the next one was.
      const angle = (k / DOTS + ageMs / TURN_MS) * ROUND;
      const [x, y] = [bossX + RADIUS * Math.cos(angle), bossY + RADIUS * Math.sin(angle)];
      sheets.below.stamp("disc", x, y, 10, 0x88ffaa, 0.9);
    }
  },
  /** Nobody is sent anywhere. */
  stand_still: () => {},
  move_constantly: ({ below }, { x, y, ageMs }) => {
    for (let k = 0; k < 4; k++) {
      const angle = (k * Math.PI) / 2 + ageMs / 2500;
      const [atX, atY] = [x + 80 * Math.cos(angle), y + 80 * Math.sin(angle)];
      // Each runs after the next one.
      drawHead(below, atX, atY, -Math.sin(angle), Math.cos(angle), 14, 0x88ddff, pulse(ageMs, 600));
    }
  },
  approach_from_behind: ({ above, below }, { bossX, bossY, bossRadius, ageMs, trial }) => {
    // Half the sector in radians: 120 degrees give 60 to each side.
    const half = (WEAKNESS_CONDITIONS.approach_from_behind.sectorAngle / 360) * Math.PI;
    // A shield before the demon, and the open place behind it.
    above.ring(bossX, bossY, bossRadius + 10, 7, 0xff8844, pulse(ageMs, 1000), -half, half);
    // The demon is taken to look right, so its back is centred on 180 degrees and reaches from 120
    // to 240. Someone 60 left and 100 below stands at about 121 degrees and is inside, at 50 left
    // and 100 below it is about 117 and outside.
    const [from, to] = [Math.PI - half, Math.PI + half];
    below.ring(bossX, bossY, bossRadius + 45, 60, 0x88ffaa, 0.15, from, to);
    if (trial.progress > 0)
      below.ring(bossX, bossY, bossRadius + 16, 4, 0xffffff, 1, from, from + 2 * half * trial.progress);
  },
  dash_through: ({ above }, { bossX, bossY, bossRadius, ageMs, trial }) => {
    // Floats above the demon's head, swaying 8 pixels up and down in 1.6 seconds.
    const y = bossY - bossRadius - 26 - 8 * Math.cos((ageMs / 800) * Math.PI);
    const color = trial.isDone ? 0xffffff : 0xff4444;
    above.line(bossX, y - 26, bossX, y, 5, color, 0.9);
    drawHead(above, bossX, y, 0, 1, 16, color, 0.9);
  },
};

/** The head of an arrow that points along (dx, dy). */
function drawHead(
  sheet: BossSheets["below"],
  x: number,
  y: number,
  dx: number,
  dy: number,
  size: number,
  color: number,
  alpha: number,
): void {
  // The tip lies 0.6 of the size ahead, and the two strokes end 0.4 behind it and a full size to
  // either side. Pointing down with size 16, that is 9.6 below, 6.4 above and 16 left and right.
  // The direction must have length 1.
  for (const side of [-1, 1])
    sheet.line(
      x + dx * size * 0.6,
      y + dy * size * 0.6,
      x - dx * size * 0.4 - dy * size * side,
      y - dy * size * 0.4 + dx * size * side,
      5,
      color,
      alpha,
    );
}

/** The mark on the arrow that leads there: a line to cross, or a glyph to stand on. */
export function signOf(scene: Phaser.Scene, type: WeaknessType): ArrowPicture {
  // Two pictures, each under its own texture name. Every type but the trail gets the glyph.
  const isTrail = type === "cross_trail";
  const texture = isTrail ? "duelTrail" : "duelGlyph";
  paintTexture(scene, texture, 24, 24, (pen) => {
    if (isTrail) {
      line(pen, [3, 18, 21, 6], 4, 0xffff88);
      return;
    }
    ring(pen, 12, 12, 9, 2, 0xffaa00);
    for (const arm of [0, 1, 2]) {
      const [dx, dy] = [8 * Math.cos((arm * Math.PI) / 3), 8 * Math.sin((arm * Math.PI) / 3)];
      line(pen, [12 - dx, 12 - dy, 12 + dx, 12 + dy], 1.5, 0xffdd44);
    }
  });
  return { texture };
}

/** Shows where the running round's deed is to be done. */
export function drawWeaknessMark(
  sheets: BossSheets,
  originX: number,
  originY: number,
  { worldX, worldY, view }: BossEnemy,
  trial: WeaknessTrial,
  ageMs: number,
): void {
  // The origin is added here for trial and demon alike, so no mark may add it again.
  MARKS[trial.type](sheets, {
    x: originX + trial.place.x,
    y: originY + trial.place.y,
    bossX: originX + worldX,
    bossY: originY + worldY,
    bossRadius: view.radius,
    ageMs,
    trial,
  });
}
