import type { BonusStat } from "../../combat/stats";
import type { ImmortalClass } from "../../immortals/immortal-catalogue";
import type { PetId } from "../../pets/pet-catalogue";

/** The words of a resonance stand under its name. */
type ResonanceName = "sword_ink" | "magic_flame" | "body_turtle" | "craft_gold" | "array_spider";

export interface PetClassResonance {
  readonly name: ResonanceName;
  readonly pet: PetId;
  /** Percent points, for the whole battle. */
  readonly bonusStats?: Readonly<Partial<Record<BonusStat, number>>>;
  readonly lingshiBonusMul?: number;
  readonly areaEffectRadiusMul?: number;
  readonly areaEffectDurationMul?: number;
}

/** Each class of immortal gets on with one kind of pet. */
export const PET_CLASS_RESONANCE: Readonly<Record<ImmortalClass, PetClassResonance>> = {
  sword: { name: "sword_ink", pet: "ink_qilin", bonusStats: { damageBonus: 15 } },
  magic: {
    name: "magic_flame",
    pet: "flame_spirit",
    bonusStats: { cooldownReduction: 10, damageBonus: 10 },
  },
  body: { name: "body_turtle", pet: "mystic_turtle", bonusStats: { maxHpPct: 15, damageReduction: 10 } },
  craft: {
    name: "craft_gold",
    pet: "gold_devourer",
    bonusStats: { pickupRange: 100 },
    lingshiBonusMul: 1.25,
  },
  array: {
    name: "array_spider",
    pet: "blood_jade_spider",
    areaEffectRadiusMul: 1.3,
    areaEffectDurationMul: 1.5,
  },
};

type PetOpportunityGift =
  | { kind: "bonus_lingshi" | "bonus_heal"; value: number }
  | { kind: "apply_burn_nearby"; value: number; durationSec: number; radius: number }
  /** For the next area alone. */
  | { kind: "area_effect_duration_mul"; value: number }
  /** Of the wait for the next thing. */
  | { kind: "reduce_spawn_interval"; value: number };

/** What some pets add whenever the immortal has answered a thing. */
export const PET_OPPORTUNITY_SYNERGY: Readonly<Partial<Record<PetId, PetOpportunityGift>>> = {
  fortune_cat: { kind: "bonus_lingshi", value: 50 },
  lingzhi_child: { kind: "bonus_heal", value: 20 },
  flame_spirit: { kind: "apply_burn_nearby", value: 6, durationSec: 5, radius: 180 },
  ink_qilin: { kind: "area_effect_duration_mul", value: 1.5 },
  shapeshifter_cat: { kind: "reduce_spawn_interval", value: 0.8 },
};
