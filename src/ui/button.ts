/*
 * Builds a button from three layers in one container: a rounded background, a centred label and an
 * input zone on top. Options are merged over defaults once, in the constructor. After that only
 * the label's text and the enabled flag change, and both the press feedback and the click ask for
 * that flag.
 */
import type Phaser from "phaser";
import { translate } from "../core/locale";
import { buildTextStyle, colorToHex, UI_COLORS } from "../core/screen/theme";
import { onlyDefined } from "../core/storage/stored-values";
import { fitText } from "./fit-text";
import { outline } from "./label";
import { applyButtonPressFeedback, onClick } from "./press";
import { ROUNDED_RECT_MARGIN, RoundedRectTextureCache } from "./rounded-rect-texture-cache";
import { UIComponent, type UIComponentOptions } from "./ui-component";

interface ButtonOptions extends UIComponentOptions {
  text?: string;
  fontSize?: number;
  bold?: boolean;
  bgColor?: number;
  textColor?: number;
  /** Around the letters, in black: for grounds on which they would be faint. */
  outlineWidth?: number;
  borderColor?: number;
  /** 0: no border. */
  borderWidth?: number;
  cornerRadius?: number;
  onClick?: () => void;
}

const DEFAULTS = {
  width: 150,
  height: 45,
  fontSize: 16,
  bgColor: 0x8b4513,
  textColor: UI_COLORS.THEME.GOLD,
  borderColor: UI_COLORS.THEME.GOLD,
  borderWidth: 2,
  cornerRadius: 8,
} as const;

/** A labelled button. It acts when a finger that pressed it lets go of it. */
export class Button extends UIComponent {
  /**
   * Holds the values from construction: `setText` and `setEnabled` don't write to it.
   */
  readonly config;
  private readonly label: Phaser.GameObjects.Text;
  private isEnabled = true;

  constructor(scene: Phaser.Scene, options: ButtonOptions = {}) {
    // Later spreads win, so an option replaces its default, and the translated text stands only
    // where none is given.
    const config = { ...DEFAULTS, text: translate("buttons.default"), ...onlyDefined(options) };
    super(scene, config);
    this.config = config;

    const { width, height, cornerRadius, bgColor, borderColor, borderWidth } = config;
    const border = borderWidth > 0 ? borderColor : undefined;
    const background = RoundedRectTextureCache(
      scene,
      width,
      height,
      cornerRadius,
      bgColor,
      1,
      border,
      borderWidth,
    ).setPosition(-width / 2 - ROUNDED_RECT_MARGIN, -height / 2 - ROUNDED_RECT_MARGIN);

    // A missing or zero `outlineWidth` spreads nothing, so the style gets no outline keys.
    const style = buildTextStyle({
      fontSize: `${config.fontSize}px`,
      color: colorToHex(config.textColor),
      ...(options.bold && { fontStyle: "bold" }),
      ...(options.outlineWidth && outline(options.outlineWidth)),
    });
    // Starts empty, so that the first text goes through the same fitting as later ones.
    this.label = scene.add.text(0, 0, "", style).setOrigin(0.5);
    this.setText(config.text);

    const hitArea = scene.add.zone(0, 0, width, height).setInteractive({ useHandCursor: true });
    this.container.add([background, this.label, hitArea]);
    // Passed as a function, since the flag may change after this call.
    applyButtonPressFeedback(hitArea, this.container, () => this.isEnabled);
    onClick(hitArea, () => {
      if (this.isEnabled) config.onClick?.();
    });
  }

  get enabled(): boolean {
    return this.isEnabled;
  }

  setText(text: string): this {
    // 8 pixels stay free on each side: a width of 150 leaves 134 for the text.
    fitText(this.label.setText(text), this.width - 16);
    return this;
  }

  setEnabled(enabled: boolean): this {
    this.isEnabled = enabled;
    // Replaces whatever alpha the container had. The zone stays interactive, so the flag alone
    // holds clicks back.
    this.container.setAlpha(enabled ? 1 : 0.5);
    return this;
  }
}
