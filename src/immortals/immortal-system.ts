import type { BattleScene } from "../battle/battle-scene";
import { GameConfig, type RealmId } from "../core/config";
import { eventBus } from "../core/event-bus";
import { GameEvents } from "../core/game-events";
import { gameState } from "../core/game-state";
import { IMMORTALS, type ImmortalDefinition } from "./immortal-catalogue";
import { immortalText } from "./immortal-words";

/** The dead master who is called at the remains and then fights along. */
export class ImmortalSystem {
  private immortal: ImmortalDefinition | null = null;
  private summonMs = 0;
  private state: "idle" | "summoning" | "active" = "idle";

  constructor(protected readonly scene: BattleScene) {}

  startSummon(realm: RealmId, immortalId?: string): void {
    const forced = immortalId === undefined ? undefined : IMMORTALS[immortalId];
    this.immortal =
      forced ?? Object.values(IMMORTALS).find((one) => one.realm === realm) ?? IMMORTALS.shi_gang ?? null;
    this.state = this.immortal ? "summoning" : "idle";
    this.summonMs = 0;
  }

  update(elapsedMs: number): void {
    if (this.state !== "summoning" || !this.immortal) return;
    this.summonMs += elapsedMs;
    if (this.summonMs < GameConfig.SUMMON.SHIELD_DURATION) return;
    this.state = "active";
    gameState.summonImmortal(this.immortal.id);
    eventBus.emit(GameEvents.IMMORTAL_SUMMON_COMPLETE, this.immortal.id);
  }

  isSummoning(): boolean {
    return this.state === "summoning";
  }
  isActive(): boolean {
    return this.state === "active";
  }
  getCurrentImmortal(): ImmortalDefinition | null {
    return this.immortal;
  }
  getCurrentImmortalName(): string | null {
    return this.immortal && immortalText(this.immortal.id, "title");
  }

  initContextualDialogues(_immortalId: string): void {}
  recordKillForContext(): void {}
  notifyCloseCall(): void {}
  showNearDeathDialogue(): void {}
  showBossKillDialogue(): void {}
  showMilestoneDialogue(): void {}
  destroy(): void {}
}
