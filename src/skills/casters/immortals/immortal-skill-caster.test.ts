/*
 * Drives SkillImmortalCaster in a staged battle and reads the outcome off the targets, whose hits
 * list the damage of each blow in order. A test places its figures with stand, casts by id, moves
 * the clock with advance, and then compares hits, stats or cooldowns. Many expected numbers hang
 * on exact delays and distances in the routines, so changing one of those there means working out
 * the numbers here again.
 */
import { afterEach, beforeEach, describe, expect, it } from "vitest";
import { eventBus } from "../../../core/bus/event-bus";
import { seededDice, setRandom } from "../../../core/random";
import { gameState } from "../../../core/state/game-state";
import { IMMORTAL_SKILLS } from "../../catalogue/immortal-skills";
import { createBossTarget, createTarget, startSkillBattle } from "../../skill-battle.fixture";
import type { ImmortalSkillId } from "../../skill-types";
import { SkillImmortalCaster } from "./immortal-skill-caster";

// The same dice before each test, so that what chance decides does not depend on which tests ran
// earlier.
beforeEach(() => setRandom(seededDice(1)));
afterEach(() => setRandom());

type Place = readonly [x: number, y: number];

/** Enemies at these places, a boss where asked, and the player in the middle. */
function stand(places: readonly Place[], bossAt?: Place) {
  const battle = startSkillBattle();
  const enemies = places.map(([x, y], i) => createTarget(`enemy ${i}`, x, y));
  const boss = bossAt && createBossTarget(...bossAt);
  // Some routines search the enemies they are handed, others core.enemies and core.boss. Both ways
  // must lead to the same figures, so the core gets the very array that cast passes on.
  Object.assign(battle.core, { enemies, boss: boss ?? null });
  const caster = new SkillImmortalCaster(battle.core, battle.damage, battle.bonus);
  const cast = (id: ImmortalSkillId, level = 1, isEvolved = false) => {
    // Learned at the first cast only: level and isEvolved are ignored when the same id is cast
    // again in this battle. useSkill doesn't look at the cooldown, so a test may repeat a cast at
    // will.
    if (!battle.core.learnedSkills.has(id)) battle.own(id, level, isEvolved);
    return caster.useSkill(id, enemies as never);
  };
  // Leaves out what stands at zero, so a stat that was given back in full vanishes from the
  // comparison.
  const stats = () => Object.fromEntries([...battle.core.bonusStats].filter(([, value]) => value !== 0));
  return { ...battle, enemies, boss, caster, cast, stats };
}

describe("whom a skill strikes, and how hard", () => {
  it("a change of requirements strikes once, also whom it meets at once", () => {
    // 10 is within touch before the words have moved, 100 is met on their way; the two take
    // different paths through sayInField.
    for (const x of [10, 100]) {
      const { cast, advance, enemies } = stand([[x, 0]]);
      // Every second one misses.
      for (let i = 0; i < 20; i++) {
        enemies[0]!.hits.length = 0;
        cast("revision_slash");
        // Longer than the 800 ms of the flight, so no words of one cast can strike during the
        // next.
        advance(1000);
        expect(enemies[0]!.hits.length).toBeLessThanOrEqual(1);
      }
    }
  });

  it("the sword immortal's own blows leave the wounds that he teaches", () => {
    for (const id of ["wangji_slash", "swift_step"] as const) {
      const { own, cast, advance, enemies } = stand([[50, 0]]);
      own("armor_break");
      cast(id);
      advance(400);
      const cuts = enemies[0]!.hits.length;
      advance(4000);
      // Each cut is followed by six more hits from its wound: three cuts make 21 entries.
      expect(enemies[0]!.hits, id).toHaveLength(cuts * 7);
    }
  });

  it("three cuts, each heavier, that pass the boss by", () => {
    const { cast, advance, enemies, boss } = stand([[50, 0]], [60, 0]);
    expect(cast("wangji_slash")).toBe(true);
    expect(enemies[0]!.hits).toEqual([10]);
    advance(199);
    expect(enemies[0]!.hits).toHaveLength(1);
    advance(201);
    expect(enemies[0]!.hits).toEqual([10, 15, 22]);
    expect(boss!.hits).toEqual([]);
  });

  // A row holds the skill, the places of the enemies, the place of the boss, the hits expected for
  // each enemy in that order, and those of the boss. For fentian the full 220 holds up to a
  // distance of 200; at 300 a share of 0.65 is left, which is 143, and at 500 a share of 0.3,
  // which is 66.
  it.each<
    [ImmortalSkillId, places: Place[], bossAt: Place, hits: number[][], bossHits: number[], evolved?: boolean]
  >([
    // The circle's edge belongs to it.
    [
      "iron_fist",
      [
        [55, 0],
        [56, 0],
      ],
      [55, 0],
      [[55], []],
      [55],
    ],
    [
      "panshi_shouhu",
      [
        [80, 0],
        [81, 0],
      ],
      [10, 0],
      [[35], []],
      [],
    ],
    // 40 to each side of a line, for the boss 60.
    [
      "lieyan_chongji",
      [
        [100, 0],
        [120, 39],
        [120, 41],
      ],
      [259, 0],
      [[55], [55], []],
      [55],
    ],
    // The whole field, weaker with the distance.
    [
      "fentian",
      [
        [100, 0],
        [300, 0],
        [500, 0],
      ],
      [-300, 0],
      [[220], [143], [66]],
      [143],
    ],
    // Once each, whoever runs into it.
    [
      "qin_wuyou_yi_jian",
      [
        [200, 0],
        [0, 200],
        [419, 0],
      ],
      [100, 0],
      [[180], [], [180]],
      [180],
    ],
    [
      "ayuan_jingang_zhendi",
      [
        [119, 0],
        [121, 0],
      ],
      [146, 0],
      [[140], []],
      [140],
    ],
  ])("%s", (id, places, bossAt, hits, bossHits) => {
    const { cast, advance, enemies, boss } = stand(places, bossAt);
    cast(id);
    advance(400);
    expect(enemies.map((enemy) => enemy.hits)).toEqual(hits);
    expect(boss!.hits).toEqual(bossHits);
  });

  it("a frozen field ticks by the clock, and never hurts who stands up again in an old body", () => {
    const plain = stand([[50, 0]], [60, 0]);
    plain.cast("ling_bingxin_jue");
    plain.advance(1100);
    expect(plain.enemies[0]!.hits).toEqual([30, 30]);
    // The same object under another id plays a body that was given to a new enemy.
    plain.enemies[0]!.id = "somebody else";
    plain.advance(5000);
    expect(plain.enemies[0]!.hits).toHaveLength(2);
    // The boss is still being hurt, which shows that the field went on and only the renamed enemy
    // was spared.
    expect(plain.boss!.hits).toHaveLength(5);

    const evolved = stand([[50, 0]]);
    evolved.cast("ling_bingxin_jue", 5, true);
    evolved.advance(6000);
    expect(evolved.enemies[0]!.hits).toHaveLength(9);
  });

  it("a flame whose target dies on the way finds another", () => {
    const { cast, advance, enemies } = stand([
      [60, 0],
      [0, 110],
    ]);
    cast("samadhi_fire");
    enemies[0]!.isAlive = false;
    // The charge takes 150 ms, and the 110 to the second enemy take 147 at a speed of 750 a
    // second. So the flame lands at about 297: not yet at 290, but by 300.
    advance(150 + 140);
    expect(enemies[1]!.hits).toEqual([]);
    advance(10);
    expect(enemies.map(({ hits }) => hits)).toEqual([[], [48]]);
  });

  it("the last strikes of a phantom go to the boss", () => {
    const { cast, advance, enemies, boss } = stand([[50, 0]], [900, 0]);
    cast("qin_canying_jian", 3);
    advance(500);
    enemies[0]!.isAlive = false;
    advance(3000);
    // Four strikes in all: one before the enemy dies, and the other three on the boss, though he
    // stands 900 away.
    expect([enemies[0]!.hits, boss!.hits]).toEqual([[62], [62, 62, 62]]);
  });
});

describe("what a skill lends, it takes back exactly", () => {
  it("stats, whatever else has changed meanwhile", () => {
    const { cast, advance, stats, bonus, core } = stand([[50, 0]]);
    cast("swift_step");
    cast("panshi_shouhu");
    cast("ayuan_jingang_bian");
    expect(stats()).toEqual({ moveSpeed: 30, damageReduction: 80, attack: 30 });
    bonus.addBonusStat("moveSpeed", 7);
    advance(3000);
    // By now 50 of the speed is taken back: 30 + 7 - 50 = -13. Putting back a remembered old value
    // instead of subtracting would lose the 7 that came in between.
    expect(stats()).toEqual({ moveSpeed: -13, damageReduction: 30, attack: 30 });
    expect(cast("ayuan_jingang_bian")).toBe(false);
    advance(3000);
    expect([stats(), core.jingangBianActive]).toEqual([{ moveSpeed: 7 }, false]);
  });

  it("the last stand waits for its moment, and leaves the protection of others alone", () => {
    const { cast, advance, bonus, core } = stand([]);
    const { playerMaxHp } = gameState.battleState!;
    gameState.updatePlayerHp(Math.floor(0.2 * playerMaxHp) + 1);
    expect(cast("tieshen_ji")).toBe(false);
    // Exactly a fifth of the life, rounded down, is low enough; the one point more above was not.
    gameState.updatePlayerHp(Math.floor(0.2 * playerMaxHp));
    expect(cast("tieshen_ji")).toBe(true);
    // Somebody else's protection, given while the skill's own still runs. It must be all that
    // remains at the end.
    bonus.addBonusStat("invincible", 1);
    advance(6000);
    expect(core.bonusStats.get("invincible")).toBe(1);
  });

  it("a shield of a sixth of the life, and of nearly a third once evolved", () => {
    const shields: number[] = [];
    const note = ({ value }: { value: number }) => shields.push(value);
    eventBus.on("shield:create", note);
    for (const isEvolved of [false, true]) stand([]).cast("zhong_tiebi_ronglu", 1, isEvolved);
    // Taken off before the comparison, which may throw and would then leave the listener on the
    // shared bus.
    eventBus.off("shield:create", note);
    const { playerMaxHp } = gameState.battleState!;
    expect(shields).toEqual([Math.floor(0.15 * playerMaxHp), Math.floor(0.3 * playerMaxHp)]);
  });
});

it.each([
  { type: "active", range: 100, hits: [1, 0, 1] },
  { type: "ultimate", range: 100, hits: [1, 0, 1] },
  // The whole field, but for the boss.
  { type: "ultimate", range: 9999, hits: [1, 1, 0] },
] as const)(
  "an $type of range $range without a way of its own strikes all around",
  ({ type, range, hits }) => {
    const { core, caster, enemies, boss } = stand(
      [
        [100, 0],
        [2000, 0],
      ],
      [90, 0],
    );
    // useSkill reads type and range from the learned skill, so a changed copy is enough and the
    // catalogue stays as it is.
    const config = { ...IMMORTAL_SKILLS.yehuofenshen, type, range };
    core.learnedSkills.set(config.id, { config, level: 1, currentCooldown: 0, isEvolved: false });
    expect(caster.useSkill(config.id, enemies as never)).toBe(true);
    expect([...enemies, boss!].map((target) => target.hits.length)).toEqual(hits);
  },
);

it("a cast that finds nobody spends nothing; a passive is never cast", () => {
  const { own, caster } = stand([[400, 0]]);
  const ids = [
    "wangji_slash",
    "sword_dance",
    "samadhi_fire",
    "iron_body",
    "iron_fist",
    "swift_step",
  ] as const;
  const skills = ids.map((id) => own(id, 5));
  caster.autoUseSkills(caster.core.enemies);
  // The first three find nobody within reach and iron_body is passive, so useSkill returns false
  // and no cooldown starts. The last two count as cast even with the only enemy 400 away.
  expect(skills.map(({ currentCooldown }) => Math.round(currentCooldown))).toEqual([0, 0, 0, 0, 1800, 1800]);
});
