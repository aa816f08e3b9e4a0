/*
 * Draws one chest of a realm as a Phaser container and wires its two taps. The state that the
 * chest system reports picks the status text, its colour and the opacity of the picture, while the
 * chest type picks name and picture. An unlocked chest also gets a coloured rim, a pulsing glow, a
 * swelling picture and the button that calls open. The card doesn't follow later changes of state,
 * so its owner has to build a new one.
 */
import type Phaser from "phaser";
import type { ChestConfig, ChestType } from "../../account/chests/chest-catalogue";
import { type ChestState, chestSystem } from "../../account/chests/chest-system";
import { translate, type UiKey } from "../../core/locale";
import { Button } from "../../ui/button";
import { addFieldShape } from "../../ui/field-shapes";
import { fitText } from "../../ui/fit-text";
import { IconSize } from "../../ui/icons/icon-catalogue";
import { iconManager } from "../../ui/icons/icon-manager";
import { keepMoving } from "../../ui/keep-moving";
import { addLabel } from "../../ui/label";
import { applyButtonPressFeedback, onClick } from "../../ui/press";
import { RoundedRectTextureCache } from "../../ui/rounded-rect-texture-cache";
import { CHEST_COLORS } from "./chest-looks";

export const CHEST_CARD = { width: 104, height: 196 };
const ICON_Y = -52;

const CHEST_NAMES: Readonly<Record<ChestType, UiKey>> = {
  copper: "chest.copperChest",
  silver: "chest.silverChest",
  gold: "chest.goldChest",
};

const STATES: Readonly<Record<ChestState, { text: UiKey; color: string; alpha: number }>> = {
  locked: { text: "chest.statusLocked", color: "#8A8A9A", alpha: 0.4 },
  not_achieved: { text: "chest.statusNotAchieved", color: "#B8B8CC", alpha: 0.75 },
  unlocked: { text: "chest.statusClaimable", color: "#88FF88", alpha: 1 },
  claimed: { text: "chest.statusClaimed", color: "#8A8A9A", alpha: 0.5 },
};

/** One chest of a realm: a tap tells about it, and the button of an earned one opens it. */
export function addChestCard(
  scene: Phaser.Scene,
  x: number,
  y: number,
  chest: ChestConfig,
  { tell, open }: { tell: () => void; open: () => void },
): Phaser.GameObjects.Container {
  const { width, height } = CHEST_CARD;
  const { id, type } = chest;
  const state = chestSystem.getChestStatus(id);
  const { text, color, alpha } = STATES[state];
  const isReady = state === "unlocked";
  const rim = isReady ? CHEST_COLORS[type] : 0x3a3a55;
  const card = scene.add.container(x, y, [
    RoundedRectTextureCache(scene, width, height, 10, 0x222238, 0.9, rim, isReady ? 2 : 1).setOrigin(0.5),
  ]);
  // Added before the face, so the glow lies behind the picture and above the plate.
  if (isReady) {
    const light = addFieldShape(scene, "glow", 0, ICON_Y, 120, CHEST_COLORS[type], 0.5);
    card.add(keepMoving(light, { alpha: 0.15, duration: 700 }));
  }
  const picture = iconManager.createIcon(scene, `chest_${type}`, 0, ICON_Y, IconSize.XXLARGE).setAlpha(alpha);
  const name = addLabel(scene, 0, 4, translate(CHEST_NAMES[type]), { size: "SM", bold: true });
  const line = addLabel(scene, 0, 25, translate(text), { size: "XS", color });
  // The zone stops where the button starts: it is 142 high and centred at -27, so it reaches from
  // -98 to 44, and the button at 66 with height 44 begins at 44. Without the gap the two taps
  // would overlap.
  const touched = scene.add.zone(0, -27, width, height - 54).setInteractive({ useHandCursor: true });
  const face = scene.add.container(0, 0, [picture, fitText(name, width - 10), fitText(line, width - 10)]);
  if (state === "locked") face.add(iconManager.createIcon(scene, "lock", 0, ICON_Y, IconSize.MEDIUM));
  if (state === "claimed")
    face.add(iconManager.createIcon(scene, "check", 26, ICON_Y - 22, IconSize.MEDIUM, 0x44cc66));
  // The press moves the face alone; plate, glow and button stay still.
  applyButtonPressFeedback(touched, face);
  onClick(touched, tell);
  card.add([face, touched]);
  if (isReady) {
    // The factor goes on the scale the icon already has, since the icon's own scale needn't be 1.
    keepMoving(picture, { scale: picture.scale * 1.08, duration: 500 });
    const button = new Button(scene, {
      y: 66,
      width: width - 14,
      height: 44,
      text: translate("chest.openBtn"),
      bgColor: 0x2f8f4e,
      borderColor: 0x6fdc92,
      textColor: 0xffffff,
      onClick: open,
    });
    card.add(button.container);
  }
  return card;
}
