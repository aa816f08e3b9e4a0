/*
 * Checks the codex rules against the real catalogue and the real lastWishSystem, with storage in
 * memory. Names, order and hint texts are written out, so a change to the catalogue or the wording
 * has to be made here too.
 */
import { beforeEach, expect, it, vi } from "vitest";
import { memoryStore, setStore } from "../../core/storage/storage";
import { lastWishSystem } from "../../immortals/last-wish-system";
import { codexEntries, describeNextUnlock, getUnlockHint, isImmortalUnlocked, teaserOf } from "./codex-rules";

// lastWishSystem is a single shared object, so without these resets a summon in one test would
// unlock immortals in the next.
beforeEach(() => {
  setStore(memoryStore());
  lastWishSystem.resetAllProgress();
  lastWishSystem.resetBattleUnlockFlag();
});

it("lists all immortals by realm, and knows whom the player has met", () => {
  // Sorting is stable, so within a realm the catalogue's own order stands.
  expect(codexEntries().map(({ id }) => id)).toEqual([
    ...["su_wangji", "lian_wujin", "shi_gang", "ce_xuzi"],
    ...["qin_wuyou", "ling_shuangyue", "zhong_daniu", "zhuge_yunzhou", "ayuan"],
  ]);
  expect(isImmortalUnlocked("ayuan")).toBe(false);
  lastWishSystem.recordFirstSummon("ayuan");
  expect(isImmortalUnlocked("ayuan")).toBe(true);
  expect(isImmortalUnlocked("ce_xuzi")).toBe(false);
});

// The limit itself stays whole, one character more is cut to 22 and dots, and an empty opening
// falls back to number and title.
it.each([
  ["山".repeat(22), "山".repeat(22)],
  ["山".repeat(23), `${"山".repeat(22)}...`],
  ["", "Ch.1 鐵壁"],
])("shows how the latest chapter begins: %s", (chapterIntro, shown) => {
  lastWishSystem.recordFirstSummon("shi_gang");
  // Fetched before the spy takes over, so the mock changes only two fields of a real stage.
  const stage = lastWishSystem.getWishContent("shi_gang", 1)!;
  const spy = vi
    .spyOn(lastWishSystem, "getWishContent")
    .mockReturnValue({ ...stage, chapterIntro, title: "鐵壁" });
  expect(teaserOf("shi_gang")).toBe(shown);
  spy.mockRestore();
});

it("says what each chapter takes", () => {
  const stages = lastWishSystem.getConfig("shi_gang")!.stages;
  expect(stages.map(getUnlockHint)).toEqual(["首次召喚", "承傷300", "被圍攻時擊殺 3 隻", "擊敗Boss"]);
});

it("tells what the next chapter takes", () => {
  lastWishSystem.recordFirstSummon("qin_wuyou");
  expect(describeNextUnlock("qin_wuyou")).toBe("下一個解鎖：擊殺 20 隻精英");
  lastWishSystem.resetBattleUnlockFlag();
  // Exactly the 20 kills that the first hint asks for, so the description has to move on.
  for (let i = 0; i < 20; i++) lastWishSystem.recordEliteKill("qin_wuyou");
  expect(describeNextUnlock("qin_wuyou")).toBe("下一個解鎖：通關1次");
});
