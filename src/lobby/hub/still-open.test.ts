import { expect, test } from "vitest";
import { achievementSystem } from "../../account/achievements/achievement-system";
import { chestSystem } from "../../account/chests/chest-system";
import { gameManager } from "../../core/state/game-manager";
import { lastWishSystem } from "../../immortals/last-wish-system";
import { stillOpen } from "./still-open";

test("whoever has won everywhere is named a chest, a wish or a feat that can be reached", () => {
  gameManager.playerData.clearedRealms = ["fanren", "lianqi"];
  for (const realm of ["lianqi", "zhuji"] as const) chestSystem.unlockRealmChests(realm);
  chestSystem.startBattleTracking("fanren");
  chestSystem.updateSurvivalTime(180);
  expect(stillOpen()).toEqual({ text: "擊敗 2 隻精英怪", note: "凡人期銀寶箱：法寶材料、靈石" });
  chestSystem.recordEliteKill();
  chestSystem.recordEliteKill();
  chestSystem.recordBossDefeated();
  expect(stillOpen()?.note).toContain("煉氣期銅寶箱");
  chestSystem.startBattleTracking("lianqi");
  chestSystem.updateKillCount(80);
  chestSystem.recordBossDefeated();
  chestSystem.checkConditionsAfterUnlock("lianqi");

  // No chest of a closed realm, and no feat that nobody has begun.
  expect(stillOpen()).toBeUndefined();
  lastWishSystem.recordFirstSummon("shi_gang");
  expect(stillOpen()?.text).toBe("不破金剛還有遺願未了");
  achievementSystem.setProgress("battle_10", 10);
  achievementSystem.setProgress("battle_100", 90);
  achievementSystem.setProgress("battle_200", 90);
  expect(stillOpen()?.note).toMatch(/\(90\/100\)$/);
});
