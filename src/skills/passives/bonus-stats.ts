import { raiseMaxHp } from "../../combat/health";
import { type BonusStat, type EquipmentBonusTotals, type WornStat, wornStat } from "../../combat/stats";
import { GameLogger } from "../../core/logger";
import { chance } from "../../core/random";
import { gameState } from "../../core/state/game-state";
import { findImmortal } from "../../immortals/immortal-catalogue";
import { SKILL_FIGURES } from "../catalogue/skill-figures";
import { getSkillConfig } from "../catalogue/skill-lookup";
import type { SkillSystemCore } from "../skill-system-core";
import type { SkillConfig, SkillInstance } from "../skill-types";
import { reachFarther } from "./skill-reach";

const log = GameLogger.create("SkillBonusManager");

const BASE_STATS: readonly BonusStat[] = [
  "damageReduction",
  "moveSpeed",
  "spiritMax",
  "attack",
  "pickupRange",
  "maxHp",
  "armorPenetration",
  "cooldownReduction",
  "damageBonus",
  "spiritCostReduction",
  "spiritRegen",
];

/** However hard the hero is, a quarter of each hit gets through. */
const MAX_DAMAGE_REDUCTION = 75;
const MIN_SPIRIT_COST = 0.1;
/** What the talents of the first immortals give. */
const TALENT = {
  DAMAGE_PER_SWORD_SKILL: 0.05,
  COOLDOWN_REDUCTION: 10,
  SPIRIT_COST_REDUCTION: 20,
  MAX_HP: 0.15,
  IGNORE_DAMAGE: 0.1,
} as const;

/** What a passive skill gives at a level; 0 is not owned. */
const passiveShare = ({ passiveEffect }: SkillConfig, level: number): number =>
  passiveEffect && level > 0 ? passiveEffect.value + passiveEffect.valuePerLevel * (level - 1) : 0;

/** Everything that makes a battle's hero stronger than before: stats, talents, and what follows from them. */
export class SkillBonusManager {
  private petAttackSpeed = 0;
  private temporaryReduction = 0;
  private temporaryReductionMs = 0;

  constructor(private readonly core: SkillSystemCore) {}

  initBonusStats(): void {
    for (const stat of BASE_STATS) this.core.bonusStats.set(stat, 0);
  }

  setEquipmentBonuses(totals: EquipmentBonusTotals): void {
    this.core.equipmentBonuses = totals;
  }

  private stat(key: BonusStat): number {
    return this.core.bonusStats.get(key) ?? 0;
  }

  /** What the worn pieces alone give. */
  getWornStat(key: WornStat): number {
    return wornStat(this.core.equipmentBonuses, key);
  }

  private statWithEquipment(key: BonusStat): number {
    return this.stat(key) + wornStat(this.core.equipmentBonuses, key);
  }

  /** Equipment included; for "damageReduction" the capped total. */
  getBonusStat(key: BonusStat): number {
    return key === "damageReduction" ? this.calculateTotalDamageReduction() : this.statWithEquipment(key);
  }

  /** How everybody changes a stat: by a difference, and back by the same difference. */
  addBonusStat(key: BonusStat, delta: number): void {
    this.core.bonusStats.set(key, this.stat(key) + delta);
    if (key !== "skillRange" && key !== "swordSkillRange") return;
    const { learnedSkills, publicSkills } = this.core;
    const skills: Iterable<SkillInstance> = [...learnedSkills.values(), ...publicSkills.values()];
    for (const skill of skills) skill.config = this.withReach(getSkillConfig(skill.config.id));
  }

  /** The skill as this battle's hero casts it: nobody else has to think of how far it reaches. */
  withReach<Config extends SkillConfig>(config: Config): Config {
    const swords = config.element === "sword" ? this.stat("swordSkillRange") : 0;
    return reachFarther(config, this.stat("skillRange") + swords);
  }

  /** Gives a stat until what this returns takes it back. No card counts on it. */
  lend(key: BonusStat, amount: number): () => void {
    const { lentStats } = this.core;
    const change = (delta: number) => {
      lentStats.set(key, (lentStats.get(key) ?? 0) + delta);
      this.addBonusStat(key, delta);
    };
    change(amount);
    return () => change(-amount);
  }

  /** Gives a stat for a while. */
  lendStat(key: BonusStat, amount: number, durationMs: number): void {
    this.core.scheduleTimer(durationMs, this.lend(key, amount));
  }

  /** What will still be there when all that was lent is taken back. */
  lastingStats(): ReadonlyMap<BonusStat, number> {
    const { bonusStats, lentStats } = this.core;
    const lasting = new Map(bonusStats);
    for (const [key, amount] of lentStats) lasting.set(key, this.stat(key) - amount);
    return lasting;
  }

  /** In percent. */
  calculateTotalDamageReduction(): number {
    const total =
      this.statWithEquipment("damageReduction") + this.ironBodyReduction() + 100 * this.temporaryReduction;
    return Math.min(total, MAX_DAMAGE_REDUCTION);
  }

  /** The skill to which the hero owes most of that; nothing if most of it comes from elsewhere. */
  get hardeningSkill(): "iron_shirt" | "iron_body" | undefined {
    const body = this.ironBodyReduction();
    const level = this.core.publicSkills.get("iron_shirt")?.level ?? 0;
    const shirt = level > 0 ? passiveShare(getSkillConfig("iron_shirt"), level) : 0;
    const rest = this.calculateTotalDamageReduction() - body - shirt;
    if (rest > Math.max(body, shirt)) return undefined;
    return shirt >= body ? "iron_shirt" : "iron_body";
  }

  /** The iron body hardens as its owner weakens: below half of the HP, up to twice as hard. */
  private ironBodyReduction(): number {
    const battle = gameState.battleState;
    const level = this.core.learnedSkills.get("iron_body")?.level ?? 0;
    if (!battle || level === 0) return 0;
    const ratio = battle.playerHp / battle.playerMaxHp;
    return Math.floor(SKILL_FIGURES.iron_body(level) * (1 + 2 * Math.max(0, 0.5 - ratio)));
  }

  /** Brings a passive skill's share from one level to another; 0 is not owned. */
  applyPassiveEffect(config: SkillConfig, level: number, previousLevel = 0): void {
    if (!config.passiveEffect) return;
    const { stat } = config.passiveEffect;
    const increment = passiveShare(config, level) - passiveShare(config, previousLevel);
    this.addBonusStat(stat, increment);
    this.applyStatToPlayer(stat, increment);
  }

  /** A greater body is there at once, and full. */
  private applyStatToPlayer(stat: BonusStat, amount: number): void {
    const battle = gameState.battleState;
    if (!battle) return;
    const { playerSpirit, playerMaxSpirit } = battle;
    if (stat === "maxHp") raiseMaxHp(amount);
    else if (stat === "spiritMax")
      gameState.updatePlayerSpirit(playerSpirit + amount, playerMaxSpirit + amount);
  }

  /** What the summoned immortal gives by being there. Once each. */
  applyImmortalPassive(immortalId: string): void {
    const { core } = this;
    const immortal = findImmortal(immortalId);
    if (core.appliedImmortalId === immortalId || !immortal?.passiveTalent) return;
    core.activeImmortalPassiveId = immortal.passiveTalent.id;
    core.appliedImmortalId = immortalId;
    log.info("仙人天賦:", immortal.passiveTalent.id);
    core.player.setImmortalAura(immortal.class, immortal.appearance.color);
    const battle = gameState.battleState;
    if (core.activeImmortalPassiveId !== "body_mountain" || !battle) return;
    const bonus = Math.max(1, Math.floor(TALENT.MAX_HP * battle.playerMaxHp));
    this.addBonusStat("maxHp", bonus);
    this.applyStatToPlayer("maxHp", bonus);
  }

  private hasTalent(id: string): boolean {
    return this.core.activeImmortalPassiveId === id;
  }

  /** `swordsToCome` counts sword skills that are about to be learned. */
  getImmortalDamageMultiplier(swordsToCome = 0): number {
    if (!this.hasTalent("sword_intent")) return 1;
    return 1 + TALENT.DAMAGE_PER_SWORD_SKILL * (this.getSwordSkillCount() + swordsToCome);
  }

  getSwordSkillCount(): number {
    const { learnedSkills, publicSkills } = this.core;
    let count = 0;
    for (const { config } of learnedSkills.values()) if (config.element === "sword") count += 1;
    for (const { config } of publicSkills.values()) if (config.element === "sword") count += 1;
    return count;
  }

  /** In percent. */
  getTotalCooldownReductionPercent(): number {
    return (
      this.statWithEquipment("cooldownReduction") +
      (this.hasTalent("magic_affinity") ? TALENT.COOLDOWN_REDUCTION : 0)
    );
  }

  /** How much faster than time cooldowns run. */
  getAttackSpeedMultiplier(): number {
    return 1 + this.petAttackSpeed / 100;
  }

  setPetAttackSpeedBonus(percent: number): void {
    this.petAttackSpeed = percent;
  }

  getSpiritConsumeMultiplier(): number {
    const talent = this.hasTalent("magic_affinity") ? TALENT.SPIRIT_COST_REDUCTION : 0;
    return Math.max(MIN_SPIRIT_COST, 1 - (this.statWithEquipment("spiritCostReduction") + talent) / 100);
  }

  tryIgnoreDamage(): boolean {
    return this.hasTalent("body_mountain") && chance(TALENT.IGNORE_DAMAGE);
  }

  getMoveSpeedMultiplier(): number {
    return 1 + this.getBonusStat("moveSpeed") / 100;
  }

  /** In percent. */
  getPickupRangeBonus(): number {
    return this.getBonusStat("pickupRange");
  }

  /** The share that an orb gives on top. */
  getExpBonusMultiplier(): number {
    const level = this.core.learnedSkills.get("ling_zhishi_fengyin")?.level ?? 0;
    return level > 0 ? SKILL_FIGURES.ling_zhishi_fengyin(level) / 100 : 0;
  }

  /** Against spirit's slow loss. */
  getSpiritRegenBonus(): number {
    return this.statWithEquipment("spiritRegen");
  }

  /** For spirit orbs, and for what kills give back; worn pieces have no part in it. */
  getRegenBonusMultiplier(): number {
    return 1 + this.stat("spiritRegen") / 100 + (this.core.hasCombo("endless_life") ? 0.2 : 0);
  }

  /** A fraction for a while. A new one replaces the old. */
  applyTemporaryDamageReduction(fraction: number, durationMs: number): void {
    this.temporaryReduction = fraction;
    this.temporaryReductionMs = durationMs;
    this.core.popups.showDamageReduction(Math.floor(100 * fraction), durationMs);
  }

  updateTemporaryDamageReduction(elapsedMs: number): void {
    if (this.temporaryReductionMs <= 0) return;
    this.temporaryReductionMs -= elapsedMs;
    if (this.temporaryReductionMs <= 0) this.temporaryReduction = 0;
  }
}
