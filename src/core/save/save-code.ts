/**
 * A save as one line of text that a player can copy out of the game and paste back in:
 *
 *     XXGM1|1.3.0|the compressed record and one space|check
 */
import { compressToEncodedURIComponent } from "lz-string";
import * as v from "valibot";
import type { UiKey } from "../locale";
import { hashText } from "../storage/hash-text";
import { isRecord } from "../storage/stored-values";
import { FIRST_VERSION } from "./migrate-save";
import { SaveRecord } from "./save-record";
import { TooLongError, unpack } from "./unpack";

const TAG = "XXGM1";

/**
 * Five times the save of somebody who owns everything and 300 pets. A browser keeps some five million characters, and
 * a save lies there twice: a larger one can't exist.
 */
const MOST_CHARACTERS = 2_000_000;
/** Deeper than any record of the game. What goes deeper still can be read, but never be written again. */
const MOST_LEVELS = 20;

/** A code that can't be made or read; `words` tell the player why. */
export class SaveCodeError extends Error {
  constructor(readonly words: Extract<UiKey, `saveCode.${string}`>) {
    super(words);
  }
}

/** The damage check of a payload: four hexadecimal digits. */
export const checkOf = (payload: string): string => hashText(payload).padStart(4, "0").slice(0, 4);

export function encodeSave(record: SaveRecord): string {
  const text = JSON.stringify(record);
  if (text.length > MOST_CHARACTERS) throw new SaveCodeError("saveCode.tooLarge");
  const payload = `${compressToEncodedURIComponent(text)} `;
  return [TAG, record.version ?? FIRST_VERSION, payload, checkOf(payload)].join("|");
}

/** The payload that the check stands for. Mail programs break lines at its closing space and swallow it. */
function verified(payload: string, check: string): string {
  const found = [payload, `${payload.trimEnd()} `].find((candidate) => checkOf(candidate) === check);
  if (found === undefined) throw new SaveCodeError("saveCode.badCheck");
  return found;
}

function textOf(payload: string): string {
  try {
    const text = unpack(payload.replaceAll(" ", "+"), MOST_CHARACTERS);
    if (text) return text;
  } catch (error) {
    throw error instanceof TooLongError ? new SaveCodeError("saveCode.tooLarge") : error;
  }
  throw new SaveCodeError("saveCode.corrupt");
}

function isShallow(value: unknown, levels = MOST_LEVELS): boolean {
  if (typeof value !== "object" || value === null) return true;
  return levels > 0 && Object.values(value).every((part) => isShallow(part, levels - 1));
}

/** The services' records are texts inside the record. One that can't be read is theirs to mend. */
function isShallowText(text: unknown): boolean {
  try {
    return typeof text !== "string" || isShallow(JSON.parse(text));
  } catch {
    return true;
  }
}

/** A save from elsewhere: whole, and no larger or deeper than this game writes them. */
export function parseForeignSave(text: string): SaveRecord {
  if (text.length > MOST_CHARACTERS) throw new SaveCodeError("saveCode.tooLarge");
  const record: unknown = JSON.parse(text);
  if (!isRecord(record) || !isRecord(record.playerData) || !isRecord(record.progressState))
    throw new SaveCodeError("saveCode.brokenRecord");
  const save = v.parse(SaveRecord, record);
  if (!isShallow(save) || !Object.values(save.externalSystems ?? {}).every(isShallowText))
    throw new SaveCodeError("saveCode.brokenRecord");
  return save;
}

export function decodeSave(code: string): SaveRecord {
  // Packed texts are shorter than what they hold.
  if (code.length > MOST_CHARACTERS) throw new SaveCodeError("saveCode.tooLarge");
  const line = code.trim().replace(/[\r\n]/g, "");
  if (!line.startsWith(`${TAG}|`)) throw new SaveCodeError("saveCode.badFormat");
  const [, , payload, check, ...more] = line.split("|");
  if (payload === undefined || check === undefined || more.length > 0)
    throw new SaveCodeError("saveCode.incomplete");
  return parseForeignSave(textOf(verified(payload, check)));
}
