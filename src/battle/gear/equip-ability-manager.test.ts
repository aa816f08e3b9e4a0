/*
 * Drives the manager of worn abilities with a stubbed scene and wolves that record what is done to
 * them. Each test starts a battle through fightWith, then passes time, attacks and kills by hand.
 * Touches go through hurt, which reaches the manager by the defences that its constructor
 * registers. The battle, the random source and the field are shared between tests, so they are set
 * anew each time.
 */
import { afterEach, beforeEach, describe, expect, it } from "vitest";
import { hurt } from "../../combat/health";
import { setRandom } from "../../core/random";
import { gameState } from "../../core/state/game-state";
import type { EquipAbilityId } from "../../items/equip-ability-catalogue";
import { inventorySystem } from "../../items/inventory-system";
import type { BattleScene } from "../battle-scene";
import type { Enemy } from "../enemies/enemy";
import type { Player } from "../player/player";
import { EquipAbilityManager } from "./equip-ability-manager";

/**
 * Damage alone never kills it: isAlive changes where a test sets it, and onHit lets a test do so
 * in the middle of a wave.
 */
class Wolf {
  readonly hits: number[] = [];
  readonly pains: string[] = [];
  readonly worldY = 0;
  isAlive = true;
  constructor(
    readonly worldX: number,
    private readonly onHit = (_wolf: Wolf) => {},
  ) {}
  takeDamage(amount: number) {
    this.hits.push(amount);
    this.onHit(this);
  }
  applyBurn(damage: number, ms: number) {
    this.pains.push(`burns ${damage} for ${ms}`);
  }
  applyFreeze(ms: number) {
    this.pains.push(`frozen for ${ms}`);
  }
}

let field: Wolf[] = [];
/**
 * Reads the variable at each call, so wolves put on the field after the manager was built are
 * found too.
 */
const enemies = () => field as unknown as Enemy[];
const hp = () => gameState.battleState?.playerHp;

/** A battle with 100 HP in which these abilities act and every chance is taken. */
function fightWith(...abilities: EquipAbilityId[]): EquipAbilityManager {
  gameState.startBattle("fanren");
  gameState.updatePlayerHp(100, 100);
  // Seen from the origin, a wolf's worldX is its distance, as its worldY is 0.
  const player = { worldX: 0, worldY: 0 } as Player;
  const scene = {
    player,
    skillSystem: { fieldDrawings: { follow: () => () => {} } },
    enemySpawner: { getEnemies: enemies },
    shakeView() {},
  } as unknown as BattleScene;
  const manager = new EquipAbilityManager(scene, player);
  for (const ability of abilities) manager.activateBoon(ability);
  return manager;
}

/** HP that a touch takes. */
function touch(damage = 10): number {
  const before = hp() ?? 0;
  hurt(damage, "touch");
  return before - (hp() ?? 0);
}

beforeEach(() => {
  setRandom(() => 0);
  field = [];
});
afterEach(() => setRandom());

describe("an attack", () => {
  it("multiplies what sharpens it, and a dodge's force lasts for three", () => {
    const gear = fightWith("poyao", "lingbo", "tianyan");
    gear.onBossStart();
    gear.onDodge();
    // The second dodge sets the count back to three rather than adding to it: three attacks at 1.5
    // × 1.3 × 1.15 = 2.2425, then 1.5 × 1.15 = 1.725.
    gear.onDodge();
    const factors = Array.from({ length: 4 }, () => gear.onAttack() * gear.getAttackMultiplier());
    expect(factors.map((factor) => factor.toFixed(4))).toEqual(["2.2425", "2.2425", "2.2425", "1.7250"]);
  });

  it("burns and freezes those who still stand, frost after a pause", () => {
    const gear = fightWith("fentian", "hanbing");
    const [wolf, dead] = [new Wolf(0), new Wolf(0)];
    dead.isAlive = false;
    const hit = (enemy: Wolf) => gear.onAttackHit(enemy as unknown as Enemy, 40);
    hit(wolf);
    hit(dead);
    // The frost's pause still runs after 500 ms, so the next blow only burns; after 1000 ms it is
    // over.
    gear.update(500);
    hit(wolf);
    gear.update(500);
    hit(wolf);
    const fire = "burns 2 for 2000";
    expect([wolf.pains, dead.pains]).toEqual([[fire, "frozen for 1000", fire, fire, "frozen for 1000"], []]);
  });
});

describe("a touch", () => {
  it("is lessened by the strongest protection alone", () => {
    const gear = fightWith("tiebi", "xuanwu", "tianyan");
    expect(touch()).toBe(3 + 4);
    // From here tiebi's chance fails and can't renew the protection: 1 ms of it is left after 2999
    // ms, and none after one more.
    setRandom(() => 0.5);
    gear.update(2999);
    expect(touch()).toBe(7);
    gear.update(1);
    expect(touch()).toBe(10);
    gear.onBossStart();
    expect(touch()).toBe(8);
    // At 29 of 100 HP xuanwu's larger share replaces tianyan's instead of joining it. A touch of 1
    // still costs 1.
    gameState.updatePlayerHp(29);
    expect([touch(), touch(1)]).toEqual([5, 1]);
  });

  it("misses once in thirty seconds, which strengthens no attack", () => {
    const gear = fightWith("mingxin", "lingbo");
    gear.update(29_999);
    expect(touch()).toBe(10);
    gear.update(1);
    // No calm gathers while a dodge waits, so this time is lost, and the 29,999 ms after the dodge
    // is spent are again one too few. That dodge doesn't pass through onDodge, hence the plain
    // factor of 1.
    gear.update(29_999);
    expect([touch(), touch(), gear.onAttack()]).toEqual([0, 10, 1]);
    gear.update(29_999);
    expect(touch()).toBe(10);
  });

  it("that would kill leaves a third of the HP, once", () => {
    fightWith("jinchan");
    hurt(99, "touch");
    expect(hurt(1, "touch")).toBe("gearRescue");
    expect([hp(), gameState.battleState?.damageTaken]).toEqual([30, 99]);
    hurt(30, "touch");
    expect(hp()).toBe(0);
  });

  it("adds to a pain that bursts out at 300 and begins anew", () => {
    fightWith("fumo");
    field = [new Wolf(150), new Wolf(151)];
    gameState.updatePlayerHp(5000, 5000);
    // 299 + 100 passes 300 and bursts. The surplus of 99 is dropped, or the last 299 would burst
    // again. The wolf at 150 is just within reach, the one at 151 isn't.
    for (const damage of [299, 100, 299]) touch(damage);
    expect(field.map(({ hits }) => hits)).toEqual([[100], []]);
  });
});

describe("kills", () => {
  it("send a wave through the eight nearest at every tenth, and its own victims count", () => {
    const gear = fightWith("zhanhun");
    const kill = () => gear.onKill(999, 999, enemies(), 15);
    const die = (wolf: Wolf) => {
      wolf.isAlive = false;
      kill();
    };
    field = [210, 190, 10, 20, 30, 40, 50, 60, 70, 80].map((x) => new Wolf(x, die));
    // The tenth kill strikes the eight from 10 to 80. Each dies within the wave and counts, so the
    // next wave needs two more kills; it takes the wolf at 190 and leaves the one at 210 out of
    // reach.
    for (let i = 0; i < 10; i++) kill();
    expect(field.map(({ hits }) => hits.length)).toEqual([0, 0, 1, 1, 1, 1, 1, 1, 1, 1]);
    expect(field[2]?.hits).toEqual([30]);
    kill();
    expect(field[1]?.isAlive).toBe(true);
    kill();
    expect([field[0]?.isAlive, field[1]?.isAlive]).toEqual([true, false]);
  });

  it("make light feet for two seconds in five", () => {
    const gear = fightWith("qingshen");
    const pace = (ms: number) => {
      gear.update(ms);
      const before = gear.getSpeedMultiplier();
      gear.onKill(0, 0, []);
      return [before, gear.getSpeedMultiplier()];
    };
    // A kill during the pause doesn't prolong the speed: it ends at 2000 ms, and the kill at 4999
    // ms is still 1 ms early.
    expect([pace(0), pace(2000), pace(2999), pace(1)]).toEqual([
      [1, 1.2],
      [1, 1],
      [1, 1],
      [1, 1.2],
    ]);
  });
});

it("worn pieces bring each ability once, and a boon only what they lack", () => {
  inventorySystem.reset();
  for (const [id, slot] of [
    ["accessory2_dinghun_zhu", "accessory2"],
    ["accessory1_naling_jie", "accessory1"],
    ["hat_yinqi_cloth", "hat"],
  ] as const) {
    inventorySystem.addItem(id);
    inventorySystem.equipItem(id, slot);
  }
  const gear = fightWith();
  expect([gear.getPickupRangeBonus(), gear.getDropBonus()]).toEqual([0, 0]);
  gear.initialize();
  gear.activateBoon("naling");
  gear.activateBoon("juling");
  // Worn abilities follow the order of the equipment slots, not that of dressing. The boon of
  // naling changes nothing, since it is worn already.
  expect([gear.getActiveAbilityIds(), gear.getBoonAbilityIds()]).toEqual([["naling", "fumo"], ["juling"]]);
  expect([gear.getPickupRangeBonus(), gear.getDropBonus()]).toEqual([50, 0.1]);
});

it("a boon that waits for the boss acts at once when the boss is there", () => {
  const gear = fightWith();
  gear.onBossStart();
  expect(gear.getAttackMultiplier()).toBe(1);
  gear.activateBoon("tianyan");
  expect(gear.getAttackMultiplier()).toBe(1.15);
});
