/*
 * Casts two ice skills and draws their effects. The first keeps a stationary field alive through
 * linger, whose step deals damage at intervals and whose draw paints the field from the same age
 * in milliseconds. The second aims once, then launches a fan of icicles through flyStraight, the
 * later ones by timer. Both split the cast's damage before striking, and both handle the boss
 * apart from the ordinary enemies, with a smaller knockback.
 */
import { isNear } from "../../../combat/target";
import { easeOut } from "../../../core/easing";
import { randomBetween } from "../../../core/random";
import { anyAngle } from "../../../effects/flicker";
import { strike, Witnesses } from "../../hits/strike";
import { stamp } from "../../looks/skill-stamps";
import type { SkillSystemCore } from "../../skill-system-core";
import { linger } from "../lingering";
import { flyStraight } from "../straight-flight";
import { aim, DEGREE, type ImmortalRoutine, isDetailed, isDue, STEP_MS, shake } from "./immortal-cast";

const ICE = 0x87cefa;
const BLUE = 0x2f8fe0;
const PALE = 0xe6f8ff;

/**
 * Times are in milliseconds. TICK_MS is both the interval between hits and the duration handed to
 * the slow, so changing it alters damage and slowing together.
 */
const FIELD = { MS: 3000, EVOLVED_MS: 5000, TICK_MS: 500, SLOW: 0.3, STUN_MS: 1000 };

/** A field of ice that hurts and slows whoever stands in it. The evolved one stuns them as it ends. */
export const castBingxinJue: ImmortalRoutine = ({ core }, { skill, enemies, x, y, damage }) => {
  const { isEvolved } = skill;
  // A skill without a hitShare deals the full cast damage at each tick. With a share of 0.25 and a
  // damage of 80, a tick deals 20.
  const { range: radius, hitShare = 1 } = skill.config;
  const tickDamage = hitShare * damage;
  const lifeMs = isEvolved ? FIELD.EVOLVED_MS : FIELD.MS;
  const witnesses = new Witnesses(enemies);
  linger(core, {
    stepMs: STEP_MS,
    step: (ageMs) => {
      // The end is tested before the tick, so the last step deals no damage: it stuns if evolved,
      // draws the thaw, and returns false to stop the field.
      if (ageMs >= lifeMs) {
        if (isEvolved) for (const enemy of witnesses.near(x, y, radius)) enemy.applyStun(FIELD.STUN_MS);
        drawThaw(core, x, y, radius);
        return false;
      }
      // Steps between two ticks do nothing but keep the field alive.
      if (!isDue(ageMs, FIELD.TICK_MS)) return true;
      for (const enemy of witnesses.near(x, y, radius)) {
        strike(core, enemy, tickDamage, x, y, 10, "ice");
        // Whoever stays inside gets a fresh slow at the next tick, and whoever has left gets no
        // more.
        enemy.applySlow(FIELD.SLOW, FIELD.TICK_MS);
      }
      // The boss is read from core at every tick, because it may have died or appeared since the
      // cast. It takes the same damage but is not slowed, and the final stun passes it over too.
      const { boss } = core;
      if (boss?.isAlive && isNear(boss, x, y, radius)) strike(core, boss, tickDamage, x, y, 5, "ice");
      return true;
    },
    on: "ground",
    draw: (ground, originX, originY, ageMs) => {
      const [atX, atY] = [x + originX, y + originY];
      // The field opens within 260 ms and fades over its last 400 ms. Only the picture grows:
      // damage uses the full radius from the first tick.
      const grown = easeOut(Math.min(1, ageMs / 260));
      const fade = Math.min(1, (lifeMs - ageMs) / 400);
      const reach = radius * grown;
      ground.stamp("disc", atX, atY, 2 * reach, 0x0c2f5c, 0.5 * fade);
      ground.stamp("glow", atX, atY, 2 * reach, BLUE, 0.55 * fade);
      stamp(ground, "snowflake", atX, atY, 1.5 * reach, ICE, 0.5 * fade, 0.0002 * ageMs);
      if (isEvolved) {
        // Ice without a speck of dust: white where the other one is blue.
        ground.stamp("glow", atX, atY, 2 * reach, PALE, 0.6 * fade);
        // A second snowflake, larger and turning the other way, so that the two slide across each
        // other.
        stamp(ground, "snowflake", atX, atY, 1.95 * reach, PALE, 0.6 * fade, -0.0003 * ageMs);
        ground.ring(atX, atY, 0.85 * reach, 4, 0xaaddff, 0.9 * fade);
        for (let i = 0; i < 4; i++) {
          // Four arcs start a quarter turn apart (about 1.57 radians) and are 0.9 long, which
          // leaves gaps that make the backward turning visible.
          const from = (i * Math.PI) / 2 - 0.0016 * ageMs;
          ground.ring(atX, atY, 0.6 * reach, 6, 0xffffff, 0.9 * fade, from, from + 0.9);
        }
      }
      // The moon of her name: it goes round and never falls.
      stamp(ground, "crescent", atX, atY, 0.5 * reach, PALE, 0.75 * fade, 0.0007 * ageMs);
      ground.ring(atX, atY, reach, 3, ICE, 0.9 * fade);
      ground.ring(atX, atY, 0.9 * reach, 1, PALE, 0.5 * fade);
      // Frost glitters now here, now there.
      if (isEvolved)
        for (let i = 0; i < 5; i++) {
          // Each spark runs on its own clock, a fifth of a beat after the one before. The place
          // depends on the whole beat only, so a spark stands still while it glitters.
          const beat = Math.floor(ageMs / 260 + 0.2 * i);
          // The brightness is zero at both ends of a beat, which hides the jump to the next place.
          const glint = Math.sin(Math.PI * ((ageMs / 260 + 0.2 * i) % 1));
          // The place is computed from beat and index, not drawn at random, so every frame of a
          // beat agrees on it. At beat 2 the first spark has 0.618 * 2 = 1.236, which leaves 0.486
          // after the remainder, and so lies at 0.636 of the reach. The distance stays between
          // 0.15 and 0.9 of it.
          const [angle, away] = [2.4 * beat + 1.3 * i, reach * (0.15 + ((0.618 * (beat + 3 * i)) % 0.75))];
          const [offX, offY] = [away * Math.cos(angle), away * Math.sin(angle)];
          ground.stamp("spark", atX + offX, atY + offY, 22, 0xffffff, glint * fade);
        }
      const shards = isEvolved ? 12 : 8;
      for (let i = 0; i < shards; i++) {
        const angle = (i * 2 * Math.PI) / shards + 0.0011 * ageMs;
        // Evolved, every second shard moves inwards, so the twelve form two rings of six.
        const away = reach * (isEvolved && i % 2 === 1 ? 0.52 : 0.74);
        const [offX, offY] = [away * Math.cos(angle), away * Math.sin(angle)];
        stamp(ground, "icicle", atX + offX, atY + offY, 30, 0xbfeaff, fade, angle + Math.PI / 2);
      }
    },
  });
  return true;
};

/** The field's end: its edge widens and fades. */
function drawThaw({ drawings, skillVisuals }: SkillSystemCore, x: number, y: number, radius: number): void {
  drawings.addRing(x, y, radius, 1.25 * radius, ICE, 350, 4);
  // Fewer particles when detail is turned down. They start a little inside the rim, at 0.8 of the
  // radius.
  for (let i = 0; i < (isDetailed() ? 10 : 4); i++) {
    const angle = anyAngle();
    skillVisuals.emitParticle(
      x + 0.8 * radius * Math.cos(angle),
      y + 0.8 * radius * Math.sin(angle),
      0xddeeff,
      "ice",
    );
  }
}

/**
 * ANGLE is the whole spread from the first icicle to the last, and TOUCH the distance at which an
 * icicle hits.
 */
const FAN = { ANGLE: 60 * DEGREE, PAUSE_MS: 60, SPEED: 8, TOUCH: 25 };

/**
 * Both the fan and the split of the damage take their count from here, so the two cannot drift
 * apart. Rounding down loses a little: 100 shared by seven gives 14 each, 98 together.
 */
const icicles = ({ isEvolved }: { isEvolved: boolean }): number => (isEvolved ? 7 : 5);
/** They share the damage. */
export const icicleDamage = (damage: number, skill: { isEvolved: boolean }): number =>
  Math.floor(damage / icicles(skill));

/** Icicles, one after the other, that fan out and pass through whom they strike. */
export const castBingzhuiZhen: ImmortalRoutine = (kit, cast) => {
  const { core, damage: engine } = kit;
  const { skill, enemies, x, y, damage } = cast;
  const count = icicles(skill);
  const amount = icicleDamage(damage, skill);
  // Each level beyond the first adds 15 to the flight.
  const distance = skill.config.range + 15 * (skill.level - 1);
  // Looks for a target 100 farther than the icicles fly. With none found the fan goes off in a
  // random direction, so the cast still happens.
  const direction = aim(kit, cast, distance + 100) ?? randomBetween(0, 2 * Math.PI);
  const witnesses = new Witnesses(enemies);
  for (let i = 0; i < count; i++) {
    // Spreads the icicles evenly around the direction. Five of them stand 15 degrees apart, from
    // -30 to +30, and seven stand 10 degrees apart. The division needs a count of at least two.
    const angle = direction + (FAN.ANGLE / (count - 1)) * (i - (count - 1) / 2);
    // One set for each icicle: it hits a target once on its way, but several icicles may hit the
    // same target.
    const struck = new Set<string>();
    const touch = (atX: number, atY: number, isOver: boolean): boolean => {
      for (const enemy of witnesses.near(atX, atY, FAN.TOUCH)) {
        if (struck.has(enemy.id)) continue;
        struck.add(enemy.id);
        engine.applyDamageToTarget(enemy, amount, atX, atY, 10, "ice");
        core.skillVisuals.emitParticle(enemy.worldX, enemy.worldY, 0x88ddff, "ice");
      }
      const { boss } = core;
      if (boss?.isAlive && !struck.has(boss.id) && isNear(boss, atX, atY, FAN.TOUCH)) {
        struck.add(boss.id);
        strike(core, boss, amount, atX, atY, 5, "ice");
      }
      if (isOver) core.skillVisuals.emitParticle(atX, atY, 0x88ddff, "ice");
      // Returning true even after a hit lets the icicle fly on through its target.
      return true;
    };
    const fly = () =>
      flyStraight(core, {
        x,
        y,
        angle,
        distance,
        speed: FAN.SPEED,
        touch,
        draw: ({ above, light }, atX, atY, flown) => {
          // Fades in over the first 24 units and starts to fade out 20 before the end, down to 0.6
          // on arrival.
          const fade = Math.min(1, flown / 24) * Math.min(1, (distance - flown + 30) / 50);
          // The tail is never longer than the way already flown, or it would stick out behind the
          // starting point.
          const tail = Math.min(flown, 60);
          const [tailX, tailY] = [atX - tail * Math.cos(angle), atY - tail * Math.sin(angle)];
          light.line(tailX, tailY, atX, atY, 1, BLUE, 0, 0.9 * fade, 14);
          light.stamp("glow", atX, atY, 46, ICE, 0.6 * fade);
          stamp(above, "icicle", atX, atY, 42, 0xaee6ff, fade, angle);
        },
      });
    // The first icicle leaves at once and the others follow 60 ms apart. All keep the start and
    // direction of the cast, even if the player has moved by then.
    if (i === 0) fly();
    else core.scheduleTimer(i * FAN.PAUSE_MS, fly);
  }
  shake(core, 80, 0.002);
  return true;
};
