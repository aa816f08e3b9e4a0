/*
 * Holds the battle clock while the player picks one of two endings for a beaten boss, and lets it
 * go once the outcome has been shown. The constructor fades everything in, and only then does a
 * tap on a button count. The choice is reported at once through onChoose; its text follows, and a
 * tap or the end of a timer fades it all out, releases the clock and calls onOver. Two flags keep
 * these steps from running twice, as taps and timers can overlap.
 */
import type Phaser from "phaser";
import { LAYER } from "../../combat/layers";
import { GameConfig } from "../../core/config";
import { translate } from "../../core/locale";
import { blendColors } from "../../core/screen/blend-colors";
import { Button } from "../../ui/button";
import { addFieldShape } from "../../ui/field-shapes";
import { addLabel, outline } from "../../ui/label";
import { limitTouches } from "../../ui/limit-touches";
import { onClick, settleTap } from "../../ui/press";
import { wrapAt } from "../../ui/wrap-text";
import type { BossEnemy } from "../boss-enemy";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
const OWNER = "boss-ending";
const PROMPT_Y = 0.3 * HEIGHT;
/** As far apart as the screen allows. */
const BUTTON = { WIDTH: 180, HEIGHT: 60, ASIDE: WIDTH / 2 - 98, Y: 0.5 * HEIGHT };
/**
 * Counted from the choice, so the 600 ms in which the text fades in are part of it: about 2500 ms
 * remain to read it in full.
 */
const READ_MS = 3100;
const FADE_MS = 600;

type Ending = "purify" | "seize";

const ENDINGS = {
  purify: {
    choice: "boss.ending.purify_choice",
    result: "boss.ending.purify_result_wuyin",
    button: 0x44aaff,
    words: "#88DDFF",
  },
  seize: {
    choice: "boss.ending.seize_choice",
    result: "boss.ending.seize_result_wuyin",
    button: 0xcc2244,
    words: "#FFAA66",
  },
} as const;

/** Asks what becomes of a beaten demon. The battle waits for the answer, and until its end has been read. */
export class EndingChoice {
  private readonly root: Phaser.GameObjects.Container;
  private readonly question: Phaser.GameObjects.Container;
  /** Whoever taps through the last words hasn't chosen anything yet. */
  private isReady = false;
  /**
   * Both the timer and a tap lead to leave(), and further taps may come during the fade. Only the
   * first may start it, or onOver would be called more than once.
   */
  private isLeaving = false;

  constructor(
    private readonly boss: BossEnemy,
    private readonly onChoose: (choice: Ending) => void,
    private readonly onOver: () => void,
  ) {
    const { scene } = boss;
    const veil = addFieldShape(scene, "pixel", WIDTH / 2, HEIGHT / 2, WIDTH + 80, 0x000000, 0.7, HEIGHT + 80);
    const prompt = addLabel(scene, WIDTH / 2, PROMPT_Y, translate("boss.ending.prompt"), {
      size: 26,
      bold: true,
      color: "#FFD700",
      align: "center",
      wordWrap: wrapAt(WIDTH - 50),
      ...outline(4),
    });
    const buttons = (["purify", "seize"] as const).map((choice) => this.addButton(choice));
    this.question = scene.add.container(0, 0, [prompt, ...buttons.map(({ container }) => container)]);
    // The veil has to be the first child: it lies behind the question, and tell() fetches it as
    // root.first to hear the tap that ends the reading.
    this.root = scene.add.container(0, 0, [veil.setInteractive(), this.question]);
    this.root.setDepth(LAYER.CHOICE).setAlpha(0);
    limitTouches(this.question, () => this.isReady);
    // Held under a name of its own, which leave() must use to release it. That release hangs on
    // the end of a tween, so scene.tweens has to run on while the clock is held.
    scene.clock.hold(OWNER);
    settleTap();
    scene.tweens.add({
      targets: this.root,
      alpha: 1,
      duration: FADE_MS,
      onComplete: () => {
        this.isReady = true;
      },
    });
  }

  private addButton(choice: Ending): Button {
    // Purify stands on the left. ASIDE puts its middle at WIDTH / 2 - (WIDTH / 2 - 98) = 98, and
    // with half of the 180 taken off, 8 remain to the edge of the screen; the other side mirrors
    // it.
    const side = choice === "purify" ? -1 : 1;
    return new Button(this.boss.scene, {
      x: WIDTH / 2 + side * BUTTON.ASIDE,
      y: BUTTON.Y,
      width: BUTTON.WIDTH,
      height: BUTTON.HEIGHT,
      text: translate(ENDINGS[choice].choice),
      fontSize: 20,
      bold: true,
      bgColor: blendColors(0x000000, ENDINGS[choice].button, 0.85),
      textColor: 0xffffff,
      outlineWidth: 3,
      borderColor: 0xffffff,
      onClick: () => this.choose(choice),
    });
  }

  private choose(choice: Ending): void {
    // False until the fade-in is over and again from the first choice on, so onChoose hears one
    // answer at most, even if both buttons are hit in quick succession.
    if (!this.isReady) return;
    this.isReady = false;
    settleTap();
    this.question.setVisible(false);
    this.onChoose(choice);
    this.tell(choice);
  }

  /** What came of it, for as long as it takes to read, or until the next tap. */
  private tell(choice: Ending): void {
    const { scene } = this.boss;
    const { result, words: color } = ENDINGS[choice];
    const line = addLabel(scene, WIDTH / 2, 0.45 * HEIGHT, translate(result), {
      size: 20,
      color,
      align: "center",
      lineSpacing: 6,
      wordWrap: wrapAt(0.8 * WIDTH),
      ...outline(4),
    }).setAlpha(0);
    // As a child of the root it fades out with the rest in leave() and goes with it in destroy().
    this.root.add(line);
    scene.tweens.add({ targets: line, alpha: 1, y: line.y - 20, duration: FADE_MS });
    const leave = () => this.leave();
    scene.tweens.addCounter({ duration: READ_MS, onComplete: leave });
    onClick(this.root.first as Phaser.GameObjects.Image, leave);
  }

  /** The battle goes on once nothing of it is left to be read. */
  private leave(): void {
    if (this.isLeaving) return;
    this.isLeaving = true;
    const { scene } = this.boss;
    scene.tweens.add({
      targets: this.root,
      alpha: 0,
      duration: FADE_MS,
      // The order matters: the root is hidden and the clock runs again before onOver is told, so
      // its receiver finds the battle going. Without a tap that is about 3700 ms after the choice.
      onComplete: () => {
        this.root.setVisible(false);
        scene.clock.release(OWNER);
        this.onOver();
      },
    });
  }

  destroy(): void {
    this.boss.scene.tweens.killTweensOf(this.root);
    this.root.destroy();
  }
}
