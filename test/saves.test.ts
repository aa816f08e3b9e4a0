/*
 * Checks that a save survives a death between two writes, a damaged record and the import of
 * another player's code. startApp loads the app's modules afresh on a given key-value store and
 * hands out their systems, the actions work on those, and saved turns the outcome into plain data
 * that can be compared. Before the tests, one app is played to fill `start`, the texts of a device
 * with progress, from which they set out. Clock and random numbers are fixed, so two runs of the
 * same action may differ only through what the device held.
 */
import { afterAll, beforeAll, expect, test, vi } from "vitest";
import { parseRecord } from "../src/core/save/save-record";
import { type KeyValueStore, memoryStore } from "../src/core/storage/storage";
import { type Texts, watchedDevice } from "./driver/watched-device";

/**
 * Each start sets the clock back to this moment, so an app that is started again does not differ
 * from the first one by the time.
 */
const START = 1_800_000_000_000;

/** The app starts with what the device holds, without its screen. */
async function startApp(device: KeyValueStore) {
  // Empties the module cache, so the imports below build new systems without the memory of the app
  // before. This is why they are dynamic imports inside the function; systems imported at the top
  // would be shared by all starts.
  vi.resetModules();
  vi.setSystemTime(START);
  // Stubbed before the imports, so that a module which reads localStorage while it loads already
  // finds this device.
  vi.stubGlobal("localStorage", device);
  const { setRandom } = await import("../src/core/random");
  // Every roll gives 0.5, so a repeated action draws the same rewards as the undisturbed one and
  // the two saves can be equal.
  setRandom(() => 0.5);
  const { saveSystem, trackAchievements } = await import("../src/services");
  const { grantMissedTitles } = await import("../src/account/missed-titles");
  const { chestSystem: chests } = await import("../src/account/chests/chest-system");
  const { CHESTS_BY_REALM } = await import("../src/account/chests/chest-catalogue");
  const { ChestClaim } = await import("../src/lobby/chests/chest-claim");
  const { supporterSystem: titles } = await import("../src/account/supporter-system");
  const { lastWishSystem: wishes } = await import("../src/immortals/last-wish-system");
  const { inventorySystem: bag } = await import("../src/items/inventory-system");
  const { craftingSystem: forge } = await import("../src/items/crafting-system");
  const { drawRecipe } = await import("../src/items/recipe-draw");
  const { petManager: pets } = await import("../src/pets/pet-manager");
  const { petHatchSystem: hatchery } = await import("../src/pets/pet-hatch-system");
  const { shopSystem: shop } = await import("../src/account/shop/shop-system");
  const offers = await import("../src/account/shop/shop-catalogue");
  const { AD_GIFTS, getRemaining, watchForGift } = await import("../src/account/shop/ad-gifts");
  const { achievementSystem: feats } = await import("../src/account/achievements/achievement-system");
  const { claimReward } = await import("../src/account/achievements/achievement-rewards");
  const { getAchievements } = await import("../src/account/achievements/achievement-catalogue");
  const library = await import("../src/skills/library/skill-library");
  const { spiritRoot } = await import("../src/account/spirit-root/spirit-root");
  const { isDefeatGuideDue } = await import("../src/lobby/result/guide-rules");
  const { endGuide } = await import("../src/lobby/result/guide-gifts");
  const story = await import("../src/story/sealed/story-deeds");
  const { rememberEnding } = await import("../src/account/endings");
  const { storyProgressSystem: sealed } = await import("../src/story/sealed/story-progress-system");
  // The order matters: the steps after load work on what the device held, and without load they
  // would work on an empty account.
  saveSystem.init();
  saveSystem.load();
  grantMissedTitles();
  trackAchievements();
  bag.ensureBaseRecipesUnlocked();
  // The claim is checked before anything is rolled. If the chest was already claimed before the
  // restart, `rewards` is false and nothing is given.
  const openDoubled = () => {
    const [copper] = CHESTS_BY_REALM.fanren;
    const rewards = copper && chests.canClaimChest(copper.id) && chests.rollChestRewards(copper.id);
    if (rewards) new ChestClaim(copper, rewards).takeDoubled();
  };
  const allOffers = [...offers.SHOP_LIMITED_ITEMS, ...offers.SHOP_MATERIAL_ITEMS, ...offers.SHOP_PET_ITEMS];
  // Buys only while today's count is 0, so a purchase that was recorded before the app died is not
  // made twice. An unknown id buys nothing, which the action's test notices because the save stays
  // as it was.
  const buyFirst = (wanted: string) => {
    const offer = allOffers.find(({ id }) => id === wanted);
    if (offer && shop.getBoughtToday(offer) === 0) shop.purchaseItem(offer);
  };
  // The remaining count equals the daily limit only before the first ad of the day. Once one is
  // recorded, the repeated action watches none.
  const watchFirst = async (wanted: string) => {
    const gift = AD_GIFTS.find(({ type }) => type === wanted);
    if (gift && getRemaining(gift) === gift.dailyLimit) await watchForGift(gift);
  };
  // Has no check of its own for a feat already claimed: turning down the second claim is left to
  // claimReward.
  const claimFeat = (wanted: string) => {
    const feat = getAchievements().find(({ id }) => id === wanted);
    if (feat) claimReward(feat);
  };
  return {
    saveSystem,
    buyFirst,
    watchFirst,
    feats,
    claimFeat,
    chests,
    openDoubled,
    titles,
    wishes,
    bag,
    forge,
    drawRecipe,
    pets,
    hatchery,
    library,
    spiritRoot,
    isDefeatGuideDue,
    endGuide,
    rememberEnding,
    story,
    sealed,
  };
}
/**
 * Derived from startApp, so that a system added to its result is at once known to the actions.
 */
type App = Awaited<ReturnType<typeof startApp>>;

/**
 * Only the two fields given here are filled in; the cast stands in for the rest of a battle's
 * result.
 */
const DEFEAT = { type: "defeat", realm: "fanren" } as Parameters<App["isDefeatGuideDue"]>[0];

/** What changes more than one record, done whenever the game offers it. */
const ACTIONS: Readonly<Record<string, (app: App) => void | Promise<void>>> = {
  "meet an immortal": ({ wishes }) => wishes.recordFirstSummon("shi_gang"),
  "hear an immortal's last wish": ({ wishes }) => {
    // Read anew from the app at hand: after a restart in which the wish was already recorded as
    // heard, it is no longer the pending one.
    const wish = wishes.getPendingWish();
    if (wish) wishes.endChapter(wish.immortalId, wish.stage);
  },
  "be consoled after a defeat": ({ isDefeatGuideDue, endGuide }) => {
    if (isDefeatGuideDue(DEFEAT)) endGuide("defeat", "fanren");
  },
  "buy a skill": ({ library }) => void library.unlockSkill("poison_gu"),
  "buy a recipe": ({ drawRecipe, bag }) => {
    // A recipe already in the bag means that the draw was stored before the app died, and a second
    // draw would give one too many.
    if (bag.getItemsByType("recipe").length === 0) drawRecipe("fanren");
  },
  "refine a talent": ({ spiritRoot }) => {
    // Without the check, a repetition after the stored upgrade would go from level 1 to 2, while
    // the undisturbed run ends at 1.
    if (spiritRoot.getTalentLevel("combat") === 0) spiritRoot.upgradeTalent("combat");
  },
  "open a chest": ({ chests }) =>
    void chests.confirmChestClaim("fanren_copper", [{ type: "lingshi", amount: 50 }]),
  "open a chest and double it": ({ openDoubled }) => openDoubled(),
  "claim a milestone": ({ chests }) => void chests.claimMilestone(6),
  "buy things for the bag": ({ buyFirst }) => buyFirst("limited_daily_mat"),
  "buy materials of chance": ({ buyFirst }) => buyFirst("mat_basic_pack"),
  "buy food and essence": ({ buyFirst }) => buyFirst("limited_daily_pet"),
  "buy an egg": ({ buyFirst }) => buyFirst("pet_egg_rare"),
  "watch an ad for spirit stones": ({ watchFirst }) => watchFirst("lingshi"),
  "watch an ad for stamina": ({ watchFirst }) => watchFirst("stamina"),
  "claim a feat for spirit stones": ({ claimFeat }) => claimFeat("battle_10"),
  "claim a feat for a recipe": ({ claimFeat }) => claimFeat("boss_kill_10"),
  "claim a feat for a frame": ({ claimFeat }) => claimFeat("elite_kill_100"),
  "wear another title": ({ titles }) => titles.setSelectedTitle("開荒先驅"),
  "unlock an incubator": ({ hatchery }) => {
    // PETS has two slots. After a stored unlock there are three, so the repetition does not pay
    // for a fourth.
    if (hatchery.getHatchingSlots().length === 2) hatchery.unlockSlot();
  },
  "lay an egg into an incubator": ({ hatchery }) => void hatchery.startHatching("cold_egg"),
  "let an egg hatch": () => void vi.advanceTimersByTime(1000),
  "feed a pet": ({ pets }) => {
    // The pet starts without experience, so 0 means not yet fed. A missing pet gives undefined,
    // which is not 0, and nothing is fed.
    if (pets.getPetById("hungry")?.exp === 0) pets.feedPet("hungry", "pet_food_small");
  },
  "let a pet evolve": ({ pets }) => void pets.evolvePet("grown"),
  "craft a piece": ({ forge }) => void forge.craft("recipe_yinqi_cloth"),
  "enhance a piece": ({ forge }) => void forge.enhance("weapon_poyao_sword"),
  "refine a piece": ({ forge }) => void forge.refine("weapon_poyao_sword"),
  "take a piece apart": ({ forge }) => void forge.decompose("weapon_poyao_sword"),
  "take what the sealed one has kept": ({ story }) => void story.claimReward(),
  "hear a conversation with her to its end": ({ story, sealed }) => {
    if (sealed.getNextSegmentId() === 1) story.finishSegment(1);
  },
  "let a beaten demon go": ({ rememberEnding }) => rememberEnding("wuyin_purified"),
  "wear another piece": ({ bag }) => void bag.equipItem("boots_jifeng", "shoes"),
};

/** Everything that a save holds, but for the time. */
function saved({ saveSystem }: App) {
  // Saving first brings the stored save up to what the systems hold now. This writes to the device
  // too, so calling it adds to a watched device's moments.
  expect(saveSystem.save()).toBe(true);
  const { playerData, progressState, externalSystems } = parseRecord(saveSystem.exportSave() ?? "");
  return { playerData, progressState, externalSystems };
}

/**
 * Raw records, put on the device before the first start. The warm egg has lain since time 0, so a
 * second of timers is enough for it; the empty slot is for the cold egg. One pet is there to be
 * fed, the other to evolve.
 */
const PETS = {
  petHatchSystem: {
    eggs: [{ id: "cold_egg" }],
    hatchingSlots: [{ id: "warm_egg", startTime: 0 }, null],
  },
  petManager: {
    ownedPets: [
      { id: "hungry", configId: "flame_spirit" },
      { id: "grown", configId: "fog_fox", level: 10 },
    ],
    petEssence: 10,
  },
};

/** What a player with some battles behind them has on the device. */
let start: Texts;
beforeAll(async () => {
  // Must stay in force for the whole file: from here on time passes only where a test advances it.
  vi.useFakeTimers();
  const { device, moments } = watchedDevice(
    Object.fromEntries(Object.entries(PETS).map(([key, record]) => [key, JSON.stringify(record)])),
  );
  const app = await startApp(device);
  app.bag.addSpiritStones(40_000);
  // Each for one action and no more.
  const items = { mat_lingmian: 3, geng_jing: 3, refine_stone: 2, pet_food_small: 1 };
  for (const [id, count] of Object.entries(items)) app.bag.addItem(id, count);
  for (const id of ["weapon_poyao_sword", "boots_tayun_cloth", "boots_jifeng"]) app.bag.addItem(id);
  // Something has to be on the feet already, so that wearing the other boots is an exchange and
  // not just a first piece.
  app.bag.equipItem("boots_tayun_cloth", "shoes");
  app.wishes.recordFirstSummon("su_wangji");
  app.wishes.resetBattleUnlockFlag();
  // Prepares the actions on chests: six claimed ones for milestone 6, and a copper chest that can
  // be opened.
  app.chests.importProgress({ claimedCount: 6, chests: { fanren_copper: "unlocked" } });
  // Each feat stands exactly at the number in its id, for instance 10 for battle_10, so its reward
  // can be claimed.
  for (const [id, progress] of Object.entries({ battle_10: 10, boss_kill_10: 10, elite_kill_100: 100 }))
    app.feats.setProgress(id, progress);
  app.saveSystem.save();
  // The device as it was after the last write, which is the save just made.
  start = moments.at(-1) ?? {};
}, 300_000);
afterAll(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test.each(Object.entries(ACTIONS))(
  "%s: an app that dies on the way costs nothing and gives nothing twice",
  async (_, act) => {
    const { device, moments } = watchedDevice(start);
    const app = await startApp(device);
    const before = saved(app);
    // Counted after `saved`, whose own writes belong to the state before the action and are not to
    // be replayed.
    const first = moments.length;
    await act(app);
    const undisturbed = saved(app);
    // An action that changes nothing would pass the loop below without proving anything, so it
    // fails here.
    expect(undisturbed).not.toEqual(before);
    // Restarts once for each write since the action began, those of the closing save included.
    // With three writes there are three restarts: from the texts after the first, the second and
    // the third. The player then does the same again, and each time the outcome must be that of
    // the undisturbed run.
    for (const [died, texts] of moments.slice(first).entries()) {
      const again = await startApp(memoryStore(Object.entries(texts)));
      await act(again);
      expect(saved(again), `after write ${died + 1}`).toEqual(undisturbed);
    }
  },
  60_000,
);

test("whichever record is damaged comes back as the last save knew it", async () => {
  const { device, moments } = watchedDevice(start);
  const app = await startApp(device);
  // Lets the timers that are due within a second fire before the state to compare with is taken.
  vi.advanceTimersByTime(1000);
  const before = saved(app);
  const texts = moments.at(-1) ?? {};
  // Takes the records whose text begins like a JSON list or object. Losing the last nine
  // characters breaks such a text: {"petEssence":10} becomes {"petEss. A plain value such as a
  // language would only become another value.
  const records = Object.keys(before.externalSystems ?? {}).filter((key) => /^[[{]/.test(texts[key] ?? ""));
  // Makes sure that the filter has found records, since an empty list would let the loop pass
  // unseen.
  expect(records).toContain("petManager");
  for (const key of records) {
    const again = await startApp(
      memoryStore(Object.entries({ ...texts, [key]: texts[key]?.slice(0, -9) ?? "" })),
    );
    expect(saved(again), key).toEqual(before);
  }
}, 60_000);

test("a beginner's code on a rich device leaves nothing of the rich one but what belongs to the device", async () => {
  const beginner = await startApp(memoryStore());
  beginner.saveSystem.save();
  // The code is made before the two actions. They are then done here and again after the import,
  // so the imported account must also allow them just as a beginner's does.
  const result = beginner.saveSystem.exportSaveCode();
  if (!result.success) throw new Error(result.error);
  const acts = [ACTIONS["meet an immortal"], ACTIONS["be consoled after a defeat"]];
  for (const act of acts) await act?.(beginner);
  const expected = saved(beginner);

  const ofDevice = { game_locale: "ja", zovavid_player_uuid: "me", zovavid_redeemed_codes: "[]" };
  // Traces of the rich player, which the import has to remove, while the texts in `ofDevice` have
  // to stay.
  const ofPlayer = {
    zovavid_tutorial: '{"completedSequences":["movement_tutorial"]}',
    consecutive_defeat_count: "2",
    achievements_data: '[{"id":"battle_10","current":10}]',
  };
  const { device, moments } = watchedDevice({ ...start, ...ofDevice, ...ofPlayer });
  const rich = await startApp(device);
  expect(rich.saveSystem.importSaveCode(result.code)).toEqual({ success: true });
  // Starts from the last write after the import, which shows that the new account has reached the
  // device and not only the memory of the running app.
  const restarted = await startApp(memoryStore(Object.entries(moments.at(-1) ?? {})));
  for (const app of [rich, restarted]) {
    for (const act of acts) await act?.(app);
    const { externalSystems, ...record } = saved(app);
    expect({ ...record, externalSystems }).toEqual({
      ...expected,
      externalSystems: { ...expected.externalSystems, ...ofDevice },
    });
  }
}, 60_000);
