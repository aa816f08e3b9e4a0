/** What the battle's own events carry. */
import type { Enemy } from "../battle/enemies/enemy";
import type { HarmId } from "./harms";

/** The boss sends the same record without the optional fields. */
export interface EnemyDeathPayload {
  id: string;
  templateId?: string | undefined;
  type: "normal" | "elite" | "boss";
  exp: number;
  x: number;
  y: number;
  maxHp?: number;
  isElite: boolean;
  isBoss: boolean;
  isPoisoned?: boolean;
  color?: number;
}

/** Who or what has hurt the player. `name` is what the player knows it by. */
export type Culprit =
  { readonly attacker: Enemy } | { readonly source: string; readonly name?: string | undefined };

/** HP has already changed when this is sent. A bare number is the damage alone. */
export type PlayerDamagePayload = number | { damage: number; attacker?: Enemy; source?: string };

/** HP that the player has lost, in whatever way. Of what kills all is told, and not only what was left to take. */
export interface HpLoss {
  readonly amount: number;
  /** What there was left to take. */
  readonly taken: number;
  readonly harm: HarmId;
  readonly by: Culprit | undefined;
}

export const damageOf = (payload: PlayerDamagePayload): number =>
  typeof payload === "number" ? payload : payload.damage;

declare module "../core/bus/event-payloads" {
  interface EventPayloads {
    "enemy:death": [death: EnemyDeathPayload];
    "enemy:spawn": [spawn: { type: "elite"; name: string }];
    "player:damage": [damage: PlayerDamagePayload];
    "player:hpLost": [loss: HpLoss];
    "player:unhurt": [];
    "player:move": [x: number, y: number];
    "wave:start": [wave: { wave: number; multiplier: number }];
    "surge:warning": [surge: { surgeNumber: number; timeUntilSurge: number }];
    "surge:start": [surge: { surgeNumber: number; duration: number; enemyCount: number }];
    "surge:end": [surge: { surgeNumber: number }];
    "boss:spawn": [
      boss: {
        name: string;
        title?: string;
        hp: number;
        isAdvanced: boolean;
        phaseThresholds?: readonly number[];
      },
    ];
    "drop:spawn": [drop: { type: string; value: number; rarity?: string | undefined }];
    "drop:pickup": [drop: { type: string; value: number; rarity?: string | undefined }];
    "drop:skillBook": [];
    "shield:create": [shield: { value: number; duration: number; source?: string }];
    "achievement:eliteKill": [];
    "achievement:bossKill": [];
    "achievement:perfectClear": [];
    "achievement:playerRevive": [];
    "immortal:summonComplete": [id: string];
    "scene:ready": [key: string];
  }
}
