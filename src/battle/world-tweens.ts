import Phaser from "phaser";

/**
 * The tweens of actors, attacks and whatever else belongs to the field. They stand still while play is held, and
 * go by frame time; the interface's own tweens stay with the scene's manager and go on.
 */
export class WorldTweens extends Phaser.Tweens.TweenManager {
  private frameMs = 0;

  constructor(scene: Phaser.Scene) {
    super(scene);
    // The scene runs already, so the manager's own start-up event has passed.
    (this as unknown as { start(): void }).start();
  }

  override update(_time?: number, frameMs = 0): void {
    if (this.paused) return;
    this.frameMs = frameMs;
    this.step(true);
  }

  override getDelta(): number {
    return this.frameMs;
  }
}
