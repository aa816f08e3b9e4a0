/*
 * Keeps one save record under a key of its own and rewrites it at a fixed interval while the timer
 * runs. The two callbacks supply the text to write and take over the record that was read, so the
 * class holds no game state itself. The timer's handle also tells whether it's running, which
 * start, stop and setInterval rely on.
 */
import { GameLogger } from "../logger";
import type { KeyValueStore } from "../storage/storage";
import { every } from "../time";
import { parseRecord, type SaveRecord, verifyChecksum } from "./save-record";

const log = GameLogger.create("SaveSystem");
const KEY = "zovavid_autosave";

/** A record beside the slots, written now and then while its timer runs. The game saves at each step and starts none. */
export class AutoSave {
  private enabled = true;
  private intervalMs = 60_000;
  private stopTimer: (() => void) | undefined;

  constructor(
    private readonly store: KeyValueStore,
    private readonly game: { write: () => string | undefined; apply: (record: SaveRecord) => void },
  ) {}

  save(): void {
    try {
      const text = this.game.write();
      // Undefined from the game means nothing to save, and the last autosave stays.
      if (text !== undefined) this.store.setItem(KEY, text);
    } catch (error) {
      log.error("自動存檔失敗", error);
    }
  }

  /**
   * True only once the record has passed its checksum and `apply` has returned. A missing, damaged
   * or failing one gives false.
   */
  load(): boolean {
    try {
      const text = this.store.getItem(KEY);
      if (text === null) return false;
      const record = parseRecord(text);
      if (verifyChecksum(record)) {
        this.game.apply(record);
        return true;
      }
      log.warn("自動存檔校驗失敗");
    } catch (error) {
      log.error("讀取自動存檔失敗", error);
    }
    return false;
  }

  exists(): boolean {
    return this.store.getItem(KEY) !== null;
  }

  delete(): void {
    this.store.removeItem(KEY);
  }

  start(): void {
    if (!this.enabled) return;
    // Without this a second start would lose the first timer's handle, and both would go on
    // writing.
    this.stop();
    this.stopTimer = every(this.intervalMs, () => this.save());
  }

  stop(): void {
    this.stopTimer?.();
    this.stopTimer = undefined;
  }

  setInterval(intervalMs: number): void {
    this.intervalMs = intervalMs;
    // An idle timer stays idle and takes the new interval at its next start.
    if (this.stopTimer) this.start();
  }

  setEnabled(enabled: boolean): void {
    this.enabled = enabled;
    if (enabled) this.start();
    else this.stop();
  }
}
