import { afterEach, beforeEach, expect, it } from "vitest";
import { seededDice, setRandom } from "../core/random";
import { memoryStore, setStore } from "../core/storage/storage";
import { type DialogueKey, immortalLines } from "./immortal-words";
import { lastWishSystem } from "./last-wish-system";
import { LineChoice } from "./line-choice";

const ID = "su_wangji";

beforeEach(() => {
  setStore(memoryStore());
  lastWishSystem.resetAllProgress();
  setRandom(seededDice(1));
});
afterEach(() => setRandom());

/** How large a share of many lines comes from where. */
function sharesOf(key: DialogueKey, sources: Readonly<Record<string, readonly string[]>>) {
  const choice = new LineChoice(ID);
  const lines = Array.from({ length: 4000 }, () => choice.choose(key) ?? "");
  return Object.fromEntries(
    Object.entries(sources).map(([name, source]) => [
      name,
      lines.filter((line) => source.includes(line)).length / lines.length,
    ]),
  );
}

it("says half of a list before any of it comes again", () => {
  const choice = new LineChoice(ID);
  for (const key of ["spiritEmpty", "battle"] as const) {
    const lines = Array.from({ length: 100 }, () => choice.choose(key));
    const half = Math.floor(immortalLines(ID, key).length / 2);
    expect(half).toBeGreaterThan(0);
    for (const [i, line] of lines.entries())
      expect(lines.slice(Math.max(0, i - half), i)).not.toContain(line);
    expect(new Set(lines)).toEqual(new Set(immortalLines(ID, key)));
  }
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
  expect(immortalLines(ID, "victory")).toContain(choice.choose("victory"));
});
