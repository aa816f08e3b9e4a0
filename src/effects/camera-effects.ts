import Phaser from "phaser";
import type { BattleClock } from "../battle/battle-clock";
import { GameConfig } from "../core/config";
import { getLogicalZoom, setLogicalZoom, shakeByPixels, shakeCamera } from "../core/screen/density";
import { addFieldShape } from "../ui/field-shapes";
import { type ColorFilterName, filterColor } from "./color-filter-catalogue";
import { addEdgeFrame } from "./edge-frame";
import { SCREEN_MARGIN } from "./shape-layer";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
const FLASH_DEPTH = 4000;
const FILTER_DEPTH = 3850;
const BLUR_DEPTH = 3800;
const FILTER_ALPHA = 0.2;
const EDGE = 80;

/** Names under which the clock is asked for its speed. */
const SLOW_MOTION = "slowMotion";
const FREEZE = "timeFreeze";
const HIT_STOP = "cameraHitStop";

/** Only a battle has a clock that can be slowed; elsewhere the effects of time do nothing. */
type OwnerScene = Phaser.Scene & { readonly clock?: BattleClock };

/** Flashes, filters, zooms, shakes and slow motion for one scene. */
export class CameraEffects {
  private readonly camera: Phaser.Cameras.Scene2D.Camera;
  /** What runs now, each with what ends it at once. */
  private readonly running = new Map<string, () => void>();
  private readonly covers = new Set<Phaser.GameObjects.Image>();
  private isEnabled = true;
  private isOver = false;
  private filter: ColorFilterName = "normal";
  private filterCover: Phaser.GameObjects.Image | undefined;
  private blurCover: Phaser.GameObjects.Image | undefined;
  private serial = 0;

  constructor(private readonly scene: OwnerScene) {
    this.camera = scene.cameras.main;
  }

  /** While off, flashes, shakes and slow motion are left out. */
  setEnabled(enabled: boolean): void {
    this.isEnabled = enabled;
  }

  /** Eases the clock down, keeps it there for so long, and eases it back. */
  async slowMotion(scale = 0.3, duration = 1000, easeIn = 200, easeOut = 300): Promise<void> {
    const { clock } = this.scene;
    if (!this.isEnabled || !clock) return;
    const total = easeIn + duration + easeOut;
    const isOver = await this.animate(SLOW_MOTION, total, "Linear", (share) => {
      const time = share * total;
      const depth =
        time < easeIn
          ? Phaser.Math.Easing.Quadratic.Out(time / easeIn)
          : 1 - Phaser.Math.Easing.Quadratic.In(Math.max(0, time - easeIn - duration) / easeOut);
      clock.slow(SLOW_MOTION, 1 + (scale - 1) * depth);
    });
    // Another one that took over keeps the clock.
    if (isOver) clock.release(SLOW_MOTION);
  }

  async timeFreeze(duration = 500): Promise<void> {
    if (!this.isEnabled) return;
    this.flash(0xffffff, 100, 0.5);
    this.scene.clock?.slow(FREEZE, 0, duration);
    await this.animate(FREEZE, duration, "Linear", () => {});
  }

  hitStop(duration = 50): void {
    this.scene.clock?.slow(HIT_STOP, 0.1, duration);
  }

  flash(color = 0xffffff, duration = 100, alpha = 0.8): void {
    if (this.isEnabled) this.fadeAway(this.cover(color, alpha, FLASH_DEPTH), duration);
  }

  edgeFlash(color = 0xff0000, duration = 200, alpha = 0.5): void {
    const frame = addEdgeFrame(this.scene, color, alpha, EDGE, FLASH_DEPTH);
    this.covers.add(frame);
    this.fadeAway(frame, duration);
  }

  async setColorFilter(name: ColorFilterName, duration = 300): Promise<void> {
    const from = this.filter;
    this.filter = name;
    this.filterCover ??= this.cover(0xffffff, FILTER_ALPHA, FILTER_DEPTH).setBlendMode("MULTIPLY");
    const cover = this.filterCover.setVisible(name !== "normal");
    await this.animate("filter", duration, "Quad.easeInOut", (share) =>
      cover.setTint(filterColor(from, name, share)),
    );
  }

  resetColorFilter(duration = 300): Promise<void> {
    return this.setColorFilter("normal", duration);
  }

  /** The view breathes until `stopPulseZoom`. */
  pulseZoom(min = 0.98, max = 1.02, period = 1000): void {
    void this.animate("zoom", Number.POSITIVE_INFINITY, "Linear", (_share, time) =>
      setLogicalZoom(
        this.camera,
        (min + max) / 2 + ((max - min) / 2) * Math.sin((time / period) * 2 * Math.PI),
      ),
    );
  }

  stopPulseZoom(duration = 300): Promise<void> {
    return this.zoomTo(1, duration);
  }

  /** With `andBack` it returns in as much time again. */
  async zoomTo(zoom: number, duration: number, andBack = false): Promise<void> {
    const start = getLogicalZoom(this.camera);
    const go = (from: number, to: number) =>
      this.animate("zoom", duration, "Quad.easeInOut", (share) =>
        setLogicalZoom(this.camera, from + (to - from) * share),
      );
    const hasArrived = await go(start, zoom);
    if (andBack && hasArrived) await go(zoom, start);
  }

  async impactZoom(zoom = 1.15, duration = 150): Promise<void> {
    const start = getLogicalZoom(this.camera);
    await this.animate("zoom", duration, "Linear", (share) => {
      // Up within three tenths, held for two, and back.
      const reached =
        share < 0.3 ? Phaser.Math.Easing.Quadratic.Out(share / 0.3) : Math.min(1, (1 - share) / 0.5);
      setLogicalZoom(this.camera, start + (zoom - start) * reached);
    });
  }

  /** Brings (x, y) into the middle, magnified. */
  async focusZoom(x: number, y: number, zoom = 1.3, duration = 500): Promise<void> {
    const start = getLogicalZoom(this.camera);
    const { scrollX, scrollY } = this.camera;
    const [fromX, fromY] = [scrollX + WIDTH / 2 / start, scrollY + HEIGHT / 2 / start];
    await this.animate("zoom", duration, "Quad.easeInOut", (share) =>
      setLogicalZoom(
        this.camera,
        start + (zoom - start) * share,
        fromX + (x - fromX) * share,
        fromY + (y - fromY) * share,
      ),
    );
  }

  /** A fraction of the screen's size. */
  shake(intensity = 0.01, duration = 200): void {
    if (this.isEnabled) shakeCamera(this.camera, duration, intensity);
  }

  /** In pixels. */
  directionalShake(direction: "horizontal" | "vertical" | "both", intensity = 5, duration = 200): void {
    const [x, y] = [direction === "vertical" ? 0 : intensity, direction === "horizontal" ? 0 : intensity];
    shakeByPixels(this.camera, duration, x, y);
  }

  /** Dims the scene, as if it lay behind smoke. */
  showBlur(strength = 0.5): void {
    this.blurCover ??= this.cover(0x000000, 1, BLUR_DEPTH);
    this.blurCover.setAlpha(0.3 * strength);
  }

  async hideBlur(duration = 200): Promise<void> {
    const cover = this.blurCover;
    if (!cover) return;
    const { alpha } = cover;
    await this.animate("blur", duration, "Quad.easeOut", (share) => cover.setAlpha(alpha * (1 - share)));
  }

  hitEffect(intensity = 1): void {
    this.shake(0.005 * intensity, 100);
    this.edgeFlash(0xff0000, 150, 0.3 * intensity);
    if (intensity > 0.5) this.hitStop(30);
  }

  criticalHitEffect(): void {
    this.flash(0xffff00, 50, 0.3);
    this.shake(0.01, 150);
    this.hitStop(50);
    void this.impactZoom(1.05, 100);
  }

  async bossEntrance(): Promise<void> {
    await this.setColorFilter("boss", 500);
    this.shake(0.008, 400);
    await this.slowMotion(0.5, 800, 200, 300);
  }

  async ultimateEffect(): Promise<void> {
    this.flash(0xffffff, 100, 0.6);
    void this.slowMotion(0.3, 600, 100, 200);
    await this.impactZoom(1.1, 200);
  }

  async deathEffect(): Promise<void> {
    await this.setColorFilter("grayscale", 300);
    void this.slowMotion(0.2, 1000, 200, 500);
  }

  async reviveEffect(): Promise<void> {
    this.flash(0xffffff, 200, 0.8);
    await this.setColorFilter("holy", 300);
    this.scene.time.delayedCall(500, () => this.resetColorFilter(500));
  }

  destroy(): void {
    this.isOver = true;
    for (const end of [...this.running.values()]) end();
    for (const owner of [SLOW_MOTION, FREEZE, HIT_STOP]) this.scene.clock?.release(owner);
    for (const cover of this.covers) cover.destroy();
    this.covers.clear();
    this.filterCover = this.blurCover = undefined;
    this.camera.resetFX();
    setLogicalZoom(this.camera, 1);
  }

  private cover(color: number, alpha: number, depth: number): Phaser.GameObjects.Image {
    const [width, height] = [WIDTH + 2 * SCREEN_MARGIN, HEIGHT + 2 * SCREEN_MARGIN];
    const image = addFieldShape(this.scene, "pixel", WIDTH / 2, HEIGHT / 2, width, color, alpha, height);
    this.covers.add(image);
    return image.setDepth(depth);
  }

  private fadeAway(cover: Phaser.GameObjects.Image, duration: number): void {
    const { alpha } = cover;
    this.serial += 1;
    void this.animate(`flash${this.serial}`, duration, "Quad.easeOut", (share) =>
      cover.setAlpha(alpha * (1 - share)),
    ).then(() => {
      this.covers.delete(cover);
      cover.destroy();
    });
  }

  /**
   * Runs one thing at a time under each name: the next takes over from the last. Tells whether it ran to its end.
   */
  private animate(
    name: string,
    duration: number,
    ease: string,
    step: (share: number, timeMs: number) => void,
  ): Promise<boolean> {
    this.running.get(name)?.();
    return new Promise((resolve) => {
      const isEndless = duration === Number.POSITIVE_INFINITY;
      const tween = this.scene.tweens.addCounter({
        from: 0,
        to: 1,
        duration: isEndless ? 1000 : duration,
        repeat: isEndless ? -1 : 0,
        ease,
        onUpdate: (counter) => step(counter.getValue() ?? 1, counter.totalElapsed),
        onComplete: () => {
          this.running.delete(name);
          resolve(true);
        },
      });
      this.running.set(name, () => {
        this.running.delete(name);
        tween.remove();
        // Once the scene has ended, what was to follow has no place any more.
        if (!this.isOver) resolve(false);
      });
    });
  }
}
