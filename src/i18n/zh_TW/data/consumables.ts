/**
 * Names stones and pet items; pet_essence alone has no description, so code reading that field
 * must allow for its absence.
 */
export const consumables = {
  enhance_stone: { name: "強化石", description: "渡口的踏腳石，被踩了一百年，什麼都扛得住。" },
  refine_stone: { name: "洗練石", description: "它能洗掉一件東西的過去，自己卻記得一清二楚。" },
  protect_stone: { name: "天工石", description: "上頭有枚拇指印。誰的不知道，只知道從沒失手。" },
  pet_food_small: { name: "小食糧", description: "肉乾、米糠，還有一樣你別問。" },
  pet_food_large: { name: "大食糧", description: "聞起來比你的晚飯香。牠也這麼想。" },
  pet_essence: { name: "靈寵精華" },
} as const;
