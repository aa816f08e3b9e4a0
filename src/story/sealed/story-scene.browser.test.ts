/*
 * Plays conversations through a started game and checks what the player sees and what is left in
 * storage. The first test walks from the lobby into a conversation and back by taps alone; the
 * others begin at a chosen segment. Taps alternate with short runs of the game, so that the scene
 * can react before the next step.
 */
import { expect, test } from "vitest";
import { startGame } from "../../../test/driver/start-game";
import { tellSegment } from "../../../test/driver/story-teller";
import type { StoryScene } from "./story-scene";

const MORNING = new Date(2026, 2, 9, 10).getTime();

test("a first visit: what she has kept, the first conversation, and home again", async () => {
  const game = await startGame({ lessons: false, time: MORNING });
  await game.open("LobbyScene");
  const knock = async () => {
    const { x, y } = game.texts().find(({ text }) => text === game.word("lobby.sealedImmortal"))!;
    // The label only serves to find the spot; the tap lands 47 above it.
    await game.tap(x, y - 47);
    await game.run(0.5);
  };
  await knock();
  await game.tapText(game.word("sealedImmortal.claimReward"));
  await game.waitForScene("StoryScene");
  expect(game.shows("幡中之影")).toBe(true);
  const { scene } = game.game;
  // The bound of sixty taps turns a conversation that never completes into a failed check instead
  // of an endless loop.
  for (let taps = 0; scene.getScene<StoryScene>("StoryScene").engine?.state !== "complete"; taps++) {
    expect(taps).toBeLessThan(60);
    await game.tap(195, 400);
    await game.run(0.5);
  }
  await game.waitFor(() => game.shows(game.word("story.segmentEnd")), "the way out");
  // Whoever closes the app here has heard all of it.
  expect(JSON.parse(game.storage.getItem("zovavid_story_progress") ?? "{}").favorability).toBe(5);
  // The fade takes no second wish to leave.
  for (let taps = 0; taps < 4; taps++) await game.tap(195, 400);
  await game.waitForScene("LobbyScene");
  expect(game.state.progressState.storySegmentId).toBe(2);
  await knock();
  // One of the five talks of the day is used up, so 4 remain. The favour of 5 is shown against 21,
  // where the second stage begins.
  const dailyRemaining = game.word("sealedImmortal.dailyRemaining", { remaining: 4, max: 5 });
  expect([game.shows(dailyRemaining), game.shows("5 / 21")]).toEqual([true, true]);
  expect(game.errors).toEqual([]);
});

test("an answer counts once, and a conversation heard again changes nothing", async () => {
  const game = await startGame({ lessons: false, time: MORNING });
  const answer = async (counts: boolean) => {
    await tellSegment(game, 8, { counts });
    await game.run(1);
    await game.tap(195, 725);
    await game.run(1);
    await game.tapText(game.word("story.skip"));
    await game.run(0.5);
    await game.tapText(game.word("story.skipButton"));
    await game.waitForScene("LobbyScene");
    return JSON.parse(game.storage.getItem("zovavid_story_progress") ?? "{}").favorability;
  };
  // Both tellings share one game and its storage, so a second 20 shows that the repeat added
  // nothing to the first.
  expect([await answer(true), await answer(false)]).toEqual([20, 20]);
});

test.each(["zh_TW", "en", "ja"] as const)("all fifty conversations fit the page in %s", async (locale) => {
  const game = await startGame({ lessons: false, locale, density: 3 });
  const faults: string[] = [];
  for (let segment = 1; segment <= 50; segment++) {
    // Faults are gathered instead of thrown, so that one run names every line that doesn't fit,
    // with its segment.
    const read = ({ page }: StoryScene) => {
      for (const { text, y, bottom, right } of page.lines)
        if (!text || y < page.top || bottom > page.bottom || right > 367) faults.push(`${segment}: ${text}`);
    };
    await tellSegment(game, segment, { read });
  }
  expect([...new Set(faults)]).toEqual([]);
});

test("a long conversation waits for whoever reads calmly", async () => {
  const game = await startGame({ lessons: false, locale: "ja" });
  await game.open("StoryScene", { segmentId: 38, reviewMode: true });
  const { engine, page } = game.game.scene.getScene<StoryScene>("StoryScene");
  // The set holds the line objects themselves, so two lines with the same words stay apart.
  const shown = new Set(page.lines);
  // Nobody taps in this loop: lines may leave the page only at the pace of a calm reader.
  while (engine?.state !== "complete") {
    await game.run(0.2);
    for (const line of page.lines) shown.add(line);
  }
  const gone = [...shown].filter((line) => !page.lines.includes(line));
  // Without lines that have left, the next check would pass on an empty list.
  expect(gone.length).toBeGreaterThan(5);
  expect(gone.filter(({ unread }) => unread > 0).map(({ text }) => text)).toEqual([]);
});
