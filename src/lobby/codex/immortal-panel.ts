/*
 * Shows the codex as a modal panel with three layers: list, detail and skills. Each layer is built
 * anew and replaces the one before, with callbacks that lead to the next or back. The selected
 * index ties them together: the detail layer sets it, skills and story read it, and the list
 * clears it. A story runs outside the panel in a ChapterReader, and the panel hides until it ends.
 */
import type Phaser from "phaser";
import { translate } from "../../core/locale";
import { UI_COLORS } from "../../core/screen/theme";
import type { WishStage } from "../../immortals/wish-texts";
import { ModalPanel } from "../../ui/modal-panel";
import type { PanelFactory } from "../../ui/panel-manager";
import { ChapterReader } from "./chapter-reader";
import { buildCodexDetail } from "./codex-detail";
import type { LayerFrame } from "./codex-layer";
import { buildCodexList } from "./codex-list";
import { codexEntries } from "./codex-rules";
import { buildCodexSkills } from "./codex-skills";

const { STANDARD_WIDTH, STANDARD_HEIGHT } = UI_COLORS.PANEL_DIMENSIONS;
/** Below the title bar, and above the panel's lower edge. */
const TOP = 64;
const BOTTOM = 16;

/** The codex: whom the player has met, what they wished for, and what they teach. It only reads. */
export class ImmortalPanel extends ModalPanel {
  /**
   * Sorted once. Indexes from the list layer refer to this array, so its order must not change
   * while the panel lives.
   */
  private readonly immortalList = codexEntries();
  /**
   * At -1 the lookup gives undefined, and the skill layer and the story return without doing
   * anything.
   */
  private selectedIndex = -1;
  private reader: ChapterReader | undefined;

  constructor(scene: Phaser.Scene) {
    super(scene, {
      width: STANDARD_WIDTH,
      height: STANDARD_HEIGHT,
      title: translate("immortal.codexTitle"),
      titleIcon: "book",
    });
    // Fields are set as soon as super() returns, so the sorted list is ready here but wouldn't be
    // inside the base constructor.
    this.showListLayer();
  }

  /**
   * Coordinates count from the panel's middle. A height of 600 gives a top of -236 and a bottom of
   * 284.
   */
  private get frame(): LayerFrame {
    const { width, height } = this.config;
    return {
      left: -width / 2,
      right: width / 2,
      top: TOP - height / 2,
      bottom: height / 2 - BOTTOM,
      width,
    };
  }

  showListLayer(): void {
    this.selectedIndex = -1;
    const open = (index: number) => this.showDetailLayer(index);
    this.show(buildCodexList(this.scene, this.frame, this.immortalList, open));
  }

  showDetailLayer(index: number): void {
    const immortal = this.immortalList[index];
    if (!immortal) return;
    this.selectedIndex = index;
    this.show(
      buildCodexDetail(this.scene, this.frame, immortal, {
        back: () => this.showListLayer(),
        read: (stage) => this.showWishDialogueFullScreen(stage),
        showSkills: () => this.showSkillLayer(),
      }),
    );
  }

  showSkillLayer(): void {
    const immortal = this.immortalList[this.selectedIndex];
    if (!immortal) return;
    const back = () => this.showDetailLayer(this.selectedIndex);
    this.show(buildCodexSkills(this.scene, this.frame, immortal, back));
  }

  /**
   * The new parts are built before this runs, so the old layer is still there until they are ready
   * to take its place.
   */
  private show(parts: readonly Phaser.GameObjects.GameObject[]): void {
    this.clearContent();
    this.getContentContainer().add([...parts]);
  }

  /** The panel steps aside for the story, and is there again after it. */
  showWishDialogueFullScreen(stage: WishStage): void {
    const immortal = this.immortalList[this.selectedIndex];
    // While a story is open a second call is ignored. It would overwrite the only reference to the
    // first reader, which could then no longer be destroyed.
    if (!immortal || this.reader) return;
    this.container.setVisible(false);
    this.reader = new ChapterReader(this.scene, immortal.id, stage, () => this.closeWishDialogue());
  }

  /**
   * Serves both the reader's close callback and onClose(), so it has to cope with there being no
   * reader. The panel reappears only if it is still open.
   */
  closeWishDialogue(): void {
    this.reader?.destroy();
    this.reader = undefined;
    if (this.opened) this.container.setVisible(true);
  }

  /**
   * The reader hangs on the scene and not on the panel's container, so it has to be removed
   * separately.
   */
  protected override onClose(): void {
    this.closeWishDialogue();
  }
}

/** For the lobby's panel manager. */
export const createImmortalPanel: PanelFactory = (scene) => new ImmortalPanel(scene);
