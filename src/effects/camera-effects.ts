import type Phaser from "phaser";
import type { BattleClock } from "../battle/battle-clock";
import { GameConfig } from "../core/config";
import { getLogicalZoom, setLogicalZoom, shakeCamera } from "../core/screen/density";
import { addFieldShape } from "../ui/field-shapes";
import { type ColorFilterName, filterColor } from "./color-filter-catalogue";
import { addEdgeFrame } from "./edge-frame";
import { SCREEN_MARGIN } from "./shape-layer";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
const FLASH_DEPTH = 4000;
const FILTER_DEPTH = 3850;
const FILTER_ALPHA = 0.2;
const EDGE = 80;

const HIT_STOP = "cameraHitStop";

/** Only a battle has a clock that can be slowed; elsewhere a hit doesn't stop. */
type OwnerScene = Phaser.Scene & { readonly clock?: BattleClock };

/** Flashes, filters, zooms and shakes for one scene. */
export class CameraEffects {
  private readonly camera: Phaser.Cameras.Scene2D.Camera;
  /** What runs now, each with what ends it at once. */
  private readonly running = new Map<string, () => void>();
  private readonly covers = new Set<Phaser.GameObjects.Image>();
  private isEnabled = true;
  private isOver = false;
  private filter: ColorFilterName = "normal";
  private filterCover: Phaser.GameObjects.Image | undefined;
  private serial = 0;

  constructor(private readonly scene: OwnerScene) {
    this.camera = scene.cameras.main;
  }

  /** While off, flashes and shakes are left out. */
  setEnabled(enabled: boolean): void {
    this.isEnabled = enabled;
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

  /** A fraction of the screen's size. */
  shake(intensity = 0.01, duration = 200): void {
    if (this.isEnabled) shakeCamera(this.camera, duration, intensity);
  }

  hitEffect(intensity = 1): void {
    this.shake(0.005 * intensity, 100);
    this.edgeFlash(0xff0000, 150, 0.3 * intensity);
    if (intensity > 0.5) this.scene.clock?.slow(HIT_STOP, 0.1, 30);
  }

  async reviveEffect(): Promise<void> {
    this.flash(0xffffff, 200, 0.8);
    await this.setColorFilter("holy", 300);
    this.scene.time.delayedCall(500, () => this.resetColorFilter(500));
  }

  destroy(): void {
    this.isOver = true;
    for (const end of [...this.running.values()]) end();
    this.scene.clock?.release(HIT_STOP);
    for (const cover of this.covers) cover.destroy();
    this.covers.clear();
    this.filterCover = undefined;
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
    step: (share: number) => void,
  ): Promise<boolean> {
    this.running.get(name)?.();
    return new Promise((resolve) => {
      const tween = this.scene.tweens.addCounter({
        from: 0,
        to: 1,
        duration,
        ease,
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
