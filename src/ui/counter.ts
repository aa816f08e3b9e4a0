/*
 * Shows an icon with a number beside it and lets the number run to a new amount. The tween works
 * on a plain object, whose value is formatted into the figures at each step; a rise also makes the
 * whole counter swell briefly.
 */
import Phaser from "phaser";
import { type Amount, formatAmount } from "./amount";
import { DIGITS, Figures } from "./figures";
import { IconSize } from "./icons/icon-catalogue";
import { iconManager } from "./icons/icon-manager";

const GROW_MS = 700;

/** How much the player has of something. A change is seen running through. */
export class Counter extends Phaser.GameObjects.Container {
  private readonly figures: Figures;
  private readonly tally: { shown: number };

  /** Its icon's middle lies at the place, the figures to the right of it. */
  constructor(
    scene: Phaser.Scene,
    x: number,
    y: number,
    { icon, color, owned }: Pick<Amount, "icon" | "color" | "owned">,
  ) {
    super(scene, x, y);
    this.tally = { shown: owned };
    this.figures = new Figures(scene, 14, 0, { alphabet: `${DIGITS},`, size: 15, bold: true, origin: 0 });
    this.add([iconManager.createIcon(scene, icon, 0, 0, IconSize.SMALL, color), this.figures]);
    this.figures.setText(formatAmount(owned));
    scene.add.existing(this);
  }

  show(owned: number): this {
    const { scene, tally, figures } = this;
    if (owned === tally.shown) return this;
    // Two runs would write to the same value; the new one starts from the number reached.
    scene.tweens.killTweensOf(tally);
    scene.tweens.add({
      targets: tally,
      shown: owned,
      duration: GROW_MS,
      ease: "Cubic.easeOut",
      // The tween's target is no game object, so it can outlast the counter, whose figures are
      // then destroyed.
      onUpdate: () => this.active && figures.setText(formatAmount(tally.shown)),
    });
    if (owned > tally.shown) {
      scene.tweens.killTweensOf(this);
      // Back to full size first, or a pulse cut off midway would leave the counter swollen for
      // good.
      scene.tweens.add({
        targets: this.setScale(1),
        scale: 1.2,
        duration: 120,
        yoyo: true,
        ease: "Sine.easeOut",
      });
    }
    return this;
  }
}
