/** When, where and how many enemies come. */
import { GameConfig, type RealmId } from "../../core/config";
import { pickWeighted, random, randomBetween } from "../../core/random";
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
const WAVE_CONFIGS: readonly Wave[] = [
  { spawnMultiplier: 1, maxEnemies: 35 },
  { spawnMultiplier: 1.2, maxEnemies: 40 },
  { spawnMultiplier: 1.4, maxEnemies: 45 },
  { spawnMultiplier: 1.6, maxEnemies: 50 },
  { spawnMultiplier: 1.8, maxEnemies: 55 },
  { spawnMultiplier: 2, maxEnemies: 60 },
];

export const waveConfig = (wave: number): Wave =>
  WAVE_CONFIGS[Math.min(wave, WAVE_CONFIGS.length) - 1] ?? WAVE_CONFIGS[0]!;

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

/** A point on the ring. */
export function spawnPoint(playerX: number, playerY: number, factor: number): { x: number; y: number } {
  const nearest = spawnDistance(factor);
  const angle = random() * Math.PI * 2;
  const radius = randomBetween(nearest, nearest + SPAWN_DEPTH);
  return { x: playerX + Math.cos(angle) * radius, y: playerY + Math.sin(angle) * radius };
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
