/*
 * Turns a boss's blows into short-lived light, sparks and splinters on his BossField. Plain shapes
 * go to field.show with a lifetime and a function that draws them anew from their age or progress;
 * sparks go to field.add as Sparks that share one supply. Chance is drawn once, before the drawing
 * function is made, so that a picture doesn't flicker from frame to frame. Delays and repeats go
 * through the field as well, which keeps all of it on the field's time. Places are of the world,
 * and the origin that is handed to the drawing brings them onto the screen.
 */
import { GameConfig } from "../../core/config";
import { easeOutSoftly } from "../../core/easing";
import { QUALITY_TIERS, type QualityTier } from "../../core/performance/quality-tiers";
import { anyAngle, around, between } from "../../effects/flicker";
import type { ShapeLayer } from "../../effects/shape-layer";
import { tintOf } from "../../ui/sheet";
import type { BossField } from "./boss-field";
import {
  type GlowBurstOptions,
  hasWideGlow,
  type RayOptions,
  type RingBurstOptions,
  type SparkOptions,
  type SpiralOptions,
  scaledEffectCount,
  type TrailOptions,
  type WaveOptions,
} from "./effect-catalogue";
import { type SparkSupply, Sparks } from "./sparks";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
const GLOW = 0x80c0ff;
const STONE = { CHIP: 0xa8967c, SPARK: 0xffe0a8 };
/**
 * One step of the spiral: 1200 milliseconds make 75 of them.
 */
const STEP_MS = 16;

/** Widest in its middle, pointed at both ends. */
export function drawLensShape(
  sheet: ShapeLayer,
  x1: number,
  y1: number,
  x2: number,
  y2: number,
  width: number,
  color: number,
  alpha: number,
): void {
  // At least 1, so that two equal points give the direction 0, 0 and no division by zero.
  const length = Math.max(1, Math.hypot(x2 - x1, y2 - y1));
  const [dx, dy] = [(x2 - x1) / length, (y2 - y1) / length];
  sheet.stampAlong("gleam", (x1 + x2) / 2, (y1 + y2) / 2, dx, dy, length, 1.3 * width, color, alpha);
}

/** The light and dust of a boss's blows, in places of the world. Weak devices get less of each, never none. */
export class BossEffects {
  /** However much happens at once: beyond it nobody would see one more. */
  private readonly supply: SparkSupply;

  constructor(
    private readonly field: BossField,
    private readonly quality: QualityTier,
  ) {
    // An object and not a bare number, because all the Sparks made here are handed the same one
    // and draw on it together.
    this.supply = { left: QUALITY_TIERS[quality].advancedParticleMax };
  }

  private scaled(count: number): number {
    return scaledEffectCount(count, this.quality);
  }

  /** Rays that spring from a point, all around or in a fan. */
  rayBurst(x: number, y: number, options: RayOptions = {}): void {
    const { count = 8, minLen = 80, maxLen = 180, minW = 4, maxW = 10, delay = 0 } = options;
    const { coreColor = 0xffffff, glowColor = GLOW, fadeIn = 70, hold = 110, fadeOut = 260 } = options;
    const { angleSpread = 2 * Math.PI, baseAngle = 0 } = options;
    const rayCount = this.scaled(count);
    const rays = Array.from({ length: rayCount }, (_, i) => {
      // A single ray goes along the middle of the fan, and dividing by zero is avoided.
      const share = rayCount === 1 ? 0.5 : i / (rayCount - 1);
      // Five rays over half a turn around angle 0 point to -90, -45, 0, 45 and 90 degrees, before
      // chance bends each a little.
      const angle = baseAngle + (share - 0.5) * angleSpread + around(0.15);
      const length = between(minLen, maxLen);
      return [Math.cos(angle) * length, Math.sin(angle) * length, between(minW, maxW)] as const;
    });
    const isWide = hasWideGlow(this.quality);
    this.field.after(delay, () =>
      this.field.show(fadeIn + hold + fadeOut, ({ light }, originX, originY, _progress, age) => {
        // The lowest of the three wins. As preset, the rays live for 440 milliseconds: half bright
        // at 35, full from 70 to 180, half again at 310.
        const alpha = Math.min(1, age / fadeIn, (fadeIn + hold + fadeOut - age) / fadeOut);
        const [atX, atY] = [originX + x, originY + y];
        for (const [dx, dy, width] of rays) {
          // The widest and faintest coat is left out where the quality doesn't allow for it. The
          // other two are always drawn.
          if (isWide) drawLensShape(light, atX, atY, atX + dx, atY + dy, 6 * width, glowColor, 0.3 * alpha);
          drawLensShape(light, atX, atY, atX + dx, atY + dy, 2.6 * width, glowColor, 0.6 * alpha);
          drawLensShape(light, atX, atY, atX + dx, atY + dy, width, coreColor, alpha);
        }
      }),
    );
  }

  /** Streaks that cross the whole screen. */
  speedLines(
    options: {
      count?: number;
      color?: number;
      direction?: "left" | "right";
      alpha?: number;
      /**
       * The shortest time in which a streak crosses, in milliseconds. Chance adds up to 200.
       */
      duration?: number;
    } = {},
  ): void {
    const { count = 10, color = 0xffffff, direction = "right", alpha = 0.4, duration = 400 } = options;
    const lines = Array.from({ length: this.scaled(count) }, () => ({
      length: between(60, 260),
      width: between(1, 3),
      y: between(60, HEIGHT - 60),
      life: duration + between(0, 200),
      delay: between(0, 120),
    }));
    // The 320 are the longest extra life of 200 and the longest delay of 120, so that even the
    // last streak gets across.
    this.field.show(duration + 320, ({ light }, _x, _y, _progress, age) => {
      for (const { length, width, y, life, delay } of lines) {
        const share = (age - delay) / life;
        // Not yet started, or already across.
        if (share < 0 || share > 1) continue;
        // From just outside the left edge to just outside the right one. The origin is left aside,
        // since streaks belong to the screen and not to a place in the world.
        const way = -length + share * (WIDTH + length);
        // The mirrored way: it begins at WIDTH and ends at -length.
        const x = direction === "right" ? way : WIDTH - length - way;
        light.line(x, y, x + length, y, width, color, alpha);
      }
    });
  }

  /** A breath of colour over all of the field, or several. */
  veil(color: number, alpha: number, lifeMs: number, breaths = 1): void {
    this.field.show(lifeMs, ({ above }, _x, _y, progress) => {
      // An odd number of half waves, so it begins in full and ends at nothing. With two breaths it
      // is gone at a third of the time, full again at two thirds and gone at the end.
      const left = 0.5 + 0.5 * Math.cos((2 * breaths - 1) * Math.PI * progress);
      above.shade(-40, -40, WIDTH + 80, HEIGHT + 80, tintOf(color, alpha * left));
    });
  }

  particleBurst(x: number, y: number, options: SparkOptions = {}): void {
    this.field.add(new Sparks(this.supply, options).throwFrom(x, y, this.scaled(options.count ?? 60)));
  }

  /**
   * Two bursts from one point: large sparks in the colour of the glow, and among them fewer,
   * smaller and faster ones for the core. As preset that is 60 and 36 before scaling, and the core
   * flies at 88 to 345 for 560 milliseconds.
   */
  coreGlowBurst(x: number, y: number, options: GlowBurstOptions = {}): void {
    const { count = 60, coreColor = 0xffffff, glowColor = GLOW, ...ways } = options;
    const { speedMin = 80, speedMax = 300, lifespan = 700 } = options;
    // What follows the spread wins, so colours and starting size from the caller are overruled
    // here.
    const glow = { ...ways, colors: [glowColor], speedMin, speedMax, lifespan, scaleStart: 2.4 };
    this.particleBurst(x, y, { ...glow, count });
    this.particleBurst(x, y, {
      ...ways,
      count: Math.floor(0.6 * count),
      colors: [coreColor],
      speedMin: 1.1 * speedMin,
      speedMax: 1.15 * speedMax,
      lifespan: 0.8 * lifespan,
      scaleStart: 1,
    });
  }

  particleTrail(x1: number, y1: number, x2: number, y2: number, options: TrailOptions = {}): void {
    const { steps = 16, perStep = 4, spread = 12 } = options;
    // The caller's options come last and replace these presets. One Sparks object serves the whole
    // trail.
    const sparks = new Sparks(this.supply, {
      speedMin: 30,
      speedMax: 150,
      lifespan: 600,
      scaleStart: 1.6,
      ...options,
    });
    // Both the steps and the sparks of each step are scaled, so where the quality halves them a
    // quarter is left.
    const count = this.scaled(steps);
    for (let i = 0; i < count; i++) {
      // Both ends are included: four steps lie at 0, a third, two thirds and 1. A single one lies
      // at the start.
      const share = count === 1 ? 0 : i / (count - 1);
      const x = x1 + (x2 - x1) * share + around(spread / 2);
      const y = y1 + (y2 - y1) * share + around(spread / 2);
      sparks.throwFrom(x, y, this.scaled(perStep));
    }
    this.field.add(sparks);
  }

  ringBurst(x: number, y: number, options: RingBurstOptions = {}): void {
    const { rMin = 30, rMax = 140, rStep = 22, perRing = 18, speedOut = 60 } = options;
    const sparks = new Sparks(this.supply, { lifespan: 750, scaleStart: 1.3, ...options });
    // As preset, six rings at 30, 52, 74, 96, 118 and 140. The step has to be greater than 0, or
    // the loop would not end.
    for (let radius = rMin; radius <= rMax; radius += rStep)
      sparks.putRing(x, y, radius, this.scaled(perRing), speedOut);
    this.field.add(sparks);
  }

  /** Rings of sparks, each wider than the one before. */
  waveRings(x: number, y: number, options: WaveOptions = {}): void {
    const { waves = 3, perWave = 22, interval = 120, baseR = 40, rStep = 40, speedOut = 80 } = options;
    // As preset, rings of 40, 80 and 120 pixels after 0, 120 and 240 milliseconds. The Sparks of a
    // wave are made when its moment comes, so they meet the supply as it is then.
    for (let wave = 0; wave < waves; wave++)
      this.field.after(wave * interval, () => {
        const sparks = new Sparks(this.supply, { lifespan: 800, scaleStart: 1.5, ...options });
        sparks.putRing(x, y, baseR + wave * rStep, this.scaled(perWave), speedOut);
        this.field.add(sparks);
      });
  }

  /** Sparks that spring from a turning point on a circle. What it returns ends it early. */
  spiralEmitter(x: number, y: number, options: SpiralOptions = {}): { stop: () => void } {
    const { r = 80, angularSpeed = 0.05, perFrame = 2, duration = 1200, speedOut = 20 } = options;
    // It is added while still empty and fed later. Such Sparks, made with true as in fly, are
    // ended by calling finish.
    const sparks = new Sparks(this.supply, { lifespan: 500, scaleStart: 1.2, ...options }, true);
    this.field.add(sparks);
    let isOver = false;
    // The timer below calls it too, even after an early stop, so finish has to bear a second call.
    const stop = () => {
      isOver = true;
      sparks.finish();
    };
    this.field.repeat(STEP_MS, Math.floor(duration / STEP_MS), (index) => {
      // The repeat itself goes on after an early stop, and its steps just do nothing. As preset,
      // 75 steps of 0.05 turn the point by 3.75 radians, a little more than half a circle.
      if (!isOver) sparks.putRing(x, y, r, this.scaled(perFrame), speedOut, (index + 1) * angularSpeed);
    });
    this.field.after(duration, stop);
    return { stop };
  }

  /** A picture that flies from one point to another, point first, and leaves sparks behind. */
  fly(
    picture: Phaser.Textures.Frame,
    from: { x: number; y: number },
    to: { x: number; y: number },
    options: {
      duration: number;
      scale?: number;
      tint?: number;
      rotation?: number;
      sparks: SparkOptions;
      /**
       * Called once, when the flight is over, with the target itself, however far the last step
       * went beyond the duration.
       */
      onHit?: (x: number, y: number) => void;
    },
  ): void {
    const { duration, scale = 1, tint = 0xffffff, onHit } = options;
    // An angle of 0 points to the right, but the picture's tip is at its top, so a quarter turn is
    // added. A rotation of 0 from the caller counts as given.
    const rotation = options.rotation ?? Math.atan2(to.y - from.y, to.x - from.x) + Math.PI / 2;
    const sparks = this.field.add(
      new Sparks(this.supply, { lifespan: 400, speedMin: 10, speedMax: 40, ...options.sparks }, true),
    );
    let age = 0;
    // Up to this age sparks have been thrown.
    let fed = 0;
    const place = () => {
      // Cubed, so it starts slowly and strikes fast: after half of the time it has come an eighth
      // of the way.
      const share = Math.min(1, age / duration) ** 3;
      return { x: from.x + (to.x - from.x) * share, y: from.y + (to.y - from.y) * share };
    };
    this.field.add({
      update: (elapsedMs) => {
        age += elapsedMs;
        const { x, y } = place();
        // Two sparks for every 25 milliseconds, whatever the frame rate. A long frame catches up
        // on its throws, all from the place reached by then.
        for (; fed < age; fed += 25) sparks.throwFrom(x, y, 2);
        if (age < duration) return true;
        // The trail is closed before onHit, and the false that follows takes the flight off the
        // field.
        sparks.finish();
        onHit?.(to.x, to.y);
        return false;
      },
      draw: ({ above, light }, originX, originY) => {
        const { x, y } = place();
        const [atX, atY] = [originX + x, originY + y];
        const [width, height] = [picture.realWidth * scale, picture.realHeight * scale];
        light.stamp("glow", atX, atY, 1.4 * width, tint, 0.7);
        above.stampFrame(picture, atX, atY, width, height, tint, 1, rotation);
      },
    });
  }

  /** Dots that spring apart from a blow. */
  createExplosion(x: number, y: number, color: number): void {
    this.field.show(300, ({ above, light }, originX, originY, progress) => {
      const [atX, atY] = [originX + x, originY + y];
      const eased = easeOutSoftly(progress);
      light.stamp("glow", atX, atY, 60 + 50 * eased, color, 0.9 * (1 - progress));
      // The ring grows from 6 to 34 pixels and thins from 6 to 1. The dots below end at the same
      // 34, on the ring.
      above.ring(atX, atY, 6 + 28 * eased, 5 * (1 - progress) + 1, color, 1 - progress);
      for (let k = 0; k < 8; k++) {
        const angle = (k * Math.PI) / 4;
        const [dx, dy] = [Math.cos(angle), Math.sin(angle)];
        above.stamp("disc", atX + 34 * eased * dx, atY + 34 * eased * dy, 8, color, 0.9 * (1 - progress));
      }
    });
  }

  /** What a hit strikes from the boss's own body. */
  splash(x: number, y: number, color: number): void {
    // Ways and sizes are fixed at the blow; the drawing only moves the drops along them and
    // shrinks them to three tenths.
    const drops = Array.from({ length: this.scaled(10) }, () => {
      const angle = anyAngle();
      const way = between(30, 70);
      return [Math.cos(angle) * way, Math.sin(angle) * way, between(6, 12)] as const;
    });
    this.field.show(250, ({ above }, originX, originY, progress) => {
      for (const [dx, dy, size] of drops)
        above.stamp(
          "dot",
          originX + x + dx * progress,
          originY + y + dy * progress,
          size * (1 - 0.7 * progress),
          color,
          1 - progress,
        );
    });
  }

  /** Splinters of stone that jump off a body of that radius and fall. */
  chip(x: number, y: number, radius: number): void {
    const chips = Array.from({ length: this.scaled(7) }, () => {
      const angle = anyAngle();
      const way = between(24, 60);
      const [dx, dy] = [Math.cos(angle), Math.sin(angle)];
      // Splinters start at six tenths of the radius, still within the body, and fly on in the same
      // direction.
      return {
        x: x + dx * radius * 0.6,
        y: y + dy * radius * 0.6,
        dx: dx * way,
        dy: dy * way,
        size: between(7, 14),
      };
    });
    this.field.show(380, ({ above, light }, originX, originY, progress) => {
      const left = 1 - progress;
      light.stamp("glow", originX + x, originY + y, 1.6 * radius, STONE.SPARK, 0.5 * left * left);
      for (const chip of chips) {
        // The last term is the fall. It grows with the square: 11.5 pixels at half time and 46 at
        // the end, so a splinter thrown 24 straight up ends 22 below its start.
        const [atX, atY] = [
          chip.x + chip.dx * progress,
          chip.y + chip.dy * progress + 46 * progress * progress,
        ];
        above.stamp("diamond", originX + atX, originY + atY, chip.size, STONE.CHIP, left, 5 * progress);
      }
    });
  }
}
