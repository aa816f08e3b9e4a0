import type Phaser from "phaser";
import { AD_GIFTS, type AdGift, watchForGift } from "../../account/shop/ad-gifts";
import {
  SHOP_LIMITED_ITEMS,
  SHOP_MATERIAL_ITEMS,
  SHOP_PET_ITEMS,
  type ShopItemConfig,
  type ShopPage,
} from "../../account/shop/shop-catalogue";
import { shopSystem } from "../../account/shop/shop-system";
import { SFX_KEYS } from "../../core/audio/audio-assets";
import { audioSystem } from "../../core/audio/audio-system";
import { BusListeners } from "../../core/bus/bus-listeners";
import { translate } from "../../core/locale";
import { UI_COLORS } from "../../core/screen/theme";
import { analytics } from "../../platform/analytics";
import { formatAmount } from "../../ui/amount";
import { type Card, CardList } from "../../ui/card-list";
import { headingCard } from "../../ui/card-parts";
import { DetailSheet } from "../../ui/detail-sheet";
import { addLabel } from "../../ui/label";
import { ModalPanel, type Room } from "../../ui/modal-panel";
import type { PanelFactory } from "../../ui/panel-manager";
import { settleTap } from "../../ui/press";
import { say } from "../../ui/say";
import { showGains } from "../../ui/show-gains";
import { Tabs } from "../../ui/tabs";
import { wrapAt } from "../../ui/wrap-text";
import { gainsBy, watchGains } from "../gains";
import { giftCard, staminaCard } from "./free-cards";
import { costOf, offerCard, SHOP_CARD, type Spot } from "./shop-card";

const { STANDARD_WIDTH, STANDARD_HEIGHT } = UI_COLORS.PANEL_DIMENSIONS;

/** What there is for nothing today, and what there is for spirit stones. */
class ShopPanel extends ModalPanel {
  private readonly tabs: Tabs<ShopPage>;
  private readonly lists = new Map<ShopPage, CardList>();
  private readonly listeners = new BusListeners();
  private isWatching = false;

  constructor(scene: Phaser.Scene) {
    super(scene, {
      width: STANDARD_WIDTH,
      height: STANDARD_HEIGHT,
      title: translate("shop.panelTitle"),
      titleIcon: "shop",
      toasts: "upper",
    });
    this.tabs = new Tabs<ShopPage>(this, [
      {
        key: "limited",
        label: translate("shop.tabDaily"),
        build: (page, room) => this.buildPage(page, room, "limited", () => this.dailyCards()),
      },
      {
        key: "material",
        label: translate("shop.tabMaterial"),
        build: (page, room) =>
          this.buildPage(page, room, "material", () => this.offerCards(SHOP_MATERIAL_ITEMS)),
      },
      {
        key: "pet",
        label: translate("shop.tabPet"),
        build: (page, room) => this.buildPage(page, room, "pet", () => this.offerCards(SHOP_PET_ITEMS)),
      },
    ]);
  }

  protected override onOpen(): void {
    analytics.shopView();
    shopSystem.turnPeriods();
    this.listeners.on("stamina:changed", () => {
      if (this.tabs.current === "limited") this.tabs.refresh();
    });
  }

  protected override onClose(): void {
    this.listeners.removeAll();
  }

  private buildPage(
    page: Phaser.GameObjects.Container,
    room: Room,
    category: ShopPage,
    cards: () => Card[],
  ): () => void {
    const list = new CardList(this.scene, { ...room, cardHeight: SHOP_CARD.height });
    page.add(list.container);
    this.lists.set(category, list);
    return () => void list.show(cards());
  }

  private offerCards(offers: readonly ShopItemConfig[]): Card[] {
    return offers.map((offer) => offerCard(offer, (spot) => this.ask(offer, spot)));
  }

  private dailyCards(): Card[] {
    const cardsOf = (gifts: readonly AdGift[]) =>
      gifts.map((gift) => giftCard(gift, (spot) => void this.watch(gift, spot)));
    return [
      staminaCard(),
      ...cardsOf(AD_GIFTS.filter(({ type }) => type === "stamina")),
      headingCard("special", translate("shop.dailySpecial")),
      ...this.offerCards(SHOP_LIMITED_ITEMS),
      headingCard("free", translate("shop.adRewards"), 0x88ff88),
      ...cardsOf(AD_GIFTS.filter(({ type }) => type !== "stamina")),
    ];
  }

  private ask(offer: ShopItemConfig, spot: Spot): void {
    const { words } = offer;
    const { name: currency, amount } = costOf(offer);
    new DetailSheet(this, {
      title: translate("shop.purchaseConfirm"),
      mustAnswer: true,
      draw: (face, width) => {
        const write = (y: number, text: string, color: string) => {
          const style = { size: "SM_MD", color, wordWrap: wrapAt(width) } as const;
          const label = addLabel(this.scene, 0, y, text, style).setOrigin(0);
          face.add(label);
          return y + label.height + 6;
        };
        const question = write(0, translate("shop.confirmBuyItem", { name: translate(words) }), "#FFFFFF");
        const goods = write(question, translate(`${words}Desc`), "#B8B8CC");
        const cost = translate("shop.costLabel", { price: formatAmount(amount), currency });
        return write(goods, cost, "#FFD700");
      },
      actions: [
        { label: translate("buttons.cancel"), act: () => {} },
        { label: translate("shop.confirmBuy"), kind: "main", act: () => this.buy(offer, spot) },
      ],
    });
  }

  private buy(offer: ShopItemConfig, spot: Spot): void {
    settleTap();
    let isBought = false;
    const gains = gainsBy(() => {
      isBought = shopSystem.purchaseItem(offer);
    });
    if (isBought) {
      audioSystem.playSFXIfExists(SFX_KEYS.craftSuccess);
      say(translate("shop.purchaseSuccessItem", { name: translate(offer.words) }), "success");
      showGains(this.scene, spot, gains);
    } else say(translate("shop.cannotBuy"), "warning");
    this.tabs.refresh();
    const page = offer.category === "stamina" ? "limited" : offer.category;
    if (isBought) this.lists.get(page)?.flash(offer.id);
  }

  private async watch(gift: AdGift, spot: Spot): Promise<void> {
    if (this.isWatching) return;
    settleTap();
    this.isWatching = true;
    const tellGains = watchGains();
    const watched = await watchForGift(gift);
    this.isWatching = false;
    if (!this.container.active) return;
    this.tabs.refresh();
    if ("refusal" in watched) {
      say(translate(watched.refusal), "warning");
      return;
    }
    say(watched.gained, "success");
    say(translate("shop.adComplete"), "success");
    showGains(this.scene, spot, tellGains());
    this.lists.get("limited")?.flash(gift.type);
  }
}

export const createShopPanel: PanelFactory = (scene) => new ShopPanel(scene);
