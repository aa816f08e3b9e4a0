import type { BossEnemy } from "../../boss-enemy";
import { strikeLanding } from "../leap-landing";
import { landingPoint } from "../skill-rules";

const VANISH_MS = 200;
const RETURN_MS = 100;

/** Gone, and then behind the player, with a blow for whoever has stayed. */
export function castFogAssassination(
  boss: BossEnemy,
  targetX: number,
  targetY: number,
  damage: number,
): void {
  const { field, view } = boss;
  view.fade(0, VANISH_MS);
  field.after(VANISH_MS, () => {
    const { x, y } = landingPoint({ x: boss.worldX, y: boss.worldY }, { x: targetX, y: targetY });
    boss.moveTo(x, y);
    view.fade(1, RETURN_MS);
  });
  strikeLanding(boss, targetX, targetY, {
    damage,
    source: "fog_assassination",
    color: 0x88ff88,
    inMs: VANISH_MS + RETURN_MS,
  });
}
