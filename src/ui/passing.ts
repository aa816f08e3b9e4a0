import type Phaser from "phaser";

type Shown = Phaser.GameObjects.Container | Phaser.GameObjects.Text | Phaser.GameObjects.Image;
/** One step after the other, all of the object itself. */
type Motion = readonly Omit<Phaser.Types.Tweens.TweenBuilderConfig, "targets">[];

/**
 * Things that show themselves for a moment: each moves as told, and is gone. With the field's tweens they wait while
 * play is held.
 */
export class Passing {
  private readonly shown = new Map<Shown, Phaser.Tweens.TweenChain>();

  constructor(
    scene: Phaser.Scene,
    private readonly tweens: Phaser.Tweens.TweenManager = scene.tweens,
  ) {}

  show<Kind extends Shown>(object: Kind, depth: number, motion: Motion): Kind {
    object.setDepth(depth);
    const chain = this.tweens.chain({
      targets: object,
      tweens: motion as Phaser.Types.Tweens.TweenBuilderConfig[],
      onComplete: () => this.remove(object),
    });
    this.shown.set(object, chain);
    return object;
  }

  remove(object: Shown): void {
    this.shown.get(object)?.stop();
    if (this.shown.delete(object)) object.destroy();
  }

  destroy(): void {
    for (const object of this.shown.keys()) this.remove(object);
  }
}
