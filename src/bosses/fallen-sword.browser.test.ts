/*
 * Brings the sword master into a real battle and checks his arts and the echoes they leave by what
 * the game reports. meetMaster has to come first: it hurries the battle to his arrival and then
 * takes away whatever would act by itself, so that the strikes come from what a test casts. Damage
 * is read from the player:damage event, and time from the scene's play clock. The first test
 * removes the stage to see the arts alone, while the second one is about that stage.
 */
import { expect, test } from "vitest";
import { type PlayedGame, startGame } from "../../test/driver/start-game";
import { damageOf, type PlayerDamagePayload } from "../combat/battle-events";
import type { BossEnemy } from "./boss-enemy";
import type { SwordEcho } from "./stages/sword-echo";

/** The master stands still and does only what he is told, and nobody else is there. */
async function meetMaster(game: PlayedGame): Promise<BossEnemy> {
  const { view, state } = game;
  await game.startBattle("lianqi", { god: true, immortal: "su_wangji", master: "su_wangji" });
  await game.walkToRemains();
  state.addExp = () => {};
  // The time is given as a step, so what has already passed is taken off: after 20,000
  // milliseconds it adds 280,000.
  state.updateBattleTime(300_000 - (state.battleState?.elapsedTime ?? 0));
  await game.waitFor(() => view.scene.bossManager.isBossFight, "the warning", 1);
  await game.run(2.45);
  const boss = view.scene.enemySpawner.getAdvancedBoss();
  // Ends here with a description of the game, rather than later with an error about something
  // undefined.
  if (!boss) throw new Error(`No boss. ${game.describe()}`);
  await game.run(2);
  const { skillSystem, combatSystem, enemySpawner } = view.scene;
  skillSystem.learnedSkills.clear();
  combatSystem.setPlayerAttackDisabled(true);
  // The order counts: first the attack is switched off, then the switch itself is emptied, so that
  // nothing in the game can turn it on again.
  combatSystem.setPlayerAttackDisabled = () => {};
  enemySpawner.clearAllEnemies();
  enemySpawner.setPaused(true);
  const still = { chase() {}, basicAttacks: { update() {} } };
  Object.assign(boss, still);
  // He no longer picks a skill himself. The tests cast through the view, which doesn't go this
  // way.
  (boss as unknown as { skills: { tryUseSkill(): void } }).skills.tryUseSkill = () => {};
  return boss;
}

test("the first master comes back with six arts, each seen before it strikes", async () => {
  const game = await startGame({ lessons: false });
  const { view, events } = game;
  const boss = await meetMaster(game);
  expect([boss.config.name, boss.hp]).toEqual(["忘機劍仙（墮落）", 18_000]);

  // What his arts leave behind is another story.
  view.scene.bossStages.destroy();
  const blows: string[] = [];
  let start = 0;
  events.on("player:damage", (hit: PlayerDamagePayload) => {
    // In seconds, rounded to a tenth: a strike after 870 milliseconds reads 0.9.
    const at = Math.round((view.scene.clock.playTime - start) / 100) / 10;
    blows.push(
      `${typeof hit === "object" && "source" in hit ? hit.source : ""} ${damageOf(hit)} after ${at}`,
    );
  });
  const { player } = view.scene;
  // Casts one art at a player who stands 200 pixels below him, then moves the player and gives
  // back the strikes as one line of text. An empty text means that nothing struck.
  const cast = async (id: Parameters<typeof view.castBossSkill>[0], moveX = 0, moveY = 0) => {
    player.setWorldPosition(0, 0);
    boss.moveTo(0, -200);
    // Time for the last art to run out. The list is emptied only after it, so late strikes don't
    // count for the next one.
    await game.run(2);
    blows.length = 0;
    start = view.scene.clock.playTime;
    view.castBossSkill(id);
    // After the cast, so the art begins with the player at the origin and has to find them at the
    // new place.
    player.setWorldPosition(moveX, moveY);
    // Just long enough for the sword array, whose last strike comes after five seconds.
    await game.run(5.2);
    return blows.join(", ");
  };
  expect(await cast("fallen_sword_slash_1")).toBe("");
  // Standing still was out of reach of the slash; 60 pixels further from him it strikes.
  expect(await cast("fallen_sword_slash_1", 0, 60)).toBe("fallen_sword_slash 20 after 0.9");
  expect(await cast("fallen_swift_shadow")).toBe("fallen_swift_shadow 25 after 0.8");
  expect(await cast("fallen_thousand_swords", 180, 0)).toBe("fallen_thousand_swords 15 after 0.8");
  expect(await cast("fallen_sword_array", 100, 0)).toBe(
    [1, 3, 5].map((at) => `fallen_sword_array 12 after ${at}`).join(", "),
  );
  // Whoever the dance has cut before is safe from its end.
  player.addInvulnerability = () => {};
  // The pattern is tied to the end of the text, as cuts of the dance may stand before the final
  // one.
  expect(await cast("fallen_sword_dance", 0, 49)).toMatch(/fallen_sword_dance_final 27 after 1.5$/);
});

test("an echo gives spirit to whoever takes it, and bursts when it is left alone", async () => {
  const game = await startGame({ lessons: false });
  const { view, events, state } = game;
  const boss = await meetMaster(game);
  const { player } = view.scene;
  const echoes = () => (view.scene.bossStages.current as unknown as { live: readonly SwordEcho[] }).live;
  const bursts: number[] = [];
  events.on("player:damage", (hit: PlayerDamagePayload) => {
    // Other damage goes through the same event, so the source decides what counts as a burst.
    if (typeof hit === "object" && "source" in hit && hit.source === "sword_echo_burst")
      bursts.push(damageOf(hit));
  });

  /** On the other side of the field's middle: wherever he has come from, no storm rages there. */
  const goAway = () => player.setWorldPosition(-boss.worldX, -boss.worldY);
  goAway();
  view.castBossSkill("fallen_thousand_swords");
  expect(echoes()).toHaveLength(3);
  view.castBossSkill("fallen_thousand_swords");
  // Another three would make six, but no more than five are there at once.
  expect(echoes()).toHaveLength(5);
  const spirit = () => Math.round(state.battleState?.playerSpirit ?? 0);
  state.updatePlayerSpirit(50);
  const [first] = echoes();
  player.setWorldPosition(first!.worldX + 59, first!.worldY);
  const before = echoes().length;
  await game.run(0.2);
  // Echoes may lie close together, so the test counts how many went instead of taking it for one.
  // Each has to give three spirit.
  const taken = before - echoes().length;
  expect(taken).toBeGreaterThan(0);
  expect(spirit()).toBe(50 + 3 * taken);
  // As soon as the card of his coming has closed.
  const told = game.word("boss.stage.sword_echo_absorbed");
  await game.waitFor(() => game.shows(told), "a word on it", 3);

  // His rage comes with the third phase, and his damage with his true form.
  goAway();
  // Leaves 5,000 of his 18,000.
  boss.takeDamage(13_000);
  await game.run(7);
  expect([boss.phase, boss.damage]).toEqual([3, 165]);
  view.castBossSkill("fallen_sword_dance");
  const [left] = echoes();
  // 59 pixels was near enough to take an echo. From 109 it is left alone, yet its burst still
  // reaches the player.
  player.setWorldPosition(left!.worldX + 109, left!.worldY);
  await game.waitFor(() => bursts.length > 0, "the burst", 5);
  // Three fifths of his damage of 165.
  expect(bursts).toEqual([99]);
  boss.takeDamage(boss.hp);
  // Asked without a frame in between: his death itself has to clear them.
  expect(echoes()).toEqual([]);
  expect(await game.leftovers()).toMatchObject({ timers: 0, tweens: 0, objects: 0 });
});
