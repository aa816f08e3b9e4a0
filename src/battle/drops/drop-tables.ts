/** What enemies leave behind. Chances are in percent. */
import type { EnemyId, EnemyType } from "../enemies/enemy-catalogue";

export type DropType = "spirit_stone" | "material" | "equipment" | "skill_book" | "health_orb" | "spirit_orb";
export type DropRarity = "common" | "rare" | "epic" | "legendary";

export interface TierDrop {
  readonly type: DropType;
  readonly chance: number;
  readonly min: number;
  readonly max: number;
  readonly rarity?: DropRarity;
}

export const TIER_DROP_TABLES: Readonly<Record<EnemyType, readonly TierDrop[]>> = {
  normal: [
    { type: "spirit_stone", chance: 30, min: 1, max: 3 },
    { type: "health_orb", chance: 10, min: 5, max: 10 },
    { type: "spirit_orb", chance: 5, min: 5, max: 10 },
  ],
  elite: [
    { type: "spirit_stone", chance: 80, min: 10, max: 25 },
    { type: "health_orb", chance: 30, min: 15, max: 30 },
    { type: "spirit_orb", chance: 20, min: 15, max: 30 },
    { type: "equipment", chance: 15, min: 1, max: 2, rarity: "rare" },
  ],
  boss: [
    { type: "spirit_stone", chance: 100, min: 100, max: 200 },
    { type: "equipment", chance: 80, min: 2, max: 4, rarity: "epic" },
    { type: "equipment", chance: 30, min: 1, max: 2, rarity: "legendary" },
    { type: "skill_book", chance: 20, min: 1, max: 1, rarity: "rare" },
    { type: "health_orb", chance: 100, min: 50, max: 80 },
    { type: "spirit_orb", chance: 100, min: 50, max: 80 },
  ],
};

/** Each material is rolled by itself. */
export const MATERIAL_DROP_TABLE: Readonly<Partial<Record<EnemyId, Readonly<Record<string, number>>>>> = {
  monster_wild_wolf: { mat_lingmian: 1, mat_yaoshoupi: 1 },
  monster_zombie: { mat_lingmian: 1 },
  monster_ghost: { mat_yuanqi: 1 },
  monster_scorpion: { mat_yaoshoupi: 1 },
  monster_bone_crow: { mat_yaogu: 2 },
  elite_yaksha: { mat_yaogu: 3 },
  elite_wind_mage: { mat_yuanqi: 3, mat_yinhun: 1 },
  elite_poison_queen: { mat_judu: 5 },
  fox_demon: { mat_judu: 10, mat_yinhun: 8, mat_huyao: 3, mat_zhaohun: 1 },
  green_wolf: { mat_yaodan: 2, mat_yaoshoupi: 1 },
  xuanjia_turtle: { mat_wuxing_jinghua: 1, mat_tiancan_si: 1 },
  red_snake: { mat_yaodan: 2, mat_yanjing_shi: 1 },
  wind_crow: { mat_yaodan: 1 },
  gu_swarm: { mat_tiancan_si: 3 },
  stone_golem: { mat_wuxing_jinghua: 2, mat_yaogu: 2 },
  fox_phantom: { mat_yaodan: 2, mat_yinhun: 1 },
  blue_dragon: { mat_wuxing_jinghua: 6, mat_hanyu_sui: 2 },
  black_tiger: { mat_wuxing_jinghua: 5, mat_yaodan: 4, mat_yaoshoupi: 3, mat_yaogu: 2 },
  poison_toad: { mat_wuxing_jinghua: 4, mat_tiancan_si: 3, mat_judu: 2 },
  talisman_puppet: { mat_wuxing_jinghua: 7, mat_yinhun: 3 },
  fallen_immortal: { mat_yanjing_shi: 10, mat_hanyu_sui: 8, mat_yaodan: 5 },
};

export const DROP_COLORS: Readonly<Record<DropType, number>> = {
  spirit_stone: 0xffd700,
  material: 0x8b4513,
  equipment: 0x9400d3,
  skill_book: 0x00ced1,
  health_orb: 0xff4444,
  spirit_orb: 0x4fc3f7,
};

export const RARITY_COLORS: Readonly<Record<DropRarity, number>> = {
  common: 0xb0b0b0,
  rare: 0x4caf50,
  epic: 0x9c27b0,
  legendary: 0xffd700,
};
