/*
 * Japanese names and conditions of the treasure chests, in copper, silver and gold for each of six
 * realms. The object only words the conditions; it tests none of them, so the minutes, kills and
 * damage limits are plain text that must be kept in step with the rules by hand.
 */
import type { Translation } from "../../translation";
import type { chests as base } from "../../zh_TW/data/chests";

/**
 * The pattern is not uniform, so don't fill it in by copying a neighbour. Copper asks for survival
 * (3, 6, 7, 8 and 10 minutes) except in `lianqi_copper`, which asks for 80 kills. Silver asks for
 * two elites except in `lianqi_silver`, which caps the damage taken: a total of 200 still passes
 * as worded, 201 does not. `fanren_gold` spells out the boss's name, which is the same string as
 * `fox_demon` in the enemy names; renaming her means changing both.
 */
export const chests = {
  fanren_copper: {
    name: "凡人期の銅の宝箱",
    description: "3分間生き残る",
  },
  fanren_silver: {
    name: "凡人期の銀の宝箱",
    description: "精鋭を2体倒す",
  },
  fanren_gold: {
    name: "凡人期の金の宝箱",
    description: "ボス「噬魂の妖狐・白姫」を倒す",
  },
  lianqi_copper: {
    name: "練気期の銅の宝箱",
    description: "妖獣を80体倒す",
  },
  lianqi_silver: {
    name: "練気期の銀の宝箱",
    description: "受けるダメージを合計200以下に抑える",
  },
  lianqi_gold: {
    name: "練気期の金の宝箱",
    description: "練気期のボスを倒す",
  },
  zhuji_copper: {
    name: "築基期の銅の宝箱",
    description: "6分間生き残る",
  },
  zhuji_silver: {
    name: "築基期の銀の宝箱",
    description: "精鋭を2体倒す",
  },
  zhuji_gold: {
    name: "築基期の金の宝箱",
    description: "築基期のボスを倒す",
  },
  jiedan_copper: {
    name: "結丹期の銅の宝箱",
    description: "7分間生き残る",
  },
  jiedan_silver: {
    name: "結丹期の銀の宝箱",
    description: "精鋭を2体倒す",
  },
  jiedan_gold: {
    name: "結丹期の金の宝箱",
    description: "結丹期のボスを倒す",
  },
  yuanying_copper: {
    name: "元嬰期の銅の宝箱",
    description: "8分間生き残る",
  },
  yuanying_silver: {
    name: "元嬰期の銀の宝箱",
    description: "精鋭を2体倒す",
  },
  yuanying_gold: {
    name: "元嬰期の金の宝箱",
    description: "元嬰期のボスを倒す",
  },
  huashen_copper: {
    name: "化神期の銅の宝箱",
    description: "10分間生き残る",
  },
  huashen_silver: {
    name: "化神期の銀の宝箱",
    description: "精鋭を2体倒す",
  },
  huashen_gold: {
    name: "化神期の金の宝箱",
    description: "化神期のボスを倒す",
  },
} as const satisfies Translation<typeof base>;
