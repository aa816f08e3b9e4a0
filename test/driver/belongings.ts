/*
 * Turns the present state of the game's managers into plain records, so that two moments of play
 * can be set side by side. The functions keep nothing between calls: a caller takes a count before
 * play and hands it in later, and the second count is taken at the moment of comparing unless one
 * is given. The account's description is a separate snapshot, with lists joined into short texts.
 */
import { TALENT_IDS } from "../../src/account/spirit-root/talent-catalogue";
import { gameManager } from "../../src/core/state/game-manager";
import { lastWishSystem } from "../../src/immortals/last-wish-system";
import { wornPiece } from "../../src/items/gear-choice";
import { CURRENCIES, inventorySystem } from "../../src/items/inventory-system";
import { EQUIPMENT_SLOTS } from "../../src/items/item-types";
import { petHatchSystem } from "../../src/pets/pet-hatch-system";
import { petManager } from "../../src/pets/pet-manager";
import { storyProgressSystem } from "../../src/story/sealed/story-progress-system";

/** What the player has that can be counted: purses, the bag, the nest. */
export function countBelongings(): Record<string, number> {
  const counts: Record<string, number> = {
    eggs: petHatchSystem.getEggCount(),
    petEssence: petManager.getPetEssence(),
  };
  for (const purse of CURRENCIES) counts[purse] = inventorySystem.getCurrency(purse);
  // Entries with the same id add up: 3 and then 2 of one item count as 5.
  for (const { itemId, quantity } of inventorySystem.getAllItems())
    counts[itemId] = (counts[itemId] ?? 0) + quantity;
  return counts;
}

/** What there is more of than before, and less of. */
export function compareBelongings(before: Record<string, number>, after = countBelongings()) {
  const gained: Record<string, number> = {};
  const spent: Record<string, number> = {};
  // Keys of both counts are needed, as a used-up item may be missing after and a new one before. A
  // missing key counts as 0, so 5 before and none after gives 5 spent.
  for (const key of new Set([...Object.keys(before), ...Object.keys(after)])) {
    const change = (after[key] ?? 0) - (before[key] ?? 0);
    if (change > 0) gained[key] = change;
    else if (change < 0) spent[key] = -change;
  }
  return { gained, spent };
}

/** How strong an account is, in words that can be compared. */
export function describeAccount() {
  const { reincarnationTalents, unlockedSkills, clearedRealms } = gameManager.playerData;
  const pet = petManager.getActivePet();
  // Empty slots drop out, and a piece without a copy reads as +0.
  const worn = EQUIPMENT_SLOTS.flatMap((slot) => {
    const owned = wornPiece(slot);
    return owned ? [`${owned.piece.id}+${owned.copy?.enhanceLevel ?? 0}`] : [];
  });
  return {
    level: gameManager.playerData.level,
    stones: inventorySystem.spiritStones,
    worn: worn.join(" "),
    talents: TALENT_IDS.map((talent) => reincarnationTalents[talent]).join("/"),
    skills: unlockedSkills.length,
    recipes: inventorySystem.getUnlockedRecipes().length,
    pet: pet && `${pet.configId}+${pet.level} ${pet.quality}`,
    /** What the immortals have told of their last wishes. */
    chapters: lastWishSystem.getAllProgress().reduce((sum, { unlocked }) => sum + unlocked, 0),
    favour: storyProgressSystem.getFavorability(),
    cleared: clearedRealms.join(" "),
  };
}
