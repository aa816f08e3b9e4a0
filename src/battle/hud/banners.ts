import type { BattleScene } from "../battle-scene";

/** Short messages over the battle. */
export class BattleBanners {
  constructor(protected readonly scene: BattleScene) {}

  showWarningText(_text: string, _icon?: string): void {}
  showBoonBanner(_name: string): void {}
  showComboBanner(_combo: { id: string; name: string }): void {}
  showWishUnlockBanner(_wish: { immortalId: string; stage: number; title: string }): void {}
  showResonanceBanner(_nameKey: string, _descriptionKey: string): void {}
  showLingshiGained(_amount: number): void {}
  destroy(): void {}
}
