/*
 * Gives six equipment sets their English name and a line of flavour text, as fixed strings with no
 * run-time imports.
 */
import type { Translation } from "../../translation";
import type { sets as base } from "../../zh_TW/data/sets";

/**
 * Descriptions tell a story and state no bonus, so balance changes don't touch them. The keys are
 * lookup ids and stay as they are when a display name changes: liehuo_set can be retitled freely,
 * but renaming the key breaks whoever reads it.
 */
export const sets = {
  qinglong_set: {
    name: "Azure Dragon Set",
    description: "All made in one shop on one wet day, while a dragon sheltered under the eaves.",
  },
  xuanwu_set: {
    name: "Xuanwu Set",
    description: "Two brothers split an inheritance, and each is sure he got the worse half.",
  },
  liehuo_set: {
    name: "Blazing Fire Set",
    description: "They all belonged to one master. So did the house, while it stood.",
  },
  xuanshui_set: {
    name: "Darkwater Set",
    description: "They all came up from one well. Somebody at the bottom seemed to be handing them out.",
  },
  houtu_set: {
    name: "Earthen Set",
    description: "Left by somebody who held a pass. The boots stood side by side, their toes to the enemy.",
  },
  tianyuan_set: {
    name: "Heaven's Abyss Set",
    description: "They were dug up in the shape of somebody asleep. There was nobody in them.",
  },
} as const satisfies Translation<typeof base>;
