/*
 * Keeps a fixed set of motes in world coordinates and draws them relative to the camera.
 * `setConfig` fills the screen at once; after that `update` moves every mote, and one that has
 * died or strayed keeps its place in the array until the pace of renewal allows another to take it
 * over. New motes are made by `create` and then moved by `enter` to the side they come from. Being
 * active is separate from having motes: after `clear`, both `setConfig` and `setActive(true)` are
 * needed to see any again.
 */
import type Phaser from "phaser";
import { LAYER } from "../combat/layers";
import { GameConfig } from "../core/config";
import { AMBIENT_PARTICLE_PRESETS, type AmbientName, type AmbientPreset } from "./ambient-catalogue";
import { anyAngle, around, between, oneOf } from "./flicker";
import { smoothstep } from "./particle-lifecycle";
import { ShapeLayer } from "./shape-layer";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
/** New ones come from beside the screen, and whatever is further out than that is gone. */
const ENTRY = 20;
/**
 * Must stay larger than `ENTRY`, or new motes would count as lost before they reached the screen.
 */
const LOST = 50;

/**
 * Screen y grows downwards, so up is the negative angle.
 */
const DIRECTIONS = { up: -Math.PI / 2, down: Math.PI / 2, left: Math.PI, right: 0 } as const;

interface Place {
  readonly worldX: number;
  readonly worldY: number;
}

interface AmbientParticle {
  x: number;
  y: number;
  /**
   * Pixels for each 1/60 s, unlike `life`, which is in seconds.
   */
  vx: number;
  vy: number;
  size: number;
  alpha: number;
  color: number;
  /** Seconds. */
  life: number;
  maxLife: number;
  phase: number;
  pulseSpeed: number;
}

/** Slow motes all over the screen: sparks of spirit, mist, rain, snow. As they die, others drift in. */
export class AmbientParticleSystem {
  private readonly layer: ShapeLayer;
  private motes: AmbientParticle[] = [];
  private preset!: AmbientPreset;
  /**
   * Motes owed but not yet entered; the fraction carries over from frame to frame.
   */
  private due = 0;
  private isActive = true;
  private cameraX = 0;
  private cameraY = 0;
  private center: Place = { worldX: 0, worldY: 0 };

  constructor(scene: Phaser.Scene, preset: AmbientName | AmbientPreset = "spirit_faint") {
    this.layer = new ShapeLayer(scene, LAYER.FAR_MOTES);
    this.setConfig(preset);
  }

  setConfig(preset: AmbientName | AmbientPreset): void {
    this.preset = typeof preset === "string" ? AMBIENT_PARTICLE_PRESETS[preset] : preset;
    this.layer.setDepth(this.preset.layer === "background" ? LAYER.FAR_MOTES : LAYER.NEAR_MOTES);
    this.due = 0;
    this.motes = Array.from({ length: this.preset.count }, () => {
      const mote = this.create();
      // Lives already partly spent keep the first motes from fading in and dying all together.
      mote.life = between(0, mote.maxLife);
      return mote;
    });
  }

  get particleCount(): number {
    return this.motes.length;
  }

  /** While it isn't active, nothing is seen and nothing moves. */
  setActive(active: boolean): void {
    this.isActive = active;
    if (!active) this.layer.clear();
  }

  /** Removes the motes. It stays inactive, whatever is set after. */
  clear(): void {
    this.motes = [];
    this.setActive(false);
  }

  setCameraOffset(x: number, y: number): void {
    this.cameraX = x;
    this.cameraY = y;
  }

  /** From whom "radial" ones come, wherever that is by then. */
  setCenter(center: Place): void {
    this.center = center;
  }

  update(cameraX: number, cameraY: number, elapsedMs = 16): void {
    // Noted even while inactive, so that a later `setConfig` places its motes around the current
    // view.
    this.setCameraOffset(cameraX, cameraY);
    if (!this.isActive) return;
    this.layer.clear();
    const seconds = elapsedMs / 1000;
    const { count, lifespan } = this.preset;
    // For `spirit_faint`, 30 motes living 300 sixtieths on average make 6 a second, or 0.096 in a
    // frame of 16 ms.
    this.due += (count * 60 * 2 * seconds) / (lifespan[0] + lifespan[1]);
    const steps = 60 * seconds;
    for (let i = 0; i < this.motes.length; i++) {
      const mote = this.motes[i]!;
      mote.x += mote.vx * steps;
      mote.y += mote.vy * steps;
      mote.life -= seconds;
      mote.phase += mote.pulseSpeed * steps;
      // A dead mote with nothing due stays in the array undrawn. A new one is first drawn in the
      // next update.
      if (mote.life > 0 && this.isNear(mote)) this.draw(mote);
      else if (this.due >= 1) {
        this.due -= 1;
        this.motes[i] = this.enter(this.create());
      }
    }
    // Without this cap, a time in which no place came free would be followed by a burst of new
    // motes.
    this.due = Math.min(this.due, 1);
  }

  destroy(): void {
    this.motes = [];
    this.layer.destroy();
  }

  private isNear({ x, y }: AmbientParticle): boolean {
    const atX = x - this.cameraX;
    const atY = y - this.cameraY;
    return atX > -LOST && atX < WIDTH + LOST && atY > -LOST && atY < HEIGHT + LOST;
  }

  /** Anywhere on the screen. */
  private create(): AmbientParticle {
    const { direction, spread, speedRange, sizeRange, alphaRange, colors, lifespan } = this.preset;
    const [atX, atY] = [between(0, WIDTH), between(0, HEIGHT)];
    const heading =
      direction === "radial"
        ? Math.atan2(atY - HEIGHT / 2, atX - WIDTH / 2)
        : direction === "random"
          ? anyAngle()
          : DIRECTIONS[direction];
    const angle = heading + around(spread / 2);
    const speed = between(...speedRange);
    const maxLife = between(...lifespan) / 60;
    return {
      x: this.cameraX + atX,
      y: this.cameraY + atY,
      vx: Math.cos(angle) * speed,
      vy: Math.sin(angle) * speed,
      size: between(...sizeRange),
      alpha: between(...alphaRange),
      color: oneOf(colors),
      life: maxLife,
      maxLife,
      phase: anyAngle(),
      pulseSpeed: between(0.05, 0.1),
    };
  }

  /** Moves a new one to where its kind comes in. */
  private enter(mote: AmbientParticle): AmbientParticle {
    // Only the coordinate across the edge changes; the other stays random and spreads the motes
    // along it. "random" has no case, so those appear anywhere on the screen.
    const { cameraX, cameraY } = this;
    switch (this.preset.direction) {
      case "up":
        mote.y = cameraY + HEIGHT + ENTRY;
        break;
      case "down":
        mote.y = cameraY - ENTRY;
        break;
      case "left":
        mote.x = cameraX + WIDTH + ENTRY;
        break;
      case "right":
        mote.x = cameraX - ENTRY;
        break;
      case "radial": {
        const angle = anyAngle();
        const distance = between(30, 80);
        mote.x = this.center.worldX + Math.cos(angle) * distance;
        mote.y = this.center.worldY + Math.sin(angle) * distance;
        // Keeps the speed on each axis but points it away from the centre: at 120° the cosine is
        // negative and the sine positive, so the mote goes left and down.
        mote.vx = Math.abs(mote.vx) * Math.sign(Math.cos(angle));
        mote.vy = Math.abs(mote.vy) * Math.sign(Math.sin(angle));
      }
    }
    return mote;
  }

  private draw(mote: AmbientParticle): void {
    const { glow, pulse } = this.preset;
    const rest = mote.life / mote.maxLife;
    // Fades in over the first fifth of the life and out over the last: with 0.9 left it is 0.1 /
    // 0.2 = 0.5, with half left it is 1.
    const fade = Math.min(1, (1 - rest) / 0.2, rest / 0.2);
    // Swings between 0.4 and 1, so a pulsing mote never goes out entirely.
    const swell = pulse ? 0.7 + 0.3 * Math.sin(mote.phase) : 1;
    const alpha = smoothstep(mote.alpha * fade * swell);
    const x = mote.x - this.cameraX;
    const y = mote.y - this.cameraY;
    // Stamped first, so that the dot lies over its halo.
    if (glow) this.layer.stamp("glow", x, y, 7 * mote.size, mote.color, 0.8 * alpha);
    this.layer.stamp("dot", x, y, 2 * mote.size, mote.color, alpha);
  }
}
