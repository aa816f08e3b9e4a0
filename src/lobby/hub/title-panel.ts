/*
 * Shows the titles the player holds as a scrolling column of cards, with a tick and bold type on
 * the one worn. The worn title is read once while the panel is built, and the cards compare
 * themselves with that value. A tap stores the new title and opens the lobby anew, so that the top
 * bar is built again with it.
 */
import type Phaser from "phaser";
import { supporterSystem } from "../../account/supporter-system";
import { GameConfig } from "../../core/config";
import { translate } from "../../core/locale";
import { colorToHex, UI_COLORS } from "../../core/screen/theme";
import { openLobby } from "../../scenes/open-lobby";
import { CardList } from "../../ui/card-list";
import { fitText } from "../../ui/fit-text";
import { IconSize } from "../../ui/icons/icon-catalogue";
import { iconManager } from "../../ui/icons/icon-manager";
import { addLabel } from "../../ui/label";
import { ModalPanel } from "../../ui/modal-panel";

const ROW = 44;
const GAP = 6;
/** Title and margins of the panel. */
const FRAME = 82;

const { THEME, TEXT } = UI_COLORS;

/** All titles that the player holds, to wear one of them. */
export class TitlePanel extends ModalPanel {
  constructor(scene: Phaser.Scene) {
    // Read ahead of super because the height depends on the count: 3 titles make 3 × 50 + 82 =
    // 232, and a long list stops at 78% of the game's height.
    const titles = supporterSystem.getAllTitles();
    super(scene, {
      width: 280,
      height: Math.min(titles.length * (ROW + GAP) + FRAME, Math.floor(0.78 * GameConfig.GAME_HEIGHT)),
      title: translate("lobby.selectTitle"),
      borderColor: THEME.GOLD,
    });
    const worn = supporterSystem.getSelectedTitle();
    const list = new CardList(scene, { ...this.room, cardHeight: ROW, gap: GAP });
    this.addContent(list.container);
    list.show(
      titles.map((title, i) => ({
        key: title,
        act: () => this.wear(title),
        draw: (face, width, height) => {
          const isWorn = title === worn;
          const color = colorToHex(i === 0 ? TEXT.SECONDARY : THEME.GOLD);
          const label = addLabel(scene, width / 2, height / 2, title, { size: "MD", bold: isWorn, color });
          // The 70 leaves room for the tick near the right edge.
          face.add(fitText(label, width - 70));
          if (isWorn)
            face.add(iconManager.createIcon(scene, "check", width - 22, height / 2, IconSize.SMALL));
        },
      })),
    );
  }

  private wear(title: string): void {
    supporterSystem.setSelectedTitle(title);
    openLobby(this.scene);
  }
}
