/*
 * Gathers the moving visuals of skills behind one object: callers add flights, cracks and
 * particles, update advances them, and a drawing callback registered once shows them. Flights and
 * cracks share one particle store, and both are stepped against the enemy list last given to
 * setEnemies. The auras of evolved passives stand apart: they draw through the drawings they were
 * built with and advance only when updatePassiveEvolvedVFX is called, not through update.
 */
import type { BattleScene } from "../../battle/battle-scene";
import type { Enemy } from "../../battle/enemies/enemy";
import { ensureFlame } from "../../effects/flame";
import { FrameSteps } from "../hits/frame-steps";
import { SkillFlights } from "../hits/skill-flights";
import { EvolvedPassiveAuras } from "../passives/evolved-passive-auras";
import { type CrackPlan, GroundCracks } from "./ground-cracks";
import type { SkillDrawings } from "./skill-drawings";
import { SkillParticles, type SkillParticleType } from "./skill-particles";
import { ensureSkillStamps } from "./skill-stamps";

export type { SkillParticleType };

export interface EvolvedPassiveFlags {
  ironShirt: boolean;
  lightnessSkill: boolean;
  spiritGathering: boolean;
  bloodThirst: boolean;
  bloodThirstStacks: number;
  starAbsorption: boolean;
  turtleBreath: boolean;
  turtleBreathLowHp: boolean;
  skillMastery: boolean;
}

/** What skills send over the field: arrows, insects, stones, bells, fissures, and the small stuff they spray. */
export class SkillVisualSystem {
  /**
   * Must stay above flights and cracks: fields are initialised in order, and both take this very
   * object.
   */
  private readonly particles = new SkillParticles();
  private readonly flights = new SkillFlights(this.particles);
  private readonly cracks = new GroundCracks(this.particles);
  private readonly steps = new FrameSteps();
  private readonly auras: EvolvedPassiveAuras;
  /**
   * Empty until setEnemies is called. The list is kept by reference, so a caller that builds a new
   * array has to hand it over again.
   */
  private enemies: readonly Enemy[] = [];

  constructor(scene: BattleScene, drawings: SkillDrawings) {
    ensureSkillStamps(scene);
    ensureFlame(scene);
    this.auras = new EvolvedPassiveAuras(drawings);
    // The callback reads the stores afresh at each drawing, so whatever is added later appears
    // without being registered itself.
    drawings.add(0, 0, Number.POSITIVE_INFINITY, (_, x, y) => {
      this.cracks.draw(drawings.layers, x, y);
      this.flights.draw(drawings.layers, x, y);
      this.particles.draw(drawings.layers, x, y);
    });
  }

  /** The enemies themselves: whatever hits one remembers its id. */
  setEnemies(enemies: readonly Enemy[]): void {
    this.enemies = enemies;
  }

  update(elapsedMs: number): void {
    // The number of steps is taken once for each update, and may be none or several, so movement
    // does not hang on the frame rate. Particles come last, so that those emitted by a flight or a
    // crack in this step already take part in it.
    for (let due = this.steps.take(elapsedMs); due > 0; due--) {
      this.flights.step(this.enemies);
      this.cracks.step(this.enemies);
      this.particles.step();
    }
    // Fading goes by real time, outside the loop, so it also runs on frames in which no step is
    // due.
    this.cracks.fade(elapsedMs);
  }

  emitParticle(x: number, y: number, color: number, type: SkillParticleType = "default"): void {
    this.particles.emit(x, y, color, type);
  }

  createPoisonGu(x: number, y: number, targetX: number, targetY: number, isEvolved: boolean): void {
    this.flights.add({ kind: "beetle", isEvolved, x, y, targetX, targetY, speed: 12, maxLife: 60 });
  }

  /** The evolved ones are always eight. */
  createFlyingStone(x: number, y: number, angle: number, count: number, isEvolved: boolean): void {
    this.flights.addStones(x, y, angle, count, isEvolved);
  }

  createSoulBell(x: number, y: number, targetX: number, targetY: number, isEvolved: boolean): void {
    this.flights.add({ kind: "bell", isEvolved, x, y, targetX, targetY, speed: 8, maxLife: 90 });
  }

  /** It seeks enemies, never the boss, and ends once it has gone through `pierce` of them and struck one more. */
  createLingyunArrow(
    x: number,
    y: number,
    targetX: number,
    targetY: number,
    onHit?: (enemy: Enemy) => void,
    pierce = 0,
    isEvolved = false,
  ): void {
    this.flights.addArrow(x, y, targetX, targetY, onHit, pierce, isEvolved);
  }

  createGroundCrack(plan: CrackPlan): void {
    this.cracks.add(plan);
  }

  /**
   * Needs its own call each frame, with the same elapsed time as update.
   */
  updatePassiveEvolvedVFX(x: number, y: number, elapsedMs: number, flags: EvolvedPassiveFlags): void {
    this.auras.update(x, y, elapsedMs, flags, this.enemies);
  }
  triggerIronShirtHitFlash(): void {
    this.auras.triggerIronShirtHitFlash();
  }
  triggerBloodBurst(x: number, y: number): void {
    this.auras.triggerBloodBurst(x, y);
  }
  triggerBloodHealGlow(): void {
    this.auras.triggerBloodHealGlow();
  }
  triggerTurtleHealParticles(x: number, y: number): void {
    this.auras.triggerTurtleHealParticles(x, y);
  }
  triggerArmorBreakHit(x: number, y: number): void {
    this.auras.triggerArmorBreakHit(x, y);
  }
  triggerArmorCrack(x: number, y: number): void {
    this.auras.triggerArmorCrack(x, y);
  }
  triggerMasterySkillFlash(color?: number): void {
    this.auras.triggerMasterySkillFlash(color);
  }

  destroy(): void {
    this.flights.clear();
    this.cracks.clear();
    this.particles.clear();
  }
}
