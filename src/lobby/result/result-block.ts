import type Phaser from "phaser";
import { GameConfig } from "../../core/config";

/** A part of the result. Its contents start at (0, 0), the middle of its upper edge. */
export interface ResultBlock {
  readonly root: Phaser.GameObjects.Container;
  readonly height: number;
  /** Free space below it. */
  readonly gap: number;
  readonly entrance: "fade" | "rise" | "grow";
}

const ENTRANCES = {
  fade: { from: {}, duration: 250, ease: "Linear" },
  rise: { from: { y: 20 }, duration: 400, ease: "Cubic.easeOut" },
  grow: { from: { scale: 0.8 }, duration: 400, ease: "Back.easeOut" },
} as const;

/**
 * Places the blocks one below the other. A battle that brought a lot makes them all a little smaller, so that the
 * way home stays on the screen.
 */
export function stackBlocks(blocks: readonly ResultBlock[], top: number, bottom: number): void {
  const total = blocks.reduce((sum, { height, gap }) => sum + height + gap, 0);
  const scale = Math.min(1, (bottom - top) / total);
  let y = top;
  for (const { root, height, gap } of blocks) {
    root
      .setPosition(GameConfig.GAME_WIDTH / 2, y)
      .setScale(scale)
      .setAlpha(0);
    y += (height + gap) * scale;
  }
}

export function revealBlock({ root, entrance }: ResultBlock, delay: number): void {
  const { from, duration, ease } = ENTRANCES[entrance];
  const { y, scale } = root;
  if ("y" in from) root.setY(y + from.y);
  if ("scale" in from) root.setScale(scale * from.scale);
  root.scene.tweens.add({ targets: root, alpha: 1, y, scale, delay, duration, ease });
}
