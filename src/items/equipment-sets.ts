/*
 * Plain data that ties each equipment set to its pieces and to the stat bonuses that wearing
 * enough of them brings. The bonus lists are built once, on loading, through `percent` and `flat`;
 * nothing here counts worn pieces or adds bonuses up.
 */
import type { EquipmentId, EquipmentSetId } from "./equipment-catalogue";
import { flat, percent, type StatBonus } from "./item-types";

/**
 * A set may leave a count out, as `qinglong_set` does with 3, so a reader has to cope with no list
 * for it.
 */
interface EquipmentSetConfig {
  /**
   * Ids of kinds of pieces, not of copies in a bag.
   */
  readonly pieces: readonly EquipmentId[];
  /** By how many of its pieces are worn. */
  readonly bonuses: Readonly<Partial<Record<2 | 3 | 4, readonly StatBonus[]>>>;
}

/**
 * Keyed by every `EquipmentSetId`, so a new id doesn't compile until it has its entry here. A
 * value may be negative, like the -10 on `moveSpeed`.
 */
export const EQUIPMENT_SETS: Readonly<Record<EquipmentSetId, EquipmentSetConfig>> = {
  qinglong_set: {
    pieces: ["hat_mingxin_crown", "boots_jifeng", "weapon_poyao_sword", "accessory1_longwen_amulet"],
    bonuses: { 2: [percent("attack", 8)], 4: [percent("skillDamage", 12), percent("critRate", 5)] },
  },
  xuanwu_set: {
    pieces: ["armor_huxin_soft", "accessory2_xuanwu_seal"],
    bonuses: { 2: [percent("hp", 15), percent("blockChance", 10)] },
  },
  liehuo_set: {
    pieces: ["weapon_fentian_lu", "armor_huoyun_pao", "hat_chiyan_guan", "accessory2_wudu_guhuan"],
    bonuses: {
      2: [percent("attack", 15)],
      3: [percent("critRate", 10), percent("critDamage", 25)],
      4: [percent("critDamage", 50)],
    },
  },
  xuanshui_set: {
    pieces: ["weapon_hanbing_staff", "armor_hanshuang_kai", "hat_xuanshui_jin", "accessory2_dinghun_zhu"],
    bonuses: { 2: [percent("moveSpeed", -10)], 3: [percent("defense", 15)], 4: [flat("spirit", 30)] },
  },
  houtu_set: {
    pieces: ["weapon_jingang_quan", "armor_xuangui_jia", "hat_houtu_kui", "armor_houtu_zhanjia"],
    bonuses: {
      2: [percent("hp", 20), percent("defense", 15)],
      3: [percent("damageReduction", 10)],
      4: [percent("damageReduction", 30)],
    },
  },
  tianyuan_set: {
    pieces: ["weapon_jiuyou_jian", "armor_tiancan_baojia", "hat_zixiao_guan", "shoes_tayun"],
    bonuses: {
      2: [flat("attack", 20), flat("defense", 15)],
      4: [percent("critRate", 10), percent("critDamage", 25)],
    },
  },
};
