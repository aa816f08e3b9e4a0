import type Phaser from "phaser";
import { addFieldShape } from "../../ui/field-shapes";
import { addLabel, outline } from "../../ui/label";
import type { BattleScene } from "../battle-scene";

const DEPTH = 42;
const LIES_MS = 20_000;
const BLINKS_MS = 3000;
const GOLD = 0xffd700;

/** A golden ring that lies on the ground for a while. */
export class LyingRing {
  private readonly root: Phaser.GameObjects.Container;
  private leftMs = LIES_MS;

  constructor(
    private readonly scene: BattleScene,
    readonly x: number,
    readonly y: number,
  ) {
    const mark = { size: 12, color: "#FFD700", ...outline(2) };
    this.root = scene.add
      .container(0, 0, [
        addFieldShape(scene, "glow", 0, 0, 56, GOLD, 0.5),
        addFieldShape(scene, "disc", 0, 0, 24, GOLD, 0.9),
        addFieldShape(scene, "disc", 0, 0, 14, 0x3a2408),
        addFieldShape(scene, "dot", -7, -7, 6, 0xffffff),
        addLabel(scene, 0, -22, "?", mark),
      ])
      .setDepth(DEPTH);
    this.place();
  }

  private place(): void {
    const { x, y, scene } = this;
    this.root.setPosition(x - scene.cameraX, y - scene.cameraY);
  }

  /** False once its time is over. */
  update(ms: number): boolean {
    this.leftMs -= ms;
    if (this.leftMs <= 0) {
      this.destroy();
      return false;
    }
    this.place();
    this.root
      .setAlpha(0.85 + 0.15 * Math.cos((Math.PI * this.leftMs) / 600))
      .setVisible(this.leftMs > BLINKS_MS || Math.floor(this.leftMs / 300) % 2 === 0);
    return true;
  }

  destroy(): void {
    this.root.destroy();
  }
}
