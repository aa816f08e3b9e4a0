/*
 * Checks that a line given back can be drawn again, and that five draws then leave the deck empty.
 */
import { expect, it } from "vitest";
import { LineDeck } from "./line-deck";

it("says no line twice, but one that nobody has seen", () => {
  const lines = ["a", "b", "c", "d", "e"];
  const deck = new LineDeck(lines);
  deck.giveBack(deck.draw()!);
  expect(lines.map(() => deck.draw()).sort()).toEqual(lines);
  expect(deck.draw()).toBeUndefined();
});
