/*
 * Puts the current language into the upper right corner and opens a list of languages beneath it.
 * The list is built at the first tap and kept, and later taps just show or hide it. A shade over
 * the whole screen belongs to it, so that a tap beside the list closes it.
 */
import type Phaser from "phaser";
import { GameConfig, LanguageTable } from "../core/config";
import { getLocale } from "../core/locale";
import { TEXT_STYLES, UI_COLORS } from "../core/screen/theme";
import { addLabel } from "../ui/label";
import { addLanguageRows, LANGUAGE_ROWS_HEIGHT } from "../ui/language-rows";
import { onClick } from "../ui/press";
import { ROUNDED_RECT_MARGIN, RoundedRectTextureCache } from "../ui/rounded-rect-texture-cache";

const { GAME_WIDTH: W, GAME_HEIGHT: H, SAFE_AREA } = GameConfig;
const ROW_WIDTH = 160;
const PADDING = 8;
const RIGHT = W - 16;

/** The current language in the upper right corner, and the list that opens beneath it. */
export class LanguageMenu {
  /**
   * Undefined until the first tap, so a player who never opens the list doesn't pay for it.
   */
  private menu: Phaser.GameObjects.Container | undefined;

  constructor(private readonly scene: Phaser.Scene) {
    // A notch that is deeper than the usual margin pushes the menu down.
    const top = SAFE_AREA.TOP + 10;
    const label = addLabel(
      scene,
      RIGHT,
      top,
      `🌐 ${LanguageTable[getLocale()].label}`,
      TEXT_STYLES.NAV,
    ).setOrigin(1, 0.5);
    // The zone is centred on the label and reaches 16 beyond it on both sides, on the right just
    // to the edge of the screen. Its height of 44 leaves room for a finger.
    const touch = scene.add.zone(RIGHT - label.width / 2, top, label.width + 32, 44).setInteractive();
    onClick(touch, () => {
      if (this.menu) this.menu.setVisible(!this.menu.visible);
      else this.menu = this.buildMenu(top + 14);
    });
  }

  private buildMenu(top: number): Phaser.GameObjects.Container {
    const { scene } = this;
    // Looks the menu up when called, since the container doesn't exist yet while its parts are
    // being made.
    const close = () => void this.menu?.setVisible(false);
    // Being interactive, it catches taps meant for what lies beneath while the list is open.
    // Phaser passes over objects in a hidden container, so a closed list blocks nothing.
    const shade = scene.add.rectangle(0, 0, W, H, 0x000000, 0.3).setOrigin(0).setInteractive();
    onClick(shade, close);
    const width = ROW_WIDTH + 2 * PADDING;
    const height = LANGUAGE_ROWS_HEIGHT + 2 * PADDING;
    // The rows end where the label does.
    const left = RIGHT + PADDING - width;
    const { GOLD } = UI_COLORS.THEME;
    const panel = RoundedRectTextureCache(scene, width, height, 8, 0x1a1a2e, 0.95, GOLD, 1, 0.4);
    const rows = addLanguageRows(scene, left + PADDING, top + PADDING, ROW_WIDTH, close);
    return scene.add
      .container(0, 0, [
        shade,
        panel.setPosition(left - ROUNDED_RECT_MARGIN, top - ROUNDED_RECT_MARGIN),
        rows,
      ])
      .setDepth(100);
  }
}
