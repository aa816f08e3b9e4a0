/*
 * Holds the fixed data of the equipment pieces and the types by which other code reads them. A row
 * in PIECES carries only what is particular to its piece. The limits for rolled stats and
 * enhancement come from SCALE by quality, and EQUIPMENT_ITEMS joins both with the fields that are
 * alike for all equipment. The row keys serve as ids, so the type EquipmentId follows from the
 * data. What happens to a single copy, such as its rolls and its level, is not kept here but in
 * the inventory's record.
 */
import type { RealmId } from "../core/config";
import {
  type EquipmentSlot,
  flat,
  type ItemConfig,
  type ItemQuality,
  ItemType,
  percent,
  type StatBonus,
} from "./item-types";

/**
 * What all copies of a piece have in common. sumBonuses reads it afresh, adding baseStats once and
 * enhanceBonus times the copy's level: armor_juling_cloth at level 3 gives 30 + 3 * 8 = 54 hp
 * before its rolled stats. A changed number therefore also reaches copies that players already
 * own, while stats rolled earlier stay as they were.
 */
export interface EquipmentItemConfig extends ItemConfig {
  /**
   * One fixed literal, by which code that holds some item can tell that it is a piece of
   * equipment.
   */
  readonly type: "equipment";
  /** The only slot in which it can be worn, whatever its id begins with. */
  readonly slot: EquipmentSlot;
  /**
   * Selects the list of success rates when a copy is enhanced, so the odds go with the piece and
   * not with how far the player has come. It does not decide where a recipe is found; that is the
   * recipe's own dropRealm.
   */
  readonly realm: RealmId;
  /**
   * Added in full from level 0 on. sumBonuses keeps flat and percent entries of the same stat
   * apart, the latter under the stat's name with _percent at the end, so the two are never added
   * to each other.
   */
  readonly baseStats: readonly StatBonus[];
  /** How many further stats a copy rolls when it is made. */
  readonly maxBonusCount: number;
  /**
   * The limit is inclusive: a gray piece with 3 can be enhanced from 0 to 1, 2 and 3, and
   * canEnhance refuses it from then on.
   */
  readonly maxEnhanceLevel: number;
  /** Added once for each level of enhancement. */
  readonly enhanceBonus: StatBonus;
  /**
   * Left out for a piece that belongs to no set, which getSetBonuses then passes over. A similar
   * name does not make a piece part of a set: weapon_tianyuan_jian has no setId and does not count
   * for tianyuan_set.
   */
  readonly setId?: EquipmentSetId;
}

/**
 * Each id needs an entry in EQUIPMENT_SETS, whose bonuses getSetBonuses reads without asking
 * whether there is one, and a name among the "sets" texts. No set has two pieces for the same
 * slot, so each can be worn whole; a second piece for a slot already taken could not count beside
 * the first. xuanwu_set has two pieces and the others have four, and a bonus step above that
 * number would stay out of reach.
 */
export type EquipmentSetId =
  "qinglong_set" | "xuanwu_set" | "liehuo_set" | "xuanshui_set" | "houtu_set" | "tianyuan_set";

/** What a finer piece can become. */
const SCALE: Readonly<Record<ItemQuality, { maxBonusCount: number; maxEnhanceLevel: number }>> = {
  gray: { maxBonusCount: 1, maxEnhanceLevel: 3 },
  green: { maxBonusCount: 1, maxEnhanceLevel: 5 },
  blue: { maxBonusCount: 2, maxEnhanceLevel: 7 },
  purple: { maxBonusCount: 3, maxEnhanceLevel: 9 },
  orange: { maxBonusCount: 4, maxEnhanceLevel: 12 },
};

/**
 * The part of a piece that is written by hand. It leaves out id, type, stacking and the two
 * limits, so a row that names one of them does not compile, and SCALE remains the one place to set
 * limits for a quality.
 */
type Row = Pick<EquipmentItemConfig, "slot" | "quality" | "realm" | "baseStats" | "enhanceBonus" | "icon"> & {
  readonly setId?: EquipmentSetId;
};

/**
 * The keys are the ids under which recipes and EQUIP_ABILITY_BY_ITEM refer to a piece and under
 * which copies are added to the inventory. The compiler finds uses in typed tables after a
 * renaming, but not ids that already lie in a player's save. The beginning of a key proves
 * nothing: armor_houtu_zhanjia and accessory2_fengxing_xue both go in the shoes slot.
 */
const PIECES = {
  armor_juling_cloth: {
    slot: "armor",
    quality: "gray",
    realm: "fanren",
    baseStats: [flat("hp", 30)],
    enhanceBonus: flat("hp", 8),
    icon: "robe",
  },
  armor_huxin_soft: {
    slot: "armor",
    quality: "green",
    realm: "fanren",
    baseStats: [flat("hp", 60), percent("defense", 5)],
    enhanceBonus: flat("hp", 12),
    icon: "armor",
    setId: "xuanwu_set",
  },
  hat_yinqi_cloth: {
    slot: "hat",
    quality: "gray",
    realm: "fanren",
    baseStats: [flat("spirit", 10)],
    enhanceBonus: flat("spirit", 3),
    icon: "headband",
  },
  hat_mingxin_crown: {
    slot: "hat",
    quality: "green",
    realm: "fanren",
    baseStats: [flat("spirit", 20), percent("cooldownReduction", 5)],
    enhanceBonus: flat("spirit", 5),
    icon: "crown",
    setId: "qinglong_set",
  },
  boots_tayun_cloth: {
    slot: "shoes",
    quality: "gray",
    realm: "fanren",
    baseStats: [percent("moveSpeed", 5)],
    enhanceBonus: percent("moveSpeed", 2),
    icon: "boots",
  },
  boots_jifeng: {
    slot: "shoes",
    quality: "green",
    realm: "fanren",
    baseStats: [percent("moveSpeed", 10), percent("dodge", 3)],
    enhanceBonus: percent("moveSpeed", 3),
    icon: "shoes",
    setId: "qinglong_set",
  },
  weapon_yinling_orb: {
    slot: "weapon",
    quality: "gray",
    realm: "fanren",
    baseStats: [flat("attack", 10)],
    enhanceBonus: flat("attack", 3),
    icon: "orb",
  },
  weapon_poyao_sword: {
    slot: "weapon",
    quality: "blue",
    realm: "fanren",
    baseStats: [flat("attack", 25), percent("critRate", 5)],
    enhanceBonus: flat("attack", 6),
    icon: "element_sword",
    setId: "qinglong_set",
  },
  accessory1_lingqi_jade: {
    slot: "accessory1",
    quality: "gray",
    realm: "fanren",
    baseStats: [percent("spiritCostReduction", 3)],
    enhanceBonus: percent("spiritCostReduction", 1),
    icon: "jade",
  },
  accessory1_longwen_amulet: {
    slot: "accessory1",
    quality: "green",
    realm: "fanren",
    baseStats: [flat("attack", 8), percent("skillDamage", 5)],
    enhanceBonus: flat("attack", 2),
    icon: "accessory",
    setId: "qinglong_set",
  },
  accessory2_bixie_bell: {
    slot: "accessory2",
    quality: "gray",
    realm: "fanren",
    baseStats: [flat("hpRegen", 1)],
    enhanceBonus: flat("hpRegen", 0.5),
    icon: "bell",
  },
  accessory2_xuanwu_seal: {
    slot: "accessory2",
    quality: "blue",
    realm: "fanren",
    baseStats: [flat("hp", 50), percent("damageReduction", 8)],
    enhanceBonus: flat("hp", 12),
    icon: "seal",
    setId: "xuanwu_set",
  },
  weapon_duanshui_sword: {
    slot: "weapon",
    quality: "blue",
    realm: "lianqi",
    baseStats: [flat("attack", 25), percent("critRate", 3)],
    enhanceBonus: flat("attack", 5),
    icon: "element_sword",
  },
  weapon_fentian_lu: {
    slot: "weapon",
    quality: "blue",
    realm: "lianqi",
    baseStats: [flat("attack", 22)],
    enhanceBonus: flat("attack", 4),
    icon: "element_fire",
    setId: "liehuo_set",
  },
  weapon_hanbing_staff: {
    slot: "weapon",
    quality: "blue",
    realm: "lianqi",
    baseStats: [flat("attack", 22), flat("spirit", 15)],
    enhanceBonus: flat("attack", 4),
    icon: "element_ice",
    setId: "xuanshui_set",
  },
  weapon_zhenpan_qiankun: {
    slot: "weapon",
    quality: "blue",
    realm: "lianqi",
    baseStats: [flat("attack", 18), flat("spirit", 25)],
    enhanceBonus: flat("attack", 3),
    icon: "element_wuxing",
  },
  weapon_jingang_quan: {
    slot: "weapon",
    quality: "blue",
    realm: "lianqi",
    baseStats: [flat("attack", 20), flat("hp", 60)],
    enhanceBonus: flat("attack", 4),
    icon: "fist",
    setId: "houtu_set",
  },
  armor_xuangui_jia: {
    slot: "armor",
    quality: "blue",
    realm: "lianqi",
    baseStats: [flat("defense", 25), flat("hp", 100)],
    enhanceBonus: flat("hp", 18),
    icon: "shield",
    setId: "houtu_set",
  },
  armor_huoyun_pao: {
    slot: "armor",
    quality: "blue",
    realm: "lianqi",
    baseStats: [flat("defense", 20), flat("attack", 12)],
    enhanceBonus: flat("defense", 4),
    icon: "element_fire",
    setId: "liehuo_set",
  },
  armor_hanshuang_kai: {
    slot: "armor",
    quality: "blue",
    realm: "lianqi",
    baseStats: [flat("defense", 28)],
    enhanceBonus: flat("defense", 5),
    icon: "element_ice",
    setId: "xuanshui_set",
  },
  armor_lingmu_jia: {
    slot: "armor",
    quality: "blue",
    realm: "lianqi",
    baseStats: [flat("defense", 22), flat("hpRegen", 4)],
    enhanceBonus: flat("defense", 4),
    icon: "herb",
  },
  armor_houtu_zhanjia: {
    slot: "shoes",
    quality: "blue",
    realm: "lianqi",
    baseStats: [flat("defense", 15), percent("moveSpeed", 8), flat("hp", 40)],
    enhanceBonus: flat("defense", 3),
    icon: "element_earth",
    setId: "houtu_set",
  },
  accessory1_naling_jie: {
    slot: "accessory1",
    quality: "blue",
    realm: "lianqi",
    baseStats: [flat("spirit", 35), flat("spiritRegen", 3)],
    enhanceBonus: flat("spirit", 7),
    icon: "ring",
  },
  accessory1_powang_jing: {
    slot: "accessory1",
    quality: "blue",
    realm: "lianqi",
    baseStats: [percent("critRate", 10)],
    enhanceBonus: percent("critRate", 2),
    icon: "sparkle",
  },
  accessory2_fengxing_xue: {
    slot: "shoes",
    quality: "blue",
    realm: "lianqi",
    baseStats: [percent("moveSpeed", 15)],
    enhanceBonus: percent("moveSpeed", 3),
    icon: "boots",
  },
  accessory2_dinghun_zhu: {
    slot: "accessory2",
    quality: "blue",
    realm: "lianqi",
    baseStats: [flat("hp", 80)],
    enhanceBonus: flat("hp", 15),
    icon: "enhance_stone",
    setId: "xuanshui_set",
  },
  accessory2_wudu_guhuan: {
    slot: "accessory2",
    quality: "blue",
    realm: "lianqi",
    baseStats: [flat("attack", 15)],
    enhanceBonus: flat("attack", 3),
    icon: "poison_sac",
    setId: "liehuo_set",
  },
  hat_chiyan_guan: {
    slot: "hat",
    quality: "blue",
    realm: "lianqi",
    baseStats: [flat("defense", 10), flat("attack", 5), flat("hp", 25)],
    enhanceBonus: flat("defense", 2),
    icon: "crown",
    setId: "liehuo_set",
  },
  hat_xuanshui_jin: {
    slot: "hat",
    quality: "blue",
    realm: "lianqi",
    baseStats: [flat("defense", 8), flat("spirit", 20), flat("spiritRegen", 1)],
    enhanceBonus: flat("spirit", 4),
    icon: "headband",
    setId: "xuanshui_set",
  },
  hat_houtu_kui: {
    slot: "hat",
    quality: "blue",
    realm: "lianqi",
    baseStats: [flat("defense", 14), flat("hp", 40)],
    enhanceBonus: flat("hp", 8),
    icon: "crown",
    setId: "houtu_set",
  },
  shoes_fengxing: {
    slot: "shoes",
    quality: "blue",
    realm: "lianqi",
    baseStats: [percent("moveSpeed", 12), percent("dodge", 3), flat("defense", 6)],
    enhanceBonus: percent("moveSpeed", 2),
    icon: "boots",
  },
  weapon_jiuyou_jian: {
    slot: "weapon",
    quality: "purple",
    realm: "lianqi",
    baseStats: [flat("attack", 35), percent("critRate", 5), percent("critDamage", 20)],
    enhanceBonus: flat("attack", 7),
    icon: "element_sword",
    setId: "tianyuan_set",
  },
  armor_tiancan_baojia: {
    slot: "armor",
    quality: "purple",
    realm: "lianqi",
    baseStats: [flat("defense", 28), flat("hp", 80), percent("damageReduction", 3)],
    enhanceBonus: flat("defense", 5),
    icon: "armor",
    setId: "tianyuan_set",
  },
  hat_zixiao_guan: {
    slot: "hat",
    quality: "purple",
    realm: "lianqi",
    baseStats: [flat("defense", 18), flat("spirit", 25), flat("attack", 8)],
    enhanceBonus: flat("spirit", 5),
    icon: "crown",
    setId: "tianyuan_set",
  },
  shoes_tayun: {
    slot: "shoes",
    quality: "purple",
    realm: "lianqi",
    baseStats: [percent("moveSpeed", 15), percent("dodge", 5), flat("defense", 10)],
    enhanceBonus: percent("moveSpeed", 3),
    icon: "boots",
    setId: "tianyuan_set",
  },
  accessory1_qiankun_jing: {
    slot: "accessory1",
    quality: "purple",
    realm: "lianqi",
    baseStats: [flat("attack", 15), flat("defense", 15), flat("hp", 40), flat("spiritRegen", 2)],
    enhanceBonus: flat("attack", 3),
    icon: "seal",
  },
  weapon_tianyuan_jian: {
    slot: "weapon",
    quality: "orange",
    realm: "lianqi",
    baseStats: [
      flat("attack", 50),
      percent("critRate", 8),
      percent("critDamage", 30),
      percent("lifeSteal", 3),
    ],
    enhanceBonus: flat("attack", 10),
    icon: "element_sword",
  },
} satisfies Record<string, Row>;

/**
 * Since satisfies checks the rows without widening PIECES, the exact keys survive and this union
 * grows with each new row. Annotating PIECES as a Record with string keys would lose them, and
 * misspelled ids elsewhere would compile.
 */
export type EquipmentId = keyof typeof PIECES;

/**
 * Built once, when the module loads. weapon_poyao_sword, being blue, gets maxBonusCount 2 and
 * maxEnhanceLevel 7 here, and its id from its key. Pieces do not stack because an inventory entry
 * has room for one record of rolls, level and lock. The cast is needed as Object.fromEntries knows
 * only string keys. It also hides gaps: a field newly required by EquipmentItemConfig but absent
 * from the rows and from this literal would not be reported.
 */
export const EQUIPMENT_ITEMS = Object.fromEntries(
  Object.entries<Row>(PIECES).map(([id, piece]) => [
    id,
    { id, type: ItemType.EQUIPMENT, stackable: false, maxStack: 1, ...SCALE[piece.quality], ...piece },
  ]),
) as Readonly<Record<EquipmentId, EquipmentItemConfig>>;
