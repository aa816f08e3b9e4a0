import type { EventField } from "./event-field";
import type { EventRun } from "./event-run";
import type { EventObjective, EventStructure, RealmEvent } from "./event-types";
import { StayInZone } from "./kinds/stay-in-zone";

type Kind = new (event: RealmEvent, field: EventField) => EventRun;

/** These have the structure of others, and a way of their own. */
const BY_ID: Readonly<Partial<Record<string, Kind>>> = {};

const BY_OBJECTIVE: Readonly<Partial<Record<EventObjective["type"], Kind>>> = {
  stay_in_zone: StayInZone,
};

const BY_STRUCTURE: Readonly<Partial<Record<EventStructure, Kind>>> = {};

/** Nothing for what can't be played yet: it isn't drawn. */
export function kindOf({ id, objective, structure }: RealmEvent): Kind | undefined {
  return BY_ID[id] ?? (objective ? BY_OBJECTIVE[objective.type] : BY_STRUCTURE[structure]);
}
