import type { Translation } from "../../translation";
import type { materials as base } from "../../zh_TW/data/materials";

export const materials = {
  mat_lingmian: { name: "Spirit Cotton" },
  mat_yaoshoupi: { name: "Beast Hide" },
  mat_yaogu: { name: "Demon Bone Shard" },
  mat_yuanqi: { name: "Grudge Crystal" },
  mat_judu: { name: "Venom Sac" },
  mat_yinhun: { name: "Yin Soul Pearl" },
  mat_huyao: { name: "Fox Core" },
  geng_jing: { name: "Geng Jing" },
  mat_zhaohun: { name: "Soul Banner Scrap" },
  mat_wuxing_jinghua: { name: "Five-Element Essence" },
  mat_yaodan: { name: "Demon Core" },
  mat_tiancan_si: { name: "Sky Silk" },
  mat_hanyu_sui: { name: "Cold Jade Marrow" },
  mat_yanjing_shi: { name: "Flame Crystal" },
  mat_ziling_jing: { name: "Violet Spirit Crystal" },
  mat_tianwai_xuantie: { name: "Star Iron" },
} as const satisfies Translation<typeof base>;
