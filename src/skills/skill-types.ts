import type Phaser from "phaser";
import type { Enemy } from "../battle/enemies/enemy";
import type { BossEnemy } from "../bosses/boss-enemy";
import type { BonusStat } from "../combat/stats";
import type { HitEffectType } from "../effects/hit-effect-catalogue";

/** Skills that anybody can learn. */
export type PublicSkillId =
  | "lingyun_arrow"
  | "wuxing_orb"
  | "soul_bell"
  | "flying_stone"
  | "poison_gu"
  | "thunder_palm"
  | "fire_rain"
  | "ice_spike"
  | "earth_slash"
  | "protection_talisman"
  | "sword_control"
  | "soul_banner"
  | "iron_shirt"
  | "lightness_skill"
  | "spirit_gathering"
  | "blood_thirst"
  | "star_absorption"
  | "turtle_breath"
  | "armor_break"
  | "skill_mastery"
  | "wind_blade"
  | "fog_bomb"
  | "spirit_chain"
  | "earth_shield"
  | "swift_dodge"
  | "mana_surge"
  | "flame_ring"
  | "frost_nova"
  | "life_steal"
  | "shadow_step"
  | "lianqi_sword_control"
  | "lianqi_soul_banner"
  | "lianqi_thunder_palm"
  | "lianqi_wuxing_orb"
  | "sky_fire"
  | "lianqi_blade_storm"
  | "lianqi_gravity_well"
  | "lianqi_iron_thorns"
  | "lianqi_phantom_dash"
  | "lianqi_ice_prison"
  | "hanpaopao_shoes";

/** Skills that an immortal teaches. */
export type ImmortalSkillId =
  | "wangji_slash"
  | "swift_step"
  | "sword_dance"
  | "samadhi_fire"
  | "lieyan_chongji"
  | "rexue_feiteng"
  | "fentian"
  | "iron_fist"
  | "panshi_shouhu"
  | "iron_body"
  | "tieshen_ji"
  | "qin_wuyou_yi_jian"
  | "qin_jianyi_changcun"
  | "qin_duanjian_zhongzhu"
  | "qin_canying_jian"
  | "qin_wanjian_guizong"
  | "ling_bingxin_jue"
  | "ling_shuanghan_huti"
  | "ling_zhishi_fengyin"
  | "ling_bingzhui_zhen"
  | "ling_bingfeng_lingyu"
  | "zhong_tiebi_ronglu"
  | "zhong_tiejiang_tipo"
  | "zhong_lingqi_gongming"
  | "zhong_tiejiang_zhongchui"
  | "zhong_bailian_chenggang"
  | "zhuge_bamen_jinsuo"
  | "zhuge_qimen_dunjia"
  | "zhuge_jiguan_suanjin"
  | "zhuge_fuzhou_guolei"
  | "zhuge_tianji_tuiyan"
  | "ayuan_jingang_bian"
  | "ayuan_jingang_buhuai"
  | "ayuan_tongxin_wuwei"
  | "ayuan_jingang_zhendi"
  | "ayuan_budong_mingwang"
  | "revision_slash"
  | "balance_collapse"
  | "grand_blueprint"
  | "overtime_blessing"
  | "qingling_shenfa"
  | "flame_shield"
  | "yehuofenshen"
  | "qin_pokong_jianqi";

export type SkillId = PublicSkillId | ImmortalSkillId;

type SkillElement =
  | "sword"
  | "fire"
  | "earth"
  | "ice"
  | "spirit"
  | "neutral"
  | "array"
  | "holy"
  | "wind"
  | "wuxing"
  | "dark"
  | "lightning"
  | "poison"
  | "water";

export type SkillRarity = "common" | "rare" | "legendary" | "exclusive";

/** What a skill adds to a stat for as long as it is owned. */
interface PassiveEffect {
  readonly stat: BonusStat;
  /** At level 1. */
  readonly value: number;
  readonly valuePerLevel: number;
}

interface SkillBase<Id extends SkillId> {
  readonly id: Id;
  readonly element: SkillElement;
  /** At level 1. */
  readonly baseDamage: number;
  /** What each of many small hits takes of the damage; all of it when left out. */
  readonly hitShare?: number;
  /** Pixels; 9999 is the whole field. */
  readonly range: number;
  readonly maxLevel: number;
  readonly stackEffect: {
    /** For each level above the first. */
    readonly damagePerLevel: number;
    /** Seconds for each level above the first. */
    readonly cooldownPerLevel?: number;
  };
  readonly visualEffect: {
    readonly color: number;
    readonly size: number;
  };
  readonly passiveEffect?: PassiveEffect;
}

export interface ImmortalSkillConfig<Id extends ImmortalSkillId = ImmortalSkillId> extends SkillBase<Id> {
  /** Actives and ultimates cast themselves; passives act when something happens. */
  readonly type: "active" | "passive" | "ultimate";
  /** Seconds at level 1. */
  readonly baseCooldown: number;
  readonly visualEffect: SkillBase<Id>["visualEffect"] & { readonly particleType: string };
}

type SkillBehavior =
  "projectile" | "multishot" | "projectile_aoe" | "chain" | "area" | "orbit" | "minion" | "passive";

export interface PublicSkillConfig<Id extends PublicSkillId = PublicSkillId> extends SkillBase<Id> {
  readonly type: "active" | "passive";
  readonly rarity: SkillRarity;
  readonly behavior: SkillBehavior;
  /** Seconds. */
  readonly cooldown: number;
  /** Never offered at a level-up. */
  readonly hidden?: boolean;
  readonly projectileCount?: number;
  /** Radians. */
  readonly spread?: number;
  readonly areaRadius?: number;
  readonly chainCount?: number;
  readonly chainRange?: number;
  readonly orbitCount?: number;
  readonly orbitSpeed?: number;
  /** Milliseconds. */
  readonly launchInterval?: number;
  readonly minionCount?: number;
  /** Milliseconds; -1 for as long as the battle lasts. */
  readonly minionDuration?: number;
}

export type SkillConfig = ImmortalSkillConfig | PublicSkillConfig;

/** One skill that the player owns in this battle. */
export interface SkillInstance<Config extends SkillConfig = SkillConfig> {
  /** From the catalogue, but reaching as far as the hero does by now. */
  config: Config;
  level: number;
  /** Milliseconds; ready at 0 or below. */
  currentCooldown: number;
  isEvolved: boolean;
}
export type ImmortalSkillInstance = SkillInstance<ImmortalSkillConfig>;
export type PublicSkillInstance = SkillInstance<PublicSkillConfig>;
export type OwnedSkill = Readonly<SkillInstance>;
/** What the cooldown bar shows of a skill. */
export type CooldownEntry = OwnedSkill;

/** What a card of the choice needs to know. A secret among the cards brings words of its own. */
export interface SkillCardConfig {
  readonly id: string;
  readonly element: string;
  readonly rarity?: SkillRarity;
  readonly maxLevel: number;
  readonly name?: string;
  readonly description?: string;
  readonly extraEffect?: string;
}

/** One card of the choice. */
export interface SkillOption {
  config: SkillCardConfig;
  currentLevel: number;
}

export interface SkillEvolution {
  /** Names the evolved form's words in the dictionary; nothing of that id is learned. */
  readonly evolvedSkillId: string;
  readonly requiredLevel: number;
  /** How many enemies more the evolved arrow passes through. */
  readonly pierce?: number;
}

export type SkillComboId =
  | "five_thunder"
  | "ice_armor"
  | "flying_sword_master"
  | "endless_life"
  | "poison_master"
  | "jianqi_zongheng"
  | "duhuo_liantian"
  | "fenghuo_lunzhuan"
  | "lingtu_huti"
  | "leihuo_jiaojia"
  | "wuxing_jianzhen"
  | "yingdu_wuzong"
  | "lingli_fengbao"
  | "binghuoliangtian"
  | "shuanglei_jiaozhi"
  | "xixue_yingwu"
  | "shanbi_fangong"
  | "tiehuo_ronglu"
  | "jianzhen_fengbao"
  | "bingyu_tianlao"
  | "yinli_kunzhen"
  | "gangji_rongliu"
  | "huanying_duluo";

export interface SkillCombo {
  readonly id: SkillComboId;
  readonly requiredSkills: readonly [SkillId, SkillId];
  readonly bonus: { readonly stat: BonusStat; readonly value: number };
}

export interface ActiveCombo {
  readonly combo: SkillCombo;
  readonly active: true;
}

/** Only enemies can be slowed, stunned, frozen or poisoned: `"applyStun" in target` tells them from the boss. */
export type SkillTarget = Enemy | BossEnemy;

/** Everything in the circle takes the damage once. */
export type AoeExplosion = (
  x: number,
  y: number,
  radius: number,
  damage: number,
  color: number,
  enemies: readonly Enemy[],
  hitEffect: HitEffectType,
) => void;

export type SkillTimer = Phaser.Time.TimerEvent;
