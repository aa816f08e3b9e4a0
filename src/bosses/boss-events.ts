/** What the bosses' events carry. */
import type { BossId, BossPhase, BossSkillId } from "./boss-types";
import type { RoundResult } from "./duel/boss-weakness-system";
import type { WeaknessType } from "./duel/weakness-catalogue";

/** One line of a boss, or of whoever speaks in its place. */
interface SpokenLine {
  speaker: string;
  line: string;
  isImmortal: boolean;
}

/** A whole exchange. A line that begins with a name in 【】 is said by that one. */
interface Exchange {
  speaker: string;
  lines: readonly string[];
  immortalId?: string;
  isImmortal: boolean;
}

/** A hint without a speaker, which may be a lie. */
interface Hint {
  text: string;
  speaker?: string;
  duration?: number;
  isLie?: boolean;
}

export type BossDialoguePayload = SpokenLine | Exchange | Hint;

export interface BossDeathStart {
  bossId: string;
  bossName: string;
  bossX: number;
  bossY: number;
  nearDeathDialogue: readonly string[] | undefined;
  /** Told after the last words, by nobody. */
  epilogue?: string | undefined;
  lootCount: number;
}

declare module "../core/bus/event-payloads" {
  interface EventPayloads {
    "boss:entrance": [card: { id: BossId; title: string; name: string; quote: string }];
    "boss:entranceComplete": [];
    "boss:dialogue": [dialogue: BossDialoguePayload];
    "boss:skillCast": [cast: { bossId: string; skillId: BossSkillId; skillName: string }];
    "boss:perfectDodge": [dodge: { bossId: string; skillId: BossSkillId; playerX: number; playerY: number }];
    "boss:phaseChange": [change: { bossId: string; oldPhase: BossPhase; newPhase: BossPhase }];
    "boss:roundStart": [round: { round: number; weaknessType: WeaknessType; isTruth: boolean }];
    "boss:roundEnd": [round: { round: number; result: RoundResult }];
    "boss:weaknessHit": [round: { round: number }];
    "boss:weaknessTrap": [round: { round: number }];
    "boss:shellBroken": [boss: { bossId: string }];
    "boss:nearDeath": [boss: { bossId: string }];
    "boss:deathStart": [death: BossDeathStart];
    "boss:death": [boss: { bossId: string; bossName: string }];
    "boss:slowMotionStart": [slow: { timeScale: number }];
    "boss:slowMotionEnd": [];
    "boss:clearMinions": [];
    "boss:freezeGame": [state: { freeze: boolean }];
    "boss:startForceAbsorb": [];
    "boss:deathComplete": [];
    "boss:grudgeLanternBroken": [record: Record<string, never>];
    "apply:buff": [buff: { type: string; value: number; duration: number; source?: string }];
  }
}
