import type Phaser from "phaser";
import { paintOnce, removePainting } from "../core/screen/painted-texture";
import { PARTICLE_SHAPES, type ParticleShape, shapeOfElement } from "./particle-shapes";

const SIZE = 16;
const TEXELS = 3;
const WHITE = 0xffffff;

const hex = (color: number): string => color.toString(16).padStart(6, "0");

/** Particle shapes as textures of their own, keyed "particle_star_16", or "particle_star_16_ff0000" if they aren't white. */
export class ShapeDrawer {
  private readonly painted = new Set<string>();

  constructor(private readonly scene: Phaser.Scene) {}

  generateAllShapes(size = SIZE): void {
    for (const shape of Object.keys(PARTICLE_SHAPES) as ParticleShape[])
      this.generateShapeTexture(shape, size);
  }

  /** Paints a texture unless it is there already. */
  generateShapeTexture(shape: ParticleShape, size = SIZE, color = WHITE): Phaser.Textures.Texture {
    const key = `particle_${shape}_${size}${color === WHITE ? "" : `_${hex(color)}`}`;
    if (!this.scene.textures.exists(key)) this.painted.add(key);
    return paintOnce(this.scene, key, size * TEXELS, size * TEXELS, TEXELS, (pen) => {
      pen.scale(TEXELS, TEXELS);
      pen.fillStyle = pen.strokeStyle = `#${hex(color)}`;
      PARTICLE_SHAPES[shape](pen, size / 2, size / 2 - 2, size - 4);
    });
  }

  /** Removes what it has painted. Whoever still shows one of them must have gone. */
  destroy(): void {
    for (const key of this.painted) removePainting(this.scene, key);
    this.painted.clear();
  }

  getElementShape(element: string): Phaser.Textures.Frame {
    return this.generateShapeTexture(shapeOfElement(element)).get();
  }
}
