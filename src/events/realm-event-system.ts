/*
 * A base for a realm's own events: it keeps the scene, the realm and the callbacks for subclasses
 * to use, and by itself does nothing on update or destroy.
 */
import type { BattleScene } from "../battle/battle-scene";
import type { RealmId } from "../core/config";

export interface Point {
  x: number;
  y: number;
}

export interface RealmEventCallbacks {
  onEventStart: (event: { name: string }) => void;
  onEventEnd: (event: { name: string }) => void;
  getPlayerPosition: () => Point;
  getCameraPosition: () => Point;
}

export class RealmEventSystem {
  constructor(
    protected readonly scene: BattleScene,
    protected readonly realm: RealmId,
    protected readonly callbacks: RealmEventCallbacks,
  ) {}

  update(_elapsedMs: number): void {}
  destroy(): void {}
}
