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

/** Fog over all that lies outside a circle. */
export class PoisonFog {
  private readonly cells: readonly Phaser.Textures.Frame[];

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
    const thickness = (atX: number, atY: number): number => {
      const depth = Math.min(1, Math.max(0, (Math.hypot(atX - x, atY - y) - radius + 20) / FADE));
      return strength * depth * (2 - depth);
    };
    for (const veil of VEILS) {
      const shiftX = origin.x + (veil.x * ageMs) / 1000;
      const shiftY = origin.y + (veil.y * ageMs) / 1000;
      const [firstColumn, lastColumn] = [cellAt(-MARGIN - shiftX), cellAt(WIDTH + MARGIN - shiftX)];
      const [firstRow, lastRow] = [cellAt(-MARGIN - shiftY), cellAt(HEIGHT + MARGIN - shiftY)];
      // The thickness at the upper corners of a row's cells, and then at the lower ones.
      let upper: number[] = [];
      for (let row = firstRow; row <= lastRow + 1; row++) {
        const bottom = shiftY + row * CELL;
        const lower: number[] = [];
        for (let column = firstColumn; column <= lastColumn + 1; column++)
          lower.push(veil.alpha * thickness(shiftX + column * CELL, bottom));
        for (let i = 0; i + 1 < upper.length; i++) {
          const column = firstColumn + i;
          const cell = this.cells[within(row - 1) * CELLS + within(column)]!;
          const left = shiftX + column * CELL;
          const corners = [upper[i]!, lower[i]!, lower[i + 1]!, upper[i + 1]!] as const;
          above.patch(cell, left, bottom - CELL, CELL, CELL, veil.color, ...corners);
        }
        upper = lower;
      }
    }
  }
}

const cellAt = (distance: number): number => Math.floor(distance / CELL);
const within = (cell: number): number => ((cell % CELLS) + CELLS) % CELLS;
