import type Phaser from "phaser";
import { LAYER } from "../../combat/layers";
import { HERO } from "../../combat/words/places";
import { GameConfig } from "../../core/config";
import { translate, type UiKey } from "../../core/locale";
import { buildTextStyle, TEXT_STYLES, UI_COLORS } from "../../core/screen/theme";
import { onClick } from "../../ui/press";
import {
  ROUNDED_RECT_MARGIN,
  RoundedRectTextureCache,
  type StretchedBox,
} from "../../ui/rounded-rect-texture-cache";
import { frame, polygon } from "../../ui/shapes";
import { wrapAt } from "../../ui/wrap-text";
import type { Side, Target, TutorialStep } from "./tutorial-sequences";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
const BOX = { width: 340, minHeight: 100, radius: 12, y: 0.62 * HEIGHT } as const;
/** Room for the hint under the words, and above them. */
const PADDING = 44;

const ARROW = { gap: 10, length: 20, width: 20 };
/** From the target's middle to each of its sides. */
const WAYS: Readonly<Record<Side, readonly [x: number, y: number]>> = {
  up: [0, -1],
  down: [0, 1],
  left: [-1, 0],
  right: [1, 0],
};

/** A triangle beside the target, its tip towards it. */
function arrowAt({ x, y, width, height }: Target, side: Side): number[] {
  const [dx, dy] = WAYS[side];
  const at = (far: number, aside: number) => [
    x + width / 2 + dx * (width / 2 + far) + dy * aside,
    y + height / 2 + dy * (height / 2 + far) + dx * aside,
  ];
  const foot = ARROW.gap + ARROW.length;
  return [...at(ARROW.gap, 0), ...at(foot, ARROW.width / 2), ...at(foot, -ARROW.width / 2)];
}

/** A box of words over the lower middle of the screen. A tap anywhere goes on. */
export class TutorialOverlay {
  private readonly root: Phaser.GameObjects.Container;
  private readonly label: Phaser.GameObjects.Text;
  private readonly hint: Phaser.GameObjects.Text;
  private readonly skip: Phaser.GameObjects.Text;
  private readonly screen: Phaser.GameObjects.Zone;
  private readonly marks: Phaser.GameObjects.Graphics;
  private target: Target | undefined;
  private box: StretchedBox | undefined;

  constructor(
    private readonly scene: Phaser.Scene,
    onTap: () => void,
  ) {
    this.screen = scene.add.zone(0, 0, WIDTH, HEIGHT).setOrigin(0).setInteractive();
    onClick(this.screen, onTap);
    this.marks = scene.add.graphics();
    this.label = scene.add
      .text(
        WIDTH / 2,
        0,
        "",
        buildTextStyle({
          ...TEXT_STYLES.SUBTITLE,
          align: "center",
          lineSpacing: 4,
          wordWrap: wrapAt(310),
        }),
      )
      .setOrigin(0.5);
    const write = (x: number, key: UiKey) =>
      scene.add.text(x, 0, translate(key), buildTextStyle(TEXT_STYLES.PANEL_CAPTION)).setOrigin(0.5);
    this.hint = write(WIDTH / 2, "tutorial.tapContinue");
    // A touch on it goes on like any other.
    this.skip = write(WIDTH / 2 + 145, "buttons.skip");
    this.root = scene.add
      .container(0, 0, [this.screen, this.marks, this.label, this.hint, this.skip])
      .setDepth(LAYER.LESSON)
      .setVisible(false);
  }

  show({ type, text, target, arrowDirection }: TutorialStep): void {
    if (text) this.label.setText(translate(text));
    // Whoever waits for the player's deed leaves the screen to them.
    const isWaiting = type === "wait_event";
    this.hint.setVisible(!isWaiting);
    if (isWaiting) this.screen.disableInteractive();
    else this.screen.setInteractive();
    this.point(target, arrowDirection);
    const height = Math.max(BOX.minHeight, Math.ceil(this.label.height) + PADDING);
    // A long text grows downwards, off the hero's feet.
    const y = Math.max(BOX.y, HERO.bottom + 6 + height / 2);
    this.label.setY(y - 8);
    this.hint.setY(y + height / 2 - 15);
    this.skip.setY(y - height / 2 + 15);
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

  /** The outline stays until another is drawn; the arrow belongs to its step. */
  private point(target: Target | undefined, side: Side | undefined): void {
    this.target = target ?? this.target;
    this.marks.clear();
    if (!this.target) return;
    const { x, y, width, height } = this.target;
    frame(this.marks, x, y, width, height, 0, 3, UI_COLORS.THEME.GOLD);
    if (target && side) polygon(this.marks, arrowAt(target, side), UI_COLORS.THEME.GOLD);
  }

  hide(): void {
    this.target = undefined;
    this.root.setVisible(false);
  }

  destroy(): void {
    this.root.destroy();
  }
}
