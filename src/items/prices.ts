import { translate } from "../core/locale";
import { UI_COLORS } from "../core/screen/theme";
import type { Cost } from "../ui/price-button";
import { inventorySystem } from "./inventory-system";

/** So many spirit stones, of those that the player has. */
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
