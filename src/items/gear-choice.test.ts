import { beforeEach, describe, expect, test } from "vitest";
import { EQUIPMENT_ITEMS, type EquipmentId } from "./equipment-catalogue";
import {
  candidatesFor,
  isBetterPieceOwned,
  isPieceWorthMaking,
  nearestPiece,
  nextGearStep,
  ownedPieces,
  piecesToEnhance,
  piecesWorthEnhancing,
  recipesToMake,
} from "./gear-choice";
import { inventorySystem as bag } from "./inventory-system";
import { flat } from "./item-types";
import { comparePieces, type WearablePiece } from "./piece-comparison";

beforeEach(() => {
  bag.reset();
  bag.ensureBaseRecipesUnlocked();
});

const made = (id: EquipmentId, enhanceLevel = 0, attack = 0) => ({
  piece: EQUIPMENT_ITEMS[id],
  copy: { bonusStats: attack ? [flat("attack", attack)] : [], enhanceLevel, locked: false },
});
const give = (id: EquipmentId, enhanceLevel = 0, attack = 0) =>
  bag.addItem(id, 1, made(id, enhanceLevel, attack).copy);

describe("of two pieces", () => {
  test.each<[next: WearablePiece, worn: WearablePiece | undefined, verdict: string]>([
    [made("weapon_poyao_sword"), made("weapon_yinling_orb"), "better"],
    [made("weapon_yinling_orb"), made("weapon_poyao_sword"), "weaker"],
    [made("weapon_poyao_sword", 3), made("weapon_poyao_sword"), "better"],
    [made("weapon_poyao_sword"), made("weapon_poyao_sword", 0, 7), "weaker"],
    [made("weapon_poyao_sword"), made("weapon_poyao_sword"), "equal"],
    [made("weapon_yinling_orb"), undefined, "better"],
    [made("weapon_poyao_sword"), made("weapon_duanshui_sword", 7), "promising"],
    [{ piece: EQUIPMENT_ITEMS.weapon_poyao_sword }, made("weapon_duanshui_sword", 7, 15), "weaker"],
    [made("weapon_poyao_sword"), made("weapon_duanshui_sword", 7, 15), "weaker"],
    [made("weapon_duanshui_sword"), made("weapon_poyao_sword", 7), "weaker"],
    [made("weapon_poyao_sword", 2, 15), made("weapon_poyao_sword", 5), "promising"],
  ])("%# is told which is better", (next, worn, verdict) => {
    expect(comparePieces(next, worn).verdict).toBe(verdict);
  });

  test("all stats are told, and what decides most first", () => {
    const { changes } = comparePieces(made("weapon_poyao_sword", 3, 7), made("weapon_hanbing_staff"));
    expect(changes).toEqual([
      { stat: "attack", isPercent: false, before: 22, after: 50 },
      { stat: "spirit", isPercent: false, before: 15, after: 0 },
      { stat: "critRate", isPercent: true, before: 0, after: 5 },
    ]);
  });
});

test("another copy of the worn piece is offered only when it is better, and a dot says so", () => {
  give("weapon_poyao_sword", 2);
  give("weapon_poyao_sword", 1);
  bag.equipItem("weapon_poyao_sword", "weapon");
  expect([candidatesFor("weapon"), isBetterPieceOwned()]).toEqual([[], false]);
  give("weapon_poyao_sword", 3);
  give("weapon_yinling_orb");
  expect(candidatesFor("weapon").map(({ comparison }) => comparison.verdict)).toEqual(["better", "weaker"]);
  expect(isBetterPieceOwned()).toBe(true);
});

test("pieces are told by slot, the finest first, then by level", () => {
  for (const id of ["hat_yinqi_cloth", "armor_juling_cloth", "armor_huxin_soft"] as const) give(id);
  give("armor_huxin_soft", 4);
  expect(ownedPieces().map(({ piece, copy }) => [piece.id, copy?.enhanceLevel])).toEqual([
    ["armor_huxin_soft", 4],
    ["armor_huxin_soft", 0],
    ["armor_juling_cloth", 0],
    ["hat_yinqi_cloth", 0],
  ]);
});

test("what can be made now stands first, then what one thing is missing for; what helps nobody comes last", () => {
  bag.addItem("recipe_poyao_sword");
  bag.addItem("recipe_jifeng");
  bag.addItem("mat_lingmian", 5);
  bag.addSpiritStones(30);
  const names = () => recipesToMake().map(({ id }) => id.replace("recipe_", ""));
  expect(names()).toEqual([
    "yinqi_cloth",
    "juling_cloth",
    ...["poyao_sword", "jifeng", "tayun_cloth", "lingqi_jade"],
  ]);
  expect(isPieceWorthMaking()).toBe(true);
  give("hat_mingxin_crown");
  bag.equipItem("hat_mingxin_crown", "hat");
  expect(isPieceWorthMaking()).toBe(false);
  expect(names().at(-1)).toBe("yinqi_cloth");
});

test("a piece that wins once it's enhanced is advised only to whoever can pay for that as well", () => {
  give("weapon_duanshui_sword", 2);
  bag.equipItem("weapon_duanshui_sword", "weapon");
  const materials = { recipe_poyao_sword: 1, mat_yaogu: 8, mat_judu: 2, mat_yinhun: 2, geng_jing: 5 };
  for (const [id, count] of Object.entries(materials)) bag.addItem(id, count);
  bag.addSpiritStones(700);
  const told = () => {
    const { deed, piece, level, price } = nextGearStep() ?? {};
    return [isPieceWorthMaking(), deed, piece?.id, level, price].join(" ");
  };
  const enhanceWorn = "false enhance weapon_duanshui_sword  200";
  expect(told()).toBe(enhanceWorn);
  bag.addItem("geng_jing");
  expect(told()).toBe("true make weapon_poyao_sword 2 700");
  bag.spendSpiritStones(1);
  expect(told()).toBe(enhanceWorn);
  give("weapon_poyao_sword");
  expect(told()).toBe("false enhance weapon_poyao_sword 2 400");
  give("weapon_yinling_orb");
  expect(piecesWorthEnhancing().map(({ piece }) => piece.id)).toEqual([
    "weapon_duanshui_sword",
    "weapon_poyao_sword",
  ]);
  expect(piecesToEnhance().map(({ piece }) => piece.id)).toEqual([
    ...["weapon_duanshui_sword", "weapon_poyao_sword", "weapon_yinling_orb"],
  ]);
});

test("levels that can fail are reckoned with twice", () => {
  give("weapon_duanshui_sword", 7);
  bag.equipItem("weapon_duanshui_sword", "weapon");
  give("weapon_poyao_sword");
  bag.addSpiritStones(7 * 200);
  bag.addItem("geng_jing", 7 * 3 - 1);
  expect(nextGearStep()).toBeUndefined();
  bag.addItem("geng_jing");
  expect(nextGearStep()).toMatchObject({ deed: "enhance", level: 6, price: 1400 });
});

test("the nearest piece lacks the fewest materials, and its stones are there", () => {
  bag.addItem("mat_lingmian", 2);
  expect(nearestPiece()).toBeUndefined();
  bag.addSpiritStones(1000);
  expect(nearestPiece()).toMatchObject({
    recipe: { id: "recipe_yinqi_cloth" },
    missing: [["mat_lingmian", 1]],
  });
  bag.addItem("mat_lingmian", 1);
  expect(nearestPiece()?.recipe.id).not.toBe("recipe_yinqi_cloth");
});
