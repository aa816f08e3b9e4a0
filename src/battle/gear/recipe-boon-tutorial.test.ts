/*
 * Checks when the boon lesson is announced and when it counts as read, with a stubbed scene and a
 * fresh store for each test, so no mark carries over.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { memoryStore, setStore } from "../../core/storage/storage";
import type { BattleScene } from "../battle-scene";
import { RecipeBoonTutorial } from "./recipe-boon-tutorial";

// Vitest hoists this above the imports; the tutorial reads POINTER_DOWN as soon as it loads.
vi.mock("phaser", () => ({ default: { Input: { Events: { POINTER_DOWN: "pointerdown" } } } }));

beforeEach(() => setStore(memoryStore()));

test("who has read the lesson to its end doesn't get it again, even without a touch", () => {
  const card = { isRead: false };
  const words = { announce: vi.fn(() => card), withdraw() {} };
  const scene = { words, input: { on() {}, off() {} } } as unknown as BattleScene;
  // The unread card leaves no mark, so the second lesson is announced too; destroying that one
  // stores the mark, and the third stays silent.
  for (const isRead of [false, true, true]) {
    card.isRead = isRead;
    const lesson = new RecipeBoonTutorial(scene);
    lesson.showIfNeeded();
    lesson.destroy();
  }
  expect(words.announce).toHaveBeenCalledTimes(2);
});

test("a lesson that found no room in the fight doesn't keep the victory waiting", () => {
  const announce = vi.fn((_kind: string, _words: { isTrue(): boolean }) => ({ isRead: false }));
  const scene = { isFightWon: false, words: { announce }, input: { on() {} } };
  new RecipeBoonTutorial(scene as unknown as BattleScene).showIfNeeded();
  const { isTrue } = announce.mock.calls[0]![1];
  expect(isTrue()).toBe(true);
  scene.isFightWon = true;
  expect(isTrue()).toBe(false);
});
