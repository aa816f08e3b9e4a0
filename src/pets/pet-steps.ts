/** How far a pet keeps from its master. */
const DISTANCE = 45;
/** Nearer than this it lets its master come. */
const NEAR = 0.8 * DISTANCE;
/** Farther than this it has been left behind, and leaps. */
const LOST = 300;
/** The share of its way that it goes in each sixtieth of a second. */
const HASTE = 0.08;

/** Where a pet goes next; one that has just come stands to the right of its master. */
export function followStep(
  pet: { readonly worldX: number; readonly worldY: number } | undefined,
  playerX: number,
  playerY: number,
  elapsedMs: number,
): { x: number; y: number } {
  if (!pet) return { x: playerX + DISTANCE, y: playerY };
  const { worldX: x, worldY: y } = pet;
  const distance = Math.hypot(x - playerX, y - playerY);
  if (distance < NEAR) return { x, y };
  const goal = {
    x: playerX + ((x - playerX) * DISTANCE) / distance,
    y: playerY + ((y - playerY) * DISTANCE) / distance,
  };
  if (distance > LOST) return goal;
  const share = 1 - (1 - HASTE) ** ((elapsedMs * 60) / 1000);
  return { x: x + (goal.x - x) * share, y: y + (goal.y - y) * share };
}
