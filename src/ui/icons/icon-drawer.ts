import type { Sketch } from "./sketch";

/**
 * Paints one icon. It fills the square from -1 to 1; what reaches farther than 8 pixels beyond that is cut off.
 * The colour is never 0, and many pictures have colours of their own instead.
 */
export type IconDrawer = (sketch: Sketch, color: number) => void;
