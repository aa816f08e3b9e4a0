/*
 * Sends fires from the boss to a fixed spot, where each explodes and strikes once. The constructor
 * settles the burst point, and update and draw both work from it, so the mark on the ground and
 * the blow share one centre and one radius. update moves the fire and returns false after the
 * burst; draw only reads the state.
 */
import type { BossEnemy } from "../boss-enemy";
import type { BossDeed, BossSheets } from "../field/boss-field";

const GAP_MS = 200;
const SPEED = 150;
const ARRIVAL = 20;
const REACH = 30;
const BLUE = 0x6688ff;

/** Fires that fly to one place, one after the other. */
export function castFoxFire(boss: BossEnemy, x: number, y: number, count: number, damage: number): void {
  const { field } = boss;
  // Each fire is built inside its callback, so it starts from where the boss stands at that
  // moment. A count of 3 launches at 0, 200 and 400 ms.
  for (let k = 0; k < count; k++) field.after(GAP_MS * k, () => field.add(new FoxFire(boss, x, y, damage)));
}

/** A fire that flies to the place where it was sent, whoever stands there by then. */
export class FoxFire implements BossDeed {
  private x: number;
  private y: number;
  private ageMs = 0;
  /** Where it bursts: a little before the place at which it was aimed. */
  private readonly endX: number;
  private readonly endY: number;
  private readonly way: number;

  constructor(
    private readonly boss: BossEnemy,
    targetX: number,
    targetY: number,
    private readonly damage: number,
  ) {
    const { worldX, worldY } = boss;
    const aim = Math.hypot(targetX - worldX, targetY - worldY);
    // The end lies ARRIVAL short of the aim: 300 away gives 1 - 20 / 300, so the fire bursts after
    // 280. An aim within 20 gives 0, and it bursts where it starts.
    const share = aim > ARRIVAL ? 1 - ARRIVAL / aim : 0;
    [this.x, this.y] = [worldX, worldY];
    [this.endX, this.endY] = [worldX + (targetX - worldX) * share, worldY + (targetY - worldY) * share];
    // Needs both positions set above. At least 1, since draw divides by it.
    this.way = Math.max(1, this.distance);
  }

  private get distance(): number {
    return Math.hypot(this.endX - this.x, this.endY - this.y);
  }

  update(elapsedMs: number): boolean {
    const { boss } = this;
    this.ageMs += elapsedMs;
    // The fire hangs still meanwhile, but its age runs on and keeps the flicker going.
    if (boss.stance === "warning" || boss.stance === "transforming") return true;
    const { distance } = this;
    const step = (SPEED * elapsedMs) / 1000;
    // A step of 16 ms covers 2.4. The last one isn't taken: the burst uses the end itself, so
    // nothing overshoots, and a distance of 0 doesn't reach the division.
    if (distance > step) {
      this.x += ((this.endX - this.x) / distance) * step;
      this.y += ((this.endY - this.y) / distance) * step;
      return true;
    }
    boss.effects.createExplosion(this.endX, this.endY, BLUE);
    boss.strike(this.endX, this.endY, REACH, this.damage, "fox_fire");
    return false;
  }

  draw(sheets: BossSheets, x: number, y: number): void {
    const { below, above } = sheets;
    const closeness = 1 - Math.min(1, this.distance / this.way);
    // A mark that closes in on the spot.
    const [endX, endY] = [x + this.endX, y + this.endY];
    below.stamp("disc", endX, endY, 2 * REACH, 0x08060f, 0.35);
    above.ring(endX, endY, REACH, 2, 0xaaddff, 0.8);
    above.ring(endX, endY, REACH * (1 - closeness), 2, 0xffffff, 0.7);

    const distance = Math.max(1, this.distance);
    const [dx, dy] = [(this.endX - this.x) / distance, (this.endY - this.y) / distance];
    this.drawShot(sheets, x + this.x, y + this.y, dx, dy, Math.sin(this.ageMs / 32));
  }

  /** What flies, on its way along (dx, dy). */
  protected drawShot(
    { above, light }: BossSheets,
    x: number,
    y: number,
    dx: number,
    dy: number,
    flicker: number,
  ): void {
    light.stamp("glow", x, y, 60, BLUE, 0.8);
    above.stampAlong("stroke", x - dx * 14, y - dy * 14, -dx, -dy, 46 + 6 * flicker, 26, 0x4466ee, 0.9);
    above.stamp("disc", x, y, 23 + 2 * flicker, BLUE);
    above.stamp("disc", x, y, 13, 0xe8f4ff);
  }
}
