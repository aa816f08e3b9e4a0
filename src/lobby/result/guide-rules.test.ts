/*
 * Checks when a story is due after a defeat or a victory, and that none comes twice. The rules
 * read both the store and the game state, so each test starts with an empty store in memory and a
 * reset state.
 */
import { beforeEach, expect, test } from "vitest";
import type { ResultType } from "../../battle/result-data";
import type { RealmId } from "../../core/config";
import { gameState } from "../../core/state/game-state";
import { memoryStore, setStore, storage } from "../../core/storage/storage";
import { guideKey, guideOnReturn, isDefeatGuideDue } from "./guide-rules";

const ended = (type: ResultType, realm: RealmId) => ({ type, realm });

beforeEach(() => {
  setStore(memoryStore());
  gameState.resetAll();
});

test("a beginner is consoled once, and never after a victory in fanren", () => {
  expect(isDefeatGuideDue(ended("close_defeat", "fanren"))).toBe(true);
  expect(isDefeatGuideDue(ended("defeat", "lianqi"))).toBe(false);
  expect(isDefeatGuideDue(ended("victory", "fanren"))).toBe(false);
  storage.setItem(guideKey("defeat", "fanren"), "true");
  expect(isDefeatGuideDue(ended("defeat", "fanren"))).toBe(false);

  // The new store forgets the story noted above, so the last answer can only come from the realm
  // being cleared.
  setStore(memoryStore());
  gameState.progressState.bestRecords.fanren.cleared = true;
  expect(isDefeatGuideDue(ended("defeat", "fanren"))).toBe(false);
});

test("the first victories in the first and in the last open realm have a story, once", () => {
  expect(guideOnReturn(ended("victory", "fanren"))).toBe("victory");
  expect(guideOnReturn(ended("breakthrough", "fanren"))).toBeUndefined();
  expect(guideOnReturn(ended("breakthrough", "lianqi"))).toBe("realmSeal");
  expect(guideOnReturn(ended("defeat", "lianqi"))).toBeUndefined();
  // Written out instead of built with guideKey(), so a change to the stored names makes this test
  // fail.
  storage.setItem("first_clear_fanren_guide", "true");
  storage.setItem("zovavid_realm_seal_shown_lianqi", "true");
  expect(guideOnReturn(ended("victory", "fanren"))).toBeUndefined();
  expect(guideOnReturn(ended("victory", "lianqi"))).toBeUndefined();
});
