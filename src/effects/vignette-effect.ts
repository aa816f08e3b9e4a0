/*
 * Keeps at most one coloured frame around the screen and changes its opacity, at once or by
 * tweens. Showing, fading and pulsing all work on that frame, and each first ends the tweens still
 * running on it, so that two never pull at its opacity together.
 */
import type Phaser from "phaser";
import { LAYER } from "../combat/layers";
import { addEdgeFrame } from "./edge-frame";
import type { ShapeLayer } from "./shape-layer";

const REACH = 100;

/** A colour that closes in from the edges of the screen; the middle, where the fight is, stays clear. */
export class VignetteEffect {
  private frame: ShapeLayer | undefined;
  private color = 0;
  private isEnabled = true;

  constructor(private readonly scene: Phaser.Scene) {}

  show(intensity = 0.3, color = 0x000000): void {
    if (!this.isEnabled) return;
    // The colour is part of the frame, so another one needs a new frame. The second test matters
    // at first, when black equals the initial colour but nothing exists yet.
    if (color !== this.color || !this.frame) {
      this.hide();
      this.color = color;
      // Built at full strength, so that the object's own alpha alone sets the intensity.
      this.frame = addEdgeFrame(this.scene, color, 1, REACH, LAYER.VIGNETTE);
    }
    this.scene.tweens.killTweensOf(this.frame);
    this.frame.setAlpha(intensity);
  }

  hide(): void {
    if (!this.frame) return;
    this.scene.tweens.killTweensOf(this.frame);
    this.frame.destroy();
    this.frame = undefined;
  }

  setEnabled(enabled: boolean): void {
    // Enabling again brings nothing back; that takes a new show, fadeIn or pulse.
    this.isEnabled = enabled;
    if (!enabled) this.hide();
  }

  fadeIn(duration = 500, intensity = 0.3, color = 0x000000): Promise<void> {
    this.show(0, color);
    return this.fade(intensity, duration, "Quad.easeOut");
  }

  async fadeOut(duration = 500): Promise<void> {
    await this.fade(0, duration, "Quad.easeIn");
    this.hide();
  }

  /** The colour swells and ebbs, until it's shown, faded or hidden otherwise. */
  pulse(min = 0.2, max = 0.5, period = 1000): void {
    this.show(min, this.color);
    // Still missing if the effect is disabled, as show then does nothing.
    if (!this.frame) return;
    this.scene.tweens.add({
      targets: this.frame,
      alpha: max,
      duration: period / 2,
      ease: "Sine.easeInOut",
      yoyo: true,
      repeat: -1,
    });
  }

  destroy(): void {
    this.hide();
  }

  private fade(alpha: number, duration: number, ease: string): Promise<void> {
    const { frame, scene } = this;
    // Without a frame there is nothing to wait for, so fadeIn while disabled resolves at once.
    if (!frame) return Promise.resolve();
    scene.tweens.killTweensOf(frame);
    return new Promise((resolve) => {
      scene.tweens.add({ targets: frame, alpha, duration, ease, onComplete: () => resolve() });
    });
  }
}
