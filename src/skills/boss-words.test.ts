/*
 * Checks the skill descriptions against what happens in battle. `isFelt` lets one skill loose on a
 * boss until it is hit or time runs out, and the test then demands the phrase in each language if
 * the boss was spared, and its absence if not.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { seededDice, setRandom } from "../core/random";
import { LocaleDictionaries } from "../i18n";
import { SkillImmortalCaster } from "./casters/immortals/immortal-skill-caster";
import { PublicSkillCaster } from "./casters/public/public-skill-caster";
import { IMMORTAL_SKILLS } from "./catalogue/immortal-skills";
import { PUBLIC_SKILLS } from "./catalogue/public-skills";
import { createBossTarget, createTarget, startSkillBattle } from "./skill-battle.fixture";
import type { SkillId } from "./skill-types";

// Fixed dice make random strikes fall on the same places in every run.
beforeEach(() => setRandom(seededDice(1)));
afterEach(() => setRandom());

const SPARED = { zh_TW: "傷不到 Boss", en: "Can't hurt bosses", ja: "ボスには効かない" } as const;

/** Some skills strike at random places: within this time each has found the boss. */
const LONG_MS = 200_000;

/** Whether a boss at the player's side, with others around, ever feels the skill. */
function isFelt(id: SkillId): boolean {
  const { core, damage, bonus, own, advance } = startSkillBattle();
  const boss = createBossTarget(20, 0);
  const enemies = [createTarget("a", 60, 20), createTarget("b", -60, 20)];
  // Skills may push or pull, but these targets stay where they were put.
  for (const enemy of enemies) Object.assign(enemy, { setWorldPosition() {} });
  Object.assign(core, { enemies, boss });
  const caster = new PublicSkillCaster(core, damage, bonus);
  const immortal = new SkillImmortalCaster(core, damage, bonus);
  const skill = own(id);
  // At most 2000 steps of 100 ms, ended by the first hit.
  for (let passed = 0; passed < LONG_MS && boss.hits.length === 0; passed += 100) {
    // The cooldown is counted down by hand. Both casters get their turn in each step, and
    // `advance` then lets later hits land.
    skill.currentCooldown -= 100;
    immortal.autoUseSkills(enemies as never);
    caster.autoUsePublicSkills(enemies as never);
    caster.updateOrbitSkills(100, enemies as never);
    caster.updateFlyingSwords(100, enemies as never);
    advance(100);
  }
  return boss.hits.length > 0;
}

test("a skill that no boss feels says so, in every language, and no other does", () => {
  // Skills without damage of their own hurt nobody, so they owe no word about bosses.
  const blows = Object.values({ ...PUBLIC_SKILLS, ...IMMORTAL_SKILLS }).filter(
    ({ type, baseDamage }) => type !== "passive" && baseDamage > 0,
  );
  for (const { id } of blows) {
    const felt = isFelt(id);
    for (const [locale, phrase] of Object.entries(SPARED)) {
      const { description } = LocaleDictionaries[locale as keyof typeof SPARED].data.skills[id];
      expect(description.includes(phrase), `${id} in ${locale}`).toBe(!felt);
    }
  }
});
