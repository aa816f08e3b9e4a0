/*
 * Drives a whole game through startGame and checks skills by what a battle then shows: levels,
 * speed, texts, screen pixels and leftovers. The tests run in order of growing load, from one
 * combination, through two skills seen with effects off, to the whole catalogue at its highest
 * levels. Each one starts its own game, enters battle and walks to the remains before it touches
 * the skill system.
 */
import { expect, test, vi } from "vitest";
import { startGame } from "../../test/driver/start-game";
import { IMMORTAL_SKILLS } from "./catalogue/immortal-skills";
import { PUBLIC_SKILLS } from "./catalogue/public-skills";

test("two skills become a combination, once, and the hero runs faster", async () => {
  const game = await startGame();
  const { view } = game;
  await game.startBattle("fanren", { immortal: "su_wangji", god: true });
  await game.walkToRemains();
  expect(view.skills).toEqual(["wangji_slash 1"]);

  const { skillSystem, announcements, player } = view.scene;
  const celebrate = vi.spyOn(announcements, "onComboActivated");
  // The two skills are the pair behind one combination. The second one completes it, since
  // learning a new skill checks the combinations.
  for (const id of ["sword_control", "lightness_skill"]) skillSystem.learnSkill(id);
  await game.run(0.1);
  expect(player.speed).toBe(236);
  // This only raises the level of an owned skill, a path that doesn't check combinations, so the
  // celebration must still have been called once.
  skillSystem.learnSkill("sword_control");
  expect(celebrate.mock.calls.map(([{ id }]) => id)).toEqual(["flying_sword_master"]);
  expect(skillSystem.learnSkill("no_such_skill")).toBe(false);
  // Also a level-up: the history keeps its single entry because only the first learning of an
  // immortal's skill is recorded.
  skillSystem.learnSkill("wangji_slash");
  expect(game.state.battleState?.upgradeHistory).toEqual(["wangji_slash"]);
  await game.run(0.5);
  // The beginning of its name, in its icon.
  expect(game.texts().map(({ text }) => text)).toContain("御劍");
});

test("whoever turns the effects off still sees the swords and orbs that they steer by", async () => {
  const game = await startGame();
  const pen = new OffscreenCanvas(390, 844).getContext("2d", { willReadFrequently: true })!;
  for (const id of ["sword_control", "flame_ring"]) {
    await game.startBattle("fanren", { god: true });
    await game.walkToRemains();
    game.state.setPlayerFxIntensity("off");
    /** Of 255, the brightest on the circle that both keep to. */
    const look = async () => {
      // Enemies on the circle would add light of their own and spoil the comparison.
      game.view.scene.enemySpawner.clearAllEnemies();
      const image = new Image();
      image.src = await game.screenshot();
      await image.decode();
      pen.drawImage(image, 0, 0, 390, 844);
      const lights = Array.from({ length: 300 }, (_, i) => {
        // The centre is the middle of the 390 by 844 picture. The 300 samples lie 1/47 radian
        // apart and end at 299/47, about 6.36, just past a full turn of 6.28.
        const [x, y] = [195 + 53 * Math.cos(i / 47), 422 + 53 * Math.sin(i / 47)];
        // Index 0 is the red channel; green and blue aren't looked at.
        return pen.getImageData(x, y, 1, 1).data[0]!;
      });
      return Math.max(...lights);
    };
    const without = await look();
    game.view.scene.skillSystem.learnSkill(id);
    expect((await look()) - without, id).toBeGreaterThan(100);
  }
});

test("every skill at its height, all at once: nothing fails, and nothing is left of it", async () => {
  const game = await startGame();
  const { view } = game;
  await game.startBattle("lianqi", { god: true });
  await game.walkToRemains();
  const { skillSystem } = view.scene;
  for (const { id, maxLevel } of [...Object.values(IMMORTAL_SKILLS), ...Object.values(PUBLIC_SKILLS)]) {
    // Starts from the level already owned, so the skill that the battle began with isn't pushed
    // past its maximum.
    for (let level = skillSystem.getSkillLevel(id); level < maxLevel; level++)
      expect(skillSystem.learnSkill(id), id).toBe(true);
    expect(skillSystem.learnSkill(id), id).toBe(false);
  }
  for (let second = 0; second < 8; second++) {
    view.crowd(60);
    await game.run(1);
    await game.frame(true);
  }
  expect([...view.scene.failedSteps]).toEqual([]);
  expect(game.errors).toEqual([]);

  // The second battle has to come after the first has been cleared away; one skill in view shows
  // that none of the learned ones came along.
  await game.startBattle("fanren");
  await game.walkToRemains();
  await game.run(1);
  expect(view.skills).toHaveLength(1);
  expect(await game.leftovers()).toEqual({ listeners: 0, timers: 0, tweens: 0, objects: 0 });
});
