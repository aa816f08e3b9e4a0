/*
 * Turns one enemy's death into a list of drops, without touching the field or the player. It first
 * goes through the table of the enemy's tier, then through the materials of that particular enemy.
 * Each entry has its own roll, so one death can leave several drops or none.
 */
import type { EnemyDeathPayload } from "../../combat/battle-events";
import { chance, pick, randomBetween, randomInt } from "../../core/random";
import { materialRarity } from "../../items/loot";
import type { MaterialId } from "../../items/material-catalogue";
import { finerMaterials, remainsOf } from "../../items/material-drops";
import { type DropRarity, type DropType, TIER_DROP_TABLES } from "./drop-tables";

export interface DropConfig {
  type: DropType;
  x: number;
  y: number;
  /**
   * An amount whose meaning depends on the type: stones, fragments, pieces of a material, health
   * or spirit.
   */
  value: number;
  rarity?: DropRarity | undefined;
  materialId?: string;
}

/** What raises the chances, as fractions. */
interface DropBonuses {
  /** Of everything. */
  readonly all: number;
  /** Of everything but materials. */
  readonly tierOnly: number;
  /** Some materials turn into finer ones. */
  readonly finerMaterials: boolean;
}

const FINER_CHANCE = 0.15;

const near = (centre: number, spread: number): number => centre + randomBetween(-spread, spread);

export function rollDrops(death: EnemyDeathPayload, bonuses: DropBonuses): DropConfig[] {
  const drops: DropConfig[] = [];
  // Boss is asked first, so an enemy flagged as both rolls on the boss table.
  const tier = death.isBoss ? "boss" : death.isElite ? "elite" : "normal";
  for (const { type, chance: percent, min, max, rarity } of TIER_DROP_TABLES[tier]) {
    // Bonuses are summed, then scale the percentage: 30 with 0.2 for all and 0.1 for tiers gives
    // 30 * 1.3 / 100 = 0.39.
    if (!chance((percent * (1 + bonuses.all + bonuses.tierOnly)) / 100)) continue;
    drops.push({ type, x: near(death.x, 20), y: near(death.y, 20), value: randomInt(min, max), rarity });
  }
  const enemy = death.templateId ?? death.id;
  for (const [material, percent] of Object.entries(remainsOf(enemy)) as [MaterialId, number][]) {
    if (!chance((percent * (1 + bonuses.all)) / 100)) continue;
    // An empty list leaves the material as it is.
    const finer = bonuses.finerMaterials && chance(FINER_CHANCE) ? finerMaterials(material, enemy) : [];
    const materialId = finer.length > 0 ? pick(finer) : material;
    // Taken after the exchange, so that a finer material also shows its own rarity.
    const rarity = materialRarity(materialId);
    drops.push({
      type: "material",
      x: near(death.x, 25),
      y: near(death.y, 25),
      value: 1,
      materialId,
      rarity,
    });
  }
  return drops;
}
