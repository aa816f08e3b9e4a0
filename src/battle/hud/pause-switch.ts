/*
 * Makes a button that keeps no state of its own: `look` tells what to show, `next` changes
 * whatever lies behind it, and a press calls the two in the order `next`, `look`. A change made
 * elsewhere therefore doesn't show until the next press.
 */
import type Phaser from "phaser";
import { addLabel } from "../../ui/label";
import { onClick } from "../../ui/press";
import { RoundedRectTextureCache } from "../../ui/rounded-rect-texture-cache";

export interface SwitchLook {
  text: string;
  fill: number;
  border: number;
}

const HEIGHT = 28;
const TOUCH_HEIGHT = 44;

/** A small button that shows the state of something and goes on to the next one when pressed. */
export function addSwitch(
  scene: Phaser.Scene,
  x: number,
  y: number,
  width: number,
  look: () => SwitchLook,
  next: () => void,
): Phaser.GameObjects.Container {
  const button = scene.add.container(x, y);
  const hitArea = scene.add.zone(0, 0, width + 16, TOUCH_HEIGHT).setInteractive({ useHandCursor: true });
  const draw = () => {
    const { text, fill, border } = look();
    // `removeAll(true)` destroys what it removes. The zone carries the press handler and has to
    // outlive each drawing, so it is taken out first and put back on top.
    button.remove(hitArea);
    button.removeAll(true);
    button.add([
      RoundedRectTextureCache(scene, width, HEIGHT, 8, fill, 1, border).setOrigin(0.5),
      addLabel(scene, 0, 0, text, { size: "XS", bold: true, color: "#FFFFFF" }),
      hitArea,
    ]);
  };
  onClick(hitArea, () => {
    next();
    draw();
  });
  draw();
  return button;
}
