/*
 * Plays a battle up to the boss's fall and checks that the victory is stored in one piece. The
 * watched device keeps a snapshot of the stored texts in `moments` as the game writes, and
 * victoryOn() turns a snapshot into the few facts that matter. The snapshots from just before the
 * fall to the lobby are then compared with two states, without the victory and with it, and
 * nothing in between may occur. Last, a new game starts from the snapshot taken at the fall, to
 * show that it can go on from there.
 */
import { expect, test } from "vitest";
import { startGame } from "../../test/driver/start-game";
import { type Texts, watchedDevice } from "../../test/driver/watched-device";
import { GameLogger } from "../core/logger";
import { settleJournal } from "../core/storage/journal";
import { memoryStore } from "../core/storage/storage";

/** What the game finds of the victory when it starts again from there. */
function victoryOn(texts: Texts) {
  // The snapshot goes into a store of its own, and the journal is settled before anything is read,
  // so that writes still waiting there count as well.
  const device = memoryStore(Object.entries(texts));
  settleJournal(device);
  const read = (key: string) => JSON.parse(device.getItem(key) ?? "{}");
  const { playerData, progressState } = read("zovavid_save_slot0");
  const { bestRecords, chestProgress, achievementProgress: feats = {}, totalKills } = progressState;
  const { clearCount, bossKills } = read("lastWish_stats").ling_shuangyue;
  return {
    realms: playerData.clearedRealms,
    record: bestRecords.lianqi.cleared,
    kills: totalKills > 0,
    chests: ["lianqi_silver", "lianqi_gold", "zhuji_copper"].map((id) => chestProgress.chests[id]),
    feats: ["realm_lianqi", "boss_kill_10", "no_death_clear"].map((id) => feats[id]?.current ?? 0),
    wishes: [clearCount, bossKills],
    stones: read("zovavid_inventory").spiritStones ?? 0,
    defeats: device.getItem("consecutive_defeat_count"),
  };
}

test("a victory is whole from the moment the boss falls, whenever the game may end before the lobby", async () => {
  // Of what was begun and taken back.
  GameLogger.setLevel(0);
  const { device, moments } = watchedDevice({
    intro_completed: "true",
    consecutive_defeat_count: "2",
    consecutive_defeat_realm: "lianqi",
  });
  let game = await startGame({ storage: device, lessons: false });
  const { view } = game;
  await game.startBattle("lianqi", { immortal: "ling_shuangyue", god: true });
  await game.walkToRemains();
  game.state.updateBattleTime(300_000);
  await game.waitFor(() => view.boss, "the boss", 5);
  const boss = view.scene.enemySpawner.getAdvancedBoss();
  // The index of the last snapshot without the victory. It has to be taken right before the blow,
  // since the comparison below starts from it.
  const before = moments.length - 1;
  boss?.takeDamage(boss.hp);
  // Nothing is awaited between the blow and this line, so what the victory stores must be written
  // within takeDamage() itself. A write put off to a later frame would be missing from this
  // snapshot.
  const fallen = moments.length - 1;
  // The demon's fate and the ring that it may leave wait for an answer.
  for (let answers = 0; answers < 100 && !game.scenes.includes("ResultScene"); answers++) {
    await game.answer();
    await game.run(0.3);
  }
  for (let taps = 0; !game.shows(game.word("result.returnToLobby")); taps++) {
    if (taps > 60) throw new Error(game.describe());
    await game.tap(195, 500);
    await game.run(0.2);
  }
  await game.run(1);

  const [none, whole] = [victoryOn(moments[before]!), victoryOn(moments[fallen]!)];
  expect(whole).toMatchObject({
    realms: ["lianqi"],
    record: true,
    chests: ["unlocked", "unlocked", "not_achieved"],
    feats: [1, 1, 1],
    wishes: [1, 1],
    defeats: "0",
  });
  expect(whole.stones).toBeGreaterThanOrEqual(none.stones + 100);
  const seen = moments.slice(before).map(victoryOn);
  // The first snapshot with the record marks the turn. If it is at 3, snapshots 0 to 2 must equal
  // `none` and those from 3 on must equal `whole`, so a chest or feat stored apart from the record
  // fails the test.
  const first = seen.findIndex(({ record }) => record);
  for (const [write, { stones, ...victory }] of seen.entries()) {
    const { stones: least, ...expected } = write < first ? none : whole;
    expect(victory).toEqual(expected);
    // A ring that is thrown away brings some more.
    expect(stones).toBeGreaterThanOrEqual(least);
  }

  // The story that belongs to it is told as soon as the game is back.
  game = await startGame({ storage: memoryStore(Object.entries(moments[fallen]!)), lessons: false });
  await game.tapText(game.word("buttons.start"));
  await game.waitForScene("IntroStoryScene");
  await game.run(1);
  await game.tapText(game.word("story.skipIntro"));
  await game.tapText(game.word("story.confirmSkip"));
  await game.waitForScene("LobbyScene");
  await game.run(1);
  expect(game.scenes).toEqual(["LobbyScene"]);
  expect(game.errors).toEqual([]);
});
