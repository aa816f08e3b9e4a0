/*
 * Drops eight swords in turn onto a ring around the target, then sends a wave out from each of
 * them. threaten gets the zones and the times of the blows, while dropSword draws the falls by its
 * own clock. Both take their times from fallsAt and FALL_MS, and that alone keeps picture and blow
 * together.
 */
import type { BossEnemy } from "../../boss-enemy";
import { SWORD_PALETTE } from "../../field/effect-catalogue";
import { threaten } from "../../field/telegraphed-zone";
import { dropSword, flare, SWORD_COLORS } from "./sword";
import { ringSpots } from "./sword-rules";

const RADIUS = 50;
const CHARGE_MS = 500;
const GAP_MS = 55;
const FALL_MS = 340;
/** When the swords in the ground ring, one after the other. */
const RINGING = { AT_MS: 1400, GAP_MS: 35 };
const { main, core, dark } = SWORD_PALETTE;

/** A ring of swords from the sky. Who keeps their nerve in its middle isn't touched. */
export function castFallenThousandSwords(
  boss: BossEnemy,
  targetX: number,
  targetY: number,
  damage: number,
): void {
  const { field, effects, scene, worldX, worldY } = boss;
  // The places lie 180 from the target and reach 50, so 130 remain between the target and the
  // nearest edge.
  const spots = ringSpots({ x: targetX, y: targetY });
  const fallsAt = (index: number) => CHARGE_MS + GAP_MS * index;
  threaten(boss, {
    zones: spots.map((spot, index) => ({
      shape: { kind: "circle", ...spot, radius: RADIUS },
      strikesAt: fallsAt(index) + FALL_MS,
    })),
    kind: "aoe_drop",
    damage,
    source: "fallen_thousand_swords",
    onImpact: (x, y) => {
      flare(boss, { x, y }, 45, { speedMin: 80, speedMax: 280, lifespan: 650 });
      effects.particleTrail(x, y - 20, x, y + 30, { steps: 6, colors: SWORD_COLORS });
    },
  });
  const ringsAt = (index: number) => RINGING.AT_MS + RINGING.GAP_MS * index;
  spots.forEach((spot, index) => {
    const landsAt = fallsAt(index) + FALL_MS;
    // Keeps a sword until 250 ms after it rings. The first lands at 500 + 340 = 840 and rings at
    // 1400, so it stays 810 ms; the last lands at 1225, rings at 1645 and stays 670.
    const staysMs = ringsAt(index) - landsAt + 250;
    dropSword(boss, spot, FALL_MS, { hangsMs: fallsAt(index), staysMs, scale: 1.3 });
    field.after(ringsAt(index), () => {
      const wave = { waves: 1, perWave: 18, baseR: 25, colors: SWORD_COLORS, lifespan: 700, speedOut: 130 };
      effects.waveRings(spot.x, spot.y, wave);
    });
  });
  field.after(RINGING.AT_MS, () => scene.shakeView(550, 0.011));
  effects.spiralEmitter(worldX, worldY - 60, {
    r: 55,
    angularSpeed: 0.2,
    perFrame: 4,
    colors: [main, dark, core],
    lifespan: 450,
    duration: CHARGE_MS,
    speedOut: -40,
  });
}
