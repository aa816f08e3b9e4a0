/*
 * Rolls one set of drops for each cast and uses it twice: timers throw fire particles where a drop
 * lands, and a single drawing plays the falls, the splashes and the glowing ground for LIFE_MS.
 * Both start in the same call and count from startMs, so a change to the fall must reach the
 * timers as well as the drawing. Nothing here deals damage.
 */
import { anyAngle, between } from "../../../effects/flicker";
import { stamp } from "../../looks/skill-stamps";
import type { CasterKit } from "../cast";

const FALL_MS = 170;
const LIFE_MS = 620;
const SLANT = 1.9;

/** Burning drops that come down slanting, each with a splash of embers, and a scorched ground that cools. */
export function drawFireRain(
  { core }: CasterKit,
  x: number,
  y: number,
  radius: number,
  isEvolved: boolean,
): void {
  const { drawings, skillVisuals } = core;
  const { ground, light } = drawings.layers;
  const drops = Array.from({ length: isEvolved ? 16 : 10 }, (_, i) => {
    // The square root spreads the drops evenly over the area instead of crowding the middle; the
    // farthest lies at about 0.95 of the radius.
    const [angle, away] = [anyAngle(), radius * Math.sqrt(between(0, 0.9))];
    // The first are down when it hurts.
    const startMs = 24 * i - FALL_MS;
    // Drop 0 starts at -170 ms and lands at 0; evolved drop 15 starts at 190 ms, lands at 360 and
    // has all but finished its splash when the drawing ends at 620.
    return { x: away * Math.cos(angle), y: away * Math.sin(angle), startMs, size: between(26, 40) };
  });
  for (const drop of drops)
    core.scheduleTimer(drop.startMs + FALL_MS, () => {
      for (let i = 0; i < 3; i++) skillVisuals.emitParticle(x + drop.x, y + drop.y, 0xff6a1a, "fire");
    });

  drawings.add(x, y, LIFE_MS, (above, atX, atY, progress) => {
    const ageMs = progress * LIFE_MS;
    // Full strength for the first half, then straight down to nothing.
    const fade = Math.min(1, 2 * (1 - progress));
    stamp(ground, "blot", atX, atY, 2.3 * radius, 0x2a0a06, 0.7 * fade);
    ground.stamp(
      "glow",
      atX,
      atY,
      2.4 * radius,
      isEvolved ? 0xffab40 : 0xb8500c,
      (isEvolved ? 0.7 : 0.5) * fade,
    );
    light.ring(atX, atY, radius, 1 + 4 * fade, isEvolved ? 0xffd08a : 0xff8a30, 0.8 * (1 - progress));
    // The prairie itself has caught fire.
    if (isEvolved)
      for (let i = 0; i < 12; i++) {
        const angle = (i * Math.PI) / 6;
        const [offX, offY] = [radius * Math.cos(angle), radius * Math.sin(angle)];
        const size = 30 * fade * Math.min(1, ageMs / 120) * (1 + 0.2 * Math.sin(0.02 * ageMs + i));
        stamp(ground, "flame", atX + offX, atY + offY, size, 0xffffff, fade, Math.PI / 2);
      }
    for (const drop of drops) {
      const fall = (ageMs - drop.startMs) / FALL_MS;
      if (fall <= 0) continue;
      const [landX, landY] = [atX + drop.x, atY + drop.y];
      if (fall < 1) {
        const height = 190 * (1 - fall);
        // SLANT is past a right angle, so its cosine is negative: at full height a drop is about
        // 61 pixels left of its landing and 180 above it.
        const [dropX, dropY] = [landX + height * Math.cos(SLANT), landY - height * Math.sin(SLANT)];
        const heading = Math.PI - SLANT;
        light.line(
          dropX + 60 * Math.cos(SLANT),
          dropY - 60,
          dropX,
          dropY,
          1,
          0xff7a20,
          0,
          0.9,
          0.4 * drop.size,
        );
        stamp(above, "flame", dropX, dropY, drop.size, 0xffffff, 1, heading);
      } else {
        const splash = Math.min(1, (fall - 1) / 1.6);
        light.stamp("glow", landX, landY, drop.size * (1 + 1.4 * splash), 0xff8a2a, 1 - splash);
        light.stamp("spark", landX, landY, drop.size * (0.8 + splash), 0xfff0b0, 1 - splash, 0.4);
      }
    }
  });
}
