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
      Math.round((10 * lines.filter((line) => source.includes(line)).length) / lines.length) / 10,
    ]),
  );
}

it("never says a line twice in a row", () => {
  const choice = new LineChoice(ID);
  for (const key of ["spiritEmpty", "battle"] as const) {
    const lines = Array.from({ length: 100 }, () => choice.choose(key));
    expect(lines.filter((line, i) => line === lines[i - 1])).toEqual([]);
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
  expect(sharesOf("battle", { own, earlier, latest })).toEqual({ own: 0.3, earlier: 0.1, latest: 0.6 });

  const told = [...earlier, ...latest];
  const choice = new LineChoice(ID);
  for (let i = 0; i < 20; i++) expect(told).toContain(choice.chooseForMoment("victory"));
  expect(immortalLines(ID, "victory")).toContain(choice.choose("victory"));
});
