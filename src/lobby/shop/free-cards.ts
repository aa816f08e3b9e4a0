/** What the treasury has for nothing. */
import type Phaser from "phaser";
import { type AdGift, getRemaining } from "../../account/shop/ad-gifts";
import { staminaSystem } from "../../account/stamina-system";
import { translate, type UiKey } from "../../core/locale";
import { UI_COLORS } from "../../core/screen/theme";
import { ITEM_QUALITY_COLORS } from "../../items/item-types";
import { Button } from "../../ui/button";
import type { Card } from "../../ui/card-list";
import { addFramedIcon, headingCard } from "../../ui/card-parts";
import type { IconKey } from "../../ui/icons/icon-catalogue";
import { limitTouches } from "../../ui/limit-touches";
import { SHOP_CARD, SOLD_OUT, type Spot, spotOf, writeLines } from "./shop-card";

const GREEN = 0x2f8f4e;
const FREE = { fill: 0x1c3226, border: 0x4f9c6c };

/**
 * One entry for each type of gift. The record type makes a new type without a look fail to
 * compile.
 */
const LOOKS: Readonly<Record<AdGift["type"], { name: UiKey; icon: IconKey; color: number }>> = {
  stamina: { name: "shop.adStamina", icon: "stamina", color: 0x6fe89a },
  lingshi: { name: "shop.adLingshi", icon: "gem", color: UI_COLORS.THEME.GOLD },
  gengJing: { name: "shop.adGengJing", icon: "gem_purple", color: ITEM_QUALITY_COLORS.purple },
};

export const staminaCard = (): Card => {
  // Read once, when the card is made. The card has to be built again to show a later value.
  const [current, max] = [staminaSystem.getCurrent(), staminaSystem.getMax()];
  return headingCard("current", translate("shop.currentStamina", { current, max }), 0x88ff88);
};

/**
 * Draws the button in green while watches are left and in grey once they are used up. `isLeft` is
 * a plain value, so the button does not change by itself after a watch.
 */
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
    // The place is measured at the click and not when the card is drawn, because the card may have
    // moved on the screen since.
    onClick: () => watch(spotOf(button.container)),
  });
  // Colour alone would not stop a tap, so the same condition is also handed to the touch limit.
  limitTouches(button.container, () => isLeft);
  return button.container;
}

export const giftCard = (gift: AdGift, watch: (spot: Spot) => void): Card => {
  const { type, dailyLimit: limit } = gift;
  // Counted when the card is made and then shared by the frame, the text and the button, so the
  // three cannot contradict each other. After a watch a new card is needed.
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
      const text = translate("shop.remaining", { remaining, limit });
      // With 0 of 3 left, for instance, the line takes the sold-out colour; otherwise no colour is
      // passed and `writeLines` uses its quiet default.
      writeLines(face, width, height, translate(name), { text, ...(!isLeft && { color: SOLD_OUT }) });
      face.add(addWatchButton(scene, width - SHOP_CARD.action / 2 - 8, middle, isLeft, watch));
    },
  };
};
