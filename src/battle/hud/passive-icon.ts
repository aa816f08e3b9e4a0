import Phaser from "phaser";
import { colorToHex, readable } from "../../core/screen/theme";
import { fitText } from "../../ui/fit-text";
import { addLabel, outline } from "../../ui/label";
import { RoundedRectTextureCache } from "../../ui/rounded-rect-texture-cache";

export const ICON_SIZE = 24;
const HALF = ICON_SIZE / 2;

export interface PassiveIconLook {
  /** A word that fits whole, or a picture about the middle, 18 pixels wide. */
  face: string | (() => Phaser.GameObjects.GameObject);
  color: number;
  /** Shown in the corner; a combination of skills has none, and wears a star instead. */
  level?: number;
}

/** One skill that works by itself, in a small box. */
export class PassiveIcon extends Phaser.GameObjects.Container {
  private readonly level: Phaser.GameObjects.Text | undefined;

  constructor(scene: Phaser.Scene, x: number, y: number, { face, color, level }: PassiveIconLook) {
    super(scene, x, y);
    const isCombo = level === undefined;
    const [lineWidth, lineAlpha] = isCombo ? [2, 1] : [1.5, 0.8];
    const box = RoundedRectTextureCache(
      scene,
      ICON_SIZE,
      ICON_SIZE,
      4,
      0x000000,
      0.6,
      color,
      lineWidth,
      lineAlpha,
    );
    const isWord = typeof face === "string";
    this.add([box.setOrigin(0.5), isWord ? this.addWord(face, color, isCombo ? 2 : -5) : face()]);
    if (isCombo) {
      const [x, look] = isWord ? [0, { size: 7 }] : [HALF - 2, { size: 9, ...outline(2) }];
      this.add(addLabel(scene, x, 6 - HALF, "★", { color: "#FFD700", ...look }));
    } else if (level > 0) {
      this.level = addLabel(scene, HALF, HALF + 3, String(level), {
        size: 10,
        bold: true,
        color: "#FFFFFF",
        ...outline(2),
      }).setOrigin(1, 1);
      this.add(this.level);
    }
    scene.add.existing(this);
    scene.tweens.add({
      targets: this.setScale(0),
      scale: 1,
      // The others make room first.
      delay: 200,
      duration: isCombo ? 400 : 300,
      ease: "Back.easeOut",
    });
  }

  private addWord(word: string, color: number, y: number): Phaser.GameObjects.Text {
    const look = { size: 11, bold: true, color: colorToHex(readable(color)), ...outline(0) };
    return fitText(addLabel(this.scene, 0, y, word, look), ICON_SIZE - 2);
  }

  setLevel(level: number): void {
    this.level?.setText(String(level));
    // It is still on its way.
    if (this.scale < 1) return;
    this.scene.tweens.add({
      targets: this.setScale(1),
      scale: 1.3,
      duration: 150,
      yoyo: true,
      ease: "Quad.easeOut",
    });
  }
}
