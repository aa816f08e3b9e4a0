/*
 * Draws the signs of the elements, nearly all in colours fixed in their drawers; only element_dark
 * uses the colour passed in. Each lays a disc of radius 1 as its ground, mostly a faint one over a
 * glow, and builds the sign on top, so later calls cover earlier ones. Outlines needed at several
 * sizes are path strings, held here or taken from the motifs, and are resized by placed(). Angles
 * and turns count in half circles: 0.5 is a quarter turn, and 2 leads back to the start.
 */
import type { IconKeyOf } from "./icon-catalogue";
import type { IconDrawer } from "./icon-drawer";
import { BOLT, DROP, dragonHead } from "./motifs";
import { BLACK, GOLD, INK, WHITE, WOOD } from "./palette";
import { lighter, px } from "./sketch";

/**
 * One outline serves for all three layers of the fire, so a change to it reshapes them together.
 */
const FLAME =
  "M.04-.94C.06-.52.64-.3.64.28C.64.7.34.92 0 .92C-.36.92-.64.7-.64.28C-.64 0-.48-.16-.42-.46C-.26-.36-.18-.24-.16-.08C0-.3.08-.62.04-.94Z";
/**
 * Two curves between the same corners. A quadratic curve rises only half as far as its control
 * point here, so the lids reach 0.49, not 0.98, and the iris of radius 0.42 just fits between
 * them.
 */
const EYE = "M-.92 0Q0-.98.92 0Q0 .98-.92 0Z";

/** Each element's sign, in a light and a dark shade, before a soft light of the element's own colour. */
export const ELEMENT_ICON_DRAWERS: Record<IconKeyOf<"element">, IconDrawer> = {
  element_fire(s) {
    s.glow(0, 0, 0.6, 0xff8800);
    s.disc(0, 0, 1, 0xff5722, 0.2);
    s.path(FLAME, 0xff0000, 0.75);
    // The inner flames are moved down as they shrink. By scale alone, the foot of the smallest
    // would rise from 0.92 to about 0.44 and no longer stand on the common base.
    s.placed({ x: 0.01, y: 0.2, scale: 0.74 }, () => s.path(FLAME, 0xff5722));
    s.placed({ x: 0.02, y: 0.42, scale: 0.48 }, () => s.path(FLAME, 0xffeb3b));
    s.disc(0.02, 0.6, 0.14, 0xffff88, 0.8);
  },

  element_sword(s) {
    s.glow(0, -0.2, 0.5, 0x88ccff);
    s.disc(0, 0, 1, 0x6699cc, 0.2);
    s.polygon([0, -0.92, -0.25, 0.2, 0.25, 0.2], 0xccddee);
    s.polygon([0, -0.8, -0.17, 0.15, 0.17, 0.15], 0xaaddff, 0.9);
    // Covers only the right half, from the ridge at x = 0 outwards, so that the blade looks
    // folded.
    s.polygon([0, -0.8, 0, 0.15, 0.17, 0.15], 0x6699cc, 0.8);
    s.polygon([-0.04, -0.55, -0.14, 0.1, -0.04, 0.1], WHITE, 0.6);
    s.box(-0.46, 0.46, 0.15, 0.33, 2, GOLD);
    s.box(-0.1, 0.1, 0.33, 0.72, 0, WOOD);
    s.disc(0, 0.76, 0.13, GOLD);
    s.line([-0.5, -0.2, -0.78, -0.5], 1.4, 0x88ccff, 0.8);
    s.line([0.5, -0.2, 0.78, -0.5], 1.4, 0x88ccff, 0.8);
  },

  element_lightning(s) {
    s.glow(0, 0, 0.5, 0xffff00, 4);
    s.disc(0, 0, 1, 0xffd700, 0.2);
    // Three sizes of the same bolt, largest and darkest first; what the next one leaves uncovered
    // becomes its edge.
    s.placed({ scale: 0.98 }, () => s.path(BOLT, 0xffd700));
    s.placed({ scale: 0.86 }, () => s.path(BOLT, 0xffff88));
    s.placed({ x: -0.02, scale: 0.56 }, () => s.path(BOLT, WHITE, 0.9));
    s.disc(-0.56, -0.4, px(2), 0xffff00, 0.6);
    s.disc(0.6, 0.3, px(1.5), 0xffff00, 0.6);
    s.disc(-0.5, 0.56, px(1.5), 0xffff00, 0.6);
  },

  element_ice(s) {
    const light = 0x88ffff;
    s.glow(0, 0, 0.6, 0x44ddff);
    s.disc(0, 0, 1, 0x00bcd4, 0.25);
    for (let k = 0; k < 6; k++) {
      // Six arms, a sixth of the circle apart. The -0.5 makes the first point straight up, as an
      // arm is drawn lying to the right; k = 3 gives 0.5, straight down.
      s.placed({ turn: k / 3 - 0.5 }, () => {
        s.line([0, 0, 0.8, 0], 2.4, light);
        // A barb whose point sits on the arm at 0.42 and whose ends open outwards to 0.68.
        s.line([0.68, -0.22, 0.42, 0, 0.68, 0.22], 1.8, light, 0.9);
      });
    }
    s.disc(0, 0, 0.15, WHITE, 0.9);
  },

  element_wind(s) {
    const gusts = [
      "M-.88-.22L.22-.22C.62-.22.6-.78.26-.78C.06-.78 0-.56.12-.46",
      "M-.7.08L.5.08C.92.08.9.64.56.64C.36.64.3.44.42.34",
      "M-.84.38L-.04.38C.26.38.24.82 0 .82C-.14.82-.2.7-.14.62",
    ];
    s.glow(0, 0, 0.5, 0x66ff66);
    s.disc(0, 0, 1, 0x4caf50, 0.2);
    // All the wide dark strokes come before the narrow light ones. In a single loop, the dark edge
    // of a later gust could cover the light core of an earlier one where they meet.
    for (const gust of gusts) s.stroke(gust, 4, 0x4caf50);
    for (const gust of gusts) s.stroke(gust, 2, 0xaaffaa);
  },

  element_earth(s) {
    s.disc(0, 0, 1, 0x6b5344, 0.3);
    // The further peak comes first, so that the nearer one overlaps its foot.
    s.polygon([-0.25, 0.6, 0.42, -0.3, 0.92, 0.6], 0x5a4535);
    s.polygon([-0.9, 0.6, -0.08, -0.76, 0.68, 0.6], 0x7b6350);
    s.polygon([-0.9, 0.6, -0.08, -0.76, -0.02, 0.6], 0xaa9977);
    // The snow starts at the summit, and its outer ends lie on the slopes: at y = -0.3 the left
    // slope stands at about x = -0.36. Whoever moves the summit must move these points too.
    s.polygon([-0.08, -0.76, -0.36, -0.3, -0.22, -0.38, -0.08, -0.22, 0.04, -0.36, 0.17, -0.3], WHITE, 0.9);
    s.line([-0.06, -0.14, 0.14, 0.14, 0.1, 0.36], 1, BLACK, 0.3);
    s.disc(-0.42, 0.36, 0.1, 0x6b5445, 0.6);
    s.disc(0.3, 0.42, 0.08, 0x4f3e31, 0.6);
  },

  element_poison(s) {
    const venom = 0x44ff44;
    s.glow(0, 0.2, 0.5, venom);
    s.disc(0, 0, 1, 0x7722aa, 0.25);
    s.box(-0.2, 0.2, -0.6, 0, 0, 0x77738a);
    s.disc(0, 0.26, 0.62, 0x77738a);
    s.disc(0, 0.26, 0.53, 0x2a2438);
    // With y growing downwards, 0.5 is the bottom of the circle, so the venom fills the lower part
    // of the flask. The second layer starts and ends slightly above the middle, which raises the
    // level.
    s.segment(0, 0.26, 0.53, 0.04, 0.96, venom);
    s.segment(0, 0.26, 0.53, -0.06, 1.06, venom, 0.9);
    s.box(-0.26, 0.26, -0.84, -0.58, 2, WOOD);
    // The skull is laid over the venom, and its jaw, eyes and teeth follow in that order, each on
    // top of what it belongs to.
    s.disc(0, 0.24, 0.3, WHITE);
    s.box(-0.17, 0.17, 0.34, 0.62, 1.5, WHITE);
    s.both(() => s.disc(-0.13, 0.24, 0.1, BLACK));
    s.line([0, 0.48, 0, 0.6], 1, BLACK, 0.7);
    s.disc(-0.62, -0.46, px(3), 0xbb55dd, 0.6);
    s.disc(0.56, -0.54, px(2), 0xbb55dd, 0.6);
  },

  element_dark(s, color) {
    // Rings of light beyond the edge, the widest first: the opacity is 0.05, 0.075 and 0.15. They
    // overlap, so the light gathers towards the disc.
    for (const k of [3, 2, 1]) s.disc(0, 0, 1 + px(1.3 * k), 0x8844bb, 0.15 / k);
    s.disc(0, 0, 1, 0x2a0050);
    for (const radius of [0.3, 0.45, 0.6, 0.75]) s.disc(0, 0, radius, color, 0.9);
    for (let k = 0; k < 4; k++) {
      s.placed({ turn: k / 2 }, () => s.stroke("M.2-.1C.3-.5.7-.5.86-.14", 2.6, 0x2a0050, 0.85));
    }
    // Comes after the four swirls to hide their inner ends, which start about 0.22 from the
    // middle, well within this radius of 0.34.
    s.disc(0, 0, 0.34, 0x2a0050);
    s.disc(0, 0, 0.25, BLACK);
    for (const [x, y] of [
      [-0.7, -0.5],
      [0.7, 0.5],
      [0.5, -0.7],
      [-0.5, 0.7],
    ] as const)
      s.disc(x, y, px(1), 0xc9a8ff, 0.7);
  },

  element_water(s) {
    const light = 0x66ddff;
    s.glow(0, 0.1, 0.5, 0x44bbee);
    s.disc(0, 0, 1, 0x0088bb, 0.2);
    // The same drop twice: the smaller light one leaves the darker one visible as an edge.
    s.placed({ scale: 0.95 }, () => s.path(DROP, 0x0088bb));
    s.placed({ y: 0.04, scale: 0.78 }, () => s.path(DROP, light));
    s.stroke("M-.42.42Q-.2.26 0 .42Q.2.58.42.42", 1.6, 0x0088bb, 0.7);
    s.stroke("M-.3.64Q-.14.5 0 .64Q.14.76.3.64", 1.6, 0x0088bb, 0.5);
    s.disc(-0.18, 0.08, 0.13, WHITE, 0.8);
    s.disc(-0.06, -0.18, 0.06, WHITE, 0.6);
  },

  element_spirit(s) {
    const dark = 0x3366cc;
    s.glow(0, 0, 0.6, 0x6688ff, 4);
    s.disc(0, 0, 1, dark, 0.2);
    s.star(0, 0, 0.95, 0.35, 4, dark, 0.8);
    s.star(0, 0, 0.72, 0.3, 4, 0x88aaff, 0.9);
    // A core that brightens inwards: the radius falls from 0.3 by 0.05 a step to 0.15, while the
    // shade is lightened by 0, 1/3, 2/3 and then fully.
    for (let k = 0; k < 4; k++) s.disc(0, 0, 0.3 * (1 - k / 6), lighter(dark, k / 3), 1 - 0.1 * k);
    for (const [x, y] of [
      [-0.48, -0.48],
      [0.48, -0.48],
      [0.48, 0.48],
      [-0.48, 0.48],
    ] as const)
      s.disc(x, y, px(1.4), WHITE, 0.7);
  },

  element_wuxing(s) {
    const light = 0xffee88;
    const yang = 0xfffae6;
    s.glow(0, 0, 0.5, 0xffdd44);
    s.disc(0, 0, 1, 0xcc9900, 0.3);
    s.disc(0, 0, 0.8, INK);
    // The light half runs from the top by way of the right side to the bottom. The two discs after
    // it have half the radius, 0.4, so they meet in the middle and touch the edge at 0.8, bending
    // the straight border into an S. They must follow this half, or it would cut them.
    s.segment(0, 0, 0.8, -0.5, 0.5, yang);
    s.disc(0, -0.4, 0.4, yang);
    s.disc(0, 0.4, 0.4, INK);
    s.disc(0, -0.4, 0.12, INK);
    s.disc(0, 0.4, 0.12, yang);
    s.ring(0, 0, 0.85, 2, light, 0.9);
    s.disc(-0.25, -0.55, 0.1, WHITE, 0.4);
  },

  element_illusion(s) {
    const light = 0xffbbff;
    const dark = 0xaa66bb;
    s.glow(0, 0, 0.5, 0xee99ee);
    s.disc(0, 0, 1, dark, 0.25);
    s.path(EYE, 0xffeeff);
    s.disc(0, 0, 0.42, dark);
    s.disc(0, 0, 0.34, light);
    // Eight rays in the iris start at 0.2, the radius of the pupil, which is drawn next and closes
    // their inner ends.
    for (let k = 0; k < 8; k++) s.placed({ turn: k / 4 }, () => s.line([0.2, 0, 0.32, 0], 1, dark, 0.7));
    s.disc(0, 0, 0.2, BLACK);
    s.stroke(EYE, 2, dark);
    s.disc(-0.14, -0.14, 0.12, WHITE, 0.9);
    s.disc(0.1, 0.08, 0.05, WHITE, 0.6);
    // Multiplying both coordinates makes each lash point away from the middle: the one at (-0.42,
    // -0.6) ends at (-0.525, -0.75).
    for (const [x, y] of [
      [-0.42, -0.6],
      [0, -0.72],
      [0.42, -0.6],
    ] as const)
      s.line([x, y, x * 1.25, y * 1.25], 2, light);
  },

  element_dragon(s) {
    s.glow(0, 0, 0.5, 0x4466dd);
    s.disc(0, 0, 1, 0x2244aa, 0.3);
    s.placed({ y: 0.02, scale: 0.94 }, () => dragonHead(s, 0x3355cc, 0x6688ff, 0xaabbff));
  },

  element_neutral(s) {
    const light = 0xdddddd;
    const dark = 0x999999;
    s.disc(0, 0, 1, dark, 0.2);
    s.ring(0, 0, 0.85, 2.5, dark, 0.8);
    s.ring(0, 0, 0.6, 2, light);
    s.ring(0, 0, 0.35, 1.5, dark, 0.9);
    // Four spokes, a quarter turn apart, join the inner ring to the outer one and leave the middle
    // free for the disc.
    for (let k = 0; k < 4; k++) s.placed({ turn: k / 2 }, () => s.line([0.4, 0, 0.85, 0], 2, light, 0.6));
    s.disc(0, 0, 0.14, light);
    s.disc(-0.03, -0.03, 0.05, WHITE, 0.6);
  },
};
