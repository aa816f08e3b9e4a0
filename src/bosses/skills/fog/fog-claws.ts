/*
 * Sends a series of shots towards one place, 150 ms apart and with full damage for each. FogClaw
 * takes its behaviour from FoxFire and replaces the drawing of the shot.
 */
import { random } from "../../../core/random";
import type { BossEnemy } from "../../boss-enemy";
import type { BossSheets } from "../../field/boss-field";
import { FoxFire } from "../fox-fire";
import { MIST } from "./fog";

const GAP_MS = 150;
const JITTER = 25;

/** Claws that leave the paw: one after the other, and never quite at the same spot. */
export function castFogClaw(
  boss: BossEnemy,
  targetX: number,
  targetY: number,
  count: number,
  damage: number,
): void {
  // Up to 25 either way: a random 0.9 gives 25 * 0.8 = 20. It is called inside the timer, so a
  // claw gets its own offsets as it leaves.
  const aside = () => JITTER * (2 * random() - 1);
  for (let k = 0; k < count; k++)
    boss.field.after(GAP_MS * k, () =>
      boss.field.add(new FogClaw(boss, targetX + aside(), targetY + aside(), damage)),
    );
}

class FogClaw extends FoxFire {
  /** Three cuts side by side. */
  protected override drawShot(
    { above, light }: BossSheets,
    x: number,
    y: number,
    dx: number,
    dy: number,
    flicker: number,
  ): void {
    light.stamp("glow", x, y, 70, MIST, 0.8);
    for (const side of [-1, 0, 1]) {
      // (-dy, dx) stands at right angles to the flight. Flying right, the outer cuts lie 10 above
      // and below the middle one and 8 behind it.
      const [atX, atY] = [
        x - dy * side * 10 - dx * 8 * Math.abs(side),
        y + dx * side * 10 - dy * 8 * Math.abs(side),
      ];
      // The larger dark stroke has to come first, so that it shows as a rim around the pale one.
      above.stampAlong("gleam", atX, atY, dx, dy, 46 + 4 * flicker, 16, 0x1c2a1c, 0.9);
      above.stampAlong("gleam", atX, atY, dx, dy, 38 + 4 * flicker, 10, 0xccffcc);
    }
  }
}
