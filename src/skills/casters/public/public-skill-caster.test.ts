/*
 * Public skills are cast here in a small made-up battle, and the hits that each target has
 * recorded are compared with exact amounts or counts. Most cases place enemies around the player,
 * cast or own a skill, let time pass and then read the hits. Time runs in two ways: advance moves
 * what was cast, while rings and flying swords move through their own update calls on the caster.
 * Random numbers are seeded before each test, so directions and chances repeat from run to run.
 */
import { afterEach, beforeEach, describe, expect, it } from "vitest";
import type { BonusStat } from "../../../combat/stats";
import { seededDice, setRandom } from "../../../core/random";
import { PUBLIC_SKILLS } from "../../catalogue/public-skills";
import {
  createBossTarget,
  createTarget,
  type FakeTarget,
  startSkillBattle,
} from "../../skill-battle.fixture";
import type { PublicSkillConfig, PublicSkillId, SkillTarget } from "../../skill-types";
import { cooldownAfterCast } from "../cooldown";
import { PublicSkillCaster } from "./public-skill-caster";
import { publicSkillDamage } from "./public-skill-damage";

type Target = FakeTarget & SkillTarget;

beforeEach(() => setRandom(seededDice(1)));
afterEach(() => setRandom());

/** Enemies at these places, a boss where asked, and the player in the middle. */
function stand(places: readonly (readonly [x: number, y: number])[], bossAt?: readonly [number, number]) {
  // The enemies given to the caster are the same objects that the core holds, so effects that look
  // up core.enemies later find them too. Without a place for a boss, core.boss is null.
  const battle = startSkillBattle();
  const enemies = places.map(([x, y], i) => createTarget(`enemy ${i}`, x, y));
  const boss = bossAt && createBossTarget(...bossAt);
  Object.assign(battle.core, { enemies, boss: boss ?? null });
  const caster = new PublicSkillCaster(battle.core, battle.damage, battle.bonus);
  const cast = (id: PublicSkillId, level = 1, isEvolved = false) => {
    // A skill already owned keeps its level and evolution, so the level and isEvolved of a second
    // cast of the same id have no effect.
    if (!battle.core.publicSkills.has(id)) battle.own(id, level, isEvolved);
    return caster.usePublicSkill(id, enemies as never);
  };
  return { ...battle, enemies, boss, caster, cast };
}

const hitsOf = (targets: readonly (Target | undefined)[]) => targets.map((target) => target?.hits);
const counts = (targets: readonly Target[]) => targets.map(({ hits }) => hits.length);

describe("how hard a public skill hits", () => {
  // The last case sets the lower bound: however negative the attack, a hit still does 1.
  it.each([
    { level: 3, stats: { attack: 20, damageBonus: 10 }, damage: 13 },
    { level: 1, stats: {}, damage: 8 },
    { level: 5, isEvolved: true, stats: {}, damage: 18 },
    { level: 1, stats: { wanjianAttack: 30, bailianAttack: 20 }, damage: 12 },
    { level: 1, stats: { attack: -100 }, damage: 1 },
  ])("$damage at level $level with $stats", ({ level, stats, damage, isEvolved = false }) => {
    const { own } = startSkillBattle();
    const arrow = own("lingyun_arrow", level, isEvolved);
    const lent = new Map(Object.entries(stats) as [BonusStat, number][]);
    expect(publicSkillDamage(arrow as never, { stats: lent, talent: 1 })).toBe(damage);
  });

  it("waits at least a tenth of the cooldown", () => {
    // Of 4 seconds, 12 percent off leaves 3520 ms. 95 percent off would leave 200, but the result
    // stops at a tenth, 400.
    expect([0, 12, 95].map((percent) => Math.round(cooldownAfterCast(4, percent)))).toEqual([
      4000, 3520, 400,
    ]);
  });
});

describe("casting", () => {
  it("spends the cooldown only when there was something to do", () => {
    // At 400 the enemy is out of reach for the first three skills, which therefore stay ready at
    // 0. The other three are cast without a target in reach and start their cooldowns.
    const { own, caster, enemies } = stand([[400, 0]]);
    const ids = ["soul_bell", "thunder_palm", "frost_nova", "wind_blade", "fog_bomb", "earth_slash"] as const;
    const skills = ids.map((id) => own(id));
    caster.autoUsePublicSkills(enemies as never);
    expect(skills.map(({ currentCooldown }) => currentCooldown)).toEqual([0, 0, 0, 3000, 5000, 4000]);
  });

  it("lightning weakens with each leap, the spirit chain grows; the boss comes first at the same distance", () => {
    // The places are 50 apart, so each leap has a next target close by. The amounts show the
    // order: the boss takes the full 4, then the first two enemies 3.6 and 3.2, and nothing is
    // left for the third.
    const line = [
      [50, 0],
      [100, 0],
      [150, 0],
    ] as const;
    const thunder = stand(line, [50, 50]);
    thunder.cast("thunder_palm");
    expect(hitsOf([thunder.boss, ...thunder.enemies])).toEqual([[4], [4 * 0.9], [4 * 0.8], []]);
    const chain = stand(line);
    chain.cast("spirit_chain", 3);
    // Growth multiplies with each leap, 1.2 and then 1.2 times 1.2, whereas the thunder above
    // loses a flat tenth of its first strength each time.
    expect(hitsOf(chain.enemies)).toEqual([[6], [6 * 1.2], [6 * 1.44]]);
  });

  it("an icicle breaks on the first enemy and slips past a boss; a sabre cuts all, each once", () => {
    const line = [
      [100, 0],
      [140, 0],
      [180, 0],
    ] as const;
    // The boss stands in front of the line, so the icicle has to pass it to reach the first enemy.
    const ice = stand(line, [60, 0]);
    ice.cast("ice_spike");
    ice.advance(1000);
    expect(hitsOf([ice.boss, ...ice.enemies])).toEqual([[], [8], [], []]);
    // Of an even number the middle two fly close enough together to meet one enemy.
    const four = stand([[150, 0]]);
    four.cast("ice_spike", 3);
    four.advance(1000);
    expect(counts(four.enemies)).toEqual([2]);
    const sabres = stand(line, [60, 0]);
    sabres.cast("lianqi_blade_storm");
    sabres.advance(1000);
    // The middle one of the fan flies straight.
    expect(counts([sabres.boss!, ...sabres.enemies])).toEqual([1, 1, 1, 1]);
    // At level 5 and evolved, with the boss alone on the field, a single hit is still expected
    // from the whole cast.
    const evolved = stand([], [200, 0]);
    evolved.cast("lianqi_blade_storm", 5, true);
    evolved.advance(1000);
    expect(counts([evolved.boss!])).toEqual([1]);
  });

  it("a wind blade strikes three at a time, on its way out and back", () => {
    const { cast, advance, enemies, own } = stand([
      [120, 0],
      [120, 0],
      [120, 0],
      [120, 0],
      [120, 0],
    ]);
    // All five stand on one spot, more than the blade can strike at a time, yet by 600 ms each has
    // been hit once.
    cast("wind_blade");
    advance(600);
    expect(counts(enemies)).toEqual([1, 1, 1, 1, 1]);
    // Owned only once the way out has been counted, so it can change nothing but the second hit.
    // For the last enemy that one is 1.3 times 4, or 5.2.
    own("flame_ring");
    advance(1500);
    expect(counts(enemies)).toEqual([2, 2, 2, 2, 2]);
    // The ring of flames burns those whom the blade had no room for.
    expect(enemies[4]!.hits[1]).toBeCloseTo(1.3 * 4);
  });

  it.each([
    { id: "fog_bomb", hits: [6, 1, 1] },
    { id: "lianqi_gravity_well", hits: [2, 2, 2, 2, 2] },
    { id: "lianqi_ice_prison", hits: [3, 3, 3, 4] },
    { id: "earth_shield", hits: [7] },
  ] as const)("$id strikes one who stands in it $hits", ({ id, hits }) => {
    const { cast, advance, enemies } = stand([[30, 0]]);
    // With this emptied, neither a push nor a pull can move the enemy, and the number of hits
    // depends on the skill's timing alone.
    Object.assign(enemies[0]!, { setWorldPosition() {} });
    cast(id);
    advance(8000);
    expect(enemies[0]!.hits).toEqual(hits);
  });

  it("what lingers leaves alone who died in it and stood up again as somebody else", () => {
    const { cast, advance, enemies } = stand([[30, 0]]);
    cast("fog_bomb");
    advance(1500);
    expect(enemies[0]!.hits).toHaveLength(2);
    // The object stays the same and only its id changes, which is how an enemy used again for
    // somebody else looks to a lingering effect. Going by the object alone would let the fog go on
    // hurting it.
    enemies[0]!.id = "another";
    advance(3000);
    expect(enemies[0]!.hits).toHaveLength(2);
  });
});

describe("a skill without a way of its own", () => {
  // Builds a skill whose id is in no table, so the caster has to go by its behaviour and element.
  // It returns how many hits one enemy took within two seconds.
  const likeThat = (changes: Partial<PublicSkillConfig>, away = 60) => {
    const battle = stand([[away, 0]]);
    const { core, caster, enemies, advance } = battle;
    // Whatever it shows is drawn once, half-way through.
    const sheet = { ...core.drawings.layers.above, scene: { textures: { getFrame: () => undefined } } };
    // Each drawing call becomes an empty one: the looks run through their code without a real
    // scene.
    for (const name of ["stamp", "line", "ring", "strip", "stampFrame"])
      Object.assign(sheet, { [name]() {} });
    const layers = { ground: sheet, above: sheet, light: sheet };
    // The frame is called at once, at progress 0.5, and not over time, so an error in a look shows
    // up within the cast itself. The returned function stands for the one that would remove the
    // drawing.
    const draw = (_x: number, _y: number, _ms: number, frame: (...now: unknown[]) => void) => {
      frame(sheet, 0, 0, 0.5);
      return () => {};
    };
    Object.assign(core, { drawings: { layers, add: draw, follow: () => () => {}, addRing() {} } });
    const config = { ...PUBLIC_SKILLS.soul_bell, ...changes, id: "new_skill" as PublicSkillId };
    core.publicSkills.set(config.id, { config, level: 5, currentCooldown: 0, isEvolved: true });
    caster.autoUsePublicSkills(core.enemies);
    // A hundred steps of 20 ms. Both clocks are moved in each, since orbiting skills are driven by
    // their own update and the others by advance.
    for (let passed = 0; passed < 2000; passed += 20) {
      caster.updateOrbitSkills(20, core.enemies);
      advance(20);
    }
    return enemies[0]!.hits.length;
  };

  it.each<Partial<PublicSkillConfig>>([
    { behavior: "projectile" },
    { behavior: "multishot" },
    { behavior: "projectile_aoe", areaRadius: 40 },
    { behavior: "chain" },
    { behavior: "minion", minionDuration: 1000 },
    { behavior: "orbit", range: 60, orbitCount: 3 },
    ...(["fire", "ice", "lightning", "sword", "earth", "dark"] as const).map((element) => ({
      behavior: "area" as const,
      element,
    })),
  ])("strikes as its behaviour says: $behavior $element", (changes) => {
    // The amount differs from one behaviour to the next, so the test asks just for proof that the
    // fallback strikes at all.
    expect(likeThat(changes)).toBeGreaterThan(0);
  });

  it("a shell that meets nobody bursts at the end of its way, whatever way that is", () => {
    const shells = { behavior: "projectile_aoe", areaRadius: 500 } as const;
    // The seed is set before the test and not in this loop, so the rounds can take different
    // directions. Each must come to exactly two hits.
    for (let cast = 0; cast < 20; cast++) expect(likeThat(shells, 300)).toBe(2);
  });
});

describe("around the player", () => {
  it("a ring burns sixty times a second at any frame rate, and never the boss", () => {
    // The loop covers 100 ms, which is six frames at 60 a second or three at 30. The slower rate
    // has to make up two steps in each frame to reach the same six burns.
    const burnsAt = (frameMs: number) => {
      const { own, caster, enemies, boss } = stand([[55, 0]], [55, 0]);
      own("flame_ring");
      // Held in place, so that the same orb stays in touch.
      for (let passed = 0; passed < 100; passed += frameMs)
        caster.updateOrbitSkills(frameMs, enemies as never);
      // The boss stands on the very spot of the burning enemy, so distance cannot be what spares
      // it.
      expect(boss!.hits).toEqual([]);
      return enemies[0]!.hits.length;
    };
    expect(burnsAt(1000 / 60)).toBe(6);
    expect(burnsAt(1000 / 30)).toBe(6);
  });

  it("one of the five elements flies out every four seconds and strikes with all its force", () => {
    const { own, caster, enemies } = stand([[200, 0]]);
    own("wuxing_orb");
    const run = (ms: number) => {
      for (let i = 0; i < ms / 20; i++) caster.updateOrbitSkills(20, enemies as never);
    };
    // The orb sets out at 4000 ms and needs 300 to arrive. At 4200 it is still on its way, and at
    // 4400 it has struck.
    run(4200);
    expect(enemies[0]!.hits).toEqual([]);
    run(200);
    expect(enemies[0]!.hits).toEqual([5]);
    // The wait is counted from the launch, not from the return: the second orb leaves at 8000 ms
    // and lands at 8300, within the 8400 run so far.
    run(4000);
    expect(enemies[0]!.hits).toEqual([5, 5]);
  });

  it("swords come home to a player who runs from them", () => {
    const { cast, caster, enemies, player } = stand([[190, 0]]);
    cast("sword_control");
    const run = (frames: number, pace: number) => {
      // The speed per second that matches the steps below: 7 a frame at 60 frames is 420.
      player.velocityX = -60 * pace;
      for (let i = 0; i < frames; i++) {
        player.worldX -= pace;
        caster.updateFlyingSwords(1000 / 60, enemies as never);
      }
    };
    run(20, 0);
    // The player runs 840 to the left, far from where the first hit fell. The enemy is then set
    // down 60 from the player, so a second hit within 15 frames means the swords have come back.
    run(120, 7);
    enemies[0]!.worldX = player.worldX + 60;
    run(15, 0);
    expect(enemies[0]!.hits).toEqual([5, 5]);
  });

  it("swords go for the boss before nearer enemies, and turn back from one who fell and rose anew", () => {
    const { cast, caster, enemies, boss } = stand([[190, 0]], [195, 0]);
    cast("sword_control");
    const run = (frames: number) => {
      for (let i = 0; i < frames; i++) caster.updateFlyingSwords(1000 / 60, enemies as never);
    };
    // The enemy at 190 is nearer than the boss at 195, yet the first hit goes to the boss.
    run(20);
    expect(hitsOf([boss, ...enemies])).toEqual([[5], []]);

    // With the boss dead the enemy is the one target left. Its id is changed before any sword has
    // hit it, and the ten frames after that must bring no hit on the newcomer.
    Object.assign(boss!, { isAlive: false });
    run(70);
    expect(enemies[0]!.hits).toEqual([]);
    enemies[0]!.id = "another";
    run(10);
    expect(enemies[0]!.hits).toEqual([]);
  });
});
