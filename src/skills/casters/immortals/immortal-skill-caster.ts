import type { Enemy } from "../../../battle/enemies/enemy";
import type { SkillDamageEngine } from "../../hits/skill-damage-engine";
import type { SkillBonusManager } from "../../passives/bonus-stats";
import type { SkillSystemCore } from "../../skill-system-core";
import type { AoeExplosion, ImmortalSkillId } from "../../skill-types";
import { finishCast } from "../cooldown";
import { strikeAround } from "../strike-around";
import type { ImmortalCast, ImmortalKit } from "./immortal-cast";
import { IMMORTAL_ROUTINES } from "./immortal-routines";
import { strikeBack } from "./qin-wuyou";

/** Casts what is ready of the immortals' own skills. */
export class SkillImmortalCaster implements ImmortalKit {
  explode: AoeExplosion = () => {};

  constructor(
    readonly core: SkillSystemCore,
    readonly damage: SkillDamageEngine,
    readonly bonus: SkillBonusManager,
  ) {}

  setAoeExplosionCallback(explode: AoeExplosion): void {
    this.explode = explode;
  }

  /** Each frame. What finds nothing to do stays ready and tries again in the next. */
  autoUseSkills(enemies: readonly Enemy[]): void {
    for (const skill of this.core.learnedSkills.values())
      if (skill.currentCooldown <= 0 && this.useSkill(skill.config.id, enemies)) finishCast(this, skill);
  }

  useSkill(skillId: ImmortalSkillId, enemies: readonly Enemy[]): boolean {
    const skill = this.core.learnedSkills.get(skillId);
    if (!skill || skill.config.type === "passive") return false;
    const routine = IMMORTAL_ROUTINES[skillId] ?? strikeAround;
    const { worldX: x, worldY: y } = this.core.player;
    const cast: ImmortalCast = { skill, enemies, x, y, damage: this.damage.calculateDamage(skill) };
    return routine(this, cast);
  }

  /** A hit was taken: the chance for the counter-strike of `qin_duanjian_zhongzhu`. */
  onQinPlayerDamaged(): void {
    strikeBack(this);
  }
}
