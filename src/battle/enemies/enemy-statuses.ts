/** What can be done to an enemy for a while. Each status is one slot: the last application wins, nothing stacks. */
import { random } from "../../core/random";

const TICK_MS = 500;
const MAX_SLOW = 0.8;

export type DamageStatus = "poison" | "burn";

interface Dot {
  damage: number;
  leftMs: number;
  tickMs: number;
}

export class EnemyStatuses {
  private readonly dots: Partial<Record<DamageStatus, Dot>> = {};
  private stunMs = 0;
  private slowMs = 0;
  private slowBy = 0;
  private blindMs = 0;
  private freezeMs = 0;
  private tauntMs = 0;
  /** Where a blinded enemy stumbles to, in radians. */
  private wander = 0;
  /** Where a taunted enemy heads for. */
  readonly tauntPoint = { x: 0, y: 0 };

  /** Told of each tick of poison or fire; it may end the enemy. */
  constructor(private readonly onTick: (status: DamageStatus, damage: number) => void) {}

  get poisoned(): boolean {
    return this.dots.poison !== undefined;
  }
  get burning(): boolean {
    return this.dots.burn !== undefined;
  }
  get stunned(): boolean {
    return this.stunMs > 0;
  }
  get frozen(): boolean {
    return this.freezeMs > 0;
  }
  get slowed(): boolean {
    return this.slowMs > 0;
  }
  get blinded(): boolean {
    return this.blindMs > 0;
  }
  get taunted(): boolean {
    return this.tauntMs > 0;
  }
  get wanderAngle(): number {
    return this.wander;
  }
  /** What is left of the enemy's speed. */
  get speedFactor(): number {
    return this.slowed ? 1 - this.slowBy : 1;
  }

  applyDot(status: DamageStatus, damagePerTick: number, durationMs: number): void {
    this.dots[status] = { damage: Math.max(1, Math.floor(damagePerTick)), leftMs: durationMs, tickMs: 0 };
  }

  clearDot(status: DamageStatus): void {
    delete this.dots[status];
  }

  stun(durationMs: number): void {
    this.stunMs = durationMs;
  }

  freeze(durationMs: number): void {
    this.freezeMs = durationMs;
  }

  slow(fraction: number, durationMs: number): void {
    this.slowBy = Math.min(fraction, MAX_SLOW);
    this.slowMs = durationMs;
  }

  blind(durationMs: number): void {
    this.blindMs = durationMs;
    this.wander = random() * Math.PI * 2;
  }

  taunt(x: number, y: number, durationMs: number): void {
    this.tauntPoint.x = x;
    this.tauntPoint.y = y;
    this.tauntMs = durationMs;
  }

  clear(): void {
    this.clearDot("poison");
    this.clearDot("burn");
    this.stunMs = this.slowMs = this.blindMs = this.freezeMs = this.tauntMs = 0;
    this.slowBy = 0;
  }

  update(elapsedMs: number): void {
    this.updateDot("poison", elapsedMs);
    this.stunMs = Math.max(0, this.stunMs - elapsedMs);
    this.updateDot("burn", elapsedMs);
    this.slowMs = Math.max(0, this.slowMs - elapsedMs);
    this.blindMs = Math.max(0, this.blindMs - elapsedMs);
    this.freezeMs = Math.max(0, this.freezeMs - elapsedMs);
    this.tauntMs = Math.max(0, this.tauntMs - elapsedMs);
    // A change of mind about once in 50 frames of a sixtieth of a second.
    if (this.blinded && random() < 1 - 0.98 ** (elapsedMs / (1000 / 60)))
      this.wander += (random() - 0.5) * Math.PI;
  }

  private updateDot(status: DamageStatus, elapsedMs: number): void {
    const dot = this.dots[status];
    if (!dot) return;
    dot.leftMs -= elapsedMs;
    dot.tickMs += elapsedMs;
    if (dot.tickMs >= TICK_MS) {
      dot.tickMs = 0;
      this.onTick(status, dot.damage);
    }
    if (dot.leftMs <= 0 && this.dots[status] === dot) this.clearDot(status);
  }
}
