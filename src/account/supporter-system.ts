import * as v from "valibot";
import { type EventBus, eventBus } from "../core/bus/event-bus";
import { translate } from "../core/locale";
import { GameLogger } from "../core/logger";
import { keepRecord } from "../core/storage/kept-records";
import { readRecord } from "../core/storage/read-record";
import { tryWrite } from "../core/storage/storage";
import { storedFlag, storedText, storedTexts } from "../core/storage/stored-values";
import { DEFAULT_TITLE, PRESET_TITLES, translateTitle } from "./titles";

const log = GameLogger.create("SupporterSystem");
const STORAGE_KEY = "zovavid_supporter";

const SupporterEvents = {
  TITLE_UNLOCKED: "supporter:titleUnlocked",
  TITLE_CHANGED: "supporter:titleChanged",
} as const;

declare module "../core/bus/event-payloads" {
  interface EventPayloads {
    "supporter:titleUnlocked": [title: { title: string }];
    "supporter:titleChanged": [title: { title: string }];
  }
}

const StoredState = v.object({
  titles: storedTexts,
  selectedTitle: storedText,
  appearances: storedTexts,
  npcs: storedTexts,
  titlesBackfilledV140: storedFlag,
});

interface SupporterState {
  /** As they were earned, in whatever language. */
  titles: string[];
  /** Empty for the default. */
  selectedTitle: string;
  appearances: string[];
  npcs: string[];
  titlesBackfilledV140?: boolean;
}

const newState = (): SupporterState => ({
  titles: [],
  selectedTitle: DEFAULT_TITLE,
  appearances: [],
  npcs: [],
});

/** The titles that the player holds and wears. */
export class SupporterSystem {
  private state = newState();

  constructor(private readonly bus: EventBus) {
    this.loadFromStorage();
  }

  /** False for an empty title or one that the player holds already. */
  addTitle(title: string): boolean {
    if (!title || this.getTitles().includes(title)) return false;
    this.state.titles.push(title);
    this.saveToStorage();
    this.bus.emit(SupporterEvents.TITLE_UNLOCKED, { title });
    return true;
  }

  /** Titles earned before there were any, given once and without fuss. */
  backfillTitles(earned: readonly string[]): void {
    if (this.state.titlesBackfilledV140) return;
    const missing = [...new Set(earned)].filter((title) => title && !this.getTitles().includes(title));
    this.state.titles.push(...missing);
    this.state.titlesBackfilledV140 = true;
    this.saveToStorage();
    if (missing.length > 0) log.info(`稱號補發完成：新增 ${missing.length} 個稱號`);
  }

  getTitles(): string[] {
    return [...PRESET_TITLES, ...this.state.titles];
  }

  /** As the player reads them, the default first; one title earned in two languages shows once. */
  getAllTitles(): string[] {
    return [...new Set([translate("lobby.cultivator"), ...this.getTitles().map(translateTitle)])];
  }

  getSelectedTitle(): string {
    const { selectedTitle } = this.state;
    return !selectedTitle || selectedTitle === DEFAULT_TITLE
      ? translate("lobby.cultivator")
      : translateTitle(selectedTitle);
  }

  getSelectedTitleRaw(): string {
    return this.state.selectedTitle;
  }

  /** Takes the title as stored or as the player reads it; what is kept is the stored one. */
  setSelectedTitle(title: string): void {
    const isDefault = title === DEFAULT_TITLE || title === translate("lobby.cultivator");
    const held = isDefault
      ? ""
      : this.getTitles().find((candidate) => candidate === title || translateTitle(candidate) === title);
    if (held === undefined) return;
    this.state.selectedTitle = held;
    this.saveToStorage();
    this.bus.emit(SupporterEvents.TITLE_CHANGED, { title });
  }

  getState(): SupporterState {
    return { ...this.state };
  }

  saveToStorage(): void {
    tryWrite(STORAGE_KEY, JSON.stringify(this.state));
  }

  /** Takes over what the storage holds. What isn't there is a new player's. */
  loadFromStorage(): void {
    const stored = readRecord(STORAGE_KEY, StoredState, (error) => log.warn("載入支持者資料失敗", error));
    this.state = { ...newState(), ...stored };
    this.state.selectedTitle ||= DEFAULT_TITLE;
  }
}

export const supporterSystem = new SupporterSystem(eventBus);
keepRecord({
  service: "SupporterSystem",
  key: STORAGE_KEY,
  read: () => supporterSystem.loadFromStorage(),
});
