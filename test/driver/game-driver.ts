import type Phaser from "phaser";
import { eventBus } from "../../src/core/bus/event-bus";
import { GameConfig } from "../../src/core/config";
import { type TextParams, translate, type UiKey } from "../../src/core/locale";
import { density } from "../../src/core/screen/density";
import { gameState } from "../../src/core/state/game-state";
import { storage } from "../../src/core/storage/storage";
import { activeScenes, listAsDrawn, type SeenText, seenTexts, stepUnseen, updateLoaders } from "./engine";
import { nextTask, realDelay, realNow, runAnimationFrames } from "./page-time";
import { LATE_MS } from "./stand-in-phone";
import type { StartOptions } from "./start-options";
import type { SteppedClock } from "./stepped-clock";
import { awaitsPictures, countStock, type Stock } from "./stock";

const FRAME_MS = 1000 / 60;
/** Where the thumb comes down to steer. */
const THUMB = { x: GameConfig.GAME_WIDTH / 2, y: 640 };
/** The joystick's full deflection. */
const REACH = 40;

/** "battle.killCount", "geng_jing", "{count}" or what becomes of a number that isn't one. */
const ODD_TEXT = /(^|\s)[a-z]\w*([._][a-z]\w*)+(\s|$)|\{\w+\}|\b(undefined|null|NaN|Infinity)\b|\[object/;

type Condition = () => unknown;

/** Plays the real game: by frames instead of the display's time, by touches, and by what a player knows. */
export class GameDriver {
  /** Around the game, when it was started in one. */
  phone: StartOptions["phone"];
  private thumb: { x: number; y: number } | undefined;
  private readonly oddTexts = new Set<string>();
  /** Does all that the game has to do in a frame, or for a touch: whoever measures it stands in between. */
  doWork = (work: () => void): void => work();
  /** Waited for just before a frame's work and just after it. */
  lookAtClock: ((isAfter: boolean) => Promise<void>) | undefined;

  constructor(
    readonly game: Phaser.Game,
    readonly clock: SteppedClock,
    protected readonly seed: number,
    /** What the page reported as a fault, in words. */
    readonly errors: readonly string[],
  ) {}

  // ---- Time

  /** One sixtieth of a second. Drawing is most of the work, so a frame is only drawn when asked. */
  async frame(draw = false): Promise<void> {
    await this.finishLoading();
    await this.lookAtClock?.(false);
    this.doWork(() => this.step(draw));
    await this.lookAtClock?.(true);
    await nextTask();
  }

  private step(draw: boolean): void {
    this.clock.advance(FRAME_MS);
    const { game } = this;
    const time = performance.now();
    Object.assign(game.loop, {
      now: time,
      time,
      lastTime: time,
      delta: FRAME_MS,
      rawDelta: FRAME_MS,
      actualFps: 60,
      frame: game.loop.frame + 1,
    });
    if (draw) game.step(time, FRAME_MS);
    else stepUnseen(game, time, FRAME_MS);
    runAnimationFrames();
  }

  /** The game's time stands still while files are on their way, so that each run sees them arrive at the same moment. */
  private async finishLoading(): Promise<void> {
    for (let tries = 0; ; tries++) {
      const files = updateLoaders(this.game);
      if (files.length === 0) return;
      if (tries > 10_000) throw new Error(`These files never arrive: ${files.join(", ")}`);
      await realDelay(2);
    }
  }

  async run(seconds: number, { draw = false } = {}): Promise<void> {
    for (let frames = Math.round(seconds * 60); frames > 0; frames--) await this.frame(draw);
  }

  /** Runs until the condition holds, and fails with `what` when it doesn't within so many seconds of the game. */
  async waitFor(condition: Condition, what: string, seconds = 30): Promise<void> {
    const start = realNow();
    for (let frames = 0; !condition(); frames++) {
      if (frames > seconds * 60) {
        // The game's time flies: what the machine itself has to do (decode, fetch) gets some of its own.
        if (realNow() - start > 20_000)
          throw new Error(`Waited ${seconds} s in vain: ${what}. ${this.describe()}`);
        await realDelay(5);
      }
      await this.frame();
    }
  }

  // ---- Touch, in logical pixels

  async tap(x: number, y: number): Promise<void> {
    // There is one thumb: it lets go of the joystick first, and needs a moment to turn to a card.
    if (this.thumb) {
      this.release();
      if (gameState.isPaused) await this.run(0.45);
    }
    this.touch("mousemove", x, y, 0);
    this.touch("mousedown", x, y, 1);
    await this.run(0.05);
    this.touch("mouseup", x, y, 0);
    await this.frame();
  }

  /** Taps a label that is on the screen: a whole text first, else one that holds the words. */
  async tapText(words: string): Promise<void> {
    const find = () => {
      const texts = this.texts();
      return (
        texts.findLast(({ text }) => text.trim() === words) ??
        texts.findLast(({ text }) => text.includes(words))
      );
    };
    // A screen may just be opening.
    for (let waited = 0; waited < 10 && !find(); waited++) await this.run(0.1);
    const label = find();
    if (!label) throw new Error(`"${words}" isn't on the screen. ${this.describe()}`);
    await this.tap(label.x, label.y);
  }

  async drag(fromX: number, fromY: number, toX: number, toY: number, seconds = 0.3): Promise<void> {
    this.touch("mousemove", fromX, fromY, 0);
    this.touch("mousedown", fromX, fromY, 1);
    const steps = Math.max(2, Math.round(seconds * 60));
    for (let step = 1; step <= steps; step++) {
      this.touch(
        "mousemove",
        fromX + ((toX - fromX) * step) / steps,
        fromY + ((toY - fromY) * step) / steps,
        1,
      );
      await this.frame();
    }
    this.touch("mouseup", toX, toY, 0);
    await this.frame();
  }

  /** Puts the thumb on the joystick and pushes it fully that way, until the next `hold` or `release`. */
  hold(dx: number, dy: number): void {
    const length = Math.hypot(dx, dy);
    if (length === 0) {
      this.release();
      return;
    }
    if (!this.thumb) {
      this.touch("mousemove", THUMB.x, THUMB.y, 0);
      this.touch("mousedown", THUMB.x, THUMB.y, 1);
    }
    this.thumb = { x: THUMB.x + (dx / length) * REACH, y: THUMB.y + (dy / length) * REACH };
    this.touch("mousemove", this.thumb.x, this.thumb.y, 1);
  }

  release(): void {
    if (this.thumb) this.touch("mouseup", this.thumb.x, this.thumb.y, 0);
    this.thumb = undefined;
  }

  private touch(type: string, x: number, y: number, buttons: number): void {
    const { canvas } = this.game;
    const box = canvas.getBoundingClientRect();
    listAsDrawn(this.game);
    const event = new MouseEvent(type, {
      bubbles: true,
      cancelable: true,
      clientX: box.left + (x / GameConfig.GAME_WIDTH) * box.width,
      clientY: box.top + (y / GameConfig.GAME_HEIGHT) * box.height,
      buttons,
    });
    this.doWork(() => canvas.dispatchEvent(event));
  }

  // ---- What can be seen

  /** The labels on the screen, with their middles in logical pixels. */
  texts(): SeenText[] {
    const labels = seenTexts(this.game);
    for (const { text } of labels) if (ODD_TEXT.test(text)) this.oddTexts.add(text);
    return labels.map((label) => ({
      ...label,
      x: label.x / density(),
      y: label.y / density(),
    }));
  }

  /** What stood on the screen since the last time and nobody has written: keys without a text, empty places. */
  takeOddTexts(): string[] {
    const odd = [...this.oddTexts];
    this.oddTexts.clear();
    return odd;
  }

  shows(words: string): boolean {
    return this.texts().some(({ text }) => text.includes(words));
  }

  /** A text of the game in its current language. */
  word(key: UiKey, params?: TextParams): string {
    return translate(key, params);
  }

  /** The canvas as a PNG's data address. */
  async screenshot(): Promise<string> {
    await this.frame();
    this.game.step(performance.now(), 0);
    return this.game.canvas.toDataURL("image/png");
  }

  /** Where the game stands, for a failure's message. */
  describe(): string {
    const scenes = activeScenes(this.game).map((scene) => scene.scene.key);
    const texts = this.texts().map(({ text }) => text.replaceAll("\n", " "));
    return `Phase ${gameState.phase}, scenes ${scenes.join(", ")}, on the screen: ${texts.slice(0, 30).join(" | ")}`;
  }

  // ---- Screens

  get scenes(): string[] {
    return activeScenes(this.game).map((scene) => scene.scene.key);
  }

  /** Whether the open scenes have nothing to show: they aren't built yet. */
  get isBlank(): boolean {
    return activeScenes(this.game).every((scene) => scene.children.length === 0);
  }

  async waitForScene(key: string, seconds = 30): Promise<void> {
    await this.waitFor(() => this.game.scene.isActive(key), `the scene ${key}`, seconds);
    await this.frame();
  }

  /** Closes what is open and goes to a scene. */
  async open(key: string, data?: object): Promise<void> {
    await this.closeScenes();
    this.game.scene.start(key, data);
    await this.waitForScene(key);
  }

  /** Closes what is open and shows a scene that isn't part of the game. */
  async openForeign(key: string, scene: Phaser.Scene): Promise<void> {
    await this.closeScenes();
    this.game.scene.add(key, scene, true);
    await this.waitForScene(key);
  }

  openTitle(): Promise<void> {
    return this.open("TitleScene");
  }

  private async closeScenes(): Promise<void> {
    this.release();
    // A picture that comes later is let go, but until then somebody waits for it.
    await this.finishLoading();
    for (const scene of this.game.scene.scenes)
      if (scene.sys.isActive() || scene.sys.isPaused() || scene.sys.isSleeping()) this.game.scene.stop(scene);
    await this.run(0.1);
  }

  /** Hides the page as the phone does when the player leaves, or shows it again. */
  async setHidden(hidden: boolean): Promise<void> {
    Object.defineProperty(document, "hidden", { configurable: true, value: hidden });
    Object.defineProperty(document, "visibilityState", {
      configurable: true,
      value: hidden ? "hidden" : "visible",
    });
    document.dispatchEvent(new Event("visibilitychange"));
    await nextTask();
  }

  /** What the device remembers. */
  get storage(): typeof storage {
    return storage;
  }

  get state(): typeof gameState {
    return gameState;
  }

  get events(): typeof eventBus {
    return eventBus;
  }

  /** Closes all screens and counts what is left. */
  async stockAtRest(): Promise<Stock> {
    await this.closeScenes();
    // Whatever is still on its way comes first: a slow phone's answer, and pictures, which somebody awaits.
    await this.run(1 + LATE_MS / 1000);
    for (let waited = 0; waited < 2000 && awaitsPictures(this.game); waited += 20) await realDelay(20);
    const stock = countStock(this.game);
    stock.listeners += eventBus.listenerCount();
    stock.timers += this.clock.waiting;
    return stock;
  }
}
