import { UI_COLORS } from "../../core/theme";
import type { IconKeyOf } from "./icon-catalogue";
import type { IconDrawer } from "./icon-drawer";
import { darker, lighter } from "./sketch";

const { GOLD, RED } = UI_COLORS.THEME;
const BLACK = 0x000000;
const WHITE = 0xffffff;
const PAPER = 0xfffaf0;

export const COMBAT_ICON_DRAWERS: Record<IconKeyOf<"combat">, IconDrawer> = {
  sword(s) {
    s.polygon([0.02, -0.95, -s.px(3), 0.32, s.px(6), 0.32], BLACK, 0.2);
    s.polygon([0, -0.95, -s.px(5), 0.28, s.px(5), 0.28], 0xcccccc);
    s.polygon([0, -0.85, -s.px(3), 0.22, s.px(3), 0.22], 0xe8e8e8);
    s.polygon([-s.px(1), -0.7, -s.px(3), 0.18, -s.px(1), 0.18], WHITE, 0.6);
    s.box(-0.45, 0.45, 0.22, 0.34, 2, GOLD);
    s.box(-0.1, 0.1, 0.32, 0.77, 0, 0x8b4513);
    for (const y of [0.4, 0.52, 0.64]) s.line([-0.1, y, 0.1, y + 0.05], 2, 0x654321, 0.8);
    s.disc(0, 0.72, 0.1, GOLD);
  },

  shield(s, color) {
    const face = { tl: 3, tr: 3, bl: 16, br: 16 };
    s.box(-0.67, 0.77, -0.55, 0.7, { tl: 5, tr: 5, bl: 22, br: 22 }, BLACK, 0.2);
    s.box(-0.7, 0.7, -0.6, 0.6, { tl: 4, tr: 4, bl: 20, br: 20 }, darker(color, 0.3));
    s.box(-0.55, 0.55, -0.48, 0.5, face, color);
    s.box(-0.5, -0.15, -0.42, 0.18, { tl: 3, tr: 3, bl: 10, br: 10 }, lighter(color, 0.3), 0.5);
    s.box(-0.08, 0.08, -0.35, 0.35, 0, GOLD, 0.9);
    s.box(-0.3, 0.3, -0.1, 0.05, 0, GOLD, 0.9);
    s.frame(-0.55, 0.55, -0.48, 0.5, face, 2, GOLD, 0.6);
  },

  skull(s) {
    s.disc(0.03, -0.17, 0.62, BLACK, 0.15);
    s.disc(0, -0.2, 0.6, 0xe8e0d0);
    s.disc(-0.15, -0.35, 0.25, PAPER, 0.7);
    s.disc(0.1, 0, 0.3, 0xccc4b4, 0.6);
    s.box(-0.4, 0.4, 0.1, 0.48, 6, 0xd8d0c0);
    for (let k = 0; k < 5; k++) {
      const x = -0.32 + 0.15 * k;
      s.box(x, x + 0.1, 0.12, 0.27, 0, WHITE, 0.9);
    }
    s.both((side) => {
      side.disc(-0.22, -0.22, 0.16, 0x1a1a1a);
      side.disc(-0.22, -0.22, 0.08, RED, 0.5);
    });
    s.polygon([0, -0.05, -0.1, 0.1, 0.1, 0.1], 0x1a1a1a, 0.9);
    s.line([-0.1, -0.5, 0.05, -0.3], 1, 0xaa9988, 0.5);
  },

  clock(s, color) {
    s.disc(0.03, 0.03, 0.92, BLACK, 0.1);
    s.disc(0, 0, 0.92, darker(color, 0.3));
    s.disc(0, 0, 0.82, PAPER);
    s.disc(0, 0, 0.7, 0xf5efe5);
    for (let k = 0; k < 12; k++) {
      const angle = -Math.PI / 2 + (k * Math.PI) / 6;
      const [x, y] = [Math.cos(angle), Math.sin(angle)];
      const from = k % 3 === 0 ? 0.6 : 0.68;
      s.line([x * from, y * from, x * 0.78, y * 0.78], 2, color, 0.8);
    }
    s.line([0, 0, 0, -0.4], 3, 0x333333);
    s.line([0, 0, 0.35, 0.15], 2, 0x333333);
    s.disc(0, 0, 0.08, color);
    s.disc(-0.25, -0.25, 0.2, WHITE, 0.3);
  },

  target(s, color) {
    s.ring(0, 0, 0.95, 3, darker(color, 0.2));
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
    s.box(-0.9, 0.9, -0.9, 0.9, 8, PAPER);
    s.frame(-0.9, 0.9, -0.9, 0.9, 8, 2, darker(color, 0.3));
    s.box(-0.85, -0.35, -0.85, -0.45, 4, WHITE, 0.4);
    for (const [x, y] of [
      [-0.4, -0.4],
      [0.4, -0.4],
      [0, 0],
      [-0.4, 0.4],
      [0.4, 0.4],
    ] as const) {
      s.shifted(1).disc(x, y, 0.12, BLACK, 0.2);
      s.disc(x, y, 0.12, color);
      s.shifted(-1).disc(x, y, 0.04, WHITE, 0.3);
    }
  },

  random(s, color) {
    const dark = darker(color, 0.2);
    s.disc(0, 0, 1, color, 0.15);
    s.arc(0, 0, 0.55, -0.8, 0.1, 4, dark);
    s.arc(0, 0, 0.55, -0.75, 0.05, 3, color);
    s.arc(0, 0, 0.55, 0.2, 1.1, 4, dark);
    s.arc(0, 0, 0.55, 0.25, 1.05, 3, color);
    s.polygon([0.7, -0.15, 0.45, -0.35, 0.45, 0.05], color);
    s.polygon([-0.7, 0.15, -0.45, 0.35, -0.45, -0.05], color);
    s.disc(0, 0.12, 0.08, color, 0.8);
    s.arc(0, -0.1, 0.15, -0.8, 0.3, 2, color, 0.8);
  },

  paw(s, color) {
    const shade = darker(color, 0.25);
    s.ellipse(0.03, 0.23, 0.82, 0.62, BLACK, 0.15);
    s.ellipse(0, 0.2, 0.8, 0.6, shade);
    s.ellipse(-0.1, 0.15, 0.5, 0.4, color);
    s.ellipse(-0.15, 0.1, 0.25, 0.2, lighter(color, 0.3), 0.5);
    for (const [x, y] of [
      [-0.42, -0.28],
      [-0.15, -0.48],
      [0.15, -0.48],
      [0.42, -0.28],
    ] as const) {
      s.shifted(1).disc(x, y, 0.2, BLACK, 0.15);
      s.disc(x, y, 0.2, shade);
      s.disc(x - 0.03, y - 0.03, 0.15, color, 0.9);
      s.disc(x - 0.05, y - 0.06, 0.06, WHITE, 0.3);
    }
  },
};
