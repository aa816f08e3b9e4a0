/*
 * Draws the two parts of a joystick, pad and knob, around their own origins and hands them back
 * without placing them.
 */
import type Phaser from "phaser";
import type { JoystickLook } from "../input";

const [DARK, RED, HUB, PIN, KNOB] = [0x222222, 0xff3333, 0x444444, 0xaaaaaa, 0x888888];

/** The joystick as an old controller's pad: a cross with four red arrows. */
export function drawCrossPad(scene: Phaser.Scene): JoystickLook {
  const pad = scene.add.graphics().fillStyle(DARK).fillRect(-10, -50, 20, 100).fillRect(-50, -10, 100, 20);
  pad.fillStyle(RED, 0.9);
  // Each pair points outwards; swapping its parts gives the sideways direction. For (0, -1) the
  // tip is at (0, -48) and the base runs from (6, -38) to (-6, -38).
  for (const [x, y] of [
    [0, -1],
    [0, 1],
    [-1, 0],
    [1, 0],
  ] as const)
    pad.fillTriangle(
      ...([48 * x, 48 * y] as const),
      ...([38 * x - 6 * y, 38 * y + 6 * x] as const),
      ...([38 * x + 6 * y, 38 * y - 6 * x] as const),
    );
  pad.fillStyle(HUB).fillCircle(0, 0, 10).fillStyle(PIN).fillCircle(0, 0, 5);
  return { pad, knob: scene.add.graphics().fillStyle(KNOB, 0.9).fillRect(-8, -8, 16, 16) };
}
