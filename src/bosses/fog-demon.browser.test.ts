/*
 * Plays fights with the demon in a started game, from its summoning to the grade of the duel or
 * the choice over its core. A shared helper brings the demon onto the field and gives access to
 * the duel; the duel tests then overwrite the weaknesses of the rounds, so that the deeds asked
 * for are known beforehand. The long duel is steered in small steps, and its measurements are
 * taken at set moments of game time. The ending is checked by what was stored, across two fights
 * and a reload.
 */
import { expect, test, vi } from "vitest";
import { type PlayedGame, startGame } from "../../test/driver/start-game";
import { SAVE_VERSION, writeRecord } from "../core/save/save-record";
import type { BossEnemy } from "./boss-enemy";
import type { BossWeaknessSystem, RoundWeakness } from "./duel/boss-weakness-system";
import type { DuelRounds } from "./duel/duel-rounds";
import type { WeaknessTrial } from "./duel/weakness-trial";

interface Duel {
  weaknesses: BossWeaknessSystem;
  rounds: DuelRounds;
}

/** The demon on the field, before a player who has never met a master, with a bonus to speed. */
async function meetDemon(game: PlayedGame): Promise<{ boss: BossEnemy; duel: () => Duel | undefined }> {
  const { view } = game;
  await game.startBattle("lianqi", { god: true, immortal: "zhuge_yunzhou" });
  await game.walkToRemains();
  // A choice of skills would hold the duel.
  game.state.addExp = () => {};
  const { scene } = view;
  scene.skillSystem.addBonusStat("moveSpeed", 20);
  view.summonBoss();
  await game.waitFor(() => scene.enemySpawner.getAdvancedBoss(), "the demon", 5);
  const boss = scene.enemySpawner.getAdvancedBoss()!;
  expect(boss.id).toBe("fog_demon_wuyin");
  // A function, because the duel may not exist yet when the demon has just come; callers wait
  // until it gives one.
  return { boss, duel: () => (scene.bossManager as unknown as { duel?: Duel }).duel };
}

/** Steers to where the round's deed is done. */
function steer(game: PlayedGame, boss: BossEnemy, trial: WeaknessTrial | undefined, seconds: number): void {
  const { player } = game.view;
  if (!trial || trial.isDone) {
    game.release();
    return;
  }
  const { place, angle } = trial;
  // To and fro, over the trail or through the demon.
  const swing = Math.floor(seconds / 2) % 2 === 0 ? 90 : -90;
  // The trail is crossed at a right angle: with angle 0 the targets lie 90 above and 90 below the
  // place, changing every two seconds. Types not listed, such as stand_on_glyph, lead to the place
  // itself.
  const [x, y] = {
    dash_through: [boss.worldX + swing, boss.worldY],
    approach_from_behind: [boss.worldX - 90, boss.worldY],
    cross_trail: [place.x + swing * Math.sin(angle), place.y - swing * Math.cos(angle)],
  }[trial.type as string] ?? [place.x, place.y];
  const [dx, dy] = [x! - player.x, y! - player.y];
  // Within 8 it counts as arrived; steering on would make the player overshoot and tremble about
  // the spot.
  if (Math.hypot(dx, dy) < 8) game.release();
  else game.hold(dx, dy);
}

test("five truths, all acted upon, are an S: the demon pays double each time, and fights on in the end", async () => {
  const game = await startGame({ lessons: true });
  const { view, events } = game;
  const { boss, duel } = await meetDemon(game);
  const { clock } = view.scene;

  // The incense waits for whoever has never seen one burn.
  await game.waitFor(() => game.shows(game.word("tutorial.tapContinue")), "the lesson", 10);
  await game.run(3);
  // Three seconds have run with the lesson open, and none of them may count as burnt.
  expect(duel()?.rounds.burntMs).toBe(0);
  while (await game.answer()) await game.run(0.2);
  await game.waitFor(() => duel()!.rounds.burntMs > 0, "the incense", 5);

  const { weaknesses, rounds } = duel()!;
  const deeds = [
    "dash_through",
    "stand_on_glyph",
    "approach_from_behind",
    "cross_trail",
    "dash_through",
  ] as const;
  const truths: readonly RoundWeakness[] = deeds.map((type) => ({ type, isTruth: true }));
  Object.assign(weaknesses, { roundWeaknesses: truths });

  const seen: Record<string, number> = {};
  const results: string[] = [];
  const losses: number[] = [];
  const storm: number[] = [];
  // Measures what 100 damage takes off. The factor of a vulnerable demon is divided out, so 300
  // lost while vulnerable still counts as 200.
  const strike = () => {
    const before = boss.hp;
    boss.takeDamage(100);
    losses.push((before - boss.hp) / (boss.isVulnerable ? 1.5 : 1));
  };
  events.on("boss:roundEnd", ({ result }: { result: string }) => {
    results.push(result);
    seen.end = clock.playTime;
  });
  // Bound before it's replaced, so that the storm still breaks and its time is merely noted as
  // well.
  const ultimate = boss.executeDuelUltimate.bind(boss);
  boss.executeDuelUltimate = () => {
    seen.storm = clock.playTime;
    ultimate();
  };
  // The field's own set and not a copy, so that a later count sees what a storm has added.
  const { deeds: things } = boss.field as unknown as { deeds: ReadonlySet<{ damage?: number }> };
  const casts = vi.fn();
  const { body } = (boss.view as unknown as { figure: { body: Phaser.GameObjects.Image } }).figure;
  const turnedTo = new Set<boolean>();
  while (!game.shows("S · ")) {
    if (rounds.burntMs > 99_990 && !seen.ash) seen.ash = clock.playTime;
    // Taken before the step, to tell afterwards which moments the step has crossed.
    const passed = clock.playTime;
    // A call for spirit would speak before the verdicts.
    game.state.updatePlayerSpirit(100);
    const { trial } = weaknesses;
    steer(game, boss, trial, passed / 1000);
    await game.run(0.05);
    // A step may end one trial and begin another, so a facing counts just while the same trial
    // lasts. Progress above 0.1 leaves out how the demon faced while the player was still on the
    // way.
    const isOnTrial = trial === weaknesses.trial && trial?.type === "approach_from_behind";
    if (isOnTrial && trial.progress > 0.1) turnedTo.add(body.flipX);
    for (const [moment, after, act] of [
      ["end", 1900, strike],
      ["end", 2100, strike],
      ["storm", 1000, () => storm.push([...things].filter(({ damage }) => damage === 66).length)],
    ] as const) {
      // A moment that hasn't come yet is infinitely far off and can't be crossed. A round that
      // ends at 10,000 puts the strikes at 11,900 and 12,100, each done in the one step that
      // passes it.
      const at = (seen[moment] ?? Number.POSITIVE_INFINITY) + after;
      if (passed < at && clock.playTime >= at) act();
    }
    // Without a grade four seconds after the incense is burnt, it fails with the results so far
    // instead of running into the long time limit.
    if (passed - (seen.ash ?? passed) > 4000) throw new Error(`No grade: ${results}. ${game.describe()}`);
  }
  expect(results).toEqual(["hit", "hit", "hit", "hit", "hit"]);
  // Two strikes for each of the first four rounds: double after 1.9 seconds, plain again after
  // 2.1. Those of the fifth are left out, since the loop ends with the grade.
  expect(losses.slice(0, 8)).toEqual([200, 100, 200, 100, 200, 100, 200, 100]);
  expect(storm).toEqual([16, 16]);
  // With 0 digits anything less than half a second off passes.
  expect((clock.playTime - seen.ash!) / 1000).toBeCloseTo(2, 0);
  // Away from whoever stands at its left.
  expect([...turnedTo]).toEqual([true]);

  game.release();
  events.on("boss:skillCast", casts);
  await game.waitFor(() => casts.mock.calls.length > 0, "a skill after the duel", 15);
  expect(game.errors).toEqual([]);
}, 240_000);

test("who believes a lie heals the demon", async () => {
  const game = await startGame({ lessons: false });
  const { boss, duel } = await meetDemon(game);
  await game.waitFor(duel, "the duel", 5);
  // A single round with a lie. Nothing steers the player from here on, so standing still does just
  // what the lie asks.
  Object.assign(duel()!.weaknesses, { roundWeaknesses: [{ type: "stand_still", isTruth: false }] });
  game.view.scene.combatSystem.setPlayerAttackDisabled(true);
  // Wounded first, so that there are lost hit points to heal.
  boss.takeDamage(3000);
  const healed: number[] = [];
  // Notes what the demon really gains, not the share it was asked to heal.
  const heal = boss.healBoss.bind(boss);
  boss.healBoss = (share) => {
    const before = boss.hp;
    heal(share);
    healed.push(boss.hp - before);
  };
  await game.run(21);
  expect(healed).toEqual([900]);
}, 120_000);

/** Kills the demon and waits for the question. */
async function askForFate(game: PlayedGame): Promise<void> {
  const { boss } = await meetDemon(game);
  await game.run(3);
  boss.takeDamage(boss.hp);
  await game.waitFor(() => game.shows(game.word("boss.ending.prompt")), "the question", 30);
  // However long it takes, the battle waits.
  await game.run(15);
  expect([game.view.result, game.shows(game.word("boss.ending.seize_choice"))]).toEqual([undefined, true]);
}

const SLOT = "zovavid_save_slot0";
const TITLE = "山林淨化者";
/** What the device knows of the title and of the feat. */
function recall({ storage }: PlayedGame): [hasTitle: boolean, feat: number] {
  const { achievementProgress } = JSON.parse(storage.getItem(SLOT) ?? "").progressState;
  const titles = storage.getItem("zovavid_supporter") ?? "";
  // A feat without an entry counts as 0.
  return [titles.includes(TITLE), achievementProgress.wuyin_purified?.current ?? 0];
}

test("the demon's core gives nothing; its release is remembered, also by a game that starts anew", async () => {
  // Has beaten the fox demon, and never met a master who could fall.
  const save = { version: SAVE_VERSION, playerData: { clearedRealms: ["fanren"] }, progressState: {} };
  let game = await startGame({ lessons: false, storage: { [SLOT]: writeRecord(save) } });
  await game.open("LobbyScene");
  await askForFate(game);
  await game.tapText(game.word("boss.ending.seize_choice"));
  await game.reachResult();
  expect(recall(game)).toEqual([false, 0]);

  // Fought again in the same game: having taken the core before must not stand in the way of the
  // release.
  await askForFate(game);
  await game.tapText(game.word("boss.ending.purify_choice"));
  await game.run(0.5);
  expect(game.shows(game.word("boss.ending.purify_result_wuyin"))).toBe(true);
  await game.reachResult();
  expect(game.view.result?.type).toBe("victory");
  // The new game has just what the device stored, so a title or feat held in memory alone would be
  // missing here.
  game = await game.reload();
  await game.open("LobbyScene");
  expect(recall(game)).toEqual([true, 1]);
  expect(game.errors).toEqual([]);
}, 240_000);
