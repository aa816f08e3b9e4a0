/** What the player gets when a drop reaches them. */
import { heal } from "../../combat/health";
import { eventBus } from "../../core/bus/event-bus";
import { GameEvents } from "../../core/bus/game-events";
import { translate } from "../../core/locale";
import { chance } from "../../core/random";
import { gameState } from "../../core/state/game-state";
import { gainItem } from "../../items/gain-item";
import { inventorySystem } from "../../items/inventory-system";
import { nameOfItem } from "../../items/item-names";
import { randomDropRecipe, randomMaterial } from "../../items/loot";
import type { DropConfig } from "./drop-rolls";
import type { DropType } from "./drop-tables";

/**
 * These are fractions as chance() takes them, while the drop tables count in percent. The keys
 * double as the list of rarities that can bring a recipe.
 */
const RECIPE_CHANCE = { epic: 0.1, legendary: 0.3 } as const;

const EFFECTS: Readonly<Record<DropType, (drop: DropConfig) => void>> = {
  spirit_stone: ({ value }) => {
    inventorySystem.addSpiritStones(value);
    gameState.recordLingshiGained(value);
  },
  material: ({ materialId, rarity, value }) => {
    // Rolled materials name their id. A drop without one gets a random material of its rarity, and
    // if none is found the player gains nothing.
    const id = materialId ?? randomMaterial(rarity);
    if (id) gainItem(id, value);
  },
  equipment: ({ rarity, value }) => {
    inventorySystem.addFragments(value);
    gameState.recordFragmentsGained(value);
    // The fragments are already the player's here, so a failed roll costs only the recipe. The
    // rarity must be tested first: "rare" or undefined has no entry in RECIPE_CHANCE.
    if ((rarity !== "epic" && rarity !== "legendary") || !chance(RECIPE_CHANCE[rarity])) return;
    const recipe = randomDropRecipe(rarity);
    if (!recipe) return;
    inventorySystem.addItem(recipe, 1);
    gameState.recordSpecialReward(translate("rewardDesc.recipePrefix") + nameOfItem(recipe));
  },
  skill_book: () => {
    gameState.recordSpecialReward(translate("result.skillBook"));
    eventBus.emit(GameEvents.DROP_SKILL_BOOK);
  },
  health_orb: ({ value }) => heal(value),
  spirit_orb: ({ value }) => {
    const battle = gameState.battleState;
    if (battle) gameState.updatePlayerSpirit(battle.playerSpirit + value);
  },
};

/**
 * Outside a battle the drop has no effect. DropSystem marks a drop as claimed before it calls
 * this, which keeps one drop from paying twice.
 */
export function applyDrop(drop: DropConfig): void {
  if (gameState.battleState) EFFECTS[drop.type](drop);
}
