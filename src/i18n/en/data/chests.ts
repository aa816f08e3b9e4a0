/*
 * Supplies the English wording for the chests, one name and one goal sentence per key. Each key
 * joins a stage prefix to copper, silver or gold, and the table is plain data without logic. The
 * base import is type-only, so the zh_TW table shapes this one at compile time and adds no import
 * at run time.
 */
import type { Translation } from "../../translation";
import type { chests as base } from "../../zh_TW/data/chests";

/**
 * Goals are fixed text, so a number such as 3:00 or 80 must be changed here by hand when the real
 * condition changes. Copper asks for survival and silver for 2 elites, except in lianqi, which
 * asks for 80 kills and at most 200 damage. The fanren_gold text spells out the boss name that
 * enemies.fox_demon also holds, so a rename touches both.
 */
export const chests = {
  fanren_copper: {
    name: "Mortal Copper Chest",
    description: "Survive until 3:00 timer ends",
  },
  fanren_silver: {
    name: "Mortal Silver Chest",
    description: "Defeat 2 elite monsters",
  },
  fanren_gold: {
    name: "Mortal Golden Chest",
    description: 'Defeat Boss "Bai Ji the Soul-Eater"',
  },
  lianqi_copper: {
    name: "Qi Refining Copper Chest",
    description: "Kill 80 monsters",
  },
  lianqi_silver: {
    name: "Qi Refining Silver Chest",
    description: "Take no more than 200 total damage",
  },
  lianqi_gold: {
    name: "Qi Refining Golden Chest",
    description: "Defeat Qi Refining Boss",
  },
  zhuji_copper: {
    name: "Foundation Copper Chest",
    description: "Survive until 6:00 timer ends",
  },
  zhuji_silver: {
    name: "Foundation Silver Chest",
    description: "Defeat 2 elite monsters",
  },
  zhuji_gold: {
    name: "Foundation Golden Chest",
    description: "Defeat Foundation Boss",
  },
  jiedan_copper: {
    name: "Core Formation Copper Chest",
    description: "Survive until 7:00 timer ends",
  },
  jiedan_silver: {
    name: "Core Formation Silver Chest",
    description: "Defeat 2 elite monsters",
  },
  jiedan_gold: {
    name: "Core Formation Golden Chest",
    description: "Defeat Core Formation Boss",
  },
  yuanying_copper: {
    name: "Nascent Soul Copper Chest",
    description: "Survive until 8:00 timer ends",
  },
  yuanying_silver: {
    name: "Nascent Soul Silver Chest",
    description: "Defeat 2 elite monsters",
  },
  yuanying_gold: {
    name: "Nascent Soul Golden Chest",
    description: "Defeat Nascent Soul Boss",
  },
  huashen_copper: {
    name: "Deity Copper Chest",
    description: "Survive until 10:00 timer ends",
  },
  huashen_silver: {
    name: "Deity Silver Chest",
    description: "Defeat 2 elite monsters",
  },
  huashen_gold: {
    name: "Deity Golden Chest",
    description: "Defeat Deity Boss",
  },
} as const satisfies Translation<typeof base>;
