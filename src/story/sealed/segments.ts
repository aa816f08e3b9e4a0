/*
 * Joins the script's cues with a language's words into segments the engine can play, and lists the
 * acts with their titles. The words are fetched apart from the code, so they must be loaded before
 * a segment can be built. The script decides how many lines and answers there are; the words just
 * fill them, and the base language steps in wherever a translation has a gap.
 */
import { LateWords } from "../../core/late-words";
import { BASE_LOCALE, getDataText, type Locale, translate } from "../../core/locale";
import { SEALED_STORY } from "../../i18n/sealed-story";
import { actOf, isSegment, SEALED_STORY_ACTS, type SealedSpeaker } from "./outline";
import { type LineCues, SEALED_STORY_SEGMENTS, type SegmentCues } from "./script";

export interface StoryLine extends LineCues {
  readonly text: string;
}

export interface StoryChoice {
  readonly text: string;
  readonly reply: readonly StoryLine[];
}

/** A segment as it's told: the script's cues and the language's words. */
export interface StorySegment extends Pick<SegmentCues, "bgColor" | "bgm" | "ambience"> {
  readonly id: number;
  readonly title: string;
  readonly speakerKey: SealedSpeaker;
  readonly lines: readonly StoryLine[];
  readonly choices: readonly StoryChoice[];
}

const words = new LateWords(SEALED_STORY);

export const loadSealedStory = (locale?: Locale): Promise<void> => words.load(locale);

export const isSealedStoryThere = (): boolean => words.isThere();

const wordsOf = (id: number, locale?: Locale) => words.in(locale)?.sealedStory[`seg${id}`];

function cuesOf(line: number, { slow, instant, narration, cues }: SegmentCues): LineCues {
  const speed = slow?.includes(line) ? "slow" : instant?.includes(line) ? "instant" : "normal";
  // The later spread wins, so a line's own cue overrides what the lists say. Spreading false or
  // undefined adds nothing.
  return { speed, ...(narration?.includes(line) && { isNarration: true }), ...cues?.[line] };
}

/** Ready to be played. Nothing if there is no such segment, or if its words haven't been fetched. */
export function localizeSegment(id: number): StorySegment | undefined {
  const script = isSegment(id) ? SEALED_STORY_SEGMENTS[id] : undefined;
  const base = wordsOf(id, BASE_LOCALE);
  // The base words are needed even when the player's language has the segment, as any single line
  // may fall back on them.
  if (!script || !base) return undefined;
  // A segment wholly untranslated is taken from the base here. Below, || instead of ?? lets an
  // empty text fall back as well as a missing one.
  const { lines, choices } = wordsOf(id) ?? base;
  const { bgColor, bgm, ambience, replies = [] } = script;
  return {
    id,
    title: getSegmentTitle(id),
    speakerKey: actOf(id).speakerKey,
    bgColor,
    ...(bgm && { bgm }),
    ...(ambience && { ambience }),
    lines: Array.from({ length: script.lines }, (_, k) => ({
      ...cuesOf(k + 1, script),
      text: lines[k] || base.lines[k] || "",
    })),
    choices: replies.map((reply, i) => ({
      text: choices?.[i]?.text || base.choices?.[i]?.text || "",
      reply: reply.map((cues, k) => ({
        ...cues,
        text: choices?.[i]?.reply[k] || base.choices?.[i]?.reply[k] || "",
      })),
    })),
  };
}

/**
 * Needs no loaded words: without them the numbered label stands in, so the acts can be listed
 * before the story is fetched.
 */
const getSegmentTitle = (id: number): string =>
  wordsOf(id)?.title || wordsOf(id, BASE_LOCALE)?.title || translate("storyReview.segmentLabel", { id });

const getArcTitle = (act: number): string => getDataText("story", `sealed.arcs.act${act}`, "title");

export interface StoryArcInfo {
  readonly act: number;
  readonly title: string;
  readonly segments: readonly { readonly id: number; readonly title: string }[];
}

/**
 * Both ends of a range belong to the act: 11 to 20 gives 20 - 11 + 1 = 10 segments.
 */
export const getArcsInfo = (): StoryArcInfo[] =>
  SEALED_STORY_ACTS.map(({ act, paragraphRange: [first, last] }) => ({
    act,
    title: getArcTitle(act),
    segments: Array.from({ length: last - first + 1 }, (_, k) => ({
      id: first + k,
      title: getSegmentTitle(first + k),
    })),
  }));
