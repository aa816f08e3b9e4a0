/*
 * Runs the combination effects in a simulated battle and checks what they add to a hit, a dodge or
 * a kill. startWith switches on the chosen combinations, puts a spy in place of the explosion and
 * makes the random source return 0, so that effects left to chance happen. Each test then calls
 * the hooks directly and reads the recorded hits, freezes and protections; those that depend on
 * time move it with advance.
 */
import { afterEach, expect, it, vi } from "vitest";
import { setRandom } from "../../core/random";
import { SKILL_COMBOS } from "../catalogue/skill-combos";
import { createTarget, startSkillBattle } from "../skill-battle.fixture";
import type { SkillComboId } from "../skill-types";
import { ComboEffect } from "./combo-effect";

// Puts the random source back, so that the fixed 0 of one test doesn't reach the next.
afterEach(() => setRandom());

function startWith(...ids: readonly SkillComboId[]) {
  const battle = startSkillBattle();
  const explode = vi.fn();
  for (const combo of SKILL_COMBOS)
    if (ids.includes(combo.id)) battle.core.activeCombos.push({ combo, active: true });
  setRandom(() => 0);
  return { ...battle, explode, effects: new ComboEffect(battle.core, explode) };
}

it("a chain bursts and spreads the frost of whom it strikes", () => {
  const { effects, explode } = startWith("leihuo_jiaojia", "shuanglei_jiaozhi");
  // The two neighbours stand on either side of the limit: at 79 the frost reaches, at 80 it no
  // longer does.
  const [struck, near, far] = [createTarget("a"), createTarget("b", 79), createTarget("c", 80)];
  const enemies = [struck, near, far] as never;
  effects.onChainHit(struck, 50, enemies, 0, 0);
  // The burst deals 0.8 of the strike, so 50 gives 40.
  expect(explode).toHaveBeenCalledWith(0, 0, 55, 40, 0xff4500, enemies, "fire");
  expect(near).toMatchObject({ frozen: false });

  Object.assign(struck, { frozen: true });
  effects.onChainHit(struck, 50, enemies, 0, 0);
  expect([near, far]).toMatchObject([{ frozen: true }, { frozen: false }]);
});

it("fire bites the frozen again, however weak it is", () => {
  const { effects } = startWith("binghuoliangtian");
  const enemy = Object.assign(createTarget("a"), { frozen: true });
  effects.onOrbitHit("flame_ring", enemy as never, 1, 0, 0);
  expect(enemy.hits).toEqual([1]);
});

it("a dodge leaves poison where the player was, not where they go", () => {
  const { effects, core, player, advance } = startWith("yingdu_wuzong");
  const [there, ahead] = [createTarget("a", 30), createTarget("b", 200)];
  core.enemies = [there, ahead] as never;
  effects.onDodge();
  player.worldX = 200;
  // The stings fall at 0, 700 and 1400 ms, so 2000 ms cover all three.
  advance(2000);
  expect([there.hits, ahead.hits]).toEqual([[3, 3, 3], []]);
});

it("kill after kill protects again and again, but not without a gap", () => {
  const { effects, protections, advance } = startWith("xixue_yingwu");
  // The kills fall at 0, 300, 600 and 900 ms. The first protects until 500 and the third until
  // 1100, so the second and fourth add nothing.
  const after = [0, 300, 300, 300].map((ms) => {
    advance(ms);
    effects.onEnemyDeath(0, 0);
    return protections.length;
  });
  expect(after).toEqual([1, 1, 2, 2]);
});

it("without a combination nothing is added", () => {
  const { effects, explode, protections } = startWith();
  const enemy = createTarget("a");
  const enemies = [enemy] as never;
  effects.onChainHit(enemy, 50, enemies, 0, 0);
  effects.onProjectileExplosion("sky_fire", 0, 0, 50, enemies);
  effects.onWindBladeReturn(0, 0, 50, enemies);
  effects.onEnemyDeath(0, 0);
  expect([explode.mock.calls, enemy.hits, protections]).toEqual([[], [], []]);
});
