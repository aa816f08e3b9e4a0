import type Phaser from "phaser";
import { type EventBus, eventBus } from "../bus/event-bus";
import { GameEvents } from "../bus/game-events";
import { GameLogger } from "../logger";
import { type SceneManager, sceneManager } from "../screen/scene-manager";
import { type KeptRecords, keptRecords } from "../storage/kept-records";
import {
  completePlayerData,
  createNewPlayerData,
  type PlayerData,
  type StoredPlayerData,
} from "./player-data";

const log = GameLogger.create("GameManager");

/** Who keeps the player's stamina, and who the saves. */
interface Keepers {
  stamina: {
    canStartBattle(): boolean;
    getCurrent(): number;
    setState(state: { current: number }): void;
  };
  saves: { load(): boolean; save(): boolean };
}

/** Holds the engine's game, the player's record and the account's reset. */
export class GameManager {
  private engine: Phaser.Game | undefined;
  private player: PlayerData | undefined;
  private readonly keepers: Partial<Keepers> = {};
  private readonly paused: Phaser.Scene[] = [];

  constructor(
    private readonly bus: EventBus,
    private readonly records: KeptRecords = keptRecords,
    private readonly scenes: SceneManager = sceneManager,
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

  register(keepers: Partial<Keepers>): void {
    Object.assign(this.keepers, keepers);
  }

  loadGame(): boolean {
    return this.keepers.saves?.load() ?? false;
  }

  saveGame(): boolean {
    return this.keepers.saves?.save() ?? false;
  }

  /** False when a battle couldn't start, or so much isn't there. */
  consumeStamina(amount: number): boolean {
    const { stamina } = this.keepers;
    if (!stamina?.canStartBattle() || stamina.getCurrent() < amount) return false;
    stamina.setState({ current: stamina.getCurrent() - amount });
    return true;
  }

  getCurrentScene(): Phaser.Scene | undefined {
    return this.scenes.getActiveScene();
  }

  changeScene(key: string, data?: object): void {
    const scene = this.getCurrentScene();
    if (!scene) return;
    this.bus.emit(GameEvents.SCENE_CHANGE, key, data);
    scene.scene.start(key, data);
  }

  pause(): void {
    const scene = this.getCurrentScene();
    if (!scene) return;
    scene.sys.pause();
    this.paused.push(scene);
    this.bus.emit(GameEvents.GAME_PAUSE);
  }

  /** Wakes what `pause` has stopped, but nothing that has ended since. */
  resume(): void {
    for (const { sys } of this.paused.splice(0)) if (sys.isPaused()) sys.resume();
    this.bus.emit(GameEvents.GAME_RESUME);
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
