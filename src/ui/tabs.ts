import type Phaser from "phaser";
import type { ModalPanel, Room } from "./modal-panel";
import { TAB_BAR_HEIGHT, TabBar, type TabLabel } from "./tab-bar";

/** `isNewVisit`: the player has just come to the page. Otherwise they are looking at it, and its order must not change. */
type Refresh = (isNewVisit: boolean) => void;

export interface Tab<Key extends string> extends TabLabel<Key> {
  /**
   * Fills the page when the tab is first looked at; `room` is where it may. What it returns brings the page up to
   * date: it runs right after, at each return to the tab, and whenever the tabs are refreshed.
   */
  readonly build: (page: Phaser.GameObjects.Container, room: Room) => Refresh | undefined;
}

interface Page {
  readonly container: Phaser.GameObjects.Container;
  readonly refresh: Refresh | undefined;
}

/**
 * The tabs of a panel and their pages. A page is built once and then only hidden, so that its lists stay where they
 * were scrolled. With each opening of the panel the current page is brought up to date.
 */
export class Tabs<Key extends string> {
  readonly bar: TabBar<Key>;
  private readonly pages = new Map<Key, Page>();
  private readonly room: Room;

  constructor(
    private readonly panel: ModalPanel,
    private readonly tabs: readonly [Tab<Key>, ...Tab<Key>[]],
    { first = tabs[0].key, top = panel.room.y }: { first?: Key; top?: number } = {},
  ) {
    const { x, y, width, height } = panel.room;
    this.bar = new TabBar(panel.scene, {
      y: top + TAB_BAR_HEIGHT / 2,
      width,
      tabs,
      current: first,
      choose: (key) => this.show(key),
    });
    const start = top + TAB_BAR_HEIGHT + 4;
    this.room = { x, y: start, width, height: height - (start - y) };
    panel.addContent(this.bar.container);
    panel.atOpening.push(() => this.refresh(true));
  }

  get current(): Key {
    return this.bar.current;
  }

  show(key: Key): this {
    this.bar.select(key);
    this.panel.sheet?.close();
    return this.refresh(true);
  }

  /** Brings the red dots and the current page up to date. */
  refresh(isNewVisit = !this.pages.has(this.current)): this {
    this.bar.refresh();
    const page = this.pages.get(this.current) ?? this.build(this.current);
    for (const { container } of this.pages.values()) container.setVisible(container === page.container);
    page.refresh?.(isNewVisit);
    return this;
  }

  private build(key: Key): Page {
    const container = this.panel.scene.add.container(0, 0);
    this.panel.addContent(container);
    const refresh = this.tabs.find((tab) => tab.key === key)?.build(container, this.room);
    const page = { container, refresh };
    this.pages.set(key, page);
    return page;
  }
}
