/*
 * Casts two lasting skills: an array on the ground that hurts and slows at even ticks, and paper
 * puppets that chase and strike. Both run on `linger`: its step moves things and deals damage by
 * the battle's clock, and its draw paints the state that the step has left. The targets come from
 * `Witnesses` built once at the cast, which all puppets of one cast share. `core.boss` is tested
 * separately by the array and left out by the puppets.
 */
import type { Enemy } from "../../../battle/enemies/enemy";
import { isNear, isStillAlive, nearestOf, type RememberedTarget, remember } from "../../../combat/target";
import { easeOut } from "../../../core/easing";
import type { ShapeLayer } from "../../../effects/shape-layer";
import { strike, Witnesses } from "../../hits/strike";
import { stamp } from "../../looks/skill-stamps";
import type { SkillSystemCore } from "../../skill-system-core";
import { linger } from "../lingering";
import { hitOf } from "../public/public-skill-damage";
import {
  type ImmortalCast,
  type ImmortalKit,
  type ImmortalRoutine,
  isDue,
  STEP_MS,
  shake,
} from "./immortal-cast";

const GREEN = 0x32cd32;
const DEEP_GREEN = 0x0f5a24;
const GOLD = 0xffd700;

/**
 * `SLOW_MS` is longer than `TICK_MS`, so the slowing of an enemy that stays inside is renewed
 * before it runs out. Make it shorter than a tick and it would lapse in between.
 */
const ARRAY = { SIGHT: 300, MS: 4000, TICK_MS: 500, SLOW_MS: 600, STUN_MS: 1000 };

/** Lays an array on the middle of the enemies in sight, which hurts and slows whoever stands in it. */
export const castBamenJinsuo: ImmortalRoutine = ({ core, damage: engine }, cast) => {
  const { skill, enemies, damage } = cast;
  const { isEvolved } = skill;
  // The array needs somebody to be laid on; an empty list ends the cast even if `core.boss` is
  // alive.
  if (enemies.length === 0) return false;
  // If no densest point is found within sight, the array is laid at the position of the cast.
  const { x, y } = engine.findDensestPoint(enemies, cast.x, cast.y, ARRAY.SIGHT) ?? cast;
  const { range, hitShare = 1 } = skill.config;
  const radius = range * (isEvolved ? 1.3 : 1);
  const tickDamage = hitShare * damage;
  const witnesses = new Witnesses(enemies);
  linger(core, {
    stepMs: STEP_MS,
    step: (ageMs) => {
      // Tested before the tick, so the last step deals no damage. It closes the array with a ring
      // and, when evolved, stuns those witnesses who are still inside; the boss is spared the
      // stun.
      if (ageMs >= ARRAY.MS) {
        if (isEvolved) for (const enemy of witnesses.near(x, y, radius)) enemy.applyStun(ARRAY.STUN_MS);
        core.drawings.addRing(x, y, radius, 0.2 * radius, isEvolved ? GOLD : GREEN, 300, 4);
        return false;
      }
      if (!isDue(ageMs, ARRAY.TICK_MS)) return true;
      for (const enemy of witnesses.near(x, y, radius)) {
        strike(core, enemy, tickDamage, x, y, 5, "magic");
        enemy.applySlow(isEvolved ? 0.7 : 0.5, ARRAY.SLOW_MS);
      }
      // The boss takes the same damage in the same radius, but isn't slowed.
      const { boss } = core;
      if (boss?.isAlive && isNear(boss, x, y, radius)) strike(core, boss, tickDamage, x, y, 2, "magic");
      return true;
    },
    on: "ground",
    draw: (ground, originX, originY, ageMs) =>
      drawArray(ground, x + originX, y + originY, radius, ageMs, isEvolved),
  });
  return true;
};

function drawArray(
  ground: ShapeLayer,
  x: number,
  y: number,
  radius: number,
  ageMs: number,
  isEvolved: boolean,
): void {
  const grown = easeOut(Math.min(1, ageMs / 350));
  // Reaches 0 just as the array ends, so it doesn't vanish at full strength.
  const fade = Math.min(1, (ARRAY.MS - ageMs) / 350);
  const turned = 0.00125 * ageMs;
  const reach = radius * grown;
  const [color, deep] = isEvolved ? [0xffd95a, 0x6a4a08] : [0x5fe07a, DEEP_GREEN];
  // Each tick runs once through the whole array.
  const beat = 1 - (ageMs % ARRAY.TICK_MS) / ARRAY.TICK_MS;
  ground.stamp("disc", x, y, 2 * reach, deep, 0.45 * fade);
  stamp(ground, "trigrams", x, y, 2 * reach, color, 0.9 * fade, turned);
  // The ring starts at the middle with each tick and fades on its way out: 125 ms after a tick
  // `beat` is 0.75 and the ring is a quarter of the way to the rim.
  ground.ring(x, y, reach * (1 - beat), 2, color, 0.5 * beat * fade);
  // Eight points at 0.56 of the reach, turning against the picture of the trigrams.
  const gates = Array.from({ length: 8 }, (_, i) => {
    const angle = (i * Math.PI) / 4 - turned;
    return [x + 0.56 * reach * Math.cos(angle), y + 0.56 * reach * Math.sin(angle)] as const;
  });
  gates.forEach(([gateX, gateY], i) => {
    // Each point is joined to the third one after it, which makes an eight-pointed star when
    // evolved. The plain array draws only the even ones, 0-3, 2-5, 4-7 and 6-1, so that every
    // point has just one line.
    const [otherX, otherY] = gates[(i + 3) % 8]!;
    if (isEvolved || i % 2 === 0)
      ground.line(gateX, gateY, otherX, otherY, 1.5, color, (0.4 + 0.4 * beat) * fade);
    ground.stamp("pixel", gateX, gateY, isEvolved ? 11 : 9, color, fade, -turned);
    if (isEvolved) ground.stamp("pixel", gateX, gateY, 5, 0xffffff, fade, -turned);
  });
}

/**
 * `SPEED` is the distance covered in one step of `STEP_MS`, not in a second. `LEASH` is greater
 * than `REACH`, so the thread shows before the puppet is near enough to strike.
 */
const PUPPET = {
  PAUSE_MS: 200,
  LIFE_MS: 8000,
  SPEED: 5,
  REACH: 40,
  LEASH: 80,
  REST_MS: 800,
  BLAST: 50,
  TEXTURE: { plain: "enemy_talisman_puppet_own", evolved: "enemy_talisman_puppet_evolved" },
};

/** Paper soldiers that hunt, by themselves, whoever was there when they were made. */
export const castFuzhouGuolei: ImmortalRoutine = (kit, cast) => {
  const { core } = kit;
  const { skill, enemies, x, y } = cast;
  const witnesses = new Witnesses(enemies);
  const count = skill.isEvolved ? 4 : 3;
  for (let i = 0; i < count; i++) {
    // Spreads the puppets evenly about the direction to the right: -0.6, 0 and 0.6 radians for
    // three, -0.9 to 0.9 for four. Each stands 20 farther out than the one before, from 60 on.
    const angle = 0.6 * (i - (count - 1) / 2);
    const away = 60 + 20 * i;
    core.scheduleTimer(i * PUPPET.PAUSE_MS, () => {
      sendPuppet(kit, cast, witnesses, x + away * Math.cos(angle), y + away * Math.sin(angle));
      core.skillVisuals.emitParticle(x, y, GOLD, "holy");
    });
  }
  shake(core, 60, 0.002);
  return true;
};

/** A boss that came as a common enemy first, then whoever is nearest. Never `core.boss`. */
const preyOf = (enemies: readonly Enemy[], x: number, y: number): Enemy | undefined =>
  enemies.find(({ type, isAlive }) => type === "boss" && isAlive) ??
  nearestOf(enemies, x, y, Number.POSITIVE_INFINITY);

function sendPuppet(
  { core, damage: engine }: ImmortalKit,
  { skill, damage }: ImmortalCast,
  witnesses: Witnesses,
  x: number,
  y: number,
): void {
  const { level, isEvolved } = skill;
  // One more second for each level after the first: level 3 lives for 10000 ms.
  const lifeMs = PUPPET.LIFE_MS + 1000 * (level - 1);
  const amount = hitOf(damage, skill.config.hitShare);
  // Shared by the two callbacks and `burstPuppet`: the step changes it, the drawing and the burst
  // only read it.
  const puppet = {
    x,
    y,
    restMs: PUPPET.REST_MS,
    facing: 1,
    /** Whom it is bound to by a thread of gold. */
    prey: undefined as RememberedTarget<Enemy> | undefined,
  };
  linger(core, {
    stepMs: STEP_MS,
    step: (ageMs) => {
      if (ageMs >= lifeMs) {
        if (isEvolved) burstPuppet();
        return false;
      }
      // The rest also runs down while the puppet walks or has no prey. The first blow therefore
      // can't come before 800 ms, but after a long walk it falls as soon as the prey is in reach.
      puppet.restMs -= STEP_MS;
      const prey = preyOf(witnesses.alive, puppet.x, puppet.y);
      // Cleared before the early return, or the thread would keep its old prey when none is left.
      // The puppet then stands still, but lives on to its end.
      puppet.prey = undefined;
      if (!prey) return true;
      const [dx, dy] = [prey.worldX - puppet.x, prey.worldY - puppet.y];
      const distance = Math.hypot(dx, dy);
      // The picture faces left by itself, so prey on the right gives -1, which mirrors it through
      // a negative width.
      puppet.facing = dx < 0 ? 1 : -1;
      puppet.prey = distance < PUPPET.LEASH ? remember(prey) : undefined;
      if (distance > PUPPET.REACH) {
        // Dividing by the distance makes every step equally long: prey at (60, 80) is 100 away and
        // moves the puppet by (3, 4). The distance can't be 0 here, as it is above `REACH`.
        puppet.x += (PUPPET.SPEED * dx) / distance;
        puppet.y += (PUPPET.SPEED * dy) / distance;
      } else if (puppet.restMs <= 0) {
        puppet.restMs = PUPPET.REST_MS;
        engine.applyDamageToTarget(prey, amount, puppet.x, puppet.y, 8, "holy");
        drawSeal(core, prey.worldX, prey.worldY);
      }
      return true;
    },
    draw: (layer, originX, originY, ageMs) => {
      const [atX, atY] = [puppet.x + originX, puppet.y + originY];
      // Frames come between steps, and the prey may have died since the last one, so it is asked
      // for again before its place is read.
      if (puppet.prey && isStillAlive(puppet.prey)) {
        const { worldX, worldY } = puppet.prey.target;
        layer.line(atX, atY, worldX + originX, worldY + originY, 1.5, GOLD, 0.6);
      }
      drawPuppet(core, layer, atX, atY, puppet.facing, ageMs, lifeMs, isEvolved);
    },
  });

  // Hits every witness still alive around the puppet's last place for twice the normal amount, not
  // just its prey.
  function burstPuppet(): void {
    core.drawings.addRing(puppet.x, puppet.y, 20, PUPPET.BLAST, GOLD, 300, 5);
    for (const enemy of witnesses.near(puppet.x, puppet.y, PUPPET.BLAST))
      engine.applyDamageToTarget(enemy, 2 * amount, puppet.x, puppet.y, 15, "holy");
  }
}

function drawPuppet(
  { scene, drawings }: SkillSystemCore,
  layer: ShapeLayer,
  x: number,
  y: number,
  facing: number,
  ageMs: number,
  lifeMs: number,
  isEvolved: boolean,
): void {
  // Comes in over 200 ms and fades through its last second, which warns of the burst of an evolved
  // puppet.
  const fade = Math.min(1, ageMs / 200) * Math.min(1, (lifeMs - ageMs) / 1000);
  const bob = 2 * Math.sin(0.008 * ageMs);
  // Its picture has air around the body.
  const size = 1.5 * (isEvolved ? 50 : 40);
  drawings.layers.light.stamp("glow", x, y, isEvolved ? 96 : 76, GOLD, 0.5 * fade);
  drawings.layers.ground.stamp("disc", x, y + 0.3 * size, 0.5 * size, 0x000000, 0.35 * fade, 0, 0.16 * size);
  const frame = scene.textures.getFrame(PUPPET.TEXTURE[isEvolved ? "evolved" : "plain"]);
  // If the texture has no frame, only the glow and the shadow are drawn.
  if (frame) layer.stampFrame(frame, x, y + bob, facing * size, size, 0xffffff, fade);
}

/** A talisman, slapped on. */
function drawSeal({ drawings }: SkillSystemCore, x: number, y: number): void {
  // The seal stays where the prey stood when it was struck and shrinks from 51 to 34, as if
  // pressed on.
  drawings.add(x, y, 240, (layer, atX, atY, progress) => {
    drawings.layers.light.stamp("glow", atX, atY, 60, GOLD, 1 - progress);
    stamp(
      layer,
      "talisman",
      atX,
      atY,
      34 * (1.5 - 0.5 * easeOut(progress)),
      0xffffff,
      1 - progress ** 3,
      0.2,
    );
  });
}
