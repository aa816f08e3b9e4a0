import { hurt, isSafe } from "../combat/health";
import { BESIDE_SHOT, PlayerFxPolicy } from "../effects/player-fx-policy";
import type { BattleScene } from "./battle-scene";

const HIT_DISTANCE = 19;
/** From here on a shot has to be seen before all that the player sends out. */
const NEAR = 130;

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
      const squared = x * x + y * y;
      if (squared < NEAR * NEAR) PlayerFxPolicy.giveWay(BESIDE_SHOT);
      if (squared >= HIT_DISTANCE * HIT_DISTANCE) continue;
      enemy.removeProjectile(i);
      hurt(shot.damage, "shot");
    }
  }
}
