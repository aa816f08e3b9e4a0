/*
 * Fills a small `ModalPanel` with a lock and a line of text below the translated title of the
 * place; opening and closing are left to the base class.
 */
import type Phaser from "phaser";
import { translate } from "../core/locale";
import { buildTextStyle, colorToHex, FONT_SIZES, UI_COLORS } from "../core/screen/theme";
import { IconSize } from "./icons/icon-catalogue";
import { iconManager } from "./icons/icon-manager";
import { ModalPanel } from "./modal-panel";
import type { PanelType } from "./panel-type";

/** Stands where a place of the hub isn't open yet, and says so. */
export class NotOpenPanel extends ModalPanel {
  constructor(scene: Phaser.Scene, key: PanelType) {
    super(scene, { width: 280, height: 200, title: translate(`panelTitle.${key}`) });
    const style = buildTextStyle({ fontSize: FONT_SIZES.MD, color: colorToHex(UI_COLORS.TEXT.SECONDARY) });
    // Content is placed from the panel's middle: at a height of 200 the room below the title runs
    // from -36 to 85, which holds both.
    this.addContent(iconManager.createIcon(scene, "lock", 0, 12, IconSize.XLARGE, UI_COLORS.THEME.PURPLE));
    this.addContent(scene.add.text(0, 62, translate("result.notYetOpen").trim(), style).setOrigin(0.5));
  }
}
