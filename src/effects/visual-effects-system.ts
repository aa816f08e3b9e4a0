/*
 * Plays the battle's feedback on the main camera: shakes, zooms and bursts of particles, each from
 * a preset's name or a record of its own. A shake also triggers a haptic, and the shake, the zoom
 * and the burst tell the event bus what they do. Only one zoom runs at a time, because a new one
 * first ends the one before and settles its promise. Particles are asked for in screen places and
 * kept in field places, so `update` has to be called with the elapsed time to move them on.
 */
import type { BattleScene } from "../battle/battle-scene";
import { eventBus } from "../core/bus/event-bus";
import { entryOf } from "../core/entry-of";
import { getLogicalZoom, setLogicalZoom, shakeByPixels } from "../core/screen/density";
import { type HapticType, hapticService } from "../platform/haptic-service";
import { BurstParticles } from "./burst-particles";
import {
  SHAKE_PRESETS,
  type ShakeConfig,
  type ShakeName,
  type ShakePreset,
  ZOOM_PRESETS,
  type ZoomConfig,
  type ZoomName,
} from "./camera-catalogue";
import {
  ELEMENT_PARTICLES,
  PARTICLE_PRESETS,
  type ParticleBurstConfig,
  type ParticlePresetName,
} from "./particle-catalogue";

/**
 * Merges these events into the bus's own payload map, so `emit` checks their arguments here. Each
 * tuple lists what a listener receives, and an empty one means nothing.
 */
declare module "../core/bus/event-payloads" {
  interface EventPayloads {
    "vfx:shakeStart": [shake: ShakeConfig];
    "vfx:shakeEnd": [];
    "vfx:zoomStart": [zoom: ZoomConfig];
    "vfx:zoomEnd": [];
    "vfx:particleEmit": [burst: { x: number; y: number; config: ParticleBurstConfig }];
  }
}

/**
 * For records that name no haptic of their own. The bounds belong to the stronger step: 10 is
 * heavy, 5 and 9.9 are medium, 4.9 is light.
 */
function hapticOf({ intensity }: ShakeConfig): HapticType {
  if (intensity >= 10) return "heavy";
  return intensity >= 5 ? "medium" : "light";
}

/** The battle's named shakes, zooms and bursts. Places are the screen's. A name that no table holds shows nothing. */
export class VisualEffectsSystem {
  private readonly camera: Phaser.Cameras.Scene2D.Camera;
  private readonly particles: BurstParticles;
  private isShaking = false;
  /**
   * Set only while a zoom runs, so it also serves as the flag that `getIsZooming` reads.
   */
  private endZoom: (() => void) | undefined;
  private restingZoom = 1;

  constructor(private readonly scene: BattleScene) {
    this.camera = scene.cameras.main;
    this.particles = new BurstParticles(scene);
  }

  /** A name of `SHAKE_PRESETS` or a record. */
  shake(preset: ShakeName | ShakeConfig = "MEDIUM"): void {
    const config: ShakeConfig | ShakePreset | undefined =
      typeof preset === "string" ? SHAKE_PRESETS[preset] : preset;
    // An unknown name still gives a light tick, but no shake and no event.
    if (!config) {
      hapticService.trigger("light");
      return;
    }
    hapticService.trigger("haptic" in config ? config.haptic : hapticOf(config));
    const { intensity, duration, frequency = 1, direction } = config;
    // A record of intensity 8 and frequency 1.5 reaches 12 pixels. Without a frequency the
    // intensity alone counts, and a direction sets the reach of the other axis to 0.
    const reach = intensity * frequency;
    const hasBegun = shakeByPixels(
      this.camera,
      duration,
      direction === "vertical" ? 0 : reach,
      direction === "horizontal" ? 0 : reach,
      () => this.stopShake(),
    );
    // A refused shake announces nothing and leaves `isShaking` as it was.
    if (!hasBegun) return;
    this.isShaking = true;
    eventBus.emit("vfx:shakeStart", config);
  }

  stopShake(): void {
    // Both the natural end and an early stop come through here, and the flag lets `vfx:shakeEnd`
    // out once for them.
    if (!this.isShaking) return;
    this.isShaking = false;
    this.camera.shakeEffect.reset();
    eventBus.emit("vfx:shakeEnd");
  }

  /** A name of `ZOOM_PRESETS` or a record. Resolves when the view has arrived, or when another zoom takes over. */
  zoom(preset: ZoomName | ZoomConfig = "FOCUS_IN"): Promise<void> {
    const config: ZoomConfig | undefined = typeof preset === "string" ? ZOOM_PRESETS[preset] : preset;
    if (!config) return Promise.resolve();
    // Must come before the tween is built: the old tween would otherwise go on writing to the same
    // camera, and `from` starts at the zoom where the old one was left.
    this.stopZoom();
    eventBus.emit("vfx:zoomStart", config);
    const { camera, scene } = this;
    return new Promise((resolve) => {
      const tween = scene.tweens.addCounter({
        from: getLogicalZoom(camera),
        to: config.targetZoom,
        duration: config.duration,
        ease: config.ease ?? "Sine.easeInOut",
        yoyo: config.yoyo ?? false,
        hold: config.hold ?? 0,
        onUpdate: (counter) => setLogicalZoom(camera, counter.getValue() ?? 1),
        onComplete: () => {
          this.endZoom = undefined;
          eventBus.emit("vfx:zoomEnd");
          resolve();
        },
      });
      // Cuts the zoom short. Without this `resolve`, whoever awaits a replaced zoom would wait for
      // ever.
      this.endZoom = () => {
        this.endZoom = undefined;
        tween.remove();
        resolve();
      };
    });
  }

  /** How large the view is when nothing magnifies it. */
  get baseZoom(): number {
    return this.restingZoom;
  }

  setBaseZoom(zoom: number): void {
    // A tween still running would overwrite the new zoom at its next update.
    this.stopZoom();
    this.restingZoom = zoom;
    setLogicalZoom(this.camera, zoom);
  }

  resetZoom(duration = 200): Promise<void> {
    return this.zoom({ targetZoom: this.restingZoom, duration, ease: "Sine.easeOut" });
  }

  getIsZooming(): boolean {
    return this.endZoom !== undefined;
  }

  /** The view stays as it is by now. */
  stopZoom(): void {
    this.endZoom?.();
  }

  /** A name of `PARTICLE_PRESETS` or a record. */
  emitParticles(
    screenX: number,
    screenY: number,
    preset: ParticlePresetName | ParticleBurstConfig = "SPARK",
  ): void {
    const config: ParticleBurstConfig | undefined =
      typeof preset === "string" ? PARTICLE_PRESETS[preset] : preset;
    if (!config) return;
    // The camera's place turns a screen place into one of the field, while the event below keeps
    // the screen's.
    const { cameraX, cameraY } = this.scene;
    this.particles.burst(screenX + cameraX, screenY + cameraY, config);
    eventBus.emit("vfx:particleEmit", { x: screenX, y: screenY, config });
  }

  /** A stream of particles from that place of the field, until the returned function ends it. */
  createEmitter(
    screenX: number,
    screenY: number,
    preset: ParticlePresetName | ParticleBurstConfig = "SPARK",
  ): () => void {
    const config: ParticleBurstConfig = typeof preset === "string" ? PARTICLE_PRESETS[preset] : preset;
    const { cameraX, cameraY } = this.scene;
    return this.particles.stream(screenX + cameraX, screenY + cameraY, config);
  }

  emitAdvancedElementParticles(element: string, screenX: number, screenY: number, quantity = 10): void {
    const preset = PARTICLE_PRESETS[entryOf(ELEMENT_PARTICLES, element) ?? "SPARK"];
    // The spread makes a new record, so the shared preset keeps its own quantity.
    this.emitParticles(screenX, screenY, { ...preset, quantity });
  }

  hitEffect(screenX: number, screenY: number): void {
    this.shake("HIT");
    this.emitParticles(screenX, screenY, "BLOOD");
  }

  /**
   * The promise follows the zoom alone; the shake and the burst run on by themselves.
   */
  deathEffect(screenX: number, screenY: number): Promise<void> {
    this.shake("MEDIUM");
    this.emitParticles(screenX, screenY, "DEATH");
    return this.zoom("IMPACT");
  }

  ultimateSkillEffect(screenX: number, screenY: number): Promise<void> {
    this.shake("HEAVY");
    this.emitParticles(screenX, screenY, "MAGIC");
    return this.zoom("SKILL_ULTIMATE");
  }

  bossAppearEffect(): void {
    this.shake("BOSS_APPEAR");
  }

  update(elapsedMs: number): void {
    this.particles.update(elapsedMs, this.scene.cameraX, this.scene.cameraY);
  }

  destroy(): void {
    this.stopShake();
    this.stopZoom();
    this.particles.destroy();
  }
}
