import type Phaser from "phaser";
import { LAYER } from "../combat/layers";
import { paintOnce } from "../core/screen/painted-texture";
import type { GroundShadow } from "./ground-catalogue";

const TEXTURE = "__pseudo3d_shadow";
const SIDE = 64;

/** Soft shadows to lay under whoever stands on the field: add one to their container. */
export class EntityShadow {
  constructor(
    private readonly scene: Phaser.Scene,
    private settings: GroundShadow,
  ) {}

  setConfig(settings: GroundShadow): void {
    this.settings = settings;
  }

  /** It belongs to who asks for it. */
  createShadow(): Phaser.GameObjects.Image {
    paintShadow(this.scene);
    const shadow = this.scene.add.image(0, 0, TEXTURE).setDepth(LAYER.SHADOWS);
    this.updateShadow(shadow, SIDE / 2);
    return shadow;
  }

  /** Fits a shadow to an entity of that radius. */
  updateShadow(shadow: Phaser.GameObjects.Image, entitySize: number): void {
    const { alpha, offsetY, widthRatio, heightRatio } = this.settings;
    const scale = entitySize / (SIDE / 2);
    shadow
      .setPosition(0, offsetY)
      .setAlpha(alpha)
      .setScale(scale * widthRatio, scale * heightRatio);
  }
}

function paintShadow(scene: Phaser.Scene): void {
  paintOnce(scene, TEXTURE, SIDE, SIDE, 1, (pen) => {
    const middle = SIDE / 2;
    const shade = pen.createRadialGradient(middle, middle, 0, middle, middle, middle);
    shade.addColorStop(0, "rgba(0,0,0,0.6)");
    shade.addColorStop(0.5, "rgba(0,0,0,0.3)");
    shade.addColorStop(1, "rgba(0,0,0,0)");
    pen.fillStyle = shade;
    pen.beginPath();
    pen.ellipse(middle, middle, middle, SIDE / 3, 0, 0, 2 * Math.PI);
    pen.fill();
  });
}
