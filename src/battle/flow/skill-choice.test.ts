import { beforeEach, expect, test, vi } from "vitest";
import { gameState } from "../../core/state/game-state";
import { setWallClock } from "../../core/time";
import { PlayerFxPolicy } from "../../effects/player-fx-policy";
import type { WaitOf } from "../../skills/choice/level-up-offers";
import type { SkillOption } from "../../skills/skill-types";
import { BattleClock } from "../battle-clock";
import type { BattleScene } from "../battle-scene";
import { SkillChoiceFlow } from "./skill-choice";

vi.mock("../../core/audio/audio-system", () => ({
  audioSystem: { playSFXIfExists: () => {}, getSFXVolume: () => 1 },
}));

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
    bossManager: { isNear: false, hasTheEye: (_sinceMs: number) => false },
    announcements: { isInspired: false },
    words: { isTellingDeed: false, isTellingOutcome: false, putDeedsFirst: () => {}, announce: vi.fn() },
    visualEffects: { shake: () => {}, emitParticles: () => {} },
    eggs: { onChoiceOpened: () => new Set(), onChoiceMade: () => false },
    skillSelectPanel: { show: vi.fn(), hide: vi.fn() },
    skillSystem: {
      getAvailableSkillsForSelection: () => [{ id: "sword", name: "", type: "" }],
      getSkillLevel: () => 0,
      learnSkill: (id: string) => learned.push(id),
    },
  };
  const flow = new SkillChoiceFlow(scene as unknown as BattleScene);
  /** Until the next look at the queue. */
  const wait = (ms = 300) => {
    clock.update(ms);
    timers.mock.lastCall?.[0]();
  };
  const { show: shown } = scene.skillSelectPanel;
  /** So many of these are offered, in their order, as long as they needn't wait. */
  const offer = (count: number, ...ids: readonly string[]) => {
    scene.skillSystem.getAvailableSkillsForSelection = (_count?: number, waitOf: WaitOf = () => 0) =>
      [...ids]
        .sort((one, other) => waitOf(one) - waitOf(other))
        .slice(0, count)
        .map((id) => ({ id, name: "", type: "" }));
  };
  const cards = () =>
    shown.mock.calls.map(([options]) => options.map(({ config }: SkillOption) => config.id).join(" "));
  return { flow, scene, clock, learned, wait, shown, offer, cards };
}

beforeEach(() => {
  timers.mockClear();
  setWallClock({ now: () => 0, after: (_ms, callback) => timers(callback), every: () => () => {} });
  gameState.startBattle("fanren");
});

test("levels and books each give their choice, in one sitting", () => {
  const { flow, clock, learned, wait, shown } = startFlow();
  flow.onLevelUp(2);
  flow.onLevelUp(3);
  flow.onSkillBookUsed();
  expect([shown.mock.calls.length, gameState.phase, clock.isHeld]).toEqual([1, "upgrade", true]);

  for (const count of [2, 3]) {
    flow.onSkillSelected("sword");
    expect([shown.mock.calls.length, gameState.phase, clock.isHeld]).toEqual([count, "upgrade", true]);
  }
  expect(shown.mock.calls.map(([, , choice]) => choice)).toEqual([
    { at: 1, of: 1 },
    { at: 2, of: 3 },
    { at: 3, of: 3 },
  ]);
  flow.onSkillSelected("sword");
  // A second tap while the cards fade away.
  flow.onSkillSelected("sword");
  wait();
  expect([learned.length, shown.mock.calls.length, gameState.isInBattle]).toEqual([3, 3, true]);
});

test("new cards aren't those on the screen, also when all have been seen", () => {
  const { flow, offer, cards } = startFlow();
  offer(2, "a", "b", "c", "d");
  flow.onLevelUp(2);
  for (let i = 0; i < 3; i++) flow.onRerollSkills();
  expect(cards()).toEqual(["a b", "c d", "a b", "c d"]);
});

test("what was declined comes back late", () => {
  const { flow, offer, cards } = startFlow();
  offer(2, "a", "b", "c", "d", "e");
  for (const level of [2, 3, 4, 5, 6]) flow.onLevelUp(level);
  for (const id of ["a", "c", "d", "e"]) flow.onSkillSelected(id);
  expect(cards()).toEqual(["a b", "a c", "c d", "d e", "b e"]);
});

test("what a boss wouldn't feel isn't offered shortly before it, as long as there is anything else", () => {
  const { flow, scene, offer, cards } = startFlow();
  offer(1, "lingyun_arrow", "soul_bell");
  for (const level of [2, 3, 4, 5]) flow.onLevelUp(level);
  scene.bossManager.isNear = true;
  flow.onSkillSelected("lingyun_arrow");
  // Also somebody who has just declined the other one.
  flow.onSkillSelected("");
  offer(1, "lingyun_arrow");
  flow.onSkillSelected("soul_bell");
  expect(cards()).toEqual(["lingyun_arrow", "soul_bell", "soul_bell", "lingyun_arrow"]);
});

test("chance brings a skill and tells which, once", () => {
  const { flow, scene, learned } = startFlow();
  scene.skillSystem.getAvailableSkillsForSelection = () => [{ id: "sword", name: "Sword", type: "" }];
  flow.onLevelUp(2);
  flow.onRandomSkill();
  // A second tap while the cards fade away.
  flow.onRandomSkill();
  expect(learned).toEqual(["sword"]);
  expect(scene.words.announce.mock.calls).toEqual([["fate", { title: "Sword Lv.1", text: undefined }]]);
});

test("what an event gives is told before its cards come", () => {
  const { flow, scene, wait, shown } = startFlow();
  flow.onGift();
  scene.words.isTellingOutcome = true;
  wait();
  expect(shown).not.toHaveBeenCalled();
  scene.words.isTellingOutcome = false;
  wait();
  expect(shown).toHaveBeenCalledTimes(1);
});

test("what was earned before play opens with it", () => {
  const { flow, scene, shown } = startFlow();
  scene.gameStarted = false;
  flow.onLevelUp(2);
  expect(shown).not.toHaveBeenCalled();
  scene.gameStarted = true;
  flow.openPending();
  expect(shown).toHaveBeenCalledTimes(1);
});

test("who comes back from another card plays for some seconds first, and knows what is still to come", () => {
  const { flow, clock, wait, shown } = startFlow();
  clock.hold("event-choice");
  clock.release("event-choice");
  clock.update(100);
  flow.onLevelUp(2);
  wait(4800);
  expect([shown.mock.calls.length, flow.isOwed]).toEqual([0, true]);
  wait();
  expect([shown.mock.calls.length, flow.isOwed]).toEqual([1, false]);
});

test.each([
  [1, 18_000],
  [2, 12_000],
  [3, 5000],
])("after a choice %s more are made at one stop, %s ms later", (levels, ms) => {
  const { flow, wait, shown } = startFlow();
  flow.onLevelUp(2);
  flow.onSkillSelected("sword");
  for (let level = 3; level < 3 + levels; level++) flow.onLevelUp(level);
  wait(ms - 100);
  expect(shown).toHaveBeenCalledTimes(1);
  wait(100);
  expect(shown).toHaveBeenCalledTimes(2);
  for (let at = 1; at <= levels; at++) {
    expect(shown.mock.lastCall?.[2]).toEqual({ at, of: levels });
    flow.onSkillSelected("sword");
  }
});

test("cards wait for the end of a blow, but not for somebody who strikes all the time", () => {
  const { flow, wait, shown } = startFlow();
  const threaten = () => {
    PlayerFxPolicy.giveWay();
    PlayerFxPolicy.update(100);
  };
  threaten();
  flow.onLevelUp(2);
  wait(1500);
  expect(shown).not.toHaveBeenCalled();
  PlayerFxPolicy.update(500);
  wait();
  expect(shown).toHaveBeenCalledTimes(1);

  flow.onSkillSelected("sword");
  wait(18_000);
  threaten();
  flow.onLevelUp(3);
  wait(3900);
  expect(shown).toHaveBeenCalledTimes(1);
  wait(100);
  expect(shown).toHaveBeenCalledTimes(2);
  PlayerFxPolicy.update(500);
});

test("cards wait while the player looks at a boss, for some seconds at most", () => {
  const { flow, scene, clock, wait, shown } = startFlow();
  scene.bossManager.hasTheEye = (sinceMs) => clock.playTime - sinceMs < 10_000;
  flow.onLevelUp(2);
  wait(9900);
  expect(shown).not.toHaveBeenCalled();
  wait(100);
  expect(shown).toHaveBeenCalledTimes(1);
});

type Flow = ReturnType<typeof startFlow>;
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
  obstacle.set(game);
  flow.onSkillSelected("sword");
  wait();
  wait();
  expect(shown).toHaveBeenCalledTimes(1);
  obstacle.clear(game);
  wait(18_000);
  expect(shown).toHaveBeenCalledTimes(2);
});

test("what a choice has led to is read before the next cards, and the fight waits for it", () => {
  const { flow, scene, clock, wait, shown } = startFlow();
  flow.onLevelUp(2);
  flow.onLevelUp(3);
  scene.words.isTellingDeed = true;
  flow.onSkillSelected("sword");
  wait();
  wait();
  expect([shown.mock.calls.length, clock.isHeld]).toEqual([1, true]);
  scene.words.isTellingDeed = false;
  wait();
  expect(shown).toHaveBeenCalledTimes(2);
  flow.onSkillSelected("sword");
  expect(clock.isHeld).toBe(false);
});

test("a skill that can't be learned doesn't hold the battle, nor does a draw without offers", () => {
  const { flow, scene, wait, shown } = startFlow();
  vi.spyOn(console, "error").mockImplementation(() => {});
  scene.skillSystem.learnSkill = () => {
    throw new Error("broken");
  };
  flow.onLevelUp(2);
  flow.onLevelUp(3);
  scene.skillSystem.getAvailableSkillsForSelection = () => [];
  flow.onSkillSelected("sword");
  wait();
  expect([gameState.isInBattle, gameState.isPaused, shown.mock.calls.length]).toEqual([true, false, 1]);
});
