/*
 * Works out what an immortal's skill deals and lands hits together with the passives that hang on
 * them. A full hit is first raised by sword intent and a forced crit; the raised amount is then
 * struck and feeds armour break and life steal, and last the sword dance is told. The dance
 * strikes back through the plainer path, which leaves out most of these. A dodge works across
 * calls: it sets a time limit that the next full hit reads and clears. Stacks, running wounds and
 * drained fractions are kept here between hits.
 */
import type { Enemy } from "../../battle/enemies/enemy";
import { heal } from "../../combat/health";
import type { BonusStat } from "../../combat/stats";
import { isStillAlive, type RememberedTarget, remember, validDamage } from "../../combat/target";
import { GameConfig } from "../../core/config";
import { translate } from "../../core/locale";
import { chance } from "../../core/random";
import type { HitEffectType } from "../../effects/hit-effect-catalogue";
import { SKILL_FIGURES } from "../catalogue/skill-figures";
import type { SkillBonusManager } from "../passives/bonus-stats";
import type { SkillSystemCore } from "../skill-system-core";
import type { ImmortalSkillInstance, SkillTarget } from "../skill-types";
import { EVOLVED_DAMAGE, grownDamage } from "./damage-factors";
import { elementToHitEffectType, particleTypeToHitEffectType } from "./skill-hit-effects";
import { middleOfEnemies, targetsInRange } from "./skill-targets";
import { strike } from "./strike";
import { SwordDance } from "./sword-dance";
import { wholeDamage } from "./whole-damage";

const { STAT_CAPS } = GameConfig;
const ARMOR_BREAK = { INTERVAL_MS: 500, MAX_RUNS: 3 };
/** A dodge lends its force to the next hit, but not for long. */
const FORCED_CRIT_MS = 3000;

/** How hard an immortal's skill hits, and all that rides on such a hit. */
export class SkillDamageEngine {
  /**
   * Made in the constructor, since its callback needs the core and this engine's own methods.
   */
  private readonly swordDance: SwordDance;
  private swordIntent = 0;
  /**
   * Remembered with its id, because an enemy object can come back to life as another enemy.
   */
  private intentTarget: RememberedTarget<SkillTarget> | undefined;
  /** Running wounds by the id of who bears them. */
  private readonly armorBreaks = new Map<string, number>();
  /**
   * Starts in the endless past, so that no hit is forced before the first dodge.
   */
  private forcedCritUntil = Number.NEGATIVE_INFINITY;
  /** What worn pieces have drained and not yet given. */
  private stolen = 0;

  constructor(
    private readonly core: SkillSystemCore,
    private readonly bonus: SkillBonusManager,
  ) {
    this.swordDance = new SwordDance(core, (damage, radius) => {
      const { worldX, worldY } = core.player;
      const targets = this.getEnemiesInRange(core.enemies, worldX, worldY, radius);
      // The path without combo tracking is needed here: through the full one the dance's own blows
      // would report to the dance again, and would also use up a dodge's force and raise sword
      // intent.
      for (const target of targets)
        this.applyDamageToTargetWithoutComboTrack(target, damage, worldX, worldY, 30, "sword");
      return targets;
    });
  }

  /** Cooldown time, which a pet may hasten. */
  update(elapsedMs: number): void {
    this.swordDance.update(elapsedMs);
  }

  /** Of one hit: whole, and at least 1. By the battle's bonuses as they are now, if not told otherwise. */
  calculateDamage(
    { config, level, isEvolved }: ImmortalSkillInstance,
    stats: ReadonlyMap<BonusStat, number> = this.core.bonusStats,
    talent = this.bonus.getImmortalDamageMultiplier(),
  ): number {
    const stat = (key: BonusStat) => stats.get(key) ?? 0;
    // Percentages of one kind are added before they multiply, so bonuses of 15 and 5 make 1.2, not
    // 1.15 * 1.05. Worn skill damage is read from the bonus manager even when other stats are
    // handed in; a forecast therefore counts it too.
    const damage =
      (config.baseDamage + config.stackEffect.damagePerLevel * (level - 1)) *
      (1 +
        (stat("damageBonus") + stat("treasure_damageBonus") + this.bonus.getWornStat("skillDamage")) / 100) *
      (isEvolved ? EVOLVED_DAMAGE : 1) *
      talent *
      grownDamage(stats);
    return Math.max(1, wholeDamage(damage));
  }

  /** A hit with everything: sword intent, forced crit, armour break, life steal, sword dance. */
  applyDamageToTarget(
    target: SkillTarget,
    damage: number,
    fromX: number,
    fromY: number,
    knockback: number,
    hitEffect: HitEffectType,
  ): void {
    // Intent comes before the crit, and each step is made whole by itself: 100 with two stacks is
    // 110, and a crit of 1.5 makes it 165. Everything below works with that raised amount.
    const amount = this.forceCrit(this.addSwordIntent(target, damage));
    strike(this.core, target, amount, fromX, fromY, knockback, hitEffect);
    // Must follow the strike, so that an enemy killed by it gets no wound.
    this.breakArmor(target, amount);
    this.processLifeSteal(amount);
    this.swordDance.onHit(target);
  }

  /**
   * Lands the damage as given: no intent, no crit, no wound, and no word to the sword dance. It
   * still steals life, and it leaves a waiting forced crit for the next full hit.
   */
  applyDamageToTargetWithoutComboTrack(
    target: SkillTarget,
    damage: number,
    fromX: number,
    fromY: number,
    knockback: number,
    hitEffect: HitEffectType,
  ): void {
    strike(this.core, target, damage, fromX, fromY, knockback, hitEffect);
    this.processLifeSteal(damage);
  }

  /** Each hit on the same enemy goes deeper than the one before. */
  private addSwordIntent(target: SkillTarget, damage: number): number {
    const { core, intentTarget } = this;
    const skill = core.learnedSkills.get("qin_jianyi_changcun");
    if (!skill) return damage;
    // Both object and id must match. By the object alone, a reused enemy would inherit the stacks
    // of the one before it.
    if (intentTarget?.target === target && intentTarget.id === target.id)
      this.swordIntent = Math.min(this.swordIntent + 1, skill.isEvolved ? 10 : 6);
    else {
      this.intentTarget = remember(target);
      // A change of target starts again at 1. Evolved, half of the stacks go along: from 6 it goes
      // on at 4, from 10 at 6.
      this.swordIntent = skill.isEvolved ? Math.floor(this.swordIntent / 2) + 1 : 1;
    }
    const count = this.swordIntent;
    if (count >= 2)
      core.popups.showPassiveTrigger("jianyi_stack", translate("passive.jianyiStack", { count }), 0xc0c0c0);
    if (count >= 4) core.skillVisuals.emitParticle(core.player.worldX, core.player.worldY, 0xc0c0c0, "holy");
    return wholeDamage(damage * (1 + 0.05 * count));
  }

  private forceCrit(damage: number): number {
    // Asking spends the force, so this may run just once for each hit.
    if (!this.shouldForceCrit()) return damage;
    const isMaster = this.core.learnedSkills.get("zhuge_jiguan_suanjin")?.isEvolved;
    this.core.popups.showPassiveTrigger("force_crit", translate("passive.forceCrit"), 0xffd700);
    return wholeDamage(damage * (isMaster ? 2 : 1.5));
  }

  /** The wound goes on hurting, at most three times over. */
  private breakArmor(target: SkillTarget, damage: number): void {
    const { core } = this;
    const skill = core.publicSkills.get("armor_break");
    if (!skill) return;
    // A tenth of the hit at level 1 and five points more for each further level: a hit of 100 at
    // level 3 hurts for 20 a tick. Small hits still make 1.
    const tick = Math.max(1, wholeDamage((damage * (10 + 5 * (skill.level - 1))) / 100));
    const runs = this.armorBreaks.get(target.id) ?? 0;
    // At the limit no wound is added and none is renewed, but the signs below are shown all the
    // same.
    if (target.isAlive && runs < ARMOR_BREAK.MAX_RUNS) {
      // The place is taken now and given back when the chain of ticks ends, so both must stay in
      // pairs.
      this.armorBreaks.set(target.id, runs + 1);
      this.runArmorBreak(remember(target), tick, skill.isEvolved ? 8 : 6);
    }
    core.popups.showPassiveTrigger("armor_break", translate("passive.armorBreak"), 0xcc3300);
    if (!skill.isEvolved) return;
    core.skillVisuals.triggerArmorBreakHit(target.worldX, target.worldY);
    core.skillVisuals.triggerArmorCrack(target.worldX, target.worldY);
  }

  private runArmorBreak(wounded: RememberedTarget<SkillTarget>, damage: number, ticks: number): void {
    // Each tick books the next, which leaves room to stop as soon as the bearer is dead or has
    // become another one.
    this.core.scheduleTimer(ARMOR_BREAK.INTERVAL_MS, () => {
      const { target, id } = wounded;
      // Read before the damage is dealt. If a tick kills with more to come, one further call is
      // booked, which finds the enemy gone and frees the place.
      const isAlive = isStillAlive(wounded);
      if (isAlive) target.takeDamage(damage, target.worldX, target.worldY, 0, "fire");
      if (isAlive && ticks > 1) {
        this.runArmorBreak(wounded, damage, ticks - 1);
        return;
      }
      // Counted under the id from when the wound was made, not the target's present one, which may
      // belong to a new enemy. The last wound removes the entry, so the map doesn't grow with the
      // dead.
      const runs = (this.armorBreaks.get(id) ?? 1) - 1;
      if (runs > 0) this.armorBreaks.set(id, runs);
      else this.armorBreaks.delete(id);
    });
  }

  processLifeSteal(damage: number): void {
    const percent = this.core.bonusStats.get("lifeSteal") ?? 0;
    const isSkilled = this.core.publicSkills.has("life_steal");
    // The two sources round differently: gear saves up its fractions, while the learned skill
    // gives at least 1 on each hit. The lifeSteal bonus counts for nothing until that skill is
    // owned.
    const amount =
      this.stealByGear(damage) + (isSkilled ? Math.max(1, wholeDamage((damage * percent) / 100)) : 0);
    if (amount <= 0) return;
    heal(amount);
    if (amount >= 2)
      this.core.popups.showPassiveTrigger("life_steal", translate("passive.lifeSteal", { amount }), 0xff4444);
  }

  /** Small hits add up, so that many of them heal no more than they should. */
  private stealByGear(damage: number): number {
    // The stat is in percent and the cap a fraction, hence the 100. At 3 percent, hits of 10 drain
    // 0.3 each: the fourth brings the sum to 1.2, gives 1 and leaves 0.2.
    const percent = Math.min(this.bonus.getWornStat("lifeSteal"), 100 * STAT_CAPS.LIFESTEAL_RATE);
    this.stolen += (validDamage(damage) * percent) / 100;
    const whole = Math.floor(this.stolen);
    this.stolen -= whole;
    return whole;
  }

  tryDodge(): boolean {
    const { core } = this;
    const lightness = core.learnedSkills.get("qingling_shenfa");
    const mechanism = core.learnedSkills.get("zhuge_jiguan_suanjin");
    // All sources add up to one roll. The cap holds for worn pieces alone, so the sum can go
    // beyond it.
    const percent =
      (core.bonusStats.get("dodgeChance") ?? 0) +
      Math.min(this.bonus.getWornStat("dodge"), 100 * STAT_CAPS.DODGE_RATE) +
      (lightness ? 10 : 0) +
      (mechanism ? SKILL_FIGURES.zhuge_jiguan_suanjin(mechanism.level, mechanism.isEvolved) : 0);
    if (percent <= 0 || !chance(percent / 100)) return false;
    core.popups.showDodge();
    // A dodge owed to bonuses or gear alone lends no force; one of these two skills must be
    // learned. Another dodge sets the limit anew instead of adding to it.
    if (lightness || mechanism) this.forcedCritUntil = core.scene.clock.playTime + FORCED_CRIT_MS;
    if (mechanism) {
      core.popups.showPassiveTrigger("jiguan_dodge", translate("passive.jiguanDodge"), 0x228b22);
      core.skillVisuals.emitParticle(core.player.worldX, core.player.worldY, 0x228b22, "wind");
    }
    core.comboEffects.onDodge();
    return true;
  }

  /** True once after a dodge that called for it. */
  shouldForceCrit(): boolean {
    const isForced = this.core.scene.clock.playTime < this.forcedCritUntil;
    // Cleared whether or not it was still in time, so a second call gives false until another such
    // dodge.
    this.forcedCritUntil = Number.NEGATIVE_INFINITY;
    return isForced;
  }

  tryImmuneFatalDamage(): boolean {
    const isHard = this.core.publicSkills.get("iron_shirt")?.isEvolved ?? false;
    // One time in five, and the dice are rolled only for an evolved iron_shirt.
    if (!isHard || !chance(0.2)) return false;
    this.core.popups.showInvincible();
    return true;
  }

  /** The living in the circle: the boss first, then the nearest. */
  getEnemiesInRange(enemies: readonly Enemy[], x: number, y: number, radius: number): SkillTarget[] {
    return targetsInRange(enemies, this.core.boss, x, y, radius);
  }

  getNearestEnemies(
    enemies: readonly Enemy[],
    x: number,
    y: number,
    maxRange: number,
    count: number,
  ): SkillTarget[] {
    // Cut after sorting, so a boss in range takes one of the places.
    return targetsInRange(enemies, this.core.boss, x, y, maxRange).slice(0, count);
  }

  /** The middle of the enemies in the circle; the boss doesn't count. */
  findDensestPoint(
    enemies: readonly Enemy[],
    x: number,
    y: number,
    radius: number,
  ): { x: number; y: number } | null {
    return middleOfEnemies(enemies, x, y, radius);
  }

  elementToHitEffectType(element: string, skillId?: string): HitEffectType {
    return elementToHitEffectType(element, skillId);
  }
  particleTypeToHitEffectType(particleType: string): HitEffectType {
    return particleTypeToHitEffectType(particleType);
  }
}
