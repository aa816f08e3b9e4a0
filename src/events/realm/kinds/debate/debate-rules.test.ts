import { afterEach, expect, test } from "vitest";
import { setRandom } from "../../../../core/random";
import { Debate } from "./debate-rules";

afterEach(() => setRandom());

/** Stops the needle where the plan says; without a place the round runs out. */
function debate(plan: readonly number[], spot = 0) {
  setRandom(() => spot);
  const answers: boolean[] = [];
  const game = new Debate((isHit) => answers.push(isHit));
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
  // After 4 s of each round it stands at 0.86, at 0 and at 0.86.
  expect(debate([], 0.95)).toEqual({ answers: [true, false, true], hits: 2, ms: 15_200 });
});
