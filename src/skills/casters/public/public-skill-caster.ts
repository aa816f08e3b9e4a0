/*
 * Picks a handler for each public skill by its behavior and gives it one bundled cast. The pass
 * made on every frame skips skills that are passive, orbiting or still cooling down, and starts a
 * cooldown only when the cast reports success. Orbiting rings and flying swords are moved on by
 * update calls of their own, which take the elapsed time. The handlers work on the same core that
 * the constructor received, and two of them get the caster itself as their kit.
 */
import type { Enemy } from "../../../battle/enemies/enemy";
import type { HitEffectType } from "../../../effects/hit-effect-catalogue";
import type { SkillDamageEngine } from "../../hits/skill-damage-engine";
import type { SkillBonusManager } from "../../passives/bonus-stats";
import type { SkillSystemCore } from "../../skill-system-core";
import type { AoeExplosion, PublicSkillId } from "../../skill-types";
import type { Cast, CasterKit } from "../cast";
import { finishCast } from "../cooldown";
import { explodeFor } from "./area-explosion";
import { SkillAreaHandler } from "./area-handler";
import { SkillChainHandler } from "./chain-handler";
import { FlyingSwords } from "./flying-swords";
import { OrbitRings } from "./orbit-rings";
import { SkillProjectileHandler } from "./projectile-handler";
import { publicDamageOf } from "./public-skill-damage";
import { SkillSpecialHandler } from "./special-handler";

/** Casts what is ready of the public skills. */
export class PublicSkillCaster implements CasterKit {
  private readonly projectiles: SkillProjectileHandler;
  private readonly areas: SkillAreaHandler;
  private readonly chains: SkillChainHandler;
  private readonly swords: FlyingSwords;
  private readonly orbits: OrbitRings;
  private readonly spirits: SkillSpecialHandler;
  private readonly explode: AoeExplosion;

  constructor(
    readonly core: SkillSystemCore,
    readonly damage: SkillDamageEngine,
    readonly bonus: SkillBonusManager,
  ) {
    this.explode = explodeFor(core);
    this.projectiles = new SkillProjectileHandler(core, damage, bonus);
    this.areas = new SkillAreaHandler(core, damage, bonus);
    this.chains = new SkillChainHandler(core, damage, bonus);
    // By now core, damage and bonus are already set on this, so both classes can read the kit even
    // while they are being constructed.
    this.swords = new FlyingSwords(this);
    this.orbits = new OrbitRings(this);
    this.spirits = new SkillSpecialHandler(core);
  }

  /** Each frame. What finds nothing to hit stays ready and tries again in the next. */
  autoUsePublicSkills(enemies: readonly Enemy[]): void {
    for (const skill of this.core.publicSkills.values()) {
      const { id, behavior } = skill.config;
      // Orbit skills are left to updateOrbitSkills, and passive ones have nothing to cast.
      if (behavior === "passive" || behavior === "orbit" || skill.currentCooldown > 0) continue;
      if (this.usePublicSkill(id, enemies)) finishCast(this, skill);
    }
  }

  /**
   * Tells whether a cast took place. It neither checks the cooldown nor starts one;
   * autoUsePublicSkills does both around it. An id that is not in core.publicSkills gives false.
   */
  usePublicSkill(skillId: PublicSkillId, enemies: readonly Enemy[]): boolean {
    const skill = this.core.publicSkills.get(skillId);
    if (!skill) return false;
    const { worldX: x, worldY: y } = this.core.player;
    // Place and damage are fixed at this moment. What strikes later, such as a delayed shell or a
    // spirit, still uses them even if the player has moved or the bonuses have changed.
    const cast: Cast = { skill, enemies, x, y, damage: publicDamageOf(this, skill) };
    switch (skill.config.behavior) {
      case "projectile":
        return this.projectiles.useProjectileSkill(cast);
      case "multishot":
        return this.projectiles.useMultishotSkill(cast);
      case "projectile_aoe":
        return this.projectiles.useProjectileAoeSkill(cast);
      case "area":
        return this.areas.useAreaSkill(cast);
      case "chain":
        return this.chains.useChainSkill(cast);
      case "minion":
        // Minions part by element: swords count as cast whether or not there are enemies, while
        // the others report their own result.
        if (skill.config.element !== "sword") return this.spirits.useMinionSkill(cast);
        this.swords.summon(skill, cast.damage);
        return true;
      default:
        return false;
    }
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

  updateOrbitSkills(elapsedMs: number, enemies: readonly Enemy[]): void {
    this.orbits.update(elapsedMs, enemies);
  }

  updateFlyingSwords(elapsedMs: number, enemies: readonly Enemy[]): void {
    this.swords.update(elapsedMs, enemies);
  }

  /** How much of a touch the iron thorns give back. */
  getThornsReflectPercent(): number {
    const thorns = this.core.publicSkills.get("lianqi_iron_thorns");
    const effect = thorns?.config.passiveEffect;
    // The first level gives the bare value and each further one adds valuePerLevel: 10 with 2 per
    // level makes 10 + 2 * 3 = 16 at level 4. Without the skill or its effect it is 0.
    return thorns && effect ? effect.value + effect.valuePerLevel * (thorns.level - 1) : 0;
  }
}
