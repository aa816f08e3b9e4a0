import type { ImmortalSkillId } from "../../skill-types";
import { castJingangBian, castJingangZhendi } from "./ayuan";
import { castBalanceCollapse, castGrandBlueprint, castRevisionSlash } from "./ce-xuzi";
import type { ImmortalRoutine } from "./immortal-cast";
import { castFentian, castLieyanChongji, castSamadhiFire } from "./lian-wujin";
import { castBingxinJue, castBingzhuiZhen } from "./ling-shuangyue";
import { castPokongJianqi } from "./parallel-waves";
import { castCanyingJian, castWuyouYijian } from "./qin-wuyou";
import { castIronFist, castPanshiShouhu, castTieshenJi } from "./shi-gang";
import { castSwiftStep, castSwordDance, castWangjiSlash } from "./su-wangji";
import { castTiebiRonglu, castTiejiangZhongchui } from "./zhong-daniu";
import { castBamenJinsuo, castFuzhouGuolei } from "./zhuge-yunzhou";

/** The skills that have a way of their own. Whatever else is cast strikes all around. */
export const IMMORTAL_ROUTINES: Readonly<Partial<Record<ImmortalSkillId, ImmortalRoutine>>> = {
  wangji_slash: castWangjiSlash,
  swift_step: castSwiftStep,
  sword_dance: castSwordDance,
  samadhi_fire: castSamadhiFire,
  lieyan_chongji: castLieyanChongji,
  fentian: castFentian,
  iron_fist: castIronFist,
  panshi_shouhu: castPanshiShouhu,
  tieshen_ji: castTieshenJi,
  qin_wuyou_yi_jian: castWuyouYijian,
  qin_canying_jian: castCanyingJian,
  qin_pokong_jianqi: castPokongJianqi,
  ling_bingxin_jue: castBingxinJue,
  ling_bingzhui_zhen: castBingzhuiZhen,
  zhong_tiebi_ronglu: castTiebiRonglu,
  zhong_tiejiang_zhongchui: castTiejiangZhongchui,
  zhuge_bamen_jinsuo: castBamenJinsuo,
  zhuge_fuzhou_guolei: castFuzhouGuolei,
  ayuan_jingang_bian: castJingangBian,
  ayuan_jingang_zhendi: castJingangZhendi,
  revision_slash: castRevisionSlash,
  balance_collapse: castBalanceCollapse,
  grand_blueprint: castGrandBlueprint,
};
