/*
 * Draws the progress towards the milestones for opened chests and lets a reached one be claimed.
 * The constructor lays out title, bar and an empty row of marks; refresh fills them from the chest
 * system and has to be called before anything useful shows, and again after each change. A claim
 * isn't made here: the tap passes the milestone and its place on screen to the callback, whose
 * owner claims it and refreshes the track.
 */
import type Phaser from "phaser";
import { CHEST_CATALOGUE, CHEST_MILESTONES, type ChestMilestone } from "../../account/chests/chest-catalogue";
import { chestSystem } from "../../account/chests/chest-system";
import { translate } from "../../core/locale";
import { colorToHex, UI_COLORS } from "../../core/screen/theme";
import { addFieldShape } from "../../ui/field-shapes";
import { IconSize } from "../../ui/icons/icon-catalogue";
import { iconManager } from "../../ui/icons/icon-manager";
import { keepMoving } from "../../ui/keep-moving";
import { addLabel } from "../../ui/label";
import { applyButtonPressFeedback, onClick } from "../../ui/press";
import { ProgressBar } from "../../ui/progress-bar";

const BAR = { width: 280, height: 16, y: 42 };
const GREEN = 0x44aa44;
const MARKS = {
  claimed: { color: 0x888888, text: "#8A8A9A" },
  ready: { color: GREEN, text: "#88FF88" },
  ahead: { color: 0x444455, text: "#A8A8B8" },
};

/** How many chests have been opened in all, and what waits at every sixth. */
export class MilestoneTrack {
  readonly container: Phaser.GameObjects.Container;
  private readonly title: Phaser.GameObjects.Text;
  private readonly next: Phaser.GameObjects.Text;
  private readonly bar: ProgressBar;
  private readonly marks: Phaser.GameObjects.Container;

  constructor(
    private readonly scene: Phaser.Scene,
    y: number,
    private readonly claim: (milestone: ChestMilestone, x: number, y: number) => void,
  ) {
    this.title = addLabel(scene, 0, 0, "", {
      size: "BASE",
      bold: true,
      color: colorToHex(UI_COLORS.THEME.GOLD),
    });
    this.bar = new ProgressBar(scene, {
      y: BAR.y,
      width: BAR.width,
      height: BAR.height,
      maxValue: CHEST_CATALOGUE.length,
      currentValue: 0,
      fillColor: GREEN,
      showText: false,
    });
    this.marks = scene.add.container(0, BAR.y);
    this.next = addLabel(scene, 0, 112, "", { size: "XS", color: "#B8B8CC" });
    this.container = scene.add.container(0, y, [this.title, this.bar.container, this.marks, this.next]);
  }

  refresh(): void {
    const claimed = chestSystem.getClaimedCount();
    this.title.setText(translate("chest.progressTitle", { claimed }));
    this.bar.setValue(claimed);
    // The marks are built anew each time, and the old ones are destroyed with their zones and
    // labels.
    this.marks.removeAll(true);
    for (const milestone of CHEST_MILESTONES) this.marks.add(this.buildMark(milestone));
    // Strictly greater, so with 6 opened a milestone at 6 no longer counts as next, claimed or
    // not. Taking the first match relies on the milestones being listed in rising order. After the
    // last one the line is empty.
    const next = CHEST_MILESTONES.find(({ count }) => count > claimed);
    this.next.setText(next ? translate("chest.nextMilestone", { name: translate(next.nameKey) }) : "");
  }

  private buildMark(milestone: ChestMilestone): Phaser.GameObjects.Container {
    const { scene } = this;
    const { count } = milestone;
    const isClaimed = chestSystem.getMilestonesClaimed().includes(count);
    const isReady = chestSystem.canClaimMilestone(count);
    // Claimed wins over ready, and whatever is neither still lies ahead.
    const { color, text } = MARKS[isClaimed ? "claimed" : isReady ? "ready" : "ahead"];
    // Places the mark along the bar, whose middle is 0: a quarter of the catalogue gives (0.25 -
    // 0.5) × 280 = -70. The full count would fall on the very end at 140 and is drawn in by 5, to
    // 135.
    const x = (count / CHEST_CATALOGUE.length - 0.5) * BAR.width - (count === CHEST_CATALOGUE.length ? 5 : 0);
    const seal = scene.add.container(0, 0, [
      addFieldShape(scene, "disc", 0, 0, 40, 0x14142a),
      addFieldShape(scene, "ring", 0, 0, 40, color),
      iconManager
        .createIcon(scene, isClaimed ? "check" : "gift", 0, 0, IconSize.MEDIUM)
        .setAlpha(isReady ? 1 : 0.6),
    ]);
    const label = addLabel(scene, 0, 32, String(count), { size: "SM", bold: true, color: text });
    const mark = scene.add.container(x, 0, [seal, label]);
    if (!isReady) return mark;
    const claim = addLabel(scene, 0, 49, translate("chest.claimBtn"), {
      size: "SM",
      bold: true,
      color: text,
    });
    // Reaches from -26 to 58, so seal, number and claim label all take the tap.
    const touched = scene.add.zone(0, 16, 72, 84).setInteractive({ useHandCursor: true });
    applyButtonPressFeedback(touched, mark);
    onClick(touched, () => {
      // The mark sits inside nested containers, so its own x and y say nothing about the screen.
      // The matrix is read at the tap, when the panel is in its final place.
      const { tx, ty } = mark.getWorldTransformMatrix();
      this.claim(milestone, tx, ty);
    });
    // Just the seal pulses; the press feedback has the whole mark to itself.
    keepMoving(seal, { scale: 1.12, duration: 600 });
    // Added last, the small red disc lies on top at the seal's upper right.
    return mark.add([claim, touched, addFieldShape(scene, "disc", 16, -16, 12, 0xff4444)]);
  }
}
