import Phaser from "phaser";
import { GameConfig } from "../core/config";
import { density, setTextureScale } from "../core/screen/density";

const { FILE_KEY_COMPLETE } = Phaser.Loader.Events;
const { ADD_KEY } = Phaser.Textures.Events;

/** May paint something around a loaded picture. Takes its texture's name and gives that of the finished one. */
type Finish = (key: string) => string;

/** Who shows each of these pictures. */
const viewers = new Map<string, Set<Phaser.Scene>>();

/** Such pictures are large, and there are more and more of them: each goes with the last scene that shows it. */
export function keepWhileShown(scene: Phaser.Scene, key: string): void {
  const scenes = viewers.get(key) ?? new Set();
  viewers.set(key, scenes);
  if (scenes.has(scene)) return;
  scenes.add(scene);
  scene.events.once(Phaser.Scenes.Events.SHUTDOWN, () => {
    scenes.delete(scene);
    letGoUnseen(scene.textures, key);
  });
}

function letGoUnseen(textures: Phaser.Textures.TextureManager, key: string): void {
  if (viewers.get(key)?.size === 0 && textures.exists(key)) textures.remove(key);
}

/** Has an image show a vector picture, `side` logical pixels wide and high, as soon as that has been loaded. */
function showLate(
  image: Phaser.GameObjects.Image,
  key: string,
  address: string,
  side: number,
  finish: Finish = (loaded) => loaded,
): void {
  const { scene } = image;
  const { textures, load } = scene;
  keepWhileShown(scene, key);
  const show = () => {
    // Whoever asked may be gone by now.
    if (image.scene) image.setTexture(finish(key)).setVisible(true);
  };
  if (textures.exists(key)) {
    show();
    return;
  }
  // One for all who ask. It outlives their scenes: the picture may arrive when nobody looks any more.
  if (textures.listenerCount(ADD_KEY + key) === 0)
    textures.once(ADD_KEY + key, (texture: Phaser.Textures.Texture) => {
      setTextureScale(texture, density());
      letGoUnseen(textures, key);
    });
  load.once(`${FILE_KEY_COMPLETE}svg-${key}`, show);
  const texels = side * density();
  load.svg(key, address, { width: texels, height: texels });
  // A loader that is already at work takes the file along.
  if (!load.isLoading()) load.start();
}

const addHidden = (scene: Phaser.Scene, x: number, y: number): Phaser.GameObjects.Image =>
  scene.add.image(x, y, "__DEFAULT").setVisible(false);

/** A picture that is a file of its own. Only what is looked at is loaded, so it shows a moment after it was asked for. */
export function addLatePicture(
  scene: Phaser.Scene,
  file: string,
  x: number,
  y: number,
  side: number,
  finish?: Finish,
): Phaser.GameObjects.Image {
  const image = addHidden(scene, x, y);
  showLate(image, `${file}_${side}`, `assets/${file}.svg`, side, finish);
  return image;
}

/**
 * A picture as wide as the screen that stands on its foot and comes out of the dark once it has been loaded. It is as
 * large as all of a fight's small pictures, so it leaves memory together with its image.
 */
export function addScenery(scene: Phaser.Scene, name: string): Phaser.GameObjects.Image {
  const { textures, tweens } = scene;
  const { GAME_WIDTH: side, GAME_HEIGHT: foot } = GameConfig;
  const key = `scenery_${name}`;
  const image = addHidden(scene, side / 2, foot)
    .setOrigin(0.5, 1)
    .setAlpha(0);
  image.once(Phaser.GameObjects.Events.DESTROY, () => {
    if (textures.exists(key)) textures.remove(key);
  });
  showLate(image, key, `assets/scenery/${name}.svg`, side, () => {
    tweens.add({ targets: image, alpha: 1, duration: 700 });
    return key;
  });
  return image;
}
