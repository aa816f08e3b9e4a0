/*
 * Checks how stored settings are read back, and how changes are told and kept. Each case puts a
 * fresh memory store in place and builds its own GameSettings on it, so the constructor's load is
 * the reading under test. The table compares the values in force; the last test follows events and
 * the stored record through a change, an outside write and a reset.
 */
import { beforeEach, expect, it } from "vitest";
import { EventBus } from "./bus/event-bus";
import { GameLogger } from "./logger";
import { GameSettings } from "./settings";
import { memoryStore, setStore, storage } from "./storage/storage";

const stored = () => JSON.parse(storage.getItem("gameSettings") ?? "null");
const load = (entries: [string, string][], bus = new EventBus()) => {
  // The store has to be in place first, because the constructor reads it at once.
  setStore(memoryStore(entries));
  return new GameSettings(bus);
};

beforeEach(() => GameLogger.setLevel(0));

it.each<[string, string | undefined, string | undefined, object]>([
  ["nothing", undefined, undefined, { bgmEnabled: true, bgmVolume: 80, vibration: true }],
  ["a damaged record", "{damaged", undefined, { bgmVolume: 80, vibration: true }],
  [
    "damaged fields",
    '{"bgmVolume":"loud","sfxVolume":900,"sfxEnabled":false}',
    undefined,
    { bgmVolume: 80, sfxVolume: 80, sfxEnabled: false },
  ],
  ["a volume that no slider can show", '{"bgmVolume":35.7}', undefined, { bgmVolume: 36 }],
  [
    "an older record",
    '{"bgmVolume":35}',
    '{"vibration":false,"bgmVolume":0.7}',
    { bgmVolume: 35, vibration: false },
  ],
  [
    "an older record and a choice since then",
    '{"vibration":true}',
    '{"vibration":false}',
    { vibration: true },
  ],
])("reads %s", (_, record, older, expected) => {
  const entries = { gameSettings: record, zovavid_settings: older };
  // A record that is absent has to stay out of the store, whose entries are strings.
  const written = Object.entries(entries).filter(
    (entry): entry is [string, string] => entry[1] !== undefined,
  );
  expect(load(written).current).toMatchObject(expected);
});

it("tells of each change, keeps what it doesn't know, and forgets it with a reset", () => {
  const bus = new EventBus();
  const heard: unknown[] = [];
  const settings = load([["gameSettings", '{"theme":"dark"}']], bus);
  bus.on("settings:changed", (change) => heard.push(change));
  settings.set("vibration", false);
  settings.set("vibration", false);
  expect(stored()).toMatchObject({ theme: "dark", vibration: false });

  // A write past the settings object: only sfxVolume differs from the values in force, so load
  // tells of that alone.
  storage.setItem("gameSettings", '{"vibration":false,"sfxVolume":10}');
  settings.load();
  // DEFAULTS lists sfxVolume before vibration, so the reset tells of them in that order.
  settings.reset();
  expect(heard).toEqual([
    { key: "vibration", value: false },
    { key: "sfxVolume", value: 10 },
    { key: "sfxVolume", value: 80 },
    { key: "vibration", value: true },
  ]);
  expect(Object.keys(stored()).sort()).toEqual([
    "bgmEnabled",
    "bgmVolume",
    "notifications",
    "sfxEnabled",
    "sfxVolume",
    "vibration",
  ]);
});
