/*
 * Opens a panel with the materials and special rewards of a battle in full, each list in its own
 * colour. The texts are measured before the panel is made, because it takes its height at
 * creation, and the same measures then place the labels.
 */
import type Phaser from "phaser";
import { translate } from "../../core/locale";
import { addLabel, type LabelStyle, measureHeight } from "../../ui/label";
import { DIALOG_DEPTH, ModalPanel } from "../../ui/modal-panel";
import { wrapAt } from "../../ui/wrap-text";

const WIDTH = 320;
const TOP = 76;

/** All that a battle has brought, for whoever taps what found no room in the result. */
export function openMaterialList(
  scene: Phaser.Scene,
  materials: readonly string[],
  special: readonly string[],
): void {
  const style = (color: string): LabelStyle => ({
    size: "BASE",
    color,
    lineSpacing: 6,
    wordWrap: wrapAt(WIDTH - 48),
  });
  // An empty list joins to an empty text and is filtered out, so it leaves no gap.
  const lists = [
    { text: materials.join("\n"), style: style("#FFAA44") },
    { text: special.join("\n"), style: style("#FF88FF") },
  ].filter(({ text }) => text);
  const heights = lists.map((list) => measureHeight(scene, list.text, list.style) + 12);
  const height = TOP + heights.reduce((sum, one) => sum + one, 0) + 12;
  const panel = new ModalPanel(scene, { width: WIDTH, height, title: translate("result.rewards") });
  // Contents count from the middle of the panel: at a height of 200 the first list starts at 76 -
  // 100 = -24.
  let y = TOP - height / 2;
  lists.forEach((list, i) => {
    panel.addContent(addLabel(scene, 24 - WIDTH / 2, y, list.text, list.style).setOrigin(0));
    y += heights[i] ?? 0;
  });
  panel.setDepth(DIALOG_DEPTH).openOnce();
}
