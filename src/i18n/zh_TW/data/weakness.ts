/**
 * Pairs each boss weakness with two spoken hints and a plain instruction. Both hints point at the
 * same act: in truthHint the boss dreads it, in lieHint it taunts the player into it. Only the
 * voice, and the mood in brackets at the start, tells them apart, so a rewrite must keep that
 * contrast. The instruction in actionText is not unique, since sword_dash_through and
 * body_dash_through both read 高速衝過 Boss, so identify a weakness by its key. The 3 秒 in
 * body_stand_still is typed text and does not follow a changed timer.
 */
export const weakness = {
  sword_stand_on_glyph: {
    truthHint: "（痛苦）那座劍陣......你要是站上去......我就......",
    lieHint: "（冷笑）站到劍陣上去啊......那裡最安全......",
    actionText: "踩在劍陣上攻擊",
  },
  sword_cross_trail: {
    truthHint: "（顫抖）那道劍光......別穿過去......求你......",
    lieHint: "（獰笑）穿過那道光呀......怎麼，不敢？",
    actionText: "穿越劍氣光帶",
  },
  sword_approach_from_behind: {
    truthHint: "（喘息）背後......我的背後是空的......",
    lieHint: "（低笑）繞到我背後試試......我等著......",
    actionText: "從背後接近攻擊",
  },
  sword_dash_through: {
    truthHint: "（掙扎）太快了......別那樣衝過我的身子......",
    lieHint: "（戲謔）衝過來呀......再快一點......",
    actionText: "高速衝過 Boss",
  },
  magic_stay_far: {
    truthHint: "（虛弱）別走遠......離遠了，我就抓不住你......",
    lieHint: "（輕蔑）怕了就躲遠些......越遠越好......",
    actionText: "遠離 Boss 攻擊",
  },
  magic_stand_in_zone: {
    truthHint: "（瑟縮）那道光......有人站進去......我好疼......",
    lieHint: "（誘哄）光裡很暖的......進去站一會兒......",
    actionText: "站在光柱中攻擊",
  },
  magic_stand_on_glyph: {
    truthHint: "（痛苦）法陣一有人踩......我的霧就散......",
    lieHint: "（冷笑）法陣是我畫的......請上座......",
    actionText: "踩在法陣上攻擊",
  },
  magic_circle_boss: {
    truthHint: "（暈眩）別轉了......別繞著我轉......",
    lieHint: "（嗤笑）繞啊......繞到死，也繞不出這山......",
    actionText: "繞 Boss 旋轉奔跑",
  },
  body_stay_close: {
    truthHint: "（退縮）別靠過來......這麼近......我沒地方躲......",
    lieHint: "（低吼）靠近些......讓我咬得著你......",
    actionText: "貼近 Boss 攻擊",
  },
  body_stand_still: {
    truthHint: "（焦躁）你一停下......我就找不到你了......",
    lieHint: "（獰笑）站好別動......一下就過去了......",
    actionText: "站著不動 3 秒",
  },
  body_move_constantly: {
    truthHint: "（喘息）慢點......別再跑了......我跟不上......",
    lieHint: "（戲謔）跑啊......獵物就該跑......",
    actionText: "持續移動奔跑",
  },
  body_dash_through: {
    truthHint: "（悶哼）剛才那一撞......別再來一次......",
    lieHint: "（挑釁）撞過來......看誰的骨頭硬......",
    actionText: "高速衝過 Boss",
  },
} as const;
