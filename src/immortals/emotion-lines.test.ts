/*
 * Checks that reactions come from the base language until those of the chosen one are loaded, even
 * after a failed fetch.
 */
import { expect, test, vi } from "vitest";
import { setLocale } from "../core/locale";
import { EMOTION_LINES } from "../i18n/emotion-lines";
import { CONTEXTUAL_DIALOGUES as ENGLISH } from "../i18n/en/story/emotionLines";
import { CONTEXTUAL_DIALOGUES as BASE } from "../i18n/zh_TW/story/emotionLines";
import { loadEmotionLines, reactionLinesOf } from "./emotion-lines";

test("the base speaks until the player's language has come, also when the line breaks off once", async () => {
  // Refuses one fetch; later ones reach the real loader.
  vi.spyOn(EMOTION_LINES, "en").mockRejectedValueOnce(new Error("refused"));
  setLocale("en");
  // `toBe` asks for the very same object, so equal words from another table wouldn't pass.
  expect(reactionLinesOf("shi_gang")).toBe(BASE.shi_gang);
  await loadEmotionLines();
  expect(reactionLinesOf("shi_gang")).toBe(ENGLISH.shi_gang);
  expect(reactionLinesOf("nobody")).toBeUndefined();
});
