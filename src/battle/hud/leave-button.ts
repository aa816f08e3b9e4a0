/*
 * Puts two buttons in the same place, with a warning above them, and shows one button at a time.
 * In a fight not yet won, the first button swaps itself for the second and reveals the warning;
 * only the second then calls leave.
 */
import type Phaser from "phaser";
import { GameConfig } from "../../core/config";
import { translate } from "../../core/locale";
import { Button, type ButtonOptions } from "../../ui/button";
import { fitText } from "../../ui/fit-text";
import { addLabel } from "../../ui/label";
import { settleTap } from "../../ui/press";

/** The way out of a battle. A first touch says what it costs, a second one goes; a won one costs nothing. */
export function addLeaveButton(
  scene: Phaser.Scene,
  place: ButtonOptions & { readonly y: number; readonly height: number },
  isWon: boolean,
  leave: () => void,
): Phaser.GameObjects.GameObject[] {
  const { y, height } = place;
  const price = addLabel(
    scene,
    GameConfig.GAME_WIDTH / 2,
    y - height / 2 - 20,
    translate("pause.leaveCost"),
    {
      size: "SM",
      bold: true,
      color: "#FFB0A0",
    },
  ).setVisible(false);
  // Text, colours and onClick come after the spread, so they win over whatever place brings along.
  const sure = new Button(scene, {
    ...place,
    text: translate("pause.leaveAnyway"),
    bgColor: 0xa83232,
    borderColor: 0xff8877,
    onClick: leave,
  }).hide();
  const first = new Button(scene, {
    ...place,
    text: translate("pause.returnLobby"),
    bgColor: 0x666666,
    borderColor: 0x888888,
    onClick: () => {
      if (isWon) {
        leave();
        return;
      }
      // The second button appears right under the finger, so the tapping that opened it must come
      // to rest before it may count.
      settleTap(true);
      first.hide();
      sure.show();
      price.setVisible(true);
    },
  });
  return [fitText(price, GameConfig.GAME_WIDTH - 30), first.container, sure.container];
}
