/*
 * Picks one captive, stuns it if it is an ordinary enemy, and keeps a crystal around it that hurts
 * it at intervals. When the time is up the crystal breaks and strikes everybody near, whether or
 * not the captive lived. Steps and drawing both ask placeNow where the prison is, so the look and
 * the final burst stay together. The captive is remembered apart from the witnesses, who matter
 * only for the burst.
 */
import { isNear, isStillAlive, remember } from "../../../combat/target";
import { easeOut } from "../../../core/easing";
import type { ShapeLayer } from "../../../effects/shape-layer";
import { isEnemy, strike, Witnesses } from "../../hits/strike";
import type { SkillDrawings } from "../../looks/skill-drawings";
import { stamp } from "../../looks/skill-stamps";
import type { SkillTarget } from "../../skill-types";
import type { Cast, CasterKit, CastRoutine } from "../cast";
import { linger } from "../lingering";
import { areaRadius, effectOf } from "./area-strike";
import { hitOf } from "./public-skill-damage";

const TICK_MS = 500;
const SHATTER_KNOCKBACK = 40;

/** Shuts the strongest in ice. When it breaks, the splinters hit everybody around. */
export const castIcePrison: CastRoutine = (kit, cast) => {
  const { core } = kit;
  const { skill, enemies, x, y, damage } = cast;
  const { level } = skill;
  const target = chooseTarget(kit, cast);
  if (!target) return false;
  // 2000 ms at level 1, 2900 at level 4. The stun below lasts just as long, so an enemy is held
  // until the ice breaks.
  const lifeMs = 2000 + 300 * (level - 1);
  const effect = effectOf(kit, skill);
  const captive = remember(target);
  const witnesses = new Witnesses(enemies);
  // Copied now, since the target's own place can change later and this one must still be there
  // once the captive is dead.
  const cell = { x: target.worldX, y: target.worldY };
  if (isEnemy(target)) target.applyStun(lifeMs);

  /** It follows its captive; of a dead one the place of the cast is left. */
  const placeNow = () => (isStillAlive(captive) ? { x: target.worldX, y: target.worldY } : cell);
  linger(core, {
    stepMs: 50,
    step: (ageMs) => {
      // Tested first, so the last step breaks the ice and doesn't also tick.
      if (ageMs >= lifeMs) {
        shatter(kit, cast, witnesses, placeNow());
        return false;
      }
      // Needs stepMs to divide TICK_MS. A dead captive takes no more hits, though the prison
      // stands until its time is up. No knockback here, as it is meant to be held.
      if (ageMs % TICK_MS === 0 && isStillAlive(captive))
        strike(core, target, hitOf(damage, skill.config.hitShare), x, y, 0, effect);
      return true;
    },
    draw: (above, originX, originY, ageMs) => {
      const place = placeNow();
      // Grows with the captive: a size of 40 gives 104, more than the evolved minimum of 92, while
      // a size of 20 falls back to the minimum.
      const size = Math.max(skill.isEvolved ? 92 : 74, 2.6 * target.size);
      drawPrison(
        above,
        core.drawings.layers.light,
        place.x + originX,
        place.y + originY,
        size,
        ageMs,
        lifeMs,
      );
      if (skill.isEvolved)
        drawCoffin(core.drawings.layers, place.x + originX, place.y + originY, size, ageMs);
    },
  });
  return true;
};

/** The boss before anybody else, then whoever has the most HP left. */
function chooseTarget({ core }: CasterKit, { skill, enemies, x, y }: Cast): SkillTarget | undefined {
  const { boss } = core;
  const { range } = skill.config;
  if (boss?.isAlive && isNear(boss, x, y, range)) return boss;
  let strongest: SkillTarget | undefined;
  // Starting from 0 leaves out anyone without HP. On a tie the earlier one stays, and the range is
  // looked at last, only for those who would win.
  for (const enemy of enemies)
    if (enemy.isAlive && enemy.hp > (strongest?.hp ?? 0) && isNear(enemy, x, y, range)) strongest = enemy;
  return strongest;
}

function shatter(
  kit: CasterKit,
  { skill, damage }: Cast,
  witnesses: Witnesses,
  { x, y }: { x: number; y: number },
): void {
  const { core, damage: engine } = kit;
  const radius = areaRadius(skill);
  const effect = effectOf(kit, skill);
  const { alive } = witnesses;
  // 80% of the cast at level 1 and 15 points more for each level, so 110% at level 3, rounded
  // down.
  const share = Math.floor(damage * (0.8 + 0.15 * (skill.level - 1)));
  // Only enemies are pushed away; any other target is hurt where it stands.
  for (const target of engine.getEnemiesInRange(alive, x, y, radius))
    strike(core, target, share, x, y, isEnemy(target) ? SHATTER_KNOCKBACK : 0, effect);
  drawShatter(kit, x, y, radius);
  core.scene.shakeView(100, 0.004);
  core.comboEffects.onIcePrisonShatter(x, y, alive);
}

/** One great crystal around the captive, with smaller ones at its foot. It trembles more and more. */
function drawPrison(
  above: ShapeLayer,
  light: ShapeLayer,
  x: number,
  y: number,
  size: number,
  ageMs: number,
  lifeMs: number,
): void {
  const grown = Math.min(1, ageMs / 140);
  // Zero until the last 600 ms, then up to 1. With a life of 2000 ms it is 0.5 at 1700, and the
  // crystal swings by 2.1 pixels instead of 0.6.
  const strain = Math.max(0, (ageMs - lifeMs + 600) / 600);
  const atX = x + (0.6 + 3 * strain) * Math.sin(0.05 * ageMs);
  light.stamp("glow", x, y, 1.5 * size, 0x2f9be8, 0.5 * grown);
  stamp(above, "crystal", atX, y + 0.1 * size * (1 - grown), size, 0xffffff, 0.62, 0, size * grown);
  // Sideways place and height are shares of the size, the lean is in radians. They use the
  // trembling atX, so they shake along with the great crystal.
  for (const [side, height, lean] of [
    [-0.3, 0.55, -0.35],
    [0.3, 0.5, 0.3],
    [-0.14, 0.36, -0.12],
    [0.16, 0.34, 0.16],
  ] as const)
    stamp(above, "crystal", atX + side * size, y + 0.34 * size, height * size * grown, 0xffffff, 0.9, lean);
  light.stamp(
    "spark",
    atX - 0.12 * size,
    y - 0.28 * size,
    0.3 * size,
    0xffffff,
    0.4 + 0.4 * Math.sin(0.012 * ageMs),
  );
}

/** The evolved prison has a wall of its own: pillars that walk around it, an arc of cold, and motes that rise. */
function drawCoffin(
  { above, ground, light }: SkillDrawings["layers"],
  x: number,
  y: number,
  size: number,
  ageMs: number,
): void {
  const grown = Math.min(1, ageMs / 250);
  const turned = 0.001 * ageMs;
  const reach = 0.72 * size * grown;
  ground.stamp("disc", x, y + 0.3 * size, 2.2 * reach, 0x1c5f9c, 0.45, 0, 1.2 * reach);
  for (let i = 0; i < 8; i++) {
    const angle = turned + (i * Math.PI) / 4;
    // Half the reach up and down flattens the circle, so that it seems to lie on the ground around
    // the captive's foot.
    const [atX, atY] = [x + reach * Math.cos(angle), y + 0.3 * size + 0.5 * reach * Math.sin(angle)];
    // Pillars on the far half go to the ground layer and those on the near half above, so they
    // pass behind the captive and then in front of it.
    stamp(
      Math.sin(angle) < 0 ? ground : above,
      "crystal",
      atX,
      atY,
      0.3 * size,
      0xbfeaff,
      0.95,
      0,
      0.42 * size,
    );
  }
  // Half a circle, turning the other way at twice the speed of the pillars.
  light.ring(x, y, 0.78 * size * grown, 3, 0x9fe4ff, 0.7, -2 * turned, Math.PI - 2 * turned);
  for (let i = 0; i < 5; i++) {
    // Each mote climbs from 0.4 of the size below the middle to 0.7 above it in 900 ms. Its sine
    // alpha is zero at both ends, which hides the return to the bottom.
    const risen = (ageMs / 900 + 0.2 * i) % 1;
    const atX = x + 0.5 * size * Math.sin(2.4 * i + 3 * risen);
    light.stamp("spark", atX, y + size * (0.4 - 1.1 * risen), 14, 0xe0f8ff, Math.sin(Math.PI * risen));
  }
}

/**
 * Private to the prison and separate from the frost field's effect of the same name. It adds only
 * the drawing; shatter does the striking and the shaking.
 */
function drawShatter({ core }: CasterKit, x: number, y: number, radius: number): void {
  const { light } = core.drawings.layers;
  core.drawings.add(x, y, 480, (above, atX, atY, progress) => {
    const eased = easeOut(progress);
    const fade = 1 - progress;
    light.stamp("glow", atX, atY, 1.8 * radius, 0x4ab8ff, fade);
    light.stamp("disc", atX, atY, 0.7 * radius * fade, 0xe8faff, fade);
    above.ring(atX, atY, radius * eased, 1 + 5 * fade, 0xa8e4ff, fade);
    for (let i = 0; i < 14; i++) {
      const angle = (2 * Math.PI * i) / 14;
      // Every second icicle flies only 0.7 as far, which gives a ragged star instead of a plain
      // ring.
      const away = radius * eased * (i % 2 === 0 ? 1 : 0.7);
      const size = (i % 3 === 0 ? 34 : 22) * (0.5 + 0.5 * fade);
      stamp(
        above,
        "icicle",
        atX + away * Math.cos(angle),
        atY + away * Math.sin(angle),
        size,
        0xc8f0ff,
        fade,
        angle,
      );
    }
  });
}
