/*
 * Feeds Downfall short lists of wounds and checks which cause it blames, and with what amount.
 */
import { expect, it } from "vitest";
import { Downfall } from "./downfall";

/** A wound is "cause amount", with what was left to take behind a slash, one a second. */
function fallTo(...wounds: readonly string[]) {
  const downfall = new Downfall();
  wounds.forEach((wound, second) => {
    // "shot 29/1" is a blow of 29 that found only 1 HP left, and the slash marks it as deadly.
    // "wolf 9" has no third part, so taken equals the amount.
    const [cause = "", amount = 0, taken = amount] = wound.split(/[ /]/);
    const isDeadly = wound.includes("/");
    downfall.add({ cause, amount: Number(amount), taken: Number(taken), time: 1000 * second, isDeadly });
  });
  const { cause, amount } = downfall.worst!;
  return `${cause} ${amount}`;
}

// In the third case the last wound falls at second 12, so the boss's at second 0 is forgotten, and
// eleven drains of 5 make 55.
it.each([
  [
    "the last scratch isn't what the hero fell to",
    ["drain 5", "drain 5", "drain 5", "shot 29/1"],
    "drain 15",
  ],
  ["a heavy blow is, with all that it had", ["wolf 9", "drain 5", "boss 120/60"], "boss 120"],
  ["what lies longer back doesn't count", ["boss 50", ...Array(11).fill("drain 5"), "drain 5/5"], "drain 55"],
  ["nor does what an earlier end came from", ["boss 50", "boss 50/10", "wolf 9", "shot 9/4"], "wolf 9"],
])("%s", (_, wounds, told) => {
  expect(fallTo(...wounds)).toBe(told);
});
