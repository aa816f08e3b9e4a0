/*
 * Draws a golden ring in two sizes: a bare one for the hand, and one with a question mark that
 * lies at a place in the world. The lying one keeps world coordinates and turns them into screen
 * coordinates at each update, as the camera moves. Its owner must keep calling update and let go
 * of the ring on false, for by then its drawing is destroyed.
 */
import type Phaser from "phaser";
import { LAYER } from "../../combat/layers";
import { addFieldShape } from "../../ui/field-shapes";
import { addLabel, outline } from "../../ui/label";
import type { BattleScene } from "../battle-scene";
import { type Attracted, attract } from "../drops/attraction";

const LIES_MS = 20_000;
const BLINKS_MS = 3000;
const GOLD = 0xffd700;
const HOMECOMING = { reach: Number.POSITIVE_INFINITY, startSpeed: 600, acceleration: 800 };

/** As it is seen in the hand: 36 pixels wide. */
export const drawRing = (scene: Phaser.Scene): Phaser.GameObjects.Container =>
  scene.add.container(0, 0, [
    addFieldShape(scene, "glow", 0, 0, 84, GOLD, 0.4),
    addFieldShape(scene, "disc", 0, 0, 36, GOLD),
    addFieldShape(scene, "disc", 0, 0, 20, 0x1a0a00),
    addFieldShape(scene, "dot", -10, -10, 8, 0xffffff),
  ]);

/** A golden ring that lies on the ground for a while, and comes with the loot once the fight is won. */
export class LyingRing implements Attracted {
  private readonly root: Phaser.GameObjects.Container;
  private leftMs = LIES_MS;
  speed = 0;

  constructor(
    private readonly scene: BattleScene,
    public worldX: number,
    public worldY: number,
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
      .setDepth(LAYER.LYING_RING);
    this.place();
  }

  private place(): void {
    const { worldX, worldY, scene } = this;
    this.root.setPosition(worldX - scene.cameraX, worldY - scene.cameraY);
  }

  /** False once its time is over. */
  update(ms: number): boolean {
    const { player, isFightWon, dropSystem } = this.scene;
    // While loot gathers, the ring flies to the player, and its time stands still. Between the
    // victory and the gathering it just waits, so it can't run out once the fight is won.
    if (dropSystem.isGathering) attract(this, player.worldX, player.worldY, ms, HOMECOMING);
    else if (!isFightWon) this.leftMs -= ms;
    if (this.leftMs <= 0) {
      this.destroy();
      return false;
    }
    // Must follow attract, which works on the world position that is read here.
    this.place();
    // The alpha swings between 0.7 and 1 every 1200 ms. In the last three seconds the ring is also
    // shown and hidden in turns of 300 ms: at 2900 left, the quotient 9 is odd and hides it; at
    // 2600, 8 shows it.
    this.root
      .setAlpha(0.85 + 0.15 * Math.cos((Math.PI * this.leftMs) / 600))
      .setVisible(this.leftMs > BLINKS_MS || Math.floor(this.leftMs / 300) % 2 === 0);
    return true;
  }

  destroy(): void {
    this.root.destroy();
  }
}
