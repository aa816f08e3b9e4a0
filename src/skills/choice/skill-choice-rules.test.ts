/*
 * Checks the rules behind the choice without drawing anything: how rerolls run out, when an
 * immortal's teaching is marked, and what a card says. The words are read for real skills of the
 * catalogue, so changing their figures there changes what is expected here.
 */
import { expect, test } from "vitest";
import { IMMORTAL_SKILLS } from "../catalogue/immortal-skills";
import { PUBLIC_SKILLS } from "../catalogue/public-skills";
import { getSkillConfig } from "../catalogue/skill-lookup";
import { foreseeHit } from "../hits/foresee-hit";
import { startSkillBattle } from "../skill-battle.fixture";
import type { SkillId } from "../skill-types";
import { Rerolls } from "./rerolls";
import { wordsOfCard } from "./skill-card-words";
import { findTaught } from "./taught-cards";

test("five free rerolls, two extra, and then no more in this battle", () => {
  const rerolls = new Rerolls();
  // Eight tries for seven rerolls: the last one must fail. State and number are read before each
  // is spent.
  const states = Array.from({ length: 8 }, () => {
    const { state, left } = rerolls;
    return `${state} ${left} ${rerolls.spend()}`;
  });
  expect(states).toEqual([
    ...["free 5 true", "free 4 true", "free 3 true", "free 2 true", "free 1 true"],
    ...["extra 2 true", "extra 1 true", "none 0 false"],
  ]);
});

// Two of three cards from the core pool are marked; with all three or none of them, a mark would
// tell nothing apart.
test("only where it sets some cards apart is an immortal's teaching marked", () => {
  const core = ["a", "b", "c"];
  expect([...findTaught(["a", "x", "b"], core)]).toEqual(["a", "b"]);
  expect(findTaught(["a", "b", "c"], core).size).toBe(0);
  expect(findTaught(["x", "y"], core).size).toBe(0);
});

test("a passive's card tells its figure as it will be after this very pick", () => {
  // No hit is foreseen here, as only the description is read.
  const read = (id: SkillId, currentLevel: number) =>
    wordsOfCard({ config: getSkillConfig(id), currentLevel }, () => undefined).description;
  // Level 0 is told as level 1, and level 2 as level 3.
  expect(read("lightness_skill", 0)).toBe("移動速度 +8%。");
  expect(read("lightness_skill", 2)).toBe("移動速度 +16%。");
  // The last level's evolution counts.
  expect(read("zhuge_jiguan_suanjin", 4)).toContain("+66%");
  expect(read("ling_zhishi_fengyin", 2)).toContain("+25%");
  // A brace left in the text would be a placeholder that no figure has filled.
  for (const { id } of [...Object.values(PUBLIC_SKILLS), ...Object.values(IMMORTAL_SKILLS)])
    expect(read(id, 1)).not.toContain("{");
});

test("a card tells how hard the skill strikes after this very pick", () => {
  const read = (id: SkillId, currentLevel: number) => {
    // A new battle for each card, so no reading depends on the one before.
    const battle = startSkillBattle();
    const option = { config: getSkillConfig(id), currentLevel };
    const { level, damage } = wordsOfCard(option, (skillId, at) => foreseeHit(battle, skillId, at));
    return [level.text, damage];
  };
  expect(read("wangji_slash", 0)).toEqual(["NEW", "傷害: 22"]);
  expect(read("wangji_slash", 2)).toEqual(["Lv.2 → 3", "傷害: 27"]);
  expect(read("wangji_slash", 5)[0]).toBe("MAX");
  expect(read("qin_canying_jian", 1)[1]).toBe("傷害: 75×3");
  // The evolved swords strike half as hard again.
  expect(read("sword_control", 4)).toEqual(["Lv.4 → 5", "傷害: 16"]);
  // A passive strikes nothing, so its damage stays empty.
  expect(read("lightness_skill", 0)).toEqual(["NEW", ""]);
});
