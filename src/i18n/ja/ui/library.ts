/*
 * Holds the Japanese labels of the script library and the skill library, the latter with rarity
 * names, sealing and the recipe draw.
 */
import type { Translation } from "../../translation";
import type { libraryTexts as base } from "../../zh_TW/ui/library";

/**
 * The names in braces are slots and must keep their exact spelling, though their order may follow
 * Japanese grammar. With count 2 and limit 5, sealCount should read 封印：2/5. A misspelt slot still
 * compiles, since any string satisfies the check.
 */
export const libraryTexts = {
  scriptLibrary: {
    panelTitle: "蔵経閣",
  },
  skillLibrary: {
    rarityGray: "普通",
    rarityBlue: "希少",
    rarityPurple: "伝説",
    rarityOrange: "専用",
    unseal: "解除",
    seal: "封印",
    sealCount: "封印：{count}/{limit}",
    lingshiDisplay: "{amount} 霊石",
    realmLocked: "まだこの境地に達していません",
    allRecipesCollected: "この境界のレシピは揃いました",
    recipeObtained: "{name}を入手しました",
    recipeProgress: "レシピ {owned}/{total}",
    recipeShopTitle: "レシピくじ",
  },
} as const satisfies Translation<typeof base>;
