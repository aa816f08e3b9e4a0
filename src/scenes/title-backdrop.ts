/*
 * Paints the night behind the title from gradients, so the sky, the halo and the motes need no
 * files. The sky can be had alone, which is what the preload scene uses while pictures are still
 * on their way; the full backdrop lays the halo, the landscape and the motes over it. Objects are
 * added from back to front, and that order decides what covers what.
 */
import type Phaser from "phaser";
import { GameConfig } from "../core/config";
import { paintOnce } from "../core/screen/painted-texture";

const { GAME_WIDTH: W, GAME_HEIGHT: H } = GameConfig;
const SKY = "title_sky";
const HALO = "title_halo";
const MOTE = "title_mote";
const LANDSCAPE = "title_landscape";

/**
 * Fills a whole texture with the gradient that `fill` returns. The gradient is measured in the
 * texture's own pixels, not in those of the screen.
 */
function paint(
  scene: Phaser.Scene,
  key: string,
  width: number,
  height: number,
  fill: (pen: CanvasRenderingContext2D) => CanvasGradient,
): void {
  paintOnce(scene, key, width, height, 1, (pen) => {
    pen.fillStyle = fill(pen);
    pen.fillRect(0, 0, width, height);
  });
}

export function addNightSky(scene: Phaser.Scene): void {
  // The colour changes only from top to bottom, so a strip 2 wide is enough and is stretched over
  // the full width.
  paint(scene, SKY, 2, H, (context) => {
    const sky = context.createLinearGradient(0, 0, 0, H);
    sky.addColorStop(0, "rgb(26, 10, 46)");
    sky.addColorStop(1, "rgb(10, 10, 10)");
    return sky;
  });
  scene.add.image(0, 0, SKY).setOrigin(0).setDisplaySize(W, H);
}

/** Night over the mountains where the remains lie, and the motes that rise from them. */
export function addTitleBackdrop(scene: Phaser.Scene): void {
  addNightSky(scene);
  paint(scene, HALO, 256, 256, (context) => {
    // Fades to nothing at 128, where the texture ends, so that no square edge shows. Within the
    // inner 20 the gold is even.
    const halo = context.createRadialGradient(128, 128, 20, 128, 128, 128);
    halo.addColorStop(0, "rgba(255, 215, 0, 0.3)");
    halo.addColorStop(0.4, "rgba(168, 85, 247, 0.16)");
    halo.addColorStop(1, "rgba(168, 85, 247, 0)");
    return halo;
  });
  scene.add.image(W / 2, 0.2 * H, HALO).setDisplaySize(360, 360);
  // Without the picture the night simply has no mountains; Phaser would otherwise show its
  // placeholder for a missing texture.
  if (scene.textures.exists(LANDSCAPE)) scene.add.image(W / 2, H, LANDSCAPE).setOrigin(0.5, 1);

  paint(scene, MOTE, 32, 32, (context) => {
    const glow = context.createRadialGradient(16, 16, 0, 16, 16, 16);
    glow.addColorStop(0, "rgba(255, 246, 207, 1)");
    glow.addColorStop(0.25, "rgba(255, 215, 0, 0.5)");
    glow.addColorStop(1, "rgba(255, 215, 0, 0)");
    return glow;
  });
  // One mote comes every 450 ms. Running 9000 ms ahead means that about 20 have already been sent
  // out when the title appears, instead of an empty sky that slowly fills. Their opacity begins
  // and ends at 0, so none pops in or out.
  scene.add.particles(0, 0, MOTE, {
    x: { min: 0, max: W },
    y: { min: 0.6 * H, max: H },
    lifespan: { min: 6000, max: 11000 },
    speedX: { min: -6, max: 6 },
    speedY: { min: -36, max: -14 },
    scale: { min: 0.08, max: 0.3 },
    alpha: { values: [0, 0.8, 0.5, 0], interpolation: "linear" },
    frequency: 450,
    advance: 9000,
    blendMode: "ADD",
  });
}
