import type { EventPayloads } from "../../core/event-payloads";
import type { BattleScene } from "../battle-scene";

/** What the battle shows when a skill evolves, skills combine, a boon is found or an event begins and ends. */
export class BattleAnnouncements {
  constructor(protected readonly scene: BattleScene) {}

  onPlayerDamage(_damage: number): void {}
  onSkillEvolved(_skill: EventPayloads["skill:evolved"][0]): void {}
  onComboActivated(_combo: { id: string; name: string; effect?: string; description?: string }): void {}
  onRecipeBoonAcquired(_recipeId: string, _equipmentId: string): void {}
  playEventIntro(_name: string, _theme: string, _immortalLine: string, onComplete?: () => void): void {
    onComplete?.();
  }
  showEventOutro(_name: string, _success: boolean, _immortalLine: string): void {}
  destroy(): void {}
}
