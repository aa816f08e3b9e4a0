/**
 * Maps enemy ids to display names only; bosses such as fox_demon are named here too, because the
 * bosses table is empty.
 */
export const enemies = {
  elite_yaksha: { name: "噬魂夜叉" },
  elite_wind_mage: { name: "陰風術士" },
  elite_poison_queen: { name: "屍毒母蟲" },
  fox_demon: { name: "噬魂妖狐・白姬" },
  blue_dragon: { name: "青鱗蛟龍" },
  black_tiger: { name: "黑風虎王" },
  poison_toad: { name: "毒瘴蟾王" },
  talisman_puppet: { name: "符籙傀儡" },
  fallen_immortal: { name: "走火入魔・御三家" },
} as const;
