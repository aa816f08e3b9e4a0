import type Phaser from "phaser";
import { density } from "../core/screen/density";
import { fitsOnSheet } from "../core/screen/painted-sheets";
import { paintOnce } from "../core/screen/painted-texture";
import { colorToHex, UI_COLORS } from "../core/screen/theme";
import { addFieldShape } from "../ui/field-shapes";
import { addLatePicture, keepWhileShown } from "../ui/late-picture";
import type { ImmortalId } from "./immortal-catalogue";
import { lastWishSystem } from "./last-wish-system";

/** Of the portraits' side: the stroke of light around an immortal, and what closes it. */
const CIRCLE = { X: 0.5, Y: 0.47, RADIUS: 0.445, WIDTH: 0.014, GLOW: 0.04 };

/** The circle that never quite closes around the dead is whole, and golden, once their last wish has been told. */
function closeCircle(scene: Phaser.Scene, key: string, side: number): string {
  const name = `${key}_ascended`;
  const size = Math.ceil(side * density());
  // It may have to be painted again when the loaded one has gone.
  const portrait = scene.textures.get(key).getSourceImage() as HTMLImageElement;
  paintOnce(scene, name, size, size, density(), (pen) => {
    pen.drawImage(portrait, 0, 0, size, size);
    // Behind the figure.
    pen.globalCompositeOperation = "destination-over";
    pen.strokeStyle = pen.shadowColor = colorToHex(UI_COLORS.THEME.GOLD);
    pen.shadowBlur = CIRCLE.GLOW * size;
    pen.lineWidth = Math.max(density(), CIRCLE.WIDTH * size);
    pen.arc(CIRCLE.X * size, CIRCLE.Y * size, CIRCLE.RADIUS * size, 0, 2 * Math.PI);
    pen.stroke();
  });
  // A small one shares its texture with others, and keeps its place there.
  if (!fitsOnSheet(size, size)) keepWhileShown(scene, name);
  return name;
}

/** The sides in which portraits are kept: one for faces beside a line, one for all that is larger. */
const KEPT = { FACE: 52, FIGURE: 240 };

/** An immortal's portrait, `side` logical pixels wide and high. It shows as soon as it has been loaded. */
export function addPortrait(
  scene: Phaser.Scene,
  id: ImmortalId,
  x: number,
  y: number,
  side: number,
): Phaser.GameObjects.Image {
  const kept = side > KEPT.FACE ? KEPT.FIGURE : KEPT.FACE;
  const finish = (key: string) => (lastWishSystem.isAscended(id) ? closeCircle(scene, key, kept) : key);
  return addLatePicture(scene, `immortals/${id}`, x, y, kept, finish).setScale(side / kept);
}

/** In a golden ring, for whoever is seen speaking over a fight. */
export const addSpeakingFace = (scene: Phaser.Scene, id: ImmortalId): Phaser.GameObjects.Container =>
  scene.add.container(0, 0, [
    addFieldShape(scene, "disc", 0, 0, 54, 0x0d0812),
    addPortrait(scene, id, 0, 0, 52),
    addFieldShape(scene, "thinRing", 0, 0, 56, UI_COLORS.THEME.GOLD),
  ]);
