import type { Enemy } from "../../battle/enemies/enemy";
import type { BossEnemy } from "../../bosses/boss-enemy";
import { livingWithin } from "../../combat/target";
import type { SkillTarget } from "../skill-types";

/** The living in the circle, its edge included: the boss first, then the nearest. */
export function targetsInRange(
  enemies: readonly Enemy[],
  boss: BossEnemy | null,
  x: number,
  y: number,
  radius: number,
): SkillTarget[] {
  const found = livingWithin(enemies, x, y, radius).map((target) => ({
    target,
    distance: (target.worldX - x) ** 2 + (target.worldY - y) ** 2,
  }));
  found.sort((a, b) => a.distance - b.distance);
  return [...livingWithin(boss ? [boss] : [], x, y, radius), ...found.map(({ target }) => target)];
}

/** The middle of the living enemies in the circle. */
export function middleOfEnemies(
  enemies: readonly Enemy[],
  x: number,
  y: number,
  radius: number,
): { x: number; y: number } | null {
  const near = livingWithin(enemies, x, y, radius);
  if (near.length === 0) return null;
  const mean = (at: (enemy: Enemy) => number) =>
    near.reduce((sum, enemy) => sum + at(enemy), 0) / near.length;
  return { x: mean(({ worldX }) => worldX), y: mean(({ worldY }) => worldY) };
}
