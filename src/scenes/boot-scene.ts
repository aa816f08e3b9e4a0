import Phaser from "phaser";
import { SCENE_KEYS } from "../core/screen/scene-keys";
import { keepOnePage } from "../core/storage/one-page";

/** Prepares the input and hands over at once. */
export class BootScene extends Phaser.Scene {
  constructor() {
    super(SCENE_KEYS.BOOT);
  }

  create(): void {
    this.scale.getParentBounds();
    // Without this the page itself would scroll on these keys.
    this.input.keyboard?.addCapture("SPACE,UP,DOWN,LEFT,RIGHT,W,A,S,D");
    keepOnePage();
    this.scene.start(SCENE_KEYS.PRELOAD);
  }
}
