import Phaser from "phaser";
import { awaitArrival } from "../core/screen/await-arrival";
import { SCENE_KEYS } from "../core/screen/scene-keys";
import { watchChip } from "../core/screen/without-chip";
import { keepOnePage } from "../core/storage/one-page";

/** Prepares the input, and the drawing where no graphics chip does it, and hands over at once. */
export class BootScene extends Phaser.Scene {
  constructor() {
    super(SCENE_KEYS.BOOT);
  }

  preload(): void {
    if (this.renderer.type === Phaser.CANVAS) awaitArrival(this, "canvas", drawOnCanvas(this.game));
    else watchChip(this.game);
  }

  create(): void {
    this.scale.getParentBounds();
    // Without this the page itself would scroll on these keys.
    this.input.keyboard?.addCapture("SPACE,UP,DOWN,LEFT,RIGHT,W,A,S,D");
    keepOnePage();
    this.scene.start(SCENE_KEYS.PRELOAD);
  }
}

/** Fetched only where it's needed. */
async function drawOnCanvas(game: Phaser.Game): Promise<void> {
  (await import("../ui/canvas/draw-on-canvas")).drawOnCanvas(game);
}
