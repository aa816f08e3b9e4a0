import { expect, onTestFinished, test, vi } from "vitest";
import { startStage } from "../../../test/stage";
import { tutorialSystem } from "../../account/tutorial/tutorial-system";
import type { Circle } from "../../combat/field";
import { defend } from "../../combat/health";
import { seededDice, setRandom } from "../../core/random";
import { gameState } from "../../core/state/game-state";
import type { BattleScene } from "../battle-scene";
import { BattleSpiritManager } from "./spirit-manager";

async function startField(player = { worldX: 0, worldY: 0 }) {
  const stage = await startStage();
  setRandom(seededDice(1));
  gameState.startBattle("fanren");
  onTestFinished(() => {
    setRandom();
    gameState.resetAll();
    stage.destroy();
  });
  const announce = vi.fn();
  const scene = Object.assign(stage.scene, {
    player,
    gameStarted: true,
    cameraX: 0,
    cameraY: 0,
    clock: { playTime: 0, release() {} },
    worldTweens: stage.scene.tweens,
    words: { announce },
    hud: { outlineSpirit() {} },
    hooks: {
      worldToScreen: (x: number, y: number) => ({ x: 195 + x - player.worldX, y: 422 + y - player.worldY }),
    },
    newEventManager: {} as { underWay?: { bounds: Circle } },
    enemySpawner: { getEnemies: () => [] },
    petBattleSystem: null,
    skillSystem: {
      getSpiritConsumeMultiplier: () => 1,
      getSpiritRegenBonus: () => 0,
      getRegenBonusMultiplier: () => 1.25,
    },
  }) as unknown as BattleScene;
  const spirit = new BattleSpiritManager(scene);
  spirit.reset("fanren");
  spirit.initOrbPool();
  return { spirit, player, scene, announce, battle: gameState.battleState! };
}

test("spirit runs out in fifty seconds, and then life does, unless something protects it", async () => {
  const { spirit, scene, battle } = await startField();
  const live = (seconds: number) => {
    for (let ms = 0; ms < seconds * 1000; ms += 50) spirit.updateSpirit(50);
    return [battle.playerSpirit, battle.playerHp];
  };
  expect(live(49)).toEqual([2, 120]);
  expect(live(1)).toEqual([0, 120]);
  expect(live(3)).toEqual([0, 105]);
  defend("invulnerability", () => true);
  expect(live(3)).toEqual([0, 105]);
  battle.playerSpirit = 50;
  scene.isFightWon = true;
  expect(live(3)).toEqual([50, 105]);
});

test("an orb gives spirit back, and none lures anybody over the field's edge", async () => {
  const { spirit, player, battle } = await startField({ worldX: 1950, worldY: 0 });
  const orbs = () => (spirit as unknown as { orbs: { worldX: number; worldY: number }[] }).orbs;
  for (let i = 0; i < 20; i++) {
    spirit.updateSpiritOrbs(20_000);
    const [orb] = orbs();
    expect(Math.hypot(orb!.worldX, orb!.worldY)).toBeLessThanOrEqual(2000.1);
    battle.playerSpirit = 10;
    const before = { ...player };
    Object.assign(player, orb);
    spirit.updateSpiritOrbs(16);
    expect([battle.playerSpirit, orbs()]).toEqual([47, []]);
    Object.assign(player, before);
  }
});

test.each([60, 300])(
  "while an event keeps the player in a circle of %i no orb lures them out",
  async (radius) => {
    const { spirit, scene } = await startField();
    const orbs = () => (spirit as unknown as { orbs: { worldX: number; worldY: number }[] }).orbs;
    spirit.updateSpiritOrbs(20_000);
    const bounds = { x: -200, y: 0, radius };
    const [before] = orbs();
    Object.assign(scene.newEventManager, { underWay: { bounds } });
    for (let i = 0; i < 12; i++) spirit.updateSpiritOrbs(20_000);
    const inside = orbs().filter((orb) => orb !== before);
    expect(inside.length).toBeGreaterThan(0);
    for (const { worldX, worldY } of inside)
      expect(Math.hypot(worldX - bounds.x, worldY - bounds.y)).toBeLessThanOrEqual(radius);
  },
);

test.each(["first orb", "sinking bar"])("the %s tells once what spirit is for", async (first) => {
  const { spirit, scene, announce, battle } = await startField();
  tutorialSystem.resetAll();
  tutorialSystem.bindScene(scene);
  onTestFinished(() => tutorialSystem.destroy());
  if (first === "sinking bar") {
    battle.playerSpirit = battle.playerMaxSpirit;
    for (let i = 0; i < 12; i++) spirit.updateSpirit(1000);
    expect(announce).toHaveBeenCalledTimes(1);
  }
  for (let i = 0; i < 3; i++) spirit.updateSpiritOrbs(20_000);
  expect(announce.mock.calls.map(([kind]) => kind)).toEqual(["spiritLesson"]);
});

test("whoever runs dry with no orb in reach gets the next one early, and none besides", async () => {
  const { spirit, player, announce, battle } = await startField();
  const orbs = () => (spirit as unknown as { orbs: { worldX: number; worldY: number }[] }).orbs;
  const live = (seconds: number) => {
    for (let ms = 0; ms < seconds * 1000; ms += 100) spirit.updateSpiritOrbs(100);
    return orbs().length;
  };
  expect(live(25)).toBe(1);
  player.worldX = 1500;
  battle.playerSpirit = 10;
  spirit.onSpiritLow();
  spirit.onSpiritLow();
  expect(orbs()).toHaveLength(2);
  expect(Math.hypot(orbs()[1]!.worldX - player.worldX, orbs()[1]!.worldY)).toBeLessThanOrEqual(300);
  expect(announce).toHaveBeenCalledOnce();
  // It was the one that the next fifteen seconds would have brought.
  expect([live(20), live(20)]).toEqual([2, 3]);
});
