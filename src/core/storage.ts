/**
 * The device's key-value store. Reads and writes may throw (storage full, or forbidden by the browser): the
 * service that owns a record decides what that means, usually through `tryWrite`.
 */
import { GameLogger } from "./logger";

const log = GameLogger.create("Storage");

export interface KeyValueStore {
  getItem(key: string): string | null;
  setItem(key: string, value: string): void;
  removeItem(key: string): void;
  clear(): void;
}

/** A store that lasts as long as the page: for tests, and where the browser forbids its own. */
export function memoryStore(entries: Iterable<readonly [string, string]> = []): KeyValueStore {
  const map = new Map<string, string>(entries);
  return {
    getItem: (key) => map.get(key) ?? null,
    setItem: (key, value) => void map.set(key, value),
    removeItem: (key) => void map.delete(key),
    clear: () => map.clear(),
  };
}

function deviceStore(): KeyValueStore {
  try {
    return globalThis.localStorage ?? memoryStore();
  } catch {
    return memoryStore();
  }
}

let store = deviceStore();

export function setStore(next: KeyValueStore): void {
  store = next;
}

export const storage: KeyValueStore = {
  getItem: (key) => store.getItem(key),
  setItem: (key, value) => store.setItem(key, value),
  removeItem: (key) => store.removeItem(key),
  clear: () => store.clear(),
};

/** Writes a text; a refused write is logged and reported as false, and play goes on. */
export function tryWrite(key: string, value: string): boolean {
  try {
    storage.setItem(key, value);
    return true;
  } catch (error) {
    log.error(`寫入失敗: ${key}`, error);
    return false;
  }
}
