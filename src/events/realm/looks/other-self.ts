import Phaser from "phaser";
import type { BattleScene } from "../../../battle/battle-scene";
import { LAYER } from "../../../combat/layers";
import type { ShapeLayer } from "../../../effects/shape-layer";

const REACH = { resting: 58, running: 84 };
/** Where the hero's layers lie around the middle of the body, and how large they are. */
const LAYERS = [
  ["hero_banner", 5, -17, 52],
  ["hero_robe", 0, 3, 43],
  ["hero_head_front", 0, -20, 26],
] as const;

/** The player's inner demon: a shadow that runs where the thumb points, while the body goes the other way. */
export class OtherSelf {
  private readonly figure: Phaser.GameObjects.Container;
  private readonly offset = new Phaser.Math.Vector2(REACH.resting, 0);
  private ageMs = 0;

  constructor(private readonly scene: BattleScene) {
    const parts = LAYERS.map(([key, x, y, side]) =>
      scene.add
        .image(x, y, key)
        .setDisplaySize(side, side)
        // The event's filter turns all colours over: what is white here is seen black.
        .setTint(0xffffff)
        .setTintMode(Phaser.TintModes.FILL),
    );
    this.figure = scene.add.container(0, 0, parts).setDepth(LAYER.BEHIND_HERO).setAlpha(0);
  }

  update(ms: number, sheet: ShapeLayer): void {
    const { scene, figure, offset } = this;
    const { velocityX, velocityY, worldX, worldY } = scene.player;
    this.ageMs += ms;
    const isRunning = velocityX !== 0 || velocityY !== 0;
    const target = isRunning
      ? new Phaser.Math.Vector2(-velocityX, -velocityY).setLength(REACH.running)
      : offset.clone().setLength(REACH.resting);
    offset.lerp(target, Math.min(1, ms / 130));
    const { x, y } = scene.hooks.worldToScreen(worldX, worldY);
    const sway = 3 * Math.sin(this.ageMs / 210);
    figure
      .setPosition(x + offset.x, y + offset.y + sway)
      .setScale(offset.x > 0 ? -1 : 1, 1)
      .setAlpha(0.85 * Math.min(1, this.ageMs / 400));
    for (let i = -1; i <= 1; i++) {
      const bend = 9 * Math.sin(this.ageMs / 160 + 2 * i);
      const [middleX, middleY] = [
        x + offset.x / 2 - bend * Math.sign(offset.y || 1),
        y + offset.y / 2 + bend + 6 * i,
      ];
      sheet.line(x, y + 8 * i, middleX, middleY, 2, 0xffffff, 0.2, 0.7);
      sheet.line(middleX, middleY, figure.x, figure.y + 8 * i, 2, 0xffffff, 0.7, 0.2);
    }
  }

  destroy(): void {
    this.figure.destroy();
  }
}
