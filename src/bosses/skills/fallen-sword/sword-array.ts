/*
 * Holds a circle for a given time and hurts whoever is in it on a beat of 500 ms. update counts
 * the beats and deals the damage; the constructor sets off the sparks and timers that go with the
 * swords; draw paints the warning, the winds and the blades from the age alone. The swords are
 * show: five of them fly out in turn and all are gone by 2500 ms, while circle and beats go on.
 * Timers and drawing share leavesAt and angleAt, which keeps sparks and blades together.
 */
import { easeOut } from "../../../core/easing";
import type { BossEnemy } from "../../boss-enemy";
import type { BossDeed, BossSheets } from "../../field/boss-field";
import { drawDangerCircle, getTelegraphColors } from "../../field/danger-marks";
import { SWORD_PALETTE } from "../../field/effect-catalogue";
import { drawSword, flare, SWORD_COLORS, swordPicture } from "./sword";

const RADIUS = 100;
const TICK_MS = 500;
/** Nobody could be out of the circle by its first beat, so that one only shows what is to come. */
const HARMLESS_TICKS = 1;
const SWORDS = 6;
/** So long the swords themselves stay; what they have woven stays on. */
const WEAVING_MS = 2000;
const LEAVE = { GAP_MS: 350, FLIGHT_MS: 420, REACH: 500 };
const SCATTER = { MS: 500, REACH: 400 };
const ROUND = 2 * Math.PI;
const { main, core, dark } = SWORD_PALETTE;
const COLORS = getTelegraphColors("persistent_zone");

/** Six swords weave a circle in which nobody should stay. */
export class SwordArray implements BossDeed {
  readonly radius = RADIUS;
  private ageMs = 0;
  private ticks = 0;
  private readonly wanted: number;
  private readonly picture;

  constructor(
    private readonly boss: BossEnemy,
    private readonly x: number,
    private readonly y: number,
    private readonly damage: number,
    durationMs: number,
  ) {
    // Broken beats are dropped: 7200 ms gives 14. At least one beat is kept, so a very short time
    // gives a circle that shows itself and doesn't hurt.
    this.wanted = Math.max(1, Math.floor(durationMs / TICK_MS));
    this.picture = swordPicture(boss);
    const spin = (r: number, angularSpeed: number, perFrame: number, colors: number[], lifespan: number) =>
      boss.effects.spiralEmitter(x, y, {
        r,
        angularSpeed,
        perFrame,
        colors,
        lifespan,
        duration: WEAVING_MS,
      });
    spin(100, 0.1, 3, SWORD_COLORS, 500);
    spin(80, -0.08, 2, [dark, main], 500);
    spin(125, 0.06, 2, [main], 600);
    // The last sword is left out and never flies off; drawSword makes the same exception.
    for (let sword = 0; sword < SWORDS - 1; sword++)
      boss.field.after(this.leavesAt(sword), () => this.trail(sword));
    boss.field.after(WEAVING_MS, () => boss.scene.shakeView(350, 0.007));
  }

  /**
   * Set as a field, so it is ready before the constructor's body calls it. The swords leave at
   * 350, 700, 1050, 1400 and 1750 ms.
   */
  private readonly leavesAt = (sword: number): number => LEAVE.GAP_MS * (sword + 1);

  private angleAt(sword: number, ageMs: number): number {
    // Two full rounds in WEAVING_MS. At 2000 ms each sword is back at its starting angle, which is
    // where the scattering picks it up.
    return (sword / SWORDS + (2 * ageMs) / WEAVING_MS) * ROUND;
  }

  /** What leaves the circle is only light. */
  private trail(sword: number): void {
    const { boss, x, y } = this;
    // The angle at the moment of leaving, as in drawSword, so the sparks lie along the blade's
    // flight and the flare comes at its end.
    const angle = this.angleAt(sword, this.leavesAt(sword));
    const at = (reach: number) => [x + Math.cos(angle) * reach, y + Math.sin(angle) * reach] as const;
    boss.effects.particleTrail(...at(RADIUS), ...at(LEAVE.REACH), { steps: 14, colors: SWORD_COLORS });
    const [endX, endY] = at(LEAVE.REACH);
    boss.field.after(LEAVE.FLIGHT_MS, () => flare(boss, { x: endX, y: endY }, 35));
  }

  update(elapsedMs: number): boolean {
    this.ageMs += elapsedMs;
    // Beats fall at 500, 1000, 1500 ms and so on, and a long step makes up for all it crossed. The
    // first one is counted but spared. The player's place is read anew for each beat.
    while (this.ticks < this.wanted && this.ageMs >= (this.ticks + 1) * TICK_MS) {
      this.ticks += 1;
      if (this.ticks <= HARMLESS_TICKS) continue;
      const { worldX, worldY } = this.boss.scene.player;
      if ((worldX - this.x) ** 2 + (worldY - this.y) ** 2 <= this.radius ** 2)
        this.boss.dealDamageToPlayer(this.damage, "fallen_sword_array");
    }
    // The array ends with its last beat, so no circle stays that can't hurt any more.
    return this.ticks < this.wanted;
  }

  draw(sheets: BossSheets, x: number, y: number): void {
    const [atX, atY] = [x + this.x, y + this.y];
    const { ageMs } = this;
    // The first cut is announced by the flash, all others by the beat.
    const firstCutMs = (HARMLESS_TICKS + 1) * TICK_MS;
    // Fills once over the first 1000 ms, up to the first cut. Later it starts anew with each beat
    // and stops at 0.8: at 1250 ms it is 0.8 * 0.5 = 0.4.
    const progress = ageMs < firstCutMs ? ageMs / firstCutMs : 0.8 * ((ageMs % TICK_MS) / TICK_MS);
    drawDangerCircle(sheets, atX, atY, this.radius, COLORS, { ageMs, progress });
    this.drawWinds(sheets, atX, atY);
    if (ageMs < WEAVING_MS + SCATTER.MS)
      for (let sword = 0; sword < SWORDS; sword++) this.drawSword(sheets, atX, atY, sword);
  }

  /** The ways of the blades, which go on cutting. */
  private drawWinds({ light }: BossSheets, x: number, y: number): void {
    const left = this.wanted * TICK_MS - this.ageMs;
    // Fades in over 300 ms. The end begins to show when 420 ms are left, and 0.3 remains at the
    // last beat, as the winds still cut then.
    const alpha = Math.min(1, this.ageMs / 300, 0.3 + left / 600);
    const turn = (this.ageMs / 700) * ROUND;
    for (let wind = 0; wind < 6; wind++) {
      const radius = 28 + 12 * wind;
      // Every other wind turns the other way, and the outer ones turn more slowly, down to half
      // speed.
      const from = (wind % 2 ? -turn : turn) * (1 - 0.1 * wind) + wind * 2.4;
      light.ring(x, y, radius, 7, main, 0.55 * alpha, from, from + 1.3);
      light.ring(x, y, radius, 2.5, core, 0.9 * alpha, from + 0.4, from + 1.3);
    }
  }

  private drawSword({ above, light }: BossSheets, x: number, y: number, sword: number): void {
    const { ageMs, picture } = this;
    const angle = this.angleAt(sword, ageMs);
    const put = (at: number, reach: number, pointing: number, alpha: number, sheet = above) => {
      const [atX, atY] = [x + Math.cos(at) * reach, y + Math.sin(at) * reach];
      drawSword(sheet, picture, atX, atY, pointing, { scale: 0.75, alpha });
    };
    // Negative means not yet gone. The last sword keeps -1 for good and so passes by the flight
    // below.
    const since = sword === SWORDS - 1 ? -1 : ageMs - this.leavesAt(sword);
    if (since >= 0 && since < LEAVE.FLIGHT_MS) {
      const eased = easeOut(since / LEAVE.FLIGHT_MS);
      const away = this.angleAt(sword, this.leavesAt(sword));
      put(away, RADIUS + (LEAVE.REACH - RADIUS) * eased, away, 1 - 0.8 * eased, light);
      return;
    }
    if (ageMs >= WEAVING_MS) {
      // Who left last doesn't come back any more.
      if (since >= 0 && ageMs - since + LEAVE.FLIGHT_MS > WEAVING_MS) return;
      const share = (ageMs - WEAVING_MS) / SCATTER.MS;
      const home = (sword / SWORDS) * ROUND;
      put(home, RADIUS + (SCATTER.REACH - RADIUS) * share, home, 1 - share, light);
      return;
    }
    // Another one takes its place from the middle.
    const come = since < 0 ? 1 : Math.min(1, (since - LEAVE.FLIGHT_MS) / 200);
    put(angle, RADIUS * come, angle + Math.PI / 2, Math.min(1, ageMs / 200, come));
  }
}
