import * as v from "valibot";
import { hashText } from "../storage/hash-text";
import { plainRecord, storedField, storedText } from "../storage/stored-values";

export const SAVE_VERSION = "1.3.0";

/** A save as any version of the game may have written it. What its records hold is checked when they are applied. */
export const SaveRecord = v.looseObject({
  version: storedText,
  timestamp: storedField(v.number()),
  playerData: plainRecord,
  progressState: plainRecord,
  /** The texts of other services' storage keys. */
  externalSystems: storedField(plainRecord),
  checksum: storedText,
});
export type SaveRecord = v.InferOutput<typeof SaveRecord>;

/**
 * The check over what a player would most like to edit. It's taken over the values as JSON gives them back, so
 * that a record has the same check before it's written and after it's read.
 */
export function calculateChecksum(record: SaveRecord): string {
  const { playerData, progressState, externalSystems = {} } = record;
  const asRead = (value: unknown, absent: string | number): string | number =>
    JSON.parse(JSON.stringify(value) ?? "null") ?? absent;
  const fields = [
    asRead(record.version, ""),
    asRead(record.timestamp, ""),
    asRead(playerData.realm, ""),
    asRead(playerData.selectedRealm, ""),
    asRead(progressState.highestRealm, ""),
    asRead(progressState.totalKills, 0),
    asRead(progressState.totalPlayTime, 0),
    asRead(progressState.totalGamesPlayed, 0),
    asRead(progressState.totalDeaths, 0),
    Object.keys(externalSystems).length,
  ];
  return hashText(fields.join("|"));
}

/** The text of a record with its checksum as the last field. */
export function writeRecord(record: SaveRecord): string {
  const { checksum: _, ...rest } = record;
  return JSON.stringify({ ...rest, checksum: calculateChecksum(rest) });
}

/** The record of a text, whatever its checksum says. Throws when the text is no save. */
export const parseRecord = (text: string): SaveRecord => v.parse(SaveRecord, JSON.parse(text));

export const verifyChecksum = (record: SaveRecord): boolean => record.checksum === calculateChecksum(record);

/** Whether a stored text is a save that could be loaded. */
export function isSound(text: string): boolean {
  try {
    return verifyChecksum(parseRecord(text));
  } catch {
    return false;
  }
}

/** Whether nothing but time has passed between two saves. Whatever else gives stamina leaves a mark elsewhere, too. */
export function isOnlyLater(before: string, after: string): boolean {
  try {
    const [older, newer] = [withoutTime(before), withoutTime(after)];
    return older.lasting === newer.lasting && newer.stamina >= older.stamina;
  } catch {
    return false;
  }
}

function withoutTime(text: string) {
  const { timestamp: _, checksum: __, playerData, ...rest } = JSON.parse(text);
  const { stamina, lastStaminaRecover: ___, ...player } = playerData;
  return { stamina, lasting: JSON.stringify([player, rest]) };
}
