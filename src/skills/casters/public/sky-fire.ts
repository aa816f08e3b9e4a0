/*
 * Drops fireballs on random points around the place of the cast. For each ball the warning is
 * drawn at once and the hit is scheduled for the moment it runs out, so both depend on the same
 * WARNING_MS. The hit strikes the area, draws the impact, tells the combo effects and may leave a
 * small fog if the fog bomb is among the public skills.
 */
import { easeOut } from "../../../core/easing";
import { chance, randomBetween } from "../../../core/random";
import { Witnesses } from "../../hits/strike";
import { stamp } from "../../looks/skill-stamps";
import type { CasterKit, CastRoutine } from "../cast";
import { effectOf, strikeArea } from "./area-strike";
import { layFog } from "./fog-bomb";
import { publicDamageOf } from "./public-skill-damage";

const WARNING_MS = 1000;
const FALL_MS = 800;
const HEIGHT = 180;
const RED = 0xff2200;

/** Fireballs on chance places around the player. A second's warning, then all of them land at once. */
export const castSkyFire: CastRoutine = (kit, { skill, enemies, x, y, damage }) => {
  const { core } = kit;
  const { config, level, isEvolved } = skill;
  const radius = (config.areaRadius ?? 60) * (isEvolved ? 1.5 : 1);
  const effect = effectOf(kit, skill);
  const witnesses = new Witnesses(enemies);
  // Each level adds a ball but leaves the radius alone; only evolution widens that, from 60 to 90
  // for example.
  const count = (config.projectileCount ?? 1) + level - 1;
  for (let i = 0; i < count; i++) {
    const angle = randomBetween(0, 2 * Math.PI);
    // The distance is drawn evenly, not the area, so the balls fall more densely near the middle.
    const away = randomBetween(0, config.range);
    const [atX, atY] = [x + away * Math.cos(angle), y + away * Math.sin(angle)];
    drawFall(kit, atX, atY, radius, isEvolved);
    core.scheduleTimer(WARNING_MS, () => {
      // Read when the ball lands, not at the cast. The strike, the combo effects and the fog all
      // get this one list.
      const { alive } = witnesses;
      strikeArea(kit, alive, atX, atY, radius, damage, effect);
      drawImpact(kit, atX, atY, radius, isEvolved);
      core.comboEffects.onProjectileExplosion("sky_fire", atX, atY, damage, alive);
      const fog = core.publicSkills.get("fog_bomb");
      if (!fog || !chance(0.5)) return;
      // Each tick takes a tenth of what the fog bomb itself would deal now, whatever the damage of
      // the sky fire.
      const tickDamage = publicDamageOf(kit, fog) / 10;
      layFog(kit, { x: atX, y: atY, radius: 80, lifeMs: 3000, tickDamage, enemies: alive, isEvolved: false });
    });
  }
  return true;
};

/** A red mark on the ground that beats and closes in while the ball comes down. */
function drawFall({ core }: CasterKit, x: number, y: number, radius: number, isEvolved: boolean): void {
  const { ground, light } = core.drawings.layers;
  const size = isEvolved ? 74 : 56;
  const beats = isEvolved ? 12 : 9;
  core.drawings.add(x, y, WARNING_MS, (above, atX, atY, progress) => {
    const pulse = 0.6 + 0.4 * Math.sin(2 * Math.PI * beats * progress);
    // Only the picture shrinks, to 70 percent at the end; the strike covers the full radius.
    const reach = radius * (1 - 0.3 * progress);
    ground.stamp("disc", atX, atY, 2 * reach, RED, 0.15 * pulse);
    ground.ring(atX, atY, reach, 3, RED, 0.3 + 0.5 * pulse);
    if (isEvolved) ground.ring(atX, atY, 0.6 * reach, 2, 0xff8800, 0.7 * pulse);
    // The square makes the ball speed up: after 400 ms it has come a quarter of the way and hangs
    // 135 above the ground. From 800 ms on it stays at the bottom until the strike.
    const ballY = atY - HEIGHT * (1 - Math.min(1, (WARNING_MS * progress) / FALL_MS) ** 2);
    light.line(atX, ballY - 110, atX, ballY, 2, 0xff6a1a, 0, 0.9, 0.5 * size);
    light.stamp("glow", atX, ballY, 1.8 * size, 0xff7a20, 0.9);
    stamp(above, "flame", atX, ballY, size, 0xffffff, 1, Math.PI / 2);
  });
}

function drawImpact({ core }: CasterKit, x: number, y: number, radius: number, isEvolved: boolean): void {
  const { ground, light } = core.drawings.layers;
  const lifeMs = isEvolved ? 2500 : 1500;
  const blastMs = isEvolved ? 520 : 420;
  core.drawings.add(x, y, lifeMs, (above, atX, atY, progress) => {
    // The place serves as the angle, so marks in different spots are turned differently, yet none
    // of them turns from frame to frame.
    stamp(ground, "blot", atX, atY, 1.5 * radius, 0x2a0d06, 0.8 * (1 - progress), x);
    ground.stamp("glow", atX, atY, 1.6 * radius, 0xff4a10, 0.8 * Math.max(0, 1 - 2 * progress));
    // The blast runs on a shorter clock of its own. With 420 of 1500 ms it is over at a progress
    // of 0.28, and after that only the marks on the ground are drawn.
    const blast = (progress * lifeMs) / blastMs;
    if (blast >= 1) return;
    const eased = easeOut(blast);
    const fade = 1 - blast;
    light.stamp("glow", atX, atY, 2.6 * radius * (0.6 + 0.4 * eased), 0xff6a1a, fade);
    light.stamp("disc", atX, atY, 1.1 * radius * fade, 0xfff2c0, fade);
    above.ring(atX, atY, radius * eased, 2 + 8 * fade, 0xffa030, fade);
    // Tongues of flame that leap out, no two as far.
    for (let i = 0; i < 7; i++) {
      // Angle, distance and size come from i and x instead of chance, because this runs anew for
      // every frame and random values would make the flames jump about.
      const angle = 2.4 * i + x;
      const away = radius * eased * (0.45 + 0.35 * ((i * 0.62) % 1));
      const size = radius * fade * Math.min(1, 3 * blast) * (0.35 + 0.35 * ((i * 0.38) % 1));
      const [offX, offY] = [away * Math.cos(angle), away * Math.sin(angle)];
      stamp(above, "flame", atX + offX, atY + offY, size, 0xffffff, fade, angle);
    }
  });
  for (let i = 0; i < (isEvolved ? 14 : 8); i++) core.skillVisuals.emitParticle(x, y, 0xff7a20, "fire");
  core.scene.shakeView(isEvolved ? 180 : 120, isEvolved ? 0.006 : 0.004);
}
