import type { UiKey } from "../../core/locale";
import type { BossPhase, BossSkillRecord, TelegraphKind, WarningShape } from "../boss-types";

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

/** With these a boss comes to the player, wherever it is. */
const COMING: ReadonlySet<WarningShape> = new Set(["dash", "leap"]);
const MARKED_LATER: ReadonlySet<WarningShape> = new Set(["gathering", "screen", "none"]);
/** So long before it begins a leap has found its place: time enough to see it and to walk out, also under a charm. */
export const LEAP = { AIMED_MS: 600, FLIGHT_MS: 200, RADIUS: 70 };

type Shaped = Pick<BossSkillRecord, "warningShape">;

/** Nobody is warned of somebody whom they have never seen: until then a boss can only come. */
export const bringsBoss = ({ warningShape }: Shaped): boolean => COMING.has(warningShape);
/** Its place shows only when the warning is over: what to do about it can still be read then. */
export const isMarkedLater = ({ warningShape }: Shaped): boolean => MARKED_LATER.has(warningShape);

/** These hold as soon as the boss begins. */
const TRUE_AT_ONCE: ReadonlySet<UiKey> = new Set<UiKey>([
  "boss.advice.noEscape",
  "boss.lantern.grudge_interrupt_hint",
]);

/** A blow that takes less of the HP that the hero has comes without a word: the game would prove an order wrong. */
const SCRATCH = 0.04;
/** They only tell how not to be hit. What else is said about a skill holds for every hero. */
const EVASIONS: ReadonlySet<UiKey> = new Set<UiKey>([
  "battle.dodge",
  "boss.advice.redCircles",
  "boss.advice.stepBack",
  "boss.advice.stepAside",
  "boss.advice.upOrDown",
  "boss.advice.betweenCracks",
  "boss.basic.ringsAdvice",
  "boss.basic.swordAdvice",
  "boss.basic.fireAdvice",
  "boss.basic.bodyAdvice",
]);

/** Whether the player is told what to do about a blow. What burns on strikes again and again, and adds up. */
export const isWorthAdvice = (
  { advice, telegraphType }: { readonly advice?: UiKey; readonly telegraphType?: TelegraphKind },
  shareOfHp: number,
): boolean =>
  advice !== undefined &&
  (shareOfHp >= SCRATCH || !EVASIONS.has(advice) || telegraphType === "persistent_zone");

/** What to do while a skill is on its way: nobody looks for marks that don't stand yet. */
export function adviceBefore({
  warningShape,
  advice,
}: Shaped & { readonly advice?: UiKey }): UiKey | undefined {
  if (!advice || !isMarkedLater({ warningShape }) || TRUE_AT_ONCE.has(advice)) return advice;
  return warningShape === "none" ? undefined : "boss.advice.getReady";
}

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
    case "leap":
      return [{ ...target, radius: LEAP.RADIUS }];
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
