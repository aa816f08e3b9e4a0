import type Phaser from "phaser";
import type { Point } from "../../../combat/field";
import { GameConfig } from "../../../core/config";
import { seededDice } from "../../../core/random";
import { paintOnce } from "../../../core/screen/painted-texture";
import type { EventSheets } from "../event-field";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
/** A shaken view shows a bit more than the screen. */
const MARGIN = 60;
const SHEET = "poison_fog";
/** The tile's side, in cells and in logical pixels. Nothing on it is sharp. */
const CELLS = 8;
const CELL = 64;
const SIDE = CELLS * CELL;
/** Pixels from the clear air to the thick of it. */
const FADE = 130;

/** One lies still and dark, the other drifts over it. */
const VEILS = [
  { color: 0x12301a, alpha: 0.7, x: 6, y: -4 },
  { color: 0x9be05f, alpha: 0.5, x: -17, y: 11 },
] as const;

/** Paints a tile of clouds, once in the game's life. */
export function ensurePoisonFog(scene: Phaser.Scene): void {
  paintOnce(scene, SHEET, SIDE, SIDE, 1, (pen, addFrame) => {
    paintClouds(pen);
    for (let i = 0; i < CELLS * CELLS; i++)
      addFrame(`${i}`, (i % CELLS) * CELL, Math.floor(i / CELLS) * CELL, CELL, CELL);
  });
}

function paintClouds(pen: CanvasRenderingContext2D): void {
  const roll = seededDice(11);
  pen.fillStyle = "rgba(255,255,255,0.2)";
  pen.fillRect(0, 0, SIDE, SIDE);
  for (let i = 0; i < 90; i++) {
    const [x, y, radius] = [roll() * SIDE, roll() * SIDE, 26 + 62 * roll()];
    // Whatever sticks out at one side comes in at the other.
    for (const dx of [-SIDE, 0, SIDE])
      for (const dy of [-SIDE, 0, SIDE]) {
        if ([x + dx, y + dy].some((at) => at < -radius || at > SIDE + radius)) continue;
        const cloud = pen.createRadialGradient(x + dx, y + dy, 0, x + dx, y + dy, radius);
        cloud.addColorStop(0, "rgba(255,255,255,0.34)");
        cloud.addColorStop(0.55, "rgba(255,255,255,0.2)");
        cloud.addColorStop(1, "rgba(255,255,255,0)");
        pen.fillStyle = cloud;
        pen.fillRect(x + dx - radius, y + dy - radius, 2 * radius, 2 * radius);
      }
  }
}

/** So far outside the circle, from 0 in the clear air to 1 in the thick of it. */
function thicknessAt(dx: number, dy: number, radius: number): number {
  const depth = Math.min(1, Math.max(0, (Math.sqrt(dx * dx + dy * dy) - radius + 20) / FADE));
  return depth * (2 - depth);
}

/** Fog over all that lies outside a circle. */
export class PoisonFog {
  private readonly cells: readonly Phaser.Textures.Frame[];
  /** How strong it is at the upper corners of a row's cells, and at the lower ones. */
  private upper: number[] = [];
  private lower: number[] = [];

  constructor(scene: Phaser.Scene) {
    ensurePoisonFog(scene);
    this.cells = Array.from({ length: CELLS * CELLS }, (_, i) => scene.textures.getFrame(SHEET, `${i}`)!);
  }

  /** `origin` is where the middle of the world is on the screen; `strength` runs from 0 to 1. */
  draw(
    { above }: EventSheets,
    { x, y }: Point,
    radius: number,
    origin: Point,
    strength: number,
    ageMs: number,
  ): void {
    for (const veil of VEILS) {
      const shiftX = origin.x + (veil.x * ageMs) / 1000;
      const shiftY = origin.y + (veil.y * ageMs) / 1000;
      const [firstColumn, lastColumn] = [cellAt(-MARGIN - shiftX), cellAt(WIDTH + MARGIN - shiftX)];
      const [firstRow, lastRow] = [cellAt(-MARGIN - shiftY), cellAt(HEIGHT + MARGIN - shiftY)];
      const columns = lastColumn - firstColumn + 1;
      const most = strength * veil.alpha;
      for (let row = firstRow; row <= lastRow + 1; row++) {
        const bottom = shiftY + row * CELL;
        const { upper, lower } = this;
        for (let i = 0; i <= columns; i++)
          lower[i] = most * thicknessAt(shiftX + (firstColumn + i) * CELL - x, bottom - y, radius);
        for (let i = 0; i < columns && row > firstRow; i++) {
          const column = firstColumn + i;
          const cell = this.cells[within(row - 1) * CELLS + within(column)]!;
          const left = shiftX + column * CELL;
          above.patch(
            cell,
            left,
            bottom - CELL,
            CELL,
            CELL,
            veil.color,
            upper[i]!,
            lower[i]!,
            lower[i + 1]!,
            upper[i + 1]!,
          );
        }
        this.upper = lower;
        this.lower = upper;
      }
    }
  }
}

const cellAt = (distance: number): number => Math.floor(distance / CELL);
const within = (cell: number): number => ((cell % CELLS) + CELLS) % CELLS;
