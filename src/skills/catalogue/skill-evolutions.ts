/*
 * Tells which form a skill evolves into and at what level. A lookup first swaps the id for its
 * variant if the realm asks for one, then reads the evolved form from the table under the
 * resulting id. Skills without an entry there give undefined, which callers must expect.
 * Everything is constant data, so the same id and realm give the same answer at any time.
 */
import type { RealmId } from "../../core/config";
import type { SkillEvolution, SkillId } from "../skill-types";

/** Every skill that evolves does so at this level. */
const REQUIRED_LEVEL = 5;
/** How many enemies more the evolved arrow passes through. */
const ARROW_PIERCE = 3;

/**
 * The ids listed here have no evolved form. Since the table below is a Record over all the others,
 * a new SkillId doesn't compile until it gets an entry there or is excluded here. `yehuofenshen`
 * is itself what `samadhi_fire` becomes, and it goes no further.
 */
type EvolvingSkillId = Exclude<
  SkillId,
  | "hanpaopao_shoes"
  | "yehuofenshen"
  | "revision_slash"
  | "balance_collapse"
  | "grand_blueprint"
  | "overtime_blessing"
>;

/** The evolved form of each skill, under which the dictionary keeps its words. */
export const SKILL_EVOLUTIONS: Readonly<Record<EvolvingSkillId, string>> = {
  lingyun_arrow: "chuanyun_arrow",
  wuxing_orb: "wuxing_rotation",
  soul_bell: "duohun_bell",
  flying_stone: "luoshi_array",
  poison_gu: "wangu_shixin",
  thunder_palm: "tianlei_gungun",
  fire_rain: "tianhuo_fenyuan",
  ice_spike: "bingfeng_wanli",
  earth_slash: "kaishan_lieshi",
  protection_talisman: "wanfu_hushen",
  sword_control: "jianzhen",
  soul_banner: "wanhun_guifan",
  iron_shirt: "jingang_buhuai",
  lightness_skill: "lingbo_weibu",
  spirit_gathering: "tiandi_tongxi",
  blood_thirst: "xueji",
  star_absorption: "wanwu_guixin",
  turtle_breath: "busi_guishen",
  armor_break: "wujian_bucui",
  skill_mastery: "yiqi_hecheng",
  wind_blade: "storm_rotation",
  fog_bomb: "poison_cloud",
  spirit_chain: "spirit_net",
  earth_shield: "rock_armor",
  flame_ring: "heaven_wheel",
  frost_nova: "frozen_domain",
  lianqi_blade_storm: "sword_tempest",
  lianqi_gravity_well: "void_devour",
  lianqi_iron_thorns: "thorn_burst",
  lianqi_phantom_dash: "phantom_storm",
  lianqi_ice_prison: "frozen_coffin",
  swift_dodge: "afterimage",
  mana_surge: "spirit_spring",
  life_steal: "soul_devour",
  shadow_step: "shadow_escape",
  wangji_slash: "wangji_slash_evolved",
  samadhi_fire: "yehuofenshen",
  iron_fist: "lianhuan_tequan",
  sword_dance: "sword_dance_evolved",
  qin_wuyou_yi_jian: "qin_wuyou_yi_jian_evolved",
  ling_bingxin_jue: "ling_bingxin_jue_evolved",
  zhong_tiebi_ronglu: "zhong_tiebi_ronglu_evolved",
  zhuge_bamen_jinsuo: "zhuge_bamen_jinsuo_evolved",
  ayuan_jingang_bian: "ayuan_jingang_bian_evolved",
  lianqi_sword_control: "lianqi_sword_control_evolved",
  lianqi_soul_banner: "lianqi_soul_banner_evolved",
  lianqi_thunder_palm: "lianqi_thunder_palm_evolved",
  lianqi_wuxing_orb: "lianqi_wuxing_orb_evolved",
  sky_fire: "sky_fire_evolved",
  swift_step: "swift_step_evolved",
  qingling_shenfa: "qingling_shenfa_evolved",
  lieyan_chongji: "lieyan_chongji_evolved",
  flame_shield: "flame_shield_evolved",
  rexue_feiteng: "rexue_feiteng_evolved",
  fentian: "fentian_evolved",
  panshi_shouhu: "panshi_shouhu_evolved",
  iron_body: "iron_body_evolved",
  tieshen_ji: "tieshen_ji_evolved",
  qin_pokong_jianqi: "qin_pokong_jianqi_evolved",
  qin_jianyi_changcun: "qin_jianyi_changcun_evolved",
  qin_duanjian_zhongzhu: "qin_duanjian_zhongzhu_evolved",
  qin_canying_jian: "qin_canying_jian_evolved",
  qin_wanjian_guizong: "qin_wanjian_guizong_evolved",
  ling_shuanghan_huti: "ling_shuanghan_huti_evolved",
  ling_zhishi_fengyin: "ling_zhishi_fengyin_evolved",
  ling_bingzhui_zhen: "ling_bingzhui_zhen_evolved",
  ling_bingfeng_lingyu: "ling_bingfeng_lingyu_evolved",
  zhong_tiejiang_tipo: "zhong_tiejiang_tipo_evolved",
  zhong_lingqi_gongming: "zhong_lingqi_gongming_evolved",
  zhong_tiejiang_zhongchui: "zhong_tiejiang_zhongchui_evolved",
  zhong_bailian_chenggang: "zhong_bailian_chenggang_evolved",
  zhuge_qimen_dunjia: "zhuge_qimen_dunjia_evolved",
  zhuge_jiguan_suanjin: "zhuge_jiguan_suanjin_evolved",
  zhuge_fuzhou_guolei: "zhuge_fuzhou_guolei_evolved",
  zhuge_tianji_tuiyan: "zhuge_tianji_tuiyan_evolved",
  ayuan_jingang_buhuai: "ayuan_jingang_buhuai_evolved",
  ayuan_tongxin_wuwei: "ayuan_tongxin_wuwei_evolved",
  ayuan_jingang_zhendi: "ayuan_jingang_zhendi_evolved",
  ayuan_budong_mingwang: "ayuan_budong_mingwang_evolved",
};

/** From the second realm on these become something else. */
const LIANQI_SKILL_VARIANTS: Readonly<Partial<Record<SkillId, EvolvingSkillId>>> = {
  sword_control: "lianqi_sword_control",
  soul_banner: "lianqi_soul_banner",
  thunder_palm: "lianqi_thunder_palm",
  wuxing_orb: "lianqi_wuxing_orb",
};

/**
 * Narrows the type as well, so that the table can be indexed without a cast. It looks at the
 * table's own keys only, so names inherited from Object don't pass.
 */
const evolves = (id: SkillId): id is EvolvingSkillId => Object.hasOwn(SKILL_EVOLUTIONS, id);

/** What a skill becomes in this realm; nothing for the few that never change. */
export function getSkillEvolution(id: SkillId, realm?: RealmId): SkillEvolution | undefined {
  // Without a realm the answer is the same as for `fanren`. `figureAt` in the skill figures asks
  // that way and reads only the required level, which is the same for every form, so the realm
  // makes no difference to it.
  const variant = realm && realm !== "fanren" ? LIANQI_SKILL_VARIANTS[id] : undefined;
  // `sword_control` in `lianqi` becomes `lianqi_sword_control` and so evolves into
  // `lianqi_sword_control_evolved`; in `fanren` it keeps its id and evolves into `jianzhen`. A
  // skill without a variant evolves alike in every realm.
  const form = variant ?? id;
  // Tests the form, not the id that was asked for, because the form is the key that the table is
  // read with below.
  if (!evolves(form)) return undefined;
  // A new object for each call. `pierce` is there for `lingyun_arrow` alone; for the others the
  // spread of false adds no key at all, rather than one that holds undefined.
  return {
    evolvedSkillId: SKILL_EVOLUTIONS[form],
    requiredLevel: REQUIRED_LEVEL,
    ...(id === "lingyun_arrow" && { pierce: ARROW_PIERCE }),
  };
}
