/*
 * Builds a boss's figure from tinted shapes under one root container and animates it. The
 * constructor makes the parts and shows phase 1; after that, update moves the tails and lights by
 * elapsed time, while the tint, eye and phase methods recolour or rebuild parts on demand. Low
 * quality has one tail, no lights and no motion.
 */
import Phaser from "phaser";
import type { QualityTier } from "../core/performance/quality-tiers";
import { addFieldShape } from "../ui/field-shapes";
import type { BossFigure } from "./boss-figure";
import type { BossArena, BossConfig, BossPhase } from "./boss-types";

type Image = Phaser.GameObjects.Image;
type Side = Readonly<Record<"ear" | "eye" | "pupil", Image>>;

const TAILS: Readonly<Record<BossPhase, number>> = { 1: 3, 2: 6, 3: 9 };
const RING: Readonly<Record<BossPhase, number>> = { 1: 0x6688ff, 2: 0xaa66ff, 3: 0xff4444 };
const TAIL_COLORS = [0xeeddee, 0xddccdd, 0xccbbcc];

/** A fox made of plain shapes, for when its pictures didn't load. */
export class DrawnFigure implements BossFigure {
  readonly root: Phaser.GameObjects.Container;
  private readonly tails: Phaser.GameObjects.Container;
  private readonly lights: Image[];
  private readonly ring: Image;
  private readonly skin: Image[];
  private readonly eyes: Image[];
  private ageMs = 0;

  constructor(
    private readonly scene: BossArena,
    private readonly config: BossConfig,
    private readonly quality: QualityTier,
  ) {
    const { size, color } = config;
    this.tails = scene.add.container(0, 0);
    this.ring = addFieldShape(scene, "ring", 0, 0, 2 * (size + 8), RING[1], 0.6);
    const [left, right] = [-1, 1].map((side) => ({
      ear: addFieldShape(scene, "diamond", side * 0.4 * size, -0.7 * size, 0.7 * size, color, 1, size),
      eye: addFieldShape(scene, "disc", side * 0.3 * size, -0.1 * size, 10, 0x6688ff),
      pupil: addFieldShape(scene, "disc", side * 0.3 * size, -0.1 * size, 4, 0x000000),
    })) as [Side, Side];
    this.skin = [left.ear, right.ear, addFieldShape(scene, "disc", 0, 0, 2 * size, color)];
    this.eyes = [left.eye, right.eye];
    this.lights =
      quality === "low" ? [] : [0, 1, 2].map(() => addFieldShape(scene, "disc", 0, 0, 10, 0x66aaff, 0.6));
    // Later children are drawn over earlier ones, so this order keeps the tails behind the body
    // and the pupils on top of the eyes.
    this.root = scene.add.container(0, 0, [
      this.tails,
      this.ring,
      ...this.skin,
      ...this.eyes,
      left.pupil,
      right.pupil,
      ...this.lights,
    ]);
    // Comes last because it fills the tails container and tints the ring, which must both exist by
    // now.
    this.showPhase(1);
  }

  update(elapsedMs: number): void {
    if (this.quality === "low") return;
    this.ageMs += elapsedMs;
    this.tails.setRotation(0.1 * Math.sin((this.ageMs / 1500) * Math.PI));
    this.lights.forEach((light, index) => {
      // One turn takes 5000 ms, with the three lights a third of a circle apart. Their pulses last
      // 1600, 2000 and 2400 ms, so they drift out of step.
      const angle = (this.ageMs / 5000 + index / 3) * 2 * Math.PI;
      const pulse = 0.5 + 0.5 * Math.sin((this.ageMs / (800 + 200 * index)) * Math.PI);
      const distance = this.config.size + 20;
      light
        .setPosition(Math.cos(angle) * distance, Math.sin(angle) * distance)
        .setAlpha(0.3 + 0.5 * pulse)
        .setDisplaySize(8 + 4 * pulse, 8 + 4 * pulse);
    });
  }

  tint(color: number): void {
    for (const image of this.skin) image.setTint(color).setTintMode(Phaser.TintModes.FILL);
  }

  endTint(): void {
    // Undoes both halves of tint: the colour and the fill mode. The eyes aren't part of the skin,
    // so gold eyes outlast a tint.
    for (const image of this.skin) image.setTint(this.config.color).setTintMode(Phaser.TintModes.MULTIPLY);
  }

  setGoldEyes(areGold: boolean): void {
    for (const eye of this.eyes) eye.setTint(areGold ? 0xffee00 : 0x6688ff);
  }

  /** More tails with each phase. */
  showPhase(phase: BossPhase): void {
    const { scene, tails, config, quality } = this;
    const count = quality === "low" ? 1 : TAILS[phase];
    // Passing true destroys the old tails as well as removing them; otherwise they would pile up
    // with each phase.
    tails.removeAll(true);
    for (let i = 0; i < count; i++) {
      // Fans the tails evenly around 0.8 π, 0.3 radians apart. Three tails sit at -0.3, 0 and +0.3
      // from the middle, and with a size of 40 they are 60, 65 and 70 long.
      const angle = 0.8 * Math.PI + 0.3 * (i - (count - 1) / 2);
      const length = 1.5 * config.size + 5 * i;
      const [x, y] = [Math.cos(angle) * length, Math.sin(angle) * length];
      tails.add(
        addFieldShape(
          scene,
          "stroke",
          x / 2,
          y / 2,
          length,
          TAIL_COLORS[i % TAIL_COLORS.length],
          0.9,
          14,
        ).setRotation(angle),
      );
    }
    this.ring.setTint(RING[phase]);
  }
}
