import * as en from "./en";
import * as ja from "./ja";
import type { TextPath, Translation } from "./translation";
import * as zh_TW from "./zh_TW";

/** One locale's words: labels, names and descriptions, stories. */
export type BaseDictionary = {
  readonly ui: typeof zh_TW.ui;
  readonly data: typeof zh_TW.data;
  readonly story: typeof zh_TW.story;
};

/** The path of an interface text, as `translate` takes it. */
export type UiKey = TextPath<BaseDictionary["ui"]>;

export type Locale = "zh_TW" | "en" | "ja";

/** All words of the game. The first locale is the base: it defines the keys, and what another lacks is shown from it. */
export const LocaleDictionaries: Readonly<Record<Locale, Translation<BaseDictionary>>> = {
  zh_TW: { ui: zh_TW.ui, data: zh_TW.data, story: zh_TW.story },
  en: { ui: en.ui, data: en.data, story: en.story },
  ja: { ui: ja.ui, data: ja.data, story: ja.story },
};
