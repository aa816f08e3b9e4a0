/*
 * Plays two single bursts of ice, one that opens outwards and one that breaks a whole area into
 * shards and mist. Each adds one drawing that is worked out from its progress between 0 and 1, so
 * no state is kept from frame to frame. Neither deals damage.
 */
import { easeOut } from "../../../core/easing";
import { anyAngle, around, between } from "../../../effects/flicker";
import { stamp } from "../../looks/skill-stamps";
import type { CasterKit } from "../cast";

/** A great snow crystal that flies apart into icicles. */
export function drawNova({ core }: CasterKit, x: number, y: number, radius: number): void {
  const { ground, light } = core.drawings.layers;
  core.drawings.add(x, y, 520, (above, atX, atY, progress) => {
    const eased = easeOut(progress);
    // Squared, so that the crystal stays bright for longer: halfway it still has 0.75, while the
    // ring is down to 0.5.
    const fade = 1 - progress ** 2;
    ground.stamp("glow", atX, atY, 2.3 * radius * eased, 0x2aa0e8, 0.7 * fade);
    stamp(light, "snowflake", atX, atY, 2 * radius * eased, 0x9fe4ff, 0.9 * fade, 0.5 * eased);
    light.ring(atX, atY, radius * eased, 2 + 7 * (1 - progress), 0x8fdcff, 1 - progress);
    for (let i = 0; i < 12; i++) {
      // 0.26 is about half of the 30 degree step, which turns the icicles off the straight axes.
      const angle = (i * Math.PI) / 6 + 0.26;
      const away = radius * (0.25 + 0.7 * eased);
      const size = (i % 2 === 0 ? 38 : 26) * (1 - 0.5 * progress);
      const [offX, offY] = [away * Math.cos(angle), away * Math.sin(angle)];
      stamp(above, "icicle", atX + offX, atY + offY, size, 0xc8f0ff, fade, angle);
    }
  });
}

/**
 * Shards and mist are rolled before the drawing is added, so each keeps its own path through all
 * frames. The view shakes once, at the call.
 */
export function drawShatter({ core }: CasterKit, x: number, y: number, radius: number): void {
  const shards = Array.from({ length: 18 }, () => ({
    angle: anyAngle(),
    from: radius * between(0.1, 0.9),
    speed: between(20, 70),
    spin: between(-6, 6),
    size: between(12, 24),
  }));
  const mist = Array.from({ length: 10 }, () => ({
    atX: around(0.7 * radius),
    atY: around(0.7 * radius),
    size: between(40, 70),
    rise: between(20, 50),
  }));
  const { light } = core.drawings.layers;
  core.drawings.add(x, y, 600, (above, atX, atY, progress) => {
    for (const puff of mist) {
      const height = puff.rise * progress;
      // Nothing at both ends and 0.35 in the middle, so the mist neither pops in nor breaks off.
      const alpha = 0.35 * Math.sin(Math.PI * progress);
      light.stamp(
        "glow",
        atX + puff.atX,
        atY + puff.atY - height,
        puff.size * (1 + progress),
        0xbfe8ff,
        alpha,
      );
    }
    for (const { angle, from, speed, spin, size } of shards) {
      const away = from + speed * progress;
      // The squared term lets shards drop as if they had weight: 10 pixels halfway, 40 at the end.
      const [offX, offY] = [away * Math.cos(angle), away * Math.sin(angle) + 40 * progress * progress];
      stamp(above, "icicle", atX + offX, atY + offY, size, 0xc8f0ff, 1 - progress, angle + spin * progress);
    }
  });
  core.scene.shakeView(80, 0.003);
}
