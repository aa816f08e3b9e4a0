/*
 * Checks `breakLines` with a made-up measure instead of a canvas, so widths can be counted by hand
 * and no font matters. The first table covers plain filling, the second the balanced lines used
 * for centred text.
 */
import { expect, test } from "vitest";
import { breakLines } from "./wrap-text";

/** Latin letters are half as wide as Chinese characters. */
const measure = (text: string) => [...text].reduce((sum, one) => sum + (one > "\u2e7f" ? 2 : 1), 0);

// Each row holds a name, the text, the limit and the lines expected. In "強化、もう欠かせない素材" the phrases
// are 6, 4, 10 and 4 wide: 6 + 4 fit into 16, another 10 don't, so the second line takes 10 + 4.
// In the next row one phrase is 20 wide, over the limit of 14, so the plain filling stays.
test.each([
  ["a run without spaces", "背包空間不足請先整理", 8, ["背包空間", "不足請先", "整理"]],
  ["no closing mark starts a line", "靈力不足，快去找", 8, ["靈力不", "足，快去", "找"]],
  ["no opening mark ends a line", "前往大廳「寶箱」", 10, ["前往大廳", "「寶箱」"]],
  ["words stay whole", "The banner calls you", 10, ["The banner", "calls you"]],
  ["a word longer than the line is cut", "go incredibly", 6, ["go", "incred", "ibly"]],
  ["Japanese words stay whole", "強化、もう欠かせない素材", 16, ["強化、もう", "欠かせない素材"]],
  [
    "Japanese words are cut sooner than a line is added",
    "戦闘時間中移動速度が上昇",
    14,
    ["戦闘時間中移動", "速度が上昇"],
  ],
  ["what is bound stays whole", "Cotton, Geng\u00a0Jing\u00a0×3", 14, ["Cotton,", "Geng\u00a0Jing\u00a0×3"]],
  ["a line's end parts as well as a dot", "Flawless Pill · 20 Stones", 15, ["Flawless Pill", "20 Stones"]],
  ["also where the dot would come first", "Flawless Pill · 20 Stones", 13, ["Flawless Pill", "20 Stones"]],
  ["unless it's longer than a line", "New\u00a0Netherworld\u00a0Sword", 15, ["New Netherworld", "Sword"]],
  ["given breaks stay", "一\n\n二", 8, ["一", "", "二"]],
])("%s", (_, text, limit, lines) => {
  expect(breakLines(text, limit, measure)).toEqual(lines);
});

// Ten characters are 20 wide: plain filling at 18 would give nine and one, the narrowest width for
// two lines gives five and five. In the last row, breaking after the clause needs a width of 22,
// more than 1.5 times the even width of about 14, so the clause is given up.
test.each([
  ["leave no single character behind", "確定要覆蓋當前存檔嗎", 18, ["確定要覆蓋", "當前存檔嗎"]],
  [
    "end with a clause, not within a word",
    "失くしてない、少し汚しただけだ。",
    30,
    ["失くしてない、", "少し汚しただけだ。"],
  ],
  [
    "end with a pause",
    "（蔑んで）怖いなら逃げろ……遠いほどいい……",
    32,
    ["（蔑んで）怖いなら逃げろ……", "遠いほどいい……"],
  ],
  [
    "end with the pause of six dots",
    "（痛苦）那座劍陣......你要是站上去......我就......",
    36,
    ["（痛苦）那座劍陣......", "你要是站上去......我就......"],
  ],
  [
    "begin with the pause that opens a sentence",
    "「別動！......鍊子斷了一環。」",
    24,
    ["「別動！", "......鍊子斷了一環。」"],
  ],
  ["don't begin with a wide space", "話を聞く？　どっちもいいね。", 20, ["話を聞く？", "どっちもいいね。"]],
  ["leave a heading to itself", "【危機】Guard the Tree", 20, ["【危機】", "Guard the Tree"]],
  [
    "end with a sentence",
    "There was nothing behind me. No lamp.",
    30,
    ["There was nothing behind me.", "No lamp."],
  ],
  [
    "don't take Lv. for a sentence",
    "Reach Lv. 30 in the wide realm",
    24,
    ["Reach Lv. 30 in", "the wide realm"],
  ],
  ["don't leave a short clause alone", "好，我不去那邊的山上看月亮", 24, ["好，我不去那邊", "的山上看月亮"]],
])("balanced lines %s", (_, text, limit, lines) => {
  expect(breakLines(text, limit, measure, true)).toEqual(lines);
});
