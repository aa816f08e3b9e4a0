import Phaser from "phaser";
import { SCENE_KEYS } from "./scene-keys";

export class PreloadScene extends Phaser.Scene {
  constructor() {
    super(SCENE_KEYS.PRELOAD);
  }

  create(): void {
    document.getElementById("loading")?.remove();
    this.scene.start(SCENE_KEYS.TITLE);
  }
}
