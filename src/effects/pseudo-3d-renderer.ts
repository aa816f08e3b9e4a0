import type { BattleScene } from "../battle/battle-scene";
import type { RealmId } from "../core/config";

export class Pseudo3DRenderer {
  constructor(
    protected readonly scene: BattleScene,
    protected readonly realm: RealmId,
    protected readonly bgColor: number,
    protected readonly gridColor: number,
  ) {}

  drawGround(_stepMs: number, _cameraX: number, _cameraY: number): void {}
  update(_elapsedMs: number, _cameraX: number, _cameraY: number, _lightX: number, _lightY: number): void {}
  destroy(): void {}
}
