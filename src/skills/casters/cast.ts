import type { Enemy } from "../../battle/enemies/enemy";
import type { SkillDamageEngine } from "../hits/skill-damage-engine";
import type { SkillBonusManager } from "../passives/bonus-stats";
import type { SkillSystemCore } from "../skill-system-core";
import type { PublicSkillInstance } from "../skill-types";

/** Whom every routine of a public skill works with. */
export interface CasterKit {
  readonly core: SkillSystemCore;
  readonly damage: SkillDamageEngine;
  readonly bonus: SkillBonusManager;
}

/** One cast: from where, among whom, and how hard each of its hits is, however late it lands. */
export interface Cast {
  readonly skill: PublicSkillInstance;
  readonly enemies: readonly Enemy[];
  readonly x: number;
  readonly y: number;
  readonly damage: number;
}

/** Casts a skill. False when there was nothing to do: then it stays ready. */
export type CastRoutine = (kit: CasterKit, cast: Cast) => boolean;
