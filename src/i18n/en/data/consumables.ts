/*
 * Gives consumable items their English names and flavour text, keyed by item id and checked
 * against the zh_TW table's type.
 */
import type { Translation } from "../../translation";
import type { consumables as base } from "../../zh_TW/data/consumables";

/**
 * Keys are the link to the rest of the program, so protect_stone keeps its key although players
 * read "Heavencraft Stone". pet_essence carries a name alone, so code reading description must
 * narrow the entry first.
 */
export const consumables = {
  enhance_stone: {
    name: "Enhance Stone",
    description: "A stepping stone from a ford. After a hundred years of feet it can bear anything.",
  },
  refine_stone: {
    name: "Refine Stone",
    description: "It washes the past out of things, and remembers every bit of it.",
  },
  protect_stone: {
    name: "Heavencraft Stone",
    description: "There's a thumbprint on it. Nobody knows whose, only that it never slipped.",
  },
  pet_food_small: {
    name: "Small Pet Food",
    description: "Dried meat, rice bran, and something you'd better not ask about.",
  },
  pet_food_large: {
    name: "Large Pet Food",
    description: "It smells better than your own supper. Your pet has noticed.",
  },
  pet_essence: { name: "Pet Essence" },
} as const satisfies Translation<typeof base>;
