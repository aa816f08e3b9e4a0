/*
 * Tests the chest system through its public methods, from earning chests in a battle to claiming,
 * saving and loading them. Each test gets its own ChestSystem on its own bus. The inventory, the
 * random source, the storage and the save system are shared, so the tests compare stone balances
 * before and after instead of expecting fixed totals.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { EventBus } from "../../core/bus/event-bus";
import { GameLogger } from "../../core/logger";
import { setRandom } from "../../core/random";
import { saveSystem } from "../../core/save/save-system";
import { gameState } from "../../core/state/game-state";
import { memoryStore, setStore } from "../../core/storage/storage";
import { inventorySystem } from "../../items/inventory-system";
import { ChestSystem } from "./chest-system";

let chests: ChestSystem;
beforeEach(() => {
  chests = new ChestSystem(new EventBus());
});
// Two tests fix the random source; it must not stay fixed for the next one.
afterEach(() => setRandom());

test("a won boss fight earns the realm's chests and opens the next realm's", () => {
  chests.startBattleTracking("fanren");
  chests.updateSurvivalTime(180);
  chests.recordEliteKill();
  chests.recordEliteKill();
  chests.recordBossDefeated();
  // By now these chests are earned, and opening the realm again must not set them back: only
  // locked chests change.
  chests.unlockRealmChests("fanren");
  chests.unlockRealmChests("lianqi");
  // Has to come before endBattleTracking, which clears the battle that this call marks as won.
  chests.checkConditionsAfterUnlock("fanren");
  expect(chests.getBattleTracking()).toMatchObject({ eliteKills: 2, isWon: true });
  const achievedChests = ["fanren_copper", "fanren_silver", "fanren_gold"];
  expect(chests.endBattleTracking()).toMatchObject({ realm: "fanren", achievedChests });
  expect(chests.getBattleTracking()).toBeUndefined();
  // The list of earned chests outlives the battle record; the next startBattleTracking empties it.
  expect(chests.getCurrentBattleAchieved()).toEqual(achievedChests);
  expect(chests.getClaimableChests().map(({ id }) => id)).toEqual(achievedChests);
  // The battle took place in fanren, so its numbers earn nothing in lianqi, which is merely open
  // now.
  expect(chests.getChestStatus("lianqi_copper")).toBe("not_achieved");
  expect(chests.getChestStatus("zhuji_copper")).toBe("locked");
});

// The limit of 200 is inclusive: 200 passes and 201 fails. Without a win even 0 damage earns
// nothing.
test.each([
  { damage: 200, won: true, state: "unlocked" },
  { damage: 201, won: true, state: "not_achieved" },
  { damage: 0, won: false, state: "not_achieved" },
])("$damage damage, won: $won: the low-damage chest is $state", ({ damage, won, state }) => {
  chests.unlockRealmChests("lianqi");
  chests.startBattleTracking("lianqi");
  chests.updateDamageTaken(damage);
  if (won) chests.checkConditionsAfterUnlock("lianqi");
  chests.endBattleTracking();
  expect(chests.getChestStatus("lianqi_silver")).toBe(state);
});

test("a chest gives exactly the list that was shown, once", () => {
  setRandom(() => 0);
  chests.startBattleTracking("fanren");
  chests.updateSurvivalTime(180);
  const before = inventorySystem.spiritStones;
  const rewards = chests.rollChestRewards("fanren_copper");
  // Rolling alone must leave the inventory untouched.
  expect(inventorySystem.spiritStones).toBe(before);
  expect(rewards).toEqual([
    { type: "lingshi", amount: 50 },
    { type: "material", itemId: "mat_lingmian", amount: 1 },
    { type: "material", rarity: "white", amount: 1 },
  ]);
  expect(chests.confirmChestClaim("fanren_copper", rewards ?? [])).toBe(true);
  // The first confirmation left the chest "claimed", so the second is refused and the balance
  // below grows by 50 only once.
  expect(chests.confirmChestClaim("fanren_copper", rewards ?? [])).toBe(false);
  expect([inventorySystem.spiritStones - before, chests.getClaimedCount()]).toEqual([50, 1]);
});

// Runs once for each of the two keys, because a refusal of either one must hold back the other as
// well.
test.each(["zovavid_inventory", "zovavid_save_slot0"])(
  "a gift and the chest's mark reach the device together, though it refuses %s for a while",
  (refused) => {
    GameLogger.setLevel(0);
    const device = memoryStore();
    let isFull = false;
    // Behaves like the memory store, except that it throws for the one refused key while isFull is
    // set.
    setStore({
      ...device,
      setItem(key, text) {
        if (isFull && key === refused) throw new Error("full");
        device.setItem(key, text);
      },
    });
    const read = (key: string) => JSON.parse(device.getItem(key) ?? "{}");
    const onDevice = () => [
      read("zovavid_inventory").spiritStones,
      read("zovavid_save_slot0").progressState.chestProgress.chests.fanren_copper,
    ];
    // The save has to contain this test's chests, since onDevice reads their state back from the
    // slot.
    gameState.register({ chests });
    chests.startBattleTracking("fanren");
    chests.updateSurvivalTime(180);
    inventorySystem.addSpiritStones(1);
    saveSystem.load();
    saveSystem.save();
    const stones = inventorySystem.spiritStones;

    isFull = true;
    chests.confirmChestClaim("fanren_copper", [{ type: "lingshi", amount: 50 }]);
    inventorySystem.addSpiritStones(1);
    // Both records still show the state before the claim, although only one key was refused.
    expect(onDevice()).toEqual([stones, "unlocked"]);

    isFull = false;
    saveSystem.save();
    // The 50 stones from the chest and the single one added during the refusal arrive with the
    // mark: 50 + 1 = 51.
    expect(onDevice()).toEqual([stones + 51, "claimed"]);
    setStore(memoryStore());
  },
);

test("a save that lacks a realm's chests gets them fresh", () => {
  // "odd" is no chest state, so that entry falls back to the fresh value, "not_achieved" in
  // fanren. huashen_gold is absent from the save and becomes "locked".
  chests.importProgress({ chests: { fanren_copper: "claimed", fanren_silver: "odd" }, claimedCount: 1 });
  expect(
    ["fanren_copper", "fanren_silver", "huashen_gold"].map((id) => chests.getChestStatus(id as never)),
  ).toEqual(["claimed", "not_achieved", "locked"]);
});

test("a chest can be opened in one step, doubled, and not again", () => {
  GameLogger.setLevel(0);
  setRandom(() => 0);
  chests.startBattleTracking("fanren");
  chests.updateSurvivalTime(180);
  const before = inventorySystem.spiritStones;
  // The same chest gives 50 stones when it isn't doubled.
  expect(chests.claimChest("fanren_copper", true)).toContainEqual({ type: "lingshi", amount: 100 });
  expect(chests.claimChest("fanren_copper")).toBeUndefined();
  expect(inventorySystem.spiritStones - before).toBe(100);
  expect(chests.getRealmChestStatus("fanren")).toEqual({
    copper: "claimed",
    silver: "not_achieved",
    gold: "not_achieved",
  });
  expect(chests.getClaimableMilestones()).toEqual([]);
});
