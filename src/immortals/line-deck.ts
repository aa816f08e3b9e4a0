import { pick } from "../core/random";

/** Draws lines so that none comes twice. Whoever has said everything is silent. */
export class LineDeck {
  private readonly left: string[];

  constructor(lines: readonly string[]) {
    this.left = [...lines];
  }

  draw(): string | undefined {
    if (this.left.length === 0) return undefined;
    const line = pick(this.left);
    this.left.splice(this.left.indexOf(line), 1);
    return line;
  }

  /** Nobody has seen anything of it: it may come later. */
  giveBack(line: string): void {
    this.left.push(line);
  }
}
