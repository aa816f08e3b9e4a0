import { rollBonusStats } from "../../src/items/bonus-rolls";
import { inventorySystem } from "../../src/items/inventory-system";
import { findEquipment } from "../../src/items/item-registry";

/** All six slots, by name. */
const OUTFITS: Readonly<Record<string, string>> = {
  /** The first realm's best, half enhanced: what a player wears who comes back to its boss. */
  fanren:
    "armor_huxin_soft+3 hat_mingxin_crown+3 boots_jifeng+3 weapon_poyao_sword+4 accessory1_longwen_amulet+3 accessory2_xuanwu_seal+4",
  /** Whatever flashes most often. */
  bright:
    "armor_xuangui_jia hat_chiyan_guan shoes_fengxing weapon_fentian_lu accessory1_naling_jie accessory2_dinghun_zhu",
};

/** Puts pieces on: an outfit's name, or pieces as "weapon_poyao_sword+3 hat_yinqi_cloth". */
export function dress(pieces: string): void {
  for (const words of pieces.split(/[ ,]+/)) {
    const outfit = OUTFITS[words];
    if (outfit) {
      dress(outfit);
      continue;
    }
    const [id = "", level = "0"] = words.split("+");
    const piece = findEquipment(id);
    if (!piece) throw new Error(`There is no piece "${id}". Outfits: ${Object.keys(OUTFITS).join(", ")}`);
    const bonusStats = rollBonusStats(piece.quality, piece.maxBonusCount);
    inventorySystem.addItem(id, 1, { bonusStats, enhanceLevel: Number(level), locked: false });
    const copies = inventorySystem.getAllItemsWithIds().filter(({ item }) => item.itemId === id);
    inventorySystem.equipItem(copies.at(-1)?.inventoryId ?? id, piece.slot);
  }
}
