/*
 * Checks what `stillOpen` suggests to a player, using the real chest, wish and achievement
 * systems. Each test brings them to a certain state through their own methods and compares the
 * texts and notes that come back.
 */
import { beforeEach, expect, test } from "vitest";
import { achievementSystem } from "../../account/achievements/achievement-system";
import { chestSystem } from "../../account/chests/chest-system";
import { gameManager } from "../../core/state/game-manager";
import { lastWishSystem } from "../../immortals/last-wish-system";
import { stillOpen } from "./still-open";

/**
 * Gives the notes of the suggestions whose text contains `what`. The empty default lets all of
 * them through.
 */
const told = (realm: "fanren" | "lianqi", what = "") =>
  stillOpen(realm).flatMap(({ text, note }) => (text.includes(what) ? [note] : []));

// The systems are shared between the tests, so chests, wishes and cleared realms are set back
// before each one.
beforeEach(() => {
  chestSystem.reset();
  lastWishSystem.resetAllProgress();
  gameManager.playerData.clearedRealms = [];
});

test("a chest is a reason to fight once a battle has come near to earning it, the nearest first", () => {
  expect(told("fanren", "寶箱")).toEqual([expect.stringContaining("白姬")]);
  chestSystem.startBattleTracking("fanren");
  // 120 seconds are two thirds of the 3:00 in the expected note, enough to bring that chest to the
  // front.
  chestSystem.updateSurvivalTime(120);
  chestSystem.endBattleTracking();
  expect(told("fanren", "寶箱")[0]).toContain("3:00");

  // Whoever is hit for thousands isn't sent for the chest that asks for two hundred.
  chestSystem.unlockRealmChests("lianqi");
  // One won battle from start to end. The conditions are checked while the battle is still being
  // tracked.
  const winHit = (damage: number) => {
    chestSystem.startBattleTracking("lianqi");
    chestSystem.updateDamageTaken(damage);
    chestSystem.recordBossDefeated();
    chestSystem.checkConditionsAfterUnlock("lianqi");
    chestSystem.endBattleTracking();
  };
  // 2400 is twelve times the limit of 200, so the chest isn't mentioned. 300 is one and a half
  // times the limit, and that counts as near.
  winHit(2400);
  expect(told("lianqi", "寶箱")).toEqual([]);
  winHit(300);
  expect(told("lianqi", "寶箱")).toEqual(["受到總傷害不超過 200"]);
});

test("wishes and feats say how much is there, and only immortals of this realm are named", () => {
  lastWishSystem.resetBattleUnlockFlag();
  lastWishSystem.recordFirstSummon("ayuan");
  lastWishSystem.resetBattleUnlockFlag();
  // Nineteen kills leave the wish one short of its twenty.
  for (let i = 0; i < 19; i++) lastWishSystem.recordEliteKill("ayuan");
  achievementSystem.setProgress("battle_100", 90);
  expect(stillOpen("lianqi")).toMatchObject([
    { text: "再遇金剛童子：遺願下一章", note: "擊殺 20 隻精英（19/20）" },
    { text: "成就獎勵：5,000 靈石", note: expect.stringContaining("（90/100）") },
    { text: "遇見新的仙人", note: "這個境界還有 4 位沒見過" },
  ]);
  // The same wish must not turn up in the other realm, where its count would be of no use.
  expect(told("fanren").join()).not.toContain("精英（");
});
