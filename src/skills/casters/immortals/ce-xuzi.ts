/*
 * Three routines that strike with words on the field: one damages from inside the flight of its
 * words, one at once, one when its plan has run its time. Each gets a kit and a cast; returning
 * false leaves the skill ready, so the two that need a victim look for one before they show
 * anything. Whatever lands later has to ask again who is still alive.
 */
import { isNear, isStillAlive, remember } from "../../../combat/target";
import { easeOut, easeOutSoftly } from "../../../core/easing";
import { translate } from "../../../core/locale";
import { chance, random, randomBetween } from "../../../core/random";
import { stamp } from "../../looks/skill-stamps";
import type { SkillSystemCore } from "../../skill-system-core";
import { flashField } from "../flash-field";
import { sayInField } from "./flying-words";
import { type ImmortalRoutine, shake } from "./immortal-cast";

const REVISION = { SIGHT: 200, REACH: 200, MS: 800, TOUCH: 30 };

/** Words that fly at the nearest target. Half of them swerve and hit nobody. */
export const castRevisionSlash: ImmortalRoutine = ({ core, damage: engine }, { enemies, x, y, damage }) => {
  const [target] = engine.getNearestEnemies(enemies, x, y, REVISION.SIGHT, 1);
  if (!target) return false;
  const victim = remember(target);
  const hasSwerved = chance(0.5);
  // Between half a radian and a whole one, to either side. Close by, that alone would not miss: a
  // target 10 away is within TOUCH at the start whatever the angle, hence the separate check of
  // hasSwerved in the flight.
  const swerve = hasSwerved ? randomBetween(0.5, 1) * (chance(0.5) ? 1 : -1) : 0;
  const angle = Math.atan2(target.worldY - y, target.worldX - x) + swerve;
  const at = (share: number) => {
    const far = REVISION.REACH * easeOutSoftly(share);
    return { x: x + far * Math.cos(angle), y: y + far * Math.sin(angle) };
  };
  sayInField(core, {
    text: translate("skill.producer.requirementsChange"),
    size: 14,
    color: 0xff6600,
    lifeMs: REVISION.MS,
    fly: (label, progress) => {
      label.setAlpha(1 - 0.7 * progress);
      const place = at(progress);
      // sayInField calls this once at progress 0, before any time has passed, so a target already
      // within TOUCH is struck in the moment of the cast. Only the one chosen target is tested;
      // others on the way are passed through.
      if (hasSwerved || !isStillAlive(victim) || !isNear(target, place.x, place.y, REVISION.TOUCH))
        return place;
      engine.applyDamageToTarget(target, damage, x, y, 15, "sword");
      // False ends the words, so no later step can strike a second time.
      return false;
    },
  });
  if (hasSwerved)
    core.scheduleTimer(REVISION.MS, () =>
      say(core, "skill.producer.changedAgain", 0xff6666, 12, at(1), 30, 600),
    );
  shake(core, 50, 0.001);
  return true;
};

/** Hurts everybody close to the player, while words circle around them. */
export const castBalanceCollapse: ImmortalRoutine = (
  { core, damage: engine },
  { skill, enemies, x, y, damage },
) => {
  const { range, visualEffect } = skill.config;
  for (const target of engine.getEnemiesInRange(enemies, x, y, range))
    engine.applyDamageToTarget(target, damage, x, y, 5, "magic");
  core.drawings.add(x, y, 1000, (layer, atX, atY, progress) => {
    layer.ring(atX, atY, range, 2, visualEffect.color, 0.8 * (1 - progress));
    stamp(layer, "fissures", atX, atY, 1.8 * range, visualEffect.color, 0.6 * (1 - progress), progress);
  });
  sayInField(core, {
    text: translate("skill.producer.balanceCollapse"),
    size: 10,
    color: 0xffaa33,
    lifeMs: 1000,
    // Once around the ring, so that they never lie on the hero.
    fly: (label, progress) => {
      // Starts straight above the player and goes round clockwise: with a range of 100 at (x, y -
      // 108) first, and at (x + 108, y) after a quarter.
      const turned = 2 * Math.PI * progress;
      label.setRotation(turned);
      return { x: x + (range + 8) * Math.sin(turned), y: y - (range + 8) * Math.cos(turned) };
    },
  });
  // True even when nobody was in range, so the caster counts it as cast.
  return true;
};

const BLUEPRINT_MS = 1800;

/** A plan is unrolled, and chance decides whether it strikes eight enemies, five, or none. */
export const castGrandBlueprint: ImmortalRoutine = ({ core, damage: engine }, { enemies, x, y, damage }) => {
  const victims = enemies.filter((enemy) => enemy.isAlive).map(remember);
  if (victims.length === 0) return false;
  sayInField(core, {
    text: translate("skill.producer.deployBlueprint"),
    size: 14,
    color: 0xffaa00,
    lifeMs: BLUEPRINT_MS,
    fly: (label, progress) => {
      label.setAlpha(0.65 + 0.35 * Math.cos(6 * Math.PI * progress));
      return { x, y: y - 40 };
    },
  });
  core.drawings.add(x, y, BLUEPRINT_MS, (layer, atX, atY, progress) => {
    const width = 150 * easeOut(Math.min(1, 2 * progress));
    for (let line = -2; line <= 2; line++)
      layer.line(atX - width / 2, atY + 14 * line, atX + width / 2, atY + 14 * line, 1, 0x4488ff, 0.5);
  });
  const strike = (count: number, knockback: number) => {
    // The first of the list as it stood at the cast, not the nearest. The dead keep their place in
    // it: with two of the first five gone, strike(5) hits three.
    for (const victim of victims.slice(0, count))
      if (isStillAlive(victim)) engine.applyDamageToTarget(victim.target, damage, x, y, knockback, "fire");
  };
  const tell = (key: Parameters<typeof say>[1], color: number) =>
    say(core, key, color, 16, { x, y: y - 50 }, 40, 1200);

  core.scheduleTimer(BLUEPRINT_MS, () => {
    // Rolled when the plan is done, not at the cast: 0.2 is a perfect run, 0.5 goes over budget,
    // 0.7 strikes nobody although the cast has already counted.
    const roll = random();
    if (roll < 0.33) {
      tell("skill.producer.perfectRun", 0x00ff00);
      strike(8, 30);
      shake(core, 200, 0.008);
    } else if (roll < 0.66) {
      tell("skill.producer.overBudget", 0xff4444);
      strike(5, 20);
      flashField(core, 0xff3232, 200);
      shake(core, 300, 0.01);
    } else tell("skill.producer.rejected", 0x8888ff);
  });
  return true;
};

/** Rises and fades. */
function say(
  core: SkillSystemCore,
  key: `skill.producer.${"changedAgain" | "perfectRun" | "overBudget" | "rejected"}`,
  color: number,
  size: number,
  { x, y }: { x: number; y: number },
  rise: number,
  lifeMs: number,
): void {
  sayInField(core, {
    text: translate(key),
    size,
    color,
    lifeMs,
    fly: (label, progress) => {
      label.setAlpha(1 - progress);
      return { x, y: y - rise * progress };
    },
  });
}
