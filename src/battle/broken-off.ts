import { storage, tryWrite } from "../core/storage/storage";

const UNDER_WAY_KEY = "zovavid_battle_under_way";

/** Written down while a battle lasts: one that the phone takes away never comes to its end. */
export const rememberUnderWay = (isUnderWay: boolean): void =>
  void tryWrite(UNDER_WAY_KEY, String(isUnderWay));

/** Whether the last battle broke off. It's told once. */
export function takeBrokenOff(): boolean {
  const isBrokenOff = storage.getItem(UNDER_WAY_KEY) === "true";
  if (isBrokenOff) rememberUnderWay(false);
  return isBrokenOff;
}
