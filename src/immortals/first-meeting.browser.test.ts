import { expect, it } from "vitest";
import { type PlayedGame, startGame } from "../../test/driver/start-game";
import { barrageLines } from "./immortal-words";

const RECORD = "lastWish_stats";

/** Goes to the remains and waits until the immortal's story is told. Tells how long that took. */
async function meet(game: PlayedGame): Promise<number> {
  await game.startBattle("fanren", { immortal: "shi_gang" });
  await game.findRemains();
  const start = game.clock.now();
  await game.meetImmortal();
  return (game.clock.now() - start) / 1000;
}

const stored = (game: PlayedGame) => JSON.parse(game.storage.getItem(RECORD) ?? "{}").shi_gang;

it("introduces an immortal until the card has been read to its end, and then remembers", async () => {
  let game = await startGame();
  const seconds = await meet(game);
  expect(seconds).toBeGreaterThan(4.8);
  expect(seconds).toBeLessThan(8.5);
  expect(game.state.battleState).toMatchObject({ playerHp: 230, playerMaxHp: 230 });
  expect(stored(game)).toMatchObject({ meetCount: 1, firstSummoned: false, unlockedStages: [] });

  // The player leaves in the middle of it.
  game = await game.reload();
  await meet(game);
  await game.tapText(game.word("immortalIntro.beginJourney"));
  await game.waitFor(() => game.view.isUnderWay, "the start of play");
  expect(stored(game)).toMatchObject({ firstSummoned: true, unlockedStages: [1], claimedStages: [] });

  // Those who know each other need no more than a reminder, which goes by itself, but not unseen.
  await game.startBattle("fanren", { immortal: "shi_gang" });
  await game.findRemains();
  await game.waitFor(() => game.view.scene.immortalIntroOverlay.isVisible(), "the reminder", 60);
  await game.setHidden(true);
  await game.run(10);
  await game.setHidden(false);
  expect(game.view.isUnderWay).toBe(false);
  await game.waitFor(() => game.view.isUnderWay, "the start of play", 5);
  expect(game.errors).toEqual([]);
  expect(await game.leftovers()).toEqual({ listeners: 0, timers: 0, tweens: 0, objects: 0 });
});

it("crowds the screen with thoughts when hardly any spirit is left, beside a boss as well", async () => {
  const game = await startGame({ lessons: false });
  await game.startBattle("fanren", { immortal: "lian_wujin", god: true });
  await game.walkToRemains();
  const { state, view } = game;
  // A choice of skills would hold the fight.
  state.addExp = () => {};
  view.summonBoss();
  const thoughts = barrageLines("lian_wujin", "dying");
  const counts: number[] = [];
  for (let half = 0; half < 50; half++) {
    state.updatePlayerSpirit(5);
    await game.run(0.5);
    counts.push(game.texts().filter(({ text }) => thoughts.includes(text)).length);
  }
  // Those whose middle has come into sight.
  const fight = counts.slice(20);
  expect(fight.reduce((sum, count) => sum + count, 0) / fight.length).toBeGreaterThan(3);
});
