/** What our own codes bring. The build names them, in this order; a game that players get has none. */
import type { UiKey } from "../../core/locale";
import { EQUIPMENT_ITEMS } from "../../items/equipment-catalogue";
import { inventorySystem } from "../../items/inventory-system";
import { ALL_RECIPES } from "../../items/item-registry";
import { EGG_PET_POOLS } from "../../pets/egg-pet-pools";
import { newPet } from "../../pets/egg-rolls";
import { PET_CATALOGUE } from "../../pets/pet-catalogue";
import { petManager } from "../../pets/pet-manager";

interface DeveloperGrant {
  /**
   * A key for the interface text, not the text itself.
   */
  readonly words: UiKey;
  readonly grant: () => void;
}

/**
 * Adds pets from the egg pools that the player doesn't own yet, recognised by their configId. The
 * id is made from the pet's own id and the time it was obtained, and the skills are emptied
 * whatever newPet gave.
 */
function addMissingPets(): void {
  const owned = new Set(petManager.getAllPets().map(({ configId }) => configId));
  for (const { petId } of EGG_PET_POOLS.flat()) {
    if (owned.has(petId)) continue;
    const { quality = "common", functions } = PET_CATALOGUE[petId];
    const pet = newPet(petId, quality, functions);
    petManager.addPet({ ...pet, id: `debug_${petId}_${pet.obtainedAt}`, skills: [] });
  }
}

function addAllGear(): void {
  inventorySystem.addSpiritStones(9999);
  inventorySystem.addItem("geng_jing", 99);
  for (const { id, unlockType } of ALL_RECIPES) {
    // Recipes that don't drop are unlocked directly. One that drops comes as an item instead, and
    // only if the player holds none.
    if (unlockType !== "drop") inventorySystem.unlockRecipe(id);
    else if (!inventorySystem.hasItem(id)) inventorySystem.addItem(id);
  }
  // Equipment is added without such a check, on every run.
  for (const id of Object.keys(EQUIPMENT_ITEMS)) inventorySystem.addItem(id);
}

/**
 * Each grant is a function, so nothing is given while the list is built.
 */
export const DEVELOPER_GRANTS: readonly DeveloperGrant[] = [
  { words: "redemption.allPets", grant: addMissingPets },
  {
    words: "redemption.allGear",
    grant: addAllGear,
  },
  { words: "redemption.stones", grant: () => inventorySystem.addSpiritStones(9999) },
  { words: "redemption.jade", grant: () => inventorySystem.addYuanbao(9999) },
];
