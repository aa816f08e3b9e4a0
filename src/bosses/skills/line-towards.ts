import type { BossEnemy } from "../boss-enemy";

/** From where the boss stands now, so far towards a place or beyond it. */
export function lineTowards({ worldX: x1, worldY: y1 }: BossEnemy, x: number, y: number, length: number) {
  const distance = Math.max(1, Math.hypot(x - x1, y - y1));
  return { x1, y1, x2: x1 + ((x - x1) / distance) * length, y2: y1 + ((y - y1) / distance) * length };
}
