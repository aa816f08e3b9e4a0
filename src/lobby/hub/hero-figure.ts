/*
 * Builds the hero as one container: a coloured light, a shadow, the body, a caption and a zone for
 * taps. Picture, aura and measures come from the skin worn at that moment, so a change of skin
 * shows only in a newly built figure. Three endless tweens move the body and the light, while the
 * shadow and the zone stay still.
 */
import type Phaser from "phaser";
import { getCurrentSkinId } from "../../account/skin-resolver";
import { translate } from "../../core/locale";
import { colorToHex, UI_COLORS } from "../../core/screen/theme";
import { addFieldShape } from "../../ui/field-shapes";
import { fitText } from "../../ui/fit-text";
import { addLabel, outline } from "../../ui/label";
import { onClick } from "../../ui/press";
import { addPioneerLight } from "./pioneer-light";

interface Skin {
  readonly picture: string;
  readonly aura: number;
  readonly size: number;
  /** Below the figure's middle. */
  readonly feet: number;
}

const STANDING = { size: 132, feet: 50 };
const DEFAULT_SKIN: Skin = { picture: "skin_wanderer", aura: UI_COLORS.THEME.PURPLE, ...STANDING };
const SKINS: Readonly<Record<string, Skin>> = {
  pioneer: { picture: "skin_pioneer", aura: 0x9b59b6, ...STANDING },
  dao_talisman: { picture: "skin_dao_talisman", aura: UI_COLORS.THEME.GOLD, size: 198, feet: 87 },
};

const DEPTH = 5;

/**
 * An id without an entry gets the default skin.
 */
const wornSkin = (): Skin => SKINS[getCurrentSkinId()] ?? DEFAULT_SKIN;

/** The hero on the hill, in the clothes that go with the chosen title. A tap shows what they carry. */
export function addHeroFigure(
  scene: Phaser.Scene,
  x: number,
  y: number,
  onPress: () => void,
): Phaser.GameObjects.Container {
  const { picture, aura, size, feet } = wornSkin();
  const light = addFieldShape(scene, "glow", 0, 0, 150, aura, 0.4);
  const shadow = addFieldShape(scene, "glow", 2, feet, 100, 0x000000, 0.55, 20);
  // The origin is near the picture's lower edge, so stretching it in height lifts the head and
  // leaves the feet in place. For a standing skin that point is at 50 + 4 = 54 below the middle.
  const body = scene.add.image(0, feet + 4, picture).setOrigin(0.5, 0.96);
  // Must come before the tweens, which take their values from the scale set here.
  body.setDisplaySize(size, size);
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
  // A second tween on the body is possible because it changes `y` and the other one `scaleY`.
  // Their different durations keep the movement from looking mechanical.
  breathe(body, { y: { from: body.y - 3, to: body.y + 3 } }, 2000);
  breathe(light, { alpha: 0.22, scale: light.scale * 1.1 }, 2000);
  // The order is the drawing order: the light at the back, then shadow, body and caption.
  const figure = scene.add.container(x, y, [light, shadow, body, fitText(caption, 200), touched]);
  if (getCurrentSkinId() === "pioneer") addPioneerLight(scene, figure);
  return figure.setDepth(DEPTH);
}
