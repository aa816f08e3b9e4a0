import { beforeEach, expect, it } from "vitest";
import { damageOf } from "../../combat/battle-events";
import type { HarmId } from "../../combat/harms";
import { defend, hurt } from "../../combat/health";
import { eventBus } from "../../core/bus/event-bus";
import { gameState } from "../../core/state/game-state";
import { Recovery } from "./recovery";

let time = 0;
let recovery: Recovery;
eventBus.on("player:damage", (blow) => {
  if (!recovery.isActive) recovery.begin(damageOf(blow));
});

beforeEach(() => {
  time = 0;
  gameState.startBattle("fanren");
  gameState.updatePlayerHp(100, 100);
  recovery = new Recovery(() => time);
});

/** What each of these takes, so many milliseconds after the one before. */
const losses = (...hits: readonly (readonly [harm: HarmId, amount: number, afterMs?: number])[]) =>
  hits.map(([harm, amount, afterMs = 100]) => {
    time += afterMs;
    const before = gameState.battleState!.playerHp;
    hurt(amount, harm);
    return before - gameState.battleState!.playerHp;
  });

it("a scratch wards off other scratches, but of a boss's blow only its own share", () => {
  expect(losses(["touch", 2], ["touch", 9], ["event", 9], ["bossSkill", 20])).toEqual([2, 0, 0, 18]);
});

it("the blows of one skill count as one, also after a scratch that was nearly forgotten", () => {
  const punch = (afterMs: number) => ["bossSkill", 18, afterMs] as const;
  expect(losses(["touch", 2], punch(1400), punch(180), punch(180), punch(1200))).toEqual([2, 16, 0, 0, 18]);
});

it("what protects the player otherwise lets no blow through", () => {
  losses(["touch", 2]);
  defend("invulnerability", () => true);
  expect(losses(["bossSkill", 20])).toEqual([0]);
});
