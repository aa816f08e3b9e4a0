import { type BattleTarget, validDamage } from "../../combat/target";
import { eventBus } from "../../core/bus/event-bus";
import { GameEvents } from "../../core/bus/game-events";
import { getDataText } from "../../core/locale";
import { GameLogger } from "../../core/logger";
import { performanceManager } from "../../core/performance/performance-manager";
import { shakeCamera } from "../../core/screen/density";
import type { HitFeedbackSystem } from "../../effects/hit-feedback-system";
import type { BattleScene } from "../battle-scene";
import type { EnemyType } from "./enemy-catalogue";
import { type EnemyProjectile, EnemyShots } from "./enemy-shots";
import { type DamageStatus, EnemyStatuses } from "./enemy-statuses";
import { EnemyView } from "./enemy-view";

const log = GameLogger.create("Enemy");

export type { EnemyProjectile, EnemyType };

/** What an enemy is built or reset from. */
export interface EnemyConfig {
  id: string;
  templateId?: string;
  type: EnemyType;
  x: number;
  y: number;
  hp: number;
  damage: number;
  speed: number;
  exp: number;
  size?: number | undefined;
  color?: number;
  behaviorType?: "melee" | "ranged" | undefined;
  attackRange?: number | undefined;
  projectileSpeed?: number | undefined;
  attackInterval?: number | undefined;
  isGoldenBeast?: boolean;
  beastVisual?: string;
}

/** Between two contact attacks. */
const ATTACK_COOLDOWN_MS = 1000;
const SIZES: Readonly<Record<EnemyType, number>> = { normal: 12, elite: 18, boss: 35 };
const COLORS: Readonly<Record<EnemyType, number>> = { normal: 0x448844, elite: 0x886600, boss: 0x880000 };

/**
 * One hostile creature. It keeps its own place in the world and is drawn where the spawner puts it. Enemies are
 * pooled: after a death the same object returns under a new id.
 */
export class Enemy implements BattleTarget {
  onDeathComplete: ((enemy: Enemy) => void) | undefined;

  private readonly view: EnemyView;
  private readonly shots: EnemyShots;
  private readonly statuses: EnemyStatuses;
  private feedback: HitFeedbackSystem | undefined;
  private x = 0;
  private y = 0;
  private currentHp = 1;
  private fullHp = 1;
  private alive = false;
  private attackCooldown = 0;
  private shotTimer = 0;

  constructor(
    private readonly scene: BattleScene,
    private config: EnemyConfig,
  ) {
    this.view = new EnemyView(scene);
    this.shots = new EnemyShots(scene);
    this.statuses = new EnemyStatuses((status, damage) => this.takeTick(status, damage));
    this.reset(config);
  }

  get id(): string {
    return this.config.id;
  }
  get templateId(): string | undefined {
    return this.config.templateId;
  }
  get worldX(): number {
    return this.x;
  }
  get worldY(): number {
    return this.y;
  }
  get hp(): number {
    return this.currentHp;
  }
  get maxHp(): number {
    return this.fullHp;
  }
  get damage(): number {
    return this.config.damage;
  }
  get type(): EnemyType {
    return this.config.type;
  }
  get isAlive(): boolean {
    return this.alive;
  }
  get size(): number {
    return this.config.size ?? SIZES[this.config.type];
  }
  get color(): number {
    return this.config.color ?? COLORS[this.config.type];
  }

  /** A fresh start from a new record: nothing of the life before is left. */
  reset(config: EnemyConfig): void {
    this.config = config;
    this.x = config.x;
    this.y = config.y;
    this.currentHp = this.fullHp = Math.max(1, config.hp);
    this.alive = true;
    this.attackCooldown = 0;
    this.shotTimer = 0;
    this.shots.clear();
    this.statuses.clear();
    this.rebuildVisuals();
  }

  /** Out of play, without a death. */
  deactivate(): void {
    this.alive = false;
    this.shots.clear();
    this.statuses.clear();
    this.view.hide();
  }

  destroy(): void {
    this.alive = false;
    this.shots.clear();
    this.view.destroy();
  }

  rebuildVisuals(): void {
    const { type, templateId, id, isGoldenBeast = false, beastVisual } = this.config;
    const picture = templateId ?? id;
    this.view.show({
      type,
      size: this.size,
      color: this.color,
      picture,
      isGoldenBeast,
      beastVisual: beastVisual === "golden" ? undefined : beastVisual,
      label: type === "normal" ? "" : getDataText("enemies", picture, "name"),
      hasAura: type !== "normal" || isGoldenBeast || performanceManager.getQualitySettings().enableEnemyAura,
    });
  }

  /** A whole step: statuses, movement, shots. */
  update(elapsedMs: number, targetX: number, targetY: number): void {
    if (!this.alive) return;
    this.attackCooldown -= elapsedMs;
    const { statuses } = this;
    statuses.update(elapsedMs);
    this.view.update(elapsedMs, statuses);
    if (!this.alive || statuses.stunned || statuses.frozen) return;
    if (statuses.blinded) {
      const step = (this.getEffectiveSpeed() / 2) * (elapsedMs / 1000);
      this.x += Math.cos(statuses.wanderAngle) * step;
      this.y += Math.sin(statuses.wanderAngle) * step;
      return;
    }
    const x = statuses.taunted ? statuses.tauntPoint.x : targetX;
    const y = statuses.taunted ? statuses.tauntPoint.y : targetY;
    if (this.config.behaviorType === "ranged") this.keepRange(elapsedMs, x, y);
    else this.walk(elapsedMs, x, y, 1);
  }

  /** The step of an enemy far off the screen: it only comes nearer. Its statuses wait until it is back. */
  updateMinimal(elapsedMs: number, targetX: number, targetY: number): void {
    const { statuses } = this;
    if (!this.alive || statuses.stunned || statuses.frozen || statuses.blinded) return;
    const x = statuses.taunted ? statuses.tauntPoint.x : targetX;
    const y = statuses.taunted ? statuses.tauntPoint.y : targetY;
    if (Math.hypot(x - this.x, y - this.y) > 1) this.walk(elapsedMs, x, y, 1);
  }

  private walk(elapsedMs: number, targetX: number, targetY: number, direction: 1 | -1): void {
    const dx = targetX - this.x;
    const dy = targetY - this.y;
    const distance = Math.hypot(dx, dy);
    if (distance === 0) return;
    const step = (direction * this.getEffectiveSpeed() * elapsedMs) / 1000 / distance;
    this.x += dx * step;
    this.y += dy * step;
  }

  private keepRange(elapsedMs: number, targetX: number, targetY: number): void {
    const { attackRange = 150, projectileSpeed = 200, attackInterval = 2000 } = this.config;
    const distance = Math.hypot(targetX - this.x, targetY - this.y);
    if (distance < 0.8 * attackRange) this.walk(elapsedMs, targetX, targetY, -1);
    else if (distance > 1.5 * attackRange) this.walk(elapsedMs, targetX, targetY, 1);
    this.shotTimer += elapsedMs;
    if (this.shotTimer < attackInterval) return;
    this.shotTimer = 0;
    this.shots.fire({ x: this.x, y: this.y }, { x: targetX, y: targetY }, projectileSpeed, this.damage);
  }

  updateProjectiles(elapsedMs: number, cameraX: number, cameraY: number): void {
    this.shots.update(elapsedMs, cameraX, cameraY);
  }

  setScreenPosition(cameraX: number, cameraY: number): void {
    this.view.place(this.x - cameraX, this.y - cameraY);
  }

  setCulled(culled: boolean): void {
    this.view.setVisible(!culled);
  }

  setWorldPosition(x: number, y: number): void {
    this.x = x;
    this.y = y;
  }

  canAttack(): boolean {
    return this.alive && this.attackCooldown <= 0;
  }

  performAttack(): void {
    this.attackCooldown = ATTACK_COOLDOWN_MS;
  }

  takeDamage(
    amount: number,
    sourceX?: number,
    sourceY?: number,
    knockback = 25,
    effect?: string,
    isCritical = false,
  ): boolean {
    if (!this.alive) return false;
    const damage = validDamage(amount);
    this.loseHp(damage);
    this.view.flash();
    if (sourceX !== undefined && sourceY !== undefined && knockback > 0)
      this.applyKnockback(sourceX, sourceY, knockback);
    const { feedback, x, y } = this;
    feedback?.addDamageNumber(x, y - 20, damage, isCritical ? "crit" : "normal");
    if (effect) feedback?.createHitEffect(x, y, effect);
    else feedback?.addImpactWave(x, y, this.color, 35);
    if (isCritical) shakeCamera(this.scene.cameras.main, 80, 0.004);
    if (this.currentHp > 0) return false;
    this.die();
    return true;
  }

  private loseHp(amount: number): void {
    this.currentHp = Math.max(0, this.currentHp - amount);
    this.view.showHp(this.currentHp / this.fullHp);
  }

  private takeTick(status: DamageStatus, damage: number): void {
    if (!this.alive) return;
    this.loseHp(damage);
    this.feedback?.addDamageNumber(this.x, this.y - 20, damage, status === "burn" ? "fire" : "poison");
    if (this.currentHp <= 0) this.die();
  }

  applyKnockback(sourceX: number, sourceY: number, distance: number): void {
    const dx = this.x - sourceX;
    const dy = this.y - sourceY;
    const length = Math.hypot(dx, dy);
    if (length === 0) return;
    const [pushX, pushY] = [(dx / length) * distance, (dy / length) * distance];
    this.x += pushX;
    this.y += pushY;
    this.view.slide(pushX, pushY);
  }

  die(): void {
    if (!this.alive) return;
    this.alive = false;
    this.shots.clear();
    this.view.fadeOut(() => (this.onDeathComplete ? this.onDeathComplete(this) : this.destroy()));
    const { id, templateId, type, exp } = this.config;
    eventBus.emit(GameEvents.ENEMY_DEATH, {
      id,
      templateId,
      type,
      exp,
      x: this.x,
      y: this.y,
      maxHp: this.fullHp,
      isElite: type === "elite",
      isBoss: type === "boss",
      isPoisoned: this.statuses.poisoned,
      color: this.color,
    });
    if (type === "elite") eventBus.emit(GameEvents.ELITE_KILL);
  }

  /** What shows its hits, whoever strikes. */
  setHitFeedbackSystem(feedback: HitFeedbackSystem): void {
    this.feedback = feedback;
  }

  applyPoison(damagePerTick: number, durationMs: number): void {
    this.statuses.applyDot("poison", damagePerTick, durationMs);
  }
  clearPoison(): void {
    this.statuses.clearDot("poison");
  }
  applyBurn(damagePerTick: number, durationMs: number): void {
    this.statuses.applyDot("burn", damagePerTick, durationMs);
  }
  clearBurn(): void {
    this.statuses.clearDot("burn");
  }
  applyStun(durationMs: number): void {
    this.statuses.stun(durationMs);
    log.debug(`${this.id} 暈眩 ${durationMs}ms`);
  }
  clearStun(): void {
    this.statuses.stun(0);
  }
  applySlow(fraction: number, durationMs: number): void {
    this.statuses.slow(fraction, durationMs);
  }
  applyBlind(durationMs: number): void {
    this.statuses.blind(durationMs);
  }
  applyFreeze(durationMs: number): void {
    this.statuses.freeze(durationMs);
  }
  /** Has the enemy head for a point instead of the player. */
  setOverrideTarget(x: number, y: number, durationMs: number): void {
    this.statuses.taunt(x, y, durationMs);
  }

  getEffectiveSpeed(): number {
    return this.config.speed * this.statuses.speedFactor;
  }
  get poisoned(): boolean {
    return this.statuses.poisoned;
  }
  get burning(): boolean {
    return this.statuses.burning;
  }
  get stunned(): boolean {
    return this.statuses.stunned;
  }
  get slowed(): boolean {
    return this.statuses.slowed;
  }
  get blinded(): boolean {
    return this.statuses.blinded;
  }
  get frozen(): boolean {
    return this.statuses.frozen;
  }
  get hasTauntTarget(): boolean {
    return this.statuses.taunted;
  }

  getProjectiles(): readonly EnemyProjectile[] {
    return this.shots.flying;
  }
  removeProjectile(index: number): void {
    this.shots.remove(index);
  }
  clearProjectiles(): void {
    this.shots.clear();
  }
}
