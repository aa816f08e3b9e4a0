/** A body on the field. */
interface Body {
  readonly worldX: number;
  readonly worldY: number;
  readonly size: number;
  setWorldPosition(x: number, y: number): void;
}

/** How much of two bodies may overlap before they make room for one another. */
const CLOSENESS = 0.75;
/** Enemies close in until they touch the player, and leave the hero to be seen. */
const PLAYER_RADIUS = 14;
/** So long does it take to make room: at once would look like trembling. */
const SETTLE_MS = 120;
const GOLDEN_ANGLE = 2.4;

/**
 * Lets a horde look like one: whoever runs after the same player would otherwise end on the same spot. Bigger
 * bodies give way less.
 */
export function makeRoom(bodies: readonly Body[], playerX: number, playerY: number, elapsedMs: number): void {
  const share = Math.min(1, elapsedMs / SETTLE_MS);
  for (let i = 0; i < bodies.length; i++) {
    const one = bodies[i]!;
    for (let j = i + 1; j < bodies.length; j++) {
      const other = bodies[j]!;
      const room = (one.size + other.size) * CLOSENESS;
      let dx = other.worldX - one.worldX;
      let dy = other.worldY - one.worldY;
      if (dx > room || dx < -room || dy > room || dy < -room) continue;
      if (dx === 0 && dy === 0) {
        // On the very same spot each goes a way of its own.
        dx = Math.cos(j * GOLDEN_ANGLE);
        dy = Math.sin(j * GOLDEN_ANGLE);
      }
      const distance = Math.hypot(dx, dy);
      if (distance >= room) continue;
      const push = ((room - distance) * share) / distance;
      const weight = other.size / (one.size + other.size);
      one.setWorldPosition(one.worldX - dx * push * weight, one.worldY - dy * push * weight);
      other.setWorldPosition(
        other.worldX + dx * push * (1 - weight),
        other.worldY + dy * push * (1 - weight),
      );
    }
    const dx = one.worldX - playerX;
    const dy = one.worldY - playerY;
    const distance = Math.hypot(dx, dy);
    const room = PLAYER_RADIUS + one.size * 0.5;
    if (distance >= room || distance === 0) continue;
    const push = ((room - distance) * share) / distance;
    one.setWorldPosition(one.worldX + dx * push, one.worldY + dy * push);
  }
}
