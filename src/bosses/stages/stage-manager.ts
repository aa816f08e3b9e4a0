import type { BattleScene } from "../../battle/battle-scene";

export type PlayerPositionProvider = () => { x: number; y: number } | null;

/** What the field itself does during one boss's fight. */
export class BossStageManager {
  protected getPlayerPosition: PlayerPositionProvider = () => null;

  constructor(protected readonly scene: BattleScene) {}

  setPlayerPositionProvider(provider: PlayerPositionProvider): void {
    this.getPlayerPosition = provider;
  }
  update(_cameraX: number, _cameraY: number): void {}
  destroy(): void {}
}
