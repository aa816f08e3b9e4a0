import type Phaser from "phaser";
import { colorToHex, UI_COLORS } from "../../core/screen/theme";
import { formatAmount } from "../../ui/amount";
import { fitText } from "../../ui/fit-text";
import { iconManager } from "../../ui/icons/icon-manager";
import { addLabel } from "../../ui/label";
import { itemsOf } from "../prices";

/** "妖骨碎片  3/8": what is short is red. */
export function addMaterial(
  scene: Phaser.Scene,
  x: number,
  y: number,
  width: number,
  id: string,
  need: number,
): Phaser.GameObjects.Container {
  const { icon, color, name, owned } = itemsOf(id, need);
  const count = addLabel(scene, width, 0, `${formatAmount(owned)}/${need}`, {
    size: "SM",
    bold: true,
    color: colorToHex(owned < need ? 0xff9090 : UI_COLORS.TEXT.SUCCESS),
  }).setOrigin(1, 0.5);
  return scene.add.container(x, y, [
    iconManager.createIcon(scene, icon, 8, 0, 16, color),
    fitText(
      addLabel(scene, 22, 0, name, { size: "SM", color: "#D8D8E4" }).setOrigin(0, 0.5),
      width - 28 - count.width,
    ),
    count,
  ]);
}
