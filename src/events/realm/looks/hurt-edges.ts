/*
 * Reddens all four edges of the screen with stretched glows, and draws nothing once `strength` is
 * down to 0.
 */
import { GameConfig } from "../../../core/config";
import type { EventSheets } from "../event-field";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
const REACH = 46;
const RED = 0xff0000;

/** The screen's edges redden for a moment; `strength` runs from 1 to 0. */
export function drawHurtEdges({ above }: EventSheets, strength: number): void {
  if (strength <= 0) return;
  const alpha = 0.7 * strength;
  // Each glow is centred on its edge, so half of its 92 pixels, 46, reach inwards.
  for (const y of [0, HEIGHT]) above.stamp("glow", WIDTH / 2, y, 1.5 * WIDTH, RED, alpha, 0, 2 * REACH);
  for (const x of [0, WIDTH]) above.stamp("glow", x, HEIGHT / 2, 2 * REACH, RED, alpha, 0, 1.5 * HEIGHT);
}
