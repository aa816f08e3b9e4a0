import type { ChainEventDefinition } from "./event-types";

/** What may follow an event of the mortal realm that has gone well. Only the vein's is ever heard of. */
export const FANREN_CHAIN_EVENTS: readonly ChainEventDefinition[] = [
  {
    id: "FR-003-CHAIN",
    parent_event: "FR-003",
    type: "bonus_objective",
    objective: { type: "reach_location", distance_from_player: 200, time_limit: 15_000 },
    rewards: {
      success: [
        { type: "lingshi", amount: [80, 120] },
        { type: "rare_item", pool: "fanren_treasures" },
      ],
    },
  },
  {
    id: "FR-012-CHAIN",
    parent_event: "FR-012",
    type: "reward_event",
    rewards: {
      success: [
        { type: "exp", amount: 100 },
        { type: "buff", buff_id: "ancestor_blessing", duration: 120_000 },
      ],
    },
  },
  {
    id: "FR-013-CHAIN",
    parent_event: "FR-013",
    type: "extended_objective",
    objective: { type: "stay_in_zone", required_time: 5000 },
    rewards: { success: [{ type: "rare_material", id: "lingkuang_jinghua", count: 1 }] },
  },
  {
    id: "FR-015-CHAIN",
    parent_event: "FR-015",
    type: "reward_event",
    rewards: {
      success: [
        { type: "spirit_restore", amount: "100%" },
        { type: "buff", duration: 60_000, effect: { defense: 25 } },
      ],
    },
  },
  {
    id: "FR-018-CHAIN",
    parent_event: "FR-018",
    type: "bonus_objective",
    objective: { type: "collect", target_count: 3, spawn_type: "meteor_fragment" },
    rewards: {
      success: [
        { type: "rare_material", id: "tienwai_yuntie", count: 1 },
        { type: "lingshi", amount: [40, 60] },
      ],
    },
  },
];
