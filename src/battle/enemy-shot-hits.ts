import { eventBus } from "../core/bus/event-bus";
import { GameEvents } from "../core/bus/game-events";
import { gameState } from "../core/state/game-state";
import type { BattleScene } from "./battle-scene";

const HIT_DISTANCE = 19;

/** Shots that have reached the player. Armour and dodges don't help against them; a won fight does. */
export function hitByShots(scene: BattleScene): void {
  const { player, skillSystem, enemySpawner } = scene;
  if (player.isInvulnerable || scene.isFightWon || skillSystem.getBonusStat("invincible") > 0) return;
  for (const enemy of enemySpawner.getEnemies()) {
    const shots = enemy.getProjectiles();
    for (let i = shots.length - 1; i >= 0; i--) {
      const shot = shots[i];
      const battle = gameState.battleState;
      if (!shot || !battle) continue;
      const x = shot.worldX - player.worldX;
      const y = shot.worldY - player.worldY;
      if (x * x + y * y >= HIT_DISTANCE * HIT_DISTANCE) continue;
      const { damage } = shot;
      enemy.removeProjectile(i);
      gameState.updatePlayerHp(battle.playerHp - damage);
      gameState.recordDamage(0, damage);
      eventBus.emit(GameEvents.PLAYER_DAMAGE, damage);
    }
  }
}
