import { afterEach, beforeEach, expect, it, vi } from "vitest";
import type { BossEnemy } from "../bosses/boss-enemy";
import { defend } from "../combat/health";
import { eventBus } from "../core/bus/event-bus";
import { setRandom } from "../core/random";
import { gameManager } from "../core/state/game-manager";
import { gameState } from "../core/state/game-state";
import type { SkillSystem } from "../skills/skill-system";
import { CombatSystem } from "./combat-system";
import type { Enemy } from "./enemies/enemy";
import type { Player } from "./player/player";

/** At one place with the player, and ready to strike until it has struck. */
function createToucher(damage = 10) {
  const enemy = {
    worldX: 0,
    worldY: 0,
    size: 12,
    isAlive: true,
    damage,
    touches: 0,
    // Ready until its first touch, so touches tells whether the attack was spent or kept.
    canAttack: () => enemy.touches === 0,
    performAttack: () => {
      enemy.touches += 1;
    },
  };
  return enemy;
}

/**
 * Plays the part of the player's invulnerability after a wound: the event sets it, and the defence
 * made in startFight reads it.
 */
let isHit = false;
eventBus.on("player:damage", () => {
  isHit = true;
});
const hp = () => gameState.battleState?.playerHp;

function startFight() {
  isHit = false;
  gameState.startBattle("fanren");
  gameState.updatePlayerHp(100, 100);
  defend("invulnerability", () => isHit);
  const combat = new CombatSystem({ worldX: 0, worldY: 0 } as Player);
  // The plain attack is off by default, as these enemies have no takeDamage.
  combat.setPlayerAttackDisabled(true);
  return combat;
}

let combat = startFight();
beforeEach(() => {
  combat = startFight();
});
// Without an argument setRandom drops the fixed luck, so it doesn't leak into the next test.
afterEach(() => setRandom());

it("one touch hurts and protects from the next: those enemies keep their attacks", () => {
  const enemies = [createToucher(), createToucher(), createToucher()];
  combat.update(16, enemies as unknown as Enemy[], null);
  expect([hp(), enemies.map(({ touches }) => touches)]).toEqual([90, [1, 0, 0]]);
});

it("a shield takes several touches in one frame, and a new one replaces it", () => {
  combat.applyShield(50, 5000);
  combat.applyShield(24, 1000);
  const enemies = [createToucher(), createToucher(), createToucher()];
  // The new shield of 24 takes 10, 10 and 4, and the remaining 6 leave 94. Had the shields added
  // up, health would still be 100.
  combat.update(16, enemies as unknown as Enemy[], null);
  expect([hp(), enemies.map(({ touches }) => touches)]).toEqual([94, [1, 1, 1]]);
});

it("worn pieces and lent luck make plain attacks critical more often, and pieces make these heavier", () => {
  const worn: Record<string, number> = { critRate: 10, critDamage: 50 };
  const lent: Record<string, number> = { critChance: 0 };
  const hits: number[] = [];
  const wolf = {
    ...createToucher(),
    touches: 1,
    takeDamage: (amount: number) => hits.push(amount / combat.attackDamage),
  };
  combat.setSkillSystem({
    getWornStat: (stat: string) => worn[stat] ?? 0,
    getBonusStat: (stat: string) => lent[stat],
    getSkillLevel: () => 0,
    getImmortalDamageMultiplier: () => 1,
    processLifeSteal() {},
  } as unknown as SkillSystem);
  combat.setPlayerAttackDisabled(false);
  // 500 ms is the whole attack interval, so each call lands exactly one blow.
  const strikeWith = (luck: number) => {
    setRandom(() => luck);
    combat.update(500, [wolf as unknown as Enemy], null);
  };
  // The chance is 0.1 by nature plus 0.1 worn, and luck has to be below it: 0.19 is critical, 0.2
  // isn't. The lent 50 raises the limit to 0.7. A critical blow counts 2 plus the worn 0.5.
  strikeWith(0.19);
  strikeWith(0.2);
  lent.critChance = 50;
  strikeWith(0.69);
  strikeWith(0.7);
  expect(hits).toEqual([2.5, 1, 2.5, 1]);
});

it("a boss strikes together with a clone, then rests; who dodges has to dodge again", () => {
  const boss = { ...createToucher(20), getClones: () => [{ worldX: 40, worldY: 0 }] } as unknown as BossEnemy;
  // defend returns the function that takes the defence away again.
  const stumble = defend("skillDodge", () => true);
  combat.update(16, [], boss);
  expect(hp()).toBe(100);
  stumble();
  // The boss deals 20 and the clone, 40 pixels off and within its reach of 48, half of that: 100 -
  // 30 = 70.
  combat.update(16, [], boss);
  expect(hp()).toBe(70);
  // Lifts the invulnerability, so that only the boss's rest can hold back the next blow.
  isHit = false;
  combat.update(2900, [], boss);
  expect(hp()).toBe(70);
  combat.update(200, [], boss);
  expect(hp()).toBe(40);
});

it("strikes harder by the share of the refined talent", () => {
  const strike = (level: number): number => {
    gameManager.updatePlayerData({ reincarnationTalents: { combat: level, survival: 0, resource: 0 } });
    const takeDamage = vi.fn();
    const fight = new CombatSystem({ worldX: 0, worldY: 0 } as Player);
    fight.update(16, [{ ...createToucher(), takeDamage }] as unknown as Enemy[], null);
    return takeDamage.mock.calls[0]?.[0];
  };
  setRandom(() => 0.5);
  expect(strike(1) / strike(0)).toBeCloseTo(1.03);
  // Luck of 0.12 is critical at level 5, where the chance is 0.15, but not at level 0, where it's
  // 0.1. Hence the factor 2 on top of five times 3 percent.
  setRandom(() => 0.12);
  expect(strike(5) / strike(0)).toBeCloseTo(2 * 1.15);
  setRandom();
});
