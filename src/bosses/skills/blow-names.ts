import { translate, type UiKey } from "../../core/locale";
import type { BossSkill, BossSkillId } from "../boss-types";

/** Blows that don't go by their skill's id: by the first of these that the boss knows, or by a word of their own. */
const BLOWS = {
  basic_attack: "boss.basic.rings",
  fallen_basic_sword: "boss.basic.sword",
  fallen_basic_meteor: "boss.basic.fire",
  fallen_basic_slam: "boss.basic.body",
  fire_zone_dot: "harm.flames",
  sword_echo_burst: "harm.ghostSwords",
  fox_fire: ["fox_fire_1", "fog_claw_1"],
  phantom_dash: ["phantom_dash", "fox_shadow_step"],
  fallen_sword_slash: ["fallen_sword_slash_1"],
  fallen_sword_dance_final: ["fallen_sword_dance"],
  fallen_samadhi_fire: ["fallen_samadhi_fire_1"],
  fallen_iron_fist: ["fallen_iron_fist_1"],
} as const satisfies Record<string, UiKey | readonly BossSkillId[]>;

export type BossBlow = keyof typeof BLOWS | BossSkillId;

/** Whoever fights a fallen master knows that his arts have fallen, too. */
export const shortNameOf = ({ name }: Pick<BossSkill, "name">): string => name.replace(/ ?[(（].*/, "");

/** What the player reads beside the HP that it took: as its warning called it. */
export function nameOfBlow(blow: BossBlow, skills: readonly BossSkill[]): string | undefined {
  const known: UiKey | readonly BossSkillId[] =
    blow in BLOWS ? BLOWS[blow as keyof typeof BLOWS] : [blow as BossSkillId];
  if (typeof known === "string") return translate(known);
  const skill = skills.find(({ id }) => known.includes(id));
  return skill && shortNameOf(skill);
}
