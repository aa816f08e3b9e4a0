import type { Enemy } from "../../battle/enemies/enemy";
import type { BossEnemy } from "../../bosses/boss-enemy";
import type { SkillTarget } from "../skill-types";

const squaredDistance = (target: SkillTarget, x: number, y: number): number =>
  (target.worldX - x) ** 2 + (target.worldY - y) ** 2;

/** The living in the circle, its edge included: the boss first, then the nearest. */
export function targetsInRange(
  enemies: readonly Enemy[],
  boss: BossEnemy | null,
  x: number,
  y: number,
  radius: number,
): SkillTarget[] {
  const reach = radius * radius;
  const found: { target: SkillTarget; distance: number }[] = [];
  for (const target of enemies) {
    if (!target.isAlive) continue;
    const distance = squaredDistance(target, x, y);
    if (distance <= reach) found.push({ target, distance });
  }
  found.sort((a, b) => a.distance - b.distance);
  const targets = found.map(({ target }) => target);
  if (boss?.isAlive && squaredDistance(boss, x, y) <= reach) targets.unshift(boss);
  return targets;
}

/** The middle of the living enemies in the circle. */
export function middleOfEnemies(
  enemies: readonly Enemy[],
  x: number,
  y: number,
  radius: number,
): { x: number; y: number } | null {
  let [sumX, sumY, count] = [0, 0, 0];
  for (const enemy of enemies) {
    if (!enemy.isAlive || squaredDistance(enemy, x, y) > radius * radius) continue;
    sumX += enemy.worldX;
    sumY += enemy.worldY;
    count += 1;
  }
  return count > 0 ? { x: sumX / count, y: sumY / count } : null;
}
