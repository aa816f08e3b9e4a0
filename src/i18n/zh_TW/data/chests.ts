/**
 * Gives the display name and unlock condition for each chest, keyed by realm and tier, with
 * copper, silver and gold for each of six realms. Copper asks the player to outlast the timer,
 * from 3:00 for fanren up to 10:00 for huashen, silver asks for two elite kills, and gold asks for
 * the realm's boss. The lianqi realm differs: copper needs 80 kills and silver allows at most 200
 * total damage. These figures are plain text, so they must be edited by hand whenever the
 * conditions they describe change.
 */
export const chests = {
  fanren_copper: {
    name: "凡人期銅寶箱",
    description: "存活至 3:00 計時結束",
  },
  fanren_silver: {
    name: "凡人期銀寶箱",
    description: "擊敗 2 隻精英怪",
  },
  fanren_gold: {
    name: "凡人期金寶箱",
    description: "擊敗 Boss「噬魂妖狐・白姬」",
  },
  lianqi_copper: {
    name: "煉氣期銅寶箱",
    description: "擊殺 80 隻怪物",
  },
  lianqi_silver: {
    name: "煉氣期銀寶箱",
    description: "受到總傷害不超過 200",
  },
  lianqi_gold: {
    name: "煉氣期金寶箱",
    description: "擊敗煉氣期 Boss",
  },
  zhuji_copper: {
    name: "築基期銅寶箱",
    description: "存活至 6:00 計時結束",
  },
  zhuji_silver: {
    name: "築基期銀寶箱",
    description: "擊敗 2 隻精英怪",
  },
  zhuji_gold: {
    name: "築基期金寶箱",
    description: "擊敗築基期 Boss",
  },
  jiedan_copper: {
    name: "結丹期銅寶箱",
    description: "存活至 7:00 計時結束",
  },
  jiedan_silver: {
    name: "結丹期銀寶箱",
    description: "擊敗 2 隻精英怪",
  },
  jiedan_gold: {
    name: "結丹期金寶箱",
    description: "擊敗結丹期 Boss",
  },
  yuanying_copper: {
    name: "元嬰期銅寶箱",
    description: "存活至 8:00 計時結束",
  },
  yuanying_silver: {
    name: "元嬰期銀寶箱",
    description: "擊敗 2 隻精英怪",
  },
  yuanying_gold: {
    name: "元嬰期金寶箱",
    description: "擊敗元嬰期 Boss",
  },
  huashen_copper: {
    name: "化神期銅寶箱",
    description: "存活至 10:00 計時結束",
  },
  huashen_silver: {
    name: "化神期銀寶箱",
    description: "擊敗 2 隻精英怪",
  },
  huashen_gold: {
    name: "化神期金寶箱",
    description: "擊敗化神期 Boss",
  },
} as const;
