import { expect, test } from "vitest";
import { getIconConfig, getIconKeyForEmoji, toIconKey } from "./icon-catalogue";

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

test("an icon knows its size and where its picture file would lie", () => {
  expect(getIconConfig("element_fire")).toMatchObject({
    defaultSize: 32,
    pngPath: "assets/icons/element/fire.png",
  });
  expect(getIconConfig("chest")?.pngPath).toBe("assets/icons/chest/default.png");
  expect(getIconConfig("ring")?.pngPath).toBe("assets/icons/equip/ring.png");
  expect(getIconConfig("fire")).toBeUndefined();
});
