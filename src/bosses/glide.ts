import { keepOnField, type Point } from "../combat/field";
import { easeOut } from "../core/easing";
import type { BossEnemy } from "./boss-enemy";

const STEP_BACK_MS = 300;

/** Carries a boss to a place: fast at first, and it's there when the time is over. */
export function glide(boss: BossEnemy, x: number, y: number, durationMs: number): void {
  const from = { x: boss.worldX, y: boss.worldY };
  let age = 0;
  boss.field.add({
    update: (elapsedMs) => {
      age += elapsedMs;
      const way = easeOut(Math.min(1, age / durationMs));
      boss.moveTo(from.x + (x - from.x) * way, from.y + (y - from.y) * way);
      return age < durationMs;
    },
  });
}

/** Makes room around somebody. Whoever is so far away already stays. */
export function stepBack(boss: BossEnemy, { x, y }: Point, distance: number): void {
  const [dx, dy] = [boss.worldX - x, boss.worldY - y];
  const length = Math.hypot(dx, dy);
  if (length >= distance) return;
  // From the very same place any side will do.
  const [awayX, awayY] = length > 0 ? [dx / length, dy / length] : [0, -1];
  const place = keepOnField({ x: x + awayX * distance, y: y + awayY * distance });
  glide(boss, place.x, place.y, STEP_BACK_MS);
}
