import type { Point } from "../combat/field";
import type { DrawingLayer } from "../skills/looks/skill-drawings";
import { type SkillStamp, stamp } from "../skills/looks/skill-stamps";
import type { BattleScene } from "./battle-scene";
import type { Enemy } from "./enemies/enemy";
import { enemiesWithin } from "./field-actions";

const TICK_MS = 150;
const SLOW_MS = 300;
const FADE_MS = 300;

interface AreaKind {
  readonly color: number;
  readonly sign: SkillStamp;
  /** Radians a second. */
  readonly turn: number;
  /** What happens to each enemy in it, again and again. */
  act?(enemy: Enemy, x: number, y: number, strength: number): void;
}

const AREAS = {
  slow_zone: {
    color: 0x4488ff,
    sign: "trigrams",
    turn: 0.3,
    act: (enemy, _x, _y, strength) => enemy.applySlow(Math.min(0.8, strength), SLOW_MS),
  },
  gravity_zone: {
    color: 0xff44aa,
    sign: "swirl",
    turn: -2,
    act: (enemy, x, y, strength) => {
      const [dx, dy] = [enemy.worldX - x, enemy.worldY - y];
      const distance = Math.max(10, Math.hypot(dx, dy));
      // Pushed from behind, that is towards the middle.
      const behind = 1 + 20 / distance;
      enemy.applyKnockback(x + dx * behind, y + dy * behind, Math.min(15, (strength / distance) * 8));
    },
  },
  damage_immunity_zone: { color: 0x44ffff, sign: "lotus", turn: 0.6 },
} as const satisfies Record<string, AreaKind>;

export interface AreaEffect {
  readonly effect: keyof typeof AREAS;
  readonly radius: number;
  readonly durationMs: number;
  readonly strength: number;
}

/** A circle on the ground that slows or pulls whoever stands in it, or safety for the player, wherever they go. */
export function spawnArea(
  scene: BattleScene,
  { x, y }: Point,
  { effect, radius, durationMs, strength }: AreaEffect,
): void {
  const { color, sign, turn, act }: AreaKind = AREAS[effect];
  const { player, skillSystem, time } = scene;
  const ground: DrawingLayer = "ground";
  if (radius > 0)
    skillSystem.fieldDrawings.add(
      x,
      y,
      durationMs,
      (layer, atX, atY, progress) => {
        const ageMs = progress * durationMs;
        const there = Math.min(1, ageMs / FADE_MS, (durationMs - ageMs) / FADE_MS);
        layer.stamp("disc", atX, atY, 2 * radius, color, 0.15 * there);
        stamp(layer, sign, atX, atY, 1.9 * radius, color, 0.35 * there, (turn * ageMs) / 1000);
        layer.ring(atX, atY, radius, 2, color, 0.6 * there);
      },
      ground,
    );
  if (act)
    time.addEvent({
      delay: TICK_MS,
      repeat: Math.floor(durationMs / TICK_MS) - 1,
      callback: () => {
        for (const enemy of enemiesWithin(scene, x, y, radius)) act(enemy, x, y, strength);
      },
    });
  // Each with an end of its own: a shorter one takes nothing from a longer.
  else player.addInvulnerability(`${effect} ${scene.clock.playTime}`, durationMs);
}
