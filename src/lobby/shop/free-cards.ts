/** What the treasury has for nothing. */
import type Phaser from "phaser";
import { AD_GIFTS, type AdGift, getRemaining } from "../../account/shop/ad-gifts";
import { staminaSystem } from "../../account/stamina-system";
import { translate, type UiKey } from "../../core/locale";
import { UI_COLORS } from "../../core/screen/theme";
import { ITEM_QUALITY_COLORS } from "../../items/item-types";
import { formatAmount } from "../../ui/amount";
import { Button } from "../../ui/button";
import type { Card } from "../../ui/card-list";
import { addFramedIcon } from "../../ui/card-parts";
import { type IconKey, IconSize } from "../../ui/icons/icon-catalogue";
import { iconManager } from "../../ui/icons/icon-manager";
import { say } from "../../ui/say";
import { addRemark, type Line, SHOP_CARD, SOLD_OUT, type Spot, spotOf, writeLines } from "./shop-card";

const GREEN = 0x2f8f4e;
const FREE = { fill: 0x1c3226, border: 0x4f9c6c };

const LOOKS: Readonly<Record<AdGift["type"], { name: UiKey; icon: IconKey; color: number }>> = {
  stamina: { name: "shop.adStamina", icon: "stamina", color: 0x6fe89a },
  lingshi: { name: "shop.adLingshi", icon: "gem", color: UI_COLORS.THEME.GOLD },
  gengJing: { name: "shop.adGengJing", icon: "gem_purple", color: ITEM_QUALITY_COLORS.purple },
};

const staminaLine = (): Line => ({
  text: translate("shop.currentStamina", {
    current: staminaSystem.getCurrent(),
    max: staminaSystem.getMax(),
  }),
  color: "#88FF88",
});

function addWatchButton(
  scene: Phaser.Scene,
  x: number,
  y: number,
  isLeft: boolean,
  watch: (spot: Spot) => void,
) {
  const button: Button = new Button(scene, {
    x,
    y,
    width: SHOP_CARD.action,
    height: 38,
    text: translate("shop.watch"),
    fontSize: 15,
    bold: true,
    bgColor: isLeft ? GREEN : 0x3a3a4c,
    borderColor: isLeft ? 0x6fdc92 : 0x5c5c72,
    borderWidth: 1,
    textColor: isLeft ? 0xffffff : 0xa8a8b8,
    onClick: () => (isLeft ? watch(spotOf(button.container)) : say(translate("shop.adDailyUsed"), "warning")),
  });
  return button.container;
}

export const giftCard = (gift: AdGift, watch: (spot: Spot) => void): Card => {
  const { type, reward, dailyLimit: limit } = gift;
  const remaining = getRemaining(gift);
  const isLeft = remaining > 0;
  const { name, icon, color } = LOOKS[type];
  return {
    key: type,
    ...(isLeft && FREE),
    draw(face, width, height) {
      const { scene } = face;
      const middle = height / 2;
      face.add(addFramedIcon(scene, 36, middle, icon, color, SHOP_CARD.picture));
      writeLines(face, width, height, `${translate(name)} +${formatAmount(reward)}`, [
        ...(type === "stamina" ? [staminaLine()] : []),
        { text: translate("shop.remaining", { remaining, limit }), ...(!isLeft && { color: SOLD_OUT }) },
      ]);
      const x = width - SHOP_CARD.action / 2 - 8;
      face.add(addWatchButton(scene, x, isLeft ? middle + 8 : middle, isLeft, watch));
      if (isLeft) addRemark(face, x, middle, translate("shop.free"), "#88FF88");
    },
  };
};

/** What can still be taken today stands before what can't. */
export const giftsInOrder = (): AdGift[] =>
  [...AD_GIFTS].sort((a, b) => Number(getRemaining(b) > 0) - Number(getRemaining(a) > 0));

/** The way to a chest that was earned and not opened yet. */
export const chestCard = (open: () => void): Card => ({
  key: "chest",
  height: 56,
  ...FREE,
  act: open,
  hasNews: true,
  draw(face, width, height) {
    const { scene } = face;
    face.add(iconManager.createIcon(scene, "chest_gold", 36, height / 2, IconSize.LARGE));
    writeLines(face, width + SHOP_CARD.action - 30, height, translate("chest.available"), []);
    face.add(iconManager.createIcon(scene, "arrow_right", width - 24, height / 2, IconSize.MEDIUM, 0x88ff88));
  },
});
