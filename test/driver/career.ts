import { staminaSystem } from "../../src/account/stamina-system";
import { gameManager } from "../../src/core/state/game-manager";
import { stepRealm } from "../../src/lobby/hub/realm-rules";
import type { LobbyScene } from "../../src/lobby/lobby-scene";
import type { BattleDriver } from "./battle-driver";
import { playBattle } from "./battle-record";
import { compareBelongings, countBelongings, describeAccount } from "./belongings";
import { runErrands } from "./errands";
import { decodedAudio, decodedPictures } from "./memory";
import { compareStocks, type Stock } from "./stock";

const DAY = 24 * 3_600_000;
const BATTLES_A_DAY = 5;
const LONGEST_BATTLE = 900;
/** After so many deaths before the boss has come, the player looks for an easier battle. */
const PATIENCE = 2;

/** What a player taps who wants to go home, the dearest first. */
const WAY_HOME = [
  "story.confirmSkip",
  "story.skipIntro",
  "result.tapToContinue",
  "result.returnToLobby",
] as const;

/** One account's way: errands at home, a battle, home again. Some battles an evening, and days between. */
export class Career {
  private battles = 0;
  private atRest: Stock | undefined;
  private errorsTold = 0;
  /** Battles in a row that ended before the boss had come. */
  private earlyDeaths = 0;

  constructor(
    private readonly game: BattleDriver,
    /** Who answers the first summon, and comes back as a master who has fallen. */
    private readonly firstImmortal?: string,
  ) {}

  /** Comes home and does there what there is to do. The answer names it. */
  async prepare() {
    const { game } = this;
    if (this.battles % BATTLES_A_DAY === 0 && this.battles > 0) game.clock.advance(DAY);
    await game.open("LobbyScene");
    await game.run(1);
    const { errands, spent } = runErrands();
    await game.run(0.5);
    game.texts();
    this.battles += 1;
    return {
      battle: this.battles,
      day: Math.ceil(this.battles / BATTLES_A_DAY),
      errands: sumUp(errands),
      spent,
      account: describeAccount(),
    };
  }

  /** Fights one battle in the highest realm that is open, or gathers strength below it. */
  async fight() {
    const { game } = this;
    const lobby = game.game.scene.getScene<LobbyScene>("LobbyScene");
    const { to } = stepRealm(lobby.selectedRealm, 1, gameManager.playerData.clearedRealms);
    if (this.earlyDeaths >= PATIENCE) lobby.switchRealm(-1);
    else if (to === "realm") lobby.switchRealm(1);
    const realm = lobby.selectedRealm;
    if (!staminaSystem.canStartBattle()) throw new Error("There is no stamina left");
    const before = countBelongings();
    lobby.startBattle();
    await game.waitForScene("BattleScene");
    if (this.battles === 1 && this.firstImmortal) game.view.forceImmortal(this.firstImmortal);
    const { wounds: _, ...record } = await playBattle(game, LONGEST_BATTLE);
    this.earlyDeaths = record.bossLeft === null && this.earlyDeaths < PATIENCE ? this.earlyDeaths + 1 : 0;
    const stuck = record.outcome === "none" && game.describe();
    if (!stuck) await this.goHome();
    const { gained } = compareBelongings(before);
    return { realm, ...record, ...(stuck && { stuck }), gained, ...(await this.inspect()) };
  }

  private async goHome(): Promise<void> {
    const { game } = this;
    for (let steps = 0; !game.scenes.includes("LobbyScene"); steps++) {
      if (steps > 300) throw new Error(`There is no way home. ${game.describe()}`);
      const labels = game.texts().map(({ text }) => text.trim());
      const words = WAY_HOME.map((key) => game.word(key)).find((word) => labels.includes(word));
      if (words) await game.tapText(words);
      await game.run(0.3);
    }
  }

  /** What the battle has left behind that doesn't belong there. */
  private async inspect() {
    const { game } = this;
    const stock = await game.stockAtRest();
    // The first battle also makes what all later ones share.
    this.atRest ??= stock;
    const errors = game.errors.slice(this.errorsTold);
    this.errorsTold = game.errors.length;
    return {
      errors,
      oddTexts: game.takeOddTexts(),
      leftovers: compareStocks(this.atRest, stock),
      audioMb: decodedAudio(game.game),
      picturesMb: decodedPictures(game.game),
    };
  }
}

/** "feed pet_food_small" twenty times is one errand. */
function sumUp(errands: readonly string[]): string[] {
  const counts = new Map<string, number>();
  for (const errand of errands) counts.set(errand, (counts.get(errand) ?? 0) + 1);
  return [...counts].map(([errand, count]) => (count > 1 ? `${errand} ×${count}` : errand));
}
