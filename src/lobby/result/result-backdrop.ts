import type Phaser from "phaser";
import type { ResultType } from "../../battle/result-data";
import { GameConfig } from "../../core/config";
import { randomBetween } from "../../core/random";
import { addFieldShape } from "../../ui/field-shapes";
import { addScenery } from "../../ui/late-picture";
import { paintTexture } from "../../ui/paint-texture";
import { RESULT_LOOKS } from "./result-looks";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
const DOTS = 15;

/** The sky and the hills behind the result, in the colours of its outcome. */
export function addResultBackdrop(scene: Phaser.Scene, type: ResultType): void {
  const { sky, dots } = RESULT_LOOKS[type];
  const key = `result_sky_${type}`;
  paintTexture(scene, key, 2, HEIGHT, (pen) =>
    pen.fillLinearGradient(0, 0, 0, HEIGHT, [...sky]).fillRect(0, 0, 2, HEIGHT),
  );
  scene.add.image(0, 0, key).setOrigin(0).setDisplaySize(WIDTH, HEIGHT);
  // Large enough for the figure to be seen above the button. It is drawn in greys, for the outcome's colour to light.
  addScenery(scene, "outcome").setScale(1.3).setTint(dots);
  addFieldShape(scene, "glow", WIDTH / 2, 70, 460, dots, 0.16, 260);
  for (let i = 0; i < DOTS; i++) {
    const x = randomBetween(0, WIDTH);
    const y = randomBetween(0, HEIGHT);
    addFieldShape(scene, "dot", x, y, 2 * randomBetween(1, 2.5), dots, randomBetween(0.15, 0.4));
  }
}
