import { GameLogger } from "../logger";
import type { KeyValueStore } from "./storage";

const log = GameLogger.create("SaveSystem");

/**
 * Writes all entries or none: when the store refuses one, the others go back to what they were and the error is
 * thrown on. The returned function takes the whole write back later.
 */
export function writeTogether(
  store: KeyValueStore,
  entries: readonly (readonly [key: string, text: string])[],
): () => void {
  const written: { key: string; before: string | null; growth: number }[] = [];
  const undo = (): void => {
    // What grew goes first and makes room for what shrank. No text is ever removed before its own is back.
    written.sort((a, b) => b.growth - a.growth);
    for (const { key, before } of written) {
      try {
        if (before === null) store.removeItem(key);
        else store.setItem(key, before);
      } catch (error) {
        log.error(`還原失敗: ${key}`, error);
      }
    }
  };
  try {
    for (const [key, text] of entries) {
      const before = store.getItem(key);
      store.setItem(key, text);
      written.push({ key, before, growth: text.length - (before?.length ?? 0) });
    }
  } catch (error) {
    undo();
    throw error;
  }
  return undo;
}
