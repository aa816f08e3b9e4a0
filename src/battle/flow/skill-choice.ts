import type { BattleScene } from "../battle-scene";

/** Level-ups and skill books: each gives its choice, one after the other. */
export class SkillChoiceFlow {
  constructor(protected readonly scene: BattleScene) {}

  /** Choices that wait for their turn. */
  get pendingLevelUps(): number {
    return 0;
  }

  onLevelUp(_level: number): void {}
  onSkillBookUsed(): void {}
  /** Opens the choice, or queues it while it can't be shown. */
  showLevelUpSelection(): void {}
  onSkillSelected(_skillId: string): void {}
  onRandomSkill(): void {}
  onRerollSkills(): void {}
  showGrassShoesSelection(): void {}
  /** Play has begun: opens the first of the choices earned before. */
  openPending(): void {}
  /** The boss is dying: an open choice closes and waits its turn again. */
  onBossDeathStart(): void {}
  destroy(): void {}
}
