/*
 * Draws the strip along the lobby's upper edge: avatar with level, realm, title, balance and two
 * round buttons. The constructor places everything but leaves the texts empty; show, showStones
 * and showAvatar fill them, independently of each other, so the owner has to call them after
 * building the bar. Presses go out through the callbacks it was given, and the bar itself opens
 * nothing.
 */
import type Phaser from "phaser";
import { supporterSystem } from "../../account/supporter-system";
import { translate } from "../../core/locale";
import { buildTextStyle, colorToHex, TEXT_STYLES, UI_COLORS } from "../../core/screen/theme";
import { findImmortal } from "../../immortals/immortal-catalogue";
import { inventorySystem } from "../../items/inventory-system";
import { formatAmount } from "../../ui/amount";
import { addFieldShape } from "../../ui/field-shapes";
import { fitText } from "../../ui/fit-text";
import { type IconKey, IconSize } from "../../ui/icons/icon-catalogue";
import { iconManager } from "../../ui/icons/icon-manager";
import { addLabel, outline } from "../../ui/label";
import { applyButtonPressFeedback, onClick } from "../../ui/press";
import { addAvatarFrame } from "./avatar-frame";
import { lobbyLayout } from "./layout";

const { THEME, TEXT } = UI_COLORS;
/**
 * Measured inside the bar's container, like the other places here; the buttons share this y.
 */
const AVATAR = { x: 38, y: 32 };
const NAME_X = 72;
const TITLE_Y = 40;
/** As far as the balance's icon, and as far as the first button. */
const REALM_WIDTH = 100;
const TITLE_WIDTH = 220;
/**
 * The balance starts at width - 182, so it ends at width - 96 at the latest, 2 short of the book
 * button's touch zone.
 */
const STONES_WIDTH = 86;

interface TopBarActions {
  chooseTitle: () => void;
  openRoadAhead: () => void;
  openSettings: () => void;
}

/** Who the player is, and what they own. */
export class TopBar {
  readonly container: Phaser.GameObjects.Container;
  private readonly realm: Phaser.GameObjects.Text;
  private readonly title: Phaser.GameObjects.Text;
  private readonly level: Phaser.GameObjects.Text;
  private readonly stones: Phaser.GameObjects.Text;
  private readonly avatar: Phaser.GameObjects.Image;
  private readonly frame: Phaser.GameObjects.Container;

  constructor(
    private readonly scene: Phaser.Scene,
    { chooseTitle, openRoadAhead, openSettings }: TopBarActions,
  ) {
    const { width, barY, barHeight } = lobbyLayout();
    // The container stands at barY, so -barY brings the ground back to the screen's upper edge,
    // and its height covers that strip and the bar.
    const ground = scene.add.rectangle(0, -barY, width, barY + barHeight, 0x000000, 0.6).setOrigin(0);
    const disc = addFieldShape(scene, "disc", AVATAR.x, AVATAR.y, 50, THEME.PURPLE, 0.5);
    // Empty until showAvatar fills it; it exists already now to hold its place between picture and
    // level.
    this.frame = scene.add.container(AVATAR.x, AVATAR.y);
    this.avatar = addFieldShape(scene, "disc", AVATAR.x, AVATAR.y, 40);
    this.level = addLabel(scene, AVATAR.x, AVATAR.y, "", {
      ...TEXT_STYLES.HUD_BOLD,
      ...outline(2),
    });
    this.realm = this.addText(NAME_X, 18, 17, { color: colorToHex(THEME.PURPLE), fontStyle: "bold" });
    this.title = this.addText(0, 0, 14, {});
    // The press feedback gets this container and fitText the text inside, so neither changes the
    // other's object.
    const titleFace = scene.add.container(NAME_X, TITLE_Y, [this.title]);
    this.stones = this.addText(width - 182, 20, 16, { color: "#FFFFFF", fontStyle: "bold" });
    const gem = iconManager.createIcon(scene, "gem", width - 205, 20, IconSize.SMALL, THEME.GOLD);
    // Children are drawn in this order: the ground has to come first, and the level last of what
    // lies on the avatar.
    this.container = scene.add
      .container(0, barY, [
        ground,
        disc,
        this.avatar,
        this.frame,
        this.level,
        this.realm,
        titleFace,
        gem,
        this.stones,
      ])
      .setDepth(10);
    // Has a fixed size, since the title is still empty here and may later be too short to hit with
    // a finger.
    const titleArea = scene.add.zone(NAME_X - 8, TITLE_Y, 200, 44).setOrigin(0, 0.5);
    applyButtonPressFeedback(titleArea.setInteractive({ useHandCursor: true }), titleFace);
    onClick(titleArea, chooseTitle);
    this.container.add(titleArea);
    this.addButton(width - 72, "book", openRoadAhead);
    this.addButton(width - 28, "settings", openSettings);
  }

  private addText(x: number, y: number, size: number, style: object): Phaser.GameObjects.Text {
    const label = this.scene.add.text(x, y, "", buildTextStyle({ fontSize: `${size}px`, ...style }));
    return label.setOrigin(0, 0.5);
  }

  private addButton(x: number, icon: IconKey, act: () => void): void {
    const { scene } = this;
    const look = scene.add.container(x, AVATAR.y, [
      addFieldShape(scene, "disc", 0, 0, 40, 0x333344, 0.9),
      iconManager.createIcon(scene, icon, 0, 0, IconSize.MEDIUM, THEME.PURPLE),
    ]);
    // The zone is larger than the disc of 40 and stays as it is while the look answers the press.
    const touched = scene.add.zone(x, AVATAR.y, 44, 52).setInteractive({ useHandCursor: true });
    applyButtonPressFeedback(touched, look);
    onClick(touched, act);
    this.container.add([look, touched]);
  }

  show(realm: string): void {
    // The new text goes in first, so that fitText measures what will be shown.
    fitText(this.realm.setText(realm), REALM_WIDTH);
    const title = supporterSystem.getSelectedTitle();
    // Titles are compared by their words in the current language, as there is no id to go by.
    const isDefault = title === translate("lobby.cultivator");
    this.title
      .setColor(colorToHex(isDefault ? TEXT.SECONDARY : THEME.GOLD))
      .setFontStyle(title === translate("lobby.pioneer") ? "bold" : "normal");
    fitText(this.title.setText(title), TITLE_WIDTH);
  }

  showStones(): void {
    fitText(this.stones.setText(formatAmount(inventorySystem.getCurrency("spiritStones"))), STONES_WIDTH);
  }

  showAvatar(immortal: string | null, frame: string | null, level: number): void {
    this.level.setText(translate("lobby.levelLabel", { level }));
    // Passing true destroys the old frame's objects instead of only taking them out of the
    // container.
    this.frame.removeAll(true).add(addAvatarFrame(this.scene, 0, 0, 52, frame));
    // Without an immortal the avatar is blue; an id that the catalogue doesn't know falls back to
    // purple.
    const color = immortal ? (findImmortal(immortal)?.appearance.color ?? THEME.PURPLE) : 0x4488ff;
    this.avatar.setTint(color);
  }
}
