/*
 * Paints the icons of the system and navigation keys on a sketch that the renderer has already
 * centred and scaled. Drawers that take `color` mix shades and lights from it with `darker` and
 * `lighter`; those that take only the sketch look the same in whatever colour is asked for.
 * Pictures build up from back to front, with shadows beneath what throws them and glints above
 * what they lie on. Positions are in halves of the icon's size, while line widths and corners are
 * in pixels of an icon of 32.
 */
import type { IconKeyOf } from "./icon-catalogue";
import type { IconDrawer } from "./icon-drawer";
import { EGG } from "./motifs";
import {
  BLACK,
  GOLD,
  GOLD_GLEAM,
  GREEN,
  ORANGE,
  PAPER,
  RED,
  WHITE,
  WOOD,
  WOOD_GLEAM,
  WOOD_SHADE,
} from "./palette";
import { darker, lighter, px, type Sketch } from "./sketch";

/** The tinted disc that the plain symbols share as their seat. */
function seat(s: Sketch, color: number, inner = 0.78): void {
  // Both discs are translucent: their tints add up in the middle and the background shows through.
  s.disc(0, 0, 0.95, darker(color, 0.25), 0.3);
  s.disc(0, 0, inner, color, 0.15);
}

/** Symbols to press, in the colour asked for, and the pictures of the navigation bar. */
export const SYSTEM_ICON_DRAWERS: Record<IconKeyOf<"system" | "navigation">, IconDrawer> = {
  close(s, color) {
    s.disc(0.03, 0.03, 0.95, BLACK, 0.1);
    s.disc(0, 0, 0.95, darker(color, 0.25), 0.35);
    s.disc(0, 0, 0.75, color, 0.15);
    // The mirroring happens inside the shift, so both bars' shadows fall to the lower right. With
    // `both` outside, the mirrored shadow would fall to the left.
    s.shadow(() => s.both(() => s.line([-0.5, -0.5, 0.5, 0.5], 4, BLACK, 0.15)));
    s.both(() => s.line([-0.5, -0.5, 0.5, 0.5], 3.5, color));
  },

  settings(s, color) {
    // Shadow and gear share this geometry. Eight teeth at k / 4 half turns stand 45 degrees apart;
    // they start at 0.4, well within the disc of 0.74 that later hides their inner ends.
    const teeth = (paint: number, alpha: number) => {
      for (let k = 0; k < 8; k++) {
        s.placed({ turn: k / 4 }, () => s.box(0.4, 0.98, -0.19, 0.19, 2, paint, alpha));
      }
    };
    s.shadow(() => teeth(BLACK, 0.15));
    teeth(color, 1);
    s.disc(0, 0, 0.74, color);
    // Leaves a dark groove between the radii 0.44 and 0.56 once the next disc is on it.
    s.disc(0, 0, 0.56, darker(color, 0.25));
    s.disc(0, 0, 0.44, color);
    s.disc(-0.108, -0.108, 0.2, lighter(color, 0.3), 0.6);
    s.disc(0, 0, 0.2, 0x222222);
  },

  back(s, color) {
    const head = [-0.56, 0, 0.308, -0.56, 0.308, 0.56];
    seat(s, color);
    s.shadow(() => s.polygon(head, BLACK, 0.12));
    s.polygon(head, color);
    s.polygon([-0.336, -0.084, 0.168, -0.392, 0.168, -0.084], lighter(color, 0.3), 0.5);
  },

  home(s, color) {
    const roof = [-0.95, 0, 0, -0.9, 0.95, 0];
    s.box(-0.54, 0.7, 0.02, 0.82, 0, BLACK, 0.12);
    s.box(-0.66, 0.66, -0.05, 0.85, 0, darker(color, 0.25));
    s.box(-0.66, -0.2, 0, 0.85, 0, color, 0.7);
    // Belongs between wall and roof: it has to darken the wall and still lie under the roof.
    s.shadow(() => s.polygon(roof, BLACK, 0.12));
    s.polygon(roof, color);
    s.polygon([-0.8, -0.04, 0, -0.8, -0.05, -0.04], lighter(color, 0.25), 0.5);
    s.box(-0.2, 0.2, 0.26, 0.85, { tl: 3, tr: 3 }, 0x5d4037);
    s.disc(0.09, 0.56, 0.07, GOLD, 0.8);
    s.both(() => s.box(-0.54, -0.3, 0.18, 0.42, 0, 0x87ceeb, 0.8));
  },

  arrow_left(s, color) {
    s.polygon([-0.8, 0, 0.8, -1, 0.8, 1], color);
  },

  arrow_right(s, color) {
    s.polygon([0.8, 0, -0.8, -1, -0.8, 1], color);
  },

  arrow_up(s, color) {
    s.polygon([0, -0.8, -1, 0.8, 1, 0.8], color);
  },

  // The tick and the inner disc stay green for any `color`, which tints only the outer disc.
  check(s, color) {
    const tick = [-0.4, 0, -0.1, 0.4, 0.5, -0.3];
    s.disc(0, 0, 0.95, darker(color, 0.25), 0.3);
    s.disc(0, 0, 0.78, GREEN, 0.2);
    s.shadow(() => s.line(tick, 5, BLACK, 0.12));
    s.line(tick, 4, GREEN);
  },

  warning(s, color) {
    s.polygon([0.02, -0.95, -0.98, 0.52, 1.02, 0.52], BLACK, 0.15);
    s.polygon([0, -0.95, -0.98, 0.5, 0.98, 0.5], darker(color, 0.3));
    s.polygon([0, -0.78, -0.82, 0.42, 0.82, 0.42], color);
    s.polygon([-0.6, 0.35, 0, -0.55, -0.15, 0.35], lighter(color, 0.25), 0.5);
    // The bar ends at 0.03 and the dot begins at 0.25 - 0.1 = 0.15, which leaves the gap of an
    // exclamation mark.
    s.box(-0.08, 0.08, -0.45, 0.03, 2, BLACK, 0.9);
    s.disc(0, 0.25, 0.1, BLACK, 0.9);
  },

  arrow_guide(s, color) {
    s.polygon([1, 0, 0, -0.8, 0, 0.8], color);
    s.box(-0.6, 0, -0.3, 0.3, 0, color);
  },

  pause(s, color) {
    seat(s, color, 0.8);
    s.shadow(() => s.both(() => s.box(-0.6, -0.24, -0.55, 0.55, 3, BLACK, 0.15)));
    s.both(() => s.box(-0.6, -0.24, -0.55, 0.55, 3, color));
    // The glints are not mirrored, since the light comes from the left on both bars. So the loop
    // takes each bar's left edge: -0.6, and 0.24 for the mirrored one, each inset by 2 / 16 =
    // 0.125.
    for (const left of [-0.6, 0.24]) {
      const x = left + px(2);
      const y = -0.55 + px(2);
      s.box(x, x + 0.126, y, y + 0.66, 0, lighter(color, 0.3), 0.5);
    }
  },

  play(s, color) {
    // The corners average (-0.256 - 0.256 + 0.544) / 3, about 0.01, so the triangle's centre of
    // gravity sits on the seat's middle although its tip reaches further out than its base.
    const head = [-0.256, -0.64, -0.256, 0.64, 0.544, 0];
    seat(s, color, 0.8);
    s.shadow(() => s.polygon(head, BLACK, 0.15));
    s.polygon(head, color);
    s.polygon([-0.224, -0.448, -0.224, 0.128, 0.128, -0.16], lighter(color, 0.3), 0.5);
  },

  gift(s, color) {
    s.box(-0.6, 0.78, -0.08, 0.96, 4, BLACK, 0.12);
    s.box(-0.68, 0.68, -0.1, 0.9, 4, darker(color, 0.25));
    s.box(-0.6, -0.06, -0.05, 0.72, 2, color, 0.8);
    s.box(-0.86, 0.86, -0.42, -0.06, 4, color);
    s.box(-0.76, 0.4, -0.37, -0.25, 2, lighter(color, 0.2), 0.5);
    // The ribbon runs over lid and box in one piece, so it comes after both.
    s.box(-0.13, 0.13, -0.42, 0.9, 0, GOLD);
    s.box(-0.08, 0, -0.42, 0.86, 0, GOLD_GLEAM, 0.5);
    // `both` wraps `placed`, so the tilt is mirrored along with the place. The turn of 0.12 (21.6
    // degrees) brings the left loop's inner end down to about (-0.04, -0.52), where the knot
    // covers it.
    s.both(() => s.placed({ x: -0.3, y: -0.62, turn: 0.12 }, () => s.ellipse(0, 0, 0.56, 0.34, GOLD)));
    s.both(() => s.placed({ x: -0.32, y: -0.62, turn: 0.12 }, () => s.ellipse(0, 0, 0.26, 0.12, 0x8b6914)));
    s.disc(0, -0.52, 0.14, GOLD);
    s.disc(-0.04, -0.56, 0.05, GOLD_GLEAM, 0.6);
  },

  upgrade(s, color) {
    // Head and shaft are one outline, so the translucent shadow gets no darker patch where two
    // shapes would overlap.
    const arrow = [0, -0.68, -0.56, 0, -0.22, 0, -0.22, 0.56, 0.22, 0.56, 0.22, 0, 0.56, 0];
    seat(s, color);
    s.shadow(() => s.polygon(arrow, BLACK, 0.12));
    s.polygon(arrow, color);
    s.polygon([-0.38, -0.06, 0, -0.52, 0, -0.06], lighter(color, 0.3), 0.5);
    s.box(-0.16, -0.02, 0, 0.48, 0, lighter(color, 0.25), 0.5);
  },

  shop(s) {
    s.box(-0.8, 0.94, -0.15, 0.95, 2, BLACK, 0.2);
    s.box(-0.74, 0.74, -0.4, 0.5, 0, 0x3d2314);
    s.both(() => s.box(-0.86, -0.72, -0.4, 0.88, 0, WOOD_SHADE));
    s.disc(-0.42, 0.14, 0.17, 0x00ced1);
    s.disc(0, 0.14, 0.17, GOLD);
    s.disc(0.42, 0.14, 0.17, 0xcd5c5c);
    s.disc(-0.47, 0.08, 0.06, WHITE, 0.6);
    // Painted after the wares, whose discs reach down to 0.31, so that they seem to stand behind
    // the counter.
    s.box(-0.94, 0.94, 0.24, 0.9, 3, WOOD);
    s.box(-0.94, 0.94, 0.24, 0.4, 2, WOOD_GLEAM);
    s.line([-0.8, 0.64, 0.8, 0.64], 1, 0x654321);
    // Five stripes that widen downwards: the upper edge from -0.8 to 0.8 gives 0.32 each, the
    // lower from -0.98 to 0.98 gives 0.392. The middle one (k = 2) runs from -0.16 to 0.16 above
    // and from -0.196 to 0.196 below. An odd number puts the same red at both ends.
    for (let k = 0; k < 5; k++) {
      const paint = k % 2 === 0 ? 0xc03a3a : GOLD_GLEAM;
      const top = -0.8 + 0.32 * k;
      const rim = -0.98 + 0.392 * k;
      s.polygon([top, -0.9, top + 0.32, -0.9, rim + 0.392, -0.34, rim, -0.34], paint);
      // From 0 to 1 half turns, clockwise from the right, is the lower half of a disc. Its chord
      // lies 0.01 above the stripe's edge, so no seam shows.
      s.segment(rim + 0.196, -0.35, 0.196, 0, 1, paint);
    }
    s.polygon([-0.8, -0.9, 0.8, -0.9, 0.85, -0.76, -0.85, -0.76], WHITE, 0.25);
  },

  equipment(s) {
    s.disc(0, 0, 0.95, 0x87ceeb, 0.15);
    s.disc(0, 0, 0.75, 0xadd8e6, 0.1);
    s.polygon([0.04, -0.92, -0.18, 0.22, 0.26, 0.22], BLACK, 0.15);
    s.polygon([0, -0.95, -0.18, 0.18, 0.18, 0.18], 0xc0c0c0);
    s.polygon([0, -0.9, -0.12, 0.1, 0, 0.1], 0xe8e8e8);
    s.polygon([0, -0.9, 0.12, 0.1, 0, 0.1], 0x909090);
    s.line([0, -0.9, 0, 0.1], 1, WHITE, 0.6);
    // The guard starts at 0.12 and so hides the blade's end at 0.18.
    s.box(-0.45, 0.45, 0.12, 0.3, 3, GOLD);
    s.box(-0.4, 0.3, 0.15, 0.2, 0, GOLD_GLEAM, 0.7);
    for (const x of [-0.28, 0.28]) {
      s.disc(x, 0.21, 0.08, RED);
      s.disc(x - 0.03, 0.18, 0.03, WHITE, 0.5);
    }
    s.box(-0.1, 0.1, 0.28, 0.78, 2, WOOD);
    for (const y of [0.38, 0.51, 0.64]) s.box(-0.1, 0.1, y, y + 0.05, 0, WOOD_GLEAM);
    s.disc(0, 0.85, 0.12, GOLD);
    s.disc(0, 0.85, 0.06, 0x9400d3);
  },

  book(s) {
    s.box(-0.7, 0.9, -0.84, 0.98, 3, BLACK, 0.15);
    s.box(-0.78, 0.82, -0.92, 0.92, 3, 0x4b0082);
    s.box(-0.7, 0.74, 0.5, 0.82, 0, PAPER);
    for (const y of [0.6, 0.71]) s.line([-0.6, y, 0.74, y], 0.8, 0xb8a888);
    // This cover stops at 0.62, so the pages show below it down to 0.82. The spine follows, to lie
    // over both.
    s.box(-0.78, 0.82, -0.92, 0.62, 3, 0x7b1fc0);
    s.box(-0.78, -0.46, -0.92, 0.92, { tl: 3, bl: 3 }, 0x4b0082);
    for (const y of [-0.62, -0.15, 0.32]) s.box(-0.78, -0.46, y, y + 0.1, 0, GOLD);
    s.frame(-0.32, 0.68, -0.78, 0.48, 2, 1.5, GOLD, 0.8);
    s.disc(0.18, -0.15, 0.32, GOLD);
    s.disc(0.18, -0.15, 0.22, 0x4b0082);
    // The left half of the disc. The two small discs, half its radius and 0.11 above and below its
    // middle, then bend the straight edge into an S, so they must come last.
    s.segment(0.18, -0.15, 0.22, 0.5, 1.5, GOLD_GLEAM);
    s.disc(0.18, -0.26, 0.11, GOLD_GLEAM);
    s.disc(0.18, -0.04, 0.11, 0x4b0082);
  },

  pet(s) {
    s.disc(0, 0, 0.98, 0xffb6c1, 0.1);
    s.path(EGG, 0x9370db);
    // Each copy is smaller and moved further to the upper left, so the darker shades stay widest
    // at the lower right.
    s.placed({ x: -0.03, y: -0.03, scale: 0.92 }, () => s.path(EGG, 0xdda0dd));
    s.placed({ x: -0.07, y: -0.1, scale: 0.78 }, () => s.path(EGG, 0xe6b8e6));
    s.placed({ x: -0.12, y: -0.2, scale: 0.58 }, () => s.path(EGG, 0xffe4e1));
    s.disc(0.34, -0.1, 0.14, 0x9370db, 0.7);
    s.disc(-0.36, 0.38, 0.15, 0x9370db, 0.7);
    s.disc(0.2, 0.6, 0.12, 0x9370db, 0.7);
    s.star(0.3, 0.28, 0.2, 0.09, 5, GOLD);
    s.star(-0.1, 0.66, 0.14, 0.06, 5, GOLD, 0.9);
    s.ellipse(-0.28, -0.4, 0.2, 0.32, WHITE, 0.85);
    const crack = [0.02, -0.78, -0.1, -0.5, 0.08, -0.36, -0.04, -0.1];
    // The same line twice: the wide pale one remains as a glow along the narrow white one.
    s.line(crack, 2.5, 0xffffaa);
    s.line(crack, 1.2, WHITE);
  },

  trophy(s) {
    s.disc(0, -0.1, 0.85, GOLD, 0.12);
    s.disc(0, -0.1, 0.95, GOLD, 0.08);
    s.both(() => {
      // From 0.4 to 1.6 half turns the arc passes through the left and stays open towards the cup;
      // `both` adds the other handle.
      s.arc(-0.68, -0.25, 0.22, 0.4, 1.6, 4, 0xdaa520);
      s.arc(-0.68, -0.25, 0.22, 0.7, 1.5, 1.5, GOLD, 0.8);
    });
    s.box(-0.52, 0.54, 0.62, 0.9, 3, BLACK, 0.2);
    s.box(-0.55, 0.55, 0.6, 0.86, 3, 0x8b0000);
    s.box(-0.5, 0.45, 0.66, 0.74, 0, 0xcd5c5c);
    s.box(-0.55, 0.55, 0.58, 0.64, 0, GOLD);
    // The stem reaches up to 0.1 and the cup down to 0.24, so the cup, painted later, covers the
    // joint.
    s.path("M-.14.1L.14.1L.16.42L.34.6L-.34.6L-.16.42Z", 0xdaa520);
    s.box(-0.1, 0, 0.18, 0.54, 0, GOLD, 0.8);
    s.path("M-.62-.66L.62-.66C.62-.1.4.24 0 .24C-.4.24-.62-.1-.62-.66Z", 0xdaa520);
    s.path("M-.54-.62L.46-.62C.46-.14.3.12-.04.12C-.36.12-.54-.14-.54-.62Z", GOLD);
    s.path("M-.46-.56L-.16-.56C-.2-.3-.2-.14-.12 0C-.36-.04-.46-.26-.46-.56Z", GOLD_GLEAM, 0.7);
    s.box(-0.7, 0.7, -0.78, -0.6, 4, GOLD);
    s.box(-0.6, 0.3, -0.75, -0.69, 0, GOLD_GLEAM, 0.6);
    s.star(0.02, -0.26, 0.26, 0.11, 5, WHITE, 0.9);
  },

  calendar(s, color) {
    s.box(-0.74, 0.92, -0.68, 0.98, 4, BLACK, 0.12);
    s.box(-0.82, 0.82, -0.76, 0.92, 4, PAPER);
    s.box(-0.82, 0.82, -0.76, -0.28, { tl: 4, tr: 4 }, RED);
    s.box(-0.7, 0.5, -0.68, -0.56, 2, 0xff6666, 0.5);
    s.both(() => s.box(-0.5, -0.32, -0.95, -0.55, 2, 0x999999));
    for (let row = 0; row < 3; row++) {
      for (let column = 0; column < 4; column++) {
        const x = -0.66 + column * 0.34;
        const y = -0.16 + row * 0.34;
        // The marked day grows by 0.05 on each side and still clears its neighbours: it spans
        // -0.37 to 0.01, while the cells beside it end at -0.38 and begin at 0.02.
        if (row === 1 && column === 1) s.box(x - 0.05, x + 0.33, y - 0.05, y + 0.31, 2, color);
        else s.box(x, x + 0.28, y, y + 0.26, 0, 0xd2c6ae);
      }
    }
    // The middle of the marked day: (-0.37 + 0.01) / 2 = -0.18 across and (0.13 + 0.49) / 2 = 0.31
    // down. It has to move whenever the grid does.
    s.disc(-0.18, 0.31, 0.08, WHITE, 0.9);
  },

  task(s, color) {
    s.box(-0.62, 0.78, -0.66, 0.98, 4, BLACK, 0.12);
    s.box(-0.7, 0.7, -0.74, 0.94, 4, PAPER);
    s.box(-0.4, 0.4, -0.96, -0.56, 3, darker(color, 0.2));
    s.box(-0.34, 0.3, -0.92, -0.62, 3, color);
    s.box(-0.28, 0.1, -0.88, -0.78, 0, lighter(color, 0.3), 0.5);
    for (const y of [-0.22, 0.22, 0.66]) {
      s.frame(-0.52, -0.24, y - 0.14, y + 0.14, 1, 1.6, color);
      s.line([-0.04, y, 0.5, y], 2, 0xb0a890);
    }
    // Ticks the first row only, and comes after the loop because it crosses that row's frame.
    s.line([-0.5, -0.26, -0.38, -0.12, -0.14, -0.46], 2.6, 0x1fa855);
  },

  forge(s) {
    const anvil =
      "M-.98.06L.78.06L.78.26C.42.28.3.38.3.52L.56.7L.56.92L-.56.92L-.56.7L-.3.52C-.32.34-.62.28-.98.06Z";
    s.shadow(() => s.path(anvil, BLACK, 0.15));
    s.path(anvil, 0x777777);
    s.path("M-.98.06L.78.06L.78.15L-.78.15Z", 0xbbbbbb);
    s.box(-0.56, 0.56, 0.74, 0.92, 0, 0x555555);
    // The hammer is drawn lying flat, with its head about the origin and its handle to the right;
    // the negative turn then lifts the handle's end by 28.8 degrees. The head follows the handle
    // to cover where it starts.
    s.placed({ x: -0.08, y: -0.44, turn: -0.16 }, () => {
      s.box(0, 1, -0.08, 0.08, 1, WOOD);
      s.box(0.2, 0.96, -0.06, 0, 0, 0xc07a3a, 0.6);
      s.box(-0.2, 0.2, -0.4, 0.4, 2, 0x888888);
      s.box(-0.16, 0, -0.36, 0.36, 1, 0xbbbbbb, 0.9);
    });
    s.line([-0.5, -0.02, -0.72, -0.2], 1.5, ORANGE);
    s.line([-0.36, -0.1, -0.46, -0.36], 1.5, ORANGE);
    s.line([0.42, -0.04, 0.62, -0.18], 1.5, ORANGE);
  },
};
