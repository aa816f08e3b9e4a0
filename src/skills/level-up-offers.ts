import type { SkillSystemCore } from "./skill-system-core";
import type { SkillConfig, SkillId } from "./skill-types";

/** Which skills a level-up offers, and what happens to those that were chosen: evolutions and combinations. */
export class SkillSelectionManager {
  constructor(protected readonly core: SkillSystemCore) {}

  getAvailableSkillsForSelection(_count = 3): SkillConfig[] {
    return [];
  }
  checkSkillEvolution(_skillId: SkillId): void {}
  checkCombos(): void {}
}
