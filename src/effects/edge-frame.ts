import type Phaser from "phaser";
import { GameConfig } from "../core/config";
import { ShapeLayer, tintOf } from "./shape-layer";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;

/** Colour that comes in from all four edges of the screen and is gone `reach` pixels further in. */
export function addEdgeFrame(
  scene: Phaser.Scene,
  color: number,
  alpha: number,
  reach: number,
  depth = 4000,
): ShapeLayer {
  const layer = new ShapeLayer(scene, depth);
  const edge = tintOf(color, alpha);
  const inside = tintOf(color, 0);
  layer.shade(0, 0, WIDTH, reach, edge, inside);
  layer.shade(0, HEIGHT - reach, WIDTH, reach, inside, edge);
  layer.shade(0, 0, reach, HEIGHT, edge, inside, false);
  layer.shade(WIDTH - reach, 0, reach, HEIGHT, inside, edge, false);
  return layer;
}
