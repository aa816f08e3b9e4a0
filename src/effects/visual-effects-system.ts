import type { BattleScene } from "../battle/battle-scene";
import { eventBus } from "../core/bus/event-bus";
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
import { PARTICLE_PRESETS, type ParticleBurstConfig, type ParticlePresetName } from "./particle-catalogue";

export { PARTICLE_PRESETS };

declare module "../core/bus/event-payloads" {
  interface EventPayloads {
    "vfx:shakeStart": [shake: ShakeConfig];
    "vfx:shakeEnd": [];
    "vfx:zoomStart": [zoom: ZoomConfig];
    "vfx:zoomEnd": [];
    "vfx:particleEmit": [burst: { x: number; y: number; config: ParticleBurstConfig }];
  }
}

function hapticOf({ intensity }: ShakeConfig): HapticType {
  if (intensity >= 10) return "heavy";
  return intensity >= 5 ? "medium" : "light";
}

/** The battle's named shakes, zooms and bursts. Places are the screen's. A name that no table holds shows nothing. */
export class VisualEffectsSystem {
  private readonly camera: Phaser.Cameras.Scene2D.Camera;
  private readonly particles: BurstParticles;
  private isShaking = false;
  private endZoom: (() => void) | undefined;

  constructor(private readonly scene: BattleScene) {
    this.camera = scene.cameras.main;
    this.particles = new BurstParticles(scene);
  }

  /** A name of `SHAKE_PRESETS` or a record. */
  shake(preset: ShakeName | ShakeConfig = "MEDIUM"): void {
    const config: ShakeConfig | ShakePreset | undefined =
      typeof preset === "string" ? SHAKE_PRESETS[preset] : preset;
    if (!config) {
      hapticService.trigger("light");
      return;
    }
    hapticService.trigger("haptic" in config ? config.haptic : hapticOf(config));
    const { intensity, duration, frequency = 1, direction } = config;
    const reach = intensity * frequency;
    const hasBegun = shakeByPixels(
      this.camera,
      duration,
      direction === "vertical" ? 0 : reach,
      direction === "horizontal" ? 0 : reach,
      () => this.stopShake(),
    );
    if (!hasBegun) return;
    this.isShaking = true;
    eventBus.emit("vfx:shakeStart", config);
  }

  stopShake(): void {
    if (!this.isShaking) return;
    this.isShaking = false;
    this.camera.shakeEffect.reset();
    eventBus.emit("vfx:shakeEnd");
  }

  /** A name of `ZOOM_PRESETS` or a record. Resolves when the view has arrived, or when another zoom takes over. */
  zoom(preset: ZoomName | ZoomConfig = "FOCUS_IN"): Promise<void> {
    const config: ZoomConfig | undefined = typeof preset === "string" ? ZOOM_PRESETS[preset] : preset;
    if (!config) return Promise.resolve();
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
      this.endZoom = () => {
        this.endZoom = undefined;
        tween.remove();
        resolve();
      };
    });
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
    const { cameraX, cameraY } = this.scene;
    this.particles.burst(screenX + cameraX, screenY + cameraY, config);
    eventBus.emit("vfx:particleEmit", { x: screenX, y: screenY, config });
  }

  hitEffect(screenX: number, screenY: number): void {
    this.shake("HIT");
    this.emitParticles(screenX, screenY, "BLOOD");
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
