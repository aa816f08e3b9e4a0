import type Phaser from "phaser";
import { hudRows, LAYER } from "../combat/layers";
import type { QualityTier } from "../core/performance/quality-tiers";
import { addFieldShape } from "../ui/field-shapes";
import { addLabel, outline } from "../ui/label";
import { BossBars } from "./boss-bars";
import type { BossFigure } from "./boss-figure";
import { DEFAULT_THRESHOLDS } from "./boss-rules";
import type { BossArena, BossConfig, BossPhase } from "./boss-types";
import { DrawnFigure } from "./drawn-figure";
import { PaintedFigure } from "./painted-figure";
import { phaseName } from "./phase-change";

const FLASH_MS = 100;
/** In a storm of hits it flashes three times a second at most, and can be seen in between. */
const FLASH_PAUSE_MS = 350;

/** What is seen of a boss itself: its figure on its shadow, name and phase above, HP below. */
export class BossView {
  /** It looks to the right, wherever the player is. */
  looksAhead = false;
  private readonly root: Phaser.GameObjects.Container;
  private readonly figure: BossFigure;
  private readonly labels: Phaser.GameObjects.Container;
  /** The room that title, name and phase take, seen from the boss. */
  private readonly nameplate: { x: number; y: number; width: number; height: number };
  private readonly phaseLabel: Phaser.GameObjects.Text;
  private readonly bars: BossBars;
  private flashMs = 0;
  private calmMs = 0;
  private goldMs = 0;
  /** Of the true form. */
  private growth = 1;

  constructor(
    private readonly scene: BossArena,
    private readonly config: BossConfig,
    quality: QualityTier,
  ) {
    const { size, title, name } = config;
    const shadow = addFieldShape(scene, "glow", 0, 0.85 * size, 2.6 * size, 0x000000, 0.6, 0.8 * size);
    this.figure = PaintedFigure.tryCreate(scene, config, quality) ?? new DrawnFigure(scene, config, quality);
    this.phaseLabel = addLabel(scene, 0, -size - 18, phaseName(1), {
      size: "XXXS",
      color: "#888888",
      ...outline(1),
    });
    this.labels = scene.add.container(0, 0, [
      addLabel(scene, 0, -size - 50, title, { size: "XS", color: "#AAAAEE", ...outline(1) }),
      addLabel(scene, 0, -size - 35, name, { size: "MD", bold: true, color: "#FF6666", ...outline(2) }),
      this.phaseLabel,
    ]);
    const { centerX, centerY, width, height } = this.labels.getBounds();
    this.nameplate = { x: centerX, y: centerY, width, height };
    this.bars = new BossBars(scene, size, config.phaseThresholds ?? DEFAULT_THRESHOLDS);
    this.root = scene.add
      .container(0, 0, [shadow, this.figure.root, this.labels, this.bars.root])
      .setDepth(LAYER.BOSS);
  }

  /** How far the body reaches on the screen. */
  get radius(): number {
    return this.growth * this.config.size;
  }

  /** The player is (dx, dy) away. */
  update(elapsedMs: number, dx: number, dy: number): void {
    const distance = Math.max(1, Math.hypot(dx, dy));
    if (this.looksAhead) this.figure.update(elapsedMs, 1, 0);
    else this.figure.update(elapsedMs, dx / distance, dy / distance);
    this.flashMs = this.countDown(this.flashMs, elapsedMs, () => this.figure.endTint());
    this.calmMs = Math.max(0, this.calmMs - elapsedMs);
    this.goldMs = this.countDown(this.goldMs, elapsedMs, () => this.figure.setGoldEyes(false));
  }

  private countDown(left: number, elapsedMs: number, end: () => void): number {
    if (left > 0 && left <= elapsedMs) end();
    return Math.max(0, left - elapsedMs);
  }

  /** Its name steps aside for the hero, for what is being read, and for the bars above the field. */
  place(x: number, y: number): void {
    this.root.setPosition(x, y);
    const { width, height, x: middleX, y: middleY } = this.nameplate;
    const nameY = y + this.labels.y + middleY;
    const isOnField = nameY - height / 2 >= hudRows().fieldTop;
    this.labels.setVisible(isOnField && this.scene.words.isFree(x + middleX, nameY, width, height));
  }

  showHp(ratio: number): void {
    this.bars.showHp(ratio);
  }
  showShell(ratio: number): void {
    this.bars.showShell(ratio);
  }

  flash(color = 0xffffff): void {
    if (this.calmMs > 0) return;
    this.calmMs = FLASH_PAUSE_MS;
    this.flashMs = FLASH_MS;
    this.figure.tint(color);
  }

  /** A flash that goes through the whole body. */
  jolt(color: number): void {
    this.calmMs = 0;
    this.flash(color);
    this.figure.jolt?.();
  }

  flashGoldEyes(durationMs: number): void {
    this.goldMs = durationMs;
    this.figure.setGoldEyes(true);
  }

  showPhase(phase: BossPhase): void {
    this.figure.showPhase(phase);
    this.bars.showPhase(phase);
    this.phaseLabel.setText(phaseName(phase));
  }

  /** A deep breath. */
  swell({ scale = 1.15, holdMs = 0, backMs = 300 } = {}): void {
    const root = this.figure.root.setX(0);
    this.scene.worldTweens.killTweensOf(root);
    this.scene.worldTweens.chain({
      targets: root,
      tweens: [
        { scale: scale * this.growth, duration: 300, ease: "Back.easeOut" },
        { scale: this.growth, delay: holdMs, duration: backMs, ease: "Back.easeIn" },
      ],
    });
  }

  /** Under a strain, until it swells. */
  tremble(durationMs: number): void {
    const x = { from: -3, to: 3 };
    const { root } = this.figure;
    this.scene.worldTweens.add({ targets: root, x, duration: 40, yoyo: true, repeat: durationMs / 80 - 1 });
  }

  /** Into the fog, or out of it, with its name and all. */
  fade(alpha: number, duration: number): void {
    this.scene.worldTweens.killTweensOf(this.root);
    this.scene.worldTweens.add({ targets: this.root, alpha, duration });
  }

  /** The words keep their size and make room. */
  grow(scale: number): void {
    this.growth = scale;
    this.scene.worldTweens.killTweensOf(this.figure.root);
    this.figure.root.setScale(scale);
    const room = (scale - 1) * this.config.size;
    this.labels.setY(-room);
    this.bars.root.setY(room);
  }

  /** What was alive turns white and rises. */
  vanish(): void {
    this.scene.worldTweens.killTweensOf(this.root.setAlpha(1));
    this.labels.setVisible(false);
    this.bars.root.setVisible(false);
    this.figure.tint(0xffffff);
    const { root } = this.figure;
    this.scene.worldTweens.killTweensOf(root);
    this.scene.worldTweens.add({
      targets: root,
      alpha: 0,
      y: -0.8 * this.config.size,
      scaleX: 0.5 * this.growth,
      scaleY: 1.5 * this.growth,
      // The battle is slow by now: this takes the better part of a second.
      duration: 150,
      ease: "Quad.easeIn",
      onComplete: () => this.root.setVisible(false),
    });
  }

  destroy(): void {
    this.scene.worldTweens.killTweensOf([this.root, this.figure.root]);
    this.root.destroy();
  }
}
