/*
 * Shows the start button with a breathing light behind it, the stamina bar and the price of a
 * battle. The constructor places everything around the layout's `startY`, and `update` brings the
 * button, bar and light in line with the stamina system, so it has to be called when stamina
 * changes.
 */
import type Phaser from "phaser";
import { staminaSystem } from "../../account/stamina-system";
import { translate } from "../../core/locale";
import { colorToHex, UI_COLORS } from "../../core/screen/theme";
import { Button } from "../../ui/button";
import { addFieldShape } from "../../ui/field-shapes";
import { addLabel, outline } from "../../ui/label";
import { ProgressBar } from "../../ui/progress-bar";
import { lobbyLayout } from "./layout";

const { GOLD } = UI_COLORS.THEME;

/** The way into the next battle, and what it costs. */
export class StartArea {
  readonly startButton: Button;
  readonly staminaBar: ProgressBar;
  private readonly light: Phaser.GameObjects.Image;

  constructor(scene: Phaser.Scene, start: () => void) {
    const { center: x, startY } = lobbyLayout();
    // Created before the button, so at equal depth it is drawn beneath it.
    this.light = addFieldShape(scene, "glow", x, startY, 300, GOLD, 0.1, 120);
    scene.tweens.add({
      targets: this.light,
      alpha: 0.24,
      duration: 1600,
      yoyo: true,
      repeat: -1,
      ease: "Sine.easeInOut",
    });
    this.startButton = new Button(scene, {
      x,
      y: startY,
      width: 200,
      height: 55,
      text: translate("buttons.continue"),
      fontSize: 20,
      borderWidth: UI_COLORS.BORDER.WIDTH.THICK,
      cornerRadius: 10,
      onClick: start,
    });
    this.staminaBar = new ProgressBar(scene, {
      x,
      y: startY + 45,
      width: 160,
      height: 18,
      maxValue: staminaSystem.getMax(),
      fillColor: UI_COLORS.BAR.STAMINA,
      // An ad may lift stamina above the maximum: the bar is full then, and the figures tell the rest.
      textFormat: (_, max) => translate("lobby.staminaLabel", { current: staminaSystem.getCurrent(), max }),
    });
    // The price is read once, here. `update` doesn't touch this line.
    const cost = translate("lobby.staminaCost", { cost: staminaSystem.getCostPerBattle() });
    const color = colorToHex(UI_COLORS.TEXT.HINT);
    addLabel(scene, x, startY + 75, cost, { size: "BASE", color, ...outline(1) });
  }

  update(): void {
    const canStart = staminaSystem.canStartBattle();
    // The maximum goes in first, so that the new value is measured against the new limit and not
    // the old one.
    this.staminaBar.setMaxValue(staminaSystem.getMax()).setValue(staminaSystem.getCurrent());
    this.startButton.setEnabled(canStart);
    // The endless tween works on alpha, so the light is switched through its visibility, which the
    // tween leaves alone.
    this.light.setVisible(canStart);
  }
}
