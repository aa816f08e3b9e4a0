/*
 * Casts two skills: a shield with a burning furnace left on the ground, and a hammer that falls
 * after a short delay. Both build `Witnesses` from the enemies of the cast and look for their
 * later hits among those, while `core.boss` is read afresh at each hit and tested with a wider
 * radius of its own. The furnace lives through `linger`, whose step deals the damage and whose
 * draw only paints; the hammer uses one timer, matched to the length of its falling picture.
 * Places are fixed at the cast and don't follow anybody.
 */
import { isNear, isStillAlive, remember } from "../../../combat/target";
import { SFX_KEYS } from "../../../core/audio/audio-assets";
import { audioSystem } from "../../../core/audio/audio-system";
import { eventBus } from "../../../core/bus/event-bus";
import { GameEvents } from "../../../core/bus/game-events";
import { easeOut } from "../../../core/easing";
import { randomBetween } from "../../../core/random";
import { gameState } from "../../../core/state/game-state";
import { anyAngle, between } from "../../../effects/flicker";
import { isEnemy, strike, Witnesses } from "../../hits/strike";
import { stamp } from "../../looks/skill-stamps";
import type { SkillSystemCore } from "../../skill-system-core";
import type { SkillTarget } from "../../skill-types";
import { flashField } from "../flash-field";
import { linger } from "../lingering";
import {
  type ImmortalCast,
  type ImmortalKit,
  type ImmortalRoutine,
  isDetailed,
  isDue,
  STEP_MS,
  shake,
} from "./immortal-cast";

const IRON_RED = 0xff6347;
const GOLD = 0xffd700;

const FURNACE = { MS: 6000, TICK_MS: 1000, RADIUS: 50, BOSS_RADIUS: 60, BLAST: 100 };

/** Shields the player, and leaves a furnace that burns whoever comes near. */
export const castTiebiRonglu: ImmortalRoutine = ({ core, explode }, { skill, enemies, x, y, damage }) => {
  // The shield is a share of the player's maximum health, so without a battle there is nothing to
  // reckon it from and the cast fails before any effect.
  const battle = gameState.battleState;
  if (!battle) return false;
  const { isEvolved } = skill;
  // The share is rounded down: a maximum of 250 gives 37, or 75 when evolved. The shield is asked
  // to last exactly as long as the furnace burns.
  eventBus.emit(GameEvents.SHIELD_CREATE, {
    value: Math.floor(battle.playerMaxHp * (isEvolved ? 0.3 : 0.15)),
    duration: FURNACE.MS,
    source: "zhong_tiebi_ronglu",
  });
  const witnesses = new Witnesses(enemies);
  linger(core, {
    stepMs: STEP_MS,
    step: (ageMs) => {
      // The end is tested before the tick, so a tick that would fall due at 6000 ms isn't dealt.
      // The evolved furnace blows up at that moment instead, for 0.8 of the damage in a radius of
      // 100.
      if (ageMs >= FURNACE.MS) {
        if (isEvolved) explode(x, y, FURNACE.BLAST, 0.8 * damage, IRON_RED, witnesses.alive, "fire");
        return false;
      }
      // Returning true between ticks matters: `linger` ends the effect as soon as a step returns
      // false.
      if (!isDue(ageMs, FURNACE.TICK_MS)) return true;
      for (const enemy of witnesses.near(x, y, FURNACE.RADIUS)) strike(core, enemy, damage, x, y, 20, "fire");
      // Looked up at each tick, so a boss that arrives while the furnace burns is hit as well,
      // though it isn't among the witnesses.
      const { boss } = core;
      if (boss?.isAlive && isNear(boss, x, y, FURNACE.BOSS_RADIUS))
        strike(core, boss, damage, x, y, 10, "fire");
      return true;
    },
    draw: (above, originX, originY, ageMs) => {
      const { ground, light } = core.drawings.layers;
      const [atX, atY] = [x + originX, y + originY];
      // Fades in over the first 200 ms and out over the last 400: at 5800 ms the second factor is
      // 0.5.
      const fade = Math.min(1, ageMs / 200) * Math.min(1, (FURNACE.MS - ageMs) / 400);
      // It heats up before each tick.
      const heat = ((ageMs % FURNACE.TICK_MS) / FURNACE.TICK_MS) ** 2;
      const radius = (isEvolved ? 1.2 : 1) * (FURNACE.RADIUS + 3 * heat);
      ground.stamp("glow", atX, atY, 2.4 * radius, 0xffa040, (0.15 + 0.4 * heat) * fade);
      ground.ring(atX, atY, radius, isEvolved ? 5 : 4, isEvolved ? 0xcc2200 : IRON_RED, 0.9 * fade);
      ground.ring(atX, atY, 0.72 * radius, 2, isEvolved ? 0xff6600 : GOLD, 0.7 * fade);
      // The fire that never goes out has a second ring of it, which turns against the first.
      for (let i = 0; isEvolved && i < 10; i++) {
        const angle = (i * Math.PI) / 5 - 0.0012 * ageMs;
        const [offX, offY] = [1.3 * radius * Math.cos(angle), 1.3 * radius * Math.sin(angle)];
        stamp(ground, "flame", atX + offX, atY + offY, 22 + 8 * heat, 0xffffff, fade, angle - Math.PI / 2);
      }
      for (let i = 0; i < 6; i++) {
        const angle = (i * Math.PI) / 3 + 0.0008 * ageMs;
        const [offX, offY] = [radius * Math.cos(angle), radius * Math.sin(angle)];
        // A flame grows from 16 to 28 with the heat and flickers by 15 percent either way. Adding
        // `i` shifts the phase, so the six don't pulse together.
        const size = (16 + 12 * heat) * (1 + 0.15 * Math.sin(0.01 * ageMs + i));
        stamp(above, "flame", atX + offX, atY + offY - 4, size, 0xffffff, fade, Math.PI / 2);
      }
      const size = isEvolved ? 58 : 48;
      // Behind the place, so that whoever stands there doesn't hide it.
      light.stamp("glow", atX, atY - 50, 1.4 * size, 0xff7a20, (0.3 + 0.6 * heat) * fade);
      stamp(above, "cauldron", atX, atY - 50, size, 0xffffff, fade);
    },
  });
  return true;
};

const HAMMER = { HEIGHT: 120, FALL_MS: 160, RADIUS: 80 };

/** A hammer falls on the nearest target in reach, else on the boss, else where the player stands. */
export const castTiejiangZhongchui: ImmortalRoutine = (kit, cast) => {
  const { core, damage: engine } = kit;
  const { skill, enemies, x, y } = cast;
  // The reach grows by 15 for each level after the first, so level 5 adds 60. The boss that steps
  // in when nobody is found isn't tested for distance.
  const [nearest] = engine.getNearestEnemies(enemies, x, y, skill.config.range + 15 * (skill.level - 1), 1);
  const target = nearest ?? (core.boss?.isAlive ? core.boss : undefined);
  // The place is settled now, while the blow comes `FALL_MS` later, so a target that moves on can
  // get out from under it.
  const [atX, atY] = target ? [target.worldX, target.worldY] : [x, y];
  drawFallingHammer(core, atX, atY, skill.isEvolved);
  const witnesses = new Witnesses(enemies);
  core.scheduleTimer(HAMMER.FALL_MS, () => strikeAnvil(kit, cast, witnesses, atX, atY));
  return true;
};

/** The evolved hammer lands three times at once. */
function strikeAnvil(
  { core, damage: engine }: ImmortalKit,
  { skill, damage }: ImmortalCast,
  witnesses: Witnesses,
  x: number,
  y: number,
): void {
  const { level, isEvolved } = skill;
  // At level 5 this is 80 + 40 = 120, and 129.6 when evolved.
  const radius = (HAMMER.RADIUS + 10 * (level - 1)) * (isEvolved ? 1.08 : 1);
  const slowMs = 500 + 100 * (level - 1);
  // The first anvil lies exactly on the chosen place. The two extra ones lie 30 to 55 away in
  // random directions, less than the radius, so the circles overlap and one enemy can be struck up
  // to three times.
  const anvils: [x: number, y: number][] = [[x, y]];
  for (let i = 0; isEvolved && i < 2; i++) {
    const [angle, away] = [randomBetween(0, 2 * Math.PI), randomBetween(30, 55)];
    anvils.push([x + away * Math.cos(angle), y + away * Math.sin(angle)]);
  }
  for (const [atX, atY] of anvils) {
    for (const enemy of witnesses.near(atX, atY, radius)) {
      engine.applyDamageToTarget(enemy, damage, atX, atY, isEvolved ? 30 : 20, "earth");
      enemy.applySlow(0.9, slowMs);
      drawStars(core, enemy, slowMs);
    }
    // The boss is reached from about 1.22 times the radius, which is 1.5 times the area: 98
    // instead of 80 at level 1. It gets the damage, but neither the slowing nor the stars.
    const { boss } = core;
    if (boss?.isAlive && isNear(boss, atX, atY, radius * Math.sqrt(1.5)))
      strike(core, boss, damage, atX, atY, 10, "earth");
    drawAnvil(core, atX, atY, radius, isEvolved);
  }
  // Sound, flash and shake come after the loop, so three anvils still make only one of each.
  audioSystem.playSFXIfExists(SFX_KEYS.explosion);
  if (isDetailed()) flashField(core, 0xfff0c8, isEvolved ? 180 : 120, 0.25);
  // The evolved blow is felt on every phone.
  if (isEvolved) core.scene.shakeView(350, 0.012);
  else shake(core, 200, 0.006);
}

function drawFallingHammer({ drawings }: SkillSystemCore, x: number, y: number, isEvolved: boolean): void {
  const size = isEvolved ? 104 : 84;
  const { light, ground } = drawings.layers;
  drawings.add(x, y, HAMMER.FALL_MS + 60, (layer, atX, atY, progress) => {
    // The drawing lasts 60 ms longer than the fall, so the hammer rests on the ground for a
    // moment. Halfway through, 110 of 160 ms are over, `fallen` is 0.6875 and the hammer hangs
    // 37.5 above its place.
    const fallen = Math.min(1, (progress * (HAMMER.FALL_MS + 60)) / HAMMER.FALL_MS);
    const height = HAMMER.HEIGHT * (1 - fallen);
    // The shadow widens and darkens as the hammer comes down, which shows beforehand where it will
    // land.
    ground.stamp("disc", atX, atY, 40 + 50 * fallen, 0x000000, 0.5 * fallen, 0, 20 + 25 * fallen);
    light.line(atX, atY - height - 130, atX, atY - height - 20, 4, 0xff7a30, 0, 0.8, 0.5 * size);
    stamp(layer, "hammer", atX, atY - height - 0.34 * size, size, 0xffffff, 1, Math.PI / 2);
  });
}

/** Sparks as they fly from hot iron. */
function drawAnvil(
  { drawings, skillVisuals }: SkillSystemCore,
  x: number,
  y: number,
  radius: number,
  isEvolved: boolean,
): void {
  // The sparks, like the turn of the cracks below, are rolled once outside the drawing. Rolled
  // inside, they would jump about in every frame.
  const sparks = Array.from({ length: isEvolved ? 18 : 12 }, () => ({
    angle: anyAngle(),
    reach: radius * between(0.6, 1.25),
    size: between(3, 7),
  }));
  const turned = anyAngle();
  const { light, ground } = drawings.layers;
  drawings.add(x, y, 520, (layer, atX, atY, progress) => {
    const grown = easeOut(progress);
    const fade = 1 - progress;
    stamp(ground, "fissures", atX, atY, 1.7 * radius, 0x33190a, 0.9 * fade, turned);
    // The glow in the cracks fades with the square and so dies sooner than the dark cracks beneath
    // it.
    stamp(light, "fissures", atX, atY, 1.7 * radius, 0xff5a1e, fade ** 2, turned);
    light.stamp("glow", atX, atY, 2 * radius * (0.5 + 0.5 * grown), 0xffa040, fade);
    light.stamp("disc", atX, atY, 0.9 * radius * fade ** 3, 0xffffff, fade);
    layer.ring(atX, atY, 1.1 * radius * grown, 2 + 6 * fade, GOLD, fade);
    for (const { angle, reach, size } of sparks) {
      const [cos, sin] = [Math.cos(angle), Math.sin(angle)];
      const far = reach * grown;
      const drop = 30 * progress ** 2;
      // The tail trails up to 26 behind the tip and shortens as the spark fades. It is held at 0
      // so that it can't stick out on the other side of the centre.
      const near = Math.max(0, far - 26 * fade);
      layer.line(
        atX + near * cos,
        atY + near * sin + drop,
        atX + far * cos,
        atY + far * sin + drop,
        1,
        0xffc060,
        0,
        fade,
        size,
      );
    }
  });
  skillVisuals.emitParticle(x, y, IRON_RED, "earth");
  if (isEvolved) skillVisuals.emitParticle(x, y, GOLD, "fire");
}

/** They circle over whoever was hit on the head. */
function drawStars({ drawings }: SkillSystemCore, target: SkillTarget, lifeMs: number): void {
  if (!isEnemy(target)) return;
  const dazed = remember(target);
  drawings.follow(target, lifeMs, (layer, x, y, progress) => {
    // Asked in every frame, so the stars vanish when the enemy dies before the slowing has run
    // out.
    if (!isStillAlive(dazed)) return;
    for (let i = 0; i < 3; i++) {
      // The turning goes by elapsed time, one radian in 200 ms, so a longer slowing gives more
      // turns and not slower ones. A full circle takes about 1257 ms.
      const angle = (progress * lifeMs) / 200 + (i * 2 * Math.PI) / 3;
      layer.stamp(
        "star",
        x + 11 * Math.cos(angle),
        y - target.size - 8 + 5 * Math.sin(angle),
        9,
        0xffff40,
        0.95,
      );
    }
  });
}
