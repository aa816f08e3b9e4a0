/*
 * Casts two skills that are tied together by `core.jingangBianActive`. The vajra body sets this
 * flag, borrows bonuses and enlarges the player, and a lingering effect undoes all of it when the
 * time is up. The stamp reads the flag to double its damage. It strikes once, at the moment of the
 * cast, and what it draws afterwards has no part in the hits.
 */
import type { BonusStat } from "../../../combat/stats";
import { isNear } from "../../../combat/target";
import { easeOut } from "../../../core/easing";
import { strike } from "../../hits/strike";
import { stamp } from "../../looks/skill-stamps";
import type { SkillSystemCore } from "../../skill-system-core";
import { flashField } from "../flash-field";
import { linger } from "../lingering";
import { type ImmortalRoutine, isDetailed, STEP_MS, shake } from "./immortal-cast";

const GOLD = 0xffd700;
const WARM = 0xffb830;
const PALE = 0xfff6cc;

/** The vajra body: what it gives and what it costs. */
const FORM = { MS: 5000, SCALE: 1.3, GAINS: { attack: 30, damageReduction: 30, moveSpeed: -20 } };
const EVOLVED_FORM = { MS: 8000, SCALE: 1.45, GAINS: { attack: 50, damageReduction: 30, moveSpeed: -10 } };

/** The vajra body: for some seconds larger, stronger and harder to hurt, but slower. */
export const castJingangBian: ImmortalRoutine = ({ core, bonus }, { skill }) => {
  // A second body on top of the first would borrow the gains twice, and the earlier end would
  // clear the flag for both.
  if (core.jingangBianActive) return false;
  const { MS, SCALE, GAINS } = skill.isEvolved ? EVOLVED_FORM : FORM;
  core.jingangBianActive = true;
  // Each loan returns the function that takes it back. They are kept for the end, so exactly what
  // was lent is returned.
  const lent = (Object.entries(GAINS) as [BonusStat, number][]).map((gain) => bonus.lend(...gain));
  core.player.setBodyScale(SCALE);
  linger(core, {
    stepMs: STEP_MS,
    // True keeps the effect going. The first step at or past `MS` ends it, so flag, gains and size
    // change back together.
    step: (ageMs) => {
      if (ageMs < MS) return true;
      core.jingangBianActive = false;
      for (const takeBack of lent) takeBack();
      // Back to the scale the core holds for the player, which need not be 1.
      core.player.setBodyScale(core.temperedScale);
      return false;
    },
    draw: (_, originX, originY, ageMs) => {
      // Read anew for each drawing, so the light follows the player.
      const { worldX, worldY } = core.player;
      drawVajra(core, worldX + originX, worldY + originY, ageMs, MS, skill.isEvolved);
    },
  });
  if (isDetailed()) flashField(core, GOLD, 200, 0.3);
  return true;
};

/** A lotus of light under the player, and a statue's halo around them. */
function drawVajra(
  { drawings }: SkillSystemCore,
  x: number,
  y: number,
  ageMs: number,
  lifeMs: number,
  isEvolved: boolean,
): void {
  const { ground, above, light } = drawings.layers;
  // Grows during the first 300 ms and fades during the last 400: of 5000 ms, 4800 leave a fade of
  // 0.5.
  const grown = easeOut(Math.min(1, ageMs / 300));
  const fade = Math.min(1, (lifeMs - ageMs) / 400);
  const radius = (isEvolved ? 62 : 50) * grown;
  const pulse = 1 + 0.06 * Math.sin(0.006 * ageMs);
  ground.stamp("glow", x, y + 14, 3.4 * radius, WARM, 0.55 * fade);
  stamp(
    ground,
    "lotus",
    x,
    y + 14,
    2.5 * radius * pulse,
    GOLD,
    0.9 * fade,
    0.0006 * ageMs,
    1.7 * radius * pulse,
  );
  light.stamp("glow", x, y - 4, 2.4 * radius, GOLD, 0.45 * fade);
  // The halo of a statue: a ring, and rays that stand still.
  above.ring(x, y - 6, 0.82 * radius * pulse, 3, PALE, 0.9 * fade);
  const rays = isEvolved ? 16 : 12;
  for (let i = 0; i < rays; i++) {
    // Half a step of offset: twelve rays stand 30 degrees apart, the first at 15. Long and short
    // ones take turns.
    const angle = (i * 2 * Math.PI) / rays + Math.PI / rays;
    const [cos, sin] = [Math.cos(angle), Math.sin(angle)];
    const from = 0.9 * radius * pulse;
    const to = from + (i % 2 === 0 ? 14 : 8);
    above.line(x + from * cos, y - 6 + from * sin, x + to * cos, y - 6 + to * sin, 4, GOLD, 0.9 * fade, 0, 1);
  }
  if (!isEvolved) return;
  // Two halos more, and arcs that turn between them.
  ground.ring(x, y + 14, 1.55 * radius * pulse, 5, 0xb8860b, 0.9 * fade);
  above.ring(x, y - 6, 1.12 * radius * pulse, 2, PALE, 0.7 * fade);
  // Each arc spans 0.6 of the 1.05 radians between two starts, so gaps remain. A full turn takes
  // about 2.5 seconds.
  for (let i = 0; i < 6; i++) {
    const from = 0.0025 * ageMs + (i * Math.PI) / 3;
    light.ring(x, y - 6, 1.32 * radius * pulse, 5, GOLD, 0.9 * fade, from, from + 0.6);
  }
  // The smaller factor for y flattens the path to an ellipse, as if the blossoms circled the body
  // at a slant.
  for (let i = 0; i < 3; i++) {
    const angle = 0.002 * ageMs + (i * 2 * Math.PI) / 3;
    stamp(
      above,
      "lotus",
      x + 1.25 * radius * Math.cos(angle),
      y + 0.8 * radius * Math.sin(angle),
      20,
      PALE,
      fade,
    );
  }
}

/** A stamp of the foot that hurts everybody near, twice as hard in the vajra body. */
export const castJingangZhendi: ImmortalRoutine = (
  { core, damage: engine },
  { skill, enemies, x, y, damage },
) => {
  const { config, level, isEvolved } = skill;
  // Ten more for each level above the first: level 3 adds 20 to the range.
  const radius = config.range + 10 * (level - 1);
  const amount = core.jingangBianActive ? 2 * damage : damage;
  for (const enemy of enemies)
    if (enemy.isAlive && isNear(enemy, x, y, radius))
      engine.applyDamageToTarget(enemy, amount, x, y, isEvolved ? 30 : 15, "holy");
  // The boss is struck apart from the others, and from farther off: a radius of 100 reaches it at
  // about 122.
  const { boss } = core;
  if (boss?.isAlive && isNear(boss, x, y, radius * Math.sqrt(1.5)))
    strike(core, boss, amount, x, y, 10, "holy");
  drawStamp(core, x, y, radius, isEvolved);
  flashField(core, GOLD, isEvolved ? 120 : 80, 0.25);
  shake(core, isEvolved ? 250 : 180, isEvolved ? 0.008 : 0.005);
  // True even if nobody stood near: the stamp counts as cast.
  return true;
};

/**
 * Only the look of the stamp. The radius is that of the blow, so the outermost ring ends where the
 * enemies' hits end.
 */
function drawStamp(
  { drawings, skillVisuals }: SkillSystemCore,
  x: number,
  y: number,
  radius: number,
  isEvolved: boolean,
): void {
  const { ground, light } = drawings.layers;
  const petals = isEvolved ? 14 : 8;
  drawings.add(x, y, isEvolved ? 760 : 600, (layer, atX, atY, progress) => {
    const grown = easeOut(Math.min(1, 1.7 * progress));
    const fade = 1 - progress ** 2;
    ground.stamp("glow", atX, atY, 2.4 * radius * grown, WARM, 0.7 * fade);
    stamp(ground, "lotus", atX, atY, 2.05 * radius * grown, GOLD, fade, 0.25 * grown);
    if (isEvolved) stamp(ground, "lotus", atX, atY, 1.25 * radius * grown, 0xff9a2a, fade, 0.4 - 0.5 * grown);
    // Runs against the lotus: the flash is widest at the start and has shrunk to nothing when the
    // blossom is full.
    light.stamp("disc", atX, atY, radius * (1 - grown), PALE, 1 - grown);
    for (let ring = 0; ring < (isEvolved ? 3 : 2); ring++) {
      // Each ring starts 0.15 later and runs for 0.55 of the whole. The third goes from 0.3 to
      // 0.85, and the clamp keeps it at its ends outside that span.
      const age = Math.min(1, Math.max(0, (progress - 0.15 * ring) / 0.55));
      if (age > 0)
        layer.ring(atX, atY, radius * easeOut(age), 1 + 5 * (1 - age), ring === 0 ? PALE : GOLD, 1 - age);
    }
    // Petals that are thrown up and sink.
    for (let i = 0; i < petals; i++) {
      const angle = (i * 2 * Math.PI) / petals + 0.4;
      const away = 0.75 * radius * grown;
      // Half a sine wave: 0 at the start, 34 pixels up at the middle, and down again at the end.
      const hop = 34 * Math.sin(Math.PI * progress);
      const [atPetalX, atPetalY] = [atX + away * Math.cos(angle), atY + away * Math.sin(angle) - hop];
      layer.stamp("stroke", atPetalX, atPetalY, 22, 0xffe08a, fade, angle + 3 * progress, 10);
    }
  });
  skillVisuals.emitParticle(x, y, GOLD, "holy");
  if (isEvolved) skillVisuals.emitParticle(x, y, 0xffaa00, "fire");
}
