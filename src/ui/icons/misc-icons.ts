import { UI_COLORS } from "../../core/theme";
import type { IconKeyOf } from "./icon-catalogue";
import type { IconDrawer } from "./icon-drawer";
import { darker, lighter, type Sketch } from "./sketch";

const { GOLD, RED, GREEN } = UI_COLORS.THEME;
const BLACK = 0x000000;
const WHITE = 0xffffff;
const GOLD_GLEAM = 0xffee88;

function drop(s: Sketch, body: number, inner: number, gleam: number): void {
  s.glow(0, 0.1, 0.4, inner, 2);
  s.disc(0, 0.18, 0.52, body);
  s.polygon([0, -0.75, -0.38, 0.12, 0.38, 0.12], body);
  s.disc(0, 0.15, 0.45, inner);
  s.polygon([0, -0.65, -0.32, 0.1, 0.32, 0.1], inner);
  s.disc(-0.12, -0.05, 0.18, gleam, 0.8);
  s.disc(-0.15, -0.15, 0.1, WHITE, 0.7);
}

/** Materials and finds in their own colours, and the small signs of the panels. */
export const MISC_ICON_DRAWERS: Record<IconKeyOf<"material" | "event" | "misc">, IconDrawer> = {
  fang(s) {
    s.polygon([-0.12, -0.65, -0.27, 0.52, 0.13, 0.52], BLACK, 0.15);
    s.polygon([-0.15, -0.75, -0.32, 0.5, 0.12, 0.5], 0xfffacd);
    s.polygon([-0.1, -0.55, -0.22, 0.2, -0.05, 0.2], WHITE, 0.5);
    s.polygon([0.18, -0.5, 0.02, 0.4, 0.38, 0.4], 0xfffacd, 0.85);
    s.polygon([0.2, -0.35, 0.1, 0.15, 0.22, 0.15], WHITE, 0.4);
    s.disc(-0.22, 0.45, 0.12, 0xcdb891, 0.6);
    s.disc(0.2, 0.35, 0.1, 0xcdb891, 0.6);
  },

  bone(s) {
    s.box(-0.57, 0.67, -0.07, 0.15, 0, BLACK, 0.15);
    s.box(-0.6, 0.6, -0.1, 0.1, 3, 0xf5f5dc);
    for (const x of [-0.5, 0.05]) {
      for (const y of [-0.22, 0.22]) s.disc(x, y, 0.18, 0xcdb891, 0.7);
      for (const y of [-0.2, 0.2]) s.disc(x, y, 0.18, 0xf5f5dc);
    }
    for (const x of [-0.55, 0]) s.disc(x, -0.25, 0.06, WHITE, 0.5);
  },

  droplet(s) {
    drop(s, 0x2266cc, 0x4488ff, 0x88bbff);
    s.disc(0.08, 0.35, 0.12, 0xaaddff, 0.4);
  },

  green_droplet(s) {
    drop(s, 0x22aa22, 0x44ff44, 0x88ff88);
    s.disc(0.1, 0.3, 0.08, 0xaaffaa, 0.5);
    s.disc(0.2, 0.15, 0.05, 0xaaffaa, 0.5);
  },

  bat_wing(s) {
    s.polygon([-0.78, 0.05, 0, -0.25, 0.82, 0.05], BLACK, 0.2);
    s.polygon([-0.85, 0, 0, -0.35, 0.85, 0, 0, 0.55], 0x222222);
    s.polygon([-0.7, 0, 0, -0.25, 0.7, 0, 0, 0.45], 0x333333, 0.8);
    for (const [x, y] of [
      [-0.55, 0.25],
      [0, 0.55],
      [0.55, 0.25],
    ] as const)
      s.line([0, -0.35, x, y], 3, 0x444444);
    for (const x of [-0.75, 0.75]) s.line([0, -0.35, x, -0.1], 2, 0x444444, 0.8);
    s.disc(0, -0.2, 0.08, 0x555555, 0.5);
  },

  herb(s) {
    const leaf = (x: number, y: number, w: number, h: number, dx: number, dy: number, color: number, a = 1) =>
      s.ellipse(x + dx, y + dy, w, h, color, a);
    s.line([0.02, 0.52, 0.02, -0.18], 4, BLACK, 0.15);
    s.line([0, 0.55, 0, -0.2], 3, 0x1a6b1a);
    leaf(-0.32, -0.08, 0.42, 0.27, 0, 0, 0x1a6b1a);
    leaf(-0.3, -0.1, 0.4, 0.25, 0, 0, 0x228b22);
    leaf(-0.35, -0.15, 0.2, 0.12, 0, 0, 0x44aa44, 0.6);
    leaf(0.32, -0.18, 0.42, 0.27, 0, 0, 0x1a6b1a);
    leaf(0.3, -0.2, 0.4, 0.25, 0, 0, 0x228b22);
    leaf(0.25, -0.25, 0.2, 0.12, 0, 0, 0x44aa44, 0.6);
    leaf(0, -0.52, 0.32, 0.37, 0, 0, 0x1a6b1a);
    leaf(0, -0.5, 0.3, 0.35, 0, 0, 0x228b22);
    leaf(-0.05, -0.58, 0.15, 0.18, 0, 0, 0x44aa44, 0.7);
    s.line([0, -0.35, 0, -0.7], 1, 0x44cc44, 0.4);
  },

  fox_skin(s) {
    s.box(-0.67, 0.77, -0.45, 0.79, 8, BLACK, 0.15);
    s.box(-0.7, 0.7, -0.5, 0.7, 8, 0xcc6600);
    s.box(-0.65, 0.55, -0.45, 0.55, 6, 0xff8c00);
    s.box(-0.6, -0.35, -0.4, 0.4, 4, 0xffaa44, 0.6);
    s.ellipse(0.25, 0, 0.55, 0.38, 0xff8c00);
    s.ellipse(0.55, 0, 0.2, 0.15, WHITE, 0.9);
    for (let k = 0; k < 4; k++) s.line([-0.5 + 0.2 * k, -0.35, -0.45 + 0.2 * k, 0], 1, 0xffbb66, 0.5);
  },

  potion(s) {
    s.glow(0, 0.15, 0.35, 0x00ff88, 2);
    s.box(-0.37, 0.45, -0.07, 0.65, 8, BLACK, 0.15);
    s.box(-0.4, 0.4, -0.1, 0.6, 8, 0xaaddff, 0.4);
    s.box(-0.35, 0.35, 0.15, 0.6, 6, 0x00aa55);
    s.box(-0.32, 0.32, 0.18, 0.56, 5, 0x00ff88);
    s.box(-0.28, -0.03, 0.22, 0.42, 3, 0x88ffbb, 0.7);
    s.disc(0.1, 0.35, s.px(3), 0xaaffcc, 0.6);
    s.disc(0.2, 0.25, s.px(2), 0xaaffcc, 0.6);
    s.box(-0.15, 0.15, -0.4, -0.05, 0, 0xccddee, 0.6);
    s.box(-0.2, 0.2, -0.55, -0.37, 3, 0x8b4513);
    s.box(-0.15, 0, -0.52, -0.42, 0, 0xaa6633, 0.8);
    s.box(-0.35, -0.23, -0.05, 0.45, 0, WHITE, 0.3);
  },

  pill(s) {
    s.glow(0, 0, 0.4, RED, 2);
    s.ellipse(0.03, 0.05, 0.92, 0.52, BLACK, 0.15);
    s.ellipse(0, 0, 0.9, 0.5, 0xcc2222);
    s.ellipse(0.15, -0.05, 0.55, 0.4, RED);
    s.ellipse(-0.28, 0, 0.42, 0.5, 0xeeeeee);
    s.ellipse(-0.35, -0.08, 0.25, 0.3, WHITE);
    s.line([-0.08, -0.48, -0.08, 0.48], 1, 0x888888, 0.3);
    s.ellipse(0, -0.25, 0.5, 0.12, WHITE, 0.5);
  },

  egg(s) {
    s.ellipse(0.03, 0.15, 0.62, 0.77, BLACK, 0.12);
    s.ellipse(0, 0.1, 0.6, 0.75, 0xe8dcc0);
    s.ellipse(0, 0.08, 0.55, 0.7, 0xfffacd);
    s.ellipse(-0.15, -0.15, 0.22, 0.28, WHITE, 0.5);
    s.ellipse(-0.18, -0.22, 0.1, 0.12, WHITE, 0.7);
    s.disc(0.15, 0.2, 0.08, 0xddbb99, 0.4);
    s.disc(-0.1, 0.35, 0.06, 0xddbb99, 0.4);
    s.disc(0.2, 0, 0.05, 0xddbb99, 0.4);
  },

  cotton(s) {
    s.disc(0.05, 0.05, 0.7, 0xdddddd, 0.3);
    for (const [x, y, r] of [
      [-0.2, -0.15, 0.4],
      [0.2, -0.1, 0.35],
      [-0.1, 0.2, 0.38],
      [0.15, 0.15, 0.32],
      [0, 0, 0.45],
    ] as const) {
      s.disc(x, y, r, 0xf5f5f5);
    }
    s.disc(-0.15, -0.2, 0.15, WHITE, 0.8);
    s.glow(0, 0, 0.5, 0xe0d0f0, 2);
  },

  leather(s) {
    s.box(-0.62, 0.74, -0.42, 0.74, 6, BLACK, 0.15);
    s.box(-0.65, 0.65, -0.45, 0.65, 6, 0x5c3317);
    s.box(-0.6, 0.5, -0.4, 0.5, 5, 0x8b4513);
    for (let k = 0; k < 3; k++) s.line([-0.5 + 0.3 * k, -0.35, -0.45 + 0.3 * k, 0], 1, 0x6b4423, 0.6);
    s.box(-0.55, -0.3, -0.35, -0.15, 3, 0xa0522d, 0.6);
  },

  ghost_crystal(s) {
    s.glow(0, 0, 0.5, 0x9932cc);
    s.polygon([0, -0.7, 0.5, -0.2, 0.4, 0.5, -0.4, 0.5, -0.5, -0.2], 0x6b238e);
    s.polygon([0, -0.6, 0.4, -0.15, 0.32, 0.4, -0.32, 0.4, -0.4, -0.15], 0x9932cc, 0.9);
    s.polygon([-0.2, -0.4, 0.1, -0.25, -0.15, -0.1], 0xdda0dd, 0.7);
  },

  poison_sac(s) {
    s.glow(0, 0, 0.55, 0x32cd32);
    s.ellipse(0, 0.05, 0.65, 0.55, 0x228b22);
    s.ellipse(0, 0, 0.55, 0.45, 0x32cd32);
    s.disc(-0.15, -0.1, 0.12, 0x7cfc00, 0.7);
    s.disc(0.1, 0.05, 0.08, 0x7cfc00, 0.7);
    s.disc(0.2, -0.15, 0.06, 0x7cfc00, 0.7);
    s.ellipse(0, -0.35, 0.25, 0.1, 0x006400);
    s.disc(-0.2, -0.15, 0.1, 0x98fb98, 0.5);
  },

  soul_orb(s) {
    s.glow(0, 0, 0.6, 0x4169e1, 4);
    s.disc(0.03, 0.03, 0.52, 0x191970);
    s.disc(0, 0, 0.5, 0x4169e1);
    s.disc(-0.1, -0.1, 0.35, 0x6495ed, 0.7);
    s.ring(0, 0, 0.25, 1, 0x87ceeb, 0.5);
    s.disc(-0.18, -0.18, 0.12, 0xb0c4de, 0.8);
    s.disc(-0.15, -0.2, 0.06, WHITE, 0.6);
  },

  fox_core(s) {
    s.glow(0, 0, 0.6, 0xff6347, 4);
    s.disc(0.02, 0.02, 0.52, 0x8b0000);
    s.disc(0, 0, 0.48, 0xcd5c5c);
    s.disc(-0.05, -0.05, 0.4, 0xff6347);
    s.ring(0, 0, 0.25, 1, 0xffa07a, 0.4);
    s.ring(-0.1, -0.1, 0.15, 1, 0xffa07a, 0.4);
    s.disc(-0.15, -0.15, 0.1, GOLD, 0.6);
    s.disc(-0.12, -0.18, 0.05, WHITE, 0.8);
  },

  spirit_banner(s) {
    s.box(-0.08, 0.08, -0.7, 1, 0, 0x8b4513);
    s.polygon([0.08, -0.6, 0.6, -0.4, 0.5, 0.4, 0.08, 0.2], 0x1c1c1c);
    s.polygon([0.12, -0.55, 0.5, -0.35, 0.42, 0.3, 0.12, 0.15], 0x2f4f4f);
    s.ring(0.3, -0.1, 0.12, 1, 0x8b0000, 0.8);
    s.glow(0.3, 0, 0.3, 0x4b0082, 2);
  },

  opportunity(s) {
    s.glow(0, 0, 0.6, GOLD, 4);
    s.disc(0, 0, 1, GOLD, 0.2);
    s.star(0, 0, 0.9, 0.2, 4, 0xcc9900);
    s.star(0, 0, 0.75, 0.18, 4, GOLD);
    s.star(0, 0, 0.5, 0.12, 4, GOLD_GLEAM, 0.9);
    s.disc(0, 0, 0.15, WHITE, 0.9);
    for (const [x, y] of [
      [1, 0],
      [-1, 0],
      [0, 1],
      [0, -1],
    ] as const) {
      s.line([0.55 * x, 0.55 * y, 0.95 * x, 0.95 * y], 2, GOLD_GLEAM, 0.7);
    }
    s.both((side) => {
      side.line([-0.7, -0.7, -0.35, -0.35], 1, GOLD, 0.5);
      side.line([-0.7, 0.7, -0.35, 0.35], 1, GOLD, 0.5);
    });
  },

  danger(s) {
    s.glow(0, 0, 0.5, RED);
    s.polygon([0, -0.85, -0.8, 0.55, 0.8, 0.55], 0xaa0000);
    s.polygon([0, -0.7, -0.65, 0.45, 0.65, 0.45], RED);
    s.polygon([0, -0.5, -0.45, 0.35, 0.45, 0.35], BLACK, 0.1);
    s.box(-0.08, 0.08, -0.45, 0.05, 3, BLACK, 0.9);
    s.disc(0, 0.25, 0.1, BLACK, 0.9);
    s.polygon([-0.5, 0.35, -0.35, -0.1, -0.2, 0.35], 0xff8888, 0.5);
    s.line([0, -0.65, -0.5, 0.35], 2, 0xffaaaa, 0.4);
  },

  treasure(s) {
    s.glow(0, 0, 0.4, GOLD);
    s.box(-0.67, 0.77, -0.25, 0.67, 5, BLACK, 0.2);
    s.box(-0.7, 0.7, -0.3, 0.6, 4, 0x5d3a1a);
    s.box(-0.65, 0.55, -0.25, 0.5, 3, 0x8b4513);
    for (const y of [-0.1, 0.15]) s.line([-0.6, y, 0, y], 1, 0x6b4423, 0.4);
    s.box(-0.75, 0.75, -0.55, -0.23, { tl: 6, tr: 6 }, 0x6b4423);
    s.box(-0.7, 0.6, -0.5, -0.32, { tl: 4, tr: 4 }, 0x8b4513, 0.8);
    s.box(-0.7, 0.7, -0.26, -0.18, 0, GOLD);
    s.box(-0.06, 0.06, -0.55, 0.3, 0, GOLD);
    s.disc(0, -0.22, 0.1, GOLD);
    s.disc(-0.02, -0.24, 0.04, GOLD_GLEAM, 0.6);
    s.disc(-0.55, -0.65, 0.12, GOLD, 0.9);
    s.disc(-0.35, -0.7, 0.1, GOLD, 0.9);
    s.disc(0.25, -0.62, 0.11, GOLD, 0.9);
    s.disc(-0.58, -0.68, 0.04, GOLD_GLEAM, 0.6);
  },

  relic(s) {
    s.glow(0, 0, 0.6, 0xcc66ff, 4);
    s.disc(0, 0, 1, 0xaa44ff, 0.15);
    for (let k = 0; k < 8; k++) {
      const [x, y] = [Math.cos((k * Math.PI) / 4), Math.sin((k * Math.PI) / 4)];
      s.line([0.65 * x, 0.65 * y, 0.95 * x, 0.95 * y], 2, 0xcc88ff, 0.6);
    }
    s.polygon([0, -0.75, 0.55, 0.15, 0, 0.55, -0.55, 0.15], 0x7722cc);
    s.polygon([0, -0.6, 0.42, 0.1, 0, 0.42, -0.42, 0.1], 0xaa44ff);
    s.polygon([-0.05, -0.5, -0.35, 0.05, -0.05, 0.05], 0xcc88ff, 0.8);
    s.polygon([0, -0.55, -0.12, -0.25, 0.08, -0.28], WHITE, 0.6);
    s.disc(0, -0.05, 0.1, WHITE, 0.8);
    for (const [x, y, r] of [
      [-0.6, -0.5, 3],
      [0.55, -0.4, 2],
      [0.5, 0.45, 3],
      [-0.55, 0.4, 2],
    ] as const) {
      s.disc(x, y, s.px(r), 0xee99ff, 0.6);
    }
  },

  star(s, color) {
    s.glow(0, 0, 0.5, color, 2);
    s.disc(0, 0, 1, color, 0.2);
    s.star(0, 0, 0.9, 0.4, 5, color);
    s.star(0, 0, 0.5, 0.25, 5, WHITE, 0.5);
    s.disc(0, 0, 0.15, WHITE, 0.8);
  },

  lock(s, color) {
    s.box(-0.48, 0.56, -0.08, 0.64, 5, BLACK, 0.12);
    s.box(-0.5, 0.5, -0.1, 0.6, 5, darker(color, 0.25));
    s.box(-0.45, 0.25, -0.05, 0.45, 4, color, 0.8);
    s.disc(0, 0.15, 0.12, 0x222222, 0.9);
    s.box(-0.05, 0.05, 0.15, 0.35, 0, 0x222222, 0.9);
    s.arc(0, -0.3, 0.28, 1, 2, 5, BLACK, 0.12);
    s.arc(0, -0.3, 0.28, 1, 2, 4, color);
    s.arc(0, -0.3, 0.28, 1.1, 1.5, 2, lighter(color, 0.3), 0.5);
  },

  video(s, color) {
    s.box(-0.68, 0.76, -0.48, 0.56, 5, BLACK, 0.12);
    s.box(-0.7, 0.7, -0.5, 0.5, 5, darker(color, 0.25));
    s.box(-0.62, 0.58, -0.42, 0.38, 3, 0x1a1a2e);
    s.box(-0.58, 0.12, -0.38, 0.02, 2, 0x2a2a4e, 0.5);
    s.polygon([-0.18, -0.28, -0.18, 0.08, 0.22, -0.1], BLACK, 0.2);
    s.polygon([-0.2, -0.3, -0.2, 0.1, 0.25, -0.1], WHITE, 0.9);
    s.box(-0.15, 0.15, 0.02, 0.17, 0, color);
    s.box(-0.3, 0.3, 0.15, 0.25, 2, color);
  },

  question(s, color) {
    s.disc(0, 0, 0.95, darker(color, 0.25), 0.3);
    s.disc(0, 0, 0.78, color, 0.15);
    s.arc(0, -0.25, 0.28, -0.8, 0.3, 5, BLACK, 0.12);
    s.arc(0, -0.25, 0.28, -0.8, 0.3, 4, color);
    s.line([0.15, -0.08, 0, 0.08], 4, color);
    s.disc(0, 0.35, 0.1, color);
    s.disc(-0.08, 0.32, 0.04, WHITE, 0.4);
  },

  person(s, color) {
    s.box(-0.28, 0.34, -0.02, 0.65, 10, BLACK, 0.12);
    s.box(-0.3, 0.3, -0.05, 0.6, 10, darker(color, 0.25));
    s.box(-0.25, 0.1, -0.02, 0.48, 8, color, 0.8);
    s.disc(0.02, -0.38, 0.3, BLACK, 0.12);
    s.disc(0, -0.4, 0.3, color);
    s.disc(-0.1, -0.48, 0.12, lighter(color, 0.3), 0.5);
  },

  persons(s, color) {
    const shade = darker(color, 0.25);
    const gleam = lighter(color, 0.25);
    s.disc(0.28, -0.32, 0.22, shade, 0.7);
    s.box(0.08, 0.48, 0, 0.52, 7, shade, 0.7);
    s.disc(-0.13, -0.38, 0.29, BLACK, 0.1);
    s.box(-0.33, 0.19, -0.03, 0.59, 9, BLACK, 0.1);
    s.disc(-0.15, -0.4, 0.28, color);
    s.box(-0.35, 0.15, -0.05, 0.55, 9, color);
    s.disc(-0.22, -0.48, 0.1, gleam, 0.5);
    s.box(-0.32, -0.1, -0.02, 0.38, 6, gleam, 0.5);
  },

  fox(s) {
    s.polygon([-0.58, 0.32, 0.02, -0.48, 0.62, 0.32], BLACK, 0.1);
    s.polygon([-0.6, 0.3, 0, -0.5, 0.6, 0.3], 0xcc6600);
    s.polygon([-0.45, 0.2, 0, -0.35, 0.45, 0.2], 0xff8c00);
    s.both((side) => {
      side.polygon([-0.52, -0.18, -0.35, -0.75, -0.08, -0.28], 0xcc6600);
      side.polygon([-0.45, -0.22, -0.35, -0.58, -0.18, -0.3], 0xffaaaa, 0.6);
    });
    s.polygon([-0.25, 0.15, 0, -0.1, 0.25, 0.15], WHITE, 0.9);
    s.polygon([-0.2, 0.15, 0, 0.35, 0.2, 0.15], WHITE, 0.9);
    s.both((side) => side.disc(-0.2, 0.02, 0.1, BLACK));
    for (const x of [-0.23, 0.17]) s.disc(x, -0.02, 0.04, WHITE, 0.7);
    s.polygon([0, 0.12, -0.08, 0.22, 0.08, 0.22], BLACK);
  },

  dragon(s) {
    s.ellipse(0.02, -0.08, 0.72, 0.52, BLACK, 0.1);
    s.ellipse(0, -0.1, 0.7, 0.5, 0x2a4a9a);
    s.ellipse(-0.08, -0.15, 0.5, 0.38, 0x4169e1);
    s.both((side) => {
      side.polygon([-0.42, -0.38, -0.22, -0.85, -0.02, -0.38], 0xcc9900);
      side.polygon([-0.35, -0.42, -0.22, -0.7, -0.12, -0.42], 0xffcc33, 0.6);
    });
    s.polygon([-0.32, 0.18, 0, 0.62, 0.32, 0.18], 0x2a4a9a);
    s.polygon([-0.22, 0.22, 0, 0.48, 0.22, 0.22], 0x4169e1, 0.8);
    s.both((side) => {
      side.disc(-0.1, 0.35, 0.05, 0x1a1a4a, 0.8);
      side.disc(-0.22, -0.12, 0.13, 0xffdd00);
      side.ellipse(-0.22, -0.12, 0.05, 0.12, BLACK);
      side.line([-0.45, -0.05, -0.55, 0.1], 1, 0x5577cc, 0.4);
    });
    for (const x of [-0.25, 0.19]) s.disc(x, -0.16, 0.04, WHITE, 0.7);
  },

  chart_up(s, color) {
    const trend = [-0.5, 0.3, 0, 0, 0.4, -0.4];
    for (const y of [0.35, 0.1, -0.15, -0.4]) s.line([-0.65, y, 0.55, y], 1, color, 0.15);
    s.line([-0.7, -0.55, -0.7, 0.5, 0.65, 0.5], 2, darker(color, 0.25), 0.8);
    s.line([-0.5, 0.32, 0, 0.02, 0.4, -0.38], 5, BLACK, 0.1);
    s.line(trend, 4, GREEN);
    for (const [x, y] of [
      [-0.5, 0.3],
      [0, 0],
      [0.4, -0.4],
    ] as const) {
      s.disc(x, y, s.px(4), WHITE);
      s.disc(x, y, s.px(3), GREEN);
    }
    s.polygon([0.42, -0.62, 0.2, -0.32, 0.58, -0.28], GREEN);
    s.polygon([-0.5, 0.5, ...trend, 0.4, 0.5], GREEN, 0.15);
  },

  sparkle(s) {
    s.glow(0, 0, 0.5, GOLD);
    s.star(0, 0, 0.9, 0.15, 4, GOLD);
    s.star(0, 0, 0.5, 0.1, 4, WHITE, 0.8);
    s.disc(0, 0, 0.1, WHITE);
    s.star(-0.55, -0.45, 0.25, 0.06, 4, GOLD, 0.7);
    s.star(0.5, 0.5, 0.2, 0.05, 4, GOLD, 0.7);
    s.star(0.45, -0.4, 0.15, 0.04, 4, GOLD, 0.7);
    s.disc(-0.55, -0.45, s.px(2), WHITE, 0.5);
    s.disc(0.5, 0.5, s.px(2), WHITE, 0.5);
  },

  divination(s) {
    s.glow(0, -0.15, 0.5, 0xcc66ff);
    s.box(-0.38, 0.44, 0.33, 0.6, 5, BLACK, 0.15);
    s.box(-0.42, 0.42, 0.28, 0.56, 5, 0x5d3a1a);
    s.box(-0.38, 0.37, 0.3, 0.42, 3, 0x8b4513, 0.9);
    s.box(-0.35, 0.35, 0.35, 0.4, 0, GOLD, 0.7);
    s.disc(0, -0.12, 0.58, 0x7722cc, 0.5);
    s.disc(0, -0.15, 0.52, 0xaa44ff, 0.7);
    s.disc(0, -0.15, 0.38, 0xcc88ff, 0.5);
    s.disc(0, -0.15, 0.2, 0xeebbff, 0.4);
    s.disc(-0.18, -0.32, 0.12, WHITE, 0.6);
    s.disc(-0.08, -0.18, 0.05, WHITE, 0.4);
    s.ring(0, -0.15, 0.25, 1, WHITE, 0.3);
    s.star(0.15, -0.05, 0.08, 0.03, 4, WHITE, 0.5);
  },
};
