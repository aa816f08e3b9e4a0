import Phaser from "phaser";
import { GameConfig } from "../src/core/config";
import { DensityPlugin, setDensity } from "../src/core/density";
import { setDevice } from "../src/core/device";

const { GAME_WIDTH, GAME_HEIGHT, BG_COLOR } = GameConfig;

/** One empty screen of the game, for looking at widgets and touching them. */
export class Stage {
  constructor(
    readonly game: Phaser.Game,
    readonly scene: Phaser.Scene,
  ) {}

  /** The engine finds out what a touch hits by what the last frame has drawn. */
  async frame(): Promise<void> {
    for (let i = 0; i < 2; i++) {
      await new Promise<void>((done) => this.game.events.once(Phaser.Core.Events.POST_RENDER, () => done()));
    }
  }

  /** Sets a finger down, in logical pixels. */
  press(x: number, y: number): Finger {
    return new Finger(this.game.canvas, x, y);
  }

  tap(x: number, y: number): void {
    this.press(x, y).lift();
  }

  destroy(): void {
    this.game.destroy(true);
  }
}

let touches = 0;

export class Finger {
  private readonly identifier = ++touches;

  constructor(
    private readonly canvas: HTMLCanvasElement,
    private x: number,
    private y: number,
  ) {
    this.send("touchstart");
  }

  moveTo(x: number, y: number): this {
    this.x = x;
    this.y = y;
    return this.send("touchmove");
  }

  lift(): this {
    return this.send("touchend");
  }

  /** The system takes the touch away, as for a call. */
  cancel(): this {
    return this.send("touchcancel");
  }

  private send(type: string): this {
    const { canvas, identifier } = this;
    const box = canvas.getBoundingClientRect();
    const pageX = box.left + (this.x / GAME_WIDTH) * box.width;
    const pageY = box.top + (this.y / GAME_HEIGHT) * box.height;
    const touch = new Touch({ identifier, target: canvas, pageX, pageY, clientX: pageX, clientY: pageY });
    canvas.dispatchEvent(
      new TouchEvent(type, { changedTouches: [touch], bubbles: true, cancelable: type !== "touchcancel" }),
    );
    return this;
  }
}

export async function startStage(density = 1): Promise<Stage> {
  setDevice({ userAgent: "", pixelRatio: density }, "high");
  setDensity(density);
  const parent = document.createElement("div");
  parent.style.cssText = `position:fixed;left:0;top:0;width:${GAME_WIDTH}px;height:${GAME_HEIGHT}px`;
  document.body.append(parent);
  return new Promise((done) => {
    const game = new Phaser.Game({
      type: Phaser.WEBGL,
      parent,
      width: GAME_WIDTH * density,
      height: GAME_HEIGHT * density,
      backgroundColor: BG_COLOR,
      scale: { mode: Phaser.Scale.FIT },
      input: { touch: true },
      audio: { noAudio: true },
      banner: false,
      plugins: { scene: [{ key: "DensityPlugin", plugin: DensityPlugin }] },
      scene: {
        key: "Stage",
        create(this: Phaser.Scene) {
          done(new Stage(game, this));
        },
      },
    });
  });
}
