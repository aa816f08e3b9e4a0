import { expect, test, vi } from "vitest";
import type { BattleScene } from "../battle-scene";
import { RecipeBoonTutorial } from "./recipe-boon-tutorial";

vi.mock("phaser", () => ({ default: { Input: { Events: { POINTER_DOWN: "pointerdown" } } } }));

test("who has read the lesson to its end doesn't get it again, even without a touch", () => {
  const card = { isRead: false };
  const words = { announce: vi.fn(() => card), withdraw() {} };
  const scene = { words, input: { on() {}, off() {} } } as unknown as BattleScene;
  for (const isRead of [false, true, true]) {
    card.isRead = isRead;
    const lesson = new RecipeBoonTutorial(scene);
    lesson.showIfNeeded();
    lesson.destroy();
  }
  expect(words.announce).toHaveBeenCalledTimes(2);
});
