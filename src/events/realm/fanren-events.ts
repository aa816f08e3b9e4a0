import type { RealmEvent } from "./event-types";

/** The events of the mortal realm, and of every realm without events of its own. */
export const FANREN_REALM_EVENTS: readonly RealmEvent[] = [
  {
    id: "FR-013",
    theme: "天材地寶",
    structure: "objective_zone",
    pool_weight: 0.15,
    duration: 25_000,
    objective: {
      type: "stay_in_zone",
      zone_radius: 60,
      required_time: 10_000,
      progress_decay: true,
      decay_rate: 0.3,
    },
    rewards: {
      success: [
        { type: "lingshi", amount: [60, 100] },
        { type: "rare_material", id: "mat_lingmian", count: 2 },
        { type: "recipe_random", probability: 0.75 },
      ],
      partial: [
        { type: "lingshi", amount: 30 },
        { type: "rare_material", id: "mat_lingmian", count: 1 },
      ],
    },
  },
];
