/*
 * Holds what area skills share: the radius by level, the hit effect by element, and the strike on
 * everybody in a circle.
 */
import type { Enemy } from "../../../battle/enemies/enemy";
import type { HitEffectType } from "../../../effects/hit-effect-catalogue";
import { isEnemy, strike } from "../../hits/strike";
import type { PublicSkillInstance, SkillTarget } from "../../skill-types";
import type { CasterKit } from "../cast";

const KNOCKBACK = 35;
const BOSS_KNOCKBACK = 30;

export const effectOf = ({ damage }: CasterKit, { config }: PublicSkillInstance): HitEffectType =>
  damage.elementToHitEffectType(config.element, config.id);

/** Most areas grow by a tenth for each level. */
export const areaRadius = ({ config, level }: PublicSkillInstance): number =>
  (config.areaRadius ?? 80) * (1 + 0.1 * (level - 1));

/** Strikes everybody in the circle, the boss included, and tells who it was. */
export function strikeArea(
  { core, damage: engine }: CasterKit,
  enemies: readonly Enemy[],
  x: number,
  y: number,
  radius: number,
  damage: number,
  effect: HitEffectType,
  pushes = true,
): SkillTarget[] {
  // Who is in the circle is settled before the first strike, so a push can't move anybody in or
  // out of it.
  const targets = engine.getEnemiesInRange(enemies, x, y, radius);
  for (const target of targets) {
    const knockback = isEnemy(target) ? KNOCKBACK : BOSS_KNOCKBACK;
    strike(core, target, damage, x, y, pushes ? knockback : 0, effect);
  }
  // An empty list means that nobody was there, which castCircle takes as a cast that didn't
  // happen.
  return targets;
}
