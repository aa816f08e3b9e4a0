import { expect, onTestFinished, test } from "vitest";
import { setLocale } from "../../core/locale";
import { NO_BREAK } from "../../ui/wrap-text";
import { IMMORTAL_SKILLS } from "../catalogue/immortal-skills";
import { PUBLIC_SKILLS } from "../catalogue/public-skills";
import { UNCHANGING_SKILLS } from "../catalogue/skill-evolutions";
import { getSkillConfig } from "../catalogue/skill-lookup";
import { foreseeHit } from "../hits/foresee-hit";
import { startSkillBattle } from "../skill-battle.fixture";
import type { SkillId } from "../skill-types";
import { Rerolls } from "./rerolls";
import { wordsOfCard } from "./skill-card-words";

test("five free rerolls, two extra, and then no more in this battle", () => {
  const rerolls = new Rerolls();
  const states = Array.from({ length: 8 }, () => {
    const { state, left } = rerolls;
    return `${state} ${left} ${rerolls.spend()}`;
  });
  expect(states).toEqual([
    ...["free 5 true", "free 4 true", "free 3 true", "free 2 true", "free 1 true"],
    ...["extra 2 true", "extra 1 true", "none 0 false"],
  ]);
});

test("a passive's card tells how far this very pick raises its figure", () => {
  const read = (id: SkillId, currentLevel: number) =>
    wordsOfCard(
      { config: getSkillConfig(id), currentLevel },
      { owned: [], hitAt: () => undefined },
    ).description.replaceAll(NO_BREAK, " ");
  expect(read("lightness_skill", 0)).toBe("移動速度 +8%。");
  expect(read("lightness_skill", 2)).toBe("移動速度 +12 → 16%。");
  expect(read("skill_mastery", 2)).toMatch(/-\d+ → -\d+%/);
  // The last level brings a new form, and says what that does.
  expect(read("zhuge_jiguan_suanjin", 4)).toContain("66%");
  expect(read("ling_zhishi_fengyin", 2)).toContain("+25%");
  for (const { id } of [...Object.values(PUBLIC_SKILLS), ...Object.values(IMMORTAL_SKILLS)])
    expect(read(id, 1)).not.toContain("{");
});

/** As a gain begins that every level brings again. */
const EACH_LEVEL = /^(每級|Per level|レベル毎)/;

test.each(["zh_TW", "en", "ja"])("in %s, each level's card tells something new", (locale) => {
  onTestFinished(() => setLocale("zh_TW"));
  setLocale(locale);
  const battle = startSkillBattle();
  battle.bonus.addBonusStat("damageBonus", 150);
  for (const config of [...Object.values(PUBLIC_SKILLS), ...Object.values(IMMORTAL_SKILLS)]) {
    const cards = Array.from({ length: config.maxLevel }, (_, currentLevel) => {
      const { description, damage, extra, promise } = wordsOfCard(
        { config, currentLevel },
        { owned: ["iron_fist"], hitAt: (id, level) => foreseeHit(battle, id, level) },
      );
      return { description, damage, extra, promise };
    });
    for (const [i, card] of cards.entries()) {
      const text = JSON.stringify(card);
      expect(text, config.id).not.toMatch(/[{]\w+[}]/);
      const isNew = text !== JSON.stringify(cards[i - 1]) || EACH_LEVEL.test(card.extra);
      expect(isNew || UNCHANGING_SKILLS.has(config.id), `${config.id} ${i + 1}`).toBe(true);
    }
  }
});

test("a new skill that strikes weakly tells what it can be joined to", () => {
  const read = (attack: number, canCome: boolean) =>
    wordsOfCard(
      { config: getSkillConfig("sky_fire"), currentLevel: 0 },
      { owned: [], hitAt: () => ({ damage: 8 }), attack, canCome: () => canCome },
    ).extra;
  expect(read(166, true)).toBe("配毒霧彈可得：技能傷害 +25%");
  expect(read(166, false)).toContain("每級");
  expect(read(20, true)).toContain("每級");
});

test("a card tells what this very pick brings", () => {
  const read = (id: SkillId, currentLevel: number, ...owned: SkillId[]) => {
    const battle = startSkillBattle();
    const option = { config: getSkillConfig(id), currentLevel };
    const { level, damage, promise } = wordsOfCard(option, {
      realm: "fanren",
      owned,
      hitAt: (skillId, at) => foreseeHit(battle, skillId, at),
    });
    return [level.text, damage, promise];
  };
  expect(read("wangji_slash", 0)).toEqual(["NEW", "傷害: 22", ""]);
  expect(read("wangji_slash", 2)).toEqual(["Lv.2 → 3", "傷害: 25 → 27", ""]);
  expect(read("wangji_slash", 5)[0]).toBe("MAX");
  expect(read("qin_canying_jian", 1)[1]).toBe("傷害: 100×2 → 75×3");
  // The evolved swords strike half as hard again.
  expect(read("sword_control", 4)).toEqual(["Lv.4 → 5", "傷害: 9 → 16", "進化：劍陣"]);
  expect(read("lightness_skill", 0, "sword_control")[2]).toBe("配御劍術：移動速度 +10%");
  expect(read("lightness_skill", 0)).toEqual(["NEW", "", ""]);
  expect(read("flying_stone", 0, "wangji_slash")[2]).toBe("打得到 Boss");
  expect(read("ice_spike", 0, "wangji_slash")[2]).toBe("");
});
