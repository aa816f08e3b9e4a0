import { UI_COLORS } from "../../core/screen/theme";

/** What the icons are made of, so that gold is the same gold in all of them. */
export const { GOLD, PURPLE, ORANGE, GREEN, BLUE, RED } = UI_COLORS.THEME;
export const BLACK = 0x000000;
export const WHITE = 0xffffff;
export const GOLD_SHADE = 0xcc9900;
export const GOLD_GLEAM = 0xffee88;
export const WOOD = 0x8b4513;
export const WOOD_SHADE = 0x5d3a1a;
export const WOOD_GLEAM = 0xa0522d;
export const PAPER = 0xfffaf0;
export const INK = 0x1a1a2e;
