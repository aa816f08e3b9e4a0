/*
 * Turns a point, a reach and a damage into blows: living enemies are looked up through the scene's
 * spawner and struck through its skill system. Area attacks and beams land at once while their
 * drawings run on by themselves; burning spreads its blows over scene timers. The area attack
 * alone asks for the advanced boss, which the spawner hands out apart from its list of enemies.
 */
import type { Point } from "../combat/field";
import { isStillAlive, livingWithin, nearestOf, remember } from "../combat/target";
import { random } from "../core/random";
import { strike } from "../skills/hits/strike";
import type { BattleScene } from "./battle-scene";
import type { Enemy } from "./enemies/enemy";
import { drawBeam, drawSweep } from "./field-looks";

/** What opportunities and pets do to the enemies on the field. */

const FULL_TURN = 2 * Math.PI;

const distance = (one: { worldX: number; worldY: number }, x: number, y: number): number =>
  Math.hypot(one.worldX - x, one.worldY - y);

export const enemiesWithin = (scene: BattleScene, x: number, y: number, radius: number): Enemy[] =>
  livingWithin(scene.enemySpawner.getEnemies(), x, y, radius);

/** Hurts all around a point, the boss too; no radius means the whole field. */
export function strikeArea(scene: BattleScene, x: number, y: number, radius: number, damage: number): void {
  // Infinity lets one distance test serve both cases; `drawSweep` cuts it down to a size that can
  // be drawn.
  const reach = radius > 0 ? radius : Number.POSITIVE_INFINITY;
  const { skillSystem, enemySpawner } = scene;
  drawSweep(scene, x, y, reach);
  for (const enemy of enemiesWithin(scene, x, y, reach))
    strike(skillSystem, enemy, damage, x, y, 30, "sword");
  const boss = enemySpawner.getAdvancedBoss();
  if (boss?.isAlive && distance(boss, x, y) <= reach) strike(skillSystem, boss, damage, x, y, 0, "sword");
}

export interface Beams {
  /** They seek the nearest enemies, or fan out to all sides. */
  readonly pattern: "homing" | "radial";
  readonly count: number;
  readonly damage: number;
  /** Of those that fan out. */
  readonly length: number;
}

export function fireBeams(scene: BattleScene, from: Point, { pattern, count, damage, length }: Beams): void {
  const { skillSystem } = scene;
  const { x, y } = from;
  const targets = enemiesWithin(scene, x, y, Number.POSITIVE_INFINITY);
  // With nobody alive, homing beams fall through to the fan and are still drawn.
  if (pattern === "homing" && targets.length > 0) {
    targets.sort((a, b) => distance(a, x, y) - distance(b, x, y));
    // Fewer enemies than `count` means fewer beams: nobody is struck twice.
    for (const enemy of targets.slice(0, count)) {
      drawBeam(scene, from, { x: enemy.worldX, y: enemy.worldY }, true);
      strike(skillSystem, enemy, damage, x, y, 20, "sword");
    }
    return;
  }
  const base = random() * FULL_TURN;
  for (let i = 0; i < count; i++) {
    const angle = base + (i * FULL_TURN) / count;
    const endX = x + Math.cos(angle) * length;
    const endY = y + Math.sin(angle) * length;
    for (const enemy of targets) {
      // A beam hits in a circle around its middle: one of length 400 reaches from 100 to 300 along
      // its way. `targets` dates from before the first blow, hence the look at `isAlive`. Where
      // circles overlap, an enemy is struck by several beams.
      if (enemy.isAlive && distance(enemy, (x + endX) / 2, (y + endY) / 2) <= length / 4)
        strike(skillSystem, enemy, damage, x, y, 15, "spirit");
    }
    drawBeam(scene, from, { x: endX, y: endY }, false);
  }
}

/** Sets those around a point on fire: one bite each second. */
export function burnNearby(
  scene: BattleScene,
  x: number,
  y: number,
  radius: number,
  damage: number,
  seconds: number,
): void {
  const bites = Math.floor(seconds);
  // Chosen once: who comes near later doesn't burn, who walks away burns on.
  const burning = enemiesWithin(scene, x, y, radius).map((enemy) => remember(enemy));
  if (burning.length === 0 || bites < 1) return;
  // `repeat` counts the bites after the first: 3.9 seconds give 3 bites, at 1, 2 and 3 s.
  scene.time.addEvent({
    delay: 1000,
    repeat: bites - 1,
    callback: () => {
      for (const victim of burning)
        if (isStillAlive(victim)) strike(scene.skillSystem, victim.target, damage, x, y, 0, "fire");
    },
  });
}

export function stunNearest(scene: BattleScene, durationMs: number): void {
  const { enemySpawner, player } = scene;
  const enemies = enemySpawner.getEnemies();
  nearestOf(enemies, player.worldX, player.worldY, Number.POSITIVE_INFINITY)?.applyStun(durationMs);
}
