/*
 * Holds, as plain data, what comes of each pairing of a thing with an immortal's class. A cell is
 * found by the thing's type and then by the class, and the nested `Record` types make the compiler
 * refuse a table with a gap. The `kind` in a cell's `params` decides which other fields exist, and
 * `react` in reaction-deeds.ts uses it to choose the deed that spends them. Particles and shaking
 * stand beside the params, as the deeds don't receive them.
 */
import type { AreaEffect } from "../../battle/area-effects";
import type { Beams } from "../../battle/field-actions";
import type { Passage } from "../../battle/teleport";
import type { BonusStat } from "../../combat/stats";
import type { ParticlePresetName } from "../../effects/particle-catalogue";
import type { ImmortalClass } from "../../immortals/immortal-catalogue";
import type { ItemId } from "../../items/item-registry";
import type { OpportunityType } from "./opportunity-catalogue";

/** What an immortal can make of a thing. Stats are in percent points, times in milliseconds. */
export type ReactionParams =
  /** Without a radius it reaches the whole field. */
  | { kind: "aoe"; damage: number; radius: number }
  | ({ kind: "projectile" } & Beams)
  | { kind: "buff"; stat: BonusStat; amount: number; durationMs: number }
  | { kind: "shield"; amount: number; durationMs: number }
  | { kind: "heal_spirit"; amount: number }
  | { kind: "expand_spirit"; amount: number }
  | { kind: "item_drop"; count: number; from: readonly ItemId[] }
  | ({ kind: "area_effect" } & AreaEffect)
  | ({ kind: "teleport" } & Passage)
  | { kind: "chest_modifier"; gift: ChestGift }
  /** For the rest of the battle. */
  | { kind: "run_stat"; stat: BonusStat; amount: number };

/** What a chest gives, by who opens it. */
type ChestGift =
  | { stones: number; doubleChance?: number }
  | { itemId: ItemId; count: number }
  | { pickupRange: number; durationMs: number };

/**
 * Derived from the union, so the two can't drift apart. The deeds are typed over these kinds: a
 * variant added to `ReactionParams` without a deed of the same name stops the compiler, and so
 * does a deed whose kind is gone.
 */
export type ReactionKind = ReactionParams["kind"];

/**
 * One cell of the table, such as a magic immortal at a chest: 80 stones with a 0.3 chance of twice
 * that, MAGIC particles and no shake.
 */
interface OpportunityReaction {
  /**
   * The fields must fit the `kind`: a `buff` needs `durationMs`, while a `run_stat` has none
   * because it lasts. A chest's gift has no `kind` of its own; its deed looks for `itemId`, then
   * for `stones`, and takes whatever is left as pickup range. A new shape of gift therefore needs
   * its own check there, ahead of the last branch.
   */
  readonly params: ReactionParams;
  /**
   * Belongs to the cell, not to the kind: buffs, for instance, come with HEAL, FIRE, SPARK or ICE.
   */
  readonly vfxPreset: ParticlePresetName;
  /**
   * Left out in cells that don't shake, so whoever reads the table must allow for `undefined`.
   */
  readonly shake?: "LIGHT" | "MEDIUM";
}

/**
 * Without a type annotation the constant keeps its literal type, which lets it stand where an
 * `ItemId` is asked for. The list in an `item_drop` is a choice, not a set: one entry is picked
 * and handed over with the whole count. The tablet thus yields three of a single kind, and a list
 * with this entry alone makes the outcome certain.
 */
const GENG_JING = "geng_jing";

/** What each class of immortal does with each thing. Its words stand in the dictionary under the same names. */
export const OPPORTUNITY_REACTIONS: Readonly<
  Record<OpportunityType, Readonly<Record<ImmortalClass, OpportunityReaction>>>
> = {
  ancient_tablet: {
    sword: { params: { kind: "aoe", damage: 40, radius: 0 }, vfxPreset: "SPARK", shake: "MEDIUM" },
    magic: { params: { kind: "heal_spirit", amount: 20 }, vfxPreset: "MAGIC" },
    body: { params: { kind: "shield", amount: 50, durationMs: 30_000 }, vfxPreset: "SPARK", shake: "LIGHT" },
    craft: {
      params: { kind: "item_drop", count: 3, from: [GENG_JING, "enhance_stone", "refine_stone"] },
      vfxPreset: "EXP",
    },
    array: {
      params: { kind: "area_effect", effect: "slow_zone", radius: 180, durationMs: 5000, strength: 0.5 },
      vfxPreset: "ELECTRIC",
    },
  },
  glowing_orb: {
    sword: {
      params: { kind: "projectile", pattern: "homing", count: 5, damage: 30, length: 400 },
      vfxPreset: "SPARK",
      shake: "LIGHT",
    },
    magic: {
      params: { kind: "projectile", pattern: "radial", count: 8, damage: 25, length: 360 },
      vfxPreset: "MAGIC",
      shake: "LIGHT",
    },
    body: {
      params: { kind: "buff", stat: "damageBonus", amount: 15, durationMs: 30_000 },
      vfxPreset: "HEAL",
    },
    craft: {
      params: { kind: "buff", stat: "treasure_damageBonus", amount: 30, durationMs: 10_000 },
      vfxPreset: "FIRE",
    },
    array: {
      params: { kind: "area_effect", effect: "gravity_zone", radius: 200, durationMs: 3000, strength: 150 },
      vfxPreset: "MAGIC",
    },
  },
  mystic_scroll: {
    sword: { params: { kind: "run_stat", stat: "swordSkillRange", amount: 15 }, vfxPreset: "SPARK" },
    magic: { params: { kind: "run_stat", stat: "cooldownReduction", amount: 10 }, vfxPreset: "MAGIC" },
    body: { params: { kind: "run_stat", stat: "maxHpPct", amount: 10 }, vfxPreset: "HEAL" },
    craft: { params: { kind: "item_drop", count: 3, from: [GENG_JING] }, vfxPreset: "EXP" },
    array: { params: { kind: "run_stat", stat: "skillRange", amount: 10 }, vfxPreset: "ELECTRIC" },
  },
  spirit_spring: {
    sword: {
      params: { kind: "buff", stat: "critChance", amount: 50, durationMs: 30_000 },
      vfxPreset: "SPARK",
    },
    magic: { params: { kind: "expand_spirit", amount: 10 }, vfxPreset: "SPIRIT" },
    body: {
      params: { kind: "buff", stat: "damageReduction", amount: 20, durationMs: 30_000 },
      vfxPreset: "HEAL",
    },
    craft: {
      params: { kind: "buff", stat: "treasure_damageBonus", amount: 20, durationMs: 20_000 },
      vfxPreset: "ICE",
    },
    array: {
      params: {
        kind: "area_effect",
        effect: "damage_immunity_zone",
        radius: 0,
        durationMs: 10_000,
        strength: 1,
      },
      vfxPreset: "ICE",
      shake: "LIGHT",
    },
  },
  treasure_chest: {
    sword: { params: { kind: "chest_modifier", gift: { stones: 150 } }, vfxPreset: "EXP", shake: "LIGHT" },
    magic: {
      params: { kind: "chest_modifier", gift: { stones: 80, doubleChance: 0.3 } },
      vfxPreset: "MAGIC",
    },
    body: {
      params: { kind: "chest_modifier", gift: { itemId: GENG_JING, count: 3 } },
      vfxPreset: "SPARK",
      shake: "MEDIUM",
    },
    craft: { params: { kind: "chest_modifier", gift: { itemId: GENG_JING, count: 5 } }, vfxPreset: "EXP" },
    array: {
      params: { kind: "chest_modifier", gift: { pickupRange: 200, durationMs: 30_000 } },
      vfxPreset: "ELECTRIC",
      shake: "LIGHT",
    },
  },
  mysterious_portal: {
    sword: {
      params: { kind: "teleport", mode: "forward", distance: 200, damageOnPath: 50 },
      vfxPreset: "SPARK",
      shake: "LIGHT",
    },
    magic: { params: { kind: "teleport", mode: "to_enemy_cluster" }, vfxPreset: "MAGIC" },
    body: {
      params: { kind: "teleport", mode: "to_boss_or_elite", invincibilityMs: 5000 },
      vfxPreset: "HEAL",
      shake: "MEDIUM",
    },
    craft: { params: { kind: "teleport", mode: "anchor", anchorDurationMs: 30_000 }, vfxPreset: "EXP" },
    array: {
      params: { kind: "teleport", mode: "array_both_ends", zoneDurationMs: 10_000 },
      vfxPreset: "ELECTRIC",
      shake: "LIGHT",
    },
  },
};
