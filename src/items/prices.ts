/** Amounts of what the player owns, for buttons that take them and gains that are shown. */
import { getDataText, translate } from "../core/locale";
import { UI_COLORS } from "../core/screen/theme";
import { gameManager } from "../core/state/game-manager";
import type { Amount } from "../ui/amount";
import type { Cost } from "../ui/price-button";
import { inventorySystem } from "./inventory-system";

export const stones = (amount: number): Cost => ({
  icon: "gem",
  color: UI_COLORS.THEME.GOLD,
  name: translate("shop.currencyLingshi"),
  amount,
  owned: inventorySystem.getCurrency("spiritStones"),
});

export const jade = (amount: number): Cost => ({
  icon: "yuanbao",
  name: translate("shop.currencyYuanbao"),
  amount,
  owned: inventorySystem.getCurrency("yuanbao"),
});

export const shards = (amount: number): Cost => ({
  icon: "fragment",
  name: translate("result.fragment"),
  amount,
  owned: inventorySystem.getCurrency("fragments"),
});

export const merit = (amount: number): Amount => ({
  icon: "star",
  amount,
  owned: gameManager.playerData.gongde,
});

/** A material or a consumable of the bag. */
export const itemsOf = (id: string, amount: number): Cost => ({
  icon: inventorySystem.getItemConfig(id)?.icon ?? "gift",
  name: getDataText("materials", id, "name") || getDataText("consumables", id, "name") || id,
  amount,
  owned: inventorySystem.getItemCount(id),
});
