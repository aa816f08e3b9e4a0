import { anyAngle, between } from "../../../effects/flicker";
import { stamp } from "../../looks/skill-stamps";
import type { CasterKit, CastRoutine } from "../cast";
import { areaRadius, effectOf, strikeArea } from "./area-strike";

const FALL_MS = 170;
const LIFE_MS = 620;
const SLANT = 1.9;

/** Fire falls on the thick of the enemies, or around the player where there is none. */
export const castFireRain: CastRoutine = (kit, { skill, enemies, x, y, damage }) => {
  const { range } = skill.config;
  const radius = areaRadius(skill);
  const centre = kit.damage.findDensestPoint(enemies, x, y, range) ?? { x, y };
  const struck = strikeArea(kit, enemies, centre.x, centre.y, radius, damage, effectOf(kit, skill));
  if (struck.length === 0) return false;
  drawRain(kit, centre.x, centre.y, radius, skill.isEvolved);
  kit.core.scene.shakeView(100, 0.003);
  return true;
};

/** Burning drops that come down slanting, each with a splash of embers, and a scorched ground that cools. */
function drawRain({ core }: CasterKit, x: number, y: number, radius: number, isEvolved: boolean): void {
  const { drawings, skillVisuals } = core;
  const { ground, light } = drawings.layers;
  const drops = Array.from({ length: isEvolved ? 16 : 10 }, (_, i) => {
    const [angle, away] = [anyAngle(), radius * Math.sqrt(between(0, 0.9))];
    // The first are down when it hurts.
    const startMs = 24 * i - FALL_MS;
    return { x: away * Math.cos(angle), y: away * Math.sin(angle), startMs, size: between(26, 40) };
  });
  for (const drop of drops)
    core.scheduleTimer(drop.startMs + FALL_MS, () => {
      for (let i = 0; i < 3; i++) skillVisuals.emitParticle(x + drop.x, y + drop.y, 0xff6a1a, "fire");
    });

  drawings.add(x, y, LIFE_MS, (above, atX, atY, progress) => {
    const ageMs = progress * LIFE_MS;
    const fade = Math.min(1, 2 * (1 - progress));
    stamp(ground, "blot", atX, atY, 2.3 * radius, 0x2a0a06, 0.7 * fade);
    ground.stamp("glow", atX, atY, 2.4 * radius, 0xb8500c, 0.5 * fade);
    light.ring(atX, atY, radius, 1 + 4 * fade, isEvolved ? 0xffd08a : 0xff8a30, 0.8 * (1 - progress));
    for (const drop of drops) {
      const fall = (ageMs - drop.startMs) / FALL_MS;
      if (fall <= 0) continue;
      const [landX, landY] = [atX + drop.x, atY + drop.y];
      if (fall < 1) {
        const height = 190 * (1 - fall);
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
