import type Phaser from "phaser";
import { UI_COLORS } from "../../core/theme";
import { frame, line, type Pen, polygon } from "../shapes";
import type { IconKey } from "./icon-catalogue";
import type { IconDrawer } from "./icon-drawer";
import { ICON_DRAWERS } from "./icon-drawers";
import { paintTexture } from "./paint-texture";

const DEFAULT_COLOR = UI_COLORS.THEME.PURPLE;
/** Room around the icon's square for halos and shadows. */
const MARGIN = 8;

/** Draws each icon once for a key, size and colour; from then on it costs an image. */
export const ProceduralIconRenderer = {
  draw(
    scene: Phaser.Scene,
    key: string,
    x: number,
    y: number,
    size: number,
    color?: number,
  ): Phaser.GameObjects.Image {
    const paint = color || DEFAULT_COLOR;
    const name = `svgicon:${key}:${size}:${paint.toString(16)}:2x`;
    const side = size + 2 * MARGIN;
    paintTexture(scene, name, side, side, (pen) => {
      pen.translateCanvas(side / 2, side / 2);
      (this.getDrawMethod(key) ?? this.drawDefault)(pen, size, paint);
    });
    return scene.add.image(x, y, name);
  },

  getDrawMethod(key: string): IconDrawer | null {
    return Object.hasOwn(ICON_DRAWERS, key) ? (ICON_DRAWERS[key as IconKey] ?? null) : null;
  },

  /** A crossed box: somebody asked for a key that nothing draws. */
  drawDefault(pen: Pen, size: number, color: number): void {
    const r = size / 2;
    polygon(pen, [-r, -r, r, -r, r, r, -r, r], color, 0.3);
    frame(pen, -r, -r, size, size, 0, 2, color);
    line(pen, [-r, -r, r, r], 2, color);
    line(pen, [r, -r, -r, r], 2, color);
  },
};
