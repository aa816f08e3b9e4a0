/*
 * Drives `hurt`, `heal` and their kin against the real game state and event bus, with small
 * functions joined by `defend` as the defences. A hit is judged by the outcome returned, by the HP
 * and damage in the battle's state, and by the payloads that `told` has heard. Every test starts
 * at 100 of 100 HP, from which its numbers can be reckoned.
 */
import { beforeEach, describe, expect, it, vi } from "vitest";
import type { Enemy } from "../battle/enemies/enemy";
import { eventBus } from "../core/bus/event-bus";
import { gameState } from "../core/state/game-state";
import { DEFENCES, type HarmId } from "./harms";
import { defend, heal, hurt, isSafe, raiseMaxHp, restoreHp } from "./health";

const attacker = { id: "wolf" } as Enemy;
const hp = () => gameState.battleState?.playerHp;
const told = vi.fn();
eventBus.on("player:damage", told);

// Defenders are kept by the battle's state object, so a new battle starts without those of the
// test before. The listener stays on the bus, so its calls have to be cleared.
beforeEach(() => {
  gameState.startBattle("fanren");
  gameState.updatePlayerHp(100, 100);
  told.mockClear();
});

describe("a blow", () => {
  it("asks every defence in its order", () => {
    const asked: string[] = [];
    const note =
      <T>(name: string, answer: T) =>
      (...args: unknown[]) => {
        asked.push([name, ...args.filter((arg) => typeof arg === "number")].join(" "));
        return answer;
      };
    for (const defence of DEFENCES.avoid) defend(defence, note(defence, false));
    // Joined in another order than they are asked.
    defend("gearArmor", note("gearArmor", 0.5));
    defend("petArmor", note("petArmor", 0.1));
    defend("skillArmor", note("skillArmor", 0.75));
    defend("shield", (amount) => amount - 4);
    defend("skillEndurance", note("skillEndurance", true));
    defend("gearRescue", note("gearRescue", false));
    defend("thorns", note("thorns", undefined));
    expect(hurt(99, "touch", { attacker })).toBe("hurt");
    // 99 - 75 % = 24, - 10 % = 21, - 50 % = 10, and the shield takes 4.
    expect(asked).toEqual([...DEFENCES.avoid, "skillArmor 99", "petArmor 24", "gearArmor 21", "thorns 6"]);
    expect(told.mock.calls).toEqual([[{ damage: 6, attacker }]]);
    expect(gameState.battleState).toMatchObject({ playerHp: 94, damageTaken: 6 });

    // The same blow again comes to 6, which equals the HP left and so is deadly. Endurance leaves
    // 1 HP, yet all 6 count: 6 + 6 = 12.
    asked.length = 0;
    gameState.updatePlayerHp(6);
    expect(hurt(99, "touch", { attacker })).toBe("skillEndurance");
    expect(asked.slice(-2)).toEqual(["gearRescue", "skillEndurance"]);
    expect(told).toHaveBeenLastCalledWith(6);
    expect(gameState.battleState).toMatchObject({ playerHp: 1, damageTaken: 12 });
  });

  // Half off 10 leaves 95. With the better piece gone, 30 % comes off: 95 - 7 = 88. A share of 1
  // still lets 1 HP through.
  it("always leaves a mark through armour, and only the best piece of one kind counts", () => {
    defend("gearArmor", () => 0.3);
    const takeOff = defend("gearArmor", () => 0.5);
    hurt(10, "touch");
    expect(hp()).toBe(95);
    takeOff();
    hurt(10, "touch");
    expect(hp()).toBe(88);
    defend("petArmor", () => 1);
    hurt(10, "touch");
    expect(hp()).toBe(87);
  });

  it("that a shield takes whole is told to nobody", () => {
    defend("shield", () => 0);
    expect(hurt(10, "touch")).toBe("shield");
    expect([hp(), told.mock.calls.length]).toEqual([100, 0]);
  });

  // The rescuer sets HP to 30 itself, and `hurt` returns before taking HP or recording damage.
  it("turned aside by a treasure doesn't count, and yet is felt", () => {
    defend("gearRescue", () => {
      restoreHp(0.3);
      return true;
    });
    expect(hurt(100, "touch", { attacker })).toBe("gearRescue");
    expect(gameState.battleState).toMatchObject({ playerHp: 30, damageTaken: 0 });
    expect(told.mock.calls).toEqual([[100]]);
  });

  it("that isn't a number does nothing", () => {
    hurt(Number.NaN, "shot");
    heal(Number.NaN);
    expect(hp()).toBe(100);
  });
});

/** What each harm does to a player whom everything protects in turn: the first that helps is named. */
const CASES: readonly [harm: HarmId, whileSafe: string, whileDodging: string, withArmor: number][] = [
  ["touch", "invulnerability", "skillDodge", 50],
  ["bossTouch", "hurt", "skillDodge", 50],
  ["cloneTouch", "hurt", "skillDodge", 50],
  ["shot", "hurt", "hurt", 0],
  ["bossSkill", "invulnerability", "hurt", 0],
  ["event", "invulnerability", "hurt", 0],
  ["drain", "invulnerability", "hurt", 0],
  ["price", "hurt", "hurt", 1],
  ["judgement", "hurt", "hurt", 0],
];

describe("what helps against", () => {
  it.each(CASES)("%s", (harm, whileSafe, whileDodging, withArmor) => {
    const lower = defend("invulnerability", () => true);
    // `isSafe` is true for every harm here, yet `hurt` asks only the defences listed for its own.
    // So a boss's touch still hurts, unless its sender has asked `isSafe` first.
    expect([isSafe(), hurt(1, harm)]).toEqual([true, whileSafe]);
    lower();
    const stumble = defend("skillDodge", () => true);
    expect([isSafe(), hurt(1, harm)]).toEqual([false, whileDodging]);
    stumble();
    defend("skillArmor", () => 0.5);
    gameState.updatePlayerHp(100);
    // Skill armour helps against the three touches only. The price would take all 100, but spares
    // 1.
    hurt(100, harm);
    expect(hp()).toBe(withArmor);
  });
});

it("worn defence lessens every blow, and nothing that is no blow", () => {
  defend("wornDefence", () => 0.5);
  const lessened = CASES.map(([harm]) => harm).filter((harm) => {
    // Filled up before each harm, so that 90 can only mean 20 halved to 10.
    gameState.updatePlayerHp(100);
    hurt(20, harm);
    return hp() === 90;
  });
  expect(lessened).toEqual(["touch", "bossTouch", "cloneTouch", "shot", "bossSkill", "event"]);
});

it("life that runs out is no blow: nobody hears of it, and it counts as no damage", () => {
  for (const harm of ["drain", "price", "judgement"] as const) hurt(5, harm);
  expect(gameState.battleState).toMatchObject({ playerHp: 85, damageTaken: 0 });
  expect(told).not.toHaveBeenCalled();
});

// `heal` needs HP above 0, so the first does nothing. `restoreHp` sets 50, and the second heal
// makes it 60.
it("no heal raises who has fallen in the same moment", () => {
  hurt(100, "shot");
  heal(10);
  expect(hp()).toBe(0);
  restoreHp(0.5);
  heal(10);
  expect(hp()).toBe(60);
});

// 100 - 30 = 70, and raising the maximum by 20 lifts HP to 90 as well, before the heal adds 10.
it("a greater body is there at once, and no battle inherits a defender", () => {
  hurt(30, "drain");
  raiseMaxHp(20);
  heal(10);
  expect(gameState.battleState).toMatchObject({ playerHp: 100, playerMaxHp: 120 });
  defend("invulnerability", () => true);
  gameState.startBattle("fanren");
  expect(isSafe()).toBe(false);
});
