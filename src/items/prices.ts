/** Amounts of what the player owns, for buttons that take them and gains that are shown. */
import { translate } from "../core/locale";
import { UI_COLORS } from "../core/screen/theme";
import { gameManager } from "../core/state/game-manager";
import type { Amount } from "../ui/amount";
import type { Cost } from "../ui/price-button";
import { inventorySystem } from "./inventory-system";
import { nameOfItem } from "./item-names";
import { ITEM_QUALITY_COLORS } from "./item-types";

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

/** The account's own, for good. A new level may have used most of it up. */
export const experience = (amount: number) => ({
  icon: "exp" as const,
  label: translate("ui.exp"),
  amount,
  owned: Math.max(amount, gameManager.playerData.exp),
});

/** Anything of the bag, in the colour of its quality. */
export function itemsOf(id: string, amount: number): Cost {
  const item = inventorySystem.getItemConfig(id);
  return {
    icon: item?.icon ?? "gift",
    ...(item && { color: ITEM_QUALITY_COLORS[item.quality] }),
    name: nameOfItem(id),
    amount,
    owned: inventorySystem.getItemCount(id),
  };
}
