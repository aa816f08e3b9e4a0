import Phaser from "phaser";
import { SCENE_KEYS } from "../scenes/scene-keys";

export class CreditsScene extends Phaser.Scene {
  constructor() {
    super(SCENE_KEYS.CREDITS);
  }
}
