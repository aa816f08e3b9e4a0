/*
 * Plays battles, restarts and damaged saves against the wish system, with fake timers and a store
 * in memory. Each test begins with an empty store and a new system. A restart replaces the system
 * but keeps the store, so only what was written survives it. Unlocking is limited to one chapter a
 * battle, which is why the tests call nextBattle between chapters.
 */
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { eventBus } from "../core/bus/event-bus";
import { GameEvents } from "../core/bus/game-events";
import { gameState } from "../core/state/game-state";
import { type KeyValueStore, memoryStore, setStore } from "../core/storage/storage";
import { LastWishSystem } from "./last-wish-system";
import { wrapWishLine } from "./wish-texts";

const KEY = "lastWish_stats";
let store: KeyValueStore;
let wishes: LastWishSystem;

// The store has to be set before the system is made, since its constructor loads at once.
beforeEach(() => {
  vi.useFakeTimers();
  store = memoryStore();
  setStore(store);
  wishes = new LastWishSystem();
});
afterEach(() => {
  vi.useRealTimers();
});

const stored = () => JSON.parse(store.getItem(KEY) ?? "{}");
const unlocked = (id: string) => wishes.getStats(id)?.unlockedStages;
const times = (count: number, act: () => void) => {
  for (let i = 0; i < count; i++) act();
};
/** Closes the app and starts it again. */
const restart = () => {
  wishes = new LastWishSystem();
};
/**
 * Lifts the limit of one unlock and forgets which chapters were handed out to be told. It checks
 * nothing itself: a chapter that is due waits for the next matching report.
 */
const nextBattle = () => wishes.resetBattleUnlockFlag();
/** What is written from now on under keys of the wishes' own. */
function watchWriting() {
  const write = vi.spyOn(store, "setItem");
  return () => write.mock.calls.filter(([key]) => key.startsWith(KEY));
}

it("keeps an unlocked chapter until it has been told, over battles and restarts", () => {
  wishes.recordFirstSummon("shi_gang");
  expect(unlocked("shi_gang")).toEqual([1]);
  const chapter = { immortalId: "shi_gang", stage: 1 };

  restart();
  nextBattle();
  expect(wishes.getPendingWish()).toEqual(chapter);
  // Not twice on one result screen, even if its claim fails.
  expect(wishes.getPendingWish()).toBeNull();
  nextBattle();
  expect(wishes.getPendingWish()).toEqual(chapter);

  // The claim is saved at once, so the restarted system finds it and has nothing left to tell.
  wishes.claimStageRewards("shi_gang", 1);
  restart();
  expect(wishes.getPendingWish()).toBeNull();
  expect(wishes.isStageRewardsClaimed("shi_gang", 1)).toBe(true);
});

it("unlocks in order, one chapter a battle, each counted from the one before", () => {
  const elites = (count: number) => times(count, () => wishes.recordEliteKill("su_wangji"));
  // These 30 come before the first chapter and go into its baseline. The next 20 make 50 - 30 =
  // 20, which is enough, but the first chapter has used up this battle's unlock.
  elites(30);
  wishes.recordFirstSummon("su_wangji");
  elites(20);
  expect(unlocked("su_wangji")).toEqual([1]);
  nextBattle();
  // A clear isn't what the second chapter waits for, so it stays locked at 20 of 20 until another
  // elite kill is reported.
  wishes.recordClear("su_wangji", "fanren");
  expect(wishes.getStageProgress("su_wangji", 2)).toMatchObject({ current: 20, target: 20 });
  expect(wishes.getStageProgress("su_wangji", 3)).toMatchObject({ current: 0, target: 1 });
  elites(1);
  expect(unlocked("su_wangji")).toEqual([1, 2]);
  // This clear falls in the battle that opened the second chapter, so it can't open the third;
  // only the one after nextBattle does.
  wishes.recordClear("su_wangji", "fanren");
  nextBattle();
  expect(unlocked("su_wangji")).toEqual([1, 2]);
  wishes.recordClear("su_wangji", "fanren");
  expect(unlocked("su_wangji")).toEqual([1, 2, 3]);
  expect(wishes.isNameRevealed("su_wangji")).toBe(true);
});

it("unlocks by the best streak ever, also one from before its chapter was next", () => {
  wishes.recordHitStreak("ayuan", 500);
  // Written straight into the live record, past unlockWish, so this battle's unlock is still free.
  // The streak of 1 doesn't beat 500, but the check runs with the stored best.
  wishes.getStats("ayuan")?.unlockedStages.push(1, 2, 3);
  wishes.recordHitStreak("ayuan", 1);
  expect(unlocked("ayuan")).toEqual([1, 2, 3, 4]);
});

it("opens a chapter of a hundred kills in one battle with any such battle after the one before", () => {
  const battle = (kills: number) => {
    nextBattle();
    gameState.startBattle("fanren");
    times(kills, () => {
      // The count is raised first because recordKill reads it from the battle's state.
      gameState.battleState!.killCount += 1;
      wishes.recordKill("lian_wujin");
    });
  };
  // The best of 150 is set back to 0 when the first chapter unlocks, so it doesn't open the
  // second.
  battle(150);
  wishes.recordFirstSummon("lian_wujin");
  battle(99);
  expect(wishes.getStageProgress("lian_wujin", 2)).toMatchObject({ current: 99, target: 100 });
  // Battles aren't added up: 99 + 50 would pass 100, but the best single battle is still 99.
  battle(50);
  expect(unlocked("lian_wujin")).toEqual([1]);
  battle(100);
  expect(unlocked("lian_wujin")).toEqual([1, 2]);
  expect(wishes.getStageProgress("lian_wujin", 2)).toMatchObject({ current: 100, target: 100 });
});

it("counts from the battle's end after a chapter that unlocked before anything had happened", () => {
  wishes.recordFirstSummon("shi_gang");
  nextBattle();
  // The baseline taken at the unlock is all zeros. The battle's end replaces it with the current
  // counts, so these 200 drop out: 200 - 200 = 0.
  wishes.recordDamageTaken("shi_gang", 200);
  wishes.recordBattleEnd("shi_gang");
  expect(wishes.getStageProgress("shi_gang", 2)).toMatchObject({ current: 0, target: 300 });
});

it("writes kills once a second, and unlocks at once", () => {
  const written = watchWriting();
  times(200, () => wishes.recordKill("shi_gang"));
  expect(written()).toHaveLength(0);
  vi.advanceTimersByTime(1000);
  expect(written()).toHaveLength(1);
  wishes.recordKill("shi_gang");
  // The flush writes what waits and leaves no second write behind: five seconds later there are
  // still two.
  wishes.flushHitStreakSave();
  vi.advanceTimersByTime(5000);
  expect(written()).toHaveLength(2);
  expect(stored().shi_gang.totalKills).toBe(201);
  // No time passes before the next check, so the unlock must have been written without waiting for
  // the timer.
  wishes.recordFirstSummon("shi_gang");
  expect(stored().shi_gang.unlockedStages).toEqual([1]);
});

it("leaves nothing behind when the account goes", () => {
  wishes.recordFirstSummon("shi_gang");
  wishes.recordKill("shi_gang");
  // The kill has left a delayed save. If it outlived the reset, it would write the key again
  // within the five seconds.
  wishes.resetAllProgress();
  vi.advanceTimersByTime(5000);
  expect(store.getItem(KEY)).toBeNull();
  expect(unlocked("shi_gang")).toEqual([]);
});

it("mends a damaged record immortal by immortal", () => {
  store.setItem(
    KEY,
    `{
      "su_wangji": "gone",
      "shi_gang": {
        "firstSummoned": true, "unlockedStages": [1, 2, 2, "3", 9], "claimedStages": {}, "totalKills": -4,
        "eliteKills": 7, "stageBaseValues": { "1": { "eliteKills": 3 }, "2": null }
      },
      "ayuan": { "firstSummoned": true, "unlockedStages": null, "meetCount": 4 },
      "qin_wuyou": { "firstSummoned": true, "unlockedStages": [1, 2, 3] },
      "__proto__": { "firstSummoned": true },
      "somebody_new": { "wishes": 9 }
    }`,
  );
  // Each field is mended by itself: the repeated 2, the text "3" and the chapter 9 are dropped, -4
  // kills become 0, and the sound count of 7 stays.
  restart();
  expect(wishes.getStats("su_wangji")).toMatchObject({ firstSummoned: false, unlockedStages: [] });
  expect(wishes.getStats("shi_gang")).toMatchObject({
    firstSummoned: true,
    unlockedStages: [1, 2],
    claimedStages: [],
    totalKills: 0,
    eliteKills: 7,
    stageBaseValues: { 1: { eliteKills: 3, totalKills: 0 } },
  });
  // Without its first chapter a first meeting has to be had again.
  expect(wishes.getStats("ayuan")).toMatchObject({ firstSummoned: false, meetCount: 4 });
  // From before claims and names were written down.
  expect(wishes.getStats("qin_wuyou")).toMatchObject({ claimedStages: [1, 2, 3], nameRevealed: true });
  // JSON.parse makes this an ordinary key, but no such immortal is known, so it gets no record.
  expect(wishes.getStats("__proto__")).toBeNull();
  expect(wishes.getStats("lian_wujin")).toMatchObject({ firstSummoned: false });

  // An entry under an unknown id isn't loaded as a record, yet saving must carry it along
  // unchanged.
  wishes.saveStats();
  expect(stored().somebody_new).toEqual({ wishes: 9 });
});

it("sets aside a text that can't be read before it writes", () => {
  store.setItem(KEY, "{ shi_gang:");
  // Watching starts before the restart, so that the copy of the unreadable text is caught as the
  // first write, ahead of any new record.
  const written = watchWriting();
  restart();
  wishes.recordFirstSummon("shi_gang");
  expect(written()[0]).toEqual([expect.stringContaining("unreadable"), "{ shi_gang:"]);
  expect(stored().shi_gang.firstSummoned).toBe(true);
});

it("gives recipes and titles through those who keep them", () => {
  const given: string[] = [];
  // push returns the new length, so this answers true, as for a recipe newly learnt.
  wishes.register({ unlockRecipe: (id) => given.push(id) > 0 });
  const heard = vi.fn();
  eventBus.on(GameEvents.WISH_REWARD_GIVEN, heard);
  wishes.giveRewards("su_wangji", 3);
  // The bus is shared by all tests here, so the listener has to be taken off again.
  eventBus.off(GameEvents.WISH_REWARD_GIVEN, heard);
  expect(given).toEqual(["su_wangji_recipe"]);
  expect(heard.mock.calls.map(([{ reward }]) => reward.type)).toEqual(["recipe", "lore"]);
});

it("has nothing to say of one who wishes for nothing", () => {
  expect(wishes.incrementMeetCount("ce_xuzi")).toBe(0);
  wishes.recordFirstSummon("ce_xuzi");
  expect(wishes.getStats("ce_xuzi")).toBeNull();
  expect(wishes.getProgressSummary("ce_xuzi")).toBeNull();
});

// Rows break after 23 characters, not UTF-16 units: the second sign takes two units and must not
// be cut in half. The row with a Latin letter stays whole at 31.
it.each([
  ["山".repeat(46), `${"山".repeat(23)}\n${"山".repeat(23)}`],
  ["𠮷".repeat(24), `${"𠮷".repeat(23)}\n𠮷`],
  [`${"山".repeat(30)}a`, `${"山".repeat(30)}a`],
  ["", ""],
])("wraps %s", (line, wrapped) => {
  expect(wrapWishLine(line)).toBe(wrapped);
});

it("remembers who has gone where it wanted to, and how often it was met", () => {
  wishes.incrementMeetCount("shi_gang");
  wishes.recordFirstSummon("shi_gang");
  wishes.markAscended("shi_gang", "石");
  wishes.markAscended("nobody");
  restart();
  expect([wishes.isAscended("shi_gang"), wishes.getStats("shi_gang")?.ascendedName]).toEqual([true, "石"]);
  expect([wishes.getMeetCount("shi_gang"), wishes.getMeetCount("nobody")]).toEqual([1, 0]);
  // One chapter of four is 25 percent. Without a record the count is taken as 0 of 1, which gives
  // 0 and not a division by zero.
  expect([wishes.getCompletionPercent("shi_gang"), wishes.getCompletionPercent("nobody")]).toEqual([25, 0]);
});

it("finds the lines that need a second row", () => {
  expect(wishes.validateDialogueLengths(500)).toEqual({ valid: true, violations: [] });
  const { valid, violations } = wishes.validateDialogueLengths(10);
  // Needed beside the next check, since every is also true for an empty list.
  expect(valid).toBe(false);
  expect(violations.every(({ length }) => length > 10)).toBe(true);
});
