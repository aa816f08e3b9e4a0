/** How things on the field fly to the player: drops, experience and spirit orbs. */

export interface Attracted {
  worldX: number;
  worldY: number;
  /** Pixels a second; 0 while it lies still. Once it flies it never stops. */
  speed: number;
}

interface Attraction {
  /** From how near it starts to fly. */
  readonly reach: number;
  readonly startSpeed: number;
  readonly acceleration: number;
}

/** One step towards the player, never past them. Returns the distance before it. */
export function attract(
  thing: Attracted,
  playerX: number,
  playerY: number,
  elapsedMs: number,
  { reach, startSpeed, acceleration }: Attraction,
): number {
  const dx = playerX - thing.worldX;
  const dy = playerY - thing.worldY;
  const distance = Math.hypot(dx, dy);
  if (thing.speed === 0 && distance <= reach) thing.speed = startSpeed;
  if (thing.speed > 0 && distance > 0) {
    const seconds = elapsedMs / 1000;
    thing.speed += acceleration * seconds;
    const step = Math.min(thing.speed * seconds, distance) / distance;
    thing.worldX += dx * step;
    thing.worldY += dy * step;
  }
  return distance;
}
