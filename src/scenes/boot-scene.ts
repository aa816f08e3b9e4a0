import Phaser from "phaser";
import { askAgain } from "../core/ask-again";
import { SCENE_KEYS } from "../core/screen/scene-keys";
import { watchChip } from "../core/screen/without-chip";
import { keepOnePage } from "../core/storage/one-page";
import { isRenewed, needFile } from "./needed-file";

/** Prepares the input, and the drawing where no graphics chip does it, and hands over at once. */
export class BootScene extends Phaser.Scene {
  constructor() {
    super(SCENE_KEYS.BOOT);
  }

  async create(): Promise<void> {
    this.scale.getParentBounds();
    // Without this the page itself would scroll on these keys.
    this.input.keyboard?.addCapture("SPACE,UP,DOWN,LEFT,RIGHT,W,A,S,D");
    keepOnePage();
    if (this.renderer.type === Phaser.CANVAS) await drawOnCanvas(this.game);
    else watchChip(this.game);
    this.scene.start(SCENE_KEYS.PRELOAD);
  }
}

/** Fetched only where it's needed; there no word or button would show without it. */
async function drawOnCanvas(game: Phaser.Game): Promise<void> {
  const ask = () => askAgain(() => import("../ui/canvas/draw-on-canvas"));
  // One new page is enough: whatever keeps the file back would keep it back from the next one, too.
  const file = await (isRenewed() ? ask() : needFile(ask)).catch(() => undefined);
  if (file) file.drawOnCanvas(game);
  else await drawOnCanvas(game);
}
