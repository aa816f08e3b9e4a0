/*
 * Throws two kinds of fan at the nearest target: darts that end on the first enemy they touch, and
 * blades that cut through. Both aim once, return false when nobody is in range, and otherwise
 * launch their missiles one by one through timers. Each flight gets a touch function, which deals
 * the damage and tells by its result whether to fly on, and a draw function that only paints. Aim,
 * starting place and damage are fixed at the cast, while who is near is asked anew at each step.
 */
import { isNear } from "../../../combat/target";
import { easeOut } from "../../../core/easing";
import { around } from "../../../effects/flicker";
import { strike, Witnesses } from "../../hits/strike";
import { stamp } from "../../looks/skill-stamps";
import type { Cast, CasterKit, CastRoutine } from "../cast";
import { flyStraight } from "../straight-flight";
import { streak } from "../streak";
import { effectOf } from "./area-strike";

/**
 * Darts and blades share this reach; the drawn size, which grows when they are evolved, has no
 * part in it.
 */
const TOUCH = 25;

/** The angles of a fan, counted from its blade number `straight`, which flies along the given angle. */
function fanOf(angle: number, halfSpread: number, count: number, straight: number): number[] {
  // A fan has one gap fewer than it has blades: a half spread of 0.4 and three blades give 0.8 / 2
  // = 0.4. The maximum keeps a single blade from dividing by zero.
  const gap = (2 * halfSpread) / Math.max(1, count - 1);
  // The straight number may lie between two blades, as in an even fan of darts, and then none
  // flies along the angle. Four blades with straight at 2 fly -2, -1, 0 and 1 gaps from it.
  return Array.from({ length: count }, (_, i) => angle + gap * (i - straight));
}

/** Towards the one nearest target in range. */
function aim({ damage: engine }: CasterKit, { skill, enemies, x, y }: Cast): number | undefined {
  const [target] = engine.getNearestEnemies(enemies, x, y, skill.config.range, 1);
  return target && Math.atan2(target.worldY - y, target.worldX - x);
}

/** Darts, one after the other; each breaks on the first enemy. They slip past the boss. */
export const throwDarts: CastRoutine = (kit, cast) => {
  const angle = aim(kit, cast);
  // Compared with undefined, because 0 is a proper angle: that of a target straight to the right.
  if (angle === undefined) return false;
  const { core } = kit;
  const { skill, enemies, x, y, damage } = cast;
  const { config, level, isEvolved } = skill;
  const effect = effectOf(kit, skill);
  const witnesses = new Witnesses(enemies);
  const size = isEvolved ? 58 : 44;
  const isIce = config.element === "ice";
  const [tint, glow] = isIce ? [0xbdeaff, 0x2aa8ff] : [config.visualEffect.color, config.visualEffect.color];
  // Every second level adds a dart: three at levels 1 and 2, four at level 3.
  const count = (config.projectileCount ?? 3) + Math.floor((level - 1) / 2);

  // Half of count - 1 centres the fan on the aim: with a spread of 0.4, three darts leave at -0.4,
  // 0 and 0.4 from it, four at about -0.4, -0.13, 0.13 and 0.4.
  fanOf(angle, config.spread ?? 0.4, count, (count - 1) / 2).forEach((direction, i) => {
    // The third dart leaves 100 ms after the first, yet from the place and with the aim of the
    // cast, wherever the player has gone since.
    core.scheduleTimer(50 * i, () =>
      flyStraight(core, {
        x,
        y,
        angle: direction,
        speed: 15,
        distance: 1.5 * config.range,
        // True lets the dart fly on and false ends it. Only the first of those near is taken, so
        // even in a crowd a dart strikes one.
        touch: (atX, atY) => {
          const [enemy] = witnesses.near(atX, atY, TOUCH);
          if (!enemy) return true;
          strike(core, enemy, damage, x, y, 25, effect);
          for (let k = 0; k < 5; k++)
            core.skillVisuals.emitParticle(atX + around(8), atY + around(8), tint, isIce ? "ice" : "default");
          if (isEvolved && isIce) drawFrostFlower(kit, enemy.worldX, enemy.worldY);
          return false;
        },
        draw: ({ above, light }, atX, atY, flown, fade) => {
          // The streak is never longer than the way flown, or it would stick out behind the
          // starting point at launch.
          streak(light, atX, atY, direction, Math.min(2 * size, flown), 0.35 * size, glow, 0.85 * fade);
          light.stamp("glow", atX, atY, 1.2 * size, glow, 0.6 * fade);
          stamp(
            above,
            isIce ? "icicle" : "thorn",
            atX,
            atY,
            size,
            isEvolved ? 0xe6f8ff : tint,
            fade,
            direction,
            0.8 * size,
          );
        },
      }),
    );
  });
  // The cast counts as soon as the darts are on their way, even if all of them miss.
  return true;
};

/** Ice that blooms on whoever is hit. */
function drawFrostFlower({ core: { drawings } }: CasterKit, x: number, y: number): void {
  const { light } = drawings.layers;
  const turned = around(0.5);
  drawings.add(x, y, 420, (_, atX, atY, progress) => {
    const grown = easeOut(progress);
    // Squaring keeps the flower bright for longer: at half time 0.75 is left instead of 0.5.
    const fade = 1 - progress ** 2;
    light.stamp("glow", atX, atY, 90 * grown, 0x2aa8ff, 0.6 * fade);
    stamp(light, "snowflake", atX, atY, 84 * grown, 0xbfeaff, fade, turned + 0.4 * grown);
  });
}

/** Sabres that cut through everything, the boss included, each of them once. */
export const throwBladeStorm: CastRoutine = (kit, cast) => {
  const angle = aim(kit, cast);
  if (angle === undefined) return false;
  const { core } = kit;
  const { skill, enemies, x, y, damage } = cast;
  const { config, level, isEvolved } = skill;
  const effect = effectOf(kit, skill);
  const witnesses = new Witnesses(enemies);
  const base = config.projectileCount ?? 3;
  // Evolution doubles the base but not what the levels add: with a base of 3, level 2 throws four
  // blades, or seven when evolved.
  const count = (isEvolved ? 2 * base : base) + level - 1;
  // Evolved, the half spread is 144 degrees, so the fan reaches nearly all round, and the level no
  // longer widens it.
  const halfSpread = isEvolved ? 0.8 * Math.PI : (config.spread ?? 0.5) + 0.05 * (level - 1);
  // One always flies straight: an even fan this wide would pass its target on both sides.
  fanOf(angle, halfSpread, count, Math.floor(count / 2)).forEach((direction, i) => {
    core.scheduleTimer((isEvolved ? 20 : 30) * i, () => {
      // One set for each blade: several blades may hit the same target, but none hits it twice. It
      // lives outside touch, which runs at every step and would otherwise strike again each time.
      const struck = new Set<string>();
      let steps = 0;
      flyStraight(core, {
        x,
        y,
        angle: direction,
        speed: 12,
        distance: 1.5 * config.range,
        touch: (atX, atY) => {
          // The boss is read from the core at each step, since it may have died while the blade
          // was in the air.
          const { boss } = core;
          if (boss?.isAlive && !struck.has(boss.id) && isNear(boss, atX, atY, TOUCH)) {
            struck.add(boss.id);
            strike(core, boss, damage, atX, atY, 0, effect);
          }
          for (const enemy of witnesses.near(atX, atY, TOUCH)) {
            if (struck.has(enemy.id)) continue;
            struck.add(enemy.id);
            strike(core, enemy, damage, atX, atY, 30, effect);
          }
          // The steps count only from the first hit, because the condition stops before the
          // increment until then; after that every third step gives a spark.
          if (isEvolved && struck.size > 0 && ++steps % 3 === 0) drawSpark(kit, atX, atY);
          return true;
        },
        draw: ({ above, light }, atX, atY, flown, fade) => {
          const size = isEvolved ? 62 : 52;
          const glow = isEvolved ? 0x4488ff : 0x9fb4d6;
          const tail = Math.min(isEvolved ? 110 : 80, flown);
          // An offset of 4 at right angles to the flight, so that the two thin streaks run side by
          // side, 8 apart.
          const [sideX, sideY] = [-4 * Math.sin(direction), 4 * Math.cos(direction)];
          streak(above, atX + sideX, atY + sideY, direction, tail, 2.5, 0xffffff, 0.6 * fade);
          streak(above, atX - sideX, atY - sideY, direction, tail, 2.5, 0xffffff, 0.6 * fade);
          light.stamp("glow", atX, atY, 1.3 * size, glow, 0.6 * fade, direction, 0.6 * size);
          stamp(above, "saber", atX, atY, size, isEvolved ? 0xd6e8ff : 0xffffff, fade, direction);
        },
      });
    });
  });
  // Outside the timers, so this comes once with the cast and not with each blade.
  if (isEvolved) {
    drawBurst(kit, x, y);
    core.scene.shakeView(100, 0.004);
  }
  return true;
};

/** Once it has tasted somebody, a blade throws sparks all its way. */
function drawSpark({ core: { drawings } }: CasterKit, x: number, y: number): void {
  const { light } = drawings.layers;
  drawings.add(x, y, 150, (_, atX, atY, progress) => {
    const size = 30 * (1 + 0.5 * progress);
    light.stamp("glow", atX, atY, size, 0x88bbff, 0.6 * (1 - progress));
    light.stamp("ring", atX, atY, 1.2 * size, 0xffffff, 0.4 * (1 - progress));
  });
}

/**
 * The ring grows from 10 to 90 while its line thins from 5 to 1.
 */
function drawBurst({ core: { drawings } }: CasterKit, x: number, y: number): void {
  const { light } = drawings.layers;
  drawings.add(x, y, 300, (_, atX, atY, progress) => {
    const fade = 1 - progress;
    light.ring(atX, atY, 10 + 80 * progress, 4 * fade + 1, 0xdde9ff, 0.7 * fade);
    stamp(light, "swirl", atX, atY, 40 + 150 * progress, 0x6fa0ff, 0.6 * fade, 2 * progress);
  });
}
