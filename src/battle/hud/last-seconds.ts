/*
 * Shows the remaining seconds of a countdown in a ring near the right edge, with a beat of the
 * ring and of the screen's frame. Calls to update pass through onChange to write, which shows or
 * hides the counter, picks its colour and sound and starts the beat. The reserved place doubles as
 * the sign that a countdown is under way: begin takes it and announces the shortage, free gives it
 * back.
 */
import type Phaser from "phaser";
import { LAYER } from "../../combat/layers";
import { boxAbout, takePlace } from "../../combat/words/places";
import { audioSystem } from "../../core/audio/audio-system";
import { GameConfig } from "../../core/config";
import { translate } from "../../core/locale";
import { addFieldShape } from "../../ui/field-shapes";
import { DIGITS, Figures } from "../../ui/figures";
import { onChange } from "../../ui/on-change";
import type { BattleScene } from "../battle-scene";
import { LAST_SECONDS } from "./clock-rules";
import { ScreenFrame } from "./screen-frame";

/** Near the hero, where the player looks: below the combo, opposite a duel's incense. */
const PLACE = { x: GameConfig.GAME_WIDTH - 36, y: GameConfig.GAME_HEIGHT / 2 + 78, radius: 28 };
const ORANGE = 0xff9944;
const RED = 0xff4444;
/** From here on each second is also heard. */
const HEARD_FROM = 10;
const EDGE = { lines: 8, lineWidth: 5, alpha: 0.4 };

/** The last half minute before a boss gets away: large, and felt at the screen's edges with each second. */
export class LastSeconds {
  readonly root: Phaser.GameObjects.Container;
  private readonly figures: Figures;
  private readonly ring: Phaser.GameObjects.Image;
  private readonly edge: ScreenFrame;
  private readonly show;
  private leavePlace: (() => void) | undefined;

  constructor(private readonly scene: BattleScene) {
    const { x, y, radius } = PLACE;
    this.figures = new Figures(scene, 0, 0, { alphabet: DIGITS, size: 26, bold: true });
    this.ring = addFieldShape(scene, "ring", 0, 0, 2 * radius, ORANGE);
    const ground = addFieldShape(scene, "disc", 0, 0, 2 * radius, 0x140a04, 0.75);
    this.root = scene.add.container(x, y, [ground, this.ring, this.figures]).setVisible(false);
    this.edge = new ScreenFrame(scene, EDGE, ORANGE).setDepth(LAYER.LOW_HP).setAlpha(0);
    this.show = onChange((seconds: number | undefined) => this.write(seconds));
  }

  /** Nothing when no clock runs against the player. */
  update(secondsLeft: number | undefined): void {
    // Values above the threshold become undefined too, so write receives either a number to show
    // or the order to hide.
    this.show(secondsLeft !== undefined && secondsLeft <= LAST_SECONDS ? secondsLeft : undefined);
  }

  private write(seconds: number | undefined): void {
    this.root.setVisible(seconds !== undefined);
    if (seconds === undefined) {
      this.free();
      return;
    }
    // True only for the first second shown. After free it is true again, so a later countdown is
    // announced anew.
    if (!this.leavePlace) this.begin(seconds);
    const isHeard = seconds <= HEARD_FROM;
    const color = isHeard ? RED : ORANGE;
    this.figures.setText(String(seconds)).setColor(color);
    this.ring.setTint(color);
    // Zero is still shown in red, but without a sound.
    if (isHeard && seconds > 0) audioSystem.playSFXIfExists("sfx_last_seconds");
    this.beat();
  }

  private begin(seconds: number): void {
    const { x, y, radius } = PLACE;
    // The reserved square is 56 by 56, as wide as the ring, which ends 36 - 28 = 8 short of the
    // screen's right edge.
    this.leavePlace = takePlace(boxAbout(x, y, 2 * radius, 2 * radius));
    this.scene.words.announce("timeShort", {
      title: translate("boss.timeShort", { seconds }),
      text: translate("boss.timeShortMeaning"),
      // Passed as a function, so the answer reflects the fight at the moment of asking and not at
      // the announcement.
      isTrue: () => !this.scene.isFightWon,
    });
  }

  private beat(): void {
    const { scene, root, edge } = this;
    // Both tweens restart from a fixed scale and alpha; one left over from the last beat would
    // pull against the new one.
    scene.tweens.killTweensOf([root, edge]);
    scene.tweens.add({ targets: root.setScale(1.25), scale: 1, duration: 450, ease: "Back.easeOut" });
    scene.tweens.add({ targets: edge.setAlpha(0.9), alpha: 0, duration: 800, ease: "Quad.easeOut" });
  }

  private free(): void {
    this.leavePlace?.();
    this.leavePlace = undefined;
  }

  destroy(): void {
    this.free();
    this.edge.destroy();
  }
}
