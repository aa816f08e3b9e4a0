/*
 * Holds the stone skills: a blow on the ground, its evolved form of three punches, a guard with
 * stomps, and a last stand. Damage is dealt at once or from timers, and protection is lent through
 * bonus for a fixed time. What is shown during the guard and the last stand takes its duration
 * from the same constants as the lent stat, so picture and effect end together. The drawing
 * functions further down read the player's place or the point they are given, and have no part in
 * the hits.
 */
import { isNear, livingWithin } from "../../../combat/target";
import { easeOut } from "../../../core/easing";
import { gameState } from "../../../core/state/game-state";
import { anyAngle, between } from "../../../effects/flicker";
import { isEnemy, strike, Witnesses } from "../../hits/strike";
import { stamp } from "../../looks/skill-stamps";
import type { SkillSystemCore } from "../../skill-system-core";
import type { SkillTarget } from "../../skill-types";
import { flashField } from "../flash-field";
import {
  aim,
  DEGREE,
  hitEffectOf,
  type ImmortalCast,
  type ImmortalKit,
  type ImmortalRoutine,
  isDetailed,
  isInSector,
  shake,
} from "./immortal-cast";

const GOLD = 0xffd700;
const STONE = 0xc8a878;
const DARK_STONE = 0x8b4513;

/** The fist meets the ground, and the ground hits everybody around. Evolved it strikes three times ahead. */
export const castIronFist: ImmortalRoutine = (kit, cast) => {
  // The evolved skill is a different attack altogether: nothing below runs for it.
  if (cast.skill.isEvolved) return strikeThrice(kit, cast);
  const { core, damage: engine } = kit;
  const { skill, enemies, x, y, damage } = cast;
  const { range } = skill.config;
  const effect = hitEffectOf(kit, cast);
  // Everybody in range is struck within this call. Ordinary enemies are pushed twice as hard as
  // other targets.
  for (const target of engine.getEnemiesInRange(enemies, x, y, range))
    strike(core, target, damage, x, y, isEnemy(target) ? 80 : 40, effect);
  // Needed only for the direction of the air lines. It plays no part in who is struck.
  const [nearest] = engine.getNearestEnemies(core.enemies, x, y, range + 20, 1);
  drawCharge(core);
  if (nearest && isDetailed()) drawAirLines(core, x, y, Math.atan2(nearest.worldY - y, nearest.worldX - x));
  drawFistfall(core, range);
  drawQuake(core, x, y, range + 20, 360);
  shake(core, 60, 0.0015);
  return true;
};

/**
 * Turns are relative to the direction aimed at. The first punch covers -60 to -20 degrees, the
 * second -20 to 20, and the third the whole of -60 to 60. A target straight ahead is thus met by
 * the second and third, for 2.5 times the damage in all.
 */
const PUNCHES = [
  { turn: -40 * DEGREE, halfAngle: 20 * DEGREE, factor: 1, knockback: 80, isBig: false },
  { turn: 0, halfAngle: 20 * DEGREE, factor: 1, knockback: 80, isBig: false },
  { turn: 0, halfAngle: 60 * DEGREE, factor: 1.5, knockback: 160, isBig: true },
] as const;
const PUNCH = { SIGHT: 180, REACH: 80, PAUSE_MS: 150, STUN_MS: 500 };

/** Two punches, and then a wider and harder one. Each stuns. */
function strikeThrice(kit: ImmortalKit, cast: ImmortalCast): boolean {
  const { core } = kit;
  const { enemies, x, y, damage } = cast;
  // Aimed once for all three punches, and up to 180 away although they reach only 80. With no
  // target they go along the positive x axis.
  const direction = aim(kit, cast, PUNCH.SIGHT) ?? 0;
  const effect = hitEffectOf(kit, cast);
  const witnesses = new Witnesses(enemies);
  PUNCHES.forEach(({ turn, halfAngle, factor, knockback, isBig }, i) => {
    const angle = direction + turn;
    // Rounded down: a damage of 33 makes the last punch worth 49.
    const amount = Math.floor(damage * factor);
    // Measured from the place of the cast, even if the player has walked on between the punches.
    const isHit = (target: SkillTarget) => isInSector(target, x, y, PUNCH.REACH, angle, halfAngle);
    // The punches fall at 0, 150 and 300 ms. Who is inside is decided when each one falls, so a
    // target knocked out of reach by one punch escapes the next.
    core.scheduleTimer(i * PUNCH.PAUSE_MS, () => {
      for (const enemy of witnesses.alive) {
        if (!isHit(enemy)) continue;
        strike(core, enemy, amount, x, y, knockback, effect);
        enemy.applyStun(PUNCH.STUN_MS);
        drawChips(core, enemy.worldX, enemy.worldY, 4, 30);
      }
      const { boss } = core;
      // The boss is pushed half as hard and is not stunned.
      if (boss?.isAlive && isHit(boss)) strike(core, boss, amount, x, y, Math.floor(knockback / 2), effect);
      drawPunch(core, x, y, angle, halfAngle, isBig);
      shake(core, isBig ? 80 : 50, isBig ? 0.003 : 0.0015);
    });
  });
  return true;
}

/**
 * The guard must last as long as its three stomps: three times STOMP_MS is MS. The number of
 * stomps is written into the loop below, so a change to either time calls for a change there too.
 */
const GUARD = { REDUCTION: 50, MS: 3000, STOMP_MS: 1000, STOMP_RADIUS: 60 };

/** Hurts everybody around but the boss, then protects the player and hurts those near once a second. */
export const castPanshiShouhu: ImmortalRoutine = ({ core, bonus }, { skill, enemies, x, y, damage }) => {
  const { config, isEvolved } = skill;
  const radius = config.range * (isEvolved ? 1.5 : 1);
  for (const enemy of livingWithin(enemies, x, y, radius)) strike(core, enemy, damage, x, y, 60, "earth");

  // Lent for a fixed time, so nothing here has to take it back.
  bonus.lendStat("damageReduction", GUARD.REDUCTION, GUARD.MS);
  for (let stomp = 1; stomp <= 3; stomp++)
    core.scheduleTimer(stomp * GUARD.STOMP_MS, () => {
      // Read when the stomp falls, not at the cast. The stomps go with the player and reach
      // enemies who have come since.
      const { worldX, worldY } = core.player;
      for (const enemy of core.enemies)
        if (enemy.isAlive && isNear(enemy, worldX, worldY, GUARD.STOMP_RADIUS))
          strike(core, enemy, Math.floor(0.3 * damage), worldX, worldY, 10, "earth");
      drawQuake(core, worldX, worldY, isEvolved ? 70 : GUARD.STOMP_RADIUS, 400);
    });

  drawQuake(core, x, y, radius, isEvolved ? 600 : 400);
  drawGuardians(core, isEvolved);
  shake(core, 200, isEvolved ? 0.012 : 0.008);
  return true;
};

/**
 * BELOW is a share of the maximum HP, and the limit itself still counts.
 */
const LAST_STAND = { BELOW: 0.2, MS: 5000 };

/** Waits until HP are low, and then makes the player invincible for a while. */
export const castTieshenJi: ImmortalRoutine = ({ core, bonus }) => {
  const battle = gameState.battleState;
  // Out of battle or with too many HP left, nothing happens and the cast reports false. With a
  // maximum of 200 it works at 40 HP but not at 41.
  if (!battle || battle.playerHp / battle.playerMaxHp > LAST_STAND.BELOW) return false;
  // Counted, so that whoever else protects the hero keeps doing so.
  bonus.lendStat("invincible", 1, LAST_STAND.MS);
  drawIronSkin(core);
  if (isDetailed()) flashField(core, GOLD, 300);
  return true;
};

/** Strength is gathered: a ring closes in on the hero. */
function drawCharge({ drawings, player }: SkillSystemCore): void {
  drawings.follow(player, 120, (layer, x, y, progress) => {
    // Closes from 38 to 6, slowly at first and then faster.
    const radius = 38 - 32 * progress ** 2;
    const alpha = 0.85 - 0.65 * progress;
    layer.ring(x, y, radius, 3, GOLD, alpha);
    layer.ring(x, y, 0.85 * radius, 1, 0xffffff, 0.6 * alpha);
  });
}

/** The air parts before the blow. */
function drawAirLines({ drawings }: SkillSystemCore, x: number, y: number, angle: number): void {
  drawings.add(x, y, 200, (layer, atX, atY, progress) => {
    for (const side of [-1, 0, 1]) {
      const turned = angle + 18 * DEGREE * side;
      const [cos, sin] = [Math.cos(turned), Math.sin(turned)];
      // The outer lines start 6 to either side of the middle one, at right angles to their own
      // direction, so the three do not spring from one point.
      const [fromX, fromY] = [atX - 6 * side * sin, atY + 6 * side * cos];
      const near = 18 + 14 * progress;
      // The lines move outwards and shorten at the same time, from 32 to about 22.
      const far = near + 32 * (1 - 0.3 * progress);
      const alpha = 0.85 * (1 - progress);
      layer.line(
        fromX + near * cos,
        fromY + near * sin,
        fromX + far * cos,
        fromY + far * sin,
        2,
        0xffffff,
        alpha,
      );
    }
  });
}

/** A great fist of stone behind the hero's own: it comes down as theirs does. */
function drawFistfall({ drawings, player }: SkillSystemCore, range: number): void {
  drawings.follow(player, 240, (layer, x, y, progress) => {
    // The fist starts 34 above its place and is down after 40 percent of the time, about 96 ms.
    // The rest of the time it lies there and fades.
    const height = 34 * (1 - easeOut(Math.min(1, 2.5 * progress)));
    const fade = 1 - progress ** 2;
    drawings.layers.light.stamp("glow", x, y - height, 2.4 * range, GOLD, 0.4 * fade);
    stamp(layer, "fist", x, y - 6 - height, 1.75 * range, STONE, 0.9 * fade);
  });
}

/** Cracks run outwards, a rim of dust after them, and slabs that jump up. */
function drawQuake(
  { drawings }: SkillSystemCore,
  x: number,
  y: number,
  radius: number,
  lifeMs: number,
): void {
  // One random turn for cracks and slabs, chosen before the callback so that it holds for every
  // frame.
  const turned = anyAngle();
  // Keeps the slabs about equally dense on a larger rim: a radius of 60 has 5 and one of 80 has 7.
  const slabs = Math.round(radius / 11);
  const { ground } = drawings.layers;
  // The drawing lasts 500 ms longer than the wave, for the cracks alone. Progress therefore has to
  // be turned back into an age before it can be compared with lifeMs.
  drawings.add(x, y, lifeMs + 500, (layer, atX, atY, progress) => {
    const ageMs = progress * (lifeMs + 500);
    // Embers in the cracks: dark ones would be lost on dark ground.
    const crack = 2.1 * radius * easeOut(Math.min(1, ageMs / 160));
    stamp(ground, "fissures", atX, atY, crack, 0x9a6a3a, 0.95 * (1 - progress), turned);
    // The same cracks once more in a brighter colour, which the fourth power puts out much sooner:
    // halfway through, a sixteenth of it is left, while the darker cracks still have half.
    stamp(ground, "fissures", atX, atY, crack, 0xffd080, 0.8 * (1 - progress) ** 4, turned);
    // From here on come glow, rings and slabs, which end with the wave.
    if (ageMs >= lifeMs) return;
    const share = ageMs / lifeMs;
    const grown = easeOut(share);
    const fade = 1 - share;
    ground.stamp("glow", atX, atY, 2.2 * radius * grown, STONE, 0.5 * fade);
    layer.ring(atX, atY, radius * grown, 3 + 7 * fade, STONE, 0.9 * fade);
    layer.ring(atX, atY, 0.93 * radius * grown, 2, 0xfff0c0, fade);
    for (let i = 0; i < slabs; i++) {
      const angle = turned + (i * 2 * Math.PI) / slabs;
      // The slabs are back on the ground after 77 percent of the wave. The limit of 1 keeps the
      // sine from going negative, which would sink them.
      const hop = 16 * Math.sin(Math.PI * Math.min(1, 1.3 * share));
      const [offX, offY] = [0.86 * radius * grown * Math.cos(angle), 0.86 * radius * grown * Math.sin(angle)];
      stamp(
        layer,
        "rock",
        atX + offX,
        atY + offY - hop,
        (i % 2 === 0 ? 26 : 18) * (0.4 + 0.6 * fade),
        STONE,
        Math.min(1, 3 * fade),
        angle + 3 * share,
      );
    }
  });
}

function drawChips({ drawings }: SkillSystemCore, x: number, y: number, count: number, reach: number): void {
  // Directions, distances and sizes are drawn once, so each chip keeps its own path through all
  // frames.
  const chips = Array.from(
    { length: count },
    () => [anyAngle(), between(0.5, 1) * reach, between(7, 12)] as const,
  );
  drawings.add(x, y, 260, (layer, atX, atY, progress) => {
    for (const [angle, away, size] of chips) {
      const far = away * easeOut(progress);
      // Grows with the square of the time, so the chips drop the way falling things do while they
      // fly outwards.
      const drop = 24 * progress ** 2;
      stamp(
        layer,
        "rock",
        atX + far * Math.cos(angle),
        atY + far * Math.sin(angle) + drop,
        size,
        0x9a9a9a,
        1 - progress,
        4 * progress + angle,
      );
    }
  });
}

/** A fist of stone that leaps out of the hero's arm, over all that it strikes. */
function drawPunch(
  core: SkillSystemCore,
  x: number,
  y: number,
  angle: number,
  halfAngle: number,
  isBig: boolean,
): void {
  const { drawings } = core;
  const [cos, sin] = [Math.cos(angle), Math.sin(angle)];
  const size = isBig ? 72 : 46;
  const color = isBig ? 0xffffcc : GOLD;
  // The same angles as the hit test uses, so the drawn sector shows who can be struck.
  const [from, to] = [angle - halfAngle, angle + halfAngle];
  const { light, ground } = drawings.layers;
  const lines = isBig ? 8 : 5;
  drawings.add(x, y, isBig ? 400 : 300, (layer, atX, atY, progress) => {
    // Opens to the full reach of the punches as the drawing ends, though the strike itself has
    // already fallen.
    const reach = PUNCH.REACH * easeOut(progress);
    // The fist travels from 20 to 60, and so stays inside the rim at 80.
    const far = 0.25 * PUNCH.REACH + 0.5 * reach;
    const fade = 1 - progress ** 3;
    ground.ring(atX, atY, reach / 2, 0.8 * reach, color, 0.25 * fade, from, to);
    layer.ring(atX, atY, reach, isBig ? 10 : 6, color, 0.8 * fade, from, to);
    for (const side of [from, to])
      layer.line(
        atX,
        atY,
        atX + reach * Math.cos(side),
        atY + reach * Math.sin(side),
        isBig ? 5 : 3,
        color,
        0.8 * fade,
      );
    const [fistX, fistY] = [atX + far * cos, atY + far * sin];
    for (let i = 0; i < lines; i++) {
      // Spreads the lines evenly about the arm: five of them lie between -18 and 18, and the eight
      // of the big punch between -45.5 and 45.5.
      const side = (i - (lines - 1) / 2) * (isBig ? 13 : 9);
      const [fromX, fromY] = [atX + 14 * cos - side * sin, atY + 14 * sin + side * cos];
      light.line(fromX, fromY, fromX + far * cos, fromY + far * sin, 1, 0xffe9a0, 0, 0.7 * (1 - progress), 4);
    }
    stamp(
      layer,
      "fist",
      fistX,
      fistY,
      size * (0.7 + 0.3 * easeOut(progress)),
      isBig ? 0xffe9b0 : STONE,
      fade,
    );
  });
  // Chips fly from the point at full reach in the middle of the sector, whether or not anybody was
  // struck.
  drawChips(core, x + PUNCH.REACH * cos, y + PUNCH.REACH * sin, isBig ? 8 : 4, isBig ? 50 : 26);
}

/** Standing stones that walk around the hero for as long as they protect, where the stomps end. */
function drawGuardians({ drawings, player }: SkillSystemCore, isEvolved: boolean): void {
  const count = isEvolved ? 8 : 6;
  const radius = GUARD.STOMP_RADIUS;
  drawings.follow(player, GUARD.MS, (layer, x, y, progress) => {
    const ageMs = progress * GUARD.MS;
    // The stones rise within 220 ms and fade over the last 400 of the guard.
    const risen = Math.min(1, ageMs / 220);
    const fade = Math.min(1, (GUARD.MS - ageMs) / 400);
    const { ground } = drawings.layers;
    ground.ring(x, y, radius, 4, DARK_STONE, 1 - progress);
    if (isEvolved) ground.ring(x, y, 0.6 * radius, 3, 0xd4a574, 1 - progress);
    for (let i = 0; i < count; i++) {
      const angle = (i * 2 * Math.PI) / count + 0.0009 * ageMs;
      const height = 30 * risen;
      // The stones are lifted by a third of their height, so they seem to grow upwards as they
      // rise.
      const [atX, atY] = [x + radius * Math.cos(angle), y + radius * Math.sin(angle) - height / 3];
      stamp(layer, "slab", atX, atY, 28, i % 2 === 0 ? 0xffffff : 0xd9c7ab, fade, 0, height);
    }
  });
}

function drawIronSkin({ drawings, player }: SkillSystemCore): void {
  const { light } = drawings.layers;
  drawings.follow(player, LAST_STAND.MS, (layer, x, y, progress) => {
    const ageMs = progress * LAST_STAND.MS;
    // Towards its end it flickers: time to get away.
    const isEnding = ageMs > LAST_STAND.MS - 1000 && Math.floor(ageMs / 100) % 2 === 0;
    const alpha = isEnding ? 0.35 : 1;
    // Swings by 5 either way, so the inner ring moves between 35 and 45 and stays within the fixed
    // one at 53.
    const pulse = 5 * Math.sin(0.01 * ageMs);
    light.stamp("glow", x, y, 130 + 2 * pulse, GOLD, 0.55 * alpha);
    layer.ring(x, y, 40 + pulse, 6, GOLD, 0.9 * alpha);
    layer.ring(x, y, 53, 1.5, 0xfff8dc, 0.7 * alpha);
    for (let i = 0; i < 8; i++) {
      const angle = (i * Math.PI) / 4 - 0.0015 * ageMs;
      // The slabs ride on the pulsing ring, and so need the same radius as it has.
      const [atX, atY] = [x + (40 + pulse) * Math.cos(angle), y + (40 + pulse) * Math.sin(angle)];
      stamp(layer, "slab", atX, atY, 18, 0xffe9a0, alpha, angle + Math.PI / 2);
    }
  });
}
