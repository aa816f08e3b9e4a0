import { type EventBus, eventBus } from "../core/bus/event-bus";
import { GameConfig } from "../core/config";
import { GameLogger } from "../core/logger";
import { type GameManager, gameManager } from "../core/state/game-manager";
import { every, now } from "../core/time";
import { STAMINA_FOR_AD } from "../platform/ads/ad-rewards";
import { type AdSystem, adSystem } from "../platform/ads/ad-system";

const log = GameLogger.create("StaminaSystem");

const StaminaConfig = {
  maxStamina: GameConfig.ECONOMY.STAMINA_MAX,
  costPerBattle: GameConfig.ECONOMY.STAMINA_COST,
  /** Milliseconds for each point that comes back. */
  regenInterval: 360_000,
} as const;

export const StaminaEvents = {
  STAMINA_CHANGED: "stamina:changed",
  STAMINA_REGEN: "stamina:regen",
  STAMINA_FULL: "stamina:full",
  STAMINA_EMPTY: "stamina:empty",
  STAMINA_AD_RECOVERY: "stamina:adRecovery",
} as const;

declare module "../core/bus/event-payloads" {
  interface EventPayloads {
    "stamina:changed": [stamina: { current: number; max: number }];
    "stamina:regen": [stamina: { amount: number; current: number; max: number }];
    "stamina:full": [];
    "stamina:empty": [stamina: { current: number; required: number }];
    "stamina:adRecovery": [
      stamina: { amount: number; current: number; max: number; remainingAdRecovery: number },
    ];
  }
}

/** Every battle costs stamina; it comes back with time, whether the game runs or not. */
export class StaminaSystem {
  private current: number = StaminaConfig.maxStamina;
  /** When the last point came back, or the last battle began. */
  private lastRegenTime = now();
  private readonly stopTimer: () => void;

  constructor(
    private readonly manager: GameManager,
    private readonly bus: EventBus,
    private readonly ads: Pick<AdSystem, "getRemainingCount"> = adSystem,
  ) {
    // Looks often enough that a point is never long overdue, and gives all that have passed: a phone that slept for
    // two hours wakes this timer once.
    this.stopTimer = every(StaminaConfig.regenInterval / 12, () => this.regenerate());
  }

  getCurrent(): number {
    return this.current;
  }
  getMax(): number {
    return StaminaConfig.maxStamina;
  }
  getCostPerBattle(): number {
    return StaminaConfig.costPerBattle;
  }
  canStartBattle(): boolean {
    return this.current >= StaminaConfig.costPerBattle;
  }

  /** Milliseconds; 0 when full. */
  getTimeUntilNextRegen(): number {
    if (this.current >= StaminaConfig.maxStamina) return 0;
    return Math.max(0, StaminaConfig.regenInterval - (now() - this.lastRegenTime));
  }

  consumeForBattle(): boolean {
    if (!this.canStartBattle()) {
      this.bus.emit(StaminaEvents.STAMINA_EMPTY, {
        current: this.current,
        required: StaminaConfig.costPerBattle,
      });
      return false;
    }
    // A point on its way isn't lost, unless there was none: a full bar begins to wait now.
    if (this.current >= StaminaConfig.maxStamina) this.lastRegenTime = now();
    this.current -= StaminaConfig.costPerBattle;
    this.keep();
    this.tellChange();
    log.info(`消耗 ${StaminaConfig.costPerBattle} 點體力，剩餘 ${this.current}`);
    return true;
  }

  getAdRecoveryRemaining(): number {
    return this.ads.getRemainingCount("stamina_recovery");
  }

  /** The refill for an ad that was shown, and has been counted there. */
  recoverWithAd(): boolean {
    if (this.current >= StaminaConfig.maxStamina) {
      log.info("體力已滿，無需回復");
      return false;
    }
    const before = this.current;
    this.current = Math.min(before + STAMINA_FOR_AD, StaminaConfig.maxStamina);
    this.keep();
    this.bus.emit(StaminaEvents.STAMINA_AD_RECOVERY, {
      amount: this.current - before,
      current: this.current,
      max: StaminaConfig.maxStamina,
      remainingAdRecovery: this.getAdRecoveryRemaining(),
    });
    this.tellChange();
    return true;
  }

  /** May lift stamina above the maximum; then nothing comes back until it's below again. */
  setState({ current }: { current: number }): void {
    this.current = current;
    this.catchUp();
    this.keep();
  }

  /** After a slot was loaded: what it holds, and what has come back since. */
  loadFromGameManager(): void {
    const { stamina, lastStaminaRecover } = this.manager.playerData;
    this.current = stamina;
    this.lastRegenTime = lastStaminaRecover;
    this.catchUp();
    this.keep();
  }

  /** Gives what has come back by now, and tells of it. */
  regenerate(): void {
    const amount = this.catchUp();
    if (amount <= 0) return;
    this.keep();
    this.bus.emit(StaminaEvents.STAMINA_REGEN, {
      amount,
      current: this.current,
      max: StaminaConfig.maxStamina,
    });
    this.tellChange();
    if (this.current >= StaminaConfig.maxStamina) this.bus.emit(StaminaEvents.STAMINA_FULL);
  }

  /** Gives every point whose time has passed; the part of the next one that has passed counts on. */
  private catchUp(): number {
    // A device whose clock was set back must not wait for the future to return.
    this.lastRegenTime = Math.min(this.lastRegenTime, now());
    const points = Math.floor((now() - this.lastRegenTime) / StaminaConfig.regenInterval);
    if (points <= 0) return 0;
    const gain = Math.max(0, Math.min(points, StaminaConfig.maxStamina - this.current));
    this.current += gain;
    this.lastRegenTime += points * StaminaConfig.regenInterval;
    return gain;
  }

  private tellChange(): void {
    this.bus.emit(StaminaEvents.STAMINA_CHANGED, { current: this.current, max: StaminaConfig.maxStamina });
  }

  /** The player's record carries stamina into the saves. */
  private keep(): void {
    this.manager.updatePlayerData({
      stamina: this.current,
      staminaMax: StaminaConfig.maxStamina,
      lastStaminaRecover: this.lastRegenTime,
    });
  }

  destroy(): void {
    this.stopTimer();
  }
}

export const staminaSystem = new StaminaSystem(gameManager, eventBus);
