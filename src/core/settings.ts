import * as v from "valibot";
import { type EventBus, eventBus } from "./bus/event-bus";
import { GameLogger } from "./logger";
import { keepRecord } from "./storage/kept-records";
import { readRecord } from "./storage/read-record";
import { tryWrite } from "./storage/storage";
import { onlyDefined, type PlainRecord, plainRecord, storedField, storedFlag } from "./storage/stored-values";

declare module "./bus/event-payloads" {
  interface EventPayloads {
    "settings:changed": [change: SettingChange];
    "settings:saved": [record: PlainRecord];
    "settings:reset": [];
  }
}

/** What the player chooses. Volumes from 0 to 100. */
export interface PlayerSettings {
  bgmEnabled: boolean;
  sfxEnabled: boolean;
  bgmVolume: number;
  sfxVolume: number;
  vibration: boolean;
}

export type SettingKey = keyof PlayerSettings;
type SettingChange = { [Key in SettingKey]: { key: Key; value: PlayerSettings[Key] } }[SettingKey];

const log = GameLogger.create("GameSettings");
const KEY = "gameSettings";
/** An older record: its vibration counts until the player chooses anew. */
const OLD_KEY = "zovavid_settings";

const DEFAULTS: Readonly<PlayerSettings> = {
  bgmEnabled: true,
  sfxEnabled: true,
  bgmVolume: 80,
  sfxVolume: 80,
  vibration: true,
};

const storedVolume = storedField(v.pipe(v.number(), v.minValue(0), v.maxValue(100), v.transform(Math.round)));
const StoredSettings = v.object({
  bgmEnabled: storedFlag,
  sfxEnabled: storedFlag,
  bgmVolume: storedVolume,
  sfxVolume: storedVolume,
  vibration: storedFlag,
});

/** A damaged record counts as none: the player can still choose. */
const readSettings = (key: string): PlainRecord =>
  readRecord(key, plainRecord, (error) => log.warn("載入設定失敗", error)) ?? {};

/** The one home of the settings. Whoever follows one listens to "settings:changed". */
export class GameSettings {
  private values: Readonly<PlayerSettings> = DEFAULTS;
  /** As it is stored, with fields that only other versions know. */
  private record: PlainRecord = {};

  constructor(private readonly bus: EventBus) {
    this.load();
  }

  get current(): Readonly<PlayerSettings> {
    return this.values;
  }

  set<Key extends SettingKey>(key: Key, value: PlayerSettings[Key]): void {
    if (this.values[key] === value) return;
    this.preview(key, value);
    this.save();
  }

  /** In force at once, and kept by the next `save`: for what changes all the time under a thumb. */
  preview<Key extends SettingKey>(key: Key, value: PlayerSettings[Key]): void {
    this.change({ ...this.values, [key]: value });
  }

  /** Also after a save from elsewhere has brought its settings along. */
  load(): void {
    this.record = readSettings(KEY);
    const { vibration } = v.parse(StoredSettings, readSettings(OLD_KEY));
    const stored = v.parse(StoredSettings, this.record);
    this.change({ ...DEFAULTS, ...onlyDefined({ vibration }), ...onlyDefined(stored) } as PlayerSettings);
  }

  reset(): void {
    this.record = { notifications: true };
    this.change(DEFAULTS);
    this.save();
    this.bus.emit("settings:reset");
  }

  private change(next: Readonly<PlayerSettings>): void {
    const before = this.values;
    this.values = next;
    for (const key of Object.keys(next) as SettingKey[])
      if (next[key] !== before[key])
        this.bus.emit("settings:changed", { key, value: next[key] } as SettingChange);
  }

  save(): void {
    this.record = { ...this.record, ...this.values };
    if (tryWrite(KEY, JSON.stringify(this.record))) this.bus.emit("settings:saved", this.record);
  }
}

export const gameSettings = new GameSettings(eventBus);
keepRecord({ service: "GameSettings", key: KEY, read: () => gameSettings.load() });
