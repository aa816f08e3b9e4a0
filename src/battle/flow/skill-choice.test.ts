/*
 * Runs the flow of choices against a small fake scene with a real `BattleClock`. Time moves by
 * hand: the replaced wall clock hands its callbacks to `timers`, and `wait` moves the battle clock
 * on and calls the latest of them. The tests share one game state, so the battle and the recorded
 * timers start afresh before each.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { gameState } from "../../core/state/game-state";
import { setWallClock } from "../../core/time";
import { BattleClock } from "../battle-clock";
import type { BattleScene } from "../battle-scene";
import { SkillChoiceFlow } from "./skill-choice";

vi.mock("../../core/audio/audio-system", () => ({
  audioSystem: { playSFXIfExists: () => {}, getSFXVolume: () => 1 },
}));

/**
 * Gives back a cancel that does nothing; its recorded calls are where `wait` finds the callback.
 */
const timers = vi.fn<(callback: () => void) => () => void>(() => () => {});

/** As much of a battle as a choice touches. */
function startFlow() {
  const clock = new BattleClock({ time: { timeScale: 1 }, worldTweens: { paused: false, timeScale: 1 } });
  const learned: string[] = [];
  const scene = {
    gameStarted: true,
    isFightWon: false,
    clock,
    controls: { stop: () => {} },
    player: { setInput: () => {} },
    bossDeathUI: { isPlaying: false },
    visualEffects: { shake: () => {}, emitParticles: () => {} },
    eggs: { onChoiceOpened: () => new Set(), onChoiceMade: () => false },
    skillSelectPanel: { show: vi.fn(), hide: vi.fn() },
    skillSystem: {
      // The offer is the same each time, so even a random pick can only be "sword".
      getAvailableSkillsForSelection: () => [{ id: "sword", name: "", type: "" }],
      getSkillLevel: () => 0,
      learnSkill: (id: string) => learned.push(id),
    },
  };
  // The cast hides gaps from the type check: a member that the flow newly reads must be added to
  // the fake above.
  const flow = new SkillChoiceFlow(scene as unknown as BattleScene);
  /** Until the next look at the queue. */
  const wait = (ms = 300) => {
    clock.update(ms);
    // May call a callback that has already run; with nothing queued, `openNext` then returns at
    // once.
    timers.mock.lastCall?.[0]();
  };
  return { flow, scene, clock, learned, wait, shown: scene.skillSelectPanel.show };
}

beforeEach(() => {
  timers.mockClear();
  // The delay is dropped, so these tests say nothing about its length, and `now` stands at 0.
  setWallClock({ now: () => 0, after: (_ms, callback) => timers(callback), every: () => () => {} });
  gameState.startBattle("fanren");
});

test("levels and books each give their choice, one after the other", () => {
  const { flow, clock, learned, wait, shown } = startFlow();
  flow.onLevelUp(2);
  flow.onLevelUp(3);
  // Three choices are earned by now: the first opened at once, two wait behind it.
  flow.onSkillBookUsed();
  expect([shown.mock.calls.length, gameState.phase, clock.isHeld]).toEqual([1, "upgrade", true]);

  for (const count of [2, 3]) {
    flow.onSkillSelected("sword");
    // A second tap while the cards fade away.
    flow.onSkillSelected("sword");
    expect([gameState.phase, clock.isHeld]).toEqual(["battle", false]);
    wait();
    expect([shown.mock.calls.length, gameState.phase]).toEqual([count, "upgrade"]);
  }
  flow.onSkillSelected("sword");
  // The last pick set no new timer, so this repeats the old callback, and the empty queue keeps
  // the count at 3.
  wait();
  expect([learned.length, shown.mock.calls.length, gameState.isInBattle]).toEqual([3, 3, true]);
});

test("chance brings one skill, however often it's asked", () => {
  const { flow, learned } = startFlow();
  flow.onLevelUp(2);
  // Closes the choice as it learns, which is why the next call finds nothing open.
  flow.onRandomSkill();
  // A second tap while the cards fade away.
  flow.onRandomSkill();
  expect(learned).toEqual(["sword"]);
});

test("what was earned before play opens with it", () => {
  const { flow, scene, shown } = startFlow();
  scene.gameStarted = false;
  flow.onLevelUp(2);
  expect(shown).not.toHaveBeenCalled();
  scene.gameStarted = true;
  // Needed because a choice earned before play is counted but sets no timer that would open it
  // later.
  flow.openPending();
  expect(shown).toHaveBeenCalledTimes(1);
});

type Flow = ReturnType<typeof startFlow>;
/**
 * Each entry makes one condition of `mayOpen` fail and then lifts it again.
 */
const obstacles: Record<string, { set(flow: Flow): unknown; clear(flow: Flow): unknown }> = {
  pause: {
    set: ({ clock }) => clock.hold("pause"),
    clear: ({ clock }) => clock.release("pause"),
  },
  "player without HP": {
    set: () => gameState.updatePlayerHp(0),
    clear: () => gameState.updatePlayerHp(60),
  },
  "falling boss": {
    set: ({ scene }) => Object.assign(scene.bossDeathUI, { isPlaying: true }),
    clear: ({ scene }) => Object.assign(scene.bossDeathUI, { isPlaying: false }),
  },
};

test.each(Object.entries(obstacles))("a queued choice waits for the end of a %s", (_name, obstacle) => {
  const game = startFlow();
  const { flow, wait, shown } = game;
  flow.onLevelUp(2);
  flow.onLevelUp(3);
  flow.onSkillSelected("sword");
  obstacle.set(game);
  // Every look in vain must set the next timer, or the choice would be stuck once the obstacle is
  // gone.
  wait();
  wait();
  expect(shown).toHaveBeenCalledTimes(1);
  obstacle.clear(game);
  wait();
  expect(shown).toHaveBeenCalledTimes(2);
});

test("a skill that can't be learned doesn't hold the battle, nor does a draw without offers", () => {
  const { flow, scene, wait, shown } = startFlow();
  vi.spyOn(console, "error").mockImplementation(() => {});
  scene.skillSystem.learnSkill = () => {
    throw new Error("broken");
  };
  flow.onLevelUp(2);
  flow.onLevelUp(3);
  flow.onSkillSelected("sword");
  // The waiting choice is used up without opening: the panel isn't shown again and the clock isn't
  // held.
  scene.skillSystem.getAvailableSkillsForSelection = () => [];
  wait();
  expect([gameState.isInBattle, gameState.isPaused, shown.mock.calls.length]).toEqual([true, false, 1]);
});
