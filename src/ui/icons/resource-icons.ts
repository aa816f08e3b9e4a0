/*
 * Paints the icons of the resource keys, each starting with a glow and laying body and lights over
 * it. The drawers take only the sketch, so a colour passed to the renderer changes the texture's
 * name but not the picture. Both gems run through one painter and differ only in the four colours
 * of their `Cut`.
 */
import { UI_COLORS } from "../../core/screen/theme";
import type { IconKeyOf } from "./icon-catalogue";
import type { IconDrawer } from "./icon-drawer";
import { BOLT, stone } from "./motifs";
import { BLUE, GOLD, GOLD_GLEAM, GOLD_SHADE, PURPLE, WHITE } from "./palette";
import { px, type Sketch } from "./sketch";

const { EXP, STAMINA } = UI_COLORS.BAR;

interface Cut {
  halo: number;
  outer: number;
  inner: number;
  facet: number;
}

/**
 * Two stones in one another make the rim: at the girdle the outer one reaches 0.8 to the side and
 * the inner one 0.55.
 */
function cutGem(s: Sketch, { halo, outer, inner, facet }: Cut): void {
  s.glow(0, 0, 0.4, halo);
  stone(s, -0.9, 0.8, 0.25, 0.8, outer);
  stone(s, -0.75, 0.55, 0.2, 0.6, inner);
  s.polygon([0, -0.6, -0.4, 0.1, -0.1, 0.1], facet, 0.8);
  s.polygon([0, -0.7, -0.15, -0.3, 0.1, -0.35], WHITE, 0.6);
  s.both(() => s.line([0, -0.75, -0.3, 0.15], 1, WHITE, 0.3));
}

/** What a player earns and spends: glowing tokens in colours of their own. */
export const RESOURCE_ICON_DRAWERS: Record<IconKeyOf<"resource">, IconDrawer> = {
  coin(s) {
    s.glow(0, 0, 0.5, GOLD, 2);
    s.disc(0.05, 0.05, 0.85, 0xb8860b, 0.5);
    s.disc(0, 0, 0.8, GOLD);
    // Leaves a gold band from 0.6 to 0.8; the thin ring at 0.7 runs along its middle.
    s.disc(0, 0, 0.6, GOLD_SHADE);
    s.disc(-0.25, -0.25, 0.2, GOLD_GLEAM, 0.6);
    s.box(-0.22, 0.22, -0.22, 0.22, 0, GOLD);
    s.box(-0.15, 0.15, -0.15, 0.15, 0, 0x4a3608);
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
    s.glow(0, 0, 0.4, STAMINA);
    s.disc(0, 0, 1, STAMINA, 0.2);
    s.placed({ scale: 0.95 }, () => s.path(BOLT, 0x2a9a50));
    s.placed({ x: -0.02, y: -0.02, scale: 0.8 }, () => s.path(BOLT, STAMINA));
    s.polygon([0.1, -0.66, -0.32, 0.02, -0.12, 0.02, 0.22, -0.66], 0xb8ffd0, 0.8);
    // A disc's radius is in the icon's measure, so `px` has to convert it: 1.3 / 16 is about 0.08.
    s.disc(-0.5, -0.5, px(1.3), WHITE, 0.5);
    s.disc(0.52, 0.45, px(1.3), WHITE, 0.5);
  },

  fragment(s) {
    s.glow(0, 0, 0.5, GOLD);
    s.placed({ turn: 0.06 }, () => {
      for (let k = 0; k < 4; k++) {
        // Turns count in halves, so k / 2 is a quarter turn per ray: up, right, down, left. The
        // rays up and left (k 0 and 3) get the brighter pair of colours, and within each ray the
        // first half is the lighter one.
        s.placed({ turn: k / 2 }, () => {
          s.polygon([0, 0, -0.24, -0.24, 0, -0.96], k === 0 || k === 3 ? GOLD_GLEAM : GOLD);
          s.polygon([0, 0, 0.24, -0.24, 0, -0.96], k === 0 || k === 3 ? GOLD : GOLD_SHADE);
        });
      }
    });
    s.polygon([0.62, -0.72, 0.8, -0.46, 0.56, -0.42], GOLD_GLEAM);
    s.polygon([-0.64, 0.42, -0.5, 0.64, -0.76, 0.72], GOLD_SHADE);
    s.disc(0, 0, 0.1, WHITE, 0.9);
  },

  yuanbao(s) {
    const boat =
      "M-.96-.34C-.74-.2-.6-.06-.46 0L.46 0C.6-.06.74-.2.96-.34C.94.24.62.66 0 .66C-.62.66-.94.24-.96-.34Z";
    s.glow(0, 0, 0.5, GOLD);
    // The mound is painted whole, from -0.49 to 0.37; the boat that follows hides its lower part.
    s.ellipse(0, -0.06, 1.06, 0.86, GOLD_SHADE);
    s.ellipse(-0.03, -0.08, 0.92, 0.74, GOLD);
    s.ellipse(-0.16, -0.24, 0.42, 0.24, GOLD_GLEAM, 0.9);
    s.path(boat, GOLD_SHADE);
    s.path(
      "M-.88-.2C-.7-.06-.58.06-.42.1L.42.1C.58.06.7-.06.88-.2C.8.24.5.52-.04.52C-.5.52-.8.26-.88-.2Z",
      GOLD,
    );
    s.path("M-.76.02C-.6.14-.5.18-.36.2L-.1.2C-.2.32-.3.38-.4.38C-.58.32-.7.2-.76.02Z", GOLD_GLEAM, 0.9);
    s.stroke("M-.9-.28C-.7-.14-.58-.02-.44.04L.44.04C.58-.02.7-.14.9-.28", 1, GOLD_GLEAM, 0.8);
  },

  enhance_stone(s) {
    // Four layers reach 0.5 + 8/16 = 1, the edge of the icon, with an alpha of 0.1 / 4 out there
    // and 0.1 in the innermost.
    s.glow(0, 0, 0.5, 0xcc66ff, 4);
    s.disc(0, 0, 1, 0xaa44ff, 0.2);
    stone(s, -0.88, 0.5, 0.3, 0.8, 0x7722cc);
    stone(s, -0.72, 0.38, 0.25, 0.64, 0xaa44ff);
    s.polygon([-0.05, -0.55, -0.32, 0.2, -0.05, 0.2], 0xcc88ff, 0.9);
    s.polygon([0, -0.6, -0.12, -0.2, 0.08, -0.25], WHITE, 0.6);
    s.disc(0, -0.1, 0.08, WHITE, 0.7);
    for (const [x, y] of [
      [-0.55, -0.4],
      [0.5, -0.3],
      [0.45, 0.5],
    ] as const)
      s.disc(x, y, px(1.5), 0xee88ff, 0.5);
  },
};
