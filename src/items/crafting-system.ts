/*
 * Makes equipment from recipes, raises the enhancement level of pieces, rolls their further stats
 * anew and breaks them down into spirit stones and fragments. An action runs its checks first and
 * hands back a refusal with a reason if one fails. After that it pays, changes the inventory and
 * tells the event bus, all inside one saveSystem.together call. The class keeps no state: pieces,
 * money and unlocked recipes belong to the inventory, and an action looks its copy up by inventory
 * id each time. The remaining methods only answer questions about worn sets and about recipes
 * owned or still to be found.
 */
import { eventBus } from "../core/bus/event-bus";
import { GameEvents } from "../core/bus/game-events";
import { REALM_IDS, type RealmId } from "../core/config";
import { getDataText } from "../core/locale";
import { GameLogger } from "../core/logger";
import { chance, pick } from "../core/random";
import { saveSystem } from "../core/save/save-system";
import { rollBonusStats } from "./bonus-rolls";
import {
  DECOMPOSE_LEVEL_YIELD,
  DECOMPOSE_YIELDS,
  ENHANCE_COSTS,
  ENHANCE_SUCCESS_RATES,
  type Price,
  REFINE_COSTS,
  REFINE_LOCK_COST,
} from "./crafting-catalogue";
import { type Answer, type Copy, findCopy, findShortage, pay, refuse } from "./crafting-checks";
import { EQUIPMENT_ITEMS, type EquipmentId, type EquipmentSetId } from "./equipment-catalogue";
import { EQUIPMENT_SETS } from "./equipment-sets";
import { type EquipmentInstanceData, inventorySystem } from "./inventory-system";
import { ALL_RECIPES, findEquipment, findRecipe } from "./item-registry";
import { EQUIPMENT_SLOTS, type StatBonus } from "./item-types";
import type { RecipeItemConfig } from "./recipe-catalogue";

const log = GameLogger.create("CraftingSystem");

/**
 * The literal types kept by as const let these values match the keys of EventPayloads below, so a
 * new event needs an entry in both places, spelled alike.
 */
export const CraftingEvents = {
  CRAFT_SUCCESS: "crafting:success",
  CRAFT_FAILED: "crafting:failed",
  ENHANCE_SUCCESS: "crafting:enhanceSuccess",
  ENHANCE_FAILED: "crafting:enhanceFailed",
  REFINE_SUCCESS: "crafting:refineSuccess",
  DECOMPOSE_SUCCESS: "crafting:decomposeSuccess",
} as const;

type Bonuses = readonly StatBonus[];

declare module "../core/bus/event-payloads" {
  interface EventPayloads {
    "crafting:success": [craft: { recipeId: string; equipmentId: EquipmentId; bonusStats: Bonuses }];
    "crafting:failed": [craft: { recipeId: string; reason: string }];
    "crafting:enhanceSuccess": [piece: { inventoryItemId: string; newLevel: number }];
    /** With the rate when nothing but luck was missing. */
    "crafting:enhanceFailed": [piece: { inventoryItemId: string; reason: string; successRate?: number }];
    "crafting:refineSuccess": [piece: { inventoryItemId: string; oldBonuses: Bonuses; newBonuses: Bonuses }];
    "crafting:decomposeSuccess": [
      piece: { inventoryItemId: string; spiritStones: number; fragments: number },
    ];
  }
}

interface SetBonusStatus {
  readonly setId: EquipmentSetId;
  readonly setName: string;
  /**
   * At least 1, because getSetBonuses lists a set only once a piece of it is worn.
   */
  readonly activePieces: number;
  /** Those that the worn pieces have reached. */
  readonly bonuses: readonly { readonly count: number; readonly bonuses: Bonuses }[];
}

/**
 * Puts a recipe's two cost fields into the shape of a Price, so that the check in canCraft and the
 * payment in craft go by the same amounts.
 */
export const craftCost = ({ materials, spiritStoneCost }: RecipeItemConfig): Price => ({
  items: materials,
  spiritStones: spiritStoneCost,
});

/** A copy that was found, not made, has no record yet. */
const dataOf = ({ entry }: Copy): EquipmentInstanceData =>
  entry.equipmentData ?? { bonusStats: [], enhanceLevel: 0, locked: false };

/**
 * Replaces the record as a whole instead of altering it. Fields not named in the changes keep
 * their values, and a copy without a record gets the defaults of dataOf first. The stats that
 * refine has read before are therefore still the old ones when it reports them.
 */
function change(copy: Copy, changes: Partial<EquipmentInstanceData>): void {
  copy.entry.equipmentData = { ...dataOf(copy), ...changes };
  inventorySystem.saveToStorage();
}

/**
 * The order of REALM_IDS decides which realms count as earlier; the given realm is included.
 */
const recipesUpTo = (realm: RealmId): RecipeItemConfig[] =>
  ALL_RECIPES.filter(({ dropRealm }) => REALM_IDS.indexOf(dropRealm) <= REALM_IDS.indexOf(realm));

/** Makes pieces and changes them. What an action costs and what comes of it reach the device together. */
class CraftingSystem {
  /**
   * The first check that fails gives the reason. The recipe comes back only if findShortage has
   * nothing to report, which spares craft a second lookup.
   */
  canCraft(recipeId: string): Answer<{ readonly recipe: RecipeItemConfig }> {
    const recipe = findRecipe(recipeId);
    if (!recipe) return refuse("equipment.reasonRecipeNotFound");
    if (!this.hasRecipe(recipeId)) return refuse("equipment.reasonRecipeLocked");
    return findShortage(craftCost(recipe), "equipment.reasonMaterialShort") ?? { success: true, recipe };
  }

  craft(recipeId: string): Answer<{ readonly equipmentId: EquipmentId }> {
    // Checked again here, so a caller need not have asked canCraft before.
    const check = this.canCraft(recipeId);
    if (!check.success) {
      log.warn("合成失敗:", recipeId, check.reason);
      eventBus.emit(CraftingEvents.CRAFT_FAILED, { recipeId, reason: check.reason });
      return check;
    }
    const { recipe } = check;
    // Materials that are used up leave their place to the new piece.
    if (!inventorySystem.hasRoomWithout(recipe.materials)) return refuse("equipment.reasonBagFull");
    const equipmentId = recipe.resultEquipmentId;
    const { quality, maxBonusCount } = EQUIPMENT_ITEMS[equipmentId];
    return saveSystem.together(() => {
      // Has to come before addItem: the room check above counted on the places that the used
      // materials leave.
      pay(craftCost(recipe));
      const bonusStats = rollBonusStats(quality, maxBonusCount);
      inventorySystem.addItem(equipmentId, 1, { bonusStats, enhanceLevel: 0, locked: false });
      eventBus.emit(CraftingEvents.CRAFT_SUCCESS, { recipeId, equipmentId, bonusStats });
      // Carries no rolled stats; a listener that needs them has to take CRAFT_SUCCESS.
      eventBus.emit(GameEvents.CRAFT_COMPLETE, { recipeId, equipmentId });
      return { success: true, equipmentId };
    });
  }

  /**
   * The protect stone is asked for last, and only if the caller wants to use one. Success returns
   * the copy itself, which enhance then changes without another search.
   */
  canEnhance(inventoryItemId: string, useProtectStone = false): Answer<Copy> {
    const copy = findCopy(inventoryItemId);
    if (!copy.success) return copy;
    const { quality, maxEnhanceLevel } = copy.piece;
    // A copy above the limit, as after the catalogue has lowered it, is refused as well and keeps
    // its level.
    if (dataOf(copy).enhanceLevel >= maxEnhanceLevel) return refuse("equipment.reasonMaxEnhance");
    const shortage = findShortage(ENHANCE_COSTS[quality], "equipment.reasonStoneShort");
    if (shortage) return shortage;
    return useProtectStone && !inventorySystem.hasItem("protect_stone")
      ? refuse("equipment.reasonNoProtectStone")
      : copy;
  }

  /** A failed attempt costs its price and leaves the piece as it was. A protect stone makes it certain. */
  enhance(inventoryItemId: string, useProtectStone = false): Answer<{ readonly newLevel: number }> {
    const copy = this.canEnhance(inventoryItemId, useProtectStone);
    if (!copy.success) {
      eventBus.emit(CraftingEvents.ENHANCE_FAILED, { inventoryItemId, reason: copy.reason });
      return copy;
    }
    const { quality, realm } = copy.piece;
    const { enhanceLevel } = dataOf(copy);
    return saveSystem.together(() => {
      pay(ENHANCE_COSTS[quality]);
      if (useProtectStone) inventorySystem.removeItem("protect_stone");
      // The rate depends on the piece's own realm and the level aimed at. A piece at level 3 asks
      // for level 4, which is index 3 of its realm's list; past the end of the list the rate is
      // 50.
      const successRate = enhanceRate(realm, enhanceLevel + 1);
      // Rates are in percent and chance takes a share, so 80 becomes 0.8. With a protect stone the
      // condition ends early and nothing is rolled.
      if (!useProtectStone && !chance(successRate / 100)) {
        const refusal = refuse("equipment.reasonEnhanceFail");
        const { reason } = refusal;
        eventBus.emit(CraftingEvents.ENHANCE_FAILED, { inventoryItemId, reason, successRate });
        // Returned, not thrown: the attempt counts as carried out, and what was paid above stays
        // paid.
        return refusal;
      }
      const newLevel = enhanceLevel + 1;
      change(copy, { enhanceLevel: newLevel });
      eventBus.emit(CraftingEvents.ENHANCE_SUCCESS, { inventoryItemId, newLevel });
      return { success: true, newLevel };
    });
  }

  /**
   * Hands the cost on with the copy, so that refine pays exactly what was checked here. The locks
   * are not part of it.
   */
  canRefine(inventoryItemId: string): Answer<Copy & { readonly cost: Price }> {
    const copy = findCopy(inventoryItemId);
    if (!copy.success) return copy;
    const { quality, maxBonusCount } = copy.piece;
    // Gray is refused for its quality, not for a lack of stats: the catalogue gives gray pieces
    // one further stat.
    if (quality === "gray") return refuse("equipment.reasonCannotRefineGray");
    if (maxBonusCount <= 0) return refuse("equipment.reasonNoBonus");
    const cost = REFINE_COSTS[quality];
    return findShortage(cost, "equipment.reasonStoneShort") ?? { ...copy, cost };
  }

  /** Rolls the further stats anew, but for those at the locked places. Each lock has its price. */
  refine(
    inventoryItemId: string,
    lockedIndices: readonly number[] = [],
  ): Answer<{ readonly newBonuses: Bonuses }> {
    const copy = this.canRefine(inventoryItemId);
    if (!copy.success) return copy;
    // Locks are paid in yuanbao on top of the cost from canRefine, so they need their own check
    // before anything is spent.
    const lockCost = REFINE_LOCK_COST * lockedIndices.length;
    if (inventorySystem.yuanbao < lockCost) return refuse("equipment.reasonYuanbaoShort");
    return saveSystem.together(() => {
      pay(copy.cost);
      inventorySystem.spendYuanbao(lockCost);
      const oldBonuses = dataOf(copy).bonusStats;
      // Rolls a full list and then puts the old stats back at the locked places, so a kept stat
      // stays where it was. With three stats and lockedIndices [1], the result is new, old, new. A
      // lock on a place where the copy had no stat yields the rolled one.
      const newBonuses = rollBonusStats(copy.piece.quality, copy.piece.maxBonusCount).map(
        (rolled, i) => (lockedIndices.includes(i) && oldBonuses[i]) || rolled,
      );
      change(copy, { bonusStats: newBonuses });
      eventBus.emit(CraftingEvents.REFINE_SUCCESS, { inventoryItemId, oldBonuses, newBonuses });
      return { success: true, newBonuses };
    });
  }

  decompose(inventoryItemId: string): Answer<{ readonly spiritStones: number; readonly fragments: number }> {
    const copy = findCopy(inventoryItemId);
    if (!copy.success) return copy;
    const { locked, enhanceLevel } = dataOf(copy);
    if (locked) return refuse("equipment.reasonEquipLocked");
    // Its slot would keep the name, and silently wear the next copy that gets it.
    if (Object.values(inventorySystem.getEquipped()).includes(inventoryItemId))
      return refuse("equipment.reasonEquipWorn");
    const rest = DECOMPOSE_YIELDS[copy.piece.quality];
    // Only whole spirit stones are given: a level share of 7.5 adds 7. Fragments do not depend on
    // the level.
    const spiritStones = rest.spiritStones + Math.floor(DECOMPOSE_LEVEL_YIELD * enhanceLevel);
    const { fragments } = rest;
    return saveSystem.together(() => {
      inventorySystem.removeItem(inventoryItemId);
      inventorySystem.addSpiritStones(spiritStones);
      inventorySystem.addFragments(fragments);
      eventBus.emit(CraftingEvents.DECOMPOSE_SUCCESS, { inventoryItemId, spiritStones, fragments });
      return { success: true, spiritStones, fragments };
    });
  }

  /** Sets only tell how far they are: no stat counts them. */
  getSetBonuses(): SetBonusStatus[] {
    const worn = new Map<EquipmentSetId, number>();
    for (const slot of EQUIPMENT_SLOTS) {
      // A slot without a known piece, or with a piece of no set, adds nothing.
      const setId = findEquipment(inventorySystem.getEquippedConfigId(slot) ?? "")?.setId;
      if (setId) worn.set(setId, (worn.get(setId) ?? 0) + 1);
    }
    // The keys of a set's bonuses are piece counts, but object keys arrive as strings, hence the
    // Number. Reached steps stay listed beside higher ones: with 4 pieces worn, steps at 2 and 4
    // would both appear.
    return [...worn].map(([setId, activePieces]) => ({
      setId,
      setName: getDataText("sets", setId, "name"),
      activePieces,
      bonuses: Object.entries(EQUIPMENT_SETS[setId].bonuses)
        .map(([count, bonuses]) => ({ count: Number(count), bonuses }))
        .filter(({ count }) => count <= activePieces),
    }));
  }

  /**
   * This is the registry's own list, not a copy; the readonly type is what keeps callers from
   * changing it.
   */
  getAvailableRecipes(): readonly RecipeItemConfig[] {
    return ALL_RECIPES;
  }

  /**
   * Keeps the order of ALL_RECIPES, not that of unlocking. Unlocked ids that match no recipe drop
   * out.
   */
  getOwnedRecipes(): RecipeItemConfig[] {
    const owned = new Set(inventorySystem.getUnlockedRecipes());
    return ALL_RECIPES.filter(({ id }) => owned.has(id));
  }

  hasRecipe(recipeId: string): boolean {
    return inventorySystem.isRecipeUnlocked(recipeId);
  }

  /** What can still be found in this realm and those before it. Achievements' recipes can't. */
  getUnobtainedRecipesByRealm(realm: RealmId): RecipeItemConfig[] {
    return recipesUpTo(realm).filter(
      ({ id, unlockType }) => unlockType !== "achievement" && !this.hasRecipe(id),
    );
  }

  /**
   * Only picks and unlocks nothing, so until the caller unlocks the result, a later call can pick
   * it again. Undefined means that nothing is left to find up to this realm.
   */
  rollRandomRecipe(realm: RealmId): RecipeItemConfig | undefined {
    const recipes = this.getUnobtainedRecipesByRealm(realm);
    return recipes.length > 0 ? pick(recipes) : undefined;
  }

  /**
   * Covers this realm and those before it, not this one alone.
   */
  getTotalRecipeCount(realm: RealmId): number {
    return recipesUpTo(realm).length;
  }

  getOwnedRecipeCount(realm: RealmId): number {
    return this.getTotalRecipeCount(realm) - this.getUnobtainedRecipesByRealm(realm).length;
  }
}

/** In percent, for the level that a piece would reach. */
const enhanceRate = (realm: RealmId, level: number): number => ENHANCE_SUCCESS_RATES[realm][level - 1] ?? 50;

export const craftingSystem = new CraftingSystem();
