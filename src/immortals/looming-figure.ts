import type Phaser from "phaser";
import type { BattleScene } from "../battle/battle-scene";
import { LAYER } from "../combat/layers";
import { GameConfig } from "../core/config";
import type { ImmortalId } from "./immortal-catalogue";
import { addPortrait } from "./portrait";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
const SIDE = 240;
/** Spirit above this keeps the immortal out of sight. */
const SAFE = 0.8;
const DENSEST = 0.36;
/** How fast it follows the spirit, as a share a second. */
const PACE = 1.2;

/** The immortal itself, which rises behind the fight while the player's hold on the body weakens. */
export class LoomingFigure {
  private readonly image: Phaser.GameObjects.Image;
  private presence = 0;
  private ms = 0;

  constructor(scene: BattleScene, id: ImmortalId) {
    this.image = addPortrait(scene, id, WIDTH / 2, HEIGHT / 2, SIDE)
      .setDepth(LAYER.LOOMING_IMMORTAL)
      .setAlpha(0);
  }

  update(spirit: number, elapsedMs: number): void {
    const wanted = Math.max(0, 1 - spirit / SAFE);
    this.presence += (wanted - this.presence) * Math.min(1, (PACE * elapsedMs) / 1000);
    this.ms += elapsedMs;
    const breath = Math.sin(this.ms / 900);
    this.image
      .setAlpha(DENSEST * this.presence * (1 + 0.08 * breath))
      .setScale(1.5 + 0.7 * this.presence + 0.015 * breath)
      .setY(HEIGHT * (0.5 - 0.04 * this.presence));
  }

  destroy(): void {
    this.image.destroy();
  }
}
