import type { Pen } from "../shapes";

/**
 * Paints one icon around the pen's origin, in logical pixels, y growing downward. The icon fills the square of
 * `size`; what reaches farther than 8 pixels beyond it is cut off. The colour is never 0.
 */
export type IconDrawer = (pen: Pen, size: number, color: number) => void;
