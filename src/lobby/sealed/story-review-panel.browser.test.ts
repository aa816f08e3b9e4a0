/*
 * Opens the review of old conversations on a real stage while their words are held back, taps
 * several, scrolls, and then lets the words arrive. It checks which tap counts and where the list
 * stands afterwards.
 */
import { expect, onTestFinished, test, vi } from "vitest";
import { seenTexts } from "../../../test/driver/engine";
import { startStage } from "../../../test/stage";
import { translate } from "../../core/locale";
import { memoryStore, setStore } from "../../core/storage/storage";
import { SEALED_STORY, type SealedStory } from "../../i18n/sealed-story";
import { storyProgressSystem } from "../../story/sealed/story-progress-system";
import { createStoryReviewPanel } from "./story-review-panel";

test("an old conversation opens once its words are there, and the review always at its top", async () => {
  let bring = () => {};
  const words = new Promise<{ sealedStory: SealedStory }>((done) => {
    bring = () => done({ sealedStory: {} });
  });
  vi.spyOn(SEALED_STORY, "zh_TW").mockReturnValue(words);
  const told = Array.from({ length: 50 }, (_, k) => k + 1);
  // The store must be in place before loadFromStorage reads it. Segments 1 to 50 count as told.
  setStore(memoryStore([["zovavid_story_progress", JSON.stringify({ unlockedSegments: told })]]));
  storyProgressSystem.loadFromStorage();
  const stage = await startStage();
  onTestFinished(() => stage.destroy());
  const leaveFor = vi.fn();
  Object.assign(stage.scene, { leaveFor });
  const panel = createStoryReviewPanel(stage.scene);
  const find = (words: string) => seenTexts(stage.game).find(({ text }) => text === words);
  const tap = (words: string) => {
    const { x, y } = find(words)!;
    stage.tap(x, y);
    stage.run(500);
  };
  const open = () => {
    panel.open();
    stage.run(500);
  };
  const act = translate("storyReview.actLabel", { act: 1 });
  open();
  tap(act);
  const top = find(act)!.y;
  // This wish is dropped by closing the panel. Of the next two taps the later one wins, so segment
  // 4 is the one that opens.
  tap("2.");
  panel.close();
  open();
  // The row is found without tapping the act again, since opened acts stay open when the panel
  // closes.
  tap("3.");
  tap("4.");

  const finger = stage.press(195, 600);
  // Drags 200 up, which scrolls the list away from its top.
  finger.moveTo(195, 500).moveTo(195, 400);
  stage.run();
  finger.lift();
  stage.run(2000);
  const place = find("7.")!.y;
  expect(leaveFor).not.toHaveBeenCalled();
  bring();
  await vi.waitFor(() => expect(leaveFor).toHaveBeenCalled());
  stage.run();
  expect(leaveFor.mock.calls).toEqual([["StoryScene", { segmentId: 4, reviewMode: true }]]);
  // The arriving words redraw the list, and that must not move it under the player's finger.
  expect(find("7.")!.y).toBe(place);

  panel.close();
  open();
  expect(find(act)!.y).toBe(top);
});
