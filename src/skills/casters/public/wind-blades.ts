/*
 * Throws the wind blades of one cast and follows each until it is back. The routine picks the
 * directions; each WindBlade then hands `linger` a step that strikes and a draw that paints. Both
 * work out the place from the pixels flown, so the hits follow the same path as the picture. The
 * blades of a cast share one Witnesses, but each keeps its own ids of whom it struck, so several
 * blades may hit the same enemy.
 */
import type { Enemy } from "../../../battle/enemies/enemy";
import { isNear } from "../../../combat/target";
import type { HitEffectType } from "../../../effects/hit-effect-catalogue";
import { strike, Witnesses } from "../../hits/strike";
import { stamp } from "../../looks/skill-stamps";
import type { Cast, CasterKit, CastRoutine } from "../cast";
import { linger } from "../lingering";
import { effectOf } from "./area-strike";

const STEP_MS = 32;
const SPEED = 12;
const TOUCH = 25;
const THIN_OUT = 50;
const KNOCKBACK = 20;
/** At each step, the boss included. */
const MOST_HITS = 3;

/** Boomerangs: out, and back to where they were thrown from. With nobody near they are thrown all around. */
export const throwWindBlades: CastRoutine = (kit, cast) => {
  const { core, damage: engine } = kit;
  const { skill, enemies, x, y } = cast;
  const { config, level, isEvolved } = skill;
  const witnesses = new Witnesses(enemies);
  const throwAt = (angle: number) => new WindBlade(kit, cast, witnesses, angle).throw();

  // Eight blades, 45 degrees apart, whatever the level, the `projectileCount` or the enemies near.
  if (isEvolved) {
    for (let i = 0; i < 8; i++) throwAt((i * Math.PI) / 4);
    drawVortex(kit, x, y);
    core.scene.shakeView(100, 0.003);
    return true;
  }
  // Each level after the first adds a blade: a `projectileCount` of 2 at level 3 gives 4.
  const count = (config.projectileCount ?? 1) + level - 1;
  const targets = engine.getNearestEnemies(enemies, x, y, config.range, count);
  // One blade for each target found, so fewer targets than `count` mean fewer blades.
  for (const { worldX, worldY } of targets) throwAt(Math.atan2(worldY - y, worldX - x));
  if (targets.length === 0) for (let i = 0; i < count; i++) throwAt((2 * Math.PI * i) / count);
  return true;
};

/** The evolved blades cut half as deep again. */
export const bladeDamage = (damage: number, { isEvolved }: { isEvolved: boolean }): number =>
  isEvolved ? 1.5 * damage : damage;

class WindBlade {
  private readonly effect: HitEffectType;
  private readonly damage: number;
  /** Where it turns: the first step at or beyond its range. */
  private readonly reach: number;
  /** Ids. It may strike everybody once on its way out and once more on its way back. */
  private readonly struck = new Set<string>();
  private isReturning = false;

  constructor(
    private readonly kit: CasterKit,
    private readonly cast: Cast,
    private readonly witnesses: Witnesses,
    private readonly angle: number,
  ) {
    this.effect = effectOf(kit, cast.skill);
    this.damage = bladeDamage(cast.damage, cast.skill);
    // Rounded up to whole steps of 12 pixels, so that a step can land exactly on the turn: a range
    // of 100 gives 9 steps, or 108.
    this.reach = Math.ceil(cast.skill.config.range / SPEED) * SPEED;
  }

  throw(): void {
    const { core } = this.kit;
    linger(core, {
      stepMs: STEP_MS,
      step: (ageMs) => this.step((SPEED * ageMs) / STEP_MS),
      draw: (_, originX, originY, ageMs) => this.draw(originX, originY, (SPEED * ageMs) / STEP_MS),
    });
  }

  private placeAt(flown: number): readonly [x: number, y: number] {
    // Past the turn the way is mirrored: with a reach of 108, a blade that has flown 120 pixels is
    // 96 away.
    const away = flown <= this.reach ? flown : 2 * this.reach - flown;
    return [this.cast.x + away * Math.cos(this.angle), this.cast.y + away * Math.sin(this.angle)];
  }

  private step(flown: number): boolean {
    const [x, y] = this.placeAt(flown);
    this.cut(x, y);
    // Comes after the cut, so the step at the turn still counts as outward. The flag lets the ids
    // be cleared only once; cleared at each step of the way back, they would let the blade hit the
    // same enemy again and again.
    if (!this.isReturning && flown >= this.reach) {
      this.isReturning = true;
      this.struck.clear();
    }
    // False ends the flight one step before the start: with a reach of 108 the last step is at
    // 204, 12 pixels away.
    return flown < 2 * this.reach - SPEED;
  }

  private cut(x: number, y: number): void {
    const { core } = this.kit;
    const { struck, damage } = this;
    const { boss } = core;
    let hits = 0;
    // The boss goes first and takes one of the three hits, which leaves two for the others.
    if (boss?.isAlive && !struck.has(boss.id) && isNear(boss, x, y, TOUCH)) {
      struck.add(boss.id);
      strike(core, boss, damage, x, y, KNOCKBACK, this.effect);
      hits += 1;
    }
    const left: Enemy[] = [];
    for (const enemy of this.witnesses.near(x, y, TOUCH)) {
      if (struck.has(enemy.id)) continue;
      // Whoever is over the limit isn't marked as struck, so a later step may still hit them if
      // they are in touch.
      if (hits >= MOST_HITS) {
        left.push(enemy);
        continue;
      }
      struck.add(enemy.id);
      strike(core, enemy, damage, x, y, KNOCKBACK, this.effect);
      hits += 1;
    }
    if (!this.isReturning) return;
    // On its way home it carries the ring of flames along, which burns whom the blade missed.
    if (core.publicSkills.has("flame_ring"))
      for (const enemy of left) {
        struck.add(enemy.id);
        // Goes beyond MOST_HITS and isn't counted in `hits`. From a cast's damage of 100 an
        // evolved blade cuts for 150 and burns for 195.
        strike(core, enemy, 1.3 * damage, x, y, KNOCKBACK, "fire");
      }
    // Called at each returning step that hit somebody, not once for each blade.
    if (hits > 0) core.comboEffects.onWindBladeReturn(x, y, damage, this.witnesses.alive);
  }

  private draw(originX: number, originY: number, flown: number): void {
    const { above, light } = this.kit.core.drawings.layers;
    const { isEvolved } = this.cast.skill;
    const size = isEvolved ? 52 : 40;
    const color = isEvolved ? 0x7dffb8 : 0xb4ffc4;
    // The player may have left the place that it comes back to.
    const fade = Math.max(0, Math.min(1, (2 * this.reach - SPEED - flown) / THIN_OUT));
    // The traces lie 27, 18 and 9 pixels behind, fainter the further back; the blade itself comes
    // last, at lag 0.
    for (let lag = 3; lag >= 0; lag--) {
      // Just after the throw the traces would lie before the start; they wait at the start
      // instead.
      const [x, y] = this.placeAt(Math.max(0, flown - 9 * lag));
      const spin = 0.09 * (flown - 9 * lag) + this.angle;
      if (lag > 0) stamp(light, "slash", x + originX, y + originY, size, 0x37c46a, (0.5 * fade) / lag, spin);
      else {
        light.stamp("glow", x + originX, y + originY, 1.5 * size, 0x2fbf62, 0.5 * fade);
        stamp(above, "crescent", x + originX, y + originY, size, color, fade, spin);
      }
    }
  }
}

function drawVortex({ core: { drawings } }: CasterKit, x: number, y: number): void {
  const { light } = drawings.layers;
  drawings.add(x, y, 480, (_, atX, atY, progress) => {
    const fade = 1 - progress;
    stamp(light, "swirl", atX, atY, 50 + 150 * progress, 0x00ff88, 0.7 * fade, 5 * progress);
    stamp(light, "swirl", atX, atY, 30 + 100 * progress, 0x9affc0, 0.6 * fade, -4 * progress);
    light.ring(atX, atY, 15 + 70 * progress, 1 + 3 * fade, 0x88ffaa, 0.7 * fade);
    for (let i = 0; i < 4; i++) {
      const angle = (i * Math.PI) / 2 + 4.5 * progress;
      const away = 20 + 50 * progress;
      const [dotX, dotY] = [atX + away * Math.cos(angle), atY + away * Math.sin(angle)];
      light.stamp("spark", dotX, dotY, 16, 0xaaffcc, fade);
    }
  });
}
