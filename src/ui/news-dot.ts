import type Phaser from "phaser";
import { addFieldShape } from "./field-shapes";

/** Says that something waits behind what it lies on. */
export function addNewsDot(scene: Phaser.Scene, x: number, y: number): Phaser.GameObjects.Container {
  return scene.add.container(x, y, [
    addFieldShape(scene, "disc", 0, 0, 13, 0x1a1a2e),
    addFieldShape(scene, "disc", 0, 0, 10, 0xff4040),
  ]);
}
