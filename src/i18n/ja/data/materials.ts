import type { Translation } from "../../translation";
import type { materials as base } from "../../zh_TW/data/materials";

export const materials = {
  mat_lingmian: { name: "霊綿" },
  mat_yaoshoupi: { name: "妖獣の皮" },
  mat_yaogu: { name: "妖骨の欠片" },
  mat_yuanqi: { name: "怨気結晶" },
  mat_judu: { name: "猛毒嚢" },
  mat_yinhun: { name: "陰魂珠" },
  mat_huyao: { name: "狐妖の内丹" },
  geng_jing: { name: "庚精" },
  mat_zhaohun: { name: "招魂幡の欠片" },
  mat_wuxing_jinghua: { name: "五行の精華" },
  mat_yaodan: { name: "妖丹" },
  mat_tiancan_si: { name: "天蚕糸" },
  mat_hanyu_sui: { name: "寒玉髄" },
  mat_yanjing_shi: { name: "炎晶石" },
  mat_ziling_jing: { name: "紫霊晶" },
  mat_tianwai_xuantie: { name: "天外玄鉄" },
} as const satisfies Translation<typeof base>;
