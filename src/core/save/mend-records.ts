import { GameLogger } from "../logger";
import type { KeyValueStore } from "../storage/storage";
import { writeTogether } from "../storage/write-together";
import { hashText } from "./save-record";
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

/**
 * A service that can't read its record starts from nothing and soon writes over it. So the damaged text is set aside,
 * and the copy that travelled with the last save takes its place. True when there is something to read again.
 */
export function mendRecords(store: KeyValueStore, keys: readonly string[], lastSave: Snapshot): boolean {
  let isMended = false;
  for (const key of keys) {
    const text = store.getItem(key);
    if (text === null || !isDamaged(text)) continue;
    const copy = lastSave[key];
    const isCopySound = copy !== undefined && !isDamaged(copy);
    // Named by its content: a record that nobody writes anew is found again at each start.
    writeTogether(store, [
      [`${key}_unreadable_${hashText(text)}`, text],
      ...(isCopySound ? [[key, copy] as const] : []),
    ]);
    log.warn(`${key} 無法讀取，${isCopySound ? "已由存檔還原" : "已保留原文"}`);
    isMended ||= isCopySound;
  }
  return isMended;
}
