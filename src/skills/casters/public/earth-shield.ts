import { easeOutSoftly } from "../../../core/easing";
import { SKILL_FIGURES } from "../../catalogue/skill-figures";
import { Witnesses } from "../../hits/strike";
import { stamp } from "../../looks/skill-stamps";
import type { CasterKit, CastRoutine } from "../cast";
import { areaRadius, effectOf, strikeArea } from "./area-strike";

const SHIELD_MS = 2000;
const SECOND_WAVE_MS = 500;

/** The earth rises around the player: it strikes once, evolved twice, and takes a share of the wounds for a while. */
export const castEarthShield: CastRoutine = (kit, { skill, enemies, x, y, damage }) => {
  const { core, bonus } = kit;
  const { level, isEvolved } = skill;
  const radius = areaRadius(skill);
  const effect = effectOf(kit, skill);
  const witnesses = new Witnesses(enemies);
  const strikeOut = () => {
    strikeArea(kit, witnesses.alive, x, y, radius, damage, effect);
    drawWave(kit, x, y, radius, isEvolved);
  };
  strikeOut();
  if (isEvolved) core.scheduleTimer(SECOND_WAVE_MS, strikeOut);
  bonus.applyTemporaryDamageReduction(SKILL_FIGURES.earth_shield(level, isEvolved) / 100, SHIELD_MS);
  drawShield(kit, isEvolved);
  core.scene.shakeView(150, 0.004);
  return true;
};

/** Stones that break out of the ground one ring after the other, and sink back. */
function drawWave({ core }: CasterKit, x: number, y: number, radius: number, isEvolved: boolean): void {
  const { ground } = core.drawings.layers;
  const color = isEvolved ? 0xe8b878 : 0xc9a070;
  core.drawings.add(x, y, 700, (above, atX, atY, progress) => {
    const eased = easeOutSoftly(progress);
    const fade = 1 - progress;
    stamp(ground, "fissures", atX, atY, 2 * radius * Math.min(1, 3 * progress), 0x120b08, 0.9 * fade, x);
    ground.ring(atX, atY, 1.2 * radius * eased, 3 + 10 * fade, 0xb07840, 0.8 * fade);
    for (const [away, count, delay] of [
      [0.55, 8, 0],
      [0.95, 13, 0.16],
    ] as const) {
      const rise = Math.sin(Math.PI * Math.min(1, Math.max(0, (progress - delay) / 0.7)));
      if (rise <= 0) continue;
      for (let i = 0; i < count; i++) {
        const angle = (2 * Math.PI * (i + 0.5 * delay)) / count;
        const size = (i % 2 === 0 ? 40 : 30) * rise;
        const [offX, offY] = [radius * away * Math.cos(angle), radius * away * Math.sin(angle)];
        stamp(above, "slab", atX + offX, atY + offY - size / 3, size, color, 1, 0.35 * Math.cos(angle));
      }
    }
    if (!isEvolved) return;
    // Two rings more follow the wave, and dust bursts up along it while it is within reach.
    for (const lag of [0.18, 0.36])
      if (eased > lag) ground.ring(atX, atY, 1.2 * radius * (eased - lag), 4, 0xffcf8a, 0.7 * fade);
    const front = 1.2 * radius * eased;
    for (let i = 0; front < radius && i < 10; i++) {
      const angle = (i * Math.PI) / 5 + 7 * progress;
      const [offX, offY] = [front * Math.cos(angle), front * Math.sin(angle)];
      above.stamp("glow", atX + offX, atY + offY - 6, 34, 0xd8b080, 0.7 * fade);
    }
  });
}

/** Three slabs that circle close to the player for as long as the shield holds. */
function drawShield({ core }: CasterKit, isEvolved: boolean): void {
  const { ground } = core.drawings.layers;
  core.drawings.follow(core.player, SHIELD_MS, (above, atX, atY, progress) => {
    const fade = Math.min(1, 8 * progress, 6 * (1 - progress));
    ground.ring(atX, atY + 8, 34, 3, 0xd8a868, 0.6 * fade);
    const count = isEvolved ? 6 : 4;
    for (let i = 0; i < count; i++) {
      const angle = (2 * Math.PI * i) / count + 4 * progress;
      const size = (22 + 4 * Math.sin(angle)) * fade;
      // Seen from above at a slant, so they pass before and behind.
      const layer = Math.sin(angle) < 0 ? ground : above;
      const [offX, offY] = [36 * Math.cos(angle), 8 + 20 * Math.sin(angle)];
      stamp(layer, "slab", atX + offX, atY + offY, size, 0xe0b080, fade);
    }
  });
}
