/*
 * Keeps a circle of fire burning at a fixed place. update adds up the elapsed time and sets off
 * six flares and one closing burst from it; draw reads the same age and flare count for the flames
 * and the filling warning. Damage is dealt in flare, by testing where the player stands at that
 * moment, so crossing the circle between two flares costs nothing. One cast can hurt five times at
 * most, because the first flare is spared.
 */
import { anyAngle, between } from "../../../effects/flicker";
import type { BossEnemy } from "../../boss-enemy";
import type { BossDeed, BossSheets } from "../../field/boss-field";
import { drawDangerCircle, type TelegraphColors } from "../../field/danger-marks";
import { FIRE_PALETTE } from "../../field/effect-catalogue";
import { hitTestShape } from "../../field/hit-shape-rules";
import { blaze, drawFlame, FIRE_COLORS, raiseFlames } from "./fire";

const RADIUS = 80;
const FLARE = { FIRST_MS: 300, STEP_MS: 400, COUNT: 6 };
/** The first flare only lights the circle: nobody who has just seen it could be out of it by then. */
const HARMLESS_FLARES = 1;
const END_MS = 2800;
const FADE_MS = 400;
const FLAMES = 14;
const { main, core, dark, ember } = FIRE_PALETTE;
const COLORS: TelegraphColors = { outer: main, mid: ember, inner: core, fill: main, accent: 0xffffff };

/**
 * Gives 300, 700, 1100, 1500, 1900 and 2300 ms, so the last flare is over well before END_MS.
 */
const flareAt = (index: number): number => FLARE.FIRST_MS + index * FLARE.STEP_MS;

/** A circle of fire around the place where the player stood. It flares up again and again. */
export class KarmaFire implements BossDeed {
  private ageMs = 0;
  private flares = 0;
  private readonly flames = Array.from({ length: FLAMES }, (_, i) => ({
    angle: (i / FLAMES) * 2 * Math.PI,
    phase: anyAngle(),
    height: between(22, 38),
  }));

  constructor(
    private readonly boss: BossEnemy,
    private readonly x: number,
    private readonly y: number,
    private readonly damage: number,
  ) {}

  update(elapsedMs: number): boolean {
    // Taken before the age grows, so collapse runs in the one step that crosses 2800 ms and not
    // again during the fading.
    const hasEnded = this.ageMs >= END_MS;
    this.ageMs += elapsedMs;
    // A long step makes up for every flare it crosses: from 600 to 1200 ms it sets off those at
    // 700 and 1100, and may hurt twice.
    while (this.flares < FLARE.COUNT && this.ageMs >= flareAt(this.flares)) this.flare(this.flares++);
    if (!hasEnded && this.ageMs >= END_MS) this.collapse();
    return this.ageMs < END_MS + FADE_MS;
  }

  private flare(index: number): void {
    const { boss, x, y } = this;
    blaze(boss, x, y, 22, { speedMin: 40, speedMax: 160, lifespan: 500, gravityY: -25 });
    raiseFlames(boss, x, y, { count: 5, spread: 60, lifeMs: 650, size: 46 });
    boss.scene.shakeView(60, 0.003);
    const { worldX, worldY } = boss.scene.player;
    const isInside = hitTestShape(worldX, worldY, { kind: "circle", x, y, radius: RADIUS });
    if (index >= HARMLESS_FLARES && isInside) boss.dealDamageToPlayer(this.damage, "fallen_karma_fire");
  }

  private collapse(): void {
    const { boss, x, y } = this;
    blaze(boss, x, y, 90, { speedMin: 100, speedMax: 380, lifespan: 800 });
    const ring = { waves: 1, perWave: 24, baseR: 40, speedOut: 180, scaleStart: 1.6 };
    boss.effects.waveRings(x, y, { ...ring, colors: FIRE_COLORS });
    boss.scene.shakeView(320, 0.007);
  }

  draw(sheets: BossSheets, x: number, y: number): void {
    const { ageMs, flares } = this;
    const [atX, atY] = [x + this.x, y + this.y];
    const fade = Math.min(1, ageMs / FLARE.FIRST_MS, (END_MS + FADE_MS - ageMs) / FADE_MS);
    // After END_MS the circle draws together as it fades: at 3000 ms fade is 0.5 and the radius 80
    // * 0.65 = 52. No flare is left by then, so the smaller circle changes no hit.
    const radius = ageMs < END_MS ? RADIUS : RADIUS * (0.3 + 0.7 * fade);
    sheets.ground.stamp("disc", atX, atY, 2 * radius, dark, 0.6 * fade);
    for (const { angle, phase, height } of this.flames) {
      const flicker = 1 + 0.3 * Math.sin(ageMs / 70 + phase);
      const [flameX, flameY] = [atX + Math.cos(angle) * radius, atY + Math.sin(angle) * radius];
      drawFlame(sheets, flameX, flameY, height * flicker, 0.75 * fade, 0.2 * Math.sin(ageMs / 130 + phase));
    }
    if (flares === FLARE.COUNT) return;
    // It fills anew before each flare.
    const since = flares <= HARMLESS_FLARES ? 0 : flareAt(flares - 1);
    // The harmless flare doesn't count as a goal: the first filling runs from 0 to 700 ms,
    // straight through the flare at 300. After that each takes 400 ms, so at 900 ms progress is
    // (900 - 700) / 400 = 0.5.
    const until = flareAt(Math.max(flares, HARMLESS_FLARES));
    drawDangerCircle(sheets, atX, atY, RADIUS, COLORS, {
      ageMs,
      progress: (ageMs - since) / (until - since),
    });
  }
}
