import type Phaser from "phaser";
import { paintOnce } from "../core/screen/painted-texture";

/** Texels for each pixel: sharp on every screen. */
const TEXELS = 3;
const WHITE = 0xffffff;

type Kind = "circle" | "glow" | "soft";

const TEXTURES: readonly (readonly [key: string, kind: Kind, radius: number])[] = [
  ["tex_circle_4", "circle", 4],
  ["tex_circle_8", "circle", 8],
  ["tex_circle_16", "circle", 16],
  ["tex_circle_32", "circle", 32],
  ["tex_glow_16", "glow", 16],
  ["tex_glow_32", "glow", 32],
  ["tex_glow_64", "glow", 64],
  ["tex_soft_8", "soft", 8],
  ["tex_soft_16", "soft", 16],
];

/** Discs, the widest first, that make up a texture: each a share of the radius with its opacity. */
const DISCS: Readonly<Record<Kind, readonly (readonly [share: number, alpha: number])[]>> = {
  circle: [[1, 1]],
  glow: Array.from({ length: 13 }, (_, i) => [1 - i / 12, (0.4 * i) / 12] as const),
  soft: Array.from({ length: 9 }, (_, i) => [1 - i / 8, 1 - (1 - i / 8) ** 2] as const),
};

/** White, soft particles as textures of their own, for effects that want an engine's emitter or image. */
export class TextureGenerator {
  private static initialized = false;

  /** Once in the life of the page; later calls do nothing. */
  static generateAll(scene: Phaser.Scene): void {
    if (TextureGenerator.initialized) return;
    for (const [key, kind, radius] of TEXTURES) bake(scene, key, kind, radius, WHITE);
    TextureGenerator.initialized = true;
  }

  /** An even disc. A key that is there already keeps its texture, here and below. */
  static generateCircle(scene: Phaser.Scene, key: string, radius: number, color = WHITE): void {
    bake(scene, key, "circle", radius, color);
  }

  /** Light that is gone at the rim. */
  static generateGlow(scene: Phaser.Scene, key: string, radius: number, color = WHITE): void {
    bake(scene, key, "glow", radius, color);
  }

  /** A disc that melts away. */
  static generateSoftCircle(scene: Phaser.Scene, key: string, radius: number, color = WHITE): void {
    bake(scene, key, "soft", radius, color);
  }
}

function bake(scene: Phaser.Scene, key: string, kind: Kind, radius: number, color: number): void {
  const middle = radius * TEXELS;
  paintOnce(scene, key, 2 * middle, 2 * middle, TEXELS, (pen) => {
    pen.fillStyle = `#${color.toString(16).padStart(6, "0")}`;
    for (const [share, alpha] of DISCS[kind]) {
      pen.globalAlpha = alpha;
      pen.beginPath();
      pen.arc(middle, middle, middle * share, 0, 2 * Math.PI);
      pen.fill();
    }
  });
}
