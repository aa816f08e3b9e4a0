/*
 * Chooses its spots from the player's place at the cast and threatens them all with one strike at
 * 1500 ms. Until then stir lets threads of light turn in each circle; at the strike each zone's
 * onImpact calls tear, which lays four cuts across its spot. The view shakes from one timer of its
 * own, so it shakes once and not once for each spot.
 */
import { GameConfig } from "../../../core/config";
import { random } from "../../../core/random";
import { anyAngle, around } from "../../../effects/flicker";
import type { BossEnemy } from "../../boss-enemy";
import { drawLensShape } from "../../field/boss-effects";
import { SWORD_PALETTE } from "../../field/effect-catalogue";
import { threaten } from "../../field/telegraphed-zone";
import { cut, flare } from "./sword";
import { chaosSpots, type Spot } from "./sword-rules";

const RADIUS = 90;
const STRIKE_MS = 1500;
const CUTS = 4;
const SCREEN = { width: GameConfig.GAME_WIDTH, height: GameConfig.GAME_HEIGHT };
const { main, core } = SWORD_PALETTE;

/** His sword no longer knows whom it serves: it tears the field open in five places at once. */
export function castFallenSwordChaos(boss: BossEnemy, damage: number): void {
  const { player } = boss.scene;
  const spots = chaosSpots({ x: player.worldX, y: player.worldY }, SCREEN, random);
  threaten(boss, {
    zones: spots.map((spot) => ({
      shape: { kind: "circle", ...spot, radius: RADIUS },
      strikesAt: STRIKE_MS,
    })),
    kind: "line_attack",
    damage,
    source: "fallen_sword_chaos",
    onImpact: (x, y) => tear(boss, { x, y }),
  });
  for (const spot of spots) stir(boss, spot);
  boss.field.after(STRIKE_MS, () => boss.scene.shakeView(500, 0.012));
}

/** Restless light looks for a way out, more and more of it. */
function stir({ field, quality }: BossEnemy, { x, y }: Spot): void {
  // Without the threads the zones still stand, as threaten was called before.
  if (quality === "low") return;
  // A new thread joins every 300 ms, at 0, 300, 600, 900 and 1200, and each turns faster than the
  // one before, from 2 to 6 radians a second.
  const threads = Array.from({ length: 5 }, (_, k) => ({ from: anyAngle(), speed: 2 + k, at: k / 5 }));
  field.show(STRIKE_MS, ({ light }, originX, originY, progress, ageMs) => {
    for (const { from, speed, at } of threads) {
      if (progress < at) continue;
      const angle = from + (speed * ageMs) / 1000;
      // The factor 1.3 puts height and width out of step, so the thread wanders and changes its
      // length. Its two ends mirror each other through the spot, at most 72 away along each axis.
      const [dx, dy] = [Math.cos(angle) * 0.8 * RADIUS, Math.sin(angle * 1.3) * 0.8 * RADIUS];
      const ends = [originX + x - dx, originY + y - dy, originX + x + dx, originY + y + dy] as const;
      drawLensShape(light, ...ends, 5, main, 0.6);
      drawLensShape(light, ...ends, 2, core, 0.7);
    }
  });
}

function tear(boss: BossEnemy, spot: Spot): void {
  const first = anyAngle();
  for (let k = 0; k < CUTS; k++) {
    const place = { x: spot.x + around(25), y: spot.y + around(25) };
    // Cuts lie 45 degrees apart. Half a round is enough, since a line turned by 180 degrees lies
    // on itself again. They follow at 0, 35, 70 and 105 ms.
    cut(boss, place, first + (k * Math.PI) / CUTS, 2.4 * RADIUS, { delayMs: 35 * k });
  }
  flare(boss, spot, 30, { speedMin: 90, speedMax: 280, lifespan: 600 });
}
