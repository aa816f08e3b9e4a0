/*
 * Shows an immortal's speech, hints and name as three texts on the battle's screen. Speech and
 * hint are made hidden at the start and used again for each message, while tweens fade them and
 * hide them at the end. Speech also tells whether it's still being read, by its own visibility.
 * The name is made when first shown and then stays until `destroy`.
 */
import type Phaser from "phaser";
import { hudRows } from "../combat/layers";
import { SPEECH } from "../combat/words/places";
import { GameConfig } from "../core/config";
import { buildTextStyle, colorToHex, FONT_SIZES } from "../core/screen/theme";
import { addLabel, outline } from "../ui/label";
import { wrapAt } from "../ui/wrap-text";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
/**
 * Where they overlap, speech covers the hint, and the hint covers the name.
 */
const DEPTH = { NAME: 1000, HINT: 1050, LINE: 1100 };

/** The immortal's words on the battle's screen: what it says, where it points, and who it is. */
export class CompanionCaptions {
  private readonly line: Phaser.GameObjects.Text;
  private readonly hint: Phaser.GameObjects.Text;
  private name: Phaser.GameObjects.Text | undefined;

  constructor(
    private readonly scene: Phaser.Scene,
    private readonly color: number,
  ) {
    const add = (y: number, originY: number, depth: number, style: Phaser.Types.GameObjects.Text.TextStyle) =>
      scene.add
        .text(WIDTH / 2, y, "", buildTextStyle({ align: "center", ...style }))
        .setOrigin(0.5, originY)
        .setDepth(depth)
        .setVisible(false);
    // An origin of 1 makes `y` the lower edge, so a line that wraps grows upwards.
    this.line = add(SPEECH.bottom, 1, DEPTH.LINE, {
      fontSize: FONT_SIZES.MD,
      color: "#FFFFFF",
      backgroundColor: "#000000AA",
      padding: { x: 12, y: 8 },
      wordWrap: wrapAt(WIDTH - 80),
    });
    this.hint = add(0.7 * HEIGHT, 0.5, DEPTH.HINT, {
      fontSize: FONT_SIZES.SM,
      fontStyle: "italic",
      color: colorToHex(color),
      backgroundColor: "#00000066",
      padding: { x: 14, y: 6 },
      wordWrap: wrapAt(WIDTH - 100),
    });
  }

  /**
   * True for 3.5 seconds after `say`: 3 at full strength and half a second of fading.
   */
  get isSpeaking(): boolean {
    return this.line.visible;
  }

  /** Takes the place of whatever was being said. */
  say(text: string): void {
    const { line, scene } = this;
    // The fade of the line before would otherwise go on, and hide the new words too early. Full
    // alpha then undoes what it had already faded.
    scene.tweens.killTweensOf(line);
    line.setText(text).setAlpha(1).setVisible(true);
    scene.tweens.add({
      targets: line,
      alpha: 0,
      delay: 3000,
      duration: 500,
      onComplete: () => line.setVisible(false),
    });
  }

  showHint(text: string): void {
    const { hint, scene } = this;
    scene.tweens.killTweensOf(hint);
    hint.setText(text).setAlpha(0).setVisible(true);
    // Fades in for 400 ms, stands for 3600, and fades out by the same tween run backwards: 4.4
    // seconds in all.
    scene.tweens.add({
      targets: hint,
      alpha: 1,
      duration: 400,
      hold: 3600,
      yoyo: true,
      onComplete: () => hint.setVisible(false),
    });
  }

  showName(name: string): void {
    // Made once. A later call leaves the label with the name it has.
    this.name ??= addLabel(this.scene, WIDTH / 2, hudRows().companion, name, {
      size: "XS",
      bold: true,
      color: colorToHex(this.color),
      ...outline(2),
    }).setDepth(DEPTH.NAME);
  }

  destroy(): void {
    // Tweens go before their texts, or they would go on changing destroyed objects. The name has
    // none, and may never have been made.
    this.scene.tweens.killTweensOf([this.line, this.hint]);
    for (const text of [this.line, this.hint, this.name]) text?.destroy();
  }
}
