/*
 * Builds a modal panel that lists the roadmap, with open and coming items told apart by sign and
 * colour. The constructor lays everything out once from top to bottom: a subtitle, a line for each
 * entry of the table, a thin rule and a closing text. A running `y` carries the position from the
 * list to what follows, so a longer table pushes the rest down.
 */
import type Phaser from "phaser";
import { GameConfig } from "../../core/config";
import { translate, type UiKey } from "../../core/locale";
import { buildTextStyle, colorToHex, FONT_SIZES, UI_COLORS } from "../../core/screen/theme";
import { getCurrentSpeakerName } from "../../story/sealed/speakers";
import { addFieldShape } from "../../ui/field-shapes";
import { fitText } from "../../ui/fit-text";
import { addLabel } from "../../ui/label";
import { ModalPanel } from "../../ui/modal-panel";
import type { PanelFactory } from "../../ui/panel-manager";
import { wrapAt } from "../../ui/wrap-text";

/** The road's lines, and whether they are open. */
const DEV_ROADMAP_FLAGS = {
  "devProgress.item0": true,
  "devProgress.item1": true,
  "devProgress.item2": true,
  "devProgress.item3": true,
  "devProgress.item4": true,
  "devProgress.item5": true,
  "devProgress.item6": true,
  "devProgress.item7": true,
  "devProgress.item8": true,
  "devProgress.item9": true,
  "devProgress.item10": true,
  "devProgress.item11": false,
  "devProgress.item12": false,
  "devProgress.item13": false,
  "devProgress.item14": false,
  "devProgress.item15": false,
} as const satisfies Partial<Record<UiKey, boolean>>;
const LINE = 23;
const { PRIMARY, SECONDARY } = UI_COLORS.TEXT;

/** How far the game's road is built, and what comes next. */
class DevProgressPanel extends ModalPanel {
  constructor(scene: Phaser.Scene) {
    const { GAME_WIDTH, GAME_HEIGHT } = GameConfig;
    // The width is capped: on a screen of 390 it's 358, as 0.92 * 390 is 358.8, and from 414 on it
    // stays at 380.
    super(scene, {
      width: Math.floor(Math.min(0.92 * GAME_WIDTH, 380)),
      height: Math.floor(0.78 * GAME_HEIGHT),
      title: translate("devProgress.panelTitle"),
      titleIcon: "book",
    });
    // The room inside the panel can be read only after `super` has run.
    const { x, y: top, width } = this.room;
    const secondary = colorToHex(SECONDARY);
    this.addContent(
      addLabel(scene, 0, top + 14, translate("devProgress.subtitle"), { size: "SM", color: secondary }),
    );
    // The middle of the first line. Sixteen lines of 23 take 368, so the rule and the thanks are
    // placed from `top + 414`.
    let y = top + 46;
    const name = getCurrentSpeakerName();
    // Object keys like these keep the order in which they are written, so the table's order is the
    // order on screen.
    for (const [key, isOpen] of Object.entries(DEV_ROADMAP_FLAGS)) {
      const [sign, signColor, color] = isOpen ? ["✓", "#4ADE80", PRIMARY] : ["◎", "#FBBF24", SECONDARY];
      this.addContent(addLabel(scene, x + 12, y, sign, { size: "BASE", bold: true, color: signColor }));
      const style = { size: "BASE", color: colorToHex(color) } as const;
      // `Object.entries` widens the keys to plain strings, hence the cast. The left origin makes
      // all lines start at the same edge, whatever their length.
      const line = addLabel(scene, x + 28, y, translate(key as UiKey, { name }), style).setOrigin(0, 0.5);
      // The text starts 28 from the left, which leaves 4 free at the right.
      this.addContent(fitText(line, width - 32));
      y += LINE;
    }
    this.addContent(addFieldShape(scene, "pixel", 0, y + 2, width - 10, SECONDARY, 0.3, 1));
    const style = buildTextStyle({
      fontSize: FONT_SIZES.BASE,
      color: secondary,
      align: "center",
      lineSpacing: 4,
      wordWrap: wrapAt(width),
    });
    // The origin is at the top, so a text that wraps to more lines grows downwards and not into
    // the rule.
    this.addContent(scene.add.text(0, y + 16, translate("devProgress.thanks"), style).setOrigin(0.5, 0));
  }
}

export const createDevProgressPanel: PanelFactory = (scene) => new DevProgressPanel(scene);
