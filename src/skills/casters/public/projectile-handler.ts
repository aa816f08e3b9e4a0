/*
 * Casts that send something at a target are carried out here, and each reports whether it did
 * anything. Plain projectiles pick the nearest targets and either strike them at once, with a
 * picture added afterwards, or hand the strike to a flying arrow as a callback. Fans of darts,
 * shells, wind blades and phantoms are passed on to their own routines, which get this handler as
 * their kit. Tables keyed by skill id choose the special cases, and an id without an entry falls
 * back to a general routine.
 */
import { chance, randomBetween } from "../../../core/random";
import { between } from "../../../effects/flicker";
import { getSkillEvolution } from "../../catalogue/skill-evolutions";
import type { SkillDamageEngine } from "../../hits/skill-damage-engine";
import { isEnemy, strike } from "../../hits/strike";
import { SkillVisualScale } from "../../looks/skill-visual-scale";
import type { SkillBonusManager } from "../../passives/bonus-stats";
import type { SkillSystemCore } from "../../skill-system-core";
import type { PublicSkillId, SkillTarget } from "../../skill-types";
import type { Cast, CasterKit, CastRoutine } from "../cast";
import { burst } from "./area-looks";
import { effectOf } from "./area-strike";
import { throwBladeStorm, throwDarts } from "./dart-fans";
import { castPhantomDash } from "./phantom-dash";
import { throwShells } from "./shells";
import { throwWindBlades } from "./wind-blades";

const KNOCKBACK = 30;
/**
 * Goes to the picture alone: the target is struck once, however many stones are shown.
 */
const STONES = 5;

/** What an instant strike adds for each target, and how it is shown to fly there. */
type Follow = (core: SkillSystemCore, cast: Cast, target: SkillTarget) => void;

/**
 * These run after the strike has landed, so they add to its damage and do not replace it. A skill
 * without an entry gets drawShot.
 */
const FOLLOWS: Partial<Record<PublicSkillId, Follow>> = {
  poison_gu: ({ skillVisuals }, { skill, x, y, damage }, target) => {
    // A tenth of the strike, rounded down: 25 damage gives 2. The check leaves bosses without
    // poison, though the picture is still drawn for them.
    if (isEnemy(target)) target.applyPoison(Math.floor(0.1 * damage), 3000);
    skillVisuals.createPoisonGu(x, y, target.worldX, target.worldY, skill.isEvolved);
  },
  soul_bell: (core, { skill, x, y }, target) => {
    const { worldX, worldY } = target;
    if (skill.isEvolved) {
      // The chance is rolled for enemies alone, so a boss uses up no random number here.
      if (isEnemy(target) && chance(0.1)) target.applyStun(1000);
      drawKnell(core, worldX, worldY);
    }
    core.skillVisuals.createSoulBell(x, y, worldX, worldY, skill.isEvolved);
  },
  flying_stone: ({ skillVisuals }, { skill, x, y }, { worldX, worldY }) =>
    skillVisuals.createFlyingStone(x, y, Math.atan2(worldY - y, worldX - x), STONES, skill.isEvolved),
};

/** The public skills that are thrown, shot or sent. */
export class SkillProjectileHandler implements CasterKit {
  /**
   * These three fields are what CasterKit asks for, which is why the methods can pass this to the
   * routines.
   */
  constructor(
    readonly core: SkillSystemCore,
    readonly damage: SkillDamageEngine,
    readonly bonus: SkillBonusManager,
  ) {}

  /**
   * One target for each projectile, and one projectile more for each level: a count of 2 at level
   * 3 allows 4 targets. With fewer in range, each is still struck once. The wind blade leaves
   * before the search, so it can be thrown with nobody near.
   */
  useProjectileSkill(cast: Cast): boolean {
    const { config, level } = cast.skill;
    if (config.id === "wind_blade") return throwWindBlades(this, cast);
    const count = (config.projectileCount ?? 1) + level - 1;
    const targets = this.damage.getNearestEnemies(cast.enemies, cast.x, cast.y, config.range, count);
    // False tells the caller that nothing was cast, so the cooldown need not be spent.
    if (targets.length === 0) return false;
    for (const target of targets)
      if (config.id === "lingyun_arrow") this.shootArrow(cast, target);
      else this.strikeAtOnce(cast, target);
    return true;
  }

  useMultishotSkill(cast: Cast): boolean {
    return cast.skill.config.id === "lianqi_blade_storm"
      ? throwBladeStorm(this, cast)
      : throwDarts(this, cast);
  }

  useProjectileAoeSkill(cast: Cast): boolean {
    return (BURSTING[cast.skill.config.id] ?? throwShells)(this, cast);
  }

  /**
   * Nothing is hurt here: the damage, the push and the place it comes from are fixed now and
   * applied when the arrow calls back. Without evolution it pierces nobody; with it, the number
   * depends on the realm at the time of the shot.
   */
  private shootArrow({ skill, x, y, damage }: Cast, { worldX, worldY }: SkillTarget): void {
    const { core } = this;
    const { config, isEvolved } = skill;
    const effect = effectOf(this, skill);
    const pierce = isEvolved ? (getSkillEvolution(config.id, core.scene.currentRealm)?.pierce ?? 0) : 0;
    core.skillVisuals.createLingyunArrow(
      x,
      y,
      worldX,
      worldY,
      (enemy) => strike(core, enemy, damage, x, y, KNOCKBACK, effect),
      pierce,
      isEvolved,
    );
  }

  private strikeAtOnce(cast: Cast, target: SkillTarget): void {
    const { config } = cast.skill;
    const effect = effectOf(this, cast.skill);
    strike(this.core, target, cast.damage, cast.x, cast.y, KNOCKBACK, effect);
    (FOLLOWS[config.id] ?? drawShot)(this.core, cast, target);
  }
}

/** The ground bursts open towards the nearest target. */
const castEarthSlash: CastRoutine = (kit, { skill, enemies, x, y, damage }) => {
  const { core, damage: engine } = kit;
  const { config, level, isEvolved } = skill;
  // The target gives nothing but the direction. With nobody within 400 the crack runs a random
  // way, and the cast still counts as done.
  const [target] = engine.getNearestEnemies(enemies, x, y, 400, 1);
  const effect = effectOf(kit, skill);
  core.skillVisuals.createGroundCrack({
    x,
    y,
    angle: target ? Math.atan2(target.worldY - y, target.worldX - x) : randomBetween(0, 2 * Math.PI),
    length: config.range + 20 * (level - 1),
    width: (config.areaRadius ?? 30) + 5 * (level - 1),
    speed: 7,
    isEvolved,
    // The push starts from the tip of the crack as it is at the hit, not from the player.
    onHit: (enemy, tipX, tipY) => strike(core, enemy, damage, tipX, tipY, KNOCKBACK, effect),
  });
  core.scene.shakeView(100, 0.005);
  return true;
};

const BURSTING: Partial<Record<PublicSkillId, CastRoutine>> = {
  earth_slash: castEarthSlash,
  lianqi_phantom_dash: castPhantomDash,
};

/** A strike without a picture of its own: a line of light, and a spark where it lands. */
const drawShot: Follow = (core, { skill, x, y }, { worldX, worldY }) => {
  const { config, level, isEvolved } = skill;
  const { color, size } = config.visualEffect;
  const { light } = core.drawings.layers;
  const width = SkillVisualScale.scaleFloat(size, level, isEvolved);
  core.drawings.add(x, y, 200, (above, atX, atY, progress) => {
    // The world distance is added to the drawn start, so the line keeps its length and direction
    // wherever the start is on the screen.
    const [toX, toY] = [atX + worldX - x, atY + worldY - y];
    light.line(atX, atY, toX, toY, width, color, 0.2 * (1 - progress), 0.9 * (1 - progress), 2 * width);
    above.stamp("dot", toX, toY, 4 * width, color, 1 - progress);
  });
  burst(core, skill, worldX, worldY);
};

/** Three rings, one after the other, and motes that rise: the soul hears the bell. */
function drawKnell({ drawings }: SkillSystemCore, x: number, y: number): void {
  const { light } = drawings.layers;
  // Picked once, so each mote rises from its own spot and does not jump about from frame to frame.
  const motes = Array.from({ length: 3 }, () => [between(-10, 10), between(-4, 4)] as const);
  drawings.add(x, y, 600, (_, atX, atY, progress) => {
    for (let ring = 0; ring < 3; ring++) {
      // Ring 0 starts at 0 ms, ring 1 at 100 and ring 2 at 200, each lasting 400. At 300 ms they
      // have grown to 0.75, 0.5 and 0.25, and the last one ends with the effect at 600.
      const grown = (600 * progress - 100 * ring) / 400;
      if (grown > 0 && grown < 1)
        light.ring(atX, atY, 20 * (ring + 1) * grown, 3, 0xbb86fc, (0.9 - 0.2 * ring) * (1 - grown));
    }
    for (const [offX, offY] of motes)
      light.stamp("spark", atX + offX, atY + offY - 50 * progress, 10, 0xe0b8ff, 1 - progress);
  });
}
