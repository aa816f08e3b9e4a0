import type { BattleScene } from "../battle-scene";

export class PausePanel {
  isOpen = false;

  constructor(protected readonly scene: BattleScene) {}

  /** Only `scene.togglePause()` calls these two: it holds and frees the battle around them. */
  show(): void {
    this.isOpen = true;
  }
  close(): void {
    this.isOpen = false;
  }
  destroy(): void {
    this.close();
  }
}
