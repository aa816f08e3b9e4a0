import { GameLogger } from "../core/logger";
import { hashText } from "../core/storage/hash-text";
import { storage, tryWrite } from "../core/storage/storage";
import { after } from "../core/time";
import { WISH_DEFINITIONS } from "./wish-catalogue";
import { rewardsName, tellsName } from "./wish-progress";
import { createDefaultStats, type LastWishStats, mendStats, parseRecords } from "./wish-record";
import { getLocalizedWishDefinitions } from "./wish-texts";

const log = GameLogger.create("LastWishSystem");
export const WISHES_KEY = "lastWish_stats";
const SAVE_DELAY_MS = 1000;

/** The stored records of all immortals that wish for something. */
export class WishRecords {
  readonly stats = new Map<string, LastWishStats>();
  /** Records of immortals that this version doesn't know: they are written back as they came. */
  private readonly strangers = new Map<string, unknown>();
  /** A stored text that can't be read, until it has been set aside. */
  private unreadable: string | undefined;
  private hasUnsaved = false;
  private stopTimer: (() => void) | undefined;

  /** Immortals that the stored text lacks keep the record they have. */
  load(): void {
    const text = storage.getItem(WISHES_KEY);
    this.unreadable = undefined;
    try {
      if (text) this.takeOver(text);
    } catch (error) {
      log.warn("載入遺願統計失敗，使用預設值", error);
      this.unreadable = text ?? undefined;
    }
    for (const { immortalId } of WISH_DEFINITIONS)
      if (!this.stats.has(immortalId)) this.stats.set(immortalId, createDefaultStats(immortalId));
  }

  private takeOver(text: string): void {
    this.strangers.clear();
    for (const [id, record] of Object.entries(parseRecords(text))) {
      const wish = getLocalizedWishDefinitions().find(({ immortalId }) => immortalId === id);
      if (!wish) this.strangers.set(id, record);
      else
        this.stats.set(
          id,
          mendStats(id, record, (stage) => tellsName(wish, stage) || rewardsName(wish, stage)),
        );
    }
  }

  save(): void {
    this.stopTimer?.();
    this.stopTimer = undefined;
    this.hasUnsaved = true;
    if (this.unreadable !== undefined) {
      // Named by its content: what is refused and tried again stays one copy.
      const isKept = tryWrite(`${WISHES_KEY}_unreadable_${hashText(this.unreadable)}`, this.unreadable);
      if (!isKept && !storage.isHeld) return;
      this.unreadable = undefined;
    }
    const records = Object.fromEntries<unknown>([...this.strangers, ...this.stats]);
    tryWrite(WISHES_KEY, JSON.stringify(records));
    this.hasUnsaved = false;
  }

  /** For what changes by the dozen: at most one write a second. */
  saveSoon(): void {
    this.hasUnsaved = true;
    this.stopTimer ??= after(SAVE_DELAY_MS, () => this.save());
  }

  /** Writes what still waits. */
  flush(): void {
    if (this.hasUnsaved) this.save();
  }

  /** Everybody has a new record. Nothing is written until the next change. */
  clear(): void {
    this.stopTimer?.();
    this.stopTimer = undefined;
    this.hasUnsaved = false;
    this.unreadable = undefined;
    this.strangers.clear();
    for (const { immortalId } of WISH_DEFINITIONS) this.stats.set(immortalId, createDefaultStats(immortalId));
  }

  reset(): void {
    this.clear();
    storage.removeItem(WISHES_KEY);
  }
}
