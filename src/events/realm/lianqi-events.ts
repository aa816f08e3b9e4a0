/*
 * Holds the events of one realm as plain data: how long each lasts, what it asks for, how heavily
 * it weighs in the choice, and what it pays for success, a partial success or failure. Nothing is
 * worked out here; the classes that run the events read their settings from these entries.
 * ToxicFog, for one, takes its radii from the minigame settings and its pace from the duration. An
 * event's result names success and partial, which correspond to the reward lists below.
 */
import type { RealmEventDefinition } from "./event-types";

/**
 * Durations and required times are in ms. Ids must stay unique and unchanged, as events are
 * triggered by them. The structure doesn't single out an event: LQ-003 and LQ-010 share one. Times
 * have to fit together: LQ-002 asks for 3 zones of 6000 ms, 18 of its 40 seconds, which leaves 22
 * for the ways between. The browser tests count on some durations, such as the 25 seconds of
 * LQ-010, in which five bolts must hit. Partial and failure lists may be left out, and an amount
 * is either one number or a pair.
 */
export const LIANQI_REALM_EVENTS: readonly RealmEventDefinition[] = [
  {
    id: "LQ-001",
    theme: "天材地寶",
    structure: "objective_zone",
    pool_weight: 0.03,
    slot_weight: 12,
    duration: 25_000,
    objective: {
      type: "stay_in_zone",
      zone_radius: 55,
      required_time: 12_000,
      progress_decay: true,
      decay_rate: 0.35,
    },
    // What it would lead to isn't written yet.
    chain_event: { probability: 0.25, event_id: "LQ-001-CHAIN" },
    rewards: {
      success: [
        { type: "lingshi", amount: [80, 150] },
        { type: "rare_material", id: "mat_wuxing_jinghua", count: 2 },
        { type: "recipe_random", probability: 0.75 },
      ],
      partial: [
        { type: "lingshi", amount: 40 },
        { type: "rare_material", id: "mat_wuxing_jinghua", count: 1 },
      ],
    },
  },
  {
    id: "LQ-002",
    theme: "奇遇",
    structure: "objective_zone",
    pool_weight: 0.03,
    slot_weight: 10,
    duration: 40_000,
    objective: {
      type: "collect_zones",
      zone_count: 3,
      zone_radius: 50,
      time_per_zone: 6000,
      spread_min_distance: 450,
      progress_decay: true,
      decay_rate: 0.45,
    },
    rewards: {
      success: [
        { type: "lingshi", amount: [100, 180] },
        { type: "exp_orb", count: 10 },
        { type: "rare_material", id: "mat_yaodan", count: 2 },
        { type: "recipe_random", probability: 0.75 },
      ],
      partial: [
        { type: "lingshi", amount: 50 },
        { type: "rare_material", id: "mat_yaodan", count: 1 },
      ],
    },
  },
  {
    id: "LQ-003",
    theme: "危機",
    structure: "minigame_survival",
    pool_weight: 0.03,
    slot_weight: 11,
    duration: 30_000,
    minigame: { safe_zone_radius_by_phase: [450, 220, 90] },
    rewards: {
      success: [
        { type: "lingshi", amount: 100 },
        { type: "exp_orb", count: 8 },
        { type: "rare_material", id: "mat_tiancan_si", count: 2 },
        { type: "recipe_random", probability: 0.75 },
      ],
      partial: [
        { type: "lingshi", amount: 40 },
        { type: "rare_material", id: "mat_tiancan_si", count: 1 },
      ],
    },
  },
  {
    id: "LQ-004",
    theme: "天材地寶",
    structure: "minigame_defend",
    pool_weight: 0.03,
    slot_weight: 8,
    duration: 28_000,
    minigame: { crystal_hp: 1200 },
    rewards: {
      success: [
        { type: "exp", amount: 120 },
        { type: "lingshi", amount: 80 },
        { type: "rare_material", id: "mat_wuxing_jinghua", count: 2 },
        { type: "recipe_random", probability: 0.75 },
      ],
      partial: [
        { type: "exp_orb", count: 12 },
        { type: "rare_material", id: "mat_wuxing_jinghua", count: 1 },
      ],
      failure: [{ type: "exp_orb", count: 5 }],
    },
  },
  {
    id: "LQ-005",
    theme: "天材地寶",
    structure: "minigame_collect",
    pool_weight: 0.03,
    slot_weight: 11,
    duration: 25_000,
    rewards: {
      success: [
        { type: "lingshi", amount: [80, 140] },
        { type: "exp_orb", count: 8 },
        { type: "rare_material", id: "mat_yaodan", count: 2 },
        { type: "recipe_random", probability: 0.75 },
      ],
      partial: [
        { type: "lingshi", amount: 40 },
        { type: "rare_material", id: "mat_yaodan", count: 1 },
      ],
      failure: [{ type: "spirit_restore", amount: "10%" }],
    },
  },
  {
    id: "LQ-006",
    theme: "奇遇",
    structure: "minigame_treasure",
    pool_weight: 0.03,
    slot_weight: 8,
    duration: 22_000,
    rewards: {
      success: [
        { type: "lingshi", amount: 100 },
        { type: "rare_material", id: "mat_tiancan_si", count: 2 },
        { type: "recipe_random", probability: 0.75 },
      ],
      partial: [
        { type: "lingshi", amount: 50 },
        { type: "rare_material", id: "mat_tiancan_si", count: 1 },
      ],
      failure: [{ type: "lingshi", amount: 20 }],
    },
  },
  {
    id: "LQ-008",
    theme: "心魔",
    structure: "minigame_risk",
    pool_weight: 0.09,
    slot_weight: 9,
    duration: 14_000,
    effects: [
      { type: "control_invert", enabled: true },
      { type: "player_buff", stat: "attack", bonus: 150 },
      { type: "screen_filter", filter_type: "negative" },
    ],
    rewards: {
      success: [
        { type: "skill_upgrade_chance", probability: 1 },
        { type: "rare_material", id: "mat_hanyu_sui", count: 1 },
        { type: "recipe_random", probability: 0.75 },
      ],
    },
  },
  {
    id: "LQ-009",
    theme: "奇遇",
    structure: "minigame_duel",
    pool_weight: 0.11,
    slot_weight: 8,
    duration: 18_000,
    minigame: { duelist: "rogue" },
    rewards: {
      success: [
        { type: "recipe_random", probability: 0.85 },
        { type: "lingshi", amount: [200, 300] },
        { type: "rare_material", id: "mat_yaodan", count: 2 },
      ],
      partial: [
        { type: "lingshi", amount: [120, 180] },
        { type: "rare_material", id: "mat_yaodan", count: 1 },
      ],
      failure: [{ type: "lingshi", amount: [40, 60] }],
    },
  },
  {
    id: "LQ-010",
    theme: "天譴",
    structure: "minigame_survival",
    pool_weight: 0.07,
    slot_weight: 7,
    duration: 25_000,
    rewards: {
      success: [
        { type: "skill_upgrade_chance", probability: 1 },
        { type: "lingshi", amount: [100, 180] },
        { type: "rare_material", id: "mat_wuxing_jinghua", count: 2 },
        { type: "recipe_random", probability: 0.75 },
      ],
      partial: [{ type: "lingshi", amount: 50 }],
    },
  },
  {
    id: "LQ-011",
    theme: "奇遇",
    structure: "minigame_treasure",
    pool_weight: 0.08,
    slot_weight: 8,
    duration: 25_000,
    rewards: {
      success: [
        { type: "lingshi", amount: [150, 250] },
        { type: "rare_material", id: "mat_tiancan_si", count: 2 },
        { type: "rare_material", id: "mat_wuxing_jinghua", count: 1 },
        { type: "recipe_random", probability: 0.75 },
      ],
      partial: [
        { type: "lingshi", amount: 60 },
        { type: "rare_material", id: "mat_tiancan_si", count: 1 },
      ],
      failure: [{ type: "lingshi", amount: 30 }],
    },
  },
  {
    id: "LQ-012",
    theme: "天材地寶",
    structure: "minigame_risk",
    pool_weight: 0.08,
    slot_weight: 8,
    duration: 15_000,
    minigame: { hp_drain_pct: 3 },
    effects: [
      { type: "player_buff", stat: "attack", bonus: 150 },
      { type: "screen_filter", filter_type: "negative" },
    ],
    rewards: {
      success: [
        { type: "exp", amount: 200 },
        { type: "lingshi", amount: [180, 300] },
        { type: "rare_material", id: "mat_yaodan", count: 2 },
        { type: "recipe_random", probability: 0.75 },
      ],
      failure: [
        { type: "exp", amount: 50 },
        { type: "lingshi", amount: [50, 80] },
      ],
    },
  },
  {
    id: "LQ-013",
    theme: "奇遇",
    structure: "minigame_debate",
    pool_weight: 0.08,
    slot_weight: 6,
    duration: 20_000,
    rewards: {
      success: [
        { type: "lingshi", amount: [300, 450] },
        { type: "rare_material", id: "mat_yaodan", count: 2 },
      ],
      partial: [
        { type: "lingshi", amount: [120, 200] },
        { type: "rare_material", id: "mat_yaodan", count: 1 },
      ],
      failure: [{ type: "lingshi", amount: [40, 80] }],
    },
  },
  {
    id: "LQ-014",
    theme: "危機",
    structure: "minigame_duel",
    pool_weight: 0.05,
    slot_weight: 5,
    duration: 20_000,
    minigame: { duelist: "bloodFiend" },
    rewards: {
      success: [
        { type: "recipe_random", probability: 0.9 },
        { type: "lingshi", amount: [300, 500] },
        { type: "rare_material", id: "mat_hanyu_sui", count: 2 },
        { type: "rare_material", id: "mat_yaodan", count: 1 },
      ],
      partial: [
        { type: "lingshi", amount: [150, 250] },
        { type: "rare_material", id: "mat_yaodan", count: 1 },
      ],
      failure: [{ type: "lingshi", amount: [50, 80] }],
    },
  },
];
