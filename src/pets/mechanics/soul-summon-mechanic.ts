/*
 * Collects souls from deaths and spends them on skeletons that walk, strike and burst on their own
 * clocks. `onEnemyDeath` fills the store and `update` draws on it: it counts down the rest, may
 * raise one skeleton, moves them all, then drops the expired. The enemies of the latest update are
 * kept, since hunting, sweeping and bursting search the same list.
 */
import type { Enemy } from "../../battle/enemies/enemy";
import { isStillAlive, nearestOf, type RememberedTarget, remember } from "../../combat/target";
import { chance, randomBetween } from "../../core/random";
import { onChange } from "../../ui/on-change";
import { distanceBetween, type PetEnemyDeathInfo, PetMechanicHandler } from "./pet-mechanic-handler";
import { drawSkeleton, PALE, showSlash, showSoul, showSoulBlast } from "./soul-looks";

const SOULS = { MOST: 10, CHANCE: 0.25, CHANCE_OF_PERFECT: 0.4 };
const SOLDIER = { PRICE: 3, MOST: 3, REST_MS: 2000, LIFE_MS: 15_000, SHARE: 0.8 };
const GENERAL = { PRICE: 10, MOST: 1, REST_MS: 5000, LIFE_MS: 20_000, SHARE: 0.5 };
/** A general's blade also meets those beside its target. */
const SWEEP = { RADIUS: 60, SHARE: 0.5, PUSH: 15 };
/**
 * `CLOSE` lies below `REACH`, so a skeleton can strike from just under 25 while it still walks on
 * to 15.
 */
const SKELETON = { SIGHT: 200, SPEED: 80, CLOSE: 15, REACH: 25, FIRST_MS: 500, HIT_MS: 1000, PUSH: 10 };
const BLAST = { RADIUS: 50, SHARE: 0.5, PUSH: 20 };
/** They stand longer for a grown-up pet. */
const PERFECT_LIFE = 1.5;

interface Skeleton {
  worldX: number;
  worldY: number;
  readonly isGeneral: boolean;
  readonly damage: number;
  ageMs: number;
  leftMs: number;
  hitMs: number;
  prey: RememberedTarget<Enemy> | undefined;
}

/** Gathers the souls of the dead and raises skeletons from them. */
export class SoulSummonMechanic extends PetMechanicHandler {
  private souls = 0;
  /**
   * Shared by both ranks: after a general no soldier rises for 5 s either. It may run below 0, and
   * then the soul that completes a price is spent in the following update.
   */
  private restMs = 0;
  private skeletons: Skeleton[] = [];
  private enemies: readonly Enemy[] = [];
  private readonly showCount = onChange((count: number) =>
    this.petFollower.showCount(count > 0 ? String(count) : "", PALE),
  );

  constructor(...args: ConstructorParameters<typeof PetMechanicHandler>) {
    super(...args);
    // Reads the field at each drawing, as `update` puts a new array in its place.
    this.drawAlways((sheet, x, y) => {
      for (const skeleton of this.skeletons)
        drawSkeleton(sheet, x + skeleton.worldX, y + skeleton.worldY, skeleton);
    });
  }

  override update(elapsedMs: number, enemies: readonly Enemy[]): void {
    this.enemies = enemies;
    this.restMs -= elapsedMs;
    if (this.restMs <= 0) this.summon();
    for (const skeleton of this.skeletons) this.act(skeleton, elapsedMs);
    // Comes after `act`, where the last step of a skeleton sets off its blast; dropped here, it
    // can't burst twice.
    this.skeletons = this.skeletons.filter(({ leftMs }) => leftMs > 0);
    this.showCount(this.souls);
  }

  override onEnemyDeath({ x, y }: PetEnemyDeathInfo): void {
    // With a full store further souls are lost, not saved up for later.
    if (this.souls >= SOULS.MOST) return;
    if (!chance(this.isPerfectStage ? SOULS.CHANCE_OF_PERFECT : SOULS.CHANCE)) return;
    this.souls += 1;
    showSoul(this.drawings, { worldX: x, worldY: y }, this.petFollower);
  }

  /** The general goes before all soldiers. */
  private summon(): void {
    // Raises one skeleton at most in a call. With 10 souls and no general standing, the general
    // takes all 10; with one standing, a soldier takes 3 if fewer than three soldiers stand.
    for (const rank of [GENERAL, SOLDIER]) {
      const isGeneral = rank === GENERAL;
      const standing = this.skeletons.filter((skeleton) => skeleton.isGeneral === isGeneral).length;
      if (this.souls < rank.PRICE || standing >= rank.MOST) continue;
      this.souls -= rank.PRICE;
      this.restMs = rank.REST_MS;
      const angle = isGeneral ? -Math.PI / 2 : randomBetween(0, 2 * Math.PI);
      const distance = isGeneral ? 20 : randomBetween(30, 50);
      // A general strikes with half its master's attack, a soldier with 0.8 of the pet's base
      // attack: 35 would give 28.
      const strength = isGeneral ? (this.playerRef?.getAttack() ?? 0) : this.petConfig.baseStats.attack;
      this.skeletons.push({
        worldX: this.petFollower.worldX + Math.cos(angle) * distance,
        worldY: this.petFollower.worldY + Math.sin(angle) * distance,
        isGeneral,
        damage: Math.floor(rank.SHARE * strength),
        ageMs: 0,
        leftMs: rank.LIFE_MS * (this.isPerfectStage ? PERFECT_LIFE : 1),
        hitMs: SKELETON.FIRST_MS,
        prey: undefined,
      });
      return;
    }
  }

  private act(skeleton: Skeleton, elapsedMs: number): void {
    skeleton.ageMs += elapsedMs;
    skeleton.leftMs -= elapsedMs;
    skeleton.hitMs -= elapsedMs;
    if (skeleton.leftMs <= 0) {
      showSoulBlast(this.drawings, skeleton, BLAST.RADIUS);
      this.strikeAround(skeleton, BLAST);
      return;
    }
    // It keeps to its prey until that is dead, even if the prey gets out of sight.
    if (!skeleton.prey || !isStillAlive(skeleton.prey)) {
      const next = nearestOf(this.enemies, skeleton.worldX, skeleton.worldY, SKELETON.SIGHT);
      skeleton.prey = next && remember(next);
    }
    const prey = skeleton.prey?.target;
    if (!prey) return;
    const distance = distanceBetween(skeleton, prey);
    if (distance > SKELETON.CLOSE) {
      // The share of the remaining way: at 100 away, 16 ms cover 1.28, a step of 0.0128. The check
      // above also keeps the distance from being 0 here.
      const step = (SKELETON.SPEED * elapsedMs) / 1000 / distance;
      skeleton.worldX += (prey.worldX - skeleton.worldX) * step;
      skeleton.worldY += (prey.worldY - skeleton.worldY) * step;
    }
    // `hitMs` runs down on the way too, so one that arrives rested strikes at once.
    if (distance >= SKELETON.REACH || skeleton.hitMs > 0) return;
    skeleton.hitMs = SKELETON.HIT_MS;
    showSlash(this.drawings, skeleton, skeleton.isGeneral ? SWEEP.RADIUS : SKELETON.REACH);
    this.strike(prey, skeleton.damage, SKELETON.PUSH, undefined, skeleton);
    // The prey has had the full blow and is left out of the half-strength sweep.
    if (skeleton.isGeneral) this.strikeAround(skeleton, SWEEP, prey);
  }

  private strikeAround(
    skeleton: Skeleton,
    { RADIUS, SHARE, PUSH }: { RADIUS: number; SHARE: number; PUSH: number },
    except?: Enemy,
  ): void {
    for (const enemy of this.enemies)
      if (enemy !== except && enemy.isAlive && distanceBetween(enemy, skeleton) < RADIUS)
        this.strike(enemy, Math.floor(SHARE * skeleton.damage), PUSH, undefined, skeleton);
  }
}
