/*
 * Puts fights under disorder and checks that they go on. The first test lets three seeded battles
 * run through a storm of events and then looks for errors, odd texts and leftovers; the second
 * lets a skill evolve while a debate is open.
 */
import { expect, test } from "vitest";
import { startGame } from "./driver/start-game";
import { playThroughStorm } from "./driver/stormy-battle";

test("whatever happens at whatever moment, a fight goes on and leaves nothing behind", async () => {
  const play = async (seed: number) => {
    const game = await startGame({ seed, lessons: false });
    // Seeds 1 and 3 play in lianqi, seed 2 in fanren.
    const realm = seed % 2 ? "lianqi" : "fanren";
    await playThroughStorm(game, { realm, seed, seconds: 60, god: true, account: "lianqi" });
    return { errors: game.errors, odd: game.takeOddTexts(), leftovers: await game.leftovers() };
  };
  const clean = {
    errors: [],
    odd: [],
    leftovers: { listeners: 0, timers: 0, tweens: 0, objects: 0 },
  };
  expect(await Promise.all([1, 2, 3].map(play))).toEqual([clean, clean, clean]);
});

test("a skill that evolves in the midst of a debate keeps neither the next choice nor the debate", async () => {
  const game = await startGame({ lessons: false });
  await game.startBattle("lianqi", { immortal: "lian_wujin", god: true });
  await game.walkToRemains();
  const { view } = game;
  const { newEventManager, skillChoice, skillSystem } = view.scene;
  // No card but these.
  game.state.addExp = () => {};
  // One skill at level 4, so that the next choice of it makes it evolve.
  view.learnSkills(1, 4);
  const skill = [...skillSystem.getLearnedSkills(), ...skillSystem.getPublicSkills()].find(
    ({ level }) => level === 4,
  )!;
  newEventManager.triggerEvent("LQ-013");
  await game.waitFor(() => game.shows(game.word("event.debate.daoistName")), "the daoist", 5);
  // Asks for two choices: the first is answered below, and the second must still come up
  // afterwards.
  for (const _ of [1, 2]) skillChoice.showLevelUpSelection();
  skillChoice.onSkillSelected(skill.config.id);
  expect(skill.isEvolved).toBe(true);
  // The old cards are fading.
  await game.run(0.2);
  await game.waitFor(() => view.cards.length > 0, "the next cards", 1);
  await game.chooseSkill(0);
  await game.waitFor(() => view.event.isOver, "the end of the debate", 20);
});
