import type { ImmortalId } from "../immortals/immortal-catalogue";
import type { Locale } from ".";
import * as base from "./zh_TW/story/emotionLines";

type ThreeLines = readonly [string, string, string];

/** What an immortal says to the turns of a fight. */
export interface ReactionLines {
  readonly killStreak: ThreeLines;
  /** The player was close to death and has pulled through. */
  readonly closeCall: ThreeLines;
  readonly coreSkillUsed: ThreeLines;
  /** Nothing has died for a while. */
  readonly longIdle: ThreeLines;
  readonly bossPhaseChange: ThreeLines;
  /** After a hundred defeats. Not every immortal has something to say to that. */
  readonly hundredDeaths?: string;
}

export type ContextualDialogues = Readonly<Record<ImmortalId, ReactionLines>>;
/** Fifteen approving remarks each, for a player whose spirit stays high. */
export type PositiveBarrage = Readonly<Record<ImmortalId, readonly string[]>>;

export interface EmotionLines {
  readonly CONTEXTUAL_DIALOGUES: ContextualDialogues;
  readonly POSITIVE_BARRAGE: PositiveBarrage;
}

/** The base comes with the game, since it speaks until another language is there. */
export const EMOTION_LINES: Readonly<Record<Locale, () => Promise<EmotionLines>>> = {
  zh_TW: async () => base,
  en: () => import("./en/story/emotionLines"),
  ja: () => import("./ja/story/emotionLines"),
};
