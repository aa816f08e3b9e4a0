import type { BattleScene } from "../battle/battle-scene";
import { eventBus } from "../core/bus/event-bus";
import { GameConfig } from "../core/config";
import { performanceManager } from "../core/performance/performance-manager";
import { AdvancedParticleSystem } from "./advanced-particle-system";
import { AMBIENT_PRESETS, type AmbientName } from "./ambient-catalogue";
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

const BEHIND_HERO = 99;
/** How fast an element's shapes fly apart, in pixels for each 1/60 s, and their size. */
const BURST = { MIN: 50 / 60, MAX: 150 / 60, SIZE: 8 };

/** The finer effects of a battle under short names: trails, sequences, motes, moods of the view. All are rare. */
export class AdvancedEffects {
  private readonly trails: TrailSystem;
  private readonly camera: CameraEffects;
  private readonly sequencer: SkillEffectSequencer;
  private readonly ambient: AmbientParticleSystem;
  private readonly vignette: VignetteEffect;
  private readonly shapes: ShapeDrawer;
  private readonly particles: AdvancedParticleSystem;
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
    this.particles = new AdvancedParticleSystem(scene, advancedParticleMax, BEHIND_HERO);
    this.shapes.generateAllShapes();
    this.applyQualitySettings();
    eventBus.on("performance:qualityChanged", this.applyQualitySettings, this);
  }

  private applyQualitySettings(): void {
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
    this.trails.createTrail(id, preset);
  }
  updateProjectileTrail(id: string, x: number, y: number): void {
    this.trails.updateTrail(id, x, y);
  }
  removeProjectileTrail(id: string): void {
    this.trails.removeTrail(id);
  }

  /** Around the hero, if no other place of the screen is told. */
  playSkillSequence(name: SequenceName, x = WIDTH / 2, y = HEIGHT / 2): Promise<void> {
    return this.sequencer.play(name, x, y);
  }

  // ---- Motes and moods

  setAmbient(name: AmbientName): void {
    this.ambient.setConfig(name);
  }
  /** Red closes in from the edges for a moment, and red motes stream from the boss for as long as it lives. */
  setBossAmbient(boss: { readonly worldX: number; readonly worldY: number }): void {
    this.ambient.setCenter(boss);
    this.setAmbient("boss_pressure");
    void this.vignette.fadeIn(500, 0.4, 0xff2222).then(() => this.vignette.fadeOut(2000));
  }
  /** The field is calm again. */
  setSpiritFaintAmbient(): void {
    this.setAmbient("spirit_faint");
  }

  // ---- The view

  /** `intensity` up to 1, for the heaviest blows. */
  hitEffect(intensity: number): void {
    this.camera.hitEffect(intensity);
  }
  /** Somebody gets up again. */
  reviveEffect(): void {
    void this.playSkillSequence("heal");
    void this.camera.reviveEffect();
  }

  /** Shapes of an element fly apart from a place of the world. */
  emitElementBurst(element: string, x: number, y: number, count = 10): void {
    const look = {
      colors: [ELEMENT_COLORS[element] ?? 0xffffff],
      size: BURST.SIZE,
      frame: this.shapes.getElementShape(element),
    };
    this.particles.sphereBurst(x, y, count, BURST.MIN, BURST.MAX, look);
  }

  /** `elapsedMs` is the battle's own time. */
  update(elapsedMs: number): void {
    const { cameraX, cameraY } = this;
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
