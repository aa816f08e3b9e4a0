import { type KeyValueStore, memoryStore } from "../../src/core/storage/storage";

/** What a device holds, by key. */
export type Texts = Readonly<Record<string, string>>;

/** A device that notes what each of its writes leaves it with. */
export function watchedDevice(start: Texts) {
  const texts: Record<string, string> = { ...start };
  const moments: Texts[] = [start];
  const note = () => void moments.push({ ...texts });
  const device: KeyValueStore = {
    ...memoryStore(),
    getItem: (key) => texts[key] ?? null,
    setItem(key, text) {
      texts[key] = text;
      note();
    },
    removeItem(key) {
      delete texts[key];
      note();
    },
  };
  return { device, moments };
}
