/*
 * Fills a scrolling column with one row per section and builds the whole column again whenever a
 * touch opens or closes one. What changes is `open`: the constructor fills the list with nothing
 * open, a touch sets `open` and calls `fill`, and `addSection` reads it to choose the lines. Each
 * row's height is added up while its labels are made, since wrapped text has no height known
 * beforehand.
 */
import type Phaser from "phaser";
import { GameConfig } from "../../core/config";
import { fitText } from "../../ui/fit-text";
import { addLabel } from "../../ui/label";
import { onClick } from "../../ui/press";
import { ScrollList } from "../../ui/scroll-list";
import { wrapAt } from "../../ui/wrap-text";
import { canOpen, linesOf, type PauseSection } from "./pause-sections";

const { GAME_WIDTH: WIDTH } = GameConfig;
const HEIGHT = { title: 22, name: 18 };
/** Below what an item does. */
const TEXT_GAP = 6;
const GAP = 8;
const EDGE = 30;

/** All that the player has gathered. A touch on a section opens it: nobody remembers each card that they have chosen. */
export class PauseList {
  private readonly list: ScrollList;
  /**
   * Compared by identity, so it has to be one of the objects in `sections`. As a single reference
   * it lets at most one section be open.
   */
  private open: PauseSection | undefined;

  constructor(
    private readonly scene: Phaser.Scene,
    private readonly sections: readonly PauseSection[],
    top: number,
    bottom: number,
  ) {
    this.list = new ScrollList(scene, {
      x: 0,
      y: top,
      width: WIDTH,
      height: bottom - top,
      gap: GAP,
      ground: 0x000000,
    });
    this.fill();
  }

  get container(): Phaser.GameObjects.Container {
    return this.list.container;
  }

  private fill(): void {
    this.list.clear();
    for (const section of this.sections) this.addSection(section);
  }

  private addSection(section: PauseSection): void {
    const { scene, list } = this;
    const row = scene.add.container(0, 0);
    let height = 0;
    for (const { text, color, kind } of linesOf(section, section === this.open)) {
      const isTitle = kind === "title";
      const label = addLabel(scene, WIDTH / 2, height, text, {
        size: isTitle ? "SM" : "XS",
        bold: isTitle,
        color,
        align: "center",
        ...(kind === "text" && { wordWrap: wrapAt(WIDTH - 2 * EDGE) }),
      }).setOrigin(0.5, 0);
      row.add(kind === "text" ? label : fitText(label, WIDTH - EDGE));
      // Wrapped text is measured, rounded up to whole pixels; titles and names count with their
      // fixed height.
      height += kind === "text" ? Math.ceil(label.height) + TEXT_GAP : HEIGHT[kind];
    }
    if (canOpen(section)) {
      // Made after the labels, when `height` is the sum of all lines, so that the whole row can be
      // touched.
      const touched = scene.add.zone(0, 0, WIDTH, height).setOrigin(0).setInteractive();
      onClick(touched, () => {
        // A touch on the open section closes it, one on another section takes its place.
        this.open = section === this.open ? undefined : section;
        this.fill();
      });
      row.add(touched);
    }
    list.addRow(row, height);
  }
}
