import type { BattleScene } from "../battle/battle-scene";
import type { Enemy } from "../battle/enemies/enemy";
import type { Player } from "../battle/player/player";
import type { BossEnemy } from "../bosses/boss-enemy";
import type { AdvancedEffects } from "../effects/advanced-effects";
import { HitFeedbackSystem } from "../effects/hit-feedback-system";
import type { VisualEffectsSystem } from "../effects/visual-effects-system";
import type { CooldownEntry, OwnedSkill, SkillCombo, SkillConfig } from "./skill-types";

export class SkillSystem {
  activeImmortalPassiveId: string | null = null;
  appliedImmortalId: string | null = null;
  private readonly bonusStats = new Map<string, number>();
  private readonly hitFeedback: HitFeedbackSystem;
  private isFrozen = false;

  constructor(
    protected readonly scene: BattleScene,
    protected readonly player: Player,
  ) {
    this.hitFeedback = new HitFeedbackSystem(scene);
  }

  update(
    elapsedMs: number,
    _enemies: readonly Enemy[],
    cameraX: number,
    cameraY: number,
    _boss: BossEnemy | null,
  ): void {
    this.hitFeedback.setCameraOffset(cameraX, cameraY);
    if (!this.isFrozen) this.hitFeedback.update(elapsedMs);
  }
  setFrozen(frozen: boolean): void {
    this.isFrozen = frozen;
  }
  getHitFeedbackSystem(): HitFeedbackSystem | null {
    return this.hitFeedback;
  }
  setVisualEffects(_effects: VisualEffectsSystem): void {}
  setAdvancedEffects(_effects: AdvancedEffects): void {}
  setEquipmentBonuses(_totals: Readonly<Record<string, number>>): void {}
  setPetAttackSpeedBonus(_percent: number): void {}

  /** Equipment included. */
  getBonusStat(key: string): number {
    return this.bonusStats.get(key) ?? 0;
  }
  /** How everybody outside changes a stat: by a difference, never by a sum that includes equipment. */
  addBonusStat(key: string, delta: number): void {
    this.bonusStats.set(key, (this.bonusStats.get(key) ?? 0) + delta);
  }

  getMoveSpeedMultiplier(): number {
    return 1;
  }
  /** In percent. */
  getPickupRangeBonus(): number {
    return 0;
  }
  getExpBonusMultiplier(): number {
    return 0;
  }
  getSpiritConsumeMultiplier(): number {
    return 1;
  }
  getSpiritRegenBonus(): number {
    return 0;
  }
  getRegenBonusMultiplier(): number {
    return 1;
  }
  getImmortalDamageMultiplier(): number {
    return 1;
  }
  getThornsReflectPercent(): number {
    return 0;
  }

  tryDodge(): boolean {
    return false;
  }
  tryIgnoreDamage(): boolean {
    return false;
  }
  tryImmuneFatalDamage(_hp: number, _damage: number): boolean {
    return false;
  }
  processLifeSteal(_damage: number): void {}
  showPassiveTrigger(_key: string, _text: string, _color: number): void {}

  learnSkill(_skillId: string): boolean {
    return false;
  }
  upgradePublicSkill(_skillId: string): boolean {
    return false;
  }
  getSkillLevel(_skillId: string): number {
    return 0;
  }
  getAvailableSkillsForSelection(_count = 3): SkillConfig[] {
    return [];
  }
  getLearnedSkills(): readonly OwnedSkill[] {
    return [];
  }
  getPublicSkills(): readonly OwnedSkill[] {
    return [];
  }
  getActiveCombos(): readonly { combo: SkillCombo; active: true }[] {
    return [];
  }
  getAllSkillsForCDBar(): readonly CooldownEntry[] {
    return [];
  }
  destroy(): void {
    this.hitFeedback.destroy();
  }
}
