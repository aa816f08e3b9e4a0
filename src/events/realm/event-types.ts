import type { RealmId } from "../../core/config";
import type { UiKey } from "../../core/locale";
import type { ItemId } from "../../items/item-registry";
import type { DuelistId } from "./kinds/duel/duelist-catalogue";

export type EventTheme = "天譴" | "心魔" | "奇遇" | "危機" | "天材地寶";

/** How an event runs. What begins with "passive" simply happens, "minigame" earns merit when it succeeds. */
export type EventStructure =
  | "passive"
  | "passive_avoidance"
  | "passive_zone"
  | "objective"
  | "objective_zone"
  | "objective_defend"
  | "objective_escort"
  | "choice"
  | "minigame_survival"
  | "minigame_defend"
  | "minigame_collect"
  | "minigame_treasure"
  | "minigame_chase"
  | "minigame_risk"
  | "minigame_duel"
  | "minigame_debate"
  | "minigame_shockwave";

/** What events make greater or smaller for a while, always by so many percent: 25 is a quarter more. */
export type EventBonus = "attack" | "defense" | "speed";

/** What happens to the player, or to all of the field, while an event runs or after a choice. */
export type RealmEventEffect =
  | { readonly type: "control_invert"; readonly enabled: true }
  | { readonly type: "screen_filter"; readonly filter_type: "negative" }
  | {
      readonly type: "player_buff";
      readonly stat: EventBonus;
      readonly bonus: number;
      /** Milliseconds, or as long as the event. */
      readonly duration?: number;
    };

/** A number, or whole numbers from the first to the second. */
export type Amount = number | readonly [min: number, max: number];

export type RealmEventReward = PerProgress & AnyReward;

/** In a partial list that is paid after a failure: for each tenth of the event that was done. */
interface PerProgress {
  readonly count_per?: number;
  readonly amount_per?: number;
}

type AnyReward =
  | { readonly type: "lingshi"; readonly amount: Amount }
  | { readonly type: "exp"; readonly amount: number }
  | { readonly type: "exp_orb"; readonly count: number }
  | { readonly type: "skill_upgrade_chance"; readonly probability: number }
  /** Points, or a share of the maximum such as "10%". */
  | { readonly type: "spirit_restore"; readonly amount: number | `${number}%` }
  | { readonly type: "hp_restore"; readonly amount: number }
  | {
      readonly type: "buff";
      /** Milliseconds. */
      readonly duration: number;
      readonly effect?: Readonly<Partial<Record<EventBonus, number>>>;
    }
  | { readonly type: "immortal_favor"; readonly amount: number }
  | { readonly type: "rare_material"; readonly id: ItemId; readonly count: number }
  /** Without a realm any recipe may come. */
  | { readonly type: "recipe_random"; readonly probability: number; readonly realm?: RealmId };

/** Which of them is paid depends on how the event has gone. */
export interface RealmEventRewards {
  readonly success?: readonly RealmEventReward[];
  readonly partial?: readonly RealmEventReward[];
  readonly failure?: readonly RealmEventReward[];
}

export interface RealmEventObjective {
  readonly type:
    | "stay_in_zone"
    | "absorb_in_zone"
    | "collect_zones"
    | "collect"
    | "defend_zone"
    | "escort"
    | "reach_location";
  readonly zone_radius?: number;
  /** Milliseconds inside the zone. */
  readonly required_time?: number;
  readonly defend_time?: number;
  readonly time_per_zone?: number;
  readonly progress_decay?: boolean;
  /** Against the speed of filling. */
  readonly decay_rate?: number;
  readonly damage_per_second?: number;
  readonly zone_count?: number;
  readonly spread_min_distance?: number;
  readonly target_count?: number;
  readonly spawn_type?: string;
  readonly spawn_positions?: "random_spread" | "cluster";
  readonly collect_radius?: number;
  readonly distance_from_player?: number;
  /** Milliseconds to get there. */
  readonly time_limit?: number;
}

interface RealmEventMinigame {
  readonly safe_zone_radius_by_phase?: readonly number[];
  readonly crystal_hp?: number;
  readonly beast_speed_multiplier?: number;
  readonly beast_hp_scale?: number;
  /** Another look than gold: "demon_beast", "duel_npc". */
  readonly beast_visual?: string;
  readonly beast_color?: number;
  readonly hp_drain_pct?: number;
  readonly duelist?: DuelistId;
}

/** Its words stand in the dictionary at the same place: options and outcomes are found by their position. */
export interface ChoiceOutcome {
  readonly probability: number;
  readonly rewards: readonly RealmEventReward[];
  readonly hpDamagePercent?: number;
  readonly effects?: readonly RealmEventEffect[];
  /** Milliseconds until the effects go. */
  readonly effectDuration?: number;
  readonly spawnEliteWave?: boolean;
}

interface ChoiceOption {
  readonly id: string;
  readonly outcomes: readonly ChoiceOutcome[];
}

export type RealmEventCondition =
  | { readonly type: "spirit_below" | "hp_below"; readonly threshold: number }
  | { readonly type: "kill_count"; readonly count: number }
  | { readonly type: "random"; readonly probability: number }
  | { readonly type: "time_elapsed"; readonly seconds: number };

/** One event of a realm. Its words stand in the dictionary under its id. */
export interface RealmEventDefinition {
  readonly id: string;
  readonly theme: EventTheme;
  readonly structure: EventStructure;
  /** Against the others that may still come. */
  readonly pool_weight: number;
  /** The same where events are drawn by the clock. */
  readonly slot_weight?: number;
  /** There it only takes part in so many draws, from 0 to 1, and weighs as much. */
  readonly slot_chance?: number;
  /** Begins by itself as soon as all of this holds. */
  readonly conditions?: readonly RealmEventCondition[];
  /** Milliseconds. */
  readonly duration: number;
  readonly objective?: RealmEventObjective;
  readonly minigame?: RealmEventMinigame;
  readonly choices?: { readonly options: readonly ChoiceOption[] };
  /** From the start of a risk or of what simply happens, until the event ends. */
  readonly effects?: readonly RealmEventEffect[];
  readonly rewards: RealmEventRewards;
  readonly visuals?: RealmEventVisuals;
  /** What whoever has won it may hear of. */
  readonly chain_event?: ChainEventLink;
}

/** What a passive event or a minigame does to the whole screen. */
interface RealmEventVisuals {
  readonly screen_tint?: number;
  readonly tint_alpha?: number;
  /** At its start. */
  readonly screen_shake?: boolean;
  readonly shake_intensity?: number;
}

export interface ChainEventLink {
  readonly probability: number;
  readonly event_id: string;
  readonly chain_content?: ChainContent;
}

export interface ChainContent {
  readonly description: UiKey;
  readonly spawn_collectibles?: boolean;
  readonly collectible_type?: string;
  readonly collect_count?: number;
}

/** What an event may lead to. It is heard of, and never runs itself: some of its rewards don't exist yet. */
export interface ChainEventDefinition {
  readonly id: string;
  readonly parent_event: string;
  readonly type: "bonus_objective" | "reward_event" | "extended_objective";
  readonly objective?: RealmEventObjective;
  readonly rewards: {
    readonly success: readonly (
      | RealmEventReward
      | { readonly type: "rare_material"; readonly id: string; readonly count: number }
      | { readonly type: "rare_item"; readonly pool: string }
      | { readonly type: "buff"; readonly buff_id: string; readonly duration: number }
    )[];
  };
}

export interface EventResult {
  readonly success: boolean;
  readonly usePartial?: boolean;
}

/** What a player reads when an event is over. */
export interface EventSummary {
  readonly title: string;
  readonly lines: readonly string[];
}
