/*
 * Japanese texts of the credits: section headings, the player's own record, the development
 * timeline, the roles of the tools, and the closing words. Strings with braces are templates whose
 * values are filled in by the caller; the rest is shown as it stands.
 */
import type { Translation } from "../../translation";
import type { credits as base } from "../../zh_TW/data/credits";

/**
 * The names in braces are part of the contract with whoever fills them: they may move within a
 * sentence, as Japanese word order asks, but must not be translated or renamed. With hours 2 and
 * minutes 5, `hoursMinutes` reads 2時間5分, while `minutesOnly` leaves the hours out. Timeline keys
 * such as `2025oct` need their quotes because an identifier can't begin with a digit. Each `lines`
 * array is read in order as a small verse, and its length varies from one line to five, so don't
 * count on a fixed number.
 */
export const credits = {
  sections: {
    journey: "── 修行の回想録 ──",
    timeline: "── 開発の歩み ──",
    tech: "── 技術協力 ──",
    tester: "── テストとご意見 ──",
    special: "── 心からの感謝 ──",
  },
  journey: {
    totalGames: "輪廻を重ねること{count}回",
    totalKills: "討った妖獣 {count}体",
    totalDeaths: "倒れること{count}回、そのたびに立ち上がった",
    playTime: "修練時間 {time}",
    fanrenBest: "凡人期 最速踏破 {time}",
    lianqiBest: "練気期 最速踏破 {time}",
  },
  time: {
    hoursMinutes: "{hours}時間{minutes}分",
    minutesOnly: "{minutes}分",
  },
  timeline: {
    "2025oct": {
      title: "2025年10月",
      lines: ["荒野に、最初の遺骨が横たわっていた", "誰かがかがんで、拾い上げた"],
    },
    "2025nov": { title: "2025年11月", lines: ["最初の群れが追ってきた", "最初の仙人が口を開いた"] },
    "2025dec": { title: "2025年12月", lines: ["「手を貸してくれ」と言った"] },
    "2026jan": { title: "2026年1月", lines: ["白姫が灯籠に火をともした", "吹き消せる者はいなかった"] },
    "2026feb": {
      title: "2026年2月",
      lines: [
        "八人の仙人、八つの遺願",
        "最初の卵が割れた",
        "炉から最初の剣が出た",
        "宝箱に入れるものができた",
        "物語が三つの言葉を覚えた",
      ],
    },
    "2026mar": {
      title: "2026年3月",
      lines: ["霧隠が山林を守っていた", "荒野で何かが起こりはじめた", "幡の中の声が言った。その角に触るな"],
    },
    "2026apr": { title: "2026年4月", lines: ["あなたが、ここまで来た"] },
  },
  tech: {
    phaser: "ゲームエンジン",
    typescript: "プログラミング言語",
    vite: "ビルドツール",
    valibot: "データ検査",
    lzString: "セーブの圧縮",
    vitest: "自動テスト",
    playwright: "指の代わりの試遊",
    biome: "コードの整頓",
    node: "開発ツール",
    fluidSynth: "楽譜を音に",
    lame: "音声の圧縮",
    music: "楽器の音色",
  },
  special: { soup: "汁を温めて、あなたを待っている人へ" },
  ending: {
    thanks: "遊んでくれてありがとう",
    title: "Varosht",
    subtitle: "物語は続く……",
  },
} as const satisfies Translation<typeof base>;
