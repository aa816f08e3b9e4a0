/*
 * Drives a real ShopSystem against the shared inventory, pet, stamina and ad systems and checks
 * what a purchase or a watched ad leaves in them. A fresh shop on its own bus stands ready before
 * each test, with the clock frozen so that a test can move the day and the week by hand. The
 * inventory and the eggs are reset between tests, but the pet essence and the ad counts are not,
 * so those tests measure a difference or rely on ads nobody has used yet.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { EventBus } from "../../core/bus/event-bus";
import { setRandom } from "../../core/random";
import { inventorySystem } from "../../items/inventory-system";
import { petHatchSystem } from "../../pets/pet-hatch-system";
import { petManager } from "../../pets/pet-manager";
import { adSystem } from "../../platform/ads/ad-system";
import { staminaSystem } from "../stamina-system";
import { AD_GIFTS, watchForGift } from "./ad-gifts";
import { SHOP_LIMITED_ITEMS, SHOP_MATERIAL_ITEMS, SHOP_PET_ITEMS } from "./shop-catalogue";
import { ShopSystem } from "./shop-system";

const OFFERS = [...SHOP_LIMITED_ITEMS, ...SHOP_MATERIAL_ITEMS, ...SHOP_PET_ITEMS];
const find = (id: string) => OFFERS.find((offer) => offer.id === id)!;

let shop: ShopSystem;
beforeEach(() => {
  vi.useFakeTimers();
  // A Wednesday, three hours before the week turns.
  vi.setSystemTime(new Date("2026-03-04T21:00:00Z"));
  inventorySystem.reset();
  petHatchSystem.reset();
  shop = new ShopSystem(new EventBus());
  // The constructor has already loaded what an earlier test left in the storage; this drops the
  // record and starts the counts at zero.
  shop.forget();
});
afterEach(() => {
  vi.useRealTimers();
  setRandom();
});

const bag = () =>
  Object.fromEntries(inventorySystem.getAllItems().map(({ itemId, quantity }) => [itemId, quantity]));

// With a price of 500, 499 coins are refused and stay untouched; one more coin makes 500, the
// purchase succeeds and 0 are left.
test.each(OFFERS)("$id: one coin less than its price buys nothing, the price buys it", (offer) => {
  const { price, currency = "spiritStones" } = offer;
  inventorySystem.addCurrency(currency, price - 1);
  expect([shop.purchaseItem(offer), inventorySystem.getCurrency(currency)]).toEqual([false, price - 1]);
  inventorySystem.addCurrency(currency, 1);
  expect([shop.purchaseItem(offer), inventorySystem.getCurrency(currency)]).toEqual([true, 0]);
});

test.each([
  ["limited_daily_mat", { geng_jing: 10, refine_stone: 5 }, 0, []],
  ["limited_daily_pet", { pet_food_small: 20 }, 10, []],
  ["mat_basic_pack", { mat_lingmian: 2, mat_yaoshoupi: 3 }, 0, []],
  ["geng_jing_20", { geng_jing: 20 }, 0, []],
  ["pet_egg_rare", {}, 0, [["rare", "shop_purchase"]]],
])("%s gives what it says", (id, items, essence, eggs) => {
  // Each call turns the array round in place, so the rolls run 0.9, 0, 0.9, 0, 0.9. Five picks
  // therefore give three of one material and two of the other, as the row of mat_basic_pack
  // expects.
  const rolls = [0, 0.9];
  setRandom(() => rolls.reverse()[0] ?? 0);
  const before = petManager.getPetEssence();
  inventorySystem.addSpiritStones(10_000);
  shop.purchaseItem(find(id));
  expect(bag()).toEqual(items);
  expect(petManager.getPetEssence() - before).toBe(essence);
  expect(petHatchSystem.getEggs().map(({ quality, source }) => [quality, source])).toEqual(eggs);
});

test("what is sold out for today is there again on the next day, and a week turns on Thursday in UTC", () => {
  // The copy keeps its id, so it shares its counters with the catalogue's offer and differs only
  // in its limits.
  const weekly = { ...find("geng_jing_5"), weeklyLimit: 1, totalLimit: 2 };
  const buy = (times: number) => Array.from({ length: times }, () => shop.purchaseItem(weekly));
  inventorySystem.addSpiritStones(100_000);
  expect(buy(2)).toEqual([true, false]);
  vi.setSystemTime(new Date("2026-03-05T00:00:00Z"));
  // The week has turned, but the counts stay until turnPeriods is called.
  expect(buy(1)).toEqual([false]);
  // A new shop reads the saved counts together with their old week, so turnPeriods sees the
  // change. One more purchase then reaches the weekly limit of 1 and the total of 2.
  shop = new ShopSystem(new EventBus());
  shop.turnPeriods();
  expect(buy(2)).toEqual([true, false]);
  vi.setSystemTime(new Date("2026-03-20T00:00:00Z"));
  shop.turnPeriods();
  expect(buy(1)).toEqual([false]);
  // Limits are read from the offer passed in, so the total of 2 under this id doesn't stop the
  // catalogue's own offer.
  expect(shop.purchaseItem(find("geng_jing_5"))).toBe(true);
});

test("nobody pays for what a full stack would swallow", () => {
  inventorySystem.addSpiritStones(10_000);
  inventorySystem.addItem("geng_jing", 995);
  expect(shop.purchaseItem(find("geng_jing_5"))).toBe(false);
  expect(inventorySystem.spiritStones).toBe(10_000);
});

test.each([
  { before: 40, after: 50, gained: "獲得 10 點體力（當前：50/50）" },
  { before: 50, after: 65, gained: "獲得 15 點體力（當前：65/50，可超出上限）" },
])("an ad lifts stamina from $before to $after, and says so", async ({ before, after, gained }) => {
  const gift = AD_GIFTS.find(({ type }) => type === "stamina")!;
  staminaSystem.setState({ current: before });
  expect(await watchForGift(gift)).toEqual({ gained });
  expect(staminaSystem.getCurrent()).toBe(after);
});

// The ceiling is 50 above a full bar of 50: 90 + 20 ends at 100 for the whole price, while 120 is
// refused and costs nothing.
test.each([
  { before: 40, after: 60, price: 500 },
  { before: 90, after: 100, price: 500 },
  { before: 120, after: 120, price: 0 },
])("bought stamina lifts $before to $after", ({ before, after, price }) => {
  const offer = {
    ...find("geng_jing_5"),
    category: "stamina",
    goods: [{ stamina: 20 }],
    price: 500,
  } as const;
  inventorySystem.addSpiritStones(500);
  staminaSystem.setState({ current: before });
  expect([shop.purchaseItem(offer), staminaSystem.getCurrent()]).toEqual([price > 0, after]);
  expect(inventorySystem.spiritStones).toBe(500 - price);
});

test("an ad may give metal", async () => {
  const gift = { ...AD_GIFTS[0]!, type: "gengJing", reward: 3 } as const;
  expect(await watchForGift(gift)).toEqual({ gained: "獲得 3 個庚精" });
  expect(inventorySystem.getItemCount("geng_jing")).toBe(3);
});

test("free spirit stones come five times a day", async () => {
  const gift = AD_GIFTS.find(({ type }) => type === "lingshi")!;
  // Runs until the day's ads are used up; 1000 stones from five ads are 200 each.
  while (adSystem.isAdAvailable("lingshi")) await watchForGift(gift);
  expect(await watchForGift(gift)).toEqual({ refusal: "shop.adDailyUsed" });
  expect(inventorySystem.spiritStones).toBe(1000);
});
