import * as v from "valibot";
import { type EventBus, eventBus } from "../bus/event-bus";
import { GameEvents } from "../bus/game-events";
import { translate } from "../locale";
import { GameLogger } from "../logger";
import { type GameManager, gameManager } from "../state/game-manager";
import { type GameState, gameState } from "../state/game-state";
import { StoredPlayerData } from "../state/player-data";
import { StoredProgress } from "../state/progress";
import { hashText } from "../storage/hash-text";
import { type KeptRecords, keptRecords } from "../storage/kept-records";
import { type GameStorage, storage } from "../storage/storage";
import { plainRecord } from "../storage/stored-values";
import { now } from "../time";
import { AutoSave } from "./auto-save";
import { mendRecords } from "./mend-records";
import { compareVersions, FIRST_VERSION, migrateSave } from "./migrate-save";
import { decodeSave, encodeSave, parseForeignSave, SaveCodeError } from "./save-code";
import {
  isSound,
  parseRecord,
  SAVE_VERSION,
  type SaveRecord,
  verifyChecksum,
  writeRecord,
} from "./save-record";
import { cleanSnapshot, collectSnapshot, type Snapshot } from "./snapshot";

const log = GameLogger.create("SaveSystem");

const STORAGE_KEY = "zovavid_save";
const SLOTS = [0, 1, 2] as const;
const FLAGS_OF_THE_ACCOUNT = [STORAGE_KEY, "intro_completed", "reincarnation_tutorial_done"];

/** A later version may keep in a save what ours would leave out. */
const isFromLater = (text: string): boolean =>
  compareVersions(parseRecord(text).version ?? FIRST_VERSION, SAVE_VERSION) > 0;

interface SlotInfo {
  slot: number;
  exists: boolean;
  timestamp: number;
  playerName: string;
  level: number;
  realm: string;
  /** Milliseconds of battle. */
  playTime: number;
}

/** The error is for the player to read. */
type SaveCodeExport = { success: true; code: string; version: string } | { success: false; error: string };
type SaveCodeImport = { success: true } | { success: false; error: string };

/**
 * The player's three slots. What was earned is never lost: nothing is written before the first load has ended, a
 * text that can't be read is set aside before its slot is written over, and an import happens whole or not at all.
 */
export class SaveSystem {
  readonly autoSave: AutoSave;
  private slot = 0;
  /** Closed before the first load, and for good once the account is deleted. */
  private writing: "not yet" | "open" | "closed" = "not yet";
  /** The slot that storage last refused to write. */
  private refused: number | undefined;
  /** Slots whose text didn't come into force: however sound it looks, it isn't what the running game holds. */
  private readonly notLoaded = new Set<number>();
  /** The text that was written last: it needs no second look before the next one. */
  private written: string | undefined;
  private readonly catchUps: (() => void)[] = [];

  constructor(
    private readonly bus: EventBus,
    private readonly manager: GameManager,
    private readonly state: GameState,
    private readonly store: GameStorage = storage,
    private readonly records: KeptRecords = keptRecords,
  ) {
    this.autoSave = new AutoSave(store, {
      write: () => (this.writing === "open" ? this.writeCurrent() : undefined),
      apply: (record) => this.wholly(() => this.bringIntoForce(migrateSave(record))),
    });
    records.add({ service: "SaveSystem", forget: () => this.forgetAccount() });
  }

  init(): void {
    log.info("初始化");
    this.migrateOldSave();
    this.attempt("服務資料修復失敗", () => {
      if (this.store.readAgain().length > 0) this.records.readAll();
      if (mendRecords(this.store, this.records.keys, this.lastSnapshot())) this.records.readAll();
    });
  }

  /** Runs after each load and import, once the player's record and the progress are in force. */
  registerCatchUp(catchUp: () => void): void {
    this.catchUps.push(catchUp);
  }

  get currentSlot(): number {
    return this.slot;
  }

  set currentSlot(slot: number) {
    if (SLOTS.some((known) => known === slot)) this.slot = slot;
  }

  getSlotKey(slot: number): string {
    return `${STORAGE_KEY}_slot${slot}`;
  }

  /**
   * For every action that changes two records: a price and its thing, a gift and its mark. The device takes both or
   * neither, whenever the app may die; and an action that throws has changed nothing.
   */
  together<Result>(action: () => Result): Result {
    if (this.writing !== "open") return action();
    const result = this.wholly(action);
    this.write(this.slot);
    return result;
  }

  save(slot = this.slot): boolean {
    // Not in `together`: its callers still hold what the services knew before.
    this.readAgain();
    return this.write(slot);
  }

  private write(slot: number): boolean {
    // Inside of an action that belongs together there's only half of it yet. It saves when it's done.
    if (this.writing !== "open" || this.store.isHeld) {
      log.info(`未寫入存檔 ${slot}: ${this.writing}`);
      return false;
    }
    const success = this.attempt("存檔失敗", () => {
      this.store.hold(() => this.bus.emit(GameEvents.SAVE_START));
      const text = this.writeCurrent();
      this.setAside(slot);
      this.store.commit(this.getSlotKey(slot), text);
      this.written = text;
      log.info(`存檔 ${slot} 已儲存 (${(text.length / 1024).toFixed(1)} KB)`);
    });
    this.refused = success ? undefined : slot;
    if (success) this.notLoaded.delete(slot);
    this.bus.emit(GameEvents.SAVE_COMPLETE, success, slot);
    return success;
  }

  /** What the device failed to tell at first counts as soon as it answers, and all that stands beside it there. */
  private readAgain(): void {
    if (this.writing !== "open" || this.store.isHeld) return;
    this.attempt("讀檔失敗", () => {
      if (this.store.readAgain().length === 0) return;
      this.records.readAll();
      if (this.loadSlot(this.slot)) this.notLoaded.delete(this.slot);
    });
  }

  load(slot = this.slot): boolean {
    this.bus.emit(GameEvents.LOAD_START);
    this.readAgain();
    const success = this.attempt("讀檔失敗", () => this.isOnlyInMemory(slot) || this.loadSlot(slot));
    if (success) this.notLoaded.delete(slot);
    else this.notLoaded.add(slot);
    if (this.writing === "not yet") this.writing = "open";
    this.bus.emit(GameEvents.LOAD_COMPLETE, success, slot);
    return success;
  }

  delete(slot: number): boolean {
    return this.attempt("刪除存檔失敗", () => {
      this.store.removeItem(this.getSlotKey(slot));
      log.info(`存檔 ${slot} 已刪除`);
    });
  }

  hasSave(slot = this.slot): boolean {
    return this.exportSave(slot) !== null;
  }

  getSlotInfoList(): SlotInfo[] {
    return SLOTS.map((slot) => this.getSlotInfo(slot));
  }

  getSlotInfo(slot: number): SlotInfo {
    const text = this.exportSave(slot);
    if (text === null || !isSound(text))
      return { slot, exists: false, timestamp: 0, playerName: "", level: 0, realm: "", playTime: 0 };
    const record = parseRecord(text);
    const player = v.parse(StoredPlayerData, record.playerData);
    const progress = v.parse(StoredProgress, record.progressState);
    return {
      slot,
      exists: true,
      timestamp: record.timestamp ?? 0,
      playerName: player.name ?? "",
      level: player.level ?? 0,
      realm: player.realm ?? "",
      playTime: progress.totalPlayTime ?? 0,
    };
  }

  /** The slot's text as it is stored. */
  exportSave(slot = this.slot): string | null {
    return this.store.getItem(this.getSlotKey(slot));
  }

  importSave(text: string, slot = this.slot): boolean {
    return this.attempt("匯入存檔失敗", () => {
      const record = parseForeignSave(text);
      if (!verifyChecksum(record)) {
        log.warn("匯入存檔校驗失敗");
        return false;
      }
      this.takeOver(record, slot);
      return true;
    });
  }

  /** The slot as a text that the player can carry to another device. */
  exportSaveCode(slot = this.slot): SaveCodeExport {
    const text = this.exportSave(slot);
    if (text === null) return { success: false, error: translate("saveCode.noSave") };
    let record: SaveRecord;
    try {
      record = parseRecord(text);
    } catch (error) {
      log.error("存檔解析失敗", error);
      return { success: false, error: translate("saveCode.unreadable") };
    }
    try {
      return { success: true, code: encodeSave(record), version: record.version ?? FIRST_VERSION };
    } catch (error) {
      log.error("存檔碼生成失敗", error);
      return {
        success: false,
        error: translate(error instanceof SaveCodeError ? error.words : "saveCode.exportFailed"),
      };
    }
  }

  importSaveCode(code: string, slot = this.slot): SaveCodeImport {
    let record: SaveRecord;
    try {
      record = decodeSave(code);
    } catch (error) {
      if (error instanceof SaveCodeError) return { success: false, error: translate(error.words) };
      log.error("存檔碼解析失敗", error);
      return { success: false, error: translate("saveCode.invalid") };
    }
    try {
      this.takeOver(record, slot);
      return { success: true };
    } catch (error) {
      log.error("存檔碼匯入失敗", error);
      return { success: false, error: translate("saveCode.deviceFull") };
    }
  }

  /** Gives other services what these texts hold; what isn't among them stays. */
  restoreExternalSystems(texts: Readonly<Record<string, string>>): void {
    this.together(() => {
      this.writeTexts(cleanSnapshot(this.records.keys, texts));
      this.records.readAll();
    });
  }

  private writeTexts(texts: Readonly<Record<string, string>>): void {
    for (const [key, text] of Object.entries(texts)) this.store.setItem(key, text);
  }

  clearAllSaves(): void {
    for (const slot of SLOTS) this.delete(slot);
    this.autoSave.delete();
    log.info("所有存檔已清除");
  }

  /** What storage refused and still refuses lives only in the running game: loading the slot would lose it. */
  private isOnlyInMemory(slot: number): boolean {
    return this.refused === slot && this.slot === slot && !this.save(slot);
  }

  private loadSlot(slot: number): boolean {
    const text = this.exportSave(slot);
    if (text === null) {
      log.info(`存檔 ${slot} 不存在`);
      return false;
    }
    const record = parseRecord(text);
    if (!verifyChecksum(record)) {
      log.warn("存檔校驗失敗，可能已損壞");
      return false;
    }
    const migrated = migrateSave(record);
    this.wholly(() => this.bringIntoForce(migrated));
    if (migrated !== record)
      this.attempt("升級存檔寫入失敗", () => {
        this.store.setItem(this.getSlotKey(slot), writeRecord(migrated));
        log.info(`存檔 ${slot} 已升級: ${record.version ?? FIRST_VERSION} → ${migrated.version}`);
      });
    this.slot = slot;
    log.info(`存檔 ${slot} 已載入`);
    return true;
  }

  /** Puts another player's record into the slot and into force. Throws when it can't; then nothing has changed. */
  private takeOver(record: SaveRecord, slot: number): void {
    const migrated = migrateSave(record);
    const snapshot = cleanSnapshot(this.records.keys, migrated.externalSystems ?? {});
    const text = writeRecord({ ...migrated, externalSystems: snapshot });
    this.wholly(() => {
      this.setAside(slot);
      for (const key of this.records.keysOfPlayer) this.store.removeItem(key);
      this.writeTexts(snapshot);
      this.bringIntoForce(migrated);
      this.records.readAll();
      this.store.commit(this.getSlotKey(slot), text);
    });
    this.notLoaded.delete(slot);
    this.slot = slot;
    if (this.writing === "not yet") this.writing = "open";
    log.info(`存檔已匯入至 ${slot}`);
  }

  /** An action that throws leaves the running game as it was, and the device, too. */
  private wholly<Result>(action: () => Result): Result {
    const playerData = structuredClone({ ...this.manager.playerData });
    const progressState = structuredClone({ ...this.state.exportProgress() });
    try {
      return this.store.hold(action);
    } catch (error) {
      this.bringIntoForce({ playerData, progressState });
      this.records.readAll();
      throw error;
    }
  }

  private bringIntoForce({
    playerData,
    progressState,
  }: Pick<SaveRecord, "playerData" | "progressState">): void {
    this.manager.replacePlayerData(v.parse(StoredPlayerData, playerData));
    this.state.replaceProgress(v.parse(StoredProgress, progressState));
    for (const catchUp of this.catchUps) this.attempt("讀檔後更新失敗", catchUp);
  }

  /** The services' records as the current slot remembers them. */
  private lastSnapshot(): Snapshot {
    const text = this.exportSave();
    return text !== null && isSound(text)
      ? cleanSnapshot(this.records.keys, parseRecord(text).externalSystems ?? {})
      : {};
  }

  private writeCurrent(): string {
    return writeRecord({
      version: SAVE_VERSION,
      timestamp: now(),
      playerData: { ...this.manager.playerData },
      progressState: { ...this.state.exportProgress() },
      externalSystems: collectSnapshot(this.records.keys, this.store),
    });
  }

  /**
   * A text in the slot that isn't a sound save gets a key of its own before anything is written over it, and so does
   * one that this version can't carry on whole.
   */
  private setAside(slot: number): void {
    const text = this.exportSave(slot);
    if (text === null) return;
    const isKnown = text === this.written || (isSound(text) && !isFromLater(text));
    if (isKnown && !this.notLoaded.has(slot)) return;
    const key = `${this.getSlotKey(slot)}_unreadable_${hashText(text)}`;
    log.warn(`存檔 ${slot} 無法讀取，已保留於 ${key}`);
    this.store.hold(() => this.store.setItem(key, text));
  }

  /** The game once kept a bare player record: it becomes slot 0, unless that is taken. */
  private migrateOldSave(): void {
    this.attempt("舊存檔遷移失敗", () => {
      const text = this.store.getItem(STORAGE_KEY);
      if (!text) return;
      if (this.hasSave(0)) {
        log.info("存檔 0 已存在，略過舊存檔遷移");
        return;
      }
      const migrated = migrateSave({
        version: FIRST_VERSION,
        timestamp: now(),
        playerData: v.parse(plainRecord, JSON.parse(text)),
        progressState: { ...this.state.exportProgress() },
        externalSystems: collectSnapshot(this.records.keys, this.store),
      });
      this.store.setItem(this.getSlotKey(0), writeRecord(migrated));
      log.info("舊存檔已遷移至存檔 0");
    });
  }

  private forgetAccount(): void {
    this.clearAllSaves();
    for (const key of FLAGS_OF_THE_ACCOUNT) this.store.removeItem(key);
    // The page that is about to reload still says goodbye with a save, which would bring the account back.
    this.writing = "closed";
  }

  /** True unless the action says false or throws. */
  private attempt(failure: string, action: () => unknown): boolean {
    try {
      return action() !== false;
    } catch (error) {
      log.error(failure, error);
      return false;
    }
  }
}

export const saveSystem = new SaveSystem(eventBus, gameManager, gameState);
gameManager.register({ saves: saveSystem });
