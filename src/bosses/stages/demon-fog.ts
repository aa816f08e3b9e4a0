import type Phaser from "phaser";
import { LAYER } from "../../combat/layers";
import { GameConfig } from "../../core/config";
import { paintOnce } from "../../core/screen/painted-texture";

const KEY = "demon_fog";
const SIDE = 256;
const DENSITY = 0.55;
/** The clear circle's share of the picture. */
const CLEAR = 0.5;

/** Fog over all of the screen but a circle around the player, who always stands in its middle. */
export function addDemonFog(scene: Phaser.Scene): Phaser.GameObjects.Image {
  paintOnce(scene, KEY, SIDE, SIDE, 1, (pen) => {
    const middle = SIDE / 2;
    const fog = pen.createRadialGradient(middle, middle, CLEAR * middle, middle, middle, 0.65 * middle);
    fog.addColorStop(0, "rgba(17,0,34,0)");
    fog.addColorStop(0.5, "rgba(17,0,34,0.55)");
    fog.addColorStop(1, "rgba(17,0,34,1)");
    pen.fillStyle = fog;
    pen.fillRect(0, 0, SIDE, SIDE);
  });
  return scene.add
    .image(GameConfig.GAME_WIDTH / 2, GameConfig.GAME_HEIGHT / 2, KEY)
    .setDepth(LAYER.DEMON_FOG)
    .setAlpha(DENSITY);
}

/** So far the player sees. */
export function clearFog(fog: Phaser.GameObjects.Image, radius: number): void {
  fog.setDisplaySize((2 * radius) / CLEAR, (2 * radius) / CLEAR);
}
