import { type EventBus, eventBus } from "../core/bus/event-bus";
import { GameEvents } from "../core/bus/game-events";
import { GameConfig } from "../core/config";
import { GameLogger } from "../core/logger";
import { type GameManager, gameManager } from "../core/state/game-manager";
import { every, now } from "../core/time";
import { STAMINA_FOR_AD } from "../platform/ads/ad-rewards";
import { type AdSystem, adSystem } from "../platform/ads/ad-system";

const log = GameLogger.create("StaminaSystem");

const STAMINA = {
  maxStamina: GameConfig.ECONOMY.STAMINA_MAX as number,
  costPerBattle: GameConfig.ECONOMY.STAMINA_COST as number,
  /** Milliseconds for each step in which stamina comes back. */
  regenInterval: 360_000,
  /** Points a step. */
  regenAmount: 1,
  /** What a whole refill costs in jade. */
  yuanbaoCost: 50,
};
type StaminaConfig = Readonly<typeof STAMINA>;

interface StaminaState {
  current: number;
  /** When the last point came back, or the last battle began. */
  lastRegenTime: number;
}

const StaminaEvents = {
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
  private readonly config: StaminaConfig;
  private readonly state: StaminaState;
  private readonly stopTimer: () => void;

  constructor(
    private readonly manager: GameManager,
    private readonly bus: EventBus,
    private readonly ads: Pick<AdSystem, "getRemainingCount"> = adSystem,
    config: Partial<StaminaConfig> = {},
  ) {
    this.config = { ...STAMINA, ...config };
    this.state = { current: this.config.maxStamina, lastRegenTime: now() };
    // Looks often enough that a point is never long overdue, and gives all that have passed: a phone that slept for
    // two hours wakes this timer once, and not at once.
    this.stopTimer = every(this.config.regenInterval / 12, () => this.regenerate());
    bus.on(GameEvents.GAME_RESUME, this.regenerate, this);
  }

  getCurrent(): number {
    return this.state.current;
  }
  getMax(): number {
    return this.config.maxStamina;
  }
  getCostPerBattle(): number {
    return this.config.costPerBattle;
  }
  canStartBattle(): boolean {
    return this.state.current >= this.config.costPerBattle;
  }

  getRemainingBattles(): number {
    return Math.floor(this.state.current / this.config.costPerBattle);
  }

  /** Milliseconds; 0 when full. */
  getTimeUntilNextRegen(): number {
    if (this.state.current >= this.config.maxStamina) return 0;
    return Math.max(0, this.config.regenInterval - (now() - this.state.lastRegenTime));
  }

  /** Milliseconds; 0 when full. */
  getTimeUntilFull(): number {
    const { maxStamina, regenInterval, regenAmount } = this.config;
    const steps = Math.ceil((maxStamina - this.state.current) / regenAmount);
    return steps <= 0 ? 0 : this.getTimeUntilNextRegen() + (steps - 1) * regenInterval;
  }

  consumeForBattle(): boolean {
    if (!this.canStartBattle()) {
      this.bus.emit(StaminaEvents.STAMINA_EMPTY, {
        current: this.state.current,
        required: this.config.costPerBattle,
      });
      return false;
    }
    // A point on its way isn't lost, unless there was none: a full bar begins to wait now.
    if (this.state.current >= this.config.maxStamina) this.state.lastRegenTime = now();
    this.state.current -= this.config.costPerBattle;
    this.keep();
    this.tellChange();
    log.info(`消耗 ${this.config.costPerBattle} 點體力，剩餘 ${this.state.current}`);
    return true;
  }

  getAdRecoveryRemaining(): number {
    return this.ads.getRemainingCount("stamina_recovery");
  }

  /** The refill for an ad that was shown, and has been counted there. */
  recoverWithAd(): boolean {
    if (this.state.current >= this.config.maxStamina) {
      log.info("體力已滿，無需回復");
      return false;
    }
    const before = this.state.current;
    this.state.current = Math.min(before + STAMINA_FOR_AD, this.config.maxStamina);
    this.keep();
    this.bus.emit(StaminaEvents.STAMINA_AD_RECOVERY, {
      amount: this.state.current - before,
      current: this.state.current,
      max: this.config.maxStamina,
      remainingAdRecovery: this.getAdRecoveryRemaining(),
    });
    this.tellChange();
    return true;
  }

  /** A whole refill for jade, which whoever calls this takes in the same `saveSystem.together`. */
  recoverWithYuanbao(): { success: boolean; cost: number } {
    const success = this.fillUp();
    return { success, cost: success ? this.config.yuanbaoCost : 0 };
  }

  refillOnLevelUp(): void {
    this.fillUp();
  }

  private fillUp(): boolean {
    const missing = this.config.maxStamina - this.state.current;
    if (missing <= 0) return false;
    this.state.current += missing;
    this.keep();
    this.tellChange();
    this.bus.emit(StaminaEvents.STAMINA_FULL);
    log.info(`體力回滿 +${missing}`);
    return true;
  }

  /** A gift that may lift stamina above the maximum, but not above `most`; what was more before stays. */
  overfill(amount: number, most = Number.POSITIVE_INFINITY): void {
    const { current } = this.state;
    this.setState({ current: Math.max(current, Math.min(current + amount, most)) });
    this.tellChange();
  }

  /** May lift stamina above the maximum; then nothing comes back until it's below again. */
  setState(changes: Partial<StaminaState>): void {
    Object.assign(this.state, changes);
    this.catchUp();
    this.keep();
  }

  /** After a slot was loaded: what it holds, and what has come back since. */
  loadFromGameManager(): void {
    const { stamina, lastStaminaRecover } = this.manager.playerData;
    this.state.current = stamina;
    this.state.lastRegenTime = lastStaminaRecover;
    this.catchUp();
    this.keep();
  }

  /** Gives what has come back by now, and tells of it. */
  private regenerate(): void {
    const amount = this.catchUp();
    if (amount <= 0) return;
    this.keep();
    this.bus.emit(StaminaEvents.STAMINA_REGEN, {
      amount,
      current: this.state.current,
      max: this.config.maxStamina,
    });
    this.tellChange();
    if (this.state.current >= this.config.maxStamina) this.bus.emit(StaminaEvents.STAMINA_FULL);
  }

  /** Gives every point whose time has passed; the part of the next one that has passed counts on. */
  private catchUp(): number {
    // A device whose clock was set back must not wait for the future to return.
    this.state.lastRegenTime = Math.min(this.state.lastRegenTime, now());
    const steps = Math.floor((now() - this.state.lastRegenTime) / this.config.regenInterval);
    if (steps <= 0) return 0;
    const gain = Math.max(
      0,
      Math.min(steps * this.config.regenAmount, this.config.maxStamina - this.state.current),
    );
    this.state.current += gain;
    this.state.lastRegenTime += steps * this.config.regenInterval;
    return gain;
  }

  private tellChange(): void {
    this.bus.emit(StaminaEvents.STAMINA_CHANGED, {
      current: this.state.current,
      max: this.config.maxStamina,
    });
  }

  /** The player's record carries stamina into the saves. */
  private keep(): void {
    this.manager.updatePlayerData({
      stamina: this.state.current,
      staminaMax: this.config.maxStamina,
      lastStaminaRecover: this.state.lastRegenTime,
    });
  }

  destroy(): void {
    this.stopTimer();
    this.bus.off(GameEvents.GAME_RESUME, this.regenerate, this);
  }
}

export const staminaSystem = new StaminaSystem(gameManager, eventBus);
gameManager.register({ stamina: staminaSystem });
