/*
 * Checks SkillBonusManager through whole battles from the fixture: stats are lent, worn or added,
 * and the totals are read back through the public getters. Most expectations are sums of several
 * sources, so a changed catalogue figure can break them as well as a changed rule.
 */
import { describe, expect, it } from "vitest";
import { gameState } from "../../core/state/game-state";
import { startSkillBattle } from "../skill-battle.fixture";
import type { ImmortalSkillInstance } from "../skill-types";

describe("bonus stats", () => {
  it("give back exactly what they lent, whatever the equipment adds", () => {
    const { bonus, advance } = startSkillBattle();
    bonus.setEquipmentBonuses({ moveSpeed: 6, moveSpeed_percent: 5 });
    bonus.lendStat("moveSpeed", 20, 3000);
    // Worn pieces give 6 + 5 = 11, and the loan adds 20.
    expect(bonus.getBonusStat("moveSpeed")).toBe(31);
    advance(3000);
    expect(bonus.getBonusStat("moveSpeed")).toBe(11);
  });

  it("make skills stronger, quicker and cheaper by what is worn", () => {
    const { bonus, damage, own } = startSkillBattle();
    const slash = own("wangji_slash", 3) as ImmortalSkillInstance;
    const all = () => [
      damage.calculateDamage(slash),
      bonus.getTotalCooldownReductionPercent(),
      bonus.getSpiritConsumeMultiplier(),
      bonus.getSpiritRegenBonus(),
    ];
    expect(all()).toEqual([58, 0, 1, 0]);
    bonus.setEquipmentBonuses({
      skillDamage_percent: 50,
      cooldownReduction_percent: 5,
      spiritCostReduction_percent: 10,
      spiritRegen: 3,
      spiritRegen_percent: 7,
    });
    // 58 * 1.5 is 87, and the two kinds of spirit regeneration add up to 3 + 7 = 10.
    expect(all()).toEqual([87, 5, 0.9, 10]);
  });

  it("count every reduction of damage, up to the cap", () => {
    const { bonus, own } = startSkillBattle();
    own("iron_shirt", 2);
    bonus.setEquipmentBonuses({ damageReduction_percent: 10 });
    expect(bonus.getBonusStat("damageReduction")).toBe(18);

    const iron = own("iron_body", 5);
    expect(bonus.getBonusStat("damageReduction")).toBe(18 + 15);
    gameState.updatePlayerHp(25, 100);
    // At a quarter of the HP the iron body's 15 is multiplied by 1.5, and 22.5 is rounded down.
    expect(bonus.getBonusStat("damageReduction")).toBe(18 + 22);
    iron.level = 0;

    bonus.applyTemporaryDamageReduction(0.5, 3000);
    bonus.applyTemporaryDamageReduction(0.3, 2000);
    // The second reduction replaces the first: 18 + 30, not 18 + 80.
    expect(bonus.getBonusStat("damageReduction")).toBe(48);
    bonus.addBonusStat("damageReduction", 50);
    // The sum is 98, but only the reading is capped; the stored stat is not, so taking 50 away
    // again leaves exactly 48.
    expect(bonus.getBonusStat("damageReduction")).toBe(75);
    bonus.addBonusStat("damageReduction", -50);
    bonus.updateTemporaryDamageReduction(2000);
    expect(bonus.getBonusStat("damageReduction")).toBe(18);
  });

  it("let skills reach farther, swords by their own share too, and never beyond the whole field", () => {
    const { bonus, core, own } = startSkillBattle();
    own("wangji_slash");
    own("samadhi_fire");
    own("fentian");
    own("fire_rain");
    const reach = () =>
      [...core.learnedSkills.values(), ...core.publicSkills.values()].map(({ config }) =>
        Math.round("areaRadius" in config ? config.areaRadius! : config.range),
      );
    const before = reach();
    expect(before.slice(0, 3)).toEqual([100, 120, 9999]);
    bonus.addBonusStat("swordSkillRange", 15);
    bonus.addBonusStat("skillRange", 10);
    // Shares are added before they are applied: a sword gets 15 + 10 = 25 percent, not 1.15 * 1.1.
    expect(reach()).toEqual([125, 132, 9999, Math.round(1.1 * before[3]!)]);
    bonus.addBonusStat("swordSkillRange", -15);
    bonus.addBonusStat("skillRange", -10);
    // Equal to the start because each change recomputes the reach from the catalogue's config, not
    // from the last result.
    expect(reach()).toEqual(before);
  });

  it("let a greater body be there at once, and an immortal's talent only once", () => {
    const { bonus } = startSkillBattle();
    gameState.updatePlayerHp(200, 200);
    bonus.applyImmortalPassive("shi_gang");
    bonus.applyImmortalPassive("shi_gang");
    // 15 percent of 200 is 30; a second helping would have added 34 more.
    expect(gameState.battleState).toMatchObject({ playerHp: 230, playerMaxHp: 230 });
  });

  it("never make spirit free", () => {
    const { bonus } = startSkillBattle();
    bonus.applyImmortalPassive("lian_wujin");
    bonus.addBonusStat("spiritCostReduction", 95);
    // 95 percent off would by itself leave 0.05, so the floor of 0.1 decides.
    expect(bonus.getSpiritConsumeMultiplier()).toBe(0.1);
  });
});
