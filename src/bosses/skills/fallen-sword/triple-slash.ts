/*
 * Throws a fan of swords from the boss to places beyond the target. castFallenSwordSlash works out
 * the places once and uses them twice: threaten gets the zones and strike times, and one
 * ThrownSword per place draws the flight. These two know nothing of each other and agree because
 * both count from launchAt and FLIGHT_MS. strikeGround adds sparks and rays when a zone strikes.
 */
import type { BossEnemy } from "../../boss-enemy";
import type { BossDeed, BossSheets } from "../../field/boss-field";
import { getTelegraphColors } from "../../field/danger-marks";
import { SWORD_PALETTE } from "../../field/effect-catalogue";
import { threaten } from "../../field/telegraphed-zone";
import { drawSword, flare, SWORD_COLORS, swordPicture } from "./sword";
import { fanSpots, type Spot } from "./sword-rules";

const RADIUS = 50;
const DRAW_MS = 500;
const GAP_MS = 120;
const FLIGHT_MS = 300;
const STAYS_MS = 500;
const ARC_HEIGHT = 90;
const { main, core } = SWORD_PALETTE;
const { mid } = getTelegraphColors("line_attack");

/** Swords that he throws high over the target: they hurt where they come down, not on their way. */
export function castFallenSwordSlash(
  boss: BossEnemy,
  targetX: number,
  targetY: number,
  count: number,
  damage: number,
): void {
  // Read once, so swords that still wait stay where the boss stood at the cast, even if he moves
  // on.
  const from = { x: boss.worldX, y: boss.worldY };
  // Three swords leave at 500, 620 and 740 ms, and strike 300 ms later.
  const launchAt = (index: number) => DRAW_MS + GAP_MS * index;
  const spots = fanSpots(from, { x: targetX, y: targetY }, count);
  threaten(boss, {
    zones: spots.map((spot, index) => ({
      shape: { kind: "circle", ...spot, radius: RADIUS },
      strikesAt: launchAt(index) + FLIGHT_MS,
    })),
    kind: "line_attack",
    damage,
    source: "fallen_sword_slash",
    onImpact: (x, y) => strikeGround(boss, { x, y }),
  });
  spots.forEach((spot, index) => {
    boss.field.add(new ThrownSword(boss, from, spot, launchAt(index)));
  });
  boss.effects.spiralEmitter(from.x, from.y - 30, {
    r: 35,
    angularSpeed: 0.3,
    perFrame: 3,
    colors: SWORD_COLORS,
    lifespan: 400,
    duration: DRAW_MS,
    speedOut: -40,
  });
  boss.effects.speedLines({ count: 8, color: main, alpha: 0.35 });
  boss.scene.shakeView(500, 0.005);
}

function strikeGround(boss: BossEnemy, spot: Spot): void {
  const { x, y } = spot;
  flare(boss, spot, 45, { speedMin: 80, speedMax: 300, lifespan: 650 });
  const rays = { count: 5, minLen: 40, maxLen: 90, minW: 3, maxW: 7, fadeIn: 40, hold: 60, fadeOut: 180 };
  boss.effects.rayBurst(x, y, { ...rays, coreColor: core, glowColor: main });
  const ring = { rMin: 15, rMax: 55, rStep: 20, perRing: 12, lifespan: 500, speedOut: 80 };
  boss.effects.ringBurst(x, y, { ...ring, colors: SWORD_COLORS });
}

/** Leaves its sheath, waits beside him, flies in an arc, and stays in the ground for a moment. */
class ThrownSword implements BossDeed {
  private ageMs = 0;
  /**
   * Undefined if the texture is missing; drawSword then draws a diamond instead.
   */
  private readonly picture;
  private readonly angle: number;

  constructor(
    boss: BossEnemy,
    private readonly from: Spot,
    private readonly to: Spot,
    private readonly launchMs: number,
  ) {
    this.picture = swordPicture(boss);
    this.angle = Math.atan2(to.y - from.y, to.x - from.x);
  }

  /**
   * True as long as there is something left to show: the first sword ends at 500 + 300 + 500 =
   * 1300 ms.
   */
  update(elapsedMs: number): boolean {
    this.ageMs += elapsedMs;
    return this.ageMs < this.launchMs + FLIGHT_MS + STAYS_MS;
  }

  draw({ below, above, light }: BossSheets, x: number, y: number): void {
    const { from, to, ageMs, launchMs, angle, picture } = this;
    // 0 while the sword waits, 1 once it has landed. The square makes it start slowly: after half
    // the flight time it has covered a quarter of the way.
    const share = Math.min(1, Math.max(0, (ageMs - launchMs) / FLIGHT_MS)) ** 2;
    const [groundX, groundY] = [x + from.x + (to.x - from.x) * share, y + from.y + (to.y - from.y) * share];
    if (share < 1) {
      // Thin, since nothing happens along it.
      const shown = 0.6 * Math.min(1, ageMs / 150);
      below.line(groundX, groundY, x + to.x, y + to.y, 3, mid, shown);
      below.stamp("glow", groundX, groundY, 44, 0x000000, share > 0 ? 0.4 : 0, 0, 20);
    }
    // 20 above the ground at both ends, 110 at the middle of the way.
    const height = 20 + ARC_HEIGHT * Math.sin(Math.PI * share);
    // Up with the arc, down at its end.
    const lift = Math.cos(Math.PI * share) * 0.9;
    // y grows downwards, so subtracting lift tips the point up. Thrown to the right, a sword turns
    // from about 42 degrees up to 42 degrees down.
    const pointing = Math.atan2(Math.sin(angle) - lift, Math.cos(angle));
    const drawn = Math.min(1, ageMs / 300);
    // Full until the last 350 ms, then it fades to nothing.
    const left = Math.min(1, (launchMs + FLIGHT_MS + STAYS_MS - ageMs) / (0.7 * STAYS_MS));
    // Before the launch the sword slides out along its course, up to 62 within 300 ms.
    const reach = share > 0 ? 0 : 62 * drawn;
    const [atX, atY] = [groundX + Math.cos(angle) * reach, groundY - height + Math.sin(angle) * reach];
    light.stamp("glow", atX, atY, 80, main, 0.5 * drawn * left);
    drawSword(above, picture, atX, atY, share > 0 ? pointing : angle, { scale: 0.8, alpha: drawn * left });
  }
}
