/*
 * Does a player's chores between battles by calling the game's services directly, without touching
 * the screen. An errand tries one thing and answers with its name, or with undefined if there was
 * nothing to do. After each success runErrands starts again at the top of ERRANDS, so the order of
 * that list is the order of priority, and it ends when a whole pass finds nothing. This needs
 * every errand to use up its own occasion; one that succeeded without changing the account would
 * be found again until the limit throws. What was spent is worked out by comparing belongings
 * before and after each errand.
 */
import { getAchievements } from "../../src/account/achievements/achievement-catalogue";
import { claimReward as claimFeat } from "../../src/account/achievements/achievement-rewards";
import { achievementSystem } from "../../src/account/achievements/achievement-system";
import { CHEST_CATALOGUE, CHEST_MILESTONES } from "../../src/account/chests/chest-catalogue";
import { chestSystem } from "../../src/account/chests/chest-system";
import { SHOP_LIMITED_ITEMS, SHOP_PET_ITEMS } from "../../src/account/shop/shop-catalogue";
import { shopSystem } from "../../src/account/shop/shop-system";
import { spiritRoot } from "../../src/account/spirit-root/spirit-root";
import { TALENT_IDS } from "../../src/account/spirit-root/talent-catalogue";
import { gameState } from "../../src/core/state/game-state";
import { ENHANCE_COSTS } from "../../src/items/crafting-catalogue";
import { craftingSystem } from "../../src/items/crafting-system";
import {
  candidatesFor,
  ownedPieces,
  piecesWorthEnhancing,
  recipesWorthMaking,
  wornPiece,
} from "../../src/items/gear-choice";
import { inventorySystem } from "../../src/items/inventory-system";
import { EQUIPMENT_SLOTS, type ItemQuality } from "../../src/items/item-types";
import { MATERIAL_ITEMS, type MaterialId } from "../../src/items/material-catalogue";
import { judge } from "../../src/items/piece-comparison";
import type { RecipeItemConfig } from "../../src/items/recipe-catalogue";
import { drawRecipe, RECIPE_PRICE } from "../../src/items/recipe-draw";
import { PET_FOODS } from "../../src/pets/pet-growth";
import { petHatchSystem } from "../../src/pets/pet-hatch-system";
import { petManager } from "../../src/pets/pet-manager";
import { PET_QUALITY_ORDER } from "../../src/pets/pet-types";
import { getSkillUnlockPrice } from "../../src/skills/catalogue/skill-pools";
import {
  isHallOpen,
  isOwned,
  LIBRARY_REALMS,
  skillsOfHall,
  unlockSkill,
} from "../../src/skills/library/skill-library";
import { CHOICE_FAVOR } from "../../src/story/sealed/outline";
import { finishSegment, claimReward as listen } from "../../src/story/sealed/story-deeds";
import { storyProgressSystem } from "../../src/story/sealed/story-progress-system";
import { compareBelongings, countBelongings } from "./belongings";

/** Does one thing and names it, if there is anything of its kind to do. */
type Errand = () => string | undefined;

/**
 * Rolling comes before claiming, and the chest is named only if the claim of just these rewards is
 * confirmed.
 */
const openChest: Errand = () => {
  const chest = CHEST_CATALOGUE.find(({ id }) => chestSystem.canClaimChest(id));
  const rewards = chest && chestSystem.rollChestRewards(chest.id);
  return rewards && chestSystem.confirmChestClaim(chest.id, rewards) ? `open ${chest.id}` : undefined;
};

const claimMilestone: Errand = () => {
  const milestone = CHEST_MILESTONES.find(({ count }) => chestSystem.canClaimMilestone(count));
  return milestone && chestSystem.claimMilestone(milestone.count) && `milestone ${milestone.count}`;
};

const claimAchievement: Errand = () => {
  const feat = getAchievements().find((candidate) => achievementSystem.isClaimable(candidate));
  return feat && claimFeat(feat) ? `claim ${feat.id}` : undefined;
};

/** Once a day: she has more time than the player. */
const listenToHer: Errand = () => {
  // Any dialogue already used up today ends it: with a maximum of 3, she is heard at 3 left and no
  // more at 2.
  if (storyProgressSystem.getRemainingDialogues() < storyProgressSystem.getMaxDailyDialogues())
    return undefined;
  const told = listen();
  if (!told) return undefined;
  const { segmentId } = told;
  // The second argument is 0 where CHOICE_FAVOR has an entry for the segment, and undefined where
  // it has none.
  if (segmentId !== undefined) finishSegment(segmentId, CHOICE_FAVOR[segmentId] && 0);
  return `listen to ${segmentId ?? "silence"}`;
};

/**
 * Takes the first better piece, not the best. If two are better than the worn one, the lesser may
 * go on first, and a later pass changes it for the other. A slot where equipping fails is passed
 * over.
 */
const wearBetter: Errand = () => {
  for (const slot of EQUIPMENT_SLOTS) {
    const better = candidatesFor(slot).find((owned) => judge(owned, wornPiece(slot)) === "better");
    if (better && inventorySystem.equipItem(better.inventoryId, slot)) return `wear ${better.piece.id}`;
  }
  return undefined;
};

/**
 * Spare is what isn't worn and isn't judged "promising" against the worn piece. A "better" one
 * would count as spare too, so wearBetter has to stand earlier in ERRANDS and put it on first.
 */
const takeApart: Errand = () => {
  const spare = ownedPieces().find((owned) => {
    const worn = wornPiece(owned.piece.slot);
    return worn?.inventoryId !== owned.inventoryId && judge(owned, worn) !== "promising";
  });
  return spare && craftingSystem.decompose(spare.inventoryId).success
    ? `take apart ${spare.piece.id}`
    : undefined;
};

const craftBetter: Errand = () => {
  const recipe = recipesWorthMaking().find(({ id }) => craftingSystem.canCraft(id).success);
  return recipe && craftingSystem.craft(recipe.id).success ? `craft ${recipe.resultEquipmentId}` : undefined;
};

/**
 * Only the first egg is tried; if it can't be laid, the others wait as well.
 */
const layEgg: Errand = () => {
  const [egg] = petHatchSystem.getEggs();
  return egg && petHatchSystem.startHatching(egg.id).success ? `lay ${egg.quality} egg` : undefined;
};

const takeBestPetAlong: Errand = () => {
  // A pet that isn't found ranks as common.
  const rank = (id: string | null) =>
    PET_QUALITY_ORDER.indexOf(petManager.getPetById(id)?.quality ?? "common");
  const active = petManager.getActivePetId();
  // Starts from the active pet and changes only for a strictly higher rank. With ties allowed, two
  // equal pets could take turns without end. If none is active, the first pet is taken whatever
  // its rank.
  const best = petManager
    .getAllPets()
    .reduce<string | null>(
      (first, { id }) => (first === null || rank(id) > rank(first) ? id : first),
      active,
    );
  return best !== active && best && petManager.setActivePet(best) ? "take another pet along" : undefined;
};

const feedPet: Errand = () => {
  const id = petManager.getActivePetId();
  // The search itself does the feeding: foods are offered in their order until one is accepted,
  // and that one is named.
  const food = id && PET_FOODS.find((some) => petManager.feedPet(id, some));
  return food ? `feed ${food}` : undefined;
};

const evolvePet: Errand = () => {
  const id = petManager.getActivePetId();
  return id && petManager.canEvolve(id).can && petManager.evolvePet(id).can ? "evolve the pet" : undefined;
};

const RARE: readonly ItemQuality[] = ["purple", "orange"];

/**
 * True if at least one purple or orange material is short. A recipe that lacks only commoner
 * things doesn't count as waiting, nor does one whose rare materials are all in stock.
 */
const waitsForRareThings = ({ materials }: RecipeItemConfig): boolean =>
  (Object.entries(materials) as [MaterialId, number][]).some(
    ([id, need]) => RARE.includes(MATERIAL_ITEMS[id].quality) && !inventorySystem.hasItem(id, need),
  );

/**
 * An infinite price marks what can't be had now: it sorts to the end and is beyond any purse.
 */
interface Purchase {
  readonly price: number;
  readonly buy: Errand;
}

/** What makes a player stronger for stones. */
function purchases(): Purchase[] {
  const talents = TALENT_IDS.map((talent) => ({
    price: spiritRoot.getUpgradeCost(talent) ?? Number.POSITIVE_INFINITY,
    buy: () => (spiritRoot.upgradeTalent(talent) ? `talent ${talent}` : undefined),
  }));
  const skills = LIBRARY_REALMS.filter(isHallOpen)
    .flatMap(skillsOfHall)
    .filter((id) => !isOwned(id))
    .map((id) => ({
      price: getSkillUnlockPrice(id),
      buy: () => (unlockSkill(id) ? `skill ${id}` : undefined),
    }));
  const pieces = piecesWorthEnhancing().map(({ inventoryId, piece }) => ({
    price: ENHANCE_COSTS[piece.quality].spiritStones,
    // A failed attempt is named too, so it counts as an errand, and whatever it cost enters the
    // sum.
    buy: () => `enhance ${piece.id}${craftingSystem.enhance(inventoryId).success ? "" : " in vain"}`,
  }));
  const { highestRealm } = gameState.progressState;
  // Who has plans already needs no further ones, unless all of them wait for what is rarely found.
  const wantsRecipe =
    recipesWorthMaking().every(waitsForRareThings) &&
    craftingSystem.getUnobtainedRecipesByRealm(highestRealm).length > 0;
  // Having no recipe worth making also leads here, since every() is true for an empty list.
  const recipes = wantsRecipe
    ? [{ price: RECIPE_PRICE, buy: () => `draw ${drawRecipe(highestRealm)?.id}` }]
    : [];
  // A pet item is offered only while no pet is active, and then just the first of them.
  const offers = [
    ...SHOP_LIMITED_ITEMS,
    ...(petManager.getActivePet() ? [] : SHOP_PET_ITEMS.slice(0, 1)),
  ].map((offer) => ({
    price: shopSystem.canPurchaseItem(offer) ? offer.price : Number.POSITIVE_INFINITY,
    buy: () => (shopSystem.purchaseItem(offer) ? `buy ${offer.id}` : undefined),
  }));
  // Equal prices keep the order of this list, as the sort is stable. Two infinite prices give NaN,
  // which sort treats as equal.
  return [...pieces, ...recipes, ...talents, ...skills, ...offers].sort((a, b) => a.price - b.price);
}

/** The cheapest first: so something happens after each battle. */
const buySomething: Errand = () => {
  // The list is made anew each time, because a purchase changes prices and what is still to be
  // had. If the cheapest is too dear, so is everything after it.
  const [cheapest] = purchases();
  return cheapest && cheapest.price <= inventorySystem.spiritStones ? cheapest.buy() : undefined;
};

/** What costs nothing comes first, then what wears well, then the rest. */
const ERRANDS: readonly Errand[] = [
  openChest,
  claimMilestone,
  claimAchievement,
  listenToHer,
  wearBetter,
  takeApart,
  takeBestPetAlong,
  layEgg,
  feedPet,
  evolvePet,
  craftBetter,
  buySomething,
];

/**
 * A bound against errands that keep succeeding without end.
 */
const MOST_ERRANDS = 500;

/** Does all that a sensible person does at home, through the game's services: names it, and what it has cost. */
export function runErrands(): { errands: string[]; spent: Record<string, number> } {
  const errands: string[] = [];
  const spent: Record<string, number> = {};
  // Comes before the loop, in which purchases asks the shop what can be bought.
  shopSystem.turnPeriods();
  while (errands.length < MOST_ERRANDS) {
    const before = countBelongings();
    // Once an errand has answered, ?? keeps those after it from running, so at most one succeeds
    // in each pass and the comparison below belongs to it alone.
    const done = ERRANDS.reduce<string | undefined>((found, errand) => found ?? errand(), undefined);
    if (!done) return { errands, spent };
    errands.push(done);
    for (const [thing, amount] of Object.entries(compareBelongings(before).spent))
      spent[thing] = (spent[thing] ?? 0) + amount;
  }
  // The last five names show which errands keep repeating.
  throw new Error(`There is no end to errands: ${errands.slice(-5).join(", ")}`);
}
