/*
 * Pins the arithmetic of worn stats and of steady healing with worked numbers.
 */
import { expect, test } from "vitest";
import { gameState } from "../../core/state/game-state";
import { Regeneration } from "./regeneration";
import { attackOf, defenceShare, raisedMaximum } from "./worn-stat-rules";

test("equipment builds on the realm's attack and on the maximum as it was", () => {
  expect(attackOf("fanren", {})).toBe(12);
  // The realm gives 24: 24 × 1.5 + 10 = 46, so the flat part isn't raised by the percentage.
  expect(attackOf("lianqi", { attack: 10, attack_percent: 50 })).toBe(46);
  expect(attackOf("fanren", { attack: -50 })).toBe(1);
  expect([raisedMaximum(120, 30, 10), raisedMaximum(100, 0, 15)]).toEqual([162, 115]);
  expect([defenceShare(0), defenceShare(100)]).toEqual([0, 0.25]);
});

test("what heals all the time heals whole points, and nobody who has fallen", () => {
  gameState.startBattle("fanren");
  gameState.updatePlayerHp(50, 100);
  const regeneration = new Regeneration(1.5);
  // Each frame adds 0.025 points; 130 frames make 3.25, of which 3 are healed and the rest is
  // kept.
  for (let frame = 0; frame < 130; frame++) regeneration.update(1000 / 60);
  expect(gameState.battleState?.playerHp).toBe(53);
  gameState.updatePlayerHp(0);
  regeneration.update(5000);
  expect(gameState.battleState?.playerHp).toBe(0);
});
