/*
 * Holds what a card foretells against what the skill then does in a simulated fight. For single
 * blows, each skill with a base damage is foreseen at three levels, then owned and cast in a crowd
 * until the foretold number turns up among the hits. For orbiting skills, whose touches are too
 * many to tell singly, the damage taken over twenty seconds is averaged and compared with the
 * foretold rate.
 */
import { afterEach, beforeEach, expect, it } from "vitest";
import { seededDice, setRandom } from "../../core/random";
import { SkillImmortalCaster } from "../casters/immortals/immortal-skill-caster";
import { PublicSkillCaster } from "../casters/public/public-skill-caster";
import { IMMORTAL_SKILLS } from "../catalogue/immortal-skills";
import { PUBLIC_SKILLS } from "../catalogue/public-skills";
import { getSkillEvolution } from "../catalogue/skill-evolutions";
import type { SkillVisualSystem } from "../looks/skill-visual-system";
import { ReactiveEffects } from "../passives/reactive-effects";
import { createTarget, startSkillBattle } from "../skill-battle.fixture";
import { foreseeHit } from "./foresee-hit";

// The same seed before each test, so that chance falls alike in every run.
beforeEach(() => setRandom(seededDice(1)));
afterEach(() => setRandom());

const STEP_MS = 20;
/**
 * Crossed with itself this makes 36 places, the nearest about 28 from the origin, the farthest
 * about 212.
 */
const ROW = [-150, -50, -20, 20, 50, 150];
const SKILLS = [...Object.values(PUBLIC_SKILLS), ...Object.values(IMMORTAL_SKILLS)].filter(
  ({ baseDamage }) => baseDamage > 0,
);

/** The player amid a crowd that stands still, and everything by which a skill could strike. */
function standInCrowd() {
  const battle = startSkillBattle();
  const { core, damage, bonus } = battle;
  const enemies = ROW.flatMap((x) => ROW.map((y) => createTarget(`${x} ${y}`, x, y)));
  // With the setter emptied, no push or pull made through it can carry an enemy out of a skill's
  // reach.
  for (const enemy of enemies) Object.assign(enemy, { setWorldPosition() {} });
  Object.assign(core, { enemies });
  // These two strike where their pictures arrive.
  const arrivals: Partial<SkillVisualSystem> = {
    createLingyunArrow: (_x, _y, _toX, _toY, onHit) => onHit?.(core.enemies[0]!),
    createGroundCrack: ({ onHit }) => onHit(core.enemies[0]!, 0, 0),
  };
  // Just the names in arrivals are taken over; other looks still come from the fixture's own
  // object.
  core.skillVisuals = new Proxy(core.skillVisuals, {
    get: (silent, key) => Reflect.get(key in arrivals ? arrivals : silent, key),
  });
  const publicCaster = new PublicSkillCaster(core, damage, bonus);
  const immortalCaster = new SkillImmortalCaster(core, damage, bonus);
  const reactions = new ReactiveEffects(core, damage, bonus);
  const step = () => {
    // Cleared in each step, so that a long cooldown can't use up the time a test allows.
    for (const skill of [...core.publicSkills.values(), ...core.learnedSkills.values()])
      skill.currentCooldown = 0;
    publicCaster.autoUsePublicSkills(core.enemies);
    publicCaster.updateOrbitSkills(STEP_MS, core.enemies);
    publicCaster.updateFlyingSwords(STEP_MS, core.enemies);
    immortalCaster.autoUseSkills(core.enemies);
    immortalCaster.onQinPlayerDamaged();
    reactions.onPlayerDamage({ damage: 1 } as never);
    battle.advance(STEP_MS);
  };
  /** As the numbers over their heads say. */
  const numbers = () => enemies.flatMap(({ hits }) => hits.map(Math.floor));
  return { ...battle, step, numbers };
}

it.each(SKILLS)("$id strikes as hard as its card has said", ({ id }) => {
  for (const level of [1, 3, 5]) {
    const battle = standInCrowd();
    battle.bonus.addBonusStat("damageBonus", 150);
    battle.core.activeImmortalPassiveId = "sword_intent";
    // Lent attack is in force while the card is asked and gone before the fight, so the numbers
    // agree only if the forecast leaves it out.
    const takeBack = battle.bonus.lend("attack", 80);
    const promised = foreseeHit(battle, id, level)!.damage;
    takeBack();
    // Without an evolution the fallback of 9 lies above the levels tried here, so such a skill
    // stays unevolved.
    battle.own(id, level, level >= (getSkillEvolution(id)?.requiredLevel ?? 9));
    // At most 300 steps of 20 ms; it ends early once the number has been seen.
    for (let passed = 0; passed < 6000 && !battle.numbers().includes(promised); passed += STEP_MS)
      battle.step();
    expect(battle.numbers(), `level ${level}`).toContain(promised);
  }
});

it.each(["protection_talisman", "flame_ring", "lianqi_iron_thorns"] as const)(
  "%s takes a second about what its card says from whoever stands in its way",
  (id) => {
    const battle = startSkillBattle("lianqi");
    const { range } = battle.own(id, 3).config;
    const enemy = createTarget("enemy", range, 0);
    const caster = new PublicSkillCaster(battle.core, battle.damage, battle.bonus);
    const seconds = 20;
    for (let passed = 0; passed < 1000 * seconds; passed += STEP_MS)
      caster.updateOrbitSkills(STEP_MS, [enemy] as never);
    const taken = enemy.hits.reduce((sum, hit) => sum + hit, 0) / seconds;
    const { perSecond = 0 } = foreseeHit(battle, id, 3) ?? {};
    // Should nothing be foretold, perSecond is 0 and the quotient is Infinity or NaN, which fails
    // here instead of passing unnoticed.
    expect(Math.abs(taken / perSecond - 1)).toBeLessThan(0.1);
  },
);
