/*
 * Looks up an element's colour as a number by its exact name; a name not in the table gets the
 * theme's gold.
 */
import { UI_COLORS } from "../core/theme";

const COLORS: Readonly<Record<string, number>> = {
  sword: 0x87ceeb,
  fire: 0xff5722,
  earth: 0x8b7355,
  lightning: 0xffeb3b,
  wind: 0x4caf50,
  ice: 0x00bcd4,
  poison: 0x9932cc,
  dark: 0x4b0082,
  illusion: 0xdda0dd,
  spirit: 0x4488ff,
  wuxing: 0xffd700,
  dragon: 0x4169e1,
};

/** An element's colour on cards and slots. */
export const elementColor = (element: string): number => COLORS[element] ?? UI_COLORS.THEME.GOLD;
