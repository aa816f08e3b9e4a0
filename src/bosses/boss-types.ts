import type { ImmortalClass } from "../immortals/immortal-catalogue";
import type { BossEnemy } from "./boss-enemy";

export type BossPhase = 1 | 2 | 3;

/** What a warning announces. It gives the warning its colours. */
export type TelegraphKind = "aoe_drop" | "line_attack" | "dash_path" | "persistent_zone" | "summon_mark";

/** A skill as its table tells it. Times are milliseconds. */
export interface BossSkillRecord {
  readonly id: string;
  readonly cooldown: number;
  /** Up to 20 is a light skill, which comes more often. What a blow really takes stands in `execute`. */
  readonly damage: number;
  readonly phases: readonly BossPhase[];
  /** Without one the id tells it. */
  readonly telegraphType?: TelegraphKind;
  /** The target is where the player stood when the warning ended. A skill without it is never chosen. */
  readonly execute?: (boss: BossEnemy, targetX: number, targetY: number) => void;
}

export interface BossSkill extends BossSkillRecord {
  readonly name: string;
}

export type BossTrigger =
  "start" | "phase2" | "phase3" | "nearDeath" | "immortal" | "charge" | "exhaust" | "charge_break";

export interface BossDialogueRecord {
  readonly trigger: BossTrigger;
  /** Who has to be there for an "immortal" exchange. */
  readonly immortalId?: string;
  /** Says these lines in the boss's place. */
  readonly speaker?: string;
}

export interface BossDialogue extends BossDialogueRecord {
  readonly lines: readonly string[];
}

/** A fight in rounds, for as long as an incense stick burns. */
export interface DuelConfig {
  /** Milliseconds that the whole stick burns. */
  readonly totalTime: number;
  readonly roundCount: number;
  /** Damage multiplier for a round whose weakness was hit. */
  readonly rewardMult: number;
  /** Fraction of its HP that the boss regains when the player falls for a lie. */
  readonly trapHealPercent: number;
}

/** A boss as its table tells it. The words stand in the dictionary, under the same id. */
export interface BossRecord {
  readonly id: string;
  readonly hp: number;
  /** By touch. */
  readonly damage: number;
  /** Pixels a second. */
  readonly speed: number;
  readonly exp: number;
  /** Radius in pixels. */
  readonly size: number;
  readonly color: number;
  /** HP ratios at which the second and third phase begin. */
  readonly phaseThresholds?: readonly number[];
  readonly duelMode?: boolean;
  readonly duelConfig?: DuelConfig;
  readonly skills: readonly BossSkillRecord[];
  readonly dialogues: readonly BossDialogueRecord[];
}

/** A boss in the player's language, made anew for each fight, which may change its damage. */
export interface BossConfig extends Omit<BossRecord, "damage" | "skills" | "dialogues"> {
  damage: number;
  readonly name: string;
  readonly title: string;
  readonly backstory: string;
  readonly skills: readonly BossSkill[];
  readonly dialogues: readonly BossDialogue[];
}

/** The classes of the three masters who can come back possessed. */
export type FallenClass = Extract<ImmortalClass, "sword" | "magic" | "body">;
