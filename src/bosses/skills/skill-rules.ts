import type { BossPhase, BossSkillRecord, TelegraphKind } from "../boss-types";

/** Where a warning shows that the blow will land. */
export type WarningShape = "area" | "tracking" | "beam" | "dash" | "screen" | "none";

export interface DangerZone {
  readonly x: number;
  readonly y: number;
  readonly radius: number;
}

interface Place {
  readonly x: number;
  readonly y: number;
}

/** Up to this damage a skill is light. */
const LIGHT_DAMAGE = 20;
const LIGHT_SHARE = 0.7;
/** How far beyond the player a dash comes to rest. */
const OVERSHOOT = 50;

const has = (id: string, parts: readonly string[]): boolean => parts.some((part) => id.includes(part));

/** Draws one of the skills that are ready in this phase: the light ones more often. */
export function chooseSkill<Skill extends BossSkillRecord>(
  skills: readonly Skill[],
  phase: BossPhase,
  isReady: (skill: Skill) => boolean,
  random: () => number,
): Skill | undefined {
  const eligible = skills.filter((skill) => skill.execute && skill.phases.includes(phase) && isReady(skill));
  if (eligible.length === 0) return undefined;
  const light = eligible.filter(({ damage }) => damage <= LIGHT_DAMAGE);
  const heavy = eligible.filter(({ damage }) => damage > LIGHT_DAMAGE);
  const isLight = light.length > 0 && random() < LIGHT_SHARE;
  const drawn = isLight ? light : heavy.length > 0 ? heavy : eligible;
  return drawn[Math.floor(random() * drawn.length)];
}

export function warningMs(id: string): number {
  // Their circles warn once more, on the ground.
  if (id === "fox_fire_1" || id === "fox_fire_2") return 500;
  return has(id, ["fog_assassination", "phantom_dash"]) ? 1200 : 1500;
}

const KINDS: readonly (readonly [TelegraphKind, readonly string[]])[] = [
  [
    "persistent_zone",
    ["mist_spread", "karma_fire", "sword_array", "poison_fog", "domain_of_mist", "flame_shield", "iron_body"],
  ],
  ["dash_path", ["phantom_dash", "fog_assassination", "swift_shadow", "shadow_step"]],
  [
    "line_attack",
    ["soul_drain", "flame_blast", "earth_crack", "fox_fire_3", "fog_claw", "sword_slash", "fox_meteor"],
  ],
  ["summon_mark", ["illusion", "summon", "fog_clone", "three_tail_phantom"]],
];

export const telegraphKindOf = ({
  id,
  telegraphType,
}: Pick<BossSkillRecord, "id" | "telegraphType">): TelegraphKind =>
  telegraphType ?? KINDS.find(([, parts]) => has(id, parts))?.[0] ?? "aoe_drop";

/** The first that fits. */
const SHAPES: readonly (readonly [WarningShape, readonly string[]])[] = [
  ["area", ["charm", "mist_spread", "sword_array", "karma_fire", "iron_fist", "stone_guard"]],
  ["none", ["fox_fire_1", "fox_fire_2"]],
  ["tracking", ["fox_fire", "fog_claw", "sword_slash"]],
  ["beam", ["soul_drain", "flame_blast", "earth_crack"]],
  ["dash", ["fog_assassination", "phantom_dash", "swift_shadow"]],
  ["screen", ["century_grudge", "domain_of_mist", "sword_chaos", "burn_heaven", "mountain_collapse"]],
  ["area", ["thousand_swords", "samadhi_fire", "meteor_fall", "sword_dance", "combo_fist"]],
];

export const warningShapeOf = (id: string): WarningShape =>
  SHAPES.find(([, parts]) => has(id, parts))?.[0] ?? "none";

/** Where a dash at the target ends. */
export function landingPoint(from: Place, target: Place): Place {
  const distance = Math.max(1, Math.hypot(target.x - from.x, target.y - from.y));
  return {
    x: target.x + ((target.x - from.x) / distance) * OVERSHOOT,
    y: target.y + ((target.y - from.y) / distance) * OVERSHOOT,
  };
}

/** The places to get out of while the warning runs: whoever does so in time has dodged perfectly. */
export function dangerZones(shape: WarningShape, boss: Place, target: Place): readonly DangerZone[] {
  switch (shape) {
    case "area":
      return [{ ...boss, radius: 200 }];
    case "tracking":
      return [{ ...target, radius: 70 }];
    case "beam":
      return [{ ...target, radius: 80 }];
    case "dash":
      return [landingPoint(boss, target), target].map(({ x, y }) => ({ x, y, radius: 70 }));
    default:
      return [];
  }
}

export const isInside = (zones: readonly DangerZone[], x: number, y: number): boolean =>
  zones.some((zone) => (x - zone.x) ** 2 + (y - zone.y) ** 2 <= zone.radius ** 2);

/** These leave the boss open although they count as light. */
const EXHAUSTING = [
  "century_grudge",
  "soul_drain",
  "domain_of_mist",
  "iron_fist",
  "combo_fist",
  "earth_crack",
  "mountain_collapse",
  "fallen_sword_slash",
  "thousand_swords",
  "sword_dance",
  "sword_chaos",
  "samadhi_fire",
  "flame_blast",
  "meteor_fall",
  "burn_heaven",
];

export const leavesVulnerable = ({ id, damage }: Pick<BossSkillRecord, "id" | "damage">): boolean =>
  damage >= LIGHT_DAMAGE || has(id, EXHAUSTING);
