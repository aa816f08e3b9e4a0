/*
 * Draws a boss from three stacked pictures and moves them a little with each update. The update
 * first sets facing, gaze and jolt from scratch, and then lays the breathing on top, so nothing
 * adds up from frame to frame except the turn of the aura. The quality tier decides how much
 * moves: at the lowest the update stops after the gaze. Tints and gold eyes share the same tint of
 * the eye picture, so the end of one has to restore the other.
 */
import Phaser from "phaser";
import type { QualityTier } from "../core/performance/quality-tiers";
import { around } from "../effects/flicker";
import { BOSS_PICTURES } from "./boss-catalogue";
import type { BossFigure } from "./boss-figure";
import type { BossArena, BossConfig, BossId, BossPhase } from "./boss-types";

type Image = Phaser.GameObjects.Image;

/** Turns of the aura in each phase, as multiples of one in four seconds. */
const AURA_SPEED: Readonly<Record<BossPhase, number>> = { 1: 1, 2: 1.5, 3: 2.5 };
const GAZE = 1.6;
/** Whoever stands straight above or below it doesn't turn it round. */
const BESIDE = 0.15;
/** How far something that goes through the boss moves it, in pixels. */
const JOLT = 2;

/** The name under which a boss's pictures are loaded. */
export const pictureOf = (id: BossId): string => `boss_${BOSS_PICTURES[id]}`;

/**
 * Goes softly from 0 to 1 and back, with its peak at halfMs: for 1200 it gives 0.5 at 600, 1 at
 * 1200 and 0 again at 2400.
 */
const wave = (ageMs: number, halfMs: number): number => (1 - Math.cos((ageMs / halfMs) * Math.PI)) / 2;

/** Three layers: an aura that turns, a body that breathes, eyes that follow the player. */
export class PaintedFigure implements BossFigure {
  readonly root: Phaser.GameObjects.Container;
  private readonly aura: Image;
  private readonly body: Image;
  private readonly eyes: Image;
  private readonly auraSide: number;
  private readonly bodyScale: number;
  private readonly isStill: boolean;
  private readonly isRich: boolean;
  private phase: BossPhase = 1;
  private ageMs = 0;
  private areEyesGold = false;
  private joltedBy = { x: 0, y: 0 };

  /** Nothing when a picture is missing. */
  static tryCreate(scene: BossArena, config: BossConfig, quality: QualityTier): PaintedFigure | undefined {
    // All three or none: with just one missing there is no figure, and the caller has to do
    // without.
    const layers = ["aura", "body", "eyes"].map((layer) => `${pictureOf(config.id)}_${layer}`);
    if (!layers.every((key) => scene.textures.exists(key))) return undefined;
    return new PaintedFigure(scene, layers, config.size, quality);
  }

  private constructor(scene: BossArena, layers: readonly string[], size: number, quality: QualityTier) {
    const [aura, body, eyes] = layers.map((key) => scene.add.image(0, 0, key)) as [Image, Image, Image];
    this.auraSide = 3 * size;
    this.aura = aura.setDisplaySize(this.auraSide, this.auraSide).setAlpha(0.7).setBlendMode("ADD");
    this.body = body.setDisplaySize(2 * size, 2 * size);
    this.eyes = eyes.setDisplaySize(2 * size, 2 * size);
    // Read after the display size is set. Breathing multiplies this fixed scale; multiplying the
    // current one would make the body grow without end.
    this.bodyScale = body.scaleY;
    this.isStill = quality === "low";
    this.isRich = quality === "high";
    this.root = scene.add.container(0, 0, [aura, body, eyes]);
  }

  update(elapsedMs: number, x: number, y: number): void {
    // Painted looking to the left.
    if (Math.abs(x) > BESIDE) for (const image of [this.body, this.eyes]) image.setFlipX(x > 0);
    const { x: joltX, y: joltY } = this.joltedBy;
    // Set anew each time, which the lift by the breath further down relies on.
    this.eyes.setPosition(GAZE * x + joltX, GAZE * y + joltY);
    this.body.setPosition(joltX, joltY);
    if (this.isStill) return;
    this.ageMs += elapsedMs;
    const { aura, body, eyes, ageMs, phase } = this;
    // A turn takes 4000 ms in phase 1 and 1600 ms in phase 3. The angle is added up, so a new
    // phase changes the speed without a jump.
    aura.rotation += ((elapsedMs * AURA_SPEED[phase]) / 4000) * 2 * Math.PI;
    if (this.isRich) {
      const swell = wave(ageMs, 2000);
      // At the height of the swell it's 15% wider and its alpha is down from 0.7 to 0.4.
      const side = this.auraSide * (1 + 0.15 * swell);
      aura.setDisplaySize(side, side).setAlpha(0.7 - 0.3 * swell);
    }
    const breath = 1 + 0.05 * wave(ageMs, 1200);
    // Half the width stands for the distance from middle to feet, as the body is shown square and
    // its width, unlike its height, doesn't breathe. With a size of 40 and a breath of 1.05 the
    // height grows from 80 to 84, and moving up by 2 keeps the feet in place.
    const feet = body.displayWidth / 2;
    // It breathes from the ground up.
    body.setScale(this.bodyScale, this.bodyScale * breath).setY(joltY - feet * (breath - 1));
    // The eyes rise as far as the body, or they would slip down the face.
    eyes.setY(eyes.y - feet * (breath - 1));
    if (this.areEyesGold) eyes.setAlpha(0.7 + 0.3 * wave(ageMs, 200));
    else eyes.setAlpha(phase === 3 ? 0.5 + 0.5 * wave(ageMs, 300) : 0.7 + 0.3 * wave(ageMs, 800));
  }

  /**
   * The shift stays until the next jolt or until endTint() takes it back.
   */
  jolt(): void {
    if (!this.isStill) this.joltedBy = { x: around(JOLT), y: around(JOLT) };
  }

  tint(color: number): void {
    for (const image of [this.body, this.eyes]) image.setTint(color).setTintMode(Phaser.TintModes.FILL);
  }

  endTint(): void {
    this.joltedBy = { x: 0, y: 0 };
    for (const image of [this.body, this.eyes]) image.clearTint().setTintMode(Phaser.TintModes.MULTIPLY);
    // clearTint() has also wiped the gold off the eyes.
    if (this.areEyesGold) this.setGoldEyes(true);
  }

  setGoldEyes(areGold: boolean): void {
    this.areEyesGold = areGold;
    if (areGold) this.eyes.setTint(0xffee00).setTintMode(Phaser.TintModes.FILL);
    else this.eyes.clearTint().setTintMode(Phaser.TintModes.MULTIPLY);
  }

  /**
   * Changes the speed of the aura and the pulse of the eyes from the next update on.
   */
  showPhase(phase: BossPhase): void {
    this.phase = phase;
  }
}
