/*
 * Paints each icon by stacking flat shapes from back to front, so the order of calls within a
 * drawer is part of the picture: glows and shadows mostly come first, gleams last. Coordinates lie
 * in the square from -1 to 1 with y growing downwards, while line widths and box corners are
 * numbers on a larger scale. Outlines that are drawn more than once are constants, often painted
 * dark and then again smaller and lighter to leave a rim. Seven of the signs take the caller's
 * colour; the other pictures ignore it.
 */
import type { IconKeyOf } from "./icon-catalogue";
import type { IconDrawer } from "./icon-drawer";
import { dragonHead, drop, EGG, HIDE, stone } from "./motifs";
import {
  BLACK,
  GOLD,
  GOLD_GLEAM,
  GOLD_SHADE,
  GREEN,
  INK,
  RED,
  WHITE,
  WOOD,
  WOOD_GLEAM,
  WOOD_SHADE,
} from "./palette";
import { darker, lighter, px } from "./sketch";

/**
 * The path strings keep to absolute M, L, Q, C and Z, which is all that flattenPath knows. It
 * would not see an H as a command, and the number after it would join the values of the command
 * before.
 */
const FANG = "M-.78.6C-.96-.1-.5-.82.5-.96C.1-.6-.12-.1-.14.52C-.16.98-.7 1-.78.6Z";
/**
 * Numbers run together where a sign or a second point parts them, so -.94.26 is two. A whole
 * number before a fraction needs its space: 0 .62 without it would be the single number 0.62.
 */
const WING = "M0-.2C-.16-.6-.6-.82-.98-.62C-.82-.4-.82-.1-.94.26C-.74.08-.58.14-.5.48C-.38.22-.16.26 0 .62Z";
/**
 * Starts and ends at (0, 0), the foot of the leaf, so the place given to it is the spot where it
 * meets the stem.
 */
const LEAF = "M0 0C-.14-.42-.5-.56-.88-.5C-.84-.1-.46.16 0 0Z";
const SHOULDERS = "M-.74.92C-.78.3-.42.06 0 .06C.42.06.78.3.74.92Z";
/**
 * The neck at y = -.56 runs from -.16 to .16, just like the lower edge of the ruffle in
 * poison_sac, and the band there hides the seam. Change them together.
 */
const SAC = "M-.16-.56C-.18-.36-.8-.24-.8.3C-.8.72-.44.94 0 .94C.44.94.8.72.8.3C.8-.24.18-.36.16-.56Z";
const BANNER = "M-.5-.66L.8-.66L.72.5L.5.3L.34.74L.12.46L-.1.86L-.3.52L-.5.64Z";

/** Materials and finds in their own colours, and the small signs of the panels. */
export const MISC_ICON_DRAWERS: Record<IconKeyOf<"material" | "event" | "misc">, IconDrawer> = {
  fang(s) {
    // The small fang comes first so that the big one overlaps it.
    for (const place of [{ x: 0.5, y: 0.26, scale: 0.7 }, { x: -0.08 }]) {
      s.placed(place, () => {
        s.shadow(() => s.path(FANG, BLACK, 0.25));
        s.path(FANG, 0xfffacd);
        s.path("M.5-.96C.1-.6-.12-.1-.14.52C-.16.7-.24.82-.34.86C-.34.1-.1-.62.5-.96Z", 0xcdb891);
        s.path("M-.79.5C-.6.66-.3.64-.14.5C-.16.98-.7 1-.79.5Z", 0xa8705a);
        s.stroke("M-.64.3C-.68-.1-.44-.46-.2-.6", 2, WHITE, 0.8);
      });
    }
  },

  bone(s) {
    s.placed({ turn: -0.22 }, () => {
      // Draws one pair of knobs and leaves the other end to both. The shift dx goes into x and y
      // alike: with 0.03 the upper centre moves from (-0.66, -0.17) to (-0.63, -0.14). The dark
      // knobs and dark shaft must both precede the light ones, or the dark shaft would cut across
      // the light knobs.
      const knobs = (dx: number, color: number) =>
        s.both(() => {
          s.disc(-0.66 + dx, -0.17 + dx, 0.24, color);
          s.disc(-0.66 + dx, 0.19 + dx, 0.24, color);
        });
      knobs(0.03, 0xcdb891);
      s.box(-0.6, 0.6, -0.12, 0.2, 0, 0xcdb891);
      knobs(0, 0xf5f5dc);
      s.box(-0.6, 0.6, -0.15, 0.13, 0, 0xf5f5dc);
      s.line([-0.44, -0.07, 0.4, -0.07], 1.4, WHITE, 0.8);
    });
  },

  droplet(s) {
    s.glow(0, 0.1, 0.4, 0x4488ff, 2);
    drop(s, 0x2266cc, 0x4488ff, 0x88bbff);
    s.disc(0.16, 0.56, 0.13, 0xaaddff, 0.5);
  },

  green_droplet(s) {
    s.glow(0, 0.1, 0.4, 0x44ff44, 2);
    drop(s, 0x22aa22, 0x44ff44, 0x88ff88);
    s.disc(0.18, 0.56, 0.11, 0xccffcc, 0.7);
    s.disc(0.3, 0.3, 0.07, 0xccffcc, 0.7);
  },

  bat_wing(s) {
    s.both(() => {
      s.path(WING, 0x55506e);
      // Follows the wing's upper edge with the same numbers, so the light part does not stick out
      // of the outline.
      s.path("M0-.2C-.16-.6-.6-.82-.98-.62C-.7-.6-.34-.46-.14-.1L0 .1Z", 0x8680a8);
      // The struts end just inside the wing's points: (-0.92, 0.22) beside (-.94, .26), and (-0.5,
      // 0.42) above (-.5, .48).
      for (const [x, y] of [
        [-0.92, 0.22],
        [-0.5, 0.42],
      ] as const)
        s.line([-0.14, -0.24, x, y], 1.4, 0x8680a8);
    });
    // The body comes after the wings to cover the line at x = 0 where they meet.
    s.ellipse(0, 0.04, 0.26, 0.72, 0x3a3650);
    s.disc(0, -0.22, 0.15, 0x8680a8);
  },

  herb(s) {
    s.stroke("M.06.94Q-.04.4 0-.3", 2.6, 0x1a6b1a);
    const leaves = [
      { x: -0.02, y: 0.52 },
      { x: 0, y: 0.26, flip: true },
      { x: 0, y: -0.1, turn: 0.29 },
    ];
    for (const leaf of leaves) {
      s.placed(leaf, () => {
        s.path(LEAF, 0x228b22);
        // Shares the leaf's upper edge and returns along its middle, which leaves the lower half
        // dark.
        s.path("M0 0C-.14-.42-.5-.56-.88-.5C-.6-.4-.3-.2 0 0Z", 0x55bb55);
        s.stroke("M0 0Q-.4-.2-.74-.42", 1, 0xa8e8a0, 0.8);
      });
    }
  },

  fox_skin(s) {
    // The tail is painted before the hide, which then covers its root. The hide is moved up by
    // 0.12 to leave the tail room below.
    s.path("M-.14.5C-.36.72-.26 1 .02 1C.3 1 .36.7.14.5Z", 0xff8c00);
    s.path("M-.22.82C-.16.98-.08 1 .02 1C.14 1 .22.94.26.8Q.02.7-.22.82Z", WHITE);
    s.placed({ y: -0.12, scale: 0.94 }, () => {
      s.shadow(() => s.path(HIDE, BLACK, 0.15));
      s.path(HIDE, 0xcc6600);
      // The smaller copy leaves a dark rim, wider at the lower right because of the shift: x = 0.8
      // lands at 0.8 * 0.86 - 0.02 = 0.668, but -0.8 at -0.708.
      s.placed({ x: -0.02, y: -0.02, scale: 0.86 }, () => s.path(HIDE, 0xff8c00));
      s.ellipse(0, 0.08, 0.46, 0.9, 0xffe0b8);
      for (const y of [-0.14, 0.1, 0.34]) s.both(() => s.line([-0.4, y, -0.3, y + 0.1], 1.2, 0xcc6600, 0.8));
    });
  },

  potion(s) {
    // The bottle is laid out small and enlarged here. Its lowest edge, the shadow's 0.65, lands at
    // 0.65 * 1.5 + 0.02 = 0.995, so there is no room left to enlarge it further.
    s.placed({ y: 0.02, scale: 1.5 }, () => {
      s.glow(0, 0.15, 0.35, 0x00ff88, 2);
      s.box(-0.37, 0.45, -0.07, 0.65, 5, BLACK, 0.15);
      s.box(-0.4, 0.4, -0.1, 0.6, 5, 0xaaddff, 0.4);
      s.box(-0.35, 0.35, 0.15, 0.56, 4, 0x00aa55);
      s.box(-0.32, 0.32, 0.18, 0.53, 3, 0x00ff88);
      s.box(-0.28, -0.03, 0.22, 0.36, 2, 0x88ffbb, 0.7);
      s.disc(0.1, 0.38, px(1.2), 0xd0ffe4, 0.8);
      s.disc(0.2, 0.28, px(0.8), 0xd0ffe4, 0.8);
      s.box(-0.15, 0.15, -0.4, -0.05, 0, 0xccddee, 0.6);
      s.box(-0.2, 0.2, -0.58, -0.37, 1.5, WOOD);
      s.box(-0.15, 0, -0.54, -0.46, 0, 0xaa6633, 0.8);
      s.box(-0.33, -0.25, 0, 0.4, 1, WHITE, 0.4);
    });
  },

  pill(s) {
    s.glow(0, 0, 0.5, RED, 2);
    s.placed({ turn: -0.2 }, () => {
      s.box(-0.88, 0.96, -0.34, 0.48, 16, BLACK, 0.15);
      s.box(-0.92, 0.92, -0.42, 0.42, 16, 0xcc2222);
      s.box(-0.86, 0.84, -0.38, 0.3, 16, RED);
      // The capsule is red over its whole length first. White then covers it up to x = 0, and the
      // dark line below is drawn over that seam.
      s.box(-0.92, 0, -0.42, 0.42, { tl: 7, bl: 7 }, 0xd4d0d8);
      s.box(-0.88, 0, -0.38, 0.28, { tl: 6, bl: 6 }, WHITE);
      s.line([0, -0.4, 0, 0.4], 1, 0x881818, 0.6);
      s.box(-0.6, 0.6, -0.28, -0.14, 1, WHITE, 0.5);
    });
  },

  egg(s) {
    s.shadow(() => s.path(EGG, BLACK, 0.12));
    s.path(EGG, 0xd8c8a0);
    s.placed({ x: -0.05, y: -0.05, scale: 0.88 }, () => s.path(EGG, 0xfffacd));
    s.ellipse(-0.26, -0.32, 0.26, 0.44, WHITE, 0.9);
    s.disc(0.3, 0.3, 0.13, 0xc89868, 0.7);
    s.disc(-0.2, 0.56, 0.1, 0xc89868, 0.7);
    s.disc(0.34, -0.14, 0.08, 0xc89868, 0.7);
    s.disc(-0.4, 0.18, 0.07, 0xc89868, 0.7);
  },

  cotton(s) {
    s.disc(0.05, 0.05, 0.85, 0xdddddd, 0.2);
    s.placed({ scale: 1.25 }, () => {
      const puffs = [
        [-0.24, -0.15, 0.38],
        [0.24, -0.14, 0.36],
        [-0.18, 0.24, 0.36],
        [0.2, 0.22, 0.36],
      ] as const;
      // All shades come before all puffs. In a single loop the shade of one puff would fall on the
      // puff painted before it.
      for (const [x, y, radius] of puffs) s.disc(x + 0.03, y + 0.04, radius, 0xb8b0c8);
      for (const [x, y, radius] of puffs) s.disc(x, y, radius, 0xf5f5f5);
      s.stroke("M-.02-.2C.1-.2.2-.1.18.04", 1.6, 0xc8c0d8);
      s.stroke("M-.34.14C-.28.3-.12.32 0 .24", 1.6, 0xc8c0d8);
      s.disc(-0.26, -0.26, 0.13, WHITE);
    });
    // Here the glow comes last, so it tints the puffs and does not lie behind them.
    s.glow(0, 0, 0.5, 0xe0d0f0, 2);
  },

  silk(s) {
    s.glow(0, 0, 0.5, 0x9fe8ff, 2);
    s.shadow(() => s.box(-0.5, 0.5, -0.6, 0.6, 2, BLACK, 0.2));
    s.box(-0.5, 0.5, -0.6, 0.6, 2, 0x8fb8d8);
    s.box(-0.46, 0.3, -0.58, 0.58, 2, 0xd8f2ff);
    for (const y of [-0.42, -0.18, 0.06, 0.3]) s.line([-0.46, y + 0.14, 0.48, y], 1.4, 0x7aa6c8, 0.9);
    // Both rollers are 0.32 high and touch the cloth, which reaches from -0.6 to 0.6: one spans
    // -0.92 to -0.6, the other 0.6 to 0.92.
    for (const y of [-0.92, 0.6]) {
      s.box(-0.74, 0.74, y, y + 0.32, 3, WOOD_SHADE);
      s.box(-0.7, 0.5, y + 0.02, y + 0.2, 2, WOOD_GLEAM);
    }
    s.stroke("M.46.2C.8.3.94.04.9-.3", 1.6, 0xd8f2ff);
  },

  leather(s) {
    s.shadow(() => s.path(HIDE, BLACK, 0.15));
    s.path(HIDE, 0x5c3317);
    s.placed({ x: -0.02, y: -0.02, scale: 0.88 }, () => s.path(HIDE, WOOD));
    s.path("M-.2-.7L0-.7C-.1-.3-.14.3-.1.6L-.28.6C-.4.3-.46 0-.4-.3Z", 0xb87040, 0.7);
    for (const [x, y] of [
      [0.16, -0.36],
      [0.3, 0.06],
      [0.08, 0.34],
    ] as const)
      s.line([x, y, x + 0.12, y + 0.16], 1.6, 0x4a2810);
  },

  ghost_crystal(s) {
    // Five corners as a flat list of x and y in turn. The dark rim and the lighter inside share
    // it, so they cannot drift apart.
    const crystal = [0, -0.94, 0.66, -0.3, 0.52, 0.78, -0.52, 0.78, -0.66, -0.3];
    s.glow(0, 0, 0.6, 0x9932cc);
    s.polygon(crystal, 0x6b238e);
    s.placed({ scale: 0.84 }, () => s.polygon(crystal, 0x9932cc));
    s.polygon([0, -0.78, -0.54, -0.25, -0.2, -0.18], 0xdda0dd, 0.8);
    s.both(() => s.polygon([-0.4, -0.04, -0.08, 0.18, -0.34, 0.26], 0xffe0ff));
    s.line([-0.24, 0.52, -0.1, 0.44, 0.02, 0.54, 0.14, 0.44, 0.26, 0.52], 1.8, 0x3a0a55);
  },

  poison_sac(s) {
    s.glow(0, 0.2, 0.6, 0x32cd32);
    s.path("M-.34-.94L-.12-.78L0-.96L.12-.78L.34-.94L.16-.56L-.16-.56Z", 0x228b22);
    s.path(SAC, 0x228b22);
    s.placed({ x: -0.05, y: 0, scale: 0.88 }, () => s.path(SAC, 0x32cd32));
    s.box(-0.24, 0.24, -0.64, -0.46, 1, WOOD_GLEAM);
    s.disc(-0.32, 0.1, 0.2, 0xb6ff7a, 0.8);
    s.disc(0.24, 0.4, 0.17, 0x7cfc00, 0.9);
    s.disc(-0.14, 0.6, 0.11, 0x7cfc00, 0.9);
    s.disc(0.36, 0.04, 0.09, 0x7cfc00, 0.9);
  },

  soul_orb(s) {
    s.glow(0, 0, 0.68, 0x4169e1, 4);
    s.disc(0.04, 0.04, 0.78, 0x191970);
    s.disc(0, 0, 0.76, 0x4169e1);
    s.disc(-0.04, -0.04, 0.62, 0x2a3f9e);
    s.path(
      "M-.08-.5C.24-.52.42-.26.36.02C.3.26.16.34.46.48C.1.62-.24.44-.36.14C-.5-.2-.34-.48-.08-.5Z",
      0xdce8ff,
    );
    // Written out one by one because the pair is centred on x = -0.02, in line with the leaning
    // shape beneath, and not on 0.
    s.ellipse(-0.16, -0.12, 0.13, 0.2, 0x191970);
    s.ellipse(0.12, -0.12, 0.13, 0.2, 0x191970);
    s.disc(-0.46, -0.46, 0.1, 0xb0c4de, 0.9);
  },

  fox_core(s) {
    s.glow(0, 0, 0.68, 0xff6347, 4);
    s.disc(0.04, 0.04, 0.78, 0x8b0000);
    s.disc(0, 0, 0.76, 0xcd5c5c);
    s.disc(-0.05, -0.05, 0.64, 0xe0402a);
    s.path("M-.46-.48L-.14-.22L.14-.22L.46-.48L.44.04L0 .5L-.44.04Z", GOLD);
    s.both(() => s.path("M-.34.0L-.1.1L-.16.2C-.28.2-.34.1-.34 0Z", 0x8b0000));
    s.disc(-0.46, -0.52, 0.09, WHITE, 0.8);
  },

  spirit_banner(s) {
    s.glow(0.15, 0, 0.6, 0x6a2fb0, 2);
    s.box(-0.78, -0.62, -0.92, 1, 1, WOOD_GLEAM);
    s.box(-0.9, 0.94, -0.8, -0.64, 1, WOOD);
    s.disc(-0.7, -0.9, 0.12, GOLD);
    // Painted after the crossbar, whose lower edge at -0.64 it overlaps by 0.02, so no gap shows
    // between them.
    s.path(BANNER, 0x2f4f4f);
    s.placed({ x: 0.01, y: -0.04, scale: 0.86 }, () => s.path(BANNER, 0x4f7f80));
    s.ring(0.14, -0.14, 0.26, 2, 0xff4040);
    s.line([0.14, -0.5, 0.14, 0.3], 2, 0xff4040);
    s.line([-0.04, -0.14, 0.32, -0.14], 2, 0xff4040);
  },

  opportunity(s) {
    s.glow(0, 0, 0.6, GOLD, 4);
    s.disc(0, 0, 1, GOLD, 0.2);
    // The turns are 0, 0.5, 1 and 1.5, one step short of 2, where the first would come again. The
    // relic's eight rays go by quarters for the same reason.
    for (let k = 0; k < 4; k++) {
      s.placed({ turn: k / 2 }, () => {
        s.line([0.55, 0, 0.95, 0], 1.4, GOLD_GLEAM, 0.7);
        s.line([0.3, 0.3, 0.62, 0.62], 1.6, GOLD, 0.8);
      });
    }
    s.star(0, 0, 0.95, 0.26, 4, 0xcc9900);
    s.star(0, 0, 0.78, 0.22, 4, GOLD);
    s.star(0, 0, 0.5, 0.16, 4, GOLD_GLEAM, 0.9);
    s.disc(0, 0, 0.16, WHITE, 0.9);
  },

  danger(s) {
    // Moves and enlarges the triangle so that it sits near the middle: its top goes from -0.85 to
    // -0.835 and its base from 0.55 to 0.705.
    s.placed({ y: 0.1, scale: 1.1 }, () => {
      s.glow(0, 0, 0.5, RED);
      s.polygon([0, -0.85, -0.8, 0.55, 0.8, 0.55], 0xaa0000);
      s.polygon([0, -0.7, -0.65, 0.45, 0.65, 0.45], RED);
      s.polygon([-0.5, 0.38, -0.02, -0.55, -0.16, 0.38], 0xff8888, 0.5);
      s.box(-0.09, 0.09, -0.38, 0.08, 2, BLACK, 0.9);
      s.disc(0, 0.27, 0.1, BLACK, 0.9);
    });
  },

  treasure(s) {
    s.glow(0, 0, 0.5, GOLD);
    s.box(-0.72, 0.9, -0.15, 0.92, 4, BLACK, 0.2);
    // The coins come before the chest, which hides their lower parts. The lowest one ends at -0.36
    // + 0.24 = -0.12, exactly where the golden rim ends, so none shows below it.
    for (const [x, y, radius] of [
      [0, -0.5, 0.28],
      [-0.46, -0.36, 0.24],
      [0.46, -0.38, 0.25],
      [0.22, -0.7, 0.18],
      [-0.24, -0.68, 0.2],
    ] as const) {
      s.disc(x, y, radius, GOLD_SHADE);
      s.disc(x - 0.02, y - 0.02, radius - 0.05, GOLD);
      s.disc(x - 0.07, y - 0.08, 0.06, GOLD_GLEAM);
    }
    s.box(-0.84, 0.84, -0.22, 0.84, 3, WOOD_SHADE);
    s.box(-0.78, 0.72, -0.16, 0.76, 2, WOOD);
    for (const y of [0.16, 0.46]) s.line([-0.74, y, 0.74, y], 1, 0x6b4423);
    s.box(-0.9, 0.9, -0.3, -0.12, 1, GOLD);
    s.both(() => s.box(-0.62, -0.48, -0.12, 0.84, 0, GOLD_SHADE));
    s.box(-0.16, 0.16, -0.2, 0.2, 2, GOLD);
    s.disc(0, -0.02, 0.07, BLACK, 0.8);
  },

  relic(s) {
    s.glow(0, 0, 0.6, 0xcc66ff, 4);
    s.disc(0, 0, 1, 0xaa44ff, 0.15);
    for (let k = 0; k < 8; k++)
      s.placed({ turn: k / 4 }, () => s.line([0.74, 0, 0.95, 0], 1.8, 0xcc88ff, 0.9));
    stone(s, -0.75, 0.6, 0, 0.75, 0x7722cc);
    stone(s, -0.6, 0.46, 0, 0.6, 0xaa44ff);
    s.polygon([-0.05, -0.5, -0.38, 0, -0.05, 0], 0xe0b0ff, 0.9);
    s.polygon([0.05, 0.5, 0.38, 0, 0.05, 0], 0x7722cc, 0.7);
    s.disc(0, 0, 0.12, WHITE, 0.9);
  },

  star(s, color) {
    s.glow(0, 0, 0.5, color, 2);
    s.disc(0, 0, 1, color, 0.2);
    s.star(0, 0, 0.9, 0.4, 5, color);
    s.star(0, 0, 0.5, 0.25, 5, WHITE, 0.5);
    s.disc(0, 0, 0.15, WHITE, 0.8);
  },

  lock(s, color) {
    // Left open, without Z: its ends at y = .1 disappear behind the body, which starts at -0.14
    // and is painted later. The arch peaks at 0.25 * -0.38 + 0.75 * -0.96 = -0.815, which is where
    // the gleam along its left half stops.
    const shackle = "M-.4.1L-.4-.38C-.4-.96.4-.96.4-.38L.4.1";
    s.box(-0.64, 0.8, -0.08, 0.98, 4, BLACK, 0.12);
    s.stroke(shackle, 4, darker(color, 0.1));
    s.stroke("M-.4-.1L-.4-.38C-.4-.66-.2-.8 0-.81", 1.6, lighter(color, 0.5), 0.7);
    s.box(-0.72, 0.72, -0.14, 0.9, 4, darker(color, 0.25));
    s.box(-0.64, 0.54, -0.06, 0.76, 3, color, 0.8);
    s.disc(0, 0.28, 0.16, 0x222222);
    s.polygon([-0.05, 0.3, 0.05, 0.3, 0.1, 0.64, -0.1, 0.64], 0x222222);
  },

  video(s, color) {
    s.box(-0.84, 0.98, -0.62, 0.62, 4, BLACK, 0.12);
    // The stand and its foot come before the screen, which covers the stand's top between 0.5 and
    // 0.54.
    s.box(-0.12, 0.12, 0.5, 0.78, 0, color);
    s.box(-0.44, 0.44, 0.72, 0.88, 2, color);
    s.box(-0.92, 0.92, -0.74, 0.54, 4, darker(color, 0.1));
    s.box(-0.78, 0.78, -0.6, 0.4, 2, INK);
    s.polygon([-0.74, -0.56, 0.1, -0.56, -0.4, 0.36, -0.74, 0.36], 0x2a2a4e, 0.9);
    s.polygon([-0.26, -0.46, -0.26, 0.26, 0.42, -0.1], WHITE, 0.95);
  },

  question(s, color) {
    const hook = "M-.3-.3C-.34-.7.34-.74.34-.32C.34-.02.02-.04.02.24";
    s.disc(0, 0, 0.95, darker(color, 0.25), 0.3);
    s.disc(0, 0, 0.78, color, 0.15);
    s.shadow(() => s.stroke(hook, 4.5, BLACK, 0.12));
    s.stroke(hook, 3.6, color);
    s.disc(0.02, 0.54, 0.13, color);
    s.disc(-0.02, 0.5, 0.05, WHITE, 0.4);
  },

  person(s, color) {
    s.shadow(() => s.path(SHOULDERS, BLACK, 0.12));
    s.path(SHOULDERS, darker(color, 0.25));
    s.path("M-.66.84C-.7.36-.4.14-.04.12C.24.12.4.3.38.84Z", color, 0.8);
    // Cast after the shoulders are done, so that the head throws its shadow on them.
    s.shadow(() => s.disc(0, -0.44, 0.42, BLACK, 0.2));
    s.disc(0, -0.44, 0.42, color);
    s.disc(-0.13, -0.56, 0.17, lighter(color, 0.3), 0.5);
  },

  persons(s, color) {
    // One flat shade serves the head and shoulders of the person behind, who is painted first and
    // partly covered by the one in front.
    const shade = darker(color, 0.4);
    s.placed({ x: 0.42, y: -0.06, scale: 0.74 }, () => {
      s.path(SHOULDERS, shade);
      s.disc(0, -0.44, 0.42, shade);
    });
    s.placed({ x: -0.28, y: 0.12, scale: 0.86 }, () => {
      s.shadow(() => s.path(SHOULDERS, BLACK, 0.3));
      s.path(SHOULDERS, color);
      s.path("M-.62.8C-.66.38-.4.18-.12.16L-.2.8Z", lighter(color, 0.25), 0.5);
      s.shadow(() => s.disc(0, -0.44, 0.42, BLACK, 0.3));
      s.disc(0, -0.44, 0.42, color);
      s.disc(-0.13, -0.56, 0.17, lighter(color, 0.25), 0.5);
    });
  },

  fox(s) {
    // The ears come before the head, which covers their roots.
    s.both(() => {
      s.path("M-.8-.94C-.94-.6-.92-.3-.84-.02L-.18-.42C-.32-.66-.54-.86-.8-.94Z", 0xcc6600);
      s.path("M-.74-.74C-.8-.56-.78-.38-.74-.2L-.36-.42C-.44-.56-.56-.68-.74-.74Z", 0xffaaaa, 0.8);
    });
    s.path("M0-.46C.4-.46.76-.3.96.2C.7.3.3.6 0 .9C-.3.6-.7.3-.96.2C-.76-.3-.4-.46 0-.46Z", 0xff8c00);
    // Repeats the right edge of the head and returns near the middle, so only that side is shaded.
    s.path("M0-.46C.4-.46.76-.3.96.2C.7.3.3.6 0 .9C.1.5.16 0 0-.46Z", 0xcc6600, 0.5);
    s.both(() => {
      s.path("M-.96.2C-.64.1-.34.16-.14.4L0 .9C-.3.6-.7.3-.96.2Z", 0xfff4e6);
      s.path("M-.56-.06C-.4-.16-.24-.06-.18.14C-.34.18-.5.1-.56-.06Z", BLACK);
      s.disc(-0.36, 0, 0.045, WHITE, 0.9);
    });
    s.ellipse(0, 0.78, 0.26, 0.2, BLACK);
  },

  dragon: (s) => dragonHead(s, 0x2a4a9a, 0x4169e1, 0x8fa8ff),

  chart_up(s, color) {
    // Four points as x and y in turn, used for the shadow, the line and the area under it. The
    // arrowhead and the dots repeat some of the numbers and have to be changed along with it.
    const trend = [-0.6, 0.4, -0.16, 0.06, 0.1, 0.24, 0.6, -0.42];
    for (const y of [0.35, 0, -0.35]) s.line([-0.8, y, 0.8, y], 1, color, 0.3);
    s.line([-0.84, -0.8, -0.84, 0.78, 0.88, 0.78], 2, darker(color, 0.25), 0.9);
    s.shadow(() => s.line(trend, 3.4, BLACK, 0.2));
    s.line(trend, 3, GREEN);
    // The middle of the arrowhead's base is (0.54, -0.4), so it covers the end of the line at
    // (0.6, -0.42). That is why only the first three points get a dot.
    s.polygon([0.86, -0.86, 0.3, -0.56, 0.78, -0.24], GREEN);
    for (const [x, y] of [
      [-0.6, 0.4],
      [-0.16, 0.06],
      [0.1, 0.24],
    ] as const)
      s.disc(x, y, px(1.6), WHITE);
    // Closes the line into an area by going down to y = 0.72 below its last and first points,
    // whose x of 0.6 and -0.6 are repeated here.
    s.polygon([-0.6, 0.72, ...trend, 0.6, 0.72], GREEN, 0.15);
  },

  sparkle(s) {
    s.glow(-0.1, 0.1, 0.5, GOLD);
    // The big star is moved to the lower left to make room for the small ones. Its points still
    // end at -0.14 - 0.82 = -0.96 and 0.14 + 0.82 = 0.96, inside the square.
    s.star(-0.14, 0.14, 0.82, 0.2, 4, GOLD);
    s.star(-0.14, 0.14, 0.48, 0.12, 4, WHITE, 0.8);
    s.disc(-0.14, 0.14, 0.1, WHITE);
    s.star(0.62, -0.58, 0.38, 0.1, 4, GOLD);
    s.star(0.66, 0.62, 0.28, 0.08, 4, GOLD);
    s.star(-0.74, -0.66, 0.22, 0.06, 4, GOLD_GLEAM);
  },

  divination(s) {
    s.glow(0, -0.15, 0.6, 0xcc66ff);
    s.path("M-.5.5L.5.5L.72.94L-.72.94Z", WOOD_SHADE);
    s.path("M-.46.52L.4.52L.5.7L-.54.7Z", WOOD, 0.9);
    s.box(-0.62, 0.62, 0.72, 0.8, 0, GOLD, 0.8);
    // The ball reaches down to -0.14 + 0.78 = 0.64 and is painted after the base, which starts at
    // 0.5, so it seems to rest in it. The next two discs shrink and move to the upper left, which
    // makes it look round.
    s.disc(0, -0.14, 0.78, 0x7722cc);
    s.disc(-0.02, -0.17, 0.7, 0xaa44ff, 0.8);
    s.disc(-0.04, -0.2, 0.5, 0xcc88ff, 0.5);
    s.stroke("M-.44.1C-.1-.24.04.2.4-.18", 2.4, 0xf0d0ff, 0.7);
    s.star(0.14, -0.36, 0.24, 0.07, 4, WHITE, 0.95);
    s.disc(-0.32, -0.48, 0.14, WHITE, 0.7);
  },
};
