import type Phaser from "phaser";
import { SFX_KEYS } from "../core/audio/audio-assets";
import { audioSystem } from "../core/audio/audio-system";
import { UI_COLORS } from "../core/screen/theme";
import { addFieldShape } from "./field-shapes";
import { type IconKey, IconSize } from "./icons/icon-catalogue";
import { iconManager } from "./icons/icon-manager";
import { addLabel } from "./label";
import type { Room } from "./modal-panel";
import { applyButtonPressFeedback, onClick } from "./press";
import { RoundedRectTextureCache } from "./rounded-rect-texture-cache";
import { ScrollList } from "./scroll-list";
import { wrapAt } from "./wrap-text";

export interface Card {
  /** Tells the cards of a list apart. */
  readonly key: string;
  /** Puts the card's parts on its face, from the upper left corner. */
  readonly draw: (face: Phaser.GameObjects.Container, width: number, height: number) => void;
  readonly act?: () => void;
  readonly hasNews?: boolean;
  /** Without one it has the list's. */
  readonly height?: number;
  /** Takes a whole row of a grid. */
  readonly isWide?: boolean;
  /** `null`: no plate, for headings and notes between cards. */
  readonly fill?: number | null;
  readonly border?: number;
}

interface CardListOptions extends Room {
  readonly cardHeight: number;
  /** More than one makes a grid. */
  readonly columns?: number;
  readonly gap?: number;
  /** What stands there as long as there are no cards. */
  readonly empty?: { readonly icon: IconKey; readonly text: string };
}

interface Place {
  readonly card: Card;
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
}

/** A press on something wide must not shrink it by many pixels. */
const YIELD = 0.3;
/** Room for outlines and red dots beyond the cards. */
const EDGE = 5;

/**
 * Cards in rows or a grid. Only those near the window exist, so hundreds cost no more than ten. `show` it all cards
 * again whenever something has changed: it stays where it's scrolled.
 */
export class CardList {
  readonly container: Phaser.GameObjects.Container;
  private readonly list: ScrollList;
  private readonly board: Phaser.GameObjects.Container;
  private readonly built = new Map<string, Phaser.GameObjects.Container>();
  private places: Place[] = [];
  private selected: string | undefined;

  constructor(
    private readonly scene: Phaser.Scene,
    private readonly options: CardListOptions,
  ) {
    const { x, y, width, height } = options;
    this.board = scene.add.container(EDGE, EDGE);
    this.list = new ScrollList(scene, {
      x: x - EDGE,
      y: y - EDGE,
      width: width + 2 * EDGE,
      height: height + 2 * EDGE,
      onMove: (offset) => this.build(offset),
    });
    this.list.lay(this.board, 0);
    this.container = this.list.container;
  }

  /** How far it's scrolled. */
  get offset(): number {
    return this.list.offset;
  }

  show(cards: readonly Card[]): this {
    this.places = this.arrange(cards.length > 0 ? cards : this.emptyCards());
    this.board.removeAll(true);
    this.built.clear();
    return this.measure();
  }

  /** Shows one card as it is by now; the others stay as they are. */
  replace(card: Card): this {
    this.places = this.places.map((place) => (place.card.key === card.key ? { ...place, card } : place));
    return this.redraw(card.key);
  }

  /** Marks a card; without a key none is. */
  select(key?: string): this {
    const before = this.selected;
    this.selected = key;
    return this.redraw(before).redraw(key);
  }

  /** Lets a light run over a card: this is what has just changed. */
  flash(key: string, color: number = UI_COLORS.THEME.GOLD): this {
    const place = this.places.find(({ card }) => card.key === key);
    if (!place) return this;
    const { x, y, width, height } = place;
    const light = RoundedRectTextureCache(this.scene, width, height, 10, color, 0.55)
      .setOrigin(0.5)
      .setPosition(x + width / 2, y + height / 2);
    this.board.add(light);
    this.scene.tweens.add({ targets: light, alpha: 0, duration: 700, onComplete: () => light.destroy() });
    return this;
  }

  scrollTo(offset: number): this {
    this.list.scrollTo(offset);
    return this;
  }

  private redraw(key: string | undefined): this {
    if (key === undefined) return this;
    this.built.get(key)?.destroy();
    this.built.delete(key);
    return this.measure();
  }

  private measure(): this {
    const last = this.places.at(-1);
    this.list.lay(this.board, last ? last.y + last.height + 2 * EDGE : 0);
    return this;
  }

  private arrange(cards: readonly Card[]): Place[] {
    const { columns = 1, gap = 8, cardHeight, width } = this.options;
    const narrow = (width - gap * (columns - 1)) / columns;
    const places: Place[] = [];
    let column = 0;
    let y = 0;
    let rowHeight = 0;
    for (const card of cards) {
      const height = card.height ?? cardHeight;
      if (places.length > 0 && (card.isWide || column === columns)) {
        y += rowHeight + gap;
        column = rowHeight = 0;
      }
      places.push({ card, x: column * (narrow + gap), y, width: card.isWide ? width : narrow, height });
      rowHeight = Math.max(rowHeight, height);
      column = card.isWide ? columns : column + 1;
    }
    return places;
  }

  /** What is seen comes at once, and half a window around it card by card; what lies farther away goes. */
  private build(offset: number): void {
    const { height: window } = this.options;
    const isWithin = ({ y, height }: Place, reach: number) =>
      y + height > offset - reach && y < offset + window + reach;
    let isAhead = false;
    for (const place of this.places) {
      const { key } = place.card;
      const card = this.built.get(key);
      if (!isWithin(place, window / 2)) {
        card?.destroy();
        this.built.delete(key);
      } else if (!card && (isWithin(place, 0) || !isAhead)) {
        isAhead ||= !isWithin(place, 0);
        this.built.set(key, this.buildCard(place));
      }
    }
    // The next frame brings the next one.
    if (isAhead) this.measure();
  }

  private buildCard({ card, x, y, width, height }: Place): Phaser.GameObjects.Container {
    const { scene } = this;
    const { fill = 0x24243c, border = 0x45455f, act } = card;
    const isSelected = card.key === this.selected;
    const look = scene.add.container(0, 0);
    const place = scene.add.container(x + width / 2, y + height / 2, [look]);
    this.board.addAt(place, 0);
    if (fill !== null) {
      const [line, thickness] = isSelected ? [UI_COLORS.THEME.GOLD, 2] : [border, 1];
      look.add(
        RoundedRectTextureCache(scene, Math.floor(width), height, 10, fill, 1, line, thickness).setOrigin(
          0.5,
        ),
      );
    }
    if (act) {
      const area = scene.add.zone(0, 0, width, height).setInteractive({ useHandCursor: true });
      place.addAt(area, 0);
      const yielding = {
        setScale: (scale: number) => look.setScale(1 + (scale - 1) * YIELD),
        setAlpha: (alpha: number) => look.setAlpha(alpha),
      };
      applyButtonPressFeedback(area, yielding);
      onClick(area, () => {
        audioSystem.playSFXIfExists(SFX_KEYS.buttonClick);
        act();
      });
    }
    const face = scene.add.container(-width / 2, -height / 2);
    look.add(face);
    card.draw(face, width, height);
    if (card.hasNews) look.add(addFieldShape(scene, "disc", width / 2 - 6, 6 - height / 2, 12, 0xff4444));
    return place;
  }

  private emptyCards(): Card[] {
    const { scene } = this;
    const { height, empty } = this.options;
    if (!empty) return [];
    const card: Card = {
      key: "",
      isWide: true,
      fill: null,
      height: Math.min(height, 240),
      draw: (face, width, room) => {
        face.add([
          iconManager
            .createIcon(scene, empty.icon, width / 2, room / 2 - 34, IconSize.XLARGE, 0x7777aa)
            .setAlpha(0.6),
          addLabel(scene, width / 2, room / 2 + 8, empty.text, {
            size: "BASE",
            color: "#B8B8CC",
            align: "center",
            lineSpacing: 4,
            wordWrap: wrapAt(width - 40),
          }).setOrigin(0.5, 0),
        ]);
      },
    };
    return [card];
  }
}
