import { expect, onTestFinished, test, vi } from "vitest";
import { startStage } from "../../../test/stage";
import { gameState } from "../../core/state/game-state";
import type { BattleScene } from "../battle-scene";
import { ExpOrbs } from "./exp-orbs";

test("a thousand enemies that fall around one spot leave few orbs, and all their experience", async () => {
  const stage = await startStage();
  onTestFinished(() => stage.destroy());
  const player = { worldX: 1000, worldY: 0 };
  const scene = Object.assign(stage.scene, {
    player,
    cameraX: -195,
    cameraY: -422,
    worldTweens: stage.scene.tweens,
    skillSystem: { getExpBonusMultiplier: () => 0 },
  }) as unknown as BattleScene;
  const orbs = new ExpOrbs(scene);
  const addExp = vi.spyOn(gameState, "addExp").mockImplementation(() => {});
  onTestFinished(() => addExp.mockRestore());

  for (let i = 0; i < 1000; i++) orbs.spawn(190 * Math.cos(i), 190 * Math.sin(i), 8);
  expect(scene.children.length).toBeLessThan(200);

  // Once around, at a walk.
  for (let angle = 0; angle < 7; angle += 0.01) {
    Object.assign(player, { worldX: 190 * Math.cos(angle), worldY: 190 * Math.sin(angle) });
    orbs.update(17);
  }
  expect(addExp.mock.calls.reduce((sum, [amount]) => sum + amount, 0)).toBe(8000);
});
