/*
 * Finds the general wording of an event's task and fills in how many things it asks for. As in
 * `kindOf`, an objective decides before the structure does, but ids play no part: an event with a
 * class of its own still gets the words of its objective or structure.
 */
import { translate, type UiKey } from "../../core/locale";
import type { EventStructure, RealmEventDefinition, RealmEventObjective } from "./event-types";

const BY_OBJECTIVE: Readonly<Record<RealmEventObjective["type"], UiKey>> = {
  collect: "realmEvent.collectItems",
  stay_in_zone: "realmEvent.stayInZone",
  absorb_in_zone: "realmEvent.stayInZone",
  collect_zones: "realmEvent.collectZones",
  defend_zone: "realmEvent.defendZone",
  escort: "realmEvent.escortTarget",
  reach_location: "realmEvent.completeObjective",
};

/**
 * The objective structures are listed too, and their entries serve only an event that lacks its
 * objective.
 */
const BY_STRUCTURE: Readonly<Record<EventStructure, UiKey>> = {
  passive: "realmEvent.envEffectActive",
  passive_avoidance: "realmEvent.envEffectActive",
  passive_zone: "realmEvent.envEffectActive",
  objective: "realmEvent.completeObjective",
  objective_zone: "realmEvent.completeObjective",
  objective_defend: "realmEvent.completeObjective",
  objective_escort: "realmEvent.completeObjective",
  choice: "realmEvent.makeChoice",
  minigame_survival: "realmEvent.avoidToxicFog",
  minigame_defend: "realmEvent.defendCrystal",
  minigame_collect: "realmEvent.collectAlchemy",
  minigame_treasure: "realmEvent.digTreasure",
  minigame_chase: "realmEvent.chaseGoldenBeast",
  minigame_risk: "realmEvent.qiDeviationRisk",
  minigame_duel: "event.duel.defaultObjective",
  minigame_debate: "event.debate.defaultObjective",
  minigame_shockwave: "realmEvent.completeObjective",
};

/** What any event of its kind asks for: told when it has no line of its own. */
export function getEventDescription({ structure, objective }: RealmEventDefinition): string {
  const key = objective ? BY_OBJECTIVE[objective.type] : BY_STRUCTURE[structure];
  // Items come before zones: with no `target_count` and a `zone_count` of 3 the count is 3, and
  // with neither it is 0.
  return translate(key, { count: objective?.target_count ?? objective?.zone_count ?? 0 });
}
