/*
 * Adds a figure with a shadow and a name to the lobby, placed relative to the hero. Nothing is
 * returned or updated; the movement runs by itself.
 */
import type Phaser from "phaser";
import { translate } from "../../core/locale";
import { colorToHex, UI_COLORS } from "../../core/screen/theme";
import { addFieldShape } from "../../ui/field-shapes";
import { keepMoving } from "../../ui/keep-moving";
import { addLabel, outline } from "../../ui/label";
import { lobbyLayout } from "./layout";

const HEIGHT = 46;

/** The golden child beside the hero. It does nothing but look happy. */
export function addFortuneChild(scene: Phaser.Scene): void {
  const { center, heroY } = lobbyLayout();
  const x = center + 65;
  const y = heroY + 35;
  const { GOLD } = UI_COLORS.THEME;
  // The shadow lies at the feet, one depth below the child. It doesn't move with the child, which
  // makes the bobbing look like a hop.
  addFieldShape(scene, "glow", x, y + HEIGHT / 2, 46, 0x000000, 0.5, 12).setDepth(5);
  const child = scene.add.image(x, y, "object_fortune_child").setDepth(6);
  // `height` is the unscaled size, so a picture 92 high gets the scale 0.5, and its width shrinks
  // alike.
  child.setScale((HEIGHT / child.height) * child.scale);
  keepMoving(child, { y: y - 5, duration: 800 });
  const name = addLabel(scene, x, y + 25, translate("lobby.treasureBoy"), {
    size: "XXS",
    color: colorToHex(GOLD),
    ...outline(2),
  });
  keepMoving(name.setDepth(6).setAlpha(0.8), { alpha: 0.4, duration: 2500 });
}
