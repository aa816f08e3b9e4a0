import type Phaser from "phaser";
import { paintOnce } from "../core/screen/painted-texture";
import { PARTICLE_SHAPES, type ParticleShape, shapeOfElement } from "./particle-shapes";

const SIZE = 16;
const TEXELS = 3;

/** Particle shapes, white, as textures of their own, keyed "particle_star_16". */
export class ShapeDrawer {
  constructor(private readonly scene: Phaser.Scene) {}

  generateAllShapes(): void {
    for (const shape of Object.keys(PARTICLE_SHAPES) as ParticleShape[]) this.generateShapeTexture(shape);
  }

  /** Paints a texture unless it is there already. */
  generateShapeTexture(shape: ParticleShape): Phaser.Textures.Texture {
    const side = SIZE * TEXELS;
    return paintOnce(this.scene, `particle_${shape}_${SIZE}`, side, side, TEXELS, (pen) => {
      pen.scale(TEXELS, TEXELS);
      pen.fillStyle = pen.strokeStyle = "#ffffff";
      PARTICLE_SHAPES[shape](pen, SIZE / 2, SIZE / 2 - 2, SIZE - 4);
    });
  }

  getElementShape(element: string): Phaser.Textures.Frame {
    return this.generateShapeTexture(shapeOfElement(element)).get();
  }
}
