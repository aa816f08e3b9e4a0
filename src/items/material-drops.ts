import type { EnemyId } from "../battle/enemies/enemy-catalogue";
import type { RealmId } from "../core/config";
import type { MaterialId } from "./material-catalogue";

type Drops = Readonly<Partial<Record<EnemyId, Readonly<Partial<Record<MaterialId, number>>>>>>;

/** What enemies leave behind, in percent, by the first realm in which they live. Each material is rolled by itself. */
const DROPS_BY_REALM = {
  fanren: {
    monster_wild_wolf: { mat_lingmian: 1, mat_yaoshoupi: 1 },
    monster_zombie: { mat_lingmian: 1 },
    monster_ghost: { mat_yuanqi: 1 },
    monster_scorpion: { mat_yaoshoupi: 1 },
    monster_bone_crow: { mat_yaogu: 2 },
    elite_yaksha: { mat_yaogu: 3 },
    elite_wind_mage: { mat_yuanqi: 3, mat_yinhun: 1 },
    elite_poison_queen: { mat_judu: 5 },
    fox_demon: { mat_judu: 10, mat_yinhun: 8, mat_huyao: 3, mat_zhaohun: 1 },
  },
  lianqi: {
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
  },
} as const satisfies Partial<Record<RealmId, Drops>>;

export const MATERIAL_DROPS: Drops = { ...DROPS_BY_REALM.fanren, ...DROPS_BY_REALM.lianqi };

/** Where enemies leave a material. */
export const realmsWith = (material: MaterialId): RealmId[] =>
  (Object.keys(DROPS_BY_REALM) as (keyof typeof DROPS_BY_REALM)[]).filter((realm) =>
    Object.values<Drops[EnemyId]>(DROPS_BY_REALM[realm]).some((drops) => drops?.[material]),
  );
