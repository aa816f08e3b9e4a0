/*
 * Checks the duel's rules without a scene. Single trials are fed positions frame by frame until
 * they are done, while whole duels run through playDuel, which stands recorders in for the demon
 * and the display and returns what they were told as lines of time and event. The tests that need
 * fixed dice replace the shared random source, and it is reset after each test.
 */
import { afterEach, expect, test } from "vitest";
import type { Point } from "../../combat/field";
import { seededDice, setRandom } from "../../core/random";
import { FOG_DEMON_BOSS } from "../catalogue/fog-demon-catalogue";
import { BossWeaknessSystem, type RoundResult } from "./boss-weakness-system";
import { DuelRounds, INCENSE_DEFAULTS } from "./duel-rounds";
import type { WeaknessType } from "./weakness-catalogue";
import { WeaknessTrial } from "./weakness-trial";

const FRAME = 10;
/**
 * Off the origin, so a position mixed up with an offset from the demon would give a wrong result.
 */
const BOSS: Point = { x: 1000, y: 0 };

afterEach(() => setRandom());

test("the demon begins with the truth, never lies three times running, and shows four weaknesses before one returns", () => {
  // The same dice in each run, so a duel that breaks a rule can be met again.
  setRandom(seededDice(3));
  for (let duel = 0; duel < 300; duel++) {
    const { roundWeaknesses } = new BossWeaknessSystem("magic", 5);
    // A set drops doubles, so a size of 4 means that none of the first four rounds repeats
    // another. The fifth may.
    expect(new Set(roundWeaknesses.slice(0, 4).map(({ type }) => type)).size).toBe(4);
    const tale = roundWeaknesses.map(({ isTruth }) => (isTruth ? "t" : "l")).join("");
    // The lookahead after the first "t" bars three lies in a row at any later point: "tllt"
    // passes, "tlllt" doesn't.
    expect(tale).toMatch(/^t(?!.*lll)/);
  }
});

/**
 * Takes the milliseconds since the start and gives the offset from the demon, so a negative first
 * number is to its left.
 */
type Way = (ms: number) => readonly [right: number, down: number];
/** At a speed in pixels a second, past the demon. */
const run =
  (speed: number, down = 0): Way =>
  (ms) => [-150 + (speed * ms) / 1000, down];

/** What is done, seen from the demon, and when it is enough. */
const DEEDS: readonly (readonly [string, WeaknessType, Way, number | undefined])[] = [
  ["staying close", "stay_close", () => [79, 0], 12_000],
  ["staying out of reach", "stay_far", () => [0, 251], 12_000],
  ["standing to its left", "approach_from_behind", () => [-60, 100], 10_000],
  ["standing before it", "approach_from_behind", () => [60, 0], undefined],
  ["standing above it", "approach_from_behind", () => [-50, 100], undefined],
  ["standing still", "stand_still", () => [50, 0], 3000],
  ["a stir after two seconds", "stand_still", (ms) => [ms < 2000 ? 50 : 53, 0], 5000],
  ["running on", "stand_still", run(250), undefined],
  ["running", "move_constantly", run(200), 2500],
  [
    "running past, to and fro",
    "circle_boss",
    (ms) => [100 * Math.cos(ms / 500), 100 * Math.sin(ms / 500)],
    3150,
  ],
  ["running through it", "dash_through", run(200), undefined],
  ["with wind in the back", "dash_through", run(210), 530],
  ["past it", "dash_through", run(210, 41), undefined],
];

// The last column is the first frame at which the trial is done, or undefined if it must still be
// open after 20 seconds. With wind in the back the runner starts 150 to the left at 210 pixels a
// second: after 520 ms it is 40.8 away, after 530 ms 38.7, and so within the reach of 40.
test.each(DEEDS)("%s counts for %s as it should", (_, type, way, enoughAt) => {
  const at = (ms: number): Point => ({ x: BOSS.x + way(ms)[0], y: BOSS.y + way(ms)[1] });
  const trial = new WeaknessTrial(type, at(0), BOSS);
  let ms = 0;
  while (!trial.isDone && ms < 20_000) {
    // Time goes on before the position is taken, so each update gets the place reached at the end
    // of its frame.
    ms += FRAME;
    trial.update(FRAME, at(ms), BOSS);
  }
  expect(trial.isDone ? ms : undefined).toBe(enoughAt);
});

test("time on the glyph adds up, and the trail reaches beyond what is drawn of it", () => {
  const glyph = new WeaknessTrial("stand_on_glyph", BOSS, BOSS);
  const { x, y } = glyph.place;
  for (const [seconds, aside, progress] of [
    [4, 59, 0.5],
    [3, 61, 0.5],
    [4, 0, 1],
  ] as const) {
    // A second is 100 frames of 10 ms. Four seconds at 59 pixels are half of the 8 needed, three
    // at 61 lie outside the radius of 60 and neither add nor take away, and four more fill it.
    for (let k = 0; k < 100 * seconds; k++) glyph.update(FRAME, { x: x + aside, y }, BOSS);
    expect(glyph.progress).toBeCloseTo(progress);
  }

  setRandom(() => 0);
  const trail = new WeaknessTrial("cross_trail", BOSS, BOSS);
  // Going from 5 to -5 is over the line but too near to it to count. Only the step from 11 to -11
  // gets clear of it on both sides.
  const steps = [20, 5, -5, 11, -11].map((down) => {
    trail.update(FRAME, { x: BOSS.x + 400, y: down }, BOSS);
    return trail.isDone;
  });
  expect(steps).toEqual([false, false, false, false, true]);
});

/** Plays a whole duel whose rounds end so, and notes what happens at which second. */
function playDuel(
  outcomes: readonly RoundResult[],
  meanwhile?: (rounds: DuelRounds, seconds: number) => void,
): string[] {
  const notes: string[] = [];
  // Shared by the loop and the recorders, so each note bears the time of the step in which it was
  // made.
  let now = 0;
  const note = (what: string) => void notes.push(`${(now / 1000).toFixed(1)} ${what}`);
  // A copy, since shift() would empty the list of the caller.
  const left = [...outcomes];
  const weaknesses = new BossWeaknessSystem("sword", 5);
  // Puts the given results in place of the real judgement. There must be one for each round that
  // is evaluated.
  weaknesses.evaluateRound = () => left.shift()!;
  // Only what the rounds call on the demon. The cast to never below turns off the type check, so a
  // further member they come to use is missed only at run time.
  const boss = {
    isAlive: true,
    worldX: 0,
    worldY: 0,
    setRoundState: (state: string) => note(state.replace("round_", "")),
    setWeaknessDamageMult: (multiplier: number) => note(`x${multiplier}`),
    healBoss: (share: number) => note(`heals ${share}`),
    executeDuelUltimate: () => note("ultimate"),
  };
  const show = {
    turnIncense: () => {},
    beginRound: () => {},
    endRound: (_: RoundResult, streak: number) => note(`streak ${streak}`),
    endDuel: (_: unknown, grade: string) => note(grade),
  };
  // The later spread wins: what the demon sets itself replaces the default.
  const config = { ...INCENSE_DEFAULTS, ...FOG_DEMON_BOSS.duelConfig! };
  const rounds = new DuelRounds(boss as never, config, weaknesses, show, 1000);
  for (; now <= 110_000; now += 100) {
    // Runs before the update of the same step, so a pause set at second 10 already holds back that
    // step.
    meanwhile?.(rounds, now / 1000);
    // At 0 no time has passed yet. From then on the time noted equals the time fed in.
    if (now > 0) rounds.update(100, BOSS);
  }
  return notes;
}

test("five hits are an S: each opens the demon for two seconds, and when all is burnt it fights on", () => {
  const notes = playDuel(["hit", "hit", "hit", "hit", "hit"]);
  // The first round is evaluated at 20.0 although it started at 1.0: the incense burns during the
  // wait as well.
  expect(notes.slice(0, 7)).toEqual([
    ...["1.0 start", "3.0 active", "20.0 evaluate", "20.0 x2", "20.0 streak 1", "22.0 x1", "22.0 start"],
  ]);
  expect(notes.filter((note) => note.endsWith("ultimate"))).toEqual(["45.0 ultimate", "85.0 ultimate"]);
  // The fifth round is evaluated at 100.0, and the end comes only after its two open seconds.
  expect(notes.slice(-3)).toEqual(["102.0 x1", "102.0 idle", "102.0 S"]);
});

test("a trap heals, a lie seen through breaks the streak, and only hits count for the grade", () => {
  // Three hits out of five make a B. The lie dodged at the end sets the streak back to 0 but
  // doesn't heal.
  const notes = playDuel(["hit", "trapped", "hit", "hit", "dodged"]);
  expect(
    notes
      .filter((note) => /heals|streak|[SABC]$/.test(note))
      .map((note) => note.slice(note.indexOf(" ") + 1)),
  ).toEqual([...["streak 1", "heals 0.05", "streak 0", "streak 1", "streak 2", "streak 0", "B"]]);
});

test("incense that stands still makes a round longer, and what is burnt stays burnt", () => {
  const notes = playDuel(["hit", "hit", "hit", "hit", "hit"], (rounds, seconds) => {
    if (seconds === 10) rounds.pauseIncense();
    // The five seconds of pause move each evaluation from 20.0, 40.0 and so on to 25.0, 45.0 and
    // so on. At 108 the duel is already over, and resuming then must not bring a sixth.
    if (seconds === 15 || seconds === 108) rounds.resumeIncense();
  });
  expect(notes.filter((note) => note.endsWith("evaluate")).map((note) => note.split(" ")[0])).toEqual([
    "25.0",
    "45.0",
    "65.0",
    "85.0",
    "105.0",
  ]);
});
