import Phaser from "phaser";
import { DIGITS, Figures } from "./figures";
import { addLabel } from "./label";

/** Keeps what it splits by: words and numbers take turns, and words begin. */
const NUMBERS = /(\d[\d/%.]*)/;

/**
 * A line about its middle in which numbers change all the time, as "Mine the vein 40%". Its words are painted only
 * when they change.
 */
export class CountedLine extends Phaser.GameObjects.Container {
  private readonly parts: { readonly seen: Phaser.GameObjects.Text | Figures; text: string }[] = [];
  private text = "";
  private color = 0xffffff;

  constructor(
    scene: Phaser.Scene,
    x: number,
    y: number,
    private readonly size: number,
    /** What is longer is shown smaller. */
    private readonly most: number,
  ) {
    super(scene, x, y);
    scene.add.existing(this);
  }

  setText(text: string): this {
    if (text === this.text) return this;
    this.text = text;
    const pieces = text.split(NUMBERS);
    while (this.parts.length < pieces.length) this.addPart();
    let width = 0;
    this.parts.forEach((part, i) => {
      const piece = pieces[i] ?? "";
      if (piece !== part.text) part.seen.setText(piece);
      part.text = piece;
      part.seen.setVisible(piece !== "").setX(width);
      if (piece) width += part.seen.width;
    });
    for (const { seen } of this.parts) seen.x -= width / 2;
    return this.setScale(Math.min(1, this.most / Math.max(1, width)));
  }

  setNumberColor(color: number): this {
    if (color === this.color) return this;
    this.color = color;
    for (const { seen } of this.parts) if (seen instanceof Figures) seen.setColor(color);
    return this;
  }

  private addPart(): void {
    const { scene, size, color, parts } = this;
    const seen =
      parts.length % 2 === 0
        ? addLabel(scene, 0, 0, "", { size, bold: true, color: "#FFFFFF" }).setOrigin(0, 0.5)
        : new Figures(scene, 0, 0, { alphabet: `${DIGITS}/%.`, size, bold: true, color, origin: 0 });
    parts.push({ seen, text: "" });
    this.add(seen);
  }
}
