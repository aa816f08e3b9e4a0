/*
 * Launches a row of parallel sword waves after a short charge. The cast fixes direction, spacing,
 * width and damage once; a timer for each wave then starts its flight, and the flight's touch
 * callback tests the targets against an oblong that lies across the path. Each wave remembers whom
 * it has cut, while all of them share the same witnesses. The charge, the marks and the closing
 * burst are only drawn and have no say in who is hit.
 */
import { anyAngle } from "../../../effects/flicker";
import { strike, Witnesses } from "../../hits/strike";
import { wholeDamage } from "../../hits/whole-damage";
import { stamp } from "../../looks/skill-stamps";
import type { SkillSystemCore } from "../../skill-system-core";
import type { SkillTarget } from "../../skill-types";
import { flyStraight } from "../straight-flight";
import { aim, type ImmortalRoutine, STEP_MS, shake } from "./immortal-cast";

/**
 * The charge glow lasts exactly as long as the first wave waits, so the light has gathered when
 * the wave leaves.
 */
const CHARGE_MS = 150;
const PAUSE_MS = 20;
const FLIGHT_MS = 300;
/** Half of a wave's thickness. */
const THICKNESS = 22.5;
const PALE = 0xb0e0e6;

/**
 * The plain damage is passed on as it comes. Only the evolved one is multiplied, and so goes
 * through wholeDamage.
 */
export const waveDamage = (damage: number, { isEvolved }: { isEvolved: boolean }): number =>
  isEvolved ? wholeDamage(1.2 * damage) : damage;

/** Waves of sword light side by side, one for each level; the more there are, the narrower each is. */
export const castPokongJianqi: ImmortalRoutine = (kit, cast) => {
  const { core } = kit;
  const { skill, enemies, x, y, damage } = cast;
  const { config, level, isEvolved } = skill;
  const length = config.range + 30 * (level - 1);
  // With nobody to aim at, the waves fly along the positive x axis.
  const angle = aim(kit, cast, length + 100) ?? 0;
  const [cos, sin] = [Math.cos(angle), Math.sin(angle)];
  // Spacing shrinks with the root of the level: 90 at level 1, 45 at level 4. From level 7 on the
  // lower limit holds it at 36.
  const spacing = 1.2 * Math.max(30, 75 / Math.sqrt(level));
  // Takes out the 1.2 again, so plain waves leave a gap of a fifth of their width. Evolved ones
  // are 1.4 times as wide and overlap.
  const width = (spacing / 1.2) * (isEvolved ? 1.4 : 1);
  const distance = isEvolved ? 1.3 * length : length;
  const amount = waveDamage(damage, skill);
  const witnesses = new Witnesses(enemies);
  const { light } = core.drawings.layers;
  const motes = 6 + 2 * level;
  core.drawings.follow(core.player, CHARGE_MS, (_, atX, atY, progress) => {
    const [tipX, tipY] = [atX + 30 * cos, atY + 30 * sin];
    light.stamp("glow", tipX, tipY, 60 * progress, PALE, progress);
    for (let i = 0; i < motes; i++) {
      // The motes turn by 4 radians while they close in from 46 to the tip, where they arrive as
      // the charge ends.
      const turned = (i * 2 * Math.PI) / motes + 4 * progress;
      const away = 46 * (1 - progress);
      light.stamp("spark", tipX + away * Math.cos(turned), tipY + away * Math.sin(turned), 14, PALE, 0.9);
    }
  });

  for (let i = 0; i < level; i++) {
    // Centres the row on the caster: three waves start at -spacing, 0 and +spacing, a single one
    // at 0.
    const aside = (i - (level - 1) / 2) * spacing;
    // Steps sideways, at right angles to the flight. At angle 0 only y changes.
    const [fromX, fromY] = [x - aside * sin, y + aside * cos];
    // Kept per wave, so a target within reach of two neighbouring waves can be cut by both.
    const struck = new Set<string>();
    const cut = (target: SkillTarget, atX: number, atY: number, reach: number, knockback: number) => {
      const [dx, dy] = [target.worldX - atX, target.worldY - atY];
      // Turns the offset into the wave's own axes. The first term is the distance along the
      // flight, the second the distance to the side. At angle 0 they are simply dx and dy, so a
      // target 20 ahead and 30 aside is touched if the reach is 30 or more.
      const isTouched = Math.abs(dx * cos + dy * sin) <= THICKNESS && Math.abs(dy * cos - dx * sin) <= reach;
      if (!isTouched || struck.has(target.id)) return;
      struck.add(target.id);
      strike(core, target, amount, fromX, fromY, knockback, "sword");
      drawMark(core, target.worldX, target.worldY);
    };
    // The waves leave one by one: at level 3 after 150, 170 and 190 ms.
    core.scheduleTimer(CHARGE_MS + i * PAUSE_MS, () => {
      shake(core, 100, 0.002);
      flyStraight(core, {
        x: fromX,
        y: fromY,
        angle,
        speed: (length * STEP_MS) / FLIGHT_MS,
        distance,
        touch: (atX, atY, isOver) => {
          // Goes through all living witnesses and not those near a point, because cut tests an
          // oblong and not a circle. The reach goes 20 beyond half the width, and 30 for the boss.
          for (const enemy of witnesses.alive) cut(enemy, atX, atY, width / 2 + 20, 10);
          if (core.boss?.isAlive) cut(core.boss, atX, atY, width / 2 + 30, 8);
          if (isOver) drawEnd(core, atX, atY);
          return true;
        },
        draw: ({ above, light }, atX, atY) => {
          // Three afterimages trail 66, 44 and 22 behind the wave, the farthest first and
          // faintest.
          for (let lag = 3; lag > 0; lag--)
            stamp(
              light,
              "slash",
              atX - 22 * lag * cos,
              atY - 22 * lag * sin,
              1.3 * width,
              PALE,
              0.5 / lag,
              angle,
            );
          stamp(above, "crescent", atX, atY, 1.3 * width, isEvolved ? 0xffe9a0 : PALE, 1, angle);
        },
      });
    });
  }
  return true;
};

/** A line down through whoever was cut. */
function drawMark({ drawings }: SkillSystemCore, x: number, y: number): void {
  // A stroke 50 long, centred on the place of the cut. It stays there for 200 ms even if the
  // target moves on.
  drawings.add(x, y, 200, (layer, atX, atY, progress) =>
    layer.line(atX, atY - 25, atX, atY + 25, 3, PALE, 1 - progress),
  );
}

/** A wave that has run its way bursts into motes. */
function drawEnd({ drawings }: SkillSystemCore, x: number, y: number): void {
  // Chosen once, outside the callback. A new angle in each frame would make the motes jump about
  // instead of flying straight.
  const turned = anyAngle();
  const { light } = drawings.layers;
  drawings.add(x, y, 300, (_, atX, atY, progress) => {
    for (let i = 0; i < 6; i++) {
      // Each mote flies 4 farther than the one before, from 30 to 50, so the burst is not a
      // perfect circle.
      const away = (30 + 4 * i) * progress;
      const angle = turned + (i * Math.PI) / 3;
      light.stamp(
        "spark",
        atX + away * Math.cos(angle),
        atY + away * Math.sin(angle),
        16,
        PALE,
        1 - progress,
      );
    }
  });
}
