/*
 * Checks which language is taken up, what gets stored, and how texts are found and filled. The
 * language in force is state of the module, so the clean-up puts in a fresh store first and then
 * has `initLocale` read it.
 */
import { afterEach, expect, it } from "vitest";
import {
  fillText,
  getDataText,
  getDataTextList,
  getLocale,
  initLocale,
  setLocale,
  translate,
} from "./locale";
import { memoryStore, setStore, storage } from "./storage/storage";

afterEach(() => {
  setStore(memoryStore());
  initLocale();
});

// "toString" stands for the names that any object inherits: a plain lookup in the dictionaries
// would find it.
it.each([
  ["ja", "ja"],
  ["fr", "zh_TW"],
  ["toString", "zh_TW"],
  ["", "zh_TW"],
])('starts with the stored language "%s" in %s, and leaves it stored', (stored, locale) => {
  setStore(memoryStore([["game_locale", stored]]));
  initLocale();
  expect([getLocale(), storage.getItem("game_locale")]).toEqual([locale, stored]);
});

it("stores only a language that it speaks", () => {
  setLocale("en");
  setLocale("fr");
  expect([translate("preload.loading"), storage.getItem("game_locale")]).toEqual(["Loading...", "en"]);
});

it("gives the key itself where it leads to no text", () => {
  // "buttons" leads to a group of texts, not to a text.
  expect(translate("buttons" as never)).toBe("buttons");
  expect(translate("buttons.unheardOf" as never)).toBe("buttons.unheardOf");
});

it("fills the placeholders that it has values for, whatever the values hold", () => {
  expect(fillText("{count} × {name} {toString}", { count: 3 })).toBe("3 × {name} {toString}");
  // "$&" and "$1" would be expanded if the value were handed to `replace` as a string.
  expect(fillText("{name}!", { name: "$& $1" })).toBe("$& $1!");
  const fell = (count: number) => fillText("{count} {count|time|times}", { count });
  // The whole value is compared with "1", so 11 takes the second word.
  expect([fell(0), fell(1), fell(11)]).toEqual(["0 times", "1 time", "11 times"]);
});

it("finds no content text where there is a list, and no list where there is none", () => {
  expect([getDataText("story", "nobody", "line"), getDataTextList("story", "nobody", "lines")]).toEqual([
    "",
    [],
  ]);
});
