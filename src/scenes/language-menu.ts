import type Phaser from "phaser";
import { GameConfig, LanguageTable } from "../core/config";
import { getLocale, type Locale, setLocale } from "../core/locale";
import { buildTextStyle, colorToHex, FONT_SIZES, UI_COLORS } from "../core/screen/theme";
import { onClick } from "../ui/press";
import { ROUNDED_RECT_MARGIN, RoundedRectTextureCache } from "../ui/rounded-rect-texture-cache";

const { GAME_WIDTH: W, GAME_HEIGHT: H, SAFE_AREA } = GameConfig;
const ROW = { WIDTH: 160, HEIGHT: 40, STEP: 44 };
const PADDING = 8;
const RIGHT = W - 16;
const LANGUAGES = Object.values(LanguageTable);

/** The current language in the upper right corner, and the list that opens beneath it. */
export class LanguageMenu {
  private readonly menu: Phaser.GameObjects.Container;

  constructor(private readonly scene: Phaser.Scene) {
    // A notch that is deeper than the usual margin pushes the menu down.
    const top = SAFE_AREA.TOP + 10;
    const label = this.text(RIGHT, top, `🌐 ${LanguageTable[getLocale()].label}`, UI_COLORS.TEXT.SECONDARY);
    label.setOrigin(1, 0.5);
    const touch = scene.add.zone(RIGHT - label.width / 2, top, label.width + 32, 44).setInteractive();
    this.menu = this.buildMenu(top + 14).setVisible(false);
    onClick(touch, () => this.menu.setVisible(!this.menu.visible));
  }

  private buildMenu(top: number): Phaser.GameObjects.Container {
    const { scene } = this;
    const shade = scene.add.rectangle(0, 0, W, H, 0x000000, 0.3).setOrigin(0).setInteractive();
    onClick(shade, () => this.menu.setVisible(false));
    const width = ROW.WIDTH + 2 * PADDING;
    const height = ROW.STEP * LANGUAGES.length - 4 + 2 * PADDING;
    const left = RIGHT - ROW.WIDTH - PADDING;
    const panel = this.box(left, top, width, height, 8, 0x1a1a2e, 0.95, UI_COLORS.THEME.GOLD);
    const rows = LANGUAGES.flatMap(({ key }, i) =>
      this.buildRow(key, left + PADDING, top + PADDING + ROW.STEP * i),
    );
    return scene.add.container(0, 0, [shade, panel, ...rows]).setDepth(100);
  }

  private buildRow(key: Locale, x: number, y: number): Phaser.GameObjects.GameObject[] {
    const isCurrent = key === getLocale();
    const { THEME, TEXT } = UI_COLORS;
    const color = isCurrent ? TEXT.PRIMARY : TEXT.SECONDARY;
    const middle = y + ROW.HEIGHT / 2;
    const row = this.box(x, y, ROW.WIDTH, ROW.HEIGHT, 6, isCurrent ? THEME.PURPLE : 0x333344, 1);
    const label = this.text(x + 14, middle, LanguageTable[key].label, color).setOrigin(0, 0.5);
    const touch = this.scene.add
      .zone(x, y, ROW.WIDTH, ROW.STEP)
      .setOrigin(0)
      .setInteractive({ useHandCursor: true });
    onClick(touch, () => {
      this.menu.setVisible(false);
      if (isCurrent) return;
      setLocale(key);
      location.reload();
    });
    const mark = isCurrent ? [this.text(x + ROW.WIDTH - 14, middle, "✓", color).setOrigin(1, 0.5)] : [];
    return [row, label, ...mark, touch];
  }

  private box(
    x: number,
    y: number,
    width: number,
    height: number,
    radius: number,
    fill: number,
    alpha: number,
    stroke?: number,
  ): Phaser.GameObjects.Image {
    return RoundedRectTextureCache(
      this.scene,
      width,
      height,
      radius,
      fill,
      alpha,
      stroke,
      1,
      0.4,
    ).setPosition(x - ROUNDED_RECT_MARGIN, y - ROUNDED_RECT_MARGIN);
  }

  private text(x: number, y: number, text: string, color: number): Phaser.GameObjects.Text {
    const style = buildTextStyle({ fontSize: FONT_SIZES.SM, color: colorToHex(color) });
    return this.scene.add.text(x, y, text, style);
  }
}
