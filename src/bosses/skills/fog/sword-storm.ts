import type { BossEnemy } from "../../boss-enemy";
import { castFoxFire } from "../fox-fire";

const SHOTS = 16;
const GAP_MS = 50;
const RADIUS = 350;
const DAMAGE_SHARE = 0.6;

/** Shots to all sides, which burst on a wide ring around the place where the storm began. */
export function castSwordStorm(boss: BossEnemy): void {
  const { field, scene, worldX, worldY } = boss;
  const damage = Math.floor(DAMAGE_SHARE * boss.damage);
  for (let k = 0; k < SHOTS; k++) {
    const angle = (k / SHOTS) * 2 * Math.PI;
    const [x, y] = [worldX + Math.cos(angle) * RADIUS, worldY + Math.sin(angle) * RADIUS];
    field.after(GAP_MS * k, () => castFoxFire(boss, x, y, 1, damage));
  }
  scene.shakeView(200, 0.008);
}
