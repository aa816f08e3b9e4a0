import type Phaser from "phaser";
import { UI_COLORS } from "../../core/screen/theme";
import { addFieldShape } from "../../ui/field-shapes";
import { keepMoving } from "../../ui/keep-moving";
import { RoundedRectTextureCache } from "../../ui/rounded-rect-texture-cache";

const { GOLD } = UI_COLORS.THEME;
const SIDE = 76;

/** A warm light around the one place that is worth a visit now. */
export class GuidingLight {
  private readonly light: Phaser.GameObjects.Container;

  constructor(scene: Phaser.Scene) {
    const rim = RoundedRectTextureCache(scene, SIDE, SIDE, 14, GOLD, 0.12, GOLD, 2).setOrigin(0.5);
    this.light = scene.add.container(0, 0, [addFieldShape(scene, "glow", 0, 0, 210, 0xffa040, 0.85), rim]);
    keepMoving(this.light.setVisible(false), { alpha: 0.5, duration: 1200 });
  }

  /** `y` is where the place's button has its middle. */
  shineAround(button: Phaser.GameObjects.Container | undefined, y = 0): void {
    this.light.setVisible(button !== undefined).setY(y);
    button?.addAt(this.light, 0);
  }
}
