import { expect, onTestFinished, test, vi } from "vitest";
import { startStage } from "../../../test/stage";
import { defend } from "../../combat/health";
import { seededDice, setRandom } from "../../core/random";
import { gameState } from "../../core/state/game-state";
import type { BattleScene } from "../battle-scene";
import { BattleSpiritManager } from "./spirit-manager";

async function startField(player = { worldX: 0, worldY: 0 }) {
  const stage = await startStage();
  // A fixed seed makes the orbs fall in the same places on every run.
  setRandom(seededDice(1));
  gameState.startBattle("fanren");
  onTestFinished(() => {
    setRandom();
    gameState.resetAll();
    stage.destroy();
  });
  const scene = Object.assign(stage.scene, {
    player,
    gameStarted: true,
    cameraX: 0,
    cameraY: 0,
    clock: { playTime: 0 },
    worldTweens: stage.scene.tweens,
    words: { announce: vi.fn() },
    enemySpawner: { getEnemies: () => [] },
    petBattleSystem: null,
    skillSystem: {
      // With a multiplier of 1 and no bonus, the realm's plain rate applies. Only the 1.25 for
      // orbs changes a result.
      getSpiritConsumeMultiplier: () => 1,
      getSpiritRegenBonus: () => 0,
      getRegenBonusMultiplier: () => 1.25,
    },
  }) as unknown as BattleScene;
  const spirit = new BattleSpiritManager(scene);
  spirit.reset("fanren");
  spirit.initOrbPool();
  return { spirit, scene, player, battle: gameState.battleState! };
}

test("spirit runs out in fifty seconds, and then life does, unless something protects it", async () => {
  const { spirit, scene, battle } = await startField();
  const live = (seconds: number) => {
    for (let ms = 0; ms < seconds * 1000; ms += 50) spirit.updateSpirit(50);
    return [battle.playerSpirit, battle.playerHp];
  };
  // 49 ticks leave 2 and the fiftieth leaves 0, so a tick costs 2 from a start of 100. The three
  // seconds after that cost 15 HP, 5 a second.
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
  // Orbs appear 150 to 300 away, so from x = 1950 many directions would lead past the edge at
  // 2000.
  const { spirit, player, battle } = await startField({ worldX: 1950, worldY: 0 });
  const orbs = () => (spirit as unknown as { orbs: { worldX: number; worldY: number }[] }).orbs;
  for (let i = 0; i < 20; i++) {
    spirit.updateSpiritOrbs(20_000);
    const [orb] = orbs();
    expect(Math.hypot(orb!.worldX, orb!.worldY)).toBeLessThanOrEqual(2000.1);
    battle.playerSpirit = 10;
    const before = { ...player };
    // The player object is changed in place because the scene holds the same one. Standing on the
    // orb makes the distance 0, and the next update takes it.
    Object.assign(player, orb);
    spirit.updateSpiritOrbs(16);
    // 47 is the 10 from before plus 37, which is 30 × 1.25 rounded down.
    expect([battle.playerSpirit, orbs()]).toEqual([47, []]);
    // Back to the edge, so that each round tests the placing from there.
    Object.assign(player, before);
  }
});
