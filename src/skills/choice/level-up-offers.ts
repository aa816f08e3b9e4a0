import { eventBus } from "../../core/bus/event-bus";
import { GameLogger } from "../../core/logger";
import { chance, pick, pickWeighted } from "../../core/random";
import { gameManager } from "../../core/state/game-manager";
import { gameState } from "../../core/state/game-state";
import { lastWishSystem } from "../../immortals/last-wish-system";
import { PUBLIC_SKILLS } from "../catalogue/public-skills";
import { SKILL_COMBOS } from "../catalogue/skill-combos";
import { getSkillEvolution } from "../catalogue/skill-evolutions";
import { getSkillConfig, isPublicSkillId, skillPoolOf } from "../catalogue/skill-lookup";
import { FANREN_SKILL_POOL, isExclusiveOrFreeSkill, LIANQI_SKILL_POOL } from "../catalogue/skill-pools";
import type { SkillBonusManager } from "../passives/bonus-stats";
import type { SkillSystemCore } from "../skill-system-core";
import type { SkillCombo, SkillConfig, SkillId, SkillInstance, SkillRarity } from "../skill-types";

const log = GameLogger.create("SkillSelectionManager");

declare module "../../core/bus/event-payloads" {
  interface EventPayloads {
    /** The evolved id names the new form's words in the dictionary. */
    "skill:evolved": [skill: { skillId: SkillId; evolvedSkillId: string }];
    "combo:activated": [combo: SkillCombo];
  }
}

/** How likely a card is before an immortal is there to choose from their own. */
const RARITY_WEIGHTS: Readonly<Record<SkillRarity, number>> = {
  common: 60,
  rare: 30,
  legendary: 9,
  exclusive: 1,
};
const OWNED_IMMORTAL_WEIGHT = 2;

const isComplete = ({ level, config }: SkillInstance): boolean => level >= config.maxLevel;

/** Which skills a level-up offers, and what becomes of those that were chosen: evolutions and combinations. */
export class SkillSelectionManager {
  constructor(
    private readonly core: SkillSystemCore,
    private readonly bonus: SkillBonusManager,
  ) {}

  private findOwned(id: SkillId): SkillInstance | undefined {
    const { publicSkills, learnedSkills } = this.core;
    return isPublicSkillId(id) ? publicSkills.get(id) : learnedSkills.get(id);
  }

  /** Up to `count` different skills, new ones and upgrades; fewer when no more are left. */
  getAvailableSkillsForSelection(count = 3): SkillConfig[] {
    const pool = skillPoolOf(gameState.battleState?.currentImmortal);
    if (!pool) return this.drawFromRealm(count);
    const offers: SkillId[] = [];
    const draw = (ids: readonly SkillId[]): SkillId | undefined => {
      const left = ids.filter((id) => !offers.includes(id) && this.isSkillSelectable(id));
      return left.length > 0 ? pick(left) : undefined;
    };
    while (offers.length < count) {
      const { corePool, extendedPool } = pool;
      const [first, second] = chance(pool.coreProbability)
        ? [corePool, extendedPool]
        : [extendedPool, corePool];
      const offer = draw(first) ?? draw(second);
      if (!offer) break;
      offers.push(offer);
    }
    return offers.map(getSkillConfig);
  }

  isSkillSelectable(id: SkillId): boolean {
    const { unlockedSkills, sealedSkills } = gameManager.playerData;
    if (isPublicSkillId(id) && PUBLIC_SKILLS[id].hidden) return false;
    if (!isExclusiveOrFreeSkill(id) && !unlockedSkills.includes(id)) return false;
    if (sealedSkills.includes(id) || this.isSkillWishLocked(id)) return false;
    const owned = this.findOwned(id);
    return !owned || !isComplete(owned);
  }

  /** Some skills an immortal teaches only after a wish of theirs has come true. */
  isSkillWishLocked(id: SkillId): boolean {
    const immortal = gameState.battleState?.currentImmortal;
    const wishes = immortal ? lastWishSystem.getConfig(immortal) : null;
    if (!immortal || !wishes) return false;
    const stage = wishes.stages.find(({ rewards = [] }) =>
      rewards.some(({ type, value }) => type === "skill_unlock" && value === id),
    );
    if (!stage) return false;
    return !lastWishSystem.getStats(immortal)?.claimedStages?.includes(stage.stage);
  }

  /** Without an immortal at the hero's side: the realm's pool, and the common more often than the rare. */
  private drawFromRealm(count: number): SkillConfig[] {
    const { learnedSkills, publicSkills } = this.core;
    const realmPool = gameState.battleState?.realm === "lianqi" ? LIANQI_SKILL_POOL : FANREN_SKILL_POOL;
    const weights = new Map<SkillConfig, number>();
    for (const skill of learnedSkills.values())
      if (!isComplete(skill)) weights.set(skill.config, OWNED_IMMORTAL_WEIGHT);
    for (const skill of publicSkills.values())
      if (!isComplete(skill)) weights.set(skill.config, 2 * RARITY_WEIGHTS[skill.config.rarity]);
    for (const id of realmPool)
      if (!publicSkills.has(id) && this.isSkillSelectable(id))
        weights.set(PUBLIC_SKILLS[id], RARITY_WEIGHTS[PUBLIC_SKILLS[id].rarity]);

    if (weights.size === 0) log.warn("技能池為空，無法生成選項");
    const offers: SkillConfig[] = [];
    while (offers.length < count) {
      const offer = pickWeighted([...weights.keys()], (config) => weights.get(config) ?? 0);
      if (!offer) break;
      offers.push(offer);
      weights.delete(offer);
    }
    return offers;
  }

  /** A skill that has reached its height takes another form, once. */
  checkSkillEvolution(id: SkillId): void {
    const skill = this.findOwned(id);
    const evolution = getSkillEvolution(id, gameState.battleState?.realm);
    if (!skill || !evolution || skill.isEvolved || skill.level < evolution.requiredLevel) return;
    const { evolvedSkills } = gameManager.playerData;
    if (!evolvedSkills.includes(id)) gameManager.updatePlayerData({ evolvedSkills: [...evolvedSkills, id] });
    skill.isEvolved = true;
    log.debug("技能進化:", id, evolution.evolvedSkillId);
    eventBus.emit("skill:evolved", { skillId: id, evolvedSkillId: evolution.evolvedSkillId });
  }

  /** Combinations of what is owned by now. Each comes once and stays for the battle. */
  checkCombos(): void {
    for (const combo of SKILL_COMBOS) {
      const isDue = combo.requiredSkills.every((id) => this.findOwned(id) !== undefined);
      if (isDue && !this.core.hasCombo(combo.id)) this.activateCombo(combo);
    }
  }

  private activateCombo(combo: SkillCombo): void {
    this.core.activeCombos.push({ combo, active: true });
    this.bonus.addBonusStat(combo.bonus.stat, combo.bonus.value);
    eventBus.emit("combo:activated", combo);
  }
}
