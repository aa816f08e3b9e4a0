import type Phaser from "phaser";
import { type EventBus, eventBus } from "../bus/event-bus";
import { GameEvents } from "../bus/game-events";
import { GameLogger } from "../logger";
import { type KeptRecords, keptRecords } from "../storage/kept-records";
import {
  completePlayerData,
  createNewPlayerData,
  type PlayerData,
  type StoredPlayerData,
} from "./player-data";

const log = GameLogger.create("GameManager");

/** Who keeps the player's stamina. */
interface StaminaKeeper {
  canStartBattle(): boolean;
  getCurrent(): number;
  setState(state: { current: number }): void;
}

/** Holds the engine's game, the player's record and the account's reset. */
export class GameManager {
  private engine: Phaser.Game | undefined;
  private player: PlayerData | undefined;
  private stamina: StaminaKeeper | undefined;

  constructor(
    private readonly bus: EventBus,
    private readonly records: KeptRecords = keptRecords,
  ) {}

  init(game: Phaser.Game): void {
    this.engine = game;
    log.info("初始化完成");
    this.bus.emit(GameEvents.GAME_READY);
  }

  get game(): Phaser.Game {
    if (!this.engine) throw new Error("GameManager 尚未初始化");
    return this.engine;
  }

  get isReady(): boolean {
    return this.engine !== undefined;
  }

  get playerData(): PlayerData {
    this.player ??= createNewPlayerData();
    return this.player;
  }

  /** Fields that are given replace the record's; the others stay. */
  updatePlayerData(changes: Partial<PlayerData>): void {
    Object.assign(this.playerData, changes);
  }

  register({ stamina }: { readonly stamina: StaminaKeeper }): void {
    this.stamina = stamina;
  }

  /** False when a battle couldn't start, or so much isn't there. */
  consumeStamina(amount: number): boolean {
    const { stamina } = this;
    if (!stamina?.canStartBattle() || stamina.getCurrent() < amount) return false;
    stamina.setState({ current: stamina.getCurrent() - amount });
    return true;
  }

  /**
   * Takes over a stored record whole: nothing of the one before is left. The object stays the same, so whoever
   * holds it goes on writing into the live record.
   */
  replacePlayerData(stored: StoredPlayerData): void {
    const next = completePlayerData(stored);
    const record = this.playerData;
    for (const field of Object.keys(record))
      if (!Object.hasOwn(next, field)) delete record[field as keyof PlayerData];
    Object.assign(record, next);
  }

  /** Makes the running game a new player's: this record and those that the services keep. */
  resetGame(): void {
    this.replacePlayerData({});
    this.records.forgetAll();
    log.info("遊戲已重置");
  }
}

export const gameManager = new GameManager(eventBus);
