/*
 * Keeps track of which scene is current and which came before it, and passes each change on to the
 * engine and the event bus. A change runs in a fixed order: old screen out, start, bookkeeping,
 * event, new screen in; requests made meanwhile are dropped. Pushing and popping move the current
 * key along with a stack, while overlays leave both alone. `init` has to come first, since without
 * a game nothing can be started.
 */
import type Phaser from "phaser";
import { type EventBus, eventBus } from "../bus/event-bus";
import { GameEvents } from "../bus/game-events";
import { GameLogger } from "../logger";

/**
 * Merges one more event into the bus's payload types; nothing of it exists at run time.
 */
declare module "../bus/event-payloads" {
  interface EventPayloads {
    /** The overlay that has gone. */
    "ui:close": [key: string];
  }
}

const log = GameLogger.create("SceneManager");

interface SceneEntry {
  key: string;
  scene: Phaser.Types.Scenes.SceneType;
}

type Transition = "none" | "fade" | "slideLeft" | "slideRight" | "slideUp" | "slideDown";

interface SceneChange {
  transition?: Transition;
  duration?: number;
  data?: object;
  /**
   * Runs while the change still counts as going on, so a `changeScene` called from here is
   * ignored.
   */
  onComplete?: () => void;
}

/** Where the old screen goes, in screens; the new one comes from the other side. */
const SLIDES: Readonly<Partial<Record<Transition, { x: number; y: number }>>> = {
  slideLeft: { x: -1, y: 0 },
  slideRight: { x: 1, y: 0 },
  slideUp: { x: 0, y: -1 },
  slideDown: { x: 0, y: 1 },
};

/**
 * Changes scenes with a transition, stacks them, and lays one over another. The screens that there are need none of it:
 * each starts the next by itself.
 */
export class SceneManager {
  private engine: Phaser.Game | undefined;
  private current: string | undefined;
  private previous: string | undefined;
  private changing = false;
  /**
   * Keys of the paused scenes beneath the current one, the latest last. The current key itself
   * isn't in it.
   */
  private readonly stack: string[] = [];

  constructor(private readonly bus: EventBus) {}

  init(game: Phaser.Game): void {
    this.engine = game;
  }

  get game(): Phaser.Game {
    if (!this.engine) throw new Error("SceneManager 尚未初始化");
    return this.engine;
  }

  get currentSceneKey(): string | undefined {
    return this.current;
  }

  get previousSceneKey(): string | undefined {
    return this.previous;
  }

  get isTransitioning(): boolean {
    return this.changing;
  }

  getCurrentScene(): Phaser.Scene | undefined {
    return this.sceneOf(this.current);
  }

  /** What runs first in the engine, whoever has started it. */
  getActiveScene(): Phaser.Scene | undefined {
    return this.engine?.scene.getScenes(true)[0];
  }

  /** From now on the scene can be started by its key. */
  registerScene({ key, scene }: SceneEntry): void {
    this.game.scene.add(key, scene);
  }

  async changeScene(key: string, change: SceneChange = {}): Promise<void> {
    if (this.changing) {
      log.warn("正在過渡中，忽略場景切換請求");
      return;
    }
    const { transition = "fade", duration = 300, data, onComplete } = change;
    this.changing = true;
    try {
      const from = this.getCurrentScene();
      // The very first change has no old screen: it starts at once, with no transition out or in.
      if (from) {
        await this.performTransition(from, transition, duration, "out");
        // Started through the old scene, which the engine stops in exchange. The game's own scene
        // manager would leave it running.
        from.scene.start(key, data);
      } else this.engine?.scene.start(key, data);
      // Has to precede the lookup of `to` below, which would otherwise find the old scene again.
      this.moveTo(key);
      this.bus.emit(GameEvents.SCENE_CHANGE, key, data);
      const to = from && this.getCurrentScene();
      if (to) {
        // The engine starts it with its next frame; a scene that was open before has no camera until then.
        await new Promise((done) => to.sys.events.once("create", done));
        await this.performTransition(to, transition, duration, "in");
      }
      onComplete?.();
    } finally {
      // Also after an error, or every later change would be ignored.
      this.changing = false;
    }
  }

  /** Shows a scene and keeps the current one, paused, for `popScene`. */
  pushScene(key: string, data?: object): void {
    // Looked up before the pause, as only running scenes are found and the current one may be the
    // only one.
    const host = this.getActiveScene();
    if (this.current) {
      this.stack.push(this.current);
      this.engine?.scene.pause(this.current);
    }
    this.moveTo(key);
    host?.scene.launch(key, data);
    this.bus.emit(GameEvents.SCENE_CHANGE, key, data);
  }

  popScene(): void {
    const key = this.stack.pop();
    if (!key) {
      log.warn("場景堆疊為空");
      return;
    }
    if (this.current) this.engine?.scene.stop(this.current);
    // The scene just stopped becomes the previous one: with A beneath B, a pop leaves A current
    // and B previous, so `goBack` would start B again.
    this.moveTo(key);
    this.engine?.scene.resume(key);
    this.bus.emit(GameEvents.SCENE_CHANGE, key);
  }

  /** Lays a scene over the current one, which waits beneath. */
  openOverlay(key: string, data?: object): void {
    if (!this.engine) return;
    const host = this.getActiveScene();
    if (this.current) this.engine.scene.pause(this.current);
    host?.scene.launch(key, data);
    // Drawing follows the order of the engine's scene list, which a launch doesn't change.
    this.engine.scene.bringToTop(key);
    this.bus.emit(GameEvents.UI_OPEN, key);
  }

  closeOverlay(key: string): void {
    if (!this.engine) return;
    this.engine.scene.stop(key);
    // Works without a stack because `openOverlay` never changed the current key.
    if (this.current) this.engine.scene.resume(this.current);
    this.bus.emit(GameEvents.UI_CLOSE, key);
  }

  restartCurrentScene(data?: object): void {
    this.getCurrentScene()?.scene.restart(data);
  }

  async goBack(change?: SceneChange): Promise<void> {
    // One step, not a history: the change swaps both keys, so going back twice from B to A ends at
    // B again.
    if (this.previous) await this.changeScene(this.previous, change);
    else log.warn("沒有上一個場景");
  }

  clearStack(): void {
    // Stops only what waits beneath; the current scene goes on, and no event is sent.
    for (const key of this.stack) this.engine?.scene.stop(key);
    this.stack.length = 0;
  }

  getStackDepth(): number {
    return this.stack.length;
  }

  isSceneActive(key: string): boolean {
    return this.engine?.scene.isActive(key) ?? false;
  }

  isSceneVisible(key: string): boolean {
    return this.engine?.scene.isVisible(key) ?? false;
  }

  private moveTo(key: string): void {
    this.previous = this.current;
    this.current = key;
  }

  private sceneOf(key: string | undefined): Phaser.Scene | undefined {
    return key === undefined ? undefined : (this.engine?.scene.getScene(key) ?? undefined);
  }

  private performTransition(
    scene: Phaser.Scene,
    transition: Transition,
    duration: number,
    way: "out" | "in",
  ): Promise<void> {
    const camera = scene.cameras.main;
    const slide = SLIDES[transition];
    // `done` may be called twice, by the transition and later by the shutdown; a settled promise
    // ignores the second call.
    return new Promise((done) => {
      // Whoever closes it meanwhile ends the transition too.
      scene.sys.events.once("shutdown", done);
      if (transition === "fade") {
        // The camera calls this in each frame of the fade, and only a progress of 1 ends it.
        const whenFull = (_: unknown, progress: number) => progress === 1 && done();
        if (way === "out") camera.fadeOut(duration, 0, 0, 0, whenFull);
        else camera.fadeIn(duration, 0, 0, 0, whenFull);
      } else if (slide) {
        const width = slide.x * camera.displayWidth;
        const height = slide.y * camera.displayHeight;
        // With `slideLeft` and a camera 360 wide, the old scene scrolls from where it is to -360,
        // and the new one from 360 to 0.
        if (way === "in") camera.setScroll(-width, -height);
        this.slideTo(scene, way === "out" ? { x: width, y: height } : { x: 0, y: 0 }, duration, done);
      } else done();
    });
  }

  private slideTo(
    scene: Phaser.Scene,
    { x, y }: { x: number; y: number },
    duration: number,
    onComplete: () => void,
  ): void {
    const targets = scene.cameras.main;
    // The tween belongs to the scene and dies with it, without `onComplete`; then only the
    // shutdown listener ends the wait.
    scene.tweens.add({ targets, scrollX: x, scrollY: y, duration, ease: "Power2", onComplete });
  }
}

export const sceneManager = new SceneManager(eventBus);
