/*
 * Builds the square buttons beside the hero and the start button from a table of places.
 * `addSideButtons` turns each entry into a button that opens its panel, except that the sealed
 * immortal's entry becomes a bare sign once her story has no next segment. The caller keeps the
 * returned buttons and calls `update` on them to show or hide their red dots.
 */
import type Phaser from "phaser";
import { translate, type UiKey } from "../../core/locale";
import { colorToHex, UI_COLORS } from "../../core/screen/theme";
import { storyProgressSystem } from "../../story/sealed/story-progress-system";
import { Button } from "../../ui/button";
import { addFieldShape } from "../../ui/field-shapes";
import { fitText } from "../../ui/fit-text";
import { type IconKey, IconSize } from "../../ui/icons/icon-catalogue";
import { iconManager } from "../../ui/icons/icon-manager";
import { addLabel, outline } from "../../ui/label";
import { PanelType } from "../../ui/panel-type";
import { hasNews } from "./goals";
import { lobbyLayout } from "./layout";

const SIDE = 70;
const MARGIN = 55;
const NAME_Y = 47;

interface SidePlace {
  readonly place: PanelType;
  /** An icon, or a picture of its own. */
  readonly icon: IconKey | "icon_spirit_banner";
  readonly label: UiKey;
  readonly side: "left" | "right";
  /** Beside the hero, or beside the way into battle. */
  readonly beside: "hero" | "start";
  readonly fill: number;
  readonly border: number;
}

const TRAINING = { beside: "start", fill: 0x1a1a2e, border: 0x4a4a6e } as const;

/**
 * `side` and `beside` together give the spot, so two entries with the same pair would lie on top
 * of each other.
 */
const PLACES: readonly SidePlace[] = [
  {
    place: PanelType.SEALED_IMMORTAL,
    icon: "icon_spirit_banner",
    label: "lobby.sealedImmortal",
    side: "right",
    beside: "hero",
    fill: 0x1a0a2e,
    border: 0xd4a8ff,
  },
  {
    place: PanelType.SKILL_LIBRARY,
    icon: "scroll",
    label: "lobby.scriptLibrary",
    side: "left",
    ...TRAINING,
  },
  {
    place: PanelType.SPIRIT_ROOT,
    icon: "sparkle",
    label: "lobby.spiritRoot",
    side: "right",
    ...TRAINING,
  },
];

/**
 * With `startY` at 500 and `navY` at 680, the lower row would like to be at 615 but stops at 607.
 * The name then sits at 654, which is 26 short of `navY`. The row beside the hero isn't limited
 * this way.
 */
function placeOf({ side, beside }: SidePlace): { x: number; y: number } {
  const { width, heroY, startY, navY } = lobbyLayout();
  // Its name stays above the bar and the version's line, however little a notch leaves.
  const below = Math.min(startY + 115, navY - NAME_Y - 26);
  return { x: side === "left" ? MARGIN : width - MARGIN, y: beside === "hero" ? heroY : below };
}

/** A place beside the hero and the way into battle. */
export class SideButton {
  private readonly news: Phaser.GameObjects.Image;

  constructor(
    scene: Phaser.Scene,
    private readonly target: SidePlace,
    open: (place: PanelType) => void,
  ) {
    const { place, icon, label, fill: bgColor, border: borderColor } = target;
    // The button's own text stays empty because a picture takes its place. The name hangs 47 below
    // the centre, outside the square, which ends at 35.
    const button = new Button(scene, {
      ...placeOf(target),
      width: SIDE,
      height: SIDE,
      text: "",
      bgColor,
      borderColor,
      cornerRadius: 12,
      onClick: () => open(place),
    });
    const name = addLabel(scene, 0, NAME_Y, translate(label), {
      size: "XXS",
      color: colorToHex(UI_COLORS.TEXT.SECONDARY),
      ...outline(1),
    });
    // The dot sits on the upper right corner. Whether it shows is settled in `update`, so a new
    // button needs that call too.
    this.news = addFieldShape(scene, "disc", 29, -29, 12, 0xff3333);
    // The banner is a texture of its own and is brought to 60 by 60 here, while the other icons
    // come from the icon manager.
    const picture =
      icon === "icon_spirit_banner"
        ? scene.add.image(0, 0, icon).setDisplaySize(60, 60)
        : iconManager.createIcon(scene, icon, 0, 0, IconSize.LARGE, UI_COLORS.THEME.GOLD);
    // The dot goes in last, so that it lies over the picture.
    button.container.add([picture, fitText(name, SIDE + 26), this.news]);
  }

  update(): void {
    this.news.setVisible(hasNews(this.target.place));
  }
}

/** Her story is told: only the banner's sign is left. */
function addBannerSign(scene: Phaser.Scene, target: SidePlace): void {
  const { x, y } = placeOf(target);
  addLabel(scene, x, y, "幡", { size: "XL", color: "#888888", ...outline(2) }).setDepth(10);
}

/**
 * The story is looked up once, while the buttons are built, so a later change shows only when they
 * are built again. For the bare sign the empty array adds nothing, and the result is then shorter
 * than `PLACES`.
 */
export function addSideButtons(scene: Phaser.Scene, open: (place: PanelType) => void): SideButton[] {
  const isTold = storyProgressSystem.getNextSegmentId() === undefined;
  return PLACES.flatMap((target) => {
    if (target.place !== PanelType.SEALED_IMMORTAL || !isTold) return new SideButton(scene, target, open);
    addBannerSign(scene, target);
    return [];
  });
}
