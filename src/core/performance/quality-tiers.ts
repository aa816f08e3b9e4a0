/**
 * Fixes for three tiers how much may be drawn: numbers of particles and trail points, switches for
 * whole effects, caps on the crowd and the density of the canvas. The table is keyed by the tier,
 * so a new tier doesn't compile until it has its full set of limits. A lookup gives the shared
 * entry itself, and the readonly fields keep a reader from changing it for the others.
 */
export type QualityTier = "low" | "medium" | "high";

export interface QualityLimits {
  readonly ambientParticleCount: number;
  readonly advancedParticleMax: number;
  readonly hitParticleMaxPerHit: number;
  readonly trailMaxPoints: number;
  readonly enableCameraEffects: boolean;
  readonly enableVignette: boolean;
  readonly enableEnemyAura: boolean;
  readonly enableLightningEffect: boolean;
  /**
   * Medium keeps low's numbers for projectiles, enemies and elites. Falling from high to medium
   * takes the projectiles from 15 to 8, and falling on to low leaves them there.
   */
  readonly maxEnemyProjectiles: number;
  readonly maxEnemiesCap: number;
  readonly maxElites: number;
  readonly maxElitesSurge: number;
  /** The most canvas pixels a logical pixel gets. */
  readonly maxDensity: number;
}

/** How much of a crowd and of its effects each class of device is asked to draw. */
export const QUALITY_TIERS: Readonly<Record<QualityTier, QualityLimits>> = {
  low: {
    ambientParticleCount: 15,
    advancedParticleMax: 200,
    hitParticleMaxPerHit: 5,
    trailMaxPoints: 8,
    enableCameraEffects: false,
    enableVignette: false,
    enableEnemyAura: false,
    enableLightningEffect: false,
    maxEnemyProjectiles: 8,
    maxEnemiesCap: 60,
    maxElites: 2,
    maxElitesSurge: 4,
    maxDensity: 1.5,
  },
  medium: {
    ambientParticleCount: 30,
    advancedParticleMax: 500,
    hitParticleMaxPerHit: 12,
    trailMaxPoints: 15,
    enableCameraEffects: true,
    enableVignette: true,
    enableEnemyAura: true,
    enableLightningEffect: true,
    maxEnemyProjectiles: 8,
    maxEnemiesCap: 60,
    maxElites: 2,
    maxElitesSurge: 4,
    maxDensity: 2,
  },
  high: {
    ambientParticleCount: 50,
    advancedParticleMax: 800,
    hitParticleMaxPerHit: 20,
    trailMaxPoints: 25,
    enableCameraEffects: true,
    enableVignette: true,
    enableEnemyAura: true,
    enableLightningEffect: true,
    maxEnemyProjectiles: 15,
    maxEnemiesCap: 70,
    maxElites: 3,
    maxElitesSurge: 5,
    maxDensity: 3,
  },
};
