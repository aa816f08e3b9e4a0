import type { BattleScene } from "../battle/battle-scene";
import { SHIELD_COLOR, Shield } from "../combat/shield";

/** What a pet holds before its master. */
export class PetShield {
  private readonly shield = new Shield();

  constructor(private readonly scene: BattleScene) {}

  raise(amount: number, durationMs: number): void {
    this.shield.raise(amount, durationMs);
    const { player, skillSystem } = this.scene;
    skillSystem.fieldDrawings.follow(player, 500, (layer, x, y, progress) => {
      const radius = 40 * (1 + 0.5 * progress);
      layer.stamp("glow", x, y, 2.6 * radius, SHIELD_COLOR, 0.4 * (1 - progress));
      layer.ring(x, y, radius, 2, SHIELD_COLOR, 0.8 * (1 - progress));
    });
  }

  update(elapsedMs: number): void {
    this.shield.update(elapsedMs);
  }
}
