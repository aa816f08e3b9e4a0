/*
 * Draws a drop as a stack of stamped shapes and animates how it appears and vanishes. Views are
 * pooled: showing one redraws it for a new drop, placing it each frame moves it in screen
 * coordinates, and vanishing ends in a callback through which its owner takes it back. Tweens run
 * on two targets, the picture for scale and alpha and the view itself for the hop. Both must be
 * stopped before a view changes its role, or an old tween would go on writing to it.
 */
import { LAYER } from "../../combat/layers";
import { isSeen, ShapeLayer } from "../../effects/shape-layer";
import type { FieldShape } from "../../ui/field-shapes";
import type { BattleScene } from "../battle-scene";
import type { DropConfig } from "./drop-rolls";
import { DROP_COLORS, type DropRarity, type DropType, RARITY_COLORS } from "./drop-tables";

interface Piece {
  readonly shape: FieldShape;
  readonly width: number;
  /**
   * Left out, it equals the width.
   */
  readonly height?: number;
}

const PIECES: Readonly<Record<DropType, Piece>> = {
  spirit_stone: { shape: "diamond", width: 16 },
  material: { shape: "pixel", width: 10 },
  equipment: { shape: "star", width: 17 },
  skill_book: { shape: "pixel", width: 13, height: 9 },
  health_orb: { shape: "disc", width: 13 },
  spirit_orb: { shape: "disc", width: 14 },
};

/** White on a drop's colour: a facet, the lines of a page, the light on an orb. */
type Mark = readonly [shape: FieldShape, x: number, y: number, width: number, height: number, alpha: number];

const ORB_LIGHT: Mark = ["disc", -2, -2, 4, 4, 0.6];
const MARKS: Readonly<Record<DropType, readonly Mark[]>> = {
  spirit_stone: [["diamond", 0, -4, 5, 5, 0.6]],
  // A lid and the band around it: a small chest of whatever the beast has left.
  material: [
    ["pixel", 0, -3.5, 10, 3, 0.4],
    ["pixel", 0, 0, 3, 4, 0.7],
  ],
  equipment: [],
  skill_book: [
    ["pixel", 0, -1.5, 8, 1, 0.8],
    ["pixel", -1.5, 1.5, 5, 1, 0.8],
  ],
  health_orb: [ORB_LIGHT],
  spirit_orb: [ORB_LIGHT],
};

/** The pooled picture of something that lies on the field. */
export class DropView {
  private readonly root: ShapeLayer;
  /** How far it has hopped out of the body that it fell from. */
  hop = 0;

  constructor(private readonly scene: BattleScene) {
    // Hidden until shown, because the pool can make views before there is a drop for them.
    this.root = new ShapeLayer(scene, LAYER.DROPS).setVisible(false);
  }

  show({ type, rarity, x, y }: DropConfig): void {
    this.draw(type, rarity);
    this.stopTweens();
    this.hop = 0;
    // World position minus camera, as in DropSystem's update, so the drop is in its place before
    // the first frame moves it.
    this.place(x - this.scene.cameraX, y - this.scene.cameraY);
    this.root.setAlpha(0).setScale(0);
    // Grows past its size to 1.3 and settles at 1, a quarter of a second in all.
    this.scene.worldTweens.chain({
      targets: this.root,
      tweens: [
        { scale: 1.3, alpha: 1, duration: 150, ease: "Back.easeOut" },
        { scale: 1, duration: 100, ease: "Sine.easeOut" },
      ],
    });
    // Targets the view, not the picture: hop runs from 0 to 20 and back in 300 ms and shows only
    // because place() subtracts it from y.
    this.scene.worldTweens.add({
      targets: this,
      hop: 20,
      duration: 150,
      yoyo: true,
      ease: "Sine.easeOut",
    });
  }

  private draw(type: DropType, rarity: DropRarity | undefined): void {
    const { root } = this;
    const color = rarity ? RARITY_COLORS[rarity] : DROP_COLORS[type];
    const { shape, width, height = width } = PIECES[type];
    root.clear();
    root.stamp("glow", 0, 0, 44, color, rarity && rarity !== "common" ? 0.7 : 0.3);
    // Later stamps cover earlier ones. The dark shape is 4 wider than the body and leaves a rim of
    // 2 on either side; a material's pale one, 2 wider, leaves 1 inside that.
    root.stamp(shape, 0, 0, width + 4, 0x08060f, 0.8, 0, height + 4);
    // A material's pale outline.
    if (type === "material") root.stamp("pixel", 0, 0, width + 2, 0xffffff, 0.5);
    root.stamp(shape, 0, 0, width, color, 1, 0, height);
    for (const [mark, markX, markY, markWidth, markHeight, alpha] of MARKS[type])
      root.stamp(mark, markX, markY, markWidth, 0xffffff, alpha, 0, markHeight);
  }

  place(x: number, y: number): void {
    // Many are left lying behind.
    this.root.setPosition(x, y - this.hop).setVisible(isSeen(x, y, x, y));
  }

  setScale(scale: number): void {
    this.root.setScale(scale);
  }

  setAlpha(alpha: number): void {
    this.root.setAlpha(alpha);
  }

  /** Fades as it shrinks, then calls back. */
  vanish(durationMs: number, scale: number, onDone: () => void): void {
    // A drop can be picked up while it still pops out, and that tween would work against the fade.
    this.stopTweens();
    this.scene.worldTweens.add({
      targets: this.root,
      scale,
      alpha: 0,
      duration: durationMs,
      ease: "Power2",
      onComplete: onDone,
    });
  }

  private stopTweens(): void {
    this.scene.worldTweens.killTweensOf([this.root, this]);
  }

  hide(): void {
    // The pool calls this on release, also from clearAll, when a drop may be in the middle of an
    // animation.
    this.stopTweens();
    this.root.setVisible(false);
  }

  destroy(): void {
    this.stopTweens();
    this.root.destroy();
  }
}
