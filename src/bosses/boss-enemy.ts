import { hurt } from "../combat/health";
import { isOnScreen } from "../combat/hero-arrow";
import { type BattleTarget, validDamage } from "../combat/target";
import { audioSystem } from "../core/audio/audio-system";
import { eventBus } from "../core/bus/event-bus";
import { GameEvents } from "../core/bus/game-events";
import { translate } from "../core/locale";
import { GameLogger } from "../core/logger";
import { performanceManager } from "../core/performance/performance-manager";
import type { QualityTier } from "../core/performance/quality-tiers";
import type { HitFeedbackSystem } from "../effects/hit-feedback-system";
import { BasicAttacks } from "./basic/basic-attacks";
import { BossShell, phaseAt } from "./boss-rules";
import type { BossArena, BossConfig, BossId, BossPhase } from "./boss-types";
import { BossView } from "./boss-view";
import { BossVoice } from "./boss-voice";
import { BossEffects } from "./field/boss-effects";
import { BossField } from "./field/boss-field";
import { changePhase, takeTrueForm } from "./phase-change";
import { castSwordStorm } from "./skills/fog/sword-storm";
import type { FoxClone } from "./skills/fox-clone";
import { SkillScheduler } from "./skills/skill-scheduler";
import type { SkillWarningState } from "./skills/skill-warning";
import { Vulnerability } from "./vulnerability";

const log = GameLogger.create("BossEnemy");
/** Nearer to the player the boss stands and fights. */
const CHASE_DISTANCE = 150;
const ROUND_START_SPEED = 0.4;
const NEAR_DEATH = 0.05;
const MORE_THAN_ANY_HP = 999_999;
const SHELL_BREAK_MS = 5000;
const HEALING = 0x44ff44;
/** He doesn't feel what strikes his shell. */
const STONE = 0xb8a488;
const HEALED_MS = 400;
/** It calls out from above its own name. */
const CALL_HEIGHT = 12;
const KNOCK_PAUSE_MS = 160;

/** Where a duel stands. */
export type DuelRoundState = "idle" | "round_start" | "round_active" | "round_evaluate";

const isBetweenRounds = (round: DuelRoundState): boolean =>
  round === "round_start" || round === "round_evaluate";

/**
 * What the boss is at. Fires hang in the air while a skill is announced or the boss changes its form, and clones
 * only move while it is free.
 */
type BossStance = "free" | "warning" | "transforming" | "waiting";

/**
 * The boss of a battle: where it stands, what it has left, what it does next. What it throws lives in `field`, what
 * is seen of itself in `view`, and each family of skills has a class of its own.
 */
export class BossEnemy implements BattleTarget {
  readonly field: BossField;
  readonly effects: BossEffects;
  readonly view: BossView;
  readonly quality: QualityTier = performanceManager.getQuality();
  /** Doubles that hurt by touch. They can't be killed; they go with the next ones, or with the boss. */
  clones: readonly FoxClone[] = [];

  private readonly voice = new BossVoice(this);
  private readonly skills: SkillScheduler;
  private readonly basicAttacks = new BasicAttacks(this);
  private readonly vulnerability = new Vulnerability(this);
  private readonly timers = new Set<Phaser.Time.TimerEvent>();
  private shell: BossShell | undefined;
  private epilogue: string | undefined;
  private feedback: HitFeedbackSystem | undefined;
  private x: number;
  private y: number;
  private left: number;
  private living = true;
  private currentPhase: BossPhase = 1;
  private currentStance: BossStance = "free";
  private round: DuelRoundState = "idle";
  private roundNumber = 0;
  private weaknessMultiplier = 1;
  private isNearDeath = false;
  private hasTrueForm = false;
  private quietUntil = 0;

  constructor(
    readonly scene: BossArena,
    readonly config: BossConfig,
    worldX: number,
    worldY: number,
  ) {
    this.x = worldX;
    this.y = worldY;
    this.left = config.hp;
    this.field = new BossField(scene);
    this.effects = new BossEffects(this.field, this.quality);
    this.view = new BossView(scene, config, this.quality);
    this.skills = new SkillScheduler(this);
    this.voice.announce();
  }

  get id(): BossId {
    return this.config.id;
  }
  get worldX(): number {
    return this.x;
  }
  get worldY(): number {
    return this.y;
  }
  get hp(): number {
    return this.left;
  }
  get maxHp(): number {
    return this.config.hp;
  }
  get damage(): number {
    return this.config.damage;
  }
  get size(): number {
    return this.config.size;
  }
  get isAlive(): boolean {
    return this.living;
  }
  get phase(): BossPhase {
    return this.currentPhase;
  }
  get stance(): BossStance {
    return this.currentStance;
  }
  /** The skill that is on its way, and how far its warning is. */
  get announced(): SkillWarningState | undefined {
    return this.skills.announced;
  }
  get isVulnerable(): boolean {
    return this.vulnerability.isOpen;
  }
  /** What is left of the time in which it is open to blows, from 1 to 0. */
  get openRatio(): number {
    return this.vulnerability.ratio;
  }
  /** What is left of the shell, from 1 to 0. */
  get shellRatio(): number {
    return this.shell?.ratio ?? 0;
  }
  get shellHp(): number {
    return this.shell?.left ?? 0;
  }
  get shellMaxHp(): number {
    return this.shell?.maxHp ?? 0;
  }

  /** One frame of the fight. */
  update(elapsedMs: number, playerX: number, playerY: number, _cameraX: number, _cameraY: number): void {
    if (!this.living) return;
    this.currentStance = this.judgeStance();
    this.view.update(elapsedMs, playerX - this.x, playerY - this.y);
    this.field.update(elapsedMs);
    if (!this.living || this.currentStance === "transforming") return;
    if (this.currentStance === "waiting") {
      if (this.round === "round_start") this.chase(elapsedMs, playerX, playerY, ROUND_START_SPEED);
      return;
    }
    this.vulnerability.update(elapsedMs);
    this.skills.coolDown(elapsedMs);
    if (this.currentStance === "warning") {
      this.skills.updateWarning(elapsedMs, playerX, playerY);
      return;
    }
    this.chase(elapsedMs, playerX, playerY);
    if (this.isVulnerable) return;
    this.basicAttacks.update(elapsedMs, playerX, playerY);
    this.skills.tryUseSkill(playerX, playerY);
  }

  private judgeStance(): BossStance {
    if (this.currentStance === "transforming") return "transforming";
    if (isBetweenRounds(this.round)) return "waiting";
    return this.skills.isWarning ? "warning" : "free";
  }

  private chase(elapsedMs: number, playerX: number, playerY: number, factor = 1): void {
    const dx = playerX - this.x;
    const dy = playerY - this.y;
    const distance = Math.hypot(dx, dy);
    if (distance <= CHASE_DISTANCE) return;
    const step = (this.config.speed * factor * this.vulnerability.speedFactor * elapsedMs) / 1000;
    this.moveTo(this.x + (dx / distance) * step, this.y + (dy / distance) * step);
  }

  moveTo(worldX: number, worldY: number): void {
    this.x = worldX;
    this.y = worldY;
  }

  /** Puts the boss and all that it has sent out where the view sees them. */
  setScreenPosition(cameraX: number, cameraY: number): void {
    this.view.place(this.x - cameraX, this.y - cameraY);
    this.field.draw(cameraX, cameraY);
  }

  /** Nothing pushes a boss, so where the hit comes from doesn't matter. */
  takeDamage(
    amount: number,
    _sourceX?: number,
    _sourceY?: number,
    _knockback?: number,
    effect?: string,
    isCritical = false,
  ): boolean {
    if (!this.living) return false;
    let damage = validDamage(amount);
    if (this.weaknessMultiplier !== 1) damage = Math.floor(damage * this.weaknessMultiplier);
    damage = this.vulnerability.raise(damage);
    if (this.shell?.isUp) {
      this.feedback?.addDamageNumber(this.x, this.y - 30, damage, "shell");
      this.effects.chip(this.x, this.y, this.view.radius);
      this.knock();
      this.damageShell(damage);
      return false;
    }
    this.left = Math.max(0, this.left - damage);
    this.showHit(damage, effect, isCritical);
    this.checkPhase();
    if (!this.isNearDeath && this.left <= this.maxHp * NEAR_DEATH) {
      this.isNearDeath = true;
      eventBus.emit(GameEvents.BOSS_NEAR_DEATH, { bossId: this.id });
    }
    if (this.left > 0) return false;
    this.die();
    return true;
  }

  /** Stone on stone, also in a storm of hits. */
  private knock(): void {
    const { playTime } = this.scene.clock;
    if (playTime < this.quietUntil) return;
    this.quietUntil = playTime + KNOCK_PAUSE_MS;
    audioSystem.playSFXIfExists("sfx_stone_hit");
  }

  private showHit(damage: number, effect: string | undefined, isCritical: boolean): void {
    const { x, y, scene, feedback, view, config } = this;
    view.showHp(this.left / this.maxHp);
    view.flash();
    this.effects.splash(x, y, config.color);
    feedback?.addDamageNumber(x, y - 30, damage, isCritical || this.isVulnerable ? "crit" : "normal");
    if (effect) feedback?.createHitEffect(x, y, effect);
    else feedback?.addImpactWave(x, y, config.color, 50);
    if (isCritical) scene.shakeView(150, 0.008);
    else scene.shakeView(100, 0.005);
  }

  private checkPhase(): void {
    const before = this.currentPhase;
    this.currentPhase = phaseAt(this.left / this.maxHp, before, this.config.phaseThresholds);
    if (this.currentPhase !== before) changePhase(this, this.voice, before, this.currentPhase);
  }

  /** Grows and hits harder from then on. Once in a fight, even if a heal brings the boss back over the threshold. */
  transformToTrueForm(): void {
    if (this.hasTrueForm || !this.living) return;
    this.hasTrueForm = true;
    this.currentStance = "transforming";
    takeTrueForm(this, () => {
      this.currentStance = "free";
      this.config.damage = Math.floor(1.5 * this.config.damage);
    });
  }

  /** Lets go of its life, whatever still covers it. The epilogue follows its last words. */
  ascend(epilogue: string): void {
    this.shell = undefined;
    this.epilogue = epilogue;
    this.takeDamage(MORE_THAN_ANY_HP);
  }

  private die(): void {
    this.living = false;
    this.skills.cancel();
    this.field.clear();
    this.view.vanish();
    this.voice.fallSilent();
    log.info("Boss 死亡:", this.id);
    const { id, x, y } = this;
    const { name, exp } = this.config;
    eventBus.emit(GameEvents.BOSS_DEATH_START, {
      bossId: id,
      bossName: name,
      bossX: x,
      bossY: y,
      nearDeathDialogue: this.voice.linesFor("nearDeath"),
      epilogue: this.epilogue,
      lootCount: 5,
    });
    eventBus.emit(GameEvents.ENEMY_DEATH, { id, type: "boss", exp, x, y, isElite: false, isBoss: true });
    eventBus.emit(GameEvents.BOSS_DEATH, { bossId: id, bossName: name });
  }

  dealDamageToPlayer(amount: number, source: string): void {
    if (this.living) hurt(amount, "bossSkill", { source });
  }

  /** Strikes a place. True when the player stood nearer to it than that. */
  strike(x: number, y: number, radius: number, amount: number, source: string): boolean {
    const { player } = this.scene;
    if ((player.worldX - x) ** 2 + (player.worldY - y) ** 2 >= radius ** 2) return false;
    this.dealDamageToPlayer(amount, source);
    return true;
  }

  /** Open to blows, slow and tame for a while. */
  enterVulnerableState(durationMs = 3000): void {
    if (!this.living) return;
    const { vulnerability } = this;
    vulnerability.open(durationMs);
    this.showSkillEffect(translate("boss.skill.weak"), () => this.living && vulnerability.isOpen);
  }

  enableShellMechanic(hp = 2000, regenerationHp = 1000): void {
    this.shell = new BossShell(hp, regenerationHp);
    this.view.showShell(1);
  }

  damageShell(amount: number): void {
    const { shell } = this;
    if (!shell?.isUp || !this.living) return;
    const isBroken = shell.hit(amount);
    this.view.showShell(shell.ratio);
    this.view.flash(STONE);
    if (!isBroken) return;
    eventBus.emit(GameEvents.BOSS_SHELL_BROKEN, { bossId: this.id });
    this.enterVulnerableState(SHELL_BREAK_MS);
    this.field.after(SHELL_BREAK_MS, () => {
      shell.regenerate();
      this.view.showShell(shell.ratio);
    });
  }

  /** Calls add up: each takes its share of what the last one left. */
  applyAtkMultiplierDelta(fraction: number): void {
    this.config.damage = Math.max(1, Math.floor(this.config.damage * (1 + fraction)));
  }

  /** A share of all HP comes back. The phase follows with the next hit. */
  healBoss(fraction: number): void {
    if (!this.living) return;
    const amount = Math.floor(this.maxHp * fraction);
    this.left = Math.min(this.maxHp, this.left + amount);
    this.view.showHp(this.left / this.maxHp);
    this.view.jolt(HEALING);
    this.field.show(HEALED_MS, ({ light }, x, y, progress) =>
      light.stamp("glow", x + this.x, y + this.y, 3 * this.view.radius, HEALING, 0.8 * (1 - progress)),
    );
    this.showSkillEffect(translate("boss.healed", { amount }));
  }

  setHitFeedbackSystem(feedback: HitFeedbackSystem): void {
    this.feedback = feedback;
  }
  setCurrentImmortal(immortalId: string): void {
    this.voice.answer(immortalId);
  }
  /** Between two rounds nothing is announced: whatever was on its way comes later. */
  setRoundState(state: DuelRoundState, round?: number): void {
    this.round = state;
    if (round !== undefined) this.roundNumber = round;
    if (isBetweenRounds(state)) this.skills.cancel();
  }
  /** Of its duel, from 1 on. */
  get currentRound(): number {
    return this.roundNumber;
  }
  executeDuelUltimate(): void {
    this.showSkillEffect(translate("boss.skill.ultimate"));
    castSwordStorm(this);
  }
  setWeaknessDamageMult(multiplier: number): void {
    this.weaknessMultiplier = multiplier;
  }

  /** The clones that can touch the player, with their world positions. */
  getClones(): readonly { worldX: number; worldY: number }[] {
    return this.living ? this.clones : [];
  }

  /** Words that rise from the boss. */
  showSkillEffect(text: string, isTrue = () => this.living): void {
    const { x, y, scene, view } = this;
    if (!isOnScreen(x - scene.player.worldX, y - scene.player.worldY)) return;
    const at = { worldX: x, worldY: y - view.radius - CALL_HEIGHT };
    scene.words.announce("bossCall", { title: text, at, isTrue });
  }

  flashGoldEyes(durationMs = 1500): void {
    this.view.flashGoldEyes(durationMs);
  }

  /** By the scene's clock, also after the boss's death: for what is told. What strikes waits in `field`. */
  addTimer(delayMs: number, callback: () => void): Phaser.Time.TimerEvent {
    const timer = this.scene.time.delayedCall(delayMs, () => {
      this.timers.delete(timer);
      callback();
    });
    this.timers.add(timer);
    return timer;
  }

  destroy(): void {
    this.living = false;
    for (const timer of this.timers) timer.remove();
    this.timers.clear();
    this.voice.fallSilent();
    this.skills.destroy();
    this.field.destroy();
    this.view.destroy();
  }
}
