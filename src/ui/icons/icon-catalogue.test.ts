/*
 * Checks the emoji lookup and its fallback: an emoji without its selector, or an inherited name
 * like constructor, finds no icon and comes back unchanged.
 */
import { expect, test } from "vitest";
import { getIconKeyForEmoji, toIconKey } from "./icon-catalogue";

test.each([
  ["\u2694\uFE0F", "element_sword"],
  ["\u2694", undefined],
  ["\u2713", "check"],
  ["\u{1F331}", "herb"],
  ["\u{1F33F}", "herb"],
  ["constructor", undefined],
])("the emoji %j stands for the icon %s", (emoji, key) => {
  expect(getIconKeyForEmoji(emoji)).toBe(key);
  expect(toIconKey(emoji)).toBe(key ?? emoji);
});
