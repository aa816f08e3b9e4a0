/*
 * Three fire skills: a bolt that bursts or, evolved, a burning circle; a straight lance; and a
 * fire over the whole field. The routines choose the victims and deal the damage, at once or on
 * core's timers, while the draw functions below only show it and decide nothing. The two sides are
 * tied together by shared durations and radii, so a time changed on one side has to be changed on
 * the other. Delayed blows check who is alive at the moment they land.
 */
import { isNear, isStillAlive, nearestOf, type RememberedTarget, remember } from "../../../combat/target";
import { easeOut } from "../../../core/easing";
import { anyAngle, around, between } from "../../../effects/flicker";
import type { ShapeLayer } from "../../../effects/shape-layer";
import { strike, Witnesses } from "../../hits/strike";
import { wholeDamage } from "../../hits/whole-damage";
import { stamp } from "../../looks/skill-stamps";
import type { SkillSystemCore } from "../../skill-system-core";
import type { SkillTarget } from "../../skill-types";
import { flashField } from "../flash-field";
import {
  aim,
  distanceToLineSegment,
  hitEffectOf,
  type ImmortalCast,
  type ImmortalKit,
  type ImmortalRoutine,
  isDetailed,
  shake,
} from "./immortal-cast";

/** The colours of his flames: an orange rim, pale blue at the heart, and red where they fade. */
const EMBER = 0xff5722;
const HEART = 0xbfe4ff;
const DEEP = 0xd81b2a;
const GOLD = 0xffd700;

/**
 * SPEED is distance per second. SHORTEST_MS keeps a flight visible at close quarters: 30 away
 * would take 40 ms and is stretched to 60.
 */
const BOLT = { CHARGE_MS: 150, SPEED: 750, SHORTEST_MS: 60, BLAST: 50 };

/** A single flame is lit, sent, and bursts. Evolved, the ground itself burns. */
export const castSamadhiFire: ImmortalRoutine = (kit, cast) => {
  const { core, damage: engine } = kit;
  const { skill, enemies, x, y, damage } = cast;
  const { range } = skill.config;
  const [target] = engine.getNearestEnemies(enemies, x, y, range, 1);
  if (!target) return false;
  // Branches off only after the search above, so the evolved form too needs somebody in range and
  // otherwise stays ready.
  if (skill.isEvolved) return burnGround(kit, cast);
  const effect = hitEffectOf(kit, cast);
  const prey: RememberedTarget<SkillTarget> = remember(target);
  // The place where the target stands at the cast. The bolt flies to a place and doesn't follow
  // anybody: a target that lives but walks on can escape the blast.
  let [toX, toY] = [target.worldX, target.worldY];

  drawLamp(core);
  core.scheduleTimer(BOLT.CHARGE_MS, () => {
    if (!isStillAlive(prey)) {
      // Searched around the place of the cast, among those on the field now. When nobody is found,
      // the old place stands and the bolt bursts there all the same.
      const next = nearestOf(core.enemies, x, y, range);
      if (next) [toX, toY] = [next.worldX, next.worldY];
    }
    const flightMs = Math.max(BOLT.SHORTEST_MS, (1000 * Math.hypot(toX - x, toY - y)) / BOLT.SPEED);
    drawBolt(core, x, y, toX, toY, flightMs);
    // Uses the same flightMs as the drawing, so that the burst comes when the drawn head arrives.
    core.scheduleTimer(flightMs, () => {
      const { boss } = core;
      // Chosen by where they are at the burst, not by who was aimed at, so anyone who has come
      // within BLAST by then is struck. The boss is kept apart from core.enemies and has to be
      // added by hand.
      const struck: SkillTarget[] = core.enemies.filter(
        (enemy) => enemy.isAlive && isNear(enemy, toX, toY, BOLT.BLAST),
      );
      if (boss?.isAlive && isNear(boss, toX, toY, BOLT.BLAST)) struck.push(boss);
      for (const victim of struck) engine.applyDamageToTarget(victim, damage, toX, toY, 35, effect);
      drawVerdict(core, toX, toY, BOLT.BLAST);
    });
  });
  shake(core, 60, 0.0015);
  return true;
};

/**
 * Each tick deals SHARE of the cast's damage, rounded down, within RADIUS times the range. With a
 * damage of 48 a tick deals 14, so whoever stays inside through all five takes 48 + 70 = 118.
 */
const GROUND = { TICK_MS: 1000, TICKS: 5, SHARE: 0.3, RADIUS: 0.8 };

function burnGround(kit: ImmortalKit, cast: ImmortalCast): boolean {
  const { core, damage: engine } = kit;
  const { skill, enemies, x, y, damage } = cast;
  const { range } = skill.config;
  const effect = hitEffectOf(kit, cast);
  // The first blow falls at once and over the full range; the ticks that follow reach less far.
  for (const target of engine.getEnemiesInRange(enemies, x, y, range))
    engine.applyDamageToTarget(target, damage, x, y, 35, effect);
  const witnesses = new Witnesses(enemies);
  const radius = GROUND.RADIUS * range;
  for (let tick = 1; tick <= GROUND.TICKS; tick++)
    core.scheduleTimer(tick * GROUND.TICK_MS, () => {
      // Who is alive and who stands inside is asked anew at each tick, so leaving the circle ends
      // the burning. The knockback is 0, or the fire would push its own victims out.
      for (const target of engine.getEnemiesInRange(witnesses.alive, x, y, radius))
        engine.applyDamageToTarget(target, Math.floor(GROUND.SHARE * damage), x, y, 0, effect);
    });
  drawVerdict(core, x, y, 1.2 * range);
  drawPillar(core, x, y);
  drawBurningGround(core, x, y, radius, GROUND.TICKS * GROUND.TICK_MS);
  shake(core, 100, 0.005);
  return true;
}

/**
 * Both widths are distances from the middle line to one side, so the lance covers twice as much
 * across.
 */
const LANCE = { WIDTH: 40, BOSS_WIDTH: 60, FADE_MS: 150 };

/** A lance of flame, as straight as a ruler's line. */
export const castLieyanChongji: ImmortalRoutine = (kit, cast) => {
  const { core } = kit;
  const { skill, enemies, x, y, damage } = cast;
  const { range } = skill.config;
  // With nobody in reach the lance goes to the right, at angle 0, and still counts as cast.
  const angle = aim(kit, cast, range + 50) ?? 0;
  const [toX, toY] = [x + range * Math.cos(angle), y + range * Math.sin(angle)];
  // Measured to the nearest point of the segment, so the ends are round: somebody a little behind
  // the player or past the tip can be struck as well. An enemy 39 aside is hit, one 40 aside no
  // longer.
  const isHit = ({ worldX, worldY }: SkillTarget, width: number) =>
    distanceToLineSegment(worldX, worldY, x, y, toX, toY) < width;
  for (const enemy of enemies)
    if (enemy.isAlive && isHit(enemy, LANCE.WIDTH)) strike(core, enemy, damage, x, y, 30, "fire");
  const { boss } = core;
  if (boss?.isAlive && isHit(boss, LANCE.BOSS_WIDTH)) strike(core, boss, damage, x, y, 15, "fire");
  drawLance(core, x, y, angle, range, skill.isEvolved);
  shake(core, skill.isEvolved ? 120 : 80, skill.isEvolved ? 0.005 : 0.003);
  return true;
};

const SKYFIRE = { DELAY_MS: 150, BATCH: 15, PAUSE_MS: 30, NEAR: 200 };

/** Less than a third of it is left for whoever stands far away. */
const heatAt = ({ worldX, worldY }: SkillTarget, x: number, y: number): number => {
  // Full heat up to NEAR, then falling evenly until twice NEAR. At 250 away, beyond is 50, a
  // quarter of the way, which leaves 1 - 0.7 * 0.25 = 0.825; from 400 on it stays at 0.3.
  const beyond = Math.hypot(worldX - x, worldY - y) - SKYFIRE.NEAR;
  return 1 - 0.7 * Math.max(0, Math.min(1, beyond / SKYFIRE.NEAR));
};

/** Burns everybody on the field, group after group; those far away less. */
export const castFentian: ImmortalRoutine = ({ core }, { enemies, x, y, damage }) => {
  const victims = enemies.filter((enemy) => enemy.isAlive).map(remember);
  // The distance is measured when the blow falls, not at the cast, so whoever runs away in the
  // meantime burns less.
  const burn = (target: SkillTarget, knockback: number) =>
    strike(core, target, wholeDamage(damage * heatAt(target, x, y)), x, y, knockback, "fire");
  core.scheduleTimer(SKYFIRE.DELAY_MS, () => {
    // Read when the timer fires: it strikes whoever is the boss by then.
    if (core.boss?.isAlive) burn(core.boss, 20);
  });
  // Spreads the blows over time instead of dealing them all in one moment. Forty victims make
  // three groups, at 150, 180 and 210 ms, the last with ten. With no victims the loop schedules
  // nothing, and the cast still counts.
  for (let from = 0; from < victims.length; from += SKYFIRE.BATCH)
    core.scheduleTimer(SKYFIRE.DELAY_MS + (from / SKYFIRE.BATCH) * SKYFIRE.PAUSE_MS, () => {
      for (const victim of victims.slice(from, from + SKYFIRE.BATCH))
        if (isStillAlive(victim)) burn(victim.target, 30);
    });
  flashField(core, 0xff4500, 300, 0.5);
  drawSkyfire(core, x, y);
  shake(core, 300, 0.01);
  return true;
};

/** Red rim, and the cold heart in it. It stands, unless it flies somewhere. */
function drawFlame(
  { above, light }: SkillSystemCore["drawings"]["layers"],
  x: number,
  y: number,
  size: number,
  alpha: number,
  rotation = Math.PI / 2,
): void {
  // The heart is moved by 0.12 of the size along the flame's direction: downwards for one that
  // stands, towards the front for one that flies.
  const [cos, sin] = [Math.cos(rotation), Math.sin(rotation)];
  light.stamp("glow", x, y, 2 * size, EMBER, 0.7 * alpha);
  stamp(above, "flame", x, y, size, 0xffffff, alpha, rotation);
  light.stamp(
    "stroke",
    x + 0.12 * size * cos,
    y + 0.12 * size * sin,
    0.66 * size,
    HEART,
    alpha,
    rotation,
    0.3 * size,
  );
}

/** The flame is lit in the hand. */
function drawLamp({ drawings, player }: SkillSystemCore): void {
  // Follows the player, so the lamp stays in his hand if he walks during the charge; the bolt
  // itself starts from the place of the cast.
  drawings.follow(player, BOLT.CHARGE_MS, (layer, x, y, progress) => {
    drawFlame(drawings.layers, x, y - 26, 12 + 18 * progress, 1);
    layer.ring(x, y - 26, 26 * (1 - progress) + 6, 1.5, HEART, progress);
  });
}

function drawBolt(
  { drawings }: SkillSystemCore,
  x: number,
  y: number,
  toX: number,
  toY: number,
  lifeMs: number,
): void {
  const angle = Math.atan2(toY - y, toX - x);
  const { layers } = drawings;
  drawings.add(x, y, lifeMs, (_, atX, atY, progress) => {
    // Starts slowly and gathers speed: at half the time it has covered about 0.41 of the way. It
    // still reaches 1 exactly at the end, when the damage falls.
    const way = progress ** 1.3;
    const [headX, headY] = [atX + (toX - x) * way, atY + (toY - y) * way];
    // No longer than the way already flown, so the tail never reaches back behind the starting
    // point.
    const tail = Math.min(80, Math.hypot(toX - x, toY - y) * way);
    const [tailX, tailY] = [headX - tail * Math.cos(angle), headY - tail * Math.sin(angle)];
    layers.light.line(tailX, tailY, headX, headY, 2, DEEP, 0, 0.9, 22);
    layers.light.line(tailX, tailY, headX, headY, 1, HEART, 0, 1, 6);
    drawFlame(layers, headX, headY, 34, 1, angle);
  });
}

/** No cloud, no smoke: rings as drawn with a compass, and flames at even distances. */
function drawVerdict(
  { drawings, skillVisuals }: SkillSystemCore,
  x: number,
  y: number,
  radius: number,
): void {
  const { layers } = drawings;
  // The blast of 50 gets eight flames, 45 degrees apart; wider circles get twelve.
  const tongues = radius > 60 ? 12 : 8;
  drawings.add(x, y, 360, (layer, atX, atY, progress) => {
    const grown = easeOut(progress);
    const fade = 1 - progress;
    layers.ground.stamp("glow", atX, atY, 2.6 * radius, 0xff7a20, 0.6 * fade);
    layers.light.stamp("disc", atX, atY, 1.3 * radius * fade ** 2, HEART, fade);
    layer.ring(atX, atY, radius * grown, 2 + 5 * fade, EMBER, fade);
    layer.ring(atX, atY, 0.7 * radius * grown, 2, HEART, fade);
    for (let i = 0; i < tongues; i++) {
      const angle = (i * 2 * Math.PI) / tongues;
      const away = 0.85 * radius * grown;
      const size = Math.min(46, 0.6 * radius) * fade;
      drawFlame(
        layers,
        atX + away * Math.cos(angle),
        atY + away * Math.sin(angle),
        size,
        Math.min(1, 2 * fade),
        angle,
      );
    }
  });
  for (let i = 0; i < (isDetailed() ? 10 : 5); i++)
    skillVisuals.emitParticle(x + around(0.3 * radius), y + around(0.3 * radius), EMBER, "fire");
}

/** Fire shoots up behind the hero, as straight as all he does. */
function drawPillar({ drawings }: SkillSystemCore, x: number, y: number): void {
  const { light } = drawings.layers;
  drawings.add(x, y, 300, (_, atX, atY, progress) => {
    const fade = 1 - progress ** 2;
    // Full height after a third of the time; for the rest it stands and fades.
    const top = atY - 60 * Math.min(1, 3 * progress);
    light.line(atX, atY, atX, top, 26, 0xffab40, 0.9 * fade, 0.2 * fade, 10);
    light.line(atX, atY, atX, top, 9, 0xffffff, fade, 0, 3);
    for (let i = 0; progress < 0.6 && i < 5; i++)
      light.stamp("spark", atX + 9 * Math.sin(7 * i + 20 * progress), top - 6 * i, 12, 0xffd080, fade);
  });
}

/**
 * The lamps are laid out once, before the drawing starts, because a phase or size rolled anew in
 * each frame would make them jitter. Eleven steps make a full turn; from the twelfth on the angles
 * repeat, but even and odd have swapped, so a lamp lands on the other ring and not on top of an
 * earlier one.
 */
function drawBurningGround(
  { drawings }: SkillSystemCore,
  x: number,
  y: number,
  radius: number,
  lifeMs: number,
): void {
  // Lamps in two rings, each with a breath of its own.
  const lamps = Array.from({ length: isDetailed() ? 16 : 8 }, (_, i) => ({
    angle: (i * Math.PI) / 5.5,
    away: radius * (i % 2 === 0 ? 0.86 : 0.5),
    phase: anyAngle(),
    size: between(20, 30),
  }));
  drawings.add(
    x,
    y,
    lifeMs,
    (ground, atX, atY, progress) => {
      const ageMs = progress * lifeMs;
      // Fades in over 250 ms and out over the last 600. With a life of 5000 it is at full strength
      // from 250 to 4400.
      const fade = Math.min(1, ageMs / 250) * Math.min(1, (lifeMs - ageMs) / 600);
      ground.stamp("disc", atX, atY, 2 * radius, 0x8b0000, 0.4 * fade);
      ground.ring(atX, atY, radius, 2.5, EMBER, 0.8 * fade);
      ground.ring(atX, atY, 0.68 * radius, 1.5, HEART, 0.45 * fade);
      for (const { angle, away, phase, size } of lamps) {
        // Swells and shrinks by 16 percent about every 785 ms, each lamp at its own moment because
        // of its phase.
        const breath = 1 + 0.16 * Math.sin(0.008 * ageMs + phase);
        drawFlameOn(
          ground,
          atX + away * Math.cos(angle),
          atY + away * Math.sin(angle),
          size * breath * fade,
          fade,
        );
      }
    },
    "ground",
  );
}

/** The same flame for the ground's layer, which doesn't add up light. */
function drawFlameOn(layer: ShapeLayer, x: number, y: number, size: number, alpha: number): void {
  stamp(layer, "flame", x, y, size, 0xffffff, alpha, Math.PI / 2);
  layer.stamp("stroke", x, y + 0.1 * size, 0.6 * size, HEART, 0.9 * alpha, Math.PI / 2, 0.26 * size);
}

function drawLance(
  { drawings }: SkillSystemCore,
  x: number,
  y: number,
  angle: number,
  range: number,
  isEvolved: boolean,
): void {
  const [cos, sin] = [Math.cos(angle), Math.sin(angle)];
  const length = isEvolved ? 1.3 * range : range;
  const width = isEvolved ? 60 : 40;
  const growMs = isEvolved ? 160 : 200;
  const lifeMs = growMs + LANCE.FADE_MS;
  const { layers } = drawings;
  drawings.add(x, y, lifeMs, (layer, atX, atY, progress) => {
    // Runs past 1 once the lance is fully out: 350 / 200 = 1.75 at the end of the plain form. The
    // head is capped for that reason, and the sparks stop at 1.
    const grown = (progress * lifeMs) / growMs;
    const head = length * easeOut(Math.min(1, grown));
    // Stays at 1 until the last FADE_MS. Since lifeMs is growMs plus FADE_MS, the fading begins
    // just when the growth ends.
    const fade = Math.min(1, ((1 - progress) * lifeMs) / LANCE.FADE_MS);
    const [headX, headY] = [atX + head * cos, atY + head * sin];
    const shaft = (share: number, color: number) =>
      layer.line(atX, atY, headX, headY, share * width * fade, color, fade);
    // The broad shaft comes first and the narrower one lies over it, leaving a rim: 40 and 32 wide
    // in the plain form, 60 and 18 in the evolved one.
    shaft(1, isEvolved ? 0xff6600 : GOLD);
    shaft(isEvolved ? 0.3 : 0.8, isEvolved ? 0xffffff : 0xff4500);
    // Sparks fly off it while it grows.
    for (let i = 0; grown < 1 && i < 7; i++) {
      // The remainder keeps each spark between the hand and the head: it moves outwards and starts
      // again at the hand.
      const far = head * ((0.37 * i + 2 * progress) % 1);
      const aside = (i % 2 === 0 ? 1 : -1) * (0.4 * width + 40 * progress);
      const [sparkX, sparkY] = [atX + far * cos - aside * sin, atY + far * sin + aside * cos];
      layers.light.stamp("spark", sparkX, sparkY, 15, 0xffff66, 1);
    }
    // Rings along the shaft, at even distances.
    for (let i = 1; i <= 4; i++) {
      const far = (length * i) / 5;
      // A ring appears only once the head has passed its place.
      if (far < head)
        layer.stampAlong(
          "ring",
          atX + far * cos,
          atY + far * sin,
          cos,
          sin,
          0.35 * width,
          1.25 * width,
          0xffb060,
          fade,
        );
    }
    drawFlame(layers, headX, headY, 1.35 * width * fade, fade, angle);
  });
  if (!isEvolved) return;
  drawings.add(
    x,
    y,
    2000,
    (ground, atX, atY, progress) => {
      const [endX, endY] = [atX + range * cos, atY + range * sin];
      ground.line(atX, atY, endX, endY, 0.6 * width, 0x331100, 0.8 * (1 - progress));
      // The glow dies much sooner than the scorched track below it: halfway through it is down to
      // 0.1, the track to 0.4.
      ground.line(atX, atY, endX, endY, 3, EMBER, 0.8 * (1 - progress) ** 3);
    },
    "ground",
  );
}

function drawSkyfire({ drawings }: SkillSystemCore, x: number, y: number): void {
  const { layers } = drawings;
  drawings.add(x, y, 900, (layer, atX, atY, progress) => {
    const fade = 1 - progress;
    for (let wave = 0; wave < 3; wave++) {
      // Each wave lives 600 of the 900 ms and starts 120 after the one before: at 0, 120 and 240.
      // The last is over at 840.
      const age = Math.min(1, Math.max(0, 1.5 * progress - 0.2 * wave));
      // Not begun yet, or already over.
      if (age === 0 || age === 1) continue;
      const radius = 40 + 470 * easeOut(age);
      layer.ring(atX, atY, radius, 3 + 10 * (1 - age), wave === 1 ? HEART : EMBER, 0.9 * (1 - age));
      const tongues = 18;
      for (let i = 0; i < tongues; i++) {
        // Half a step further for each wave, so the flames of the middle one stand in the gaps of
        // its neighbours.
        const angle = ((i + 0.5 * wave) * 2 * Math.PI) / tongues;
        drawFlame(
          layers,
          atX + radius * Math.cos(angle),
          atY + radius * Math.sin(angle),
          Math.min(54, 0.4 * radius) * (1 - age),
          1 - age,
          angle,
        );
      }
    }
    layers.light.stamp("glow", atX, atY, 480 * easeOut(progress), 0xffd700, 0.8 * fade);
    layers.light.stamp("disc", atX, atY, 120 * fade ** 2, HEART, fade);
  });
}
