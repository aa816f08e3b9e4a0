/*
 * Plays a list of lines one after another over a held battle, then calls back once. The clock's
 * hold feeds real milliseconds into `update`, and the age alone decides which line shows and how
 * it is posed. Running out of lines and tapping both go through `finish`, which lets the clock go
 * and removes the picture before calling `onEnd`.
 */
import type Phaser from "phaser";
import type { BattleScene } from "../../battle/battle-scene";
import { LAYER } from "../../combat/layers";
import { poseAt, wholeMs } from "../../combat/words/motion-rules";
import { GameConfig } from "../../core/config";
import { translate } from "../../core/locale";
import { addLabel, outline } from "../../ui/label";
import { onClick, settleTap } from "../../ui/press";
import { wrapAt } from "../../ui/wrap-text";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
const OWNER = "event-dialogue";
const MOTION = { comesMs: 200, staysMs: 1500, goesMs: 200, rises: 15 };
/**
 * Each line gets 300 ms more than its motion takes, a short gap before the next.
 */
const LINE_MS = wholeMs(MOTION) + 300;
const END_MS = 800;
const LINE_Y = 0.3 * HEIGHT;
/** From the skills up to the middle of the hint. */
const HINT_RISE = 10;

/** Tells what happens line by line while the battle stands still. A tap goes on at once. */
export class DialogueSequence {
  private readonly root: Phaser.GameObjects.Container;
  private readonly line: Phaser.GameObjects.Text;
  private ageMs = 0;
  private shown = -1;

  constructor(
    private readonly scene: BattleScene,
    private readonly lines: readonly string[],
    private readonly onEnd: () => void,
  ) {
    const screen = scene.add.zone(0, 0, WIDTH, HEIGHT).setInteractive();
    onClick(screen, () => {
      // Cards to choose from may follow: the second half of a double tap must not take one.
      settleTap();
      this.finish();
    });
    this.line = addLabel(scene, 0, 0, "", {
      size: "SM_MD",
      align: "center",
      wordWrap: wrapAt(WIDTH - 60),
      ...outline(3),
    });
    const hintStyle = { size: "XS", color: "#666666" } as const;
    // The container sits at the middle of the screen, so places counted from the top lose half the
    // height before they become children of it.
    const hintY = scene.skillCDBar.top - HINT_RISE;
    const hint = addLabel(scene, 0, hintY - HEIGHT / 2, translate("event.common.tapToSkip"), hintStyle);
    this.root = scene.add
      .container(WIDTH / 2, HEIGHT / 2, [screen, hint.setAlpha(0.6), this.line])
      .setDepth(LAYER.CHOICE);
    scene.clock.hold(OWNER, { update: (realMs) => this.update(realMs) });
    // Poses the first line at once instead of a frame later. It can't finish here: even with no
    // lines the end comes only at `END_MS`.
    this.update(0);
  }

  private update(realMs: number): void {
    this.ageMs += realMs;
    const { ageMs, lines, line } = this;
    // Three lines end at 3 × `LINE_MS` + 800 ms. In those last 800 ms the index is past the list,
    // and an empty text is written.
    if (ageMs >= lines.length * LINE_MS + END_MS) {
      this.finish();
      return;
    }
    const index = Math.floor(ageMs / LINE_MS);
    // The text is set only when the index changes; the pose is set in each frame.
    if (index !== this.shown) this.write(lines[index] ?? "");
    this.shown = index;
    const pose = poseAt(MOTION, ageMs % LINE_MS);
    // Where the motion has no pose, the line is invisible.
    line.setAlpha(pose?.alpha ?? 0).setY(LINE_Y - HEIGHT / 2 + (pose?.y ?? 0));
  }

  private write(text: string): void {
    const isSpoken = text.includes("「");
    this.line
      .setFontStyle(isSpoken ? "bold" : "normal")
      .setColor(isSpoken ? "#FFD700" : "#FFFFFF")
      .setText(text);
  }

  private finish(): void {
    // The hold goes first, so `onEnd` may open something that holds the clock itself.
    this.destroy();
    this.onEnd();
  }

  /**
   * Called from outside, this ends the sequence without `onEnd`.
   */
  destroy(): void {
    this.scene.clock.release(OWNER);
    this.root.destroy();
  }
}
