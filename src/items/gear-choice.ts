/** The choices of a visit: what to wear, what to make, and what to enhance. */
import type { WornStat } from "../combat/stats";
import { REALM_IDS } from "../core/config";
import { getDataText } from "../core/locale";
import { ENHANCE_COSTS, type Price } from "./crafting-catalogue";
import { craftCost, craftingSystem, enhanceRate } from "./crafting-system";
import { EQUIPMENT_ITEMS, type EquipmentItem } from "./equipment-catalogue";
import { inventorySystem } from "./inventory-system";
import { findEquipment } from "./item-registry";
import { type EquipmentSlot, ItemQuality } from "./item-types";
import type { MaterialId } from "./material-catalogue";
import { realmsWith } from "./material-drops";
import {
  atLevel,
  type Comparison,
  comparePieces,
  type Judgement,
  judge,
  totalWorth,
  type WearablePiece,
} from "./piece-comparison";
import type { RecipeItem } from "./recipe-catalogue";

/** A copy in the bag, worn or not. */
export interface OwnedPiece extends WearablePiece {
  readonly inventoryId: string;
}

const QUALITIES = Object.values(ItemQuality);
const SLOT_ORDER: readonly EquipmentSlot[] = ["weapon", "armor", "hat", "shoes", "accessory1", "accessory2"];

/** By the first key that tells two apart; the lower one stands first. */
const byKeys =
  <Entry>(...keys: readonly ((entry: Entry) => number)[]) =>
  (a: Entry, b: Entry): number =>
    keys.reduce((order, keyOf) => order || keyOf(a) - keyOf(b), 0);

const slotRank = (slot: EquipmentSlot) => SLOT_ORDER.indexOf(slot);
const finestFirst = (quality: ItemQuality) => -QUALITIES.indexOf(quality);

function findOwned(inventoryId: string): OwnedPiece | undefined {
  const entry = inventorySystem.getEntry(inventoryId);
  const piece = entry && findEquipment(entry.itemId);
  return piece && { inventoryId, piece, copy: entry.equipmentData };
}

export const wornPiece = (slot: EquipmentSlot): OwnedPiece | undefined =>
  findOwned(inventorySystem.getEquippedItem(slot) ?? "");

/** Every copy of every piece: by slot, the finest first, then by name and level. */
export function ownedPieces(): OwnedPiece[] {
  const name = ({ piece }: OwnedPiece) => getDataText("equipment", piece.id, "name");
  const order = byKeys<OwnedPiece>(
    ({ piece }) => slotRank(piece.slot),
    ({ piece }) => finestFirst(piece.quality),
  );
  return inventorySystem
    .getAllItemsWithIds()
    .flatMap(({ inventoryId }) => findOwned(inventoryId) ?? [])
    .sort(
      (a, b) =>
        order(a, b) ||
        name(a).localeCompare(name(b)) ||
        (b.copy?.enhanceLevel ?? 0) - (a.copy?.enhanceLevel ?? 0),
    );
}

/** Better than what is worn, or on its way there. */
const isFuture = ({ verdict }: Judgement) => verdict === "better" || verdict === "promising";

export interface Candidate extends OwnedPiece {
  readonly comparison: Comparison;
}

/** What could be worn instead. Another copy of the worn piece is only worth a look when it is, or can be, better. */
export function candidatesFor(
  slot: EquipmentSlot,
  pieces: readonly OwnedPiece[] = ownedPieces(),
): Candidate[] {
  const worn = wornPiece(slot);
  return pieces
    .filter(({ piece, inventoryId }) => piece.slot === slot && inventoryId !== worn?.inventoryId)
    .map((owned) => ({ ...owned, comparison: comparePieces(owned, worn) }))
    .filter(({ piece, comparison }) => piece !== worn?.piece || isFuture(comparison));
}

/** How many things are short: 0 can be made now. */
function shortages(recipe: RecipeItem): number {
  const { items, spiritStones } = craftCost(recipe);
  const short = Object.entries(items).filter(([id, need]) => inventorySystem.getItemCount(id) < need);
  return short.length + (inventorySystem.spiritStones < spiritStones ? 1 : 0);
}

/** Whether a recipe's piece, without any luck, beats what is worn. */
export const judgeResult = ({ resultEquipmentId }: RecipeItem): Judgement => {
  const piece = EQUIPMENT_ITEMS[resultEquipmentId];
  return judge({ piece }, wornPiece(piece.slot));
};

const FREE: Price = { items: {}, spiritStones: 0 };

/** What it takes to raise a piece to a level. Steps that can fail are reckoned with more than one try. */
function priceOfLevel({ piece, copy }: WearablePiece, level: number): Price {
  let tries = 0;
  for (let next = (copy?.enhanceLevel ?? 0) + 1; next <= level; next++)
    tries += Math.ceil(100 / enhanceRate(piece.realm, next));
  const { items, spiritStones } = ENHANCE_COSTS[piece.quality];
  return { items: { geng_jing: (items.geng_jing ?? 0) * tries }, spiritStones: spiritStones * tries };
}

interface Advice {
  /** To be reached before it beats what is worn; without one it does so as it is. */
  readonly level?: number;
  /** In spirit stones, with what the levels take. */
  readonly price: number;
}

/**
 * Whether to tell the player to get a piece for this price: only if it then beats what is worn, as it is or by levels
 * that can be paid at once as well. Whatever recommends a piece asks here.
 */
function adviceFor(next: WearablePiece, cost: Price = FREE): Advice | undefined {
  const { verdict, betterFrom } = judge(next, wornPiece(next.piece.slot));
  if (verdict === "better") return { price: cost.spiritStones };
  if (betterFrom === undefined) return undefined;
  const levels = priceOfLevel(next, betterFrom);
  const price = cost.spiritStones + levels.spiritStones;
  const metal = (cost.items.geng_jing ?? 0) + (levels.items.geng_jing ?? 0);
  return inventorySystem.spiritStones >= price && inventorySystem.getItemCount("geng_jing") >= metal
    ? { level: betterFrom, price }
    : undefined;
}

const betterPieces = (): OwnedPiece[] =>
  ownedPieces().filter((owned) => judge(owned, wornPiece(owned.piece.slot)).verdict === "better");

export const isBetterPieceOwned = (): boolean => betterPieces().length > 0;

const canBeFound = ({ materials }: RecipeItem): boolean =>
  (Object.entries(materials) as [MaterialId, number][]).every(
    ([id, need]) => realmsWith(id).length > 0 || inventorySystem.hasItem(id, need),
  );

export const isResultOwned = ({ resultEquipmentId }: RecipeItem): boolean =>
  inventorySystem.getAllItems().some(({ itemId }) => itemId === resultEquipmentId);

/** Only for what isn't there yet. */
export const adviceToMake = (recipe: RecipeItem): Advice | undefined =>
  isResultOwned(recipe)
    ? undefined
    : adviceFor({ piece: EQUIPMENT_ITEMS[recipe.resultEquipmentId] }, craftCost(recipe));

export const recipesWorthMaking = (): RecipeItem[] =>
  craftingSystem.getOwnedRecipes().filter((recipe) => canBeFound(recipe) && adviceToMake(recipe));

/**
 * What helps stands first: what can be made now, then what one thing is missing for; among equals the finest. What helps
 * only much later and the rest follow in the same order.
 */
export function recipesToMake(): RecipeItem[] {
  const result = (recipe: RecipeItem) => EQUIPMENT_ITEMS[recipe.resultEquipmentId];
  const readiness = new Map(
    craftingSystem.getOwnedRecipes().map((recipe) => [recipe, Math.min(2, shortages(recipe))]),
  );
  const worthMaking = new Set(recipesWorthMaking());
  const isForLater = (recipe: RecipeItem) => !isResultOwned(recipe) && isFuture(judgeResult(recipe));
  return [...readiness.keys()].sort(
    byKeys(
      (recipe) => (worthMaking.has(recipe) ? 0 : isForLater(recipe) ? 1 : 2),
      (recipe) => readiness.get(recipe) ?? 2,
      (recipe) => finestFirst(result(recipe).quality),
      (recipe) => REALM_IDS.indexOf(recipe.unlockRealm ?? result(recipe).realm),
      (recipe) => slotRank(result(recipe).slot),
    ),
  );
}

const recipesReady = (): RecipeItem[] => recipesWorthMaking().filter((recipe) => shortages(recipe) === 0);

export const isPieceWorthMaking = (): boolean => recipesReady().length > 0;

interface PieceInReach {
  readonly recipe: RecipeItem;
  /** How many of each are still to be found. */
  readonly missing: readonly (readonly [id: MaterialId, count: number])[];
}

/** What would help, is paid for, and lacks the fewest materials. */
export function nearestPiece(): PieceInReach | undefined {
  const total = ({ missing }: PieceInReach) => missing.reduce((sum, [, count]) => sum + count, 0);
  return recipesWorthMaking()
    .filter(({ spiritStoneCost }) => inventorySystem.spiritStones >= spiritStoneCost)
    .map((recipe) => {
      const needs = Object.entries(recipe.materials) as [MaterialId, number][];
      const missing = needs.map(([id, need]) => [id, need - inventorySystem.getItemCount(id)] as const);
      return { recipe, missing: missing.filter(([, count]) => count > 0) };
    })
    .filter(({ missing }) => missing.length > 0)
    .sort(byKeys(total, ({ recipe }) => finestFirst(EQUIPMENT_ITEMS[recipe.resultEquipmentId].quality)))[0];
}

const isWorn = ({ inventoryId, piece }: OwnedPiece): boolean =>
  wornPiece(piece.slot)?.inventoryId === inventoryId;

const enhanceRank = (owned: OwnedPiece): number => {
  if (isWorn(owned)) return 0;
  return isFuture(judge(owned, wornPiece(owned.piece.slot))) ? 1 : 2;
};

const isFullyEnhanced = ({ piece, copy }: OwnedPiece): boolean =>
  (copy?.enhanceLevel ?? 0) >= piece.maxEnhanceLevel;

/** What is worn stands first, then what could take its place. What has its last level comes after all that can rise. */
export function piecesToEnhance(): OwnedPiece[] {
  const ranks = new Map(
    ownedPieces().map((owned) => [owned, enhanceRank(owned) + (isFullyEnhanced(owned) ? 3 : 0)]),
  );
  return [...ranks.keys()].sort(byKeys((owned) => ranks.get(owned) ?? 0));
}

/** What is worth its metal, and can have it now. */
export const piecesWorthEnhancing = (): OwnedPiece[] =>
  ownedPieces().filter(
    (owned) =>
      craftingSystem.canEnhance(owned.inventoryId).success &&
      (isWorn(owned) || adviceFor(owned) !== undefined),
  );

export interface GearStep {
  readonly deed: "wear" | "make" | "enhance";
  readonly piece: EquipmentItem;
  /** What the piece must be raised to before it helps. */
  readonly level?: number | undefined;
  /** How much stronger it makes the player then. */
  readonly gain: number;
  /** In spirit stones. */
  readonly price: number;
}

const gainOf = (next: WearablePiece): number => {
  const worn = wornPiece(next.piece.slot);
  return totalWorth(next) - (worn ? totalWorth(worn) : 0);
};

/** To get a piece, and to raise it as far as it must be. */
function stepTo(deed: GearStep["deed"], next: WearablePiece, advice: Advice): GearStep {
  const { level, price } = advice;
  return { deed, piece: next.piece, level, price, gain: gainOf(level ? atLevel(next, level) : next) };
}

/** The next level of what is worn helps as often as it succeeds. */
function enhanceStep(owned: OwnedPiece): GearStep {
  const advice = isWorn(owned) ? undefined : adviceFor(owned);
  if (advice) return stepTo("enhance", owned, advice);
  const { piece, copy } = owned;
  const level = (copy?.enhanceLevel ?? 0) + 1;
  const gain = (gainOf(atLevel(owned, level)) * enhanceRate(piece.realm, level)) / 100;
  return { deed: "enhance", piece, gain, price: ENHANCE_COSTS[piece.quality].spiritStones };
}

/**
 * What helps most and can be done now, also only among pieces that raise one of some stats. To put on what lies in the
 * bag costs nothing, so that comes first.
 */
export function nextGearStep(stats?: readonly WornStat[]): GearStep | undefined {
  const isWanted = ({ piece }: { readonly piece: EquipmentItem }) =>
    !stats || piece.baseStats.some(({ stat }) => stats.includes(stat));
  const wear = betterPieces()
    .filter(isWanted)
    .map((owned) => stepTo("wear", owned, { price: 0 }));
  const make = recipesReady().flatMap((recipe) => {
    const advice = adviceToMake(recipe);
    return advice ? [stepTo("make", { piece: EQUIPMENT_ITEMS[recipe.resultEquipmentId] }, advice)] : [];
  });
  const steps =
    wear.length > 0 ? wear : [...make, ...piecesWorthEnhancing().map(enhanceStep)].filter(isWanted);
  return steps.sort(byKeys(({ gain }) => -gain))[0];
}
