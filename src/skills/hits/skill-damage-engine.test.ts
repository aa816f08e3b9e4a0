/*
 * Pins down the numbers of the damage engine by striking bare targets in a fixture battle and
 * reading the hits they have noted. Time passes only when a test advances it, so wounds and the
 * force of a dodge can be followed to the moment they end. Tests that need a certain roll fix the
 * random source, which is reset after each.
 */
import { afterEach, describe, expect, it } from "vitest";
import type { BossEnemy } from "../../bosses/boss-enemy";
import { setRandom } from "../../core/random";
import { gameState } from "../../core/state/game-state";
import { createTarget, startSkillBattle } from "../skill-battle.fixture";
import type { ImmortalSkillInstance } from "../skill-types";

afterEach(() => setRandom());

type Battle = ReturnType<typeof startSkillBattle>;
/**
 * No knockback and a round 100 by default, so that the noted hits read as percentages.
 */
const hit = ({ damage }: Battle, target: Parameters<typeof damage.applyDamageToTarget>[0], amount = 100) =>
  damage.applyDamageToTarget(target, amount, 0, 0, 0, "sword");

describe("an immortal's hit", () => {
  it("grows with levels, bonuses, evolution, talent and stacks", () => {
    const { damage, bonus, own } = startSkillBattle();
    const slash = own("wangji_slash", 3) as ImmortalSkillInstance;
    expect(damage.calculateDamage(slash)).toBe(58);
    bonus.addBonusStat("damageBonus", 15);
    bonus.addBonusStat("treasure_damageBonus", 5);
    bonus.applyImmortalPassive("su_wangji");
    bonus.addBonusStat("wanjianAttack", 30);
    slash.isEvolved = true;
    // The two bonuses are added first, 15 + 5 = 20 percent; evolution, talent and stacks then
    // multiply: 58 * 2.457 = 142.5, cut to 142.
    expect(damage.calculateDamage(slash)).toBe(Math.floor(58 * 1.2 * 1.5 * 1.05 * 1.3));
  });

  it("goes deeper into the same enemy each time, but knows when an enemy is another one", () => {
    const battle = startSkillBattle();
    const intent = battle.own("qin_jianyi_changcun");
    const enemy = createTarget("a");
    for (let i = 0; i < 7; i++) hit(battle, enemy);
    // Five percent a hit, held at six stacks: the seventh hit is no stronger than the sixth.
    expect(enemy.hits).toEqual([105, 110, 115, 120, 125, 130, 130]);

    intent.isEvolved = true;
    // The same object under a new id counts as another enemy. The evolved skill keeps half of the
    // 6 stacks and adds one, so 4 stacks make 120.
    enemy.id = "b";
    hit(battle, enemy);
    expect(enemy.hits.at(-1)).toBe(120);
  });

  it("leaves wounds that end with who bears them", () => {
    const battle = startSkillBattle();
    battle.own("armor_break");
    const enemy = createTarget("a");
    for (let i = 0; i < 4; i++) hit(battle, enemy);
    battle.advance(500);
    // Four hits, but three wounds: the fourth finds the limit reached. Each wound hurts for a
    // tenth of 100.
    expect(enemy.hits.slice(4)).toEqual([10, 10, 10]);

    // Risen again as another one: the old wounds are gone, and new ones can be made.
    enemy.id = "b";
    enemy.hits.length = 0;
    battle.advance(500);
    expect(enemy.hits).toEqual([]);
    hit(battle, enemy);
    battle.advance(10_000);
    // One hit and its six ticks, 500 ms apart, are over after 3 seconds; the rest of the time adds
    // nothing.
    expect(enemy.hits).toEqual([100, 10, 10, 10, 10, 10, 10]);
  });

  it("gives back a part of what it takes", () => {
    const battle = startSkillBattle();
    battle.own("life_steal");
    gameState.updatePlayerHp(50, 100);
    battle.damage.processLifeSteal(10);
    battle.damage.processLifeSteal(40);
    expect(gameState.battleState?.playerHp).toBe(53);
  });

  it("gives back exactly what worn pieces drain, and they dodge too", () => {
    const { bonus, damage } = startSkillBattle();
    gameState.updatePlayerHp(50, 100);
    bonus.setEquipmentBonuses({ lifeSteal_percent: 3, dodge_percent: 5 });
    // Each hit drains 0.3, together 3.3, of which 3 are given. At ten hits the sum would lie right
    // at 3, where the rounding of fractions could tip it either way.
    for (let i = 0; i < 11; i++) damage.processLifeSteal(10);
    expect(gameState.battleState?.playerHp).toBe(53);
    setRandom(() => 0.04);
    expect(damage.tryDodge()).toBe(true);
    // Five percent means a roll below 0.05; the bound itself misses.
    setRandom(() => 0.05);
    expect(damage.tryDodge()).toBe(false);
  });

  it("has the force of a dodge, once and not for long", () => {
    const battle = startSkillBattle();
    battle.own("qingling_shenfa");
    const enemy = createTarget("a");
    setRandom(() => 0.05);
    expect(battle.damage.tryDodge()).toBe(true);
    hit(battle, enemy);
    hit(battle, enemy);
    battle.damage.tryDodge();
    // The second dodge's force ends at exactly 3000 ms, so the last hit is a plain 100.
    battle.advance(3000);
    hit(battle, enemy);
    expect(enemy.hits).toEqual([150, 100, 100]);
  });

  it("starts the sword dance when it falls on one enemy often enough", () => {
    const battle = startSkillBattle();
    battle.own("sword_dance", 3);
    const slash = battle.own("wangji_slash");
    slash.currentCooldown = 2000;
    const [one, other] = [createTarget("a", 20), createTarget("b", 90)];
    battle.core.enemies = [one, other] as never;
    hit(battle, one);
    hit(battle, other);
    hit(battle, other);
    // The second hit on the same enemy sets off the dance: 70 to both, and the slash is ready
    // again.
    expect([one.hits, other.hits, slash.currentCooldown]).toEqual([[100, 70], [100, 100, 70], 0]);
    for (let i = 0; i < 4; i++) hit(battle, other);
    // Four more hits start no second dance so soon, or the enemy standing by would have been
    // struck again.
    expect(one.hits).toHaveLength(2);
  });
});

describe("targets", () => {
  it("are the living ones, the boss before all, then the nearest", () => {
    const { damage, core } = startSkillBattle();
    const [far, near, dead] = [createTarget("far", 40), createTarget("near", 10), createTarget("dead", 5)];
    dead.isAlive = false;
    const boss = createTarget("boss", 100);
    core.boss = boss as unknown as BossEnemy;
    const enemies = [far, near, dead] as never;
    const ids = (list: readonly { id: string }[]) => list.map(({ id }) => id);
    // The boss leads although it is farthest, the dead one is passed over though nearest, and the
    // count of two cuts off the last.
    expect(ids(damage.getNearestEnemies(enemies, 0, 0, 100, 2))).toEqual(["boss", "near"]);
    expect(ids(damage.getEnemiesInRange(enemies, 0, 0, 99))).toEqual(["near", "far"]);
    // Halfway between 10 and 40; the dead one at 5 has no weight.
    expect(damage.findDensestPoint(enemies, 0, 0, 99)).toEqual({ x: 25, y: 0 });
  });
});
