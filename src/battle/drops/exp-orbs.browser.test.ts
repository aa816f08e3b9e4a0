/*
 * Runs the experience orbs on a real Phaser stage, with a scene that has just the player, camera,
 * tweens and skill bonus they read. Time is stepped by hand in frames of 17 ms, and the experience
 * gained is read from a spy.
 */
import type Phaser from "phaser";
import { expect, onTestFinished, test, vi } from "vitest";
import { startStage } from "../../../test/stage";
import { gameState } from "../../core/state/game-state";
import type { BattleScene } from "../battle-scene";
import { ExpOrbs } from "./exp-orbs";

async function startField() {
  const stage = await startStage();
  onTestFinished(() => stage.destroy());
  const player = { worldX: 1000, worldY: 0 };
  // This camera puts the world's origin at 195, 422 on the screen, so an enemy at 60, 100 falls at
  // 255, 522.
  const scene = Object.assign(stage.scene, {
    player,
    cameraX: -195,
    cameraY: -422,
    worldTweens: stage.scene.tweens,
    skillSystem: { getExpBonusMultiplier: () => 0 },
  }) as unknown as BattleScene;
  return { player, scene, orbs: new ExpOrbs(scene) };
}

test("an orb lies where its enemy fell, also before play begins", async () => {
  const { scene, orbs } = await startField();
  orbs.spawn(60, 100, 8);
  // Orbs waiting in the pool are children of the scene too, but invisible.
  const seen = (scene.children.list as Phaser.GameObjects.Container[]).filter(({ visible }) => visible);
  expect(seen).toHaveLength(1);
  // Orbs scatter by at most 40.
  expect(Math.hypot(seen[0]!.x - 255, seen[0]!.y - 522)).toBeLessThan(41);
});

test("a thousand enemies that fall around one spot leave few orbs, and all their experience", async () => {
  const { player, scene, orbs } = await startField();
  const addExp = vi.spyOn(gameState, "addExp").mockImplementation(() => {});
  onTestFinished(() => addExp.mockRestore());

  for (let i = 0; i < 1000; i++) orbs.spawn(190 * Math.cos(i), 190 * Math.sin(i), 8);
  expect(scene.children.length).toBeLessThan(200);

  // Once around, at a walk.
  for (let angle = 0; angle < 7; angle += 0.01) {
    // Each step is 0.01 * 190 = 1.9 units long, and 7 radians are a little more than a full
    // circle.
    Object.assign(player, { worldX: 190 * Math.cos(angle), worldY: 190 * Math.sin(angle) });
    orbs.update(17);
  }
  const gained = () => addExp.mock.calls.reduce((sum, [amount]) => sum + amount, 0);
  // 1000 orbs of 8, with a bonus factor of 1: merging must lose nothing.
  expect(gained()).toBe(8000);

  // Once the boss has fallen, even the farthest comes in while everything else does.
  orbs.spawn(0, 5000, 20);
  orbs.startForceAbsorb();
  for (let ms = 0; ms < 1200; ms += 17) orbs.update(17);
  expect([gained(), orbs.count]).toEqual([8020, 0]);
});
