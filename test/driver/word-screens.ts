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
    await playOn(game, () => game.view.scene.words.isDangerous, 30);
  },
  // The boss has hardly a scratch yet, and stands behind its own bar.
  "words-first-fight": async (game) => {
    await playTo(game, 176, 40);
    const { view } = game;
    await playOn(game, () => view.scene.enemySpawner.getAdvancedBoss()?.hasAppeared, 40);
    const boss = view.scene.enemySpawner.getAdvancedBoss()!;
    const isTold = () => game.shows(game.word("boss.firstFight"));
    await playOn(game, () => view.woundBoss(1) ?? isTold(), 60);
    boss.moveTo(view.scene.player.worldX - 60, view.scene.player.worldY - 290);
    await game.run(0.6);
  },
  // Everything at once: a new phase, a free soul, an open boss, a blow that missed.
  "words-phase": async (game) => {
    await playTo(game, 176, 40);
    const { view, events } = game;
    await playOn(game, () => view.scene.bossStages.current, 40);
    await playOn(game, () => false, 9);
    const boss = view.scene.enemySpawner.getAdvancedBoss()!;
    boss.moveTo(view.scene.player.worldX - 40, view.scene.player.worldY + 190);
    view.woundBoss(0.55);
    await game.run(1);
    boss.enterVulnerableState();
    const { worldX: playerX, worldY: playerY } = view.scene.player;
    await game.run(1.2);
    events.emit("boss:perfectDodge", { bossId: boss.id, skillId: "fox_fire_1", playerX, playerY });
    await game.run(0.4);
  },
  // Cards of a second level wait while the first choice's evolution is read.
  "words-evolution": async (game) => {
    await playTo(game, 30);
    game.view.learnSkills(6, 4);
    Reflect.deleteProperty(game.state, "addExp");
    game.state.addExp(1000);
    await game.waitFor(() => game.view.cardAt(0), "a choice of skills");
    // The cards come one after the other.
    await game.run(0.3);
    const grown = game.view.cards.findIndex(({ level }) => level === 4);
    if (grown < 0) throw new Error("None of the cards makes a skill evolve.");
    await game.chooseSkill(grown);
  },
};
