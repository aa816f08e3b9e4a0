import { gameState } from "../core/game-state";

interface Fadeable {
  setAlpha(alpha: number): unknown;
}

/** How strongly the player's own effects show. */
export class PlayerFxPolicy {
  /** Once in the life of the page; later calls do nothing. */
  static installListener(): void {}
  static register<T extends Fadeable>(effect: T): T {
    return effect;
  }
  static getAlpha(): number {
    return gameState.getPlayerFxAlpha();
  }
  static shouldRender(): boolean {
    return gameState.playerFxIntensity !== "off";
  }
  static reapplyAll(): void {}
  static clear(): void {}
}
