import type { BattleScene } from "../battle/battle-scene";
import { LAYER } from "../combat/layers";
import { eventBus } from "../core/bus/event-bus";
import { GameConfig } from "../core/config";
import { performanceManager } from "../core/performance/performance-manager";
import { AdvancedParticleSystem, type ParticleOptions } from "./advanced-particle-system";
import { AMBIENT_PARTICLE_PRESETS, type AmbientName } from "./ambient-catalogue";
import { AmbientParticleSystem } from "./ambient-particle-system";
import { CameraEffects } from "./camera-effects";
import type { SequenceName } from "./sequence-catalogue";
import { ShapeDrawer } from "./shape-drawer";
import { SkillEffectSequencer } from "./skill-effect-sequencer";
import type { TrailName } from "./trail-catalogue";
import { TrailSystem } from "./trail-system";
import { VignetteEffect } from "./vignette-effect";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;

const ELEMENT_COLORS: Readonly<Record<string, number>> = {
  sword: 0xccccff,
  fire: 0xff6600,
  ice: 0x88ddff,
  lightning: 0xffff00,
  poison: 0x88ff44,
  spirit: 0x4488ff,
  dark: 0x8844aa,
  wind: 0xaaffaa,
  physical: 0xffffff,
};

/** Callers tell speeds in pixels a second, the particles fly by the frame. */
const FRAMES = 60;

interface Whereabouts {
  readonly worldX: number;
  readonly worldY: number;
}

interface ElementBurst {
  readonly minSpeed?: number;
  readonly maxSpeed?: number;
  readonly color?: number;
  readonly size?: number;
}

/**
 * The finer effects of a battle under short names: trails, sequences, motes, moods of the view. All are rare. Each part
 * can do more than has a name here.
 */
export class AdvancedEffects {
  readonly trails: TrailSystem;
  readonly camera: CameraEffects;
  readonly sequencer: SkillEffectSequencer;
  readonly ambient: AmbientParticleSystem;
  readonly vignette: VignetteEffect;
  readonly shapes: ShapeDrawer;
  readonly particles: AdvancedParticleSystem;
  private isEnabled = true;
  private cameraX = 0;
  private cameraY = 0;

  constructor(scene: BattleScene) {
    const { ambientParticleCount, advancedParticleMax } = performanceManager.getQualitySettings();
    this.trails = new TrailSystem(scene);
    this.camera = new CameraEffects(scene);
    this.sequencer = new SkillEffectSequencer(scene, this.camera);
    this.setCameraOffset(scene.cameraX, scene.cameraY);
    this.ambient = new AmbientParticleSystem(scene, {
      ...AMBIENT_PARTICLE_PRESETS.spirit_faint,
      count: ambientParticleCount,
    });
    this.vignette = new VignetteEffect(scene);
    this.shapes = new ShapeDrawer(scene);
    this.particles = new AdvancedParticleSystem(scene, advancedParticleMax, LAYER.BEHIND_HERO);
    this.shapes.generateAllShapes();
    this.applyQualitySettings();
    eventBus.on("performance:qualityChanged", this.applyQualitySettings, this);
  }

  /** While off, nothing new is shown, and what is there stands still. Whatever ends something still works. */
  setEnabled(enabled: boolean): void {
    this.isEnabled = enabled;
  }

  applyQualitySettings(): void {
    const { enableVignette, enableCameraEffects } = performanceManager.getQualitySettings();
    this.vignette.setEnabled(enableVignette);
    this.camera.setEnabled(enableCameraEffects);
  }

  setCameraOffset(x: number, y: number): void {
    this.cameraX = x;
    this.cameraY = y;
  }

  // ---- Trails

  createProjectileTrail(id: string, preset: TrailName): void {
    if (this.isEnabled) this.trails.createTrail(id, preset);
  }
  updateProjectileTrail(id: string, x: number, y: number): void {
    if (this.isEnabled) this.trails.updateTrail(id, x, y);
  }
  removeProjectileTrail(id: string): void {
    this.trails.removeTrail(id);
  }

  /** Around the hero, if no other place of the screen is told. */
  async playSkillSequence(name: SequenceName, x = WIDTH / 2, y = HEIGHT / 2): Promise<void> {
    if (this.isEnabled) await this.sequencer.play(name, x, y);
  }

  // ---- Motes and moods

  setAmbient(name: AmbientName): void {
    if (!this.isEnabled) return;
    this.ambient.setConfig(name);
    this.ambient.setActive(true);
  }
  /** Red closes in from the edges for a moment, and red motes stream from the boss for as long as it lives. */
  setBossAmbient(boss: Whereabouts): void {
    this.ambient.setCenter(boss);
    this.setAmbient("boss_pressure");
    void this.vignette.fadeIn(500, 0.4, 0xff2222).then(() => this.vignette.fadeOut(2000));
  }
  /** No motes and no colour, until another mood is set. */
  clearAmbient(): void {
    this.ambient.clear();
    void this.vignette.fadeOut(300);
  }
  /** The field is calm again. */
  setSpiritFaintAmbient(): void {
    this.setAmbient("spirit_faint");
  }

  // ---- The view

  /** `intensity` up to 1, for the heaviest blows. */
  hitEffect(intensity: number): void {
    if (this.isEnabled) this.camera.hitEffect(intensity);
  }
  criticalHitEffect(): void {
    if (this.isEnabled) this.camera.criticalHitEffect();
  }
  async timeFreeze(duration = 100): Promise<void> {
    if (this.isEnabled) await this.camera.timeFreeze(duration);
  }
  async slowMotion(scale = 0.3, duration = 1000): Promise<void> {
    if (this.isEnabled) await this.camera.slowMotion(scale, duration);
  }
  flash(color = 0xffffff, duration = 100): void {
    if (this.isEnabled) this.camera.flash(color, duration);
  }
  async applyHurtFilter(duration = 200): Promise<void> {
    if (this.isEnabled) await this.camera.setColorFilter("hurt", duration);
  }
  async applyPoisonFilter(): Promise<void> {
    if (this.isEnabled) await this.camera.setColorFilter("poison");
  }
  clearFilter(): Promise<void> {
    return this.camera.resetColorFilter();
  }
  /** The view darkens and time gets slow; then the boss's mood lies over the field. */
  async bossEntrance(boss: Whereabouts): Promise<void> {
    if (!this.isEnabled) return;
    await this.camera.bossEntrance();
    this.setBossAmbient(boss);
  }
  async ultimateEffect(): Promise<void> {
    if (this.isEnabled) await this.camera.ultimateEffect();
  }
  /** Somebody gets up again. */
  reviveEffect(): void {
    void this.playSkillSequence("heal");
    void this.camera.reviveEffect();
  }

  // ---- Particles, from a place of the world, with speeds in pixels a second

  /** Shapes of an element fly apart. */
  emitElementBurst(element: string, x: number, y: number, count = 10, burst: ElementBurst = {}): void {
    const { minSpeed = 50, maxSpeed = 150, color = ELEMENT_COLORS[element] ?? 0xffffff, size = 8 } = burst;
    const frame = this.shapes.getElementShape(element);
    this.sphereBurst(x, y, count, minSpeed, maxSpeed, { colors: [color], size, frame });
  }
  sphereBurst(
    x: number,
    y: number,
    count = 20,
    minSpeed = 50,
    maxSpeed = 200,
    options?: ParticleOptions,
  ): void {
    if (this.isEnabled)
      this.particles.sphereBurst(x, y, count, minSpeed / FRAMES, maxSpeed / FRAMES, options);
  }
  coneBurst(
    x: number,
    y: number,
    count: number,
    angle: number,
    spread = Math.PI / 4,
    minSpeed = 100,
    maxSpeed = 200,
    options?: ParticleOptions,
  ): void {
    if (this.isEnabled)
      this.particles.coneBurst(x, y, count, angle, spread, minSpeed / FRAMES, maxSpeed / FRAMES, options);
  }

  /** `elapsedMs` is the battle's own time. */
  update(elapsedMs: number): void {
    if (!this.isEnabled) return;
    const { cameraX, cameraY } = this;
    this.camera.update();
    this.ambient.update(cameraX, cameraY, elapsedMs);
    this.particles.update(elapsedMs, cameraX, cameraY);
    this.trails.update(elapsedMs, cameraX, cameraY);
    this.sequencer.update(elapsedMs);
  }

  destroy(): void {
    eventBus.off("performance:qualityChanged", this.applyQualitySettings, this);
    for (const part of [
      this.sequencer,
      this.camera,
      this.vignette,
      this.trails,
      this.ambient,
      this.particles,
    ])
      part.destroy();
  }
}
