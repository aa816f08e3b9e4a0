import { CHESTS_BY_REALM, type ChestConfig } from "../../account/chests/chest-catalogue";
import { chestSystem } from "../../account/chests/chest-system";
import type { ResultData, ResultType } from "../../battle/result-data";
import { translate } from "../../core/locale";
import { formatDuration } from "../../core/time";
import { type Goal, nextHelp } from "../hub/goals";
import { isOutOfTime, lackOf } from "./lack-of";

export const isVictory = (type: ResultType): boolean => type === "victory" || type === "breakthrough";

interface Advice {
  readonly text: string;
  /** What to do at home. */
  readonly goal?: Goal;
}

/** What would help most the next time. Nothing when the player can do nothing at home. */
export function adviceFor(
  result: Pick<ResultData, "type" | "boss" | "hasRunDry" | "achievedChests">,
): Advice | undefined {
  const { boss, hasRunDry, achievedChests } = result;
  if (hasRunDry) return { text: translate("result.takeOrbs") };
  if (isOutOfTime(result) && boss?.wasOutOfReach) return { text: translate("result.stayClose") };
  // New chests are what to go for, and say so themselves.
  if (achievedChests.length > 0) return undefined;
  const goal = nextHelp(lackOf(result));
  return goal && { text: translate("result.advice", { what: goal.text }), goal };
}

type Aim = ChestConfig["conditionType"];

/** What the realm's chests still ask for and this battle has missed, by what they count. */
export function missedAims(
  result: Pick<ResultData, "realm" | "duration" | "killCount" | "eliteKillCount" | "damageTaken">,
): Partial<Record<Aim, string>> {
  const isMissed: Readonly<Record<Aim, (aim: number) => boolean>> = {
    survival: (seconds) => result.duration < 1000 * seconds,
    kill_count: (kills) => result.killCount < kills,
    elite: (kills) => result.eliteKillCount < kills,
    low_damage: (damage) => result.damageTaken > damage,
    // The title says it.
    boss: () => false,
  };
  const missed = CHESTS_BY_REALM[result.realm].filter(
    ({ id, conditionType, conditionValue }) =>
      chestSystem.getChestStatus(id) === "not_achieved" && isMissed[conditionType](conditionValue),
  );
  const tell = (aim: Aim, value: number): string => {
    if (aim === "survival") return formatDuration(1000 * value);
    return aim === "elite" ? `${translate("result.eliteLabel")} ${value}` : String(value);
  };
  return Object.fromEntries(
    missed.map(({ conditionType, conditionValue }) => [
      conditionType,
      translate(conditionType === "low_damage" ? "result.chestLimit" : "result.chestAim", {
        count: tell(conditionType, conditionValue),
      }),
    ]),
  );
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
