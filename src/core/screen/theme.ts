import type Phaser from "phaser";
import { LanguageTable } from "../config";
import { getLocale } from "../locale";
import { blendColors } from "./blend-colors";
import { density } from "./density";
import { fontMetrics } from "./font-metrics";

export const UI_COLORS = {
  THEME: {
    GOLD: 0xffd700,
    PURPLE: 0xa855f7,
    ORANGE: 0xff8c00,
    GREEN: 0x4ade80,
    BLUE: 0x60a5fa,
    RED: 0xff4444,
  },
  BG: {
    BATTLE: 0x0a0a0a,
    GRID: 0x252535,
    REALM_FANREN: 0x08081a,
    REALM_LIANQI: 0x081a0e,
    REALM_JIEDAN: 0x1a0808,
    REALM_YUANYING: 0x14081a,
    GRID_FANREN: 0x1a1a35,
    GRID_LIANQI: 0x1a351a,
    GRID_JIEDAN: 0x351a1a,
    GRID_YUANYING: 0x2e1a35,
  },
  TEXT: {
    TITLE: 0xffd700,
    PRIMARY: 0xffffff,
    SECONDARY: 0xcccccc,
    HINT: 0x888888,
    DISABLED: 0x666666,
    LINK: 0xa855f7,
    SUCCESS: 0x4ade80,
    WARNING: 0xff8c00,
    ERROR: 0xff4444,
  },
  QUALITY: {
    COMMON: 0x888888,
    UNCOMMON: 0x4ade80,
    RARE: 0x60a5fa,
    EPIC: 0xa855f7,
    LEGENDARY: 0xffd700,
    MYTHIC: 0xff4444,
  },
  BAR: {
    HP: 0xff6b6b,
    SPIRIT: 0xa855f7,
    SPIRIT_WARNING: 0xff4444,
    EXP: 0xf1c40f,
    STAMINA: 0x4ade80,
  },
  BORDER: { WIDTH: { THIN: 1, NORMAL: 2, THICK: 3 }, COLOR: { DANGER: 0xff4444 } },
  PANEL_DIMENSIONS: { STANDARD_WIDTH: 360, STANDARD_HEIGHT: 600, CORNER_RADIUS: 12 },
} as const;

export const FONT_SIZES = {
  XXXS: "10px",
  XXS: "11px",
  XS: "12px",
  SM: "13px",
  BASE: "14px",
  SM_MD: "15px",
  MD: "16px",
  MD_LG: "18px",
  LG: "20px",
  XL: "24px",
  XXL: "28px",
} as const;

export type TextStyle = Phaser.Types.GameObjects.Text.TextStyle;

/** A colour as texts take it: "#a855f7". */
export function colorToHex(color?: number): string {
  return color === undefined ? "#FFFFFF" : `#${color.toString(16).padStart(6, "0")}`;
}

/** As bright as a colour has to be for small words on a dark ground, from 0 to 255. */
const READABLE = 150;

/** The same colour, or as much paler as it needs to be read on a dark ground. */
export function readable(color: number): number {
  const brightness = 0.3 * (color >> 16) + 0.59 * ((color >> 8) & 0xff) + 0.11 * (color & 0xff);
  return blendColors(color, 0xffffff, Math.max(0, READABLE - brightness) / (255 - brightness || 1));
}

export function withTextShadow<Style extends TextStyle>(style: Style, color = "#000000", blur = 2) {
  return { ...style, shadow: { offsetX: 1, offsetY: 1, color, blur, fill: true } };
}

const { TEXT, THEME, QUALITY } = UI_COLORS;

const preset = (size: keyof typeof FONT_SIZES, color: number, bold = false) => ({
  fontSize: FONT_SIZES[size],
  color: colorToHex(color),
  ...(bold && { fontStyle: "bold" }),
});

/** The named styles. Like every other one they go through `buildTextStyle`, which adds font and sharpness. */
export const TEXT_STYLES = {
  TITLE: preset("XL", TEXT.TITLE, true),
  SUBTITLE: preset("MD_LG", TEXT.PRIMARY, true),
  BODY: preset("BASE", TEXT.PRIMARY),
  HINT: preset("SM", TEXT.HINT),
  VALUE: preset("MD", TEXT.PRIMARY, true),
  DAMAGE: withTextShadow(preset("MD_LG", THEME.RED, true)),
  HEAL: withTextShadow(preset("MD_LG", THEME.GREEN, true)),
  BUTTON: preset("MD", TEXT.PRIMARY, true),
  NAV: preset("SM", TEXT.SECONDARY),
  PANEL_TITLE: preset("LG", TEXT.PRIMARY, true),
  PANEL_SECTION: preset("MD", TEXT.PRIMARY, true),
  PANEL_LABEL: preset("BASE", TEXT.PRIMARY),
  PANEL_LABEL_MD: preset("SM_MD", TEXT.SECONDARY),
  PANEL_CAPTION: preset("XS", TEXT.HINT),
  PANEL_TOAST: preset("SM_MD", TEXT.PRIMARY, true),
  TAB_ACTIVE: preset("MD", TEXT.PRIMARY, true),
  TAB_INACTIVE: preset("MD", TEXT.SECONDARY),
  HUD: preset("XXS", TEXT.PRIMARY),
  HUD_BOLD: preset("XXS", TEXT.PRIMARY, true),
  BOSS_NAME: withTextShadow(preset("MD", TEXT.PRIMARY, true)),
  ENEMY_NAME: preset("XXXS", TEXT.PRIMARY),
  RESULT_TITLE: preset("XXL", TEXT.TITLE, true),
  RESULT_LABEL: preset("BASE", TEXT.SECONDARY),
  RESULT_VALUE: preset("MD", TEXT.PRIMARY, true),
  SKILL_NAME: preset("MD_LG", TEXT.PRIMARY, true),
  SKILL_DESC: preset("SM", TEXT.SECONDARY),
  QUALITY: {
    COMMON: preset("BASE", QUALITY.COMMON),
    UNCOMMON: preset("BASE", QUALITY.UNCOMMON),
    RARE: preset("BASE", QUALITY.RARE),
    EPIC: preset("BASE", QUALITY.EPIC),
    LEGENDARY: preset("BASE", QUALITY.LEGENDARY, true),
    MYTHIC: preset("BASE", QUALITY.MYTHIC, true),
  },
  STATUS: {
    SUCCESS: preset("BASE", TEXT.SUCCESS),
    WARNING: preset("BASE", TEXT.WARNING),
    ERROR: preset("BASE", TEXT.ERROR),
  },
} as const;

/** Texels for each logical pixel, if they aren't to be as many as the screen has. */
let textResolution: number | undefined;
const styles = new Map<string, TextStyle>();

/** For texts that are styled from now on. */
export function setTextResolution(resolution: number): void {
  if (resolution === (textResolution ?? density())) return;
  textResolution = resolution;
  styles.clear();
}

/** Outlines are drawn two pixels thicker than asked, so that they still read on a small screen. */
const thickenStroke = (thickness?: number): number | undefined =>
  thickness === undefined ? undefined : thickness + 2;

/**
 * The finished style of a label: the language's font, sharp at this screen's density. Equal requests share one
 * object, so never change it.
 */
export function buildTextStyle(request: TextStyle): TextStyle {
  const key = JSON.stringify(request);
  let style = styles.get(key);
  if (!style) {
    style = {
      fontFamily: LanguageTable[getLocale()].fontFamily,
      resolution: textResolution ?? density(),
      ...request,
    };
    const { fontStyle = "", fontSize = "16px", fontFamily } = style;
    const size = typeof fontSize === "number" ? `${fontSize}px` : fontSize;
    const metrics = fontMetrics(`${fontStyle} ${size} ${fontFamily}`.trim());
    if (metrics) style.metrics = metrics;
    if (request.strokeThickness !== undefined) style.strokeThickness = thickenStroke(request.strokeThickness);
    styles.set(key, style);
  }
  return style;
}
