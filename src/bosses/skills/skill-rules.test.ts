import { expect, test, vi } from "vitest";
import { defend, foreseeLoss } from "../../combat/health";
import { seededDice } from "../../core/random";
import { gameState } from "../../core/state/game-state";
import { LocaleDictionaries } from "../../i18n";
import type { BossEnemy } from "../boss-enemy";
import type { BossPhase } from "../boss-types";
import { FOX_DEMON_SKILLS } from "../catalogue/fox-demon-catalogue";
import type { BossSheets } from "../field/boss-field";
import { FoxFire } from "./fox-fire";
import { isSwept } from "./laser-rules";
import { adviceBefore, chooseSkill, dangerZones, isInside, isWorthAdvice } from "./skill-rules";

// Nothing is drawn here, and the engine needs a browser.
vi.mock("../../ui/sheet", () => ({}));

test("seven out of ten times a light skill is drawn, and damage of 20 still counts as light", () => {
  const skill = (id: string, damage: number, phases: BossPhase[] = [1]) => ({ id, damage, phases });
  const skills = [skill("a", 20), skill("b", 0), skill("c", 21), skill("late", 1, [2])];
  const dice = seededDice(5);
  const draws = Array.from({ length: 4000 }, () => chooseSkill(skills, 1, () => true, dice)?.id);
  expect(draws.filter((id) => id === "c").length / 4000).toBeCloseTo(0.3, 1);
  expect(draws).not.toContain("late");
  expect(chooseSkill(skills, 1, ({ id }) => id === "c", dice)?.id).toBe("c");
  expect(chooseSkill(skills, 1, () => false, dice)).toBeUndefined();
});

test("a dash threatens the target and the place beyond it", () => {
  const zones = dangerZones({ warningShape: "dash" }, { x: 0, y: 0 }, { x: 300, y: 0 });
  expect([229, 230, 420, 421].map((x) => isInside(zones, x, 0))).toEqual([false, true, true, false]);
  expect(dangerZones({ warningShape: "screen" }, { x: 0, y: 0 }, { x: 0, y: 0 })).toEqual([]);
});

test.each([
  ["tracking", "boss.advice.redCircles", "boss.advice.redCircles"],
  ["gathering", "boss.advice.redCircles", "boss.advice.getReady"],
  ["none", "boss.advice.leavePoison", undefined],
  ["screen", "boss.advice.noEscape", "boss.advice.noEscape"],
] as const)(
  "before a skill (%s) nobody looks for marks that don't stand yet",
  (warningShape, advice, told) => {
    expect(adviceBefore({ warningShape, advice })).toBe(told);
  },
);

test("an order is only given where it is true: what hardly hurts this hero is named, and nothing more", () => {
  const told = (hp: number, defence = 0) => {
    gameState.startBattle("fanren");
    gameState.updatePlayerHp(hp, hp);
    defend("wornDefence", () => defence);
    return Object.entries(FOX_DEMON_SKILLS)
      .filter(([, skill]) => isWorthAdvice(skill, foreseeLoss(skill.damage, "bossSkill")))
      .map(([id]) => id);
  };
  expect(told(100)).toEqual(Object.keys(FOX_DEMON_SKILLS));
  expect(told(400)).toContain("fox_shadow_step");
  expect(told(400, 0.5)).not.toContain("fox_shadow_step");
  // These do more than hurt.
  expect(told(9000)).toEqual([
    "illusion_1",
    "charm",
    "illusion_2",
    "soul_drain",
    "three_tail_phantom",
    "century_grudge",
  ]);
});

test.each([
  ["zh_TW", 12],
  ["en", 24],
  ["ja", 12],
] as const)("in %s nobody needs more than a glance for what to do about a skill", (locale, most) => {
  const texts = Object.entries(LocaleDictionaries[locale].ui.boss.advice);
  expect(texts.filter(([, { length }]) => length > most)).toEqual([]);
});

test.each([
  [19, 0, 1, true],
  [390, 28, 0, true],
  [390, 30, 0, false],
  [401, 0, 0, false],
  // Behind the hub of one arm, between the two others.
  [-100, 0, 0, false],
  [-100, 0, Math.PI / 3, true],
])("light at (%d, %d) with its arms turned by %d: %s", (dx, dy, angle, isHit) => {
  expect(isSwept(dx, dy, angle)).toBe(isHit);
});

test("a fire bursts on the spot that its mark has shown", () => {
  const strike = vi.fn();
  const boss = { worldX: 10, worldY: 0, stance: "free", effects: { createExplosion() {} }, strike };
  const fire = new FoxFire(boss as unknown as BossEnemy, 10, 300, 14);
  const stamp = vi.fn();
  const [below, other] = [{ stamp }, { ring() {}, stamp() {}, stampAlong() {} }];
  while (fire.update(16)) fire.draw({ below, above: other, light: other } as unknown as BossSheets, 0, 0);
  const [, x, y, width] = stamp.mock.calls[0]!;
  expect(strike).toHaveBeenCalledExactlyOnceWith(x, y, width / 2, 14, "fox_fire");
});
