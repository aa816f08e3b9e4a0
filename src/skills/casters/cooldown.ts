import { gameState } from "../../core/state/game-state";
import { getSkillElementColor } from "../catalogue/skill-element-colors";
import type { OwnedSkill, SkillInstance } from "../skill-types";
import type { CasterKit } from "./cast";

/** Seconds by the catalogue, at the skill's level. */
export const cooldownSeconds = ({ config, level }: OwnedSkill): number =>
  "cooldown" in config
    ? config.cooldown
    : config.baseCooldown + (config.stackEffect.cooldownPerLevel ?? 0) * (level - 1);

/** From a catalogue's seconds to the milliseconds until the next cast. */
export const cooldownAfterCast = (seconds: number, reductionPercent: number): number =>
  seconds * Math.max(0.1, 1 - reductionPercent / 100) * 1000;

/** What follows a cast, whatever the skill. */
export function finishCast({ core, bonus }: CasterKit, skill: SkillInstance): void {
  const seconds = cooldownSeconds(skill);
  skill.currentCooldown = cooldownAfterCast(seconds, bonus.getTotalCooldownReductionPercent());
  gameState.recordSkillUse();
  // Swords are called in every frame: their flash would never end, and hide all others.
  if (seconds > 0 && core.publicSkills.get("skill_mastery")?.isEvolved)
    core.skillVisuals.triggerMasterySkillFlash(getSkillElementColor(skill.config.element));
}
