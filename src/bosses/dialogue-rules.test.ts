/*
 * Checks how dialogue events turn into spoken entries, and which name and face a speaker gets
 * beside a companion.
 */
import { expect, test } from "vitest";
import { entriesOf } from "./dialogue-rules";
import { speakerOf } from "./speaker";

test("a name in full brackets speaks its line; any other line is the speaker's", () => {
  // The last two lines don't match the pattern: plain square brackets aren't 【】, and an empty 【】
  // has neither name nor words. Both stay whole and fall to 妖狐.
  const lines = ["【白姬】我認得。", "【石鋼】認錯了。", "[Bai Ji] I know you.", "【】"];
  const entries = entriesOf({ speaker: "妖狐", lines, isImmortal: true });
  expect(entries.map(({ speaker, line }) => [speaker, line])).toEqual([
    ["白姬", "我認得。"],
    ["石鋼", "認錯了。"],
    ["妖狐", "[Bai Ji] I know you."],
    ["妖狐", "【】"],
  ]);
  expect(entries.every(({ isImmortal }) => isImmortal)).toBe(true);
});

test("a hint has no speaker and may be a lie", () => {
  expect(entriesOf({ text: "來踩啊", duration: 4000, isLie: true })).toEqual([
    { speaker: "", line: "來踩啊", isImmortal: false, isLie: true },
  ]);
});

// Each row gives speaker, companion and master, then the expected name and face.
test.each([
  // A name that no wish has told yet stays a secret.
  ["石鋼", "shi_gang", undefined, "不破金剛", "shi_gang"],
  ["白姬", "shi_gang", undefined, "白姬", undefined],
  ["忘機劍仙（墮落）", "ayuan", "su_wangji", "忘機劍仙（墮落）", "su_wangji"],
] as const)(
  "%s speaks beside %s by a name and a face of their own",
  (speaker, companion, master, name, face) => {
    expect(speakerOf(speaker, companion, master)).toEqual({ name, face });
  },
);
