import type { BattleScene } from "../battle/battle-scene";
import type { UiKey } from "../core/locale";
import type { ImmortalClass, ImmortalId } from "../immortals/immortal-catalogue";
import type { SkillSystem } from "../skills/skill-system";
import type { FALLEN_SKILLS } from "./catalogue/fallen-boss-catalogue";
import type { FOG_DEMON_SKILLS } from "./catalogue/fog-demon-catalogue";
import type { FOX_DEMON_SKILLS } from "./catalogue/fox-demon-catalogue";

/** What a boss needs of the scene in which it fights. */
export type BossArena = Phaser.Scene &
  Pick<BattleScene, "player" | "clock" | "worldTweens" | "words" | "cameraX" | "cameraY" | "shakeView"> & {
    readonly skillSystem: Pick<SkillSystem, "lendStat">;
  };

export type BossPhase = 1 | 2 | 3;

/** What a warning announces. It gives the warning its colours. */
export type TelegraphKind = "aoe_drop" | "line_attack" | "dash_path" | "persistent_zone" | "summon_mark";

/** Where a warning shows that the blow will land. */
export type WarningShape =
  /** All around the boss. */
  | "area"
  /** Around the player, wherever they are when the boss has gathered its strength. */
  | "gathering"
  /** The spot on which the player stood, as if through a sight. */
  | "tracking"
  /** The same spot, at the end of a broad line. */
  | "beam"
  /** Through that spot and beyond it. */
  | "dash"
  /** Everywhere. */
  | "screen"
  /** What the skill sends out warns by itself. */
  | "none";

/** A skill as its table tells it; its name stands in the dictionary, under the same id. Times are milliseconds. */
export interface BossSkillRecord {
  readonly cooldown: number;
  /** Of each blow. Up to 20 is a light skill, which comes more often. */
  readonly damage: number;
  readonly phases: readonly BossPhase[];
  readonly warningShape: WarningShape;
  /** How far from the boss an "area" goes. */
  readonly reach?: number;
  readonly telegraphType: TelegraphKind;
  /** Without it a second and a half. */
  readonly warningMs?: number;
  /** Leaves the boss open to blows for a while. */
  readonly isExhausting?: boolean;
  /** Rises from the boss as it strikes. */
  readonly caption?: UiKey;
}

export type BossSkillId =
  | keyof typeof FOX_DEMON_SKILLS
  | keyof typeof FOG_DEMON_SKILLS
  | { [Master in FallenClass]: keyof (typeof FALLEN_SKILLS)[Master] }[FallenClass];

export interface BossSkill extends BossSkillRecord {
  readonly id: BossSkillId;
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

interface BossDialogue extends BossDialogueRecord {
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

/** What a duel's record doesn't say is as for every stick of incense. */
export type DuelSettings = Omit<DuelConfig, "totalTime" | "roundCount"> & Partial<DuelConfig>;

export type BossId =
  | "fox_demon_baiji"
  | "fog_demon_wuyin"
  | "lianqi_boss_su_wangji"
  | "lianqi_boss_lian_wujin"
  | "lianqi_boss_shi_gang";

/** A boss as its table tells it. The words stand in the dictionary, under the same id. */
export interface BossRecord {
  readonly id: BossId;
  readonly hp: number;
  /** By touch. */
  readonly damage: number;
  /** Pixels a second. */
  readonly speed: number;
  readonly exp: number;
  /** Radius in pixels. */
  readonly size: number;
  readonly color: number;
  /** The immortal whom it wears. */
  readonly master?: ImmortalId;
  /** HP ratios at which the second and third phase begin. */
  readonly phaseThresholds?: readonly number[];
  readonly duelMode?: boolean;
  readonly duelConfig?: DuelSettings;
  readonly skills: Readonly<Partial<Record<BossSkillId, BossSkillRecord>>>;
  readonly dialogues: readonly BossDialogueRecord[];
  /** How to use what is on its field. */
  readonly hint: {
    readonly notice: "foxHint" | "fogHint" | "fallenHint";
    readonly text: UiKey;
    readonly color: number;
  };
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
