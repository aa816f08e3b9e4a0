/*
 * Burns a circle of ground that hurts the player at fixed intervals while he stands in it, then
 * hisses out. Age drives everything: growth, damage, flicker and the end of its life.
 * extinguish(), called from outside or when the time is up, switches to a second clock that stops
 * the damage and plays the hiss, after which update() answers false. The stage sets edge from
 * outside, so that fires lying together are drawn with a shared outline.
 */
import { easeOut } from "../../core/easing";
import { anyAngle, around, between } from "../../effects/flicker";
import type { BossEnemy } from "../boss-enemy";
import type { BossDeed, BossSheets } from "../field/boss-field";
import { FIRE_PALETTE } from "../field/effect-catalogue";
import { hitTestShape } from "../field/hit-shape-rules";
import { type Arc, WHOLE_CIRCLE } from "../field/open-arcs";

const GROW_MS = 300;
const TICK_MS = 500;
/**
 * For each tick: a player who stays in for a whole life of 8000 ms is dealt this 16 times, 48 in
 * all.
 */
const DAMAGE = 3;
const HISS_MS = 400;
const INK = 0x08060f;
const WATER = 0x4488ff;
const { main, core, ember } = FIRE_PALETTE;

/** Ground that burns for a while. */
export class FireZone implements BossDeed {
  /** Its share of the outline of all that burns. */
  edge: readonly Arc[] = WHOLE_CIRCLE;
  private ageMs = 0;
  /**
   * Those already dealt, from which the time of the next follows: after 3 it is due at 2000 ms.
   */
  private ticks = 0;
  /** Since it has begun to go out. */
  private hissMs: number | undefined;
  private readonly flames: readonly { x: number; y: number; height: number; phase: number }[];

  constructor(
    private readonly boss: BossEnemy,
    readonly x: number,
    readonly y: number,
    readonly radius: number,
    private readonly lifeMs: number,
  ) {
    const rim = Array.from({ length: 12 }, (_, i) => [(i / 12) * 2 * Math.PI, between(0.86, 0.97)] as const);
    // Steps of 2.4 radians with a growing share wind outwards from 0.2 to 0.74 of the radius,
    // which fills the inside without visible rows.
    const heart = Array.from({ length: 7 }, (_, i) => [i * 2.4, 0.2 + 0.09 * i] as const);
    // The farther ones first, so that the nearer ones stand before them.
    this.flames = [...rim, ...heart]
      .map(([angle, share]) => ({
        x: Math.cos(angle) * share * radius + around(4),
        y: Math.sin(angle) * share * radius + around(4),
        height: between(20, 34),
        phase: anyAngle(),
      }))
      .sort((a, b) => a.y - b.y);
  }

  /**
   * True from the first moment of the hiss, so the stage stops counting the fire while it can
   * still be seen going out.
   */
  get isOut(): boolean {
    return this.hissMs !== undefined;
  }

  /** It hisses out, and burns nobody any more. */
  extinguish(): void {
    // A second call mustn't start the hiss over.
    this.hissMs ??= 0;
  }

  update(elapsedMs: number): boolean {
    if (this.hissMs !== undefined) {
      this.hissMs += elapsedMs;
      return this.hissMs < HISS_MS;
    }
    this.ageMs += elapsedMs;
    const { boss, x, y, radius } = this;
    // A loop, as one long frame may span several ticks: a jump from 0 to 1100 ms deals two, both
    // judged by where the player is now.
    while (this.ageMs >= (this.ticks + 1) * TICK_MS) {
      this.ticks += 1;
      const { worldX, worldY } = boss.scene.player;
      if (hitTestShape(worldX, worldY, { kind: "circle", x, y, radius }))
        boss.dealDamageToPlayer(DAMAGE, "fire_zone_dot");
    }
    // After the ticks, so the one that falls due at the very end of its life still counts.
    if (this.ageMs >= this.lifeMs) this.extinguish();
    return true;
  }

  draw({ ground, below }: BossSheets, x: number, y: number): void {
    const { ageMs, hissMs } = this;
    const [atX, atY] = [x + this.x, y + this.y];
    // Full size is reached at 300 ms, before the first tick at 500, so the fire never hurts beyond
    // what is drawn.
    const grown = easeOut(Math.min(1, ageMs / GROW_MS));
    const radius = this.radius * (0.1 + 0.9 * grown);
    if (hissMs !== undefined) {
      // Falls from 1 to 0 during the hiss, while the ring widens from 1 to 1.2 times the radius.
      const left = 1 - hissMs / HISS_MS;
      ground.stamp("disc", atX, atY, 2 * radius, WATER, 0.45 * left);
      below.ring(atX, atY, radius * (1.2 - 0.2 * left), 4, 0xcceeff, left);
      return;
    }
    const flicker = 0.85 + 0.15 * Math.sin((ageMs / 800) * 2 * Math.PI);
    ground.stamp("disc", atX, atY, 2 * radius, 0x5a0a08, 0.55 * flicker);
    ground.stamp("glow", atX, atY, 2 * radius, 0xdd3322, 0.9 * flicker);
    // Its rim is seen through any crowd, and gives way to the marks of a coming blow.
    for (const [from, to] of this.edge) {
      below.ring(atX, atY, radius, 6, INK, 0.4, from, to);
      below.ring(atX, atY, radius, 2.5, ember, 0.8 * flicker, from, to);
    }
    for (const { x: dx, y: dy, height, phase } of this.flames) {
      // The phase differs from flame to flame, so they don't sway in step; the same wave sets both
      // height and lean.
      const wave = Math.sin(ageMs / 90 + phase);
      const size = height * grown * (1 + 0.25 * wave);
      const [flameX, flameY] = [atX + dx * grown, atY + dy * grown];
      const lean = 0.18 * wave;
      below.stampAlong("stroke", flameX, flameY - 0.4 * size, lean, -1, size, 0.6 * size, main, 0.85);
      below.stampAlong("stroke", flameX, flameY - 0.25 * size, lean, -1, 0.55 * size, 0.3 * size, core, 0.95);
    }
  }
}
