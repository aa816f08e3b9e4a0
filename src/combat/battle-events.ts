/** What the battle's own events carry. */
import type { Enemy } from "../battle/enemies/enemy";

/** The boss sends the same record without the optional fields. */
export interface EnemyDeathPayload {
  id: string;
  /**
   * Under `exactOptionalPropertyTypes` this may be passed as undefined outright, while `maxHp` or
   * `color` has to be left out.
   */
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

/** HP has already changed when this is sent. A bare number is the damage alone. */
export type PlayerDamagePayload = number | { damage: number; attacker?: Enemy; source?: string };

/**
 * Listeners needn't care which form came: 6 and `{ damage: 6, attacker }` both give 6. `hurt`
 * sends the bare number when a blow is rescued from or endured, or when it wasn't told who or what
 * struck.
 */
export const damageOf = (payload: PlayerDamagePayload): number =>
  typeof payload === "number" ? payload : payload.damage;

/**
 * This adds to the bus's own interface, and exists for the compiler alone. The import above makes
 * the file a module; without one, this would declare a new module instead of extending that one.
 */
declare module "../core/bus/event-payloads" {
  // Each tuple lists the arguments of one event, so an empty one means that the event carries
  // nothing.
  interface EventPayloads {
    "enemy:death": [death: EnemyDeathPayload];
    "enemy:spawn": [spawn: { type: "elite"; name: string }];
    "player:damage": [damage: PlayerDamagePayload];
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
