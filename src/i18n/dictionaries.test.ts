/*
 * Holds the translations to the `zh_TW` base and checks some rules of the texts themselves. Most
 * checks flatten nested texts into a map from path to text and gather whatever breaks the rule
 * into a list that must be empty, so a failure names the paths or texts concerned.
 */
import { describe, expect, it } from "vitest";
import { fillText } from "../core/locale";
import { LocaleDictionaries } from ".";
import { EMOTION_LINES } from "./emotion-lines";
import { SEALED_STORY } from "./sealed-story";

type Leaves = ReadonlyMap<string, string>;

/** Every text by its path. List entries count as "lines.0", "lines.1", so a shorter list shows as missing paths. */
function leavesOf(node: unknown, path = "", found = new Map<string, string>()): Leaves {
  // Values that are neither text nor hold any, such as numbers, have no entries and leave no trace
  // in the map. A null would throw.
  if (typeof node === "string") found.set(path, node);
  else
    for (const [key, value] of Object.entries(node as object))
      leavesOf(value, path ? `${path}.${key}` : key, found);
  return found;
}

/**
 * Sorted, since word order differs between languages. A placeholder used twice counts twice, so
 * leaving out one of the two shows.
 */
const placeholders = (text: string) => (text.match(/\{\w+\}/g) ?? []).sort().join("");
const lineBreaks = (text: string) => text.split("\n").length;
const isBlank = (text: string) => text === "";

const { zh_TW: base, ...others } = LocaleDictionaries;
const baseLeaves = leavesOf(base);

describe.each(Object.entries(others))("%s beside the base", (_locale, dictionary) => {
  const leaves = leavesOf(dictionary);

  it("has the same keys and list lengths", () => {
    expect([...leaves.keys()].filter((path) => !baseLeaves.has(path))).toEqual([]);
    expect([...baseLeaves.keys()].filter((path) => !leaves.has(path))).toEqual([]);
  });

  it.each([
    ["placeholders", placeholders],
    ["line breaks", lineBreaks],
    ["blank lines", isBlank],
  ])("has the same %s in every text", (_what, of) => {
    // A missing path is compared with the base's own text and passes here; the test of the keys
    // reports it already.
    const differing = [...baseLeaves].filter(([path, text]) => of(leaves.get(path) ?? text) !== of(text));
    expect(differing.map(([path]) => path)).toEqual([]);
  });
});

it("leaves no Chinese in English", async () => {
  // Both loads have to be awaited before they are spread, since a bare promise would add no texts
  // and the check would pass unnoticed.
  const english = { ...others.en, ...(await SEALED_STORY.en()), ...(await EMOTION_LINES.en()) };
  const chinese = [...leavesOf(english)].filter(([, text]) => /\p{Script=Han}/u.test(text));
  expect(chinese).toEqual([]);
});

it("speaks in English of one thing as one", () => {
  const spoken = [...leavesOf(others.en)].map(([path, text]) => {
    const names = [...text.matchAll(/\{(\w+)/g)].map(([, name = ""]) => name);
    // Every number becomes 1, so a plural that doesn't adapt comes out as "1 battles". The pattern
    // below looks for a 1 and, at most one word further on, a word that ends in s. It wants a
    // space or a plus before the 1; the path and colon put one before a text that begins with it.
    const params = names.map((name) => [name, ["name", "other", "realm"].includes(name) ? "Su" : 1]);
    return `${path}: ${fillText(text, Object.fromEntries(params))}`;
  });
  // One boss and one bonus are one all the same.
  expect(spoken.filter((line) => /[ +]1 (\w+ )?\w+[^\Wsu]s\b/.test(line))).toEqual([]);
});

it("keeps dots and brackets out of keys, where they would read as steps of a path", () => {
  // Goes into the items of a list but doesn't collect their indices, which are no keys.
  const keysOf = (node: unknown): string[] =>
    typeof node === "object" && node !== null && !Array.isArray(node)
      ? Object.entries(node).flatMap(([key, value]) => [key, ...keysOf(value)])
      : Array.isArray(node)
        ? node.flatMap(keysOf)
        : [];
  expect(keysOf(base).filter((key) => /[.[\]]/.test(key))).toEqual([]);
});

it("gives each wish stage titles of its own, since a stored title is traced back to its stage", () => {
  // Shared by all languages, while the paths start below `wishes` and name no language. So one
  // title may stand at the same stage in two languages, but not at two different stages, even
  // across languages.
  const stageOf = new Map<string, string>();
  const shared: string[] = [];
  for (const { data } of Object.values(LocaleDictionaries))
    for (const [path, text] of leavesOf(data.wishes)) {
      if (!path.endsWith(".title")) continue;
      // A title met for the first time is compared with its own path and so passes.
      if ((stageOf.get(text) ?? path) !== path) shared.push(text);
      stageOf.set(text, path);
    }
  expect(shared).toEqual([]);
});
