/*
 * Plays whole battles through the game driver and looks at what comes out: the result, the errors
 * and what is left over. One test compares two runs of the same seed, the other takes pictures
 * away and expects no error.
 */
import { expect, test } from "vitest";
import { startGame } from "./driver/start-game";

test("the same seed gives the same battle, and a battle leaves nothing behind", async () => {
  const fight = async () =>
    (await startGame({ seed: 7, lessons: false })).fight({ realm: "fanren", seconds: 40 });
  const [battle, again] = await Promise.all([fight(), fight()]);
  // Two battles in which nothing happened would be equal too.
  expect(battle.kills).toBeGreaterThan(6);
  expect(battle).toMatchObject({
    errors: [],
    leftovers: { listeners: 0, timers: 0, tweens: 0, objects: 0 },
  });
  expect(again).toEqual(battle);
});

test("a battle whose pictures never came is fought among plain shapes", async () => {
  const game = await startGame({ lessons: false });
  await game.startBattle("lianqi");
  const { textures } = game.game;
  const isMissing = /^(hero|enemy|stranger|boss|fallen_svg|opportunity|pet)_/;
  // The keys are listed before the loop starts, so removing textures doesn't disturb it. The
  // battle started next has to do without them.
  for (const key of Object.keys(textures.list)) if (isMissing.test(key)) textures.remove(key);

  await game.startBattle("lianqi", { immortal: "su_wangji", god: true, pet: "mirror_illusion+10" });
  await game.walkToRemains();
  // No card stands before them.
  game.state.addExp = () => {};
  const { scene, player } = game.view;
  scene.opportunitySpawner.place("treasure_chest", player.x + 90, player.y);
  scene.opportunitySpawner.place("treasure_chest", player.x + 900, player.y);
  scene.petBattleSystem?.getMechanicHandler()?.update(20_000, []);
  scene.newEventManager.triggerEvent("LQ-009");
  await game.run(3);
  await game.frame(true);
  game.view.summonBoss();
  await game.run(8);
  await game.frame(true);
  // How the shapes look isn't checked, just that drawing and fighting raised no error.
  expect(game.errors).toEqual([]);
});
