import { eventBus } from "../../core/bus/event-bus";
import { GameEvents } from "../../core/bus/game-events";
import type { BossEnemy } from "../boss-enemy";
import type { BossId } from "../boss-types";
import { BaijiStageManager } from "./baiji-stage-manager";
import { FallenBodyStageManager } from "./fallen-body-stage-manager";
import { FallenMagicStageManager } from "./fallen-magic-stage-manager";
import { FallenSwordStageManager } from "./fallen-sword-stage-manager";
import type { BossStageManager } from "./stage-manager";
import { WuyinStageManager } from "./wuyin-stage-manager";

/** Whoever isn't here fights on bare ground. */
const STAGES: Readonly<Partial<Record<BossId, new (boss: BossEnemy) => BossStageManager>>> = {
  fox_demon_baiji: BaijiStageManager,
  fog_demon_wuyin: WuyinStageManager,
  lianqi_boss_lian_wujin: FallenMagicStageManager,
  lianqi_boss_su_wangji: FallenSwordStageManager,
  lianqi_boss_shi_gang: FallenBodyStageManager,
};

/** Opens the stage of the boss that has come, and keeps it until the battle ends. */
export class BossStages {
  current: BossStageManager | undefined;

  constructor() {
    // Before anybody else hears of the death: what the player has done on the stage still stands.
    eventBus.on(GameEvents.BOSS_DEATH_START, this.onBossDeath);
  }

  private readonly onBossDeath = (): void => this.current?.onBossDeath();

  open(boss: BossEnemy): void {
    const Stage = STAGES[boss.id];
    if (Stage) this.current ??= new Stage(boss);
  }

  destroy(): void {
    eventBus.off(GameEvents.BOSS_DEATH_START, this.onBossDeath);
    this.current?.destroy();
    this.current = undefined;
  }
}
