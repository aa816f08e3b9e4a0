/*
 * Tells what each enemy may leave behind and answers questions about that table in both
 * directions: from an enemy to its materials, and from a material to the realms where it is found.
 * An enemy is listed once, under its first realm, and that entry decides which realm counts as its
 * own. The search for finer materials joins both directions with the qualities in the material
 * catalogue.
 */
import type { EnemyId } from "../battle/enemies/enemy-catalogue";
import type { BossId } from "../bosses/boss-types";
import type { RealmId } from "../core/config";
import { entryOf } from "../core/entry-of";
import type { ItemQuality } from "./item-types";
import { MATERIAL_ITEMS, type MaterialId } from "./material-catalogue";

type Remains = Readonly<Partial<Record<MaterialId, number>>>;
type Drops = Readonly<Partial<Record<EnemyId | BossId, Remains>>>;

/**
 * Shared by both fox demons, so a change here alters the two together.
 */
const FOX: Remains = { mat_judu: 10, mat_yinhun: 8, mat_huyao: 3, mat_zhaohun: 1 };
/**
 * Also the base of `LIANQI_BOSS`: a change reaches `fallen_immortal` and the four bosses that use
 * that table.
 */
const FALLEN: Remains = { mat_yanjing_shi: 10, mat_hanyu_sui: 8, mat_yaodan: 5 };
/** Star iron only comes from lianqi's own bosses. */
const LIANQI_BOSS: Remains = { ...FALLEN, mat_tianwai_xuantie: 10 };

/** What enemies leave behind, in percent, by the first realm in which they live. Each material is rolled by itself. */
const MATERIAL_DROP_TABLE = {
  fanren: {
    monster_wild_wolf: { mat_lingmian: 1, mat_yaoshoupi: 1 },
    monster_zombie: { mat_lingmian: 1 },
    monster_ghost: { mat_yuanqi: 1 },
    monster_scorpion: { mat_yaoshoupi: 1 },
    monster_bone_crow: { mat_yaogu: 2 },
    elite_yaksha: { mat_yaogu: 3 },
    elite_wind_mage: { mat_yuanqi: 3, mat_yinhun: 1 },
    elite_poison_queen: { mat_judu: 5 },
    fox_demon: FOX,
    fox_demon_baiji: FOX,
  },
  lianqi: {
    green_wolf: { mat_yaodan: 2, mat_yaoshoupi: 1 },
    xuanjia_turtle: { mat_wuxing_jinghua: 1, mat_tiancan_si: 1 },
    red_snake: { mat_yaodan: 2, mat_yanjing_shi: 1 },
    wind_crow: { mat_yaodan: 1 },
    gu_swarm: { mat_tiancan_si: 3 },
    stone_golem: { mat_wuxing_jinghua: 2, mat_yaogu: 2 },
    fox_phantom: { mat_yaodan: 2, mat_yinhun: 1 },
    blue_dragon: { mat_wuxing_jinghua: 6, mat_hanyu_sui: 2, mat_ziling_jing: 0.7 },
    black_tiger: {
      mat_wuxing_jinghua: 5,
      mat_yaodan: 4,
      mat_yaoshoupi: 3,
      mat_yaogu: 2,
      mat_ziling_jing: 0.7,
    },
    poison_toad: { mat_wuxing_jinghua: 4, mat_tiancan_si: 3, mat_judu: 2, mat_ziling_jing: 0.7 },
    talisman_puppet: { mat_wuxing_jinghua: 7, mat_yinhun: 3, mat_ziling_jing: 0.7 },
    fallen_immortal: FALLEN,
    fog_demon_wuyin: LIANQI_BOSS,
    lianqi_boss_su_wangji: LIANQI_BOSS,
    lianqi_boss_lian_wujin: LIANQI_BOSS,
    lianqi_boss_shi_gang: LIANQI_BOSS,
  },
} as const satisfies Partial<Record<RealmId, Drops>>;

/**
 * In the order of the table's keys, which decides the realm that is found first and the order of
 * `realmsWith`.
 */
const REALMS = Object.keys(MATERIAL_DROP_TABLE) as (keyof typeof MATERIAL_DROP_TABLE)[];

/**
 * Undefined for an enemy that stands in no realm. `Object.hasOwn` keeps inherited names such as
 * "toString" from passing as enemies.
 */
const realmOf = (enemy: string) => REALMS.find((realm) => Object.hasOwn(MATERIAL_DROP_TABLE[realm], enemy));

/** What one enemy leaves, by its kind. */
export const remainsOf = (enemy: string): Remains =>
  REALMS.map((realm) => entryOf<Remains>(MATERIAL_DROP_TABLE[realm], enemy)).find(Boolean) ?? {};

/**
 * A realm without a table counts as empty and gives false. The chance itself is the test, so a
 * material entered with 0 counts as absent.
 */
const isLeftIn = (realm: RealmId, material: MaterialId): boolean =>
  Object.values<Remains>(entryOf<Drops>(MATERIAL_DROP_TABLE, realm) ?? {}).some(
    (remains) => remains[material],
  );

/** Where enemies leave a material. */
export const realmsWith = (material: MaterialId): RealmId[] =>
  REALMS.filter((realm) => isLeftIn(realm, material));

const FINER: Readonly<Partial<Record<ItemQuality, ItemQuality>>> = {
  gray: "green",
  green: "blue",
  blue: "purple",
};

/** What is one quality finer and lies in the same enemy's realm. Purple and orange have nothing above them. */
export function finerMaterials(material: MaterialId, enemy: string): MaterialId[] {
  // An unknown enemy has no realm, and the filter below then lets nothing through.
  const realm = realmOf(enemy);
  const finer = FINER[MATERIAL_ITEMS[material].quality];
  // For `mat_yaogu`, which is green, the search is for blue. From `monster_bone_crow` in fanren it
  // gives `mat_judu` and `mat_yinhun`; from `stone_golem` in lianqi it adds `mat_wuxing_jinghua`
  // and `mat_yaodan`. For purple and orange `finer` is undefined, which equals no quality, so the
  // result is empty.
  return (Object.keys(MATERIAL_ITEMS) as MaterialId[]).filter(
    (id) => realm && MATERIAL_ITEMS[id].quality === finer && isLeftIn(realm, id),
  );
}
