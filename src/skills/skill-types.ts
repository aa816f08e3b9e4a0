/** A skill as its catalogue describes it. */
export interface SkillConfig {
  id: string;
  name: string;
  type: string;
}

export interface OwnedSkill {
  config: SkillConfig;
  level: number;
  isEvolved: boolean;
}

/** One card of the choice. */
export interface SkillOption {
  config: SkillConfig;
  currentLevel: number;
}

export interface CooldownEntry {
  config: SkillConfig;
  level: number;
  currentCooldown: number;
}

export interface SkillCombo {
  id: string;
  name: string;
  effect: string;
  description: string;
}
