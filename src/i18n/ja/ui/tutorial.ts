/*
 * Holds the Japanese tutorial texts, from the first launch through movement, levelling, hatching
 * and the steps after a victory to the boss duel. Each topic is a run of keys with a shared
 * prefix, and recipeBoon is a small panel of its own with title, body and dismissal. The duel
 * texts state the rules that the weakness hints rely on: act on a true hint for double damage,
 * ignore a lie or the boss heals.
 */
import type { Translation } from "../../translation";
import type { tutorialTexts as base } from "../../zh_TW/ui/tutorial";

/**
 * `\n` marks chosen line breaks, so the place that shows these texts has to honour them. Names in
 * 「」 such as 霊獣, 法宝 and 運任せ point the player to something on screen; if that label is renamed, the
 * tutorial must follow, and no type will notice. victoryGuideReady names 練気期 outright, so it fits
 * only the step into that realm.
 */
export const tutorialTexts = {
  tutorial: {
    tapContinue: "タップで続ける",
    petHatchEggObtained: "【機縁きたる】\n汝、霊獣の卵を得たり！\n天の賜物なり。大事に孵すがよい。",
    petHatchIntro: "【孵化の秘法】\n「霊獣」の画面を開き\n卵を孵化器に入れるがよい",
    petHatchTimeHint: "孵化には時がかかる\n広告を見れば早められよう",
    petHatchUse: "孵れば霊獣は\n汝とともに戦場を駆けよう！",
    firstLaunchWelcome: "汝の骨相、只者ではない……\n霊根はなくとも、機縁がある。",
    firstLaunchGoal: "これぞ古の招魂幡\n仙人の残魂を身に招き、その力で戦え！",
    movementIntro: "汝一人では鶏一羽にも敵わぬ\n仙人の残魂を宿せば、仇も討てる！",
    levelUpIntro: "【悟道の刻】\n仙人の残魂との契り、また一つ深まる\n技を一つ選び、精進せよ",
    levelUpSelect: "技に触れれば会得できる\n迷うなら「運任せ」で天に委ねよ",
    victoryGuideChest: "まずは戦いの宝箱だ。\n上の宝箱に触れよ。",
    victoryGuidePet: "霊獣の卵はあったか。\n「霊獣」の画面で確かめよ。",
    victoryGuideEquip: "「法宝」で装備を合成し、強化して\n力を高めよ。",
    victoryGuideReady: "支度ができたら行くぞ。\n次は練気期だ。",
    duelIntro: "【一炷香】\n香が燃え尽きるまで、五つの回で競う",
    duelWeakness: "妖君が口を開けば、弱点が見える\nその通りに動けば、ダメージは倍だ",
    duelTrap: "だが奴は嘘もつく\n嘘に従えば、奴の傷が癒える",
    duelDodge: "声色が怪しければ、従うな\n聞き流す者は、騙せない",
    duelStart: "香を焚け。始めよ。",
    recipeBoon: {
      title: "顕現神通とは",
      body1: "新たなレシピは、法宝の力を束の間見せる",
      body2: "その力はこの戦いの間だけ続く",
      body3: "法宝を合成すれば、ずっと使える",
      dismiss: "タップで閉じる",
    },
  },
} as const satisfies Translation<typeof base>;
