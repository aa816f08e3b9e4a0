/*
 * Maps enemy ids to their English display names, with the zh_TW table's type as the check on its
 * shape.
 */
import type { Translation } from "../../translation";
import type { enemies as base } from "../../zh_TW/data/enemies";

/**
 * The fox_demon name is repeated as plain text in the fanren_gold chest goal, so change both
 * together.
 */
export const enemies = {
  elite_yaksha: { name: "Soul-Eater Yaksha" },
  elite_wind_mage: { name: "Ghostwind Warlock" },
  elite_poison_queen: { name: "Plague Broodmother" },
  fox_demon: { name: "Bai Ji the Soul-Eater" },
  blue_dragon: { name: "Azure Flood Dragon" },
  black_tiger: { name: "Blackwind Tiger King" },
  poison_toad: { name: "Miasma Toad King" },
  talisman_puppet: { name: "Talisman Puppet" },
  fallen_immortal: { name: "The Three Gone Astray" },
} as const satisfies Translation<typeof base>;
