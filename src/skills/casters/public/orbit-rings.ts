import type { Enemy } from "../../../battle/enemies/enemy";
import { isNear, isStillAlive, type RememberedTarget, remember } from "../../../combat/target";
import { FrameSteps } from "../../hits/frame-steps";
import { isEnemy, strike } from "../../hits/strike";
import type { PublicSkillId, PublicSkillInstance, SkillTarget } from "../../skill-types";
import type { CasterKit } from "../cast";
import { effectOf } from "./area-strike";
import { drawOrbit } from "./orbit-looks";
import { publicDamageOf, touchDamage } from "./public-skill-damage";

/** How an orb hurts whom it touches, sixty times a second: its reach and its push. */
const TOUCH = { reach: 20, knockback: 20 };
const THORN_TOUCH = { reach: 25, knockback: 40 };
const LAUNCH = { SIGHT: 300, OUT_MS: 300, BACK_MS: 400, KNOCKBACK: 40, BOSS_KNOCKBACK: 30 };

/** The first orb on its way to somebody and back: it is home long before the next launch. */
interface Launch {
  readonly prey: RememberedTarget<SkillTarget>;
  /** Where the prey was last seen alive. */
  x: number;
  y: number;
  ageMs: number;
  hasLanded: boolean;
}

interface Ring {
  angle: number;
  launchMs: number;
  launch: Launch | undefined;
}

/** Places are the world's. */
export interface Orb {
  readonly index: number;
  x: number;
  y: number;
  /** On its circle. */
  angle: number;
  isLaunched: boolean;
}

/** The public skills that circle the player. They are never cast: whoever comes too near is hurt. */
export class OrbitRings {
  private readonly rings = new Map<PublicSkillId, Ring>();
  private readonly steps = new FrameSteps();

  constructor(private readonly kit: CasterKit) {
    const { drawings } = kit.core;
    drawings.others.add(0, 0, Number.POSITIVE_INFINITY, (_, x, y) => {
      for (const [id, ring] of this.rings) {
        const skill = kit.core.publicSkills.get(id);
        if (skill) drawOrbit(kit.core, skill, this.placeOrbs(skill, ring), x, y);
      }
    });
  }

  update(elapsedMs: number, enemies: readonly Enemy[]): void {
    const due = this.steps.take(elapsedMs);
    for (const [id, skill] of this.kit.core.publicSkills) {
      if (skill.config.behavior !== "orbit") continue;
      let ring = this.rings.get(id);
      if (!ring) {
        ring = { angle: 0, launchMs: 0, launch: undefined };
        this.rings.set(id, ring);
      }
      const { orbitSpeed = 2, launchInterval = 0 } = skill.config;
      ring.angle += (orbitSpeed * (1 + 0.1 * (skill.level - 1)) * elapsedMs) / 1000;
      const damage = publicDamageOf(this.kit, skill);
      if (launchInterval > 0) {
        this.fly(ring, skill, damage, elapsedMs);
        ring.launchMs += elapsedMs;
        if (ring.launchMs >= launchInterval) {
          ring.launchMs = 0;
          this.launch(ring, enemies);
        }
      }
      const orbs = this.placeOrbs(skill, ring);
      for (let step = 0; step < due; step++) this.touch(skill, orbs, damage, enemies);
    }
  }

  /** Enemies only: a boss walks through the rings unharmed. */
  private touch(
    skill: PublicSkillInstance,
    orbs: readonly Orb[],
    damage: number,
    enemies: readonly Enemy[],
  ): void {
    const { core, damage: engine } = this.kit;
    const { id, element } = skill.config;
    const { reach, knockback } = reachOf(id);
    const amount = touchDamage(damage, skill.config);
    const effect = engine.elementToHitEffectType(element);
    for (const { x, y, isLaunched } of orbs) {
      if (isLaunched) continue;
      for (const enemy of enemies) {
        if (!enemy.isAlive || !isNear(enemy, x, y, reach)) continue;
        strike(core, enemy, amount, x, y, knockback, effect);
        core.comboEffects.onOrbitHit(id, enemy, amount, x, y);
      }
    }
  }

  private launch(ring: Ring, enemies: readonly Enemy[]): void {
    const { core, damage: engine } = this.kit;
    const { worldX, worldY } = core.player;
    const [target] = engine.getNearestEnemies(enemies, worldX, worldY, LAUNCH.SIGHT, 1);
    if (!target) return;
    const [x, y] = [target.worldX, target.worldY];
    ring.launch = { prey: remember(target), x, y, ageMs: 0, hasLanded: false };
  }

  private fly(ring: Ring, skill: PublicSkillInstance, damage: number, elapsedMs: number): void {
    const { launch } = ring;
    if (!launch || launch.ageMs >= LAUNCH.OUT_MS + LAUNCH.BACK_MS) return;
    launch.ageMs += elapsedMs;
    const { prey } = launch;
    if (launch.hasLanded) return;
    if (isStillAlive(prey)) [launch.x, launch.y] = [prey.target.worldX, prey.target.worldY];
    if (launch.ageMs < LAUNCH.OUT_MS) return;
    launch.hasLanded = true;
    if (!isStillAlive(prey)) return;
    const { core } = this.kit;
    const { worldX, worldY } = core.player;
    const knockback = isEnemy(prey.target) ? LAUNCH.KNOCKBACK : LAUNCH.BOSS_KNOCKBACK;
    const effect = effectOf(this.kit, skill);
    strike(core, prey.target, damage, worldX, worldY, knockback, effect);
  }

  private placeOrbs(skill: PublicSkillInstance, ring: Ring): Orb[] {
    const { worldX, worldY } = this.kit.core.player;
    const count = orbCount(skill);
    return Array.from({ length: count }, (_, index) => {
      const { angle, radius } = placeOf(skill, ring.angle, index, count);
      const orb: Orb = {
        index,
        angle,
        isLaunched: false,
        x: worldX + radius * Math.cos(angle),
        y: worldY + radius * Math.sin(angle),
      };
      const { launch } = ring;
      if (launch && index === 0 && launch.ageMs < LAUNCH.OUT_MS + LAUNCH.BACK_MS) {
        const away = awayOf(launch.ageMs);
        orb.isLaunched = true;
        orb.x += (launch.x - orb.x) * away;
        orb.y += (launch.y - orb.y) * away;
      }
      return orb;
    });
  }
}

/** The five elements stay five and grow instead. */
const orbCount = ({ config, level }: PublicSkillInstance): number =>
  config.element === "wuxing" ? (config.orbitCount ?? 5) : (config.orbitCount ?? 1) + level - 1;

const reachOf = (id: PublicSkillId) => (id === "lianqi_iron_thorns" ? THORN_TOUCH : TOUCH);

/** For how much of the time an orb touches somebody who stands where they circle; of several at once, each counts. */
export const touchedShare = (skill: PublicSkillInstance): number => {
  const { id, range } = skill.config;
  return (orbCount(skill) * 2 * Math.asin(Math.min(1, reachOf(id).reach / (2 * range)))) / Math.PI;
};

function placeOf(
  { config, isEvolved }: PublicSkillInstance,
  turned: number,
  index: number,
  count: number,
): { angle: number; radius: number } {
  if (config.id !== "protection_talisman" || !isEvolved)
    return { angle: turned + (2 * Math.PI * index) / count, radius: config.range };
  // Three circles within each other, of which the middle one runs the other way.
  const [pace, width] = (
    [
      [1.8, 0.6],
      [-1, 0.85],
      [0.6, 1.15],
    ] as const
  )[index % 3]!;
  const seat = (2 * Math.PI * Math.floor(index / 3)) / Math.ceil(count / 3);
  return { angle: pace * turned + seat, radius: width * config.range };
}

/** How far from its ring towards its prey, from 0 to 1: it darts out and eases back. */
function awayOf(ageMs: number): number {
  if (ageMs < LAUNCH.OUT_MS) return (ageMs / LAUNCH.OUT_MS) ** 2;
  return (1 - (ageMs - LAUNCH.OUT_MS) / LAUNCH.BACK_MS) ** 2;
}
