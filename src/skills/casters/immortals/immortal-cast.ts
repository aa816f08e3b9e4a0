import type { Enemy } from "../../../battle/enemies/enemy";
import { performanceManager } from "../../../core/performance/performance-manager";
import type { HitEffectType } from "../../../effects/hit-effect-catalogue";
import type { SkillSystemCore } from "../../skill-system-core";
import type { AoeExplosion, ImmortalSkillInstance, SkillTarget } from "../../skill-types";
import type { CasterKit } from "../cast";

/** Whom every routine of an immortal's skill works with. */
export interface ImmortalKit extends CasterKit {
  readonly explode: AoeExplosion;
}

/** One cast: from where, among whom, and how hard it hits, however late it lands. */
export interface ImmortalCast {
  readonly skill: ImmortalSkillInstance;
  readonly enemies: readonly Enemy[];
  readonly x: number;
  readonly y: number;
  readonly damage: number;
}

/** Casts a skill. False when there was nothing to do: then it stays ready. */
export type ImmortalRoutine = (kit: ImmortalKit, cast: ImmortalCast) => boolean;

export const DEGREE = Math.PI / 180;
/** What lingers acts in steps of so many milliseconds. */
export const STEP_MS = 16;

/** Whether something that comes round every so often is due at this step. */
export const isDue = (ageMs: number, everyMs: number): boolean => ageMs % everyMs < STEP_MS;

export const hitEffectOf = ({ damage }: ImmortalKit, { skill }: ImmortalCast): HitEffectType =>
  damage.particleTypeToHitEffectType(skill.config.visualEffect.particleType);

/** Towards the boss when it is in reach, else towards the nearest enemy; nowhere when nobody is. */
export function aim(
  { damage }: ImmortalKit,
  { enemies, x, y }: ImmortalCast,
  reach: number,
): number | undefined {
  const [target] = damage.getNearestEnemies(enemies, x, y, reach, 1);
  return target && Math.atan2(target.worldY - y, target.worldX - x);
}

/** How far one direction is from another, 0 to π. */
const turnBetween = (a: number, b: number): number => Math.abs(Math.atan2(Math.sin(a - b), Math.cos(a - b)));

/** Whether somebody stands in the part of a circle that opens by `halfAngle` to both sides of a direction. */
export function isInSector(
  { worldX, worldY }: SkillTarget,
  x: number,
  y: number,
  radius: number,
  direction: number,
  halfAngle: number,
): boolean {
  const [dx, dy] = [worldX - x, worldY - y];
  return dx * dx + dy * dy <= radius * radius && turnBetween(Math.atan2(dy, dx), direction) <= halfAngle;
}

export function distanceToLineSegment(
  x: number,
  y: number,
  fromX: number,
  fromY: number,
  toX: number,
  toY: number,
): number {
  const [dx, dy] = [toX - fromX, toY - fromY];
  const length = dx * dx + dy * dy;
  const share = length === 0 ? 0 : Math.max(0, Math.min(1, ((x - fromX) * dx + (y - fromY) * dy) / length));
  return Math.hypot(x - fromX - share * dx, y - fromY - share * dy);
}

/** Weak phones do without what only adorns. */
export const isDetailed = (): boolean => performanceManager.getQuality() !== "low";

export function shake({ scene }: SkillSystemCore, durationMs: number, intensity: number): void {
  if (isDetailed()) scene.shakeView(durationMs, intensity);
}
