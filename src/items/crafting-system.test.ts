/*
 * Checks the forge together with the bag: crafting, enhancing, refining, taking apart, set
 * bonuses, recipes and the event for achievements. Most tests fill the bag, call the forge and
 * compare both its answer and what the bag and the purse hold afterwards. Where a result hangs on
 * chance, the random source is set to a fixed draw first. The bag is shared by all tests, so it is
 * reset before each.
 */
import { afterEach, beforeEach, describe, expect, test } from "vitest";
import { eventBus } from "../core/bus/event-bus";
import { setRandom } from "../core/random";
import { craftingSystem as forge } from "./crafting-system";
import { inventorySystem as bag } from "./inventory-system";
import { RECIPE_ITEMS } from "./recipe-catalogue";
import { drawRecipe, RECIPE_PRICE } from "./recipe-draw";

/**
 * Reasons are compared word for word, so a change of these texts in the dictionary has to be made
 * here too.
 */
const texts: Record<string, string> = {
  locked: "配方未解鎖",
  material: "材料不足",
  stones: "靈石不足",
  full: "背包已滿",
};

// The base recipes come after the reset, because the crafts below would otherwise be refused as
// locked.
beforeEach(() => {
  bag.reset();
  bag.ensureBaseRecipesUnlocked();
});
// Takes a fixed draw away again, so that it doesn't reach the next test.
afterEach(() => setRandom());

const purse = () => [bag.spiritStones, bag.yuanbao, bag.fragments];
/**
 * An item id finds the first copy. With two swords in the bag, the second can only be reached by
 * its own inventory id.
 */
const copyOf = (id: string) => bag.getEntry(id)?.equipmentData;
const give = (items: Record<string, number>, stones = 0) => {
  for (const [id, count] of Object.entries(items)) bag.addItem(id, count);
  bag.addSpiritStones(stones);
};
/**
 * The two stats are fixed, not rolled, so a refined piece can be compared with what it had before.
 */
const add = (id: string, enhanceLevel = 0, locked = false) =>
  bag.addItem(id, 1, {
    bonusStats: [
      { stat: "attack", value: 1, isPercent: false },
      { stat: "hp", value: 2, isPercent: false },
    ],
    enhanceLevel,
    locked,
  });

describe("a craft", () => {
  test("takes its price and gives a new copy with a stat of its own", () => {
    give({ mat_lingmian: 5 }, 100);
    expect(forge.craft("recipe_yinqi_cloth")).toEqual({ success: true, equipmentId: "hat_yinqi_cloth" });
    // The price is 3 cloth and 30 stones: 5 - 3 = 2 and 100 - 30 = 70.
    expect([bag.getItemCount("mat_lingmian"), bag.spiritStones]).toEqual([2, 70]);
    // `toMatchObject` compares the length of arrays too, so this asks for exactly one bonus stat.
    expect(copyOf("hat_yinqi_cloth")).toMatchObject({
      enhanceLevel: 0,
      locked: false,
      bonusStats: [{ value: expect.any(Number) }],
    });
  });

  // The second case lacks stones as well, yet the material is named, because items are checked
  // before the purse. The third has one cloth more, which is enough, and so gets as far as the
  // stones.
  test.each<[why: string, recipe: string, items: Record<string, number>, stones: number]>([
    ["locked", "recipe_jifeng", { mat_yaoshoupi: 6, mat_yuanqi: 3 }, 160],
    ["material", "recipe_juling_cloth", { mat_lingmian: 4 }, 0],
    ["stones", "recipe_juling_cloth", { mat_lingmian: 5 }, 49],
  ])("is refused and costs nothing: %s", (why, recipe, items, stones) => {
    give(items, stones);
    // Taken after the giving, so that any difference later can only come from the craft.
    const before = JSON.stringify([bag.getAllItems(), purse()]);
    expect(forge.craft(recipe)).toEqual({ success: false, reason: texts[why] });
    expect(JSON.stringify([bag.getAllItems(), purse()])).toBe(before);
  });

  test("finds room in a full bag only where it uses a stack up", () => {
    give({ mat_lingmian: 4 }, 100);
    // One stack of cloth and 99 pieces fill the bag. A craft takes 3 of the 4 cloth, so the stack
    // keeps its place and there is no room for the hat. With one cloth removed, the craft uses up
    // the stack and frees the place.
    for (let i = 0; i < 99; i++) bag.addItem("armor_juling_cloth");
    expect(forge.craft("recipe_yinqi_cloth")).toEqual({ success: false, reason: texts.full });
    expect([bag.getItemCount("mat_lingmian"), bag.spiritStones]).toEqual([4, 100]);
    bag.removeItem("mat_lingmian");
    expect(forge.craft("recipe_yinqi_cloth").success).toBe(true);
  });
});

describe("enhancing", () => {
  // The chance for +9 is 70 percent here, and the draw has to be below it: 0.69 succeeds, 0.7
  // fails. A failure costs the same 5 metal and 400 stones but leaves the level at 8.
  test.each([
    { luck: 0.69, level: 9 },
    { luck: 0.7, level: 8 },
  ])("a purple piece to +9 with a draw of $luck costs its price and leaves +$level", ({ luck, level }) => {
    give({ geng_jing: 6 }, 500);
    add("weapon_jiuyou_jian", 8);
    setRandom(() => luck);
    expect(forge.enhance("weapon_jiuyou_jian").success).toBe(level === 9);
    expect([copyOf("weapon_jiuyou_jian")?.enhanceLevel, bag.getItemCount("geng_jing"), purse()[0]]).toEqual([
      level,
      1,
      100,
    ]);
  });

  test("acts on one copy, and a protect stone makes it certain", () => {
    give({ geng_jing: 9, protect_stone: 1 }, 900);
    add("weapon_poyao_sword", 2);
    add("weapon_poyao_sword", 6);
    // This draw would fail at any rate below 100 percent, so the success has to come from the
    // protect stone.
    setRandom(() => 0.99);
    const [, second] = bag.getAllItemsWithIds().filter(({ item }) => item.itemId === "weapon_poyao_sword");
    expect(forge.enhance(second!.inventoryId, true)).toEqual({ success: true, newLevel: 7 });
    expect(copyOf("weapon_poyao_sword")?.enhanceLevel).toBe(2);
    expect(bag.hasItem("protect_stone")).toBe(false);
    // This sword can't go beyond +7. Metal and stones are still there, so the refusal isn't about
    // the price.
    expect(forge.enhance(second!.inventoryId)).toEqual({ success: false, reason: "已達最高強化等級" });
  });
});

describe("refining", () => {
  test("rolls all but what is locked, and each lock costs, even one that holds nothing", () => {
    give({ refine_stone: 2 }, 100);
    add("weapon_poyao_sword", 3);
    // Two locks cost 20 yuanbao, though the piece has no stat at index 5. The refusal takes
    // nothing: the stones given above are just enough for the second try.
    expect(forge.refine("weapon_poyao_sword", [0, 5])).toEqual({ success: false, reason: "元寶不足" });
    bag.addYuanbao(20);
    setRandom(() => 0.999);
    expect(forge.refine("weapon_poyao_sword", [0, 5]).success).toBe(true);
    expect(copyOf("weapon_poyao_sword")).toMatchObject({
      enhanceLevel: 3,
      bonusStats: [{ stat: "attack", value: 1 }, { value: expect.any(Number) }],
    });
    expect([...purse(), bag.getItemCount("refine_stone")]).toEqual([0, 0, 0, 0]);
  });

  // Neither stones nor material are given, so the quality must be checked before the price.
  test("isn't for common pieces", () => {
    add("hat_yinqi_cloth");
    expect(forge.refine("hat_yinqi_cloth")).toEqual({ success: false, reason: "凡品無法洗鍊" });
  });
});

describe("taking apart", () => {
  // Each level adds 2.5 stones, and the sum is rounded down: 60 + 3 × 2.5 = 67.5 gives 67, and 200
  // + 12 × 2.5 gives 230. Fragments don't grow with the level.
  test.each([
    ["weapon_poyao_sword", 0, 60, 5],
    ["weapon_poyao_sword", 3, 67, 5],
    ["weapon_tianyuan_jian", 12, 230, 15],
  ])("%s +%i gives %i stones and %i shards", (id, level, spiritStones, fragments) => {
    add(id, level);
    expect(forge.decompose(id)).toEqual({ success: true, spiritStones, fragments });
    expect([bag.hasItem(id), purse()]).toEqual([false, [spiritStones, 0, fragments]]);
  });

  test("spares what is locked or worn", () => {
    add("weapon_poyao_sword", 0, true);
    add("hat_yinqi_cloth");
    bag.equipItem("hat_yinqi_cloth", "hat");
    expect(forge.decompose("weapon_poyao_sword").success).toBe(false);
    expect(forge.decompose("hat_yinqi_cloth").success).toBe(false);
    // The same hat can be taken apart once it is off, so wearing it was the only hindrance.
    bag.unequipItem("hat");
    expect(forge.decompose("hat_yinqi_cloth").success).toBe(true);
  });
});

test("worn pieces of a set reach its steps one by one", () => {
  for (const [id, slot] of [
    ["weapon_jingang_quan", "weapon"],
    ["armor_xuangui_jia", "armor"],
    ["hat_houtu_kui", "hat"],
  ] as const) {
    bag.addItem(id);
    bag.equipItem(id, slot);
  }
  // Three worn pieces reach the step for two and the step for three, and both stay in the list.
  const [set, ...others] = forge.getSetBonuses();
  expect([set?.setId, set?.setName, set?.activePieces, set?.bonuses.map(({ count }) => count)]).toEqual([
    "houtu_set",
    "厚土套裝",
    3,
    [2, 3],
  ]);
  expect(others).toEqual([]);
});

test("recipes are counted up to a realm", () => {
  const found = Object.values(RECIPE_ITEMS);
  const ofMortals = found.filter(({ dropRealm }) => dropRealm === "fanren");
  expect([forge.getOwnedRecipeCount("fanren"), forge.getTotalRecipeCount("fanren")]).toEqual([
    4,
    ofMortals.length,
  ]);
  // The 6 include the 4 from the realm below. The last realm takes in every recipe there is.
  expect([forge.getOwnedRecipeCount("lianqi"), forge.getTotalRecipeCount("huashen")]).toEqual([
    6,
    found.length,
  ]);
});

test("a bought recipe can be used at once, and never comes twice", () => {
  const missing = forge.getUnobtainedRecipesByRealm("lianqi").length;
  // Enough for each missing recipe and one stone over. That stone stays as the remainder after
  // each purchase and shows that every draw took exactly one price.
  bag.addSpiritStones(RECIPE_PRICE * missing + 1);
  while (drawRecipe("lianqi")) expect(bag.spiritStones % RECIPE_PRICE).toBe(1);
  const all = forge.getTotalRecipeCount("lianqi");
  expect([missing, bag.spiritStones, forge.getOwnedRecipeCount("lianqi")]).toEqual([all - 6, 1, all]);
  bag.removeItem("recipe_jifeng");
  expect([drawRecipe("fanren"), bag.spiritStones]).toEqual([undefined, 1]);
});

test("achievements hear of each piece that is made", () => {
  const made: unknown[] = [];
  eventBus.on("achievement:craftComplete", (craft) => made.push(craft));
  // Pays for exactly one craft. The second is refused, and a refused craft must not be announced.
  give({ mat_lingmian: 3 }, 30);
  forge.craft("recipe_yinqi_cloth");
  forge.craft("recipe_yinqi_cloth");
  expect(made).toEqual([{ recipeId: "recipe_yinqi_cloth", equipmentId: "hat_yinqi_cloth" }]);
});
