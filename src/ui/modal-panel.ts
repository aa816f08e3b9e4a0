import Phaser from "phaser";
import { eventBus } from "../core/bus/event-bus";
import { GameEvents } from "../core/bus/game-events";
import { GameConfig } from "../core/config";
import { deviceTier } from "../core/screen/device";
import { buildTextStyle, colorToHex, FONT_SIZES, UI_COLORS } from "../core/screen/theme";
import { onlyDefined } from "../core/storage/stored-values";
import { fitText } from "./fit-text";
import { IconSize, toIconKey } from "./icons/icon-catalogue";
import { iconManager } from "./icons/icon-manager";
import { limitTouches } from "./limit-touches";
import { onClick } from "./press";
import { ROUNDED_RECT_MARGIN, RoundedRectTextureCache } from "./rounded-rect-texture-cache";
import { box, frame } from "./shapes";
import type { ToastPlace } from "./toast-manager";

declare module "../core/bus/event-payloads" {
  interface EventPayloads {
    /** A panel's title; from the panel manager its key. */
    "ui:panelOpen": [panel: string];
    "ui:panelClose": [panel: string];
  }
}

interface PanelConfig {
  width: number;
  height: number;
  title: string;
  x?: number;
  y?: number;
  /** An icon key, or an emoji. */
  titleIcon?: string;
  bgColor?: number;
  bgAlpha?: number;
  borderColor?: number;
  /** 0: no border. */
  borderWidth?: number;
  cornerRadius?: number;
  showCloseButton?: boolean;
  showOverlay?: boolean;
  overlayAlpha?: number;
  /** Milliseconds; 0 opens and closes at once, as weak devices do. */
  animationDuration?: number;
  /** Where short words stand while it's open. */
  toasts?: ToastPlace;
  onClose?: () => void;
}

/** A place for content, from its upper left corner. */
export interface Room {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
}

/** Of whatever asks over an open panel: that one is dimmed, and can't be touched. */
export const DIALOG_DEPTH = 10_000;

const MARGIN = 15;
const TITLE_HEIGHT = 64;

const { THEME, BORDER, PANEL_DIMENSIONS } = UI_COLORS;
const { GAMEOBJECT_POINTER_DOWN, GAMEOBJECT_POINTER_UP, GAMEOBJECT_POINTER_OVER, GAMEOBJECT_POINTER_OUT } =
  Phaser.Input.Events;

const PICTURE = /[\u{1F300}-\u{1F9FF}]/u;

function complete(config: PanelConfig): Required<PanelConfig> {
  const { GAME_WIDTH, GAME_HEIGHT, SAFE_AREA } = GameConfig;
  return {
    x: GAME_WIDTH / 2,
    y: (GAME_HEIGHT + SAFE_AREA.TOP - SAFE_AREA.BOTTOM) / 2,
    titleIcon: "",
    bgColor: 0x1a1a2e,
    bgAlpha: 0.98,
    borderColor: THEME.PURPLE,
    borderWidth: 2,
    cornerRadius: PANEL_DIMENSIONS.CORNER_RADIUS,
    showCloseButton: true,
    showOverlay: true,
    overlayAlpha: 0.7,
    animationDuration: config.animationDuration ?? (deviceTier() === "low" ? 0 : 200),
    toasts: "screen",
    onClose: () => {},
    ...onlyDefined(config),
    height: Math.min(config.height, GAME_HEIGHT - SAFE_AREA.TOP - SAFE_AREA.BOTTOM - 20),
  };
}

/** Keeps a touch from whatever listens to the whole scene. */
function stopTouches(object: Phaser.GameObjects.GameObject): void {
  const stop = (_p: unknown, _x: number, _y: number, event: Phaser.Types.Input.EventData) =>
    event.stopPropagation();
  object.on(GAMEOBJECT_POINTER_DOWN, stop).on(GAMEOBJECT_POINTER_UP, stop);
}

/**
 * The base of every panel and dialog: a dimmed screen, a box with title and close button, and room for content.
 * It is built once, opened and closed any number of times, and destroyed with its scene.
 */
export class ModalPanel {
  readonly config: Required<PanelConfig>;
  readonly container: Phaser.GameObjects.Container;
  private readonly contentContainer: Phaser.GameObjects.Container;
  readonly overlay: Phaser.GameObjects.Rectangle | null;
  closeButtonElements: Phaser.GameObjects.GameObject[] = [];
  /** Told after every close, whoever asked for it. The panel manager listens here. */
  afterClose: (() => void) | undefined;
  /** What shows itself anew at every opening; `Tabs` are among them. */
  readonly atOpening: (() => void)[] = [];
  /** The sheet that lies over the content, if one does. It goes when the panel closes or turns to a tab. */
  sheet: { readonly isDialog: boolean; close(): void; turnAway(): void } | undefined;
  private isOpen = false;

  constructor(
    readonly scene: Phaser.Scene,
    config: PanelConfig,
  ) {
    this.config = complete(config);
    const { x, y } = this.config;
    this.container = scene.add.container(x, y).setDepth(1000).setAlpha(0).setScale(0.8).setVisible(false);
    this.contentContainer = scene.add.container(0, 0);
    // A second tap on a button must not act while the panel fades away.
    limitTouches(this.contentContainer, () => this.isOpen);

    this.overlay = this.config.showOverlay ? this.buildOverlay() : null;
    this.buildBackground();
    this.buildTitle();
    if (this.config.showCloseButton) this.buildCloseButton();
    this.container.add(this.contentContainer);
  }

  get opened(): boolean {
    return this.isOpen;
  }

  /** All that lies below the title. */
  get room(): Room {
    const { width, height } = this.config;
    return {
      x: MARGIN - width / 2,
      y: TITLE_HEIGHT - height / 2,
      width: width - 2 * MARGIN,
      height: height - TITLE_HEIGHT - MARGIN,
    };
  }

  open(): this {
    if (this.isOpen) return this;
    this.isOpen = true;
    for (const part of [this.overlay, this.container])
      if (part) this.scene.children.bringToTop(part.setVisible(true));
    // The engine moves them above what lies higher, too, and doesn't sort by itself.
    this.scene.children.queueDepthSort();
    this.animate(1, 1, this.config.overlayAlpha, "easeOut");

    eventBus.emit(GameEvents.UI_PANEL_OPEN, this.config.title);
    this.onOpen();
    for (const show of this.atOpening) show();
    this.bringCloseButtonToTop();
    return this;
  }

  /** For a question that is asked anew each time: once it has closed, nothing of it is left. */
  openOnce(): this {
    this.afterClose = () =>
      void this.scene.time.delayedCall(this.config.animationDuration, () => this.destroy());
    return this.open();
  }

  close(): this {
    if (!this.isOpen) return this;
    this.isOpen = false;
    this.sheet?.close();
    this.onClose();
    this.animate(0, 0.8, 0, "easeIn");

    this.config.onClose();
    eventBus.emit(GameEvents.UI_PANEL_CLOSE, this.config.title);
    this.afterClose?.();
    return this;
  }

  toggle(): this {
    return this.isOpen ? this.close() : this.open();
  }

  getContentContainer(): Phaser.GameObjects.Container {
    return this.contentContainer;
  }

  addContent(object: Phaser.GameObjects.GameObject): this {
    this.contentContainer.add(object);
    return this;
  }

  clearContent(): this {
    this.contentContainer.removeAll(true);
    return this;
  }

  setPosition(x: number, y: number): this {
    this.container.setPosition(x, y);
    return this;
  }

  setDepth(depth: number): this {
    this.container.setDepth(depth);
    this.overlay?.setDepth(depth - 1);
    return this;
  }

  /** Keeps the way out above whatever a subclass has added. */
  bringCloseButtonToTop(): void {
    for (const part of this.closeButtonElements) {
      if (this.container.exists(part)) this.container.bringToTop(part);
    }
  }

  destroy(): void {
    this.onDestroy();
    this.isOpen = false;
    this.scene.tweens.killTweensOf([this.container, this.overlay]);
    this.overlay?.destroy();
    this.container.destroy();
  }

  /** For subclasses: runs when the panel has started to open. */
  protected onOpen(): void {}

  /** For subclasses: runs when the panel starts to close, also when it is destroyed while it's open. */
  protected onClose(): void {}

  /** Runs before anything of the panel is destroyed. */
  protected onDestroy(): void {
    if (this.isOpen) this.onClose();
  }

  private animate(alpha: number, scale: number, dim: number, curve: "easeIn" | "easeOut"): void {
    const { container, overlay, scene } = this;
    const { animationDuration: duration } = this.config;
    const hideIfClosed = (object: { setVisible(visible: boolean): unknown }) => {
      if (!this.isOpen) object.setVisible(false);
    };
    // A scene that ends has destroyed everything by the time its panels are closed.
    if (!container.scene) return;
    scene.tweens.killTweensOf([container, overlay]);

    if (duration > 0) {
      const show = (target: Phaser.GameObjects.Container | Phaser.GameObjects.Rectangle, to: object) =>
        scene.tweens.add({ targets: target, duration, ...to, onComplete: () => hideIfClosed(target) });
      show(container, { alpha, scale, ease: `Back.${curve}` });
      if (overlay) show(overlay, { alpha: dim, ease: `Sine.${curve}` });
    } else {
      container.setAlpha(alpha).setScale(scale);
      hideIfClosed(container);
      overlay?.setAlpha(dim);
      if (overlay) hideIfClosed(overlay);
    }
  }

  private buildOverlay(): Phaser.GameObjects.Rectangle {
    const { GAME_WIDTH, GAME_HEIGHT } = GameConfig;
    const overlay = this.scene.add
      .rectangle(0, 0, GAME_WIDTH * 2, GAME_HEIGHT * 2, 0x000000, this.config.overlayAlpha)
      .setScrollFactor(0)
      .setDepth(999)
      .setVisible(false)
      .setInteractive();
    onClick(overlay, () => {
      if (this.sheet?.isDialog) this.sheet.turnAway();
      else this.close();
    });
    return overlay;
  }

  private buildBackground(): void {
    const { width, height, cornerRadius, bgColor, bgAlpha, borderWidth, borderColor } = this.config;
    const left = -width / 2;
    const top = -height / 2;
    const background = this.scene.add.graphics();
    box(background, left + 4, top + 4, width, height, cornerRadius, 0x000000, 0.3);
    box(background, left, top, width, height, cornerRadius, bgColor, bgAlpha);
    frame(background, left, top, width, height, cornerRadius, borderWidth, borderColor);

    const blocker = this.scene.add.zone(0, 0, width, height).setInteractive();
    stopTouches(blocker);

    const titleBar = this.scene.add.graphics();
    box(titleBar, left + 10, top + 10, width - 20, 45, { tl: 8, tr: 8 }, 0x000000, 0.3);
    this.container.add([background, blocker, titleBar]);
  }

  private buildTitle(): void {
    const { width, height, title, titleIcon } = this.config;
    const y = -height / 2 + 32;
    const icon = toIconKey(titleIcon);
    const style = buildTextStyle({
      fontSize: FONT_SIZES.LG,
      color: colorToHex(THEME.GOLD),
      fontStyle: "bold",
    });
    /** Between the margins that the close button needs on both sides. */
    const room = width - 2 * (this.config.showCloseButton ? 50 : 20);

    if (icon && !PICTURE.test(icon)) {
      const label = fitText(this.scene.add.text(0, 0, title, style).setOrigin(0.5), room - 26);
      const iconX = -(20 + 6 + label.displayWidth) / 2 + 10;
      label.setX(iconX + 10 + 6 + label.displayWidth / 2);
      const picture = iconManager.createIcon(this.scene, icon, iconX, 0, IconSize.MEDIUM, THEME.GOLD);
      this.container.add(this.scene.add.container(0, y, [picture, label]));
    } else {
      const label = this.scene.add.text(0, y, `${titleIcon} ${title}`.trim(), style).setOrigin(0.5);
      this.container.add(fitText(label, room));
    }

    const divider = RoundedRectTextureCache(this.scene, width - 40, BORDER.WIDTH.THIN, 0, THEME.PURPLE, 0.5);
    const half = BORDER.WIDTH.THIN / 2;
    this.container.add(
      divider.setPosition(
        -width / 2 + 20 - ROUNDED_RECT_MARGIN,
        -height / 2 + 60 - half - ROUNDED_RECT_MARGIN,
      ),
    );
  }

  private buildCloseButton(): void {
    const { scene } = this;
    const x = this.config.width / 2 - 25;
    const y = -this.config.height / 2 + 24;
    const disc = (color: number) =>
      RoundedRectTextureCache(scene, 36, 36, 18, color, 0.8).setOrigin(0.5).setPosition(x, y);
    const normal = disc(0x333333);
    const hover = disc(BORDER.COLOR.DANGER).setVisible(false);
    const icon = iconManager.createIcon(scene, "close", x, y, IconSize.MEDIUM, 0xffffff);
    const hitArea = scene.add.zone(x, y, 44, 44).setInteractive({
      hitArea: new Phaser.Geom.Circle(22, 22, 22),
      hitAreaCallback: Phaser.Geom.Circle.Contains,
      useHandCursor: true,
    });

    const light = (isLit: boolean) => {
      hover.setVisible(isLit);
      normal.setVisible(!isLit);
    };
    hitArea.on(GAMEOBJECT_POINTER_OVER, () => light(true)).on(GAMEOBJECT_POINTER_OUT, () => light(false));
    stopTouches(hitArea);
    onClick(hitArea, () => this.close(), true);

    this.closeButtonElements = [normal, hover, icon, hitArea];
    this.container.add(this.closeButtonElements);
  }
}
