/*
 * Shows pending chapters over the result, one after the other. Starting looks for a pending wish
 * and lays out its chapter; each step then adds a line, after the lines the hint, and at last ends
 * the chapter and shows the rewards. A tap there starts the search again, and when nothing is
 * pending the root is destroyed and the caller's callback runs. All views share that root, which
 * is emptied before each new one.
 */
import type Phaser from "phaser";
import { GameConfig } from "../../core/config";
import { translate } from "../../core/locale";
import { colorToHex, TEXT_STYLES, type TextStyle, UI_COLORS } from "../../core/screen/theme";
import { isImmortalId } from "../../immortals/immortal-catalogue";
import {
  lastWishSystem,
  type PendingWish,
  type WishReward,
  type WishStage,
  wrapWishLine,
} from "../../immortals/last-wish-system";
import { addPortrait } from "../../immortals/portrait";
import { getShownName } from "../../immortals/shown-name";
import { inventorySystem } from "../../items/inventory-system";
import { fitText } from "../../ui/fit-text";
import { addLabel, outline } from "../../ui/label";
import { onClick } from "../../ui/press";
import { RoundedRectTextureCache } from "../../ui/rounded-rect-texture-cache";
import { ScrollList } from "../../ui/scroll-list";
import { wrapAt } from "../../ui/wrap-text";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
const GOLD = colorToHex(UI_COLORS.THEME.GOLD);
const DEPTH = 500;
const PANEL = { width: 0.9 * WIDTH, height: 0.6 * HEIGHT, fill: 0x1a1a2e, rim: 0x4a4a6e };
/**
 * The window for the lines: it lies below the speaker's name at 0.32 of the height and above the
 * hint at 0.72.
 */
const LINES = { x: 0.08 * WIDTH, y: 0.38 * HEIGHT, width: 0.84 * WIDTH, bottom: 0.69 * HEIGHT };
const HINT_Y = 0.72 * HEIGHT;
const FADE_MS = 250;
/** A line that has been pushed over the edge by so much is gone: half letters can't be read. */
const GONE = 6;
/** Who thanks the player, above what is given. */
const GIVER = { y: 0.215 * HEIGHT, size: 190, delay: 250, fade: 900 };

/**
 * Tells what a battle has unlocked, and hands out what it brings. Chapters that no result could tell yet are caught up
 * on, or else each would be told a battle too late.
 */
export class WishTelling {
  /**
   * Holds one view at a time. It is destroyed before onDone runs, so an instance is spent after
   * that.
   */
  private readonly root: Phaser.GameObjects.Container;

  constructor(
    private readonly scene: Phaser.Scene,
    private readonly onDone: () => void,
  ) {
    this.root = scene.add.container(0, 0).setDepth(DEPTH);
  }

  /** True when there is something to tell. */
  start(): boolean {
    const wish = lastWishSystem.getPendingWish();
    const chapter = wish && lastWishSystem.getWishContent(wish.immortalId, wish.stage);
    // onDone doesn't run on this path: whoever gets false from the first call has to go on without
    // it.
    if (!chapter) return false;
    this.tell(wish, chapter);
    return true;
  }

  /** A veil that takes every tap, with a word that says so. */
  private cover(alpha: number, promptY: number, onTap: () => void): void {
    const { scene } = this;
    // Destroys the view before it, so callers add their own parts after this call.
    this.root.removeAll(true);
    const veil = scene.add.rectangle(0, 0, WIDTH, HEIGHT, 0x000000, alpha).setOrigin(0).setInteractive();
    onClick(veil, onTap);
    const prompt = addLabel(scene, WIDTH / 2, promptY, translate("result.tapToContinue"), {
      size: "SM",
      color: "#BBBBBB",
    });
    scene.tweens.add({ targets: prompt, alpha: 0.3, duration: 800, yoyo: true, repeat: -1 });
    // The veil lies at index 0 and the prompt above it; tell counts on this when it puts its panel
    // between them.
    this.root.add([veil, prompt]);
  }

  private tell(wish: PendingWish, { title, dialogues, systemHint, rewards }: WishStage): void {
    const { scene } = this;
    const { immortalId, stage } = wish;
    // A copy, since shift would otherwise use up the dialogues of the stage itself.
    const lines = [...dialogues];
    const rows: Phaser.GameObjects.Container[] = [];
    let hint: string | undefined = systemHint;
    // One step for each call. With two lines and a hint, the first two calls add the lines, the
    // third writes the hint and the fourth ends the chapter. Without a hint the third call ends
    // it.
    const next = () => {
      const line = lines.shift();
      // The list is declared further down, so this function mustn't run before that; its first
      // call is the last statement of tell.
      if (line !== undefined) rows.push(this.addLine(list, line));
      else if (hint) {
        this.root.add(this.write(WIDTH / 2, HINT_Y, hint, { color: "#BBBBBB", fontStyle: "italic" }));
        // Marks the hint as shown, so that the next call goes on to the rewards.
        hint = undefined;
      } else {
        // The chapter is ended before its rewards appear, so the search that their tap starts
        // comes after it.
        lastWishSystem.endChapter(immortalId, stage);
        this.showRewards(immortalId, rewards);
      }
    };
    this.cover(0.7, 0.76 * HEIGHT, next);

    const { width, height, fill, rim } = PANEL;
    const panel = RoundedRectTextureCache(scene, width, height, 16, fill, 0.96, rim, 2).setOrigin(0.5);
    // Index 1 is directly above the veil, and the portrait then takes 2, so both stay beneath the
    // prompt and the texts.
    this.root.addAt(panel.setPosition(WIDTH / 2, HEIGHT / 2), 1);
    // A wish under an id that isn't recognised is still told, without a portrait and with question
    // marks for a name.
    if (isImmortalId(immortalId))
      this.root.addAt(addPortrait(scene, immortalId, WIDTH / 2, 0.55 * HEIGHT, 240).setAlpha(0.2), 2);
    const heading = addLabel(
      scene,
      WIDTH / 2,
      0.24 * HEIGHT,
      translate("result.wishUnlockTitle", { stage, title }),
      {
        size: "MD_LG",
        bold: true,
        color: GOLD,
        align: "center",
        // Two lines, a little smaller at most: on one, a long title couldn't be read.
        wordWrap: wrapAt(1.25 * (width - 30)),
      },
    );
    const name = isImmortalId(immortalId) ? getShownName(immortalId) : "???";
    const speaker = addLabel(scene, WIDTH / 2, 0.32 * HEIGHT, name, {
      size: "MD",
      bold: true,
      color: "#88CCFF",
    });
    // The list lies over the veil, so it gets the same step function for clicks of its own.
    const list = new ScrollList(scene, {
      x: LINES.x,
      y: LINES.y,
      width: LINES.width,
      height: LINES.bottom - LINES.y,
      gap: 8,
      ground: fill,
      onClick: next,
      onMove: (offset) => {
        // A row whose top is 3 past the edge gets 1 - 3 / 6 = 0.5, and from 6 on it gets 0. Rows
        // inside the window would come out above 1 and are held there.
        for (const row of rows) row.setAlpha(Math.min(Math.max(1 - (offset - row.y) / GONE, 0), 1));
      },
    });
    // The heading wraps at 1.25 times the room it is fitted into: a line of 375 in a room of 300
    // shrinks to 0.8.
    this.root.add([fitText(heading, width - 30), speaker, list.container]);
    // Puts up the first line at once, so the panel doesn't open empty.
    next();
  }

  /** Words that fade in. */
  private write(
    x: number,
    y: number,
    text: string,
    style: Pick<TextStyle, "color" | "fontStyle">,
  ): Phaser.GameObjects.Text {
    const { scene } = this;
    const label = addLabel(scene, x, y, wrapWishLine(text), {
      size: "SM_MD",
      align: "center",
      lineSpacing: 4,
      wordWrap: wrapAt(LINES.width),
      ...style,
    }).setAlpha(0);
    scene.tweens.add({ targets: label, alpha: 1, duration: FADE_MS });
    return label;
  }

  private addLine(list: ScrollList, text: string): Phaser.GameObjects.Container {
    const label = this.write(LINES.width / 2, 0, text, { color: "#FFFFFF" }).setOrigin(0.5, 0);
    const row = this.scene.add.container(0, 0, [label]);
    // The height is that of the wrapped text, so a long line takes as much room as it needs.
    list.addRow(row, label.height);
    // A target beyond the end of the list, to bring the newest line into view.
    list.scrollTo(Number.MAX_SAFE_INTEGER);
    return row;
  }

  private showRewards(immortalId: string, rewards: readonly WishReward[]): void {
    const { scene } = this;
    this.cover(0.8, 0.7 * HEIGHT, () => {
      // When this is true the next chapter has already replaced the rewards in the same root,
      // which therefore has to stay.
      if (this.start()) return;
      this.root.destroy();
      this.onDone();
    });
    const title = addLabel(scene, WIDTH / 2, 0.35 * HEIGHT, translate("result.wishRewardTitle"), {
      ...TEXT_STYLES.TITLE,
      ...outline(2),
    });
    this.root.add(fitText(title, WIDTH - 40));
    if (isImmortalId(immortalId)) {
      const { y, size, delay, fade } = GIVER;
      const giver = addPortrait(scene, immortalId, WIDTH / 2, y, size).setAlpha(0);
      scene.tweens.add({ targets: giver, alpha: 1, delay, duration: fade });
      this.root.add(giver);
    }
    let y = 0.45 * HEIGHT;
    // A recipe is open only if its item has a configuration, a talent upgrade isn't open, and the
    // other types are. This decides the wording and colour of the row, which is listed either way.
    const isGiven = ({ type, value = "" }: WishReward) =>
      type === "recipe" ? inventorySystem.getItemConfig(value) !== undefined : type !== "talent_upgrade";
    for (const reward of rewards) {
      const isOpen = isGiven(reward);
      const label = addLabel(
        scene,
        WIDTH / 2,
        y,
        isOpen ? reward.description : `${reward.description} ${translate("result.notYetOpen")}`,
        {
          size: "BASE",
          align: "center",
          color: isOpen ? "#88FF88" : "#888888",
          wordWrap: wrapAt(0.84 * WIDTH),
        },
      ).setOrigin(0.5, 0);
      this.root.add(label);
      // A label 16 high takes the least step of 30, one 40 high takes 52, so wrapped descriptions
      // don't run into each other.
      y += Math.max(30, label.height + 12);
    }
  }
}
