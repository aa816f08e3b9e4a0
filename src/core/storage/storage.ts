import { GameLogger } from "../logger";
import { isOnlyLater } from "../save/save-record";
import { applyChange, type Change, settleJournal, writeTogether } from "./journal";

const log = GameLogger.create("Storage");
/** Names the page that writes. */
const OPEN_PAGE = "zovavid_open_page";
/** Another one with each piece of news, so that a page sees whether it still knows all that is stored. */
const NEWS = "zovavid_news";

/**
 * Eight signs that tell a page, or a piece of its news, from all others: a full store, too, takes one in place of the
 * other. Not by the game's dice: a replayed game throws the same in both pages.
 */
const newMark = (): string => crypto.getRandomValues(new Uint32Array(1))[0]!.toString(16).padStart(8, "0");

/** A store of texts, like the browser's own. */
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

/**
 * The game's texts on the device. What was read or written once is remembered: a device that forgets, refuses or
 * doesn't answer takes nothing away from the running game, and gets it all back with the next save.
 */
export class GameStorage implements KeyValueStore {
  private known = new Map<string, string | null>();
  /** Keys that the device holds otherwise than the game knows them. */
  private waiting = new Set<string>();
  /** Those of them whose other half stands in another record: only a save may write them. */
  private joint = new Set<string>();
  /** Keys that the device failed to tell. What they hold may be all that the player has: it isn't written over. */
  private readonly unread = new Set<string>();
  private isHolding = false;
  private isTaken = false;
  private isSettled = false;
  private readonly page = newMark();
  /** The latest that this page found when it began to read. Undefined until then. */
  private news: string | null | undefined;

  constructor(private device: KeyValueStore) {}

  /** Goes on with another device, and forgets the one before. */
  use(device: KeyValueStore): void {
    this.device = device;
    this.isTaken = this.isSettled = false;
    this.news = undefined;
    this.forget();
  }

  private forget(): void {
    for (const keys of [this.known, this.waiting, this.joint, this.unread]) keys.clear();
  }

  /**
   * Two open pages would write over each other's records: the one opened last keeps them. It takes the storage over
   * before it reads any of them, and ends what another has left half-written.
   */
  private open(): void {
    try {
      if (!this.isTaken) this.takeOver();
    } catch (error) {
      log.error("儲存空間無法接管", error);
    }
    if (this.news === undefined) this.news = this.ask(NEWS);
    try {
      if (!this.isSettled) settleJournal(this.device);
      this.isSettled = true;
    } catch (error) {
      log.error("儲存空間無法整理", error);
    }
  }

  private takeOver(): void {
    try {
      this.device.setItem(OPEN_PAGE, this.page);
    } catch {
      // A full store still forgets the other's name: then nobody is held back.
      this.device.removeItem(OPEN_PAGE);
    }
    this.isTaken = true;
  }

  /**
   * Whether another page has changed what this one knows. A store that was emptied, or has lost its last writes, is no
   * news: it gets everything back.
   */
  private hasNews(): boolean {
    const news = this.ask(NEWS) ?? this.news;
    return this.news !== undefined && news !== this.news && !news?.startsWith(this.page);
  }

  /** A page knows its own news by its name. */
  private tellNews(): void {
    try {
      this.device.setItem(NEWS, this.page + newMark());
    } catch (error) {
      // What there is no room for may be the last words of an account, which would make room.
      log.warn("其他頁面無法得知變更", error);
    }
  }

  /** Whether this page may write: it was opened or used last, and knows all that is stored. */
  isOurs(): boolean {
    return (this.ask(OPEN_PAGE) ?? this.page) === this.page && !this.hasNews();
  }

  /** For the page that the player turns to. False when another has changed what is stored: it must start anew. */
  takeBack(): boolean {
    if (this.hasNews()) return false;
    if (!this.isOurs()) this.isTaken = false;
    // A store that has lost its last writes may hold half of what belongs together.
    this.isSettled = false;
    this.open();
    return true;
  }

  /** Undefined when the device doesn't answer. */
  private ask(key: string): string | null | undefined {
    try {
      return this.device.getItem(key);
    } catch {
      return undefined;
    }
  }

  /** A text that can't be read counts as missing, so that the game starts all the same. */
  getItem(key: string): string | null {
    const known = this.known.get(key);
    if (known !== undefined) return known;
    try {
      const text = this.read(key);
      if (text !== null) this.known.set(key, text);
      return text;
    } catch (error) {
      this.unread.add(key);
      log.error(`讀取失敗: ${key}`, error);
      return null;
    }
  }

  /** A device that fails once may only have been busy. */
  private read(key: string): string | null {
    const ask = () => {
      this.open();
      this.assertSettled();
      return this.device.getItem(key);
    };
    try {
      return ask();
    } catch {
      return ask();
    }
  }

  /** Half of what an earlier page has written would be taken for the whole. */
  private assertSettled(): void {
    if (!this.isSettled) throw new Error("上次的寫入尚未還原");
  }

  /** Throws when the device refuses. */
  setItem(key: string, value: string): void {
    this.change([key, value]);
  }

  removeItem(key: string): void {
    this.unread.delete(key);
    this.change([key, null]);
  }

  clear(): void {
    this.device.clear();
    this.forget();
    // An older page that is still open would take the empty storage for its own, and put back what it knows.
    this.isTaken = false;
    this.open();
    this.tellNews();
  }

  /** Writes a service's text. False when the device doesn't have it yet: it waits for the next save, and play goes on. */
  tryWrite(key: string, value: string): boolean {
    try {
      this.setItem(key, value);
    } catch (error) {
      log.error(`寫入失敗: ${key}`, error);
      this.keepWaiting([key, value]);
    }
    return !this.waiting.has(key);
  }

  private change(change: Change): void {
    const [key] = change;
    if (this.isHolding || this.joint.has(key)) {
      this.joint.add(key);
      this.keepWaiting(change);
      return;
    }
    this.prepare([change]);
    applyChange(this.device, change);
    this.known.set(...change);
    this.waiting.delete(key);
  }

  private keepWaiting(change: Change): void {
    this.known.set(...change);
    this.waiting.add(change[0]);
  }

  /** Before each write. Throws when these may not be written. */
  private prepare(changes: readonly Change[]): void {
    this.open();
    this.assertSettled();
    if (!this.isOurs()) throw new Error("遊戲已在另一個頁面開啟");
    for (const [key] of changes)
      if (this.unread.has(key)) throw new Error(`讀取失敗的資料不會被覆寫: ${key}`);
    // First, so that another page hears of it before it could write over what follows.
    if (changes.some((change) => this.isNews(change))) this.tellNews();
  }

  private isNews([key, text]: Change): boolean {
    const before = this.ask(key);
    return before !== text && !(before && text && isOnlyLater(before, text));
  }

  get isHeld(): boolean {
    return this.isHolding;
  }

  /** Whatever the action writes waits for `commit`. When it throws, it has written nothing. */
  hold<Result>(action: () => Result): Result {
    const wasHolding = this.isHolding;
    const { known, waiting, joint } = this;
    this.known = new Map(known);
    this.waiting = new Set(waiting);
    this.joint = new Set(joint);
    this.isHolding = true;
    try {
      return action();
    } catch (error) {
      this.known = known;
      this.waiting = waiting;
      this.joint = joint;
      throw error;
    } finally {
      this.isHolding = wasHolding;
    }
  }

  /** Whether the device holds it otherwise than the game knows it. */
  private hasLost(key: string): boolean {
    const held = this.ask(key);
    return held !== undefined && held !== this.known.get(key);
  }

  /** Writes the text and with it all that waits and all that the device has lost; or throws, and nothing has changed. */
  commit(key: string, text: string): void {
    const lost = [...this.known.keys()].filter((known) => this.hasLost(known));
    const changed = new Set([...this.waiting, ...lost]);
    changed.delete(key);
    const changes = [...changed].map((each): Change => [each, this.known.get(each) ?? null]);
    this.prepare([...changes, [key, text]]);
    this.isSettled = false;
    this.isSettled = writeTogether(this.device, changes, [key, text]);
    this.known.set(key, text);
    this.waiting.clear();
    this.joint.clear();
  }

  /**
   * Asks once more for what the device failed to tell. Returns the keys that it tells now: their texts count, and not
   * what the game has made of nothing. Then what waits for its other half goes, too: that half may be among them.
   */
  readAgain(): string[] {
    const told: string[] = [];
    for (const key of this.unread) {
      try {
        const text = this.read(key);
        this.unread.delete(key);
        if (text === null) continue;
        this.known.set(key, text);
        this.waiting.delete(key);
        this.joint.delete(key);
        told.push(key);
      } catch (error) {
        log.error(`仍無法讀取: ${key}`, error);
      }
    }
    if (told.length > 0) this.dropJoint();
    return told;
  }

  private dropJoint(): void {
    for (const key of this.joint) {
      this.known.delete(key);
      this.waiting.delete(key);
    }
    this.joint.clear();
  }

  isUnread(key: string): boolean {
    return this.unread.has(key);
  }

  /** Writes also over what can't be read. */
  replace(key: string, text: string): void {
    this.unread.delete(key);
    this.tryWrite(key, text);
  }
}

function deviceStore(): KeyValueStore {
  try {
    return globalThis.localStorage ?? memoryStore();
  } catch {
    return memoryStore();
  }
}

export const storage = new GameStorage(deviceStore());

export const setStore = (store: KeyValueStore): void => storage.use(store);

export const tryWrite = (key: string, value: string): boolean => storage.tryWrite(key, value);
