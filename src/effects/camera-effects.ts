import type Phaser from "phaser";
import type { BattleClock } from "../battle/battle-clock";
import { LAYER } from "../combat/layers";
import { GameConfig } from "../core/config";
import { getLogicalView, setLogicalZoom, shakeByPixels, shakeCamera } from "../core/screen/density";
import { addFieldShape } from "../ui/field-shapes";
import { type ColorFilterName, filterColor } from "./color-filter-catalogue";
import { addEdgeFrame } from "./edge-frame";
import { SCREEN_MARGIN } from "./shape-layer";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
const FILTER_ALPHA = 0.2;
const EDGE = 80;

const MIDDLE = { x: WIDTH / 2, y: HEIGHT / 2 };

/** The names under which it asks the battle's clock to be slow. */
const HIT_STOP = "cameraHitStop";
const SLOW_MOTION = "cameraSlowMotion";
const FREEZE = "cameraFreeze";

interface Spot {
  readonly x: number;
  readonly y: number;
}

/** Only a battle has a clock that can be slowed; elsewhere time goes on. */
type OwnerScene = Phaser.Scene & { readonly clock?: BattleClock };

/** Flashes, filters, zooms, shakes and slow moments for one scene. Times are the player's, places the screen's. */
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
  private target: Spot | undefined;
  private lerp = 0;
  private speed = 1;
  private serial = 0;

  constructor(private readonly scene: OwnerScene) {
    this.camera = scene.cameras.main;
  }

  /** Whether it moves the view by now. */
  get isMovingView(): boolean {
    return this.target !== undefined || this.running.has("view");
  }

  /** While off, flashes, shakes and slow moments are left out. */
  setEnabled(enabled: boolean): void {
    this.isEnabled = enabled;
  }

  flash(color = 0xffffff, duration = 100, alpha = 0.8): void {
    if (this.isEnabled) this.fadeAway(this.cover(color, alpha, LAYER.FLASH), duration);
  }

  edgeFlash(color = 0xff0000, duration = 200, alpha = 0.5): void {
    const frame = addEdgeFrame(this.scene, color, alpha, EDGE, LAYER.FLASH);
    this.covers.add(frame);
    this.fadeAway(frame, duration);
  }

  async setColorFilter(name: ColorFilterName, duration = 300): Promise<void> {
    const from = this.filter;
    this.filter = name;
    this.filterCover ??= this.cover(0xffffff, FILTER_ALPHA, LAYER.COLOR_FILTER).setBlendMode("MULTIPLY");
    const cover = this.filterCover.setVisible(name !== "normal");
    await this.animate("filter", duration, "Quad.easeInOut", (share) =>
      cover.setTint(filterColor(from, name, share)),
    );
  }

  resetColorFilter(duration = 300): Promise<void> {
    return this.setColorFilter("normal", duration);
  }

  /** Dims the screen, as if it were out of focus. */
  showBlur(strength = 0.5): void {
    this.running.get("blur")?.();
    this.blurCover ??= this.cover(0x000000, 0, LAYER.BLUR);
    this.blurCover.setAlpha(0.3 * strength);
  }

  async hideBlur(duration = 200): Promise<void> {
    const { blurCover } = this;
    if (!blurCover) return;
    const { alpha } = blurCover;
    await this.animate("blur", duration, "Quad.easeOut", (share) => blurCover.setAlpha(alpha * (1 - share)));
  }

  // ---- Where the view is. One thing at a time moves it.

  /** With `andBack` it returns in as much time again, after `holdMs`. */
  async zoomTo(zoom: number, duration: number, andBack = false, holdMs = 0): Promise<void> {
    const start = getLogicalView(this.camera).zoom;
    const hasArrived = await this.moveView(zoom, duration);
    if (!andBack || !hasArrived) return;
    if (holdMs === 0 || (await this.moveView(zoom, holdMs))) await this.moveView(start, duration);
  }

  /** Quickly in, a short hold, and back. */
  impactZoom(zoom = 1.15, duration = 150): Promise<void> {
    return this.zoomTo(zoom, 0.3 * duration, true, 0.2 * duration);
  }

  /** Brings a place to the middle and closer. */
  async focusZoom(x: number, y: number, zoom = 1.3, duration = 500): Promise<void> {
    await this.moveView(zoom, duration, { x, y });
  }

  /** The view breathes between the two, until `stopPulseZoom`. */
  pulseZoom(min = 0.98, max = 1.02, period = 1000): void {
    const [middle, reach] = [(min + max) / 2, (max - min) / 2];
    const swing = (share: number) =>
      setLogicalZoom(this.camera, middle + reach * Math.sin(2 * Math.PI * share));
    void this.animate("view", period, "Linear", swing, true);
  }

  stopPulseZoom(duration = 300): Promise<void> {
    return this.zoomTo(1, duration);
  }

  /** Keeps a thing in the middle: each `update` goes so much of the way there. Without one the view is free again. */
  setTrackTarget(target?: Spot, lerp = 0.1): void {
    this.target = target;
    this.lerp = lerp;
  }

  update(): void {
    if (!this.target) return;
    const { zoom, x, y } = getLogicalView(this.camera);
    const { target, lerp } = this;
    setLogicalZoom(this.camera, zoom, x + (target.x - x) * lerp, y + (target.y - y) * lerp);
  }

  /** A fraction of the screen's size. */
  shake(intensity = 0.01, duration = 200): void {
    if (this.isEnabled) shakeCamera(this.camera, duration, intensity);
  }

  /** In pixels at its start; it calms down. */
  directionalShake(direction: "horizontal" | "vertical" | "both", intensity = 5, duration = 200): void {
    const along = (other: "horizontal" | "vertical") => (direction === other ? 0 : intensity);
    shakeByPixels(this.camera, duration, along("vertical"), along("horizontal"));
  }

  // ---- How fast time passes

  /** Time gets slow smoothly, stays so, and gets its pace back. */
  async slowMotion(scale = 0.3, duration = 1000, easeIn = 200, easeOut = 300): Promise<void> {
    const { clock } = this.scene;
    if (!this.isEnabled || !clock) return;
    const go = (speed: number, ms: number, ease: string) => {
      const from = this.speed;
      return this.animate("speed", ms, ease, (share) => {
        this.speed = from + (speed - from) * share;
        clock.slow(SLOW_MOTION, this.speed);
      });
    };
    const isOver =
      (await go(scale, easeIn, "Quad.easeOut")) &&
      (await go(scale, duration, "Linear")) &&
      (await go(1, easeOut, "Quad.easeIn"));
    if (isOver) clock.release(SLOW_MOTION);
  }

  /** All of the field stands still under a white flash. */
  async timeFreeze(duration = 500): Promise<void> {
    if (!this.isEnabled) return;
    this.flash(0xffffff, 100, 0.5);
    this.scene.clock?.slow(FREEZE, 0, duration);
    await this.animate("freeze", duration, "Linear", () => {});
  }

  hitStop(duration = 50): void {
    this.scene.clock?.slow(HIT_STOP, 0.1, duration);
  }

  // ---- Several at once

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
    for (const owner of [HIT_STOP, SLOW_MOTION, FREEZE]) this.scene.clock?.release(owner);
    this.target = undefined;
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

  private moveView(zoom: number, duration: number, { x, y }: Spot = MIDDLE): Promise<boolean> {
    const from = getLogicalView(this.camera);
    return this.animate("view", duration, "Quad.easeInOut", (share) => {
      const on = (start: number, end: number) => start + (end - start) * share;
      setLogicalZoom(this.camera, on(from.zoom, zoom), on(from.x, x), on(from.y, y));
    });
  }

  /**
   * Runs one thing at a time under each name: the next takes over from the last. Tells whether it ran to its end.
   */
  private animate(
    name: string,
    duration: number,
    ease: string,
    step: (share: number) => void,
    isEndless = false,
  ): Promise<boolean> {
    this.running.get(name)?.();
    return new Promise((resolve) => {
      const tween = this.scene.tweens.addCounter({
        from: 0,
        to: 1,
        duration,
        ease,
        repeat: isEndless ? -1 : 0,
        onUpdate: (counter) => step(counter.getValue() ?? 1),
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
