import { UI_COLORS } from "../../core/theme";
import type { IconKeyOf } from "./icon-catalogue";
import type { IconDrawer } from "./icon-drawer";
import { darker, lighter, type Sketch } from "./sketch";

const { GOLD, GREEN, ORANGE, RED } = UI_COLORS.THEME;
const BLACK = 0x000000;
const WHITE = 0xffffff;
const GOLD_GLEAM = 0xffee88;

/** The tinted disc behind the plain symbols, so that they share one seat. */
function seat(s: Sketch, color: number, inner = 0.78): void {
  s.disc(0, 0, 0.95, darker(color, 0.25), 0.3);
  s.disc(0, 0, inner, color, 0.15);
}

/** Symbols to press, in the colour asked for, and the pictures of the navigation bar. */
export const SYSTEM_ICON_DRAWERS: Record<IconKeyOf<"system" | "navigation">, IconDrawer> = {
  close(s, color) {
    s.disc(0.03, 0.03, 0.95, BLACK, 0.1);
    s.disc(0, 0, 0.95, darker(color, 0.25), 0.35);
    s.disc(0, 0, 0.75, color, 0.15);
    s.shifted(1).both((half) => half.line([-0.56, -0.56, 0.56, 0.56], 4, BLACK, 0.15));
    s.both((half) => half.line([-0.56, -0.56, 0.56, 0.56], 3, color));
  },

  settings(s, color) {
    const teeth = (gear: Sketch, paint: number, alpha: number) => {
      for (let k = 0; k < 8; k++) {
        const x = 0.76 * Math.cos((k * Math.PI) / 4);
        const y = 0.76 * Math.sin((k * Math.PI) / 4);
        const half = s.px(4);
        gear.box(x - half, x + half, y - half, y + half, 2, paint, alpha);
      }
    };
    s.disc(0, 0, 1, color, 0.15);
    teeth(s.shifted(1), BLACK, 0.15);
    teeth(s, color, 1);
    s.disc(0, 0, 0.36 + s.px(4), darker(color, 0.25));
    s.disc(0, 0, 0.36 + s.px(2), color);
    s.disc(-0.108, -0.108, 0.18, lighter(color, 0.3), 0.6);
    s.disc(0, 0, 0.162, 0x222222, 0.8);
    s.disc(-0.054, -0.054, 0.072, 0x444444, 0.5);
  },

  back(s, color) {
    const head = [-0.56, 0, 0.308, -0.56, 0.308, 0.56];
    seat(s, color);
    s.shifted(1).polygon(head, BLACK, 0.12);
    s.polygon(head, color);
    s.polygon([-0.336, -0.084, 0.168, -0.392, 0.168, -0.084], lighter(color, 0.3), 0.5);
  },

  home(s, color) {
    const eaves = 0.58 + s.px(5);
    const ridge = -0.64 - s.px(4);
    s.shifted(2, 0).box(-0.58, 0.58, 0.02, 0.82, 0, BLACK, 0.12);
    s.box(-0.58, 0.58, 0, 0.8, 0, darker(color, 0.25));
    s.box(-0.58, -0.116, 0, 0.68, 0, color, 0.7);
    s.shifted(1).polygon([-eaves, 0, 0, ridge, eaves, 0], BLACK, 0.12);
    s.polygon([-eaves, 0, 0, ridge, eaves, 0], color);
    s.polygon([-0.58 - s.px(3), -0.02, 0, -0.64 - s.px(2), -0.05, -0.02], lighter(color, 0.25), 0.5);
    s.box(-0.2, 0.2, 0.2, 0.8, { tl: 3, tr: 3 }, 0x5d4037);
    s.disc(0.1, 0.44, s.px(2), GOLD, 0.8);
    s.both((side) => {
      const left = -0.58 + s.px(5);
      side.box(left, left + 0.24, 0.12, 0.36, 0, 0x87ceeb, 0.8);
    });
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

  check(s, color) {
    const tick = [-0.4, 0, -0.1, 0.4, 0.5, -0.3];
    s.disc(0, 0, 0.95, darker(color, 0.25), 0.3);
    s.disc(0, 0, 0.78, GREEN, 0.2);
    s.shifted(1).line(tick, 5, BLACK, 0.12);
    s.line(tick, 4, GREEN);
  },

  warning(s, color) {
    s.polygon([0.02, -0.95, -0.98, 0.52, 1.02, 0.52], BLACK, 0.15);
    s.polygon([0, -0.95, -0.98, 0.5, 0.98, 0.5], darker(color, 0.3));
    s.polygon([0, -0.78, -0.82, 0.42, 0.82, 0.42], color);
    s.polygon([-0.6, 0.35, 0, -0.55, -0.15, 0.35], lighter(color, 0.25), 0.5);
    s.box(-0.08, 0.08, -0.45, 0.03, 2, BLACK, 0.9);
    s.disc(0, 0.25, 0.1, BLACK, 0.9);
  },

  arrow_guide(s, color) {
    s.polygon([1, 0, 0, -0.8, 0, 0.8], color);
    s.box(-0.6, 0, -0.3, 0.3, 0, color);
  },

  pause(s, color) {
    seat(s, color, 0.8);
    s.shifted(1).both((bar) => bar.box(-0.6, -0.24, -0.55, 0.55, 3, BLACK, 0.15));
    s.both((bar) => bar.box(-0.6, -0.24, -0.55, 0.55, 3, color));
    for (const left of [-0.6, 0.24]) {
      const x = left + s.px(2);
      const y = -0.55 + s.px(2);
      s.box(x, x + 0.126, y, y + 0.66, 0, lighter(color, 0.3), 0.5);
    }
  },

  play(s, color) {
    const head = [-0.256, -0.64, -0.256, 0.64, 0.544, 0];
    seat(s, color, 0.8);
    s.shifted(1).polygon(head, BLACK, 0.15);
    s.polygon(head, color);
    s.polygon([-0.224, -0.448, -0.224, 0.128, 0.128, -0.16], lighter(color, 0.3), 0.5);
  },

  gift(s, color) {
    const lidSide = 0.68 + s.px(4);
    const panel = -0.68 + s.px(3);
    s.shifted(2, 0).box(-0.68, 0.68, -0.08, 0.88 + s.px(2), 4, BLACK, 0.12);
    s.box(-0.68, 0.68, -0.1, 0.86, 4, darker(color, 0.25));
    s.box(panel, panel + 0.544, -0.05, 0.622, 0, color, 0.8);
    s.box(-lidSide, lidSide, -0.4, -0.08, 5, color);
    s.box(-0.68, 0.3, -0.36, -0.24, 3, lighter(color, 0.2), 0.5);
    s.box(-0.1, 0.1, -0.4, 0.88, 0, GOLD);
    s.box(-0.68, 0.68, -0.02, 0.13, 0, GOLD);
    s.box(-0.07, -0.01, -0.36, 0.84, 0, GOLD_GLEAM, 0.5);
    s.both((side) => side.ellipse(-0.25, -0.52, 0.2, 0.15, GOLD));
    s.disc(0, -0.52, 0.08, GOLD);
    s.both((side) => side.disc(-0.25, -0.54, 0.05, GOLD_GLEAM, 0.6));
  },

  upgrade(s, color) {
    const head = [0, -0.62, -0.5, 0.1, 0.5, 0.1];
    seat(s, color);
    s.shifted(1).polygon(head, BLACK, 0.12);
    s.polygon(head, color);
    s.polygon([-0.35, 0.05, 0, -0.45, 0, 0.05], lighter(color, 0.3), 0.5);
    s.box(-0.22, 0.22, 0.18, 0.46, 3, color);
    s.box(-0.18, -0.03, 0.2, 0.4, 0, lighter(color, 0.25), 0.5);
  },

  shop(s) {
    s.box(-0.88, 0.88, -0.15, 0.8, 0, BLACK, 0.2);
    s.box(-0.92, 0.92, -0.2, 0.7, 4, 0x8b4513);
    s.box(-0.85, 0.71, -0.12, 0.23, 3, 0xa0522d);
    s.box(-0.85, 0.71, 0.25, 0.6, 3, 0x654321);
    s.box(-0.95, 0.95, -0.75, -0.15, { tl: 8, tr: 8 }, 0xa52a2a);
    s.box(-0.85, 0.65, -0.68, -0.43, { tl: 6, tr: 6 }, 0xcd5c5c);
    s.box(-0.12, 0.12, -0.75, 0.65, 0, GOLD);
    s.box(-0.08, 0.02, -0.7, 0.6, 0, GOLD_GLEAM, 0.7);
    s.box(-0.9, 0.86, -0.22, -0.1, 0, GOLD);
    s.disc(0, -0.4, 0.18, GOLD);
    s.disc(0, -0.4, 0.1, 0x00ced1);
    s.disc(-0.04, -0.44, 0.04, WHITE, 0.6);
  },

  equipment(s) {
    s.disc(0, 0, 0.95, 0x87ceeb, 0.15);
    s.disc(0, 0, 0.75, 0xadd8e6, 0.1);
    s.polygon([0.04, -0.92, -0.18, 0.22, 0.26, 0.22], BLACK, 0.15);
    s.polygon([0, -0.95, -0.18, 0.18, 0.18, 0.18], 0xc0c0c0);
    s.polygon([0, -0.9, -0.12, 0.1, 0, 0.1], 0xe8e8e8);
    s.polygon([0, -0.9, 0.12, 0.1, 0, 0.1], 0x909090);
    s.line([0, -0.9, 0, 0.1], 1, WHITE, 0.6);
    s.box(-0.45, 0.45, 0.12, 0.3, 3, GOLD);
    s.box(-0.4, 0.3, 0.15, 0.2, 0, GOLD_GLEAM, 0.7);
    for (const x of [-0.28, 0.28]) {
      s.disc(x, 0.21, 0.08, RED);
      s.disc(x - 0.03, 0.18, 0.03, WHITE, 0.5);
    }
    s.box(-0.1, 0.1, 0.28, 0.78, 2, 0x8b4513);
    for (const y of [0.38, 0.51, 0.64]) s.box(-0.1, 0.1, y, y + 0.05, 0, 0xa0522d);
    s.disc(0, 0.85, 0.12, GOLD);
    s.disc(0, 0.85, 0.06, 0x9400d3);
  },

  book(s) {
    s.box(-0.82, 0.9, -0.88, 0.96, 4, BLACK, 0.15);
    s.box(-0.88, 0.88, -0.92, 0.92, 4, 0x4b0082);
    s.box(-0.82, -0.02, -0.85, 0.75, 3, 0x6a0dad);
    s.box(-0.88, -0.68, -0.92, 0.92, { tl: 4, bl: 4 }, 0x2e0854);
    for (const y of [-0.7, -0.3, 0.1]) s.box(-0.85, -0.71, y, y + 0.08, 0, GOLD);
    s.frame(-0.75, 0.45, -0.78, 0.62, 3, 2, GOLD, 0.8);
    s.disc(0.05, -0.05, 0.25, GOLD);
    s.disc(0.05, -0.05, 0.18, 0x4b0082);
    s.disc(0.05, -0.12, 0.08, GOLD);
    s.disc(0.05, 0.02, 0.08, 0x4b0082);
    s.disc(0.05, -0.12, 0.03, 0x4b0082, 0.8);
    s.disc(0.05, 0.02, 0.03, GOLD, 0.8);
  },

  pet(s) {
    s.disc(0, 0, 0.98, 0xffb6c1, 0.1);
    s.ellipse(0, 0.05, 0.92, 0.95, 0x9370db);
    s.ellipse(0, 0.02, 0.88, 0.9, 0xdda0dd);
    s.ellipse(0, -0.08, 0.82, 0.75, 0xe6b8e6);
    s.ellipse(0, -0.2, 0.72, 0.58, 0xffe4e1);
    s.ellipse(-0.18, -0.42, 0.35, 0.28, 0xfff5f5, 0.9);
    s.disc(-0.25, -0.5, 0.1, WHITE, 0.8);
  },

  trophy(s) {
    s.disc(0, -0.1, 0.85, GOLD, 0.12);
    s.disc(0, -0.1, 0.95, GOLD, 0.08);
    s.box(-0.52, 0.54, 0.58, 0.8, 3, BLACK, 0.2);
    s.box(-0.55, 0.55, 0.52, 0.74, 3, 0x8b0000);
    s.box(-0.5, 0.45, 0.58, 0.65, 0, 0xcd5c5c);
    s.box(-0.55, 0.55, 0.52, 0.56, 0, GOLD);
    s.box(-0.15, 0.15, 0.15, 0.53, 0, 0xdaa520);
    s.box(-0.1, 0, 0.18, 0.5, 0, GOLD, 0.8);
    s.box(-0.6, 0.6, -0.6, 0.18, { tl: 12, tr: 12, bl: 25, br: 25 }, 0xdaa520);
    s.box(-0.5, 0.45, -0.52, 0.08, { tl: 10, tr: 10, bl: 20, br: 20 }, GOLD);
    s.box(-0.4, 0, -0.48, -0.03, 8, GOLD_GLEAM, 0.7);
    s.box(-0.7, 0.7, -0.72, -0.56, 4, GOLD);
    s.box(-0.6, 0.3, -0.7, -0.64, 0, GOLD_GLEAM, 0.6);
    s.arc(-0.75, -0.25, 0.22, -0.6, 0.6, 5, 0xdaa520);
    s.arc(0.75, -0.25, 0.22, 0.4, -0.4, 5, 0xdaa520);
    s.arc(-0.75, -0.25, 0.18, -0.5, 0.3, 2, GOLD, 0.8);
    s.arc(0.75, -0.25, 0.18, 0.5, -0.3, 2, GOLD, 0.8);
    s.star(0, -0.28, 0.2, 0.08, 5, WHITE, 0.9);
    for (const x of [-0.25, 0.25]) s.star(x, -0.45, 0.08, 0.03, 5, WHITE, 0.6);
  },

  calendar(s, color) {
    s.shifted(2, 0).box(-0.78, 0.78, -0.28, 1.16, 4, BLACK, 0.12);
    s.box(-0.78, 0.78, -0.3, 1.14, 4, 0xfffaf0);
    s.box(-0.78, 0.78, -0.62, -0.27, { tl: 5, tr: 5 }, RED);
    s.box(-0.7, 0.5, -0.58, -0.46, 2, 0xff6666, 0.5);
    for (const x of [-0.35, 0.23]) s.box(x, x + 0.12, -0.72, -0.57, 0, 0x666666);
    const left = -0.78 + s.px(6);
    const column = (1.56 - s.px(12)) / 4;
    const inset = s.px(1);
    for (let row = 0; row < 3; row++) {
      for (let k = 0; k < 4; k++) {
        const x = left + k * column;
        const y = -0.15 + row * 0.22;
        const today = row === 1 && k === 1;
        const cell = [x + inset, x + column - inset, y + inset, y + 0.22 - inset] as const;
        if (today) s.box(...cell, 2, color, 0.9);
        else s.box(...cell, 0, 0xe8e0d0, 0.8);
        s.disc(x + column / 2, y + 0.11, s.px(2), today ? WHITE : 0x333333, today ? 0.9 : 0.6);
      }
    }
  },

  task(s, color) {
    s.shifted(2, 0).box(-0.62, 0.62, -0.38, 1.26, 4, BLACK, 0.12);
    s.box(-0.62, 0.62, -0.4, 1.24, 4, 0xfffaf0);
    const clip = -0.413 - s.px(2);
    s.box(clip, clip + 0.682, -0.68, -0.36, 3, darker(color, 0.2));
    s.box(-0.413, 0.207, -0.65, -0.37, 3, color);
    const gleam = -0.413 + s.px(2);
    s.box(gleam, gleam + 0.31, -0.62, -0.52, 0, lighter(color, 0.3), 0.5);
    for (const [row, y] of [-0.2, 0.08, 0.36].entries()) {
      const left = -0.62 + s.px(8);
      s.frame(left, left + s.px(8), y, y + s.px(8), 0, 2, color, 0.8);
      if (row === 0) {
        const at = (dx: number, dy: number) => [left + s.px(dx), y + s.px(dy)];
        s.line([...at(2, 4), ...at(3.5, 6), ...at(6.5, 2)], 2, GREEN);
      }
      const middle = y + s.px(4);
      s.line([-0.62 + s.px(20), middle, 0.62 - s.px(6), middle], 2, 0xcccccc, 0.8);
    }
  },

  forge(s) {
    s.box(-0.57, 0.67, 0.15, 0.57, 4, BLACK, 0.15);
    s.box(-0.55, 0.55, 0.25, 0.53, 3, 0x444444);
    s.box(-0.65, 0.65, 0.08, 0.28, 4, 0x666666);
    s.box(-0.6, 0.4, 0.1, 0.16, 0, 0x888888, 0.7);
    s.polygon([0, 0.08, 0.25, 0.18, 0, 0.28], 0x666666);
    s.box(-0.12, 0, -0.5, 0.2, 0, 0x8b4513);
    s.box(-0.1, -0.06, -0.45, 0.15, 0, 0xa0522d, 0.6);
    s.box(-0.42, 0.23, -0.72, -0.44, 4, 0x444444);
    s.box(-0.38, 0.17, -0.68, -0.56, 0, 0x666666, 0.9);
    s.disc(-0.45, 0, s.px(2), ORANGE, 0.7);
    s.disc(-0.3, -0.05, s.px(2), ORANGE, 0.7);
    s.disc(0.15, 0.02, s.px(2), ORANGE, 0.7);
  },
};
