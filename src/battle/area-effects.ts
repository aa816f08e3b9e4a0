import type Phaser from "phaser";
import type { BattleScene } from "./battle-scene";
import { enemiesWithin } from "./field-actions";

const COLORS: Readonly<Record<string, number>> = {
  slow_zone: 0x4488ff,
  gravity_zone: 0xff44aa,
  damage_immunity_zone: 0x44ffff,
};
const DEPTH = 50;
const TICK_MS = 150;
const SLOW_MS = 300;

interface Zone {
  x: number;
  y: number;
  circle: Phaser.GameObjects.Graphics;
  ticks: Phaser.Time.TimerEvent | undefined;
}

/** Circles on the ground that slow, pull or protect whoever stands in them. */
export class AreaEffects {
  private readonly zones = new Set<Zone>();
  private shieldCount = 0;

  constructor(private readonly scene: BattleScene) {}

  add(x: number, y: number, kind: string, radius: number, durationMs: number, strength: number): void {
    const { scene } = this;
    const color = COLORS[kind] ?? 0xffffff;
    const circle = scene.add.graphics().setDepth(DEPTH);
    circle.fillStyle(color, 0.15).fillCircle(0, 0, radius);
    circle.lineStyle(2, color, 0.6).strokeCircle(0, 0, radius);
    const act = this.actionOf(kind, x, y, radius, strength);
    const ticks = act && scene.time.addEvent({ delay: TICK_MS, loop: true, callback: act });
    const zone: Zone = { x, y, circle, ticks };
    this.zones.add(zone);
    this.place(zone);

    if (kind === "damage_immunity_zone")
      scene.player.addInvulnerability(`zone ${++this.shieldCount}`, durationMs);
    scene.time.delayedCall(durationMs, () => this.remove(zone));
  }

  private actionOf(
    kind: string,
    x: number,
    y: number,
    radius: number,
    strength: number,
  ): (() => void) | undefined {
    if (kind === "slow_zone")
      return () => {
        for (const enemy of enemiesWithin(this.scene, x, y, radius))
          enemy.applySlow(Math.min(0.8, strength), SLOW_MS);
      };
    if (kind === "gravity_zone")
      return () => {
        for (const enemy of enemiesWithin(this.scene, x, y, radius)) {
          const dx = enemy.worldX - x;
          const dy = enemy.worldY - y;
          const distance = Math.max(10, Math.hypot(dx, dy));
          // Pushed from behind, that is towards the middle.
          const behind = 1 + 20 / distance;
          enemy.applyKnockback(x + dx * behind, y + dy * behind, Math.min(15, (strength / distance) * 8));
        }
      };
    return undefined;
  }

  /** Keeps the circles on their ground. */
  update(): void {
    for (const zone of this.zones) this.place(zone);
  }

  private place({ x, y, circle }: Zone): void {
    circle.setPosition(x - this.scene.cameraX, y - this.scene.cameraY);
  }

  private remove(zone: Zone): void {
    this.zones.delete(zone);
    zone.ticks?.remove();
    zone.circle.destroy();
  }

  destroy(): void {
    for (const zone of this.zones) this.remove(zone);
  }
}
