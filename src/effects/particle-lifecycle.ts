import { blendColors } from "../core/screen/blend-colors";

/**
 * How drawn particles come and go: one look for hits, trails, sequences and motes. Progress runs from 0 to 1, and what
 * is left out is as usual.
 */
export interface ParticleLifecycle {
  /** The share of the life in which it appears, and the one in which it fades. */
  readonly fadeInRatio?: number;
  readonly fadeOutRatio?: number;
  /** Whether it grows up to `peakSizeRatio` of its life first, or only shrinks. */
  readonly sizeGrowth?: boolean;
  readonly peakSizeRatio?: number;
  readonly useSmoothing?: boolean;
}

export const DEFAULT_LIFECYCLE: Required<ParticleLifecycle> = {
  fadeInRatio: 0.1,
  fadeOutRatio: 0.3,
  sizeGrowth: true,
  peakSizeRatio: 0.2,
  useSmoothing: true,
};

export function smoothstep(value: number): number {
  const t = Math.max(0, Math.min(1, value));
  return t * t * (3 - 2 * t);
}

export function fadeAt(progress: number, life: ParticleLifecycle = DEFAULT_LIFECYCLE): number {
  const {
    fadeInRatio = DEFAULT_LIFECYCLE.fadeInRatio,
    fadeOutRatio = DEFAULT_LIFECYCLE.fadeOutRatio,
    useSmoothing = DEFAULT_LIFECYCLE.useSmoothing,
  } = life;
  let fade = 1;
  if (progress < fadeInRatio) fade = progress / fadeInRatio;
  else if (progress > 1 - fadeOutRatio) fade = (1 - progress) / fadeOutRatio;
  return useSmoothing ? smoothstep(fade) : fade;
}

export function sizeAt(progress: number, size: number, life: ParticleLifecycle = DEFAULT_LIFECYCLE): number {
  const { peakSizeRatio: peak = DEFAULT_LIFECYCLE.peakSizeRatio, sizeGrowth = DEFAULT_LIFECYCLE.sizeGrowth } =
    life;
  if (!sizeGrowth) return size * (1 - progress);
  return size * (progress < peak ? progress / peak : 1 - (progress - peak) / (1 - peak));
}

/** The colour that a list, run through once in a life, has reached. */
export function colorAt(colors: readonly number[], progress: number): number {
  if (colors.length < 2) return colors[0] ?? 0xffffff;
  const steps = colors.length - 1;
  const index = Math.min(Math.floor(progress * steps), steps - 1);
  return blendColors(colors[index]!, colors[index + 1]!, progress * steps - index);
}

/** Velocities are in pixels for each 1/60 s, gravity and friction work once each 1/60 s, lives are in seconds. */
export interface MovingParticle {
  x: number;
  y: number;
  vx: number;
  vy: number;
  life: number;
  gravity: number;
  friction: number;
  rotation: number;
  /** Radians a second. */
  rotationSpeed: number;
}

/** Moves it on; false when its life is over. */
export function moveParticle(particle: MovingParticle, elapsedMs: number): boolean {
  const seconds = elapsedMs / 1000;
  const steps = seconds * 60;
  particle.x += particle.vx * steps;
  particle.y += particle.vy * steps;
  particle.vy += particle.gravity * steps;
  if (particle.friction !== 1) {
    const kept = particle.friction ** steps;
    particle.vx *= kept;
    particle.vy *= kept;
  }
  particle.rotation += particle.rotationSpeed * seconds;
  particle.life -= seconds;
  return particle.life > 0;
}
