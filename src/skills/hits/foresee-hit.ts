import { gameState } from "../../core/state/game-state";
import type { CasterKit } from "../casters/cast";
import { hitOf, publicDamageOf } from "../casters/public/public-skill-damage";
import { IMMORTAL_SKILLS } from "../catalogue/immortal-skills";
import { PUBLIC_SKILLS } from "../catalogue/public-skills";
import { getSkillEvolution } from "../catalogue/skill-evolutions";
import { isImmortalSkillId, isPublicSkillId } from "../catalogue/skill-lookup";
import type { SkillId } from "../skill-types";

/** How hard a skill would hit at a level, as strong as the player is by now; 0 for what doesn't strike. */
export function foreseeHit(kit: CasterKit, id: string, level: number): number {
  if (isPublicSkillId(id)) {
    const config = PUBLIC_SKILLS[id];
    if (config.baseDamage <= 0) return 0;
    return hitOf(publicDamageOf(kit, { config, ...ownedAt(id, level) }), config.hitShare);
  }
  if (!isImmortalSkillId(id)) return 0;
  const config = IMMORTAL_SKILLS[id];
  if (config.baseDamage <= 0) return 0;
  return kit.damage.calculateDamage({ config, ...ownedAt(id, level) });
}

function ownedAt(id: SkillId, level: number) {
  const evolution = getSkillEvolution(id, gameState.battleState?.realm);
  return { level, currentCooldown: 0, isEvolved: !!evolution && level >= evolution.requiredLevel };
}
