import { GameConfig } from "../core/config";

export type Context = CanvasRenderingContext2D;
/** A number from `min` to `max`, the same ones for each painting. */
export type Between = (min: number, max: number) => number;

const CELL = GameConfig.GRID.SIZE;
/** Of the cells. Where one is missing, soil lies open. */
const STONES = 0.66;
const CRACKED = 0.35;

/** Worn stones with the grid's lines as their joints. Light comes from the upper left, and no stone is darker than soil. */
export function paintFlagstones(context: Context, between: Between, side: number): void {
  context.lineJoin = "round";
  for (let y = 0; y < side; y += CELL)
    for (let x = 0; x < side; x += CELL) if (between(0, 1) < STONES) paintStone(context, between, x, y);
}

function paintStone(context: Context, between: Between, x: number, y: number): void {
  const inset = () => between(2, 5);
  const [left, top] = [x + inset(), y + inset()];
  const [right, bottom] = [x + CELL - inset(), y + CELL - inset()];
  /** How much is gone of each corner: most are only worn. */
  const chip = () => (between(0, 1) < 0.35 ? between(9, 20) : between(3, 7));
  const [upperLeft, upperRight, lowerRight, lowerLeft] = [chip(), chip(), chip(), chip()];
  const stone = new Path2D();
  stone.moveTo(left + upperLeft, top);
  stone.lineTo(right - upperRight, top + between(-1, 1));
  stone.lineTo(right, top + upperRight * between(0.6, 1.3));
  stone.lineTo(right + between(-1, 1), bottom - lowerRight);
  stone.lineTo(right - lowerRight * between(0.6, 1.3), bottom);
  stone.lineTo(left + lowerLeft, bottom + between(-1, 1));
  stone.lineTo(left, bottom - lowerLeft * between(0.6, 1.3));
  stone.lineTo(left, top + upperLeft * between(0.6, 1.3));
  stone.closePath();

  context.save();
  context.translate(1.5, 2);
  context.fillStyle = "rgba(0,0,0,0.5)";
  context.fill(stone);
  context.translate(-1.5, -2);
  const tone = between(0.1, 0.34);
  const light = context.createLinearGradient(left, top, right, bottom);
  light.addColorStop(0, `rgba(255,255,255,${tone + 0.1})`);
  light.addColorStop(1, `rgba(255,255,255,${tone - 0.04})`);
  context.fillStyle = light;
  context.fill(stone);

  context.clip(stone);
  context.strokeStyle = "rgba(255,255,255,0.4)";
  context.lineWidth = 1.6;
  context.beginPath();
  context.moveTo(left, bottom - lowerLeft);
  context.lineTo(left, top + upperLeft);
  context.lineTo(left + upperLeft, top);
  context.lineTo(right - upperRight, top);
  context.stroke();
  if (between(0, 1) < CRACKED) crack(context, between, between(left + 10, right - 10), top, bottom);
  context.restore();
}

function crack(context: Context, between: Between, from: number, top: number, bottom: number): void {
  context.strokeStyle = "rgba(0,0,0,0.45)";
  context.lineWidth = 1.4;
  context.beginPath();
  context.moveTo(from, top);
  for (let [x, y] = [from, top]; y < bottom; ) {
    x += between(-11, 11);
    y += between(6, 16);
    context.lineTo(x, y);
  }
  context.stroke();
}
