/*
 * Draws the signs for combat, each by a function that gets a sketch to draw on and may use or
 * ignore the colour it is given. Shapes are laid from back to front, so the order of the calls is
 * part of the picture: shadow or dark rim, then the body, then gleams. Coordinates run from about
 * -1 to 1 around the middle, y grows downwards, and a full circle counts as 2. The Record type
 * demands a drawer for every key of the group and refuses unknown ones.
 */
import type { IconKeyOf } from "./icon-catalogue";
import type { IconDrawer } from "./icon-drawer";
import { BLACK, GOLD, GOLD_GLEAM, PAPER, RED, WHITE, WOOD } from "./palette";
import { darker, lighter, px } from "./sketch";

/**
 * Shared by the shadow, the dark rim, the face and the gold edge of the shield, so that they keep
 * one shape.
 */
const SHIELD =
  "M0-.94C.2-.8.44-.74.76-.74L.76-.1C.76.42.42.74 0 .95C-.42.74-.76.42-.76-.1L-.76-.74C-.44-.74-.2-.8 0-.94Z";

export const COMBAT_ICON_DRAWERS: Record<IconKeyOf<"combat">, IconDrawer> = {
  sword(s) {
    s.polygon([0.04, -0.95, -0.2, 0.3, 0.4, 0.3], BLACK, 0.2);
    s.polygon([0, -0.98, -0.3, 0.24, 0.3, 0.24], 0xcccccc);
    s.polygon([0, -0.86, -0.2, 0.2, 0.2, 0.2], 0xe8e8e8);
    // Only the right half: its inner edge lies on x = 0, which gives the blade a lit side, a
    // shaded side and a ridge between them.
    s.polygon([0, -0.86, 0, 0.2, 0.2, 0.2], 0x9aa0ac);
    s.polygon([-0.06, -0.6, -0.16, 0.16, -0.06, 0.16], WHITE, 0.6);
    s.box(-0.14, 0.14, 0.36, 0.84, 0, WOOD);
    for (const y of [0.48, 0.6, 0.72]) s.line([-0.1, y, 0.1, y + 0.05], 1.2, 0x654321, 0.8);
    // Comes after blade and grip, since it hides their joint: the blade ends at 0.24, the grip
    // begins at 0.36, and the guard spans 0.2 to 0.42.
    s.box(-0.6, 0.6, 0.2, 0.42, 3, GOLD);
    s.box(-0.5, 0.3, 0.24, 0.3, 0, GOLD_GLEAM, 0.7);
    s.disc(0, 0.84, 0.16, GOLD);
  },

  shield(s, color) {
    s.shadow(() => s.path(SHIELD, BLACK, 0.2), 1.5);
    s.path(SHIELD, darker(color, 0.3));
    // The smaller face leaves the darker outline showing as a rim: its side at 0.76 shrinks to
    // about 0.61.
    s.placed({ scale: 0.8 }, () => {
      s.path(SHIELD, color);
      s.path("M0-.94C-.2-.8-.44-.74-.76-.74L-.76-.1C-.76.2-.66.4-.46.6L-.3-.5Z", lighter(color, 0.3), 0.5);
      s.stroke(SHIELD, 2, GOLD, 0.7);
    });
    s.box(-0.1, 0.1, -0.42, 0.42, 0, GOLD, 0.9);
    s.box(-0.34, 0.34, -0.16, 0.04, 0, GOLD, 0.9);
  },

  skull(s) {
    // The head is drawn small and enlarged as a whole, so that its parts stay in place: the radius
    // 0.6 becomes about 0.77.
    s.placed({ y: 0.14, scale: 1.28 }, () => {
      s.disc(0.03, -0.17, 0.62, BLACK, 0.15);
      s.disc(0, -0.2, 0.6, 0xe8e0d0);
      s.disc(-0.15, -0.35, 0.25, PAPER, 0.7);
      s.disc(0.1, 0, 0.3, 0xccc4b4, 0.6);
      s.box(-0.4, 0.4, 0.1, 0.48, 4, 0xd8d0c0);
      // Five teeth, each 0.1 wide with gaps of 0.05, run from -0.35 to 0.35 and so stay centred.
      for (let k = 0; k < 5; k++) {
        const x = -0.35 + 0.15 * k;
        s.box(x, x + 0.1, 0.22, 0.4, 0, WHITE, 0.9);
      }
      s.both(() => {
        s.disc(-0.22, -0.2, 0.18, 0x1a1a1a);
        s.disc(-0.22, -0.2, 0.08, RED, 0.8);
      });
      s.polygon([0, -0.03, -0.1, 0.12, 0.1, 0.12], 0x1a1a1a, 0.9);
      s.line([-0.1, -0.72, 0.02, -0.55, -0.05, -0.42], 1, 0xaa9988, 0.8);
    });
  },

  clock(s, color) {
    s.disc(0.03, 0.03, 0.95, BLACK, 0.1);
    s.disc(0, 0, 0.95, darker(color, 0.3));
    s.disc(0, 0, 0.8, PAPER);
    s.disc(0, 0, 0.7, 0xf5efe5);
    // One mark per hour: k = 3 gives a turn of 0.5, a quarter of the circle. Every third mark is
    // thicker and starts further in, at 0.56 instead of 0.66.
    for (let k = 0; k < 12; k++) {
      const hour = k % 3 === 0;
      s.placed({ turn: k / 6 }, () => s.line([hour ? 0.56 : 0.66, 0, 0.72, 0], hour ? 2 : 1, color, 0.8));
    }
    s.line([0, 0, 0, -0.48], 2.6, 0x333333);
    s.line([0, 0, 0.35, 0.15], 2.6, 0x333333);
    s.disc(0, 0, 0.1, color);
    s.disc(-0.25, -0.25, 0.2, WHITE, 0.3);
  },

  target(s, color) {
    s.ring(0, 0, 0.95, 2, darker(color, 0.2));
    // From large to small, because each disc covers the middle of the one before it; in the
    // opposite order the largest would hide the rest.
    for (const [radius, paint] of [
      [0.9, RED],
      [0.7, WHITE],
      [0.5, RED],
      [0.3, WHITE],
      [0.15, RED],
    ] as const) {
      s.disc(0, 0, radius, paint);
    }
    s.line([-0.95, 0, 0.95, 0], 1, 0x333333, 0.5);
    s.line([0, -0.95, 0, 0.95], 1, 0x333333, 0.5);
    s.disc(-0.3, -0.3, 0.15, WHITE, 0.4);
  },

  dice(s, color) {
    s.box(-0.95, 1.01, -0.95, 1.01, 6, BLACK, 0.15);
    s.box(-0.9, 0.9, -0.9, 0.9, 6, PAPER);
    s.frame(-0.9, 0.9, -0.9, 0.9, 6, 2, darker(color, 0.3));
    s.box(-0.78, -0.1, -0.78, -0.56, 3, WHITE, 0.7);
    for (const [x, y] of [
      [-0.42, -0.42],
      [0.42, -0.42],
      [0, 0],
      [-0.42, 0.42],
      [0.42, 0.42],
    ] as const) {
      s.shadow(() => s.disc(x, y, 0.18, BLACK, 0.2), 0.6);
      s.disc(x, y, 0.18, color);
      s.disc(x - px(1), y - px(1), 0.05, WHITE, 0.4);
    }
  },

  random(s, color) {
    const dark = darker(color, 0.2);
    s.disc(0, 0, 1, color, 0.15);
    // A turn of 1 is half a circle, so the second arrow is the first one standing on its head.
    for (const turn of [0, 1]) {
      s.placed({ turn }, () => {
        s.arc(0, 0, 0.68, -0.88, -0.14, 4, dark);
        s.arc(0, 0, 0.68, -0.86, -0.14, 2.8, color);
        s.polygon([0.76, 0.14, 0.92, -0.3, 0.38, -0.14], color);
      });
    }
    s.arc(0, -0.14, 0.18, -0.95, 0.35, 2.4, color);
    s.line([0.08, 0.02, 0, 0.12], 2.4, color);
    s.disc(0, 0.34, 0.09, color);
  },

  paw(s, color) {
    const shade = darker(color, 0.25);
    // Ellipses take their full width and height, discs their radius. With this scale the pad of
    // 0.8 by 0.6 becomes 1.16 by 0.87.
    s.placed({ y: 0.12, scale: 1.45 }, () => {
      s.ellipse(0.03, 0.23, 0.82, 0.62, BLACK, 0.15);
      s.ellipse(0, 0.2, 0.8, 0.6, shade);
      s.ellipse(-0.05, 0.16, 0.64, 0.46, color);
      s.ellipse(-0.15, 0.1, 0.25, 0.2, lighter(color, 0.3), 0.5);
      for (const [x, y] of [
        [-0.46, -0.2],
        [-0.17, -0.46],
        [0.17, -0.46],
        [0.46, -0.2],
      ] as const) {
        s.disc(x, y, 0.17, shade);
        s.disc(x - 0.02, y - 0.02, 0.13, color, 0.9);
        s.disc(x - 0.05, y - 0.06, 0.06, WHITE, 0.3);
      }
    });
  },
};
