import type { EventPayloads } from "../../core/event-payloads";
import type { BattleScene } from "../battle-scene";

export class BattleWaveManager {
  constructor(protected readonly scene: BattleScene) {}

  createWaveUI(_width: number, _height: number): void {}
  onWaveStart(_wave: EventPayloads["wave:start"][0]): void {}
  onSurgeWarning(_surge: EventPayloads["surge:warning"][0]): void {}
  onSurgeStart(_surge: EventPayloads["surge:start"][0]): void {}
  onSurgeEnd(_surge: EventPayloads["surge:end"][0]): void {}
  destroy(): void {}
}
