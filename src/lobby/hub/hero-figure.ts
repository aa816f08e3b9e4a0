import type Phaser from "phaser";
import { getCurrentSkinId } from "../../account/skin-resolver";
import { translate } from "../../core/locale";
import { density, setTextureScale } from "../../core/screen/density";
import { colorToHex, UI_COLORS } from "../../core/screen/theme";
import { addFieldShape } from "../../ui/field-shapes";
import { fitText } from "../../ui/fit-text";
import { addLabel, outline } from "../../ui/label";
import { onClick } from "../../ui/press";
import { addPioneerLight } from "./pioneer-light";

interface Skin {
  readonly picture: string;
  readonly aura: number;
}

const DEFAULT_SKIN: Skin = { picture: "skin_wanderer", aura: UI_COLORS.THEME.PURPLE };
const SKINS: Readonly<Record<string, Skin>> = {
  pioneer: { picture: "skin_pioneer", aura: 0x9b59b6 },
  dao_talisman: { picture: "skin_dao_talisman", aura: UI_COLORS.THEME.GOLD },
};

const SIZE = 132;
/** Below the figure's middle. */
const FEET = 50;
const DEPTH = 5;

const wornSkin = (): Skin => SKINS[getCurrentSkinId()] ?? DEFAULT_SKIN;

/** Where the pictures have their heads, in shares of their side. */
const HEAD = { x: 0.24, width: 0.56, height: 0.54 };

/** The hero's face for the top bar, cut out of the picture of the skin that is worn. */
export function addHeroHead(
  scene: Phaser.Scene,
  x: number,
  y: number,
  width: number,
): Phaser.GameObjects.Image {
  const texture = scene.textures.get(wornSkin().picture);
  if (!texture.has("head")) {
    const { cutX, cutY, cutWidth: side } = texture.get();
    texture.add("head", 0, cutX + HEAD.x * side, cutY, HEAD.width * side, HEAD.height * side);
    // An image that names no frame would take the first that was added.
    texture.firstFrame = "__BASE";
    setTextureScale(texture, density());
  }
  return scene.add.image(x, y, texture, "head").setDisplaySize(width, (width * HEAD.height) / HEAD.width);
}

/** The hero on the hill, in the clothes that go with the chosen title. A tap shows what they carry. */
export function addHeroFigure(
  scene: Phaser.Scene,
  x: number,
  y: number,
  onPress: () => void,
): Phaser.GameObjects.Container {
  const { picture, aura } = wornSkin();
  const light = addFieldShape(scene, "glow", 0, 0, 150, aura, 0.4);
  const shadow = addFieldShape(scene, "glow", 2, FEET, 100, 0x000000, 0.55, 20);
  const body = scene.add.image(0, FEET + 4, picture).setOrigin(0.5, 0.96);
  body.setDisplaySize(SIZE, SIZE);
  const caption = addLabel(scene, 0, 85, translate("equipment.tapToView"), {
    size: "SM",
    color: colorToHex(UI_COLORS.TEXT.SECONDARY),
    ...outline(1),
  });
  const touched = scene.add.zone(0, 0, 120, 160).setInteractive({ useHandCursor: true });
  onClick(touched, onPress);

  const breathe = (targets: Phaser.GameObjects.Image, to: object, duration: number) =>
    scene.tweens.add({ targets, ...to, duration, yoyo: true, repeat: -1, ease: "Sine.easeInOut" });
  breathe(body, { scaleY: body.scaleY * 1.05 }, 1200);
  breathe(body, { y: { from: body.y - 3, to: body.y + 3 } }, 2000);
  breathe(light, { alpha: 0.22, scale: light.scale * 1.1 }, 2000);
  const figure = scene.add.container(x, y, [light, shadow, body, fitText(caption, 200), touched]);
  if (getCurrentSkinId() === "pioneer") addPioneerLight(scene, figure);
  return figure.setDepth(DEPTH);
}
