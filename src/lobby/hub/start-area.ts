import type Phaser from "phaser";
import { staminaSystem } from "../../account/stamina-system";
import { translate } from "../../core/locale";
import { colorToHex, UI_COLORS } from "../../core/screen/theme";
import { formatDuration } from "../../core/time";
import { Button } from "../../ui/button";
import { addFieldShape } from "../../ui/field-shapes";
import { fitText } from "../../ui/fit-text";
import { addLabel, outline } from "../../ui/label";
import { ProgressBar } from "../../ui/progress-bar";
import { lobbyLayout } from "./layout";

const { GOLD } = UI_COLORS.THEME;
const { SECONDARY, WARNING } = UI_COLORS.TEXT;

/** Between the doors on both sides. */
const REASON_WIDTH = 200;
const WAIT_GAP = 10;

/** The way into the next battle, and what it costs. */
export class StartArea {
  readonly startButton: Button;
  readonly staminaBar: ProgressBar;
  private readonly light: Phaser.GameObjects.Image;
  private readonly cost: Phaser.GameObjects.Text;
  private readonly wait: Phaser.GameObjects.Text;
  private readonly reason: Phaser.GameObjects.Text;
  private readonly reasonNote: Phaser.GameObjects.Text;
  private isLit = false;

  constructor(scene: Phaser.Scene, start: () => void) {
    const { center: x, startY } = lobbyLayout();
    this.light = addFieldShape(scene, "glow", x, startY, 320, GOLD, 0.25, 150);
    scene.tweens.add({
      targets: this.light,
      alpha: 0.6,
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
      borderWidth: 3,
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
    this.cost = addLabel(
      scene,
      x,
      startY + 75,
      translate("lobby.staminaCost", { cost: staminaSystem.getCostPerBattle() }),
      { size: "BASE", ...outline(1) },
    );
    this.wait = addLabel(scene, x, startY + 75, "", { size: "XS", color: "#88DD99", ...outline(1) });
    const write = (y: number, color: string) =>
      addLabel(scene, x, startY + y, "", { size: "XS", color, ...outline(2) });
    this.reason = write(95, colorToHex(GOLD));
    this.reasonNote = write(110, "#D8C890");
    scene.time.addEvent({ delay: 1000, loop: true, callback: () => this.tick() });
  }

  /** While nothing else waits. */
  setLit(isLit: boolean): void {
    this.isLit = isLit;
    this.update();
  }

  /** The button names where it leads. */
  setRealm(name: string): void {
    this.startButton.setNote(name);
  }

  /** Why it's worth going now. */
  setReason({ text, note = "" }: { readonly text: string; readonly note?: string }): void {
    fitText(this.reason.setText(text), REASON_WIDTH);
    fitText(this.reasonNote.setText(note), REASON_WIDTH);
  }

  update(): void {
    const canStart = staminaSystem.canStartBattle();
    this.staminaBar.setMaxValue(staminaSystem.getMax()).setValue(staminaSystem.getCurrent());
    this.startButton.setEnabled(canStart);
    this.light.setVisible(canStart && this.isLit);
    this.cost.setColor(colorToHex(canStart ? SECONDARY : WARNING));
    this.showWait();
  }

  private tick(): void {
    // The point that has been counted down to comes now, not at the service's next look.
    if (staminaSystem.getTimeUntilNextRegen() <= 0) staminaSystem.regenerate();
    this.showWait();
  }

  /** When the next point comes. */
  private showWait(): void {
    const seconds = Math.ceil(staminaSystem.getTimeUntilNextRegen() / 1000);
    this.wait.setText(seconds > 0 ? `+1  ${formatDuration(seconds * 1000)}` : "");
    const { center } = lobbyLayout();
    const beside = seconds > 0 ? this.wait.width + WAIT_GAP : 0;
    this.cost.setX(center - beside / 2);
    this.wait.setX(center + (this.cost.width + WAIT_GAP) / 2);
  }
}
