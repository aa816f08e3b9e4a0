import { easeOut } from "../../core/easing";
import { anyAngle, between } from "../../effects/flicker";
import type { Draw } from "../../skills/looks/skill-drawings";
import type { BattleScene } from "../battle-scene";

/** As long as any battle. */
const FOREVER_MS = 24 * 3_600_000;

/** Just outside the light that the immortal lends. */
const GUARD_RADIUS = 44;

const fading = (progress: number): number => (1 - progress) ** 2;

/** What is seen around the player when a worn piece acts. */
export class AbilityLooks {
  constructor(private readonly scene: BattleScene) {}

  private draw(lifeMs: number, draw: Draw): () => void {
    return this.scene.skillSystem.fieldDrawings.follow(this.scene.player, lifeMs, draw, "light");
  }

  /** A glow that is gone at once: it may come with every blow. */
  flash(color: number, lifeMs: number): void {
    // The eye needs a fifth of a second, however short the light is.
    this.draw(2.5 * lifeMs, (layer, x, y, progress) =>
      layer.stamp("glow", x, y, 150, color, 0.9 * (1 - progress)),
    );
  }

  /** Rings that run outwards one after the other. */
  private rings(
    color: number,
    radius: number,
    growth: number,
    lifeMs: number,
    width: number,
    count = 1,
  ): void {
    const delay = 150;
    const wholeMs = lifeMs + delay * (count - 1);
    this.draw(wholeMs, (layer, x, y, progress) => {
      for (let i = 0; i < count; i++) {
        const own = (progress * wholeMs - i * delay) / lifeMs;
        if (own <= 0 || own >= 1) continue;
        layer.ring(x, y, radius * (1 + (growth - 1) * easeOut(own)), width, color, 1 - own);
      }
    });
  }

  /** The next touch will miss. */
  ready(color: number): void {
    this.rings(color, 15, 2.5, 600, 2);
  }

  ripple(color: number): void {
    this.rings(color, 12, 3, 500, 1.5, 3);
  }

  aura(color: number): void {
    this.rings(color, 20, 2, 800, 2);
  }

  shockwave(color: number): void {
    this.rings(color, 15, 8, 500, 3);
    this.scene.shakeView(80, 0.002);
  }

  /** Plates that circle the player for as long as they protect; their light swings. */
  private guard(color: number, plates: number, lifeMs: number, swingMs: number): () => void {
    const length = ((2 * Math.PI) / plates) * 0.7;
    return this.draw(lifeMs, (layer, x, y, progress) => {
      const ms = progress * lifeMs;
      const alpha = 0.7 + 0.3 * Math.cos((ms * Math.PI) / swingMs);
      for (let i = 0; i < plates; i++) {
        const from = ms / 1500 + (i * 2 * Math.PI) / plates;
        layer.ring(x, y, GUARD_RADIUS, 4, color, alpha, from, from + length);
      }
      layer.stamp("glow", x, y, 2.8 * GUARD_RADIUS, color, 0.4 * alpha);
    });
  }

  shield(color: number, lifeMs: number): void {
    this.guard(color, 3, lifeMs, 200);
  }

  /** Stays until what comes back is called. */
  shell(color: number): () => void {
    return this.guard(color, 6, FOREVER_MS, 800);
  }

  /** Two streaks that stay behind the feet. */
  trail(color: number): void {
    this.draw(600, (layer, x, y, progress) => {
      for (const side of [-1, 1]) {
        const own = progress * 1.2 - (side > 0 ? 0.2 : 0);
        if (own <= 0 || own >= 1) continue;
        const [streakX, streakY] = [x + 16 * side, y + 30 + 24 * own];
        layer.stamp("stroke", streakX, streakY, 34, color, 1 - own, Math.PI / 2, 8);
        layer.stamp("glow", streakX, streakY, 40, color, 0.5 * (1 - own));
      }
    });
  }

  /** Crescents that open to both sides. */
  slashWave(color: number): void {
    this.draw(400, (layer, x, y, progress) => {
      const radius = 30 * (1 + 4 * easeOut(progress));
      for (const middle of [0, Math.PI])
        layer.ring(x, y, radius, 3 + 5 * (1 - progress), color, 1 - progress, middle - 0.5, middle + 0.5);
    });
    this.scene.shakeView(100, 0.002);
  }

  /** Gold flies off like an old skin. */
  burst(color: number): void {
    const sparks = Array.from({ length: 8 }, (_, i) => ({
      angle: (i / 8) * 2 * Math.PI + 0.1 * anyAngle(),
      reach: between(30, 50),
      size: between(6, 12),
    }));
    this.draw(800, (layer, x, y, progress) => {
      layer.stamp("glow", x, y, 120, color, 0.9 * fading(progress));
      for (const { angle, reach, size } of sparks) {
        const distance = 14 + reach * easeOut(progress);
        const width = size * (1 - progress);
        layer.stamp("dot", x + Math.cos(angle) * distance, y + Math.sin(angle) * distance, width, color);
      }
    });
    this.scene.shakeView(150, 0.003);
  }
}
