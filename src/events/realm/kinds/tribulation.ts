/*
 * Sends volleys of lightning down around the player until the event's time is over, and counts
 * survival as success. The run keeps the rhythm and puts its deeds on a stage, which it updates
 * each frame and destroys at the end. A bolt warns, falls and scorches by its own age, and calls
 * back into the run at the moment it falls, where the damage is dealt. The sky asks the run for
 * its phase, so it darkens as the volleys grow.
 */
import type { BossDeed, BossSheets } from "../../../bosses/field/boss-field";
import { drawDangerCircle, getTelegraphColors } from "../../../bosses/field/danger-marks";
import { hurt } from "../../../combat/health";
import { audioSystem } from "../../../core/audio/audio-system";
import { GameConfig } from "../../../core/config";
import { gameState } from "../../../core/state/game-state";
import { anyAngle, around, between } from "../../../effects/flicker";
import { type ShapeLayer, tintOf } from "../../../effects/shape-layer";
import { jag, trace } from "../../../skills/casters/public/lightning";
import type { Point } from "../event-field";
import { EventRun } from "../event-run";
import { EventStage } from "../event-stage";
import type { EventResult } from "../event-types";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
const VOLLEY_MS = 1500;
/** Each so long there is one bolt more in a volley. */
const PHASE_MS = 8000;
const PHASES = 3;
/**
 * Times in ms. The warning is shorter than the pause between volleys, so one volley has fallen
 * before the next is announced. The burning is part of the scorching, not added to it: a bolt
 * lasts 800 + 1600 = 2400 ms.
 */
const BOLT = { warning: 800, burns: 400, scorches: 1600, radius: 50, share: 0.15 };
const REDRAW_MS = 45;
const RED = getTelegraphColors("line_attack");
const VIOLET = 0x6a4dff;
const PALE = 0xcfd8ff;

/** Heaven tries who will one day defy it: lightning, and each time more of it. */
export class Tribulation extends EventRun {
  private readonly stage = new EventStage(this.field.scene);
  private sinceVolleyMs = 0;

  override start(): void {
    this.stage.field.add(new StormySky(() => this.phase / PHASES));
  }

  /**
   * Counts from 1: one bolt until 8000 ms, two until 16000, then three. The cap holds it at three
   * from 24000 ms on.
   */
  private get phase(): number {
    return Math.min(PHASES, 1 + Math.floor(this.elapsedMs / PHASE_MS));
  }

  override update(ms: number): void {
    super.update(ms);
    this.sinceVolleyMs += ms;
    if (this.sinceVolleyMs >= VOLLEY_MS) {
      // Starts from zero whatever was left over, so even a very long frame sends a single volley.
      this.sinceVolleyMs = 0;
      for (let i = 0; i < this.phase; i++) this.send(i === 0);
    }
    this.stage.update(ms);
  }

  private send(isFirst: boolean): void {
    const { field, stage } = this;
    const place = field.placeAround(field.player, BOLT.radius, 200);
    stage.field.add(new HeavenlyBolt(place, isFirst, () => this.strike(place)));
  }

  /**
   * Shake, sound and sparks come with every bolt, also with one that misses.
   */
  private strike({ x, y }: Point): void {
    const { field, stage } = this;
    field.scene.shakeView(150, 0.005);
    audioSystem.playSFXIfExists("sfx_explosion");
    stage.effects.particleBurst(x, y, {
      ...{ count: 22, colors: [0xffffff, PALE, VIOLET], speedMin: 80, speedMax: 320, lifespan: 500 },
    });
    // Measured at the moment of impact, so whoever leaves the circle during the warning goes
    // unhurt. Exactly 50 away is already outside.
    if (field.distanceTo({ x, y }) >= BOLT.radius) return;
    const maxHp = gameState.battleState?.playerMaxHp ?? 0;
    // Rounded up: 15% of 130 HP is 19.5, which makes 20.
    hurt(Math.ceil(BOLT.share * maxHp), "event", { source: "heavenly_lightning" });
  }

  override result(): EventResult {
    return { success: (gameState.battleState?.playerHp ?? 1) > 0 };
  }

  override clear(): void {
    this.stage.destroy();
  }
}

/** A circle that fills, a bolt from the top of the sky, and the burnt ground that it leaves. */
class HeavenlyBolt implements BossDeed {
  private ageMs = 0;
  private hasFallen = false;
  /**
   * Makes the first drawing of the bolt fork at once, as no path exists before that.
   */
  private drawnAt = Number.NEGATIVE_INFINITY;
  private bolt: number[] = [];
  private branches: number[][] = [];
  /**
   * Made once for each bolt, so the cracks lie still while they fade. Their height is pressed to
   * 0.7, as on ground seen at a slant.
   */
  private readonly cracks = Array.from({ length: 6 }, () => {
    const [angle, length] = [anyAngle(), between(22, 46)];
    return jag(0, 0, length * Math.cos(angle), 0.7 * length * Math.sin(angle), 3, 5);
  });

  constructor(
    private readonly place: Point,
    /** Of a volley only one lights up the whole field. */
    private readonly isFlashing: boolean,
    private readonly strike: () => void,
  ) {}

  update(elapsedMs: number): boolean {
    this.ageMs += elapsedMs;
    if (!this.hasFallen && this.ageMs >= BOLT.warning) {
      this.hasFallen = true;
      // Drops what the frame ran over: 823 ms becomes 800, and the burning starts from its very
      // beginning.
      this.ageMs = BOLT.warning;
      this.strike();
    }
    return this.ageMs < BOLT.warning + BOLT.scorches;
  }

  draw(sheets: BossSheets, originX: number, originY: number): void {
    const [x, y] = [originX + this.place.x, originY + this.place.y];
    if (!this.hasFallen) {
      drawDangerCircle(sheets, x, y, BOLT.radius, RED, {
        ageMs: this.ageMs,
        progress: this.ageMs / BOLT.warning,
      });
      return;
    }
    const sinceMs = this.ageMs - BOLT.warning;
    this.drawScorch(sheets, x, y, sinceMs / BOLT.scorches);
    if (sinceMs < BOLT.burns) this.drawBolt(sheets, x, y, sinceMs / BOLT.burns);
  }

  private drawScorch({ ground, light }: BossSheets, x: number, y: number, progress: number): void {
    // The black fades evenly, the glow in it by the square: halfway through they stand at 0.5 and
    // 0.25.
    const alpha = 1 - progress;
    ground.stamp("glow", x, y, 110, 0x000000, 0.8 * alpha, 0, 78);
    for (const crack of this.cracks) {
      trace(ground, crack, x, y, 5, 0x08060f, alpha);
      trace(light, crack, x, y, 2.5, VIOLET, alpha ** 2);
    }
  }

  private drawBolt({ above, light }: BossSheets, x: number, y: number, progress: number): void {
    // The path changes every 45 ms at the soonest, which makes the bolt flicker.
    if (this.ageMs - this.drawnAt >= REDRAW_MS) this.fork();
    const fade = 1 - progress ** 2;
    trace(light, this.bolt, x, y, 60, VIOLET, 0.35 * fade);
    this.drawStem(above, x, y, 13 * fade + 2, PALE, fade);
    this.drawStem(above, x, y, 6 * fade + 1, 0xffffff, fade);
    for (const branch of this.branches) {
      trace(light, branch, x, y, 18, VIOLET, 0.35 * fade);
      trace(above, branch, x, y, 3.5, PALE, 0.9 * fade);
    }
    light.stamp("glow", x, y, 230 * fade, PALE, fade);
    // Grows from 25 to 75 while the bolt burns, passing the true radius of 50 halfway.
    above.ring(x, y, BOLT.radius * (0.5 + progress), 9 * fade + 1, 0xffffff, fade);
    // Lights the field for the first 160 ms, weakening from 0.3 to nothing.
    if (this.isFlashing && progress < 0.4)
      above.shade(0, 0, WIDTH, HEIGHT, tintOf(PALE, 0.3 * (1 - progress / 0.4)));
  }

  /** So thick that its bends need joints. */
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
    // Points lie in the array as x, y, x, y. The first and the last need no joint.
    for (let i = 2; i < bolt.length - 2; i += 2)
      layer.stamp("disc", x + bolt[i]!, y + bolt[i + 1]!, width, color, alpha);
  }

  /** Takes a new way down. */
  private fork(): void {
    this.drawnAt = this.ageMs;
    this.bolt = jag(around(90), -HEIGHT, 0, 0, 15, 22);
    this.branches = Array.from({ length: 4 }, () => {
      // Doubling a whole number keeps the index on an x: 7.6 becomes 7, then 14, with its y at 15.
      const from = 2 * Math.floor(between(4, this.bolt.length / 2 - 2));
      const [x, y] = [this.bolt[from]!, this.bolt[from + 1]!];
      return jag(x, y, x + around(130), y + between(60, 150), 5, 12);
    });
  }
}

/** Clouds that gather at the upper edge, and the fire within them. */
class StormySky implements BossDeed {
  private ageMs = 0;

  constructor(private readonly anger: () => number) {}

  update(elapsedMs: number): boolean {
    this.ageMs += elapsedMs;
    return true;
  }

  draw({ above, light }: BossSheets): void {
    // Rises over the first 600 ms, then follows the phase in thirds.
    const anger = this.anger() * Math.min(1, this.ageMs / 600);
    above.shade(0, 0, WIDTH, 0.4 * HEIGHT, tintOf(0x2a2350, 0.8 * anger), tintOf(0x2a2350, 0));
    for (let i = 0; i < 7; i++) {
      const drift = 26 * Math.sin(this.ageMs / 2300 + 2.1 * i);
      const [x, y] = [(i * WIDTH) / 6 + drift, 170 + 24 * Math.sin(3.7 * i) + 0.2 * drift];
      // The ninth power leaves short flashes: a sine of 0.8 gives just 0.13. The shift by i lets
      // the clouds flare at different times.
      const fire = Math.max(0, Math.sin(this.ageMs / 410 + 2.4 * i)) ** 9;
      light.stamp("glow", x, y + 20, 210, 0x8a78ff, 0.9 * anger * fire, 0, 110);
      above.stamp("glow", x, y, 200, 0x6a6390, 0.6 * anger, 0, 84);
      above.stamp("glow", x + 8, y - 16, 180, 0x1a1538, 0.9 * anger, 0, 80);
    }
  }
}
