import type { ResultData } from "../../src/battle/result-data";
import { getDataText } from "../../src/core/locale";
import type { LobbyScene } from "../../src/lobby/lobby-scene";
import type { BattleDriver } from "./battle-driver";

type Screen = (game: BattleDriver) => Promise<unknown>;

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

/** Home, and what a battle has brought. */
export const LOBBY_SCREENS: Readonly<Record<string, Screen>> = {
  lobby: async (game) => {
    await game.open("LobbyScene");
    await game.run(2);
  },
  "lobby-closed-place": async (game) => {
    await game.open("LobbyScene");
    await game.tapText(game.word("nav.shop"));
    await game.run(1);
  },
  "lobby-library": async (game) => {
    await game.open("LobbyScene");
    game.game.scene.getScene<LobbyScene>("LobbyScene").panelManager.open("skillLibrary");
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
  "result-wish": async (game) => {
    await game.startBattle("fanren", { immortal: "su_wangji" });
    await game.walkToRemains();
    game.view.scene.endBattle(true);
    await game.waitForScene("ResultScene");
    for (let line = 0; line < 5; line++) {
      await game.run(0.5);
      await game.tap(195, 500);
    }
  },
  "result-hundred-deaths": async (game) => {
    game.state.progressState.totalDeaths = 100;
    await showResult(game, { type: "defeat" });
    await game.run(2);
  },
  credits: async (game) => {
    await game.open("CreditsScene");
    await game.run(1);
  },
};
