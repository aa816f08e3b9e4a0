import type Phaser from "phaser";
import { HERO } from "../../combat/words/places";
import { GameConfig } from "../../core/config";
import { translate } from "../../core/locale";
import { buildTextStyle, colorToHex, FONT_SIZES, UI_COLORS } from "../../core/screen/theme";
import { onClick } from "../../ui/press";
import {
  ROUNDED_RECT_MARGIN,
  RoundedRectTextureCache,
  type StretchedBox,
} from "../../ui/rounded-rect-texture-cache";
import { wrapAt } from "../../ui/wrap-text";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
const DEPTH = 10000;
const BOX = { width: 340, minHeight: 100, radius: 12, y: 0.62 * HEIGHT } as const;
/** Room for the hint under the words, and above them. */
const PADDING = 44;

/** A box of words over the lower middle of the screen. A tap anywhere goes on. */
export class TutorialOverlay {
  private readonly root: Phaser.GameObjects.Container;
  private readonly label: Phaser.GameObjects.Text;
  private readonly hint: Phaser.GameObjects.Text;
  private box: StretchedBox | undefined;

  constructor(
    private readonly scene: Phaser.Scene,
    onTap: () => void,
  ) {
    const screen = scene.add.zone(0, 0, WIDTH, HEIGHT).setOrigin(0).setInteractive();
    onClick(screen, onTap);
    this.label = scene.add
      .text(
        WIDTH / 2,
        0,
        "",
        buildTextStyle({
          fontSize: FONT_SIZES.MD_LG,
          fontStyle: "bold",
          color: colorToHex(UI_COLORS.TEXT.PRIMARY),
          align: "center",
          lineSpacing: 4,
          wordWrap: wrapAt(310),
        }),
      )
      .setOrigin(0.5);
    this.hint = scene.add
      .text(
        WIDTH / 2,
        0,
        translate("tutorial.tapContinue"),
        buildTextStyle({ fontSize: FONT_SIZES.XS, color: "#888888" }),
      )
      .setOrigin(0.5);
    this.root = scene.add.container(0, 0, [screen, this.label, this.hint]).setDepth(DEPTH).setVisible(false);
  }

  show(text: string): void {
    this.label.setText(text);
    const height = Math.max(BOX.minHeight, Math.ceil(this.label.height) + PADDING);
    // A long text grows downwards, off the hero's feet.
    const y = Math.max(BOX.y, HERO.bottom + 6 + height / 2);
    this.label.setY(y - 8);
    this.hint.setY(y + height / 2 - 15);
    this.box?.destroy();
    this.box = RoundedRectTextureCache(
      this.scene,
      BOX.width,
      height,
      BOX.radius,
      0x1a1a2e,
      0.95,
      UI_COLORS.THEME.GOLD,
    ).setPosition((WIDTH - BOX.width) / 2 - ROUNDED_RECT_MARGIN, y - height / 2 - ROUNDED_RECT_MARGIN);
    this.root.addAt(this.box, 1).setVisible(true);
  }

  hide(): void {
    this.root.setVisible(false);
  }

  destroy(): void {
    this.root.destroy();
  }
}
