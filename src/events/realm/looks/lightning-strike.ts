/*
 * Runs one lightning strike as a deed on the boss field: a warning circle, then the blow, then a
 * bolt over scorched ground. `update` moves the age on and calls `strike` once; `draw` reads that
 * age and picks what to show. The bolt's shape is kept between frames and drawn anew at intervals,
 * so `draw` changes state too.
 */
import type { BossDeed, BossSheets } from "../../../bosses/field/boss-field";
import { drawDangerCircle, getTelegraphColors } from "../../../bosses/field/danger-marks";
import type { Point } from "../../../combat/field";
import { GameConfig } from "../../../core/config";
import { anyAngle, around, between } from "../../../effects/flicker";
import type { ShapeLayer } from "../../../effects/shape-layer";
import { jag, trace } from "../../../skills/casters/public/lightning";
import { tintOf } from "../../../ui/sheet";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
/** Milliseconds of its warning, its fire, and the burnt ground. */
const LIFE = { warning: 800, burns: 400, scorches: 1600 };
/**
 * A shape of the bolt stays for at least this long, so the flicker doesn't hang on the frame rate.
 */
const REDRAW_MS = 45;
const RED = getTelegraphColors("line_attack");
const VIOLET = 0x6a4dff;
const PALE = 0xcfd8ff;

/** A circle that fills, a bolt from the top of the sky, and the burnt ground that it leaves. */
export class LightningStrike implements BossDeed {
  private ageMs = 0;
  private hasFallen = false;
  /**
   * Lies infinitely far back so that the first `drawBolt` always forks; otherwise it would trace
   * an empty bolt.
   */
  private drawnAt = Number.NEGATIVE_INFINITY;
  /**
   * Flat list of x and y in turn, relative to the place of the strike. The branches and cracks are
   * laid out the same way.
   */
  private bolt: number[] = [];
  private branches: number[][] = [];
  /**
   * Made once for each strike, so the cracks lie still while the bolt flickers. The 0.7 flattens
   * them, as ground seen at a slant.
   */
  private readonly cracks = Array.from({ length: 6 }, () => {
    const [angle, length] = [anyAngle(), between(22, 46)];
    return jag(0, 0, length * Math.cos(angle), 0.7 * length * Math.sin(angle), 3, 5);
  });

  constructor(
    private readonly place: Point,
    private readonly radius: number,
    /** Of a volley only one lights up the whole field. */
    private readonly isFlashing: boolean,
    private readonly strike: () => void,
  ) {}

  update(elapsedMs: number): boolean {
    this.ageMs += elapsedMs;
    if (!this.hasFallen && this.ageMs >= LIFE.warning) {
      this.hasFallen = true;
      // Sets the age back to the very moment of the fall, so a long frame doesn't eat into the
      // bolt: 790 + 50 would be 840, but becomes 800.
      this.ageMs = LIFE.warning;
      this.strike();
    }
    // Turns false at 800 + 1600 = 2400 ms. The bolt's 400 ms lie within the scorch's time and add
    // nothing.
    return this.ageMs < LIFE.warning + LIFE.scorches;
  }

  draw(sheets: BossSheets, originX: number, originY: number): void {
    const [x, y] = [originX + this.place.x, originY + this.place.y];
    if (!this.hasFallen) {
      drawDangerCircle(sheets, x, y, this.radius, RED, {
        ageMs: this.ageMs,
        progress: this.ageMs / LIFE.warning,
      });
      return;
    }
    const sinceMs = this.ageMs - LIFE.warning;
    this.drawScorch(sheets, x, y, sinceMs / LIFE.scorches);
    if (sinceMs < LIFE.burns) this.drawBolt(sheets, x, y, sinceMs / LIFE.burns);
  }

  private drawScorch({ ground, light }: BossSheets, x: number, y: number, progress: number): void {
    const alpha = 1 - progress;
    ground.stamp("glow", x, y, 110, 0x000000, 0.8 * alpha, 0, 78);
    for (const crack of this.cracks) {
      trace(ground, crack, x, y, 5, 0x08060f, alpha);
      // Squared, the violet cools sooner than the black fades: halfway through it is at 0.25, the
      // black at 0.5.
      trace(light, crack, x, y, 2.5, VIOLET, alpha ** 2);
    }
  }

  private drawBolt({ above, light }: BossSheets, x: number, y: number, progress: number): void {
    if (this.ageMs - this.drawnAt >= REDRAW_MS) this.fork();
    // Holds long and drops late: halfway through the bolt is still at 0.75. Its widths shrink
    // along with it.
    const fade = 1 - progress ** 2;
    trace(light, this.bolt, x, y, 60, VIOLET, 0.35 * fade);
    this.drawStem(above, x, y, 13 * fade + 2, PALE, fade);
    this.drawStem(above, x, y, 6 * fade + 1, 0xffffff, fade);
    for (const branch of this.branches) {
      trace(light, branch, x, y, 18, VIOLET, 0.35 * fade);
      trace(above, branch, x, y, 3.5, PALE, 0.9 * fade);
    }
    light.stamp("glow", x, y, 230 * fade, PALE, fade);
    above.ring(x, y, this.radius * (0.5 + progress), 9 * fade + 1, 0xffffff, fade);
    // The flash is over after 0.4 of 400 ms, that is 160 ms. At a progress of 0.2 its strength is
    // 0.15.
    if (this.isFlashing && progress < 0.4)
      above.shade(0, 0, WIDTH, HEIGHT, tintOf(PALE, 0.3 * (1 - progress / 0.4)));
  }

  /** Discs at its bends close the gaps between lines so thick. */
  private drawStem(
    layer: ShapeLayer,
    x: number,
    y: number,
    width: number,
    color: number,
    alpha: number,
  ): void {
    const { bolt } = this;
    trace(layer, bolt, x, y, width, color, alpha);
    // Steps by whole points, two numbers each, and leaves out the first and the last, which aren't
    // bends.
    for (let i = 2; i < bolt.length - 2; i += 2)
      layer.stamp("disc", x + bolt[i]!, y + bolt[i + 1]!, width, color, alpha);
  }

  /** Takes a new way down. */
  private fork(): void {
    this.drawnAt = this.ageMs;
    // Ends at 0, 0, the place that is hit, and starts a whole screen height above it, so the upper
    // end never shows within a screen that holds the place.
    this.bolt = jag(around(90), -HEIGHT, 0, 0, 15, 22);
    this.branches = Array.from({ length: 4 }, () => {
      // Doubling a whole number gives an even index, where an x lies: 7 gives 14, the x of the
      // eighth point. The bounds keep branches off both ends of the bolt.
      const from = 2 * Math.floor(between(4, this.bolt.length / 2 - 2));
      const [x, y] = [this.bolt[from]!, this.bolt[from + 1]!];
      return jag(x, y, x + around(130), y + between(60, 150), 5, 12);
    });
  }
}
