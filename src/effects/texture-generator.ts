import type Phaser from "phaser";

export class TextureGenerator {
  /** Once in the life of the page; later calls do nothing. */
  static generateAll(_scene: Phaser.Scene): void {}
}
