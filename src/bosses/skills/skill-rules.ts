import type { BossPhase, BossSkillRecord } from "../boss-types";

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
const AREA_REACH = 200;
/** How far beyond the player a dash comes to rest. */
const OVERSHOOT = 50;

/** Draws one of the skills that are ready in this phase: the light ones more often. */
export function chooseSkill<Skill extends Pick<BossSkillRecord, "damage" | "phases">>(
  skills: readonly Skill[],
  phase: BossPhase,
  isReady: (skill: Skill) => boolean,
  random: () => number,
): Skill | undefined {
  const eligible = skills.filter((skill) => skill.phases.includes(phase) && isReady(skill));
  if (eligible.length === 0) return undefined;
  const light = eligible.filter(({ damage }) => damage <= LIGHT_DAMAGE);
  const heavy = eligible.filter(({ damage }) => damage > LIGHT_DAMAGE);
  const isLight = light.length > 0 && random() < LIGHT_SHARE;
  const drawn = isLight ? light : heavy.length > 0 ? heavy : eligible;
  return drawn[Math.floor(random() * drawn.length)];
}

/** Where a dash at the target ends. */
export function landingPoint(from: Place, target: Place): Place {
  const distance = Math.max(1, Math.hypot(target.x - from.x, target.y - from.y));
  return {
    x: target.x + ((target.x - from.x) / distance) * OVERSHOOT,
    y: target.y + ((target.y - from.y) / distance) * OVERSHOOT,
  };
}

/** The places to get out of while the warning runs: whoever does so in time has dodged perfectly. */
export function dangerZones(
  { warningShape, reach = AREA_REACH }: Pick<BossSkillRecord, "warningShape" | "reach">,
  boss: Place,
  target: Place,
): readonly DangerZone[] {
  switch (warningShape) {
    case "area":
    case "gathering":
      return [{ ...boss, radius: reach }];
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
