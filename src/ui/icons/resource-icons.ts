import { UI_COLORS } from "../../core/theme";
import type { IconKeyOf } from "./icon-catalogue";
import type { IconDrawer } from "./icon-drawer";
import type { Sketch } from "./sketch";

const { GOLD, BLUE, PURPLE } = UI_COLORS.THEME;
const { EXP, STAMINA } = UI_COLORS.BAR;
const WHITE = 0xffffff;
const GOLD_GLEAM = 0xffee88;
const GOLD_SHADE = 0xcc9900;

interface Cut {
  halo: number;
  outer: number;
  inner: number;
  facet: number;
}

/** A stone of two triangles, point up and point down, that share the line between them. */
function stone(s: Sketch, top: number, side: number, girdle: number, bottom: number, color: number): void {
  s.polygon([0, top, side, girdle, 0, bottom, -side, girdle], color);
}

function cutGem(s: Sketch, { halo, outer, inner, facet }: Cut): void {
  s.glow(0, 0, 0.4, halo);
  stone(s, -0.9, 0.8, 0.25, 0.8, outer);
  stone(s, -0.75, 0.55, 0.2, 0.6, inner);
  s.polygon([0, -0.6, -0.4, 0.1, -0.1, 0.1], facet, 0.8);
  s.polygon([0, -0.7, -0.15, -0.3, 0.1, -0.35], WHITE, 0.6);
  s.both((side) => side.line([0, -0.75, -0.3, 0.15], 1, WHITE, 0.3));
}

/** What a player earns and spends: glowing tokens in colours of their own. */
export const RESOURCE_ICON_DRAWERS: Record<IconKeyOf<"resource">, IconDrawer> = {
  coin(s) {
    s.glow(0, 0, 0.5, GOLD, 2);
    s.disc(0.05, 0.05, 0.85, 0xb8860b, 0.5);
    s.disc(0, 0, 0.8, GOLD);
    s.disc(0, 0, 0.6, GOLD_SHADE);
    s.box(-0.15, 0.15, -0.15, 0.15, 0, 0x8b6914);
    s.disc(-0.25, -0.25, 0.2, GOLD_GLEAM, 0.6);
    s.ring(0, 0, 0.7, 1, GOLD_GLEAM, 0.4);
  },

  gem: (s) => cutGem(s, { halo: 0x88ccff, outer: 0x3377cc, inner: BLUE, facet: 0x88ccff }),

  gem_purple: (s) => cutGem(s, { halo: 0xbb77ff, outer: 0x7733bb, inner: PURPLE, facet: 0xcc99ff }),

  exp(s) {
    s.glow(0, 0, 0.5, EXP);
    s.disc(0, 0, 1, EXP, 0.2);
    s.star(0, 0, 0.85, 0.4, 5, GOLD_SHADE);
    s.star(0, 0, 0.7, 0.35, 5, EXP);
    s.star(0, 0, 0.45, 0.22, 5, GOLD_GLEAM, 0.7);
    s.disc(0, 0, 0.12, WHITE, 0.8);
  },

  stamina(s) {
    const bolt = (x: number, y: number, right: number, left: number, seam: number, color: number) => {
      s.polygon([-x, -y, right, seam, -left, seam], color);
      s.polygon([-right, -seam, x, y, left, -seam], color);
    };
    s.glow(0, 0, 0.4, STAMINA);
    s.disc(0, 0, 1, STAMINA, 0.2);
    bolt(0.35, 0.7, 0.25, 0.15, s.px(0.05), 0x2a9a50);
    bolt(0.28, 0.6, 0.18, 0.08, 0, STAMINA);
    s.polygon([-0.2, -0.45, 0.05, -0.05, -0.1, -0.05], 0x88ffaa, 0.7);
    s.disc(-0.4, -0.5, s.px(2), WHITE, 0.5);
    s.disc(0.35, 0.45, s.px(2), WHITE, 0.5);
  },

  fragment(s) {
    s.glow(0, 0, 0.5, GOLD);
    s.disc(0, 0, 1, GOLD, 0.15);
    s.star(0, 0, 0.85, 0.2, 4, GOLD_SHADE);
    s.star(0, 0, 0.7, 0.18, 4, GOLD);
    s.star(0, 0, 0.4, 0.1, 4, GOLD_GLEAM, 0.8);
    s.disc(0, 0, 0.1, WHITE, 0.9);
    for (const [x, y] of [
      [-0.5, 0],
      [0.5, 0],
      [0, -0.5],
    ] as const)
      s.disc(x, y, s.px(2), WHITE, 0.5);
  },

  yuanbao(s) {
    const top = -0.2;
    const bottom = 0.35;
    const slab = (wide: number, y1: number, narrow: number, y2: number, color: number, alpha = 1) =>
      s.polygon([-wide, y1, wide, y1, narrow, y2, -narrow, y2], color, alpha);
    s.glow(0, 0, 0.5, GOLD);
    slab(0.765, bottom + s.px(2), 0.51, top + s.px(4), 0x996600, 0.8);
    slab(0.85, bottom, 0.5525, top, GOLD_SHADE);
    slab(0.765, bottom - s.px(3), 0.51, top + s.px(2), GOLD);
    s.both((end) => {
      end.polygon([-0.595, top, -0.94, -0.55 + s.px(3), -0.2975, top], 0x996600, 0.9);
      end.polygon([-0.5525, top, -0.91, -0.55, -0.255, top], GOLD_SHADE);
      const inner = top + s.px(2);
      end.polygon([-0.51, inner, -0.895, -0.55 + s.px(4), -0.3825, inner], GOLD_GLEAM, 0.8);
    });
    slab(0.425, top + s.px(4), 0.3825, top + s.px(8), GOLD_GLEAM, 0.9);
    s.box(-0.12, 0.12, top + s.px(10), top + s.px(10) + 0.18, 0, WHITE, 0.5);
    slab(0.51, bottom - s.px(6), 0.425, bottom - s.px(2), GOLD_GLEAM, 0.4);
    s.line([-0.85, bottom, 0.85, bottom], 1, GOLD_SHADE, 0.8);
    s.line([-0.5525, top, 0.5525, top], 1, GOLD_SHADE, 0.8);
  },

  enhance_stone(s) {
    s.glow(0, 0, 0.5, 0xcc66ff, 4);
    s.disc(0, 0, 1, 0xaa44ff, 0.2);
    stone(s, -0.8, 0.5, 0.35, 0.6, 0x7722cc);
    stone(s, -0.65, 0.38, 0.28, 0.48, 0xaa44ff);
    s.polygon([-0.05, -0.5, -0.32, 0.2, -0.05, 0.2], 0xcc88ff, 0.9);
    s.polygon([0, -0.55, -0.12, -0.2, 0.08, -0.25], WHITE, 0.6);
    s.disc(0, -0.1, 0.08, WHITE, 0.7);
    for (const [x, y] of [
      [-0.55, -0.4],
      [0.5, -0.3],
      [0.4, 0.5],
    ] as const)
      s.disc(x, y, s.px(2), 0xee88ff, 0.5);
  },
};
