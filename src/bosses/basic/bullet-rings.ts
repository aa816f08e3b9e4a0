/*
 * Fires rings of bullets from the boss and carries them until they hit or grow too old. update()
 * ages the bullets, fires what is due, then tests them against the player, and its result tells
 * whether there is still something to do. Bullets store their origin, direction and age, from
 * which placeOf() works out the place for both the hit test and draw().
 */
import type { BossEnemy } from "../boss-enemy";
import type { BossDeed, BossSheets } from "../field/boss-field";

const VOLLEYS = 5;
const VOLLEY_GAP_MS = 200;
const PER_RING = 8;
const SPEED = 200;
const LIFE_MS = 3000;
const REACH = 20;
const BLUE = 0x88aaff;

interface Bullet {
  readonly fromX: number;
  readonly fromY: number;
  readonly dx: number;
  readonly dy: number;
  ageMs: number;
}

/** Five rings of slow bullets, eight to a ring, with room between them to stand in. */
export class BulletRings implements BossDeed {
  private bullets: Bullet[] = [];
  private ageMs = 0;
  private fired = 0;

  constructor(
    private readonly boss: BossEnemy,
    private readonly damage: number,
  ) {}

  update(elapsedMs: number): boolean {
    this.ageMs += elapsedMs;
    for (const bullet of this.bullets) bullet.ageMs += elapsedMs;
    // Rings are due at 0, 200, 400, 600 and 800 ms. The loop catches up after a long frame: a
    // first step of 500 ms fires three at once. Firing comes after the ageing above, so new
    // bullets start at age 0.
    while (this.fired < VOLLEYS && this.ageMs >= this.fired * VOLLEY_GAP_MS) this.fireRing();
    const { boss } = this;
    const { worldX, worldY } = boss.scene.player;
    this.bullets = this.bullets.filter((bullet) => {
      const { x, y } = placeOf(bullet);
      // Squares are compared to spare a root. Exactly 20 away is still a miss, and such a bullet
      // lives on until 3000 ms, which at 200 a second is 600 from its origin. A hit removes the
      // bullet, so it can't hurt twice.
      if ((worldX - x) ** 2 + (worldY - y) ** 2 >= REACH ** 2) return bullet.ageMs < LIFE_MS;
      boss.dealDamageToPlayer(this.damage, "basic_attack");
      boss.effects.createExplosion(x, y, BLUE);
      return false;
    });
    return this.fired < VOLLEYS || this.bullets.length > 0;
  }

  private fireRing(): void {
    const { worldX: fromX, worldY: fromY } = this.boss;
    for (let k = 0; k < PER_RING; k++) {
      const angle = (k / PER_RING) * 2 * Math.PI;
      this.bullets.push({ fromX, fromY, dx: Math.cos(angle), dy: Math.sin(angle), ageMs: 0 });
    }
    this.fired += 1;
  }

  draw({ above, light }: BossSheets, x: number, y: number): void {
    const pulse = 1 + 0.1 * Math.sin(this.ageMs / 48);
    for (const bullet of this.bullets) {
      const place = placeOf(bullet);
      const [atX, atY] = [x + place.x, y + place.y];
      light.stamp("glow", atX, atY, 38, BLUE, 0.7);
      above.stamp("disc", atX, atY, 20, 0x08060f, 0.6);
      above.stamp("disc", atX, atY, 15 * pulse, BLUE);
      above.stamp("disc", atX, atY, 8, 0xf0f5ff);
    }
  }
}

const placeOf = ({ fromX, fromY, dx, dy, ageMs }: Bullet): { x: number; y: number } => ({
  x: fromX + (dx * SPEED * ageMs) / 1000,
  y: fromY + (dy * SPEED * ageMs) / 1000,
});
