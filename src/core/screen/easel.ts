import type Phaser from "phaser";

/** Something that can already be laid out, and is still to be painted. */
export interface Painting {
  /** So much will be painted. */
  readonly texels: number;
  paint(): void;
}

/** Of each running game what waits for its painting, the longest waiting first. */
const easels = new WeakMap<Phaser.Game, Set<Painting>>();
let enoughInFrame = Number.POSITIVE_INFINITY;

/**
 * A frame paints so many texels of words and pictures, or one thing that has more; the others follow in the next ones.
 * A fight must not stop for a panel, and while that fades in nobody sees that its last words come a moment later.
 */
export function limitPainting(texels = Number.POSITIVE_INFINITY): void {
  enoughInFrame = texels;
}

function easelOf(game: Phaser.Game): Set<Painting> {
  let easel = easels.get(game);
  if (!easel) {
    easel = new Set();
    easels.set(game, easel);
    game.events.on("poststep", paintSome, easel);
  }
  return easel;
}

/** Has it painted at the frame's end, before anything is drawn: once, however often it was asked for. */
export function paintSoon(game: Phaser.Game, painting: Painting): void {
  easelOf(game).add(painting);
}

function paintSome(this: Set<Painting>): void {
  let texels = 0;
  for (const painting of this) {
    if (texels > 0 && texels + painting.texels > enoughInFrame) return;
    texels += painting.texels;
    this.delete(painting);
    painting.paint();
  }
}
