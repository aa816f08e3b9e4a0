/** The one place where the player's HP changes. */
import type { Enemy } from "../battle/enemies/enemy";
import { eventBus } from "../core/bus/event-bus";
import { GameEvents } from "../core/bus/game-events";
import type { BattleState } from "../core/state/battle-state";
import { gameState } from "../core/state/game-state";
import type { PlayerDamagePayload } from "./battle-events";
import { DEFENCES, type Defence, HARMS, type HarmId, SAFETY, type Way } from "./harms";
import { validDamage } from "./target";

/** What those who join a defence do when they are asked. */
interface Ways {
  /** True: nothing happens to the player. */
  avoid: () => boolean;
  /** The share that it takes off, from 0 to 1. Of several in one defence only the greatest counts. */
  lessen: (amount: number, harm: HarmId) => number;
  /** What it lets through. */
  absorb: (amount: number) => number;
  /** Of a blow that would kill. True: it has turned the blow aside, and seen to the HP itself. */
  rescue: () => boolean;
  /** Of a blow that would kill. True: it leaves 1 HP. */
  endure: () => boolean;
  /** Hears what a blow has taken, and who struck it. */
  answer: (amount: number, attacker: Enemy) => void;
}
type WayOf<D extends Defence> = { [W in Way]: D extends Defence<W> ? W : never }[Way];

/** What became of it: it hurt, or something has stopped it, or there was nothing to it. */
type Outcome = "hurt" | "nothing" | Defence;

/** Who stands by the player, battle by battle. */
const defenders = new WeakMap<BattleState, Map<Defence, readonly Ways[Way][]>>();

function joined<D extends Defence>(battle: BattleState, defence: D): readonly Ways[WayOf<D>][] {
  return (defenders.get(battle)?.get(defence) ?? []) as readonly Ways[WayOf<D>][];
}

/** Joins a defence of the player until the battle ends, or until what comes back is called. */
export function defend<D extends Defence>(defence: D, way: Ways[WayOf<D>]): () => void {
  const battle = gameState.battleState;
  if (!battle) return () => {};
  const all = defenders.get(battle) ?? new Map<Defence, readonly Ways[Way][]>();
  defenders.set(battle, all);
  all.set(defence, [...joined(battle, defence), way]);
  return () => {
    const others = joined(battle, defence).filter((other) => other !== way);
    all.set(defence, others);
  };
}

/** Whether nothing can hurt the player now. */
export function isSafe(): boolean {
  const battle = gameState.battleState;
  return !battle || SAFETY.some((defence) => joined(battle, defence).some((avoids) => avoids()));
}

/** A blow without the share that somebody takes off. Something always gets through. */
export const lessened = (amount: number, share: number): number =>
  share > 0 ? Math.max(1, Math.floor(amount * (1 - share))) : amount;

/** Takes HP from the player, unless something that helps against this harm lessens or stops it. */
export function hurt(
  amount: number,
  harm: HarmId,
  by?: { readonly attacker: Enemy } | { readonly source: string },
): Outcome {
  const battle = gameState.battleState;
  let left = validDamage(amount);
  if (!battle || left === 0) return "nothing";
  const { isBlow, metBy, spares = 0 } = HARMS[harm];
  const against = <D extends Defence>(defence: D) => (metBy.includes(defence) ? joined(battle, defence) : []);

  const avoided = DEFENCES.avoid.find((defence) => against(defence).some((avoids) => avoids()));
  if (avoided) return avoided;
  for (const defence of DEFENCES.lessen) {
    const shares = against(defence).map((lessen) => lessen(left, harm));
    left = lessened(left, Math.max(0, ...shares));
  }
  for (const defence of DEFENCES.absorb) {
    for (const absorb of against(defence)) left = absorb(left);
    if (left <= 0) return defence;
  }

  const isDeadly = left >= battle.playerHp;
  const rescued =
    isDeadly && DEFENCES.rescue.find((defence) => against(defence).some((rescues) => rescues()));
  if (rescued) {
    tell(left);
    return rescued;
  }
  const endured =
    isDeadly && DEFENCES.endure.find((defence) => against(defence).some((endures) => endures()));
  const least = endured ? 1 : Math.min(spares, battle.playerHp);
  gameState.updatePlayerHp(Math.max(least, battle.playerHp - left));
  if (!isBlow) return "hurt";
  gameState.recordDamage(0, left);
  tell(by && !endured ? { damage: left, ...by } : left);
  if (endured) return endured;
  if (by && "attacker" in by)
    for (const defence of DEFENCES.answer) for (const answer of against(defence)) answer(left, by.attacker);
  return "hurt";
}

function tell(payload: PlayerDamagePayload): void {
  eventBus.emit(GameEvents.PLAYER_DAMAGE, payload);
}

/** It comes too late for who has fallen: they get up by `restoreHp`, or not at all. */
export function heal(amount: number): void {
  const battle = gameState.battleState;
  if (battle && battle.playerHp > 0 && amount > 0) gameState.updatePlayerHp(battle.playerHp + amount);
}

/** Sets HP to a share of the maximum, for whoever gets up again. */
export function restoreHp(share: number): void {
  const battle = gameState.battleState;
  if (battle) gameState.updatePlayerHp(Math.max(1, Math.floor(share * battle.playerMaxHp)));
}

/** HP grows by as much as its maximum. */
export function raiseMaxHp(amount: number): void {
  const battle = gameState.battleState;
  if (battle) gameState.updatePlayerHp(battle.playerHp + amount, battle.playerMaxHp + amount);
}
