import type { EnemyDeathPayload } from "../../combat/battle-events";
import { chance, randomBetween, randomInt } from "../../core/random";
import { MATERIAL_DROPS } from "../../items/material-drops";
import type { EnemyId } from "../enemies/enemy-catalogue";
import { type DropRarity, type DropType, TIER_DROP_TABLES } from "./drop-tables";

export interface DropConfig {
  type: DropType;
  x: number;
  y: number;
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
  /** Materials sometimes show one rarity higher. */
  readonly finerMaterials: boolean;
}

const NEXT_RARITY: Readonly<Record<DropRarity, DropRarity>> = {
  common: "rare",
  rare: "epic",
  epic: "legendary",
  legendary: "legendary",
};

const near = (centre: number, spread: number): number => centre + randomBetween(-spread, spread);

export function rollDrops(
  death: EnemyDeathPayload,
  bonuses: DropBonuses,
  rarityOf: (materialId: string) => DropRarity,
): DropConfig[] {
  const drops: DropConfig[] = [];
  const tier = death.isBoss ? "boss" : death.isElite ? "elite" : "normal";
  for (const { type, chance: percent, min, max, rarity } of TIER_DROP_TABLES[tier]) {
    if (!chance((percent * (1 + bonuses.all + bonuses.tierOnly)) / 100)) continue;
    drops.push({ type, x: near(death.x, 20), y: near(death.y, 20), value: randomInt(min, max), rarity });
  }
  const materials = MATERIAL_DROPS[(death.templateId ?? death.id) as EnemyId] ?? {};
  for (const [materialId, percent] of Object.entries(materials)) {
    if (!chance((percent * (1 + bonuses.all)) / 100)) continue;
    const rarity = rarityOf(materialId);
    drops.push({
      type: "material",
      x: near(death.x, 25),
      y: near(death.y, 25),
      value: 1,
      materialId,
      rarity: bonuses.finerMaterials && chance(0.15) ? NEXT_RARITY[rarity] : rarity,
    });
  }
  return drops;
}
