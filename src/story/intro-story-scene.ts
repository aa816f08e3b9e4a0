import Phaser from "phaser";
import { SCENE_KEYS } from "../scenes/scene-keys";

export class IntroStoryScene extends Phaser.Scene {
  constructor() {
    super(SCENE_KEYS.INTRO_STORY);
  }
}
