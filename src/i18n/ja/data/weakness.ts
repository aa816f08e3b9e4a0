/*
 * Holds the Japanese lines of the boss's weakness duel, keyed by the action the player has to
 * take. Each entry has a truthful hint, a lying hint and a short instruction that names the
 * action. The duel tutorial texts explain the stakes: following a true hint doubles the damage,
 * following a lie heals the boss.
 */
import type { Translation } from "../../translation";
import type { weakness as base } from "../../zh_TW/data/weakness";

/**
 * Both hints of an entry point at the same action, so the wording alone can't tell them apart. The
 * cue is the tone, given by the stage direction in brackets: pained, pleading or flustered for the
 * truth, mocking, daring or coaxing for the lie. Under magic_stay_far, for example, both speak of
 * keeping away, once weakly and once with scorn. Losing or softening a direction takes away the
 * player's means of judging.
 */
export const weakness = {
  sword_stand_on_glyph: {
    truthHint: "（苦しげに）あの剣陣……立たれたら……おれは……",
    lieHint: "（冷笑）剣陣に立つがいい……あそこなら安全だ……",
    actionText: "剣陣の上で攻撃",
  },
  sword_cross_trail: {
    truthHint: "（震えて）あの剣光……越えないでくれ……頼む……",
    lieHint: "（嗤って）光を越えてみろ……どうした、怖いか？",
    actionText: "剣気の光を越えろ",
  },
  sword_approach_from_behind: {
    truthHint: "（喘いで）後ろ……後ろは、がら空きなんだ……",
    lieHint: "（低く笑い）後ろへ回ってみろ……待っているぞ……",
    actionText: "背後から攻撃",
  },
  sword_dash_through: {
    truthHint: "（もがいて）速すぎる……この身を、駆け抜けるな……",
    lieHint: "（からかって）突っ込んでこい……もっと速く……",
    actionText: "ボスを駆け抜けろ",
  },
  magic_stay_far: {
    truthHint: "（弱々しく）離れるな……遠いと、おまえを掴めない……",
    lieHint: "（蔑んで）怖いなら逃げろ……遠いほどいい……",
    actionText: "ボスから離れて攻撃",
  },
  magic_stand_in_zone: {
    truthHint: "（身を縮めて）あの光……誰かが立つと……痛むんだ……",
    lieHint: "（甘く）光の中は暖かい……しばらく立っておいで……",
    actionText: "光の柱の中で攻撃",
  },
  magic_stand_on_glyph: {
    truthHint: "（苦しげに）法陣を踏まれると……霧が、散ってしまう……",
    lieHint: "（冷笑）法陣は、おれが描いた……さあ、上座へ……",
    actionText: "法陣の上で攻撃",
  },
  magic_circle_boss: {
    truthHint: "（目を回し）回るな……おれの周りを、回るな……",
    lieHint: "（鼻で笑い）回れ……死ぬまで回っても、山からは出られん……",
    actionText: "ボスの周りを走れ",
  },
  body_stay_close: {
    truthHint: "（後ずさり）寄るな……こんなに近いと……隠れる所がない……",
    lieHint: "（唸って）もっと寄れ……牙の届くところまで……",
    actionText: "ボスに密着して攻撃",
  },
  body_stand_still: {
    truthHint: "（焦れて）止まられると……どこにいるのか、わからん……",
    lieHint: "（嗤って）じっとしていろ……すぐに終わる……",
    actionText: "3秒間動くな",
  },
  body_move_constantly: {
    truthHint: "（喘いで）待て……もう走るな……追いつけない……",
    lieHint: "（からかって）走れ……獲物は走るものだ……",
    actionText: "走り続けろ",
  },
  body_dash_through: {
    truthHint: "（呻いて）今の体当たり……二度とするな……",
    lieHint: "（挑んで）ぶつかってこい……どちらの骨が硬いか……",
    actionText: "ボスを駆け抜けろ",
  },
} as const satisfies Translation<typeof base>;
