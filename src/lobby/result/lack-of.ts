import type { Lack } from "../../account/defeat-tracker";
import type { ResultData } from "../../battle/result-data";

export type LostBattle = Pick<ResultData, "type"> & Partial<Pick<ResultData, "boss" | "hasRunDry">>;

/** A boss with more of its HP left than this, in percent, was hardly hurt. */
const HARDLY_HURT = 50;

export const isOutOfTime = ({ type }: LostBattle): boolean => type === "timeout" || type === "close_defeat";

/** What shows each lack; the first that holds counts. */
const SIGNS: readonly (readonly [Lack, (battle: LostBattle) => boolean])[] = [
  ["spirit", ({ hasRunDry }) => hasRunDry === true],
  ["blows", isOutOfTime],
  ["blows", ({ boss }) => boss !== undefined && boss.left > HARDLY_HURT],
  ["guard", () => true],
];

/** What the battle was lost for want of. Home, the result and the voice in the banner all go by it. */
export const lackOf = (battle: LostBattle): Lack => SIGNS.find(([, holds]) => holds(battle))![0];
