import type { BossSkillId } from "../../src/bosses/boss-types";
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
  game.state.addExp = () => {};
  view.summonBoss();
  await game.waitFor(() => view.scene.bossStages.current, "the stage", 10);
  await game.run(3);
  const { player, enemySpawner } = view.scene;
  const boss = enemySpawner.getAdvancedBoss()!;
  const [middleX, middleY] = [boss.worldX, boss.worldY];
  player.setWorldPosition(middleX + right, middleY + down);
  for (const skill of skills) view.castBossSkill(skill);
  await game.run(seconds);
  Reflect.deleteProperty(game.state, "addExp");
}

export const BOSS_SCREENS = {
  "boss-echoes": (game: BattleDriver) =>
    standOnStage(game, "su_wangji", ["fallen_thousand_swords"], [0, 100], 0.7),
  "boss-fires": (game: BattleDriver) =>
    standOnStage(game, "lian_wujin", ["fallen_meteor_fall", "fallen_burn_heaven"], [-270, -270], 4),
  "boss-pillar": (game: BattleDriver) =>
    standOnStage(game, "shi_gang", ["fallen_earth_crack"], [-60, 130], 1.6),
  "boss-bare": async (game: BattleDriver) => {
    await standOnStage(game, "shi_gang", ["fallen_earth_crack"], [-60, 130], 1);
    game.view.scene.enemySpawner.getAdvancedBoss()?.damageShell(2000);
    await game.run(0.6);
  },
};
