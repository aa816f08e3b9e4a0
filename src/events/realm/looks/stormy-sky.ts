/*
 * Draws a dark gradient and seven drifting clouds over the top of the screen, with flashes behind
 * them on the light sheet. `update` only counts time; how dark it gets is asked of `anger` on
 * every draw, so the sky follows its source at once.
 */
import type { BossDeed, BossSheets } from "../../../bosses/field/boss-field";
import { GameConfig } from "../../../core/config";
import { tintOf } from "../../../ui/sheet";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;

/** Clouds that gather at the upper edge, and the fire within them. */
export class StormySky implements BossDeed {
  private ageMs = 0;

  /** `anger` tells how dark it is, from 0 to 1. */
  constructor(private readonly anger: () => number) {}

  update(elapsedMs: number): boolean {
    this.ageMs += elapsedMs;
    // Never reports an end of its own.
    return true;
  }

  draw({ above, light }: BossSheets): void {
    // Fades in over 600 ms: at 300 ms an anger of 1 counts as 0.5.
    const anger = this.anger() * Math.min(1, this.ageMs / 600);
    above.shade(0, 0, WIDTH, 0.4 * HEIGHT, tintOf(0x2a2350, 0.8 * anger), tintOf(0x2a2350, 0));
    for (let i = 0; i < 7; i++) {
      const drift = 26 * Math.sin(this.ageMs / 2300 + 2.1 * i);
      const [x, y] = [(i * WIDTH) / 6 + drift, 170 + 24 * Math.sin(3.7 * i) + 0.2 * drift];
      // The ninth power leaves short flashes: 0.9 gives 0.39, but 0.5 only 0.002. Being odd, it
      // would keep a minus sign, so negative values are cut to 0 first.
      const fire = Math.max(0, Math.sin(this.ageMs / 410 + 2.4 * i)) ** 9;
      light.stamp("glow", x, y + 20, 210, 0x8a78ff, 0.9 * anger * fire, 0, 110);
      above.stamp("glow", x, y, 200, 0x6a6390, 0.6 * anger, 0, 84);
      above.stamp("glow", x + 8, y - 16, 180, 0x1a1538, 0.9 * anger, 0, 80);
    }
  }
}
