/*
 * Raises five pillars of fire on a flat ellipse around the target, one every 90 ms from 400 ms on.
 * All zones are threatened together at the cast, and each one calls erupt at its own place when it
 * strikes. A wider ring closes the spell. Damage lies with the zones; erupt and the ring are show.
 */
import type { BossEnemy } from "../../boss-enemy";
import { FIRE_PALETTE } from "../../field/effect-catalogue";
import { threaten } from "../../field/telegraphed-zone";
import { blaze, FIRE_COLORS, raiseFlames } from "./fire";

const PILLARS = 5;
const ELLIPSE = { WIDTH: 80, HEIGHT: 40, RISE: 10 };
/** The first pillar stands 50 from whoever doesn't move. It reaches them, however their place is rounded. */
const REACH = 50.001;
const FIRST_MS = 400;
const STEP_MS = 90;
/**
 * The last pillar strikes at 400 + 4 * 90 = 760 ms, so the closing ring follows 180 ms later.
 */
const CLOSE_MS = 940;
const COLUMN = { MS: 450, HEIGHT: 150 };
const { main, core, ember } = FIRE_PALETTE;

/** Five pillars of fire around the player, one after the other. */
export function castSamadhiFire(boss: BossEnemy, targetX: number, targetY: number, damage: number): void {
  const { effects, field, scene } = boss;
  const middleY = targetY - ELLIPSE.RISE;
  threaten(boss, {
    zones: Array.from({ length: PILLARS }, (_, i) => {
      // The quarter turn back puts the first pillar straight above the target, at 10 + 40 = 50.
      // The next nearest, the third and fourth, are about 52 away, so only the first reaches a
      // player who stays put. Changes to ELLIPSE or REACH shift this.
      const angle = (i / PILLARS) * 2 * Math.PI - Math.PI / 2;
      const x = targetX + Math.cos(angle) * ELLIPSE.WIDTH;
      const y = middleY + Math.sin(angle) * ELLIPSE.HEIGHT;
      return { shape: { kind: "circle", x, y, radius: REACH }, strikesAt: FIRST_MS + i * STEP_MS };
    }),
    kind: "aoe_drop",
    damage,
    source: "fallen_samadhi_fire",
    onImpact: (x, y) => erupt(boss, x, y),
  });
  field.after(CLOSE_MS, () => {
    const ring = { waves: 1, perWave: 26, baseR: 100, speedOut: 160, scaleStart: 1.8 };
    effects.waveRings(targetX, middleY, { ...ring, colors: FIRE_COLORS });
    scene.shakeView(220, 0.006);
  });
  effects.speedLines({ count: 6, color: ember, alpha: 0.3 });
}

function erupt(boss: BossEnemy, x: number, y: number): void {
  const { effects, field, scene } = boss;
  field.show(COLUMN.MS, ({ above, light }, originX, originY, progress) => {
    const [atX, atY] = [originX + x, originY + y];
    const left = 1 - progress;
    // The column starts 0.3 * 150 = 45 high and is full after about 105 ms, when 3 * progress
    // reaches 0.7. From there on it just grows thinner and fainter.
    const top = atY - COLUMN.HEIGHT * Math.min(1, 3 * progress + 0.3);
    light.stamp("glow", atX, atY, 130, main, left, 0, 70);
    light.line(atX, atY, atX, top, 62 * left, main, 0.9 * left, 0, 30 * left);
    light.line(atX, atY, atX, top, 34 * left, ember, left, 0, 14 * left);
    above.line(atX, atY, atX, top + 30, 14 * left, core, left, 0, 5 * left);
  });
  blaze(boss, x, y, 40, { speedMin: 60, speedMax: 240, lifespan: 650, gravityY: -40 });
  const ring = { rMin: 15, rMax: 55, rStep: 18, perRing: 14, lifespan: 550, speedOut: 90 };
  effects.ringBurst(x, y, { ...ring, colors: [main, ember] });
  raiseFlames(boss, x, y, { lifeMs: 800 });
  scene.shakeView(80, 0.004);
}
