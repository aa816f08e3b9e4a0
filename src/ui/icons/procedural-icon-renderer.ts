import type Phaser from "phaser";
import { UI_COLORS } from "../../core/screen/theme";
import { paintTexture } from "../paint-texture";
import type { IconKey } from "./icon-catalogue";
import type { IconDrawer } from "./icon-drawer";
import { ICON_DRAWERS } from "./icon-drawers";
import { Sketch } from "./sketch";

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
      pen.translateCanvas(side / 2, side / 2).scaleCanvas(size / 2, size / 2);
      (this.getDrawMethod(key) ?? this.drawDefault)(new Sketch(pen), paint);
    });
    return scene.add.image(x, y, name);
  },

  getDrawMethod(key: string): IconDrawer | null {
    return Object.hasOwn(ICON_DRAWERS, key) ? ICON_DRAWERS[key as IconKey] : null;
  },

  /** A crossed box: somebody asked for a key that nothing draws. */
  drawDefault(sketch: Sketch, color: number): void {
    sketch.box(-1, 1, -1, 1, 0, color, 0.3);
    sketch.frame(-1, 1, -1, 1, 0, 2, color);
    sketch.both(() => sketch.line([-1, -1, 1, 1], 2, color));
  },
};
