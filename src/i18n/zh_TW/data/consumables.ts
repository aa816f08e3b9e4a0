export const consumables = {
  enhance_stone: { name: "強化石" },
  refine_stone: { name: "洗練石" },
  protect_stone: { name: "天工石" },
  pet_food_small: { name: "小食糧" },
  pet_food_large: { name: "大食糧" },
  pet_essence: { name: "靈寵精華" },
} as const;
