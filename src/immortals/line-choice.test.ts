/*
 * Checks how LineChoice mixes an immortal's own lines with those of told wishes and keeps from
 * repeating a place. Each test sets up progress in the shared lastWishSystem, draws many lines
 * with seeded dice and looks up which list they came from.
 */
import { afterEach, beforeEach, expect, it } from "vitest";
import { seededDice, setRandom } from "../core/random";
import { memoryStore, setStore } from "../core/storage/storage";
import { type DialogueKey, immortalLines } from "./immortal-words";
import { lastWishSystem } from "./last-wish-system";
import { LineChoice } from "./line-choice";

const ID = "su_wangji";

beforeEach(() => {
  // The store is replaced first, so that whatever the reset touches is already the one in memory.
  setStore(memoryStore());
  lastWishSystem.resetAllProgress();
  setRandom(seededDice(1));
});
afterEach(() => setRandom());

/** How large a share of many lines comes from where. */
function sharesOf(key: DialogueKey, sources: Readonly<Record<string, readonly string[]>>) {
  const choice = new LineChoice(ID);
  // At 4000 draws a share strays by about 0.008, well within the 0.05 that closeTo allows at
  // precision 1.
  const lines = Array.from({ length: 4000 }, () => choice.choose(key) ?? "");
  return Object.fromEntries(
    Object.entries(sources).map(([name, source]) => [
      name,
      lines.filter((line) => source.includes(line)).length / lines.length,
    ]),
  );
}

it("never takes the same place of a list twice in a row, whatever list it was", () => {
  const choice = new LineChoice(ID);
  const keys = ["spiritEmpty", "battle"] as const;
  const lines = Array.from({ length: 300 }, (_, i) => ({
    key: keys[i % 2]!,
    line: choice.choose(keys[i % 2]!),
  }));
  // No wish is told here, so each line is in its key's own list. The first place is compared with
  // undefined and passes.
  const places = lines.map(({ key, line }) => immortalLines(ID, key).indexOf(line ?? ""));
  for (const [i, place] of places.entries()) expect(place).not.toBe(places[i - 1]);
  for (const key of keys)
    expect(new Set(lines.flatMap((said) => (said.key === key ? said.line : [])))).toEqual(
      new Set(immortalLines(ID, key)),
    );
});

it("speaks mostly of the wishes that were told, and most of the latest", () => {
  for (const stage of [1, 2, 3]) lastWishSystem.unlockWish(ID, stage);
  const own = immortalLines(ID, "battle");
  const [earlier, latest] = [2, 3].map(
    (stage) => lastWishSystem.getWishContent(ID, stage)!.postUnlock.battleDialogues,
  ) as [readonly string[], readonly string[]];
  // Of seven lines in ten, six come from the latest chapter alone and half of the others too.
  expect(sharesOf("battle", { own, earlier, latest })).toEqual({
    own: expect.closeTo(0.3, 1),
    earlier: expect.closeTo(0.14, 1),
    latest: expect.closeTo(0.56, 1),
  });

  const told = [...earlier, ...latest];
  const choice = new LineChoice(ID);
  for (let i = 0; i < 20; i++) expect(told).toContain(choice.chooseForMoment("victory"));
  // "victory" has no entry in KINDS, so choose keeps to the immortal's own lines even with wishes
  // told.
  expect(immortalLines(ID, "victory")).toContain(choice.choose("victory"));
});
