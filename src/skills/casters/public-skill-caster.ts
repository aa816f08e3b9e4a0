/*
 * Casts the player's public skills frame by frame and passes each cast to the handler for its
 * behaviour. A cast works out the damage, bundles it with the skill, the enemies and the player's
 * position, and returns whether it took place. Only after a success does the frame loop set the
 * cooldown and record the use. The cooldown is read and set here, but not counted down.
 */
import type { Enemy } from "../../battle/enemies/enemy";
import { gameState } from "../../core/game-state";
import type { HitEffectType } from "../../effects/hit-effect-catalogue";
import type { SkillBonusManager } from "../bonus-stats";
import type { SkillDamageEngine } from "../skill-damage-engine";
import type { SkillSystemCore } from "../skill-system-core";
import type { AoeExplosion, PublicSkillConfig, PublicSkillId, PublicSkillInstance } from "../skill-types";
import { explodeFor } from "./area-explosion";
import { SkillAreaHandler } from "./area-handler";
import type { Cast } from "./cast";
import { getSkillElementColor } from "./element-colors";
import { SkillProjectileHandler } from "./projectile-handler";
import { cooldownAfterCast, publicSkillDamage } from "./public-skill-damage";

/** Casts what is ready of the public skills. */
export class PublicSkillCaster {
  private readonly projectiles: SkillProjectileHandler;
  private readonly areas: SkillAreaHandler;
  /**
   * Bound to the core once, so createAoeExplosion only passes its arguments through.
   */
  private readonly explode: AoeExplosion;

  constructor(
    private readonly core: SkillSystemCore,
    damage: SkillDamageEngine,
    private readonly bonus: SkillBonusManager,
  ) {
    this.explode = explodeFor(core);
    this.projectiles = new SkillProjectileHandler(core, damage, bonus);
    this.areas = new SkillAreaHandler(core, damage, bonus);
  }

  /** Each frame. What finds nothing to hit stays ready and tries again in the next. */
  autoUsePublicSkills(enemies: readonly Enemy[]): void {
    const { core, bonus } = this;
    for (const skill of core.publicSkills.values()) {
      const { behavior, cooldown, element } = skill.config;
      // Passive and orbit skills aren't cast by the loop, and one that is still cooling down is
      // skipped before its damage is worked out.
      if (behavior === "passive" || behavior === "orbit" || skill.currentCooldown > 0) continue;
      if (!this.cast(skill, enemies)) continue;
      // The reduction is read anew at each cast, so a bonus gained in the meantime counts here
      // from the next cast on.
      skill.currentCooldown = cooldownAfterCast(cooldown, bonus.getTotalCooldownReductionPercent());
      gameState.recordSkillUse();
      // Without skill_mastery the optional chain gives undefined, so there is no flash. The colour
      // is that of the skill just cast, not of the mastery.
      if (core.publicSkills.get("skill_mastery")?.isEvolved)
        core.skillVisuals.triggerMasterySkillFlash(getSkillElementColor(element));
    }
  }

  /**
   * Casts at once: it neither looks at the cooldown nor sets it, and records no use. False means
   * that the player doesn't have the skill or that the cast came to nothing.
   */
  usePublicSkill(skillId: PublicSkillId, enemies: readonly Enemy[]): boolean {
    const skill = this.core.publicSkills.get(skillId);
    return skill !== undefined && this.cast(skill, enemies);
  }

  private cast(skill: PublicSkillInstance, enemies: readonly Enemy[]): boolean {
    const { worldX: x, worldY: y } = this.core.player;
    const cast: Cast = { skill, enemies, x, y, damage: this.calculatePublicSkillDamage(skill) };
    switch (skill.config.behavior) {
      case "projectile":
        return this.projectiles.useProjectileSkill(cast);
      case "multishot":
        return this.projectiles.useMultishotSkill(cast);
      case "projectile_aoe":
        return this.projectiles.useProjectileAoeSkill(cast);
      case "area":
        return this.areas.useAreaSkill(cast);
      default:
        // A passive or orbit skill gets here when it is cast through usePublicSkill; false reports
        // that nothing happened.
        return false;
    }
  }

  calculatePublicSkillDamage(skill: PublicSkillInstance): number {
    const { core, bonus } = this;
    return publicSkillDamage(skill, { stats: core.bonusStats, talent: bonus.getImmortalDamageMultiplier() });
  }

  createAoeExplosion(
    x: number,
    y: number,
    radius: number,
    damage: number,
    color: number,
    enemies: readonly Enemy[],
    hitEffect: HitEffectType,
  ): void {
    this.explode(x, y, radius, damage, color, enemies, hitEffect);
  }

  createOrbitVisual(_skillId: PublicSkillId, _config: PublicSkillConfig): void {}
  updateOrbitVisual(_skillId: PublicSkillId, _skill: PublicSkillInstance): void {}
  updateOrbitSkills(_elapsedMs: number, _enemies: readonly Enemy[]): void {}
  updateFlyingSwords(_elapsedMs: number, _enemies: readonly Enemy[]): void {}
  clearFlyingSwords(): void {}

  /** How much of a touch the iron thorns give back. */
  getThornsReflectPercent(): number {
    const thorns = this.core.publicSkills.get("lianqi_iron_thorns");
    const effect = thorns?.config.passiveEffect;
    // The base value holds for level 1 and each further level adds to it: with a value of 10 and 5
    // per level, level 3 gives 10 + 5 * 2 = 20. Without the skill or its passive effect the answer
    // is 0.
    return thorns && effect ? effect.value + effect.valuePerLevel * (thorns.level - 1) : 0;
  }
}
