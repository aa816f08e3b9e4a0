import type { KeyValueStore } from "../storage/storage";
import type { PlainRecord } from "../storage/stored-values";

/** The texts of services' storage keys that travel with a save. */
export type Snapshot = Record<string, string>;

function pickTexts(keys: readonly string[], textOf: (key: string) => unknown): Snapshot {
  const snapshot: Snapshot = {};
  for (const key of keys) {
    const text = textOf(key);
    if (typeof text === "string") snapshot[key] = text;
  }
  return snapshot;
}

export const collectSnapshot = (keys: readonly string[], store: KeyValueStore): Snapshot =>
  pickTexts(keys, (key) => store.getItem(key));

/** What of a pasted record may be written into storage. */
export const cleanSnapshot = (keys: readonly string[], map: PlainRecord): Snapshot =>
  pickTexts(keys, (key) => (Object.hasOwn(map, key) ? map[key] : undefined));
