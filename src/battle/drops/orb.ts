import { ShapeLayer } from "../../effects/shape-layer";
import type { BattleScene } from "../battle-scene";
import type { Attracted } from "./attraction";

/** What lies on the field until the player comes near, and then flies to them. Orbs are used again and again. */
export abstract class Orb implements Attracted {
  worldX = 0;
  worldY = 0;
  speed = 0;
  protected ageMs = 0;
  protected readonly root: ShapeLayer;

  constructor(
    protected readonly scene: BattleScene,
    depth: number,
  ) {
    this.root = new ShapeLayer(scene, depth);
    this.deactivate();
  }

  protected lieAt(x: number, y: number, ageMs: number): void {
    this.worldX = x;
    this.worldY = y;
    this.speed = 0;
    this.ageMs = ageMs;
    this.scene.worldTweens.killTweensOf(this.root);
    // At once: orbs that fall before play begins move only with it.
    const { cameraX, cameraY } = this.scene;
    this.root
      .setPosition(x - cameraX, y - cameraY)
      .setScale(1)
      .setAlpha(1)
      .setVisible(true);
  }

  /** Fades as it grows or shrinks, then calls back. */
  protected vanish(scale: number, duration: number, onComplete: () => void): void {
    this.scene.worldTweens.add({
      targets: this.root,
      scale,
      alpha: 0,
      duration,
      ease: "Power2",
      onComplete,
    });
  }

  deactivate(): void {
    this.scene.worldTweens.killTweensOf(this.root);
    this.root.setVisible(false);
  }

  destroy(): void {
    this.scene.worldTweens.killTweensOf(this.root);
    this.root.destroy();
  }
}
