/*
 * Builds a row of equally wide buttons in one container and turns a press on any of them into a
 * "ui:open" event with the button's key. Each button is a container of icon, label and touch zone,
 * kept by key in `buttons`; its mark, if it has one, hangs in that container and is kept in
 * `badges`. Methods that take a key look it up there, and an unknown key changes no button. Label
 * colours follow from `selected`, which hovering overrides until the pointer leaves.
 */
import Phaser from "phaser";
import { audioSystem } from "../core/audio/audio-system";
import { eventBus } from "../core/bus/event-bus";
import { GameEvents } from "../core/bus/game-events";
import { GameLogger } from "../core/logger";
import { buildTextStyle, colorToHex, FONT_SIZES, UI_COLORS } from "../core/screen/theme";
import { fitText } from "./fit-text";
import { IconSize, toIconKey } from "./icons/icon-catalogue";
import { iconManager } from "./icons/icon-manager";
import { applyButtonPressFeedback, onClick } from "./press";
import { RoundedRectTextureCache, type StretchedBox } from "./rounded-rect-texture-cache";

declare module "../core/bus/event-payloads" {
  interface EventPayloads {
    "ui:open": [key: string];
  }
}

interface NavBarButton {
  /** An icon key, or an emoji. */
  icon: string;
  label: string;
  /** What "ui:open" carries when the button is pressed. */
  key: string;
  badge?: number;
}

interface NavBarOptions {
  x?: number;
  y?: number;
  width: number;
  height?: number;
  buttons: readonly NavBarButton[];
  bgColor?: number;
  bgAlpha?: number;
}

/**
 * What must stay within reach after building: the container pales and carries the mark, the label
 * changes colour, the zone takes the touches.
 */
interface Slot {
  readonly container: Phaser.GameObjects.Container;
  readonly label: Phaser.GameObjects.Text;
  readonly hitArea: Phaser.GameObjects.Zone;
}

const log = GameLogger.create("NavBar");
const GOLD = colorToHex(UI_COLORS.THEME.GOLD);
const QUIET = colorToHex(UI_COLORS.TEXT.SECONDARY);
const BADGE_COLOR = 0xff0000;
const { GAMEOBJECT_POINTER_OVER, GAMEOBJECT_POINTER_OUT } = Phaser.Input.Events;

/** The hub's row of places. A press only says which place is wanted; the hub opens it. */
export class NavBar {
  readonly container: Phaser.GameObjects.Container;
  private readonly buttons = new Map<string, Slot>();
  private readonly badges = new Map<string, Phaser.GameObjects.Container>();
  private selected = "";

  constructor(
    private readonly scene: Phaser.Scene,
    { x = 0, y = 0, width, height = 80, buttons, bgColor = 0x1a1a1a, bgAlpha = 1 }: NavBarOptions,
  ) {
    // With its origin at the upper left, the bar's own position is that corner, and the buttons'
    // places count from its left edge.
    const background = scene.add.rectangle(0, 0, width, height, bgColor, bgAlpha).setOrigin(0);
    const edge = scene.add.rectangle(0, 0, width, 1, 0x333333).setOrigin(0);
    this.container = scene.add.container(x, y, [background, edge]).setDepth(100);

    const slot = width / buttons.length;
    // Half a slot is added to reach the middle: two buttons on a width of 390 get slots of 195 and
    // stand at 97.5 and 292.5.
    for (const [i, button] of buttons.entries()) this.addButton(button, slot * (i + 0.5), slot, height);
  }

  /** A count of 0 removes whatever mark the button carries. */
  setBadge(key: string, count: number): void {
    if (!this.buttons.has(key)) return;
    // The old mark goes before the count is looked at, so 0 or less just leaves the button bare.
    this.hideBadge(key);
    if (count <= 0) return;
    const digits = String(count);
    // One digit gets a circle of 18; each further one widens the pill, so 12 takes 26 and 123
    // takes 32.
    const width = digits.length === 1 ? 18 : 20 + 6 * (digits.length - 1);
    const style = buildTextStyle({ fontSize: FONT_SIZES.XXXS, color: "#FFFFFF", fontStyle: "bold" });
    this.mark(key, [this.pill(width, 18), this.scene.add.text(0, 0, digits, style).setOrigin(0.5)]);
  }

  showRedDot(key: string): void {
    if (!this.buttons.has(key)) return;
    this.hideBadge(key);
    this.mark(key, [this.pill(10, 10)]);
  }

  hideBadge(key: string): void {
    // Destroying the container takes pill and digits along. A button without a mark passes through
    // here unharmed.
    this.badges.get(key)?.destroy();
    this.badges.delete(key);
  }

  /** A disabled button pales and takes no press. */
  setButtonEnabled(key: string, enabled: boolean): void {
    const button = this.buttons.get(key);
    if (!button) return;
    button.container.setAlpha(enabled ? 1 : 0.4);
    // The listeners stay on the zone while it is disabled, so enabling needs no new ones.
    if (enabled) button.hitArea.setInteractive({ useHandCursor: true });
    else button.hitArea.disableInteractive();
  }

  /** Marks where the player is; a key that no button has marks none. */
  setSelected(key: string): void {
    this.selected = key;
    for (const [place, { label }] of this.buttons) label.setColor(this.colorOf(place));
  }

  private colorOf(key: string): string {
    return key === this.selected ? GOLD : QUIET;
  }

  setVisible(visible: boolean): void {
    this.container.setVisible(visible);
  }

  setPosition(x: number, y: number): void {
    this.container.setPosition(x, y);
  }

  setDepth(depth: number): void {
    this.container.setDepth(depth);
  }

  destroy(): void {
    // With the maps empty, a late `setBadge` or `setButtonEnabled` finds no button and returns
    // before it touches destroyed objects.
    this.buttons.clear();
    this.badges.clear();
    this.container.destroy();
  }

  private addButton(
    { icon, label: text, key, badge = 0 }: NavBarButton,
    x: number,
    slot: number,
    height: number,
  ) {
    const { scene } = this;
    const style = buildTextStyle({ fontSize: FONT_SIZES.SM_MD, color: QUIET, fontStyle: "bold" });
    const label = fitText(scene.add.text(0, 55, text, style).setOrigin(0.5), slot - 6);
    const hitArea = scene.add
      .zone(0, height / 2, slot - 10, height - 10)
      .setInteractive({ useHandCursor: true });
    const container = scene.add.container(x, 0, [this.createIcon(icon), label, hitArea]);
    this.container.add(container);
    this.buttons.set(key, { container, label, hitArea });
    // Must follow the entry in `buttons`: `setBadge` ignores keys it doesn't find there.
    this.setBadge(key, badge);

    applyButtonPressFeedback(hitArea, container);
    hitArea
      .on(GAMEOBJECT_POINTER_OVER, () => label.setColor(GOLD))
      .on(GAMEOBJECT_POINTER_OUT, () => label.setColor(this.colorOf(key)));
    onClick(hitArea, () => this.press(key));
  }

  private createIcon(icon: string): Phaser.GameObjects.GameObject {
    // An icon that can't be built must not cost the whole bar: its text, which may be an emoji,
    // stands in its place.
    try {
      return iconManager.createIcon(this.scene, toIconKey(icon), 0, 22, IconSize.LARGE);
    } catch (error) {
      log.warn(`圖標建立失敗: ${icon}`, error);
      const style = buildTextStyle({ fontSize: FONT_SIZES.XXL });
      return this.scene.add.text(0, 22, icon, style).setOrigin(0.5);
    }
  }

  private press(key: string): void {
    audioSystem.playSFXIfExists("sfx_button_click");
    log.debug(`導覽列: ${key}`);
    eventBus.emit(GameEvents.UI_OPEN, key);
  }

  private pill(width: number, height: number): StretchedBox {
    // A radius of half the height rounds the ends fully; where width equals height, as in the red
    // dot, it gives a circle.
    return RoundedRectTextureCache(this.scene, width, height, height / 2, BADGE_COLOR, 1).setOrigin(0.5);
  }

  /**
   * Expects the button to exist and its former mark to be gone: `badges` holds one container for
   * each key, and a second would leave the first on screen with nothing to remove it by.
   */
  private mark(key: string, parts: Phaser.GameObjects.GameObject[]): void {
    const badge = this.scene.add.container(12, 10, parts);
    this.buttons.get(key)?.container.add(badge);
    this.badges.set(key, badge);
  }
}
