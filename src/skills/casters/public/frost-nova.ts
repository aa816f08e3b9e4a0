/*
 * Strikes around the cast point and, when nobody is hit, returns false before anything is shown. A
 * plain cast then only shows its area; an evolved one draws the burst and leaves a field that
 * strikes and stuns at intervals until it shatters. One radius runs through strike, burst, field
 * and shatter, so what is seen matches what hurts.
 */
import { isEnemy, Witnesses } from "../../hits/strike";
import { stamp } from "../../looks/skill-stamps";
import type { Cast, CasterKit, CastRoutine } from "../cast";
import { flashField } from "../flash-field";
import { linger } from "../lingering";
import { showArea } from "./area-looks";
import { areaRadius, effectOf, strikeArea } from "./area-strike";
import { drawNova, drawShatter } from "./frost-looks";

const FIELD_MS = 3000;
const TICK_MS = 500;
const HOLD_MS = 600;

/** Frost bursts out of the player. The evolved one freezes the ground, and whoever stands on it. */
export const castFrostNova: CastRoutine = (kit, cast) => {
  const { skill, enemies, x, y, damage } = cast;
  // Widened before the first strike, so an evolved area of 100 reaches 160 for all that follows.
  const radius = areaRadius(skill) * (skill.isEvolved ? 1.6 : 1);
  const struck = strikeArea(kit, enemies, x, y, radius, damage, effectOf(kit, skill));
  if (struck.length === 0) return false;
  const { scene } = kit.core;
  if (skill.isEvolved) {
    drawNova(kit, x, y, radius);
    flashField(kit.core, 0xc8e6ff, 150);
    scene.shakeView(150, 0.005);
    freezeGround(kit, cast, radius);
  } else {
    showArea(kit, skill, x, y, radius);
    scene.shakeView(100, 0.003);
  }
  return true;
};

function freezeGround(kit: CasterKit, { skill, enemies, x, y, damage }: Cast, radius: number): void {
  const effect = effectOf(kit, skill);
  const witnesses = new Witnesses(enemies);
  // Rounded down: a cast of 25 gives ticks of 7.
  const tickDamage = Math.floor(0.3 * damage);
  linger(kit.core, {
    stepMs: 50,
    step: (ageMs) => {
      // The end comes before the tick test, so at 3000 ms the field shatters and doesn't strike
      // once more.
      if (ageMs >= FIELD_MS) {
        drawShatter(kit, x, y, radius);
        return false;
      }
      // Needs stepMs to divide TICK_MS. HOLD_MS is longer than the 500 ms between ticks, so an
      // enemy that stays inside is stunned again before the last stun has run out.
      if (ageMs % TICK_MS === 0)
        for (const target of strikeArea(kit, witnesses.alive, x, y, radius, tickDamage, effect, false))
          if (isEnemy(target)) target.applyStun(HOLD_MS);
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
        // The crystals shoot up one after the other, 30 ms apart: the first is full at 200 ms, the
        // twelfth at 530.
        const grown = Math.min(1, Math.max(0, (ageMs - 30 * i) / 200));
        const [offX, offY] = [0.86 * radius * Math.cos(angle), 0.86 * radius * Math.sin(angle)];
        // Heights of 26, 38 and 50 in turn. The stamp is raised by half of that, which keeps the
        // foot in place while the crystal grows.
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
