/**
 * Texts that reach the device together or not at all, though it writes one after the other and may die in between.
 * What they replace is noted first. The last text decides: where it's missing, all the others are taken back.
 */
import * as v from "valibot";
import { GameLogger } from "../logger";
import { hashText } from "./hash-text";
import type { KeyValueStore } from "./storage";

const log = GameLogger.create("Storage");
const KEY = "zovavid_unfinished";

/** No text removes the key. */
export type Change = readonly [key: string, text: string | null];

const Journal = v.object({
  last: v.object({ key: v.string(), hash: v.string() }),
  before: v.record(v.string(), v.nullable(v.string())),
});

export function applyChange(device: KeyValueStore, [key, text]: Change): void {
  if (text === null) device.removeItem(key);
  else device.setItem(key, text);
}

/** Throws when nothing has changed. Once all is written it has, though the device may keep the note: then false. */
export function writeTogether(
  device: KeyValueStore,
  changes: readonly Change[],
  last: readonly [key: string, text: string],
): boolean {
  const [key, text] = last;
  if (changes.length === 0) {
    device.setItem(key, text);
    return true;
  }
  const before = Object.fromEntries(changes.map(([changed]) => [changed, device.getItem(changed)]));
  device.setItem(KEY, JSON.stringify({ last: { key, hash: hashText(text) }, before }));
  try {
    for (const change of changes) applyChange(device, change);
    device.setItem(key, text);
  } catch (error) {
    settleJournal(device);
    throw error;
  }
  try {
    device.removeItem(KEY);
    return true;
  } catch (error) {
    log.warn("寫入記錄尚未清除", error);
    return false;
  }
}

/** Takes back what was begun and not ended: at the next start, or at once when the device has refused a text. */
export function settleJournal(device: KeyValueStore): void {
  const text = device.getItem(KEY);
  if (text === null) return;
  const journal = parseJournal(text);
  if (journal && !hasArrived(device, journal.last)) {
    log.warn("寫入未完成，已還原");
    // What grew goes first and makes room for what shrank.
    const growth = ([key, before]: Change): number =>
      (device.getItem(key)?.length ?? 0) - (before?.length ?? 0);
    const changes = Object.entries(journal.before).map((change) => ({ change, growth: growth(change) }));
    for (const { change } of changes.sort((a, b) => b.growth - a.growth)) applyChange(device, change);
  }
  device.removeItem(KEY);
}

function parseJournal(text: string): v.InferOutput<typeof Journal> | undefined {
  try {
    return v.parse(Journal, JSON.parse(text));
  } catch (error) {
    log.error("寫入記錄無法讀取", error);
    return undefined;
  }
}

function hasArrived(device: KeyValueStore, { key, hash }: { key: string; hash: string }): boolean {
  const text = device.getItem(key);
  return text !== null && hashText(text) === hash;
}
