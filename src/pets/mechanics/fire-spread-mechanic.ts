import type { Enemy } from "../../battle/enemies/enemy";
import { isStillAlive, nearestOf, type RememberedTarget, remember } from "../../combat/target";
import { stampFlame } from "../../effects/flame";
import { between } from "../../effects/flicker";
import type { ShapeLayer } from "../../effects/shape-layer";
import { distanceBetween, type PetEnemyDeathInfo, PetMechanicHandler } from "./pet-mechanic-handler";

const BITE = { RANGE: 120, INTERVAL_MS: 2500, PUSH: 20 };
/** The share of a blow that goes on burning. */
const EMBERS = 0.3;
const BURN = { MS: 3000, TICK_MS: 500 };
/** So far from the pet a plain blow still sets fire. */
const KINDLE_RADIUS = 150;
const SPREAD = { EVERY_MS: 500, RADIUS: 60, AT_ONCE: 3, MOST_JUMPS: 5, LOSS: 0.2 };
const FERVOUR = { PER_BURN: 0.03, MOST: 0.5 };
const BURST = { RADIUS: 80, SHARE: 0.2, PUSH: 30, UNKNOWN_HP: 50 };
const FLAME = 0xff6600;
/** Low, and lowest in the middle: in a burning horde each beast still shows its face. */
const TONGUES = [
  [-1.05, 1.7],
  [1, 1.5],
  [0, 0.9],
] as const;
const EMBER = 0xffcc44;

interface BurnRecord extends RememberedTarget<Enemy> {
  /** Dealt with each tick, beside what the enemy's own burning takes. */
  readonly damage: number;
  /** How many have handed this fire on. */
  readonly jumps: number;
  leftMs: number;
  tickMs: number;
}

/** Sets one enemy on fire, and the fire finds the others. The more burn, the harder it strikes. */
export class FireSpreadMechanic extends PetMechanicHandler {
  private burns = new Map<string, BurnRecord>();
  private enemies: readonly Enemy[] = [];
  private attackMs = 0;
  private spreadMs = 0;

  constructor(...args: ConstructorParameters<typeof PetMechanicHandler>) {
    super(...args);
    this.drawAlways((sheet, x, y) => this.drawFlames(sheet, x, y));
  }

  override update(elapsedMs: number, enemies: readonly Enemy[]): void {
    this.enemies = enemies;
    this.attackMs -= elapsedMs;
    if (this.attackMs <= 0) this.attack();
    for (const burn of this.burns.values()) this.smoulder(burn, elapsedMs);
    this.spreadMs += elapsedMs;
    if (this.spreadMs >= SPREAD.EVERY_MS) {
      this.spreadMs = 0;
      this.spread();
    }
    for (const [id, burn] of this.burns) if (burn.leftMs <= 0 || !isStillAlive(burn)) this.burns.delete(id);
  }

  override onEnemyDamaged(enemy: Enemy, damage: number): void {
    if (enemy.isAlive && distanceBetween(enemy, this.petFollower) <= KINDLE_RADIUS)
      this.kindle(enemy, EMBERS * damage);
  }

  /** A grown-up's fire leaps from every death. */
  override onEnemyDeath({ x, y, maxHp }: PetEnemyDeathInfo): void {
    if (!this.isPerfectStage) return;
    this.drawings.add(x, y, 300, (sheet, atX, atY, progress) =>
      sheet.stamp("glow", atX, atY, 80 * (1 + progress), 0xff4500, 0.9 * (1 - progress)),
    );
    const death = { worldX: x, worldY: y };
    const damage = Math.max(1, Math.floor(BURST.SHARE * (maxHp || BURST.UNKNOWN_HP)));
    for (const enemy of this.enemies)
      if (enemy.isAlive && distanceBetween(enemy, death) < BURST.RADIUS)
        this.strike(enemy, damage, BURST.PUSH, "fire", death);
  }

  private kindle(enemy: Enemy, amount: number, jumps = 0): void {
    if (this.burns.has(enemy.id)) return;
    const damage = Math.max(1, Math.floor(amount));
    this.burns.set(enemy.id, { ...remember(enemy), damage, jumps, leftMs: BURN.MS, tickMs: 0 });
    enemy.applyBurn(damage, BURN.MS);
  }

  private smoulder(burn: BurnRecord, elapsedMs: number): void {
    if (!isStillAlive(burn)) return;
    burn.leftMs -= elapsedMs;
    burn.tickMs += elapsedMs;
    if (burn.tickMs < BURN.TICK_MS) return;
    burn.tickMs = 0;
    this.strike(burn.target, burn.damage, 0, "fire", burn.target);
  }

  private attack(): void {
    const target = nearestOf(this.enemies, this.petFollower.worldX, this.petFollower.worldY, BITE.RANGE);
    if (!target) return;
    this.attackMs = BITE.INTERVAL_MS;
    const fervour = Math.min(FERVOUR.PER_BURN * this.burns.size, FERVOUR.MOST);
    const damage = Math.floor(this.petConfig.baseStats.attack * (1 + fervour));
    this.showJump(this.petFollower, target);
    if (!this.strike(target, damage, BITE.PUSH, "fire")) this.kindle(target, EMBERS * damage);
  }

  /** Each burning enemy finds one neighbour at most, and of those only the first few catch fire. */
  private spread(): void {
    const jumps: { from: BurnRecord; to: Enemy }[] = [];
    for (const from of this.burns.values()) {
      if (jumps.length === SPREAD.AT_ONCE) break;
      if (!isStillAlive(from) || from.jumps >= SPREAD.MOST_JUMPS) continue;
      const to = this.enemies.find(
        (enemy) =>
          enemy.isAlive && !this.burns.has(enemy.id) && distanceBetween(enemy, from.target) < SPREAD.RADIUS,
      );
      if (to) jumps.push({ from, to });
    }
    for (const { from, to } of jumps) {
      if (!this.burns.has(to.id)) this.showJump(from.target, to);
      this.kindle(to, from.damage * (this.isPerfectStage ? 1 : 1 - SPREAD.LOSS), from.jumps + 1);
    }
  }

  /** A spark leaps over and leaves its trace in the air. */
  private showJump(
    from: { worldX: number; worldY: number },
    { worldX, worldY }: { worldX: number; worldY: number },
  ): void {
    const [dx, dy] = [worldX - from.worldX, worldY - from.worldY];
    this.drawings.add(from.worldX, from.worldY, 320, (sheet, x, y, progress) => {
      const way = Math.min(1, 1.6 * progress);
      const [sparkX, sparkY] = [x + dx * way, y + dy * way - 22 * Math.sin(Math.PI * way)];
      sheet.line(x, y, sparkX, sparkY, 2, FLAME, 0, 1 - progress, 5);
      sheet.stamp("glow", sparkX, sparkY, 30, FLAME, 1 - progress);
      sheet.stamp("dot", sparkX, sparkY, 7, EMBER, 1 - progress);
    });
  }

  private drawFlames(sheet: ShapeLayer, x: number, y: number): void {
    for (const { target, id, leftMs } of this.burns.values()) {
      if (target.id !== id) continue;
      const alpha = Math.min(1, leftMs / 400);
      const atX = x + target.worldX;
      const foot = y + target.worldY + target.size;
      sheet.stamp("glow", atX, foot - target.size, 3.4 * target.size, FLAME, 0.35 * alpha);
      for (const [side, length] of TONGUES) {
        const long = length * target.size * between(0.85, 1.15);
        const tongueX = atX + side * target.size;
        const tongueY = foot + 0.5 * target.size - long / 2;
        stampFlame(sheet, "flame", tongueX, tongueY, long, 0xffffff, 0.9 * alpha, Math.PI / 2, 0.42 * long);
      }
    }
  }
}
