/*
 * Shows short coloured messages that come, stay a while, fade and destroy themselves. A call or a
 * bus request ends in `show`, which asks for the open panel, looks up its place, builds the
 * container, stacks it with its neighbours and sets the timer for `fade`. The list `toasts` is
 * shared by these steps: a message stays in it until it has faded out, so it keeps its slot in the
 * stack while it goes.
 */
import Phaser from "phaser";
import { eventBus } from "../core/bus/event-bus";
import { GameEvents } from "../core/bus/game-events";
import { GameConfig } from "../core/config";
import { buildTextStyle, colorToHex, FONT_SIZES, UI_COLORS } from "../core/screen/theme";
import { box, frame } from "./shapes";
import { wrapAt } from "./wrap-text";

declare module "../core/bus/event-payloads" {
  interface EventPayloads {
    "toast:show": [toast: ToastOptions];
  }
}

export type ToastType = "info" | "success" | "warning" | "error";

interface ToastOptions {
  message: string;
  /** Milliseconds until it fades; without them as long as its place lets it stay. */
  duration?: number;
  type?: ToastType;
}

interface Toast {
  container: Phaser.GameObjects.Container;
  height: number;
  /** Where the newest of its neighbours stands. */
  baseY: number;
  /**
   * The running tween of `y` alone. The alpha tweens aren't kept here, so a toast that is pushed
   * up goes on fading.
   */
  motion?: Phaser.Tweens.Tween;
}

const { PURPLE, GREEN, ORANGE, RED } = UI_COLORS.THEME;
const COLORS: Readonly<Record<ToastType, number>> = {
  info: PURPLE,
  success: GREEN,
  warning: ORANGE,
  error: RED,
};
const GAP = 10;
const FADE = 200;

export type ToastPlace = "screen" | "foot" | "upper";

/** A panel, and where it wants short words to stand while it's open. */
export interface ToastGround {
  readonly toasts: ToastPlace;
  /** The panel's middle. */
  readonly y: number;
  readonly height: number;
}

interface Place {
  readonly yOf: (panel: ToastGround) => number;
  readonly stayMs: number;
  readonly leaveMs: number;
  /** How far it climbs as it comes, and as it goes. */
  readonly rise: readonly [coming: number, going: number];
}

const PLACES: Readonly<Record<ToastPlace, Place>> = {
  screen: { yOf: () => GameConfig.GAME_HEIGHT - 150, stayMs: 2000, leaveMs: FADE, rise: [0, 30] },
  foot: { yOf: ({ y, height }) => y + height / 2 - 50, stayMs: 2000, leaveMs: FADE, rise: [20, 20] },
  upper: { yOf: ({ y }) => y - 200, stayMs: 1000, leaveMs: 1500, rise: [0, 20] },
};
/**
 * The place "screen" reads neither `y` nor `height`, so these zeros have no effect.
 */
const NO_PANEL: ToastGround = { toasts: "screen", y: 0, height: 0 };

/** Short messages over whatever is open. The newest stands lowest and pushes the others up. */
export class ToastManager {
  /** Newest first. */
  private readonly toasts: Toast[] = [];

  /**
   * `openPanel` is asked anew at each message, so a panel opened after the manager was made still
   * counts.
   */
  constructor(
    private readonly scene: Phaser.Scene,
    private readonly openPanel: () => ToastGround | undefined = () => undefined,
  ) {}

  /** Also shows what other rooms ask for on the bus, as long as this scene is the one that plays. */
  listen(): this {
    // Kept in a constant because `off` needs the very function that `on` got. Call `listen` once
    // per manager: a second call adds a second listener, and each request would show twice.
    const show = (toast: ToastOptions) => {
      if (this.scene.scene.isActive()) this.show(toast);
    };
    eventBus.on(GameEvents.TOAST_SHOW, show);
    // The bus outlives the scene, so without this it would go on holding the manager of a scene
    // that has ended.
    this.scene.events.once(Phaser.Scenes.Events.SHUTDOWN, () => eventBus.off(GameEvents.TOAST_SHOW, show));
    return this;
  }

  info(message: string, duration?: number): void {
    this.show({ message, duration, type: "info" });
  }

  success(message: string, duration?: number): void {
    this.show({ message, duration, type: "success" });
  }

  warning(message: string, duration?: number): void {
    this.show({ message, duration, type: "warning" });
  }

  error(message: string, duration?: number): void {
    this.show({ message, duration, type: "error" });
  }

  show({ message, duration, type = "info" }: ToastOptions): void {
    const panel = this.openPanel() ?? NO_PANEL;
    const { yOf, stayMs, leaveMs, rise } = PLACES[panel.toasts];
    const toast = this.build(message, COLORS[type] ?? COLORS.info, yOf(panel));
    const { container, baseY } = toast;
    // Must come before `arrange`, whose tween starts from the current `y`. On a panel with `y` 427
    // and height 600, "foot" gives 677, so the toast starts at 697 and climbs 20.
    container.setY(baseY + rise[0]);
    // `arrange` takes the first of the list for the newest, so a toast has to go in at the front,
    // and before that call.
    this.toasts.unshift(toast);
    this.arrange(baseY);
    this.scene.tweens.add({ targets: container, alpha: 1, duration: FADE, ease: "Back.easeOut" });
    // The stay counts from now and includes the fading in. A duration of 0 is kept, since `??`
    // replaces only a missing one. How it leaves is settled here, even if another panel opens
    // meanwhile.
    this.scene.time.delayedCall(duration ?? stayMs, () => this.fade(toast, leaveMs, rise[1]));
  }

  private build(message: string, color: number, baseY: number): Toast {
    const { GAME_WIDTH } = GameConfig;
    const style = buildTextStyle({
      fontSize: FONT_SIZES.BASE,
      color: colorToHex(color),
      align: "center",
      wordWrap: wrapAt(GAME_WIDTH - 80),
    });
    const text = this.scene.add.text(0, 0, message, style).setOrigin(0.5);
    // Lines are wrapped at 80 less than the game's width, so the 40 added here normally just reach
    // the upper bound; a short word still gets a box of 160.
    const width = Math.min(GAME_WIDTH - 40, Math.max(160, text.width + 40));
    const height = Math.max(40, text.height + 16);
    const background = this.scene.add.graphics();
    // Drawn about the container's origin, so that its `y` is the middle of the box, as `arrange`
    // reckons.
    box(background, -width / 2, -height / 2, width, height, 20, 0x000000, 0.9);
    frame(background, -width / 2, -height / 2, width, height, 20, UI_COLORS.BORDER.WIDTH.NORMAL, color);

    const container = this.scene.add.container(GAME_WIDTH / 2, baseY, [background, text]);
    return { container: container.setDepth(20000).setAlpha(0), height, baseY };
  }

  /** The newest at that place, and the others above it. */
  private arrange(baseY: number): void {
    let y = baseY;
    let newer: Toast | undefined;
    // Toasts shown at another place have another `baseY` and are left where they are. The filter
    // keeps the order, newest first.
    for (const toast of this.toasts.filter((other) => other.baseY === baseY)) {
      // The distance between two centres is half of each box and the gap: heights of 40 and 100
      // give 70 + 10 = 80.
      if (newer) y -= (newer.height + toast.height) / 2 + GAP;
      this.move(toast, y, FADE, "Sine.easeOut");
      newer = toast;
    }
  }

  private move(toast: Toast, y: number, duration: number, ease: string): void {
    // Two tweens of the same `y` would pull against each other, so the old one ends first.
    toast.motion?.stop();
    toast.motion = this.scene.tweens.add({ targets: toast.container, y, duration, ease });
  }

  private fade(toast: Toast, duration: number, rise: number): void {
    const { container } = toast;
    this.move(toast, container.y - rise, duration, "Sine.easeIn");
    this.scene.tweens.add({
      targets: container,
      alpha: 0,
      duration,
      ease: "Sine.easeIn",
      onComplete: () => {
        // One timer per toast calls `fade`, so the toast is still in the list here. The others
        // don't close up; they move when the next message comes.
        this.toasts.splice(this.toasts.indexOf(toast), 1);
        // A message that came shortly before the end may have started a new 200 ms move, which
        // would otherwise run on over a destroyed container.
        toast.motion?.stop();
        container.destroy();
      },
    });
  }
}
