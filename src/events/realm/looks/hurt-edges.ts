import { GameConfig } from "../../../core/config";
import type { EventSheets } from "../event-field";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
const REACH = 30;
const RED = 0xff0000;

/** The screen's edges redden for a moment; `strength` runs from 1 to 0. */
export function drawHurtEdges({ above }: EventSheets, strength: number): void {
  if (strength <= 0) return;
  const alpha = 0.4 * strength;
  for (const y of [REACH / 2, HEIGHT - REACH / 2])
    above.stamp("pixel", WIDTH / 2, y, WIDTH, RED, alpha, 0, REACH);
  for (const x of [REACH / 2, WIDTH - REACH / 2])
    above.stamp("pixel", x, HEIGHT / 2, REACH, RED, alpha, 0, HEIGHT);
}
