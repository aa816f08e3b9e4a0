import type { EquipmentId } from "./equipment-catalogue";

interface EquipAbilityConfig {
  /** What it gives: a factor, a share, or points. */
  readonly effectValue: number;
  /** Of 1, each time. */
  readonly chance?: number;
  /** Milliseconds of the battle, as all times here. */
  readonly duration?: number;
  readonly cooldown?: number;
  readonly interval?: number;
  readonly visualColor: number;
  readonly [condition: string]: number | undefined;
}

/** What a piece can do in battle besides its stats. Names and descriptions stand in the dictionaries. */
export const EQUIP_ABILITIES = {
  /** A plain attack strikes harder. */
  poyao: { effectValue: 1.5, chance: 0.15, visualColor: 0xffd700 },
  /** A touch hardens the skin for a while. */
  tiebi: { effectValue: 0.3, chance: 0.1, duration: 3000, visualColor: 0x00ced1 },
  /** Every so often the next touch misses. */
  mingxin: { effectValue: 1, interval: 30_000, visualColor: 0xffffff },
  /** A kill makes light feet. */
  qingshen: { effectValue: 0.2, cooldown: 5000, duration: 2000, visualColor: 0x44ff44 },
  /** More drops. */
  juling: { effectValue: 0.1, visualColor: 0xffd700 },
  /** Below this share of HP, touches hurt less. */
  xuanwu: { effectValue: 0.5, hpThreshold: 0.3, visualColor: 0x1e90ff },
  /** So many kills send a wave through the nearest. */
  zhanhun: { effectValue: 2, killsRequired: 10, maxTargets: 8, radius: 200, visualColor: 0xe0e0ff },
  /** A touch that would kill leaves this share of HP. */
  jinchan: { effectValue: 0.3, maxPerBattle: 1, visualColor: 0xffd700 },
  /** From the boss's coming on: stronger attacks, weaker touches. */
  tianyan: { effectValue: 0.15, visualColor: 0x9932cc },
  /** A dodge strengthens the next attacks. */
  lingbo: { effectValue: 0.3, attacks: 3, visualColor: 0x4fc3f7 },
  /** Things come to hand from farther away. */
  naling: { effectValue: 0.5, visualColor: 0x4fc3f7 },
  /** So much pain bursts out again. */
  fumo: { effectValue: 100, damageRequired: 300, radius: 150, visualColor: 0xff4444 },
  /** Whom a plain attack hits burns by this share of it, twice a second. */
  fentian: { effectValue: 0.05, duration: 2000, visualColor: 0xff4400 },
  /** Whom a plain attack hits may freeze. */
  hanbing: { effectValue: 1000, chance: 0.1, cooldown: 800, visualColor: 0x66ddff },
} as const satisfies Record<string, EquipAbilityConfig>;

export type EquipAbilityId = keyof typeof EQUIP_ABILITIES;

/** By the piece that brings it. Common pieces have none. */
export const EQUIP_ABILITY_BY_ITEM: Readonly<Partial<Record<EquipmentId, EquipAbilityId>>> = {
  armor_huxin_soft: "tiebi",
  hat_mingxin_crown: "mingxin",
  boots_jifeng: "qingshen",
  accessory1_longwen_amulet: "juling",
  weapon_poyao_sword: "poyao",
  accessory2_xuanwu_seal: "xuanwu",
  weapon_duanshui_sword: "zhanhun",
  weapon_fentian_lu: "fentian",
  weapon_hanbing_staff: "hanbing",
  weapon_zhenpan_qiankun: "zhanhun",
  weapon_jingang_quan: "zhanhun",
  armor_xuangui_jia: "jinchan",
  armor_huoyun_pao: "jinchan",
  armor_hanshuang_kai: "jinchan",
  armor_lingmu_jia: "jinchan",
  hat_chiyan_guan: "tianyan",
  hat_xuanshui_jin: "tianyan",
  hat_houtu_kui: "tianyan",
  shoes_fengxing: "lingbo",
  armor_houtu_zhanjia: "lingbo",
  accessory2_fengxing_xue: "lingbo",
  accessory1_naling_jie: "naling",
  accessory1_powang_jing: "naling",
  accessory2_dinghun_zhu: "fumo",
  accessory2_wudu_guhuan: "fumo",
  weapon_jiuyou_jian: "zhanhun",
  armor_tiancan_baojia: "jinchan",
  hat_zixiao_guan: "tianyan",
  shoes_tayun: "lingbo",
  accessory1_qiankun_jing: "naling",
  weapon_tianyuan_jian: "zhanhun",
};
