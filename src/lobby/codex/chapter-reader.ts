/*
 * Plays one chapter as a screen of its own, over whatever the scene shows beneath. The constructor
 * builds the fixed parts and turns the stage into a queue of lines, then a short timer takes the
 * first step. From there each tap on the ground or on the list takes another, and a tap after the
 * last line calls the close callback, as the close button does at any time. The reader doesn't
 * remove itself: whoever made it must call destroy() from that callback.
 */
import type Phaser from "phaser";
import { GameConfig } from "../../core/config";
import { translate } from "../../core/locale";
import { TEXT_STYLES } from "../../core/screen/theme";
import type { ImmortalId } from "../../immortals/immortal-catalogue";
import { addPortrait } from "../../immortals/portrait";
import { getShownName } from "../../immortals/shown-name";
import type { WishStage } from "../../immortals/wish-texts";
import { fitText } from "../../ui/fit-text";
import { iconManager } from "../../ui/icons/icon-manager";
import { addLabel } from "../../ui/label";
import { onClick } from "../../ui/press";
import { ScrollList } from "../../ui/scroll-list";
import { wrapAt } from "../../ui/wrap-text";
import { GOLD, PURPLE } from "./codex-layer";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT, SAFE_AREA } = GameConfig;
const DEPTH = 2000;
/** As wide as 23 Chinese characters. */
const LINES = { X: 30, Y: 150, GAP: 10, BOTTOM: HEIGHT - 90 };
const FADE_MS = 300;

interface Line {
  readonly text: string;
  readonly style: Parameters<typeof addLabel>[4];
}

/** Tells a chapter again, line by line, on a screen of its own. */
export class ChapterReader {
  private readonly root: Phaser.GameObjects.Container;
  private readonly prompt: Phaser.GameObjects.Text;
  private readonly list: ScrollList;
  private readonly lines: readonly Line[];
  /**
   * Kept so that destroy() can cancel it. Closing within the first 300 ms would otherwise leave a
   * step that adds a row to a destroyed list.
   */
  private readonly start: Phaser.Time.TimerEvent;
  /**
   * Number of lines shown so far, and so also the index of the next one.
   */
  private told = 0;

  constructor(
    private readonly scene: Phaser.Scene,
    id: ImmortalId,
    { title, dialogues, systemHint }: WishStage,
    private readonly close: () => void,
  ) {
    const ground = scene.add.rectangle(0, 0, WIDTH, HEIGHT, 0x000000, 0.9).setOrigin(0).setInteractive();
    onClick(ground, () => this.step());
    const portrait = addPortrait(scene, id, WIDTH / 2, HEIGHT / 2, 240)
      .setScale(1.5)
      .setAlpha(0.16);
    const heading = addLabel(scene, WIDTH / 2, SAFE_AREA.TOP + 24, `【${title}】`, {
      size: 22,
      bold: true,
      color: GOLD,
    });
    const speaker = addLabel(scene, WIDTH / 2, SAFE_AREA.TOP + 58, getShownName(id), {
      size: "BASE",
      color: PURPLE,
    });
    this.prompt = addLabel(
      scene,
      WIDTH / 2,
      HEIGHT - 50,
      translate("immortal.tapToContinue"),
      TEXT_STYLES.HINT,
    );

    this.list = new ScrollList(scene, {
      x: LINES.X,
      y: LINES.Y,
      width: WIDTH - 2 * LINES.X,
      height: LINES.BOTTOM - LINES.Y,
      gap: LINES.GAP,
      ground: 0x000000,
      // The list lies over the ground, so it passes its own taps on to the same step.
      onClick: () => this.step(),
    });
    this.lines = dialogues.map((text) => ({ text, style: TEXT_STYLES.BODY }));
    // The hint is queued like any other line, so it gets its own tap and counts towards the last
    // line. Five dialogues and a hint make six steps before the closing one.
    if (systemHint)
      this.lines = [
        ...this.lines,
        { text: `※ ${systemHint}`, style: { size: "SM", fontStyle: "italic", color: "#999999" } },
      ];

    this.root = scene.add
      .container(0, 0, [
        ground,
        portrait,
        fitText(heading, WIDTH - 110),
        speaker,
        this.list.container,
        this.prompt,
      ])
      .setDepth(DEPTH);
    // Comes last, because a container draws its children in order and the button has to lie above
    // the ground to get its taps.
    this.root.add(this.addCloseButton());
    this.start = scene.time.delayedCall(FADE_MS, () => this.step());
  }

  private addCloseButton(): Phaser.GameObjects.GameObject[] {
    const { scene } = this;
    const x = WIDTH - 40;
    const y = SAFE_AREA.TOP + 24;
    // Larger than the circle of radius 18 drawn below it, so that a finger near the edge still
    // hits.
    const area = scene.add.zone(x, y, 44, 44).setInteractive({ useHandCursor: true });
    onClick(area, this.close);
    return [
      scene.add.circle(x, y, 18, 0x333333, 0.8),
      iconManager.createIcon(scene, "close", x, y, 20, 0xffffff),
      area,
    ];
  }

  /** The next line, or the end. */
  private step(): void {
    // Past the end this is undefined, which is the sign to close. A chapter without any lines
    // closes at the first step.
    const line = this.lines[this.told];
    if (!line) {
      this.close();
      return;
    }
    this.told += 1;
    const { scene, list } = this;
    const width = WIDTH - 2 * LINES.X;
    const label = addLabel(scene, width / 2, 0, line.text, {
      align: "center",
      lineSpacing: 4,
      wordWrap: wrapAt(width),
      ...line.style,
    });
    // A row of its own, so that the list can place it.
    list.addRow(scene.add.container(0, 0, [label.setOrigin(0.5, 0).setAlpha(0)]), label.height);
    // No row lies this far down, so it asks for the end of the list, where the new line is.
    list.scrollTo(Number.MAX_SAFE_INTEGER);
    // The label was added with alpha 0 and would stay invisible without this.
    scene.tweens.add({ targets: label, alpha: 1, duration: FADE_MS, ease: "Sine.easeOut" });
    // Changes together with the last line, so the prompt is right about what the next tap does.
    if (this.told === this.lines.length) this.prompt.setText(translate("immortal.tapToClose"));
  }

  destroy(): void {
    this.start.remove();
    this.root.destroy();
  }
}
