/*
 * Checks that lent bonuses really change the fight, instead of only being stored. startFight joins
 * a real CombatSystem and the skill bonuses into a small scene, and its feel measures what a hit
 * deals and takes, reach, haste, pace and pickup. The tests measure once before and once after a
 * bonus is given, and compare which of the measures differ. The sources are the reactions of the
 * catalogue, a pet's resonance and an event's loan.
 */
import { afterEach, expect, it } from "vitest";
import { defend, hurt } from "../combat/health";
import type { BonusStat } from "../combat/stats";
import { setRandom } from "../core/random";
import { gameState } from "../core/state/game-state";
import { PetSynergy } from "../events/opportunities/pet-synergy";
import { PET_CLASS_RESONANCE } from "../events/opportunities/pet-synergy-catalogue";
import { OPPORTUNITY_REACTIONS } from "../events/opportunities/reaction-catalogue";
import { react } from "../events/opportunities/reaction-deeds";
import { EventEffects } from "../events/realm/event-effects";
import { createTarget, startSkillBattle } from "../skills/skill-battle.fixture";
import type { ImmortalSkillInstance } from "../skills/skill-types";
import type { BattleScene } from "./battle-scene";
import { CombatSystem } from "./combat-system";
import type { Enemy } from "./enemies/enemy";

// strike leaves a fixed number as the source of chance, which would otherwise reach into the next
// test.
afterEach(() => setRandom());

/** A fighter whose strength can be felt: what a hit deals and takes, how far, fast and often they act. */
function startFight() {
  const { bonus, core, damage, own, player, advance } = startSkillBattle();
  gameState.updatePlayerHp(1000, 1000);
  // The bonus is read inside the callback, not once here, so armour lent later counts too. It is
  // kept in percent: 25 becomes 0.25.
  defend("skillArmor", () => bonus.getBonusStat("damageReduction") / 100);
  const skill = own("wangji_slash", 3) as ImmortalSkillInstance;
  // Object.assign adds to bonus itself and returns it. The combat system, the scene and the hooks
  // below therefore share one set of bonuses; with a copy, a loan could go unnoticed by the blows.
  const skillSystem = Object.assign(bonus, {
    processLifeSteal() {},
    getSkillLevel: () => 0,
    popups: core.popups,
  });
  const hooks = {
    getPlayerWorldPosition: () => ({ x: 0, y: 0 }),
    opportunityRegisterBuff() {},
    opportunityAddBonusStat: bonus.addBonusStat.bind(bonus),
    opportunityLendBonusStat: bonus.lendStat.bind(bonus),
  };
  const scene = Object.assign(core.scene, { skillSystem, player, hooks }) as unknown as BattleScene;
  const combat = new CombatSystem(player as never);
  combat.setSkillSystem(skillSystem as never);
  Object.assign(scene, { combatSystem: combat });
  // Each strike gets a wolf of its own, so hits[0] is the blow of this call and not an older one.
  // The wolf can't attack, which keeps the hero's HP out of it.
  const strike = (luck: number) => {
    setRandom(() => luck);
    const wolf = Object.assign(createTarget("wolf", 50), { canAttack: () => false });
    combat.update(500, [wolf as unknown as Enemy], null);
    return wolf.hits[0]!;
  };
  // Measuring must leave no trace, since the results before and after are compared. The HP lost to
  // the test wound is therefore given back before anything else is measured.
  const feel = () => {
    const { playerHp } = gameState.battleState!;
    hurt(100, "touch");
    const taken = playerHp - gameState.battleState!.playerHp;
    gameState.updatePlayerHp(playerHp);
    return {
      blow: strike(0.9),
      luckyBlow: strike(0.3),
      skill: damage.calculateDamage(skill),
      reach: skill.config.range,
      haste: bonus.getTotalCooldownReductionPercent(),
      pace: bonus.getMoveSpeedMultiplier(),
      pickup: bonus.getPickupRangeBonus(),
      taken,
    };
  };
  return { scene, feel, advance };
}

type Felt = ReturnType<ReturnType<typeof startFight>["feel"]>;
/**
 * The names come in the order in which feel lists them, and the expected arrays have to keep to
 * that order: "blow" before "luckyBlow" before "skill".
 */
const changed = (before: Felt, after: Felt) =>
  (Object.keys(before) as (keyof Felt)[]).filter((key) => before[key] !== after[key]);

/**
 * A stat without an entry gives undefined, which no array equals. A reaction with a new stat
 * therefore fails its test until it is said here how it is felt.
 */
const FELT_AS: Readonly<Partial<Record<BonusStat, readonly (keyof Felt)[]>>> = {
  damageBonus: ["skill"],
  treasure_damageBonus: ["skill"],
  critChance: ["luckyBlow"],
  damageReduction: ["taken"],
  cooldownReduction: ["haste"],
  swordSkillRange: ["reach"],
  skillRange: ["reach"],
  pickupRange: ["pickup"],
};

const THINGS = Object.entries(OPPORTUNITY_REACTIONS).flatMap(([thing, reactions]) =>
  Object.entries(reactions).flatMap(([by, { params }]) =>
    // The maximum of HP is raised at once, by the battle itself.
    params.kind === "buff" || (params.kind === "run_stat" && params.stat !== "maxHpPct")
      ? [{ thing, by, params }]
      : [],
  ),
);

// A run_stat has no end to wait for and is done after the first comparison. For a buff the clock
// goes on by exactly its duration, and then all measures must be as they were.
it.each(THINGS)("what $by makes of $thing is felt, and as long as it says", ({ params }) => {
  const { scene, feel, advance } = startFight();
  const before = feel();
  react(scene, params, { x: 0, y: 0 }, "battle.slow");
  expect(changed(before, feel())).toEqual(FELT_AS[params.stat]);
  if (params.kind !== "buff") return;
  advance(params.durationMs);
  expect(feel()).toEqual(before);
});

it("so is the damage that a pet gives to a sword master", () => {
  const { scene, feel } = startFight();
  const before = feel();
  Object.assign(scene.hooks, {
    getCurrentImmortalClass: () => "sword",
    getActivePetConfigId: () => PET_CLASS_RESONANCE.sword.pet,
    petSynergyShowResonanceBanner() {},
  });
  const synergy = new PetSynergy(scene);
  synergy.detectAndApplyResonance();
  // Destroyed before the second measure: the damage given must outlast the synergy object.
  synergy.destroy();
  expect(changed(before, feel())).toEqual(FELT_AS.damageBonus);
});

it("so is what an event lends", () => {
  const { scene, feel } = startFight();
  const effects = new EventEffects(scene);
  // Measured anew before each loan, so that what an earlier one has changed isn't put down to the
  // next.
  const felt = (["attack", "defense", "speed"] as const).map((bonus) => {
    const before = feel();
    effects.lend(bonus, 25, 1000);
    return changed(before, feel());
  });
  expect(felt).toEqual([["blow", "luckyBlow", "skill"], ["taken"], ["pace"]]);
});
