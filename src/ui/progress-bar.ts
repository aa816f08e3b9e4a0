/*
 * Draws a track with a coloured fill inside it and, if wanted, the value as text on top. The
 * setters for value and maximum store their number and go through `redraw`, which derives the
 * fill's length and the text from both. The stored value may lie above the maximum; the drawn
 * length still ends at the full bar.
 */
import type Phaser from "phaser";
import { buildTextStyle, UI_COLORS } from "../core/screen/theme";
import { onlyDefined } from "../core/storage/stored-values";
import { Pill } from "./pill";
import { ROUNDED_RECT_MARGIN, RoundedRectTextureCache } from "./rounded-rect-texture-cache";
import { UIComponent, type UIComponentOptions } from "./ui-component";

export interface ProgressBarOptions extends UIComponentOptions {
  maxValue?: number;
  currentValue?: number;
  bgColor?: number;
  fillColor?: number;
  borderColor?: number;
  /** 0: no border. */
  borderWidth?: number;
  showText?: boolean;
  textFormat?: (current: number, maximum: number) => string;
}

const DEFAULTS = {
  width: 200,
  height: 20,
  maxValue: 100,
  currentValue: 100,
  bgColor: 0x333333,
  fillColor: UI_COLORS.BAR.HP,
  borderColor: 0x000000,
  borderWidth: 1,
  showText: true,
  textFormat: (current: number, maximum: number): string => `${current}/${maximum}`,
} as const;

/** Free space between the track's edge and the fill. */
const INSET = 2;

const clamp = (value: number, most: number) => Math.min(Math.max(value, 0), most);

/** A pill-shaped bar with an optional value on it. */
export class ProgressBar extends UIComponent {
  readonly config;
  private readonly fill: Pill;
  private readonly label: Phaser.GameObjects.Text | undefined;
  private current: number;
  private maximum: number;

  constructor(scene: Phaser.Scene, options: ProgressBarOptions = {}) {
    // Spreading an option that is explicitly undefined would overwrite its default, so such
    // options are taken out first.
    const config = { ...DEFAULTS, ...onlyDefined(options) };
    super(scene, config);
    this.config = config;
    this.current = config.currentValue;
    this.maximum = config.maxValue;

    const { width, height, bgColor, borderColor, borderWidth } = config;
    const border = borderWidth > 0 ? borderColor : undefined;
    const track = RoundedRectTextureCache(
      scene,
      width,
      height,
      height / 2,
      bgColor,
      1,
      border,
      borderWidth,
    ).setPosition(-width / 2 - ROUNDED_RECT_MARGIN, -height / 2 - ROUNDED_RECT_MARGIN);
    // A pill starts at the middle of its left end, while the container's origin is the bar's
    // middle: a bar of 200 by 20 puts it at x -98, 16 high.
    this.fill = new Pill(scene, -width / 2 + INSET, 0, height - 2 * INSET, config.fillColor);
    this.container.add([track, this.fill]);

    if (config.showText) {
      const style = buildTextStyle({ fontSize: "12px", color: "#FFFFFF" });
      this.label = scene.add.text(0, 0, "", style).setOrigin(0.5);
      this.container.add(this.label);
    }
    this.redraw();
  }

  get currentValue(): number {
    return this.current;
  }

  get maxValue(): number {
    return this.maximum;
  }

  get ratio(): number {
    // Not limited: above 1 after the maximum has dropped below the value, and NaN for 0 of 0.
    return this.current / this.maximum;
  }

  setValue(value: number): this {
    this.current = clamp(value, this.maximum);
    return this.redraw();
  }

  /** Keeps the value, even one above the new maximum: the next `setValue` clamps it. */
  setMaxValue(maximum: number): this {
    // With 80 of 100, a new maximum of 50 shows "80/50" and a full bar; `setValue(80)` then stores
    // 50.
    this.maximum = maximum;
    return this.redraw();
  }

  setFillColor(color: number): this {
    this.config.fillColor = color;
    this.fill.setColor(color);
    return this;
  }

  private redraw(): this {
    // An empty bar of maximum 0 has no ratio: it counts as 0.
    const ratio = clamp(this.ratio || 0, 1);
    // For 30 of 100 in a bar 200 wide this is 196 * 0.3 = 58.8 pixels.
    this.fill.setLength((this.width - 2 * INSET) * ratio);
    // Each new text uploads a texture; the engine itself skips one that stays the same.
    this.label?.setText(this.config.textFormat(this.current, this.maximum));
    return this;
  }
}
