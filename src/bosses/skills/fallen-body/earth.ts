import { easeOut, easeOutSoftly } from "../../../core/easing";
import { anyAngle, around, between } from "../../../effects/flicker";
import type { ShapeLayer } from "../../../effects/shape-layer";
import type { BossEnemy } from "../../boss-enemy";
import {
  EARTH_PALETTE,
  FALLEN_FX_TEXTURE_KEYS,
  type GlowBurstOptions,
  scaledEffectCount,
} from "../../field/effect-catalogue";

const { main, core, dark, rock } = EARTH_PALETTE;
/** What all blows of the fallen stone master are made of. */
export const EARTH_COLORS = [main, rock, core];

/** Sparks and grit that spring apart and fall. */
export function scatter(
  { effects }: BossEnemy,
  x: number,
  y: number,
  count: number,
  options: GlowBurstOptions = {},
): void {
  effects.coreGlowBurst(x, y, { count, coreColor: core, glowColor: main, gravityY: 60, ...options });
}

export function drawRock(
  sheet: ShapeLayer,
  { scene }: BossEnemy,
  x: number,
  y: number,
  size: number,
  alpha: number,
  rotation: number,
): void {
  const picture = scene.textures.getFrame(FALLEN_FX_TEXTURE_KEYS.ROCK);
  if (picture) sheet.stampFrame(picture, x, y, size, size, 0xffffff, alpha, rotation);
}

/** The ground bursts open like a star. */
export function drawStarCrack(
  sheet: ShapeLayer,
  { scene }: BossEnemy,
  x: number,
  y: number,
  size: number,
  alpha: number,
  rotation = 0,
): void {
  const picture = scene.textures.getFrame(FALLEN_FX_TEXTURE_KEYS.CRACK);
  // It lies on the ground, which is seen from the side.
  if (picture) sheet.stampFrame(picture, x, y, size, 0.7 * size, main, alpha, rotation);
}

/** Rocks that are flung up, at most so far to each side of straight up, and fall down again. */
export function throwRocks(
  boss: BossEnemy,
  x: number,
  y: number,
  { count = 6, reach = [100, 230], spread = 0.3 * Math.PI, drop = 200, lifeMs = 900 } = {},
): void {
  if (boss.quality === "low") return;
  const rocks = Array.from({ length: scaledEffectCount(count, boss.quality) }, () => {
    const angle = -Math.PI / 2 + around(spread);
    const way = between(reach[0]!, reach[1]!);
    return {
      dx: Math.cos(angle) * way,
      dy: Math.sin(angle) * way,
      size: between(14, 32),
      turn: anyAngle(),
      spin: around(1.5 * Math.PI),
    };
  });
  boss.field.show(lifeMs, ({ above }, originX, originY, progress) => {
    const eased = easeOutSoftly(progress);
    for (const { dx, dy, size, turn, spin } of rocks) {
      const [atX, atY] = [originX + x + dx * eased, originY + y + dy * eased + drop * progress * progress];
      drawRock(above, boss, atX, atY, size, Math.min(1, 3 - 3 * progress), turn + spin * progress);
    }
  });
}

/** Dust that rises and thins out. */
export function raiseDust(
  { field, quality }: BossEnemy,
  x: number,
  y: number,
  { count = 5, spread = 30, lifeMs = 800 } = {},
): void {
  if (quality === "low") return;
  const puffs = Array.from({ length: count }, () => ({
    x: x + around(spread),
    y: y + around(spread / 2),
    rise: between(30, 80),
    size: between(50, 90),
  }));
  field.show(lifeMs, ({ above }, originX, originY, progress) => {
    for (const puff of puffs) {
      const [atX, atY] = [originX + puff.x, originY + puff.y - puff.rise * progress];
      above.stamp("glow", atX, atY, puff.size * (0.6 + 0.6 * progress), main, 0.5 * (1 - progress));
    }
  });
}

/** A crack in the ground, from one point to another. It opens, stays for a while and closes. */
export function splitGround(
  { field }: BossEnemy,
  { x1, y1, x2, y2 }: { x1: number; y1: number; x2: number; y2: number },
  { width = 30, openMs = 180, stayMs = 900, closeMs = 400 } = {},
): void {
  const length = Math.max(1, Math.hypot(x2 - x1, y2 - y1));
  const [dx, dy] = [(x2 - x1) / length, (y2 - y1) / length];
  const count = Math.max(2, Math.round(length / 32));
  const joints = Array.from({ length: count + 1 }, (_, i) => {
    const along = (length * i) / count;
    const aside = i === 0 ? 0 : (i % 2 === 0 ? -1 : 1) * between(0.1, 0.35) * width;
    // It is broad in its middle and ends in a point.
    const half = 0.5 * width * Math.min(1, 0.35 + (2 * i) / count) * Math.min(1, (2.5 * (count - i)) / count);
    return { along, x: x1 + dx * along - dy * aside, y: y1 + dy * along + dx * aside, half };
  });
  field.show(openMs + stayMs + closeMs, ({ ground, below }, originX, originY, _progress, ageMs) => {
    const opened = length * easeOut(Math.min(1, ageMs / openMs));
    const alpha = Math.min(1, (openMs + stayMs + closeMs - ageMs) / closeMs);
    const glow = alpha * Math.max(0, 1 - ageMs / (openMs + stayMs));
    for (let i = 0; i < count; i++) {
      const [from, to] = [joints[i]!, joints[i + 1]!];
      if (from.along > opened) break;
      const piece = (sheet: ShapeLayer, scale: number, color: number, pieceAlpha: number) => {
        // All joints are cut across the crack, so that its pieces meet.
        const sides = ({ half }: typeof from) => [-dy * half * scale, dx * half * scale] as const;
        const [fromX, fromY] = [originX + from.x, originY + from.y];
        const [toX, toY] = [originX + to.x, originY + to.y];
        sheet.strip(fromX, fromY, ...sides(from), toX, toY, ...sides(to), color, pieceAlpha, pieceAlpha);
      };
      piece(ground, 1.25, main, 0.9 * alpha);
      piece(ground, 1, dark, alpha);
      piece(ground, 0.55, 0x0c0604, alpha);
      piece(below, 0.3, core, glow);
    }
  });
}
