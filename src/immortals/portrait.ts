import Phaser from "phaser";
import { density, setTextureScale } from "../core/screen/density";
import type { ImmortalId } from "./immortal-catalogue";

const { FILE_KEY_COMPLETE } = Phaser.Loader.Events;

/**
 * An immortal's portrait, `side` logical pixels wide and high. Only who is looked at is loaded, so it shows a moment
 * after it was asked for; until then the image is hidden.
 */
export function addPortrait(
  scene: Phaser.Scene,
  id: ImmortalId,
  x: number,
  y: number,
  side: number,
): Phaser.GameObjects.Image {
  const key = `immortal_${id}_${side}`;
  const image = scene.add.image(x, y, "__DEFAULT").setVisible(false);
  const show = () => {
    // Whoever asked may be gone by now.
    if (image.scene) image.setTexture(key).setVisible(true);
  };
  if (scene.textures.exists(key)) {
    show();
    return image;
  }
  const texels = side * density();
  scene.load.once(`${FILE_KEY_COMPLETE}svg-${key}`, () => {
    setTextureScale(scene.textures.get(key), density());
    show();
  });
  scene.load.svg(key, `assets/immortals/${id}.svg`, { width: texels, height: texels });
  // A loader that is already at work takes the file along.
  if (!scene.load.isLoading()) scene.load.start();
  return image;
}
