/*
 * Keeps the battle's core, damage engine and bonuses within reach of subclasses. Its own methods
 * have empty bodies: they accept the battle's calls and leave core, enemies and player as they
 * are.
 */
import type { Enemy } from "../../battle/enemies/enemy";
import type { SkillBonusManager } from "../bonus-stats";
import type { SkillDamageEngine } from "../skill-damage-engine";
import type { SkillSystemCore } from "../skill-system-core";
import type { AoeExplosion } from "../skill-types";

export class SkillImmortalCaster {
  constructor(
    protected readonly core: SkillSystemCore,
    protected readonly damage: SkillDamageEngine,
    protected readonly bonus: SkillBonusManager,
  ) {}

  setAoeExplosionCallback(_explode: AoeExplosion): void {}
  autoUseSkills(_enemies: readonly Enemy[]): void {}
  /** A hit was taken: the chance for the counter-strike of `qin_duanjian_zhongzhu`. */
  onQinPlayerDamaged(): void {}
}
