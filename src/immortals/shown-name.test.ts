/*
 * Leads the shared lastWishSystem through its chapters and checks which name comes out after each
 * step. Progress would carry over between tests, so each begins with a reset on a fresh memory
 * store.
 */
import { beforeEach, expect, it } from "vitest";
import { memoryStore, setStore } from "../core/storage/storage";
import { lastWishSystem } from "./last-wish-system";
import { getShownName, inKnownWords } from "./shown-name";

beforeEach(() => {
  setStore(memoryStore());
  lastWishSystem.resetAllProgress();
});

it("calls an immortal by title, by name and by a new name, as its chapters are told", () => {
  const id = "lian_wujin";
  expect(getShownName(id)).toBe("無燼真君");
  for (const stage of [1, 2, 3, 4]) lastWishSystem.unlockWish(id, stage);
  expect(getShownName(id)).toBe("煉無燼");
  // Unlocking the four chapters gave only the plain name; the new one needs them ended too.
  for (const stage of [1, 2, 3, 4]) lastWishSystem.endChapter(id, stage);
  expect(getShownName(id)).toBe("煉無燼·涅槃");
});

it("keeps Ayuan's name out of his lines until his third chapter tells it", () => {
  const line = "阿元來了！";
  for (const stage of [1, 2]) lastWishSystem.unlockWish("ayuan", stage);
  expect(inKnownWords("ayuan", line)).toBe("大個子來了！");
  lastWishSystem.unlockWish("ayuan", 3);
  expect(inKnownWords("ayuan", line)).toBe(line);
});
