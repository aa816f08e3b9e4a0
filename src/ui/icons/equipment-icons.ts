import { UI_COLORS } from "../../core/theme";
import type { IconKeyOf } from "./icon-catalogue";
import type { IconDrawer } from "./icon-drawer";
import { darker, lighter, type Sketch } from "./sketch";

const { GOLD, PURPLE } = UI_COLORS.THEME;
const BLACK = 0x000000;
const WHITE = 0xffffff;

interface ChestPalette {
  main: number;
  highlight: number;
  shadow: number;
}

const COPPER: ChestPalette = { main: 0xb87333, highlight: 0xdd9955, shadow: 0x8b5522 };
const SILVER: ChestPalette = { main: 0xc0c0c0, highlight: 0xe8e8e8, shadow: 0x909090 };
const GOLDEN: ChestPalette = { main: 0xffd700, highlight: 0xffee88, shadow: 0xcc9900 };

function drawChestIcon(s: Sketch, { main, highlight, shadow }: ChestPalette): void {
  s.box(-0.75, 0.75, -0.15, 0.7, 4, BLACK, 0.3);
  s.box(-0.8, 0.8, -0.2, 0.6, 4, main);
  s.box(-0.8, 0.8, 0.15, 0.55, { bl: 4, br: 4 }, shadow, 0.6);
  s.box(-0.85, 0.85, -0.65, -0.15, { tl: 8, tr: 8 }, main);
  s.box(-0.8, 0.7, -0.6, -0.4, { tl: 6, tr: 6 }, highlight, 0.5);
  s.box(-0.85, 0.85, -0.18, -0.08, 0, GOLD);
  s.box(-0.05, 0.05, -0.65, 0.3, 0, GOLD);
  s.disc(0, -0.13, 0.12, GOLD);
  s.disc(-0.03, -0.16, 0.04, WHITE, 0.5);
  s.disc(0, -0.11, 0.04, BLACK, 0.8);
}

/** Chests by their metal, and what a cultivator wears: tinted by its quality, or a treasure in its own colours. */
export const EQUIPMENT_ICON_DRAWERS: Record<IconKeyOf<"chest" | "equipment">, IconDrawer> = {
  chest: (s) => drawChestIcon(s, COPPER),

  chest_copper: (s) => drawChestIcon(s, COPPER),

  chest_silver: (s) => drawChestIcon(s, SILVER),

  chest_gold(s) {
    s.glow(0, 0, 0.6, GOLD);
    drawChestIcon(s, GOLDEN);
  },

  armor(s, color) {
    s.box(-0.55, 0.65, -0.65, 1.05, 4, BLACK, 0.2);
    s.both((side) => side.box(-0.85, -0.5, -0.5, 0.15, 3, darker(color, 0.3)));
    s.box(-0.55, 0.55, -0.7, 0.9, 4, color);
    s.polygon([-0.4, -0.7, 0, -0.25, 0.4, -0.7], lighter(color, 0.2));
    s.polygon([-0.25, -0.7, 0, -0.35, 0.25, -0.7], 0x222222, 0.8);
    s.box(-0.5, 0.5, 0.05, 0.17, 0, GOLD, 0.8);
    s.box(-0.5, -0.3, -0.6, -0.1, 0, WHITE, 0.2);
  },

  hat(s, color) {
    s.ellipse(0.03, 0.28, 0.85, 0.35, BLACK, 0.2);
    s.ellipse(0, 0.22, 0.85, 0.35, darker(color, 0.25));
    s.box(-0.5, 0.5, -0.65, 0.4, 10, color);
    s.box(-0.45, -0.15, -0.6, 0.1, 6, lighter(color, 0.3), 0.6);
    s.disc(0, -0.55, 0.12, GOLD);
    s.box(-0.48, 0.48, 0.02, 0.12, 0, GOLD, 0.8);
  },

  shoes(s, color) {
    s.box(-0.55, 0.4, 0.25, 0.63, 4, BLACK, 0.2);
    s.box(-0.7, 0.25, 0.2, 0.58, 5, darker(color, 0.4));
    s.box(-0.6, -0.05, -0.55, 0.3, 6, color);
    s.box(-0.55, -0.35, -0.5, 0.1, 4, lighter(color, 0.25), 0.6);
    s.box(-0.65, 0.2, 0.05, 0.3, 4, color);
    s.box(-0.58, -0.08, -0.55, -0.47, 0, GOLD, 0.7);
    s.ring(-0.35, -0.2, 0.12, 1, WHITE, 0.3);
  },

  accessory(s, color) {
    s.ring(0.02, 0.02, 0.65, 4, BLACK, 0.2);
    s.ring(0, 0, 0.65, 3, darker(color, 0.3));
    for (let k = 0; k < 8; k++) {
      const angle = -Math.PI / 2 + (k * Math.PI) / 4;
      const [x, y] = [0.65 * Math.cos(angle), 0.65 * Math.sin(angle)];
      s.shifted(1).disc(x, y, 0.14, BLACK, 0.3);
      s.disc(x, y, 0.14, color);
      s.disc(x - 0.04, y - 0.04, 0.05, WHITE, 0.5);
    }
    s.disc(0, -0.65, 0.18, GOLD);
    s.disc(-0.05, -0.7, 0.06, WHITE, 0.6);
  },

  ring(s, color) {
    s.glow(0, -0.55, 0.25, PURPLE, 2);
    s.ring(0.02, 0.08, 0.55, 6, BLACK, 0.2);
    s.ring(0, 0.05, 0.55, 5, darker(color, 0.3));
    s.ring(0, 0.05, 0.55, 4, color);
    s.arc(0, 0.05, 0.55, -0.8, -0.3, 2, lighter(color, 0.4), 0.6);
    s.disc(0, -0.5, 0.22, color);
    s.disc(0, -0.55, 0.18, PURPLE);
    s.disc(-0.05, -0.6, 0.08, 0xcc88ff, 0.8);
    s.disc(-0.08, -0.62, 0.04, WHITE, 0.7);
  },

  mask(s, color) {
    s.ellipse(0.03, 0.05, 0.92, 1.02, BLACK, 0.2);
    s.ellipse(0, 0, 0.9, 1, color);
    s.ellipse(-0.2, -0.15, 0.35, 0.4, lighter(color, 0.25), 0.5);
    s.both((side) => {
      side.ellipse(-0.3, -0.08, 0.28, 0.18, darker(color, 0.3));
      side.ellipse(-0.3, -0.08, 0.2, 0.12, BLACK, 0.9);
    });
    for (const x of [-0.35, 0.25]) s.disc(x, -0.12, s.px(2), WHITE, 0.3);
    s.line([0, -0.4, 0, 0.5], 1, GOLD, 0.6);
  },

  robe(s, color) {
    s.polygon([-0.48, -0.55, 0.03, 0.75, 0.53, -0.55], BLACK, 0.15);
    s.both((side) => side.box(-0.75, -0.4, -0.35, 0.2, 3, darker(color, 0.25)));
    s.polygon([-0.5, -0.6, 0, 0.7, 0.5, -0.6], color);
    s.polygon([-0.35, -0.6, 0, -0.15, 0.35, -0.6], lighter(color, 0.15));
    s.polygon([-0.2, -0.6, 0, -0.3, 0.2, -0.6], 0x1a1a2e, 0.9);
    s.box(-0.35, 0.35, -0.05, 0.05, 0, GOLD, 0.9);
    s.polygon([-0.45, -0.55, -0.2, 0.3, -0.1, -0.55], WHITE, 0.15);
    s.line([-0.25, 0.45, 0.25, 0.45], 1, GOLD, 0.4);
  },

  club(s, color) {
    s.box(-0.12, 0.2, -0.35, 0.87, 0, BLACK, 0.2);
    s.box(-0.15, 0.15, -0.35, 0.8, 3, darker(color, 0.35));
    s.box(-0.12, 0, -0.3, 0.7, 0, color, 0.8);
    s.ellipse(0.03, -0.47, 0.52, 0.42, BLACK, 0.25);
    s.ellipse(0, -0.5, 0.5, 0.4, color);
    s.ellipse(-0.15, -0.55, 0.2, 0.18, lighter(color, 0.25), 0.6);
    for (const [x, y] of [
      [-0.28, -0.45],
      [0, -0.75],
      [0.28, -0.45],
      [-0.35, -0.55],
      [0.35, -0.55],
    ] as const) {
      s.disc(x, y, s.px(3), 0x888888);
      s.shifted(-0.5).disc(x, y, s.px(1.5), 0xcccccc, 0.8);
    }
  },

  scroll(s, color) {
    s.box(-0.55, 0.69, -0.45, 0.85, 4, BLACK, 0.15);
    s.box(-0.5, 0.5, -0.45, 0.65, 3, 0xfff8dc);
    for (const y of [-0.35, -0.15, 0.05, 0.25]) s.line([-0.45, y, 0.35, y], 1, 0xf5deb3, 0.5);
    s.box(-0.65, 0.65, -0.58, -0.4, 4, color);
    s.box(-0.6, 0.5, -0.56, -0.5, 0, lighter(color, 0.3), 0.6);
    s.disc(-0.65, -0.5, 0.12, GOLD);
    s.disc(0, -0.5, 0.12, GOLD);
    s.box(-0.65, 0.65, 0.05, 0.23, 4, color);
    s.disc(-0.65, 0.13, 0.12, GOLD);
    s.disc(0, 0.13, 0.12, GOLD);
    s.box(-0.4, 0.2, -0.3, -0.3 + s.px(2), 0, 0x333333, 0.4);
    s.box(-0.35, 0.15, -0.15, -0.15 + s.px(2), 0, 0x333333, 0.4);
  },

  orb(s) {
    s.glow(0, 0, 0.55, 0x4488ff);
    s.disc(0.03, 0.03, 0.5, 0x224488);
    s.disc(0, 0, 0.48, 0x4488ff);
    s.disc(-0.08, -0.08, 0.35, 0x6699ff, 0.7);
    s.disc(-0.15, -0.15, 0.12, 0xaaddff, 0.8);
    s.disc(-0.12, -0.18, 0.06, WHITE, 0.9);
  },

  amulet(s) {
    s.line([-0.3, -0.7, -0.15, -0.5, 0, -0.45, 0.15, -0.5, 0.3, -0.7], 2, 0x8b4513);
    s.box(-0.35, 0.35, -0.35, 0.55, 5, 0xcc9900);
    s.box(-0.3, 0.3, -0.3, 0.5, 4, GOLD);
    s.disc(0, 0.05, 0.15, 0xff4500);
    s.disc(-0.05, 0, 0.08, 0xff6347, 0.7);
    s.frame(-0.3, 0.3, -0.3, 0.5, 4, 1, 0xffff00, 0.6);
  },

  bell(s) {
    s.disc(0, -0.55, 0.12, 0xcc9900);
    s.ellipse(0.02, 0.12, 0.48, 0.52, 0xaa8800);
    s.ellipse(0, 0.1, 0.45, 0.5, GOLD);
    s.ellipse(0, 0.5, 0.5, 0.12, 0xcc9900);
    s.disc(0, 0.35, 0.08, 0x8b4513);
    s.ellipse(-0.15, -0.05, 0.15, 0.2, 0xffff88, 0.6);
  },

  seal(s) {
    s.box(-0.47, 0.47, -0.27, 0.47, 4, BLACK, 0.2);
    s.box(-0.5, 0.5, -0.3, 0.4, 4, 0x2f4f4f);
    s.box(-0.4, 0.4, -0.2, 0.3, 3, 0x3d5c5c);
    s.ring(0, 0.02, 0.18, 1, 0x5f9ea0, 0.8);
    const hexagon: number[] = [];
    for (let k = 0; k <= 6; k++) {
      const angle = -Math.PI / 6 + (k * Math.PI) / 3;
      hexagon.push(0.12 * Math.cos(angle), 0.02 + 0.12 * Math.sin(angle));
    }
    s.line(hexagon, 1, 0x5f9ea0, 0.8);
    s.box(-0.15, 0.15, -0.6, -0.25, 3, 0x8b4513);
  },

  crown(s) {
    s.box(-0.6, 0.6, 0.15, 0.4, 3, 0xcc9900);
    s.box(-0.55, 0.55, 0.2, 0.4, 2, GOLD);
    s.both((side) => side.polygon([-0.4, 0.2, -0.5, -0.3, -0.3, 0.2], GOLD));
    s.polygon([-0.05, 0.2, 0, -0.5, 0.05, 0.2], GOLD);
    s.disc(0, -0.2, 0.1, 0x4169e1);
    s.disc(-0.02, -0.22, 0.05, 0x6495ed, 0.7);
    s.both((side) => side.disc(-0.4, -0.05, 0.06, 0xff4500, 0.9));
    s.polygon([-0.4, 0.1, -0.48, -0.15, -0.35, 0.1], 0xffff88, 0.5);
  },

  jade(s) {
    s.line([-0.25, -0.7, -0.12, -0.52, 0, -0.48, 0.12, -0.52, 0.25, -0.7], 2, 0xcc9900);
    s.polygon([0, -0.45, 0.45, 0, 0, 0.45, -0.45, 0], 0x008b8b);
    s.polygon([0, -0.38, 0.38, 0, 0, 0.38, -0.38, 0], 0x00ced1);
    s.disc(0, 0, 0.1, 0x006060);
    s.polygon([-0.2, -0.15, 0, -0.3, 0.05, -0.1], 0x7fffd4, 0.6);
  },

  headband(s) {
    s.arc(0, 0.2, 0.575, 1, 2, 4, 0x5c3317);
    s.box(-0.7, 0.7, 0.3, 0.45, 0, 0xa0522d);
    s.both((side) => side.polygon([-0.5, 0.45, -0.7, 0.7, -0.35, 0.6], 0x8b4513));
    s.line([-0.5, 0.25, 0.5, 0.25], 1, GOLD, 0.5);
  },

  boots(s) {
    s.box(-0.55, 0.07, -0.35, 0.57, 5, BLACK, 0.15);
    s.box(-0.5, 0.05, -0.6, 0.1, 4, 0x5c3317);
    s.box(-0.45, 0.05, -0.55, 0.05, 3, 0x8b4513);
    s.box(-0.6, 0.25, 0.25, 0.45, 3, 0x3d2314);
    s.polygon([-0.5, 0.1, -0.2, 0.12, 0.05, 0.18, 0.2, 0.28, 0.25, 0.35, -0.5, 0.35], 0x8b4513);
    s.box(-0.4, -0.2, -0.45, -0.15, 2, 0xa0522d, 0.5);
    s.box(-0.48, 0.04, -0.6, -0.48, 2, 0xdeb887, 0.8);
  },
};
