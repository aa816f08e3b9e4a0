/** When, where and how many enemies come. */
import { type Point, STORM_FROM } from "../../combat/field";
import { GameConfig, type RealmId } from "../../core/config";
import { chance, pickWeighted, random, randomBetween } from "../../core/random";
import type { EnemyTemplate, EnemyType } from "./enemy-catalogue";

const BASE_SPAWN_INTERVAL = 2000;
export const ELITE_SPAWN_INTERVAL = 30000;
export const WAVE_INTERVAL = 30000;

/** Seconds of battle at which a surge breaks loose. */
export const SURGE_TIMES = [60, 120, 150] as const;
export const SURGE_WARNING_MS = 3000;
export const SURGE_DURATION_MS = 8000;

interface Wave {
  readonly spawnMultiplier: number;
  readonly maxEnemies: number;
}

/** By wave; later waves are like the last. */
const WAVES: readonly Wave[] = [
  { spawnMultiplier: 1, maxEnemies: 35 },
  { spawnMultiplier: 1.2, maxEnemies: 40 },
  { spawnMultiplier: 1.4, maxEnemies: 45 },
  { spawnMultiplier: 1.6, maxEnemies: 50 },
  { spawnMultiplier: 1.8, maxEnemies: 55 },
  { spawnMultiplier: 2, maxEnemies: 60 },
];

export const waveConfig = (wave: number): Wave => WAVES[Math.min(wave, WAVES.length) - 1] ?? WAVES[0]!;

/** Milliseconds between two normal enemies: shorter with battle time and wave, a third of it in a surge. */
export function spawnInterval(battleMs: number, wave: number, isSurging: boolean): number {
  const haste = Math.min(3, 1 + 0.2 * (battleMs / 60000));
  const multiplier = wave > 0 ? waveConfig(wave).spawnMultiplier : 1;
  return BASE_SPAWN_INTERVAL / (haste * multiplier * (isSurging ? 3 : 1));
}

export const surgeSize = (surgeNumber: number): number => 10 + 5 * surgeNumber;
export const surgeElites = (surgeNumber: number): number => Math.min(2, surgeNumber);

/** How deep the ring is on which somebody appears. */
export const SPAWN_DEPTH = 100;
/** From the player to that ring, outside the screen; `factor` widens it. */
export const spawnDistance = (factor: number): number =>
  (Math.max(GameConfig.GAME_WIDTH, GameConfig.GAME_HEIGHT) / 2 + 50) * factor;

/** So far to either side of the way ahead somebody appears: who walks leaves the others behind. */
const FAN = Math.PI / 2;

/**
 * A point on the ring: ahead of a player who walks that way, in radians. Whoever stands has them come from all sides,
 * mostly from above and below: the screen is so narrow that nobody sees them come from the others.
 */
export function spawnPoint(player: Point, factor: number, course?: number): Point {
  const nearest = spawnDistance(factor);
  const middle = course ?? (chance(0.5) ? FAN : -FAN);
  // Two dice: most come from near the middle of the fan, and nowhere does it end like a wall.
  const angle = middle + FAN * (random() + random() - 1);
  const radius = randomBetween(nearest, nearest + SPAWN_DEPTH);
  return { x: player.x + Math.cos(angle) * radius, y: player.y + Math.sin(angle) * radius };
}

/** Farther from the player than this nobody can be seen, nor comes back into sight soon. */
export const LEFT_BEHIND = 750;

/** A trembling thumb and small circles lead nowhere: the way counts that was made in about this time. */
const COURSE_MS = 1000;
const STROLL = 80;

/** Which way the player walks. */
export class Course {
  private from: Point | undefined;
  private way: Point = { x: 0, y: 0 };

  /** In each frame: where the player is now. */
  follow(ms: number, { x, y }: Point): void {
    const { from = { x, y } } = this;
    const share = Math.min(1, ms / COURSE_MS);
    this.from = { x: from.x + (x - from.x) * share, y: from.y + (y - from.y) * share };
    this.way = { x: x - this.from.x, y: y - this.from.y };
  }

  /** In radians; none for a player who stands, or walks about on one spot. */
  get angle(): number | undefined {
    const { x, y } = this.way;
    return Math.hypot(x, y) < STROLL ? undefined : Math.atan2(y, x);
  }
}

export function drawTemplate(
  templates: readonly EnemyTemplate[],
  type: EnemyType,
): EnemyTemplate | undefined {
  const candidates = templates.filter((template) => template.type === type);
  return pickWeighted(candidates, (template) => template.weight ?? 10) ?? candidates.at(-1);
}

/** What a realm makes of an enemy's base values, rounded half upwards. */
export function scaledStats(template: EnemyTemplate, realm: RealmId): { hp: number; damage: number } {
  const { enemyHpMul, enemyDmgMul } = GameConfig.REALMS[realm];
  return {
    hp: Math.round(template.baseHp * enemyHpMul),
    damage: Math.round(template.baseDamage * enemyDmgMul),
  };
}

/** The same place, or its mirror image below the player: the bars hide whoever comes from above. */
export function fromBelow(player: Point, place: Point): Point {
  const rise = player.y - place.y;
  const mirrored = { x: place.x, y: player.y + rise };
  const isSteep = rise > Math.abs(place.x - player.x) / 2;
  return isSteep && Math.hypot(mirrored.x, mirrored.y) <= STORM_FROM ? mirrored : place;
}
