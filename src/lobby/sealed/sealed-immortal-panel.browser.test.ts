/*
 * Plays a claim in the sealed panel twice on a real stage: first with a story that fails to load,
 * then with one that arrives late. The stepped clock stands in for wall time, while stage.run
 * moves the scene's own timers.
 */
import { expect, onTestFinished, test, vi } from "vitest";
import { seenTexts } from "../../../test/driver/engine";
import { SteppedClock } from "../../../test/driver/stepped-clock";
import { startStage } from "../../../test/stage";
import { eventBus } from "../../core/bus/event-bus";
import { translate } from "../../core/locale";
import { setWallClock } from "../../core/time";
import { SEALED_STORY, type SealedStory } from "../../i18n/sealed-story";
import { storyProgressSystem } from "../../story/sealed/story-progress-system";
import { createSealedImmortalPanel } from "./sealed-immortal-panel";

test("a claim waits for her words, and only words that can't be had refuse it", async () => {
  const clock = new SteppedClock(Date.now());
  setWallClock(clock);
  const story = vi.spyOn(SEALED_STORY, "zh_TW").mockRejectedValue(new Error("refused"));
  const stage = await startStage();
  onTestFinished(() => {
    setWallClock();
    stage.destroy();
  });
  const [leaveFor, say] = [vi.fn(), vi.fn()];
  Object.assign(stage.scene, { leaveFor });
  eventBus.on("toast:show", say);
  const panel = createSealedImmortalPanel(stage.scene);
  const find = (words: string) => seenTexts(stage.game).find(({ text }) => text === words);
  const open = () => {
    panel.open();
    stage.run(500);
  };
  const claim = () => {
    // The button is found by its label, so this fails unless a claim is on offer. The second tap
    // lands while the first one is still waiting.
    const { x, y } = find(translate("sealedImmortal.claimReward"))!;
    stage.tap(x, y);
    stage.tap(x, y);
    // The button is brought up to date each second.
    stage.run(2500);
    expect(find(translate("preload.loading"))).toBeDefined();
  };
  const left = () => storyProgressSystem.getRemainingDialogues();

  open();
  claim();
  // Each retry moves the clock on by 2000, until the load gives up and the refusal is told.
  await vi.waitFor(() => {
    clock.advance(2000);
    expect(say).toHaveBeenCalledOnce();
  });
  // A refused claim must not use up one of the day's conversations.
  expect(left()).toBe(5);

  let bring = () => {};
  const words = new Promise<{ sealedStory: SealedStory }>((done) => {
    bring = () => done({ sealedStory: {} });
  });
  story.mockReturnValue(words);
  // Two claims now wait for the same words, but closing the panel has dropped the first. The count
  // may therefore fall by just one, from 5 to 4.
  claim();
  panel.close();
  open();
  claim();
  expect(left()).toBe(5);
  bring();
  await vi.waitFor(() => expect(left()).toBe(4));
  // Longer than the 800 ms the panel waits before it leaves for the story.
  stage.run(1000);
  expect(leaveFor).toHaveBeenCalledExactlyOnceWith("StoryScene", { segmentId: 1 });
  // The tap before the panel was closed has asked for nothing.
  expect(say).toHaveBeenCalledOnce();
});
