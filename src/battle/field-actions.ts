import { isStillAlive, remember } from "../combat/target";
import { random } from "../core/random";
import type { BattleScene } from "./battle-scene";
import type { Enemy } from "./enemies/enemy";

/** What opportunities and pets do to the enemies on the field. */

const FULL_TURN = 2 * Math.PI;
const BEAM = { HOMING: 0xffffff, SPREAD: 0xffd700, DEPTH: 90, MS: 300 };

const distance = (one: { worldX: number; worldY: number }, x: number, y: number): number =>
  Math.hypot(one.worldX - x, one.worldY - y);

/** A copy: a hit may kill, and a kill changes the list. */
export const enemiesWithin = (scene: BattleScene, x: number, y: number, radius: number): Enemy[] =>
  scene.enemySpawner.getEnemies().filter((enemy) => enemy.isAlive && distance(enemy, x, y) <= radius);

/** Hurts all around a point, the boss too; no radius means the whole field. */
export function strikeArea(scene: BattleScene, x: number, y: number, radius: number, damage: number): void {
  const reach = radius > 0 ? radius : Number.POSITIVE_INFINITY;
  for (const enemy of enemiesWithin(scene, x, y, reach)) enemy.takeDamage(damage, x, y, 30);
  const boss = scene.enemySpawner.getAdvancedBoss();
  if (boss?.isAlive && distance(boss, x, y) <= reach) boss.takeDamage(damage, x, y, 30);
}

/** Beams that seek the nearest enemies, or fan out to all sides. */
export function fireBeams(
  scene: BattleScene,
  x: number,
  y: number,
  count: number,
  mode: string,
  damage: number,
  reach: number,
): void {
  const targets = enemiesWithin(scene, x, y, Number.POSITIVE_INFINITY);
  if (mode === "homing" && targets.length > 0) {
    targets.sort((a, b) => distance(a, x, y) - distance(b, x, y));
    for (const enemy of targets.slice(0, count)) {
      drawBeam(scene, x, y, enemy.worldX, enemy.worldY, BEAM.HOMING);
      enemy.takeDamage(damage, x, y, 20);
    }
    return;
  }
  const base = random() * FULL_TURN;
  for (let i = 0; i < count; i++) {
    const angle = base + (i * FULL_TURN) / count;
    const endX = x + Math.cos(angle) * reach * 0.8;
    const endY = y + Math.sin(angle) * reach * 0.8;
    for (const enemy of targets) {
      if (enemy.isAlive && distance(enemy, (x + endX) / 2, (y + endY) / 2) <= reach * 0.2)
        enemy.takeDamage(damage, x, y, 15);
    }
    drawBeam(scene, x, y, endX, endY, BEAM.SPREAD);
  }
}

function drawBeam(
  scene: BattleScene,
  fromX: number,
  fromY: number,
  toX: number,
  toY: number,
  color: number,
): void {
  const from = scene.hooks.worldToScreen(fromX, fromY);
  const to = scene.hooks.worldToScreen(toX, toY);
  const beam = scene.add.graphics().setDepth(BEAM.DEPTH);
  beam.lineStyle(3, color).lineBetween(from.x, from.y, to.x, to.y);
  scene.worldTweens.add({
    targets: beam,
    alpha: 0,
    duration: BEAM.MS,
    onComplete: () => beam.destroy(),
  });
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
  const burning = enemiesWithin(scene, x, y, radius).map((enemy) => remember(enemy));
  if (burning.length === 0 || bites < 1) return;
  scene.time.addEvent({
    delay: 1000,
    repeat: bites - 1,
    callback: () => {
      for (const victim of burning) if (isStillAlive(victim)) victim.target.takeDamage(damage, x, y, 0);
    },
  });
}

export function stunNearest(scene: BattleScene, durationMs: number): void {
  const { player } = scene;
  let nearest: Enemy | undefined;
  let best = Number.POSITIVE_INFINITY;
  for (const enemy of scene.enemySpawner.getEnemies()) {
    const away = distance(enemy, player.worldX, player.worldY);
    if (away >= best) continue;
    best = away;
    nearest = enemy;
  }
  nearest?.applyStun(durationMs);
}
