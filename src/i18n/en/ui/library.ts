/*
 * Supplies the English labels for the scripture hall and the skill library, including rarity
 * names, seal buttons and recipe messages. Several are templates whose braces the caller's
 * formatter must fill.
 */
import type { Translation } from "../../translation";
import type { libraryTexts as base } from "../../zh_TW/ui/library";

/**
 * Placeholder names are part of the contract with the caller: rename {owned} and the number no
 * longer lands. With owned 3 and total 12, recipeProgress reads "Recipes 3/12". lingshiDisplay
 * uses amount twice, once as the number and once to choose between Stone and Stones, so 1 reads "1
 * Stone" and 5 reads "5 Stones".
 */
export const libraryTexts = {
  scriptLibrary: {
    panelTitle: "Scripture Hall",
  },
  skillLibrary: {
    rarityGray: "Common",
    rarityBlue: "Rare",
    rarityPurple: "Legendary",
    rarityOrange: "Exclusive",
    unseal: "Unseal",
    seal: "Seal",
    sealCount: "Sealed: {count}/{limit}",
    lingshiDisplay: "{amount} {amount|Stone|Stones}",
    realmLocked: "You haven't reached this realm",
    allRecipesCollected: "Every recipe of this realm is yours",
    recipeObtained: "Recipe obtained: {name}",
    recipeProgress: "Recipes {owned}/{total}",
    recipeShopTitle: "Random Recipe",
  },
} as const satisfies Translation<typeof base>;
