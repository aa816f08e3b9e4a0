/**
 * The device's key-value store. Writes may throw (storage full, or forbidden by the browser): the service that owns
 * a record decides what that means, usually through `tryWrite`.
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

/** Keys that this page once failed to read. What they hold may be all that the player has: it isn't written over. */
const unread = new Set<string>();

let mayWrite = (): boolean => true;

/** Every later write asks first, and is refused like one into a full store. */
export function guardWrites(guard: () => boolean): void {
  mayWrite = guard;
}

export function setStore(next: KeyValueStore): void {
  store = next;
  unread.clear();
}

export const storage: KeyValueStore = {
  /** A text that can't be read counts as missing, so that the game starts all the same. */
  getItem(key) {
    try {
      return store.getItem(key);
    } catch (error) {
      unread.add(key);
      log.error(`讀取失敗: ${key}`, error);
      return null;
    }
  },
  setItem(key, value) {
    if (unread.has(key)) throw new Error(`讀取失敗的資料不會被覆寫: ${key}`);
    if (!mayWrite()) throw new Error(`遊戲已在另一個頁面開啟: ${key}`);
    store.setItem(key, value);
  },
  removeItem(key) {
    store.removeItem(key);
    unread.delete(key);
  },
  clear() {
    store.clear();
    unread.clear();
  },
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
