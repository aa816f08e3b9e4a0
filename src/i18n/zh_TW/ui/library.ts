/**
 * Labels for the skill library, with slots to fill before display: count 2 and limit 5 turn
 * sealCount into "封印：2/5".
 */
export const libraryTexts = {
  scriptLibrary: {
    panelTitle: "藏經閣",
  },
  skillLibrary: {
    rarityGray: "普通",
    rarityBlue: "稀有",
    rarityPurple: "傳說",
    rarityOrange: "專屬",
    unseal: "解封",
    seal: "封印",
    sealCount: "封印：{count}/{limit}",
    lingshiDisplay: "{amount} 靈石",
    realmLocked: "尚未到達此境界",
    allRecipesCollected: "此境界的配方已集齊",
    recipeObtained: "獲得配方：{name}",
    recipeProgress: "配方 {owned}/{total}",
    recipeShopTitle: "隨機配方",
  },
} as const;
