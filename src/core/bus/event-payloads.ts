import type { RealmId } from "../config";

/** What "battle:end" carries. */
export interface BattleSummary {
  victory: boolean;
  realm: RealmId;
  elapsedTime: number;
  killCount: number;
  eliteKillCount: number;
  bossKillCount: number;
  damageDealt: number;
  playerLevel: number;
  expGained: number;
  itemsCollected: number;
}

/**
 * The arguments of each event, by its name. Nobody can emit or hear an event that isn't described; a room describes
 * its own beside the code that emits them:
 *
 *     declare module "./event-payloads" {
 *       interface EventPayloads { "pet:hatched": [pet: PetData] }
 *     }
 */
export interface EventPayloads {
  "game:ready": [];
  "game:pause": [];
  "game:resume": [];
  "scene:change": [key: string, data?: unknown];
  "save:start": [];
  "save:complete": [success: boolean, slot?: number];
  "load:start": [];
  "load:complete": [success: boolean, slot?: number];

  "battle:start": [battle: { realm: RealmId; immortal: string | null }];
  "battle:end": [summary: BattleSummary];
  "battle:playerFxIntensityChanged": [intensity: "strong" | "light" | "off"];
  "player:death": [];
  "player:levelUp": [level: number];
  "exp:gain": [amount: number];
  "spirit:change": [spirit: number, before: number];
  "spirit:low": [];
  "spirit:empty": [];
  "immortal:summon": [id: string];
  "upgrade:show": [];
  "upgrade:select": [choice: string];
  "item:pickup": [];

  "performance:qualityChanged": [tier: "low" | "medium" | "high"];
}
