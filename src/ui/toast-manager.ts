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
  /** Milliseconds until it fades. */
  duration?: number;
  type?: ToastType;
}

interface Toast {
  container: Phaser.GameObjects.Container;
  height: number;
  climb?: Phaser.Tweens.Tween;
  isLeaving: boolean;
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

/**
 * Short messages near the bottom of the screen. The newest stands lowest and pushes the others up. Where that would
 * cover what the player wants to touch next, `aside` knows a better height, near the top: there they go down.
 */
export class ToastManager {
  /** Newest first. */
  private readonly toasts: Toast[] = [];
  private readonly baseY = GameConfig.GAME_HEIGHT - 150;

  constructor(
    private readonly scene: Phaser.Scene,
    private readonly aside: () => number | undefined = () => undefined,
  ) {}

  /** Also shows what other rooms ask for on the bus, as long as this scene is the one that plays. */
  listen(): this {
    const show = (toast: ToastOptions) => {
      if (this.scene.scene.isActive()) this.show(toast);
    };
    eventBus.on(GameEvents.TOAST_SHOW, show);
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

  show({ message, duration = 2000, type = "info" }: ToastOptions): void {
    const toast = this.build(message, COLORS[type] ?? COLORS.info);
    this.toasts.unshift(toast);
    this.makeRoom();
    this.scene.tweens.add({ targets: toast.container, alpha: 1, duration: FADE, ease: "Back.easeOut" });
    this.scene.time.delayedCall(duration, () => this.fade(toast));
  }

  private build(message: string, color: number): Toast {
    const { GAME_WIDTH } = GameConfig;
    const style = buildTextStyle({
      fontSize: FONT_SIZES.BASE,
      color: colorToHex(color),
      align: "center",
      wordWrap: wrapAt(GAME_WIDTH - 80),
    });
    const text = this.scene.add.text(0, 0, message, style).setOrigin(0.5);
    const width = Math.min(GAME_WIDTH - 40, Math.max(160, text.width + 40));
    const height = Math.max(40, text.height + 16);
    const background = this.scene.add.graphics();
    box(background, -width / 2, -height / 2, width, height, 20, 0x000000, 0.9);
    frame(background, -width / 2, -height / 2, width, height, 20, UI_COLORS.BORDER.WIDTH.NORMAL, color);

    const y = this.aside() ?? this.baseY;
    const container = this.scene.add.container(GAME_WIDTH / 2, y, [background, text]);
    return { container: container.setDepth(20000).setAlpha(0), height, isLeaving: false };
  }

  /** Also when what they stand aside for has come or gone. */
  makeRoom(): void {
    const aside = this.aside();
    const way = aside === undefined ? -1 : 1;
    let y = aside ?? this.baseY;
    for (const [i, toast] of this.toasts.entries()) {
      const newer = this.toasts[i - 1];
      if (newer) y += way * ((newer.height + toast.height) / 2 + GAP);
      if (toast.isLeaving || (!newer && toast.container.y === y)) continue;
      toast.climb?.stop();
      toast.climb = this.scene.tweens.add({
        targets: toast.container,
        y,
        duration: FADE,
        ease: "Sine.easeOut",
      });
    }
  }

  private fade(toast: Toast): void {
    toast.isLeaving = true;
    toast.climb?.stop();
    this.scene.tweens.add({
      targets: toast.container,
      alpha: 0,
      y: toast.container.y - 30,
      duration: FADE,
      ease: "Sine.easeIn",
      onComplete: () => {
        this.toasts.splice(this.toasts.indexOf(toast), 1);
        toast.container.destroy();
      },
    });
  }
}
