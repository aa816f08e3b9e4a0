import type { Enemy } from "../../battle/enemies/enemy";
import { isNear, isStillAlive, type RememberedTarget, remember } from "../../combat/target";
import { gameState } from "../../core/state/game-state";
import type { HitEffectType } from "../../effects/hit-effect-catalogue";
import type { SkillSystemCore } from "../skill-system-core";
import type { SkillTarget } from "../skill-types";

/** A plain hit: no life steal, no armour break, never critical. */
export function strike(
  core: SkillSystemCore,
  target: SkillTarget,
  damage: number,
  fromX: number,
  fromY: number,
  knockback: number,
  effect: HitEffectType,
): void {
  target.setHitFeedbackSystem(core.hitFeedback);
  target.takeDamage(damage, fromX, fromY, knockback, effect, false);
  gameState.recordDamage(damage);
}

/** Only the boss can't be stunned, slowed, frozen or poisoned. */
export const isEnemy = (target: SkillTarget): target is Enemy => "applyStun" in target;

/** Who was on the field when a skill was cast. What it leaves behind touches nobody who came later. */
export class Witnesses {
  private readonly remembered: readonly RememberedTarget<Enemy>[];

  constructor(enemies: readonly Enemy[]) {
    this.remembered = enemies.map(remember);
  }

  /** Those of them that still live. */
  get alive(): Enemy[] {
    const alive: Enemy[] = [];
    for (const entry of this.remembered) if (isStillAlive(entry)) alive.push(entry.target);
    return alive;
  }

  /** The living ones nearer than this, in the order of the list. */
  near(x: number, y: number, distance: number): Enemy[] {
    const near: Enemy[] = [];
    for (const entry of this.remembered)
      if (isStillAlive(entry) && isNear(entry.target, x, y, distance)) near.push(entry.target);
    return near;
  }
}

/** The enemies with the boss before them, who never is among them. */
export const withBoss = ({ boss }: SkillSystemCore, enemies: readonly Enemy[]): readonly SkillTarget[] =>
  boss?.isAlive ? [boss, ...enemies] : enemies;
