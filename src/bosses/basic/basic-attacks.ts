/*
 * Times a boss's basic attack and picks its form. update() gathers the time it is given, and once
 * the interval is full cast() starts the boss's own pattern from the table or, without one, adds
 * BulletRings to the field. A short glow around the boss goes with either.
 */
import type { BossEnemy } from "../boss-enemy";
import type { BossId } from "../boss-types";
import type { BossRoutine } from "../skills/boss-routines";
import { BulletRings } from "./bullet-rings";
import { castBodySlam } from "./fallen-body-slam";
import { castFirePattern } from "./fallen-fire-pattern";
import { castSwordFan } from "./fallen-sword-fan";

const INTERVAL_MS = 4000;
const DAMAGE = 8;

/** Who isn't here throws rings of bullets. */
const PATTERNS: Readonly<Partial<Record<BossId, BossRoutine>>> = {
  lianqi_boss_su_wangji: castSwordFan,
  lianqi_boss_lian_wujin: castFirePattern,
  lianqi_boss_shi_gang: castBodySlam,
};

/** What a boss throws between its skills, every four seconds that it is free to act. */
export class BasicAttacks {
  private passedMs = 0;

  constructor(private readonly boss: BossEnemy) {}

  update(elapsedMs: number, playerX: number, playerY: number): void {
    this.passedMs += elapsedMs;
    if (this.passedMs < INTERVAL_MS) return;
    // Whatever exceeds the interval is dropped, so even a step of 9000 ms brings one attack and
    // not two.
    this.passedMs = 0;
    this.cast(playerX, playerY);
  }

  private cast(targetX: number, targetY: number): void {
    const { boss } = this;
    const pattern = PATTERNS[boss.id];
    if (pattern) pattern(boss, targetX, targetY, DAMAGE);
    else boss.field.add(new BulletRings(boss, DAMAGE));
    boss.field.show(200, ({ light }, x, y, progress) => {
      // For a boss of size 30 the side grows from 104 to 156 while the glow fades. The boss's
      // place is read anew at each drawing, so the glow follows it.
      const side = 2.6 * (boss.size + 10) * (1 + 0.5 * progress);
      light.stamp("glow", x + boss.worldX, y + boss.worldY, side, 0x88aaff, 0.8 * (1 - progress));
    });
  }
}
