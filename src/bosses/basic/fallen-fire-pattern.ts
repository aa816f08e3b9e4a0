/*
 * Scatters six marked circles around the player's place at the cast and drops a meteor on them.
 * castFirePattern() rolls the places and hands them to threaten(); its impact callback calls
 * dropMeteor(), which in turn is given burst() for the flames and the ring.
 */
import { random } from "../../core/random";
import type { BossEnemy } from "../boss-enemy";
import { FIRE_PALETTE } from "../field/effect-catalogue";
import { threaten } from "../field/telegraphed-zone";
import { blaze, dropMeteor, FIRE_COLORS, raiseFlames } from "../skills/fallen-magic/fire";

const METEORS = 6;
const RADIUS = 40;
const TELEGRAPH_MS = 1500;
const FALL_MS = 420;

/** A rain of small meteors around the player. */
export function castFirePattern(boss: BossEnemy, targetX: number, targetY: number, damage: number): void {
  const places = Array.from({ length: METEORS }, (_, k) => {
    // Sixths of a turn, each shifted by up to 0.25 either way, keep the meteors spread to all
    // sides. The distance runs from 50 to 140, so with a radius of 40 no circle reaches the target
    // point itself.
    const angle = (k / METEORS) * 2 * Math.PI + 0.5 * (random() - 0.5);
    const distance = 50 + 90 * random();
    return { x: targetX + Math.cos(angle) * distance, y: targetY + Math.sin(angle) * distance };
  });
  threaten(boss, {
    zones: places.map((place) => ({
      shape: { kind: "circle", ...place, radius: RADIUS },
      strikesAt: TELEGRAPH_MS,
    })),
    damage,
    source: "fallen_basic_meteor",
    onImpact: (x, y) => dropMeteor(boss, x, y, FALL_MS, () => burst(boss, x, y)),
  });
  if (boss.quality !== "low") boss.effects.speedLines({ count: 6, color: FIRE_PALETTE.ember, alpha: 0.3 });
}

function burst(boss: BossEnemy, x: number, y: number): void {
  blaze(boss, x, y, 40, { speedMin: 60, speedMax: 260, lifespan: 650, gravityY: -30 });
  const ring = { waves: 1, perWave: 18, baseR: 25, lifespan: 550, speedOut: 120 };
  boss.effects.waveRings(x, y, { ...ring, colors: FIRE_COLORS });
  raiseFlames(boss, x, y);
}
