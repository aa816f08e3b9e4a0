/*
 * Lets the boss swell and draws a red, beating aura around him for the given time, without
 * touching damage or speed. His place and radius are read anew at each drawing, so the aura
 * follows him.
 */
import type { BossEnemy } from "../../boss-enemy";
import { shownAt } from "./fog";

const RED = 0xff2222;

/** The demon swells with fury. It looks worse than it is. */
export function castDemonicTransform(boss: BossEnemy, durationMs: number): void {
  boss.view.swell({ scale: 1.25, holdMs: 400 });
  boss.field.show(durationMs, ({ above, light }, x, y, _progress, ageMs) => {
    const [atX, atY] = [x + boss.worldX, y + boss.worldY];
    const alpha = shownAt(ageMs, durationMs);
    // One beat a second: 0 at the start, 1 at 500 ms, 0 again at 1000. The ring widens and pales
    // with it.
    const beat = 0.5 - 0.5 * Math.cos((ageMs / 500) * Math.PI);
    const radius = boss.view.radius + 10;
    light.stamp("glow", atX, atY, 3 * radius, RED, (0.5 + 0.2 * beat) * alpha);
    above.ring(atX, atY, radius * (1 + 0.3 * beat), 4, RED, (0.7 - 0.5 * beat) * alpha);
  });
}
