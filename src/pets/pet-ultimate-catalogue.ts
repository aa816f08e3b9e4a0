/** What six kinds could do at their greatest, and whom four could become one with. No battle asks for either yet. */
import type { PetFunction, PetQuality } from "./pet-types";

/**
 * Describes one kind's ultimate, looked up by pet kind in `PET_ULTIMATES`. Its times are plain
 * seconds, while `PetFusion` counts in milliseconds: a duration of 10 here and 10_000 there are
 * equally long, so code that handles both has to convert one.
 */
export interface PetUltimate {
  /**
   * Names the ultimate and not the pet: the entry under `soul_banner` has the id `soul_storm`, so
   * it can't serve as a key into the table.
   */
  readonly id: string;
  /**
   * Each of the six functions occurs exactly once in `PET_ULTIMATES`.
   */
  readonly functionType: PetFunction;
  /** Seconds. */
  readonly cooldown: number;
  /**
   * Left out for `instant_pickup` and `area_damage`; the other four entries give it, and there it
   * is shorter than the cooldown.
   */
  readonly duration?: number;
  /**
   * What `value` measures depends on `type`: 200 belongs to `area_damage`, 8 to `global_taunt`.
   * Only three entries have a `radius`, so a reader must cope without one.
   */
  readonly effect: { readonly type: string; readonly value: number; readonly radius?: number };
  readonly visualEffect: string;
}

/**
 * `satisfies` checks each entry but keeps its exact literal type, so an entry without `duration`
 * has no such property even in its type. Read an entry as `PetUltimate` to reach the optional
 * fields of any kind alike.
 */
export const PET_ULTIMATES = {
  gold_devourer: {
    id: "all_gather",
    functionType: "pickup",
    cooldown: 45,
    effect: { type: "instant_pickup", value: 100, radius: 9999 },
    visualEffect: "golden_vortex_ultimate",
  },
  soul_banner: {
    id: "soul_storm",
    functionType: "attack",
    cooldown: 60,
    effect: { type: "area_damage", value: 200, radius: 500 },
    visualEffect: "soul_storm_ultimate",
  },
  ink_qilin: {
    id: "ink_world",
    functionType: "support",
    cooldown: 60,
    duration: 10,
    effect: { type: "buff_all", value: 30 },
    visualEffect: "ink_world_ultimate",
  },
  xuanwu: {
    id: "golden_bell",
    functionType: "shield",
    cooldown: 90,
    duration: 5,
    effect: { type: "invincible", value: 100 },
    visualEffect: "golden_bell_ultimate",
  },
  mirror_illusion: {
    id: "infinite_mirrors",
    functionType: "taunt",
    cooldown: 60,
    duration: 8,
    effect: { type: "global_taunt", value: 8, radius: 9999 },
    visualEffect: "mirror_ultimate",
  },
  qilin: {
    id: "spirit_resonance",
    functionType: "enhance",
    cooldown: 60,
    duration: 15,
    effect: { type: "skill_boost", value: 50 },
    visualEffect: "spirit_resonance_ultimate",
  },
} as const satisfies Record<string, PetUltimate>;

/**
 * Describes what a pet and its master become together, looked up by pet kind in `PET_FUSIONS`.
 */
export interface PetFusion {
  readonly fusionId: string;
  /**
   * Repeats the entry's key in the table. The type checks only that it is a string, so the two
   * have to be changed together.
   */
  readonly petId: string;
  /** Milliseconds, as is the cooldown. */
  readonly duration: number;
  /**
   * Longer than the duration in every entry, such as 70_000 against 10_000.
   */
  readonly cooldown: number;
  /**
   * Three entries ask for `earth` and `zhuque` for `heaven`; as strings these don't sort by rank,
   * which is their place in `PET_QUALITY_ORDER`.
   */
  readonly requiredQuality: PetQuality;
  /** By stat. */
  readonly bonuses: Readonly<Record<string, number>>;
  readonly visuals: {
    readonly auraColor: number;
    /**
     * `ink_qilin` has none.
     */
    readonly secondaryColor?: number;
    readonly trailEffect: string;
    readonly transformAnimation: string;
    readonly additionalEffects: readonly string[];
  };
  /**
   * The keys of `config` go with `type`, such as `damage` and `interval` for `snakeStrike`. The
   * compiler accepts any key here, so a misspelt one goes unnoticed.
   */
  readonly specialAbility: {
    readonly type: string;
    readonly config: Readonly<Record<string, number | boolean>>;
  };
}

/**
 * The kinds differ from those of `PET_ULTIMATES`: `zhuque` is only here, and `gold_devourer`,
 * `mirror_illusion` and `qilin` are only there. A kind found in one table may be missing from the
 * other.
 */
export const PET_FUSIONS = {
  soul_banner: {
    fusionId: "soul_banner_fusion",
    petId: "soul_banner",
    duration: 10_000,
    cooldown: 70_000,
    requiredQuality: "earth",
    bonuses: { attackSpeed: 80, healBonus: 50 },
    visuals: {
      auraColor: 0x4b0082,
      secondaryColor: 0x9400d3,
      trailEffect: "soul_trail",
      transformAnimation: "soul_banner_transform",
      additionalEffects: ["soul_aura", "ghost_banner"],
    },
    specialAbility: { type: "multiAttack", config: { tailCount: 9 } },
  },
  ink_qilin: {
    fusionId: "ink_qilin_fusion",
    petId: "ink_qilin",
    duration: 10_000,
    cooldown: 75_000,
    requiredQuality: "earth",
    bonuses: { attack: 50, critRate: 100, damageReduction: 25 },
    visuals: {
      auraColor: 0x1c1c1c,
      trailEffect: "ink_trail",
      transformAnimation: "ink_qilin_transform",
      additionalEffects: ["ink_horns", "ink_shadow"],
    },
    specialAbility: { type: "immunity", config: { immuneToControl: true } },
  },
  xuanwu: {
    fusionId: "xuanwu_fusion",
    petId: "xuanwu",
    duration: 10_000,
    cooldown: 80_000,
    requiredQuality: "earth",
    bonuses: { damageReduction: 50, recoveryBonus: 200, reflectDamage: 30 },
    visuals: {
      auraColor: 0x000080,
      secondaryColor: 0x228b22,
      trailEffect: "water_trail",
      transformAnimation: "xuanwu_transform",
      additionalEffects: ["turtle_shell", "snake_arm"],
    },
    specialAbility: { type: "snakeStrike", config: { damage: 50, interval: 2000 } },
  },
  zhuque: {
    fusionId: "zhuque_fusion",
    petId: "zhuque",
    duration: 12_000,
    cooldown: 90_000,
    requiredQuality: "heaven",
    bonuses: { attack: 40, burnDamage: 100, speed: 30 },
    visuals: {
      auraColor: 0xff4500,
      secondaryColor: 0xffd700,
      trailEffect: "fire_trail",
      transformAnimation: "zhuque_transform",
      additionalEffects: ["fire_wings", "flame_hair"],
    },
    specialAbility: { type: "revive", config: { healPercent: 50 } },
  },
} as const satisfies Record<string, PetFusion>;
