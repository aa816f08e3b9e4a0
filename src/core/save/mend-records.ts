import { GameLogger } from "../logger";
import { hashText } from "../storage/hash-text";
import type { GameStorage } from "../storage/storage";
import type { Snapshot } from "./snapshot";

const log = GameLogger.create("SaveSystem");

/** Whether a text begins like a record and can't be read to its end. */
function isDamaged(text: string): boolean {
  if (!/^[[{]/.test(text)) return false;
  try {
    JSON.parse(text);
    return false;
  } catch {
    return true;
  }
}

/** Named by its content: a record that nobody writes anew is found again at each start. */
function setAside(store: GameStorage, key: string, text: string): void {
  try {
    store.setItem(`${key}_unreadable_${hashText(text)}`, text);
  } catch (error) {
    // On a full device the sound copy matters more.
    log.error(`${key} 無法保留原文`, error);
  }
}

/**
 * A service that can't read its record starts from nothing and soon writes over it. So a damaged text is set aside,
 * and the copy that travelled with the last save takes the place of what is damaged or can't be read. True when there
 * is something to read again.
 */
export function mendRecords(store: GameStorage, keys: readonly string[], lastSave: Snapshot): boolean {
  let isMended = false;
  for (const key of keys) {
    const text = store.getItem(key);
    if (text === null ? !store.isUnread(key) : !isDamaged(text)) continue;
    if (text !== null) setAside(store, key, text);
    const copy = lastSave[key];
    const isCopySound = copy !== undefined && !isDamaged(copy);
    log.warn(`${key} 無法讀取，${isCopySound ? "已由存檔還原" : "已保留原文"}`);
    if (!isCopySound) continue;
    store.replace(key, copy);
    isMended = true;
  }
  return isMended;
}
