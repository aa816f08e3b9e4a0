/*
 * Draws a two-state switch whose lit plate lies over a grey one, so that fading the lit plate
 * changes the colour. A tap plays a sound, flips the state through `set`, then reports it; a call
 * to `set` from outside takes the same path without the report.
 */
import type Phaser from "phaser";
import { SFX_KEYS } from "../core/audio/audio-assets";
import { audioSystem } from "../core/audio/audio-system";
import { addFieldShape } from "./field-shapes";
import { onClick } from "./press";
import { RoundedRectTextureCache, type StretchedBox } from "./rounded-rect-texture-cache";
import { UIComponent, type UIComponentOptions } from "./ui-component";

interface SwitchOptions extends UIComponentOptions {
  readonly isOn: boolean;
  readonly change: (isOn: boolean) => void;
}

const SIZE = { width: 48, height: 26 };
const KNOB = 20;
/**
 * The knob's middle moves 11 to either side, which leaves 3 between the knob and the plate's edge:
 * 24 - 11 - 10.
 */
const TRAVEL = (SIZE.width - SIZE.height) / 2;

/** On or off, by a tap. */
export class Switch extends UIComponent {
  private readonly light: StretchedBox;
  private readonly knob: Phaser.GameObjects.Image;
  private on: boolean;

  constructor(scene: Phaser.Scene, { isOn, change, ...place }: SwitchOptions) {
    super(scene, { ...SIZE, ...place });
    this.on = isOn;
    const plate = (fill: number, border: number) =>
      RoundedRectTextureCache(scene, SIZE.width, SIZE.height, SIZE.height / 2, fill, 1, border, 1).setOrigin(
        0.5,
      );
    this.light = plate(0x2f9e55, 0x6fdc92).setAlpha(isOn ? 1 : 0);
    this.knob = addFieldShape(scene, "disc", isOn ? TRAVEL : -TRAVEL, 0, KNOB, 0xffffff);
    const area = scene.add.zone(0, 0, SIZE.width + 16, 44).setInteractive({ useHandCursor: true });
    this.container.add([plate(0x4a4a5c, 0x77778a), this.light, this.knob, area]);
    onClick(area, () => {
      audioSystem.playSFXIfExists(SFX_KEYS.buttonClick);
      // State first, report second: `change` may itself call `set` to turn the switch back.
      this.set(!this.on);
      change(this.on);
    });
  }

  /** Shows another state, and tells nobody. */
  set(isOn: boolean): this {
    this.on = isOn;
    const { tweens } = this.scene;
    // Without this, a quick second tap would leave two tweens pulling the knob and the light
    // opposite ways.
    tweens.killTweensOf([this.light, this.knob]);
    tweens.add({ targets: this.knob, x: isOn ? TRAVEL : -TRAVEL, duration: 150, ease: "Sine.easeOut" });
    tweens.add({ targets: this.light, alpha: isOn ? 1 : 0, duration: 150 });
    return this;
  }
}
