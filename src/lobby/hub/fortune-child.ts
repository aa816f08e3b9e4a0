import type Phaser from "phaser";
import { SFX_KEYS } from "../../core/audio/audio-assets";
import { audioSystem } from "../../core/audio/audio-system";
import { translate, type UiKey } from "../../core/locale";
import { colorToHex, UI_COLORS } from "../../core/screen/theme";
import { addFieldShape } from "../../ui/field-shapes";
import { keepMoving } from "../../ui/keep-moving";
import { addLabel, outline } from "../../ui/label";
import { onClick } from "../../ui/press";
import { lobbyLayout } from "./layout";

const HEIGHT = 46;
const SAY_MS = 1800;
const SAYINGS: readonly UiKey[] = [
  "lobby.treasureBoyLaughs",
  "lobby.treasureBoyCounts",
  "lobby.treasureBoyGuards",
];

/** The golden child beside the hero. It does nothing but look happy, and hops when it's touched. */
export function addFortuneChild(scene: Phaser.Scene): void {
  const { center, heroY } = lobbyLayout();
  const x = center + 78;
  const y = heroY + 32;
  const gold = colorToHex(UI_COLORS.THEME.GOLD);
  addFieldShape(scene, "glow", x, y + HEIGHT / 2, 46, 0x000000, 0.5, 12).setDepth(5);
  const child = scene.add.image(0, 0, "object_fortune_child");
  child.setScale((HEIGHT / child.height) * child.scale);
  keepMoving(child, { y: -5, duration: 800 });
  const name = addLabel(scene, x, y + 34, translate("lobby.treasureBoy"), {
    size: "XXS",
    color: gold,
    ...outline(2),
  });
  keepMoving(name.setDepth(6).setAlpha(0.9), { alpha: 0.5, duration: 2500 });

  const hopper = scene.add.container(x, y, child).setDepth(6);
  const word = addLabel(scene, x, name.y, "", { size: "XS", color: "#FFF0C0", ...outline(3) });
  word.setDepth(6).setAlpha(0);
  const touched = scene.add.zone(x, y, 44, 56).setDepth(6).setInteractive({ useHandCursor: true });
  let touches = 0;
  onClick(touched, () => {
    audioSystem.playSFXIfExists(SFX_KEYS.pickup);
    word.setText(translate(SAYINGS[touches++ % SAYINGS.length]!));
    scene.tweens.killTweensOf([hopper, word]);
    scene.tweens.add({
      targets: hopper.setY(y),
      y: y - 14,
      duration: 130,
      yoyo: true,
      ease: "Quad.easeOut",
    });
    name.setVisible(false);
    scene.tweens.add({
      targets: word.setAlpha(1),
      alpha: 0,
      delay: SAY_MS,
      duration: 300,
      onComplete: () => name.setVisible(true),
    });
  });
}
