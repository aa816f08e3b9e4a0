/*
 * Chooses the class that plays a realm event, from the event's definition alone. Three tables are
 * asked in a fixed order: first the id, then the type of the objective, and the structure only
 * when there is no objective. What comes back is a constructor, so the caller still has to create
 * the run with the event and its field. Nothing is created or remembered here.
 */
import { entryOf } from "../../core/entry-of";
import type { EventField } from "./event-field";
import type { EventRun } from "./event-run";
import type { EventStructure, RealmEventDefinition, RealmEventObjective } from "./event-types";
import { Alchemy } from "./kinds/alchemy";
import { BeastTribute } from "./kinds/beast-tribute";
import { Choice } from "./kinds/choice";
import { Collect } from "./kinds/collect";
import { CollectZones } from "./kinds/collect-zones";
import { DebateEvent } from "./kinds/debate/debate-event";
import { DefendTree } from "./kinds/defend-tree";
import { DuelEvent } from "./kinds/duel/duel";
import { Escort } from "./kinds/escort";
import { GoldenBeastChase } from "./kinds/golden-beast-chase";
import { LightningDodge } from "./kinds/lightning-dodge";
import { Passive } from "./kinds/passive";
import { QiDeviation } from "./kinds/qi-deviation";
import { ReachLocation } from "./kinds/reach-location";
import { ShockwaveEvent } from "./kinds/shockwave";
import { AbsorbInZone, DefendZone, StayInZone } from "./kinds/stay-in-zone";
import { StoneVein } from "./kinds/stone-vein";
import { SwordTraces } from "./kinds/sword-traces";
import { ToxicFog } from "./kinds/toxic-fog";
import { TreasureDig } from "./kinds/treasure-dig";

export type EventKind = new (event: RealmEventDefinition, field: EventField) => EventRun;

/** These play differently from what their structure or objective says. */
const BY_ID: Readonly<Partial<Record<string, EventKind>>> = {
  "FR-013": StoneVein,
  "FR-020": SwordTraces,
  "LQ-010": LightningDodge,
  "LQ-012": BeastTribute,
};

/**
 * Being a full record, it won't compile when an objective type is added without a class to play
 * it.
 */
const BY_OBJECTIVE: Readonly<Record<RealmEventObjective["type"], EventKind>> = {
  stay_in_zone: StayInZone,
  absorb_in_zone: AbsorbInZone,
  collect_zones: CollectZones,
  defend_zone: DefendZone,
  collect: Collect,
  escort: Escort,
  reach_location: ReachLocation,
};

/**
 * Structures that begin with "objective" are left out of the table below, because the objective
 * itself decides who plays them.
 */
type Aimless = Exclude<EventStructure, `objective${string}`>;
const BY_STRUCTURE: Readonly<Record<Aimless, EventKind>> = {
  passive: Passive,
  passive_avoidance: Passive,
  passive_zone: Passive,
  choice: Choice,
  minigame_survival: ToxicFog,
  minigame_defend: DefendTree,
  minigame_collect: Alchemy,
  minigame_treasure: TreasureDig,
  minigame_chase: GoldenBeastChase,
  minigame_risk: QiDeviation,
  minigame_duel: DuelEvent,
  minigame_debate: DebateEvent,
  minigame_shockwave: ShockwaveEvent,
};

/** Who plays an event. Nobody when it needs an objective and has none. Some kinds still wait for an event. */
export function kindOf({ id, objective, structure }: RealmEventDefinition): EventKind | undefined {
  // An objective outweighs the structure: a "passive" event with a "collect" objective is played
  // by Collect, not Passive.
  return BY_ID[id] ?? (objective ? BY_OBJECTIVE[objective.type] : entryOf(BY_STRUCTURE, structure));
}
