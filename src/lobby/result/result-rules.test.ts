import { expect, test } from "vitest";
import { chestSystem } from "../../account/chests/chest-system";
import type { ResultData } from "../../battle/result-data";
import { inventorySystem as bag } from "../../items/inventory-system";
import { type LostBattle, lackOf } from "./lack-of";
import { adviceFor, formatNumber, missedAims, sumUpMaterials } from "./result-rules";

test("large numbers are shortened to one decimal", () => {
  expect([999, 1234, 999_999, 1_000_000].map(formatNumber)).toEqual(["999", "1.2K", "1000.0K", "1.0M"]);
});

test("materials are told once each, with their count", () => {
  expect(sumUpMaterials(["b", "a", "b", "c", "b"])).toEqual(["b ×3", "a", "c"]);
});

test("whoever ran out of time is told to go near, or else what strikes harder; whoever ran dry, to take orbs", () => {
  const read = (type: ResultData["type"], wasOutOfReach: boolean, ...achievedChests: string[]) =>
    adviceFor({ type, boss: { name: "", left: 76, wasOutOfReach }, achievedChests })?.text;
  bag.reset();
  bag.ensureBaseRecipesUnlocked();
  bag.addSpiritStones(550);
  bag.addItem("mat_lingmian", 5);
  expect(read("defeat", true)).toContain("學會御劍術");
  expect(adviceFor({ type: "defeat", achievedChests: [] })?.text).toContain("合成聚靈布衣");
  expect(read("timeout", false)).toContain("學會御劍術");
  expect(read("timeout", true, "fanren_copper")).toContain("貼近 Boss");
  expect(read("timeout", false, "fanren_copper")).toBeUndefined();
  expect(adviceFor({ type: "defeat", hasRunDry: true, achievedChests: [] })?.text).toContain("紫色靈力珠");
});

test("what a battle was lost for want of", () => {
  const boss = (left: number) => ({ boss: { name: "", left, wasOutOfReach: false } });
  const battles: readonly (readonly [LostBattle, ReturnType<typeof lackOf>])[] = [
    [{ type: "defeat" }, "guard"],
    [{ type: "defeat", ...boss(87) }, "blows"],
    [{ type: "defeat", ...boss(20) }, "guard"],
    [{ type: "close_defeat", ...boss(20) }, "blows"],
    [{ type: "defeat", ...boss(87), hasRunDry: true }, "spirit"],
  ];
  for (const [battle, lack] of battles) expect([battle, lackOf(battle)]).toEqual([battle, lack]);
});

test("a battle's figures name what an unearned chest asks for, where they miss it", () => {
  const battle = { duration: 170_000, killCount: 80, eliteKillCount: 1, damageTaken: 201 };
  expect(missedAims({ realm: "lianqi", ...battle })).toEqual({});
  chestSystem.unlockRealmChests("lianqi");
  expect(missedAims({ realm: "lianqi", ...battle })).toEqual({ low_damage: "寶箱目標：不超過 200" });
  expect(missedAims({ realm: "lianqi", ...battle, damageTaken: 200 })).toEqual({});
  expect(missedAims({ realm: "fanren", ...battle })).toEqual({
    survival: "寶箱目標：3:00",
    elite: "寶箱目標：精英 2",
  });
});
