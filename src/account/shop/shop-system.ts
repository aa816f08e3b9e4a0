/*
 * Sells the treasury's offers and keeps count of what was bought per day, per week and in total. A
 * purchase first passes the limits, the room for its goods and the balance; then payment, goods
 * and counts change in one block, and only afterwards does the bus hear of it. The counts live in
 * a storage record of their own, along with the day and week they belong to. They are cleared only
 * when turnPeriods is called, so a caller has to do that before it shows or sells anything on a
 * new day.
 */
import * as v from "valibot";
import { type EventBus, eventBus } from "../../core/bus/event-bus";
import { GameLogger } from "../../core/logger";
import { pick } from "../../core/random";
import { saveSystem } from "../../core/save/save-system";
import { keepRecord } from "../../core/storage/kept-records";
import { readRecord } from "../../core/storage/read-record";
import { storage, tryWrite } from "../../core/storage/storage";
import { count, storedMap, storedText } from "../../core/storage/stored-values";
import { localDate, now } from "../../core/time";
import { inventorySystem } from "../../items/inventory-system";
import { petHatchSystem } from "../../pets/pet-hatch-system";
import { petManager } from "../../pets/pet-manager";
import { analytics } from "../../platform/analytics";
import { MATERIALS_BY_RARITY } from "../chests/chest-rewards";
import { staminaSystem } from "../stamina-system";
import type { ShopGoods, ShopItemConfig } from "./shop-catalogue";

const log = GameLogger.create("ShopPanel");
const PURCHASE_RECORD_KEY = "zovavid_shop_purchases";
const WEEK = 7 * 24 * 3_600_000;

declare module "../../core/bus/event-payloads" {
  interface EventPayloads {
    "shop:purchased": [purchase: { item: ShopItemConfig }];
  }
}

/**
 * Ties each counter to the field of the offer that limits it, so one loop serves all three
 * periods.
 */
const LIMITS = { daily: "dailyLimit", weekly: "weeklyLimit", total: "totalLimit" } as const;
type Period = keyof typeof LIMITS;
const PERIODS = Object.keys(LIMITS) as Period[];

const purchases = storedMap(count);
const PurchaseRecord = v.object({
  daily: purchases,
  weekly: purchases,
  total: purchases,
  lastDailyReset: storedText,
  lastWeeklyReset: storedText,
});

/** Weeks turn on Thursdays at 00:00 UTC, wherever the player lives. */
const thisWeek = (): string => `week-${Math.floor(now() / WEEK)}`;

/** What a player has bought in the treasury, and what they still can. */
export class ShopSystem {
  private bought: Record<Period, Record<string, number>> = { daily: {}, weekly: {}, total: {} };
  private day = localDate();
  private week = thisWeek();

  constructor(private readonly bus: EventBus) {
    this.load();
  }

  /** Counts anew once a day or a week is over. Asked at the door: nothing changes under somebody who looks around. */
  turnPeriods(): void {
    const [today, week] = [localDate(), thisWeek()];
    // The day follows the player's local date and the week follows UTC, so either may turn without
    // the other. The total is never cleared here.
    if (today === this.day && week === this.week) return;
    if (today !== this.day) this.bought.daily = {};
    if (week !== this.week) this.bought.weekly = {};
    this.day = today;
    this.week = week;
    this.save();
    log.info("每日限制已重置");
  }

  /**
   * Stays 0 for an offer without a daily limit, however often it is bought, since purchaseItem
   * counts only the periods that have one.
   */
  getBoughtToday({ id }: ShopItemConfig): number {
    return this.bought.daily[id] ?? 0;
  }

  /** Whether it can be had, money aside. */
  isOnOffer(offer: ShopItemConfig): boolean {
    // A missing limit counts as infinite. With a limit of 1, a count of 0 passes and a count of 1
    // doesn't.
    const isLeft = PERIODS.every(
      (period) => (this.bought[period][offer.id] ?? 0) < (offer[LIMITS[period]] ?? Number.POSITIVE_INFINITY),
    );
    return isLeft && offer.goods.every(hasRoomFor);
  }

  canPurchaseItem(offer: ShopItemConfig): boolean {
    const { price, currency = "spiritStones" } = offer;
    return this.isOnOffer(offer) && inventorySystem.getCurrency(currency) >= price;
  }

  /** False when it can't be had, or paid. */
  purchaseItem(offer: ShopItemConfig): boolean {
    const { id, price, currency = "spiritStones", goods } = offer;
    // Reported before the check, so refused attempts count as well.
    analytics.purchaseAttempt({ itemId: id });
    // Must come before the block below, which takes the price without looking at the result.
    if (!this.canPurchaseItem(offer)) return false;
    saveSystem.together(() => {
      inventorySystem.removeCurrency(currency, price);
      for (const some of goods) give(some);
      for (const period of PERIODS)
        if (offer[LIMITS[period]]) this.bought[period][id] = (this.bought[period][id] ?? 0) + 1;
      this.save();
    });
    this.bus.emit("shop:purchased", { item: offer });
    return true;
  }

  /** Takes over what the storage holds. What isn't there is a new player's. */
  load(): void {
    const stored = readRecord(PURCHASE_RECORD_KEY, PurchaseRecord, (error) =>
      log.warn("購買記錄解析失敗，使用預設值", error),
    );
    const { daily = {}, weekly = {}, total = {} } = stored ?? {};
    this.bought = { daily, weekly, total };
    // The stored day and week are kept even when they are long past: turnPeriods needs the
    // difference to clear the old counts.
    this.day = stored?.lastDailyReset ?? localDate();
    this.week = stored?.lastWeeklyReset ?? thisWeek();
  }

  forget(): void {
    storage.removeItem(PURCHASE_RECORD_KEY);
    this.load();
  }

  private save(): void {
    // The field names must match PurchaseRecord, or load won't find them again.
    const record = { ...this.bought, lastDailyReset: this.day, lastWeeklyReset: this.week };
    tryWrite(PURCHASE_RECORD_KEY, JSON.stringify(record));
  }
}

/** A full stack swallows what is added: nobody pays for that. */
function hasRoomFor(goods: ShopGoods): boolean {
  // Any gap below the ceiling is enough: with a full bar of 50, 99 still passes and 100 doesn't.
  if ("stamina" in goods) return staminaSystem.getCurrent() < mostStamina();
  // Which material a rarity yields is rolled only later, and all rolls may fall on the same one,
  // so each candidate needs room for the whole quantity. Eggs and pet essence leave the list empty
  // and pass.
  const items =
    "itemId" in goods ? [goods.itemId] : "rarity" in goods ? MATERIALS_BY_RARITY[goods.rarity] : [];
  const amount = "quantity" in goods ? goods.quantity : 0;
  return items.every((itemId) => inventorySystem.hasRoomFor([{ itemId, amount }]));
}

/** So far may bought stamina lie above a full bar. */
const mostStamina = () => staminaSystem.getMax() + 50;

function give(goods: ShopGoods): void {
  if ("petEssence" in goods) petManager.addPetEssence(goods.petEssence);
  else if ("stamina" in goods) staminaSystem.overfill(goods.stamina, mostStamina());
  else if ("itemId" in goods) inventorySystem.addItem(goods.itemId, goods.quantity);
  else
    for (let i = 0; i < goods.quantity; i++) {
      // Each piece is rolled on its own, so one pack can hold several materials.
      if ("egg" in goods) petHatchSystem.addEgg(goods.egg, "shop_purchase");
      else inventorySystem.addItem(pick(MATERIALS_BY_RARITY[goods.rarity]));
    }
}

export const shopSystem = new ShopSystem(eventBus);
keepRecord({
  service: "ShopSystem",
  key: PURCHASE_RECORD_KEY,
  // Wrapped in arrows because load and forget need their `this`.
  read: () => shopSystem.load(),
  forget: () => shopSystem.forget(),
});
