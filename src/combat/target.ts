import type { HitFeedbackSystem } from "../effects/hit-feedback-system";

/**
 * Whatever on the field can be hurt: enemies and the boss. An enemy object is used again after its death under a
 * new id, so whoever remembers a target for longer than one call remembers its id too: a changed id means dead.
 */
export interface BattleTarget {
  readonly id: string;
  readonly worldX: number;
  readonly worldY: number;
  readonly isAlive: boolean;
  readonly hp: number;
  readonly maxHp: number;
  /** Contact damage. */
  readonly damage: number;
  /** Radius in pixels. */
  readonly size: number;
  /**
   * A hit, with an optional source to be pushed away from. True only when this hit killed the target.
   * `effect` names the element whose burst is shown.
   */
  takeDamage(
    amount: number,
    sourceX?: number,
    sourceY?: number,
    knockback?: number,
    effect?: string,
    isCritical?: boolean,
  ): boolean;
  setHitFeedbackSystem(feedback: HitFeedbackSystem): void;
}

/** What a hit takes away. One that went wrong on its way here takes nothing. */
export const validDamage = (amount: number): number => (Number.isFinite(amount) && amount > 0 ? amount : 0);

/** A target as it was when somebody took note of it. */
export interface RememberedTarget<T extends BattleTarget = BattleTarget> {
  readonly target: T;
  readonly id: string;
}

export const remember = <T extends BattleTarget>(target: T): RememberedTarget<T> => ({
  target,
  id: target.id,
});

/** Whether it still is the same living target. */
export const isStillAlive = ({ target, id }: RememberedTarget): boolean => target.isAlive && target.id === id;

/** Strictly nearer than this. */
export const isNear = (target: BattleTarget, x: number, y: number, distance: number): boolean =>
  (target.worldX - x) ** 2 + (target.worldY - y) ** 2 < distance * distance;

/** The living in a circle, its edge included. A copy: a hit may kill, and a kill changes the list. */
export const livingWithin = <T extends BattleTarget>(
  candidates: readonly T[],
  x: number,
  y: number,
  radius: number,
): T[] =>
  candidates.filter(
    ({ isAlive, worldX, worldY }) => isAlive && (worldX - x) ** 2 + (worldY - y) ** 2 <= radius * radius,
  );

/** The nearest living one strictly within reach; of two at the same distance the first. */
export function nearestOf<T extends BattleTarget>(
  candidates: readonly T[],
  x: number,
  y: number,
  reach: number,
  except?: ReadonlySet<BattleTarget>,
): T | undefined {
  let nearest: T | undefined;
  let shortest = reach * reach;
  for (const candidate of candidates) {
    if (!candidate.isAlive || except?.has(candidate)) continue;
    const distance = (candidate.worldX - x) ** 2 + (candidate.worldY - y) ** 2;
    if (distance < shortest) [nearest, shortest] = [candidate, distance];
  }
  return nearest;
}
