import type Phaser from "phaser";
import { translate, type UiKey } from "../../core/locale";
import { colorToHex, UI_COLORS } from "../../core/screen/theme";
import { Button } from "../../ui/button";
import { addFieldShape } from "../../ui/field-shapes";
import { fitText } from "../../ui/fit-text";
import { type IconKey, IconSize } from "../../ui/icons/icon-catalogue";
import { iconManager } from "../../ui/icons/icon-manager";
import { addLabel, outline } from "../../ui/label";
import { PanelType } from "../../ui/panel-type";
import { hasNews } from "./goals";
import { lobbyLayout } from "./layout";
import { isPlaceOpen } from "./open-places";

const SIDE = 70;
const MARGIN = 55;
const NAME_Y = 47;

interface SidePlace {
  readonly place: PanelType;
  readonly icon: IconKey;
  readonly label: UiKey;
  readonly side: "left" | "right";
}

const PLACES: readonly SidePlace[] = [
  { place: PanelType.SKILL_LIBRARY, icon: "scroll", label: "lobby.scriptLibrary", side: "left" },
  { place: PanelType.SPIRIT_ROOT, icon: "sparkle", label: "lobby.spiritRoot", side: "right" },
];

/** A place of training beside the way into battle. */
export class SideButton {
  private readonly news: Phaser.GameObjects.Image;

  constructor(
    scene: Phaser.Scene,
    private readonly target: SidePlace,
    open: (place: PanelType) => void,
  ) {
    const { place, icon, label, side } = target;
    const { width, startY, navY } = lobbyLayout();
    const button = new Button(scene, {
      x: side === "left" ? MARGIN : width - MARGIN,
      // Its name stays above the bar and the version's line, however little a notch leaves.
      y: Math.min(startY + 115, navY - NAME_Y - 26),
      width: SIDE,
      height: SIDE,
      text: "",
      bgColor: 0x1a1a2e,
      borderColor: 0x4a4a6e,
      cornerRadius: 12,
      onClick: () => open(place),
    });
    const name = addLabel(scene, 0, NAME_Y, translate(label), {
      size: "XXS",
      color: colorToHex(UI_COLORS.TEXT.SECONDARY),
      ...outline(1),
    });
    this.news = addFieldShape(scene, "disc", 29, -29, 12, 0xff3333);
    button.container.add([
      iconManager.createIcon(scene, icon, 0, 0, IconSize.LARGE, UI_COLORS.THEME.GOLD),
      fitText(name, SIDE + 20),
      this.news,
    ]);
  }

  update(): void {
    this.news.setVisible(hasNews(this.target.place));
  }
}

/** One for each place that is built. */
export const addSideButtons = (scene: Phaser.Scene, open: (place: PanelType) => void): SideButton[] =>
  PLACES.filter(({ place }) => isPlaceOpen(place)).map((target) => new SideButton(scene, target, open));
