/*
 * Moves the player to another spot at once and sets off what belongs to the trip. teleport() first
 * settles the target through targetOf() and keepOnField(), then strikes the path or arranges what
 * the mode leaves behind, and hands over to pass(), which draws both ends and moves the player. In
 * anchor mode a delayed call later leads back to the starting point through the same pass().
 */
import { keepOnField, type Point, placeAround } from "../combat/field";
import { nearestOf } from "../combat/target";
import type { BattleScene } from "./battle-scene";
import { enemiesWithin, strikeArea } from "./field-actions";
import { drawPassage } from "./field-looks";

/** Where it leads, and what happens on the way. */
export type Passage = { readonly invincibilityMs?: number } & (
  | { readonly mode: "forward"; readonly distance: number; readonly damageOnPath: number }
  | { readonly mode: "to_enemy_cluster" }
  | { readonly mode: "to_boss_or_elite" }
  /** Away, and after a while back again. */
  | { readonly mode: "anchor"; readonly anchorDurationMs: number }
  /** Both its ends draw enemies in. */
  | { readonly mode: "array_both_ends"; readonly zoneDurationMs: number }
);

const LEAP = 250;
const PULL = { effect: "gravity_zone", radius: 180, strength: 150 } as const;
const FACING: Readonly<Record<string, readonly [number, number]>> = {
  up: [0, -1],
  down: [0, 1],
  left: [-1, 0],
};

/** Takes the player elsewhere in an instant. */
export function teleport(scene: BattleScene, passage: Passage, from: Point): void {
  const target = keepOnField(targetOf(scene, passage, from));
  if (passage.mode === "forward") {
    // The blow is a circle around the middle of the way. From (100, 100) facing right with a
    // distance of 200, the target is (300, 100), so the circle has its centre at (200, 100) and a
    // radius of 100. If keepOnField() moves the target, the centre shifts with it but the radius
    // stays.
    const middle = { x: (from.x + target.x) / 2, y: (from.y + target.y) / 2 };
    strikeArea(scene, middle.x, middle.y, passage.distance / 2, passage.damageOnPath);
  }
  if (passage.mode === "anchor")
    scene.time.delayedCall(passage.anchorDurationMs, () => bringBack(scene, from));
  if (passage.mode === "array_both_ends")
    for (const end of [from, target])
      scene.hooks.opportunitySpawnAreaEffect(end, { ...PULL, durationMs: passage.zoneDurationMs });
  pass(scene, from, target);
  if (passage.invincibilityMs) scene.player.addInvulnerability("teleport", passage.invincibilityMs);
}

function pass(scene: BattleScene, from: Point, to: Point): void {
  drawPassage(scene, from);
  drawPassage(scene, to);
  scene.player.setWorldPosition(to.x, to.y);
}

/** Whoever has won by then stays with what the boss has left. */
function bringBack(scene: BattleScene, place: Point): void {
  const { worldX: x, worldY: y } = scene.player;
  if (!scene.deathManager.isDying && !scene.isFightWon) pass(scene, { x, y }, place);
}

function targetOf(scene: BattleScene, passage: Passage, from: Point): Point {
  const { mode } = passage;
  if (mode === "forward") {
    // A direction that the table lacks, such as right, falls back to [1, 0].
    const [x, y] = FACING[scene.player.direction] ?? [1, 0];
    return { x: from.x + x * passage.distance, y: from.y + y * passage.distance };
  }
  if (mode === "anchor" || mode === "array_both_ends") return placeAround(from, LEAP);

  const enemies = enemiesWithin(scene, from.x, from.y, Number.POSITIVE_INFINITY);
  if (mode === "to_enemy_cluster" && enemies.length > 0) {
    const sum = enemies.reduce((at, { worldX, worldY }) => ({ x: at.x + worldX, y: at.y + worldY }), {
      x: 0,
      y: 0,
    });
    // The mean of their places: enemies at (0, 0), (100, 0) and (200, 300) give (100, 100), where
    // none of them need stand.
    return { x: sum.x / enemies.length, y: sum.y / enemies.length };
  }
  if (mode === "to_boss_or_elite") {
    const boss = scene.enemySpawner.getAdvancedBoss();
    if (boss?.isAlive) return { x: boss.worldX, y: boss.worldY - 50 };
    const nearest = nearestOf(enemies, from.x, from.y, Number.POSITIVE_INFINITY);
    if (nearest) return { x: nearest.worldX, y: nearest.worldY };
  }
  // With nobody to go to, the target is the starting point, and the rest of the trip runs as
  // usual.
  return from;
}
