/*
 * Plays out small battles on the fixture's plain data and checks what passives do to bonus stats,
 * hit points and enemies. Each test calls start, which ties reactions and auras to the same core
 * and bonus manager, so a skill given through own is seen by both. Time passes when a test calls
 * advance or hands milliseconds to the auras.
 */
import { afterEach, expect, it } from "vitest";
import type { EnemyDeathPayload } from "../../combat/battle-events";
import { setRandom } from "../../core/random";
import { gameState } from "../../core/state/game-state";
import { SKILL_COMBOS } from "../catalogue/skill-combos";
import { createTarget, startSkillBattle } from "../skill-battle.fixture";
import { PassiveAuras } from "./passive-auras";
import { ReactiveEffects } from "./reactive-effects";

// The icicle test fixes the random source, which mustn't outlive that test.
afterEach(() => setRandom());

function start() {
  const battle = startSkillBattle();
  const { core, damage, bonus } = battle;
  const reactions = new ReactiveEffects(core, damage, bonus);
  const auras = new PassiveAuras(core, bonus);
  const kill = (type: EnemyDeathPayload["type"] = "normal") =>
    reactions.onEnemyDeath({ type, x: 0, y: 0 } as EnemyDeathPayload);
  return { ...battle, reactions, auras, kill };
}

it("blows temper the body, one stack each, and the rest carries over", () => {
  const { core, own, reactions } = start();
  own("zhong_bailian_chenggang", 5);
  // A blow gives one stack at most, so the 150 brings the first, and the second has to come out of
  // the carried rest, as hardly any damage follows.
  for (const damage of [150, 0, 0, 9]) reactions.onPlayerDamage({ damage });
  expect(core.bonusStats.get("bailianAttack")).toBe(2);
  // Another 1800 points, this time as bare numbers, run into the cap of 12.
  for (let i = 0; i < 30; i++) reactions.onPlayerDamage(60);
  expect(core.bonusStats.get("bailianAttack")).toBe(12);
});

it("every second kill quenches the thirst for blood; the boss's doesn't count", () => {
  const { own, kill, reactions } = start();
  own("blood_thirst", 3);
  gameState.updatePlayerHp(50, 100);
  // The count is 1 after the normal kill, stays 1 with the boss, reaches 2 and drops to 0 with the
  // elite, then is 1 again. The single meal at level 3 turns 50 hit points into 53.
  const thirst = (["normal", "boss", "elite", "normal"] as const).map((type) => {
    kill(type);
    return reactions.bloodThirstStacks;
  });
  expect(gameState.battleState?.playerHp).toBe(53);
  expect(thirst).toEqual([1, 1, 0, 1]);
});

it("pillars of light lend their strength only while they stand", () => {
  const { core, own, kill, advance } = start();
  own("qin_wanjian_guizong");
  // One kill more than the ten pillars that may stand: 10 times 3 is 30, and the eleventh adds
  // nothing.
  for (let i = 0; i < 11; i++) kill();
  expect(core.bonusStats.get("wanjianAttack")).toBe(30);
  advance(5000);
  expect(core.bonusStats.get("wanjianAttack")).toBe(0);
});

it("the mark passes on when its bearer is another one", () => {
  const { core, own, auras } = start();
  own("zhuge_tianji_tuiyan", 2);
  const [weak, sturdy] = [createTarget("weak", 0, 0, 10), createTarget("sturdy", 0, 0, 99)];
  const enemies = [weak, sturdy] as never;
  auras.update(16, enemies);
  expect(core.bonusStats.get("tianjiDamageBonus")).toBe(28);
  // The same object takes on another id, so it has to count as a new enemy and not keep the old
  // one's mark.
  Object.assign(sturdy, { id: "risen", hp: 5 });
  auras.update(16, enemies);
  weak.isAlive = false;
  sturdy.isAlive = false;
  auras.update(16, enemies);
  expect(core.bonusStats.get("tianjiDamageBonus")).toBe(0);
});

it("the unmoved stance gives back what it lent, though it was learned better meanwhile", () => {
  const { bonus, own, auras, player } = start();
  const skill = own("ayuan_budong_mingwang");
  auras.update(1999, []);
  expect(bonus.getBonusStat("damageReduction")).toBe(0);
  auras.update(1, []);
  expect(bonus.getBonusStat("damageReduction")).toBe(30);
  // Raised in place after the 30 was lent: what is taken back has to match the loan, not the new
  // level, or a remainder would stay in the stats.
  skill.level = 3;
  player.worldX += 2;
  auras.update(16, []);
  expect([bonus.getBonusStat("damageReduction"), bonus.getBonusStat("attack")]).toEqual([0, 0]);
});

it("ice armour answers a blow with an icicle", () => {
  const { core, reactions, advance } = start();
  const enemy = createTarget("a", 50);
  Object.assign(core, { enemies: [enemy] });
  core.activeCombos.push({ combo: SKILL_COMBOS.find(({ id }) => id === "ice_armor")!, active: true });
  // Zero makes the 15 percent roll succeed.
  setRandom(() => 0);
  reactions.onPlayerDamage(5);
  // The target stands 50 away and the spike hits within 30, so some 20 units of flight are enough.
  // The 3 is 0.3 times the basic 10, with no attack bonus.
  advance(1000);
  expect(enemy.hits).toEqual([3]);
});
