/*
 * Draws the cards of the shop and holds the measures that the free cards share. A card has a
 * picture on the left, one or two lines of text in the middle and a button on the right;
 * `writeLines` fills the space between. Drawing an offer reads how much was bought today and
 * whether the offer is on sale. A press on the price buys nothing here: it calls `ask` with the
 * button's place on the screen.
 */
import type Phaser from "phaser";
import type { ShopItemConfig } from "../../account/shop/shop-catalogue";
import { shopSystem } from "../../account/shop/shop-system";
import { translate } from "../../core/locale";
import { ITEM_QUALITY_COLORS } from "../../items/item-types";
import { itemsOf, jade, stones } from "../../items/prices";
import { EGG_LOOKS } from "../../pets/pet-looks";
import { formatAmount } from "../../ui/amount";
import type { Card } from "../../ui/card-list";
import { addBadge, addFramedIcon } from "../../ui/card-parts";
import { addFieldShape } from "../../ui/field-shapes";
import { fitText } from "../../ui/fit-text";
import { addLabel } from "../../ui/label";
import { PriceButton } from "../../ui/price-button";
import { wrapAt } from "../../ui/wrap-text";

/** Where something was tapped, on the screen. */
export interface Spot {
  readonly x: number;
  readonly y: number;
}

/**
 * A container's own `x` and `y` are relative to its parent. The world matrix adds up the parents,
 * so the result holds outside the card as well.
 */
export const spotOf = (thing: Phaser.GameObjects.Container): Spot => {
  const { tx: x, ty: y } = thing.getWorldTransformMatrix();
  return { x, y };
};

export const SHOP_CARD = { height: 82, picture: 50, action: 112 };
/**
 * The picture is centred at 36 and 50 wide, so it ends at 61 and leaves 7 before the text.
 */
const TEXT_X = 68;
const QUIET = "#B8B8CC";
export const SOLD_OUT = "#FF8A8A";
const OFFER_RED = 0xb0383f;

export interface Line {
  readonly text: string;
  readonly color?: string;
}

/** What a card of the treasury says, between its picture and its button. */
export function writeLines(
  face: Phaser.GameObjects.Container,
  width: number,
  height: number,
  name: string,
  line?: Line,
): void {
  const { scene } = face;
  // What picture and button leave over, less a margin of 12. A card 320 wide has 128 for its text.
  const room = width - TEXT_X - SHOP_CARD.action - 12;
  const title = addLabel(scene, TEXT_X, 0, name, { size: "SM_MD", bold: true });
  const column = [fitText(title, room)];
  if (line) {
    const { text, color = QUIET } = line;
    column.push(addLabel(scene, TEXT_X, 0, text, { size: "XS", color, wordWrap: wrapAt(room, true) }));
  }
  // Centres the column. The sum starts at -2 because a gap belongs between labels and not after
  // the last: heights of 18 and 14 make 34, so in a card of 82 the labels start at 24 and 44.
  let y = (height - column.reduce((sum, label) => sum + label.height + 2, -2)) / 2;
  for (const label of column) {
    // The top left corner becomes the anchor, since `y` counts from the top edge of each label.
    label.setOrigin(0).setY(y);
    y += label.height + 2;
  }
  face.add(column);
}

export const costOf = ({ price, currency }: ShopItemConfig) =>
  currency === "yuanbao" ? jade(price) : stones(price);

/**
 * Only the first of the goods decides the colour. Pet essence, stamina and an empty list have
 * none, and the caller then falls back to a grey.
 */
function colorOf({ goods: [first] }: ShopItemConfig): number | undefined {
  if (!first || "petEssence" in first || "stamina" in first) return undefined;
  if ("egg" in first) return EGG_LOOKS[first.egg].color;
  if ("itemId" in first) return itemsOf(first.itemId, 1).color;
  // The quality colours are looked up under "gray" for what the goods call "white".
  return ITEM_QUALITY_COLORS[first.rarity === "white" ? "gray" : first.rarity];
}

function addOfferPicture(scene: Phaser.Scene, x: number, y: number, offer: ShopItemConfig) {
  const { icon, goods } = offer;
  const [first] = goods;
  const color = colorOf(offer) ?? 0x8888aa;
  const size = SHOP_CARD.picture;
  // Anything but an egg gets the framed icon. An egg shows its own image before a glow 1.4 times
  // as wide, 70 against 50.
  if (!first || !("egg" in first)) return addFramedIcon(scene, x, y, icon, color, size);
  return scene.add.container(x, y, [
    addFieldShape(scene, "glow", 0, 0, 1.4 * size, color, 0.5),
    scene.add.image(0, 0, `egg_${first.egg}`).setDisplaySize(size, size),
  ]);
}

/** Something to be bought. Whoever can pay it is asked once more. */
export const offerCard = (offer: ShopItemConfig, ask: (spot: Spot) => void): Card => ({
  key: offer.id,
  draw(face, width, height) {
    const { scene } = face;
    const { words, originalPrice, tag, dailyLimit: limit } = offer;
    const middle = height / 2;
    face.add(addOfferPicture(scene, 36, middle, offer));
    const used = shopSystem.getBoughtToday(offer);
    // With a daily limit the line counts today's purchases and turns to the sold-out colour once
    // the limit is reached. Without one it describes the goods.
    const line: Line = {
      text: limit ? translate("shop.dailyLimitFormat", { used, limit }) : translate(`${words}Desc`),
      ...(limit && used >= limit && { color: SOLD_OUT }),
    };
    writeLines(face, width, height, translate(words), line);
    if (tag) {
      // The badge's width is known only once its text exists, so it is made at 0 and then moved
      // until its left edge is at 5.
      const badge = addBadge(scene, 0, 13, translate(tag), OFFER_RED);
      face.add(badge.setX(5 + badge.width / 2));
    }
    const x = width - SHOP_CARD.action / 2 - 8;
    // An offer with a former price has its button 8 lower, which makes room for that price above
    // it.
    const button: PriceButton = new PriceButton(scene, {
      x,
      y: originalPrice ? middle + 8 : middle,
      width: SHOP_CARD.action,
      height: 38,
      costs: () => [costOf(offer)],
      label: translate("shop.buyLabel"),
      isOnOffer: shopSystem.isOnOffer(offer),
      buy: () => ask(spotOf(button.container)),
    });
    face.add(button.container);
    if (originalPrice) {
      const style = { size: "XS", bold: true, color: QUIET } as const;
      const before = addLabel(scene, x, middle - 23, formatAmount(originalPrice), style);
      // A single pixel stretched into a line through the old price, 3 longer than the text on each
      // side.
      const stroke = addFieldShape(scene, "pixel", x, before.y, 1, 0xb8b8cc);
      face.add([before, stroke.setDisplaySize(before.width + 6, 1)]);
    }
  },
});
