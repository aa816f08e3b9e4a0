/*
 * Shows a short text with two buttons in a modal panel. Confirming opens the store, notes that in
 * the player's data and goes back to the lobby. Cancelling only closes the panel and notes
 * nothing, so the question can be asked again.
 */
import type Phaser from "phaser";
import { GameConfig } from "../../core/config";
import { translate } from "../../core/locale";
import { buildTextStyle, FONT_SIZES, UI_COLORS } from "../../core/screen/theme";
import { gameManager } from "../../core/state/game-manager";
import { openLobby } from "../../scenes/open-lobby";
import { Button } from "../../ui/button";
import { ModalPanel } from "../../ui/modal-panel";
import { wrapAt } from "../../ui/wrap-text";

const WIDTH = 340;
const HEIGHT = 440;

/** Asks the player for a review in the store. */
export class StelePanel extends ModalPanel {
  constructor(scene: Phaser.Scene) {
    super(scene, {
      width: WIDTH,
      height: HEIGHT,
      title: `《${translate("stele.title")}》`,
      borderColor: UI_COLORS.THEME.GOLD,
    });
    // The buttons are placed from the bottom of the room, and the text is centred in what lies
    // above the lowest 130 pixels. In a room 380 high the text is centred at 125, and the buttons
    // at 284 and 346.
    const { y, width, height } = this.room;
    const intro = scene.add.text(
      0,
      y + (height - 130) / 2,
      // The dictionaries write these breaks as two characters.
      translate("stele.intro").replaceAll("\\n", "\n"),
      buildTextStyle({
        fontSize: FONT_SIZES.BASE,
        color: "#DDDDDD",
        align: "center",
        lineSpacing: 6,
        wordWrap: wrapAt(width),
      }),
    );
    const confirm = new Button(scene, {
      y: y + height - 96,
      width: width - 10,
      height: 48,
      text: translate("stele.confirm"),
      cornerRadius: 10,
      onClick: () => this.leaveWord(),
    });
    const cancel = new Button(scene, {
      y: y + height - 34,
      width: 160,
      height: 44,
      text: translate("stele.cancel"),
      fontSize: 14,
      bgColor: 0x2a2a3e,
      borderWidth: 0,
      textColor: 0xb8b8cc,
      onClick: () => this.close(),
    });
    for (const part of [intro.setOrigin(0.5), confirm.container, cancel.container]) this.addContent(part);
  }

  /**
   * Browsers tend to block a new tab that doesn't come straight from a press, so nothing should be
   * awaited before `window.open`. The note is written before the lobby opens, because `isWaiting`
   * in `stele.ts` reads it to decide whether the stone still stands.
   */
  private leaveWord(): void {
    window.open(GameConfig.EXTERNAL_LINKS.STORE, "_blank", "noopener,noreferrer");
    gameManager.updatePlayerData({ steleReviewClicked: true });
    openLobby(this.scene);
  }
}
