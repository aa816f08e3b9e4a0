import type { BattleScene } from "../battle/battle-scene";

/** The card that introduces the summoned immortal. Calls back once, when it is closed. */
export class ImmortalIntroOverlay {
  constructor(protected readonly scene: BattleScene) {}

  showFullIntro(_immortalId: string, onDone?: () => void): void {
    onDone?.();
  }
  showBriefIntro(_immortalId: string, onDone?: () => void): void {
    onDone?.();
  }
  isVisible(): boolean {
    return false;
  }
  hide(): void {}
  destroy(): void {}
}
