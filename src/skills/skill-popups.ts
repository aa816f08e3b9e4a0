import type { BattleScene } from "../battle/battle-scene";

/** The small words that rise from the player when a skill does something for them. */
export class SkillPopups {
  constructor(protected readonly scene: BattleScene) {}

  showHeal(_amount: number): void {}
  showSpirit(_amount: number): void {}
  showDodge(): void {}
  showInvincible(): void {}
  /** One popup of a kind at a time: the same key again within half a second shows nothing. */
  showPassiveTrigger(_key: string, _text: string, _color: number): void {}
  showStack(_count: number, _color: number, _label: string): void {}
  showDamageReduction(_percent: number, _durationMs: number): void {}
  destroy(): void {}
}
