/*
 * Japanese names and flavour texts of the crafting materials, as plain strings that satisfy the
 * shape set by the base locale.
 */
import type { Translation } from "../../translation";
import type { materials as base } from "../../zh_TW/data/materials";

/**
 * The descriptions are small tales and name no use, source or number, so a change of recipes or
 * drops leaves them valid. The keys are fixed by the base and must not be tidied: `geng_jing`
 * stands without the `mat_` that the others begin with, and adding it would no longer match the
 * base key. Names are written out in full, with nothing shared between entries, so each can be
 * reworded alone.
 */
export const materials = {
  mat_lingmian: { name: "霊綿", description: "死人の綿入れから抜いた綿。洗ってある。たぶん。" },
  mat_yaoshoupi: { name: "妖獣の皮", description: "夜になると、誰かが来たように毛が逆立つ。" },
  mat_yaogu: {
    name: "妖骨の欠片",
    description: "一体分そろえないこと。前にそろえた者がいて、歩いて帰られた。",
  },
  mat_yuanqi: {
    name: "怨気結晶",
    description: "言い終える前に死んだ者の恨み言。耳に当てると、まだ続いている。",
  },
  mat_judu: { name: "猛毒嚢", description: "舐めれば何年物かわかる丹師がいた。一度だけ舐めた。" },
  mat_yinhun: { name: "陰魂珠", description: "中の誰かが、夜は明けたかと訊いてくる。答えないこと。" },
  mat_huyao: {
    name: "狐妖の内丹",
    description: "まだ温かい。手放せなかったものは、みなここにしまってあった。",
  },
  geng_jing: { name: "庚精", description: "秋のいちばん冷えた夜、金床に降りたきり溶けなかった霜。" },
  mat_zhaohun: {
    name: "招魂幡の欠片",
    description: "古い敷布の手ざわり。ほんのり、かきたま汁のにおいがする。",
  },
  mat_wuxing_jinghua: {
    name: "五行の精華",
    description: "互いに譲らぬ五つのもの。一つの瓶に詰めると、ようやく黙る。",
  },
  mat_yaodan: {
    name: "妖丹",
    description: "一生の修練が、最後はこの一粒になる。自分のは、どれほど重いだろう。",
  },
  mat_tiancan_si: { name: "天蚕糸", description: "虫がこれを吐くのは、世間を締め出すため。気持ちはわかる。" },
  mat_hanyu_sui: {
    name: "寒玉髄",
    description: "掘り当てた男は、もう寒くないと言った。それきり誰も起こせなかった。",
  },
  mat_yanjing_shi: {
    name: "炎晶石",
    description: "懐に入れる前に、濡れ布で三重に包むこと。裸で帰ってきた男の教えである。",
  },
  mat_ziling_jing: { name: "紫霊晶", description: "大妖はこれを舌の下に隠し、死ぬまで吐き出さない。" },
  mat_tianwai_xuantie: {
    name: "天外玄鉄",
    description: "山ひとつと、そのふもとで願い事をしていた男を貫いて落ちてきた。",
  },
} as const satisfies Translation<typeof base>;
