/*
 * Holds outlines and small painters for icon drawers, in the measure of `Sketch`: the origin is
 * the icon's middle and y grows downwards. The strings are path data that `Sketch.path` flattens
 * into polygons. Depth comes from the order of painting alone, so a call moved up or down may hide
 * another.
 */
import { BLACK, GOLD, GOLD_GLEAM, GOLD_SHADE, WHITE } from "./palette";
import type { Sketch } from "./sketch";

/** Outlines that more than one icon shows. */
export const EGG = "M0-.92C.4-.92.74-.3.74.2C.74.66.42.94 0 .94C-.42.94-.74.66-.74.2C-.74-.3-.4-.92 0-.92Z";
export const DROP = "M0-.92C.1-.5.62-.12.62.34C.62.7.34.94 0 .94C-.34.94-.62.7-.62.34C-.62-.12-.1-.5 0-.92Z";
export const BOLT = "M.2-.94L-.54.14L-.08.14L-.24.94L.54-.2L.08-.2L.42-.94Z";
export const HIDE =
  "M-.24-.86L.24-.86C.32-.64.52-.66.88-.78L.8-.44C.6-.34.56-.18.56 0C.56.2.62.32.84.46L.8.8C.5.66.3.62.2.76" +
  "L-.2.76C-.3.62-.5.66-.8.8L-.84.46C-.62.32-.56.2-.56 0C-.56-.18-.6-.34-.8-.44L-.88-.78C-.52-.66-.32-.64-.24-.86Z";

/** A stone with its point up and its girdle low. */
export function stone(
  s: Sketch,
  top: number,
  side: number,
  girdle: number,
  bottom: number,
  color: number,
): void {
  s.polygon([0, top, side, girdle, 0, bottom, -side, girdle], color);
}

/** A drop of anything, with the light on its upper left. */
export function drop(s: Sketch, body: number, inner: number, gleam: number): void {
  s.path(DROP, body);
  // The smaller copy leaves a rim of `body`. Its half width is 0.62 × 0.84, about 0.52, and it
  // sits 0.03 to the left, so the rim is about 0.07 wide on the left and 0.13 on the right.
  s.placed({ x: -0.03, y: 0.04, scale: 0.84 }, () => s.path(DROP, inner));
  s.disc(-0.18, 0.22, 0.22, gleam, 0.8);
  s.disc(-0.22, 0.12, 0.11, WHITE, 0.8);
}

/** A dragon that looks at you: antlers, mane, whiskers and a broad snout. */
export function dragonHead(s: Sketch, dark: number, light: number, gleam: number): void {
  // Antlers and mane go first, because the face has to cover the antlers' roots.
  s.both(() => {
    s.stroke("M-.2-.36C-.26-.6-.5-.62-.46-.92", 3, GOLD_SHADE);
    s.stroke("M-.34-.6L-.14-.84", 2.4, GOLD_SHADE);
    s.path("M-.36-.4L-.96-.5L-.7-.16L-.98.06L-.64.16L-.8.48L-.36.46Z", dark);
  });
  s.path(
    "M0-.44C.34-.5.6-.22.56.1C.52.34.4.42.38.64C.36.84.18.94 0 .94C-.18.94-.36.84-.38.64C-.4.42-.52.34-.56.1C-.6-.22-.34-.5 0-.44Z",
    light,
  );
  // The right half of the outline above, closed by a curve through the middle. Change the two
  // together, or the shade leaves the face.
  s.path("M0-.44C.34-.5.6-.22.56.1C.52.34.4.42.38.64C.36.84.18.94 0 .94C.1.6.14 0 0-.44Z", dark, 0.45);
  s.path("M-.1-.34L.06-.34L.1.34L-.14.34Z", gleam, 0.7);
  s.both(() => {
    s.path("M-.5-.14L-.12.08C-.2.24-.42.2-.5-.14Z", 0xffdd00);
    s.line([-0.3, 0, -0.27, 0.15], 1.2, BLACK);
    s.stroke("M-.3.66C-.5.6-.62.9-.88.7", 1.5, GOLD);
    s.disc(-0.15, 0.56, 0.07, BLACK, 0.7);
  });
  s.stroke("M-.2.78Q0 .86.2.78", 1.2, BLACK, 0.5);
  s.disc(0, -0.28, 0.09, GOLD_GLEAM);
}
