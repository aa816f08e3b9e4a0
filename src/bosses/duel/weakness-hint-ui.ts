/*
 * Keeps the panel that names the round's deed and fills a bar as the player gets on with it.
 * showHint() claims a row in the HUD and fades the panel in, updateProgress() rewrites line, icon,
 * bar and position, and hideHint() fades it out and then frees the row. A single tween at a time
 * moves the panel's opacity, because each fade stops the one before.
 */
import type Phaser from "phaser";
import { hudRows, LAYER, lowerField, PANEL_ROW } from "../../combat/layers";
import { GameConfig } from "../../core/config";
import { getLocale, translate } from "../../core/locale";
import { UI_COLORS } from "../../core/screen/theme";
import { CountedLine } from "../../ui/counted-line";
import { IconSize } from "../../ui/icons/icon-catalogue";
import { iconManager } from "../../ui/icons/icon-manager";
import { Pill } from "../../ui/pill";
import { RoundedRectTextureCache } from "../../ui/rounded-rect-texture-cache";

const { GOLD } = UI_COLORS.THEME;
const SIZE = { WIDTH: 300, HEIGHT: 38 };
const BAR = { WIDTH: 276, HEIGHT: 6, Y: 10 };
const LINE = { Y: -5, SIZE: 13, WIDTH: 240 };
/**
 * Measured from the middle of the panel, as all positions inside it are: 16 pixels in from its
 * left edge.
 */
const ICON_X = 16 - SIZE.WIDTH / 2;
const COLON = { zh_TW: "：", en: ": ", ja: "：" } as const;
const BLUE = [96, 165, 250] as const;
const YELLOW = [255, 215, 0] as const;

/** From blue to gold. */
const colorAt = (progress: number): number =>
  BLUE.reduce((color, blue, i) => (color << 8) + Math.round(blue + (YELLOW[i]! - blue) * progress), 0);

/** Below the boss's bar: what would be done in this round, and how far the player is with it. */
export class WeaknessHintUI {
  private readonly panel: Phaser.GameObjects.Container;
  private readonly line: CountedLine;
  private readonly bar: Pill;
  private readonly openIcon: Phaser.GameObjects.Image;
  private readonly doneIcon: Phaser.GameObjects.Image;
  /**
   * Kept from showHint(), because the whole line is put together again with each change of
   * progress.
   */
  private action = "";

  constructor(private readonly scene: Phaser.Scene) {
    const { WIDTH, HEIGHT } = SIZE;
    const box = RoundedRectTextureCache(scene, WIDTH, HEIGHT, 8, 0x000000, 0.75, GOLD, 2, 0.6);
    const track = new Pill(scene, -BAR.WIDTH / 2, BAR.Y, BAR.HEIGHT, 0x444444).setLength(BAR.WIDTH);
    this.bar = new Pill(scene, -BAR.WIDTH / 2, BAR.Y, BAR.HEIGHT, 0xffffff);
    this.line = new CountedLine(scene, 0, LINE.Y, LINE.SIZE, LINE.WIDTH).setNumberColor(GOLD);
    const icon = (key: "element_lightning" | "check") =>
      iconManager.createIcon(scene, key, ICON_X, LINE.Y, IconSize.SMALL, GOLD) as Phaser.GameObjects.Image;
    // Both icons lie in the same spot, and updateProgress() shows just one of them.
    this.openIcon = icon("element_lightning");
    this.doneIcon = icon("check");
    this.panel = scene.add
      .container(GameConfig.GAME_WIDTH / 2, 0, [
        box.setOrigin(0.5),
        track,
        this.bar,
        this.line,
        this.openIcon,
        this.doneIcon,
      ])
      .setDepth(LAYER.HUD)
      .setAlpha(0);
  }

  showHint(action: string): void {
    this.action = action;
    // The row is claimed first, since the update that follows asks for its height to place the
    // panel.
    lowerField("duel", PANEL_ROW);
    this.updateProgress(0);
    this.fade(1, 300);
  }

  /**
   * Expects 0 to 1, as more would push the bar beyond its track. The percentage is rounded down,
   * so 0.999 still reads 99%, and at 1 other words take the line's place.
   */
  updateProgress(progress: number): void {
    const isDone = progress >= 1;
    this.openIcon.setVisible(!isDone);
    this.doneIcon.setVisible(isDone);
    const words = `${translate("weakness.label")}${COLON[getLocale()]}${this.action} ${Math.floor(100 * progress)}%`;
    this.line.setText(isDone ? translate("weakness.rewardRisk") : words);
    this.bar.setLength(BAR.WIDTH * progress).setColor(colorAt(progress));
    // An event that was there before leaves its row sooner or later.
    this.panel.setY(hudRows().duelPanel);
  }

  hideHint(): void {
    // The row is freed only when the panel is gone. If a new hint comes during the fade, its own
    // fade stops this one together with the callback, and the row stays claimed.
    this.fade(0, 200, () => lowerField("duel", 0));
  }

  private fade(alpha: number, duration: number, onComplete?: () => void): void {
    this.scene.tweens.killTweensOf(this.panel);
    this.scene.tweens.add({ targets: this.panel, alpha, duration, ...(onComplete && { onComplete }) });
  }

  destroy(): void {
    // Done here directly, since stopping a fade also drops the callback that would have freed the
    // row.
    lowerField("duel", 0);
    this.scene.tweens.killTweensOf(this.panel);
    this.panel.destroy();
  }
}
