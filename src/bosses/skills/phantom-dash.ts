/*
 * Carries the boss to the target in 200 ms with glowing shadows behind it, then sets off an
 * explosion and deals the damage without a test of distance.
 */
import { translate } from "../../core/locale";
import type { BossEnemy } from "../boss-enemy";

const DASH_MS = 200;
const SHADOWS = 5;
const SHADOW_GAP_MS = 50;
const GREEN = 0x88aa88;

/** A dash that nobody escapes: it hurts wherever the player stands. */
export function castPhantomDash(boss: BossEnemy, targetX: number, targetY: number, damage: number): void {
  const { field } = boss;
  // leaveShadow reads the boss's position when its timer runs, so the shadows spread along the
  // way.
  for (let k = 0; k < SHADOWS; k++) field.after(k * SHADOW_GAP_MS, () => leaveShadow(boss));
  const from = { x: boss.worldX, y: boss.worldY };
  let age = 0;
  field.add({
    update: (elapsedMs) => {
      age += elapsedMs;
      // After 100 ms an eighth of the way is left. From 200 ms on it is 0, which puts the boss
      // exactly on the target before the blow.
      const left = (1 - Math.min(1, age / DASH_MS)) ** 3;
      boss.moveTo(targetX + (from.x - targetX) * left, targetY + (from.y - targetY) * left);
      if (age < DASH_MS) return true;
      boss.effects.createExplosion(targetX, targetY, GREEN);
      boss.dealDamageToPlayer(damage, "phantom_dash");
      return false;
    },
    draw: ({ above }, x, y) => {
      const ends = [x + from.x, y + from.y, x + boss.worldX, y + boss.worldY] as const;
      above.line(...ends, 10, 0xffffff, 0, 0.8, boss.size);
    },
  });
  boss.showSkillEffect(translate("boss.skill.phantomStrike"));
}

function leaveShadow({ field, worldX, worldY, size, config }: BossEnemy): void {
  field.show(300, ({ below }, x, y, progress) =>
    below.stamp("glow", x + worldX, y + worldY, 2.6 * size, config.color, 0.7 * (1 - progress)),
  );
}
