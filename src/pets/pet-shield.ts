/*
 * Lets a pet's shield absorb damage to the player and draws what is left of it. Raising it sets
 * the full amount that the ring is measured by, and update has to be called with the elapsed time
 * for the shield to run out.
 */
import type { BattleScene } from "../battle/battle-scene";
import { defend } from "../combat/health";
import { Shield } from "../combat/shield";

const BLUE = 0x44aaff;

/** What a pet holds before its master. The ring around them is as long as what is left of it. */
export class PetShield {
  private readonly shield = new Shield();
  private raised = 0;

  constructor(private readonly scene: BattleScene) {
    defend("shield", (amount) => this.shield.absorb(amount));
    scene.skillSystem.fieldDrawings.follow(scene.player, Number.POSITIVE_INFINITY, (layer, x, y) => {
      // Before the first raise this is 0 / 0, which is NaN and not above 0, so no ring is drawn.
      const share = this.shield.left / this.raised;
      // The arc begins at the top: a full shield ends at 1.5π, a whole turn, and a half one at
      // 0.5π, the bottom.
      if (share > 0) layer.ring(x, y, 32, 3, BLUE, 0.7, -Math.PI / 2, (2 * share - 0.5) * Math.PI);
    });
  }

  raise(amount: number, durationMs: number): void {
    this.raised = amount;
    this.shield.raise(amount, durationMs);
    const { player, skillSystem } = this.scene;
    skillSystem.fieldDrawings.follow(player, 500, (layer, x, y, progress) => {
      // Grows from 40 to 60 while the flash fades out.
      const radius = 40 * (1 + 0.5 * progress);
      layer.stamp("glow", x, y, 2.6 * radius, BLUE, 0.4 * (1 - progress));
      layer.ring(x, y, radius, 2, BLUE, 0.8 * (1 - progress));
    });
  }

  update(elapsedMs: number): void {
    this.shield.update(elapsedMs);
  }
}
