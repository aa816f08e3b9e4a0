import type { SkillOption } from "../../skills/skill-types";
import type { BattleScene } from "../battle-scene";

/** The secrets of the battlefield. Each realm has its own; none is needed to win. */
export class BattleEggs {
  constructor(protected readonly scene: BattleScene) {}

  /** Every frame, also while play stands still: secrets that count wall-clock time. */
  updateAlways(_elapsedMs: number): void {}
  /** Each frame of running play, after the player has moved. */
  update(_elapsedMs: number): void {}

  onSummonStart(): void {}
  /** May put a secret among the cards; tells which of them are special. */
  onChoiceOpened(_options: SkillOption[]): ReadonlySet<number> {
    return new Set();
  }
  /** True when the chosen card was a secret that has now taken effect. */
  onChoiceMade(_skillId: string): boolean {
    return false;
  }
  destroy(): void {}
}
