import type Phaser from "phaser";
import { LAYER } from "../combat/layers";
import { GameConfig } from "../core/config";
import { tintOf } from "../ui/sheet";
import { SCREEN_MARGIN as MARGIN, ShapeLayer } from "./shape-layer";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;

/** Colour that comes in from all four edges of the screen and is gone `reach` pixels further in. */
export function addEdgeFrame(
  scene: Phaser.Scene,
  color: number,
  alpha: number,
  reach: number,
  depth: number = LAYER.FLASH,
): ShapeLayer {
  const layer = new ShapeLayer(scene, depth);
  const edge = tintOf(color, alpha);
  const inside = tintOf(color, 0);
  const [width, height] = [WIDTH + 2 * MARGIN, HEIGHT + 2 * MARGIN];
  layer.shade(-MARGIN, 0, width, reach, edge, inside);
  layer.shade(-MARGIN, HEIGHT - reach, width, reach, inside, edge);
  layer.shade(0, -MARGIN, reach, height, edge, inside, false);
  layer.shade(WIDTH - reach, -MARGIN, reach, height, inside, edge, false);
  // A shaken view shows a little of what lies outside.
  for (const y of [-MARGIN, HEIGHT]) layer.shade(-MARGIN, y, width, MARGIN, edge);
  for (const x of [-MARGIN, WIDTH]) layer.shade(x, -MARGIN, MARGIN, height, edge);
  return layer;
}
