import { afterEach, expect, test } from "vitest";
import { setRandom } from "../../../../core/random";
import { Debate } from "./debate-rules";

afterEach(() => setRandom());

/** Stops the needle where the plan says; without a place the round runs out. */
function debate(plan: readonly (number | undefined)[]) {
  setRandom(() => 0);
  const answers: boolean[] = [];
  const game = new Debate((_, isHit) => answers.push(isHit));
  let ms = 0;
  for (; !game.isOver && ms < 20_000; ms += 1) {
    game.update(1);
    const stop = plan[game.round];
    if (game.isRunning && stop !== undefined && game.needle >= stop) {
      game.lock();
      game.lock();
    }
  }
  return { answers, hits: game.hits, ms };
}

test("a needle stopped in the bright part is a hit, once a round", () => {
  expect(debate([0.2, 0.5, 0.1])).toMatchObject({ answers: [true, false, true], hits: 2 });
});

test("time that runs out stops the needle where it is, and the debate ends in time", () => {
  // After 4 s the needle has run to 0.86, to 0 and to 0.86 in three rounds of 200, 280 and 360 pixels a second.
  expect(debate([undefined, undefined, undefined])).toEqual({
    answers: [false, true, true],
    hits: 2,
    ms: 15_200,
  });
});
