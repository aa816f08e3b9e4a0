/*
 * Shows and pulses two lines of text over a dark glow above the middle of the screen: a skill's
 * name and a fixed cue to dodge. All three parts are made hidden in the constructor and reused.
 * show() sets the name, fits it to the screen and restarts the pulse; update() then has to be
 * called with the elapsed time for the pulse to move, until hide().
 */
import type Phaser from "phaser";
import type { BattleScene } from "../../battle/battle-scene";
import { GameConfig } from "../../core/config";
import { translate } from "../../core/locale";
import { addFieldShape } from "../../ui/field-shapes";
import { addLabel, outline } from "../../ui/label";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
const DEPTH = 200;

/** The name of the skill that comes, just above the player, who always stands in the middle. */
export class WarningCaption {
  private readonly name: Phaser.GameObjects.Text;
  private readonly cue: Phaser.GameObjects.Text;
  /** Parts the words from the crowd behind them. */
  private readonly shade: Phaser.GameObjects.Image;
  private ageMs = 0;
  private fit = 1;

  constructor(scene: BattleScene) {
    this.shade = addFieldShape(scene, "glow", WIDTH / 2, HEIGHT / 2 - 48, 1, 0x000000, 0.8)
      .setDepth(DEPTH)
      .setVisible(false);
    const at = (y: number, text: string, style: Parameters<typeof addLabel>[4]) =>
      addLabel(scene, WIDTH / 2, HEIGHT / 2 - y, text, style)
        .setDepth(DEPTH)
        .setVisible(false);
    this.name = at(56, "", { size: "XL", bold: true, color: "#FF5544", ...outline(4) });
    this.cue = at(34, translate("battle.dodge"), { size: "SM", bold: true, color: "#FFFFFF", ...outline(3) });
  }

  show(name: string): void {
    this.ageMs = 0;
    if (this.name.text !== name) this.name.setText(name);
    // 1.15 is the largest scale that update() gives (0.95 + 0.2), so even the swollen name leaves
    // 10 free on both sides. If 1.15 times its width is twice the room, fit becomes 0.5; a short
    // name stays at 1.
    this.fit = Math.min(1, (WIDTH - 20) / (1.15 * this.name.width));
    this.shade.setDisplaySize(1.6 * this.fit * this.name.width + 60, 100);
    this.setVisible(true);
    // Applies the new fit and the first step of the pulse at once, so that the scale of the last
    // name isn't seen.
    this.update(0);
  }

  update(elapsedMs: number): void {
    this.ageMs += elapsedMs;
    // Swings from 0 to 1 in halfMs and back in as long again. With 200 the name has scale 0.95 at
    // 0 ms, 1.15 at 200 ms and 0.95 at 400 ms.
    const beat = (halfMs: number) => (1 - Math.cos((this.ageMs / halfMs) * Math.PI)) / 2;
    this.name.setAlpha(1 - 0.35 * beat(200)).setScale(this.fit * (0.95 + 0.2 * beat(200)));
    this.cue.setAlpha(0.7 + 0.3 * beat(400));
  }

  hide(): void {
    this.setVisible(false);
  }

  private setVisible(isVisible: boolean): void {
    for (const part of [this.shade, this.name, this.cue]) part.setVisible(isVisible);
  }

  destroy(): void {
    for (const part of [this.shade, this.name, this.cue]) part.destroy();
  }
}
