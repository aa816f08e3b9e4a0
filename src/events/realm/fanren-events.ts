import type { RealmEventDefinition } from "./event-types";

/** The events of the mortal realm, and of every realm without events of its own. */
export const FANREN_REALM_EVENTS: readonly RealmEventDefinition[] = [
  {
    id: "FR-013",
    theme: "天材地寶",
    structure: "objective_zone",
    pool_weight: 0.15,
    slot_weight: 15,
    duration: 25_000,
    objective: {
      type: "stay_in_zone",
      zone_radius: 60,
      required_time: 10_000,
      progress_decay: true,
      decay_rate: 0.3,
    },
    chain_event: {
      probability: 0.3,
      event_id: "FR-013-CHAIN",
      chain_content: { description: "realmEventResult.chainHint" },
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
  {
    id: "FR-020",
    theme: "奇遇",
    structure: "objective_zone",
    pool_weight: 0.15,
    slot_weight: 15,
    duration: 38_000,
    objective: {
      type: "collect_zones",
      zone_count: 3,
      zone_radius: 55,
      time_per_zone: 5000,
      spread_min_distance: 425,
      progress_decay: true,
      decay_rate: 0.4,
    },
    rewards: {
      success: [
        { type: "lingshi", amount: 60 },
        { type: "rare_material", id: "mat_yaogu", count: 2 },
        { type: "recipe_random", probability: 0.75 },
      ],
      partial: [
        { type: "lingshi", amount: 20 },
        { type: "rare_material", id: "mat_yaogu", count: 1 },
      ],
    },
  },
  {
    id: "FR-021",
    theme: "危機",
    structure: "minigame_survival",
    pool_weight: 0.15,
    slot_weight: 15,
    duration: 30_000,
    minigame: { safe_zone_radius_by_phase: [400, 200, 80] },
    rewards: {
      success: [
        { type: "lingshi", amount: 80 },
        { type: "exp_orb", count: 5 },
        { type: "rare_material", id: "mat_judu", count: 2 },
        { type: "recipe_random", probability: 0.75 },
      ],
      partial: [
        { type: "lingshi", amount: 30 },
        { type: "rare_material", id: "mat_judu", count: 1 },
      ],
    },
  },
  {
    id: "FR-022",
    theme: "奇遇",
    structure: "choice",
    pool_weight: 0.1,
    slot_weight: 10,
    duration: 30_000,
    choices: {
      options: [
        {
          id: "left_alchemy",
          outcomes: [
            {
              probability: 0.5,
              rewards: [
                { type: "rare_material", id: "mat_judu", count: 2 },
                { type: "recipe_random", probability: 0.75 },
              ],
              hpDamagePercent: 10,
            },
            {
              probability: 0.3,
              rewards: [
                { type: "rare_material", id: "mat_judu", count: 3 },
                { type: "lingshi", amount: 60 },
                { type: "buff", duration: 30_000, effect: { attack: 10 } },
              ],
            },
            {
              probability: 0.2,
              rewards: [{ type: "rare_material", id: "mat_judu", count: 1 }],
              hpDamagePercent: 20,
              effects: [{ type: "player_buff", stat: "speed", bonus: -20 }],
              effectDuration: 5000,
            },
          ],
        },
        {
          id: "center_library",
          outcomes: [
            { probability: 0.5, rewards: [{ type: "skill_upgrade_chance", probability: 1 }] },
            {
              probability: 0.3,
              rewards: [
                { type: "exp", amount: 50 },
                { type: "lingshi", amount: 30 },
              ],
            },
            {
              probability: 0.2,
              rewards: [
                { type: "skill_upgrade_chance", probability: 1 },
                { type: "lingshi", amount: 40 },
              ],
              hpDamagePercent: 10,
            },
          ],
        },
        {
          id: "right_forge",
          outcomes: [
            {
              probability: 0.5,
              rewards: [
                { type: "rare_material", id: "mat_yaoshoupi", count: 2 },
                { type: "recipe_random", probability: 0.75 },
              ],
              effects: [{ type: "control_invert", enabled: true }],
              effectDuration: 5000,
            },
            {
              probability: 0.3,
              rewards: [
                { type: "rare_material", id: "mat_yaoshoupi", count: 3 },
                { type: "lingshi", amount: 50 },
              ],
            },
            {
              probability: 0.2,
              rewards: [{ type: "recipe_random", probability: 0.75 }],
              hpDamagePercent: 15,
              effects: [{ type: "control_invert", enabled: true }],
              effectDuration: 8000,
            },
          ],
        },
      ],
    },
    rewards: {},
  },
  {
    id: "FR-023",
    theme: "天材地寶",
    structure: "minigame_collect",
    pool_weight: 0.15,
    slot_weight: 15,
    duration: 25_000,
    rewards: {
      // The pill is swallowed on the spot: a perfect one feeds the spirit, a common one heals.
      success: [{ type: "spirit_restore", amount: "50%" }],
      partial: [{ type: "hp_restore", amount: 30 }],
      failure: [{ type: "spirit_restore", amount: "10%" }],
    },
  },
  {
    id: "FR-024",
    theme: "奇遇",
    structure: "choice",
    pool_weight: 0.1,
    slot_weight: 10,
    duration: 30_000,
    choices: {
      options: [
        {
          id: "save_it",
          outcomes: [
            {
              probability: 0.5,
              rewards: [
                { type: "lingshi", amount: 80 },
                { type: "rare_material", id: "mat_huyao", count: 1 },
                { type: "recipe_random", probability: 0.75 },
              ],
            },
            { probability: 0.3, rewards: [{ type: "lingshi", amount: 20 }], spawnEliteWave: true },
            {
              probability: 0.2,
              rewards: [
                { type: "lingshi", amount: 120 },
                { type: "immortal_favor", amount: 5 },
              ],
            },
          ],
        },
        {
          id: "kill_it",
          outcomes: [
            {
              probability: 0.7,
              rewards: [
                { type: "lingshi", amount: 50 },
                { type: "rare_material", id: "mat_yaoshoupi", count: 1 },
              ],
            },
            {
              probability: 0.3,
              rewards: [
                { type: "lingshi", amount: 30 },
                { type: "rare_material", id: "mat_yaoshoupi", count: 2 },
              ],
              hpDamagePercent: 10,
            },
          ],
        },
        {
          id: "ignore_it",
          outcomes: [
            { probability: 0.7, rewards: [] },
            { probability: 0.3, rewards: [{ type: "lingshi", amount: 15 }], spawnEliteWave: true },
          ],
        },
      ],
    },
    rewards: {},
  },
  {
    id: "FR-025",
    theme: "奇遇",
    structure: "minigame_chase",
    pool_weight: 0.08,
    slot_weight: 8,
    duration: 15_000,
    minigame: { beast_speed_multiplier: 1.3, beast_hp_scale: 0.5 },
    rewards: {
      success: [
        { type: "lingshi", amount: 100 },
        { type: "rare_material", id: "mat_huyao", count: 1 },
        { type: "recipe_random", probability: 0.75 },
      ],
    },
  },
  {
    id: "FR-026",
    theme: "心魔",
    structure: "minigame_risk",
    pool_weight: 0.12,
    slot_weight: 12,
    duration: 12_000,
    effects: [
      { type: "control_invert", enabled: true },
      { type: "player_buff", stat: "attack", bonus: 50 },
      { type: "screen_filter", filter_type: "negative" },
    ],
    rewards: {
      success: [
        { type: "skill_upgrade_chance", probability: 1 },
        { type: "buff", duration: 30_000, effect: { defense: 10 } },
      ],
    },
  },
];
