/*
 * Titles are earned or chosen under one language, then read back as stored or as another language
 * shows them. The stored wording stays as it was; translation happens on reading. Memory-backed
 * storage is set before each test, and the locale goes back to zh_TW after it.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { EventBus } from "../core/bus/event-bus";
import { setLocale } from "../core/locale";
import { memoryStore, setStore } from "../core/storage/storage";
import { LocaleDictionaries } from "../i18n";
import { rememberEnding } from "./endings";
import { SupporterSystem, supporterSystem } from "./supporter-system";

beforeEach(() => setStore(memoryStore()));
afterEach(() => setLocale("zh_TW"));

const titleOf = (locale: "zh_TW" | "en" | "ja") =>
  LocaleDictionaries[locale].data.wishes.shi_gang.stage1.title;

test("a title is chosen as it reads and kept as it is stored", () => {
  setLocale("en");
  const titles = new SupporterSystem(new EventBus());
  titles.setSelectedTitle(LocaleDictionaries.en.ui.lobby.pioneer);
  expect(titles.getSelectedTitleRaw()).toBe("開荒先驅");
  // An unknown title is ignored, so the earlier choice stays; a second instance finds it in
  // storage.
  titles.setSelectedTitle("no such title");
  expect(new SupporterSystem(new EventBus()).getSelectedTitleRaw()).toBe("開荒先驅");
});

test("a wish's title speaks the player's language, and shows once however often it was earned", () => {
  const titles = new SupporterSystem(new EventBus());
  titles.addTitle(titleOf("en"));
  // addTitle compares stored wordings, so another language's wording counts as new; getAllTitles
  // merges them after translation.
  titles.addTitle(titleOf("zh_TW"));
  setLocale("ja");
  expect(titles.getAllTitles().filter((title) => title === titleOf("ja"))).toHaveLength(1);
  expect(titles.addTitle(titleOf("en"))).toBe(false);
});

const { wishes } = LocaleDictionaries.ja.data;

// REWORDED leads とりいれ to 豐收, whose wish stage then gives the current Japanese title.
test.each([
  ["とりいれ", wishes.ayuan.stage4.title],
  ["烈焔の心", wishes.lian_wujin.stage3.title],
])("a wish's title that was earned as %s is shown as it reads now", (earned, title) => {
  const titles = new SupporterSystem(new EventBus());
  titles.addTitle(earned);
  setLocale("ja");
  expect(titles.getAllTitles()).toContain(title);
});

test("the title of a fight's ending speaks the player's language, whatever it was earned in", () => {
  setLocale("en");
  rememberEnding("wuyin_purified");
  setLocale("ja");
  expect(supporterSystem.getAllTitles()).toContain(LocaleDictionaries.ja.ui.achievements.wuyin_purified.name);
});
