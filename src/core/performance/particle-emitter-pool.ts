import type Phaser from "phaser";

type Emitter = Phaser.GameObjects.Particles.ParticleEmitter;
type EmitterConfig = Phaser.Types.GameObjects.Particles.ParticleEmitterConfig;

/** What an emitter would otherwise keep from its last burst. */
const NEUTRAL: EmitterConfig = {
  blendMode: "NORMAL",
  gravityX: 0,
  gravityY: 0,
  radial: true,
  maxParticles: 0,
  timeScale: 1,
};

function longestLife({ lifespan }: EmitterConfig): number {
  const limit =
    typeof lifespan === "object" && lifespan !== null && "max" in lifespan ? lifespan.max : lifespan;
  return typeof limit === "number" && limit > 0 ? limit : 1000;
}

/**
 * Emitters of one texture for short bursts. When all are busy there is no burst: nobody misses one more. A battle draws
 * its sparks on a `ShapeLayer` instead, hundreds in one call.
 */
export class ParticleEmitterPool {
  private readonly idle: Emitter[] = [];
  /** The emitters handed out, with the timers that will take them back. */
  private readonly active = new Map<Emitter, Phaser.Time.TimerEvent | undefined>();

  constructor(
    private readonly scene: Phaser.Scene,
    private readonly textureKey: string,
    initialSize = 5,
    private readonly maxSize = 20,
  ) {
    for (let i = 0; i < initialSize; i++) this.idle.push(this.rest(this.create()));
  }

  burst(x: number, y: number, config: EmitterConfig, autoRelease = true): Emitter | null {
    const emitter = this.acquire();
    if (!emitter) return null;
    emitter.setPosition(x, y).setConfig({ ...NEUTRAL, ...config });
    emitter.explode(typeof config.quantity === "number" ? config.quantity : 10);
    if (autoRelease) {
      const timer = this.scene.time.delayedCall(longestLife(config) + 100, () => this.release(emitter));
      this.active.set(emitter, timer);
    }
    return emitter;
  }

  acquire(): Emitter | null {
    const emitter = this.idle.pop() ?? (this.active.size < this.maxSize ? this.create() : undefined);
    if (!emitter) return null;
    emitter.setActive(true).setVisible(true);
    this.active.set(emitter, undefined);
    return emitter;
  }

  /** Does nothing with an emitter that isn't handed out. */
  release(emitter: Emitter): void {
    if (!this.active.has(emitter)) return;
    this.active.get(emitter)?.remove();
    this.active.delete(emitter);
    // An emitter that ended with its scene has none.
    if (!emitter.scene) return;
    if (this.idle.length < this.maxSize) this.idle.push(this.rest(emitter));
    else emitter.destroy();
  }

  releaseAll(): void {
    for (const emitter of [...this.active.keys()]) this.release(emitter);
  }

  destroy(): void {
    this.releaseAll();
    for (const emitter of this.idle.splice(0)) emitter.destroy();
  }

  get activeCount(): number {
    return this.active.size;
  }

  get availableCount(): number {
    return this.idle.length;
  }

  private create(): Emitter {
    return this.scene.add.particles(0, 0, this.textureKey, { emitting: false });
  }

  /** Idle emitters are neither updated nor drawn. */
  private rest(emitter: Emitter): Emitter {
    emitter.killAll();
    return emitter.setActive(false).setVisible(false);
  }
}
