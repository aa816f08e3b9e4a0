/*
 * Holds the English name and description of each feat under its id, as plain data without logic.
 * Two names aren't written here but read from the progress texts, where the same two serve as
 * titles, so that a change of wording there reaches both places. The base is imported as a type
 * and adds nothing at run time. The progress texts are a real import and must be ready before this
 * module runs, because the names are read while the object is built; an import from there back to
 * here would put that order at risk.
 */
import type { Translation } from "../../translation";
import type { achievements as base } from "../../zh_TW/data/achievements";
import { progressTexts } from "../ui/progress";

/** Two feats are titles as well. */
const { achievements: titles } = progressTexts;

/**
 * The ids are keys and stay as they are in every language; just the texts are translated.
 * `satisfies` has the compiler check the object against the base's type, while `as const` keeps
 * the exact texts as types. Numbers are part of the wording, such as the 28 in `all_achievements`
 * or the 30 in `opportunity_all_reactions`, and nothing here ties them to the rules by which a
 * feat is won, so they have to be changed by hand along with those. Don't read them off the id
 * either: `reincarnate_1` speaks of 5 times.
 */
export const achievements = {
  first_battle: {
    name: "First Steps",
    description: "Finish your first battle",
  },
  battle_10: {
    name: "Finding Your Feet",
    description: "Fight 10 battles",
  },
  battle_100: {
    name: "A Hundred Battles",
    description: "Fight 100 battles",
  },
  battle_200: {
    name: "No End in Sight",
    description: "Fight 200 battles",
  },
  kill_1000: {
    name: "A Thousand Demons",
    description: "Kill 1,000 monsters in all",
  },
  elite_kill_100: {
    name: "Elite Slayer",
    description: "Defeat 100 elites in all",
  },
  boss_kill_10: {
    name: "Slayer of Generals",
    description: "Defeat 10 bosses in all",
  },
  no_death_clear: {
    name: "One Life Is Enough",
    description: "Win a battle without reviving",
  },
  collect_immortal_1: {
    name: "First Summoning",
    description: "Summon 1 immortal",
  },
  collect_immortal_5: {
    name: "Good Company",
    description: "Summon 5 different immortals",
  },
  collect_immortal_10: {
    name: "Friend of Immortals",
    description: "Summon 10 different immortals",
  },
  collect_pet_1: {
    name: "It Followed You Home",
    description: "Own 1 pet",
  },
  collect_pet_10: {
    name: "Pet Master",
    description: "Own 10 pets",
  },
  recipe_15: {
    name: "Recipe Mogul",
    description: "Unlock 15 recipes",
  },
  level_10: {
    name: "Getting Somewhere",
    description: "Reach level 10 in one battle",
  },
  level_30: {
    name: "Deep Waters",
    description: "Reach level 30 in one battle",
  },
  realm_lianqi: {
    name: "Qi Refined",
    description: "Clear Qi Refining",
  },
  realm_jindan: {
    name: "The Golden Core",
    description: "Clear Core Formation",
  },
  craft_10: {
    name: "Master Crafter",
    description: "Craft 10 artifacts",
  },
  reincarnate_1: {
    name: "New Bones",
    description: "Refine your Spirit Root 5 times",
  },
  revive_50: {
    name: "Undying",
    description: "Revive 50 times in all",
  },
  secret_find: {
    name: "Something Strange",
    description: "Come upon an uncommon event",
  },
  sealed_complete: {
    name: "Seal Breaker",
    description: "Read the Sealed Immortal's story to the end",
  },
  all_achievements: {
    name: "Omniscient",
    description: "Complete 28 other feats",
  },
  boundary_death: {
    name: "The Banner Has a Temper",
    description: "Stray from the Soul Banner, and be struck down",
  },
  grass_shoes: {
    name: "In Straw Shoes",
    description: "Put on the hidden straw shoes",
  },
  memorial_lyrics: {
    name: "The Song Goes On",
    description: "Hear an old song during a summoning",
  },
  producer_immortal: {
    name: "The Designer Drops In",
    description: "Keep the remains waiting. Somebody else turns up",
  },
  father_spirit: {
    name: "A Father's Hand",
    description: "Fall, and be helped up by your foster father's spirit",
  },
  easter_hoarder: {
    name: "Miser",
    description: "Hoard 9999 Spirit Stones",
  },
  easter_hundred_deaths: {
    name: "A Hundred Deaths",
    description: "Lose a hundred battles, and still be here",
  },
  easter_konami: {
    name: "Eight Directions",
    description: "Step eight directions in the right order",
  },
  easter_one_ring: {
    name: "The Ring Was Waiting",
    description: "Put on the ring that waits for a finger",
  },
  easter_expelliarmus: {
    name: "Begone, Blade",
    description: "Choose a charm from some other world",
  },
  easter_plus_ultra: {
    name: "Beyond the Limit",
    description: "Take one more step with The Unbroken Vajra",
  },
  easter_receipt: {
    name: "The Winning Receipt",
    description: "Win the receipt lottery",
  },
  easter_seven_eleven: {
    name: "Good Neighbor",
    description: "Own exactly 711 Spirit Stones",
  },
  ice_bloom: {
    name: "Ice in Bloom",
    description: "Stop to watch flowers with The Iceheart Mage",
  },
  five_immortals: {
    name: "Five Immortals as One",
    description: "Fight beside all five immortals of Qi Refining",
  },
  opportunity_first: {
    name: "First Opportunity",
    description: "Find 1 opportunity",
  },
  opportunity_pickup_50: {
    name: "Opportunity Knocks",
    description: "Find 50 opportunities",
  },
  opportunity_pickup_200: {
    name: "Fortune's Favorite",
    description: "Find 200 opportunities",
  },
  opportunity_all_types: {
    name: "One of Each",
    description: "Find all 6 kinds of opportunity",
  },
  opportunity_all_classes: {
    name: "Five Paths",
    description: "Find opportunities as all 5 classes",
  },
  opportunity_all_reactions: {
    name: "Every Answer",
    description: "See all 30 reactions to opportunities",
  },
  xuantie_sword: {
    name: "The Will of Black Iron",
    description: "A sword can be so heavy that it needs no edge",
  },
  vajra_flame: {
    name: "A Fire That Stays Lit",
    description: "There's a fire in your heart. Let it burn",
  },
  reincarnation: {
    name: "An Echo of Lives",
    description: "A thousand years reborn, just to see someone again",
  },
  compassion_cultivator: {
    name: titles.compassion_cultivator.name,
    description: "Break all four fox lanterns. Remember four names",
  },
  wuyin_purified: {
    name: titles.wuyin_purified.name,
    description: "Grant Wuyin release, and give the forest its peace",
  },
} as const satisfies Translation<typeof base>;
