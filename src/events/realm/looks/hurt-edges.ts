import { GameConfig } from "../../../core/config";
import { tintOf } from "../../../effects/shape-layer";
import type { EventSheets } from "../event-field";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
const REACH = 40;
const RED = 0xff0000;

/** The screen's edges redden for a moment; `strength` runs from 1 to 0. */
export function drawHurtEdges({ above }: EventSheets, strength: number): void {
  if (strength <= 0) return;
  const edge = tintOf(RED, 0.5 * strength);
  const inside = tintOf(RED, 0);
  above.shade(0, 0, WIDTH, REACH, edge, inside);
  above.shade(0, HEIGHT - REACH, WIDTH, REACH, inside, edge);
  above.shade(0, 0, REACH, HEIGHT, edge, inside, false);
  above.shade(WIDTH - REACH, 0, REACH, HEIGHT, inside, edge, false);
}
