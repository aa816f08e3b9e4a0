import type { Locale } from "../../src/core/locale";
import type { QualityTier } from "../../src/core/performance/quality-tiers";
import { type KeyValueStore, memoryStore } from "../../src/core/storage/storage";
import type { StandInPhone } from "./stand-in-phone";

export interface StartOptions {
  /** What the device remembers: a store that outlives the page, or the entries of a fresh one. */
  storage?: KeyValueStore | Record<string, string>;
  locale?: Locale;
  seed?: number;
  /** Canvas pixels for each logical pixel; 1 is the fastest. */
  density?: number;
  /** What the device can be asked to draw. */
  tier?: QualityTier;
  /** Draws on a plain canvas, as on a device without a graphics chip. */
  canvas?: boolean;
  /** What the notch and the rounded corners take, in logical pixels. */
  notch?: { top: number; bottom: number };
  /** A new player is taught in the first battles, which holds them up. False: has learned it all before. */
  lessons?: boolean;
  /** Runs the game in a phone's shell, which the driver then knows as `phone`. There ads are shown. */
  phone?: Partial<Pick<StandInPhone, "mood" | "moods" | "telling">>;
  /** The time of day at which the game starts, in milliseconds since the epoch. */
  time?: number;
}

type Optional = "storage" | "locale" | "notch" | "phone";
type DefaultedOptions = Required<Omit<StartOptions, Optional>> & Pick<StartOptions, Optional>;

export const withDefaults = (options: StartOptions): DefaultedOptions => ({
  seed: 1,
  density: 1,
  tier: "high",
  canvas: false,
  lessons: true,
  // A Monday morning, wherever the machine stands.
  time: new Date(2026, 2, 9, 10).getTime(),
  ...options,
});

const isStore = (storage: KeyValueStore | Record<string, string>): storage is KeyValueStore =>
  typeof storage.getItem === "function";

export function storeOf({ storage = {} }: StartOptions): KeyValueStore {
  return isStore(storage) ? storage : memoryStore(Object.entries(storage));
}
