/*
 * Japanese names of the elites and other named enemies, as plain strings under the keys of the
 * base locale.
 */
import type { Translation } from "../../translation";
import type { enemies as base } from "../../zh_TW/data/enemies";

/**
 * Only names are given here. The name of `fox_demon` is also written out in the condition of the
 * `fanren_gold` chest, so change the two together.
 */
export const enemies = {
  elite_yaksha: { name: "噬魂夜叉" },
  elite_wind_mage: { name: "陰風の術士" },
  elite_poison_queen: { name: "屍毒の母蟲" },
  fox_demon: { name: "噬魂の妖狐・白姫" },
  blue_dragon: { name: "青鱗の蛟竜" },
  black_tiger: { name: "黒風の虎王" },
  poison_toad: { name: "毒瘴の蟾王" },
  talisman_puppet: { name: "呪符傀儡" },
  fallen_immortal: { name: "走火入魔・御三家" },
} as const satisfies Translation<typeof base>;
