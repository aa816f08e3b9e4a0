/*
 * Plays secrets in a battle put together from stubs, so that minutes of waiting pass at once.
 * `begin` lays the stubs over the scene of the skill fixture and builds one secret on it; its
 * `run` then moves the wall clock and, unless play is paused or held, the battle, frame by frame.
 * Events travel over the shared bus, where one listener notes the achievements for all tests.
 * Clock, chance, locale and achievements are set anew before each test, but the wall time itself
 * runs on from one to the next.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { achievementSystem } from "../../account/achievements/achievement-system";
import { eventBus } from "../../core/bus/event-bus";
import { setLocale } from "../../core/locale";
import { setRandom } from "../../core/random";
import { gameState } from "../../core/state/game-state";
import { setWallClock } from "../../core/time";
import { EventEffects } from "../../events/realm/event-effects";
import type { ImmortalId } from "../../immortals/immortal-catalogue";
import { lastWishSystem } from "../../immortals/last-wish-system";
import { inventorySystem } from "../../items/inventory-system";
import { createTarget, startSkillBattle } from "../../skills/skill-battle.fixture";
import type { SkillId, SkillOption } from "../../skills/skill-types";
import type { BattleScene } from "../battle-scene";
import type { BattleSecret } from "./battle-secret";
import { DirectionCodeEasterEgg } from "./direction-code";
import { FiveImmortals } from "./five-immortals";
import { GrassShoes } from "./grass-shoes";
import { IceBloom } from "./ice-bloom";
import { IdleUrgeEasterEgg } from "./idle-urge";
import { MemorialBarrage } from "./memorial-barrage";
import { ProducerEgg } from "./producer-egg";
import { Reincarnation } from "./reincarnation";
import { RingDropEasterEgg } from "./ring-drop";
import { ShiGangSummonEasterEgg } from "./shi-gang-summon";
import { SpellCardEasterEgg } from "./spell-card";
import { VajraFlame } from "./vajra-flame";
import { XuanTieSword } from "./xuan-tie-sword";

// The ring is reduced to its place in the world: it draws nothing, and its `update` keeps
// answering true.
vi.mock("./lying-ring", () => ({
  drawRing: () => {},
  LyingRing: class {
    constructor(
      _scene: unknown,
      readonly worldX: number,
      readonly worldY: number,
    ) {}
    update = () => true;
    destroy(): void {}
  },
}));

vi.mock("./leaving-figure", () => ({ showLeaving: () => {} }));

/**
 * Vitest moves `vi.mock` above the imports, so a spy used in its factory must come from
 * `vi.hoisted` to exist by then.
 */
const crossing = vi.hoisted(() => vi.fn());
vi.mock("./crossing-line", () => ({ crossScreen: crossing }));

/**
 * Time passes in whole frames of this length; a rest shorter than a frame still costs a full one.
 */
const FRAME_MS = 100;
/** Whatever is asked of it, it does nothing. */
const silent = () => new Proxy({}, { get: () => () => undefined });

/**
 * It is shared by all battles here and not set back, so only differences between two readings mean
 * anything.
 */
let wallMs = 0;
/** Achievements in the order in which they were announced. */
let achieved: string[];

// Registered once for the whole file. It looks up `achieved` at each event and so fills the fresh
// array of the running test.
eventBus.on("easterEgg:achievement", ({ achievementId }) => {
  achieved.push(achievementId);
  achievementSystem.setProgress(achievementId, 1);
});

beforeEach(() => {
  achieved = [];
  achievementSystem.clear();
  setLocale("zh_TW");
  // Callbacks given to `after` and `every` are dropped, so wall time reaches a secret only through
  // `now`.
  setWallClock({ now: () => wallMs, after: () => () => {}, every: () => () => {} });
  // Whatever happens by chance happens.
  setRandom(() => 0);
});

/** One secret in a battle without a screen. */
function begin<Secret extends BattleSecret>(
  Kind: new (scene: BattleScene) => Secret,
  immortal: ImmortalId = "su_wangji",
) {
  // The fixture has to come first: its scene, player and bonuses are what the stubs below are
  // built on.
  const battle = startSkillBattle("lianqi");
  const { bonus, core } = battle;
  // With 100 points of health, points and per cent are the same number: a blow of 15 takes 15 %.
  gameState.updatePlayerHp(100, 100);
  gameState.summonImmortal(immortal);
  // Holds are kept by name, so holding twice under one name is undone by a single release.
  const holds = new Set<string>();
  const keys: ((event: Partial<KeyboardEvent>) => void)[] = [];
  // One enemy within reach of a local effect and one far outside it, to tell such an effect from
  // one that strikes the whole field.
  const enemies = [createTarget("near", 30), createTarget("far", 500)];
  const boss = { ...createTarget("boss"), hp: 100, maxHp: 100, ascend: vi.fn() };
  const said: string[] = [];
  // Plain text, titles and lines all end up as one string per call, so a test can simply count or
  // compare `said`.
  const hear = (_kind: string, words: string | { title?: string; line?: string }) =>
    void said.push(typeof words === "string" ? words : (words.title ?? words.line ?? ""));
  const combatSystem = {
    attackDamage: 20,
    // It changes the very field that the tests read, so points lent and later taken back show up
    // there as well.
    addPlayerDamage: (points: number) => {
      combatSystem.attackDamage += points;
    },
  };
  // The stubs are written into the scene itself, not into a copy. What a test changes afterwards,
  // such as `isFightWon`, is therefore seen by the secret.
  const scene = Object.assign(core.scene, {
    combatSystem,
    remainsFound: false,
    isFightWon: false,
    dropSystem: { isGathering: false },
    player: battle.player,
    controls: { isSteering: false, joystick: { x: 0, y: 0 }, dress: vi.fn() },
    words: {
      isCovered: false,
      silence: () => {},
      announce: (kind: string, words: string | { title: string }) => {
        hear(kind, words);
        return { leaveIn: () => {} };
      },
      say: (kind: string, words: { line: string }) => {
        hear(kind, words);
        const since = wallMs;
        // A getter, so the age is worked out at each reading; a line grows older even while play
        // is paused.
        return {
          get shownMs() {
            return wallMs - since;
          },
        };
      },
    },
    bossManager: { isBossFight: false },
    bossDialogueUI: { isHushed: false },
    enemySpawner: { getEnemies: () => enemies, getAdvancedBoss: () => boss },
    skillSelectPanel: { visible: false, addSpecialOption: vi.fn() },
    summonFlow: { triggerProducerSummon: vi.fn() },
    input: { keyboard: { on: (_: string, call: (typeof keys)[0]) => keys.push(call) } },
    cameras: { main: silent() },
    skillSystem: {
      fieldDrawings: silent(),
      addBonusStat: bonus.addBonusStat.bind(bonus),
      lend: bonus.lend.bind(bonus),
      lendStat: bonus.lendStat.bind(bonus),
      learnSkill: (id: SkillId) => battle.own(id),
    },
  });
  Object.assign(scene.clock, {
    isHeld: false,
    // Only the name is noted here. `run` looks at the set and lets no play happen until it is
    // empty.
    hold: (name: string) => holds.add(name),
    release: (name: string) => holds.delete(name),
  });
  // The effects need the finished scene, so they can't be part of the literal above.
  Object.assign(scene, { newEventManager: { effects: new EventEffects(scene) } });
  // The secret is built last because a constructor may already use the scene: the direction code
  // subscribes to the keyboard there.
  const secret = new Kind(scene);
  return {
    scene,
    secret,
    said,
    holds,
    enemies,
    boss,
    bonus,
    combatSystem,
    // Reaches the first keyboard listener; if the secret has none, nothing happens.
    press: (key: string) => keys[0]?.({ key, repeat: false }),
    /** Play goes on, or only the clock on the wall. */
    run(seconds: number, isPlaying = true): void {
      // Any remainder is rounded up to a frame: 0.51 s takes six frames, which is 600 ms.
      for (let left = 1000 * seconds; left > 0; left -= FRAME_MS) {
        wallMs += FRAME_MS;
        // Decided before the secret is updated. A hold released in `updateAlways` therefore lets
        // play go on from the next frame, not in this one.
        const plays = isPlaying && holds.size === 0;
        if (plays) {
          battle.advance(FRAME_MS);
          gameState.updateBattleTime(FRAME_MS);
        }
        // The clock and the battle have moved on already, so both updates see the time at the end
        // of the frame.
        secret.updateAlways(FRAME_MS);
        if (plays) secret.update(FRAME_MS);
      }
    },
  };
}

/**
 * Each call makes new cards, so what a secret does to one offer can't show up in another.
 */
const cards = (): SkillOption[] =>
  ["a", "b", "c"].map((id) => ({ config: { id, element: "fire", maxLevel: 5 }, currentLevel: 0 }));

test("straw shoes come to whoever hesitates for three minutes over one choice, once a battle", () => {
  const { scene, secret, run, bonus } = begin(GrassShoes);
  const { skillSelectPanel } = scene;
  const choose = (seconds: number, card: string) => {
    secret.onChoiceOpened();
    Object.assign(skillSelectPanel, { visible: true });
    // Only the wall clock runs, as the battle stands still during a choice.
    run(seconds, false);
    const isSecret = secret.onChoiceMade(card);
    Object.assign(skillSelectPanel, { visible: false });
    run(1);
    return isSecret;
  };
  // Added up, these would be 358 s and more than enough; each by itself is one second short.
  choose(179, "a");
  choose(179, "a");
  expect(skillSelectPanel.addSpecialOption).not.toHaveBeenCalled();
  expect(choose(181, "hanpaopao_shoes")).toBe(true);
  // This hesitation is long enough as well, but the shoes have been offered in this battle.
  choose(400, "a");
  expect(skillSelectPanel.addSpecialOption).toHaveBeenCalledTimes(1);
  // The 20 is what the secret adds itself; the 15 comes with the skill it teaches.
  expect([bonus.getBonusStat("moveSpeed"), bonus.getBonusStat("pickupRange")]).toEqual([15, 20]);
  expect(achieved).toEqual(["grass_shoes"]);
});

test("an old song crosses the screen to its end, whatever else is shown", () => {
  const { scene, secret, run } = begin(MemorialBarrage);
  secret.onSummonStart();
  // Other texts would be hidden now; the song has to go on regardless.
  Object.assign(scene.words, { isCovered: true });
  // The readings fall at 0.1, 1.3, 2.5, 3.7, 6.6, 6.7 and 26.7 s. The first four each find a new
  // line, the fifth comes only after a longer pause, and the last reading shows that nothing
  // follows it.
  const heard = [0.1, 1.2, 1.2, 1.2, 2.9, 0.1, 20].map((seconds) => {
    run(seconds, false);
    return crossing.mock.calls.length;
  });
  // Four lines and whose they were.
  expect(heard).toEqual([1, 2, 3, 4, 4, 5, 5]);
  setLocale("en");
  const abroad = begin(MemorialBarrage);
  abroad.secret.onSummonStart();
  abroad.run(9);
  // Still the five calls from above: in English the same summoning brings no song.
  expect(crossing).toHaveBeenCalledTimes(5);
});

// The first two rows lie on either side of three minutes; in the others the time is up, but the
// remains or the language stand in the way.
test.each([
  { seconds: 179, locale: "zh_TW", found: false, comes: false },
  { seconds: 181, locale: "zh_TW", found: false, comes: true },
  { seconds: 181, locale: "zh_TW", found: true, comes: false },
  { seconds: 181, locale: "ja", found: false, comes: false },
])("the designer comes after $seconds s in $locale, remains found $found: $comes", (when) => {
  setLocale(when.locale);
  const { scene, run } = begin(ProducerEgg);
  scene.remainsFound = when.found;
  run(when.seconds, false);
  expect(scene.summonFlow.triggerProducerSummon).toHaveBeenCalledTimes(when.comes ? 1 : 0);
});

test("ten heavy blows wake the flame: it burns who is near for 25 s, and takes back what it lent", () => {
  const { run, bonus, enemies } = begin(VajraFlame, "ayuan");
  const strike = (damage: number, times: number) => {
    // Blows are announced as a bare number or as an object with a source. Mixing both makes sure
    // that both are counted.
    for (let i = 0; i < times; i++)
      eventBus.emit("player:damage", i % 2 ? damage : { damage, source: "duel" });
  };
  bonus.addBonusStat("damageReduction", 5);
  // Twenty blows of 14 are too light to count, and nine of 15 are one short of ten.
  strike(14, 20);
  strike(15, 9);
  run(10);
  expect(bonus.getBonusStat("damageReduction")).toBe(5);
  // Nine and three make twelve, so the flame wakes during these.
  strike(15, 3);
  run(10);
  expect(bonus.getBonusStat("damageReduction")).toBe(55);
  // What comes meanwhile stays, and a pause gives nothing.
  bonus.addBonusStat("damageReduction", 7);
  // By the end of the next second only 11 s of play have passed since the flame was woken, but 31
  // s on the wall, and it has to be out.
  run(20, false);
  run(1);
  // 5 and 7 were added by the test itself, which leaves 10 that outlast the flame.
  expect(bonus.getBonusStat("damageReduction")).toBe(22);
  expect([enemies[0]?.hits[0], enemies[1]?.hits]).toEqual([15, []]);
  expect(achieved).toEqual(["vajra_flame"]);
});

test("15 s on the edge of death make the sword heavy, for 20 s and not longer", () => {
  const { run, bonus, secret, said } = begin(XuanTieSword, "qin_wuyou");
  const stats = () => [bonus.getBonusStat("attack"), secret.pace];
  // 28 s at 10 points in all, but the moment at 11 breaks them into two stretches of 14, both
  // short of 15.
  for (const hp of [10, 11, 10]) {
    gameState.updatePlayerHp(hp);
    run(hp === 11 ? 0.1 : 14);
  }
  expect(stats()).toEqual([0, 1]);
  // Together with the last stretch this makes 16 s without a break.
  run(2);
  expect(said).toEqual(["玄鐵之意"]);
  run(4);
  expect(said).toEqual(["玄鐵之意", "重到不必出鞘"]);
  expect(stats()).toEqual([80, 0.8]);
  run(30);
  expect([...stats(), ...achieved]).toEqual([0, 1, "xuantie_sword"]);
});

test("ice blooms for whoever stands still late in the battle", () => {
  const { run, scene, bonus } = begin(IceBloom, "ling_shuangyue");
  // Standing still doesn't count yet, as the battle has to be 240 s old.
  run(239);
  Object.assign(scene.player, { velocityX: 80 });
  run(10);
  Object.assign(scene.player, { velocityX: 0 });
  // Seven seconds are too few; with the 1.5 s below they make 8.5 and pass the limit of 8.
  run(7);
  expect(achieved).toEqual([]);
  run(1.5);
  // Once it has begun, moving no longer stops it: the gift still comes.
  Object.assign(scene.player, { velocityX: 80 });
  run(60);
  expect([bonus.getBonusStat("attack"), ...achieved]).toEqual([30, "ice_bloom"]);
});

test("five masters met in five battles speak in turn, strike together, and then begin anew", () => {
  // One master comes twice. That makes six battles for five different names, so only the sixth may
  // bring them together.
  const five = ["ayuan", "zhong_daniu", "qin_wuyou", "ayuan", "ling_shuangyue", "zhuge_yunzhou"] as const;
  let heard: number[] = [];
  const meet = (id: ImmortalId) => {
    const battle = begin(FiveImmortals, id);
    // The secret subscribes in its constructor, so the event must come after `begin`.
    eventBus.emit("immortal:summonComplete", id);
    // The extra 0.01 s costs a frame each time, so the readings fall at 0.6, 1.3, 2.0, 2.7 and 3.4
    // s. The voices are 0.6 s apart, and each reading finds exactly one more.
    heard = [0.5, 0.6, 0.6, 0.6, 0.6].map((seconds) => {
      battle.run(seconds + 0.01);
      return battle.said.length;
    });
    battle.run(7);
    battle.secret.destroy();
    return battle.enemies.map(({ hits }) => hits);
  };
  const none = [[], []];
  // Five times the 100 points of health make 500, and the far enemy is hit like the near one.
  expect(five.map(meet)).toEqual([none, none, none, none, none, [[500], [500]]]);
  expect(heard).toEqual([1, 2, 3, 4, 5]);
  expect(achieved).toEqual(["five_immortals"]);
  // The list of those met was emptied with the gift, so this is the first of a new five.
  expect(meet("ayuan")).toEqual(none);
});

test("the first master lets go at the end, or never thinks of it in this battle", () => {
  // 0.05 is already too high for the chance, while 0 always passes.
  for (const dice of [0.05, 0]) {
    setRandom(() => dice);
    const { scene, boss, run, said } = begin(Reincarnation);
    scene.bossManager.isBossFight = true;
    run(20);
    boss.hp = 30;
    run(1);
    // From here on chance would say yes. That nothing happens after 0.05 shows that the decision
    // was made before and isn't repeated.
    setRandom(() => 0);
    run(16);
    expect([said.length, boss.ascend.mock.calls.length]).toEqual(dice === 0 ? [6, 1] : [0, 0]);
  }
  expect(achieved).toEqual(["reincarnation"]);
});

test("Shi Gang stands for 10 s, once his wish is told so far, and both kinds of blows are stronger", () => {
  const claimed = vi.spyOn(lastWishSystem, "isStageRewardsClaimed");
  const strengths = [false, true].map((isClaimed) => {
    claimed.mockReturnValue(isClaimed);
    const { run, bonus, combatSystem } = begin(ShiGangSummonEasterEgg, "shi_gang");
    eventBus.emit("immortal:summonComplete", "shi_gang");
    const strength = () => [
      bonus.getBonusStat("invincible"),
      bonus.getBonusStat("damageBonus"),
      combatSystem.attackDamage,
    ];
    run(3);
    // Read after 3 s, well within the ten; the second reading comes at 13 s, when all must be
    // given back.
    const during = strength();
    run(10);
    return [during, strength()];
  });
  // Each row is invincibility, bonus for skills and plain attack. 20 becomes 30, which is the same
  // half more as the 50 beside it.
  expect(strengths).toEqual([
    [
      [0, 0, 20],
      [0, 0, 20],
    ],
    [
      [1, 50, 30],
      [0, 0, 20],
    ],
  ]);
});

test("who stands still is urged at 60, 70 and 80 s, and moving starts the time again", () => {
  const { scene, run, said } = begin(IdleUrgeEasterEgg, "ayuan");
  const after = (seconds: number) => {
    run(seconds);
    return said.length;
  };
  expect([after(59), after(2)]).toEqual([0, 1]);
  // A single frame of steering is enough to start the count again.
  scene.controls = Object.assign(scene.controls, { isSteering: true });
  run(0.1);
  Object.assign(scene.controls, { isSteering: false });
  // The first urging isn't repeated, so 69 s add nothing. The second comes by 71 s, the third by
  // 81 s, and 200 more seconds bring no fourth.
  expect([after(69), after(2), after(10), after(200)]).toEqual([1, 2, 3, 3]);
});

test("a ring is picked up within 45 pixels; wearing it holds the battle for 4.2 s, whatever else does", () => {
  const asked: string[] = [];
  const inverted: boolean[] = [];
  const onAsked = ({ id }: { id: string }) => void asked.push(id);
  const onInverted = (isOn: boolean) => void inverted.push(isOn);
  eventBus.on("realm:choice_event", onAsked);
  eventBus.on("player:control_invert", onInverted);
  const { run, holds, secret } = begin(RingDropEasterEgg);
  const fall = (x: number) =>
    eventBus.emit("enemy:death", {
      id: "e",
      type: "elite",
      exp: 1,
      isElite: true,
      isBoss: false,
      x,
      y: 0,
    });
  const answer = (choiceId: string) =>
    eventBus.emit("realm:choice_result", { eventId: "one_ring", choiceId });
  // One pixel too far away, and a whole second doesn't change that.
  fall(46);
  run(1);
  expect(asked).toEqual([]);
  for (let again = 0; again < 2; again++) {
    fall(45);
    run(0.2);
    answer("wear");
    // Play is paused from outside as well, yet the hold has to run out: it is still there after
    // 4.1 s and gone after 4.3 s.
    run(4.1, false);
    expect(holds.size).toBe(1);
    run(0.2, false);
    expect(holds.size).toBe(0);
    // Long enough for the steering to turn back to normal before the next ring is worn.
    run(12);
  }
  expect([asked, inverted]).toEqual([
    ["one_ring", "one_ring"],
    [true, false, true, false],
  ]);
  // Only the difference is compared, as the purse needn't be empty at this point.
  const before = inventorySystem.getCurrency("spiritStones");
  answer("discard");
  expect(inventorySystem.getCurrency("spiritStones")).toBe(before + 30);
  expect(achieved).toEqual(["easter_one_ring"]);
  // The bus outlives this test, so the secret and both listeners have to be taken off it.
  secret.destroy();
  eventBus.off("realm:choice_event", onAsked);
  eventBus.off("player:control_invert", onInverted);
});

test("the result waits for a ring that the boss has dropped, and for the answer", () => {
  const { run, secret, scene } = begin(RingDropEasterEgg);
  const asked: string[] = [];
  eventBus.once("realm:choice_event", ({ id }) => asked.push(id));
  scene.isFightWon = true;
  const waits = [secret.delaysVictory];
  eventBus.emit("enemy:death", { id: "e", type: "boss", exp: 1, isElite: false, isBoss: true, x: 0, y: 0 });
  waits.push(secret.delaysVictory);
  // The ring lies within reach, but after the victory it isn't picked up until the drops are being
  // gathered.
  run(1);
  expect(asked).toEqual([]);
  Object.assign(scene, { dropSystem: { isGathering: true } });
  run(1);
  expect(asked).toEqual(["one_ring"]);
  waits.push(secret.delaysVictory);
  eventBus.emit("realm:choice_result", { eventId: "one_ring", choiceId: "discard" });
  // Read before the boss falls, with the ring on the ground, during the question and after the
  // answer.
  expect([...waits, secret.delaysVictory]).toEqual([false, true, true, false]);
  secret.destroy();
});

test("a strange card is offered once a battle, and is no skill", () => {
  const { secret } = begin(SpellCardEasterEgg);
  const options = cards();
  // An empty choice has no place for the card and doesn't use up the offer. 0 is the place it took
  // in the next one, not a failure.
  expect([secret.onChoiceOpened([]), secret.onChoiceOpened(options), secret.onChoiceOpened(cards())]).toEqual(
    [undefined, 0, undefined],
  );
  const stunned = vi.fn();
  eventBus.once("easterEgg:stunNearest", stunned);
  // The id is read from the place the card took, so the test needn't know it.
  expect([secret.onChoiceMade("b"), secret.onChoiceMade(options[0]!.config.id)]).toEqual([false, true]);
  expect(stunned).toHaveBeenCalledTimes(1);
  expect(achieved).toEqual(["easter_expelliarmus"]);
});

const SIGN = "up up down down left right left right";
// The first row has two steps too many in front, as only the last eight count. In the second only
// the first "down" is replaced, so one wrong step spoils the sign.
test.each([
  { steps: `left up ${SIGN}`, isKnown: true },
  { steps: SIGN.replace("down", "up"), isKnown: false },
])("eight steps by thumb or keys: $steps", ({ steps, isKnown }) => {
  const { scene, run, press } = begin(DirectionCodeEasterEgg);
  // No push is quite straight or full, as with a real thumb: the larger part decides, and 0.6 is
  // just enough.
  const ways: Record<string, [x: number, y: number]> = {
    up: [0.1, -1],
    down: [0, 0.6],
    left: [-1, 0.3],
    right: [0.9, 0],
  };
  const { joystick } = scene.controls;
  for (let again = 0; again < 2; again++)
    for (const step of steps.split(" ")) {
      const [x, y] = ways[step]!;
      Object.assign(joystick, { x, y });
      // Held, it's still one step.
      run(0.5);
      // Without a return to the middle, "up up" would be one long push and count once.
      Object.assign(joystick, { x: 0, y: 0 });
      run(0.1);
    }
  for (const step of steps.split(" ")) press(`Arrow${step[0]!.toUpperCase()}${step.slice(1)}`);
  // The sign is completed three times, twice by thumb and once by keys, but the joystick changes
  // only once.
  expect(scene.controls.dress).toHaveBeenCalledTimes(isKnown ? 1 : 0);
  expect(achieved).toEqual(isKnown ? ["easter_konami"] : []);
});
