/*
 * Gives the Japanese name and flavour description of each equipment set, checked at compile time
 * against the shape of the zh_TW table.
 */
import type { Translation } from "../../translation";
import type { sets as base } from "../../zh_TW/data/sets";

/**
 * The descriptions tell a small story and state no piece counts or bonuses, so balance changes
 * need no edit here. Keys must match the base table; names can change freely.
 */
export const sets = {
  qinglong_set: {
    name: "青竜の一式",
    description: "ある雨の日、同じ店で作られた。その日、軒下では竜が雨宿りしていた。",
  },
  xuanwu_set: { name: "玄武の一式", description: "兄弟が形見を分け、どちらも自分が損をしたと思っている。" },
  liehuo_set: {
    name: "烈火の一式",
    description: "もとはみな、一人の真人のもの。屋敷もそうだった、焼けるまでは。",
  },
  xuanshui_set: {
    name: "玄水の一式",
    description: "みな同じ井戸から上がった。底で誰かが、一つずつ手渡していたらしい。",
  },
  houtu_set: {
    name: "厚土の一式",
    description: "関を守った者が残したもの。靴はきちんとそろえて、敵のほうを向いていた。",
  },
  tianyuan_set: {
    name: "天淵の一式",
    description: "眠る人のかたちに並んで埋まっていた。人だけが、いなかった。",
  },
} as const satisfies Translation<typeof base>;
