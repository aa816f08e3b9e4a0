import type { BattleDriver } from "./battle-driver";
import { playOn } from "./simple-player";

type Screen = (game: BattleDriver) => Promise<unknown>;

/** A battle that has come so far, in seconds, with so much spirit left, in percent. */
async function playTo(game: BattleDriver, seconds: number, spirit = 60): Promise<void> {
  Reflect.deleteProperty(game.state, "addExp");
  await game.startBattle("fanren", { immortal: "lian_wujin", god: true });
  await playOn(game, () => false, 12);
  // No cards come before they are asked for.
  Object.assign(game.state, { addExp: () => {} });
  game.state.updateBattleTime(1000 * seconds - (game.state.battleState?.elapsedTime ?? 0));
  const battle = game.state.battleState;
  if (battle) battle.playerSpirit = (battle.playerMaxSpirit * spirit) / 100;
}

const elapsed = ({ state }: BattleDriver): number => (state.battleState?.elapsedTime ?? 0) / 1000;

/** The moments of a battle in which most is to be read. */
export const WORD_SCREENS: Readonly<Record<string, Screen>> = {
  "words-minute-one": async (game) => {
    await playTo(game, 50);
    await playOn(game, () => elapsed(game) > 58.5, 20);
  },
  "words-surge": async (game) => {
    await playTo(game, 52, 20);
    await playOn(game, () => elapsed(game) > 60.1, 20);
  },
  "words-boss-card": async (game) => {
    await playTo(game, 176);
    await playOn(game, () => game.view.scene.bossEntranceUI.isShowing, 20);
  },
  "words-boss": async (game) => {
    await playTo(game, 176, 40);
    await playOn(game, () => game.view.scene.enemySpawner.getAdvancedBoss()?.announced, 30);
  },
  "words-evolution": async (game) => {
    await playTo(game, 30);
    game.view.learnSkills(6, 4);
    game.view.scene.skillChoice.showLevelUpSelection();
    await game.waitFor(() => game.view.cardAt(0), "a choice of skills");
    // The cards come one after the other.
    await game.run(0.6);
    const find = () => game.view.cards.findIndex(({ level }) => level === 4);
    for (let count = 5; find() < 0 && count > 0; count--) {
      await game.tapText(game.word("skillSelect.rerollCount", { count }));
      await game.run(0.6);
    }
    const grown = find();
    if (grown < 0) throw new Error("None of the cards makes a skill evolve.");
    await game.chooseSkill(grown);
  },
};
