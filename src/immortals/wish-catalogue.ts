import type { RealmId } from "../core/config";
import type { ImmortalSkillId } from "../skills/skill-types";
import type { ImmortalId } from "./immortal-catalogue";

/** What the progress of a wish counts. */
export type WishTriggerType =
  | "first_summon"
  | "clear_count"
  | "kill_count"
  | "damage_taken"
  | "boss_kill"
  | "single_kill"
  | "low_hp_kill"
  | "survive_time"
  | "surrounded_kill"
  | "level_up"
  | "realm_reach"
  | "elite_kill"
  | "hit_streak";

/**
 * What a chapter brings. Titles and the true name come with its unlock, recipes and skills once it has been told. The
 * last chapter changes how the immortal is seen, and may change how it's called.
 */
type WishRewardType =
  "title" | "passive" | "lore" | "appearance" | "name_change" | "skill_unlock" | "recipe" | "talent_upgrade";

export interface WishRewardRule {
  readonly type: WishRewardType;
  /** What is granted, by its id. Titles and names have none: they are words, and stand in the dictionary. */
  readonly value?: string;
}

export interface WishStageRule {
  readonly stage: number;
  readonly triggerType: WishTriggerType;
  /** Counted from the unlock of the chapter before. */
  readonly triggerValue: number;
  /** Only what happens in this realm counts. */
  readonly triggerRealm?: RealmId;
  /** Of a surrounded kill: how many enemies there have to be. */
  readonly triggerCondition?: { readonly minEnemies: number };
  readonly rewards: readonly WishRewardRule[];
}

/** Where a chapter doesn't say how many. */
export const SURROUNDING_ENEMIES = 5;

export interface WishRule {
  readonly immortalId: ImmortalId;
  readonly stages: readonly WishStageRule[];
}

const TITLE: WishRewardRule = { type: "title" };
/** Brings the immortal's true name. */
const NAME: WishRewardRule = { type: "lore" };
const skill = (value: ImmortalSkillId): WishRewardRule => ({ type: "skill_unlock", value });
const passive = (value: string): WishRewardRule => ({ type: "passive", value });
const recipe = (immortal: ImmortalId): WishRewardRule => ({ type: "recipe", value: `${immortal}_recipe` });
const upgrade = (value: string): WishRewardRule => ({ type: "talent_upgrade", value: `${value}_upgrade` });
const ascension = (immortal: ImmortalId): WishRewardRule => ({
  type: "appearance",
  value: `${immortal}_ascended`,
});

const chapter = (
  stage: number,
  triggerType: WishTriggerType,
  triggerValue: number,
  ...rewards: readonly WishRewardRule[]
): WishStageRule => ({ stage, triggerType, triggerValue, rewards });

/** The way that six of the eight go: meet, hunt elites, win, and never let go of the enemy. */
const commonWay = (
  immortalId: ImmortalId,
  first: WishRewardRule,
  second: ImmortalSkillId,
  last: string,
): WishRule => ({
  immortalId,
  stages: [
    chapter(1, "first_summon", 1, TITLE, first),
    chapter(2, "elite_kill", 20, skill(second), TITLE),
    chapter(3, "clear_count", 1, recipe(immortalId), NAME),
    chapter(4, "hit_streak", 500, upgrade(last), ascension(immortalId), TITLE),
  ],
});

/** What each immortal still wants, in four chapters. The one who only designs games wants nothing that we could give. */
export const WISH_DEFINITIONS: readonly WishRule[] = [
  commonWay("su_wangji", passive("low_hp_atk_10"), "sword_dance", "sword_intent"),
  {
    immortalId: "lian_wujin",
    stages: [
      chapter(1, "first_summon", 1, TITLE, skill("rexue_feiteng")),
      chapter(2, "single_kill", 100, recipe("lian_wujin")),
      chapter(3, "elite_kill", 40, skill("fentian")),
      chapter(
        4,
        "surrounded_kill",
        20,
        NAME,
        passive("dmg_taken_heal_3"),
        { type: "name_change" },
        ascension("lian_wujin"),
      ),
    ],
  },
  {
    immortalId: "shi_gang",
    stages: [
      chapter(1, "first_summon", 1, TITLE, skill("panshi_shouhu")),
      chapter(2, "damage_taken", 300, NAME, passive("last_stand_shield")),
      { ...chapter(3, "surrounded_kill", 3, skill("tieshen_ji")), triggerCondition: { minEnemies: 5 } },
      chapter(4, "boss_kill", 2, passive("def_5"), ascension("shi_gang")),
    ],
  },
  commonWay("qin_wuyou", skill("qin_duanjian_zhongzhu"), "qin_wanjian_guizong", "wanjian_guizong"),
  commonWay("ling_shuangyue", skill("ling_zhishi_fengyin"), "ling_bingfeng_lingyu", "bingfeng_lingyu"),
  commonWay("zhong_daniu", skill("zhong_lingqi_gongming"), "zhong_bailian_chenggang", "bailian_chenggang"),
  commonWay("zhuge_yunzhou", skill("zhuge_jiguan_suanjin"), "zhuge_tianji_tuiyan", "tianji_tuiyan"),
  commonWay("ayuan", skill("ayuan_tongxin_wuwei"), "ayuan_budong_mingwang", "budong_mingwang"),
];
