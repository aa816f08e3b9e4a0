import Phaser from "phaser";
import { LAYER } from "../../src/combat/layers";
import { Figures } from "../../src/ui/figures";
import type { BattleView } from "./battle-view";

interface Word {
  text: string;
  /** In logical pixels. */
  left: number;
  right: number;
  top: number;
  bottom: number;
}

type Shown = Phaser.GameObjects.GameObject &
  Phaser.GameObjects.Components.Depth & { list?: Shown[]; alpha?: number; text?: string };

/** Too pale to be read. */
const FAINT = 0.12;
/** The hero's body, without the air around it. */
const HERO: Word = { text: "the hero", left: 177, right: 213, top: 384, bottom: 444 };

const lieOnEachOther = (a: Word, b: Word): boolean =>
  a.left < b.right && b.left < a.right && a.top < b.bottom && b.top < a.bottom;

/** Reads a battle's screen and remembers which words lay on others, or on the hero. */
export class WordWatch {
  /** Words that were looked at. */
  read = 0;
  private readonly found = new Set<string>();

  constructor(private readonly view: BattleView) {}

  get clashes(): string[] {
    return [...this.found];
  }

  look(): void {
    if (!this.view.isOpen || this.view.isCovered) return;
    const words = this.words();
    this.read += words.length;
    // A boss's card takes the whole screen, and nobody is hurt meanwhile.
    const figures = this.view.scene.bossEntranceUI.isShowing ? [] : [HERO];
    words.forEach((word, i) => {
      for (const other of [...words.slice(i + 1), ...figures])
        if (lieOnEachOther(word, other))
          this.found.add(`${word.text} / ${other.text} (${Math.round(word.left)}, ${Math.round(word.top)})`);
    });
  }

  /** Everything that is announced, said or shown by the display. */
  private words(): Word[] {
    const words: Word[] = [];
    const { scene } = this.view;
    const visit = (object: Shown, outerAlpha: number): void => {
      const alpha = outerAlpha * (object.alpha ?? 1);
      if (alpha < FAINT || !object.willRender(scene.cameras.main)) return;
      if (object instanceof Phaser.GameObjects.Text) words.push(...inkOf(object));
      else if (object instanceof Figures) words.push(...figuresOf(object));
      else for (const child of object.list ?? []) visit(child, alpha);
    };
    // Names, numbers at their targets and thoughts lie below the display. A new idea lights up in front of it, which can
    // be read again right after.
    const isRead = (depth: number) => depth >= LAYER.HUD && depth !== LAYER.INSPIRATION;
    for (const object of scene.children.getChildren() as Shown[]) if (isRead(object.depth)) visit(object, 1);
    return words;
  }
}

/** What is left of a label's box without the air that every font has above and below its letters. */
function inkOf(label: Phaser.GameObjects.Text): Word[] {
  const text = label.text.trim().replaceAll("\n", " ");
  if (text === "") return [];
  const { left, right, top, bottom } = label.getBounds();
  const air = Math.min(6, 0.2 * ((bottom - top) / label.text.split("\n").length));
  return [{ text, left: left + 2, right: right - 2, top: top + air, bottom: bottom - air }];
}

/** A number that changes all the time. */
function figuresOf(figures: Figures): Word[] {
  const { written: text, width, originX, frame } = figures;
  if (text === "") return [];
  const { tx, ty, scaleX, scaleY } = figures.getWorldTransformMatrix();
  const left = tx - originX * width * scaleX;
  const reach = 0.25 * frame.realHeight * scaleY;
  return [{ text, left: left + 1, right: left + width * scaleX - 1, top: ty - reach, bottom: ty + reach }];
}
