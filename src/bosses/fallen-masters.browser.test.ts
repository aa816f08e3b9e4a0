/*
 * Plays boss skills in the running game and checks where and when they strike, and how the
 * masters' stages answer them. The first two tests open BossSimulatorScene, put a recorder in
 * place of dealDamageToPlayer and push boss.field on in small steps of their own, so a strike's
 * time is counted in those steps. In their loops the player is placed first and the field moves on
 * after. The stage tests go through a battle instead: openStage brings the master and quiets him,
 * the test casts by hand, and leaveInTheMiddle looks at what is left over.
 */
import { expect, test } from "vitest";
import { type PlayedGame, startGame } from "../../test/driver/start-game";
import { seededDice, setRandom } from "../core/random";
import type { BossEnemy } from "./boss-enemy";
import type { BossSkill, BossSkillId } from "./boss-types";

/**
 * An offset in pixels of the world. Down is positive, so a place above the boss has a negative
 * second number.
 */
type Place = readonly [right: number, down: number];
/**
 * One cast and the strikes it has to lead to. Without a second place the player stays at the
 * first, and an empty list of hits means that nothing may land in the whole nine seconds.
 */
interface Blow {
  /** Where the player stands when it is cast, seen from the boss. */
  from: Place;
  /** Where they have gone, and when. */
  to?: Place;
  /**
   * In milliseconds since the cast. The move comes in the first step that ends later than this:
   * with 790 the player already stands at the new place when the step to 800 is reckoned.
   */
  at?: number;
  /** When it strikes them. */
  hits: readonly number[];
}

/**
 * Angles grow clockwise on the screen, since y points down: three quarters of a turn is straight
 * up. The other is 22.5 degrees, half way between two of eight directions that lie 45 degrees
 * apart.
 */
const [up, midway] = [3 * (Math.PI / 2), Math.PI / 8];
const around = (angle: number, distance: number): Place => [
  distance * Math.cos(angle),
  distance * Math.sin(angle),
];

/**
 * Many rows come in pairs on both sides of an edge: 25 pixels aside the flame blast still strikes
 * at 800, 26 aside it doesn't. Whoever changes a reach or a warning time in the game has to move
 * both rows of its pair.
 */
const BLOWS: Readonly<Record<"magic" | "body", Partial<Record<BossSkillId, readonly Blow[]>>>> = {
  magic: {
    // Who stands still is reached by the first pillar only; who walks down by none.
    fallen_samadhi_fire_1: [
      { from: [123.4, 77.7], hits: [400] },
      { from: [100, 0], to: [100, 75], at: 390, hits: [] },
    ],
    fallen_flame_blast: [
      { from: [200, 0], to: [200, 25], at: 790, hits: [800] },
      { from: [200, 0], to: [200, 26], at: 790, hits: [] },
      { from: [376, 0], hits: [] },
    ],
    // Whoever leaves the circle when it shows gets out of it in time.
    fallen_karma_fire: [
      { from: [100, 0], hits: [700, 1100, 1500, 1900, 2300] },
      { from: [100, 0], to: [181, 0], at: 690, hits: [] },
    ],
    fallen_flame_shield: [
      { from: [0, 180], hits: [8000] },
      { from: [0, 100], to: [0, 181], at: 7990, hits: [] },
    ],
    fallen_meteor_fall: [{ from: [100, 0], to: [100, -46], at: 900, hits: [] }],
    fallen_burn_heaven: [{ from: [100, 0], to: [400, 0], at: 1990, hits: [] }],
  },
  body: {
    // It is decided when the warning ends, wherever they run.
    fallen_iron_fist_1: [
      { from: [119, 0], to: [400, 0], at: 10, hits: [500] },
      { from: [120, 0], to: [80, 0], at: 490, hits: [] },
    ],
    fallen_stone_guard: [{ from: [60, 0], hits: [] }],
    fallen_combo_fist: [
      { from: [100, 0], hits: [150, 330, 510] },
      { from: [171, 0], hits: [] },
    ],
    fallen_earth_crack: [
      { from: [300, 0], to: [425, 0], at: 790, hits: [800] },
      { from: [300, 0], to: [426, 0], at: 790, hits: [] },
    ],
    fallen_iron_body_extreme: [{ from: [60, 0], hits: [] }],
    fallen_mountain_collapse: [
      { from: around(up, 60), hits: [2000] },
      { from: around(midway, 60), hits: [] },
      { from: around(up, 471), hits: [] },
    ],
  },
};

/** What the tests use of the simulator. */
interface Simulator {
  boss: BossEnemy;
  player: { setWorldPosition(x: number, y: number): void };
  forceTriggerSkill(skill: BossSkill): void;
}

test.each([
  ["magic", "lian_wujin"],
  ["body", "shi_gang"],
] as const)(
  "each blow of the fallen %s master falls where and when it is shown",
  async (bossClass, immortalId) => {
    const game = await startGame();
    await game.open("BossSimulatorScene", { bossClass, immortalId });
    // The cast switches off type checking here, so the Simulator interface has to be kept in step
    // with the scene by hand.
    const simulator = game.game.scene.getScene("BossSimulatorScene") as unknown as Simulator;
    const { boss, player } = simulator;
    // The boss's place is read anew at each call, so the offset holds even if a skill has moved
    // him.
    const stand = ([right, down]: Place) => player.setWorldPosition(boss.worldX + right, boss.worldY + down);
    let passed = 0;
    let hits: number[] = [];
    // Takes the place of the real damage and notes the moment instead. It reads both variables
    // when it is called, which is why they can be given new values for the next row.
    boss.dealDamageToPlayer = () => hits.push(passed);

    // A skill that has no rows in the table is passed over.
    for (const skill of boss.config.skills)
      for (const { from, to = from, at = 0, hits: expected } of BLOWS[bossClass][skill.id] ?? []) {
        [passed, hits] = [0, []];
        // The player has to be in place before the cast, as a skill may take its aim at that
        // moment.
        stand(from);
        simulator.forceTriggerSkill(skill);
        // Longer than the latest strike in the table, at 8000. The count goes up before the field
        // does, so a strike in the very first step is noted as 10.
        while (passed < 9000) {
          passed += 10;
          if (passed > at) stand(to);
          boss.field.update(10);
        }
        // The skill and the place stand on both sides so that a failure tells which row it was.
        expect([skill.id, from, hits]).toEqual([skill.id, from, expected]);
        // What is still under way must not strike in the next row.
        boss.field.clear();
      }
    expect(game.errors).toEqual([]);
  },
);

/**
 * For so long the player stays where the blow was aimed, as if still taking it in.
 */
const REACTION_MS = 250;
const SPEED = 200;
const FINDS_THE_PLAYER: readonly string[] = ["phantom_dash", "fog_assassination", "domain_of_mist"];
/** What has a reach of its own is decided while it is announced. */
const canBeLeft = ({ id, reach }: BossSkill) => reach === undefined && !FINDS_THE_PLAYER.includes(id);

test.each([
  ["sword", "su_wangji"],
  ["magic", "lian_wujin"],
  ["body", "shi_gang"],
  // Nobody of the second realm can fall: the demon comes itself.
  ["fog", "qin_wuyou"],
] as const)(
  "whoever has seen a blow of the %s boss can run out of its way",
  async (bossClass, immortalId) => {
    const game = await startGame();
    await game.open("BossSimulatorScene", { bossClass, immortalId });
    const simulator = game.game.scene.getScene("BossSimulatorScene") as unknown as Simulator;
    const { boss, player } = simulator;
    let isHit = false;
    boss.dealDamageToPlayer = () => {
      isHit = true;
    };
    /** From where the master aims at, straight into one direction. */
    const run = (skill: BossSkill, angle: number, seed: number): boolean => {
      // The start stays fixed and every step reckons the place from it, so a shift from elsewhere
      // would not add up over the run.
      const [x, y] = [boss.worldX + 140, boss.worldY];
      player.setWorldPosition(x, y);
      // The same seed before each direction: one skill meets the same dice in all of its runs, and
      // the angle alone makes the difference.
      setRandom(seededDice(seed));
      isHit = false;
      simulator.forceTriggerSkill(skill);
      for (let passed = 0; passed < 9000 && !isHit; passed += 20) {
        // Nothing until the reaction is over, then a straight line: at 750 the player has run for
        // 500 milliseconds and is 100 pixels away.
        const way = (SPEED * Math.max(0, passed - REACTION_MS)) / 1000;
        player.setWorldPosition(x + way * Math.cos(angle), y + way * Math.sin(angle));
        boss.field.update(20);
      }
      boss.field.clear();
      return !isHit;
    };
    // A full turn in steps of 22.5 degrees. The fifth, at half of pi, runs straight down.
    const ways = Array.from({ length: 16 }, (_, i) => (i / 8) * Math.PI);
    // One way out is enough, and the search ends at the first. It is tried with three seeds
    // because a skill may fall differently with other dice.
    for (const skill of boss.config.skills.filter(canBeLeft))
      for (const seed of [1, 2, 3])
        expect([skill.id, seed, ways.some((angle) => run(skill, angle, seed))]).toEqual([
          skill.id,
          seed,
          true,
        ]);
  },
);

test("what a master calls out twice in a moment is read beside each other", async () => {
  const game = await startGame();
  await game.open("BossSimulatorScene", { bossClass: "sword", immortalId: "su_wangji" });
  const { boss } = game.game.scene.getScene("BossSimulatorScene") as unknown as Simulator;
  const calls = ["one call", "another call"];
  for (const call of calls) boss.showSkillEffect(call);
  await game.run(0.1);
  // The filter keeps the order, so this holds when both texts are on the screen at the same
  // moment.
  expect(calls.filter((text) => game.shows(text))).toEqual(calls);
});

/** The master on his stage, who does nothing of his own accord. */
async function openStage(game: PlayedGame, master: string) {
  const { view } = game;
  await game.startBattle("lianqi", { god: true, master });
  await game.walkToRemains();
  // A choice of skills would hold the fight.
  game.state.addExp = () => {};
  view.summonBoss();
  const { scene } = view;
  // Taken right after the summons, so that openedAfter is the play time until the stage stands.
  const start = scene.clock.playTime;
  await game.waitFor(() => scene.bossStages.current, "the stage", 5);
  const boss = scene.enemySpawner.getAdvancedBoss()!;
  const openedAfter = scene.clock.playTime - start;
  // An own property that hides the method of his class until it is deleted again.
  boss.update = () => {};
  // Moves the field and the stage on without a frame of the game. It goes in whole steps of 50, so
  // other numbers are rounded up.
  const pass = (ms: number) => {
    for (let passed = 0; passed < ms; passed += 50) {
      boss.field.update(50);
      scene.bossStages.current?.update();
    }
  };
  return { boss, scene, openedAfter, pass };
}

/** Everything at once, and the battle ends in the middle of it. */
async function leaveInTheMiddle(game: PlayedGame, boss: BossEnemy): Promise<void> {
  for (const { id } of boss.config.skills) game.view.castBossSkill(id);
  game.view.castBossSkill(boss.config.skills[0]!.id, true);
  // Far enough into the casts that some are still at work when the battle is left.
  boss.field.update(600);
  await game.run(0.2);
  expect(await game.leftovers()).toMatchObject({ timers: 0, tweens: 0, objects: 0 });
}

test("fires burn where the fire master has struck, and each of four springs puts out the three nearest", async () => {
  const game = await startGame();
  const { boss, scene, pass } = await openStage(game, "lian_wujin");
  const { player } = scene;
  const [middleX, middleY] = [boss.worldX, boss.worldY];
  // Reads the stage's inner list through a cast. It counts whatever is in the list, without asking
  // for isOut.
  const fires = () => (scene.bossStages.current as unknown as { fires: { isOut: boolean }[] }).fires.length;
  for (const [right, down] of [
    [-1, -1],
    [1, -1],
    [1, 1],
    [-1, 1],
  ] as const) {
    // The corners lie 320 pixels from the middle both ways, and the player stands 80 below: at the
    // first corner that is 320 to the left and 240 up.
    player.setWorldPosition(middleX + 320 * right, middleY + 320 * down + 80);
    // Forty moments of wear, five a second.
    pass(7700);
    expect(fires()).toBe(0);
    game.view.castBossSkill("fallen_burn_heaven");
    pass(50);
    expect([fires(), game.shows(game.word("boss.stage.fire_coverage", { pct: 16 }))]).toEqual([5, true]);
    pass(300);
    // Three of the five have gone out within 350 milliseconds of the cast.
    expect(fires()).toBe(2);
    pass(8000);
  }
  // There is room for twelve, and a dead master leaves none.
  for (let casts = 0; casts < 3; casts++) game.view.castBossSkill("fallen_burn_heaven");
  // Three casts of five would be fifteen, but the list stops at twelve.
  expect(fires()).toBe(12);
  boss.takeDamage(boss.hp);
  await game.run(0.1);
  expect(game.texts().filter(({ text }) => text.includes("%"))).toEqual([]);
  const { boss: another } = await openStage(game, "lian_wujin");
  await leaveInTheMiddle(game, another);
  expect(game.errors).toEqual([]);
});

test("the stone master's shell takes every blow until it breaks, and pillars burst it", async () => {
  const game = await startGame();
  const { boss, scene, openedAfter, pass } = await openStage(game, "shi_gang");
  const { player } = scene;
  expect(openedAfter / 1000).toBeCloseTo(4.4, 1);
  boss.takeDamage(500);
  // The blow leaves his life whole and takes a quarter of the shell. From a full shell that makes
  // 2000 in all.
  expect([boss.hp, boss.shellRatio]).toEqual([18_000, 0.75]);

  const stage = scene.bossStages.current as unknown as {
    pillars: { worldX: number; worldY: number; isBroken: boolean }[];
  };
  const split = async (seconds: number) => {
    game.view.castBossSkill("fallen_earth_crack");
    await game.run(seconds);
    return stage.pillars.length;
  };
  // The casts run one after another. The second, some five seconds after the first, adds no
  // pillar; the third, about ten seconds later, does, and is counted at once.
  expect([await split(5), await split(10.2), await split(0)]).toEqual([1, 1, 2]);
  for (const { worldX, worldY } of stage.pillars) {
    // On the side that the other one doesn't stand on.
    const isLeft = stage.pillars.some((other) => other.worldX > worldX);
    player.setWorldPosition(worldX + (isLeft ? -80 : 80), worldY);
    const before = boss.shellRatio;
    pass(1750);
    expect(boss.shellRatio).toBe(before);
    pass(300);
    // Quarters are exact in binary, so toBe needs no tolerance here.
    expect(boss.shellRatio).toBe(before - 0.25);
  }

  // What a blow has too much is lost on the shell. Then he is open for five seconds.
  boss.takeDamage(800);
  // Two pillars have brought the shell from 0.75 to 0.25, which is 500. Of the 800 the other 300
  // don't reach his life.
  expect([boss.hp, boss.shellRatio, boss.isVulnerable]).toEqual([18_000, 0, true]);
  // A shorter opening asked for in the middle must not cut the longer one: 4.9 seconds later he
  // still takes half as much again.
  boss.enterVulnerableState(3000);
  // Uncovers the update of his class, so that he lives on with the game while the opening runs
  // out.
  Reflect.deleteProperty(boss, "update");
  await game.run(4.9);
  const { hp } = boss;
  boss.takeDamage(100);
  expect(hp - boss.hp).toBe(150);
  await game.run(0.2);
  expect([boss.shellRatio, boss.isVulnerable]).toEqual([0.5, false]);
  await leaveInTheMiddle(game, boss);
  expect(game.errors).toEqual([]);
});
