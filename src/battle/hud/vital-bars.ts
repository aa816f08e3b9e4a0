/*
 * Shows the player's HP, spirit, experience and level, and brings them up to date from the battle
 * state. The constructor sets the bars into the rows of `hudRows()` and collects everything
 * visible in `parts` for the owner. `update` hands over all values on each call; the setters
 * behind it pass through `onChange`, so it may be called often without redrawing what is still the
 * same.
 */
import type Phaser from "phaser";
import { hudRows } from "../../combat/layers";
import { GameConfig } from "../../core/config";
import { translate } from "../../core/locale";
import { colorToHex, UI_COLORS } from "../../core/screen/theme";
import type { BattleState } from "../../core/state/battle-state";
import { DIGITS, Figures } from "../../ui/figures";
import { addLabel } from "../../ui/label";
import { onChange } from "../../ui/on-change";
import { ProgressBar, type ProgressBarOptions } from "../../ui/progress-bar";

const WIDTH = GameConfig.GAME_WIDTH;
const { BAR, THEME } = UI_COLORS;
const LOW_HP_COLOR = 0xff4444;
const MARGIN = 15;
const EXP_LEFT = 60;

/** HP and spirit warn from a fifth of their maximum down. */
export const isLow = (value: number, maximum: number): boolean => value / maximum <= 0.2;

/** A bar whose parts are written only when they change. */
function watchedBar(
  scene: Phaser.Scene,
  options: ProgressBarOptions,
  format?: (current: number | string, max: number | string) => string,
) {
  const bar = new ProgressBar(scene, { ...options, showText: false });
  // The alphabet is the format itself, filled with `DIGITS`: that way it holds the figures and
  // also the fixed characters around them, such as the slash between the HP numbers.
  const text = format && new Figures(scene, 0, 0, { alphabet: format(DIGITS, DIGITS), size: 12 });
  if (text) bar.container.add(text);
  // `text` exists only where a `format` was given, which is why the `!` holds. Without it the
  // optional call skips its arguments too, and `format` isn't called.
  const write = () => text?.setText(format!(bar.currentValue, bar.maxValue));
  // Maximum and value both write the text, because it contains both: when the maximum rises from
  // 100 to 120 with 80 HP left, it has to change to 80/120 although the value is the same.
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

/** HP, spirit, and the way to the next level. */
export class VitalBars {
  readonly parts: Phaser.GameObjects.GameObject[];
  private readonly hp;
  private readonly spirit;
  private readonly exp;
  private readonly showLevel;

  constructor(scene: Phaser.Scene) {
    const rows = hudRows();
    const bar = { x: WIDTH / 2, width: WIDTH - 2 * MARGIN };
    this.hp = watchedBar(
      scene,
      { ...bar, y: rows.hp, height: 20, fillColor: BAR.HP },
      (current, max) => `${current}/${max}`,
    );
    this.spirit = watchedBar(
      scene,
      { ...bar, y: rows.spirit, height: 12, fillColor: BAR.SPIRIT },
      (current, max) => translate("battle.spiritFormat", { current, max }),
    );
    // This bar leaves the first 60 pixels to the level and ends at the same margin as the others.
    // Its place is given by its middle, hence the half width added to the left end.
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
    this.parts = [this.hp.container, this.spirit.container, this.exp.container, level];
  }

  update(battle: BattleState): void {
    const { hp, spirit, exp } = this;
    const { playerHp, playerMaxHp, playerSpirit, playerMaxSpirit } = battle;
    hp.setMaximum(playerMaxHp);
    // What a blow takes beyond 0 isn't shown. Only the text is rounded, the colour goes by the
    // exact value: 20.4 of 100 reads as 20 but isn't low yet.
    hp.setValue(Math.round(Math.max(0, playerHp)));
    // At 0 the bar keeps the colour it had.
    if (playerHp > 0) hp.setColor(isLow(playerHp, playerMaxHp) ? LOW_HP_COLOR : BAR.HP);

    spirit.setMaximum(playerMaxSpirit);
    // Rounded down, so that 29.9 doesn't read as 30 before it is reached.
    spirit.setValue(Math.floor(playerSpirit));
    // No exception for 0 as with the HP: when the spirit is used up, the bar takes the warning
    // colour.
    spirit.setColor(isLow(playerSpirit, playerMaxSpirit) ? BAR.SPIRIT_WARNING : BAR.SPIRIT);

    exp.setMaximum(battle.playerExpToNext);
    exp.setValue(battle.playerExp);
    this.showLevel(battle.playerLevel);
  }
}
