/*
 * Chains its steps through nested timers: fade out, jump and fade in, then the blow, 300 ms after
 * the cast.
 */
import type { BossEnemy } from "../../boss-enemy";
import { landingPoint } from "../skill-rules";

const VANISH_MS = 200;
const RETURN_MS = 100;

/** Gone, and then behind the player, with a blow that nobody escapes. */
export function castFogAssassination(
  boss: BossEnemy,
  targetX: number,
  targetY: number,
  damage: number,
): void {
  const { field, view } = boss;
  view.fade(0, VANISH_MS);
  field.after(VANISH_MS, () => {
    // Worked out after the fade, from where the boss is by then; the target is still the one given
    // at the cast.
    const { x, y } = landingPoint({ x: boss.worldX, y: boss.worldY }, { x: targetX, y: targetY });
    boss.moveTo(x, y);
    view.fade(1, RETURN_MS);
    field.after(RETURN_MS, () => {
      boss.effects.createExplosion(targetX, targetY, 0x88ff88);
      boss.dealDamageToPlayer(damage, "fog_assassination");
    });
  });
}
