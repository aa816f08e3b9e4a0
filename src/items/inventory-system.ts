import type { EquipmentBonusTotals } from "../combat/stats";
import { type EventBus, eventBus } from "../core/bus/event-bus";
import { GameEvents } from "../core/bus/game-events";
import { nextRealm, type RealmId } from "../core/config";
import { getDataText } from "../core/locale";
import { GameLogger } from "../core/logger";
import { newId } from "../core/new-id";
import { hashText } from "../core/storage/hash-text";
import { keepRecord } from "../core/storage/kept-records";
import { storage, tryWrite } from "../core/storage/storage";
import { sumBonuses } from "./equipment-bonuses";
import {
  type EquipmentInstanceData,
  emptySlots,
  type InventoryEntry,
  parseInventory,
  type WornPieces,
} from "./inventory-record";
import { ALL_RECIPES, findEquipment, findItem, findRecipe } from "./item-registry";
import { EQUIPMENT_SLOTS, type EquipmentSlot, type ItemConfig, type ItemType } from "./item-types";
import type { RecipeItemConfig } from "./recipe-catalogue";

const log = GameLogger.create("InventorySystem");
const STORAGE_KEY = "zovavid_inventory";
/** How many entries the bag holds before it refuses single pieces. Stacks always fit. */
const MAX_SLOTS = 100;

export type { EquipmentInstanceData, InventoryEntry } from "./inventory-record";

export const CURRENCIES = ["spiritStones", "yuanbao", "fragments"] as const;
export type Currency = (typeof CURRENCIES)[number];

export const InventoryEvents = {
  ITEM_ADDED: "inventory:itemAdded",
  ITEM_REMOVED: "inventory:itemRemoved",
  ITEM_EQUIPPED: "inventory:itemEquipped",
  ITEM_UNEQUIPPED: "inventory:itemUnequipped",
  CURRENCY_CHANGED: "inventory:currencyChanged",
  INVENTORY_FULL: "inventory:full",
  RECIPE_UNLOCKED: "inventory:recipeUnlocked",
} as const;

declare module "../core/bus/event-payloads" {
  interface EventPayloads {
    "inventory:itemAdded": [added: { itemId: string; quantity: number; config: ItemConfig }];
    "inventory:itemRemoved": [removed: { itemId: string; quantity: number }];
    "inventory:itemEquipped": [piece: { slot: EquipmentSlot; itemId: string }];
    "inventory:itemUnequipped": [piece: { slot: EquipmentSlot; itemId: string }];
    "inventory:currencyChanged": [change: { type: Currency; amount: number; total: number }];
    "inventory:full": [];
    "inventory:recipeUnlocked": [
      recipe: { recipeId: string; recipeName: string; realm?: RealmId | undefined },
    ];
    "recipe:boonAcquired": [boon: { recipeId: string; equipmentId: string }];
    "achievement:recipeUnlock": [recipe: { recipeId: string }];
  }
}

/** The next write goes over what couldn't be read. Named by its content, so that each text is kept once. */
const setAside = (text: string): unknown => tryWrite(`${STORAGE_KEY}_unreadable_${hashText(text)}`, text);

/**
 * What the player owns between battles: the bag, three currencies, the worn pieces, the known recipes. An entry is
 * named by its inventory id: the item's own id for a stack and for the first copy, a generated one for later copies.
 */
export class InventorySystem {
  private bag = new Map<string, InventoryEntry>();
  private worn: WornPieces = emptySlots();
  private readonly balances: Record<Currency, number> = { spiritStones: 0, yuanbao: 0, fragments: 0 };
  private known = new Set<string>();
  /** Recipes whose first find has been celebrated. */
  private celebrated = new Set<string>();

  constructor(private readonly bus: EventBus) {
    this.loadFromStorage();
  }

  get spiritStones(): number {
    return this.balances.spiritStones;
  }
  get yuanbao(): number {
    return this.balances.yuanbao;
  }
  get fragments(): number {
    return this.balances.fragments;
  }

  getCurrency(type: Currency): number {
    return this.balances[type] ?? 0;
  }

  addCurrency(type: Currency, amount: number): void {
    if (amount > 0) this.changeBalance(type, amount);
  }

  /** Pays only what the balance covers. */
  removeCurrency(type: Currency, amount: number): boolean {
    if (!(amount > 0) || this.getCurrency(type) < amount) return false;
    this.changeBalance(type, -amount);
    return true;
  }

  private changeBalance(type: Currency, amount: number): void {
    this.balances[type] += amount;
    this.bus.emit(InventoryEvents.CURRENCY_CHANGED, { type, amount, total: this.balances[type] });
    this.saveToStorage();
  }

  addSpiritStones(amount: number): void {
    this.addCurrency("spiritStones", amount);
  }
  addYuanbao(amount: number): void {
    this.addCurrency("yuanbao", amount);
  }
  addFragments(amount: number): void {
    this.addCurrency("fragments", amount);
  }
  spendSpiritStones(amount: number): boolean {
    return this.removeCurrency("spiritStones", amount);
  }
  spendYuanbao(amount: number): boolean {
    return this.removeCurrency("yuanbao", amount);
  }
  spendFragments(amount: number): boolean {
    return this.removeCurrency("fragments", amount);
  }

  addItem(itemId: string, quantity = 1, equipmentData?: EquipmentInstanceData): boolean {
    if (!(quantity > 0)) return false;
    const config = findItem(itemId);
    if (!config) {
      log.warn(`未知的物品 ID: ${itemId}`);
      return false;
    }
    if (!config.stackable && !this.hasRoomWithout()) {
      this.bus.emit(InventoryEvents.INVENTORY_FULL);
      return false;
    }
    const stack = this.bag.get(itemId);
    if (stack && config.stackable) {
      // A first gift may be larger than a stack that is topped up: nothing is taken away again.
      const most = Math.max(stack.quantity, config.maxStack);
      stack.quantity = Math.min(stack.quantity + quantity, most);
    } else
      this.bag.set(stack ? newId(itemId) : itemId, {
        itemId,
        quantity: config.stackable ? quantity : 1,
        ...(equipmentData && { equipmentData }),
      });
    this.bus.emit(InventoryEvents.ITEM_ADDED, { itemId, quantity, config });
    const recipe = findRecipe(itemId);
    if (recipe) this.tellOfRecipe(recipe);
    this.saveToStorage();
    return true;
  }

  /**
   * Whether one more piece fits, once these are used up. Items of another version are kept, but nobody can see or sell
   * them: they take no room.
   */
  hasRoomWithout(spent: Readonly<Partial<Record<string, number>>> = {}): boolean {
    return this.countWithout(spent) < MAX_SLOTS;
  }

  private countWithout(spent: Readonly<Partial<Record<string, number>>> = {}): number {
    return [...this.bag].filter(
      ([id, { itemId, quantity }]) => findItem(itemId) && quantity > (spent[id] ?? 0),
    ).length;
  }

  /** Whether all of these fit together, so that nothing is lost to a full stack or a full bag. */
  hasRoomFor(things: readonly { readonly itemId: string; readonly amount: number }[]): boolean {
    const stacks = new Map<string, number>();
    let pieces = 0;
    for (const { itemId, amount } of things)
      if (findItem(itemId)?.stackable) stacks.set(itemId, (stacks.get(itemId) ?? 0) + amount);
      else if (findItem(itemId)) pieces += amount;
    for (const [id, amount] of stacks) {
      const most = findItem(id)?.maxStack ?? 0;
      // More than a stack ever holds comes as one full stack.
      if (this.getItemCount(id) + Math.min(amount, most) > most) return false;
    }
    const newStacks = [...stacks.keys()].filter((id) => !this.bag.has(id)).length;
    return pieces === 0 || this.countWithout() + newStacks + pieces <= MAX_SLOTS;
  }

  private tellOfRecipe(recipe: RecipeItemConfig): void {
    if (!this.celebrated.has(recipe.id)) {
      this.celebrated.add(recipe.id);
      this.bus.emit(GameEvents.RECIPE_BOON_ACQUIRED, {
        recipeId: recipe.id,
        equipmentId: recipe.resultEquipmentId,
      });
    }
    this.bus.emit(GameEvents.RECIPE_UNLOCK, { recipeId: recipe.id });
  }

  removeItem(inventoryId: string, quantity = 1): boolean {
    const entry = this.bag.get(inventoryId);
    if (!entry || !(quantity > 0) || entry.quantity < quantity) return false;
    entry.quantity -= quantity;
    if (entry.quantity <= 0) this.bag.delete(inventoryId);
    this.bus.emit(InventoryEvents.ITEM_REMOVED, { itemId: inventoryId, quantity });
    this.saveToStorage();
    return true;
  }

  getItemCount(inventoryId: string): number {
    return this.bag.get(inventoryId)?.quantity ?? 0;
  }

  getEntry(inventoryId: string): InventoryEntry | undefined {
    return this.bag.get(inventoryId);
  }

  hasItem(inventoryId: string, quantity = 1): boolean {
    return this.getItemCount(inventoryId) >= quantity;
  }

  /** The entries themselves: whoever changes one calls `saveToStorage` after it. */
  getAllItems(): InventoryEntry[] {
    return [...this.bag.values()];
  }

  getAllItemsWithIds(): { inventoryId: string; item: InventoryEntry }[] {
    return [...this.bag].map(([inventoryId, item]) => ({ inventoryId, item }));
  }

  getItemsByType(type: ItemType): InventoryEntry[] {
    return this.getAllItems().filter(({ itemId }) => findItem(itemId)?.type === type);
  }

  getItemConfig(itemId: string): ItemConfig | undefined {
    return findItem(itemId);
  }

  getEquipped(): WornPieces {
    return { ...this.worn };
  }

  getEquippedItem(slot: EquipmentSlot): string | null {
    return this.worn[slot];
  }

  /** The kind of piece that is worn; none when the piece has left the bag. */
  getEquippedConfigId(slot: EquipmentSlot): string | null {
    const id = this.worn[slot];
    return (id && this.bag.get(id)?.itemId) ?? null;
  }

  equipItem(inventoryId: string, slot: EquipmentSlot): boolean {
    const entry = this.bag.get(inventoryId);
    if (!entry || findEquipment(entry.itemId)?.slot !== slot) return false;
    this.takeOff(slot);
    this.worn[slot] = inventoryId;
    this.bus.emit(InventoryEvents.ITEM_EQUIPPED, { slot, itemId: inventoryId });
    this.saveToStorage();
    return true;
  }

  unequipItem(slot: EquipmentSlot): boolean {
    if (!this.takeOff(slot)) return false;
    this.saveToStorage();
    return true;
  }

  private takeOff(slot: EquipmentSlot): boolean {
    const itemId = this.worn[slot];
    if (!itemId) return false;
    this.worn[slot] = null;
    this.bus.emit(InventoryEvents.ITEM_UNEQUIPPED, { slot, itemId });
    return true;
  }

  calculateEquipmentBonuses(): EquipmentBonusTotals {
    return sumBonuses(
      EQUIPMENT_SLOTS.flatMap((slot) => {
        const entry = this.bag.get(this.worn[slot] ?? "");
        const piece = entry && findEquipment(entry.itemId);
        return piece ? [{ piece, copy: entry.equipmentData }] : [];
      }),
    );
  }

  /** A recipe that only drops teach is known while it lies in the bag; any other once it was unlocked. */
  isRecipeUnlocked(recipeId: string): boolean {
    return findRecipe(recipeId)?.unlockType === "drop" ? this.bag.has(recipeId) : this.known.has(recipeId);
  }

  getUnlockedRecipes(): string[] {
    const found = this.getAllItems().flatMap(({ itemId }) =>
      findRecipe(itemId)?.unlockType === "drop" ? [itemId] : [],
    );
    return [...new Set([...this.known, ...found])];
  }

  /** What can still be found, in one realm or in all. */
  getUnobtainedRecipes(realm?: RealmId): string[] {
    return ALL_RECIPES.filter(
      ({ id, unlockType, dropRealm }) =>
        unlockType !== "achievement" && (!realm || dropRealm === realm) && !this.isRecipeUnlocked(id),
    ).map(({ id }) => id);
  }

  unlockRealmRecipes(realm: RealmId): void {
    const recipes = ALL_RECIPES.filter(
      ({ id, unlockType, unlockRealm }) =>
        unlockType === "realm" && unlockRealm === realm && !this.known.has(id),
    );
    for (const recipe of recipes) this.learn(recipe);
    if (recipes.length > 0) this.saveToStorage();
  }

  /** False for a recipe that doesn't exist, or is known already. */
  unlockRecipe(recipeId: string): boolean {
    const recipe = findRecipe(recipeId);
    if (!recipe) {
      log.warn(`unlockRecipe: 配方 ${recipeId} 不存在或非配方類型`);
      return false;
    }
    if (this.known.has(recipeId)) return false;
    this.learn(recipe);
    this.saveToStorage();
    return true;
  }

  /** A scroll that can be used at once: not every recipe is known just because it lies in the bag. */
  giveRecipe(recipeId: string): void {
    this.addItem(recipeId);
    if (!this.isRecipeUnlocked(recipeId)) this.unlockRecipe(recipeId);
  }

  private learn({ id, unlockRealm }: RecipeItemConfig): void {
    this.known.add(id);
    this.bus.emit(InventoryEvents.RECIPE_UNLOCKED, {
      recipeId: id,
      recipeName: getDataText("recipes", id, "name"),
      realm: unlockRealm,
    });
    this.bus.emit(GameEvents.RECIPE_UNLOCK, { recipeId: id });
  }

  /** The first realm's recipes are known from the start, another's when the realm before it is cleared. */
  ensureBaseRecipesUnlocked(clearedRealms: readonly RealmId[] = []): void {
    this.unlockRealmRecipes("fanren");
    for (const cleared of clearedRealms) {
      const next = nextRealm(cleared);
      if (next) this.unlockRealmRecipes(next);
    }
  }

  /** A refused write is logged, and play goes on with what is in memory. */
  saveToStorage(): void {
    const record = {
      inventory: [...this.bag],
      equipped: this.worn,
      ...this.balances,
      unlockedRecipes: [...this.known],
      experiencedBoonRecipes: [...this.celebrated],
    };
    tryWrite(STORAGE_KEY, JSON.stringify(record));
  }

  /** Fields that the record lacks keep their present value. */
  loadFromStorage(): void {
    const text = storage.getItem(STORAGE_KEY);
    if (!text) return;
    try {
      const stored = parseInventory(text);
      if (stored.inventory) this.bag = new Map(stored.inventory);
      if (stored.equipped) this.worn = stored.equipped;
      for (const type of CURRENCIES) this.balances[type] = stored[type] ?? this.balances[type];
      if (stored.unlockedRecipes) this.known = new Set(stored.unlockedRecipes);
      // An old record doesn't say which finds were celebrated: all that it holds were.
      this.celebrated = new Set(
        stored.experiencedBoonRecipes ?? [...this.bag.keys()].filter((id) => findRecipe(id)),
      );
      if (stored.lost.length > 0) setAside(JSON.stringify(stored.lost));
      this.mergeEnhanceStones();
    } catch (error) {
      log.warn("載入背包資料失敗", error);
      setAside(text);
    }
  }

  /** Pieces are enhanced with `geng_jing`. The older stones for it, which battles still drop, become that at home. */
  mergeEnhanceStones(): void {
    const stones = this.getItemCount("enhance_stone");
    if (stones <= 0) return;
    this.bag.set("geng_jing", { itemId: "geng_jing", quantity: this.getItemCount("geng_jing") + stones });
    this.bag.delete("enhance_stone");
    this.saveToStorage();
  }

  /** Takes over what the storage holds. What isn't there is a new player's. */
  reload(): void {
    this.empty();
    this.celebrated.clear();
    this.loadFromStorage();
    this.ensureBaseRecipesUnlocked();
  }

  reset(): void {
    this.empty();
    storage.removeItem(STORAGE_KEY);
  }

  private empty(): void {
    this.bag.clear();
    this.worn = emptySlots();
    for (const type of CURRENCIES) this.balances[type] = 0;
    this.known.clear();
  }
}

export const inventorySystem = new InventorySystem(eventBus);
keepRecord({
  service: "InventorySystem",
  key: STORAGE_KEY,
  read: () => inventorySystem.reload(),
  forget() {
    inventorySystem.reset();
    inventorySystem.ensureBaseRecipesUnlocked();
  },
});
