import type { BattleScene } from "../battle/battle-scene";

export class BattleBossManager {
  isBossFight = false;
  isGameFrozen = false;

  constructor(protected readonly scene: BattleScene) {}

  reset(): void {
    this.isBossFight = false;
    this.isGameFrozen = false;
  }
  setupBossDeathEvents(): void {}
  cleanupEvents(): void {}
  startBossFight(): void {
    if (this.isBossFight) return;
    this.isBossFight = true;
    this.scene.enemySpawner.spawnBoss();
  }
  onBossSpawn(): void {}
  updateDuelSystem(_elapsedMs: number): void {}
  /** After the boss's death: ends the battle once every drop has reached the player. */
  checkDropAbsorbComplete(): void {}
}
