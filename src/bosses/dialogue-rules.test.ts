import { expect, test } from "vitest";
import { entriesOf } from "./dialogue-rules";

test("a name in full brackets speaks its line; any other line is the speaker's", () => {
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
