import type { BattleScene } from "../battle/battle-scene";
import { eventBus } from "../core/bus/event-bus";
import { performanceManager } from "../core/performance/performance-manager";
import { AdvancedParticleSystem, type ParticleOptions } from "./advanced-particle-system";
import { AMBIENT_PRESETS, type AmbientName } from "./ambient-catalogue";
import { AmbientParticleSystem } from "./ambient-particle-system";
import { CameraEffects } from "./camera-effects";
import { ShapeDrawer } from "./shape-drawer";
import { SkillEffectSequencer } from "./skill-effect-sequencer";
import { TRAIL_PRESETS, type TrailName } from "./trail-catalogue";
import { TrailSystem } from "./trail-system";
import { VignetteEffect } from "./vignette-effect";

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

/** Bursts are thrown in pixels a second, their particles fly by sixtieths. */
const FRAME = 1 / 60;

/** The finer effects of a battle under short names: trails, sequences, motes, moods of the view. */
export class AdvancedEffects {
  private readonly trails: TrailSystem;
  private readonly camera: CameraEffects;
  private readonly sequencer: SkillEffectSequencer;
  private readonly ambient: AmbientParticleSystem;
  private readonly vignette: VignetteEffect;
  private readonly shapes: ShapeDrawer;
  private readonly particles: AdvancedParticleSystem;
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
      ...AMBIENT_PRESETS.spirit_faint,
      count: ambientParticleCount,
    });
    this.vignette = new VignetteEffect(scene);
    this.shapes = new ShapeDrawer(scene);
    this.particles = new AdvancedParticleSystem(scene, advancedParticleMax);
    this.shapes.generateAllShapes(16);
    this.applyQualitySettings();
    eventBus.on("performance:qualityChanged", this.applyQualitySettings, this);
  }

  applyQualitySettings(): void {
    const { enableVignette, enableCameraEffects } = performanceManager.getQualitySettings();
    this.vignette.setEnabled(enableVignette);
    this.camera.setEnabled(enableCameraEffects);
  }

  /** While off, nothing new begins and what is there stands still. */
  setEnabled(enabled: boolean): void {
    this.isEnabled = enabled;
  }

  setCameraOffset(x: number, y: number): void {
    this.cameraX = x;
    this.cameraY = y;
  }

  // ---- Trails

  createProjectileTrail(id: string, preset: TrailName | (string & {})): void {
    if (this.isEnabled)
      this.trails.createTrail(id, preset in TRAIL_PRESETS ? (preset as TrailName) : "spirit");
  }
  updateProjectileTrail(id: string, x: number, y: number): void {
    if (this.isEnabled) this.trails.updateTrail(id, x, y);
  }
  removeProjectileTrail(id: string): void {
    this.trails.removeTrail(id);
  }

  // ---- Sequences, at places of the screen

  async playSkillSequence(name: string, x: number, y: number): Promise<void> {
    if (this.isEnabled) await this.sequencer.play(name, x, y);
  }
  playTripleSlash(x: number, y: number): Promise<void> {
    return this.playSkillSequence("triple_slash", x, y);
  }
  playUltimate(x: number, y: number): Promise<void> {
    return this.playSkillSequence("ultimate", x, y);
  }
  playFireBurst(x: number, y: number): Promise<void> {
    return this.playSkillSequence("fire_burst", x, y);
  }

  // ---- Motes and moods

  setAmbient(name: AmbientName | (string & {})): void {
    if (!this.isEnabled || !(name in AMBIENT_PRESETS)) return;
    this.ambient.setConfig(name as AmbientName);
    this.ambient.setActive(true);
  }
  setBossAmbient(): void {
    this.setAmbient("boss_pressure");
    void this.vignette.fadeIn(500, 0.4, 0xff2222);
  }
  setSpiritFaintAmbient(): void {
    this.setAmbient("spirit_faint");
  }
  clearAmbient(): void {
    this.ambient.clear();
    void this.vignette.fadeOut(300);
  }

  // ---- The view

  criticalHitEffect(): void {
    if (this.isEnabled) this.camera.criticalHitEffect();
  }
  hitEffect(intensity = 1): void {
    if (this.isEnabled) this.camera.hitEffect(intensity);
  }
  timeFreeze(duration = 100): void {
    if (this.isEnabled) void this.camera.timeFreeze(duration);
  }
  slowMotion(scale = 0.3, duration = 1000): void {
    if (this.isEnabled) void this.camera.slowMotion(scale, duration);
  }
  flash(color = 0xffffff, duration = 100): void {
    if (this.isEnabled) this.camera.flash(color, duration);
  }
  applyHurtFilter(duration = 200): void {
    if (this.isEnabled) void this.camera.setColorFilter("hurt", duration);
  }
  applyPoisonFilter(): void {
    if (this.isEnabled) void this.camera.setColorFilter("poison", 300);
  }
  clearFilter(): void {
    void this.camera.setColorFilter("normal", 300);
  }
  async bossEntrance(): Promise<void> {
    if (!this.isEnabled) return;
    await this.camera.bossEntrance();
    this.setBossAmbient();
  }
  async ultimateEffect(): Promise<void> {
    if (this.isEnabled) await this.camera.ultimateEffect();
  }

  // ---- Bursts, at places of the world

  emitElementBurst(
    element: string,
    x: number,
    y: number,
    count = 10,
    options: { minSpeed?: number; maxSpeed?: number; color?: number; size?: number } = {},
  ): void {
    const { minSpeed = 50, maxSpeed = 150, color = ELEMENT_COLORS[element] ?? 0xffffff, size = 8 } = options;
    this.sphereBurst(x, y, count, minSpeed, maxSpeed, { colors: [color], size });
  }
  sphereBurst(
    x: number,
    y: number,
    count = 20,
    minSpeed = 50,
    maxSpeed = 200,
    options?: ParticleOptions,
  ): void {
    if (this.isEnabled) this.particles.sphereBurst(x, y, count, minSpeed * FRAME, maxSpeed * FRAME, options);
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
      this.particles.coneBurst(x, y, count, angle, spread, minSpeed * FRAME, maxSpeed * FRAME, options);
  }

  /** `elapsedMs` is the battle's own time. */
  update(elapsedMs: number): void {
    if (!this.isEnabled) return;
    const { cameraX, cameraY } = this;
    this.ambient.update(cameraX, cameraY, elapsedMs);
    this.particles.update(elapsedMs, cameraX, cameraY);
    this.trails.update(elapsedMs, cameraX, cameraY);
    this.sequencer.update(elapsedMs);
  }

  getTrailSystem(): TrailSystem {
    return this.trails;
  }
  getSkillSequencer(): SkillEffectSequencer {
    return this.sequencer;
  }
  getAmbientSystem(): AmbientParticleSystem {
    return this.ambient;
  }
  getCameraEffects(): CameraEffects {
    return this.camera;
  }
  getShapeDrawer(): ShapeDrawer {
    return this.shapes;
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
