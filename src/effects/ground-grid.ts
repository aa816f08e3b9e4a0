import { GameConfig } from "../core/config";
import type { GroundGrid } from "./ground-catalogue";
import { SCREEN_MARGIN as MARGIN, type ShapeLayer } from "./shape-layer";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
const CELL = GameConfig.GRID.SIZE;
const SEGMENTS = 12;

interface Style {
  readonly color: number;
  readonly alpha: number;
  readonly width: number;
}

/** The lines on the ground: under the player's feet where they are flat, running away into depth where not. */
export function drawGrid(
  layer: ShapeLayer,
  grid: GroundGrid,
  color: number,
  cameraX: number,
  cameraY: number,
  clockMs: number,
): void {
  const { glow, breath } = grid;
  const brightness = breath
    ? 1 + Math.sin((clockMs / 1000 / breath.seconds) * 2 * Math.PI) * breath.amplitude
    : 1;
  const styles: Style[] = [{ color, alpha: 0.8 * brightness, width: 1 }];
  if (glow) styles.unshift({ color: glow.color, alpha: glow.alpha * brightness, width: 2 });
  for (const style of styles) {
    if (grid.strength > 0) drawDeep(layer, grid.strength, style, cameraX);
    else drawFlat(layer, style, cameraX, cameraY);
  }
}

/** Where the first line at or beyond the margin's edge stands on the screen. */
const firstLine = (camera: number): number => Math.ceil((camera - MARGIN) / CELL) * CELL - camera;

function drawFlat(layer: ShapeLayer, style: Style, cameraX: number, cameraY: number): void {
  const { color, alpha, width } = style;
  for (let x = firstLine(cameraX); x <= WIDTH + MARGIN; x += CELL)
    layer.line(x, -MARGIN, x, HEIGHT + MARGIN, width, color, alpha);
  for (let y = firstLine(cameraY); y <= HEIGHT + MARGIN; y += CELL)
    layer.line(-MARGIN, y, WIDTH + MARGIN, y, width, color, alpha);
}

/** Fainter and thinner towards the top. `share` is 0 there and 1 at the bottom. */
const alphaAt = ({ alpha }: Style, share: number): number => alpha * (0.2 + 0.8 * share);
const widthAt = ({ width }: Style, share: number): number => Math.max(0.5, width * (0.5 + 0.5 * share));

function drawDeep(layer: ShapeLayer, strength: number, style: Style, cameraX: number): void {
  const { color } = style;
  const bend = 1 - 0.8 * strength;
  const rows = Math.ceil(HEIGHT / CELL) + 2;
  for (let row = 0; row <= rows; row++) {
    const share = row / rows;
    const y = share ** bend * HEIGHT;
    layer.line(-MARGIN, y, WIDTH + MARGIN, y, widthAt(style, share), color, alphaAt(style, share));
  }
  const middle = WIDTH / 2;
  // The lines lean in, so some that start beside the screen still cross its upper part.
  const reach = middle / (1 - 1.5 * strength) - middle + MARGIN;
  const first = Math.ceil((cameraX - reach) / CELL) * CELL - cameraX;
  for (let bottomX = first; bottomX <= WIDTH + reach; bottomX += CELL) {
    let [x, y] = [bottomX, HEIGHT];
    for (let k = SEGMENTS - 1; k >= 0; k--) {
      const share = k / SEGMENTS;
      const nextX = middle + (bottomX - middle) * (1 - (1 - share) * strength * 1.5);
      const nextY = share ** bend * HEIGHT;
      layer.line(
        x,
        y,
        nextX,
        nextY,
        widthAt(style, share),
        color,
        alphaAt(style, share + 1 / SEGMENTS),
        alphaAt(style, share),
      );
      [x, y] = [nextX, nextY];
    }
  }
}
