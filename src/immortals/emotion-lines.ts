import { entryOf } from "../core/entry-of";
import { LateWords } from "../core/late-words";
import { EMOTION_LINES, type EmotionLines, type ReactionLines } from "../i18n/emotion-lines";
import * as base from "../i18n/zh_TW/story/emotionLines";

const words = new LateWords(EMOTION_LINES);

/** Fetches the current language's lines while the game starts. Until they are there, the base speaks. */
export const loadEmotionLines = (): Promise<void> => words.load();

const linesToRead = (): EmotionLines => words.in() ?? base;

export const reactionLinesOf = (id: string): ReactionLines | undefined =>
  entryOf(linesToRead().CONTEXTUAL_DIALOGUES, id);

export const approvingLinesOf = (id: string): readonly string[] =>
  entryOf(linesToRead().POSITIVE_BARRAGE, id) ?? [];
