import { hurt, isSafe } from "../combat/health";
import type { BattleScene } from "./battle-scene";

const HIT_DISTANCE = 19;

/** Shots that have reached the player. While nothing can hurt the player they fly on. */
export function hitByShots({ player, enemySpawner }: BattleScene): void {
  if (isSafe()) return;
  for (const enemy of enemySpawner.getEnemies()) {
    const shots = enemy.getProjectiles();
    for (let i = shots.length - 1; i >= 0; i--) {
      const shot = shots[i];
      if (!shot) continue;
      const x = shot.worldX - player.worldX;
      const y = shot.worldY - player.worldY;
      if (x * x + y * y >= HIT_DISTANCE * HIT_DISTANCE) continue;
      enemy.removeProjectile(i);
      hurt(shot.damage, "shot");
    }
  }
}
