/*
 * Owns the skills of one battle and passes the work on to specialised parts, which all share this
 * object as their common state. Each frame, update stores the enemies, boss and camera, then,
 * unless frozen, cools and casts the skills, and finally moves the pictures on. Learning runs
 * beside that: a new skill enters its map, its passive effect and evolution are handled, and
 * combinations are checked. Death, damage and summoning reach the parts through the event bus, so
 * destroy must be called when the battle ends to unhook the listeners and stop pending timers.
 */
import type { BattleScene } from "../battle/battle-scene";
import type { Enemy } from "../battle/enemies/enemy";
import type { Player } from "../battle/player/player";
import type { BossEnemy } from "../bosses/boss-enemy";
import type { EnemyDeathPayload, PlayerDamagePayload } from "../combat/battle-events";
import type { BonusStat, EquipmentBonusTotals, WornStat } from "../combat/stats";
import { eventBus } from "../core/bus/event-bus";
import { GameEvents } from "../core/bus/game-events";
import { GameLogger } from "../core/logger";
import { gameManager } from "../core/state/game-manager";
import { gameState } from "../core/state/game-state";
import { HitFeedbackSystem } from "../effects/hit-feedback-system";
import type { VisualEffectsSystem } from "../effects/visual-effects-system";
import { SkillImmortalCaster } from "./casters/immortals/immortal-skill-caster";
import { PublicSkillCaster } from "./casters/public/public-skill-caster";
import { IMMORTAL_SKILLS } from "./catalogue/immortal-skills";
import { PUBLIC_SKILLS } from "./catalogue/public-skills";
import { getSkillConfig, isImmortalSkillId, isPublicSkillId } from "./catalogue/skill-lookup";
import { SkillSelectionManager } from "./choice/level-up-offers";
import { type ForeseenHit, foreseeHit } from "./hits/foresee-hit";
import { SkillDamageEngine } from "./hits/skill-damage-engine";
import { type FieldDrawings, SkillDrawings } from "./looks/skill-drawings";
import { SkillPopups } from "./looks/skill-popups";
import { SkillVisualSystem } from "./looks/skill-visual-system";
import { SkillBonusManager } from "./passives/bonus-stats";
import { ComboEffect } from "./passives/combo-effect";
import { EvolvedPassives } from "./passives/evolved-passives";
import { PassiveAuras } from "./passives/passive-auras";
import { ReactiveEffects } from "./passives/reactive-effects";
import { joinDefence } from "./passives/skill-defence";
import { SkillSystemCore } from "./skill-system-core";
import type {
  ActiveCombo,
  ImmortalSkillId,
  OwnedSkill,
  PublicSkillId,
  SkillConfig,
  SkillId,
  SkillInstance,
} from "./skill-types";

const log = GameLogger.create("SkillSystem");

/**
 * Merges two events into the bus's payload types, so that emit calls with these names are checked
 * by the compiler. Only public skills can be announced as acquired, but both kinds as upgraded.
 */
declare module "../core/bus/event-payloads" {
  interface EventPayloads {
    "skill:acquired": [skill: { skillId: PublicSkillId }];
    "skill:upgraded": [skill: { skillId: SkillId }];
  }
}

/**
 * Time between two pictures of the endless_life combination.
 */
const LIFE_PULSE_MS = 3000;

/** Everything about skills in one battle: what is owned, and who does the work. */
export class SkillSystem extends SkillSystemCore {
  private readonly bonus: SkillBonusManager;
  private readonly damage: SkillDamageEngine;
  private readonly selection: SkillSelectionManager;
  private readonly publicCaster: PublicSkillCaster;
  private readonly immortalCaster: SkillImmortalCaster;
  private readonly reactions: ReactiveEffects;
  private readonly auras: PassiveAuras;
  private readonly evolvedPassives: EvolvedPassives;
  /**
   * Counts down to the next pulse. It starts at 0, so the first one shows on the first unfrozen
   * frame with the combination.
   */
  private lifePulseMs = 0;

  /**
   * The order matters, because parts are handed to one another as they are built: drawings before
   * skillVisuals, bonus before damage, and both of these before the casters. Each part also
   * receives this object while it is still incomplete.
   */
  constructor(scene: BattleScene, player: Player) {
    super(scene, player);
    this.drawings = new SkillDrawings(scene);
    this.popups = new SkillPopups(this);
    this.skillVisuals = new SkillVisualSystem(scene, this.drawings);
    this.hitFeedback = new HitFeedbackSystem(scene);
    this.bonus = new SkillBonusManager(this);
    this.damage = new SkillDamageEngine(this, this.bonus);
    this.selection = new SkillSelectionManager(this, this.bonus);
    this.publicCaster = new PublicSkillCaster(this, this.damage, this.bonus);
    this.immortalCaster = new SkillImmortalCaster(this, this.damage, this.bonus);
    // Bound, because the method is passed on as a bare function and would otherwise lose its
    // caster. The immortal caster and the combinations thus share one explosion.
    const explode = this.publicCaster.createAoeExplosion.bind(this.publicCaster);
    this.immortalCaster.setAoeExplosionCallback(explode);
    this.comboEffects = new ComboEffect(this, explode);
    this.reactions = new ReactiveEffects(this, this.damage, this.bonus);
    this.auras = new PassiveAuras(this, this.bonus);
    this.evolvedPassives = new EvolvedPassives(this);
    this.bonus.initBonusStats();
    joinDefence(this, this.damage, this.bonus, this.publicCaster);

    // The handlers are arrow functions kept in fields, so destroy can pass the very same
    // references to off. An inline function here could not be removed again.
    eventBus.on(GameEvents.ENEMY_DEATH, this.onEnemyDeath);
    eventBus.on(GameEvents.PLAYER_DAMAGE, this.onPlayerDamage);
    eventBus.on(GameEvents.IMMORTAL_SUMMON_COMPLETE, this.onSummonComplete);
  }

  private readonly onEnemyDeath = (death: EnemyDeathPayload): void => this.reactions.onEnemyDeath(death);
  private readonly onSummonComplete = (id: string): void => this.bonus.applyImmortalPassive(id);
  private readonly onPlayerDamage = (damage: PlayerDamagePayload): void => {
    this.reactions.onPlayerDamage(damage);
    this.immortalCaster.onQinPlayerDamaged();
  };

  /** `elapsedMs` is the battle's own time. */
  update(
    elapsedMs: number,
    enemies: readonly Enemy[],
    cameraX: number,
    cameraY: number,
    boss: BossEnemy | null,
  ): void {
    // Stored before anything acts, since the parts read this frame's field from the shared state.
    this.enemies = enemies;
    this.cameraX = cameraX;
    this.cameraY = cameraY;
    this.boss = boss;
    const { drawings, hitFeedback, popups } = this;
    if (!this.isFrozen) this.act(elapsedMs);
    // What stands still is drawn all the same: the player may walk on.
    const shownMs = this.isFrozen ? 0 : elapsedMs;
    // Hit feedback and popups get the full time even while frozen, so they run out normally; only
    // the drawings are given 0 and keep their age.
    hitFeedback.setCameraOffset(cameraX, cameraY);
    hitFeedback.update(elapsedMs);
    popups.update(elapsedMs);
    drawings.update(shownMs, cameraX, cameraY);
  }

  /**
   * Cooling comes before casting, so a skill whose cooldown ends in this frame can be cast in it.
   */
  private act(elapsedMs: number): void {
    const { skillVisuals, enemies, bonus } = this;
    skillVisuals.setEnemies(enemies);
    skillVisuals.update(elapsedMs);
    this.pulseLife(elapsedMs);
    // Attack speed shortens cooldowns by making time pass faster: at a multiplier of 1.5, a frame
    // of 16 ms takes 24 ms off. The other calls here get the plain time.
    this.cool(elapsedMs * bonus.getAttackSpeedMultiplier());
    this.cast(elapsedMs);
    this.auras.update(elapsedMs, enemies);
    // Read after cool has updated the reactions, so the stacks are those of this frame.
    this.evolvedPassives.update(elapsedMs, this.reactions.bloodThirstStacks);
    bonus.updateTemporaryDamageReduction(elapsedMs);
  }

  /**
   * Shows the pulse only; no life is given here. Without the combination the countdown doesn't
   * move.
   */
  private pulseLife(elapsedMs: number): void {
    if (!this.hasCombo("endless_life")) return;
    this.lifePulseMs -= elapsedMs;
    if (this.lifePulseMs > 0) return;
    // Set afresh rather than added to, so an overshoot is dropped: a countdown that ends at -10
    // restarts at 3000, not 2990.
    this.lifePulseMs = LIFE_PULSE_MS;
    const { worldX, worldY } = this.player;
    this.drawings.addRing(worldX, worldY, 5, 35, 0x44ff44, 500);
    // Particles are placed by screen position, hence the camera is subtracted, while the ring
    // above takes world coordinates.
    this.visualEffects?.emitParticles(worldX - this.cameraX, worldY - this.cameraY, "HEAL");
  }

  /**
   * The time that arrives is already scaled by attack speed, and the damage engine and the
   * reactions receive it scaled too. A cooldown may end below zero, as when 10 less 16 gives -6,
   * but then it stays there until the next cast.
   */
  private cool(elapsedMs: number): void {
    for (const skill of this.learnedSkills.values())
      if (skill.currentCooldown > 0) skill.currentCooldown -= elapsedMs;
    for (const skill of this.publicSkills.values())
      if (skill.currentCooldown > 0) skill.currentCooldown -= elapsedMs;
    this.damage.update(elapsedMs);
    this.reactions.update(elapsedMs);
  }

  private cast(elapsedMs: number): void {
    const { enemies, immortalCaster, publicCaster } = this;
    immortalCaster.autoUseSkills(enemies);
    publicCaster.autoUsePublicSkills(enemies);
    publicCaster.updateOrbitSkills(elapsedMs, enemies);
    publicCaster.updateFlyingSwords(elapsedMs, enemies);
  }

  /** Nothing of the fight hangs about the hero until it goes on. */
  hidePictures(): void {
    this.drawings.wipe();
    this.popups.hide();
  }

  /** Casts, cooldowns and auras stand still; what is learned meanwhile waits. */
  setFrozen(frozen: boolean): void {
    this.isFrozen = frozen;
  }

  /** Learns a skill, or levels it up when it is owned. True when something has changed. */
  learnSkill(id: string): boolean {
    // Public skills take their own path, with another map and an event instead of a history entry.
    // An id in neither catalogue is logged and changes nothing.
    if (isPublicSkillId(id)) return this.learnPublicSkill(id);
    if (!isImmortalSkillId(id)) {
      log.warn(`技能不存在: ${id}`);
      return false;
    }
    if (this.learnedSkills.has(id)) return this.upgradeSkill(id);
    const config = this.bonus.withReach(IMMORTAL_SKILLS[id]);
    // Enters the map before grow and checkCombos, so that both run with the skill already owned.
    this.learnedSkills.set(id, { config, ...this.newSkill(id) });
    // Previous level 0 says that nothing of its passive effect has been applied yet.
    this.grow(id, 1, 0);
    this.selection.checkCombos();
    // Reached on first learning only; a level-up has returned earlier through upgradeSkill.
    gameState.recordUpgradeChoice(id);
    return true;
  }

  /**
   * False when the skill isn't owned: it never learns one, unlike learnSkill.
   */
  upgradeSkill(id: ImmortalSkillId): boolean {
    return this.levelUp(this.learnedSkills.get(id));
  }

  /**
   * Tells of a new skill by an event; levelling up sends the other event, from levelUp.
   */
  learnPublicSkill(id: PublicSkillId): boolean {
    if (this.publicSkills.has(id)) return this.upgradePublicSkill(id);
    const config = this.bonus.withReach(PUBLIC_SKILLS[id]);
    this.publicSkills.set(id, { config, ...this.newSkill(id) });
    this.grow(id, 1, 0);
    this.selection.checkCombos();
    eventBus.emit("skill:acquired", { skillId: id });
    return true;
  }

  /**
   * Takes any string; an id that isn't public gives false before the map is asked.
   */
  upgradePublicSkill(id: string): boolean {
    return isPublicSkillId(id) && this.levelUp(this.publicSkills.get(id));
  }

  /**
   * Cooldown 0 means ready at once. A skill found in the player's saved evolutions starts out
   * evolved, even at level 1.
   */
  private newSkill(id: SkillId) {
    const isEvolved = gameManager.playerData.evolvedSkills.includes(id);
    return { level: 1, currentCooldown: 0, isEvolved };
  }

  /**
   * The one place where a level rises, for both kinds of skill. A missing skill or one at its
   * maximum gives false, with no event. Combinations aren't checked again, since they ask for two
   * owned skills and no level.
   */
  private levelUp(skill: SkillInstance | undefined): boolean {
    if (!skill || skill.level >= skill.config.maxLevel) return false;
    skill.level += 1;
    const { id } = skill.config;
    // The level is already raised, so going from 3 to 4 calls grow with 4 and 3.
    this.grow(id, skill.level, skill.level - 1);
    eventBus.emit("skill:upgraded", { skillId: id });
    return true;
  }

  /**
   * Both levels are passed so that the passive effect can be brought from the old one to the new.
   * Callers must have stored the new level first, because the evolution check gets only the id.
   */
  private grow(id: SkillId, level: number, previousLevel: number): void {
    this.bonus.applyPassiveEffect(getSkillConfig(id), level, previousLevel);
    this.selection.checkSkillEvolution(id);
  }

  /**
   * 0 stands both for a skill not owned and for an unknown id.
   */
  getSkillLevel(id: string): number {
    if (isPublicSkillId(id)) return this.publicSkills.get(id)?.level ?? 0;
    return isImmortalSkillId(id) ? (this.learnedSkills.get(id)?.level ?? 0) : 0;
  }
  /** What a card tells of a skill's blows at this level; nothing for what doesn't strike. */
  foreseeHit(id: string, level: number): ForeseenHit | undefined {
    return foreseeHit(this.publicCaster, id, level);
  }
  getAvailableSkillsForSelection(count = 3): SkillConfig[] {
    return this.selection.getAvailableSkillsForSelection(count);
  }
  /**
   * The array is new on each call, but its entries are the live instances, so later levels and
   * cooldowns show through it.
   */
  getLearnedSkills(): readonly OwnedSkill[] {
    return [...this.learnedSkills.values()];
  }
  getPublicSkills(): readonly OwnedSkill[] {
    return [...this.publicSkills.values()];
  }
  /**
   * Hands out the live list itself, not a copy; it grows and empties under whoever keeps it.
   */
  getActiveCombos(): readonly ActiveCombo[] {
    return this.activeCombos;
  }
  /** The immortal's skills first, each group in the order of learning. */
  getAllSkillsForCDBar(): readonly OwnedSkill[] {
    return [...this.learnedSkills.values(), ...this.publicSkills.values()];
  }

  /** For whoever draws on the field and isn't the player's own skill: the choice of faint effects leaves it alone. */
  get fieldDrawings(): FieldDrawings {
    return this.drawings.others;
  }
  getHitFeedbackSystem(): HitFeedbackSystem {
    return this.hitFeedback;
  }
  setVisualEffects(effects: VisualEffectsSystem): void {
    this.visualEffects = effects;
  }

  setEquipmentBonuses(totals: EquipmentBonusTotals): void {
    this.bonus.setEquipmentBonuses(totals);
  }
  setPetAttackSpeedBonus(percent: number): void {
    this.bonus.setPetAttackSpeedBonus(percent);
  }
  /** What the worn pieces alone give. */
  getWornStat(key: WornStat): number {
    return this.bonus.getWornStat(key);
  }
  /** Equipment included. */
  getBonusStat(key: BonusStat): number {
    return this.bonus.getBonusStat(key);
  }
  /** How everybody changes a stat: by a difference, and back by the same difference. */
  addBonusStat(key: BonusStat, delta: number): void {
    this.bonus.addBonusStat(key, delta);
  }
  /** Gives a stat until what this returns takes it back. */
  lend(key: BonusStat, amount: number): () => void {
    return this.bonus.lend(key, amount);
  }
  /** Gives a stat for a while. */
  lendStat(key: BonusStat, amount: number, durationMs: number): void {
    this.bonus.lendStat(key, amount, durationMs);
  }
  getMoveSpeedMultiplier(): number {
    return this.bonus.getMoveSpeedMultiplier();
  }
  getPickupRangeBonus(): number {
    return this.bonus.getPickupRangeBonus();
  }
  getExpBonusMultiplier(): number {
    return this.bonus.getExpBonusMultiplier();
  }
  getSpiritConsumeMultiplier(): number {
    return this.bonus.getSpiritConsumeMultiplier();
  }
  getSpiritRegenBonus(): number {
    return this.bonus.getSpiritRegenBonus();
  }
  getRegenBonusMultiplier(): number {
    return this.bonus.getRegenBonusMultiplier();
  }
  getImmortalDamageMultiplier(): number {
    return this.bonus.getImmortalDamageMultiplier();
  }
  processLifeSteal(damage: number): void {
    this.damage.processLifeSteal(damage);
  }

  /**
   * Listeners go first, so no event reaches the parts while they are taken down.
   */
  destroy(): void {
    eventBus.off(GameEvents.ENEMY_DEATH, this.onEnemyDeath);
    eventBus.off(GameEvents.PLAYER_DAMAGE, this.onPlayerDamage);
    eventBus.off(GameEvents.IMMORTAL_SUMMON_COMPLETE, this.onSummonComplete);
    // Removing a timer doesn't run its callback, which is what normally takes it out of the set;
    // hence the clear that follows.
    for (const timer of this.pendingTimers) timer.remove();
    this.pendingTimers.clear();
    this.skillVisuals.destroy();
    this.hitFeedback.destroy();
    this.drawings.destroy();
    this.popups.destroy();
    this.learnedSkills.clear();
    this.publicSkills.clear();
    // Emptied in place, as the field is readonly, so a list handed out by getActiveCombos empties
    // too.
    this.activeCombos.length = 0;
    this.bonusStats.clear();
  }
}
