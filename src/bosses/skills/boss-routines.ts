/*
 * Joins the routine tables of the single bosses into one, keyed by skill id, and casts a skill by
 * looking up its routine there. The routine runs first; a caption, if the skill has one, is
 * translated and shown afterwards.
 */
import { translate } from "../../core/locale";
import type { BossEnemy } from "../boss-enemy";
import type { BossSkill, BossSkillId } from "../boss-types";
import { BODY_ROUTINES } from "./fallen-body/body-routines";
import { MAGIC_ROUTINES } from "./fallen-magic/magic-routines";
import { SWORD_ROUTINES } from "./fallen-sword/sword-routines";
import { FOG_ROUTINES } from "./fog/fog-routines";
import { FOX_ROUTINES } from "./fox-routines";

/** What a skill does. The target is where the player stood when the warning ended. */
export type BossRoutine = (boss: BossEnemy, targetX: number, targetY: number, damage: number) => void;
export type BossRoutines<Id extends BossSkillId = BossSkillId> = Readonly<Record<Id, BossRoutine>>;

/**
 * The type demands a routine for every BossSkillId, so an id without one doesn't compile.
 */
export const BOSS_ROUTINES: BossRoutines = {
  ...FOX_ROUTINES,
  ...FOG_ROUTINES,
  ...MAGIC_ROUTINES,
  ...SWORD_ROUTINES,
  ...BODY_ROUTINES,
};

export function castSkill(
  boss: BossEnemy,
  { id, damage, caption }: BossSkill,
  targetX: number,
  targetY: number,
): void {
  BOSS_ROUTINES[id](boss, targetX, targetY, damage);
  if (caption) boss.showSkillEffect(translate(caption));
}
