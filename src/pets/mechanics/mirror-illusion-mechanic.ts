/*
 * Raises up to two stationary or roaming decoys near the player and wears them down by the enemies
 * that touch them. `update` may add one, then lets `stand` handle wear, lures and the breaking,
 * and last of all drops those without HP. That order makes each illusion shatter just once. Only
 * in the perfect stage does `stand` go on to `roam`, where illusions walk and strike. Damage comes
 * from the player's attack at the moment of the blow.
 */
import type { Enemy } from "../../battle/enemies/enemy";
import { placeAround } from "../../combat/field";
import { easeOutSoftly } from "../../core/easing";
import { chance, randomBetween } from "../../core/random";
import type { ShapeLayer } from "../../effects/shape-layer";
import { distanceBetween, PetMechanicHandler, type Place } from "./pet-mechanic-handler";

/**
 * `NEAR` and `FAR` bound the distance from the player, and `HP_SHARE` is taken from the player's
 * max HP.
 */
const SPAWN = { FIRST_MS: 5000, EVERY_MS: 15_000, MOST: 2, NEAR: 50, FAR: 110, HP_SHARE: 0.01 };
/** Each enemy that touches it takes one HP in a sixtieth of a second. */
const WEAR = { RADIUS: 20, PER_SECOND: 60 };
const LURE = { RADIUS: 100, PER_SECOND: 0.6, MS: 1500 };
/** Shares are the player's attack. */
const SHATTER = { RADIUS: 60, SHARE: 0.3, PUSH: 20 };
const STRIKE = { RADIUS: 60, SHARE: 0.3, PUSH: 10, EVERY_MS: 3000 };
/** `TURN` is the chance of a new way in each sixtieth of a second. */
const WANDER = { SPEED: 30, TURN: 0.01, LEASH: 150 };
const GLASS = 0x88aaff;

interface Illusion {
  worldX: number;
  worldY: number;
  hp: number;
  ageMs: number;
  strikeMs: number;
  /** Where it wanders, in radians. */
  way: number;
}

/** Sets up reflections of its master. Enemies fall for them until they break, and broken glass cuts. */
export class MirrorIllusionMechanic extends PetMechanicHandler {
  private illusions: Illusion[] = [];
  private spawnMs = SPAWN.FIRST_MS;

  constructor(...args: ConstructorParameters<typeof PetMechanicHandler>) {
    super(...args);
    this.drawAlways((sheet, x, y) => {
      for (const { worldX, worldY, ageMs } of this.illusions)
        this.drawIllusion(sheet, x + worldX, y + worldY, ageMs);
    });
  }

  override update(elapsedMs: number, enemies: readonly Enemy[]): void {
    this.spawnMs -= elapsedMs;
    // The timer goes on falling while two are standing. If it has run out by then, a broken one is
    // replaced in the next update.
    if (this.spawnMs <= 0 && this.illusions.length < SPAWN.MOST) this.raise();
    for (const illusion of this.illusions) this.stand(illusion, elapsedMs, enemies);
    this.illusions = this.illusions.filter(({ hp }) => hp > 0);
  }

  private raise(): void {
    // Set before the player is looked for, so without one the next try also waits 15 s.
    this.spawnMs = SPAWN.EVERY_MS;
    const { playerRef } = this;
    if (!playerRef) return;
    const { x, y } = placeAround(playerRef.getPosition(), SPAWN.NEAR, SPAWN.FAR);
    // 5000 max HP give 50 HP, which a single touching enemy wears off in about 0.83 s and two in
    // half of that. At least 1 HP keeps a new illusion from starting out broken.
    this.illusions.push({
      worldX: x,
      worldY: y,
      hp: Math.max(1, Math.floor(SPAWN.HP_SHARE * playerRef.getMaxHp())),
      ageMs: 0,
      strikeMs: STRIKE.EVERY_MS,
      way: randomBetween(0, 2 * Math.PI),
    });
  }

  private stand(illusion: Illusion, elapsedMs: number, enemies: readonly Enemy[]): void {
    const seconds = elapsedMs / 1000;
    illusion.ageMs += elapsedMs;
    for (const enemy of enemies) {
      if (!enemy.isAlive) continue;
      const distance = distanceBetween(enemy, illusion);
      // Touching enemies add up, and a longer frame costs more. HP becomes fractional here, hence
      // the tests against 0 rather than for equality.
      if (distance < WEAR.RADIUS) illusion.hp -= WEAR.PER_SECOND * seconds;
      // Scaled by time: a frame of 50 ms gives a chance of 0.03. Enemies that already have a taunt
      // target are left to it.
      if (distance < LURE.RADIUS && !enemy.hasTauntTarget && chance(LURE.PER_SECOND * seconds))
        enemy.setOverrideTarget(illusion.worldX, illusion.worldY, LURE.MS);
    }
    // Tested after the whole loop, so the enemies' wear of this frame is complete. A broken
    // illusion neither walks nor strikes any more.
    if (illusion.hp <= 0) this.shatter(illusion, enemies);
    else if (this.isPerfectStage) this.roam(illusion, elapsedMs, enemies);
  }

  private damageOf(share: number): number {
    return Math.floor(share * (this.playerRef?.getAttack() ?? 0));
  }

  /** A grown-up's reflections walk and strike by themselves. */
  private roam(illusion: Illusion, elapsedMs: number, enemies: readonly Enemy[]): void {
    const { player } = this.scene;
    // Compounds the chance over the sixtieths that have passed, so the frame rate doesn't change
    // how often it turns: 50 ms are three of them, and 1 - 0.99 ** 3 is about 0.03.
    if (chance(1 - (1 - WANDER.TURN) ** ((elapsedMs * 60) / 1000)))
      illusion.way += randomBetween(-Math.PI / 2, Math.PI / 2);
    illusion.worldX += (Math.cos(illusion.way) * WANDER.SPEED * elapsedMs) / 1000;
    illusion.worldY += (Math.sin(illusion.way) * WANDER.SPEED * elapsedMs) / 1000;
    // Beyond the leash the way is set straight at the player, over any random turn. It takes
    // effect with the next step, and again in each update until the illusion is back within 150.
    if (distanceBetween(illusion, player) > WANDER.LEASH)
      illusion.way = Math.atan2(player.worldY - illusion.worldY, player.worldX - illusion.worldX);
    illusion.strikeMs -= elapsedMs;
    if (illusion.strikeMs > 0) return;
    // Starts anew even when nobody is in reach, so it looks for prey once in 3 s. `find` takes the
    // first in the list, not the nearest.
    illusion.strikeMs = STRIKE.EVERY_MS;
    const prey = enemies.find((enemy) => enemy.isAlive && distanceBetween(enemy, illusion) < STRIKE.RADIUS);
    if (!prey) return;
    this.strike(prey, this.damageOf(STRIKE.SHARE), STRIKE.PUSH, undefined, illusion);
    this.drawings.add(illusion.worldX, illusion.worldY, 250, (sheet, x, y, progress) =>
      sheet.ring(x, y, 12 + 30 * progress, 3, GLASS, 1 - progress),
    );
  }

  private shatter(illusion: Place, enemies: readonly Enemy[]): void {
    // The place is handed over as numbers, so the picture outlives the illusion, which is removed
    // in the same update.
    this.drawings.add(illusion.worldX, illusion.worldY, 450, (sheet, x, y, progress) => {
      const reach = SHATTER.RADIUS * easeOutSoftly(progress);
      sheet.stamp("glow", x, y, 130, GLASS, 0.8 * (1 - progress) ** 2);
      sheet.ring(x, y, reach, 2, GLASS, 0.7 * (1 - progress));
      for (let shard = 0; shard < 12; shard++) {
        const angle = (shard / 12) * 2 * Math.PI;
        const [atX, atY] = [x + Math.cos(angle) * reach, y + Math.sin(angle) * reach];
        sheet.stamp("diamond", atX, atY, 8, 0xcfe0ff, 1 - progress, angle + 3 * progress, 15);
      }
    });
    for (const enemy of enemies)
      if (enemy.isAlive && distanceBetween(enemy, illusion) < SHATTER.RADIUS)
        this.strike(enemy, this.damageOf(SHATTER.SHARE), SHATTER.PUSH, undefined, illusion);
  }

  /** The hero's own figure in pale glass. */
  private drawIllusion(sheet: ShapeLayer, x: number, y: number, ageMs: number): void {
    const size = Math.min(1, ageMs / 500);
    const alpha = 0.6 + 0.15 * Math.sin(0.003 * ageMs);
    const { textures } = this.scene;
    sheet.stamp("glow", x, y, 90 * size, GLASS, 0.45);
    // `rise` is scaled with the side, so that head and robe stay joined while the figure grows
    // during its first 500 ms. A negative rise lies below the middle.
    const layer = (key: string, rise: number, side: number) =>
      sheet.stampFrame(
        textures.get(key).get(),
        x,
        y - rise * size,
        side * size,
        side * size,
        0x99bbff,
        alpha,
      );
    // The robe comes first, so that the head lies over it.
    layer("hero_robe", -3, 42);
    layer("hero_head_front", 20, 26);
    sheet.ring(x, y - 8 * size, 32 * size, 2, GLASS, 0.35);
  }
}
