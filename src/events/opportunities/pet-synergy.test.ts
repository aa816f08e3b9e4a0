/*
 * Runs the pet synergy against a stub scene made of hooks alone, with the real event bus in
 * between. `summon` builds one, applies the resonance and hands back what came of it; `resolve`
 * then plays an answered thing, and the tests read the hooks' calls or the factor for the next
 * area.
 */
import { afterEach, expect, test, vi } from "vitest";
import type { BattleScene } from "../../battle/battle-scene";
import { eventBus } from "../../core/bus/event-bus";
import type { ImmortalClass } from "../../immortals/immortal-catalogue";
import { PetSynergy } from "./pet-synergy";

let synergy: PetSynergy | undefined;
// The bus is shared, so a synergy left listening would go on answering in later tests.
afterEach(() => synergy?.destroy());

function summon(immortalClass: ImmortalClass, pet: string | null) {
  const lent: Record<string, number> = {};
  const hooks = {
    getCurrentImmortalClass: () => immortalClass,
    getActivePetConfigId: () => pet,
    getPlayerWorldPosition: () => ({ x: 0, y: 0 }),
    opportunityAddBonusStat: (stat: string, amount: number) => {
      lent[stat] = amount;
    },
    opportunityGrantLingshi: vi.fn(),
    petSynergyShowResonanceBanner: vi.fn(),
  };
  // Gifts that heal or burn call hooks this stub lacks, so answers with those pets can't be played
  // here.
  synergy = new PetSynergy({ hooks } as unknown as BattleScene);
  synergy.detectAndApplyResonance();
  const area = [synergy.getAreaEffectRadiusMul(), synergy.getAreaEffectDurationMul()];
  return { synergy, hooks, lent, area, stones: synergy.getLingshiBonusMul() };
}

/**
 * The synergy's listener takes no payload, so the class named here needn't match the summoned one.
 */
const resolve = () =>
  eventBus.emit("opportunity:resolved", { type: "treasure_chest", immortalClass: "sword" });

test("only the pair that gets on gains by it", () => {
  expect(summon("body", "mystic_turtle")).toMatchObject({
    lent: { maxHpPct: 15, damageReduction: 10 },
    area: [1, 1],
  });
  expect(summon("array", "blood_jade_spider")).toMatchObject({ lent: {}, area: [1.3, 1.5] });
  expect(summon("craft", "gold_devourer").stones).toBe(1.25);
  const strangers = summon("sword", "mystic_turtle");
  expect(strangers).toMatchObject({ lent: {}, area: [1, 1], stones: 1 });
  expect(strangers.hooks.petSynergyShowResonanceBanner).not.toHaveBeenCalled();
});

// The fortune cat isn't the magic class's pet, so its gift comes without any resonance.
test("some pets add their own to every answer, whoever rides along", () => {
  const { hooks } = summon("magic", "fortune_cat");
  resolve();
  resolve();
  expect(hooks.opportunityGrantLingshi.mock.calls).toEqual([[50], [50]]);
});

// Two answers set the factor to 1.5 twice; they don't multiply it to 2.25.
test("the ink qilin stretches the next area, once", () => {
  const { synergy: ink } = summon("array", "ink_qilin");
  expect(ink.consumeNextAreaEffectDurationBoost()).toBe(1);
  resolve();
  resolve();
  expect([1, 2].map(() => ink.consumeNextAreaEffectDurationBoost())).toEqual([1.5, 1]);
});
