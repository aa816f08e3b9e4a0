/*
 * Plans five quick circles and a larger closing one, and draws the cuts in them. The random places
 * are picked once, at the cast, and shared by the zones, the echoes and the sparks. Zones go to
 * threaten with their strike times, and its onImpact callbacks lead to slash for the five and to
 * finish for the last. The echoes are timed apart from that through field.after, so both must go
 * on counting from the same NOTICE_MS and GAP_MS.
 */
import { random } from "../../../core/random";
import { around } from "../../../effects/flicker";
import type { BossEnemy } from "../../boss-enemy";
import { SWORD_PALETTE } from "../../field/effect-catalogue";
import { threaten } from "../../field/telegraphed-zone";
import { AZURE, cut, flare, flashRune, leaveEcho } from "./sword";
import { danceMiddle, danceSpots, type Spot } from "./sword-rules";

const RADIUS = 50;
const GAP_MS = 130;
/** All places are seen so long before the first cut. */
const NOTICE_MS = 700;
/**
 * AFTER_MS counts from the end of NOTICE_MS: the last blow falls at 700 + 780 = 1480 ms, 260 ms
 * after the fifth cut at 700 + 4 * 130 = 1220.
 */
const FINALE = { AFTER_MS: 780, RADIUS: 80, FACTOR: 1.5, CUTS: 6 };
const { main, core } = SWORD_PALETTE;

/** Five cuts around the player, one after the other, and a last one in their midst. */
export function castFallenSwordDance(
  boss: BossEnemy,
  targetX: number,
  targetY: number,
  damage: number,
): void {
  const target = { x: targetX, y: targetY };
  const middle = danceMiddle(target);
  const spots = danceSpots(target, random);
  threaten(boss, {
    zones: spots.map((spot, index) => ({
      shape: { kind: "circle", ...spot, radius: RADIUS },
      strikesAt: NOTICE_MS + GAP_MS * index,
    })),
    kind: "line_attack",
    damage,
    source: "fallen_sword_dance",
    onImpact: (x, y) => slash(boss, { x, y }),
  });
  spots.forEach((spot, index) => {
    // He is there a moment before his sword.
    boss.field.after(NOTICE_MS + GAP_MS * index - 120, () =>
      leaveEcho(boss, spot, 420, { color: AZURE, isLeft: index % 2 === 0 }),
    );
  });
  // The middle lies 30 above the target and the radius is 80, so whoever hasn't moved stands
  // inside, wherever the five fell.
  threaten(boss, {
    zones: [
      {
        shape: { kind: "circle", ...middle, radius: FINALE.RADIUS },
        strikesAt: NOTICE_MS + FINALE.AFTER_MS,
      },
    ],
    kind: "line_attack",
    damage: Math.floor(FINALE.FACTOR * damage),
    source: "fallen_sword_dance_final",
    onImpact: () => finish(boss, middle),
  });
  boss.effects.speedLines({ count: 8, color: AZURE, alpha: 0.35 });
}

function slash(boss: BossEnemy, spot: Spot): void {
  const angle = around(Math.PI);
  // 140 long, so it reaches 20 past the circle's edge at both ends.
  cut(boss, spot, angle, 2.8 * RADIUS, { color: AZURE });
  flare(boss, spot, 35, { glowColor: AZURE, speedMin: 60, speedMax: 230, lifespan: 500 });
  flashRune(boss, spot, 0.9, AZURE);
  boss.scene.shakeView(90, 0.003);
}

/** The cuts open like a flower. */
function finish(boss: BossEnemy, middle: Spot): void {
  const { x, y } = middle;
  // Half a turn is enough, since a cut runs through the middle to both sides: the six lie 30
  // degrees apart.
  for (let k = 0; k < FINALE.CUTS; k++)
    cut(boss, middle, (k / FINALE.CUTS) * Math.PI, 3.2 * FINALE.RADIUS, {
      color: AZURE,
      delayMs: 25 * k,
      width: 20,
    });
  flare(boss, middle, 110, { glowColor: AZURE, speedMin: 100, speedMax: 400, lifespan: 850 });
  const ring = { rMin: 30, rMax: 180, rStep: 22, perRing: 20, lifespan: 800, speedOut: 150 };
  boss.effects.ringBurst(x, y, { ...ring, colors: [main, AZURE, core] });
  const rays = { count: 12, minLen: 100, maxLen: 220, minW: 5, maxW: 11, fadeIn: 50, hold: 80, fadeOut: 240 };
  boss.effects.rayBurst(x, y, { ...rays, coreColor: core, glowColor: AZURE });
  boss.scene.shakeView(450, 0.009);
}
