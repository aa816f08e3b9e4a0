import type { Translation } from "../../translation";
import type { consumables as base } from "../../zh_TW/data/consumables";

export const consumables = {
  enhance_stone: { name: "Enhance Stone" },
  refine_stone: { name: "Refine Stone" },
  protect_stone: { name: "Heavencraft Stone" },
  pet_food_small: { name: "Small Pet Food" },
  pet_food_large: { name: "Large Pet Food" },
  pet_essence: { name: "Pet Essence" },
} as const satisfies Translation<typeof base>;
