/*
 * Covers two cast sword skills and one that answers hits on the player. The sweep tests a fixed
 * sector again and again until the stroke ends. The clone is a chain of timers, in which each
 * landing starts the next flight from where it arrived, so its strikes come one after the other.
 * The answer to a hit looks up its own skill and rolls for its chance, and may heal through the
 * battle state. Drawing runs on clocks of its own beside the hits and changes nothing in them.
 */
import { heal } from "../../../combat/health";
import type { BonusStat } from "../../../combat/stats";
import { isStillAlive, remember } from "../../../combat/target";
import { GameConfig } from "../../../core/config";
import { easeOut } from "../../../core/easing";
import { chance } from "../../../core/random";
import { gameState } from "../../../core/state/game-state";
import { SKILL_FIGURES } from "../../catalogue/skill-figures";
import { strike, Witnesses } from "../../hits/strike";
import { stamp } from "../../looks/skill-stamps";
import type { SkillSystemCore } from "../../skill-system-core";
import type { SkillTarget } from "../../skill-types";
import { flashField } from "../flash-field";
import { linger } from "../lingering";
import {
  aim,
  DEGREE,
  hitEffectOf,
  type ImmortalKit,
  type ImmortalRoutine,
  isDetailed,
  isInSector,
  STEP_MS,
  shake,
} from "./immortal-cast";

const SILVER = 0xd5dbe6;
const BLUE = 0x87ceeb;

/**
 * The evolved stroke is shorter, and so leaves less time for a target to run into it.
 */
const STROKE = { MS: 150, EVOLVED_MS: 120 };

/** A sweep of the sword that cuts each target once, also those who run into it before it ends. */
export const castWuyouYijian: ImmortalRoutine = (kit, cast) => {
  const { core } = kit;
  const { skill, enemies, x, y, damage } = cast;
  const { config, level, isEvolved } = skill;
  const plainRadius = config.range + 10 * (level - 1);
  // Aims with the plain radius plus 50, before the evolved factor is applied. With no target the
  // sweep faces the positive x axis.
  const direction = aim(kit, cast, plainRadius + 50) ?? 0;
  const radius = isEvolved ? 1.3 * plainRadius : plainRadius;
  // Measured to each side of the direction, so the sweep covers 90 degrees, or 135 evolved.
  const halfAngle = (isEvolved ? 67.5 : 45) * DEGREE;
  const sweepMs = isEvolved ? STROKE.EVOLVED_MS : STROKE.MS;
  const witnesses = new Witnesses(enemies);
  const struck = new Set<string>();
  const cut = (target: SkillTarget, reach: number, knockback: number) => {
    // The whole sector counts from the first step on. The hits do not wait for the drawn blade to
    // pass over a target.
    if (struck.has(target.id) || !isInSector(target, x, y, reach, direction, halfAngle)) return;
    // Noted before the strike, and only when the target was inside, so one that is still outside
    // gets tested again at the next step.
    struck.add(target.id);
    strike(core, target, damage, x, y, knockback, "sword");
  };
  linger(core, {
    stepMs: STEP_MS,
    step: (ageMs) => {
      for (const enemy of witnesses.alive) cut(enemy, radius + 20, 15);
      if (core.boss?.isAlive) cut(core.boss, radius + 30, 10);
      // Asked after the cuts, so the step that ends the sweep still cuts. This linger has no draw:
      // drawStroke paints the sweep on its own.
      return ageMs < sweepMs;
    },
  });
  drawStroke(core, x, y, direction, halfAngle, radius, sweepMs, isEvolved);
  if (isEvolved) flashField(core, 0xffffff, 100, 0.25);
  shake(core, isEvolved ? 150 : 100, isEvolved ? 0.005 : 0.003);
  return true;
};

/** The light that a blade leaves behind: a fan of rays that opens with the stroke and closes after it. */
function drawStroke(
  { drawings }: SkillSystemCore,
  x: number,
  y: number,
  direction: number,
  halfAngle: number,
  radius: number,
  sweepMs: number,
  isEvolved: boolean,
): void {
  const { light } = drawings.layers;
  // The light outlives the stroke by 320 ms, which leaves the fan time to close.
  const lifeMs = sweepMs + 320;
  const rays = isDetailed() ? 30 : 14;
  const color = isEvolved ? 0x4f8dff : 0x8ea2c0;
  drawings.add(x, y, lifeMs, (layer, atX, atY, progress) => {
    const ageMs = progress * lifeMs;
    // Both ends are shares of the arc. The head reaches 1 when the stroke ends, while the tail
    // sets off halfway through the stroke and arrives at the end of the light. In a plain stroke
    // of 150 ms the tail starts at 75, and at 150 it has covered 75 of 395 ms, about 0.19.
    const head = Math.min(1, ageMs / sweepMs);
    const tail = Math.max(0, (ageMs - 0.5 * sweepMs) / (lifeMs - 0.5 * sweepMs));
    // Turns a share of the arc into an angle: 0 is one edge of the sector, 0.5 the direction aimed
    // at, 1 the other edge.
    const at = (share: number) => direction - halfAngle + 2 * halfAngle * share;
    // The length of rim that falls to one ray. The rays are drawn 1.3 times as wide there, so that
    // neighbours overlap and the fan shows no gaps, however many rays there are.
    const width = (2 * halfAngle * radius) / rays;
    for (let i = 0; i < rays; i++) {
      const share = (i + 0.5) / rays;
      // Only rays between tail and head are lit.
      if (share > head || share < tail) continue;
      // Squared, so the light gathers behind the blade: halfway between tail and head a ray has a
      // quarter of the strength. The last factor dims the whole fan as it closes.
      const alpha = ((share - tail) / Math.max(0.01, head - tail)) ** 2 * (1 - tail);
      const [cos, sin] = [Math.cos(at(share)), Math.sin(at(share))];
      const [endX, endY] = [atX + radius * cos, atY + radius * sin];
      light.line(
        atX + 26 * cos,
        atY + 26 * sin,
        endX,
        endY,
        5,
        color,
        0.75 * alpha,
        0.4 * alpha,
        1.3 * width,
      );
    }
    layer.ring(
      atX,
      atY,
      radius,
      isEvolved ? 5 : 3,
      isEvolved ? 0xffffff : BLUE,
      1 - tail,
      at(tail),
      at(head),
    );
    layer.ring(atX, atY, 0.94 * radius, 1.5, SILVER, 0.6 * (1 - tail), at(tail), at(head));
    // The blade is gone once the stroke is over; from then on only the trail is left to close.
    if (head >= 1) return;
    // The blade itself.
    const [cos, sin] = [Math.cos(at(head)), Math.sin(at(head))];
    layer.line(
      atX + 20 * cos,
      atY + 20 * sin,
      atX + radius * cos,
      atY + radius * sin,
      9,
      0xffffff,
      1,
      0.9,
      2,
    );
    light.line(atX, atY, atX + radius * cos, atY + radius * sin, 30, color, 0.8, 0.3, 8);
  });
}

/**
 * SIGHT and TARGETS limit who is picked at the cast. MISS is how far the clone flies when nobody
 * is left.
 */
const CLONE = { SIGHT: 300, TARGETS: 20, FLIGHT_MS: 500, PAUSE_MS: 50, MISS: 80 };
const CLONE_COLOR = 0x7788dd;
const RAINBOW = [0xff0000, 0xff7f00, 0xffff00, 0x00ff00, 0x00bfff, 0x8b00ff] as const;

/**
 * Speeds up and slows down again: 0.25 gives 0.125, 0.5 gives 0.5 from either branch, and 0.75
 * gives 0.875.
 */
const easeInOut = (t: number): number => (t < 0.5 ? 2 * t * t : 1 - (2 - 2 * t) ** 2 / 2);

type Grown = { readonly level: number; readonly isEvolved: boolean };

/**
 * Evolved, the number of strikes no longer depends on the level.
 */
export const cloneStrikes = ({ level, isEvolved }: Grown): number => (isEvolved ? 8 : level + 1);
/**
 * Dividing by only 0.6 of the strikes makes them together worth about 1.67 times the damage. At
 * level 4 there are five strikes, so 90 becomes 30 each and 150 in all, if every one lands.
 */
export const cloneDamage = (damage: number, skill: Grown): number =>
  Math.floor(damage / (0.6 * cloneStrikes(skill)));

/** An image of him goes from one enemy to the next. When none is left, it turns on the boss. */
export const castCanyingJian: ImmortalRoutine = (kit, cast) => {
  const { core, damage: engine } = kit;
  const { skill, enemies, x, y, damage } = cast;
  // The list is drawn up once. Enemies that come near later are not added, and each entry is
  // checked for life before it is used.
  const targets = engine.getNearestEnemies(enemies, x, y, CLONE.SIGHT, CLONE.TARGETS).map(remember);
  // Returns before anything is drawn or scheduled if there is neither an enemy in sight nor a
  // living boss.
  if (targets.length === 0 && !core.boss?.isAlive) return false;
  const strikes = cloneStrikes(skill);
  const amount = cloneDamage(damage, skill);
  const effect = hitEffectOf(kit, cast);

  /** Counted from its own turn, so that the strikes spread. */
  const targetOf = (index: number) => {
    for (let i = 0; i < targets.length; i++) {
      // Wraps around, so with three targets the fourth strike returns to the first. If the second
      // is dead, its turn goes to the third, which may then be struck twice in a row. An empty
      // list never reaches the remainder.
      const target = targets[(index + i) % targets.length]!;
      if (isStillAlive(target)) return target;
    }
    return undefined;
  };

  const fly = (index: number, fromX: number, fromY: number): void => {
    // Chosen anew for every flight, so a target that died since the last strike is passed over.
    const prey = targetOf(index);
    const boss = core.boss?.isAlive ? core.boss : undefined;
    const aimed = prey?.target ?? boss;
    // The landing point is fixed at the start of the flight. A target that walks on is still hit,
    // since the landing asks only whether it lives.
    const [toX, toY] = aimed ? [aimed.worldX, aimed.worldY] : [fromX + CLONE.MISS, fromY];
    // Eight strikes over six colours: the last two repeat the first two.
    const color = skill.isEvolved ? RAINBOW[index % RAINBOW.length]! : CLONE_COLOR;
    drawClone(core, fromX, fromY, toX, toY, color);
    core.scheduleTimer(CLONE.FLIGHT_MS, () => {
      // Life is checked again, as 500 ms have passed. If the prey died meanwhile, the strike is
      // spent and does not pass to the boss, who is struck only when no prey was left at the
      // start.
      if (prey && isStillAlive(prey)) engine.applyDamageToTarget(prey.target, amount, toX, toY, 12, effect);
      else if (!prey && boss?.isAlive) strike(core, boss, amount, toX, toY, 8, effect);
      drawCross(core, toX, toY, color);
      shake(core, 60, 0.002);
      // The next flight starts where this one ended. Strikes therefore land 550 ms apart, the
      // first of them 500 ms after the cast.
      if (index + 1 < strikes) core.scheduleTimer(CLONE.PAUSE_MS, () => fly(index + 1, toX, toY));
    });
  };
  fly(0, x, y);
  return true;
};

function drawClone(
  { drawings }: SkillSystemCore,
  x: number,
  y: number,
  toX: number,
  toY: number,
  color: number,
): void {
  const { light } = drawings.layers;
  const angle = Math.atan2(toY - y, toX - x);
  const size = 50;
  // A negative width stands for a runner who faces left. The height is passed on its own and stays
  // positive, or the figure would be turned over as well.
  const width = toX < x ? -size : size;
  drawings.add(x, y, CLONE.FLIGHT_MS, (layer, atX, atY, progress) => {
    const place = (share: number): [number, number] => {
      // Afterimages ask for a place in the past. Before the flight began that is less than 0, so
      // they wait at the start.
      const way = easeInOut(Math.max(0, share));
      return [atX + (toX - x) * way, atY + (toY - y) * way];
    };
    for (let lag = 4; lag > 0; lag--)
      stamp(light, "runner", ...place(progress - 0.09 * lag), width, color, 0.5 / lag, 0, size);
    const [headX, headY] = place(progress);
    light.stamp("glow", headX, headY, 84, color, 0.7);
    stamp(layer, "runner", headX, headY, width, color, 1, 0, size);
    stamp(layer, "sword", headX + 22 * Math.cos(angle), headY + 22 * Math.sin(angle), 40, 0xffffff, 1, angle);
  });
}

/** Where it arrives, two strokes cross. */
function drawCross({ drawings }: SkillSystemCore, x: number, y: number, color: number): void {
  const { light } = drawings.layers;
  drawings.add(x, y, 220, (layer, atX, atY, progress) => {
    const fade = 1 - progress;
    light.stamp("glow", atX, atY, 76, color, fade);
    for (const angle of [0.7, -0.7])
      layer.stamp("stroke", atX, atY, 50 + 50 * easeOut(progress), 0xffffff, fade, angle, 9 * fade);
  });
}

const COUNTER_RADIUS = 100;

/** By the plain attack, not by what skills are worth. */
export function counterDamage({ level }: Grown, stats: ReadonlyMap<BonusStat, number>): number {
  // A missing bonus counts as none. The factor grows from 0.6 at level 1 to 1 at level 5, so an
  // attack of 50 then deals 50. The result is never below 1, and being evolved makes no difference
  // here.
  const attack = GameConfig.PLAYER.BASE_ATTACK + (stats.get("attack") ?? 0);
  return Math.max(1, Math.floor((0.6 + 0.1 * (level - 1)) * attack));
}

/** After a hit on the player: a chance to strike everybody near, and at high levels to heal. */
export function strikeBack({ core, damage: engine }: ImmortalKit): void {
  // Looked up at each call, so a player who has not learned the skill gets no answer to the hit.
  const skill = core.learnedSkills.get("qin_duanjian_zhongzhu");
  if (!skill) return;
  const { level, isEvolved } = skill;
  // The catalogue gives the chance as a percentage, while chance wants a share.
  if (!chance(SKILL_FIGURES.qin_duanjian_zhongzhu(level, isEvolved) / 100)) return;
  const amount = counterDamage(skill, core.bonusStats);
  const { worldX: x, worldY: y } = core.player;
  for (const target of engine.getEnemiesInRange(core.enemies, x, y, COUNTER_RADIUS))
    engine.applyDamageToTarget(target, amount, x, y, 20, "sword");
  drawCounter(core);

  const battle = gameState.battleState;
  // Only the healing needs a battle and level 5 or the evolved skill; the counterstrike above has
  // already happened. The healing does not depend on whether anybody was struck.
  if (!battle || (!isEvolved && level < 5)) return;
  // Rounded down: of 250 maximum HP, 3 percent gives 7 and the evolved 5 percent gives 12.
  const healed = Math.floor(battle.playerMaxHp * (isEvolved ? 0.05 : 0.03));
  heal(healed);
  core.popups.showHeal(healed);
}

/** Splinters of a blade fly out, and come together again. */
function drawCounter({ drawings, player }: SkillSystemCore): void {
  drawings.follow(player, 420, (layer, x, y, progress) => {
    // The sine brings the splinters back to the player at the end. The power shifts the farthest
    // point to about 37 percent of the time, so they fly out faster than they return.
    const away = COUNTER_RADIUS * Math.sin(Math.PI * progress ** 0.7);
    drawings.layers.light.ring(x, y, COUNTER_RADIUS * easeOut(progress), 4, BLUE, 1 - progress);
    for (let i = 0; i < 7; i++) {
      const angle = (i * 2 * Math.PI) / 7 + 1.5 * progress;
      stamp(
        layer,
        "thorn",
        x + away * Math.cos(angle),
        y + away * Math.sin(angle),
        24,
        SILVER,
        1 - progress ** 3,
        angle,
      );
    }
  });
}
