/**
 * The device's key-value store. Writes may throw (storage full, or forbidden by the browser): the service that owns
 * a record decides what that means, usually through `tryWrite`.
 */
import { GameLogger } from "../logger";
import { writeTogether } from "./write-together";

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

/** Texts that reach the device with the next save, or not at all. The game reads them as if they were written. */
const waiting = new Map<string, string>();
let areWritesHeld = false;

let mayWrite = (): boolean => true;

/** Every later write asks first, and is refused like one into a full store. */
export function guardWrites(guard: () => boolean): void {
  mayWrite = guard;
}

export function setStore(next: KeyValueStore): void {
  store = next;
  unread.clear();
  waiting.clear();
}

export const storage: KeyValueStore = {
  /** A text that can't be read counts as missing, so that the game starts all the same. */
  getItem(key) {
    try {
      return waiting.get(key) ?? store.getItem(key);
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
    waiting.delete(key);
  },
  removeItem(key) {
    waiting.delete(key);
    store.removeItem(key);
    unread.delete(key);
  },
  clear() {
    waiting.clear();
    store.clear();
    unread.clear();
  },
};

/** Writes a service's text. False when the device doesn't have it yet: it waits for the next save, and play goes on. */
export function tryWrite(key: string, value: string): boolean {
  if (!areWritesHeld && !waiting.has(key)) {
    try {
      storage.setItem(key, value);
      return true;
    } catch (error) {
      log.error(`寫入失敗: ${key}`, error);
    }
  }
  if (!unread.has(key)) waiting.set(key, value);
  return false;
}

/**
 * For a gift or a price whose other half stands in the slot or in another record: what services write during the
 * action waits, so that the next save takes both halves to the device or neither.
 */
export function holdForSave<Result>(action: () => Result): Result {
  areWritesHeld = true;
  try {
    return action();
  } finally {
    areWritesHeld = false;
  }
}

/** Writes what waits and then what it waits for. When either is refused, the device keeps what it had. */
export function writeWithWaiting(write: () => void): void {
  if (!mayWrite()) throw new Error("遊戲已在另一個頁面開啟");
  const texts = [...waiting];
  const undo = writeTogether(store, texts);
  waiting.clear();
  try {
    write();
  } catch (error) {
    undo();
    for (const [key, text] of texts) waiting.set(key, text);
    throw error;
  }
}
