/*
 * Checks the battle's clock against a plain object with the time scales and the pause flag it
 * writes, so that no engine has to run. The tests pass frame lengths to update by hand and read
 * the outcome back from that object. The last two reach further: to a queue of delayed calls, and
 * to the game state with the events it sends.
 */
import { expect, test, vi } from "vitest";
import { eventBus } from "../core/bus/event-bus";
import { gameState } from "../core/state/game-state";
import { BattleClock } from "./battle-clock";
import type { BattleScene } from "./battle-scene";
import { oncePlaying } from "./once-playing";

const makeClock = () => {
  const scene = { time: { timeScale: 1 }, worldTweens: { paused: false, timeScale: 1 } };
  return { scene, clock: new BattleClock(scene) };
};

test("the slowest request rules, and the speed returns when the last is given back", () => {
  const { scene, clock } = makeClock();
  clock.slow("hit-stop", 0.3, 100);
  // Without a time only release ends it: the 150 ms below outlast the hit-stop's 100 and leave
  // 0.05 in force.
  clock.slow("celebration", 0.05);
  expect(scene.time.timeScale).toBe(0.05);
  clock.update(150);
  expect(scene.time.timeScale).toBe(0.05);
  clock.release("celebration");
  expect(scene.time.timeScale).toBe(1);
});

test("a hold stops the field and play time, and a hit-stop that ends meanwhile doesn't wake it", () => {
  const { scene, clock } = makeClock();
  clock.slow("hit-stop", 0.3, 100);
  clock.hold("pause");
  // Requests run out in real time even under a hold: 5000 ms end the hit-stop, while play time
  // grows by 5000 × 0.
  clock.update(5000);
  expect(scene).toEqual({ time: { timeScale: 0 }, worldTweens: { paused: true, timeScale: 0 } });
  expect(clock.playTime).toBe(0);
  clock.release("pause");
  clock.update(16);
  expect(scene).toEqual({ time: { timeScale: 1 }, worldTweens: { paused: false, timeScale: 1 } });
  expect(clock.playTime).toBe(16);
});

test("two cards that waited for the same moment come one after the other", () => {
  const { scene, clock } = makeClock();
  const waiting: (() => void)[] = [];
  const time = { delayedCall: (_ms: number, call: () => void) => void waiting.push(call) };
  const frame = () => {
    clock.update(1000);
    // Delayed calls stand still with the clock. The queue is emptied before the calls run, so
    // whoever waits again lands in a later frame.
    const due = clock.isHeld ? [] : waiting.splice(0);
    for (const call of due) call();
  };
  const cards: string[] = [];
  for (const card of ["question", "lesson"])
    oncePlaying({ ...scene, clock, time } as unknown as BattleScene, () => {
      cards.push(card);
      clock.hold(card);
    });
  frame();
  frame();
  expect(cards).toEqual(["question"]);
  clock.release("question");
  frame();
  expect(cards).toEqual(["question", "lesson"]);
});

test("the game hears of one standstill, however many hold play and in whatever order they let go", () => {
  const { clock } = makeClock();
  const heard: string[] = [];
  for (const event of ["game:pause", "upgrade:show", "game:resume"] as const)
    eventBus.on(event, () => heard.push(event));
  gameState.startBattle("fanren");
  const question = vi.fn();

  clock.hold("lesson");
  clock.hold("question", { update: question });
  clock.release("lesson");
  clock.update(16);
  // The newest hold has no update of its own, so the question hears nothing of the next 500 ms.
  clock.hold("pause");
  clock.update(500);
  clock.release("question");
  expect([gameState.phase, gameState.isPaused]).toEqual(["paused", true]);
  clock.release("pause");
  clock.release("pause");
  expect([gameState.phase, gameState.isPaused]).toEqual(["battle", false]);
  expect(question.mock.calls).toEqual([[16]]);

  clock.hold("choice", { phase: "upgrade" });
  clock.hold("pause");
  expect(gameState.phase).toBe("upgrade");
  gameState.endBattle(false);
  // The pause is still there, so the clock goes from upgrade to paused and then to none, after the
  // battle has ended. Neither step may replace the result.
  clock.release("choice");
  clock.release("pause");
  expect(gameState.phase).toBe("result");
  expect(heard).toEqual(["game:pause", "game:resume", "upgrade:show", "game:pause"]);
});
