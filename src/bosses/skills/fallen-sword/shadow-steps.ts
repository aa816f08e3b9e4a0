/*
 * Marks all spots around the target at the cast, then lets an echo arrive at one after the other
 * until every circle strikes at 770 ms. The spots are worked out once and serve zones, steps and
 * cuts alike. The boss himself isn't moved by this code: his place is merely where the first
 * streak of light begins. Cuts come from the zones' onImpact, the burst in the middle from a timer
 * of the same length.
 */
import type { BossEnemy } from "../../boss-enemy";
import { drawLensShape } from "../../field/boss-effects";
import { SWORD_PALETTE } from "../../field/effect-catalogue";
import { threaten } from "../../field/telegraphed-zone";
import { cut, dropFeathers, flare, flashRune, leaveEcho, SWORD_COLORS } from "./sword";
import { type Spot, stepSpots } from "./sword-rules";

const RADIUS = 50;
const STEP_MS = 180;
const STRIKE_MS = 770;
const { main, core, dark } = SWORD_PALETTE;

/** Four echoes of him step about the player, and draw their swords as one. */
export function castFallenSwiftShadow(
  boss: BossEnemy,
  targetX: number,
  targetY: number,
  damage: number,
): void {
  const spots = stepSpots({ x: targetX, y: targetY });
  const from = { x: boss.worldX, y: boss.worldY };
  threaten(boss, {
    zones: spots.map((spot) => ({
      shape: { kind: "circle", ...spot, radius: RADIUS },
      strikesAt: STRIKE_MS,
    })),
    kind: "dash_path",
    damage,
    source: "fallen_swift_shadow",
    onImpact: (x, y) => {
      // Towards the target, then turned by 0.6 radians, about 34 degrees, so the cuts pass it
      // aslant and don't all cross in one point.
      const angle = Math.atan2(targetY - y, targetX - x) + 0.6;
      cut(boss, { x, y }, angle, 3 * RADIUS);
    },
  });
  spots.forEach((spot, step) => {
    boss.field.after(step * STEP_MS, () => {
      const isLast = step === spots.length - 1;
      // The first step has no spot before it, so it starts from the boss. The time left shrinks
      // with each step: 770, 590, 410 ms and so on.
      takeStep(boss, spots[step - 1] ?? from, spot, STRIKE_MS - step * STEP_MS, isLast);
    });
  });
  boss.field.after(STRIKE_MS, () => burst(boss, targetX, targetY));
  boss.effects.speedLines({ count: 10, color: main, alpha: 0.35 });
}

function takeStep(boss: BossEnemy, from: Spot, to: Spot, untilStrikeMs: number, isLast: boolean): void {
  boss.field.show(300, ({ light }, x, y, progress) => {
    const ends = [x + from.x, y + from.y, x + to.x, y + to.y] as const;
    drawLensShape(light, ...ends, 34 * (1 - progress), main, 0.8 * (1 - progress));
  });
  // The time left plus 160 ms makes all echoes end together, at about 930 ms, however late they
  // came.
  leaveEcho(boss, to, untilStrikeMs + 160, { isLeft: to.x < from.x });
  flare(boss, to, 50, { speedMin: 60, speedMax: 260, lifespan: 550 });
  flashRune(boss, to, 1.2);
  dropFeathers(boss, to);
  if (isLast) return;
  const wave = { waves: 1, perWave: 18, baseR: 25, colors: [main], lifespan: 500, speedOut: 120 };
  boss.effects.waveRings(to.x, to.y, wave);
}

function burst(boss: BossEnemy, x: number, y: number): void {
  flare(boss, { x, y }, 100, { speedMin: 100, speedMax: 400, lifespan: 800 });
  const ring = { rMin: 30, rMax: 180, rStep: 22, perRing: 18, lifespan: 750, speedOut: 140 };
  boss.effects.ringBurst(x, y, { ...ring, colors: [...SWORD_COLORS, dark] });
  const rays = { count: 10, minLen: 80, maxLen: 180, minW: 4, maxW: 9, fadeIn: 50, hold: 80, fadeOut: 220 };
  boss.effects.rayBurst(x, y, { ...rays, coreColor: core, glowColor: main });
  boss.scene.shakeView(350, 0.008);
}
