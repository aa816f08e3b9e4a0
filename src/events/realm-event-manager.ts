import type { BattleScene } from "../battle/battle-scene";
import type { RealmId } from "../core/config";
import type { Point } from "./realm-event-system";
import type { RealmEvent } from "./realm-events";

export interface RealmEventManagerConfig {
  realm: RealmId;
  maxEventsPerBattle: number;
  firstEventDelay: number;
  eventInterval: number;
  bossPhaseThreshold: number;
  enableChainEvents: boolean;
  chainEventProbabilityModifier: number;
  useNewPoolTrigger: boolean;
  poolSkipChance: number;
}

export interface RealmEventManagerCallbacks {
  onEventStart: (event: RealmEvent) => void;
  onEventEnd: (event: RealmEvent, success: boolean) => void;
  onDialogue: (text: string) => void;
  getPlayerPosition: () => Point;
  getCameraPosition: () => Point;
  spawnEnemy: (x: number, y: number, kind?: string) => void;
  onUpgradePublicSkill: (skillId: string) => boolean;
}

export class NewRealmEventManager {
  constructor(
    protected readonly scene: BattleScene,
    protected readonly config: RealmEventManagerConfig,
    protected readonly callbacks: RealmEventManagerCallbacks,
  ) {}

  registerEvents(_events: readonly RealmEvent[]): void {}
  registerChainEvents(_events: readonly RealmEvent[]): void {}
  update(_elapsedMs: number): void {}
  destroy(): void {}
}
