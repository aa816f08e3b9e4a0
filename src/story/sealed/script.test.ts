/*
 * Holds the script, the dictionaries and the audio assets against each other, as they are written
 * apart and must agree in number and name. Other languages may lack whole segments, and those are
 * passed over; the base language must have them all. Sounds and music are compared both ways, so
 * neither a missing asset nor an idle one goes unnoticed.
 */
import { describe, expect, it } from "vitest";
import { BGM_ASSETS, STORY_SFX_ASSETS, storyMusicKey, storySoundKey } from "../../core/audio/audio-assets";
import { type Locale, LocaleDictionaries } from "../../i18n";
import { SEALED_STORY, type SegmentWords } from "../../i18n/sealed-story";
import { LAST_SEGMENT } from "./outline";
import { SEALED_STORY_SEGMENTS, soundsOf } from "./script";

const SEGMENTS = Array.from({ length: LAST_SEGMENT }, (_, k) => k + 1);
/** The segments in which she gives her names. */
const NAMED_IN = { yuehua: 20, suyuehua: 30 } as const;

const textsOf = ({ title, lines, choices = [] }: SegmentWords): string[] => [
  title,
  ...lines,
  ...choices.flatMap(({ text, reply }) => [text, ...reply]),
];

describe.each(Object.keys(SEALED_STORY) as Locale[])("the sealed immortal's story in %s", async (locale) => {
  const { sealedStory } = await SEALED_STORY[locale]();
  const told = SEGMENTS.flatMap((id) => {
    const words = sealedStory[`seg${id}`];
    return words ? [{ id, words, script: SEALED_STORY_SEGMENTS[id]! }] : [];
  });

  it("has a text for every line and reply of the script, and none that nobody would hear", () => {
    const shape = ({ lines, choices = [] }: SegmentWords) => [
      lines.length,
      ...choices.map(({ reply }) => reply.length),
    ];
    // Compares the id, the number of lines and the length of each reply in one go: segment 8 must
    // give [8, 4, 3, 3, 3] on both sides. The id shows which segment differs.
    expect(told.map(({ id, words }) => [id, ...shape(words)])).toEqual(
      told.map(({ id, script }) => [id, script.lines, ...(script.replies ?? []).map(({ length }) => length)]),
    );
    const unfit = told.flatMap(({ words }) => textsOf(words).filter((text) => !text || /[\n{]/.test(text)));
    expect(unfit).toEqual([]);
  });

  it.each(Object.entries(NAMED_IN))("keeps back the name %s until she gives it", (speaker, segment) => {
    const { name } = LocaleDictionaries[locale].story.sealed.speakers[speaker as keyof typeof NAMED_IN];
    // Titles, answers and replies count as well as lines. The segment in which she gives the name
    // is itself left out.
    const early = told.filter(({ id, words }) => id < segment && textsOf(words).join().includes(name));
    expect(early.map(({ id }) => id)).toEqual([]);
  });
});

it("is whole in the base language, each line one breath", async () => {
  const { sealedStory } = await SEALED_STORY.zh_TW();
  // Compares order too: the keys must run from seg1 to seg50.
  expect(Object.keys(sealedStory)).toEqual(SEGMENTS.map((id) => `seg${id}`));
  const texts = Object.values(sealedStory).flatMap((words) => textsOf(words!));
  expect(texts.filter(({ length }) => length > 28)).toEqual([]);
});

it("calls for every sound and every piece of music that was made for it", () => {
  const music = SEGMENTS.flatMap((id) => {
    const { bgm, cues = {} } = SEALED_STORY_SEGMENTS[id]!;
    return [bgm, ...Object.values(cues).map(({ bgmChange }) => bgmChange)];
  });
  // Segments without music and the "stop" cue name no piece, so they are dropped before a key is
  // asked for.
  const pieces = music.flatMap((tag) => (tag && tag !== "stop" ? [storyMusicKey(tag)] : []));
  const heard = new Set<string>([...SEGMENTS.flatMap(soundsOf).map(storySoundKey), ...pieces]);
  const made = [...STORY_SFX_ASSETS, ...BGM_ASSETS].filter(({ path }) => path.includes("/story/"));
  // The set counts a sound once however often it's heard, and both sides are sorted because their
  // order differs.
  expect([...heard].sort()).toEqual(made.map(({ key }) => key).sort());
});
