import { UI_COLORS } from "../../core/theme";
import type { IconKeyOf } from "./icon-catalogue";
import type { IconDrawer } from "./icon-drawer";
import { lighter, type Sketch } from "./sketch";

const { GOLD } = UI_COLORS.THEME;
const BLACK = 0x000000;
const WHITE = 0xffffff;

/** A light of the element's own colour behind its sign: `halo` shines, `disc` is the ground it stands on. */
function seat(s: Sketch, ground: number, alpha = 0.2): void {
  s.disc(0, 0, 1, ground, alpha);
}

export const ELEMENT_ICON_DRAWERS: Record<IconKeyOf<"element">, IconDrawer> = {
  element_fire(s) {
    const light = 0xffeb3b;
    const dark = 0xff5722;
    s.glow(0, 0, 0.6, 0xff8800);
    seat(s, dark);
    s.polygon([0, -0.8, -0.6, 0.8, 0.6, 0.8], 0xff0000, 0.6);
    s.polygon([0, -0.64, -0.4, 0.64, 0.4, 0.64], dark, 0.9);
    s.polygon([0, -0.4, -0.2, 0.48, 0.2, 0.48], light);
    s.both((side) => side.polygon([-0.3, -0.2, -0.55, 0.35, -0.1, 0.15], dark, 0.8));
    s.polygon([0, -0.5, -0.1, -0.2, 0.1, -0.2], 0xffff88, 0.6);
  },

  element_sword(s) {
    const light = 0xaaddff;
    const glow = 0x88ccff;
    s.glow(0, -0.2, 0.5, glow);
    seat(s, 0x6699cc);
    s.polygon([0, -0.85, -s.px(6), 0.2, s.px(6), 0.2], 0xccddee);
    s.polygon([0, -0.75, -s.px(4), 0.15, s.px(4), 0.15], light, 0.9);
    s.polygon([-s.px(1), -0.6, -s.px(3), 0.1, -s.px(1), 0.1], WHITE, 0.6);
    s.box(-0.4, 0.4, 0.15, 0.15 + s.px(5), 2, GOLD);
    s.box(-s.px(2.5), s.px(2.5), 0.2, 0.65, 0, 0x8b4513);
    s.disc(0, 0.55, s.px(3), GOLD, 0.8);
    s.line([-0.6, -0.3, -0.8, -0.5], 1, glow, 0.5);
    s.line([0.6, -0.2, 0.8, -0.4], 1, glow, 0.5);
  },

  element_lightning(s) {
    const glow = 0xffff00;
    s.glow(0, 0, 0.5, glow, 4);
    seat(s, 0xffd700);
    s.polygon([-0.25, -0.85, 0.4, -0.1, -0.15, -0.1], 0xffff88);
    s.polygon([0.25, 0.85, -0.4, 0.1, 0.15, 0.1], 0xffff88);
    s.polygon([-0.15, -0.6, 0.2, -0.1, -0.05, -0.1], WHITE, 0.8);
    s.polygon([0.15, 0.6, -0.2, 0.1, 0.05, 0.1], WHITE, 0.8);
    s.disc(-0.4, -0.4, s.px(3), glow, 0.6);
    s.disc(0.45, 0.35, s.px(2), glow, 0.6);
    s.disc(-0.35, 0.5, s.px(2), glow, 0.6);
  },

  element_ice(s) {
    const light = 0x88ffff;
    s.glow(0, 0, 0.6, 0x44ddff);
    seat(s, 0x00bcd4, 0.25);
    for (let k = 0; k < 6; k++) {
      const angle = -Math.PI / 2 + (k * Math.PI) / 3;
      const [x, y] = [Math.cos(angle), Math.sin(angle)];
      s.line([0, 0, 0.75 * x, 0.75 * y], 3, light);
      for (const turn of [-Math.PI / 6, Math.PI / 6]) {
        const branch = [
          0.375 * x + 0.225 * Math.cos(angle + turn),
          0.375 * y + 0.225 * Math.sin(angle + turn),
        ];
        s.line([0.375 * x, 0.375 * y, ...branch], 2, light, 0.8);
      }
    }
    s.disc(0, 0, 0.15, WHITE, 0.9);
    for (const [x, y] of [
      [-0.3, -0.5],
      [0.4, -0.3],
      [0.2, 0.5],
    ] as const)
      s.disc(x, y, s.px(2), light, 0.7);
  },

  element_wind(s) {
    const light = 0x88ff88;
    const dark = 0x4caf50;
    const glow = 0x66ff66;
    s.glow(0, 0, 0.5, glow);
    seat(s, dark);
    s.arc(-0.15, -0.2, 0.4, -0.3, 1.2, 4, dark, 0.6);
    s.arc(-0.15, -0.2, 0.35, -0.2, 1.1, 3, light, 0.9);
    s.arc(0.25, 0.2, 0.28, 0.3, 1.8, 3, dark, 0.7);
    s.arc(0.25, 0.2, 0.22, 0.4, 1.7, 2, light, 0.8);
    s.line([-0.7, -0.5, -0.2, -0.45], 2, glow, 0.5);
    s.line([0.3, 0.5, 0.7, 0.4], 2, glow, 0.5);
    s.disc(-0.15, -0.2, 0.08, WHITE, 0.6);
    s.disc(0.25, 0.2, 0.06, WHITE, 0.6);
  },

  element_earth(s) {
    const light = 0xaa9977;
    const dark = 0x6b5344;
    seat(s, dark);
    s.polygon([-0.25, 0.55, 0.25, -0.25, 0.6, 0.55], 0x5a4535);
    s.polygon([-0.75, 0.55, 0, -0.6, 0.75, 0.55], dark);
    s.polygon([-0.55, 0.5, 0, -0.5, 0, 0.5], light);
    s.polygon([-0.15, -0.35, 0, -0.55, 0.15, -0.35], WHITE, 0.8);
    s.line([0, -0.5, 0.4, 0.3], 1, BLACK, 0.2);
    s.disc(-0.35, 0.35, 0.1, 0x6b5445, 0.6);
    s.disc(0.25, 0.4, 0.08, 0x6b5445, 0.6);
    s.polygon([-0.4, 0.1, -0.15, -0.25, -0.15, 0.1], WHITE, 0.3);
  },

  element_poison(s) {
    const light = 0xbb55dd;
    const venom = 0x44ff44;
    s.glow(0, 0, 0.5, venom);
    seat(s, 0x7722aa, 0.25);
    s.box(-0.35, 0.35, -0.1, 0.6, 6, 0x333333);
    s.box(-0.3, 0.3, 0.1, 0.55, 4, venom, 0.9);
    s.disc(-0.1, 0.25, s.px(3), 0x88ff88, 0.7);
    s.disc(0.15, 0.35, s.px(2), 0x88ff88, 0.7);
    s.box(-0.15, 0.15, -0.35, -0.07, 0, 0x444444);
    s.box(-0.18, 0.18, -0.5, -0.32, 3, 0x8b4513);
    s.disc(0, -0.05, 0.12, WHITE, 0.9);
    s.both((side) => side.disc(-0.05, -0.08, s.px(2), BLACK, 0.9));
    s.disc(-0.5, -0.4, s.px(4), light, 0.4);
    s.disc(0.45, -0.3, s.px(3), light, 0.4);
  },

  element_dark(s, color) {
    const light = 0x6b3baa;
    for (const k of [3, 2, 1]) s.disc(0, 0, 1 + s.px(2 * k), 0x8844bb, 0.15 / k);
    s.disc(0, 0, 1, 0x2a0050);
    for (const radius of [0.3, 0.45, 0.6, 0.75]) s.disc(0, 0, radius, color, 0.9);
    s.disc(0, 0, 0.25, BLACK);
    s.ring(0, 0, 0.5, 2, light, 0.6);
    for (const [x, y] of [
      [-0.7, -0.4],
      [0.6, 0.5],
      [0.5, -0.6],
      [-0.55, 0.55],
    ] as const)
      s.disc(x, y, s.px(2), light, 0.5);
  },

  element_water(s) {
    const light = 0x66ddff;
    const dark = 0x0088bb;
    s.glow(0, 0.1, 0.5, 0x44bbee);
    seat(s, dark);
    s.disc(0, 0.18, 0.52, dark);
    s.polygon([0, -0.75, -0.38, 0.12, 0.38, 0.12], dark);
    s.disc(0, 0.18, 0.4, light, 0.9);
    s.polygon([0, -0.55, -0.28, 0.1, 0.28, 0.1], light, 0.9);
    s.disc(-0.15, -0.15, 0.12, WHITE, 0.6);
    s.disc(-0.08, 0.1, 0.06, WHITE, 0.4);
    s.ring(0, 0.5, 0.15, 1, light, 0.4);
    s.ring(0, 0.5, 0.25, 1, light, 0.4);
  },

  element_spirit(s) {
    const light = 0x88aaff;
    const dark = 0x3366cc;
    s.glow(0, 0, 0.6, 0x6688ff, 4);
    seat(s, dark);
    s.star(0, 0, 0.85, 0.35, 4, dark, 0.7);
    s.star(0, 0, 0.65, 0.3, 4, light, 0.9);
    for (let k = 0; k < 4; k++) s.disc(0, 0, 0.3 * (1 - k / 6), lighter(dark, k / 3), 1 - 0.1 * k);
    for (const [x, y] of [
      [-0.4, -0.35],
      [0.35, -0.4],
      [0.4, 0.3],
      [-0.35, 0.4],
    ] as const)
      s.disc(x, y, s.px(2), WHITE, 0.6);
  },

  element_wuxing(s) {
    const light = 0xffee88;
    const yang = 0xfffae6;
    const yin = 0x1a1a2e;
    s.glow(0, 0, 0.5, 0xffdd44);
    seat(s, 0xcc9900, 0.3);
    s.ring(0, 0, 0.85, 2, light, 0.8);
    s.segment(0, 0, 0.8, -0.5, 0.5, yang);
    s.segment(0, 0, 0.8, 0.5, -0.5, yin);
    s.disc(0, -0.4, 0.4, yang);
    s.disc(0, 0.4, 0.4, yin);
    s.disc(0, -0.4, 0.12, yin);
    s.disc(0, 0.4, 0.12, yang);
    s.ring(0, 0, 0.85, 2, light, 0.9);
    s.disc(-0.25, -0.55, 0.1, WHITE, 0.4);
  },

  element_illusion(s) {
    const light = 0xffbbff;
    const dark = 0xaa66bb;
    const glow = 0xee99ee;
    s.glow(0, 0, 0.5, glow);
    seat(s, dark, 0.25);
    s.ellipse(0, 0, 0.85, 0.55, 0xffeeff);
    s.ellipse(0, 0, 0.75, 0.48, WHITE);
    s.disc(0, 0, 0.32, dark);
    s.disc(0, 0, 0.28, light);
    for (let k = 0; k < 8; k++) {
      const angle = (k * Math.PI) / 4;
      s.line([0, 0, 0.28 * Math.cos(angle), 0.28 * Math.sin(angle)], 1, dark, 0.4);
    }
    s.disc(0, 0, 0.15, BLACK);
    s.disc(0, 0, 0.08, glow, 0.3);
    s.disc(-0.12, -0.08, 0.1, WHITE, 0.8);
    s.disc(0.08, 0.05, 0.04, WHITE, 0.6);
    s.both((side) => side.line([-0.75, 0, -0.9, -0.15], 2, dark, 0.5));
  },

  element_dragon(s) {
    const light = 0x6688ff;
    const dark = 0x2244aa;
    const glow = 0x4466dd;
    s.glow(0, 0, 0.5, glow);
    seat(s, dark);
    s.both((side) => side.polygon([-0.55, -0.3, -0.35, -0.85, -0.25, -0.35], 0xcc9900));
    s.polygon([-0.55, 0.35, 0, -0.5, 0.55, 0.35], dark);
    s.polygon([-0.4, 0.25, 0, -0.35, 0.4, 0.25], light);
    s.disc(0, 0.15, 0.3, dark);
    s.disc(-0.05, 0.1, 0.2, light, 0.8);
    s.both((side) => {
      side.disc(-0.1, 0.25, 0.05, BLACK, 0.7);
      side.disc(-0.2, -0.08, 0.16, BLACK, 0.3);
      side.disc(-0.2, -0.08, 0.13, 0xffdd00);
      side.ellipse(-0.2, -0.08, 0.05, 0.12, BLACK);
      side.line([-0.3, 0, -0.45, 0.2], 1, glow, 0.4);
    });
    for (const x of [-0.23, 0.17]) s.disc(x, -0.12, 0.04, WHITE, 0.7);
  },

  element_neutral(s) {
    const light = 0xdddddd;
    const dark = 0x999999;
    seat(s, dark);
    s.ring(0, 0, 0.85, 3, dark, 0.8);
    s.ring(0, 0, 0.6, 2, light);
    s.ring(0, 0, 0.35, 2, dark, 0.9);
    for (const [x, y] of [
      [1, 0],
      [-1, 0],
      [0, 1],
      [0, -1],
    ] as const) {
      s.line([0.4 * x, 0.4 * y, 0.85 * x, 0.85 * y], 2, light, 0.6);
    }
    s.disc(0, 0, 0.12, light);
    s.disc(-0.03, -0.03, 0.05, WHITE, 0.6);
  },
};
