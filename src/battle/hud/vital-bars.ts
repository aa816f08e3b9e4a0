import type Phaser from "phaser";
import { hudRows } from "../../combat/layers";
import { SHIELD_COLOR, Shield } from "../../combat/shield";
import { GameConfig } from "../../core/config";
import { translate } from "../../core/locale";
import { colorToHex, UI_COLORS } from "../../core/screen/theme";
import type { BattleState } from "../../core/state/battle-state";
import { gameState } from "../../core/state/game-state";
import { DIGITS, Figures } from "../../ui/figures";
import { fitText } from "../../ui/fit-text";
import { iconManager } from "../../ui/icons/icon-manager";
import { addLabel, outline } from "../../ui/label";
import { onChange } from "../../ui/on-change";
import { ProgressBar, type ProgressBarOptions } from "../../ui/progress-bar";
import { RoundedRectTextureCache } from "../../ui/rounded-rect-texture-cache";

const WIDTH = GameConfig.GAME_WIDTH;
const { BAR, THEME } = UI_COLORS;
const LOW_HP_COLOR = 0xff4444;
const MARGIN = 15;
const EXP_LEFT = 60;
const SPIRIT_HEIGHT = 15;

const FIGURE_SIZE = 12;

/** HP warn from a fifth of their maximum down. */
export const isLow = (value: number, maximum: number): boolean => value / maximum <= 0.2;

/** A bar whose parts are written only when they change. */
function watchedBar(
  scene: Phaser.Scene,
  options: ProgressBarOptions & { height: number },
  format?: (current: number | string, max: number | string) => string,
) {
  const bar = new ProgressBar(scene, { ...options, showText: false });
  // Chinese characters are as high as their font, and must not stand out of the fill.
  const size = Math.min(FIGURE_SIZE, options.height - 4);
  const text = format && new Figures(scene, 0, 0, { alphabet: format(DIGITS, DIGITS), size });
  if (text) bar.container.add(text);
  const write = () => text?.setText(format!(bar.currentValue, bar.maxValue));
  return {
    container: bar.container,
    setMaximum: onChange((maximum: number) => {
      bar.setMaxValue(maximum);
      write();
    }),
    setValue: onChange((value: number) => {
      bar.setValue(value);
      write();
    }),
    setColor: onChange((color: number) => bar.setFillColor(color)),
  };
}

/** From its left end on: sign, what it stops, how much of that. */
const SHIELD = { WIDTH: 92, SIGN_X: 12, WORD_X: 21, WORD_WIDTH: 34, FIGURE_X: 73 };

/** At the right end of the HP: what shields still take before it, and of what. Shots and a boss's blows pass them by. */
function addShield(scene: Phaser.Scene, bar: Phaser.GameObjects.Container) {
  const right = (WIDTH - 2 * MARGIN) / 2;
  const { WIDTH: width, SIGN_X, WORD_X, WORD_WIDTH, FIGURE_X } = SHIELD;
  // How full the bar is can be seen behind it.
  const plate = RoundedRectTextureCache(scene, width, 20, 10, 0x12324f, 0.35, SHIELD_COLOR, 1);
  const icon = iconManager.createIcon(scene, "shield", SIGN_X, 0, 14, SHIELD_COLOR);
  const word = addLabel(scene, WORD_X, 0, translate("battle.shieldStops"), {
    size: "XXS",
    color: "#FFFFFF",
    ...outline(2),
  });
  const figure = new Figures(scene, FIGURE_X, 0, { alphabet: DIGITS, size: FIGURE_SIZE, bold: true });
  const sign = scene.add
    .container(right - width, 0, [
      plate.setOrigin(0, 0.5),
      icon,
      fitText(word.setOrigin(0, 0.5), WORD_WIDTH),
      figure,
    ])
    .setVisible(false);
  bar.add(sign);
  return onChange((left: number) => {
    sign.setVisible(left > 0);
    figure.setText(`${left}`);
  });
}

/** HP, spirit, and the way to the next level. */
export class VitalBars {
  readonly parts: Phaser.GameObjects.GameObject[];
  private readonly hp;
  private readonly showShield;
  private readonly spirit;
  private readonly exp;
  private readonly showLevel;
  /** Cards may wait for a calm moment: nobody takes them for lost. */
  readonly showChoice;
  private outline: Phaser.GameObjects.NineSlice | undefined;

  constructor(scene: Phaser.Scene) {
    const rows = hudRows();
    const bar = { x: WIDTH / 2, width: WIDTH - 2 * MARGIN };
    this.hp = watchedBar(
      scene,
      { ...bar, y: rows.hp, height: 20, fillColor: BAR.HP },
      (current, max) => `${current}/${max}`,
    );
    this.showShield = addShield(scene, this.hp.container);
    this.spirit = watchedBar(
      scene,
      { ...bar, y: rows.spirit, height: SPIRIT_HEIGHT, fillColor: BAR.SPIRIT },
      (current, max) => translate("battle.spiritFormat", { current, max }),
    );
    const expWidth = WIDTH - EXP_LEFT - MARGIN;
    this.exp = watchedBar(scene, {
      x: EXP_LEFT + expWidth / 2,
      y: rows.exp,
      width: expWidth,
      height: 8,
      fillColor: BAR.EXP,
    });
    const level = addLabel(scene, MARGIN, rows.exp, "Lv.1", {
      size: "XXS",
      bold: true,
      color: colorToHex(THEME.GOLD),
    }).setOrigin(0, 0.5);
    this.showLevel = onChange((value: number) => level.setText(`Lv.${value}`));
    const choice = addLabel(scene, EXP_LEFT + expWidth / 2, rows.exp, translate("battle.choiceWaits"), {
      size: "XXS",
      bold: true,
      color: "#FFFFFF",
      ...outline(3),
    }).setVisible(false);
    this.showChoice = onChange((isOwed: boolean) => choice.setVisible(isOwed));
    this.parts = [this.hp.container, this.spirit.container, this.exp.container, level, choice];
  }

  /** For whoever reads about it and hasn't looked there yet, and as long as it's low. */
  readonly outlineSpirit = onChange((isOutlined: boolean) => {
    this.outline?.destroy();
    this.outline = isOutlined ? this.addSpiritOutline() : undefined;
  });

  private addSpiritOutline(): Phaser.GameObjects.NineSlice {
    const { container } = this.spirit;
    // Narrow enough for the level's figure below it.
    const [width, height] = [WIDTH - 2 * MARGIN + 4, SPIRIT_HEIGHT + 3];
    const outline = RoundedRectTextureCache(container.scene, width, height, height / 2, null, 0, 0xffffff, 2);
    container.add(outline.setOrigin(0.5));
    container.scene.tweens.add({ targets: outline, alpha: 0.3, duration: 400, yoyo: true, repeat: -1 });
    return outline;
  }

  update(battle: BattleState): void {
    const { hp, spirit, exp } = this;
    const { playerHp, playerMaxHp, playerSpirit, playerMaxSpirit } = battle;
    hp.setMaximum(playerMaxHp);
    hp.setValue(Math.round(Math.max(0, playerHp)));
    this.showShield(Math.ceil(Shield.all.left));
    // At 0 the bar keeps the colour it had.
    if (playerHp > 0) hp.setColor(isLow(playerHp, playerMaxHp) ? LOW_HP_COLOR : BAR.HP);

    spirit.setMaximum(playerMaxSpirit);
    spirit.setValue(Math.floor(playerSpirit));
    spirit.setColor(gameState.isSpiritLow ? BAR.SPIRIT_WARNING : BAR.SPIRIT);

    exp.setMaximum(battle.playerExpToNext);
    exp.setValue(battle.playerExp);
    this.showLevel(battle.playerLevel);
  }
}
