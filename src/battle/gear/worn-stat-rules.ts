import type { EquipmentBonusTotals } from "../../combat/stats";
import { GameConfig, type RealmId } from "../../core/config";

/** Damage of a plain attack: equipment builds on what the realm gives. */
export function attackOf(realm: RealmId, bonuses: EquipmentBonusTotals): number {
  const base = Math.round(GameConfig.PLAYER.BASE_ATTACK * GameConfig.REALMS[realm].playerAtkMul);
  return Math.max(1, Math.floor(base * (1 + (bonuses.attack_percent ?? 0) / 100) + (bonuses.attack ?? 0)));
}

/** The share that worn defence takes off a blow: more of it always helps, and never takes all. */
export const defenceShare = (defence: number): number => Math.max(0, defence) / (Math.max(0, defence) + 300);

/** A maximum with what the worn pieces add, both parts reckoned from what it was. */
export const raisedMaximum = (maximum: number, flat = 0, percent = 0): number =>
  maximum + flat + Math.floor((maximum * percent) / 100);
