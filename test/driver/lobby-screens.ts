/*
 * Maps screen names to functions that bring a driven game to a view of the lobby, a battle's
 * result or the credits. Lobby screens open the scene, mostly open a panel through its
 * panelManager, and run the clock until it stands; result screens mostly hand a made-up battle to
 * the ResultScene. Chests, spirit stones, feats and player data live in shared systems, and small
 * helpers put in what a screen needs. That has to happen before the panel or scene showing it
 * opens, or the display must be refreshed or reopened.
 */
import type { AchievementId } from "../../src/account/achievements/achievement-catalogue";
import { achievementSystem } from "../../src/account/achievements/achievement-system";
import { chestSystem } from "../../src/account/chests/chest-system";
import { supporterSystem } from "../../src/account/supporter-system";
import type { ResultData } from "../../src/battle/result-data";
import { GameConfig } from "../../src/core/config";
import { getDataText, type UiKey } from "../../src/core/locale";
import { saveSystem } from "../../src/core/save/save-system";
import { gameManager } from "../../src/core/state/game-manager";
import { inventorySystem } from "../../src/items/inventory-system";
import type { LobbyScene } from "../../src/lobby/lobby-scene";
import { STONE_SHOWS } from "../../src/lobby/secrets/stone-shows";
import type { PanelType } from "../../src/ui/panel-type";
import type { BattleDriver } from "./battle-driver";

type Screen = (game: BattleDriver) => Promise<unknown>;

/**
 * The victory that showResult starts from. A screen names only what differs, and everything else
 * stays: a defeat that changes just its type still shows 412 kills and level 17.
 */
const BATTLE: ResultData = {
  type: "victory",
  realm: "fanren",
  duration: 183_400,
  killCount: 412,
  eliteKillCount: 6,
  damageDealt: 184_200,
  expGained: 2310,
  lingshiGained: 186,
  fragmentsGained: 24,
  materialsGained: [],
  specialRewards: [],
  levelBefore: 1,
  levelAfter: 17,
  immortalId: "su_wangji",
  achievedChests: ["fanren_copper", "fanren_silver", "fanren_gold"],
};

/** After the consolation that a first defeat brings. */
async function showResult(game: BattleDriver, result: Partial<ResultData>): Promise<void> {
  game.storage.setItem("defeat_guide_shown", "true");
  await game.open("ResultScene", { ...BATTLE, ...result });
  await game.run(3);
}

/**
 * Looks the scene up afresh on each call, so it is to be used only after the LobbyScene has been
 * opened.
 */
const lobbyOf = (game: BattleDriver) => game.game.scene.getScene<LobbyScene>("LobbyScene");

/** The lobby with one of its places open. */
async function visit(game: BattleDriver, place: PanelType): Promise<void> {
  await game.open("LobbyScene");
  lobbyOf(game).panelManager.open(place);
  await game.run(1);
}

/** Chests in each of their states, for whoever has opened so many. */
function earnChests(claimedCount: number): void {
  // The chest states are the same for every caller and only the count differs, so a screen varies
  // nothing but how many have been opened.
  chestSystem.importProgress({
    chests: { fanren_copper: "unlocked", fanren_silver: "claimed", fanren_gold: "unlocked" },
    claimedCount,
  });
}

/** Up to the choice between all and twice as much. */
async function openGoldChest(game: BattleDriver): Promise<void> {
  await visit(game, "chest");
  earnChests(6);
  // The panel was opened before the chests were earned, so it is closed and opened again to show
  // them.
  lobbyOf(game).panelManager.closeAll().open("chest");
  await game.run(0.5);
  // Copper and gold are both unlocked, so the button's word can stand on the screen more than
  // once, and the last one is taken. If there is none, reading x and y throws here, before any
  // tap.
  const { x, y } = game.texts().findLast(({ text }) => text === game.word("chest.openBtn"))!;
  await game.tap(x, y);
}

/** The treasury, for somebody who owns so many spirit stones. */
async function enterShop(game: BattleDriver, spiritStones: number, tab: UiKey = "shop.tabDaily") {
  // The stones are added to what is there, so the inventory is emptied first: 700 then means 700,
  // whatever an earlier screen left. Both steps come before the visit, so the shop opens with the
  // right purse.
  inventorySystem.reset();
  inventorySystem.addSpiritStones(spiritStones);
  await visit(game, "shop");
  await game.tapText(game.word(tab));
  await game.run(0.5);
}

/** Exactly these feats, each so far. */
function achieve(progress: Partial<Record<AchievementId, number>>): void {
  // Clearing first keeps feats of an earlier screen from mixing in. With first_battle at 1 and
  // boss_kill_10 at 10, those two are the only ones with progress set.
  achievementSystem.clear();
  for (const [id, current] of Object.entries(progress)) achievementSystem.setProgress(id, current);
}

/** A page of the feats, for somebody who has come so far. */
async function showFeats(
  game: BattleDriver,
  progress: Partial<Record<AchievementId, number>>,
  page: UiKey = "achievement.tabBattle",
): Promise<void> {
  await game.open("LobbyScene");
  // Set before the panel opens, so that its pages are drawn from these figures.
  achieve(progress);
  lobbyOf(game).panelManager.open("achievement");
  await game.run(0.5);
  await game.tapText(game.word(page));
  await game.run(0.5);
}

/** The button at the right end of a setting's row. */
async function tapRow(game: BattleDriver, label: UiKey): Promise<void> {
  // The label gives only the height of the row; the button is taken to be at 310 across in every
  // row. The label has to match as a whole text, and without a match the tap goes to height 0.
  const row = game.texts().find(({ text }) => text === game.word(label));
  await game.tap(310, row?.y ?? 0);
  await game.run(1);
}

/** Home, and what a battle has brought. */
export const LOBBY_SCREENS: Readonly<Record<string, Screen>> = {
  lobby: async (game) => {
    await game.open("LobbyScene");
    await game.run(2);
  },
  "lobby-chest-condition": async (game) => {
    await game.open("LobbyScene");
    earnChests(2);
    // The lobby was drawn before the chests were earned, so it has to be told to draw its figures
    // again.
    lobbyOf(game).updateDisplay();
    await game.run(0.5);
    await game.tap(326, 455);
  },
  "lobby-pioneer": async (game) => {
    supporterSystem.setSelectedTitle("開荒先驅");
    await game.open("LobbyScene");
    await game.run(2);
  },
  "lobby-titles": async (game) => {
    await game.open("LobbyScene");
    // The title is found by the text it shows, so the chosen title is asked for rather than
    // written out here.
    await game.tapText(supporterSystem.getSelectedTitle());
    await game.run(1);
    supporterSystem.setSelectedTitle("");
  },
  "lobby-stele": async (game) => {
    // Fills in a blank page only where no store link is set; a link that is already there stays.
    // It comes before the lobby opens, so the scene is built with a link in either case.
    GameConfig.EXTERNAL_LINKS.STORE ||= "about:blank";
    // One realm cleared and the next one selected, changed and saved before the scene opens. The
    // screen after this one clears both realms instead and is otherwise built the same way.
    gameManager.updatePlayerData({ clearedRealms: ["fanren"], selectedRealm: "lianqi" });
    saveSystem.save();
    await game.open("LobbyScene");
    await game.run(1);
  },
  "lobby-all-won": async (game) => {
    gameManager.updatePlayerData({ clearedRealms: ["fanren", "lianqi"], selectedRealm: "lianqi" });
    saveSystem.save();
    await game.open("LobbyScene");
    await game.run(1);
  },
  "lobby-stele-words": async (game) => {
    await game.open("LobbyScene");
    await game.tap(50, 357);
    await game.run(1);
  },
  "lobby-road-ahead": (game) => visit(game, "devProgress"),
  "lobby-hoarder": async (game) => {
    await game.open("LobbyScene");
    await game.run(1);
    // The show is started directly on the scene, without the taps that would lead to it. The
    // seconds run afterwards decide which moment of it is seen.
    STONE_SHOWS.hoarder(lobbyOf(game));
    await game.run(2.5);
  },
  "lobby-seven-eleven": async (game) => {
    await game.open("LobbyScene");
    await game.run(1);
    STONE_SHOWS.sevenEleven(lobbyOf(game));
    await game.run(3.8);
  },
  "lobby-closed-place": async (game) => {
    await visit(game, "divination");
  },
  "lobby-library": (game) => visit(game, "skillLibrary"),
  "lobby-chests": async (game) => {
    await game.open("LobbyScene");
    // Falls between opening the scene and opening the panel, so the panel needs no second opening
    // as it does in openGoldChest.
    earnChests(12);
    lobbyOf(game).panelManager.open("chest");
    await game.run(1);
  },
  "lobby-chest-detail": async (game) => {
    await visit(game, "chest");
    await game.tapText(game.word("chest.goldChest"));
  },
  "lobby-chest-bursts": openGoldChest,
  "lobby-chest-rewards": async (game) => {
    // openGoldChest stops right at the tap and runs no time after it. Used alone it shows the
    // first instant of the opening; two seconds later the rewards are there.
    await openGoldChest(game);
    await game.run(2);
  },
  "lobby-chest-gains": async (game) => {
    await openGoldChest(game);
    await game.run(2);
    // The choice can be tapped only once the rewards have appeared, hence the two seconds before
    // it. The short run afterwards catches the gains while they are fresh.
    await game.tapText(game.word("chest.watchAdDouble"));
    await game.run(0.4);
  },
  "lobby-settings": (game) => visit(game, "settings"),
  "lobby-language": async (game) => {
    await visit(game, "settings");
    await tapRow(game, "settings.language");
  },
  "lobby-backup": async (game) => {
    await visit(game, "settings");
    await tapRow(game, "settings.saveBackup");
  },
  "lobby-redeem": async (game) => {
    await visit(game, "settings");
    await tapRow(game, "settings.redeemCode");
  },
  "lobby-about": async (game) => {
    await visit(game, "settings");
    await game.tapText(game.word("settings.about"));
    await game.run(1);
  },
  "lobby-delete": async (game) => {
    await visit(game, "settings");
    await tapRow(game, "settings.deleteAccount");
  },
  "lobby-talents": async (game) => {
    await game.open("LobbyScene");
    await game.run(0.5);
    // Nothing is reset here, so the 9000 come on top of whatever the inventory already holds.
    inventorySystem.addSpiritStones(9000);
    gameManager.updatePlayerData({ reincarnationTalents: { combat: 5, survival: 4, resource: 0 } });
    lobbyOf(game).panelManager.open("spiritRoot");
    await game.run(1);
  },
  shop: (game) => enterShop(game, 700),
  "shop-material": (game) => enterShop(game, 2400, "shop.tabMaterial"),
  "shop-pet": (game) => enterShop(game, 123_456, "shop.tabPet"),
  "shop-ask": async (game) => {
    await enterShop(game, 700);
    // The ware is found by the figure it shows, so this depends on something in the daily tab
    // being marked 600. The half second lets the question come up, which the next screen then
    // confirms.
    await game.tapText("600");
    await game.run(0.5);
  },
  "shop-bought": async (game) => {
    await enterShop(game, 700);
    await game.tapText("600");
    await game.run(0.5);
    await game.tapText(game.word("shop.confirmBuy"));
    await game.run(0.3);
  },
  "shop-gift": async (game) => {
    await enterShop(game, 700);
    await game.tapText(game.word("shop.watch"));
    await game.run(0.3);
  },
  achievements: async (game) => {
    await game.open("LobbyScene");
    achieve({ first_battle: 1, battle_10: 12, battle_100: 12, kill_1000: 3412, elite_kill_100: 100 });
    // Has to follow achieve, which begins by clearing the system; a claim made earlier would not
    // outlast it.
    achievementSystem.setClaimed("first_battle");
    lobbyOf(game).panelManager.open("achievement");
    await game.run(1);
  },
  "achievements-special": async (game) => {
    const progress = {
      father_spirit: 1,
      opportunity_first: 1,
      wuyin_purified: 1,
      opportunity_all_reactions: 7,
    };
    await showFeats(game, progress, "achievement.tabSpecial");
  },
  "achievements-claimed": async (game) => {
    // Nothing is claimed beforehand, so there is a claim button to tap on the battle page, which
    // showFeats opens by default.
    await showFeats(game, { first_battle: 1, boss_kill_10: 10 });
    await game.tapText(game.word("buttons.claim"));
    await game.run(0.4);
  },
  "achievements-frames": async (game) => {
    await showFeats(
      game,
      { collect_immortal_10: 10, collect_pet_10: 10, recipe_15: 3 },
      "achievement.tabCollect",
    );
    await game.tapText(game.word("buttons.claim"));
    await game.run(4);
  },
  "lobby-frame": async (game) => {
    gameManager.updatePlayerData({ equippedFrame: "omniscient" });
    await game.open("LobbyScene");
    await game.run(1);
  },
  result: (game) =>
    showResult(game, {
      // As long as names get, and more than there is room for.
      materialsGained: ["mat_yaogu", "mat_yuanqi", "mat_yinhun", "mat_lingmian", "mat_huyao"].map((id) =>
        getDataText("materials", id, "name"),
      ),
      specialRewards: [game.word("result.skillBook"), game.word("result.skillBook")],
    }),
  "result-defeat": (game) =>
    showResult(game, { type: "close_defeat", immortalId: "shi_gang", achievedChests: [] }),
  "result-fallen": (game) => showResult(game, { type: "defeat", achievedChests: [] }),
  "result-wish": async (game) => {
    // Or the story of this victory would stand before every later visit home.
    game.storage.setItem("first_clear_fanren_guide", "true");
    // This result comes from a battle that is really fought and won, not from the made-up one, so
    // the way from the last moment of the fight to the scene is taken as well.
    await game.startBattle("fanren", { immortal: "su_wangji" });
    await game.walkToRemains();
    // Ends the fight as a victory at once. The game itself then changes scenes, so the next line
    // waits for the ResultScene instead of opening it.
    game.view.scene.endBattle(true);
    await game.waitForScene("ResultScene");
    // Five taps, each after half a second, so that a line can appear before it is tapped away: 2.5
    // seconds in all.
    for (let line = 0; line < 5; line++) {
      await game.run(0.5);
      await game.tap(195, 500);
    }
  },
  "result-hundred-deaths": async (game) => {
    // Counted up before the scene opens, as it is the scene that answers to the number. With the
    // three seconds in showResult, the picture comes five seconds in.
    game.state.progressState.totalDeaths = 100;
    await showResult(game, { type: "defeat" });
    await game.run(2);
  },
  credits: async (game) => {
    await game.open("CreditsScene");
    await game.run(18);
  },
  "credits-helpers": async (game) => {
    await game.open("CreditsScene");
    // The same scene as in the screen before, only 105 seconds in instead of 18; the credits roll
    // on by the clock without a touch.
    await game.run(105);
  },
  "credits-end": async (game) => {
    await game.open("CreditsScene");
    await game.run(1);
    // The button's text is the translated word with an arrow behind it, so both are put together
    // here. Skipping asks back first, and the half second lets that question appear before it is
    // confirmed.
    await game.tapText(`${game.word("buttons.skip")} ▸`);
    await game.run(0.5);
    await game.tapText(game.word("buttons.confirm"));
    await game.run(3);
  },
};
