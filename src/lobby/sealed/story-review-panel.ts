/*
 * Lists the story's acts with the conversations heard so far, and starts one again when it is
 * tapped. Every change goes through refresh, which builds all cards anew from the unlocked
 * segments and the set of opened acts. The story's words load in the background: the list is drawn
 * at once and again when they come, while a tapped conversation waits for them in replaySegment.
 * Closing the panel clears wished, which ends that wait.
 */
import type Phaser from "phaser";
import { translate } from "../../core/locale";
import { GameLogger } from "../../core/logger";
import { SCENE_KEYS } from "../../core/screen/scene-keys";
import { colorToHex, UI_COLORS } from "../../core/screen/theme";
import {
  getArcsInfo,
  isSealedStoryThere,
  loadSealedStory,
  type StoryArcInfo,
} from "../../story/sealed/segments";
import { storyProgressSystem } from "../../story/sealed/story-progress-system";
import { type Card, CardList } from "../../ui/card-list";
import { fitText } from "../../ui/fit-text";
import { type IconKey, IconSize } from "../../ui/icons/icon-catalogue";
import { iconManager } from "../../ui/icons/icon-manager";
import { addLabel, type LabelStyle } from "../../ui/label";
import { ModalPanel } from "../../ui/modal-panel";
import type { PanelFactory } from "../../ui/panel-manager";
import { say } from "../../ui/say";
import type { LobbyScene } from "../lobby-scene";

const log = GameLogger.create("StoryReviewPanel");
const { STANDARD_WIDTH, STANDARD_HEIGHT } = UI_COLORS.PANEL_DIMENSIONS;
const { GOLD } = UI_COLORS.THEME;
const QUIET = "#B8B8CC";

/** What she has told so far, act by act, to be heard again. */
class StoryReviewPanel extends ModalPanel {
  private readonly list: CardList;
  /**
   * Numbers of the acts that are folded out. Closing the panel doesn't clear it, so they are still
   * open next time.
   */
  private readonly expanded = new Set<number>();
  /** The conversation that was tapped last, until the panel closes. */
  private wished: number | undefined;

  constructor(scene: Phaser.Scene) {
    super(scene, {
      width: STANDARD_WIDTH,
      height: STANDARD_HEIGHT,
      title: translate("storyReview.panelTitle"),
      titleIcon: "book",
    });
    this.list = new CardList(scene, { ...this.room, cardHeight: 44, gap: 6 });
    this.addContent(this.list.container);
  }

  protected override onOpen(): void {
    // The acts are there at once; their segments' titles are on their way.
    this.refresh();
    // Only opening goes back to the top. Later refreshes leave the scroll position alone, so
    // folding an act or getting the titles doesn't make the list jump.
    this.list.scrollTo(0);
    const refresh = () => {
      if (this.opened) this.refresh();
    };
    void loadSealedStory().then(refresh);
  }

  protected override onClose(): void {
    this.wished = undefined;
  }

  /**
   * An act appears as soon as one of its segments is unlocked. Folded out, it lists all its
   * segments, the locked ones too, so an act with 2 of 10 unlocked gives one header and ten rows.
   */
  private refresh(): void {
    const told = getArcsInfo().filter(({ segments }) => segments.some(isUnlocked));
    const cards = told.flatMap((arc) => [
      this.headerOf(arc),
      ...(this.expanded.has(arc.act) ? arc.segments.map((segment) => this.rowOf(segment)) : []),
    ]);
    const isMoreToCome = storyProgressSystem.getNextSegmentId() !== undefined;
    this.list.show(isMoreToCome ? [...cards, FOOTER] : cards);
  }

  toggleArc(act: number): void {
    // Set.delete returns true if the act was there, so an open act is closed and a closed one is
    // added.
    if (!this.expanded.delete(act)) this.expanded.add(act);
    this.refresh();
  }

  /**
   * Remembers the tap and leaves for the story once the words are there. A load may end without
   * them, so it is tried again until they come, another conversation is tapped or the panel
   * closes.
   */
  async replaySegment(segmentId: number): Promise<void> {
    this.wished = segmentId;
    if (!isSealedStoryThere()) say(translate("preload.loading"));
    while (!isSealedStoryThere()) {
      await loadSealedStory();
      if (this.wished !== segmentId) return;
    }
    log.info(`重看段落 ${segmentId}`);
    (this.scene as LobbyScene).leaveFor(SCENE_KEYS.STORY, { segmentId, reviewMode: true });
  }

  private headerOf({ act, title, segments }: StoryArcInfo): Card {
    const unlocked = segments.filter(isUnlocked).length;
    return {
      key: `act${act}`,
      border: UI_COLORS.THEME.PURPLE,
      act: () => this.toggleArc(act),
      draw: (face, width, height) => {
        const write = writer(face, height);
        addIcon(face, "arrow_right", 18, height, 0xb8b8cc).setAngle(this.expanded.has(act) ? 90 : 0);
        const number = write(36, translate("storyReview.actLabel", { act }), { size: "XS", color: gold });
        const count = write(width - 12, `${unlocked}/${segments.length}`, {
          size: "XS",
          color: unlocked === segments.length ? gold : QUIET,
        }).setOrigin(1, 0.5);
        // Titles line up at 90 unless the act's label is too wide: a label of 60 pushes its title
        // to 46 + 60 = 106. The title's room then leaves out the count, its margin of 12 and a gap
        // of 10.
        const start = Math.max(90, 46 + number.width);
        fitText(write(start, title, { size: "SM_MD", bold: true }), width - start - count.width - 22);
      },
    };
  }

  /**
   * A locked row shows "???" and a lock, and gets no act at all, because spreading false adds
   * nothing to the card.
   */
  private rowOf({ id, title }: StoryArcInfo["segments"][number]): Card {
    const isTold = isUnlocked({ id });
    return {
      key: `seg${id}`,
      fill: isTold ? 0x1e1e36 : 0x161626,
      border: isTold ? 0x5a4a7a : 0x222233,
      ...(isTold && { act: () => void this.replaySegment(id) }),
      draw: (face, width, height) => {
        const write = writer(face, height);
        const color = isTold ? undefined : "#77778a";
        addIcon(face, isTold ? "check" : "lock", 28, height, isTold ? GOLD : 0x666677);
        write(46, `${id}.`, { size: "SM", color: color ?? QUIET });
        fitText(write(76, isTold ? title : "???", { size: "SM", ...(color && { color }) }), width - 76 - 40);
        if (isTold) addIcon(face, "play", width - 20, height, 0xb8b8cc);
      },
    };
  }
}

/**
 * This and the helpers below are used by the class above them. That works because its methods run
 * only after the whole module has been evaluated.
 */
const gold = colorToHex(GOLD);

const isUnlocked = ({ id }: { readonly id: number }): boolean => storyProgressSystem.isUnlocked(id);

/**
 * Binds a card's face and height, so that callers give just x, text and style. The label is
 * centered on the card's height and returned, since headerOf measures it to place the title.
 */
const writer =
  (face: Phaser.GameObjects.Container, height: number) => (x: number, text: string, style: LabelStyle) => {
    const label = addLabel(face.scene, x, height / 2, text, style).setOrigin(0, 0.5);
    face.add(label);
    return label;
  };

function addIcon(
  face: Phaser.GameObjects.Container,
  icon: IconKey,
  x: number,
  height: number,
  color: number,
) {
  const picture = iconManager.createIcon(face.scene, icon, x, height / 2, IconSize.SMALL, color);
  face.add(picture);
  return picture;
}

const FOOTER: Card = {
  key: "footer",
  fill: null,
  // Translates when the card is drawn, not when the module loads, so the locale set by then is
  // used.
  draw: (face, width, height) =>
    void face.add(
      addLabel(face.scene, width / 2, height / 2, translate("storyReview.dailyUnlock"), {
        size: "XXS",
        color: QUIET,
      }),
    ),
};

export const createStoryReviewPanel: PanelFactory = (scene) => new StoryReviewPanel(scene);
