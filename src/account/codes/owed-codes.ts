import * as v from "valibot";
import { GameLogger } from "../../core/logger";
import { readRecord } from "../../core/storage/read-record";
import { storage, tryWrite } from "../../core/storage/storage";
import { storedFlag, storedList, storedText } from "../../core/storage/stored-values";
import { type CodeReward, StoredReward } from "./code-rewards";

const log = GameLogger.create("RedemptionSystem");
const KEY = "zovavid_owed_codes";

const StoredOwed = v.object({
  code: v.string(),
  type: v.picklist(["promo", "unique"]),
  description: storedText,
  rewards: v.array(StoredReward),
  isTaken: storedFlag,
});

/** A code that was sent off and hasn't paid yet. */
export interface OwedCode {
  readonly code: string;
  readonly type: "promo" | "unique";
  readonly description?: string | undefined;
  readonly rewards: readonly CodeReward[];
  /** Whether it's known to be used up. Otherwise the answer was lost on the way. */
  readonly isTaken?: boolean | undefined;
}

/**
 * A code is used up out there and pays in here: an app that dies in between would lose the reward. So it's noted
 * before. The note belongs to the device and travels with no save: one that is put back can't be paid again.
 */
export const owedCodes = {
  all: (): OwedCode[] =>
    readRecord(KEY, storedList(StoredOwed), (error) => log.warn("未領獎勵的記錄無法讀取", error)) ?? [],

  find: (code: string): OwedCode | undefined => owedCodes.all().find((owed) => owed.code === code),

  /** False when the device doesn't take the note. */
  note: (owed: OwedCode): boolean => write([...without(owed.code), owed]),

  forget: (code: string): boolean => write(without(code)),
};

const without = (code: string): OwedCode[] => owedCodes.all().filter((owed) => owed.code !== code);

function write(list: readonly OwedCode[]): boolean {
  if (list.length > 0) return tryWrite(KEY, JSON.stringify(list));
  storage.removeItem(KEY);
  return true;
}
