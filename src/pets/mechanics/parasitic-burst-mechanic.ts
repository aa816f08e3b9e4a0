/*
 * Runs a chain in which an egg makes its host burst, the burst wounds others and may lay new eggs,
 * and a worm comes out that bites on. `update` keeps that order: the pet's bite, then ageing and
 * hatching eggs, then crawling worms, then removing the spent ones. `enemies` is stored at its
 * start because `bite`, `burst` and `crawl` all search it. Limits on eggs and worms, and bursts by
 * worms that don't infect, hold the chain in check.
 */
import type { Enemy } from "../../battle/enemies/enemy";
import { isStillAlive, nearestOf, type RememberedTarget, remember } from "../../combat/target";
import { chance } from "../../core/random";
import type { ShapeLayer } from "../../effects/shape-layer";
import { drawEgg, drawWorm, showBite, showBurst, showLaying } from "./parasite-looks";
import { distanceBetween, PetMechanicHandler, type Place } from "./pet-mechanic-handler";

const BITE = { RANGE: 120, INTERVAL_MS: 2500, PUSH: 15 };
/** `ONE_TIME` are those that blows and bursts may lay; the pet's own bite lays one more. */
const EGG = { MS: 3000, RADIUS: 150, AT_ONE_TIME: 3, INFECTION: 0.3 };
/** A worm inherits its share of what the burst does. */
const BURST = { RADIUS: 80, PUSH: 30, UNKNOWN_HP: 50, INHERITED: 0.5 };
const YOUNG = { EGG_CHANCE: 0.2, BURST_SHARE: 0.3 };
const PERFECT = { EGG_CHANCE: 0.3, BURST_SHARE: 0.4 };
const WORM = {
  MOST: 5,
  LIFE_MS: 5000,
  SPEED: 90,
  LEASH: 120,
  REACH: 20,
  BITE_MS: 800,
  PUSH: 5,
  LEAST_DAMAGE: 3,
  BURST_CHANCE: 0.3,
};

/** An egg in an enemy. It also hatches when its host dies before: where that was, and how big its life. */
interface Egg extends RememberedTarget<Enemy> {
  ageMs: number;
  worldX: number;
  worldY: number;
  readonly maxHp: number;
}

interface Worm {
  worldX: number;
  worldY: number;
  readonly damage: number;
  leftMs: number;
  biteMs: number;
  /** Where it looks, in radians. */
  heading: number;
  prey: RememberedTarget<Enemy> | undefined;
}

/** Lays eggs in enemies. Whoever carries one bursts, and what crawls out goes on biting. */
export class ParasiticBurstMechanic extends PetMechanicHandler {
  /**
   * Keyed by the host's id, so an enemy carries one egg at most. Laying a second would replace the
   * first and set its age back to 0, which is why callers ask `has` beforehand.
   */
  private readonly eggs = new Map<string, Egg>();
  private worms: Worm[] = [];
  private enemies: readonly Enemy[] = [];
  private biteMs = 0;
  private readonly nature = this.isPerfectStage ? PERFECT : YOUNG;

  constructor(...args: ConstructorParameters<typeof PetMechanicHandler>) {
    super(...args);
    this.drawAlways((sheet, x, y) => this.draw(sheet, x, y));
  }

  override update(elapsedMs: number, enemies: readonly Enemy[]): void {
    this.enemies = enemies;
    this.biteMs -= elapsedMs;
    if (this.biteMs <= 0) this.bite();

    // Collected first and hatched afterwards: hatching deletes from the map and may add to it, and
    // a running loop over a `Map` would also visit the new eggs.
    const ripe: Egg[] = [];
    for (const egg of this.eggs.values()) {
      egg.ageMs += elapsedMs;
      // Follows a living host. Once it is dead the egg keeps the last known place, and the burst
      // happens there.
      const { worldX, worldY } = isStillAlive(egg) ? egg.target : egg;
      Object.assign(egg, { worldX, worldY });
      if (egg.ageMs >= EGG.MS || !isStillAlive(egg)) ripe.push(egg);
    }
    for (const egg of ripe) this.hatch(egg);

    // Those born on the way begin with the next frame.
    for (const worm of [...this.worms].reverse()) this.crawl(worm, elapsedMs);
    this.worms = this.worms.filter(({ leftMs }) => leftMs > 0);
  }

  override onEnemyDamaged(enemy: Enemy): void {
    // The cheap tests come first, and the dice are thrown last.
    if (!enemy.isAlive || this.eggs.has(enemy.id) || this.eggs.size >= EGG.AT_ONE_TIME) return;
    if (distanceBetween(enemy, this.petFollower) <= EGG.RADIUS && chance(this.nature.EGG_CHANCE))
      this.lay(enemy);
  }

  private bite(): void {
    const target = nearestOf(this.enemies, this.petFollower.worldX, this.petFollower.worldY, BITE.RANGE);
    // Without a target the timer isn't reset, so the pet looks again in the next update and bites
    // as soon as somebody comes near.
    if (!target) return;
    this.biteMs = BITE.INTERVAL_MS;
    showBite(this.drawings, target);
    this.strike(target, this.petConfig.baseStats.attack, BITE.PUSH, "poison");
    if (chance(this.nature.EGG_CHANCE) && !this.eggs.has(target.id)) this.lay(target);
  }

  private lay(host: Enemy): void {
    showLaying(this.drawings, host);
    const { worldX, worldY, maxHp } = host;
    this.eggs.set(host.id, { ...remember(host), worldX, worldY, maxHp, ageMs: 0 });
  }

  private hatch(egg: Egg): void {
    // Removed before the burst, so that its place is free for an egg which the burst lays.
    this.eggs.delete(egg.id);
    // One more than the host has left. A host that died earlier is spared the blow, and only the
    // burst follows.
    if (isStillAlive(egg)) this.strike(egg.target, egg.target.hp + 1, 0, "poison", egg);
    this.burst(egg, egg.maxHp, true);
  }

  /** Wounds all around by a share of the dead one's life, and a worm crawls out. */
  private burst(place: Place, maxHp: number, infects: boolean): void {
    // A young pet's host with 200 max HP deals 60, and its worm inherits 30. A max HP of 0 counts
    // as 50, and the damage is never below 1.
    const damage = Math.max(1, Math.floor((maxHp || BURST.UNKNOWN_HP) * this.nature.BURST_SHARE));
    for (const enemy of this.enemies) {
      if (!enemy.isAlive || distanceBetween(enemy, place) >= BURST.RADIUS) continue;
      // `strike` has to stand first: with `infects` in front, a worm's burst would wound nobody.
      // The dead get no egg.
      if (this.strike(enemy, damage, BURST.PUSH, "poison", place) || !infects) continue;
      // Asked for each enemy anew, because `lay` fills the places during this very loop.
      if (this.eggs.size < EGG.AT_ONE_TIME && chance(EGG.INFECTION) && !this.eggs.has(enemy.id))
        this.lay(enemy);
    }
    showBurst(this.drawings, place, BURST.RADIUS);
    this.bear(place, Math.floor(BURST.INHERITED * damage));
  }

  private bear({ worldX, worldY }: Place, damage: number): void {
    // With five worms about, the new one is simply left out.
    if (this.worms.length >= WORM.MOST) return;
    this.worms.push({
      worldX,
      worldY,
      damage: Math.max(WORM.LEAST_DAMAGE, damage),
      leftMs: WORM.LIFE_MS,
      biteMs: 0,
      heading: 0,
      prey: undefined,
    });
  }

  private crawl(worm: Worm, elapsedMs: number): void {
    worm.leftMs -= elapsedMs;
    worm.biteMs -= elapsedMs;
    if (worm.leftMs <= 0) return;
    const { petFollower } = this;
    const hasStrayed = distanceBetween(worm, petFollower) > WORM.LEASH;
    if (!worm.prey || !isStillAlive(worm.prey)) {
      // Nearest to the pet, not to the worm, so that the worms stay around their pet.
      const next = nearestOf(this.enemies, petFollower.worldX, petFollower.worldY, WORM.LEASH);
      worm.prey = next && remember(next);
    }
    if (worm.prey && distanceBetween(worm.prey.target, petFollower) > WORM.LEASH) worm.prey = undefined;
    const prey = worm.prey?.target;
    // A strayed worm heads for the pet even if it has prey, and doesn't bite on the way.
    step(worm, hasStrayed || !prey ? petFollower : prey, elapsedMs);
    if (!prey || hasStrayed || worm.biteMs > 0 || distanceBetween(worm, prey) >= WORM.REACH) return;

    worm.biteMs = WORM.BITE_MS;
    const { maxHp } = prey;
    // Place and max HP are read before the blow, as the burst needs them as they were when the
    // victim was bitten.
    const place = { worldX: prey.worldX, worldY: prey.worldY };
    showBite(this.drawings, prey);
    if (!this.strike(prey, worm.damage, WORM.PUSH, "poison", worm)) return;
    worm.prey = undefined;
    // `false` keeps this burst from laying eggs, though it can still bear another worm.
    if (chance(WORM.BURST_CHANCE)) this.burst(place, maxHp, false);
  }

  private draw(sheet: ShapeLayer, x: number, y: number): void {
    for (const { target, id, ageMs } of this.eggs.values())
      if (target.id === id) drawEgg(sheet, x + target.worldX, y + target.worldY, target.size, ageMs / EGG.MS);
    for (const worm of this.worms)
      drawWorm(
        sheet,
        x + worm.worldX,
        y + worm.worldY,
        worm.heading,
        WORM.LIFE_MS - worm.leftMs,
        worm.leftMs,
      );
  }
}

/** Towards a place, and a little to either side by turns. */
function step(worm: Worm, goal: Place, elapsedMs: number): void {
  // Near enough: it rests and keeps its heading, instead of trembling around the goal.
  if (distanceBetween(worm, goal) <= 5) return;
  worm.heading = Math.atan2(goal.worldY - worm.worldY, goal.worldX - worm.worldX);
  const [cos, sin] = [Math.cos(worm.heading), Math.sin(worm.heading)];
  const ahead = (WORM.SPEED * elapsedMs) / 1000;
  // Sideways speed swings between -15 and 15 a second, against 90 ahead. In 50 ms that is 4.5
  // forward and at most 0.75 aside.
  const aside = (15 * Math.sin(0.012 * worm.leftMs) * elapsedMs) / 1000;
  worm.worldX += cos * ahead - sin * aside;
  worm.worldY += sin * ahead + cos * aside;
}
