import type { ResultData, ResultType } from "../../battle/result-data";
import { translate } from "../../core/locale";
import { nextBlow, nextHelp } from "../hub/goals";

export const isVictory = (type: ResultType): boolean => type === "victory" || type === "breakthrough";

/**
 * What would help most the next time. Whoever ran out of time struck the boss too seldom, or not hard enough. Nothing
 * when the player can do nothing at home.
 */
export function adviceFor({
  type,
  boss,
  achievedChests,
}: Pick<ResultData, "type" | "boss" | "achievedChests">): string | undefined {
  const isOutOfTime = type === "timeout" || type === "close_defeat";
  if (isOutOfTime && boss?.wasOutOfReach) return translate("result.stayClose");
  // New chests are what to go for, and say so themselves.
  if (achievedChests.length > 0) return undefined;
  const help = isOutOfTime ? nextBlow() : nextHelp();
  return help && translate("result.advice", { what: help.text });
}

export function formatNumber(value: number): string {
  if (value >= 1_000_000) return `${(value / 1_000_000).toFixed(1)}M`;
  if (value >= 1000) return `${(value / 1000).toFixed(1)}K`;
  return String(Math.round(value));
}

/** Pickups of the same material as one entry, in the order of their first. */
export function sumUpMaterials(pickups: readonly string[]): string[] {
  const counts = new Map<string, number>();
  for (const name of pickups) counts.set(name, (counts.get(name) ?? 0) + 1);
  return [...counts].map(([name, count]) => (count > 1 ? `${name} ×${count}` : name));
}
