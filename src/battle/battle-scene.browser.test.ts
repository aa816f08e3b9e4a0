/*
 * Plays whole battles in a real page and checks what the player would see, store or feel under the
 * thumb. A driver starts the game, moves it on by frames or seconds and sends input; the tests
 * read its view, state and storage, and reach into the scene to force what would take long to
 * play, such as a death, a boss or a won fight. Most of them start a battle and then walk to the
 * remains, since the summon there is what sets the fight going. Each test starts a game of its
 * own, but battles within a test share one, so that traces of an earlier battle can show.
 */
import { expect, test, vi } from "vitest";
import { type PlayedGame, startGame } from "../../test/driver/start-game";
import { getLogicalView } from "../core/screen/density";
import type { ResultData } from "./result-data";

/** The game runs in a page of its own. */
const pageOf = ({ game }: PlayedGame) => game.canvas.ownerDocument.defaultView;

const distances = ({ view }: PlayedGame) =>
  view.enemies.map(({ x, y }) => Math.hypot(x - view.player.x, y - view.player.y));

/**
 * Key down and key up get a frame each, so that the game meets them one after the other. Both key
 * and keyCode are set, for listeners that read either.
 */
const pressEscape = async (game: PlayedGame) => {
  for (const type of ["keydown", "keyup"]) {
    pageOf(game)?.dispatchEvent(new KeyboardEvent(type, { key: "Escape", keyCode: 27 }));
    await game.frame();
  }
};

test("remains, summon, first wave: and nothing of it is left after three battles", async () => {
  // Stored as taught beforehand, so that the lesson in walking doesn't come between the start and
  // the summon.
  const taught = JSON.stringify({ completedSequences: ["movement_tutorial"] });
  const game = await startGame({ storage: { zovavid_tutorial: taught } });
  const { view, state } = game;
  await game.startBattle("fanren");
  expect(state.battleState).toMatchObject({ playerHp: 120, playerMaxHp: 120, playerSpirit: 100 });

  game.hold(0, -1);
  await game.waitFor(() => !view.remains, "the summon");
  game.release();
  // Up is negative: the remains must be reached before the hero has gone 124 upwards.
  expect(view.player.y).toBeGreaterThan(-124);
  await game.run(4.5);
  expect(view.enemies).toHaveLength(6);
  expect(Math.min(...distances(game))).toBeGreaterThan(90);
  await game.waitFor(() => state.battleState?.killCount === 6, "the blast", 2);
  // Cards may come up before the fight is under way, so each round answers what is shown and moves
  // on by one frame.
  while (!view.isUnderWay) {
    await game.answer();
    await game.frame();
  }
  // The battle's clock has waited for the card.
  expect(state.battleState?.elapsedTime).toBeLessThan(200);
  // The six of the summon are taken off the kills: with 7 enemies standing and 7 killed, the wave
  // has brought 7 + 7 - 6 = 8.
  await game.run(0.8);
  // The first of the wave may already have fallen.
  expect(view.enemies.length + state.battleState!.killCount - 6).toBeGreaterThanOrEqual(8);

  // Several battles in one game, because a listener or timer that isn't given back shows only
  // after the battle that made it.
  for (let battle = 0; battle < 3; battle++) {
    await game.startBattle("lianqi");
    await game.walkToRemains();
    await game.run(1);
    expect(await game.leftovers()).toEqual({ listeners: 0, timers: 0, tweens: 0, objects: 0 });
  }
  expect(game.errors).toEqual([]);
});

test("a battle always starts: without an immortal, without a card, and when the card never answers", async () => {
  const game = await startGame();
  const { view } = game;
  // Three ways for the summon to fail: it never begins, its card throws, or its card opens and
  // never reports back. In each case enemies must still come.
  const troubles: (() => void)[] = [
    () => vi.spyOn(view.scene.immortalSystem, "startSummon").mockImplementation(() => {}),
    () => {
      for (const card of ["showFullIntro", "showBriefIntro"] as const)
        vi.spyOn(view.scene.immortalIntroOverlay, card).mockImplementation(() => {
          throw new Error("no card");
        });
    },
    () => {
      for (const card of ["showFullIntro", "showBriefIntro"] as const)
        vi.spyOn(view.scene.immortalIntroOverlay, card).mockImplementation(() => {});
    },
  ];
  for (const makeTrouble of troubles) {
    // The trouble is made between the start and the walk, because reaching the remains is what
    // calls the summon.
    await game.startBattle();
    makeTrouble();
    await game.walkToRemains();
    await game.run(1);
    expect(view.enemies).not.toHaveLength(0);
  }
});

test("pause button and Escape hold a running battle, and wake none that something else has stopped", async () => {
  const game = await startGame();
  const { view, state } = game;
  await game.startBattle();
  await game.walkToRemains();
  await game.run(2);

  await game.tap(375, 104);
  // Kept as text, since the enemies and the state are live objects that would change along with
  // what they are compared to.
  const before = JSON.stringify([view.enemies, state.battleState]);
  await game.run(3);
  expect(JSON.stringify([view.enemies, state.battleState])).toBe(before);
  await pressEscape(game);
  await game.run(1);
  expect(JSON.stringify([view.enemies, state.battleState])).not.toBe(before);

  // Hiding the page pauses the battle, and coming back must not resume it: that is left to the
  // player's own tap.
  await game.setHidden(true);
  await game.setHidden(false);
  await game.frame();
  expect(state.isPaused).toBe(true);
  await game.tapText(game.word("pause.resume"));
  expect(state.isPaused).toBe(false);

  state.updatePlayerHp(0);
  await game.waitFor(() => game.shows(game.word("revive.giveUp")), "the offer to get up again");
  // The offer already holds play. Neither Escape nor the pause button may lay a pause menu over it
  // or set the battle going.
  await pressEscape(game);
  await game.tap(375, 104);
  expect(state.isPaused).toBe(true);
  expect(game.shows(game.word("pause.resume"))).toBe(false);

  await game.setHidden(true);
  await game.run(10);
  await game.setHidden(false);
  await game.frame();
  expect(game.shows(game.word("revive.giveUp"))).toBe(true);
});

test("last words can't be paused: they wait while nobody looks, and none of them is lost", async () => {
  const game = await startGame();
  const { view, state } = game;
  await game.startBattle("fanren", { god: true });
  await game.walkToRemains();
  // Sets the battle's time to three minutes instead of playing them; the boss is then due within
  // five seconds.
  state.updateBattleTime(180_000);
  await game.waitFor(() => view.boss, "the boss", 5);
  const boss = view.scene.enemySpawner.getAdvancedBoss()!;
  boss.takeDamage(boss.hp);
  const hint = game.word("boss.clickToContinue");
  await game.waitFor(() => game.shows(hint), "the last words", 2);
  // The words in the lower part of the picture, with their places, as one text: a line that moves
  // on or changes makes the comparison fail.
  const words = () => JSON.stringify(game.texts().filter(({ y }) => y > 650));

  await game.run(0.5);
  await pressEscape(game);
  expect([game.shows(hint), game.shows(game.word("pause.resume"))]).toEqual([true, false]);
  const before = words();
  await game.setHidden(true);
  // Neither twenty seconds out of sight nor a tap meanwhile may move the words on.
  await game.run(20);
  await game.tap(195, 500);
  expect(words()).toBe(before);
  await game.setHidden(false);
  await game.frame();
  expect([words(), game.shows(game.word("pause.resume"))]).toEqual([before, false]);

  // What is asked right after them is touched where it stands.
  const { dropSystem, clock, cameras } = view.scene;
  await game.waitFor(() => dropSystem.isGathering, "the end of her words");
  // Holds play in the midst of the gathering. The view must be back at zoom 1 while held, and must
  // not jump closer again in the frame after the release.
  clock.hold("test");
  await game.run(0.8);
  const zooms = [getLogicalView(cameras.main).zoom];
  clock.release("test");
  await game.frame();
  expect([...zooms, getLogicalView(cameras.main).zoom]).toEqual([1, 1]);
  await game.reachResult();
  expect(view.result?.type).toBe("victory");
});

test("a great blow brings the field closer in one smooth move, and lets go when play is held", async () => {
  const game = await startGame();
  await game.startBattle("fanren", { god: true });
  const { visualEffects, cameras } = game.view.scene;
  // Notes the zoom after every single frame, so that a jump between two of them can't go unseen.
  const watch = async (frames: number) => {
    const zooms: number[] = [];
    for (let i = 0; i < frames; i++) {
      await game.frame();
      zooms.push(getLogicalView(cameras.main).zoom);
    }
    return zooms;
  };
  void visualEffects.zoom("SKILL_ULTIMATE");
  const zooms = await watch(90);
  expect(Math.max(...zooms)).toBeCloseTo(1.15);
  // The largest step between neighbours: after slice(1), index i of the shortened list is one
  // frame later than zooms[i]. For 1, 1.01, 1.03 the steps are 0.01 and 0.02, which passes; a jump
  // straight to 1.15 would be 0.15.
  expect(Math.max(...zooms.slice(1).map((zoom, i) => Math.abs(zoom - zooms[i]!)))).toBeLessThan(0.03);
  expect(zooms.at(-1)).toBe(1);

  void visualEffects.zoom("SKILL_ULTIMATE");
  await watch(15);
  // Fifteen frames in, the zoom is still under way. The hold must bring it back to 1 by itself,
  // though the field's tweens are stopped.
  game.view.scene.clock.hold("test");
  expect((await watch(40)).at(-1)).toBe(1);
  game.view.scene.clock.release("test");

  // From a place beside the hero it also finds back to the middle.
  void game.view.scene.advancedEffects.camera.focusZoom(100, 300, 1.3, 200);
  await watch(14);
  // The middle of the view starts at 195 and heads for 100, so below 150 it has gone almost half
  // of the way.
  expect(getLogicalView(cameras.main).x).toBeLessThan(150);
  await watch(90);
  expect(getLogicalView(cameras.main)).toEqual({ zoom: 1, x: 195, y: 422 });
});

test("a death holds the field: nothing left behind strikes on", async () => {
  const game = await startGame();
  const { view, state } = game;
  // Two ways to die: no life left, or a place beyond the field's edge.
  const falls = [() => state.updatePlayerHp(0), () => view.scene.player.setWorldPosition(2600, 0)];
  for (const fall of falls) {
    await game.startBattle();
    await game.walkToRemains();
    fall();
    await game.waitFor(() => state.isPaused, "the fall", 1);
    const strike = vi.fn();
    // Set on the scene's clock, which a hold brings to a speed of 0. The 100 ms must therefore not
    // run out during the many seconds until the result.
    view.scene.time.delayedCall(100, strike);
    // Whoever says nothing to the offer of another life gives up.
    await game.waitFor(() => view.result, "the result", 15);
    expect(view.result).toMatchObject({ type: "defeat" } satisfies Partial<ResultData>);
    expect(strike).not.toHaveBeenCalled();
  }
});

test("whoever falls sees what comes then as it is, however the fight was shown", async () => {
  // With three defeats in a row stored, the first death brings the foster father and the second
  // the offer of another life, so one battle shows both.
  const game = await startGame({ storage: { consecutive_defeat_count: "3" }, lessons: false });
  const { view, state, events } = game;
  const camera = () => view.scene.cameras.main;
  const isPlain = () =>
    getLogicalView(camera()).zoom === 1 && camera().filters.internal.getActive().length === 0;
  /** In the midst of a great blow, and of a spell that turns the colours. */
  const fall = async (how: () => void) => {
    events.emit("player:screen_filter", { filter_type: "negative", enabled: true });
    void view.scene.visualEffects.zoom("SKILL_ULTIMATE");
    await game.run(0.3);
    // Proves that zoom and filter are really at work before the fall; without it the later check
    // for a plain view could pass for nothing.
    expect(isPlain()).toBe(false);
    how();
    await game.waitFor(() => state.isPaused, "the fall", 1);
    await game.run(0.8);
  };
  await game.startBattle();
  await game.walkToRemains();
  await fall(() => state.updatePlayerHp(0));
  expect(isPlain()).toBe(true);
  await game.waitFor(() => !state.isPaused, "the foster father's farewell", 60);
  // The spell isn't over.
  expect(camera().filters.internal.getActive()).toHaveLength(1);
  // The second death of the same battle. The spell's filter is still active from before and must
  // give way once more, this time to the offer.
  await fall(() => state.updatePlayerHp(0));
  expect([game.shows(game.word("revive.giveUp")), isPlain()]).toEqual([true, true]);

  await game.startBattle();
  await game.walkToRemains();
  await fall(() => view.scene.player.setWorldPosition(2600, 0));
  expect(isPlain()).toBe(true);
});

test("the field's edge warns in play for as long as somebody is out there, and strikes whoever comes too far", async () => {
  const game = await startGame({ lessons: false });
  const { view, state } = game;
  // Puts the hero at a place and lets the game run on before looking, as the banner needs some
  // frames to come or go.
  const isWarned = async (x: number, seconds = 0.4) => {
    view.scene.player.setWorldPosition(x, 0);
    await game.run(seconds);
    return game.shows(game.word("battle.bannerWarning"));
  };
  // A choice of skills would hide the warning.
  state.addExp = () => {};
  await game.startBattle();
  // Before the fight the edge does nothing: 2600 lies beyond the deadly 2500, yet there is neither
  // a warning nor a death.
  expect([await isWarned(2100), await isWarned(2600), state.isPaused]).toEqual([false, false, false]);
  // Back to the middle, from where the walk to the remains sets out.
  await isWarned(0);
  await game.walkToRemains();
  // At 1900 there is no warning, at 2010 it still stands after four seconds, and it goes when the
  // hero returns.
  expect([await isWarned(1900), await isWarned(2010, 4), await isWarned(1900)]).toEqual([false, true, false]);
  // The other side of the field, and the exact limit: -2490 only warns, -2500 already kills.
  expect([await isWarned(-2490), state.isPaused]).toEqual([true, false]);
  await isWarned(-2500);
  expect(state.isPaused).toBe(true);
});

test("the foster father gives a life back, and his visit takes none of the battle's time", async () => {
  const game = await startGame({ storage: { consecutive_defeat_count: "3" } });
  const { view, state } = game;
  await game.startBattle();
  await game.walkToRemains();
  state.updatePlayerHp(0);
  await game.waitFor(() => state.isPaused, "the foster father", 1);
  const { clock } = view.scene;
  // Taken as a number at this moment; the clock itself runs on. Up to 60 seconds of visit may add
  // less than 100 ms to it.
  const { playTime } = clock;
  await game.waitFor(() => !state.isPaused, "his farewell", 60);
  expect(clock.playTime - playTime).toBeLessThan(100);
  expect(clock.isHeld).toBe(false);
  expect(state.battleState?.playerHp).toBeGreaterThan(120);
  // The app may die before the battle ends.
  const { progressState } = JSON.parse(game.storage.getItem("zovavid_save_slot0") ?? "{}");
  expect(progressState.achievementProgress.father_spirit?.current).toBe(1);
});

test("a won fight is won, also for whoever falls or leaves afterwards", async () => {
  const game = await startGame();
  const { view, state, events } = game;
  const perfect = vi.fn();
  events.on("achievement:perfectClear", perfect);
  const ends = [() => state.updatePlayerHp(0), () => view.scene.endBattle(false)];
  for (const end of ends) {
    await game.startBattle("lianqi");
    await game.walkToRemains();
    const { bossManager, dropSystem, player, controls, cameras } = view.scene;
    // Marks the fight as one with a boss, so that it can be won at once without bringing one in.
    bossManager.isBossFight = true;
    events.emit("player:screen_filter", { filter_type: "negative", enabled: true });
    events.emit("player:control_invert", true);
    view.scene.winFight();
    // No spell outlives it.
    expect([cameras.main.filters.internal.getActive(), controls.isInverted]).toEqual([[], false]);
    // The app may die before the boss has said its last words.
    const { playerData, progressState } = JSON.parse(game.storage.getItem("zovavid_save_slot0") ?? "{}");
    expect(playerData.clearedRealms).toEqual(["lianqi"]);
    expect(progressState.chestProgress.chests.lianqi_gold).toBe("unlocked");
    // What falls after the boss, out of the player's reach, neither holds up the victory nor is lost.
    dropSystem.spawnDrop({ type: "spirit_stone", x: player.worldX + 400, y: player.worldY, value: 1000 });
    // The defeat comes after the win and before the result is shown, the stretch in which it could
    // still spoil the victory.
    end();
    await game.waitFor(() => view.result, "the result", 5);
    expect(view.result).toMatchObject({ type: "victory", realm: "lianqi" } satisfies Partial<ResultData>);
    expect(view.result?.lingshiGained).toBeGreaterThanOrEqual(1000);
  }
  // Once for each of the two battles: what happens after the win must not report it again.
  expect(perfect).toHaveBeenCalledTimes(2);
});

test("the thumb's way sets the direction; keys, inversion and a lost window", async () => {
  const game = await startGame();
  const { view } = game;
  await game.startBattle();
  const { controls, player } = view.scene;
  // The spy sees the direction that reaches the hero, after inversion, while the joystick is read
  // for the raw one.
  const setInput = vi.spyOn(player, "setInput");

  game.hold(0.6, 0.8);
  await game.frame();
  expect(controls.joystick.x).toBeCloseTo(0.6);
  expect(controls.joystick.y).toBeCloseTo(0.8);
  game.events.emit("player:control_invert", true);
  await game.frame();
  expect(setInput.mock.lastCall?.[0]).toBeCloseTo(-0.6);

  pageOf(game)?.dispatchEvent(new Event("blur"));
  await game.frame();
  // The inversion is still on and can turn 0 into -0, which toEqual tells apart from 0; hence the
  // absolute values.
  expect(setInput.mock.lastCall?.map(Math.abs)).toEqual([0, 0]);
});

test("a thumb steers from beside the picture, and goes on when it leaves it", async () => {
  const game = await startGame();
  await game.startBattle();
  const { joystick } = game.view.scene.controls;
  const { canvas } = game.game;
  const { body } = canvas.ownerDocument;
  const box = canvas.getBoundingClientRect();
  // Sent to the page's body and not to the canvas, as for a thumb that lies beside the picture.
  // The identifier tells one finger from another.
  const touch = (type: string, x: number, identifier = 7) => {
    const at = { identifier, target: body, pageX: x, pageY: box.top + 500 };
    body.dispatchEvent(new TouchEvent(type, { changedTouches: [new Touch(at)], bubbles: true }));
  };
  // The stick's middle is where the thumb comes down: 30 to the left of it steers left, and back
  // at the starting point the direction is 0.
  touch("touchstart", box.right + 60);
  touch("touchmove", box.right + 30);
  expect(joystick.x).toBeLessThan(0);
  touch("touchmove", box.right + 60);
  expect(joystick.x).toBeCloseTo(0);
  touch("touchmove", box.right + 30);
  touch("touchend", box.right + 30);
  expect(joystick.x).toBe(0);

  game.hold(0, -1);
  // A mouse with its button down, far to the right of the picture. The stick must still follow it,
  // to within 0.05 of full right.
  const outside = { clientX: box.right + 1000, clientY: box.top + 600, buttons: 1, bubbles: true };
  body.dispatchEvent(new MouseEvent("mousemove", outside));
  await game.frame();
  expect(joystick.x).toBeCloseTo(1, 1);
  game.release();
  expect(joystick.x).toBe(0);

  // Who was called away with the thumb down comes back with another touch.
  touch("touchstart", box.right + 60);
  await game.setHidden(true);
  await game.setHidden(false);
  await game.tapText(game.word("pause.resume"));
  await game.run(0.6);
  // Finger 7 never sent its touchend, yet the stick must follow finger 8.
  touch("touchstart", box.right + 60, 8);
  touch("touchmove", box.right + 30, 8);
  expect(joystick.x).toBeLessThan(0);
  touch("touchend", box.right + 30, 8);
});

test("between cards and joystick the thumb is never lost", async () => {
  const game = await startGame();
  const { view } = game;
  await game.startBattle("fanren", { immortal: "su_wangji", god: true });
  await game.walkToRemains();
  const { controls, skillChoice, skillSelectPanel } = view.scene;
  skillChoice.showLevelUpSelection();
  await game.waitFor(() => view.cardAt(0), "a choice of skills");
  await game.run(0.6);
  await game.tap(view.cardAt(0)!.x, view.cardAt(0)!.y);
  // The cards are still fading away under it.
  expect(skillSelectPanel.visible).toBe(true);
  // Put down while the panel is still visible: the fading cards must not swallow the touch that is
  // meant for the stick.
  game.hold(1, 0);
  await game.run(0.4);
  expect(controls.joystick.x).toBeCloseTo(1);

  skillChoice.showLevelUpSelection();
  await game.waitFor(() => view.cardAt(0), "the next choice");
  // Read with the thumb still down.
  await game.run(1.5);
  game.release();
  // The thumb was let go just before, over an open choice. That must not use up the next tap,
  // which has to pick a card and close the panel.
  await game.tap(view.cardAt(1)!.x, view.cardAt(1)!.y);
  await game.run(0.4);
  expect(skillSelectPanel.visible).toBe(false);
});

test("only whoever has just learned to walk is shown the way", async () => {
  const game = await startGame();
  const hint = () => game.shows(game.word("battle.moveHint"));
  const isTaught = () => game.storage.getItem("zovavid_tutorial")?.includes("movement_tutorial");
  await game.startBattle();
  expect(hint()).toBe(false);
  // Taps through the lesson until the storage says it is done; the limit of 30 rounds ends the
  // loop if that never happens.
  for (let taps = 0; !isTaught() && taps < 30; taps++) {
    await game.run(0.5);
    await game.tap(195, 500);
  }
  await game.run(0.1);
  expect(hint()).toBe(true);
  game.hold(0, 1);
  await game.run(1.5);
  expect(hint()).toBe(false);

  // The lesson is stored by now, so the next battle shows no hint and nothing holds play.
  await game.startBattle();
  await game.run(2);
  expect(hint()).toBe(false);
  expect(game.state.isPaused).toBe(false);
});
