/*
 * Places a beast near the player and measures the distance to it once a frame. That one distance
 * decides both whether essence is absorbed and whether a ring hits. Rings start at a fixed
 * interval, grow, and are dropped past their greatest radius; drawing comes last, so it shows the
 * state just reached. The task and the result both read the absorbed share.
 */
import { placeAround } from "../../../combat/field";
import { hurt } from "../../../combat/health";
import { translate } from "../../../core/locale";
import { gameState } from "../../../core/state/game-state";
import { EventRun } from "../event-run";
import type { EventResult } from "../event-types";

const BEAST = "enemy_black_tiger";
const WAVE = {
  everyMs: 2000,
  /** Pixels a second. */
  speed: 180,
  from: 20,
  to: 300,
  width: 12,
  /** A body is wider than a point. */
  reach: 15,
  /** Of the greatest HP. */
  share: 0.08,
};
const ESSENCE = { reach: 80, ms: 10_000 };

/** A demon beast sends out ring after ring of force, and only near it there is essence to absorb. */
export class ShockwaveEvent extends EventRun {
  private readonly beast = placeAround(this.field.player, 120, 120);
  private waves: { radius: number; hasHit: boolean }[] = [];
  private sinceWaveMs = 0;
  private absorbedMs = 0;

  override update(ms: number): void {
    super.update(ms);
    const distance = this.field.distanceTo(this.beast);
    // Leaving the circle only stops the count; what has been absorbed is kept.
    if (distance < ESSENCE.reach) this.absorbedMs += ms;
    this.sinceWaveMs += ms;
    if (this.sinceWaveMs >= WAVE.everyMs) {
      this.sinceWaveMs = 0;
      this.waves.push({ radius: WAVE.from, hasHit: false });
    }
    for (const wave of this.waves) {
      wave.radius += (WAVE.speed * ms) / 1000;
      // A ring hits within 12 / 2 + 15 = 21 pixels of its radius. At 16 ms a frame it grows by
      // about 2.9, so it is in reach for many frames, and `hasHit` lets it hurt just once.
      if (wave.hasHit || Math.abs(distance - wave.radius) >= WAVE.width / 2 + WAVE.reach) continue;
      wave.hasHit = true;
      const damage = Math.ceil(WAVE.share * (gameState.battleState?.playerMaxHp ?? 0));
      hurt(damage, "event", { source: "demon_shockwave" });
    }
    this.waves = this.waves.filter(({ radius }) => radius <= WAVE.to);
    this.draw(distance < ESSENCE.reach);
  }

  /** From 0 to 1. */
  getAbsorbProgress(): number {
    return Math.min(1, this.absorbedMs / ESSENCE.ms);
  }

  private draw(isNear: boolean): void {
    const { above, ground, scene } = this.field;
    const { x, y } = this.field.onScreen(this.beast);
    ground.ring(x, y, ESSENCE.reach, 3, isNear ? 0x44ff44 : 0xffd700, 0.85);
    ground.stamp("glow", x, y, 170, 0xff8844, 0.6 + 0.3 * Math.sin(this.elapsedMs / 300));
    above.stampFrame(scene.textures.get(BEAST).get(), x, y, 84, 84, 0xffffff);
    for (const { radius } of this.waves) {
      // Fades as it grows: 0.81 at radius 20, 0.25 at 300.
      const alpha = 0.25 + 0.6 * (1 - radius / WAVE.to);
      above.ring(x, y, radius, WAVE.width, 0xff6600, alpha);
      above.ring(x, y, radius - WAVE.width / 2, 2, 0xffaa44, alpha);
    }
  }

  override task(): string {
    const percent = Math.floor(100 * this.getAbsorbProgress());
    return translate("event.shockwave.absorbProgress", { percent });
  }

  override result(): EventResult {
    // The comparison can be exact, since `Math.min` returns 1 itself once the time is full.
    return { success: this.getAbsorbProgress() === 1 };
  }
}
