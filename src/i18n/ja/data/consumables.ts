import type { Translation } from "../../translation";
import type { consumables as base } from "../../zh_TW/data/consumables";

export const consumables = {
  enhance_stone: { name: "強化石" },
  refine_stone: { name: "洗練石" },
  protect_stone: { name: "天工石" },
  pet_food_small: { name: "小さな霊糧" },
  pet_food_large: { name: "大きな霊糧" },
  pet_essence: { name: "霊獣の精華" },
} as const satisfies Translation<typeof base>;
