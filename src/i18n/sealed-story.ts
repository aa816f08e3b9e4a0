import type { Locale } from ".";

/** The words of one segment; how they are told stands in its script. */
export interface SegmentWords {
  readonly title: string;
  readonly lines: readonly string[];
  readonly choices?: readonly { readonly text: string; readonly reply: readonly string[] }[];
}

export type SealedStory = Readonly<Partial<Record<`seg${number}`, SegmentWords>>>;

/** Fifty conversations are as long as all the rest: each language's come alone, and late. */
export const SEALED_STORY: Readonly<Record<Locale, () => Promise<{ readonly sealedStory: SealedStory }>>> = {
  zh_TW: () => import("./zh_TW/story/sealed"),
  en: () => import("./en/story/sealed"),
  ja: () => import("./ja/story/sealed"),
};
