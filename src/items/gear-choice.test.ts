/*
 * Checks the advice on gear: verdicts between two pieces, the lists of owned pieces and recipes,
 * and the yes-or-no hints built on them. The verdict tests pass pieces in directly, while the
 * others fill the shared bag that the functions under test read for themselves. That bag outlives
 * a test, so it is emptied before each one.
 */
import { beforeEach, describe, expect, test } from "vitest";
import { EQUIPMENT_ITEMS, type EquipmentId } from "./equipment-catalogue";
import {
  candidatesFor,
  isBetterPieceOwned,
  isPieceWorthMaking,
  ownedPieces,
  piecesWorthEnhancing,
  recipesToMake,
} from "./gear-choice";
import { inventorySystem as bag } from "./inventory-system";
import { flat } from "./item-types";
import { comparePieces, judge, type WearablePiece } from "./piece-comparison";

beforeEach(() => {
  bag.reset();
  // Has to follow the reset, which forgets the known recipes too. The recipe tests count on the
  // first realm's being there.
  bag.ensureBaseRecipesUnlocked();
});

/**
 * A piece that never enters the bag. With `attack` 0 it has no roll at all, rather than a roll
 * worth 0.
 */
const made = (id: EquipmentId, enhanceLevel = 0, attack = 0) => ({
  piece: EQUIPMENT_ITEMS[id],
  copy: { bonusStats: attack ? [flat("attack", attack)] : [], enhanceLevel, locked: false },
});
/**
 * The first copy given goes by the item's own id and later ones get generated ids, so `equipItem`
 * with the plain id wears the first.
 */
const give = (id: EquipmentId, enhanceLevel = 0, attack = 0) =>
  bag.addItem(id, 1, made(id, enhanceLevel, attack).copy);

describe("of two pieces", () => {
  // No worn piece means an empty slot, and no verdict means the piece isn't worth a look. The
  // eighth and ninth rows differ only in the copy: a sword not made yet is promising against the
  // rolled one, a finished copy without rolls is not.
  test.each<[next: WearablePiece, worn: WearablePiece | undefined, verdict: string | undefined]>([
    [made("weapon_poyao_sword"), made("weapon_yinling_orb"), "better"],
    [made("weapon_yinling_orb"), made("weapon_poyao_sword"), undefined],
    [made("weapon_poyao_sword", 3), made("weapon_poyao_sword"), "better"],
    [made("weapon_poyao_sword"), made("weapon_poyao_sword", 0, 7), undefined],
    [made("weapon_poyao_sword"), made("weapon_poyao_sword"), undefined],
    [made("weapon_yinling_orb"), undefined, "better"],
    [made("weapon_poyao_sword"), made("weapon_duanshui_sword", 7), "promising"],
    [{ piece: EQUIPMENT_ITEMS.weapon_poyao_sword }, made("weapon_duanshui_sword", 7, 15), "promising"],
    [made("weapon_poyao_sword"), made("weapon_duanshui_sword", 7, 15), undefined],
    [made("weapon_duanshui_sword"), made("weapon_poyao_sword", 7), undefined],
    [made("weapon_poyao_sword", 2, 15), made("weapon_poyao_sword", 5), "promising"],
  ])("%# is told which is better", (next, worn, verdict) => {
    expect(judge(next, worn)).toBe(verdict);
  });

  test("all stats are told, enhancement and luck included", () => {
    // A stat that one side lacks counts as 0 there. The roll of 7 is part of the 50, so the sword
    // at level 3 brings 43 by itself.
    expect(comparePieces(made("weapon_poyao_sword", 3, 7), made("weapon_hanbing_staff"))).toEqual([
      { stat: "attack", isPercent: false, before: 22, after: 50 },
      { stat: "critRate", isPercent: true, before: 0, after: 5 },
      { stat: "spirit", isPercent: false, before: 15, after: 0 },
    ]);
  });
});

test("another copy of the worn piece is offered only when it is better, and a dot says so", () => {
  give("weapon_poyao_sword", 2);
  give("weapon_poyao_sword", 1);
  bag.equipItem("weapon_poyao_sword", "weapon");
  // The level 2 copy is worn. The level 1 copy is of the same kind and no better, so it is left
  // out.
  expect([candidatesFor("weapon"), isBetterPieceOwned()]).toEqual([[], false]);
  give("weapon_poyao_sword", 3);
  give("weapon_yinling_orb");
  // The orb is listed without winning, since only copies of the worn kind need a verdict.
  expect(candidatesFor("weapon").map(({ piece, copy }) => [piece.id, copy?.enhanceLevel])).toEqual([
    ["weapon_poyao_sword", 3],
    ["weapon_yinling_orb", 0],
  ]);
  expect(isBetterPieceOwned()).toBe(true);
});

test("pieces are told by slot, the finest first, then by level", () => {
  // The hat goes in first and the level 4 armor last, so the expected order can't come from the
  // order of adding.
  for (const id of ["hat_yinqi_cloth", "armor_juling_cloth", "armor_huxin_soft"] as const) give(id);
  give("armor_huxin_soft", 4);
  expect(ownedPieces().map(({ piece, copy }) => [piece.id, copy?.enhanceLevel])).toEqual([
    ["armor_huxin_soft", 4],
    ["armor_huxin_soft", 0],
    ["armor_juling_cloth", 0],
    ["hat_yinqi_cloth", 0],
  ]);
});

test("what can be made now stands first, then what one thing is missing for, whether or not it helps", () => {
  bag.addItem("recipe_poyao_sword");
  bag.addItem("recipe_jifeng");
  bag.addItem("mat_lingmian", 5);
  bag.addSpiritStones(30);
  // The hat slot is still empty, and anything beats an empty slot.
  expect(isPieceWorthMaking()).toBe(true);
  give("hat_mingxin_crown");
  bag.equipItem("hat_mingxin_crown", "hat");
  // The crown beats the one piece that could be made at once and would have helped.
  expect(isPieceWorthMaking()).toBe(false);
  // `yinqi_cloth` still leads, because this list asks what is short and not what helps. Recipes
  // short of two or more things rank alike, and there quality decides first, then realm, then
  // slot.
  expect(recipesToMake().map(({ id }) => id.replace("recipe_", ""))).toEqual([
    "yinqi_cloth",
    "juling_cloth",
    ...["poyao_sword", "jifeng", "tayun_cloth", "lingqi_jade"],
  ]);
});

test("a piece that wins once it's enhanced is worth making once, and then its metal", () => {
  give("weapon_duanshui_sword", 7);
  give("hat_yinqi_cloth", 3);
  bag.equipItem("weapon_duanshui_sword", "weapon");
  bag.equipItem("hat_yinqi_cloth", "hat");
  for (const [id, count] of Object.entries({
    recipe_poyao_sword: 1,
    mat_yaogu: 8,
    mat_judu: 2,
    mat_yinhun: 2,
  }))
    bag.addItem(id, count);
  bag.addSpiritStones(1000);
  // A new sword is only promising against the level 7 one, which is enough while none is owned.
  // Nothing can be enhanced without `geng_jing`.
  expect([isPieceWorthMaking(), piecesWorthEnhancing().length > 0]).toEqual([true, false]);
  give("weapon_poyao_sword");
  bag.addItem("geng_jing", 3);
  // Owning the sword ends the advice to make it, though its verdict is the same.
  expect([isPieceWorthMaking(), piecesWorthEnhancing().length > 0]).toEqual([false, true]);
});
