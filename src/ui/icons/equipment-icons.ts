/*
 * Draws chests and worn treasures from back to front: shadow and hidden parts, then the body, then
 * fittings and gleams. The chests share one function and differ in their palette. Drawers that
 * take a colour derive further shades from it with darker() and lighter(), so that a tint keeps
 * its light and shade; the others have fixed colours. Many outlines are constants because shadow
 * and body both need them. Parts drawn inside both() are written for the left side and appear on
 * the right as well.
 */
import type { IconKeyOf } from "./icon-catalogue";
import type { IconDrawer } from "./icon-drawer";
import { BLACK, GOLD, GOLD_GLEAM, GOLD_SHADE, INK, PURPLE, RED, WHITE, WOOD, WOOD_GLEAM } from "./palette";
import { darker, lighter, type Sketch } from "./sketch";

/**
 * The main colour fills body and lid, the highlight is the gleam on the lid, and the shadow tones
 * the lower body. Darkened further, the shadow also edges the gold fittings.
 */
interface ChestPalette {
  main: number;
  highlight: number;
  shadow: number;
}

/**
 * Used for the plain chest too, so the two keys give the same picture.
 */
const COPPER: ChestPalette = { main: 0xb87333, highlight: 0xdd9955, shadow: 0x8b5522 };
const SILVER: ChestPalette = { main: 0xc0c0c0, highlight: 0xe8e8e8, shadow: 0x909090 };
const GOLDEN: ChestPalette = { main: 0xffd700, highlight: 0xffee88, shadow: 0xcc9900 };

/**
 * The order matters: the lid covers the top of the body, the bands cover the seam between them,
 * and the lock sits on the crossing of the bands.
 */
function drawChestIcon(s: Sketch, { main, highlight, shadow }: ChestPalette): void {
  s.box(-0.75, 0.87, -0.15, 0.78, 4, BLACK, 0.3);
  s.box(-0.8, 0.8, -0.2, 0.7, 4, main);
  s.box(-0.8, 0.8, 0.2, 0.7, { bl: 4, br: 4 }, shadow, 0.6);
  // Reaches down to -0.12, past the top of the body at -0.2, and so hides the body's rounded upper
  // corners. Only its own upper corners are round, as the lower edge lies under the band.
  s.box(-0.88, 0.88, -0.72, -0.12, { tl: 8, tr: 8 }, main);
  s.box(-0.8, 0.7, -0.66, -0.44, { tl: 6, tr: 6 }, highlight, 0.5);
  // The dark band is a little higher than the gold one after it, which leaves 0.03 above and 0.05
  // below as an edge.
  s.box(-0.88, 0.88, -0.24, -0.04, 0, darker(shadow, 0.3));
  s.box(-0.88, 0.88, -0.21, -0.09, 0, GOLD);
  s.box(-0.11, 0.11, -0.72, 0.3, 0, darker(shadow, 0.3));
  s.box(-0.07, 0.07, -0.72, 0.27, 0, GOLD);
  s.disc(0, -0.13, 0.21, darker(shadow, 0.3));
  s.disc(0, -0.13, 0.17, GOLD);
  s.disc(-0.05, -0.18, 0.05, WHITE, 0.6);
  s.disc(0.01, -0.1, 0.06, BLACK, 0.8);
}

/**
 * Only the left sleeve; both() supplies the other.
 */
const ROBE_SLEEVE = "M-.3-.84C-.62-.7-.84-.2-.98.22L-.5.42L-.3-.1Z";
const MASK = "M-.8-.66C-.4-.94.4-.94.8-.66C.88 0 .56.62 0 .94C-.56.62-.88 0-.8-.66Z";
/**
 * Only the left eye, used once enlarged as a rim and once in black.
 */
const MASK_EYE = "M-.64-.3C-.4-.44-.2-.3-.1-.02C-.3.1-.56 0-.64-.3Z";
const SHOE =
  "M-.94.02C-.78.26-.52.2-.3.02C-.12-.12-.04-.28-.02-.5L.78-.5C.74-.2.8.2.84.5L-.78.5C-.96.4-1 .2-.94.02Z";
const BOOT =
  "M-.08-.92L.66-.92L.6.16C.6.34.66.46.66.62L-.84.62C-.92.26-.56.16-.26.08C-.08.02-.06-.5-.08-.92Z";
const BELL =
  "M0-.66C.42-.66.46-.24.5.16C.52.38.64.48.78.6L-.78.6C-.64.48-.52.38-.5.16C-.46-.24-.42-.66 0-.66Z";
const CROWN = "M-.8.56L-.92-.34L-.46.02L0-.72L.46.02L.92-.34L.8.56Z";
const BAND = "M-.94-.3C-.44-.58.44-.58.94-.3L.88.1C.42-.14-.42-.14-.88.1Z";

/**
 * The corners of a hexagon as a flat list of x and y in turn, the form that polygon() takes; hence
 * flatMap. The first corner lies to the right, the next ones 60 degrees apart: for radius 0.38
 * around (0, 0.36) they begin with (0.38, 0.36) and about (0.19, 0.69).
 */
function hexagon(radius: number, x: number, y: number): number[] {
  return Array.from({ length: 6 }, (_, k) => (k * Math.PI) / 3).flatMap((angle) => [
    x + radius * Math.cos(angle),
    y + radius * Math.sin(angle),
  ]);
}

/** Chests by their metal, and what a cultivator wears: tinted by its quality, or a treasure in its own colours. */
export const EQUIPMENT_ICON_DRAWERS: Record<IconKeyOf<"chest" | "equipment">, IconDrawer> = {
  chest: (s) => drawChestIcon(s, COPPER),

  chest_copper: (s) => drawChestIcon(s, COPPER),

  chest_silver: (s) => drawChestIcon(s, SILVER),

  chest_gold(s) {
    // The glow must come before the chest, or it would lie over it.
    s.glow(0, 0, 0.6, GOLD);
    drawChestIcon(s, GOLDEN);
  },

  armor(s, color) {
    const shade = darker(color, 0.3);
    s.box(-0.55, 0.65, -0.74, 0.98, 4, BLACK, 0.2);
    // The arms come before the body, which covers their inner edges.
    s.both(() => {
      s.path("M-.4-.8L-.72-.78C-.94-.66-1-.4-.98.02L-.62.1L-.46-.3Z", shade);
      s.line([-0.94, -0.2, -0.56, -0.12], 1, lighter(color, 0.2), 0.6);
    });
    s.path("M-.5-.82L.5-.82L.56 0L.66.92L-.66.92L-.56 0Z", color);
    // A wide light notch under a narrower dark one: what remains of the light one at either side
    // forms the lapels.
    s.polygon([-0.4, -0.82, 0, -0.3, 0.4, -0.82], lighter(color, 0.2));
    s.polygon([-0.25, -0.82, 0, -0.45, 0.25, -0.82], 0x222222, 0.9);
    for (const y of [0.4, 0.64]) s.line([-0.6, y, 0.6, y], 1.2, shade);
    // The lower end is spread by the factor 1.15, so the folds follow the widening skirt: -0.3
    // becomes -0.345, while the middle one stays upright.
    for (const x of [-0.3, 0, 0.3]) s.line([x, 0.22, x * 1.15, 0.9], 1.2, shade);
    s.box(-0.58, 0.58, 0.04, 0.2, 0, GOLD);
    s.disc(0, 0.12, 0.14, GOLD_GLEAM);
    s.box(-0.46, -0.3, -0.6, -0.04, 0, WHITE, 0.25);
  },

  hat(s, color) {
    s.ellipse(0.04, 0.5, 1.9, 0.7, BLACK, 0.2);
    // Brim first, then a darker and smaller ellipse upon it, then the crown, whose foot at 0.54
    // still lies within the brim, which reaches down to 0.77.
    s.ellipse(0, 0.42, 1.9, 0.7, darker(color, 0.25));
    s.ellipse(0, 0.36, 1.7, 0.5, darker(color, 0.45));
    s.box(-0.56, 0.56, -0.68, 0.54, 9, color);
    s.box(-0.46, -0.14, -0.56, 0.1, 5, lighter(color, 0.3), 0.6);
    s.box(-0.56, 0.56, 0.12, 0.28, 0, GOLD);
    s.disc(0, -0.7, 0.15, GOLD);
    s.disc(0, 0.2, 0.13, GOLD_GLEAM);
  },

  shoes(s, color) {
    s.shadow(() => s.path(SHOE, BLACK, 0.2));
    // The sole comes before the shoe, which overlaps its upper edge, so that no gap shows between
    // them.
    s.path("M-.88.42L.86.42L.86.64C.4.74-.5.74-.74.64Z", darker(color, 0.4));
    s.path(SHOE, color);
    s.path("M.04-.4L.26-.4C.22-.06-.06.2-.44.3C-.16.1.02-.12.04-.4Z", lighter(color, 0.25), 0.6);
    s.box(-0.06, 0.82, -0.6, -0.42, 2, GOLD);
    // From the left over the top and the right to the bottom: three quarters of a circle.
    s.arc(0.42, 0.12, 0.16, -1, 0.5, 1.6, GOLD, 0.9);
  },

  accessory(s, color) {
    s.ring(0.02, 0.02, 0.68, 4, BLACK, 0.2);
    s.ring(0, 0, 0.68, 2, darker(color, 0.3));
    for (let k = 0; k < 8; k++) {
      // In radians here, as Math.cos needs them, unlike the turns given to the sketch. The first
      // bead is at the top, and k = 2 gives angle 0, the one at the right.
      const angle = -Math.PI / 2 + (k * Math.PI) / 4;
      const [x, y] = [0.68 * Math.cos(angle), 0.68 * Math.sin(angle)];
      s.shadow(() => s.disc(x, y, 0.2, BLACK, 0.3), 0.6);
      s.disc(x, y, 0.2, color);
      s.disc(x - 0.06, y - 0.06, 0.07, WHITE, 0.5);
    }
    // Lies exactly over the first bead and, with 0.26 against 0.2, hides it completely.
    s.disc(0, -0.68, 0.26, GOLD);
    s.disc(-0.07, -0.75, 0.08, WHITE, 0.6);
  },

  ring(s, color) {
    s.glow(0, -0.5, 0.25, PURPLE, 2);
    s.ring(0.04, 0.3, 0.56, 4, BLACK, 0.2);
    // Two rings of the same radius: the thinner light one leaves the dark one visible at both
    // edges.
    s.ring(0, 0.26, 0.56, 4, darker(color, 0.3));
    s.ring(0, 0.26, 0.56, 2.8, color);
    s.arc(0, 0.26, 0.56, -0.95, -0.65, 1.6, lighter(color, 0.4), 0.8);
    // The setting comes before the gem, so that the gem's lower tip at -0.18 sits in front of it.
    s.polygon([-0.3, -0.3, 0.3, -0.3, 0.2, -0.12, -0.2, -0.12], GOLD);
    s.polygon([-0.24, -0.94, 0.24, -0.94, 0.44, -0.66, 0, -0.18, -0.44, -0.66], 0x7733bb);
    s.polygon([-0.2, -0.88, 0.2, -0.88, 0.34, -0.66, 0, -0.3, -0.34, -0.66], PURPLE);
    s.polygon([-0.2, -0.88, 0, -0.88, -0.1, -0.66, -0.34, -0.66], 0xe6ccff, 0.9);
  },

  mask(s, color) {
    s.shadow(() => s.path(MASK, BLACK, 0.2));
    s.path(MASK, darker(color, 0.3));
    s.placed({ x: -0.02, y: -0.02, scale: 0.92 }, () => s.path(MASK, color));
    s.path("M-.66-.62C-.5-.72-.3-.78-.12-.8L-.2-.5L-.62-.42Z", lighter(color, 0.25), 0.6);
    s.both(() => {
      // Scaled from the middle of the face, not of the eye, so the rim also moves outwards and
      // shows mostly at the outer corner. The black eye must follow it.
      s.placed({ x: -0.02, y: -0.01, scale: 1.08 }, () => s.path(MASK_EYE, darker(color, 0.5)));
      s.path(MASK_EYE, BLACK);
    });
    s.stroke("M-.26.46Q0 .62.26.46", 2, BLACK, 0.8);
    s.line([0, -0.78, 0, 0.2], 1.4, GOLD);
    s.polygon([0, -0.72, 0.12, -0.5, 0, -0.28, -0.12, -0.5], GOLD);
  },

  robe(s, color) {
    const shade = darker(color, 0.25);
    // Sleeves first: the body of the robe then covers where they are joined to it.
    s.both(() => {
      s.path(ROBE_SLEEVE, shade);
      s.line([-0.95, 0.24, -0.54, 0.4], 2, GOLD, 0.9);
    });
    s.path("M-.36-.86L.36-.86L.42 0L.7.94L-.7.94L-.42 0Z", color);
    s.polygon([-0.36, -0.86, -0.14, -0.86, 0.2, 0, -0.06, 0], lighter(color, 0.35));
    // Shorter than the left lapel, since it ends at that one's edge, which stands at about x =
    // 0.12 where y is -0.2. This makes the robe look wrapped.
    s.polygon([0.36, -0.86, 0.14, -0.86, -0.02, -0.44, 0.1, -0.2], lighter(color, 0.35));
    s.polygon([-0.14, -0.86, 0.14, -0.86, 0, -0.5], INK);
    s.line([0.04, 0.16, 0.12, 0.92], 1.2, shade);
    s.line([-0.3, 0.3, -0.42, 0.92], 1.2, shade);
    // The sash comes after the folds and lapels and covers the waist; its hanging end follows.
    s.box(-0.43, 0.43, -0.04, 0.14, 0, GOLD);
    s.line([0.1, 0.1, 0.16, 0.46], 2, GOLD);
  },

  club(s, color) {
    const shade = darker(color, 0.35);
    // A fifth of a half circle, 36 degrees. Only thus do lengths above 1 fit: the tip at -1.24
    // comes to a height of about -1.
    s.placed({ turn: 0.2 }, () => {
      s.box(-0.1, 0.14, 0, 1.08, 1, shade);
      s.box(-0.1, 0, 0, 1.08, 1, WOOD_GLEAM);
      s.box(-0.18, 0.18, 0.96, 1.12, 2, GOLD);
      // The spikes start at -0.24, inside the head, whose side at -0.3 is drawn later and hides
      // their roots. The top spike is set in the same way.
      s.both(() => {
        for (const y of [-0.84, -0.5, -0.16])
          s.polygon([-0.24, y - 0.11, -0.48, y, -0.24, y + 0.11], 0xcccccc);
      });
      s.polygon([-0.12, -0.98, 0, -1.24, 0.12, -0.98], 0xcccccc);
      s.box(-0.3, 0.3, -1.06, 0.14, 5, shade);
      s.box(-0.28, 0.2, -1.04, 0.1, 5, color);
      s.box(-0.22, -0.08, -0.92, -0.1, 2, lighter(color, 0.35), 0.6);
      for (const y of [-0.7, -0.34]) s.disc(0.06, y, 0.09, 0xdddddd);
      s.box(-0.3, 0.3, 0.02, 0.16, 1, GOLD);
    });
  },

  fist(s, color) {
    const shade = darker(color, 0.35);
    s.shadow(() => s.box(-0.78, 0.78, -0.72, 0.96, 5, BLACK, 0.2));
    s.box(-0.5, 0.5, 0.4, 0.98, 2, shade);
    s.box(-0.44, 0.3, 0.44, 0.94, 1, color);
    s.box(-0.6, 0.6, 0.6, 0.78, 1, GOLD);
    s.box(-0.78, 0.78, -0.5, 0.5, 6, shade);
    s.box(-0.72, 0.7, -0.44, 0.42, 5, color);
    // Four fingers 0.38 apart, each 0.42 wide, so their dark boxes overlap by 0.04 and leave no
    // gap. The lighter box is only 0.28 wide, which keeps a dark line between the fingers.
    for (const x of [-0.58, -0.2, 0.18, 0.56]) {
      s.box(x - 0.21, x + 0.21, -0.86, -0.02, 4, shade);
      s.box(x - 0.15, x + 0.13, -0.8, -0.1, 3, lighter(color, 0.15));
      s.disc(x, -0.6, 0.12, GOLD);
    }
    // The thumb comes last, as it lies across the palm. Its turn of 0.06 is about 11 degrees.
    s.placed({ x: -0.2, y: 0.16, turn: 0.06 }, () => {
      s.box(-0.56, 0.44, -0.18, 0.18, 5, shade);
      s.box(-0.5, 0.36, -0.12, 0.1, 3, lighter(color, 0.3));
    });
  },

  scroll(s, color) {
    s.box(-0.56, 0.74, -0.6, 0.8, 2, BLACK, 0.15);
    s.box(-0.62, 0.62, -0.7, 0.7, 0, 0xfff8dc);
    s.box(-0.62, 0.62, -0.6, -0.44, 0, 0xd8c49a);
    // Each column has its own lower end: the leftmost stops at 0.1 to leave room for the red seal,
    // which begins at 0.2.
    for (const [x, end] of [
      [0.36, 0.34],
      [0.08, 0.34],
      [-0.2, 0.1],
    ] as const) {
      s.line([x, -0.26, x, end], 2, 0x4a4038, 0.85);
    }
    s.box(-0.46, -0.18, 0.2, 0.46, 0, RED);
    // The rods cover the cut ends of the sheet at -0.7 and 0.7. The knobs come before their rod,
    // which hides the inner part of each.
    for (const y of [-0.74, 0.74]) {
      s.both(() => s.disc(-0.84, y, 0.13, GOLD));
      s.box(-0.8, 0.8, y - 0.15, y + 0.15, 2, color);
      s.box(-0.72, 0.6, y - 0.1, y - 0.02, 0, lighter(color, 0.3), 0.6);
    }
  },

  orb(s) {
    // The upper edge dips to 0.46 in the middle, while the ball reaches down to 0.52. Drawn after
    // the ball, the cradle therefore seems to hold it.
    const cradle =
      "M-.9-.06C-.84.3-.5.6-.16.66L-.2.82L-.5.96L.5.96L.2.82L.16.66C.5.6.84.3.9-.06C.7.3.4.46 0 .46C-.4.46-.7.3-.9-.06Z";
    s.glow(0, -0.16, 0.68, 0x4488ff);
    s.disc(0.03, -0.13, 0.7, 0x224488);
    s.disc(0, -0.16, 0.68, 0x4488ff);
    s.disc(-0.1, -0.26, 0.5, 0x6699ff, 0.7);
    s.stroke("M-.3.1C-.1.3.3.2.36-.1C.4-.34.14-.4.06-.24", 2, 0xaaddff, 0.8);
    s.disc(-0.24, -0.42, 0.16, 0xd0ecff, 0.9);
    s.path(cradle, GOLD_SHADE);
    s.path("M-.86.04C-.7.42-.36.6-.02.6L-.02.52C-.4.5-.68.34-.86.04Z", GOLD_GLEAM);
    s.box(-0.44, 0.3, 0.86, 0.92, 0, GOLD);
  },

  amulet(s) {
    // The cord comes first; its lowest point at -0.5 vanishes under the disc at the top of the
    // plate.
    s.stroke("M-.56-.96C-.5-.7-.16-.62 0-.5C.16-.62.5-.7.56-.96", 2.4, WOOD_GLEAM);
    s.box(-0.44, 0.52, -0.36, 0.92, 4, BLACK, 0.2);
    s.box(-0.5, 0.5, -0.44, 0.84, 4, 0xcc9900);
    s.box(-0.42, 0.4, -0.36, 0.74, 3, GOLD);
    s.disc(0, -0.44, 0.13, 0xcc9900);
    s.disc(0, 0.18, 0.26, 0xff4500);
    s.disc(-0.07, 0.1, 0.12, 0xff9478, 0.8);
    s.both(() => s.line([-0.26, -0.2, -0.08, -0.2], 1.6, 0xa06c00));
    s.both(() => s.line([-0.26, 0.58, -0.08, 0.58], 1.6, 0xa06c00));
  },

  bell(s) {
    s.ring(0, -0.76, 0.13, 2, GOLD_SHADE);
    // Drawn before the bell, so that only the part of the clapper below the rim, from 0.66 to
    // 0.87, stays visible.
    s.disc(0, 0.68, 0.19, WOOD_GLEAM);
    s.shadow(() => s.path(BELL, BLACK, 0.2));
    s.path(BELL, 0xcc9900);
    s.placed({ x: -0.05, y: -0.02, scale: 0.88 }, () => s.path(BELL, GOLD));
    s.path("M-.24-.42C-.36-.2-.36.1-.42.32L-.24.32C-.2.1-.2-.2-.08-.46Z", 0xffff88, 0.7);
    s.box(-0.82, 0.82, 0.48, 0.66, 2, 0xcc9900);
    s.box(-0.7, 0.3, 0.5, 0.56, 0, GOLD_GLEAM, 0.8);
  },

  seal(s) {
    s.box(-0.68, 0.84, -0.1, 0.98, 2, BLACK, 0.2);
    s.path("M-.2-.62L.2-.62L.26-.34L.5-.14L-.5-.14L-.26-.34Z", WOOD);
    s.disc(0, -0.68, 0.28, WOOD);
    s.disc(-0.04, -0.72, 0.21, 0xb8743c);
    s.disc(-0.1, -0.79, 0.08, 0xe8b080);
    // The block follows the handle and covers its foot; the red strip at the end in turn covers
    // the block's lower edge.
    s.box(-0.76, 0.76, -0.18, 0.8, 3, 0x2f5f5f);
    s.box(-0.7, 0.66, -0.12, 0.68, 2, 0x5f9ea0);
    s.box(-0.62, 0.4, -0.08, 0, 0, 0xa8d8d8, 0.7);
    // Three hexagons around one middle, dark, light and dark, each smaller than the last, so they
    // read as rings.
    s.polygon(hexagon(0.38, 0, 0.36), 0x2f4f4f);
    s.polygon(hexagon(0.27, 0, 0.36), 0xa8e0e0);
    s.polygon(hexagon(0.13, 0, 0.36), 0x2f4f4f);
    s.box(-0.76, 0.76, 0.76, 0.96, 1, RED);
  },

  crown(s) {
    s.shadow(() => s.path(CROWN, BLACK, 0.2));
    s.path(CROWN, GOLD);
    // Shades the right side along the same points as the outline, so a change to the crown's shape
    // must be repeated here.
    s.polygon([0, -0.72, 0.46, 0.02, 0.92, -0.34, 0.8, 0.56, 0.2, 0.56], 0xcc9900, 0.6);
    s.polygon([-0.7, 0.3, -0.8, -0.1, -0.5, 0.12, -0.46, 0.3], 0xffff88, 0.6);
    // The band and the stones come after the shading, which would otherwise darken them.
    s.box(-0.84, 0.84, 0.4, 0.7, 2, 0xcc9900);
    s.box(-0.8, 0.78, 0.43, 0.56, 0, GOLD);
    s.disc(0, -0.74, 0.14, 0x4169e1);
    s.disc(-0.04, -0.78, 0.05, WHITE, 0.8);
    s.both(() => s.disc(-0.9, -0.38, 0.11, 0xff4500));
    s.disc(0, 0.16, 0.18, 0x4169e1);
    s.disc(-0.05, 0.11, 0.08, 0x9dbcff, 0.9);
    s.both(() => s.disc(-0.48, 0.55, 0.09, 0xff4500));
  },

  jade(s) {
    // Used for both shadow and stone; the lighter rhombus after them is smaller and leaves a dark
    // edge.
    const rhombus = [0, -0.56, 0.6, 0, 0, 0.56, -0.6, 0];
    s.stroke("M0-.5C-.3-.66-.22-.96 0-.96C.22-.96.3-.66 0-.5", 2, GOLD_SHADE);
    // The threads start close together and spread: the left one runs from x = -0.056 to -0.14. The
    // gold knot is drawn next and covers their upper ends.
    for (const x of [-0.14, 0, 0.14]) s.line([x * 0.4, 0.56, x, 0.96], 1.8, RED);
    s.disc(0, 0.58, 0.12, GOLD);
    s.shadow(() => s.polygon(rhombus, BLACK, 0.2));
    s.polygon(rhombus, 0x008b8b);
    s.polygon([0, -0.44, 0.47, 0, 0, 0.44, -0.47, 0], 0x00ced1);
    s.polygon([0, -0.44, -0.47, 0, -0.2, 0, 0, -0.19], 0x7fffd4, 0.8);
    s.disc(0, 0, 0.16, 0x006060);
  },

  headband(s) {
    // Both tails come before the band, so that they seem to hang from behind it.
    s.path("M.74-.16C1 .1.7.36.96.8L.66.9C.46.5.7.24.5 0Z", WOOD);
    s.path("M.6-.1C.8.2.42.44.54.88L.26.84C.18.46.46.2.34-.04Z", WOOD_GLEAM);
    s.shadow(() => s.path(BAND, BLACK, 0.3));
    s.path(BAND, 0xa0522d);
    s.stroke("M-.9-.24C-.44-.5.44-.5.9-.24", 1.5, 0xd08a5a);
    s.stroke("M-.87.04C-.42-.2.42-.2.87.04", 1.4, GOLD, 0.8);
    // The plate overlaps the band above and below, and the stone is laid on it last.
    s.polygon([-0.26, -0.62, 0.26, -0.62, 0.32, -0.3, 0, 0.02, -0.32, -0.3], GOLD);
    s.disc(0, -0.34, 0.14, 0x00ced1);
    s.disc(-0.04, -0.38, 0.05, WHITE, 0.8);
  },

  boots(s) {
    s.shadow(() => s.path(BOOT, BLACK, 0.2));
    // The sole reaches up to 0.54 and the boot down to 0.62, so the boot covers the joint and
    // leaves only the lower strip visible.
    s.path("M-.86.54L.7.54L.7.8L.3.8L.24.72L-.8.76Z", 0x5c3317);
    s.path(BOOT, WOOD);
    s.path(
      "M.02-.8L.2-.8C.22-.3.22.1.02.22C-.2.34-.5.34-.66.46C-.6.28-.3.22-.12.14C.06.02.04-.4.02-.8Z",
      0xc07a48,
      0.8,
    );
    // The cuff starts at -0.96, just above the top of the shaft at -0.92, and so hides its edge.
    s.box(-0.14, 0.72, -0.96, -0.66, 3, 0xdeb887);
    s.line([-0.04, 0.02, 0.6, -0.14], 2.2, GOLD_SHADE);
    s.disc(0.26, -0.06, 0.09, GOLD_GLEAM);
  },
};
