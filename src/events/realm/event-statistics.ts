/*
 * Keeps the tally of a battle's events by theme and by type. `noEvents` makes a fresh set of
 * zeros, and `countEvent` raises it in place for one event that has come. How events end, and what
 * chains they lead to, isn't counted by these functions.
 */
import type { EarnedInEvents } from "./event-rewards";
import type { EventStructure, EventTheme, RealmEventDefinition } from "./event-types";

/**
 * Structures with the same label share one counter, as both survival games do.
 */
const TYPES = {
  passive: "環境",
  passive_avoidance: "環境",
  passive_zone: "環境-區域",
  objective: "任務-收集",
  objective_zone: "任務-區域",
  objective_defend: "任務-守護",
  objective_escort: "任務-護送",
  choice: "選擇",
  minigame_survival: "小遊戲-生存",
  minigame_shockwave: "小遊戲-生存",
  minigame_defend: "小遊戲-守塔",
  minigame_collect: "小遊戲-收集",
  minigame_treasure: "小遊戲-解謎",
  minigame_chase: "小遊戲-追逐",
  minigame_risk: "小遊戲-風險",
  minigame_duel: "小遊戲-鬥法",
  minigame_debate: "小遊戲-論道",
} as const satisfies Record<EventStructure, string>;

/** What comes by conditions counts as that, however it is played. */
type EventType = (typeof TYPES)[EventStructure] | "條件觸發";

/** A battle's events in numbers. */
export interface RealmEventStatistics {
  triggered: number;
  completed: number;
  failed: number;
  chainTriggered: number;
  /** Nothing that is only heard of has ever been completed. */
  chainCompleted: number;
  rewards: EarnedInEvents;
  byTheme: Record<EventTheme, number>;
  byType: Record<EventType, number>;
}

/**
 * Rewards are left out, since EventRewards adds those up itself.
 */
type Counts = Omit<RealmEventStatistics, "rewards">;

const none = <Name extends string>(names: readonly Name[]) =>
  Object.fromEntries(names.map((name) => [name, 0])) as Record<Name, number>;

/**
 * A function, because `countEvent` changes the object it gets: a shared constant would carry
 * counts over.
 */
export const noEvents = (): Counts => ({
  triggered: 0,
  completed: 0,
  failed: 0,
  chainTriggered: 0,
  chainCompleted: 0,
  byTheme: none(["天譴", "心魔", "奇遇", "危機", "天材地寶"]),
  byType: none([...Object.values(TYPES), "條件觸發"]),
});

export function countEvent(counts: Counts, { theme, structure, conditions }: RealmEventDefinition): void {
  counts.triggered += 1;
  counts.byTheme[theme] += 1;
  // Exactly one type is raised for each event, so the types add up to `triggered`.
  counts.byType[conditions ? "條件觸發" : TYPES[structure]] += 1;
}
