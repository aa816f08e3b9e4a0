/*
 * Checks that askAgain outlasts three refusals but passes a fourth on to its caller.
 */
import { afterEach, expect, test, vi } from "vitest";
import { askAgain } from "./ask-again";

afterEach(() => void vi.useRealTimers());

test.each([
  { refusals: 3, answer: "there" },
  { refusals: 4, answer: "refused" },
])("a file that is refused $refusals times: $answer", async ({ refusals, answer }) => {
  vi.useFakeTimers();
  let asked = 0;
  const file = askAgain(async () => {
    if (++asked <= refusals) throw new Error("refused");
    return "there";
  }).catch(({ message }) => message);
  // Runs through the pauses of 500, 1000 and 2000 ms without really waiting.
  await vi.runAllTimersAsync();
  expect(await file).toBe(answer);
});
