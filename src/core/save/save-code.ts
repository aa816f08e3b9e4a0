/**
 * A save as one line of text that a player can copy out of the game and paste back in:
 *
 *     XXGM1|1.3.0|the compressed record and one space|check
 */
import { compressToEncodedURIComponent, decompressFromEncodedURIComponent } from "lz-string";
import * as v from "valibot";
import { isRecord } from "../storage/stored-values";
import { FIRST_VERSION } from "./migrate-save";
import { hashText, SaveRecord } from "./save-record";

const TAG = "XXGM1";

/** A code that can't be read; the message is for the player. */
export class SaveCodeError extends Error {}

/** The damage check of a payload: four hexadecimal digits. */
export const checkOf = (payload: string): string => hashText(payload).padStart(4, "0").slice(0, 4);

export function encodeSave(record: SaveRecord): string {
  const payload = `${compressToEncodedURIComponent(JSON.stringify(record))} `;
  return [TAG, record.version ?? FIRST_VERSION, payload, checkOf(payload)].join("|");
}

/** The payload that the check stands for. Mail programs break lines at its closing space and swallow it. */
function verified(payload: string, check: string): string {
  const found = [payload, `${payload.trimEnd()} `].find((candidate) => checkOf(candidate) === check);
  if (found === undefined) throw new SaveCodeError("存檔碼校驗失敗，可能有字元被修改或遺漏");
  return found;
}

function unpack(payload: string): string {
  const text = decompressFromEncodedURIComponent(payload.replaceAll(" ", "+"));
  if (!text) throw new SaveCodeError("存檔碼解壓失敗，資料可能已損壞");
  return text;
}

export function decodeSave(code: string): SaveRecord {
  const line = code.trim().replace(/[\r\n]/g, "");
  if (!line.startsWith(`${TAG}|`)) throw new SaveCodeError("存檔碼格式錯誤，請確認是否完整複製");
  const [, , payload, check, ...more] = line.split("|");
  if (payload === undefined || check === undefined || more.length > 0)
    throw new SaveCodeError("存檔碼格式不完整，請確認是否完整複製");
  const record: unknown = JSON.parse(unpack(verified(payload, check)));
  if (!isRecord(record) || !isRecord(record.playerData) || !isRecord(record.progressState))
    throw new SaveCodeError("存檔資料結構不完整");
  return v.parse(SaveRecord, record);
}
