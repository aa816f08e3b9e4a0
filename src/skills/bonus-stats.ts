import type { SkillSystemCore } from "./skill-system-core";
import type { ImmortalSkillId, SkillConfig, SkillId } from "./skill-types";

/** Everything that makes a battle's hero stronger than before. */
export class SkillBonusManager {
  constructor(private readonly core: SkillSystemCore) {}

  initBonusStats(): void {}
  setEquipmentBonuses(_totals: Readonly<Record<string, number>>): void {}
  /** Equipment included; for "damageReduction" the capped total. */
  getBonusStat(key: string): number {
    return this.core.bonusStats.get(key) ?? 0;
  }
  /** How everybody changes a stat: by a difference, and back by the same difference. */
  addBonusStat(key: string, delta: number): void {
    this.core.bonusStats.set(key, (this.core.bonusStats.get(key) ?? 0) + delta);
  }
  applyPassiveEffect(_config: SkillConfig, _level: number, _previousLevel = 0): void {}
  applyExclusivePassiveEffect(_skillId: ImmortalSkillId): void {}
  applyImmortalPassive(_immortalId: string): void {}
  getImmortalDamageMultiplier(): number {
    return 1;
  }
  getSwordSkillCount(): number {
    return 0;
  }
  /** In percent, without equipment. */
  getTotalCooldownReductionPercent(): number {
    return 0;
  }
  getAttackSpeedMultiplier(): number {
    return 1;
  }
  setPetAttackSpeedBonus(_percent: number): void {}
  getSpiritConsumeMultiplier(): number {
    return 1;
  }
  tryIgnoreDamage(): boolean {
    return false;
  }
  getMoveSpeedMultiplier(): number {
    return 1;
  }
  getPickupRangeBonus(): number {
    return 0;
  }
  getExpBonusMultiplier(): number {
    return 0;
  }
  getSpiritRegenBonus(): number {
    return 0;
  }
  getRegenBonusMultiplier(): number {
    return 1;
  }
  /** A fraction for a while. A new one replaces the old. */
  applyTemporaryDamageReduction(_fraction: number, _durationMs: number): void {}
  updateTemporaryDamageReduction(_elapsedMs: number): void {}
  getSkillLevel(_skillId: SkillId): number {
    return 0;
  }
}
