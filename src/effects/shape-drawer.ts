import type Phaser from "phaser";
import { paintOnce } from "../core/screen/painted-texture";
import { colorToHex } from "../core/screen/theme";
import { PARTICLE_SHAPES, type ParticleShape, shapeOfElement } from "./particle-shapes";

const TEXELS = 3;

/** Particle shapes as textures of their own, keyed "particle_star_16", for images and emitters. */
export class ShapeDrawer {
  private readonly generated = new Set<string>();

  constructor(private readonly scene: Phaser.Scene) {}

  generateAllShapes(size = 16): void {
    for (const shape of Object.keys(PARTICLE_SHAPES) as ParticleShape[])
      this.generateShapeTexture(shape, size);
  }

  /** Paints a texture unless it is there already, and gives its key. */
  generateShapeTexture(shape: ParticleShape, size = 16, color = 0xffffff): string {
    const key = `particle_${shape}_${size}`;
    paintOnce(this.scene, key, size * TEXELS, size * TEXELS, TEXELS, (pen) => {
      pen.scale(TEXELS, TEXELS);
      pen.fillStyle = pen.strokeStyle = colorToHex(color);
      PARTICLE_SHAPES[shape](pen, size / 2, size / 2 - 2, size - 4);
      this.generated.add(key);
    });
    return key;
  }

  getElementShape(element: string): ParticleShape {
    return shapeOfElement(element);
  }

  getElementShapeTexture(element: string, size = 16): string {
    return this.generateShapeTexture(shapeOfElement(element), size);
  }

  /** Takes back every texture that it has painted. */
  destroy(): void {
    for (const key of this.generated) this.scene.textures.remove(key);
    this.generated.clear();
  }
}
