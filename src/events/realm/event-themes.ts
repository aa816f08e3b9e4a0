import type { UiKey } from "../../core/locale";
import type { EventTheme } from "./event-types";

/** What comes over the player, in a word and a colour: a danger or a gift. */
export const EVENT_THEMES = {
  天譴: { name: "realmEventResult.theme_tianqian", color: 0xff4444 },
  心魔: { name: "realmEventResult.theme_xinmo", color: 0xaa44ff },
  奇遇: { name: "realmEventResult.theme_qiyu", color: 0xffd700 },
  危機: { name: "realmEventResult.theme_weiji", color: 0xff8800 },
  天材地寶: { name: "realmEventResult.theme_tiancaidibao", color: 0x44ff44 },
} as const satisfies Record<EventTheme, { readonly name: UiKey; readonly color: number }>;
