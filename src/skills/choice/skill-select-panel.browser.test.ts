/*
 * Runs the choice of skills in a browser, where text has real sizes and taps go through real
 * input. The first test lays out a card for each skill, level and language and measures its
 * labels. The second plays one battle through several choices in a row; its steps build on each
 * other, as levels add up and rerolls are used up for good.
 */
import Phaser from "phaser";
import { expect, onTestFinished, test } from "vitest";
import { startGame } from "../../../test/driver/start-game";
import { startStage } from "../../../test/stage";
import { setLocale } from "../../core/locale";
import { IMMORTAL_SKILLS } from "../catalogue/immortal-skills";
import { PUBLIC_SKILLS } from "../catalogue/public-skills";
import { getSkillConfig } from "../catalogue/skill-lookup";
import type { SkillId } from "../skill-types";
import { SkillCard } from "./skill-card";
import { wordsOfCard } from "./skill-card-words";

test.each(["zh_TW", "en", "ja"])("in %s no card's words are cut off or too small", async (locale) => {
  const stage = await startStage();
  // Registered before anything can fail, so the stage goes and the language is set back for later
  // tests in any case.
  onTestFinished(() => {
    stage.destroy();
    setLocale("zh_TW");
  });
  setLocale(locale);
  const faults: string[] = [];
  // Up to one below the last level, since these are the cards that can still be picked.
  for (const config of [...Object.values(PUBLIC_SKILLS), ...Object.values(IMMORTAL_SKILLS)])
    for (let currentLevel = 0; currentLevel < config.maxLevel; currentLevel++) {
      // Three digits of damage, so that the detail line has a realistic length.
      const hit = config.baseDamage > 0 ? { damage: 100 } : undefined;
      const words = wordsOfCard({ config, currentLevel }, () => hit);
      const card = new SkillCard(stage.scene, 0, 0, { width: 330, config, words, color: 0 });
      for (const label of card.list.filter((one) => one instanceof Phaser.GameObjects.Text)) {
        // A maxLines of 0 means no limit, so such a label can't count as cut.
        const isCut = label.style.maxLines > 0 && label.getWrappedText().length > label.style.maxLines;
        // A fitted label may be scaled down, so the font size alone isn't what one sees: 16 at a
        // scale of 0.5 is 8, and a fault.
        const size = label.scaleX * Number.parseFloat(String(label.style.fontSize));
        if (isCut || size < 10) faults.push(`${config.id} ${currentLevel}: ${label.text}`);
      }
      card.destroy();
    }
  // Compared as one list, so a failure names all the faulty cards at once.
  expect(faults).toEqual([]);
});

test("a choice takes no hasty tap, seven rerolls a battle, and all the time in the world", async () => {
  const game = await startGame({ locale: "en" });
  const { view } = game;
  await game.startBattle("fanren", { immortal: "su_wangji", god: true });
  await game.walkToRemains();
  view.crowd(20);
  await game.run(1);
  const { scene } = view;
  const openChoice = async () => {
    scene.skillChoice.showLevelUpSelection();
    await game.waitFor(() => view.cardAt(0), "a choice of skills");
  };
  const tapCard = () => game.tap(view.cardAt(1)!.x, view.cardAt(1)!.y);
  // Each entry ends in its level after a space; a pick of any card raises the sum by one.
  const levels = () => view.skills.reduce((sum, skill) => sum + Number(skill.split(" ")[1]), 0);

  game.hold(1, -1);
  await openChoice();
  // Less than the half second in which the panel takes no input, so the tap that follows must be
  // lost.
  await game.run(0.35);
  game.release();
  await tapCard();
  // All of it answers by now, but not to a thumb that was steering, is lifted and comes back there at once.
  await game.run(0.15);
  await game.tap(250, 570);
  expect([levels(), scene.skillSelectPanel.visible]).toEqual([1, true]);

  await game.run(0.6);
  // The words include the number left, so a reroll that wasn't counted would leave the next tap
  // without its text.
  for (const left of [5, 4, 3, 2, 1]) {
    await game.tapText(game.word("skillSelect.rerollCount", { count: left }));
    // New cards, and again a moment in which nothing answers.
    await game.run(0.6);
  }
  for (const left of [2, 1]) {
    expect(game.shows(game.word("skillSelect.rerollRemaining", { count: left }))).toBe(true);
    await game.tapText(game.word("skillSelect.rerollAd"));
    await game.run(0.6);
  }
  expect(game.shows(game.word("skillSelect.rerollDisabled"))).toBe(true);

  // What would move if the battle went on behind the cards; after 15 seconds it must all be the
  // same.
  const field = () => ({
    cooldowns: scene.skillSystem.getAllSkillsForCDBar().map(({ currentCooldown }) => currentCooldown),
    enemies: view.enemies,
    time: game.state.battleState?.elapsedTime,
    played: scene.clock.playTime,
  });
  const before = field();
  await game.run(15);
  expect(field()).toEqual(before);

  await tapCard();
  await game.run(0.5);
  expect([levels(), scene.skillSelectPanel.visible, scene.clock.speed]).toEqual([2, false, 1]);
  // The same thumb as before, but now it is lifted only after the delay has passed, and its tap
  // counts.
  game.hold(1, -1);
  await openChoice();
  await game.run(0.6);
  game.release();
  await tapCard();
  await game.run(0.5);
  // Whoever reaches for a card wants it.
  expect([levels(), scene.skillSelectPanel.visible]).toEqual([3, false]);
  const { played } = field();
  // Not long enough for the crowd to bring the next level.
  await game.run(0.3);
  // Of 300 ms more than 250 must have been played, so the battle's clock is running again.
  expect(field().played - played).toBeGreaterThan(250);

  await openChoice();
  await game.run(0.6);
  // A new choice in the same battle doesn't refill the rerolls.
  expect(game.shows(game.word("skillSelect.rerollDisabled"))).toBe(true);

  // A fourth card waits for those that are still being made.
  const offer = (id: SkillId) => ({ config: getSkillConfig(id), currentLevel: 0 });
  scene.skillSelectPanel.show([offer("ice_spike"), offer("iron_shirt"), offer("sword_control")]);
  // Called at once, while the three cards may not exist yet; it must neither be lost nor come
  // first.
  scene.skillSelectPanel.addSpecialOption(offer("hanpaopao_shoes"), true);
  await game.run(1);
  // The cards stand 108 apart, the step for four, where three alone would stand 115 apart.
  expect([0, 1, 2, 3].map((index) => view.cardAt(index)?.y)).toEqual([192, 300, 408, 516]);
  expect(game.errors).toEqual([]);
});
