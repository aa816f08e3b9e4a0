import type { BattleScene } from "../battle/battle-scene";
import type { Enemy } from "../battle/enemies/enemy";
import type { Player } from "../battle/player/player";
import type { BossEnemy } from "../bosses/boss-enemy";
import type { AdvancedEffects } from "../effects/advanced-effects";
import { HitFeedbackSystem } from "../effects/hit-feedback-system";
import type { VisualEffectsSystem } from "../effects/visual-effects-system";
import { SkillBonusManager } from "./bonus-stats";
import { SkillImmortalCaster } from "./casters/immortal-skill-caster";
import { PublicSkillCaster } from "./casters/public-skill-caster";
import { ComboEffect } from "./combo-effect";
import { SkillSelectionManager } from "./level-up-offers";
import { SkillDamageEngine } from "./skill-damage-engine";
import { SkillDrawings } from "./skill-drawings";
import { SkillPopups } from "./skill-popups";
import { SkillSystemCore } from "./skill-system-core";
import type { ActiveCombo, OwnedSkill, SkillConfig } from "./skill-types";
import { SkillVisualSystem } from "./skill-visual-system";

/** Everything about skills in one battle: what is owned, and who does the work. */
export class SkillSystem extends SkillSystemCore {
  private readonly bonus: SkillBonusManager;
  private readonly damage: SkillDamageEngine;
  private readonly selection: SkillSelectionManager;
  private readonly publicCaster: PublicSkillCaster;
  private readonly immortalCaster: SkillImmortalCaster;

  constructor(scene: BattleScene, player: Player) {
    super(scene, player);
    this.drawings = new SkillDrawings(scene);
    this.popups = new SkillPopups(scene);
    this.skillVisuals = new SkillVisualSystem(scene);
    this.hitFeedback = new HitFeedbackSystem(scene);
    this.bonus = new SkillBonusManager(this);
    this.damage = new SkillDamageEngine(this, this.bonus);
    this.selection = new SkillSelectionManager(this);
    this.publicCaster = new PublicSkillCaster(this, this.damage, this.bonus);
    this.immortalCaster = new SkillImmortalCaster(this, this.damage, this.bonus);
    const explode = this.publicCaster.createAoeExplosion.bind(this.publicCaster);
    this.immortalCaster.setAoeExplosionCallback(explode);
    this.comboEffects = new ComboEffect(this, explode);
    this.bonus.initBonusStats();
  }

  update(
    elapsedMs: number,
    enemies: readonly Enemy[],
    cameraX: number,
    cameraY: number,
    boss: BossEnemy | null,
  ): void {
    Object.assign(this, { enemies, cameraX, cameraY, boss });
    this.hitFeedback.setCameraOffset(cameraX, cameraY);
    if (!this.isFrozen) this.hitFeedback.update(elapsedMs);
  }
  setFrozen(frozen: boolean): void {
    this.isFrozen = frozen;
  }
  getHitFeedbackSystem(): HitFeedbackSystem {
    return this.hitFeedback;
  }
  setVisualEffects(effects: VisualEffectsSystem): void {
    this.visualEffects = effects;
  }
  setAdvancedEffects(effects: AdvancedEffects): void {
    this.advancedEffects = effects;
  }

  setEquipmentBonuses(totals: Readonly<Record<string, number>>): void {
    this.bonus.setEquipmentBonuses(totals);
  }
  setPetAttackSpeedBonus(percent: number): void {
    this.bonus.setPetAttackSpeedBonus(percent);
  }
  /** Equipment included. */
  getBonusStat(key: string): number {
    return this.bonus.getBonusStat(key);
  }
  /** How everybody changes a stat: by a difference, and back by the same difference. */
  addBonusStat(key: string, delta: number): void {
    this.bonus.addBonusStat(key, delta);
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
  getThornsReflectPercent(): number {
    return this.publicCaster.getThornsReflectPercent();
  }

  tryDodge(): boolean {
    return this.damage.tryDodge();
  }
  tryIgnoreDamage(): boolean {
    return this.bonus.tryIgnoreDamage();
  }
  tryImmuneFatalDamage(hp: number, damage: number): boolean {
    return this.damage.tryImmuneFatalDamage(hp, damage);
  }
  processLifeSteal(damage: number): void {
    this.damage.processLifeSteal(damage);
  }
  showPassiveTrigger(key: string, text: string, color: number): void {
    this.popups.showPassiveTrigger(key, text, color);
  }

  learnSkill(_skillId: string): boolean {
    return false;
  }
  upgradePublicSkill(_skillId: string): boolean {
    return false;
  }
  getSkillLevel(_skillId: string): number {
    return 0;
  }
  getAvailableSkillsForSelection(count = 3): SkillConfig[] {
    return this.selection.getAvailableSkillsForSelection(count);
  }
  getLearnedSkills(): readonly OwnedSkill[] {
    return [...this.learnedSkills.values()];
  }
  getPublicSkills(): readonly OwnedSkill[] {
    return [...this.publicSkills.values()];
  }
  getActiveCombos(): readonly ActiveCombo[] {
    return this.activeCombos;
  }
  getAllSkillsForCDBar(): readonly OwnedSkill[] {
    return [...this.learnedSkills.values(), ...this.publicSkills.values()];
  }

  destroy(): void {
    this.publicCaster.clearFlyingSwords();
    this.skillVisuals.destroy();
    this.hitFeedback.destroy();
    this.drawings.destroy();
    this.popups.destroy();
  }
}
