/*
 * Builds a Phaser game with one empty scene and lets a test drive its time and touches by hand.
 * startStage sets device and density before it creates the game, and hands out a Stage as soon as
 * the scene is created. From the first call of `run` the engine's own loop stands still, and
 * frames come from the stage's clock. Fingers send real touch events to the canvas, so input takes
 * the engine's usual way.
 */
import Phaser from "phaser";
import { GameConfig } from "../src/core/config";
import { DensityPlugin, setDensity } from "../src/core/screen/density";
import { setDevice } from "../src/core/screen/device";
import { listAsDrawn, stepUnseen } from "./driver/engine";

const { GAME_WIDTH, GAME_HEIGHT, BG_COLOR } = GameConfig;

const FRAME_MS = 1000 / 60;

/** One empty screen of the game, for looking at widgets and touching them. It lives by itself until `run` is called. */
export class Stage {
  /**
   * Kept between calls, so each run goes on where the last one ended and the engine's time does
   * not jump back.
   */
  private time = Date.now();

  constructor(
    readonly game: Phaser.Game,
    readonly scene: Phaser.Scene,
  ) {}

  /** Lets so much of the game's time pass, at once and without drawing. */
  run(ms = FRAME_MS): void {
    // The loop is not started again, otherwise frames with the real clock would come between the
    // counted ones.
    this.game.loop.stop();
    const systemNow = Date.now;
    // The engine's tweens read the clock by themselves.
    Date.now = () => this.time;
    try {
      // Only whole frames are run: 20 ms take two of them, about 33 ms, and 0 ms takes none.
      for (let passed = 0; passed < ms; passed += FRAME_MS) {
        this.time += FRAME_MS;
        stepUnseen(this.game, this.time, FRAME_MS);
      }
    } finally {
      Date.now = systemNow;
    }
  }

  /** Sets a finger down, in logical pixels. */
  press(x: number, y: number): Finger {
    return new Finger(this.game, x, y);
  }

  tap(x: number, y: number): void {
    this.press(x, y).lift();
  }

  destroy(): void {
    // Phaser only queues the stop, and the frame run next carries it out. In the same way
    // `destroy` only marks the game, and as the loop stands still, one last step by hand has to
    // finish it.
    this.scene.scene.stop();
    this.run();
    this.game.destroy(true);
    this.game.step(this.time, 0);
  }
}

let touches = 0;

export class Finger {
  private readonly identifier = ++touches;

  constructor(
    private readonly game: Phaser.Game,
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
    const { identifier } = this;
    const { canvas } = this.game;
    listAsDrawn(this.game);
    const box = canvas.getBoundingClientRect();
    // The canvas may be shown at another size than the logical one. If it is twice as wide as
    // GAME_WIDTH, x = 100 lies 200 pixels from its left edge.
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
  // Resolves only from `create`, because before that the scene has no systems to put widgets on.
  return new Promise((done) => {
    const game = new Phaser.Game({
      type: Phaser.WEBGL,
      parent,
      width: GAME_WIDTH * density,
      height: GAME_HEIGHT * density,
      backgroundColor: BG_COLOR,
      scale: { mode: Phaser.Scale.FIT },
      input: { touch: true, activePointers: 2 },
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
