import type { BattleScene } from "../battle/battle-scene";
import { LAYER } from "../combat/layers";
import { eventBus } from "../core/bus/event-bus";
import { translate } from "../core/locale";
import { performanceManager } from "../core/performance/performance-manager";
import { QUALITY_TIERS, type QualityTier } from "../core/performance/quality-tiers";
import { shakeCamera } from "../core/screen/density";
import { gameState } from "../core/state/game-state";
import { lastWishSystem } from "../immortals/last-wish-system";
import { hapticService } from "../platform/haptic-service";
import { AdvancedParticleSystem } from "./advanced-particle-system";
import { ComboCounter } from "./combo-counter";
import {
  DAMAGE_NUMBER_STYLES,
  type DamageNumberStyle,
  type DamageNumberType,
} from "./damage-number-catalogue";
import { type DamageNumber, DamageNumbers } from "./damage-numbers";
import { addEdgeFrame } from "./edge-frame";
import { around } from "./flicker";
import { GlyphFont } from "./glyph-font";
import {
  HIT_EFFECT_CONFIGS,
  type HitEffect,
  type HitEffectType,
  WUXING_COLORS,
} from "./hit-effect-catalogue";
import { throwSparks, throwWuxingSparks } from "./hit-sparks";
import { HitStrokes } from "./hit-strokes";
import { ImpactWaves } from "./impact-waves";
import { PlayerFxPolicy } from "./player-fx-policy";
import { ShapeLayer } from "./shape-layer";
import type { VisualEffectsSystem } from "./visual-effects-system";

/** Particles that can fly at once, for each that a single hit may throw. */
const HITS_IN_FLIGHT = 5;
const HIT_STOP = "hitStop";
/** Not every critical hit of a storm of them may throw the whole view about. */
const CRITICAL_PAUSE_MS = 1500;
/** Every hit on a weakened boss is critical: the edge flashes, and the phone buzzes, three times a second at most. */
const FLASH_PAUSE_MS = 350;

/** Gains aren't blows: they don't count for the combo. */
const GAINS: readonly DamageNumberType[] = ["heal", "exp", "spirit"];

/** What every hit gives at once: a number, sparks, a ring, and for the great ones a jolt. Places are the world's. */
export class HitFeedbackSystem {
  private readonly numbers = new DamageNumbers();
  private readonly sparks: AdvancedParticleSystem;
  private readonly waves = new ImpactWaves();
  private readonly strokes = new HitStrokes();
  private readonly combo: ComboCounter;
  private readonly font: GlyphFont;
  private readonly hitLayer: ShapeLayer;
  private readonly numberLayer: ShapeLayer;
  private readonly criticalFrame: ShapeLayer;
  private visualEffects: VisualEffectsSystem | undefined;
  private cameraX = 0;
  private cameraY = 0;
  private hitStopUntil = 0;
  private calmUntil = 0;
  private flashedUntil = 0;

  constructor(private readonly scene: BattleScene) {
    const { hitParticleMaxPerHit } = performanceManager.getQualitySettings();
    this.font = new GlyphFont(scene);
    this.hitLayer = PlayerFxPolicy.register(new ShapeLayer(scene, LAYER.HIT_RINGS));
    this.sparks = new AdvancedParticleSystem(scene, HITS_IN_FLIGHT * hitParticleMaxPerHit, LAYER.HIT_SPARKS);
    PlayerFxPolicy.register(this.sparks.layer);
    this.numberLayer = new ShapeLayer(scene, LAYER.HIT_NUMBERS);
    this.combo = new ComboCounter(scene, this.font, () => scene.clock.playTime);
    this.criticalFrame = addEdgeFrame(scene, 0xff0000, 0.3, 30).setVisible(false);
    eventBus.on("performance:qualityChanged", this.onQualityChange);
  }

  private readonly onQualityChange = (tier: QualityTier): void =>
    this.sparks.setCapacity(HITS_IN_FLIGHT * QUALITY_TIERS[tier].hitParticleMaxPerHit);

  /** Every blow counts for the combo; a critical one jolts the view. */
  addDamageNumber(x: number, y: number, value: number, type: DamageNumberType = "normal"): void {
    this.numbers.add(x, y, value, type in DAMAGE_NUMBER_STYLES ? type : "normal");
    if (!GAINS.includes(type)) this.addComboHit();
    if (type === "crit") this.showCritical();
  }

  private showCritical(): void {
    const { scene } = this;
    const { playTime } = scene.clock;
    this.triggerHitStop(0.9, 50);
    if (playTime >= this.flashedUntil) {
      this.flashedUntil = playTime + FLASH_PAUSE_MS;
      this.flashEdge();
      hapticService.trigger("medium");
    }
    if (playTime < this.calmUntil) return;
    this.calmUntil = playTime + CRITICAL_PAUSE_MS;
    shakeCamera(scene.cameras.main, 100, 0.005);
    this.visualEffects?.shake("HIT");
    void this.visualEffects?.zoom("IMPACT");
  }

  private flashEdge(): void {
    const { scene, criticalFrame } = this;
    scene.tweens.killTweensOf(criticalFrame);
    scene.tweens.add({
      targets: criticalFrame.setVisible(true).setAlpha(0.5),
      alpha: 0,
      duration: 150,
      ease: "Quad.easeOut",
      onComplete: () => criticalFrame.setVisible(false),
    });
  }

  /** Sparks, a ring and what else belongs to the element; one that isn't known looks like a plain hit. */
  createHitEffect(x: number, y: number, type: HitEffectType | (string & {}) = "default"): void {
    if (!PlayerFxPolicy.shouldRender()) return;
    const known = (type in HIT_EFFECT_CONFIGS ? type : "default") as HitEffectType;
    const effect: HitEffect = HIT_EFFECT_CONFIGS[known];
    const { hitParticleMaxPerHit, enableLightningEffect } = performanceManager.getQualitySettings();
    throwSparks(this.sparks, x, y, known, hitParticleMaxPerHit);
    this.addImpactWave(x, y, effect.ringColor, effect.ringRadius);
    if (effect.extra === "wuxing") this.createWuxingBurst(x, y);
    if (!enableLightningEffect) return;
    if (effect.extra === "bolts")
      for (let k = 0; k < 3; k++) this.strokes.addBolt(x, y, x + around(40), y + around(40));
    if (effect.extra === "slashes") for (let k = 0; k < 4; k++) this.strokes.addSlash(x, y);
  }

  addImpactWave(x: number, y: number, color = 0xffffff, maxRadius = 60): void {
    this.waves.add(x, y, color, maxRadius);
  }

  /** Five small bursts, one element after the other, around the place. */
  createWuxingBurst(x: number, y: number): void {
    WUXING_COLORS.forEach((color, k) => {
      const angle = (k / 5) * 2 * Math.PI - Math.PI / 2;
      const [atX, atY] = [x + 30 * Math.cos(angle), y + 30 * Math.sin(angle)];
      this.scene.time.delayedCall(30 * k, () => {
        this.addImpactWave(atX, atY, color, 25);
        throwWuxingSparks(this.sparks, atX, atY, color);
      });
    });
  }

  /** For an instant the field's timers nearly stop. One at a time. */
  triggerHitStop(scale = 0.85, durationMs = 30): void {
    const { clock } = this.scene;
    if (clock.playTime < this.hitStopUntil) return;
    this.hitStopUntil = clock.playTime + durationMs;
    clock.slow(HIT_STOP, scale, durationMs);
  }

  addComboHit(): void {
    const count = this.combo.hit();
    const immortal = gameState.battleState?.currentImmortal;
    if (immortal) lastWishSystem.recordHitStreak(immortal, count);
  }

  getComboCount(): number {
    return this.combo.count;
  }

  /** In percent. */
  getComboDamageBonus(): number {
    return Math.min(50, 5 * Math.floor(this.combo.count / 10));
  }

  resetCombo(): void {
    this.combo.reset();
  }

  /** With it the numbers that hang in the air. */
  setComboVisible(visible: boolean): void {
    this.combo.setVisible(visible);
    this.numberLayer.setVisible(visible);
  }

  setVisualEffects(effects: VisualEffectsSystem): void {
    this.visualEffects = effects;
  }

  setCameraOffset(x: number, y: number): void {
    this.cameraX = x;
    this.cameraY = y;
  }

  /** `elapsedMs` is the battle's own time. */
  update(elapsedMs: number): void {
    const { cameraX, cameraY, hitLayer } = this;
    this.combo.update(elapsedMs);
    this.numbers.update(elapsedMs);
    this.numberLayer.clear();
    for (const number of this.numbers.alive) this.drawNumber(number);
    this.sparks.update(elapsedMs, cameraX, cameraY);
    hitLayer.clear();
    this.waves.update(elapsedMs, hitLayer, cameraX, cameraY);
    this.strokes.update(elapsedMs, hitLayer, cameraX, cameraY);
  }

  private drawNumber(number: DamageNumber): void {
    const style: DamageNumberStyle = DAMAGE_NUMBER_STYLES[number.type];
    number.text ??= this.font.spell(
      style.prefix ? translate(style.prefix) : "",
      `${style.sign ?? ""}${Math.floor(number.value)}`,
      style.suffix ? translate(style.suffix) : (style.unit ?? ""),
    );
    const { font, numberLayer, cameraX, cameraY } = this;
    const [x, y] = [number.x - cameraX, number.y - cameraY];
    const size = Math.floor(16 * style.scale);
    font.write(numberLayer, number.text, x, y, size, style.color, DamageNumbers.alphaOf(number));
  }

  destroy(): void {
    eventBus.off("performance:qualityChanged", this.onQualityChange);
    this.scene.clock.release(HIT_STOP);
    this.scene.tweens.killTweensOf(this.criticalFrame);
    this.waves.clear();
    this.strokes.clear();
    this.combo.destroy();
    this.sparks.destroy();
    for (const layer of [this.hitLayer, this.numberLayer, this.criticalFrame]) layer.destroy();
  }
}
