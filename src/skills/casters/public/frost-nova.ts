import { anyAngle, between } from "../../../effects/flicker";
import { holdInIce, isEnemy, Witnesses } from "../../hits/strike";
import { stamp } from "../../looks/skill-stamps";
import type { Cast, CasterKit, CastRoutine } from "../cast";
import { linger } from "../lingering";
import { areaRadius, effectOf, strikeArea } from "./area-strike";

const FIELD_MS = 3000;
const TICK_MS = 500;
const HOLD_MS = 600;

/** Frost bursts out of the player. The evolved one freezes the ground, and whoever stands on it. */
export const castFrostNova: CastRoutine = (kit, cast) => {
  const { skill, enemies, x, y, damage } = cast;
  const radius = areaRadius(skill) * (skill.isEvolved ? 1.6 : 1);
  const struck = strikeArea(kit, enemies, x, y, radius, damage, effectOf(kit, skill));
  if (struck.length === 0) return false;
  drawNova(kit, x, y, radius);
  const { scene } = kit.core;
  if (skill.isEvolved) {
    scene.shakeView(150, 0.005);
    freezeGround(kit, cast, radius);
  } else scene.shakeView(100, 0.003);
  return true;
};

function freezeGround(kit: CasterKit, { skill, enemies, x, y, damage }: Cast, radius: number): void {
  const effect = effectOf(kit, skill);
  const witnesses = new Witnesses(enemies);
  const tickDamage = Math.floor(0.3 * damage);
  linger(kit.core, {
    stepMs: 50,
    step: (ageMs) => {
      if (ageMs >= FIELD_MS) {
        drawShatter(kit, x, y, radius);
        return false;
      }
      if (ageMs % TICK_MS === 0)
        for (const target of strikeArea(kit, witnesses.alive, x, y, radius, tickDamage, effect, false))
          if (isEnemy(target)) holdInIce(target, HOLD_MS);
      return true;
    },
    on: "ground",
    draw: (ground, originX, originY, ageMs) => {
      const [atX, atY] = [x + originX, y + originY];
      const fade = Math.min(1, ageMs / 200) * Math.min(1, (FIELD_MS - ageMs) / 900);
      const breath = 1 + 0.02 * Math.sin(0.005 * ageMs);
      ground.stamp("disc", atX, atY, 2 * radius, 0x3aa8e8, 0.16 * fade);
      ground.stamp("glow", atX, atY, 2 * radius, 0x8fe0ff, 0.4 * fade);
      stamp(ground, "snowflake", atX, atY, 1.9 * radius * breath, 0x8fd8f4, 0.4 * fade, 0.0001 * ageMs);
      ground.ring(atX, atY, radius * breath, 3, 0xbff0ff, 0.8 * fade);
      for (let i = 0; i < 12; i++) {
        const angle = (i * Math.PI) / 6 + 0.26;
        const grown = Math.min(1, Math.max(0, (ageMs - 30 * i) / 200));
        const [offX, offY] = [0.86 * radius * Math.cos(angle), 0.86 * radius * Math.sin(angle)];
        const height = (26 + 12 * (i % 3)) * grown;
        stamp(
          ground,
          "crystal",
          atX + offX,
          atY + offY - height / 2,
          0.8 * height,
          0xffffff,
          0.9 * fade,
          0,
          height,
        );
      }
    },
  });
}

/** A great snow crystal that flies apart into icicles. */
function drawNova({ core }: CasterKit, x: number, y: number, radius: number): void {
  const { ground, light } = core.drawings.layers;
  core.drawings.add(x, y, 520, (above, atX, atY, progress) => {
    const eased = 1 - (1 - progress) ** 3;
    const fade = 1 - progress ** 2;
    ground.stamp("glow", atX, atY, 2.3 * radius * eased, 0x2aa0e8, 0.7 * fade);
    stamp(light, "snowflake", atX, atY, 2 * radius * eased, 0x9fe4ff, 0.9 * fade, 0.5 * eased);
    light.ring(atX, atY, radius * eased, 2 + 7 * (1 - progress), 0x8fdcff, 1 - progress);
    for (let i = 0; i < 12; i++) {
      const angle = (i * Math.PI) / 6 + 0.26;
      const away = radius * (0.25 + 0.7 * eased);
      const size = (i % 2 === 0 ? 38 : 26) * (1 - 0.5 * progress);
      const [offX, offY] = [away * Math.cos(angle), away * Math.sin(angle)];
      stamp(above, "icicle", atX + offX, atY + offY, size, 0xc8f0ff, fade, angle);
    }
  });
}

function drawShatter({ core }: CasterKit, x: number, y: number, radius: number): void {
  const shards = Array.from({ length: 18 }, () => ({
    angle: anyAngle(),
    from: radius * between(0.1, 0.9),
    speed: between(20, 70),
    spin: between(-6, 6),
    size: between(12, 24),
  }));
  core.drawings.add(x, y, 600, (above, atX, atY, progress) => {
    for (const { angle, from, speed, spin, size } of shards) {
      const away = from + speed * progress;
      const [offX, offY] = [away * Math.cos(angle), away * Math.sin(angle) + 40 * progress * progress];
      stamp(above, "icicle", atX + offX, atY + offY, size, 0xc8f0ff, 1 - progress, angle + spin * progress);
    }
  });
  core.scene.shakeView(80, 0.003);
}
