/*
 * Moves and draws what skills throw over the field, split between flights, ground cracks and
 * particles. The create methods only add to these collections; update then advances them in steps
 * against the latest enemies, and a callback registered with the shared drawings paints them. The
 * owner must therefore set the enemies before update and keep updating the drawings as well.
 */
import type { BattleScene } from "../battle/battle-scene";
import type { Enemy } from "../battle/enemies/enemy";
import { FrameSteps } from "./frame-steps";
import { type CrackPlan, GroundCracks } from "./ground-cracks";
import type { SkillDrawings } from "./skill-drawings";
import { SkillFlights } from "./skill-flights";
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
  armorBreak: boolean;
  skillMastery: boolean;
}

/** What skills send over the field: arrows, insects, stones, bells, fissures, and the small stuff they spray. */
export class SkillVisualSystem {
  private readonly particles = new SkillParticles();
  /**
   * Flights and cracks spray into the same particle collection, which is why it is declared first:
   * fields are initialised from top to bottom.
   */
  private readonly flights = new SkillFlights(this.particles);
  private readonly cracks = new GroundCracks(this.particles);
  private readonly steps = new FrameSteps();
  private enemies: readonly Enemy[] = [];

  constructor(
    protected readonly scene: BattleScene,
    drawings: SkillDrawings,
  ) {
    // Comes before the drawing callback is registered.
    ensureSkillStamps(scene);
    // An infinite duration keeps this entry for as long as the drawings live. Cracks are drawn
    // first, then flights, then particles.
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
    // The number of steps depends on the time passed: a long frame may owe several and a short one
    // none, in which case nothing moves.
    for (let due = this.steps.take(elapsedMs); due > 0; due--) {
      this.flights.step(this.enemies);
      this.cracks.step(this.enemies);
      // Last in the step, after flights and cracks have had the chance to add particles.
      this.particles.step();
    }
    // Fading goes by milliseconds and runs once a frame, even when no step was due.
    this.cracks.fade(elapsedMs);
  }

  emitParticle(x: number, y: number, color: number, type: SkillParticleType = "default"): void {
    this.particles.emit(x, y, color, type);
  }

  createPoisonGu(x: number, y: number, targetX: number, targetY: number, isEvolved: boolean): void {
    this.flights.add({ kind: "beetle", isEvolved, x, y, targetX, targetY, speed: 12, maxLife: 60 });
  }

  createFlyingStone(x: number, y: number, angle: number, count: number, isEvolved: boolean): void {
    this.flights.addStones(x, y, angle, count, isEvolved);
  }

  /**
   * Slower than the beetle but longer-lived: 8 times 90 and 12 times 60 both make 720.
   */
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

  updatePassiveEvolvedVFX(_x: number, _y: number, _elapsedMs: number, _flags: EvolvedPassiveFlags): void {}
  triggerIronShirtHitFlash(): void {}
  triggerBloodBurst(_x: number, _y: number): void {}
  triggerBloodHealGlow(_screenX: number, _screenY: number): void {}
  triggerTurtleHealParticles(_x: number, _y: number): void {}
  triggerArmorBreakHit(_x: number, _y: number): void {}
  triggerArmorCrack(_x: number, _y: number): void {}
  triggerMasterySkillFlash(_color?: number): void {}

  /**
   * Empties the collections but leaves the drawing callback registered; it goes when the owner
   * destroys the drawings.
   */
  destroy(): void {
    this.flights.clear();
    this.cracks.clear();
    this.particles.clear();
  }
}
