import type { EquipmentBonusTotals } from "../combat/stats";
import type { EquipmentItemConfig } from "./equipment-catalogue";
import type { EquipmentInstanceData } from "./inventory-record";
import type { StatBonus } from "./item-types";

/** What the worn pieces give together: their own stats, what their copies rolled, and each level of enhancement. */
export function sumBonuses(
  worn: readonly { piece: EquipmentItemConfig; copy: EquipmentInstanceData | undefined }[],
): EquipmentBonusTotals {
  // A copy's stats may come with any name.
  const totals: Partial<Record<keyof EquipmentBonusTotals, number>> = Object.create(null);
  const add = ({ stat, value, isPercent }: StatBonus, times = 1) => {
    const key = isPercent ? (`${stat}_percent` as const) : stat;
    totals[key] = (totals[key] ?? 0) + value * times;
  };
  for (const { piece, copy } of worn) {
    for (const bonus of [...piece.baseStats, ...(copy?.bonusStats ?? [])]) add(bonus);
    if (copy && copy.enhanceLevel > 0) add(piece.enhanceBonus, copy.enhanceLevel);
  }
  return totals;
}
