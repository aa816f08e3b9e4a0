import { expect, test, vi } from "vitest";
import { type PlayedGame, startGame } from "../../test/driver/start-game";
import type { Figures } from "../ui/figures";
import type { BossEnemy } from "./boss-enemy";
import type { BaijiStageManager } from "./stages/baiji-stage-manager";

/** Plays on for so many seconds of the fight, choosing a skill whenever one is offered. */
async function play(game: PlayedGame, seconds: number): Promise<void> {
  const { clock } = game.view.scene;
  const end = clock.playTime + seconds * 1000;
  while (clock.playTime < end) {
    await game.answer();
    await game.frame();
  }
}

/** A battle whose time is up, with its boss on the field. The player can't die. */
async function meetBoss(game: PlayedGame): Promise<BossEnemy> {
  await game.startBattle("fanren", { god: true, immortal: "su_wangji" });
  await game.walkToRemains();
  game.state.updateBattleTime(180_000);
  await game.waitFor(() => game.view.scene.bossManager.isBossFight, "the warning", 1);
  await play(game, 2.45);
  const boss = game.view.scene.enemySpawner.getAdvancedBoss();
  if (!boss) throw new Error(`No boss. ${game.describe()}`);
  return boss;
}

test("she comes from afar, waits before her first skill, and changes with her wounds", async () => {
  const game = await startGame();
  const { view, events } = game;
  const boss = await meetBoss(game);
  const { player } = view.scene;
  boss.takeDamage(Number.NaN);
  expect([boss.hp, boss.phase, player.isInvulnerable]).toEqual([10_000, 1, true]);
  expect(Math.hypot(boss.worldX - player.worldX, boss.worldY - player.worldY)).toBeGreaterThan(900);

  const casts = vi.fn();
  events.on("boss:skillCast", casts);
  await play(game, 5);
  expect(casts).not.toHaveBeenCalled();
  await play(game, 2.5);
  expect(casts).toHaveBeenCalled();

  const phases: number[] = [];
  events.on("boss:phaseChange", ({ newPhase }: { newPhase: number }) => phases.push(newPhase));
  boss.takeDamage(boss.hp - 6000);
  await play(game, 2.1);
  boss.takeDamage(3000);
  await play(game, 3.2);
  expect([boss.phase, boss.damage]).toEqual([3, 52]);

  // Healed and wounded again, she has no second true form to take.
  boss.healBoss(0.2);
  boss.takeDamage(10);
  boss.takeDamage(2500);
  await play(game, 3.2);
  expect(phases).toEqual([2, 3, 2, 3]);
  expect(boss.damage).toBe(52);

  // With so much of her left when the time is up, nobody calls it close.
  boss.healBoss(0.5);
  game.state.updateBattleTime(300_000);
  await game.waitFor(() => view.result, "the result", 10);
  expect(view.result?.type).toBe("timeout");
});

test("four lanterns weaken her, a pause saves them, and who broke them all is remembered once", async () => {
  const game = await startGame();
  const { view, events, state } = game;
  const boss = await meetBoss(game);
  const { scene } = view;
  await play(game, 2.1);
  const broken = () => (scene.bossStages.current as BaijiStageManager).getBrokenLanternCount();
  const corners = [
    [-260, -260],
    [260, -260],
    [-260, 260],
    [260, 260],
  ] as const;
  const [middleX, middleY] = [boss.worldX, boss.worldY];
  const damages = [boss.damage];
  for (const [index, [right, down]] of corners.entries()) {
    scene.player.setWorldPosition(middleX + right + 60, middleY + down);
    await play(game, 7);
    if (index === 0) {
      // In the middle of whatever she does.
      scene.togglePause();
      const before = [state.battleState?.playerHp, boss.worldX, broken()];
      await game.run(10);
      expect([state.battleState?.playerHp, boss.worldX, broken()]).toEqual(before);
      scene.togglePause();
    }
    expect(broken()).toBe(index);
    await play(game, 1.5);
    damages.push(boss.damage);
  }
  expect(damages).toEqual([35, 29, 24, 20, 17]);

  const remembered = vi.fn();
  const titles = vi.fn();
  events.on("easterEgg:achievement", remembered);
  events.on("supporter:titleUnlocked", titles);
  boss.takeDamage(boss.hp);
  await game.reachResult();
  expect(remembered.mock.calls).toEqual([[{ achievementId: "compassion_cultivator" }]]);
  expect(titles.mock.calls).toEqual([[{ title: "慈悲修士" }]]);
}, 180_000);

test("who breaks the lantern of her grudge puts out its beams at once", async () => {
  const game = await startGame();
  const { view, events, state } = game;
  const boss = await meetBoss(game);
  await play(game, 2.1);
  // No choice of skills comes between.
  state.addExp = () => {};
  const { player } = view.scene;
  const hits = vi.fn();
  const broken = vi.fn();
  boss.dealDamageToPlayer = (_amount, source) => source === "century_grudge" && hits();
  events.on("boss:grudgeLanternBroken", broken);
  view.castBossSkill("century_grudge");
  const { worldX, worldY } = boss;
  /** In the middle, where every beat of the beams is felt, and from where she can't stray. */
  const stay = () => {
    boss.moveTo(worldX, worldY);
    player.setWorldPosition(worldX, worldY);
    return broken.mock.calls.length > 0;
  };
  await game.waitFor(stay, "the broken lantern", 4);
  const before = hits.mock.calls.length;
  expect(before).toBeGreaterThan(0);
  for (let frame = 0; frame < 60; frame++) {
    stay();
    await game.frame();
  }
  expect(hits).toHaveBeenCalledTimes(before);
});

test("a dead boss hurts nobody: her last breath is a victory, whatever still flies", async () => {
  const game = await startGame();
  const { view, events, state } = game;
  const boss = await meetBoss(game);
  const { scene } = view;
  boss.moveTo(scene.player.worldX + 160, scene.player.worldY);
  for (const { id } of boss.config.skills) view.castBossSkill(id);
  await game.frame();
  // From here on the player can die again.
  Reflect.deleteProperty(state, "updatePlayerHp");
  state.updatePlayerHp(1);
  state.updatePlayerSpirit(0);
  const ends = vi.fn();
  const kills = vi.fn();
  events.on("battle:end", ends);
  events.on("achievement:bossKill", kills);
  // One stands where the other would.
  const text = game.word("boss.incoming");
  const told = [
    scene.words.announce("attackDown", text),
    scene.words.announce("soulFreed", { title: text, text, at: boss }),
  ];
  boss.takeDamage(boss.hp, 0, 0, 0, "default", true);
  expect([boss.getClones().length, scene.clock.speed]).toEqual([0, 0.2]);
  const { hp } = scene.bossHPHUD as unknown as { hp: Figures };
  expect(hp.written).toBe("0 / 10000");
  await game.waitFor(() => game.shows(game.word("boss.clickToContinue")), "her last words", 3);
  // The blow has led her through all phases, but nobody announces that any more.
  await game.run(2.6);
  expect(game.shows(game.word("boss.phase.despair"))).toBe(false);
  expect(scene.newEventManager.triggerEvent("FR-024")).toBe(false);
  await game.reachResult();
  expect(view.result?.type).toBe("victory");
  // What has happened just before is still read.
  expect(told.map(({ isRead }) => isRead)).toEqual([true, true]);
  expect([ends, kills].map(({ mock }) => mock.calls.length)).toEqual([1, 1]);
  const wishes = JSON.parse(game.storage.getItem("lastWish_stats") ?? "{}");
  expect(wishes.su_wangji.clearCount).toBe(1);
  expect(game.errors).toEqual([]);
});

test("who leaves during the card of her coming doesn't hear her twice the next time", async () => {
  const game = await startGame();
  await meetBoss(game);
  const spoken = vi.fn();
  game.events.on("boss:dialogue", spoken);
  await meetBoss(game);
  await play(game, 4);
  expect(spoken).toHaveBeenCalledOnce();
  expect(await game.leftovers()).toMatchObject({ timers: 0, tweens: 0, objects: 0 });
});
