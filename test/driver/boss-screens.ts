/*
 * Drives a battle to one chosen moment of a boss fight and leaves the game standing there. Each
 * entry of BOSS_SCREENS takes the driver and resolves once its screen is up; nothing is returned,
 * the result is the state of the running game. The entries build on standOnStage or openDuel,
 * which start a battle, summon the boss and wait for its stage, and some then force a round's
 * ending or hurt the boss.
 */
import type { BossSkillId } from "../../src/bosses/boss-types";
import type { BossWeaknessSystem, RoundResult } from "../../src/bosses/duel/boss-weakness-system";
import { gameManager } from "../../src/core/state/game-manager";
import type { BattleDriver } from "./battle-driver";

/** On the stage of a fallen master, so far from its middle, some seconds after the skills. */
async function standOnStage(
  game: BattleDriver,
  master: string,
  skills: readonly BossSkillId[],
  [right, down]: readonly [number, number],
  seconds: number,
): Promise<void> {
  const { view } = game;
  await game.startBattle("lianqi", { god: true, master });
  await game.walkToRemains();
  // An own property hides the inherited method for the time being, so that experience gained
  // meanwhile changes nothing here. Deleting it at the end lets the method of the prototype show
  // through again.
  game.state.addExp = () => {};
  view.summonBoss();
  await game.waitFor(() => view.scene.bossStages.current, "the stage", 10);
  await game.run(3);
  const { player, enemySpawner } = view.scene;
  const boss = enemySpawner.getAdvancedBoss()!;
  // Read before the skills are cast, so the player's place is measured from where the boss stands
  // now: [-60, 130] means 60 to the left and 130 below.
  const [middleX, middleY] = [boss.worldX, boss.worldY];
  player.setWorldPosition(middleX + right, middleY + down);
  for (const skill of skills) view.castBossSkill(skill);
  await game.run(seconds);
  Reflect.deleteProperty(game.state, "addExp");
}

/** The fog demon's duel, so many seconds after the demon has come. Whoever never met a master gets it. */
async function openDuel(game: BattleDriver, seconds: number): Promise<void> {
  gameManager.updatePlayerData({ firstImmortalId: null });
  await game.startBattle("lianqi", { god: true, immortal: "zhuge_yunzhou" });
  await game.walkToRemains();
  game.state.addExp = () => {};
  game.view.summonBoss();
  await game.waitFor(() => game.view.scene.bossStages.current, "the duel", 10);
  await game.run(seconds);
  Reflect.deleteProperty(game.state, "addExp");
}

/** Lets the incense burn down to the end of a round, whose ending is given, as those of all before it. */
async function endRound(game: BattleDriver, results: readonly RoundResult[]): Promise<void> {
  const { duel } = game.view.scene.bossManager as unknown as {
    duel: { rounds: object; weaknesses: BossWeaknessSystem };
  };
  // The real evaluation still runs with all it does besides; only its answer is replaced. It must
  // be bound before the next line overwrites it.
  const evaluate = duel.weaknesses.evaluateRound.bind(duel.weaknesses);
  duel.weaknesses.evaluateRound = () => {
    evaluate();
    return results.at(-1)!;
  };
  const before = results.slice(0, -1);
  // Hits in a row just before the last round. For trapped, hit, hit the last other result is at 0,
  // so 3 - 1 - 0 = 2; an empty list gives 0 - 1 + 1 = 0.
  const hitStreak = before.length - 1 - before.findLastIndex((result) => result !== "hit");
  const round = results.length;
  // Stops 10 ms short of the round's end, at 79,990 for the fourth, so the 0.9 seconds that follow
  // cross it.
  Object.assign(duel.rounds, { results: before, hitStreak, round, burntMs: 20_000 * round - 10 });
  await game.run(0.9);
}

export const BOSS_SCREENS = {
  "duel-hint": (game: BattleDriver) => openDuel(game, 5.5),
  // Two arrows at a time: the nearer goal's is bright.
  "duel-beside-event": async (game: BattleDriver) => {
    await openDuel(game, 5.5);
    // Needed again, since openDuel has put the method back before it returns.
    game.state.addExp = () => {};
    game.view.scene.newEventManager.triggerEvent("LQ-002");
    game.hold(1, -1);
    await game.run(2.5);
    game.release();
    Reflect.deleteProperty(game.state, "addExp");
  },
  "duel-round": (game: BattleDriver) => openDuel(game, 10),
  "duel-hit": async (game: BattleDriver) => {
    await openDuel(game, 10);
    await endRound(game, ["trapped", "hit", "hit", "hit"]);
  },
  "duel-trapped": async (game: BattleDriver) => {
    await openDuel(game, 10);
    await endRound(game, ["trapped"]);
  },
  "duel-grade": async (game: BattleDriver) => {
    await openDuel(game, 10);
    await endRound(game, ["hit", "trapped", "dodged", "missed", "hit"]);
    await game.run(2);
  },
  "duel-fog": async (game: BattleDriver) => {
    await openDuel(game, 12);
    const boss = game.view.scene.enemySpawner.getAdvancedBoss()!;
    // No game time passes between the blows. The last one may take the boss somewhat below a
    // quarter.
    while (boss.hp > 0.25 * boss.maxHp) boss.takeDamage(500);
    await game.run(6);
  },
  "duel-last-words": async (game: BattleDriver) => {
    await openDuel(game, 6);
    const boss = game.view.scene.enemySpawner.getAdvancedBoss()!;
    boss.takeDamage(boss.hp);
    const hint = game.word("boss.clickToContinue");
    await game.waitFor(() => game.shows(hint), "the last words", 10);
    await game.run(5.5);
  },
  "duel-ending": async (game: BattleDriver) => {
    await openDuel(game, 6);
    const boss = game.view.scene.enemySpawner.getAdvancedBoss()!;
    boss.takeDamage(boss.hp);
    const prompt = game.word("boss.ending.prompt");
    await game.waitFor(() => game.shows(prompt), "the choice", 30);
    await game.run(1);
  },

  "boss-echoes": (game: BattleDriver) =>
    standOnStage(game, "su_wangji", ["fallen_thousand_swords"], [0, 100], 0.7),
  "boss-fires": (game: BattleDriver) =>
    standOnStage(game, "lian_wujin", ["fallen_meteor_fall", "fallen_burn_heaven"], [-270, -270], 4),
  "boss-pillar": (game: BattleDriver) =>
    standOnStage(game, "shi_gang", ["fallen_earth_crack"], [-60, 130], 1.6),
  "boss-bare": async (game: BattleDriver) => {
    await standOnStage(game, "shi_gang", ["fallen_earth_crack"], [-60, 130], 1);
    // With 1 + 0.6 seconds this moment is as late as that of "boss-pillar", so the two can be
    // compared.
    game.view.scene.enemySpawner.getAdvancedBoss()?.damageShell(2000);
    await game.run(0.6);
  },
};
