/*
 * Casts three skills: timed cuts in a sector, a shade that hits along a line, and a whirl of
 * blades around the player. The first two work out a direction, hit enemies through the damage
 * engine and then start their drawings; the whirl leaves its hits to `strikeAround` and adds only
 * the picture. Later cuts and the end of the dash run on core's timers and keep the place and
 * angle of the moment of casting. A routine that returns false has drawn nothing.
 */
import { easeOut } from "../../../core/easing";
import { wholeDamage } from "../../hits/whole-damage";
import { stamp } from "../../looks/skill-stamps";
import type { SkillSystemCore } from "../../skill-system-core";
import { strikeAround } from "../strike-around";
import {
  aim,
  DEGREE,
  distanceToLineSegment,
  hitEffectOf,
  type ImmortalRoutine,
  isDetailed,
  isInSector,
  shake,
} from "./immortal-cast";

const SKY = 0x87ceeb;
const PALE = 0xe0f0ff;

/** Each cut is heavier than the last; together the first three deal the whole damage. The evolved skill has four. */
const CUTS = [
  { share: 8 / 38, turn: -10 },
  { share: 12 / 38, turn: 0 },
  { share: 18 / 38, turn: 10 },
  { share: 27 / 38, turn: 0 },
] as const;
const CUT_PAUSE_MS = 200;
/**
 * Measured to either side, so one cut covers 90 degrees. With turns of -10, 0 and 10 the first
 * three together sweep from -55 to +55 degrees about the aim.
 */
const CUT_HALF_ANGLE = 45 * DEGREE;

/**
 * With a damage of 38 the cuts are worth 8, 12, 18 and, evolved, 27, which makes 65 in all. Each
 * cut is made whole by itself. The index must lie within `CUTS`, since a missing entry would throw
 * here.
 */
export const cutDamage = (damage: number, index: number): number => wholeDamage(damage * CUTS[index]!.share);

/** Cuts that fan out towards the nearest. They pass the boss by. */
export const castWangjiSlash: ImmortalRoutine = (kit, cast) => {
  const { core, damage: engine } = kit;
  const { skill, x, y, damage } = cast;
  const { range } = skill.config;
  const direction = aim(kit, cast, range);
  // Without a direction the cast ends before any cut is made or scheduled.
  if (direction === undefined) return false;
  const effect = hitEffectOf(kit, cast);

  // The slice starts at the front, so `i` is also the index into `CUTS` that `cutDamage` and
  // `drawCut` rely on.
  CUTS.slice(0, skill.isEvolved ? 4 : 3).forEach(({ turn }, i) => {
    const angle = direction + turn * DEGREE;
    // Runs once for each cut and reads `core.enemies` anew, so an enemy that appeared after the
    // cast can still be hit by a later cut. The origin and the angle stay as they were at the
    // cast, even if the player has moved on.
    const cut = () => {
      const amount = cutDamage(damage, i);
      for (const enemy of core.enemies)
        if (enemy.isAlive && isInSector(enemy, x, y, range, angle, CUT_HALF_ANGLE))
          engine.applyDamageToTarget(enemy, amount, x, y, 30, effect);
      drawCut(core, x, y, angle, range, i);
      shake(core, i === 3 ? 150 : 50, i === 3 ? 0.008 : 0.003);
    };
    // The first cut lands within the cast itself; the others follow after 200, 400 and, evolved,
    // 600 ms.
    if (i === 0) cut();
    else core.scheduleTimer(i * CUT_PAUSE_MS, cut);
  });
  return true;
};

/** A blade of light swings through: left, right, left. The fourth flies on. */
function drawCut(
  { drawings, skillVisuals }: SkillSystemCore,
  x: number,
  y: number,
  angle: number,
  range: number,
  index: number,
): void {
  const isLast = index === 3;
  // Flips the swing from cut to cut: 1, -1, 1, -1 for the indices 0 to 3. It sets the side the
  // blade comes from and, through the sign of the height, mirrors the picture.
  const side = index % 2 === 0 ? 1 : -1;
  const color = isLast ? PALE : SKY;
  const { light } = drawings.layers;
  drawings.add(x, y, isLast ? 380 : 280, (layer, atX, atY, progress) => {
    // The swing is over at 1 / 1.6 = 0.625 of the drawing's life; the rest of the time the blade
    // only fades.
    const swung = easeOut(Math.min(1, 1.6 * progress));
    const fade = (1 - progress) ** 1.5;
    const reach = 2.06 * range * (0.62 + 0.38 * swung);
    // Starts 0.75 radians off to one side and closes in on the true angle of the cut as `swung`
    // nears 1.
    const turned = angle + side * (0.75 - 0.75 * swung);
    stamp(light, "slash", atX, atY, reach, color, fade, turned, side * 0.86 * reach);
    stamp(
      light,
      "slash",
      atX,
      atY,
      0.9 * reach,
      0x3f8fd8,
      0.7 * fade,
      turned - side * 0.3,
      side * 0.8 * reach,
    );
    stamp(layer, "slash", atX, atY, 0.97 * reach, 0xffffff, fade, turned, side * 0.62 * reach);
    if (!isLast || !isDetailed()) return;
    for (const inner of [0.8, 0.62, 0.46])
      stamp(light, "slash", atX, atY, inner * reach, PALE, 0.5 * fade, angle, inner * reach);
  });
  // A drawing of its own, because it lasts 420 ms and so outlives the swing of 380 ms. It slides
  // 50 pixels along the cut and deals no damage.
  if (isLast)
    drawings.add(x, y, 420, (layer, atX, atY, progress) => {
      const away = 50 * progress;
      const [atFarX, atFarY] = [atX + away * Math.cos(angle), atY + away * Math.sin(angle)];
      stamp(layer, "slash", atFarX, atFarY, 2.06 * range, PALE, 0.9 * (1 - progress), angle);
    });
  skillVisuals.emitParticle(x + 20 * Math.cos(angle), y + 20 * Math.sin(angle), color, "holy");
}

/**
 * `WIDTH` is the distance allowed on either side of the line, so the strip that gets hit is 60
 * wide. `DASH_MS` times only the picture and the burst at the end, not the damage.
 */
const STEP = { SIGHT: 400, WIDTH: 30, SPEED: 50, MS: 2000, DASH_MS: 200 };

const SHADE_MS = 520;

/** A shade of the hero runs ahead and cuts whoever stands on its line; the hero's own feet grow light. */
export const castSwiftStep: ImmortalRoutine = (kit, cast) => {
  const { core, bonus, damage: engine } = kit;
  const { skill, enemies, x, y, damage } = cast;
  const { range } = skill.config;
  const { velocityX, velocityY } = core.player;
  // With nothing to aim at, the shade runs the way the player moves. A player who stands still
  // gives atan2(0, 1) = 0, which is to the right, so this cast never fails for want of a target.
  const angle = aim(kit, cast, STEP.SIGHT) ?? Math.atan2(velocityY, velocityX || 1);
  const [toX, toY] = [x + range * Math.cos(angle), y + range * Math.sin(angle)];
  const effect = hitEffectOf(kit, cast);
  // The whole line is hit at once, before the drawn shade has covered it. The distance is taken
  // from the enemy's position, without regard to its size.
  for (const enemy of enemies)
    if (enemy.isAlive && distanceToLineSegment(enemy.worldX, enemy.worldY, x, y, toX, toY) < STEP.WIDTH)
      engine.applyDamageToTarget(enemy, damage, x, y, 40, effect);
  bonus.lendStat("moveSpeed", STEP.SPEED, STEP.MS);
  drawShade(core, x, y, angle, range);
  core.scheduleTimer(STEP.DASH_MS, () => {
    core.skillVisuals.emitParticle(toX, toY, SKY, "holy");
    shake(core, 100, 0.004);
  });
  return true;
};

function drawShade(core: SkillSystemCore, x: number, y: number, angle: number, range: number): void {
  const { drawings, skillVisuals } = core;
  const [cos, sin] = [Math.cos(angle), Math.sin(angle)];
  const size = 72;
  // The silhouette runs to the right; a negative width has it run to the left.
  const width = cos < 0 ? -size : size;
  const { light } = drawings.layers;
  drawings.add(x, y, SHADE_MS, (layer, atX, atY, progress) => {
    // The head gets to the far end after `DASH_MS`, at 200 / 520 or about 0.38 of the progress,
    // just when the timer in `castSwiftStep` sets off the burst there.
    const head = range * easeOut(Math.min(1, (SHADE_MS * progress) / STEP.DASH_MS));
    // The tail waits at the start for the first third and then catches up, so the streak shrinks
    // towards the far end.
    const tail = range * Math.max(0, 1.5 * progress - 0.5);
    const fade = 1 - progress ** 2;
    const at = (far: number): [number, number] => [atX + far * cos, atY + far * sin];
    light.line(...at(tail), ...at(head), 6, 0x5fb4ee, 0.1, 0.9 * fade, 44);
    layer.line(...at(tail), ...at(head), 1, 0xffffff, 0.2 * fade, fade, 6);
    // Three fainter copies trail the runner at 34 pixels each, with alphas of 0.2, 0.3 and 0.6
    // before fading. Early in the run they are held at the start, so that none shows up behind it.
    for (let lag = 3; lag >= 0; lag--) {
      const far = Math.max(0, head - 34 * lag);
      const alpha = lag === 0 ? 0.95 * fade : (0.6 / lag) * fade;
      stamp(lag === 0 ? layer : light, "runner", ...at(far), width, 0xcdeeff, alpha, 0, size);
    }
  });
  const motes = isDetailed() ? 10 : 3;
  for (let i = 0; i < motes; i++) {
    const far = (range * i) / motes;
    core.scheduleTimer((i * range) / 1.5, () =>
      skillVisuals.emitParticle(x + far * cos, y + far * sin, 0xadd8e6, "wind"),
    );
  }
}

/** Whenever it is ready, blades of light whirl outwards. */
export const castSwordDance: ImmortalRoutine = (kit, cast) => {
  // The hits are dealt here; if this reports false, the dance isn't drawn and the cast counts as
  // not made.
  if (!strikeAround(kit, cast)) return false;
  const { drawings, player } = kit.core;
  const { config, isEvolved } = cast.skill;
  const { range } = config;
  drawings.follow(player, 460, (_, x, y, progress) => {
    const { light } = drawings.layers;
    const grown = easeOut(progress);
    for (let i = 0; i < 6; i++) {
      // Six blades stand 60 degrees apart and turn by 2.4 radians, about 138 degrees, while they
      // move out to half the range.
      const angle = (i * Math.PI) / 3 + 2.4 * grown;
      const away = 0.5 * range * grown;
      const [atX, atY] = [x + away * Math.cos(angle), y + away * Math.sin(angle)];
      stamp(light, "slash", atX, atY, range, SKY, (1 - progress) ** 1.4, angle + 0.5);
      // The evolved dance has a second round, whiter and farther out.
      if (!isEvolved) continue;
      // The negated angle makes this round turn against the first. It keeps its distance of 0.95
      // of the range instead of growing outwards.
      const [farX, farY] = [x + 0.95 * range * Math.cos(-angle), y + 0.95 * range * Math.sin(-angle)];
      stamp(light, "slash", farX, farY, 0.8 * range, 0xffffff, 0.8 * (1 - progress), -angle - 0.5);
    }
    if (isEvolved) light.line(x, y, x, y - 60, 16, SKY, 0.8 * (1 - progress), 0.2 * (1 - progress), 6);
  });
  return true;
};
